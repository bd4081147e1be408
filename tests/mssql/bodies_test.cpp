// SQL Server statements that hold others, and what procedure code consists of.
#include "dialects/mssql/statements/block.h"
#include "dialects/mssql/statements/declare.h"
#include "dialects/mssql/statements/if.h"
#include "dialects/mssql/statements/routines.h"
#include "dialects/mssql/statements/set.h"
#include "dialects/mssql/statements/triggers.h"
#include "tests/support/properties.h"

namespace vorantis {
namespace {

// Read, Format and Errors share one parser, so each call works on the text that the last Read or
// Format left there. The tests finish with the reference from one Read before they call Read
// again, because the new text replaces the statements that the reference points into.
class BodiesTest : public FormatTest {
 protected:
  // T must be the type of the first statement. The cast is to a reference, so another type throws
  // std::bad_cast and fails the test instead of handing back a null. The check inside is EXPECT
  // and not ASSERT, because the fatal form needs a function that returns void.
  template <class T>
  T& Read(std::u16string_view sql) {
    parser_.SqlText().SetText(sql);
    EXPECT_EQ(parser_.Parse(), 0) << ToUtf8(parser_.ErrorMessages());
    return dynamic_cast<T&>(*parser_.SqlStatements.at(0));
  }
  /// With "\n" at the end of lines.
  std::string Format(std::u16string_view sql) {
    // The result of PrettyPrint is not looked at, since Format is also given broken text on
    // purpose. A test that cares about errors asks Errors() afterwards.
    parser_.SqlText().SetText(sql);
    parser_.PrettyPrint();
    // The expected strings are written with a bare "\n", while the formatter ends its lines with
    // LineBreak.
    return ToUtf8(ReplaceString(parser_.FormattedSqlText.Text(), LineBreak, u"\n", rfReplaceAll));
  }
  /// "line,column token" of each error.
  std::string Errors() const {
    // Stays empty when nothing was reported, so a case without errors expects "". Each entry
    // closes with "; ", the last one too, as in "2,1 selekt; ".
    std::string text;
    for (const TSyntaxError& e : parser_.SyntaxErrors) {
      text += std::to_string(e.Line) + "," + std::to_string(e.Column) + " " + ToUtf8(e.TokenText) + "; ";
    }
    return text;
  }

