// Scripts of SQL Server need no ";" between statements, so where one ends and the next begins is worked out from words.
#include <gtest/gtest.h>

#include "core/text.h"
#include "dialects/mssql/keywords.h"
#include "driver/vorantisparser.h"

using namespace vorantis;

namespace {

/// One blank in place of each run of blanks and line breaks.
std::u16string Squeeze(std::u16string_view text) {
  std::u16string squeezed;
  // Trim has to come first: back() below needs a character to look at, and without leading blanks
  // the first one seen is always copied. An empty text never enters the loop.
  for (const char16_t c : Trim(text)) {
    // Every character up to the blank counts as one, so tabs and both kinds of line break are
    // squeezed as well.
    if (c > u' ') {
      squeezed += c;
    } else if (squeezed.back() != u' ') {
      squeezed += u' ';
    }
  }
  return squeezed;
}

/// The script with a "|" between the statements that were found.
std::string Split(std::u16string_view script, TDbVendor vendor = DbVMssql) {
  TVorantisParser parser(vendor);
  parser.SqlText().SetText(script);
  // Only cuts the script into statements, without a full parse, so the result shows the work of
  // the splitter alone.
  parser.GetRawSqlStatements();
  std::u16string text;
  for (const auto& statement : parser.SqlStatements) {
    if (!text.empty()) text += u" | ";
    // The mark comes after the "|", so a text that starts no statement reads "select 1 | ? foo"
    // when it follows another.
    if (statement->SqlStatementType == sstInvalid) text += u"? ";
    text += Squeeze(statement->TokenText());
  }
  return ToUtf8(text);
}

/// Each text has a "|" where one statement is to end and the next to begin, and a "?" before what starts none.
template <size_t N>
void ExpectCuts(const std::u16string_view (&cases)[N]) {
  for (const std::u16string_view text : cases) {
    // One text serves as both input and expectation. "select 1 | select 2" is split as "select 1
    // select 2", and the "|" must come back in the same place. For this reason a case cannot use
    // "|" or "?" as part of its SQL.
    std::u16string script(text);
    // The marks become blanks and are not taken out, so the words on both sides stay apart and the
    // splitter gets no hint of the cut.
    std::ranges::replace(script, u'|', u' ');
    std::ranges::replace(script, u'?', u' ');
    // The expected text is squeezed too, since cases may hold line breaks and Split returns none.
    EXPECT_EQ(Split(script), ToUtf8(Squeeze(text)));
  }
}

}  // namespace

