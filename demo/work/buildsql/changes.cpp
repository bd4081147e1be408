// DELETE, UPDATE and INSERT.
#include "demo/work/buildsql/example.h"
#include "statements/deletestatement.h"
#include "statements/insertstatement.h"
#include "statements/updatestatement.h"

namespace vorantis::demo {
namespace {

// The list and its expressions are made by the example, which also frees them; the caller only
// hangs the list into a clause.
TLz_List* Expressions(Example& e, TextList texts) {
  auto* list = e.New<TLz_List>();
  for (const TextView text : texts) list->Add(e.Expression(text));
  return list;
}

/// RETURNING expr1, expr2 INTO f1, f2
TLzReturningClause* Returning(Example& e) {
  auto* clause = e.New<TLzReturningClause>();
  clause->ValueList = Expressions(e, {u"expr1", u"expr2"});
  clause->IntoList = Expressions(e, {u"f1", u"f2"});
  return clause;
}

/// SET f1 = 1, f2 = 2
void AddAssignments(Example& e, TUpdateSqlStatement& update) {
  for (const TextView text : {u"f1 = 1", u"f2 = 2"}) update.GetFields().Add(e.WithText<TLzField>(text));
}

void AddColumns(Example& e, TInsertSqlStatement& insert) {
  for (const TextView name : {u"col1", u"col2"}) insert.GetFields().Add(e.Field(name));
}

TLzFieldList* Row(Example& e, TextList values) {
  // The row has no tokens of its own: the parentheses and commas of (v1,v2) are left to whatever
  // writes it.
  auto* row = e.New<TLzFieldList>();
  for (const TextView value : values) row->Add(e.Field(value));
  return row;
}

/// A row may bring its own parentheses and commas; the text is the same.
TLzFieldList* RowWithTokens(Example& e, TextView first, TextView second) {
  TLzFieldList* row = Row(e, {first, second});
  row->OpenToken = e.Token(u"(");
  // A comma belongs to the item that follows it, hence index 1, the second value.
  row->Items(1)->SeparatorToken = e.Token(u",");
  row->CloseToken = e.Token(u")");
  return row;
}

}  // namespace

Built BuildDeleteStatements(TDbVendor vendor) {
  Example e(vendor);
  // Declared after the example and so destroyed before it: the statement never outlives the parts
  // it points to. It is changed step by step, and Expect takes its text at once, so later changes
  // leave the earlier texts alone.
  TDeleteSqlStatement remove(vendor);
  remove.TargetTable = e.Table(u"table1");
  remove.WhereClauseText = u"f1=1";
  e.Expect(&remove, u"delete from table1 where f1 = 1;");
  remove.SetHasFromKeyword(false);
  e.Expect(&remove, u"delete table1 where f1 = 1;");
  remove.SetReturningClause(Returning(e));
  e.Expect(&remove, u"delete table1 where f1 = 1 returning expr1,expr2 into f1,f2;");
  // Changes the clause that is already attached. Its two lists stay, and only INTO becomes BULK
  // COLLECT INTO.
  remove.ReturningClause->IntoKind = inBulkCollect;
  e.Expect(&remove, u"delete table1 where f1 = 1 returning expr1,expr2 bulk collect into f1,f2;");
  // FromJoins is a FROM of its own, after the target. As the first FROM was switched off above,
  // the text has just this one.
  remove.FromJoins.Add(e.From(e.Table(u"table2")));
  e.Expect(&remove, u"delete table1 from table2 where f1 = 1 returning expr1,expr2 bulk collect into f1,f2;");
  return e.FormattedResult();
}

Built BuildUpdateStatements(TDbVendor vendor) {
  Example e(vendor);
  TUpdateSqlStatement update(vendor);
  update.TargetJoins.Add(e.From(e.Table(u"table1")));
  AddAssignments(e, update);
  e.Expect(&update, u"update table1 set f1 = 1,f2 = 2;");
  update.TargetJoins.Add(e.From(e.Table(u"table2")));
  // These come after SET, unlike TargetJoins, whose tables stand before it: table1,table2 there,
  // table3,table4 here.
  update.FromJoins.Add(e.From(e.Table(u"table3")));
  update.FromJoins.Add(e.From(e.Table(u"table4")));
  e.Expect(&update, u"update table1,table2  set f1 = 1,f2 = 2 from table3,table4;");
  update.WhereClauseText = u"f3=1";
  update.SetReturningClause(Returning(e));
  e.Expect(&update,
           u"update table1,table2  set f1 = 1,f2 = 2 from table3,table4 where f3 =1 returning expr1,expr2 into f1,f2;");

  // A fresh statement, so that no table, condition or RETURNING clause of the first one comes
  // along.
  TUpdateSqlStatement ofQuery(vendor);
  // Built from the inside out: query, table, join, and then the alias, which sits on the join and
  // not on the table.
  ofQuery.TargetJoins.Add(e.Aliased(e.From(e.Table(e.Subquery({u"f1", u"f2"}, u"t1"))), u"b", kWithAs));
  AddAssignments(e, ofQuery);
  e.Expect(&ofQuery, u"update (select f1,f2 from t1) as b set f1 = 1,f2 = 2;");
  return e.FormattedResult();
}

Built BuildInsertStatements(TDbVendor vendor) {
  Example e(vendor);
  TInsertSqlStatement insert(vendor);
  insert.TargetTable = e.Table(u"table1");
  insert.GetValueRows().Add(Row(e, {u"v1", u"v2"}));
  e.Expect(&insert, u"insert into table1 values(v1,v2);");
  // Fields are the column list of the target. With none, as above, the name is followed directly
  // by VALUES.
  AddColumns(e, insert);
  e.Expect(&insert, u"insert into table1(col1,col2) values(v1,v2);");
  insert.GetValueRows().Add(Row(e, {u"v3", u"v4"}));
  insert.GetValueRows().Add(Row(e, {u"v5", u"v6"}));
  e.Expect(&insert, u"insert into table1(col1,col2) values(v1,v2),(v3,v4),(v5,v6);");

  TInsertSqlStatement intoQuery(vendor);
  intoQuery.TargetTable = e.Table(e.Subquery({u"f1", u"f2"}, u"t2"));
  intoQuery.GetValueRows().Add(Row(e, {u"v1", u"v2"}));
  e.Expect(&intoQuery, u"insert into (select f1,f2 from t2) values(v1,v2);");
  e.Aliased(intoQuery.TargetTable, u"t2alias");
  e.Expect(&intoQuery, u"insert into (select f1,f2 from t2) t2alias values(v1,v2);");

  TInsertSqlStatement fromQuery(vendor);
  fromQuery.TargetTable = e.Table(u"table1");
  AddColumns(e, fromQuery);
  // The values now come from a query and not from rows. Query sets no parentheses, where Subquery
  // would put a pair around the SELECT.
  fromQuery.ValueKind = ivtSubQuery;
  fromQuery.Subquery = e.Query({u"f1", u"f2"}, u"t2");
  e.Expect(&fromQuery, u"insert into table1(col1,col2) select f1,f2 from t2;");
  fromQuery.SetReturningClause(Returning(e));
  e.Expect(&fromQuery, u"insert into table1(col1,col2) select f1,f2 from t2 returning expr1,expr2 into f1,f2;");
  return e.FormattedResult();
}

Built BuildMultiRowInsertStatement(TDbVendor vendor) {
  Example e(vendor);
  auto* rows = e.New<TLz_List>();
  rows->Add(RowWithTokens(e, u"v1", u"v2"));
  rows->Add(RowWithTokens(e, u"v3", u"v4"));
  // As within a row, the comma goes to the later of the two neighbours, here the second row.
  rows->Items(1).SetSeparatorToken(e.Token(u","));

  TInsertSqlStatement insert(vendor);
  insert.TargetTable = e.Table(u"table1");
  insert.SetValueRows(rows);
  e.Expect(&insert, u"insert into table1 values(v1,v2),(v3,v4);");
  return e.FormattedResult();
}

}  // namespace vorantis::demo