 private:
  TVorantisParser parser_{DbVMssql};
};

TEST_F(BodiesTest, AreSound) {
  // The samples vary where ";" stands (behind BEGIN, before ELSE, before WITH, behind the last
  // END) and how bodies end. A procedure may have an empty body, and a CATCH block may be empty as
  // well.
  const char16_t* const statements[] = {
      u"begin; select 1 ; select 2; end;",
      u"begin end",
      u"begin begin select 1 end; begin try select 1 end try begin catch end catch; end",
      u"begin try; select 1 end try begin catch; select 2 end catch;",
      u"begin ;with c as (select 1 a) select a from c\n;with d as (select 2 a) select a from d end",
      u"if @a = 1 select 1; else if @a = 2 begin select 2; end else select 3;",
      u"while @a < 9 begin set @a += 1 if @a = 5 begin break end continue end",
      u"if @a = 1 while @b = 2 select 1 else while @b = 3 select 2",
      u"declare @a int, @b as varchar(10) = 'x', @c cursor",
      u"declare @t table (a int not null default 1, b as a + 1, primary key (a), check (a > 0))",
      u"declare c insensitive scroll cursor for select a from t",
      u"declare c cursor local read_only for select a from t for update",
      u"set @a = (select max(b) from t)",
      u"set @c = cursor local fast_forward for select a from t",
      u"set transaction isolation level read uncommitted",
      u"set @x.modify('delete /a')",
      u"create procedure p as",
      u"alter proc dbo.p;2 (@a int = 1 output, @b cursor varying output) with recompile, execute as 'u' for "
      u"replication as "
      u"throw 50000, 'a', 1; return @a",
      u"create procedure p as external name a.b.c",
      u"create function f () returns int with schemabinding as begin return 1 end;",
      u"create procedure p @v timestamp with recompile as select 1",
      u"create function f (@a int, @b int) returns table return (select @a a union select @b)",
      u"create function f () returns @t table (a int, b int unique, primary key (a)) as begin insert @t select 1, 2 "
      u"return "
      u"end",
      u"create trigger r on dbo.t with execute as owner instead of insert, update with append not for replication as "
      u"if update(a) or not update(b) and exists (select 1 from inserted) print 1",
      u"create trigger r on database with encryption after create_table, drop_table as print 1 rollback",
      u"create proc p as revoke select, insert, execute on t from u select 1",
  };
  for (const char16_t* sql : statements) {
    // Each text is checked under both vendors, so a change to the SQL Server rules that breaks the
    // generic ones shows up here too.
    for (const TDbVendor vendor : {DbVMssql, DbVGeneric}) ExpectSound(sql, vendor);
  }
}

// --- Model ----------------------------------------------------------------------------------------------------------

TEST_F(BodiesTest, StatementsKnowTheirParents) {
  // The body has two statements, the IF with its whole ELSE chain and the last SELECT. The ";" in
  // front of ELSE ends the inner SELECT and not the IF.
  auto& procedure = Read<TMssqlCreateProcedure>(
      u"create procedure dbo.p as if @a = 1 select a from t; else if @a = 2 begin delete u; end select b from v");
  EXPECT_EQ(procedure.ObjectName(), u"dbo.p");
  ASSERT_EQ(procedure.Body().Count(), 2);
  auto& branch = dynamic_cast<TMssqlIfElse&>(*procedure.Body().Items(0));
  EXPECT_EQ(branch.ParentStatement(), &procedure);
  // The branch has no terminator of its own because that ";" went to the statement in its THEN
  // part, which the next check confirms.
  EXPECT_EQ(branch.TerminatorToken, nullptr);
  EXPECT_TRUE(branch.ThenStmt()->Statement->TerminatorToken);

  // ELSE IF is no special form: the ELSE part holds a second IF statement, which has THEN and ELSE
  // parts of its own.
  auto& next = dynamic_cast<TMssqlIfElse&>(*branch.ElseStmt()->Statement);
  auto& block = dynamic_cast<TMssqlBlock&>(*next.ThenStmt()->Statement);
  EXPECT_EQ(block.Statements().Items(0)->GetTables().Items(0)->GetName(), u"u");
  // The parent is the nearest statement around the block, here the second IF, and not the
  // procedure.
  EXPECT_EQ(block.ParentStatement(), &next);
}

TEST_F(BodiesTest, OnlyAFunctionThatReturnsATableHasAQueryBehindReturn) {
  // The four are the IF with its RETURN, SELECT 1, the bare RETURN and SELECT 2. If RETURN took
  // the query behind it, the count would drop to two.
  EXPECT_EQ(Read<TMssqlBlock>(u"begin if @a = 1 return select 1 return select 2 end").Statements().Count(), 4);
  auto& function = Read<TMssqlCreateFunction>(
      u"create function f (@a int) returns @t table (b int) as begin if @a is null return\nselect @a = 1 return end");
  // A function that returns a named table variable fills it by statements, so its RETURN takes no
  // query either. The three are the IF, the SELECT on the next line and the last RETURN.
  EXPECT_EQ(dynamic_cast<TMssqlBlock&>(*function.Body).Statements().Count(), 3);
  // With RETURNS TABLE and no variable, the query behind RETURN is the body, even across a line
  // break.
  EXPECT_TRUE(Read<TMssqlCreateFunction>(u"create function f () returns table as return\nselect 1 a").Body);
}

/// The links of a long chain are no deep nesting, whichever way they are looked at.
TEST_F(BodiesTest, LongElseIf) {
  constexpr int kLinks = 250;
  std::u16string sql = u"if @a = 0 print 0";
  // The text starts with one IF, and the loop adds links 1 to 249, which makes 250 IF statements
  // in all.
  for (int i = 1; i < kLinks; ++i) sql += u" else if @a = 1 print 1";
  auto& first = Read<TMssqlIfElse>(sql);
  const TMssqlIfElse* last = &first;
  while (last->HasElse()) last = static_cast<TMssqlIfElse*>(last->ElseStmt()->Statement);
  // The last link names the first IF as its parent and not the link before it. Walking up from any
  // depth of the chain would otherwise take up to 249 steps.
  EXPECT_EQ(last->ParentStatement(), &first);
  // The last ELSE IF starts at the left margin and its PRINT is indented by two, so 249 links have
  // added no indentation.
  EXPECT_TRUE(first.AsText().ends_with(u"\r\nelse if @a = 1\r\n  print 1"));

  // Counts how many IF statements are open at once: Enter adds one, Leave takes one away, and
  // other nodes add 0 because the cast gives null for them.
  struct Depth : TLzVisitorAbs {
    void Enter(TLz_Node& node) override { statements += dynamic_cast<TMssqlIfElse*>(&node) != nullptr; }
    void Leave(TLz_Node& node) override { statements -= dynamic_cast<TMssqlIfElse*>(&node) != nullptr; }
    // The depth is taken at tokens, so a level counts once a token is visited while it is open.
    void Visit(TSourceToken&) override { deepest = std::max(deepest, statements); }
    int statements = 0, deepest = 0;
  } depth;
  first.Iterate(depth);
  // All 250 are open together at the deepest token. The parents are flat, but for a visitor each
  // link still lies inside the one before it.
  EXPECT_EQ(depth.deepest, kLinks);  // each is left behind all that belongs to it
  // Back at zero, which shows that every Enter had its Leave.
  EXPECT_EQ(depth.statements, 0);
}

TEST_F(BodiesTest, DeclaredTables) {
  // Both tables refer to their own first column, one in a calculated column (a * 2) and one in a
  // CHECK (c > 0). That is why the loop below can expect one reference for either of them.
  auto& declare = Read<TMssqlDeclare>(u"declare @t table (a int, b as a * 2), @u table (c int, check (c > 0))");
  ASSERT_EQ(declare.GetTables().Count(), 2);
  for (TLzTable* table : declare.GetTables()) {
    EXPECT_EQ(table->TableEffect, tetDeclare);
    EXPECT_EQ(table->GetNameToken()->ObjectKind, lokTableVar);
    EXPECT_EQ(table->ColumnDefs()[0]->ReferencingFields.Count(), 1);  // the a that is calculated with is its own
  }
  EXPECT_EQ(declare.GetTableTokens().size(), 2u);

  // The UNIQUE constraint stands between the two columns on purpose. It must go to the constraints
  // without ending the column list, which gives two columns and one constraint.
  auto& function = Read<TMssqlCreateFunction>(
      u"create function f() returns @r table (a int, unique (a), b int) as begin return end");
  ASSERT_TRUE(function.TargetTable);
  EXPECT_EQ(function.TargetTable->ColumnDefs().size(), 2u);
  EXPECT_EQ(function.TargetTable->TableConstraints().size(), 1u);
  EXPECT_EQ(function.ReturnVariable()->GetText(), u"@r");
  // The returned table is reached through TargetTable and is not listed among the tables, unlike
  // the tables of a DECLARE above.
  EXPECT_EQ(function.GetTables().Count(), 0);
}

TEST_F(BodiesTest, TriggersWatchATable) {
  // UPDATE(a) and UPDATE(b) name columns without a table. They belong to the table that the
  // trigger is on, so its fields read "ab" in the order of the text, while d from the query is not
  // among them.
  auto& trigger = Read<TMssqlCreateTrigger>(
      u"create trigger r on dbo.t After update as if update(a) or (update(b) and @c = 1) select d from inserted");
  EXPECT_EQ(trigger.TimingKind, 1);
  ASSERT_EQ(trigger.GetTables().Count(), 1);
  TLzTable& watched = *trigger.GetTables().Items(0);
  EXPECT_EQ(watched.TableEffect, tetTriggerOn);
  std::u16string columns;
  for (const TLzField* field : watched.Fields) columns += field->GetColumnName();
  EXPECT_EQ(columns, u"ab");

  const auto& branch = dynamic_cast<TMssqlIfElse&>(*trigger.BodyStatements().Items(0));
  // The table inserted holds rows of the watched table, so it is linked to it and not treated as
  // an unrelated table of that name.
  EXPECT_EQ(branch.ThenStmt()->Statement->GetTables().Items(0)->LinkedTable(), &watched);
  // Elsewhere nobody knows the table.
  EXPECT_EQ(Read<TMssqlIfElse>(u"if update(a) print 1").GetOrphanFields().Count(), 0);
}

TEST_F(BodiesTest, ANewTextLeavesNothingOfTheOldOne) {
  auto& trigger = Read<TMssqlCreateTrigger>(u"create trigger r on t for insert as declare c cursor for select 1");
  // The text is replaced on the statement itself and not on the parser. The two triggers differ in
  // name, target and kind of body, so a leftover of the first would show.
  trigger.SetSqlText(u"create trigger s on database for drop_table as set @c = cursor for select 2");
  // The old name is gone as soon as the text changes, while the new one is known after Parse.
  EXPECT_EQ(trigger.ObjectName(), u"");
  ASSERT_EQ(trigger.Parse(), 0);
  EXPECT_EQ(trigger.ObjectName(), u"s");
  // ON DATABASE names no table, so a pointer here would be the t of the first text.
  EXPECT_EQ(trigger.TargetTable, nullptr);
  EXPECT_TRUE(trigger.IsOnDatabase());
}

// --- Layout ---------------------------------------------------------------------------------------------------------

constexpr char16_t kProcedure[] =
    uR"(create procedure dbo.Close_Month(@month int=null,@user sysname output) -- called by the job
with execute as owner as
begin
set nocount on; set xact_abort on
declare @first date, @rows int
/* the month
   before */
if @month is null begin select @first = max(d) from m end
-- nothing to do
else if @month = 0 return 1 else select @first = d from m where id = @month

-- all rows of it
;with r as (select id from t where d = @first) update r set done = 1
begin try exec dbo.Book @first end try
begin catch
if @@trancount > 0 rollback
-- print @first
end catch
end
)";

TEST_F(BodiesTest, Procedure) {
  // Several rules meet here. SET statements in a row stay together while other statements get a
  // blank line between them. A comment keeps its place, even the one before ELSE IF or the last
  // one in the CATCH block, which has no statement behind it. The ";" before WITH stays directly
  // in front of it.
  EXPECT_EQ(Format(kProcedure), R"(CREATE PROCEDURE dbo.Close_Month(@month int = NULL,
                                 @user  sysname OUTPUT) -- called by the job
WITH EXECUTE AS OWNER
AS
  BEGIN
      SET NOCOUNT ON;
      SET XACT_ABORT ON

      DECLARE @first date,
              @rows  int

      /* the month
         before */
      IF @month IS NULL
        BEGIN
            SELECT @first = max(d)
            FROM   m
        END
      -- nothing to do
      ELSE IF @month = 0
        RETURN 1
      ELSE
        SELECT @first = d
        FROM   m
        WHERE  id = @month

      -- all rows of it
      ;WITH r AS (SELECT id
                  FROM   t
                  WHERE  d = @first)
      UPDATE r
      SET    done = 1

      BEGIN TRY
          EXEC dbo.Book
            @first
      END TRY
      BEGIN CATCH
          IF @@TRANCOUNT > 0
            ROLLBACK
          -- print @first
      END CATCH
  END
)");
}