// Many cases use a word that starts statements in a place where it does not: MERGE in a join hint,
// FETCH after OFFSET, UPDATE after FOR, DELETE after THEN, SET in an UPDATE. Each is followed by a
// real start, so both a cut too many and a cut too few would show.
TEST(Splitter, SimpleStatements) {
  ExpectCuts({
      u"select 1 | select 2; | select 3",
      u"insert into t select 1 union all select 2 | select 3",
      u"insert into t (a, b) select 1, 2 except select 3, 4 | select 5",
      u"insert t exec p 1 | exec p 2",
      u"insert into t values (1) | select 1",
      u"insert into t default values | select 1",
      u"insert into t (a) (select 1) | select 2",
      u"insert top (5) into t with (tablock) (a) output inserted.a into u select a from v | exec p",
      u"bulk insert t from 'f' | insert into t select 1",
      u"update t set a = 1 | set @a = 2",
      u"update t set a = 1 from t join u on t.a = u.a where b in (select 1) | update t set a = 2",
      u"update statistics t with fullscan | set @a = 1 | update t set a = 1",
      u"delete t | delete from t where current of c | truncate table t",
      u"with c (a, b) as (select 1, 2) select * from c | select 2",
      u"with c as (select 1 a), d as (select 2 a) insert into t select * from c | select 2",
      u"with c as (select 1 a) update c set a = 2 | set @a = 1",
      u"with c as (select 1 a) delete c | delete t",
      u"select 1 | with c as (select 1 a) merge t using c on t.a = c.a when matched then delete; | select 2",
      u"merge into t using (select 1 a) s on t.a = s.a when matched and s.a > 1 then update set b = 1 "
      u"when not matched then insert (a) values (1) when not matched by source then delete; | select 1",
      u"select * from t inner merge join u on t.a = u.a option (merge join) | merge t using u on 1 = 1 "
      u"when matched then delete | with c as (select 1 a) insert into t select a from c",
      u"select a from t order by a offset 10 rows fetch next 5 rows only | fetch next from c",
      u"select a from t order by a offset 1 row fetch first row only | close c",
      u"select case when a = 1 then 2 else 3 end from t | select (select case a when 1 then 2 end) | print 'x'",
      u"(select 1) union (select 2); | ((select 3)) | print 'x'",
      u"select a from t for update of a | select * from t with (nolock) | select a from t for xml path",
      u"declare c cursor for select 1 | open c | fetch c into @a | close c | deallocate c",
      u"declare c cursor for select a from t for update | set @a = 1",
      u"declare c cursor for with d as (select 1 a) select * from d | set @c = cursor for select 1 | use d",
      u"set nocount on | update t set a = 1 | set nocount on | delete t | set identity_insert t on | insert t select 1",
      u"exec p @a = 1, @b = 2 output with recompile | execute ('select 1') at s | exec as user = 'u' | revert",
      u"select * from openrowset('p', 's';'u';'p', 'select 1') | select 2",
      u"waitfor (receive top (1) * from q), timeout 5 | receive top (1) * from q | select receive, send from t",
      u"send on conversation @h message type m | end conversation @h | begin dialog @h from service a to service 'b' | "
      u"select 1",
      u"begin tran | select 1 | commit tran | begin distributed transaction t | rollback transaction | save tran s",
      u"raiserror ('x', 16, 1) with nowait | throw | return | checkpoint | reconfigure with override | shutdown",
      u"with xmlnamespaces ('u' as n) select 1",
      u"dbcc checkdb (d) with no_infomsgs | select 1 | kill 5 with statusonly",
  });
}

// DROP, SET, DELETE and UPDATE can belong to the definition before them. What follows decides:
// "drop constraint c" goes on with ALTER TABLE, while "drop sequence s" after the same statement
// starts a new one. CREATE SCHEMA takes in the tables, views and permissions after it, up to a ";"
// or the END of the block around it.
TEST(Splitter, Definitions) {
  ExpectCuts({
      u"create table t (a int references u (a) on delete cascade on update set null) | create index i on t (a)",
      u"alter table t add constraint c foreign key (a) references u (a) on delete set null on update no action | "
      u"update t set a = 1",
      u"alter table t drop column a | alter table t drop constraint c | alter table t add a int | drop table t",
      u"alter table d.s.t alter column a drop masked | alter table t drop index i | drop index i on t",
      u"alter table t disable trigger all | select 1 | alter table t enable trigger a | enable trigger a on t",
      u"alter table t add a int | disable trigger a on t | alter table t nocheck constraint all | select 1",
      u"alter table t set (lock_escalation = auto) | alter login l add credential c | alter login l drop credential c",
      u"alter database d set recovery simple",  // the grammar reads the options as a statement
      u"alter index i on t rebuild; | drop sequence s | alter table t drop column a | create sequence s start with 1",
      u"drop table if exists t | drop view if exists v, w | if exists (select 1) drop table t",
      u"create view v with schemabinding as (select 1 a) | select 2",
      u"create view v as with c as (select 1 a) select * from c with check option | select 2",
      u"alter view v as select 1 a | drop sequence s | ? create or alter view v as select 1 a | select 2",
      u"create schema s create table t (a int) grant select on t to u; | select 1",
      u"create schema s create view v as select 1 a deny select on v to u revoke select on v from u | select 1",
      u"begin create schema s end | create table t (a int)",
      u"create xml schema collection c as 'x' | select 1 | create primary xml index i on t (a) | select 1",
      u"create type t as table (a int) | create synonym s for t | create statistics s on t (a) | create rule r as 1",
  });
}

