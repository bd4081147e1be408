// DB2's queries, changes of data and definitions of tables.
#include "driver/model/selectstatement.h"
#include "statements/ddlstatement.h"
#include "tests/support/properties.h"

namespace vorantis {
namespace {

/// The statement is sound, and comes back with the words that it has.
void ExpectRebuilt(std::u16string_view sql) {
  // These are two separate checks: the shared one for soundness, and below it the comparison of
  // what the statement writes with what was read.
  ExpectSound(sql, DbVDB2);
  Script script(sql, DbVDB2);
  // The comparison goes by tokens, split by DB2's rules on both sides, so a different layout does
  // not count but a lost, added or moved word does. get() hands out one statement, so a text that
  // wrongly fell into two would lack the words of the second.
  EXPECT_EQ(SolidTokens(script.get().AsText(), DbVDB2), SolidTokens(sql, DbVDB2)) << ToUtf8(sql);
}

std::string Bound(TCustomSqlStatement& statement) {
  // The tables are labelled with the names they have in the text. A table that has no name, such
  // as a query in brackets, gets an empty label.
  return BoundColumns(statement, [](TLzTable& table) { return table.GetName(); });
}

// A row packs many clauses into one statement, so a failure prints the statement and the clause
// has to be found by cutting it down. Clauses also stand in less usual places, such as HAVING
// before GROUP BY, and must come back in the order in which they were written.
TEST(Db2Queries, EveryClauseComesBack) {
  for (
      const std::u16string_view sql : {
          // Some rows use words of the language as plain names. After WITH, the words rs, cs and
          // ur choose an isolation level, but in one row they name common tables and a column, so
          // what follows has to decide. In the same way "or not enforced" at the end of a
          // condition is a negated column, not the option that a constraint can have.
          u"select distinct a as 'x', t.*, b c into :h, v from s.t as t (a, b) tablesample system (5) repeatable (1)",
          u"select a from t having count(*) > 1 group by rollup (a, (b, c)), cube (d), grouping sets (a, ())",
          u"select a from t order by a desc nulls last, b using <, order of t, input sequence fetch first row only",
          u"select a from t with rr use and keep update locks optimize for 1 row for update of a, b wait 5",
          u"select a from t for fetch only with cs",
          u"(select a from t fetch first 5 rows only) order by a",
          u"(select a from t order by a) union (select a from u with ur) except all select a from v",
          u"with a as (select 1 from t) (with b as (select 2 from a) select 3 from b)",
          u"with rs as (select 1 from t), cs (ur) as (values 1) select rr from rs",
          u"with c as (select 1 from t) values (select 1 from c)",
          u"values 1, (2, 3), a + 1",
          u"values (1, 2) into a, b",
          u"values 1 union all select a from t order by 1 fetch first 2 rows only",
          u"select a from t union values 1",
          u"values 1 intersect values 2",
          u"select * from only (t) a, outer (u), table (select 1 from v) as w, table (f(1)) x (y)",
          u"select * from (a cross join b natural join c) j full outer join d using (k) right join e on 1 = 1",
          u"select * from new table (update t set a = 1), old table (delete from t include (i int) i = 1) d",
          u"select * from t where (a, b) not in (select 1, 2 from u) and (a, b) = (1, 2) and a > all (select 1 from u)",
          u"select * from t where a = any (1, 2) and b is not of dynamic type (only x, y) and c = 1 selectivity 0.5",
          u"select * from t where not a between 1 and 2 or b not like 'x' escape '!' or c is not null or not enforced",
          u"select trim(leading 'x' from a), trim(b), extract(year from d), treat(a as x), cast(? as clob(2 m)) from t",
          u"select f(a).b, (a)..b, f(a)..g(1), r->n, a concat b || c, -a days, f(1) hours, count(all a) from t",
          u"select sum(a) over (), sum(a) over (partition by b range unbounded preceding), current user from t",
          u"select next value for s, previous value for s, nextval for x.s, date '2020-01-01', &v from t",
      }) {
    ExpectRebuilt(sql);
  }
}

TEST(Db2Queries, AClauseGivenTwiceIsAnError) {
  Script script(u"select a from t with ur with cs", DbVDB2);
  // The result has to be checked with ASSERT, because the next line reads the first entry of the
  // error list.
  ASSERT_EQ(script.parser.Parse(), 1);
  // Columns count from 1, and 25 is where the second WITH starts: "select a from t" takes 15
  // characters, " with ur" takes 8 more, and a blank follows.
  EXPECT_EQ(script.parser.SyntaxErrors[0].Column, 25);
  // A query in brackets that is already ordered takes no second ORDER BY. With just a FETCH FIRST
  // inside the brackets it does, as a row of the test above shows.
  EXPECT_EQ(Script(u"(select a from t order by a) order by b", DbVDB2).parser.Parse(), 1);
}

TEST(Db2Queries, NamesTablesColumnsAndVariables) {
  Script script(
      u"with c as (select k from u)\n"
      u"select n.id, rank() over (order by o.due) from final table (insert into log (id) values (:id)) n\n"
      u"join orders o on o.id = n.id join c on c.k = o.k where o.due > current date - 3 days\n"
      u"fetch first 5 rows only for read only with ur",
      DbVDB2);
  auto& query = script.get();
  // The first table has an empty name because n stands for the rows of the INSERT and not for a
  // stored table. Its id is counted twice, once in the select list and once in the join. The alias
  // o is resolved to orders, whose due appears in the window and in the condition. CURRENT DATE
  // and DAYS are not taken for columns.
  EXPECT_EQ(Bound(query), ": id, id; orders: id, k, due, due; c: k");
  // The query of the common table and the INSERT inside FROM are statements of their own. Each
  // keeps its own table and column, u with k and log with id, apart from those of the outer query.
  EXPECT_TRUE(ModelOf(query).ends_with("{u:k,;k,;;u }{log:id,;id,;;log }")) << ModelOf(query);
  ASSERT_EQ(query.BindVariables.size(), 1u);
  // The closing clauses each get a line and keep their order.
  EXPECT_TRUE(script.formatted().ends_with("FETCH FIRST 5 ROWS ONLY\nFOR READ ONLY\nWITH UR\n"));
}

TEST(Db2Queries, WordsOfTheLanguageAreNoColumns) {
  Script script(u"update t set a = default, b = extract(year from d), c = next value for s, e = f days where g = ?",
                DbVDB2);
  // DEFAULT, the year of EXTRACT, the sequence s and the unit DAYS are missing here, while the
  // names beside them, d and f, are there. Columns that are assigned and columns that are read
  // share one list, in the order of the text.
  EXPECT_EQ(Bound(script.get()), "t: a, b, d, c, e, f, g");
  // The sequence is left out of the columns but is not lost: it is reported in a list of its own.
  EXPECT_EQ(script.get().GetSequenceTokens().size(), 1u);
}

// The target of a change may be a table, a table in ONLY or a query in brackets, and an INCLUDE
// list may add columns that the target does not have. A DELETE with such a list carries
// assignments without the word SET, so "a = 1, b = 2" has to be told from the condition after
// WHERE. The MERGE row mixes branches with and without conditions and closes with ELSE IGNORE.
TEST(Db2Changes, EveryFormComesBack) {
  for (const std::u16string_view sql : {
           u"insert into t (a, b) include (c int) values 1, (2, default) with ur",
           u"insert into t (select a from u)",
           u"insert into t x (a) with c as (select 1 from u) select * from c",
           u"insert into (select a from t) values (1)",
           u"update only (t) set (a) = (b), (a, b) = (1, 2), (c) = (select 1 from u), d..e = 1 where current of c",
           u"update (select a from t) as x include (b char(1)) set a = 1 with rs",
           u"delete from t x include (a int, b int) a = 1, b = 2 where a = 1 with cs",
           u"delete from (select a from t order by a fetch first 1 row only)",
           u"merge into (select a from t) x using (values (1)) y (a) on x.a = y.a when matched and x.a > 1 then delete "
           u"when not matched and y.a < 0 then signal sqlstate '70001' set message_text = (select m from u) "
           u"when not matched then insert (a) values (y.a) when matched then update set a = 1 else ignore",
           u"truncate table t immediate",
       }) {
    ExpectRebuilt(sql);
  }
}

// The word NOT after a column's CHECK can begin NOT NULL, a further constraint, or NOT ENFORCED,
// which belongs to the CHECK. The next word decides, and the first row has both. Likewise WITH can
// open WITH DEFAULT on a column or WITH NO DATA after a query. In ALTER TABLE the actions follow
// each other without commas, so the end of one is found by the word that starts the next, such as
// ADD, ALTER or DROP.
TEST(Db2Definitions, EveryFormComesBack) {
  for (const std::u16string_view sql : {
           u"create table t (a int references p not null, b int check (b > 0) not null, c int check (c > 0) not "
           u"enforced)",
           u"create table t (a double precision with default, b long varchar for bit data default 'x', c int[3], d x)",
           u"create table t (a blob(1 m) not logged compact, b x inline length 9 compress system default, "
           u"c datalink linktype url file link control integrity all read permission fs write permission blocked "
           u"recovery no on unlink restore)",
           u"create table t (a int generated by default as identity (no cache, maxvalue 9), b generated always as (a + "
           u"1))",
           u"create table t (a int, constraint c check (a determined by b) enforced disable query optimization, "
           u"check ((a, b) determined by (c, d)), primary key (a), unique (a, b), "
           u"foreign key (a) references p (k) on update no action on delete set null not enforced)",
           u"create table t (a int) partitioning key (a) using hashing organize by dimensions (a, (b, c)) "
           u"data capture changes in s index in i log in l options (add x 'y', z 'w')",
           u"create table t (a int) replicated organize by key sequence (a starting from 1 ending at 9) allow overflow",
           u"create table t (a) as (select a from u) data initially deferred refresh immediate "
           u"enable query optimization maintained by user",
           u"create table t as select a from u with no data",
           u"create table t (a, b) for u propagate immediate",
           u"alter table t add a int not null add column b int add primary key (a) add partitioning key (a) "
           u"add restrict on drop",
           u"alter table t alter a set default 1 alter column b set expression as (a + 1) alter c set inline length 9 "
           u"alter d set not null alter e drop identity alter f set generated always as identity (start with 2)",
           u"alter table t alter foreign key f not enforced alter check c disable query optimization enforced",
           u"alter table t rename column a to b drop column c drop constraint d drop unique e drop check f "
           u"drop foreign key g drop primary key drop partitioning key drop restrict on drop",
           u"alter table t activate not logged initially with empty table pctfree 5 not volatile cardinality",
           u"create index s.i on t (a, upper(b) desc)",
           u"create or replace force view v as with c as (select 1 from t) select * from c with read only constraint k",
           u"drop table t cascade constraints",
           u"drop view v cascade constraints",
           u"drop index i force",
       }) {
    ExpectRebuilt(sql);
  }
}

class Db2Layout : public FormatTest {};

// Without blanks around operators, neighbouring characters could be read as something else. The
// sharpest case is "a - - b": put together, the two minus signs would start a comment and swallow
// the rest of the line.
TEST_F(Db2Layout, NoOptionMakesOneTokenOfTwo) {
  GlobalFmtOpt.SpaceAroundOperators = false;
  // The operator option stays off while compact mode takes both values, so both texts are checked
  // under each combination.
  for (const bool compact : {false, true}) {
    GlobalFmtOpt.CompactMode = compact;
    ExpectSound(u"select a - b, :a - 1, a & b, a * .5, a - - b, a + b from t where a = #n and b = :c -- note\n",
                DbVDB2);
    // In a body the colons of the labels l and m stand next to words, and the labels return after
    // END, where they must not run into their neighbours either.
    ExpectSound(u"create procedure p () l: begin set a = b - c; m: loop leave m; end loop m; end l @", DbVDB2);
  }
}

}  // namespace
}  // namespace vorantis