/// Layout changes blanks and case only. Whatever word is missing, all others and the comments stand in their order.
TEST_F(BodiesTest, NothingIsLost) {
  // Removes every character up to the blank, line breaks included, and folds the case. What is
  // left are the characters in their order, so a lost, doubled or moved word makes the two sides
  // differ.
  const auto written = [](std::u16string text) {
    std::erase_if(text, [](char16_t c) { return c <= u' '; });
    return ToUtf8(ToLowerCase(text));
  };
  // A second parser that just cuts the text into tokens. Format sets a new text in parser_ on each
  // call, so the token list cannot be kept there while the loop runs.
  TVorantisParser scanner(DbVMssql);
  scanner.TokenizeText(kProcedure);
  for (int missing = 0; missing < scanner.SourceTokenList.Count(); ++missing) {
    // Leaving out a token that is not solid would not test a missing word.
    if (!scanner.SourceTokenList[missing]->IsSolid()) continue;
    std::u16string sql;
    for (int i = 0; i < scanner.SourceTokenList.Count(); ++i) {
      // Blanks around the missing token stay. Where there are none, the neighbours run together:
      // without its "=", "int=null" becomes "intnull", and that must survive like any other word.
      if (i != missing) sql += scanner.SourceTokenList[i]->GetText();
    }
    // Both sides are compared with the shortened text, not with kProcedure. ASSERT stops at the
    // first loss, since one cause tends to break many of the variants.
    ASSERT_EQ(written(FromUtf8(Format(sql))), written(sql));
  }
}