// In GRANT, DENY and REVOKE the words SELECT, INSERT or EXEC name permissions, and CREATE TABLE is
// one as well. After the grantee and its options the same words start statements again, as "exec
// p" does in the last case.
TEST(Splitter, PermissionsNameStatementsWithoutStartingThem) {
  ExpectCuts({
      u"grant select, insert, update (a), delete on t to u with grant option | select 1",
      u"grant create table, create procedure, alter, execute to u | deny select to u | drop table t",
      u"revoke grant option for select, references on t from u cascade | revoke exec on p to u | insert t select 1",
      u"deny backup database, exec on p to u | exec p",
  });
}

// A statement inside a block or a branch makes no cut of its own, so only the outermost ones are
// separated. A ";" before ELSE does not end the IF. An END closes a block only if it belongs to
// one: those of CASE, of "as row end" and of END CONVERSATION must not be counted, or the cut
// would come too early.
TEST(Splitter, StatementsThatHoldOthers) {
  ExpectCuts({
      u"begin select 1 select 2; update t set a = 1 set @a = 2 end | select 3",
      u"begin; select 1 end; | begin end | begin begin select 1 end; end | select 2",
      u"if @a = 1 select 1 | select 2",
      u"if @a = 1 select 1 else select 2 | select 3",
      u"if @a = case when 1 = 1 then 2 else 3 end select case 1 when 1 then 2 else 3 end else select 4 | select 5",
      u"if @a = 1 select 1; else if @a = 2 begin select 2 end else if @a = 3 select 3 else select 4; | select 5",
      u"if @a = 1 if @b = 1 select 1 else select 2 else select 3 | select 4",
      u"if exists (select 1 from t) and not exists (select 2) with c as (select 1 a) select * from c | select 2",
      u"if update (a) or update (b) update t set a = 1 else delete t | select 1",
      u"if @a = 1 drop sequence s else alter table t add a int; | drop sequence s",
      u"begin alter table t add a datetime2 generated always as row end not null, b int end | select 1",
      u"while @@fetch_status = 0 begin fetch c into @a if @a = 1 break else continue end | close c",
      u"while @a < 1 while @b < 1 set @b = 2 | set @a = 2",
      u"begin try select 1; select 2 end try begin catch; select 3 throw end catch; | select 4",
      u"begin try begin tran; commit end try begin catch if @@trancount > 0 rollback end catch | begin try end try "
      u"begin catch end catch | select 1",
      u"begin end conversation @h begin dialog @h from service a to service 'b' end | select 1",
      u"again: | select 1 | begin set @a = 1 done: select 2 end | goto again",
  });
}

// The pairs are joined by a line break with no ";", and the cut must still fall between them.
// There are 33 statements and so 1089 ordered pairs. Some are chosen to lure each other: after
// "offset 10 rows" the words "fetch next from rows" look like the rest of the paging clause, and
// "with no revert" can be followed by the statement "revert".
TEST(Splitter, ASemicolonBetweenTwoStatementsChangesNothing) {
  const std::u16string_view statements[] = {
      u"select a from t",
      u"select a from t order by a offset 10 rows",
      u"select case when a = 1 then 2 else 3 end from t",
      u"insert into t select a from u",
      u"insert t default values",
      u"update t set a = 1 where b = 2",
      u"update statistics t",
      u"delete t",
      u"create table t (a int)",
      u"create xml schema collection c as 'x'",
      u"create synonym s for rows",
      u"alter index i on t rebuild",
      u"alter table t add a int",
      u"drop index i on t",
      u"declare c cursor for select a from t for update",
      u"open rows",
      u"fetch next from rows into @a",
      u"close no",
      u"if @a is null return",
      u"if exists (select 1 from t) print 'a' else print 'b'",
      u"begin set @a = 1 end",
      u"set nocount on",
      u"exec p @a = 1",
      u"execute as user = 'u' with no revert",
      u"revert",
      u"rollback tran",
      u"throw",
      u"throw 50000, 'a', 1",
      u"receive top (1) a from q",
      u"send on conversation @h",
      u"grant select, receive on t to u",
      u"disable trigger r on t",
      u"done:",
  };
  for (const std::u16string_view first : statements) {
    for (const std::u16string_view second : statements) {
      const std::u16string text = std::u16string(first) + u"\n" + std::u16string(second);
      // The statements are compared without Squeeze, so they have to be written on one line with
      // single blanks.
      EXPECT_EQ(Split(text), ToUtf8(first) + " | " + ToUtf8(second));
    }
  }
}

