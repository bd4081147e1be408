// The pages that change SQL. What they write has to mean what the user asked for.
#include "demo/work/inspector.h"
#include "demo/work/joinconvertor.h"
#include "demo/work/modify.h"
#include "demo/work/tablecolumn.h"
#include "demo/work/variables.h"
#include "demo/work/visitors.h"
#include "tests/demo/support.h"

namespace vorantis::demo {
namespace {

using Rewriting = DemoTest;

/// Whatever its case; and the dialect takes it.
void ExpectSql(const std::string& written, const char* expected, TDbVendor vendor) {
  EXPECT_STRCASEEQ(written.c_str(), expected);
  TVorantisParser parser(vendor);
  parser.SqlText().SetText(FromUtf8(written));
  EXPECT_EQ(parser.Parse(), 0) << written << "\n" << ToUtf8(parser.ErrorMessages());
}

struct Renaming {
  TDbVendor vendor;
  TextView sql, from, to;
  const char* result;
};

TEST_F(Rewriting, RenamesATable) {
  // clang-format off
  const Renaming cases[] = {
      {DbVOracle, u"select emp.a, e.b from emp, EMP e where exists (select 1 from d where emp.c = 1)", u" emp ", u"e2",
       "select e2.a, e.b from e2, e2 e where exists (select 1 from d where e2.c = 1)"},
      {DbVOracle, u"select scott.emp.a, emp.b from scott.emp", u"scott.emp", u"e2", "select e2.a, e2.b from e2"},
      {DbVOracle, u"select scott.emp.a from scott.emp@far", u"scott.emp", u"hr.e2", "select hr.e2.a from hr.e2@far"},
      {DbVOracle, u"select scott.emp.a from scott.emp", u"emp", u"e2", "select scott.e2.a from scott.e2"},
      {DbVOracle, u"select emp.a from emp", u"emp", u"hr.e2", "select e2.a from hr.e2"},
      {DbVOracle, u"select emp.a from hr.emp", u"scott.emp", u"e2", "select emp.a from hr.emp"},
      {DbVMssql, u"select a from db.dbo.emp", u"db.dbo.emp", u"hr.e2", "select a from hr.e2"},
      {DbVMssql, u"with w as (select a from t) select w.a from w", u"w", u"v", "with v as (select a from t) select v.a from v"},
      {DbVMssql, u"update dbo.emp set emp.a = 1", u"dbo.emp", u"e2", "update e2 set e2.a = 1"},
      {DbVMssql, u"insert into dbo.emp (a) values (1)", u"dbo.emp", u"hr.e2", "insert into hr.e2 (a) values (1)"},
      {DbVMssql, u"drop table dbo.emp", u"dbo.emp", u"e2", "drop table e2"},
      {DbVMssql, u"create index i on dbo.emp (a)", u"dbo.emp", u"hr.e2", "create index i on hr.e2 (a)"},
      {DbVOracle, u"alter table emp drop column a", u"emp", u"e2", "alter table e2 drop column a"},
      {DbVMssql, u"if 1 = 1 delete from emp", u"emp", u"e2", "if 1 = 1 delete from e2"},
      {DbVMssql, u"select [emp].a, emp.b from [dbo].emp", u"dbo.emp", u"e2", "select [e2].a, e2.b from e2"},
      {DbVMssql, u"update emp set a = 1 from staff emp", u"emp", u"e2", "update emp set a = 1 from staff emp"},
      {DbVMssql, u"truncate table dbo.emp", u"dbo.emp", u"e2", "truncate table e2"},
      {DbVOracle, u"truncate table \"EMP\"", u"emp", u"e2", "truncate table \"e2\""},
      {DbVMysql, u"create trigger t before insert on emp for each row delete from emp", u"emp", u"e2",
       "create trigger t before insert on e2 for each row delete from e2"},
      {DbVDB2, u"create table t like emp", u"emp", u"hr.e2", "create table t like hr.e2"},
      {DbVMssql, u"create trigger t on dbo.emp for insert as delete from emp", u"emp", u"hr.e2",
       "create trigger t on hr.e2 for insert as delete from hr.e2"},
      {DbVDB2, u"begin atomic merge into emp using d on emp.a = d.a when matched then delete; end", u"emp", u"e2",
       "begin atomic merge into e2 using d on e2.a = d.a when matched then delete; end"},
      {DbVMysql, u"select a from emp; delete from emp;", u"emp", u"e2", "select a from e2; delete from e2;"},
  };
  // clang-format on
  for (const Renaming& c : cases) {
    session.Vendor = c.vendor;
    ExpectSql(Output(RenameTable, session, c.sql, c.from, c.to), c.result, c.vendor);
  }
}

TEST_F(Rewriting, RenamesAColumn) {
  // clang-format off
  const Renaming cases[] = {
      {DbVMssql, u"select t.a, u.a from t, u", u"t.a", u"b", "select t.b, u.a from t, u"},
      {DbVMssql, u"select x.a from dbo.t x", u"t.a", u"b", "select x.b from dbo.t x"},
      {DbVMssql, u"select y.a from (select x.a from (select a from t) x) y", u"t.a", u"b",
       "select y.b from (select x.b from (select b from t) x) y"},
      {DbVMssql, u"select x.a from (select a as a from t) x", u"a", u"b", "select x.a from (select b as a from t) x"},
      {DbVOracle, u"select a from (select x.*, rownum n from (select * from t) x)", u"t.a", u"b",
       "select b from (select x.*, rownum n from (select * from t) x)"},
      {DbVMssql, u"select x.a from (select * from t, (select a from u) y) x", u"t.a", u"b",
       "select x.a from (select * from t, (select a from u) y) x"},
      {DbVMssql, u"with w (a) as (select a from t) select a from w", u"t.a", u"b", "with w (a) as (select b from t) select a from w"},
      {DbVMssql, u"select a from t union select a from u order by a", u"t.a", u"b", "select b from t union select a from u order by b"},
      {DbVMssql, u"update x set a = 1 from t x", u"t.a", u"b", "update x set b = 1 from t x"},
      {DbVMssql, u"create table t (a int, primary key (a)); create index i on t (a);", u"t.a", u"b",
       "create table t ( b int, primary key (b) ); create index i on t (b);"},
      {DbVOracle, u"alter table t add foreign key (a) references u (a)", u"t.a", u"b", "alter table t add foreign key (b) references u (a)"},
      {DbVMssql, u"select [a], \"a\" from t", u"a", u"b", "select [b], [b] from t"},
      {DbVOracle, u"select \"A\" from t order by a", u"a", u"b", "select \"b\" from t order by b"},
      {DbVMysql, u"update t set `a` = a + 1", u"a", u"b", "update t set `b` = b + 1"},
  };
  // clang-format on
  for (const Renaming& c : cases) {
    session.Vendor = c.vendor;
    ExpectSql(Output(RenameColumn, session, c.sql, c.from, c.to), c.result, c.vendor);
  }
}

TEST_F(Rewriting, ANewNameHasToBeOne) {
  constexpr TextView kScript = u"select a from t; with w as (select a from t) select a from w";
  const struct {
    TextView from, to;
    const char* reason;
  } cases[] = {
      {u"t", u" ", "The old and the new name are needed!"},
      {u"", u"u", "The old and the new name are needed!"},
      {u"t", u"hr.", "The old and the new name are needed!"},
      {u"t", u"u x", "u x is not a name!"},
      {u"w", u"hr.v", "A query of a WITH clause has no schema: hr.v"},
  };
  for (const auto& c : cases) EXPECT_EQ(Refusal(RenameTable, session, kScript, c.from, c.to), c.reason);
  EXPECT_EQ(Refusal(RenameColumn, session, kScript, u"a", u""), cases[0].reason);
}

struct Conversion {
  TextView sql;
  const char* result;  ///< nullptr: as it was
  const char* message = "";
};

TEST_F(Rewriting, OracleJoins) {
  // clang-format off
  const Conversion cases[] = {
      {u"select 1 from a, b", "select 1 from a cross join b"},
      {u"select 1 from a x, c, b where x.k = b.k and c.k = b.k and b.j = x.j and c.n > 1",
       "select 1 from a x join b on x.k = b.k and b.j = x.j join c on c.k = b.k where c.n > 1"},
      {u"select 1 from a, b where a.k = b.k(+) and b.x(+) = 5", "select 1 from a left join b on a.k = b.k and b.x = 5"},
      {u"select 1 from a, b where a.x(+) = 5 and a.k(+) = b.k", "select 1 from a right join b on a.x = 5 and a.k = b.k"},
      {u"select 1 from a, b where a.k = upper(b.k(+))", "select 1 from a left join b on a.k = upper(b.k)"},
      // Without a qualifier it may be a column of a table that is joined later.
      {u"select 1 from a, b, c where a.k = b.k and b.j = c.j and a.x + z = b.x",
       "select 1 from a join b on a.k = b.k join c on b.j = c.j where a.x + z = b.x"},
      {u"select 1 from a, b, c where a.k = b.k(+) and z = b.j(+) and a.j = c.j",
       "select 1 from a join c on a.j = c.j left join b on a.k = b.k and z = b.j"},
      // What has no mark goes on dropping rows.
      {u"select 1 from a, b where a.k = b.k(+) and a.j = b.j", "select 1 from a left join b on a.k = b.k where a.j = b.j"},
      {u"select 1 from a, b, c where a.k = b.k and b.j(+) = c.j",
       "select 1 from a join b on a.k = b.k right join c on b.j = c.j where a.k = b.k"},
      {u"select 1 from a, b where (a.k = b.k(+) and a.j = 1)", "select 1 from a left join b on a.k = b.k where a.j = 1"},
      // A right join would give other rows.
      {u"select 1 from b, a, c where a.k = b.k(+) and c.k = b.j(+) and a.n = c.n",
       "select 1 from a join c on a.n = c.n left join b on a.k = b.k and c.k = b.j"},
      {u"select 1 from a, b, c where nvl(a.k, 0) = nvl(b.k, 0) and b.j(+) = c.j and a.n = c.n",
       "select 1 from a join c on a.n = c.n left join b on b.j = c.j where nvl(a.k,0) = nvl(b.k,0)"},
      {u"select 1 from a, b, c where nvl(b.k, 0) = a.k(+) and b.j(+) = c.j",
       "select 1 from c left join b on b.j = c.j left join a on nvl(b.k,0) = a.k"},
      {u"select * from a, c, b where a.k = b.k and c.k = b.k", "select a.*, c.*, b.* from a join b on a.k = b.k join c on c.k = b.k"},
      {u"select 1 from a, b, table(b.list) c where c.k = a.k and a.j = b.j",
       "select 1 from a join b on a.j = b.j join table (b.list) c on c.k = a.k"},
      {u"with w as (select k from t) select 1 from w, b where w.j in (select z.j from z) and w.k = b.k",
       "with w as (select k from t) select 1 from w join b on w.k = b.k where w.j in (select z.j from z)"},
      {u"select 1 from a left join b on a.k = b.k, c where c.k = a.k", nullptr},
      {u"select 1 from a, b; delete from a;", "select 1 from a cross join b; delete from a;"},
  };
  // clang-format on
  for (const Conversion& c : cases) {
    ExpectSql(Output(ConvertOracleJoins, c.sql), c.result ? c.result : ToUtf8(c.sql).c_str(), DbVOracle);
  }
}

TEST_F(Rewriting, ASlashGoesOnEndingItsStatement) {
  EXPECT_EQ(Output(ConvertOracleJoins, u"select 1 from a\n/\ncommit"), "select 1 from a / commit");
}

TEST_F(Rewriting, OracleJoinsThatCannotBeRewritten) {
  const std::pair<TextView, const char*> cases[] = {
      {u"select 1 from a, b where a.k = b.k or a.j = 1", "Must be and conditon,it is:17"},
      {u"select 1 from a, b where a.k = 1", "Join table is not found(b)"},
      {u"select 1 from a, b where a.k = z.k", "table(z) is not found in from clause"},
      {u"select 1 from a, b where a.k = b.k and b.x(+) = 5", "Join table is not found(b.x = 5)"},
      {u"select 1 from a, b where a.k + b.j = b.k(+)", "Join table is not found(a.k + b.j = b.k(+))"},
      {u"select 1 from a, b, c where a.k = b.k(+) and z = b.j(+) and b.j = c.j(+)", "Join table is not found(b)"},
      {u"select 1 from a join b on a.k = b.k, c where a.k = c.k(+)", "Join table is not found(c.k(+))"},
  };
  for (const auto& [sql, reason] : cases) EXPECT_EQ(Refusal(ConvertOracleJoins, sql), reason);
}

TEST_F(Rewriting, SqlServerJoinsChangeWhollyOrNotAtAll) {
  constexpr char kNotEnough[] = "[not enough join conditions]";
  // clang-format off
  const Conversion cases[] = {
      {u"select 1 from a, b where a.k =* b.k", "select 1 from a right outer join b on a.k = b.k"},
      {u"select 1 into n from a, b where a.k *= b.k and a.n > 1 and b.j =* a.j",
       "select 1 into n from a left outer join b on a.k = b.k and b.j = a.j where a.n > 1"},
      {u"select 1 from a, b, c where a.k *= b.k and a.k *= c.k and b.j *= c.j",
       "select 1 from a left outer join b on a.k = b.k left outer join c on a.k = c.k and b.j = c.j"},
      {u"select 1 from a, b where (a.k *= b.k and a.j *= b.j)", "select 1 from a left outer join b on a.k = b.k and a.j = b.j"},
      // The old operators apply a condition on the optional table in the join.
      {u"select 1 from b, a where b.x = 5 and a.k *= b.k and a.x in (select c.k from c)",
       "select 1 from b right outer join a on a.k = b.k and b.x = 5 where a.x in (select c.k from c)"},
      {u"select 1 from a, b where a.k *= b.k and (upper(b.x) = 'A' or not b.y between 1 and 2)",
       "select 1 from a left outer join b on a.k = b.k and (upper(b.x) = 'A' or not b.y between 1 and 2)"},
      {u"select 1 from a, b, c where a.k *= b.k and a.j *= b.j", nullptr, kNotEnough},
      {u"select 1 from a left join b on a.k = b.k", nullptr},
  };
  // clang-format on
  for (const Conversion& c : cases) {
    ExpectSql(Output(ConvertSqlServerJoins, user, c.sql), c.result ? c.result : ToUtf8(c.sql).c_str(), DbVMssql);
    EXPECT_EQ(user.Seen(), c.message) << ToUtf8(c.sql);
  }
}

TEST_F(Rewriting, SqlServerJoinsThatStayAsTheyAre) {
  const std::pair<TextView, const char*> cases[] = {
      {u"a, b where a.k *= b.k and a.n = 1 or a.n = 2", "a.k *= b.k and a.n = 1 or a.n = 2"},
      {u"a, b where a.k *= b.k and (a.j *= b.j)", "(a.j *= b.j)"},
      {u"a, b where a.k *= b.k and a.j =* b.j", "a.j =* b.j"},
      {u"a, b, c where a.k *= b.k and c.j *= b.j", "c.j *= b.j"},
      {u"a, b where a.k *= b.k and b.x < a.x", "b.x < a.x"},
      {u"a, b where a.k *= b.k and z = 1", "z = 1"},
      {u"a, b where a.k *= b.k and b.k is null", "b.k is null"},
      {u"a, b where a.k *= b.k and b.k = null", "b.k = null"},
      {u"a, b where a.k *= b.k and (b.x = 1 or isnull(b.x,0) = 0)", "(b.x = 1 or isnull(b.x,0) = 0)"},
      {u"a, b where a.k *= b.k and exists (select 1 from c where c.k = b.k)",
       "exists (select 1 from c where c.k = b.k)"},
      {u"a join b on a.k = b.k, c where a.k *= c.k", "a.k *= c.k"},
  };
  for (const auto& [from, reason] : cases) {
    const Text sql = Concat(u"select 1 from ", from);
    ExpectSql(Output(ConvertSqlServerJoins, user, sql), ToUtf8(sql).c_str(), DbVMssql);
    EXPECT_EQ(user.Seen(), std::string("[the query stays as it is because of ") + reason + "]");
  }
}

TEST_F(Rewriting, RemovesTheConditionsOfColumns) {
  // clang-format off
  const Renaming cases[] = {
      {DbVMssql, u"select 1 from t where a = 1 and (F1 > 1 or f2 = 2)", u"f1,f2", {}, "select 1 from t where a = 1"},
      {DbVMssql, u"select 1 from t where a = 1 and (f1 > 1 or f2 = 2)", u"f1, f2", {}, "select 1 from t where a = 1 and (f2 = 2)"},
      {DbVMssql, u"select 1 from t where f1 = 1 or t.f1 = 2", u"f1", {}, "select 1 from t where t.f1 = 2"},
      {DbVMssql, u"select 1 from t where a between f1 and 2 and b = 1", u"f1", {}, "select 1 from t where b = 1"},
      {DbVMssql, u"delete from t where not f1 = 1", u"f1", {}, "delete from t"},
  };
  // clang-format on
  for (const Renaming& c : cases) ExpectSql(Output(RemoveFields, c.sql, c.from), c.result, c.vendor);
  EXPECT_EQ(Output(CheckFields, u"select (select 1 from u where x = 1) from t where a = 1", u"x"), "Not Found");
}

TEST_F(Rewriting, TokensGetOtherTexts) {
  EXPECT_STRCASEEQ(Output(ReplaceStrings, session, u"select 'a' from t where b = 'c'; select 'd'").c_str(),
                   "select ? from t where b = ?; select 'd'");
  Lines out, errors;
  ReplaceTablesByViews(session, u"select t.a, x.b from t, [u] x, s.\"v\", inserted;", out, errors);
  EXPECT_STRCASEEQ(Squeezed(out.GetText()).c_str(),
                   "All tables were replaced by view_oldtablename "
                   "select view_t.a, x.b from view_t, [view_u] x, s.\"view_v\", inserted;");
}

TEST_F(Rewriting, AConditionBecomesALiteral) {
  const struct {
    TDbVendor vendor;
    TextView condition;
    std::string literal;
  } cases[] = {
      {DbVMssql, u"name = 'x' and b = 1", "'name = ''x'' and b = 1'"},
      {DbVOracle, u"a = 1 or b = '\\'", "'a = 1 or b = ''\\'''"},
      {DbVMysql, u"a = 'it\\'s'", "'a = ''it\\\\''s'''"},
  };
  for (const auto& c : cases) {
    session.Vendor = c.vendor;
    const std::string out = Output(ModifyExpression, session, Concat(u"select a from t where ", c.condition));
    const std::string expected = "select a from scott.t where " + c.literal + " and 1 = 1";
    ExpectSql(out.substr(out.rfind("--- ") + 4), expected.c_str(), c.vendor);
  }
}

TEST_F(Rewriting, ChangedSamplesParseAgainInEveryDialect) {
  const std::pair<void (*)(TDbVendor, Lines&), std::string> cases[] = {
      {ModifyInsert, "insert into dept (f1, job_id) select dept_id, dept_name from dept_bak"},
      {ModifyDelete, "delete from dept where empno = 10 or sal between 1000 and 2000"},
      {ModifyUpdate, "update dept set empno = abc, dept_id = 20, dept_name = aa where dept_id = 90"},
      {ModifyTableAndFields,
       "select count(*) as \"total count\", last_name, job_id, mycol4 mycol4_alias, mycol5 as mycol4_alias "
       "from scott.employee where (1 = 1) and (mycol4 = :mycol4 or mycol5 = :mycol5) group by job_id "
       "having count(*) > 2 order by department_id, salary desc"},
  };
  constexpr std::string_view kHeading = "Sql text after reparse ---------------------------";
  for (const TDbVendor vendor : kDialects) {
    for (const auto& [modify, expected] : cases) {
      const std::string out = Output(modify, vendor);
      const Text reparsed = FromUtf8(out.substr(out.find(kHeading) + kHeading.size()));
      EXPECT_TRUE(SameTextIgnoreWhitespace(reparsed, FromUtf8(expected))) << ToUtf8(DialectName(vendor)) << ": " << out;
    }
  }
}

}  // namespace
}  // namespace vorantis::demo