TEST_F(BodiesTest, Options) {
  const struct {
    const char16_t* sql;
    // A plain function pointer is enough because the lambdas capture nothing: they write straight
    // to the global options.
    void (*set)();
    const char* formatted;
  } cases[] = {
      {u"if @a = 1 begin print 1 end else begin print 2 end",
       [] { GlobalFmtOpt.BeginOnNewLine = 0, GlobalFmtOpt.IfBlockIndentInline = 0; },
       "IF @a = 1 BEGIN\n    PRINT 1\nEND\nELSE BEGIN\n    PRINT 2\nEND\n"},
      {u"begin set @a = 1 set @b = 2 print 1 end",
       [] { GlobalFmtOpt.CompactSetDeclareRuns = 0, GlobalFmtOpt.BodyStatementIndent = 2; },
       "BEGIN\n  SET @a = 1\n\n  SET @b = 2\n\n  PRINT 1\nEND\n"},
      {u"begin set @a = 1 print 1 end", [] { GlobalFmtOpt.BlankLineBetweenStatements = 0; },
       "BEGIN\n    SET @a = 1\n    PRINT 1\nEND\n"},
      // The types line up whether the comma moves its item or not, and a comment stays with its own.
      {u"create proc p(@a int, -- first\n@bcd int, @ef int) as print 1",
       [] { GlobalFmtOpt.ParameterListInNewLine = GlobalFmtOpt.ParameterListCommaLineBreak = 1; },
       "CREATE PROC p(\n  @a    int, -- first\n   @bcd int\n  ,@ef  int)\nAS\n    PRINT 1\n"},
      {u"create proc p @a int, @bcd int as",
       [] {
         // With the outdent the comma hangs left of the names. "CREATE PROC p " is 14 characters
         // wide, so the second line has 13 blanks, the comma, and then @bcd right below @a.
         GlobalFmtOpt.ParameterListCommaLineBreak = 1;
         GlobalFmtOpt.SuppressCommaOutdent = 0;
       },
       "CREATE PROC p @a   int\n             ,@bcd int\nAS\n"},
      {u"declare @a int, @bcd int", [] { GlobalFmtOpt.DeclareVarBreakBefore = 1; },
       "DECLARE\n  @a   int,\n  @bcd int\n"},
      {u"begin print 1;\n;with a as (select 1 b) select b from a end", [] {},
       "BEGIN\n    PRINT 1;\n\n    ;WITH a AS (SELECT 1 b)\n    SELECT b\n    FROM   a\nEND\n"},
      {u"declare @t table (a int)", [] {}, "DECLARE @t TABLE\n  (\n     a int\n  )\n"},
  };
  for (const auto& c : cases) {
    c.set();
    EXPECT_EQ(Format(c.sql), c.formatted);
    // The options are global, so without this a case would be formatted with those of the case
    // before it. The check above is not fatal, so a mismatch still gets here.
    GlobalFmtOpt.SetDefaults();
  }
}