// An unreserved word may be the name of a table, column, cursor, role or label, even if it also
// starts statements or clauses. Such a word must neither cause a cut nor hide the one after it.
TEST(Splitter, AWordThatIsNotReservedMayBeAnyName) {
  // Each "#" stands for the word under test. "open # | fetch next from #" with the word x becomes
  // "open x" and "fetch next from x" on two lines.
  const std::u16string_view places[] = {
      u"open # | fetch next from # | fetch # into @a | close # | revert",
      u"create table # (a int) | create index # on # (a) | create role # | insert # values (1) | select 1",
      u"create synonym # for # | update # set # = 1 | truncate table # | delete # where # = 1 | select 1",
      u"alter schema # transfer # | delete from # | alter role # add member # | grant create table to # | select 1",
      u"save tran # | begin tran # | exec # | goto # | use # | #: | select 1",
      u"select #, a as #, #.a, a # from # as # join # on # = 1 order by a, # | select 1",
      u"select case when # = 1 then # else # end from # | set identity_insert # on | select 1",
      u"with # (a, #) as (select 1, #) select 1 from # | select 1",
  };
  const auto with = [](std::u16string_view place, std::u16string_view name) {
    // All places are replaced, as one text uses the name many times.
    return ReplaceString(std::u16string(place), u"#", std::u16string(name), rfReplaceAll);
  };
  // The words come from the dialect's own table, so a word added there as unreserved is tested in
  // each place without a change here.
  for (const TRWord& word : mssql::Keywords) {
    if (word.Kind != kwUnreserved) continue;
    for (const std::u16string_view place : places) {
      std::u16string script = with(place, word.Word);
      // The marks become line breaks here, so a name also gets to stand at the end of a line,
      // right before the next statement.
      std::ranges::replace(script, u'|', u'\n');
      EXPECT_EQ(Split(script), ToUtf8(with(place, word.Word)));
    }
  }
}

// The body of a procedure or trigger needs no BEGIN, so it takes in whatever follows, up to GO or
// the next routine: "drop table t" after a ";" is still part of p. A function ends sooner, with
// the END of its block, with the query that its RETURN gives back, or with its external name. That
// is why "select 1" can follow one in the same batch.
TEST(Splitter, RoutinesReachToTheNextOne) {
  ExpectCuts({
      u"create procedure p @a int = 1 as select 1 select 2; drop table t | \n go \n | select 1",
      u"create proc p with recompile, execute as owner as begin select 1 end select 2 | alter procedure q as exec p | "
      u"create function f () returns int as begin return 1 end | select 1",
      u"create trigger r on t after insert, update as update t set a = 1 create table u (a int) grant create proc to u",
      u"? create or alter proc p as select 1 | ? create or alter proc q as select 2",
      u"create function f (@a int) returns bit as begin if 1 = 1 return; return case 1 when 1 then 2 end end | exec p",
      u"create function f () returns table as return (select 1 a) | select 1",
      u"create function f () returns table as return with c as (select 1 a) select * from c | select 1",
      u"create function f () returns table as return select 1 a union select 2; | select 1",
      u"create function f () returns int as external name a.b.c; | select 1",
  });
}

