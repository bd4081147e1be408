// What a parse tells a caller about clauses that are written as their source has them.
#include "statements/createtablestatement.h"
#include "statements/u_parsenodes.h"
#include "tests/support/members.h"

namespace vorantis {
namespace {

struct Describer : TLzVisitorAbs {
  void Enter(TLz_Node& node) override {
    if (auto* alias = AsIf<TLz_AliasClause>(&node)) m("index", alias->IndexColumnList());
    if (auto* name = AsIf<TLz_Attr>(&node)) m("prefix", name->PrefixNode() ? name->PrefixNode()->Token3 : nullptr);
    if (auto* call = AsIf<TLz_FuncCall>(&node)) m("not", call->ConvertNotToken())("null", call->ConvertNullToken());
    if (auto* sample = AsIf<TLz_TableSample>(&node)) Describe(*sample);
    if (auto* option = AsIf<TLz_MssqlOptionClause>(&node)) Describe(option->HintList);
    if (auto* table = AsTable(&node); table && table->TableRef) m("wrapped", table->TableRef->TableWrapped());
    if (auto* create = dynamic_cast<TCreateTableSqlStatement*>(&node)) {
      m("modifier", create->AsModifierToken())("code",
                                               As<TLz_CreateTableStmt>(create->RootNode)->MySQLAsClause->IntValue1);
    }
  }
  void Describe(TLz_TableSample& s) {
    m("method", s.MethodToken())("system", s.SystemToken())("first", s.SampleExpr)("second", s.SecondExpr);
    m("number", s.SampleNumber())("unit", s.SampleUnit())("seed", s.SeedNumber())("seed", s.SeedExpr);
  }
  void Describe(const TLz_List* hints) {
    for (TLzItem item : ItemsOf(hints)) {
      const auto* hint = item.as<TLz_DummyNode>();
      m("hint", hint->Token1)("then", hint->Token2);
      Describe(hint->List1());
    }
  }

  Members m;
};

TEST(ClauseModel, Members) {
  const struct {
    TDbVendor vendor;
    const char16_t* sql;
    const char* members;
  } cases[] = {
      {DbVMssql, u"select a from t x (index i, j), u y (b)", "index=i index=j"},
      {DbVMssql, u"select a from opendatasource('p', 'c').d.s.t", "prefix='p'"},
      {DbVMssql, u"select convert(int not null, a), convert(int, null)", "not=not null=null"},
      {DbVMssql, u"select a from t tablesample system (10 percent) repeatable (5), u tablesample (7 rows)",
       "system=system number=10 unit=percent seed=5 number=7 unit=rows"},
      {DbVMssql, u"select a from t option (maxdop 2, recompile, optimize for (@a unknown))",
       "hint=maxdop then=2 hint=recompile hint=optimize then=for hint=@a then=unknown"},
      {DbVDB2, u"select a from t tablesample bernoulli (10) repeatable (5)", "method=bernoulli first=10 second=5"},
      {DbVDB2, u"select a from table (f(1)) x, only (t)", "wrapped=1"},
      {DbVOracle, u"select a from t partition (p) sample (10) seed (5)", "first=p second=10 seed=5"},
      {DbVMysql, u"create table t replace as select a from u", "modifier=replace code=2"},
  };
  for (const auto& [vendor, sql, members] : cases) {
    Script script(sql, vendor);
    Describer describer;
    script.get().Iterate(describer);
    EXPECT_EQ(describer.m.text, members) << ToUtf8(sql);
    ExpectText(script.get(), sql);
  }
}

}  // namespace
}  // namespace vorantis