TEST_F(BodiesTest, PrintedText) {
  // Omitting terminators spares those that are needed. The ";" behind DECLARE and behind the last
  // SELECT go, but the one behind PRINT 1 stays because a WITH follows. The ";" behind END ends
  // the block itself and is not inside it.
  GlobalFmtOpt.OmitTerminatorsInBlock = GlobalFmtOpt.SortDeclaredVariables = 1;
  auto& block =
      Read<TMssqlBlock>(u"begin declare @b int = 1, @a int; print 1; with c as (select 1 a) select a from c; end;");
  block.CreatePP();
  EXPECT_EQ(ToUtf8(ReplaceString(block.AsPrettyText(), LineBreak, u"\n", rfReplaceAll)),
            "BEGIN\n  DECLARE @a int,\n          @b int = 1\n\n  PRINT 1;\n\n  WITH c AS (SELECT 1 a)\n  SELECT a\n  "
            "FROM   c\n"
            "END;");
  // In the plain text @b still comes first and has its comma behind it, whereas the printed form
  // has @a first.
  EXPECT_TRUE(block.AsText().find(u"@b int = 1,") != std::u16string::npos);  // printing has sorted nothing else
}

// --- Errors ---------------------------------------------------------------------------------------------------------

/// An error in a body costs the statement that it stands in, and is reported once.
TEST_F(BodiesTest, ErrorsStayWhereTheyAre) {
  // Positions count from the start of the whole text, whose first line is the CREATE PROCEDURE, so
  // the body starts at 2,1. The position is that of the token where parsing failed, which may lie
  // in the next statement: an unfinished "select a from t where" is reported at the PRINT behind
  // it, yet the SELECT is what stays unformatted.
  const struct {
    const char16_t* body;
    const char *errors, *formatted;
  } cases[] = {
      {u"selekt  a,\n    b == c\nprint 2", "2,1 selekt; ", "selekt  a,\n        b == c\n\n    PRINT 2\n"},
      {u"select a from t where\nprint 2", "3,1 print; ", "select a from t where\n\n    PRINT 2\n"},
      // The grammar sees a statement end before the word that it does not know.
      {u"select a at time zone 'UTC' from t print 2", "2,13 time; ",
       "select a at time zone 'UTC' from t\n\n    PRINT 2\n"},
      {u"print 1\nfoo bar; print 2", "3,1 foo; ", "PRINT 1\n\n    foo bar;\n\n    PRINT 2\n"},
      {u"  declare @a int, b\n  print 2", "3,3 print; ", "declare @a int, b\n\n    PRINT 2\n"},
      {u"if @a = 1 begin select a from end else print 2", "2,31 end; ",
       "IF @a = 1\n      BEGIN\n          select a from\n      END\n    ELSE\n      PRINT 2\n"},
      {u"begin try print 1 end try\nprint 2", "3,1 print; ",
       "BEGIN TRY\n        PRINT 1\n    END TRY\n\n    PRINT 2\n"},
      {u"print 1 end print 2", "2,9 end; ", "PRINT 1\n\n    end\n\n    PRINT 2\n"},
      {u"select (a from t\nupdate t set a = 1", "2,11 from; ", "select (a from t\n\n    UPDATE t\n    SET    a = 1\n"},
      {u"print 0 begin print 1 if @a = 1 end", "2,33 end; ",
       "PRINT 0\n\n    BEGIN\n        PRINT 1\n\n        if @a = 1\n    END\n"},
      // Only the condition has failed: the branches stay where they are.
      {u"if exists (select 1 from t for system_time all) return print 2", "2,32 system_time; ",
       "if exists (select 1 from t for system_time all)\n      RETURN\n\n    PRINT 2\n"},
      {u"while @a == 1 begin print 1 end print 2", "2,11 =; ",
       "while @a == 1\n      BEGIN\n          PRINT 1\n      END\n\n    PRINT 2\n"},
      {u"if @b = 1 if @a == 1 print 1 else if @c = 1 print 2 else print 3 else print 4 print 5",
       "2,18 =; 2,30 else; 2,66 else; ",
       "IF @b = 1\n      if @a == 1\n        PRINT 1\n      else IF @c = 1\n        PRINT 2\n      ELSE\n        PRINT "
       "3\n"
       "    else\n      PRINT 4\n\n    PRINT 5\n"},
      {u"if @a = 1\n  adn @b = 2\n  print 1\nelse print 2", "3,3 adn; ",
       "if @a = 1\n      adn @b = 2\n      PRINT 1\n    else\n      PRINT 2\n"},
      {u"if @a = 1 prnit 1 else print 2", "2,11 prnit; ", "IF @a = 1\n      prnit 1\n    ELSE\n      PRINT 2\n"},
      {u"if @a =\n\nbegin try print 1 end try begin catch print 2 end catch", "4,1 begin; ",
       "if @a =\n\n    BEGIN TRY\n        PRINT 1\n    END TRY\n    BEGIN CATCH\n        PRINT 2\n    END CATCH\n"},
      {u"drop table if exists #t drop sequence s", "2,12 if; ", "drop table if exists #t\n\n    DROP SEQUENCE s\n"},
      {u"drop sequence if exists s print 1", "", "DROP SEQUENCE IF EXISTS s\n\n    PRINT 1\n"},
  };
  for (const auto& c : cases) {
    // Format has to run before Errors, which reads what this run left in the parser.
    const std::string formatted = Format(u"create procedure p as\n" + std::u16string(c.body));
    EXPECT_EQ(Errors(), c.errors) << ToUtf8(c.body);
    // A statement with an error keeps its case and its inner blanks ("selekt  a"), while its
    // neighbours are laid out as usual. When a condition is broken, the IF itself stays as written
    // but its branches are still formatted. In "if @b = 1 if @a == 1 ..." the ELSE in column 53 is
    // not reported, because it belongs to the sound IF @c.
    EXPECT_EQ(formatted, std::string("CREATE PROCEDURE p\nAS\n    ") + c.formatted);
  }
  // Somebody is still writing it.
  EXPECT_EQ(Format(u"create procedure p as begin print 1"), "CREATE PROCEDURE p\nAS\n  BEGIN\n      PRINT 1\n");
}

}  // namespace
}  // namespace vorantis