// A procedure may be called without EXEC only as the first statement of a batch. So "sp_who 'sa'"
// is a statement at the start, and "dbo.p" is one after GO, but "sp_who" after "select 1;" gets a
// "?". GO may have a count or a variable behind it.
TEST(Splitter, Batches) {
  ExpectCuts({
      u"sp_who 'sa' | select 1 | \n go 5 | \n dbo.p @a = 1, 2 | exec p | \n go \n | [my p]",
      u"select 1 | \n go $(times) | \n select 2",
      u"select 1; | ? sp_who | exec p",
      // GO ends whatever is open, but only at the start of a line.
      u"begin if @a = (select 1 | \n go \n | select go.a, b go from t | ? end | select 1",
      u"create table go (a int) | select * from t go | \n go | \n go | select 1",
  });
}

// Text that starts no statement becomes an entry of its own with a "?", up to the next word that
// does start one, so nothing is dropped. After a dot, SELECT on the next line begins a new
// statement, while a plain name there goes on with the old one.
TEST(Splitter, WhatStartsNoStatement) {
  ExpectCuts({
      u"select 1;; | ? 1 = 2 + (select 3); | ? end @a = 1 | select 1 | ? else | select 2",
      u"with c as select 1; | with c (a) as (select 1); | ? (1) | select 1",
      u"select (1; | select 2",  // a ")" is missing
      u"select a. | \n select b. | \n update t set a = t. \n b",
  });

  TVorantisParser parser(DbVMssql);
  // The empty statements at the front make no entries, so "select 1;" is the first and "foo bar"
  // the second.
  parser.SqlText().SetText(u"; ; select 1;\n  foo bar");
  EXPECT_EQ(parser.GetRawSqlStatements(), -1);
  EXPECT_EQ(ToUtf8(parser.ErrorMessages()), "foo(2,3) expected token:Error when tokenlize");
  EXPECT_EQ(parser.SqlStatements[1]->GetErrorCount(), 1);
}

// Each round opens a BEGIN and an IF inside it, which makes 40,000 levels. Work that called itself
// once for each level could run out of stack here.
TEST(Splitter, NestingHasNoLimit) {
  std::u16string script;
  const int depth = 20'000;
  for (int i = 0; i < depth; ++i) script += u"begin if @a = 1 ";
  script += u"select 1 ";
  // One END for each BEGIN is enough, as an IF has none of its own. If a single one were
  // miscounted, "select 2" would not be cut off.
  for (int i = 0; i < depth; ++i) script += u"end ";
  EXPECT_EQ(Split(script + u"select 2"), ToUtf8(Squeeze(script)) + " | select 2");
}

// The type comes from the statement proper, not from its first word: parentheses and a leading
// WITH are looked through. CREATE SEQUENCE is sstUnknown, which is still a statement, whereas
// sstInvalid is what gets the "?" in the tests above.
TEST(Splitter, TypesOfStatements) {
  const struct {
    std::u16string_view text;
    TSqlStatementType type;
  } cases[] = {
      {u"((select 1))", sstSelect},
      {u"with c as (select 1 a) delete c", sstDelete},
      {u"with c as (select 1 a) merge t using c on 1 = 1 when matched then delete", sstMerge},
      {u"while 1 = 1 select 1", sstMssqlWhile},
      {u"enable trigger a on t", sstMssqlEnableTrigger},
      {u"alter proc p as select 1", sstMssqlAlterProcedure},
      {u"restore log d from disk = 'f'", sstMssqlRestoreLog},
      {u"drop schema s", sstMssqlDropSchema},
      {u"deny select to u", sstMssqlDeny},
      {u"create sequence s", sstUnknown},
      {u"create or alter view v as select 1 a", sstInvalid},
      {u"done:", sstMssqlLabel},
      {u"sp_who", sstMssqlExec},
      {u"= 1", sstInvalid},
  };
  for (const auto& c : cases) {
    // Both vendors must arrive at the same type, and the statement must report the vendor that its
    // parser was made for.
    for (const TDbVendor vendor : {DbVMssql, DbVGeneric}) {
      TVorantisParser parser(vendor);
      parser.SqlText().SetText(c.text);
      parser.GetRawSqlStatements();
      // Exactly one statement is required before the first one is looked at, so a wrong cut ends
      // the test here.
      ASSERT_EQ(parser.SqlStatements.size(), 1u) << ToUtf8(c.text);
      // Names are compared in place of numbers, so that a failure can be read.
      EXPECT_EQ(ToUtf8(EnumName(parser.SqlStatements[0]->SqlStatementType)), ToUtf8(EnumName(c.type)))
          << ToUtf8(c.text);
      EXPECT_EQ(parser.SqlStatements[0]->Vendor(), vendor);
    }
  }
}

