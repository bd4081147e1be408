// What scripts that administrators write have in them: statements that no rule reads, newer ones, texts joined of many.
#include "tests/support/properties.h"

namespace vorantis {
namespace {

// A case pairs a script with the exact text it is to be formatted to. Tests that expect a clean
// parse share the helper; those that expect errors, or look at the statements found, build their
// Script themselves.
class RealScripts : public FormatTest {
 protected:
  struct Case {
    const char16_t* sql;
    const char* formatted;
  };
  // Compares the whole text, so a line break or blank too many fails a case. Formatting obeys
  // GlobalFmtOpt, so a test sets its options before it calls this.
  static void ExpectFormatted(std::initializer_list<Case> cases) {
    for (const auto& [sql, formatted] : cases) {
      Script script(sql);
      EXPECT_EQ(script.formatted(), formatted);
      EXPECT_EQ(ToUtf8(script.parser.ErrorMessages()), "");
      // One pass has to be enough: the formatted text, read as a new script, must come out
      // unchanged.
      EXPECT_EQ(Script(FromUtf8(formatted)).formatted(), formatted);
    }
  }
};

// Many of these statements hold a word that could also start one, such as SET after ALTER DATABASE
// or DROP after ALTER EVENT SESSION. The 20 texts make 400 ordered pairs, each text with itself
// included.
TEST_F(RealScripts, AStatementIsNotCutInTwo) {
  const char16_t* const statements[] = {
      u"if db_id('d') is not null alter database d set single_user else print 1",
      u"if @a = 1 with xmlnamespaces ('u' as p) update t set a = 1",
      u"alter resource governor reconfigure",
      u"alter database scoped configuration set maxdop = 1",
      u"alter server configuration set process affinity cpu = auto",
      u"alter event session s on server drop event a.b, drop event c.d",
      u"alter partition function f() merge range (1)",
      u"alter fulltext index on t start update population",
      u"update (select f1 from t1) as b set f1 = 1",
      u"insert into (select a from t) x select 1",
      u"insert top (select 5) into t select 1",
      u"set nocount on",
      u"reconfigure",
      u"dbcc checkdb (d) with physical_only",
      u"exec p",
      u"open master key decryption by password = 'x'",
      u"alter event session s on server state = start",
      u"delete t",
      u"deny select on t to u",
      u"create sequence s as int start with 1",
  };
  // The loop variables are strings, not pointers, because + cannot join two character pointers.
  for (const std::u16string first : statements) {
    for (const std::u16string second : statements) {
      Script script(first + u"\n" + second);
      EXPECT_EQ(script.parser.Parse(), 0) << ToUtf8(script.parser.SqlText().Text() + script.parser.ErrorMessages());
      EXPECT_EQ(script.parser.SqlStatements.size(), 2u) << ToUtf8(script.parser.SqlText().Text());
      // A procedure takes both statements into its body, so the cut between them shows in the
      // child nodes and no longer in the parser's list.
      Script body(u"create proc p as " + first + u"\n" + second);
      EXPECT_EQ(body.get().ChildNodes().size(), 2u) << ToUtf8(body.parser.SqlText().Text());
    }
  }
}

// The same words can go either way: after RETURN in a procedure SELECT is a statement of its own,
// while in a function that returns a table it is what RETURN gives back.
TEST_F(RealScripts, TwoStatementsAreNotTakenForOne) {
  ExpectFormatted({
      {u"create proc p as if @a = 1 return\nselect 1",
       "CREATE PROC p\nAS\n    IF @a = 1\n      RETURN\n\n    SELECT 1\n"},
      {u"create function f() returns table as return\nselect 1 a",
       "CREATE FUNCTION f()\nRETURNS TABLE\nAS\n    RETURN\n      SELECT 1 a\n"},
      {u"begin select 1\nreconfigure\nselect 2 end", "BEGIN\n    SELECT 1\n\n    RECONFIGURE\n\n    SELECT 2\nEND\n"},
      {u"select 1\ngo;\nselect 2", "SELECT 1\nGO;\nSELECT 2\n"},
  });
}

// What is not understood keeps its spelling, and what stands around it is still formatted. In the
// case with "= =" only the IF and its ELSE stay as written; both PRINT branches are read.
TEST_F(RealScripts, AStatementThatIsNotUnderstoodCostsOneError) {
  const Case cases[] = {
      {u"create statistics s on t (a) with fullscan;", "create statistics s on t (a) with fullscan;"},
      {u"alter table t drop column if exists c;", "alter table t drop column if exists c;"},
      {u"with x;", "with x;"},
      {u"select 1; with x;", "SELECT 1;\n\n    with x;"},
      {u"if @a = 1 drop table if exists t else print 1",
       "IF @a = 1\n      drop table if exists t\n    ELSE\n      PRINT 1"},
      {u"if @a = = 1 print 0 else print 1", "if @a = = 1\n      PRINT 0\n    else\n      PRINT 1"},
      {u"drop tabel t", "drop tabel t"},
  };
  for (const auto& [sql, formatted] : cases) {
    // The SELECT and END that follow show that reading goes on after the error. Only the first
    // line of an expected text is indented here, so its further lines must carry the indentation
    // of the block themselves.
    Script script(u"begin " + std::u16string(sql) + u" select 2 end");
    EXPECT_EQ(script.formatted(), "BEGIN\n    " + std::string(formatted) + "\n\n    SELECT 2\nEND\n");
    // Stops the test when there is no error, since the next line takes the first one.
    ASSERT_EQ(script.parser.ErrorCount(), 1) << ToUtf8(sql);
    EXPECT_EQ(script.parser.SyntaxErrors[0].Kind, ekSkipped);
  }
}

// An unclosed "(" in SET or DBCC is reported where it stands: in "set nocount (on" that is column
// 13. The other cases are reported at column 1, where the statement starts. Further mistakes, such
// as the repeated "frm", add no second error.
TEST_F(RealScripts, WhatNoRuleReadsCanBeWrong) {
  const struct {
    const char16_t* sql;
    int column;
  } cases[] = {
      {u"set nocount (on\nselect * frm t x y", 13},
      {u"dbcc checkdb (d\nselect 1\ndrop table t", 14},
      {u"create sequence s (\nselect 1", 1},
      {u"create tabel t (a int)", 1},
      {u"create or alter proc p as select 1 frm frm frm; select 2", 1},
  };
  for (const auto& [sql, column] : cases) {
    Script script(sql);
    ASSERT_EQ(script.parser.Parse(), 1) << ToUtf8(sql);
    EXPECT_EQ(script.parser.SyntaxErrors[0].Column, column) << ToUtf8(sql);
  }
}

// A line break that is written beside a "+" stays on its side of it, and the next line starts
// below the first operand. A CASE further on in the sum moves to a line of its own.
TEST_F(RealScripts, JoinedTextsKeepTheirLines) {
  ExpectFormatted({
      {u"set @s = 'a' + @crlf +\n'b' + @x\n+ 'c'", "SET @s = 'a' + @crlf +\n         'b' + @x\n         + 'c'\n"},
      {u"print 'a text that is long enough to push what follows it far right' + case when a = 1 then 1 end",
       "PRINT 'a text that is long enough to push what follows it far right' +\n"
       "      CASE\n        WHEN a = 1 THEN 1\n      END\n"},
      {u"exec ('a' +\n'b')", "EXEC ('a' +\n      'b')\n"},
      {u"print case when a = 1 then 1 end + 'a' + case when a = 2 then 2 end",
       "PRINT CASE\n        WHEN a = 1 THEN 1\n      END + 'a' +\n      CASE\n        WHEN a = 2 THEN 2\n      END\n"},
  });
  // With 30 columns "PRINT 'aaaaaaaaaa'" takes 18, and " + 'bbbbbbbbbb'" would bring it to 33, so
  // the break comes before the "+".
  GlobalFmtOpt.LineWidth = 30;
  ExpectFormatted({
      {u"print 'aaaaaaaaaa' + 'bbbbbbbbbb' + c", "PRINT 'aaaaaaaaaa'\n      + 'bbbbbbbbbb' + c\n"},
      {u"print aaaaaaaaaaaaaaaaaaaa * case when a = 1 then 2 end",
       "PRINT aaaaaaaaaaaaaaaaaaaa *\n  CASE\n    WHEN a = 1 THEN 2\n  END\n"},
  });
}

// Lines within a quoted statement move along with it: "EXEC ('" is 7 wide and FOR was indented by
// 2, which gives 9 blanks. A comment between ELSE and IF keeps the two on separate lines.
TEST_F(RealScripts, WhatKeepsItsLinesStaysWhereItIs) {
  ExpectFormatted({
      {u"exec ('create synonym s\n  for dbo.t')", "EXEC ('CREATE SYNONYM s\n         FOR dbo.t')\n"},
      {u"create index i on t (a)\n    with (online = on (x (y = 5,\n        z = 1)))",
       "CREATE INDEX i\n  ON t (a)\n  WITH (ONLINE = ON (x (y = 5,\n      z = 1)))\n"},
      {u"if @a = 1 print 1 else\n-- why\nif @a = 2 print 2",
       "IF @a = 1\n  PRINT 1\nELSE\n-- why\nIF @a = 2\n  PRINT 2\n"},
      {u"begin\n/* a\n\n b */\nprint 1 end", "BEGIN\n    /* a\n\n     b */\n    PRINT 1\nEND\n"},
  });
}

// Names of methods such as STDistance are case-sensitive in SQL Server, so they keep their case.
// Likewise "ms" gets no brackets, being a date part and not a column, and text that is run
// elsewhere, by AT or OPENROWSET, gets none either.
TEST_F(RealScripts, OptionsChangeNoMeaning) {
  GlobalFmtOpt.FunctionCase = kUpper;
  ExpectFormatted({{u"print t.g.STDistance(@g) + dbo.f(len(a))", "PRINT t.g.STDistance(@g) + dbo.F(LEN(a))\n"}});
  // Takes back the upper case for functions, so that the second group shows the effect of the
  // brackets alone.
  GlobalFmtOpt.SetDefaults();
  GlobalFmtOpt.BracketIdentifiers = 1;
  ExpectFormatted({
      {u"select datediff_big(ms, a, b) * £5", "SELECT datediff_big(ms, [a], [b]) * £5\n"},
      {u"exec ('select a') at l exec ('select a')", "EXEC ('SELECT a') AT l\n\nEXEC ('SELECT [a]')\n"},
      {u"select 1 from openrowset('p', 's', 'exec (''select a'')') y",
       "SELECT 1\nFROM   OPENROWSET('p',\n"
       "                  's',\n                  'EXEC (''SELECT a'')') [y]\n"},
  });
}

}  // namespace
}  // namespace vorantis
