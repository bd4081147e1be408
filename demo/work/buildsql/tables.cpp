// ALTER TABLE and CREATE TABLE.
#include "demo/work/buildsql/example.h"
#include "statements/altertablestatement.h"
#include "statements/createtablestatement.h"

namespace vorantis::demo {
namespace {

// Gives back the same column, so that the call can stand within AddElement or AddColumnDef. The
// column must have a definition, as one from Example::Column has.
TLzField* NotNull(Example& e, TLzField* column) {
  column->ColumnDef()->AddConstraint(e.ColumnConstraint(ctNotNull));
  return column;
}

/// REFERENCES table (columns) ON UPDATE action
TLzConstraintRefClause* ReferencesOnUpdate(Example& e, TextView table, TextList columns, TextView action) {
  TLzConstraintRefClause* clause = e.References(table, columns);
  clause->SetActionClauseKind(acOnUpdate);
  clause->ActionNode = e.Words(u"on", u"update", action);
  return clause;
}

/// The statement's only option from now on.
TLzAlterTableOption& NewOption(Example& e, TAlterTableStatement& alter, TLzAlterTableOptionKind kind) {
  auto* option = e.New<TLzAlterTableOption>();
  option->Kind = kind;
  alter.Options.Clear();
  // The option is in the statement before it is filled; the caller goes on through the reference,
  // and each change shows in the next text.
  alter.Options.Add(option);
  return *option;
}

void AddColumns(Example& e, TAlterTableStatement& alter) {
  TLzAlterTableOption& one = NewOption(e, alter, akAddColumns);
  one.AddElement(e.Column(u"colname", u"char(2)"));
  e.Expect(&alter, u"alter table tablename add colname char(2);");
  // COLUMN is an optional word, written only once its token is set.
  one.ColumnToken = e.Token(u"column");
  one.PositionClause = e.Words(u"first");
  e.Expect(&alter, u"alter table tablename add column colname char(2) first;");
  one.PositionClause = e.Words(u"after", u"col2");
  e.Expect(&alter, u"alter table tablename add column colname char(2) after col2;");

  TLzAlterTableOption& several = NewOption(e, alter, akAddColumns);
  // Several columns stand in one pair of parentheses; the first option, with its single column,
  // has none.
  several.Parenthesized = true;
  several.AddElement(e.Column(u"col1", u"char(2)"));
  several.AddElement(NotNull(e, e.Column(u"col2", u"int")));
  e.Expect(&alter, u"alter table tablename add (col1 char(2), col2 int not null);");
}

void AddKeys(Example& e, TAlterTableStatement& alter) {
  // One option goes through the kinds of key and keeps its columns. What is set stays, so the
  // constraint's name appears in all texts after it.
  TLzAlterTableOption& key = NewOption(e, alter, akAddIndex);
  key.GetColumnNames().SetAsText(u"col1,col2");
  e.Expect(&alter, u"alter table tablename add index(col1,col2);");
  key.Kind = akAddPrimaryKey;
  e.Expect(&alter, u"alter table tablename add primary key (col1,col2);");
  key.ConstraintNameClause = e.Words(u"constraint", u"conname");
  e.Expect(&alter, u"alter table tablename add constraint conname primary key (col1,col2);");
  key.Kind = akAddUnique;
  // Written here for UNIQUE. It is still set for the foreign key below, whose text leaves it out.
  key.NameToken = e.Token(u"u_name");
  e.Expect(&alter, u"alter table tablename add constraint conname unique u_name (col1,col2);");
  key.Kind = akAddForeignKey;
  e.Expect(&alter, u"alter table tablename add constraint conname foreign key (col1,col2);");
  key.ReferencesClause = ReferencesOnUpdate(e, u"scott.emp", {u"f1", u"f2"}, u"cascade");
  e.Expect(&alter,
           u"alter table tablename add constraint conname foreign key (col1,col2) references scott.emp(f1,f2) "
           u"on update cascade;");
}

/// The definition of a table stands in the statement's target.
TLzTable& DefineColumns(Example& e, TCreateTableSqlStatement& create) {
  // Puts the table into the statement and keeps a reference to it, so that columns added through
  // the reference show in the statement's text.
  TLzTable& table = *(create.TargetTable = e.Table(u"tn"));
  table.AddColumnDef(e.Column(u"f1", u"float"));
  table.AddColumnDef(e.Column(u"f2", u"decimal"));
  e.Expect(&create, u"create table tn(f1 float,f2 decimal);");
  table.AddColumnDef(NotNull(e, e.Column(u"f3", u"char(2)")));
  e.Expect(&create, u"create table tn(f1 float,f2 decimal,f3 char(2) not null);");
  return table;
}

void DefineByQuery(Example& e, TCreateTableSqlStatement& create, TLzField* first, TLzField* second) {
  // A new target takes the place of the old one, and with it go the columns and constraints so
  // far. A reference from DefineColumns then no longer leads to the statement's table.
  create.TargetTable = e.Table(u"tn");
  create.TargetTable->AddColumnDef(first);
  create.TargetTable->AddColumnDef(second);
  create.SetSubQuery(e.Query({u"f1", u"f2"}, u"t2"));
}

}  // namespace

Built BuildAlterTableStatements(TDbVendor vendor) {
  Example e(vendor);
  TAlterTableStatement alter(vendor);
  alter.TargetTable = e.WithText<TLzTable>(u"tablename");
  // Each of the two starts with a new option, so AddKeys finds nothing of the columns added
  // before.
  AddColumns(e, alter);
  AddKeys(e, alter);
  return e.FormattedResult(u"\r\n****build sql error:");
}

Built BuildCreateTableStatements(TDbVendor vendor) {
  Example e(vendor);
  TCreateTableSqlStatement create(vendor);
  TLzTable& table = DefineColumns(e, create);

  TLzConstraint* check = e.ColumnConstraint(ctCheck);
  check->Expression = e.Expression(u"f3>10");
  // The last column so far is f3, so the check follows its NOT NULL: f3 char(2) not null check
  // (f3>10).
  table.ColumnDefs().back()->ColumnDef()->AddConstraint(check);
  e.Expect(&create, u"create table tn(f1 float,f2 decimal,f3 char(2) not null check (f3>10));");

  TLzConstraint* primary = e.TableConstraint(ctPrimaryKey, u"f1,f2");
  primary->SeparatorToken = e.Token(u",");  // SQL Server could do without it before the first constraint
  table.AddTableConstraint(primary);
  e.Expect(&create, u"create table tn(f1 float,f2 decimal,f3 char(2) not null check (f3>10), primary key (f1,f2));");

  TLzConstraint* foreign = e.TableConstraint(ctForeignKey, u"f3");
  foreign->SetRefClause(ReferencesOnUpdate(e, u"scott.dept", {u"f4"}, u"restrict"));
  // Gets no separator token, and yet a comma is expected before it; only the first constraint is
  // given one.
  table.AddTableConstraint(foreign);
  e.Expect(&create,
           u"create table tn(f1 float,f2 decimal,f3 char(2) not null check (f3>10), primary key (f1,f2), "
           u"foreign key (f3) references scott.dept (f4) on update restrict );");

  // Without a type, Column leaves DataType unset, and the definition is the bare name. The blank
  // in "f1 ,f2" does not count in the comparison.
  DefineByQuery(e, create, e.Column(u"f1"), e.Column(u"f2"));
  e.Expect(&create, u"create table tn(f1 ,f2 ) as  select f1,f2 from t2;");
  return e.FormattedResult(u"build sql error:");
}

Built BuildMysqlCreateTableStatements(TDbVendor vendor) {
  Example e(vendor);
  TCreateTableSqlStatement create(vendor);
  TLzTable& table = DefineColumns(e, create);

  // No separator token here, unlike in the SQL Server example; the comma before primary key is
  // expected all the same.
  table.AddTableConstraint(e.TableConstraint(ctPrimaryKey, u"f1,f2"));
  e.Expect(&create, u"create table tn(f1 float,f2 decimal,f3 char(2) not null , primary key (f1,f2));");

  TLzConstraint* foreign = e.TableConstraint(ctForeignKey, u"f3");
  // Stands between FOREIGN KEY and the columns: foreign key keyname (f3).
  foreign->IndexNameToken = e.Token(u"keyname");
  foreign->SetRefClause(ReferencesOnUpdate(e, u"scott.dept", {u"f4"}, u"restrict"));
  foreign->RefClause->SetMatchType(mtFull);
  foreign->RefClause->MatchNode = e.Words(u"match", u"full");
  table.AddTableConstraint(foreign);
  e.Expect(&create,
           u"create table tn(f1 float,f2 decimal,f3 char(2) not null , primary key (f1,f2), "
           u"foreign key keyname (f3) references scott.dept (f4) on update restrict match full);");

  // Here the columns have types of their own beside the query.
  DefineByQuery(e, create, e.Column(u"f1", u"float"), e.Column(u"f2", u"decimal"));
  e.Expect(&create, u"create table tn(f1 float,f2 decimal) as select f1,f2 from t2;");
  return e.FormattedResult(u"build sql error:");
}

}  // namespace vorantis::demo
