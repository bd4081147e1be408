// EXECUTE: what it calls, its layout, and the SQL in its strings.
#include "dialects/mssql/statements/execute.h"
#include "tests/support/properties.h"

namespace vorantis {
namespace {

using ExecuteTest = FormatTest;

/// "table t.a.b, function f": what the statement lists, tables with their columns.
std::string Names(const TCustomSqlStatement& statement) {
  // The names are grouped by kind in the order of the enumeration, not as they stand in the text.
  // In "select a from s.t" the schema s is written first but listed last.
  std::u16string text;
  for (int kind = 0; kind <= lokPackage; ++kind) {
    for (const TSourceToken* token : statement.ObjectTokens(static_cast<TLzObjectKind>(kind))) {
      if (!text.empty()) text += u", ";
      ((text += ObjectKindName(static_cast<TLzObjectKind>(kind))) += u' ') += token->GetText();
      // The columns follow their table as tokens related to it, so "t.a.b" is one table with two
      // columns and not a qualified name.
      for (const TSourceToken* column : token->GetRelatedTokens()) (text += u'.') += column->GetText();
    }
  }
  return ToUtf8(text);
}

TEST_F(ExecuteTest, IsSound) {
  // The last sample has no EXEC: a call that opens the script may leave it out.
  const char16_t* const statements[] = {
      u"exec p",
      u"exec @rc = dbo.p 1, @a = -1.5, @b = @c output, @d = default with recompile;",
      u"execute @name null, abc as login = 'l' at srv",
      u"exec ('SELECT ' + @columns + N' FROM t') at srv",
      u"exec ('SELECT 1')",
      u"exec ('SELECT ' + @a) as user = 'u'",
      u"sp_who 'sa', 2",
  };
  for (const char16_t* sql : statements) {
    for (const TDbVendor vendor : {DbVMssql, DbVGeneric}) ExpectSound(sql, vendor);
  }
}

TEST_F(ExecuteTest, NamesInStrings) {
  // A string is read as SQL when it is the whole text to run: the argument of sp_executesql or a
  // literal in parentheses. Quotes doubled inside it count as one, which also lets a string within
  // a string be read. A variable in the concatenation, or a text that does not parse, leaves no
  // names from it.
  const struct {
    const char16_t* sql;
    const char* names;
  } cases[] = {
      {u"exec sp_executesql N'select a from s.t where b = ''x'''", "table t.a.b, function sp_executesql, Schema s"},
      {u"exec ('update t set a = 1; drop view v')", "table t.a, view v"},
      {u"exec ('exec (''delete t where a = 1'')')", "table t.a"},
      {u"exec ('sp_who')", "function sp_who"},
      {u"exec (\"select a from t\")", "table t.a"},
      {u"sp_executesql N'select a from t'", "table t.a, function sp_executesql"},
      // No SQL, or nobody knows it yet.
      {u"exec dbo.sp_help 'customers'", "function sp_help, Schema dbo"},
      {u"exec ('selekt a form t')", ""},
      {u"exec ('select a from ' + @t)", ""},
      {u"exec (@sql)", ""},
      {u"exec @name", ""},
      {u"exec p 'select a from t', 1", "function p"},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(ToUtf8(c.sql));
    Script script(c.sql);
    auto& statement = script.get<TMssqlExecute>();
    EXPECT_EQ(Names(statement), c.names);
    ASSERT_EQ(statement.Analyze(nullptr), 0);
    // The same names again after Analyze, so a second look neither loses names nor lists them
    // twice.
    EXPECT_EQ(Names(statement), c.names);
  }
}

TEST_F(ExecuteTest, ANewTextLeavesNothingOfTheOldString) {
  Script script(u"exec ('select a from t')");
  auto& statement = script.get<TMssqlExecute>();
  ASSERT_TRUE(statement.InnerParser);
  // The statements of the string have a parser of their own, but their parent is the EXEC around
  // them.
  EXPECT_EQ(statement.InnerParser->SqlStatements[0]->ParentStatement(), &statement);
  statement.SetSqlText(u"exec ('delete u')");
  // Names and child nodes are gone before the new text is parsed, so nothing can still point into
  // the old string.
  EXPECT_EQ(Names(statement), "");
  EXPECT_TRUE(statement.ChildNodes().empty());
  ASSERT_EQ(statement.Parse(), 0);
  EXPECT_EQ(Names(statement), "table u");
}

TEST_F(ExecuteTest, FormatsTheSqlInAString) {
  const struct {
    const char16_t* sql;
    const char* formatted;
  } cases[] = {
      {u"if @a = 1 exec (N'select a, ''x\n  y'' from t') at srv",
       "IF @a = 1\n  EXEC (N'SELECT a,\n                 ''x\n  y''\n          FROM   t') AT srv\n"},
      {u"exec (\"select a, \"\"b\"\"\")", "EXEC (\"SELECT a,\n              \"\"b\"\"\")\n"},
      {u"exec ('exec (''select a, b'')')", "EXEC ('EXEC (''SELECT a,\n              b'')')\n"},
      {u"exec ('selekt a , b form t')", "EXEC ('selekt a , b form t')\n"},
      {u"exec p 'select a , b'", "EXEC p\n  'select a , b'\n"},
  };
  for (const auto& c : cases) {
    EXPECT_EQ(Script(c.sql).formatted(), c.formatted);
    // The formatted text goes through once more and must come out the same. That guards the
    // indentation inside the string, which would otherwise grow with each run, and the line break
    // within ''x ... y'', which is part of a value and must not move.
    EXPECT_EQ(Script(FromUtf8(c.formatted)).formatted(), c.formatted);
  }
}

TEST_F(ExecuteTest, PrintingLeavesTheStringAsItIs) {
  Script script(u"exec ('select a, ''b'' from t')");
  auto& statement = script.get<TMssqlExecute>();
  statement.CreatePP();
  // Taken after CreatePP and before printing, so the comparison below shows what AsPrettyText
  // alone changes.
  const std::u16string text = statement.AsText();
  EXPECT_EQ(ToUtf8(statement.AsPrettyText()), "EXEC('SELECT a,\r\n             ''b''\r\n      FROM   t')");
  EXPECT_EQ(ToUtf8(statement.AsText()), ToUtf8(text));
  statement.FormatTokens();
  // Formatting the tokens first must not lead to the string being indented a second time.
  EXPECT_EQ(ToUtf8(statement.AsPrettyText()), "EXEC('SELECT a,\r\n             ''b''\r\n      FROM   t')");
}

TEST_F(ExecuteTest, Parameters) {
  TLzFmtOpt& o = GlobalFmtOpt;
  const struct {
    // These lambdas capture the reference o, which a plain function pointer could not hold.
    std::function<void()> set;
    const char* formatted;
  } cases[] = {
      {[] {}, "EXEC p\n  1,\n  @a = 2,\n  @long = 3\n"},
      {[&] { o.ExecParamsInNewLine = 0; }, "EXEC p 1,\n       @a = 2,\n       @long = 3\n"},
      {[&] { o.ExecParamListStyle = 1; }, "EXEC p\n  1,@a = 2,@long = 3\n"},
      {[&] { o.ExecParamAlignEquals = 1; }, "EXEC p\n  1,\n  @a    = 2,\n  @long = 3\n"},
      {[&] { o.ExecParamCommaLineBreak = 1, o.ExecParamAlignEquals = 1; }, "EXEC p\n  1\n  ,@a    = 2\n  ,@long = 3\n"},
      {[&] { o.ExecParamCommaLineBreak = 2, o.SuppressCommaOutdent = 0; }, "EXEC p\n  1\n, @a = 2\n, @long = 3\n"},
  };
  for (const auto& c : cases) {
    // One call with three parameters shows the rules side by side. To align "=", @a is padded to
    // the width of @long, while the 1 without a name is left alone. In the last case the comma and
    // a blank fill the two columns of the indentation, so @a stands right below the 1.
    c.set();
    EXPECT_EQ(Script(u"exec p 1, @a=2, @long=3").formatted(), c.formatted);
    // Puts the global options back before the next case changes its own.
    o.SetDefaults();
  }
  Script script(u"exec p @a = 1, @b = 2");
  auto& statement = script.get<TMssqlExecute>();
  statement.CreatePP();
  EXPECT_EQ(ToUtf8(statement.AsPrettyText()), "EXEC p\r\n  @a = 1,\r\n  @b = 2");
  // The option is read while printing, so the new layout appears without another CreatePP.
  o.ExecParamsBelowModule = 0;
  EXPECT_EQ(ToUtf8(statement.AsPrettyText()), "EXEC p @a = 1,\r\n       @b = 2");
}

}  // namespace
}  // namespace vorantis
