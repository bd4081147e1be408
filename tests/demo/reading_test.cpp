// The pages that tell something about a script.
#include "demo/work/buildsql/example.h"
#include "demo/work/events.h"
#include "demo/work/explorer.h"
#include "demo/work/general.h"
#include "demo/work/inspector.h"
#include "demo/work/jointree.h"
#include "demo/work/performance.h"
#include "demo/work/tablecolumn.h"
#include "demo/work/variables.h"
#include "demo/work/xml.h"
#include "tests/demo/support.h"

namespace vorantis::demo {
namespace {

using Reading = DemoTest;

/// "a {b, c {d}}"
std::string Flat(const Outline& outline) {
  std::string text;
  for (const Outline& child : outline.Children) {
    text += (text.empty() ? "" : ", ") + Squeezed(child.Caption);
    if (!child.Children.empty()) text += " {" + Flat(child) + "}";
  }
  return text;
}

int Count(const std::string& text, std::string_view part) {
  int count = 0;
  for (size_t at = 0; (at = text.find(part, at)) != text.npos; at += part.size()) ++count;
  return count;
}

#define EXPECT_HOLDS(text, part) EXPECT_PRED_FORMAT2(testing::IsSubstring, part, text)

TEST_F(Reading, GeneralDescribesEachKindOfStatement) {
  const struct {
    TextView sql;
    const char* description;
  } cases[] = {
      {u"select distinct e.a x from scott.emp e where b = :v group by a having c > 1 order by 1",
       "Select set type: none Parameters(bind variable): Name: :v Value: Select distinct:distinct select clause: e.a x "
       "fieldtable:e fieldname:a fieldalias:x from clause: scott.emp e tableowner:scott tablename:emp tablealias:e "
       "where clause:b = :v groupby clause:group by a having clause:c > 1 order by clause:1 for upate clause: top"},
      {u"select a from t minus select b from u order by 1",
       "limit clause: right statement: Select set type: none Select distinct: select clause: b"},
      {u"delete from t where a = 1 returning b into c",
       "table: t where clause: a = 1 returning clause: returning b into c"},
      {u"insert into t (a) values (1)", "table: t columns: a values: 1 returning clause:"},
      {u"update t set a = :v where b = 2", "Name: :v Value: table: t set clause: a = :v where clause: b = 2"},
      {u"commit; create table t (a int)", "Raw create table Statement:1 create table t (a int)"},
      {u"set echo off\nalter session set a = 1;", "prepared:0 set echo off --- alter session statement:---"},
      {u"select )", "Error token: )(1,8) Expected token:"},
      {u"select )", "select,code: 301,type:13 ,code: 259,type:3 ),code: 41,type:49"},
      {u"", "Fatal error ! No sql text found!"},
  };
  session.Vendor = DbVOracle;
  for (const auto& c : cases) {
    EXPECT_HOLDS(Output(RunGeneralJob, session, GeneralJob{Operation::kGetAllParts, Text(c.sql)}), c.description);
  }
}

TEST_F(Reading, GeneralShowsWhatAnInsertTakesIn) {
  const struct {
    TDbVendor vendor;
    TextView sql;
    const char* values;
  } cases[] = {
      {DbVMssql, u"insert into t (a, b) values (1, 2), (3, 4)", "values: (1,2),(3,4) returning"},
      {DbVMssql, u"insert into t select a from u", "values: select a from u returning"},
      {DbVMssql, u"insert into t exec p 1", "values: exec p 1 returning"},
      {DbVMysql, u"insert into t set a = 1, b = 2", "values: a = 1, b = 2 returning"},
      {DbVOracle, u"insert into t values r", "values: r returning"},
  };
  for (const auto& c : cases) {
    session.Vendor = c.vendor;
    EXPECT_HOLDS(Output(RunGeneralJob, session, GeneralJob{Operation::kGetAllParts, Text(c.sql)}), c.values);
  }
}

TEST_F(Reading, OfALongListTheBeginningIsShown) {
  Text sql = u"select )";
  for (int i = 0; i < 2000; ++i) sql += u" a";
  const std::string shown = Output(RunGeneralJob, session, GeneralJob{.Sql = sql});
  EXPECT_EQ(Count(shown, ",code:"), 1000);
  EXPECT_EQ(Count(shown, "The first 1000 of 4003 tokens: select,code:"), 1);
}

TEST_F(Reading, AnErrorDoesNotLookLikeSuccess) {
  constexpr TextView kBroken = u"select a from t where )";
  EXPECT_HOLDS(Output(FindVariables, session, kBroken), "expected token:");
  Lines out, errors;
  ListObjectsInWhereClauses(session, kBroken, out, errors);
  EXPECT_EQ(Squeezed(out.GetText()), "parse error");
}

TEST_F(Reading, NamesOfFilesDoNotOutliveTheirJob) {
  std::ofstream(folder / "in.sql") << "select größe from t";
  const Text in = (folder / "in.sql").u16string(), out = in + u".fmt";
  EXPECT_EQ(Output(RunGeneralJob, session, GeneralJob{Operation::kPrettyPrint, u"", in, out}),
            "Formatted SQL were saved to " + ToUtf8(out));
  EXPECT_EQ(Output(RunGeneralJob, session, GeneralJob{Operation::kPrettyPrint, u"select 1"}), "SELECT 1");
  EXPECT_HOLDS(ReadFile(out), "SELECT größe");

  EXPECT_EQ(Output(RunGeneralJob, session, GeneralJob{.InputFile = u""}), "");
  EXPECT_EQ(Output(RunGeneralJob, session, GeneralJob{.OutputFile = u""}), "");
  EXPECT_EQ(user.Seen(), "[Input file is not specified!][output file is not specified!]");
}

TEST_F(Reading, ExplorerCountsForEachSchema) {
  Lines errors;
  EXPECT_EQ(Flat(ExploreScript(session, u"select s.f(1) from\nu.t", errors)),
            "Servers(1) {defaultServer {Tokens in script(0), Database(1) {defaultDatabase {Tokens in script(0), "
            "Schema(2) {u {Tokens in script(1) {u(2,1)}, Tables(1) {t {Tokens in script(1) {t(2,3)}, Fields(0)}}}, "
            "s {Tokens in script(1) {s(1,8)}, functions(1) {f {Tokens in script(1) {f(1,10)}}}}}}}}}");
}

TEST(Locate, GoesByLineAndColumnAndSearchesOnlyAfterAnEdit) {
  const Occurrence second{u"a", 2, 3};
  EXPECT_EQ(Locate(second, u"a\na,a"), 4u);
  EXPECT_EQ(Locate(second, u"a\nb, a"), 5u);
  EXPECT_EQ(Locate(second, u"a\nb"), std::nullopt);
  EXPECT_EQ(Locate(second, u"a"), std::nullopt);
}

TEST_F(Reading, JoinsStandBelowTheTableOfTheirCondition) {
  const JoinTrees trees = DescribeJoins(session,
                                        u"select 1 from a join (b join x on b.k = x.k) as j on a.k = b.k "
                                        u"left join c on c.k = a.k join d on d.k = c.k cross join e");
  const std::string source = Flat(trees.InSourceOrder), ordered = Flat(trees.ByCondition);
  EXPECT_HOLDS(source, "join {Nested Level: 1, Alias: j, Alias with as: true, Table:b, Join item {item1 {");
  EXPECT_HOLDS(source, "item4 {join type:join cross, join qual type: using, join table: e, join qual:}");
  EXPECT_HOLDS(ordered, "item2 {join type:join left, join qual type: on, join table: c, join qual:c.k = a.k, item3 {");
  EXPECT_EQ(Count(ordered, "item4"), 0);
}

TEST_F(Reading, TablesAndColumnsOfNestedStatements) {
  EXPECT_EQ(Output(ListTablesAndColumns, session, u"with w as (select a from T) select a, b from w, t, u", true),
            "sstSelect w(CTE)(tetSelect) a(elfieldbyattr) t(tetSelect) u(tetSelect) orphan columns: b(elfieldbyattr) "
            "sstSelect T(tetSelect) a(elfieldbyattr) Tables: t u Fields: missing.b T.a");
}

TEST_F(Reading, HandlersMakeANameOfAKeywordInEveryDialect) {
  for (const TDbVendor vendor : kDialects) {
    SCOPED_TRACE(ToUtf8(DialectName(vendor)));
    session.Vendor = vendor;
    session.RetryCount = 0;
    EXPECT_HOLDS(Output(SteerParser, session, false, false), "expected token:");
    EXPECT_STRCASEEQ(Output(SteerParser, session, true, false).c_str(), "select field1 from table");
    EXPECT_STRCASEEQ(Output(SteerParser, session, false, true).c_str(), "select field1 from table");
    EXPECT_EQ(Count(user.Seen(), "error token:"), 1);
    session.RetryCount = 5;
    EXPECT_HOLDS(Output(SteerParser, session, false, true), "expected token:");
    user.Seen();
  }
}

TEST_F(Reading, SubstitutionIsAskedForOnlyByTheVariablesPage) {
  session.Vendor = DbVOracle;
  Lines errors;
  ScriptAsXml(session, u"select '&a' from t", errors);
  EXPECT_EQ(user.Seen(), "");
  EXPECT_EQ(Output(FindVariables, session, u"select :x from t where a = &a; select 1 from t"),
            "Bind variables: Name: :x Value:42");
  EXPECT_EQ(user.Seen(), "[Input value for substitution variable: &a][Input value for bind variable: :x]");
  Output(RunGeneralJob, session, GeneralJob{.Sql = u"select :x, '&a' from t"});
  EXPECT_EQ(user.Seen(), "");
}

TEST_F(Reading, BoxesComeOnceForEachNameAndCancelEndsTheRow) {
  constexpr TextView kUses = u"select @a, @b, :x, @A; select @a, :y from t where b = :X";
  EXPECT_HOLDS(Output(FindVariables, session, kUses), "Name: :X Value:42");
  EXPECT_EQ(user.Seen(),
            "[Variable @a is found][Variable @b is found][Input value for bind variable: :x]"
            "[Input value for bind variable: :y]");
  user.Answer = std::nullopt;
  Output(FindVariables, session, kUses);
  EXPECT_EQ(user.Seen(), "[Variable @a is found]");
  Lines errors;
  WatchTokenizer(session, u"select 1; select 2; select 3", false, true, errors);
  EXPECT_EQ(user.Seen(), "[sql found]");
}

TEST_F(Reading, PerformanceLogsEveryStatementAndSavesTheBrokenOne) {
  constexpr int kStatements = 10'000, kBroken = 7'000;
  {
    std::ofstream script(folder / "größe.sql");
    for (int line = 1; line <= kStatements; ++line) {
      script << (line == kBroken ? "select /* 表 */ ä from t where );\n" : "select a from übung\n");
    }
  }
  Output(ParseFileWithLog, session, u" " + (folder / "größe.sql").u16string() + u" ");
  const std::string log = ReadFile(session.Log.FileName());
  EXPECT_EQ(Count(log, "sstSelect, start token: select("), 2 * kStatements);
  EXPECT_EQ(Count(log, "Normal parse done\n"), kStatements - 1);
  EXPECT_EQ(Count(log, "Error  parse error\n"), 1);
  EXPECT_EQ(Count(log, "end token: übung(10000,15)"), 2);
  EXPECT_HOLDS(ReadFile(folder / "7000_1_7000_32.sql"), "select /* 表 */ ä from t where );");

  user.Seen();
  EXPECT_EQ(Output(ParseFileWithLog, session, u" none.sql"), "");
  EXPECT_EQ(user.Seen(), "[File not exists: none.sql]");
}

TEST_F(Reading, ALogThatCannotBeWrittenIsNotPointedTo) {
  Session homeless(user, (folder / "none" / "demo").u16string());
  Output(ParseFileWithLog, homeless, u"examples/sample.sql");
  EXPECT_HOLDS(user.Seen(), "[parse done, but the log file can not be written: ");
}

TEST_F(Reading, ASecondStartAddsToTheLog) {
  const Session second(user, (folder / "demo.bin").u16string());
  EXPECT_EQ(Count(ReadFile(second.Log.FileName()), "Application <" + (folder / "demo.bin").string() + "> started"), 2);
}

TEST(BuildSql, EveryExampleBuildsWhatItExpects) {
  for (const Built& built :
       {BuildBasicElements(), BuildColumnConstraints(), BuildTableConstraints(), BuildFields(), BuildTables(),
        BuildAlterTableStatements(DbVMysql), BuildSelectStatements(DbVMssql), BuildDeleteStatements(DbVMssql),
        BuildUpdateStatements(DbVMssql), BuildInsertStatements(DbVMssql), BuildMultiRowInsertStatement(DbVMysql),
        BuildCreateTableStatements(DbVMssql), BuildMysqlCreateTableStatements(DbVMysql)}) {
    EXPECT_TRUE(built.IsExpected) << ToUtf8(built.Sql);
  }
}

TEST(BuildSql, AnExampleThatDiffersOrDoesNotParseSaysSo) {
  Example differs, broken;
  differs.Expect(differs.Query({u"a"}), u"select b;");
  EXPECT_EQ(Squeezed(differs.FormattedResult().Sql), "SELECT a; ***build sql error: select b;");
  broken.Expect(broken.Query({u"("}), u"select (;");
  const Built built = broken.FormattedResult();
  EXPECT_FALSE(built.IsExpected);
  EXPECT_TRUE(built.Sql.starts_with(u"pp error:"));
}

}  // namespace
}  // namespace vorantis::demo
