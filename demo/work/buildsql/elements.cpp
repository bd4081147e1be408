// The smallest parts: tokens, names, expressions, fields and tables.
#include "demo/work/buildsql/example.h"

namespace vorantis::demo {

Built BuildBasicElements() {
  Example e;
  // The three objects here are made without the example, so each lives until the end of the
  // function on its own.
  TSourceToken token;
  token.SetText(u"scott");
  e.Expect(token.GetText(), u"scott");

  TLz_Attr name;
  // Both parts of the name go into one token; the dot is plain text and nothing splits it.
  name.FirstPartToken = name.MakeToken(u"scott.emp");
  e.Expect(&name, u"scott.emp");

  TLzCustomExpression expression;
  expression.SetAsText(u"(x+y-z)+1");
  e.Expect(&expression, u"(x+y-z)+1");
  return e.Result(u"build error:");
}

Built BuildFields() {
  Example e;
  e.Expect(e.Field(u"field1"), u"field1");
  // Aliased hands back the node it was given, so the calls can be nested.
  e.Expect(e.Aliased(e.Field(u"field1"), u"aliasname"), u"field1 aliasname");
  e.Expect(e.Aliased(e.Field(u"field1", u"user1"), u"aliasname"), u"user1.field1 aliasname");
  e.Expect(e.Aliased(e.Field(u"field1"), u"aliasname", kWithAs), u"field1 as aliasname");

  TLzField* column = e.Column(u"field1", u"char(1)");
  e.Expect(column, u"field1 char(1)");
  column->ColumnDef()->AddConstraint(e.ColumnConstraint(ctNotNull));
  e.Expect(column, u"field1 char(1) not null");
  TLzConstraint* fallback = e.ColumnConstraint(ctDefault);
  fallback->Expression = e.Expression(u"10");
  // Constraints are written in the order in which they are added: not null, then default 10.
  column->ColumnDef()->AddConstraint(fallback);
  e.Expect(column, u"field1 char(1) not null default 10");
  // These are pieces and not whole statements, so the texts are compared as they are, without the
  // parser.
  return e.Result(u"\r\n*********build sql error:");
}

Built BuildTables() {
  Example e;
  e.Expect(e.Table(u"table1"), u"table1");
  e.Expect(e.Aliased(e.Table(u"table1"), u"aliasname"), u"table1 aliasname");
  e.Expect(e.Aliased(e.Table(u"table1", u"user1"), u"aliasname"), u"user1.table1 aliasname");
  e.Expect(e.Aliased(e.Table(u"table1"), u"aliasname", kWithAs), u"table1 as aliasname");

  // A name is written as it stands, and so is the text of a statement that nobody has parsed.
  e.Expect(e.Table(u"func(p1,p2)"), u"func(p1,p2)");
  e.Expect(e.Table(u"(select f1,f2 from subtable1)"), u"(select f1,f2 from subtable1)");
  // The parentheses are part of the text here, so ParenthesisCount is left alone, unlike in
  // Example::Subquery.
  TSelectSqlStatement subquery(DbVOracle);
  subquery.SetAsText(u"(select f1,f2 from subtable2)");
  e.Expect(e.Table(&subquery), u"(select f1,f2 from subtable2)");
  return e.Result(u"\r\n***build sql error:");
}

}  // namespace vorantis::demo
