// SQL PL: routines, triggers, and the statements in their bodies.
#include "dialects/db2/db2sqlstatement.h"
#include "driver/model/smallstatements.h"
#include "statements/deletestatement.h"
#include "tests/support/properties.h"

namespace vorantis {
namespace {

// The parameter is a string and not a view, so the literals of the tables and the results of
// Procedure() can both be passed.
void ExpectRebuilt(const std::u16string& sql) {
  ExpectSound(sql, DbVDB2);
  Script script(sql, DbVDB2);
  EXPECT_EQ(SolidTokens(script.get().AsText(), DbVDB2), SolidTokens(sql, DbVDB2)) << ToUtf8(sql);
}

// The body has to bring its own semicolons, since nothing is added between it and END. The @ ends
// the whole routine, which leaves the semicolons inside free to end the single statements.
std::u16string Procedure(std::u16string_view body) {
  return u"create procedure p () begin " + std::u16string(body) + u" end@";
}

/// The i-th statement of a body, without the holder of its label.
template <class T>
T& Inner(const TLzStatementList& body, int i = 0) {
  // An item of a body is a holder that carries the label, and the statement proper is its
  // InnerStatement. Both casts are to references, so a statement of another class throws
  // std::bad_cast and fails the test. That makes a call a check of the class as well.
  return dynamic_cast<T&>(*dynamic_cast<TDb2SqlProcedureStatement&>(*body.Items(i)).InnerStatement);
}

// The rows end in @, in a semicolon or in nothing, and all three are accepted. Parameters may lack
// a name, as the lone int does, or a mode, as c does. Some rows have no body because the routine
// is external, has a source function or is a template, and the last trigger stops right after FOR
// EACH ROW.
TEST(Db2Routines, EveryHeadComesBack) {
  for (const char16_t* sql : {
           u"create procedure s.p (in a int, out b char(8) for bit data, c clob as locator, int) specific q "
           u"result sets 2 reads sql data not deterministic called on null input old savepoint level language java "
           u"external name 'x' fenced not threadsafe no external action inherit special registers "
           u"parameter style general with nulls parameter ccsid unicode program type sub no dbinfo@",
           u"create procedure p () fenced not deterministic inherit isolation level without lock request;",
           u"create procedure p () l: begin not atomic return 0; end l",
           u"create function f (a int) returns int cast from smallint as locator returns null on null input "
           u"scratchpad 100 no final call disallow parallel transform group g cardinality 5 static dispatch@",
           u"create function f (int) returns int source s.g (int, char(2))",
           u"create function f () returns int source specific g",
           u"create function f (int) returns int as template deterministic",
           u"create function f () returns row (a int, b clob as locator) language sql return values (1, 'x')@",
           u"create function f () returns table (a blob as locator) language sql return with c as (values 1) select * "
           u"from c@",
           u"create function f () returns int language sql l: begin atomic declare a int; declare c condition for 5; "
           u"set a = 1; return a; end l@",
           u"create function f (a int) returns int predicates (when = 1 filter using g(a) "
           u"search by exact index extension x when key (a) use r (a, b) when key (b) use r (c))",
           u"create function f (a int) returns int predicates (when > expression as e "
           u"search by index extension x when key (a) use r (a) filter using case when a = 1 then 1 end)",
           u"create trigger g instead of delete on v referencing old_table as o new_table n for each statement "
           u"delete from t@",
           u"create trigger g after update of a, b on t for each row mode db2sql when (a > 1) signal sqlstate '70001';",
           u"create trigger g no cascade before insert on t for each row if a = 1 then set b = 2; end if@",
           u"create trigger g after insert on t for each row",
       }) {
    ExpectRebuilt(sql);
  }
}

// The bodies nest statements in each other and put labels before blocks, loops and plain
// statements. Handlers take a single statement, a labelled one or a block. The last row has
// comments between the words of an IF, where a rebuilt text could easily drop them. The line
// breaks after its -- comments are needed, as the rest of the body would otherwise be comment.
TEST(Db2Routines, EveryStatementOfABodyComesBack) {
  for (const char16_t* body : {
           u"declare a, b int default (select 1 from t); declare c condition for sqlstate value '23505'; "
           u"declare sqlstate char(5) default '00000'; declare sqlcode int; declare s, u statement; set a = 1;",
           u"declare c cursor with hold with return to client for select a from t; declare d cursor for values 1; "
           u"open c; open c using a, b; open c using descriptor d; fetch from c into a, b; fetch c using descriptor d; "
           u"close c with release;",
           u"declare undo handler for sqlwarning l: set a = 1; "
           u"declare exit handler for c, sqlstate '02000' begin resignal c set message_text = 'x'; end; return 1;",
           u"if a = 1 then set a = 2; set b = 3; elseif a = 2 then goto l; elseif a = 3 then call q; else call q(1, "
           u"a); end if;",
           u"case a when 1 then set a = 2; when 2 then set a = 3; else set a = 4; end case; "
           u"case when a = 1 then signal sqlstate value '70001'; end case;",
           u"l: for r as c cursor with hold for select a from t do iterate l; end for l; for r as values 1 do leave l; "
           u"end for;",
           u"l: while a < 1 do m: repeat n: loop leave n; end loop n; until a = 1 end repeat m; end while l;",
           u"l: insert into t values (1); update t set a = 1; delete from t; select a into b from t; values 1 into a;",
           u"prepare s from text; execute s using a; execute immediate 'x'; refresh table t; set integrity for t off; "
           u"set current refresh; set a = 1;",
           u"l: merge into t using u\non t.a = u.a -- by key\nwhen matched then delete; set (a, b) = (1, 2), c = 3;",
           u"/* a */ if /* b */ a = 1 -- c\n then -- d\n set a = 1 /* e */; -- f\n -- g\n else /* h */ l: -- i\n"
           u"set a = 2; end /* j */ if; /* k */",
       }) {
    // The wrapper is part of the comparison, so the words of the head and the closing END have to
    // come back too.
    ExpectRebuilt(Procedure(body));
  }
}

// The same statements are also read outside a routine, one after another in one script. The block
// and the labelled loop end in @ because they contain semicolons, yet the IF ends in a semicolon,
// so the end of a statement has to be found from its structure and not from the first semicolon.
TEST(Db2Routines, StatementsOnTheirOwn) {
  ExpectSound(
      u"declare c cursor for select a from t; declare s statement; call p(1); set a = 1; return 1; terminate;\n"
      u"set current refresh age = 0; begin atomic set a = 1; end@ l: while a < 1 do set a = 1; end while l@\n"
      u"if a = 1 then set a = 2; end if; signal sqlstate '70001'; commit work; lock table t in share mode;",
      DbVDB2);
}

// The word old marks the places where a table is named. It becomes former in the text that is
// parsed, the handler changes former to renamed, and the result must equal the row with renamed in
// those places. A query whose table is not reported keeps former and fails the test. The
// replacement does not look for whole words, so a new row must not contain longer words with old
// in them, such as HOLD.
TEST(Db2Routines, EveryQueryReportsItsTables) {
  for (const std::u16string& sql : {
           Procedure(u"declare a int default (select a from old); declare c cursor for select a from old; "
                     u"for r as select a from old do loop begin "
                     u"declare exit handler for not found update old set a = 1; set a = (select a from old); "
                     u"end; end loop; end for; return select a from old;"),
           Procedure(
               u"if exists (select a from old) then call q((select a from old)); "
               u"elseif exists (select a from old) then signal c set message_text = (select a from old); end if; "
               u"case (select a from old) when (select a from old) then delete from old; end case; "
               u"while exists (select a from old) do repeat leave l; until exists (select a from old) end repeat; "
               u"end while;"),
           std::u16string(u"create trigger g after insert on t for each row when (exists (select a from old)) "
                          u"insert into old values (1)@"),
       }) {
    Script script(ReplaceString(sql, u"old", u"former", rfReplaceAll), DbVDB2);
    // The handler has to be set before get() is called, as the statement it returns is expected to
    // have the new names.
    script.parser.Events().OnTableToken = [](TLz_Node*, TSourceToken* name, TCustomSqlStatement*) {
      // Changing the token is enough: the text of the statement is written with the token's new
      // content.
      if (name->GetText() == u"former") name->SetText(u"renamed");
    };
    ExpectText(script.get(), ReplaceString(sql, u"old", u"renamed", rfReplaceAll));
  }
}

// The table that sets off the exception lies deep, in a DELETE in an ELSEIF branch in a loop. The
// exception must not leave Parse(): it counts as one error, marks the whole routine as failed and
// leaves its message in the error text.
TEST(Db2Routines, AnExceptionInABodyFailsTheRoutine) {
  Script script(Procedure(u"loop if a = 1 then set a = 1; elseif a = 2 then delete from bad; end if; end loop;"),
                DbVDB2);
  script.parser.Events().OnTableToken = [](TLz_Node*, TSourceToken*, TCustomSqlStatement*) {
    throw std::runtime_error("no such table");
  };
  EXPECT_EQ(script.parser.Parse(), 1);
  EXPECT_TRUE(script.get().ParseFailed());
  EXPECT_NE(script.get().ErrorText().find(u"no such table"), std::u16string::npos);
}

// A change to a statement deep inside a body must show in the text of the routine around it.
TEST(Db2Routines, AChangeInAnElseIfBranchIsWritten) {
  Script script(Procedure(u"if a = 1 then set a = 1; elseif a = 2 then delete from t; end if;"), DbVDB2);
  auto& routine = script.get<TDb2CreateProcedure>();
  // The branches are reached through the raw node of the IF, and Items(0) is the first ELSEIF, not
  // the IF branch. Its statements have the same holders as the body itself, so Inner() works on
  // both.
  const auto& branch = *Inner<TDb2IfStmt>(routine.BodyStatements).Raw()->ElseIfClauses->Items(0).as<_TDb2ElseIf>();
  // The DELETE has no condition yet, so the writer has to add the word WHERE and not merely
  // replace a text.
  Inner<TDeleteSqlStatement>(branch.Statements).WhereClauseText = u"k = 1";
  ExpectText(routine, Procedure(u"if a = 1 then set a = 1; elseif a = 2 then delete from t where k = 1; end if;"));
}

// The parts of the raw node are pointers that a caller may clear, and the writer must pass over a
// null one.
TEST(Db2Routines, ATriggerIsWrittenWithoutWhatSomebodyHasTakenOut) {
  Script script(u"create trigger g after update of a on t for each row when (a > 1) delete from u;", DbVDB2);
  auto& trigger = script.get<TDb2CreateTrigger>();
  _TDb2CreateTrigger& raw = *trigger.Raw();
  raw.TriggerName = nullptr;
  // With these go the words AFTER, UPDATE OF a and FOR EACH ROW, but ON t stays.
  raw.TriggerTime = raw.TriggerEvent = raw.Granularity = nullptr;
  // The condition goes with the action. The DELETE is still written, so the body does not hang on
  // this pointer.
  raw.TriggerAction = nullptr;
  // A missing name gives an empty string, not an error.
  EXPECT_EQ(trigger.ObjectName(), u"");
  ExpectText(trigger, u"create trigger on t delete from u;");
}

// A MERGE in a body is held as a TUnknownSqlStatement, as a later test shows, yet its tables still
// have to be reported to the handler.
TEST(Db2Routines, TheTablesOfAMergeInABodyAreFound) {
  TVorantisParser parser(DbVDB2);
  parser.SqlText().SetText(Procedure(u"merge into t using (select a from u) x on t.a = x.a when matched then delete;"));
  std::string tables;
  parser.Events().OnTableToken = [&](auto, TSourceToken* name, auto) { tables += ToUtf8(name->GetText()); };
  EXPECT_EQ(parser.Parse(), 0);
  // The names are joined without separators: t as the target, u in the inner query, and t again
  // before the dot in t.a. The x of x.a is missing because it stands for the query and not for a
  // table.
  EXPECT_EQ(tables, "tut");
}

// The loop calls its row t, the same name as the table that it reads. Inside the query t means the
// table, and both mentions become v. In the loop's name and in the VALUES list t means the row, so
// the handler must not be called for it, or the INSERT would refer to a name that does not exist.
TEST(Db2Routines, ARowThatIsCalledAsATableIsNone) {
  TVorantisParser parser(DbVDB2);
  parser.SqlText().SetText(Procedure(u"for t as select t.a from t do insert into u values (t.a); end for;"));
  parser.Events().OnTableToken = [&](auto, TSourceToken* name, auto) {
    if (name->GetText() == u"t") name->SetText(u"v");
  };
  EXPECT_EQ(parser.Parse(), 0);
  ExpectText(*parser.SqlStatements[0],
             Procedure(u"for t as select v.a from v do insert into u values (t.a); end for;"));
}

// The MERGE is kept with its own line breaks, while the routine around it is laid out anew. Its
// later lines are moved to the column of the first, here by four blanks, so that they stay under
// each other.
TEST(Db2Routines, AMergeInABodyKeepsItsLines) {
  Script script(Procedure(u"merge into t using u\non t.a = u.a\nwhen matched then delete;"), DbVDB2);
  auto& routine = script.get<TDb2CreateProcedure>();
  // The result is not needed. The call throws if the MERGE is held in another class, on which the
  // kept lines depend.
  Inner<TUnknownSqlStatement>(routine.BodyStatements);
  // The expected text has plain \n in it, so the library's line breaks are changed before the
  // comparison.
  EXPECT_EQ(ToUtf8(ReplaceString(routine.AsText(), LineBreak, u"\n", rfReplaceAll)), R"(create procedure p ()
  begin
    merge into t using u
    on t.a = u.a
    when matched then delete;
  end@)");
}

using Db2Layout = FormatTest;

// The @ stood on a line of its own and stays there, though without its two blanks. The one right
// after COMMIT stays on that line.
TEST_F(Db2Layout, ATerminatorKeepsALineOfItsOwn) {
  EXPECT_EQ(Script(u"create procedure p() begin set a=1; end\n  @\ncommit@", DbVDB2).formatted(),
            "CREATE PROCEDURE p()\n  BEGIN\n    SET a = 1;\n  END\n@\n\nCOMMIT@\n");
}

TEST_F(Db2Layout, AMergeOfJoinedLinesStaysInItsColumn) {
  // Joining the lines cannot take out the break after "-- new rows", or the ON would become
  // comment. The MERGE therefore still has more than one line, and those lines need an indent.
  GlobalFmtOpt.JoinInputLines = 1;
  const std::string once =
      Script(Procedure(u"merge into t\nusing u -- new rows\non t.a = u.a when matched then delete;"), DbVDB2)
          .formatted();
  // Formatting the result again must change nothing. An indent added on top of the one already
  // there would move the lines further right with each run.
  EXPECT_EQ(Script(FromUtf8(once), DbVDB2).formatted(), once);
}

// A statement object may exist without a parse tree, either because it was made by hand or because
// its parse failed. Asking it for its name must then give an empty string.
TEST(Db2Routines, WithoutAParseThereIsNothing) {
  TDb2CreateFunction made(DbVDB2);
  EXPECT_EQ(made.ObjectName(), u"");
  EXPECT_EQ(made.AsText(), u"");

  Script failed(u"create procedure p (a int) begin end", DbVDB2);
  EXPECT_EQ(failed.parser.Parse(), 1);
  // The failed text still yields an object of the procedure's class, so the class says nothing
  // about success. Code that uses Raw() has to expect null.
  EXPECT_EQ(failed.get<TDb2CreateProcedure>().Raw(), nullptr);
  EXPECT_EQ(failed.get().ObjectName(), u"");
}

// Both layout tests below use this text, so a change here needs new results in both. It is in
// small letters and has a single line break, the one that ends the comment, so nearly all breaks
// and capitals in the results come from the formatter.
constexpr std::u16string_view kRoutine =
    u"create procedure pay (in dept char(3), out done int) language sql main: begin declare n int default 0; "
    u"declare c cursor for select a from t; declare continue handler for not found set done = 1; "
    u"scan: loop fetch c into n; -- one row\n if done = 1 then leave scan; elseif n > 9 then iterate scan; "
    u"else update t set a = 1; end if; end loop scan; for r as select a from t do case r.a when 1 then call q(1, 2); "
    u"else signal sqlstate '70001'; end case; end for; repeat set n = n - 1; until n = 0 end repeat; end@";

// The second parameter starts under the first, after the 22 characters of "CREATE PROCEDURE pay
// (". IN is one letter shorter than OUT, so a second blank after dept brings the types into one
// column. Statements of the outer body are parted by empty lines, those inside the loops' branches
// are not. The label scan has its own line, while main stays beside BEGIN, and the comment stays
// behind the FETCH that it follows.
TEST(Db2Routines, Layout) {
  EXPECT_EQ(Script(kRoutine, DbVDB2).formatted(), R"(CREATE PROCEDURE pay (IN dept  CHAR(3),
                      OUT done INT)
  LANGUAGE SQL
  main: BEGIN
    DECLARE n INT DEFAULT 0;

    DECLARE c CURSOR
    FOR SELECT a
        FROM   t;

    DECLARE CONTINUE HANDLER FOR
    NOT FOUND
      SET done = 1;

    scan:
    LOOP
      FETCH c
      INTO n; -- one row

      IF done = 1 THEN
        LEAVE scan;
      ELSEIF n > 9 THEN
        ITERATE scan;
      ELSE
        UPDATE t
        SET    a = 1;
      END IF;
    END LOOP scan;

    FOR r AS
    SELECT a
    FROM   t
    DO
      CASE r.a
        WHEN 1 THEN
          CALL q(1, 2);
        ELSE
          SIGNAL SQLSTATE '70001';
      END CASE;
    END FOR;

    REPEAT
      SET n = n - 1;
    UNTIL n = 0
    END REPEAT;
  END@
)");
}

// The same routine through the other way of writing, CreatePP and then AsPrettyText, whose layout
// differs on purpose of this test: the parameters start on a line of their own, no empty lines
// part the statements, scan stays beside LOOP, and in CASE the THEN moves down to its statement. A
// change to one way therefore does not have to show in the other.
TEST(Db2Routines, PrintedText) {
  Script script(kRoutine, DbVDB2);
  script.get().CreatePP();
  // No line break follows the closing @ here, whereas formatted() ends with one.
  EXPECT_EQ(ToUtf8(ReplaceString(script.get().AsPrettyText(), LineBreak, u"\n", rfReplaceAll)),
            R"(CREATE PROCEDURE pay (
  IN dept  CHAR(3),
  OUT done INT)
  LANGUAGE SQL
  main: BEGIN
    DECLARE n INT DEFAULT 0;
    DECLARE c CURSOR
    FOR SELECT a
        FROM   t;
    DECLARE CONTINUE HANDLER FOR
    NOT FOUND
      SET done = 1;
    scan: LOOP
      FETCH c
      INTO n; -- one row
      IF done = 1 THEN
        LEAVE scan;
      ELSEIF n > 9 THEN
        ITERATE scan;
      ELSE
        UPDATE t
        SET    a = 1;
      END IF;
    END LOOP scan;
    FOR r AS
      SELECT a
      FROM   t
        DO
        CASE r.a
          WHEN 1
            THEN CALL q(1, 2);
          ELSE
            SIGNAL SQLSTATE '70001';
        END CASE;
    END FOR;
    REPEAT
      SET n = n - 1;
    UNTIL n = 0
    END REPEAT;
  END@)");
}

}  // namespace
}  // namespace vorantis