// The grammar tells these words apart by their codes.
TEST(TokenBuilder, CodesByNeighbours) {
  // The same word gets different codes depending on what stands near it. PRIMARY has its own code
  // if its column list follows, as in "primary key nonclustered (a)". In "a int primary key, b
  // (c)" the parenthesis comes after a comma and belongs to another column, so the plain code
  // stays. Neighbours count as whole words: "merge joined" is no join hint.
  const struct {
    std::u16string_view text;
    std::u16string_view word;  // the last one counts
    int code;
  } cases[] = {
      {u"begin ; select", u";", TC_MSSQL_SEMICOLON_AFTER_BEGIN},
      {u"begin /* c */ catch ; select", u";", TC_MSSQL_SEMICOLON_AFTER_BEGIN},
      {u"end try ; select", u";", ';'},
      {u"a inner merge join b", u"merge", TC_MSSQL_MERGE_BEFORE_JOIN},
      {u"merge joined", u"merge", TC_MERGE},
      {u"a with check option", u"with", TC_MSSQL_WITH_BEFORE_CHECK_OPTION},
      {u"a with check add", u"with", TC_WITH},
      {u"lock table t", u"lock", TC_MSSQL_LOCK_BEFORE_TABLE},
      {u"a int primary key, b (c)", u"primary", TC_PRIMARY},
      {u"primary key nonclustered (a)", u"primary", TC_MSSQL_PRIMARY_BEFORE_COLUMNS},
      {u"foreign key (a)", u"foreign", TC_MSSQL_FOREIGN_BEFORE_COLUMNS},
      {u"unique clustered (a)", u"unique", TC_MSSQL_UNIQUE_BEFORE_COLUMNS},
      {u"unique key (a)", u"unique", TC_UNIQUE},
      {u"constraint c unique (a)", u"constraint", TC_MSSQL_CONSTRAINT_BEFORE_COLUMNS},
      {u"constraint c check (a)", u"constraint", TC_CONSTRAINT},
      {u"a as send", u"send", TC_IDENTIFIER},
      {u"a\n/* c */ go", u"go", TC_GO},
      {u"a\ngo.b", u"go", TC_IDENTIFIER},
      {u"a go", u"go", TC_IDENTIFIER},
  };
  for (const auto& c : cases) {
    TVorantisParser parser(DbVMssql);
    ASSERT_EQ(parser.TokenizeText(std::u16string(c.text)), 0);
    // Stays at -1 if no token has exactly this text, which tells a missing word from a wrong code.
    int code = -1;
    for (int i = 0; i < parser.SourceTokenList.Count(); ++i) {
      // There is no break, so a later token with the same text replaces an earlier one.
      if (parser.SourceTokenList[i]->GetText() == c.word) code = parser.SourceTokenList[i]->TokenCode;
    }
    EXPECT_EQ(code, c.code) << ToUtf8(c.text);
  }
}

// Marked tokens stay in the list, so their text is not lost. Of the three ";" the first is kept
// for the grammar and the other two are marked, and so is the count after GO. The 6 on the next
// line is not, which makes ";;5".
TEST(TokenBuilder, TokensThatTheGrammarPassesOver) {
  TVorantisParser parser(DbVMssql);
  parser.TokenizeText(u"select 1;;;\ngo 5\n6");
  std::u16string skipped;
  for (int i = 0; i < parser.SourceTokenList.Count(); ++i) {
    if (parser.SourceTokenList[i]->SkipMark) skipped += parser.SourceTokenList[i]->GetText();
  }
  EXPECT_EQ(skipped, u";;5");
}
