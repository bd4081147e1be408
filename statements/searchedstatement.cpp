#include "statements/searchedstatement.h"

#include <algorithm>

#include "core/lzfmtopt.h"
#include "driver/analysis/analysis.h"
#include "driver/lzexpression.h"
#include "driver/model/selectstatement.h"
#include "nodes/fromnodes.h"
#include "nodes/phrases.h"

namespace vorantis {

// --- Analysis --------------------------------------------------------------------------------------------------------

void TSearchedSqlStatement::ClearAnalysis() {
  TDmlSqlStatement::ClearAnalysis();
  FromJoins.Clear();
  TargetJoins.Clear();
}

void TSearchedSqlStatement::ReleaseParse() {
  TDmlSqlStatement::ReleaseParse();
  FromJoins.Clear();
  TargetJoins.Clear();
  OrderByList = nullptr;
}

void TSearchedSqlStatement::AnalyzeTables(TLz_List* from, TTableEffectType effect) {
  BuildFromList(this, from, FromJoins);
  for (TLzItem item : ItemsOf(Raw()->TargetList)) {
    TLzJoin* join;
    if (Is<TLz_TableRef>(item.node())) {
      join = Make<TLzJoin>();
      join->Table = BuildTarget(item.as<TLz_TableRef>(), effect);
    } else {  // UPDATE t JOIN u ON ..
      join = BuildJoinFromJoinExpr(this, item.node());
      join->FirstTable()->TableEffect = effect;
      join->AnalyzeConditions(this);
    }
    join->SeparatorToken = item.SeparatorToken();
    TargetJoins.Add(join);
  }
  if (Raw()->TargetTable) {
    TargetTable = BuildTarget(Raw()->TargetTable, effect);
  } else if (TargetJoins.Count()) {
    TargetTable = TargetJoins.Items(0)->FirstTable();
  }
}

/// DELETE a FROM t a: the target stands for a table of the FROM list, which has the columns.
TLzTable* TSearchedSqlStatement::BuildTarget(TLz_TableRef* ref, TTableEffectType effect) {
  const bool isName = Is<TLz_Attr>(ref->TableSource) && !ref->AliasClause;
  const NameRoles name = isName ? As<TLz_Attr>(ref->TableSource)->Roles(false) : NameRoles();
  TLzTable* source = name.Object ? GetTables().Find(SourceText(name.Object), SourceText(name.Schema)) : nullptr;
  if (!source) return BuildTableFromTableRef(this, ref, effect);

  TSourceToken* alias = source->GetAliasToken();
  if (alias) name.Object->Marks |= tmListed;  // as if it stood among the table names: an alias is none of them
  TLzTable* target = BuildTableFromTableRef(this, ref, effect);
  target->SetLinkedTable(source);
  GetTables().Delete(GetTables().Count() - 1);  // until the columns have found theirs
  if (alias) {
    name.Object->Marks &= ~tmListed;
    name.Object->ObjectKind = lokTableAlias;
    alias->AddRelatedToken(name.Object);
  }
  return target;
}

void TSearchedSqlStatement::AnalyzeClauses() {
  const TLz_SearchedStmt& raw = *Raw();
  AnalyzeOutput();
  if (raw.WhereCondition()) {
    WhereClause = As<TLzCustomExpression>(raw.WhereCondition());
    CurrentToken = raw.WhereClause->NodeToken(1);  // WHERE CURRENT OF cursor
    OfToken = raw.WhereClause->NodeToken(2);
    if (!CurrentToken) AnalyzeOperand(WhereClause, this, elWhere);
  }
  if (raw.OrderByClause) OrderByList = AnalyzeOrderBy(this, raw.OrderByClause->List1());

  const auto enter = [&](TLzTable* target) {
    if (target && std::ranges::find(GetTables(), target) == GetTables().end()) GetTables().Add(target);
  };
  for (const TLzJoin* join : TargetJoins) enter(join->Table);
  enter(TargetTable);
}

// --- Parts -----------------------------------------------------------------------------------------------------------

void TSearchedSqlStatement::targetParts(Parts& p) {
  if (!TargetJoins.Count()) return TDmlSqlStatement::targetParts(p);
  p.optional([] {}, Texts().TableText, [&] { p.items(&TargetJoins, ClauseList(p, GlobalFmtOpt.FromListStyle)); });
}

void TSearchedSqlStatement::fromListParts(Parts& p) {
  p.optional([] {}, Texts().FromText, [&] { p.items(&FromJoins, ClauseList(p, GlobalFmtOpt.FromListStyle)); });
}

void TSearchedSqlStatement::clauseParts(Parts& p, TSourceToken* from, std::u16string_view fromWord, int width) {
  const TLzFmtOpt& o = GlobalFmtOpt;
  const TLz_SearchedStmt* raw = Raw();
  const DmlTexts& texts = Texts();

  ClauseParts(p, OutputClause());
  if (FromJoins.Count() || !texts.FromText.empty()) {
    p.optional([&] { p.line().clauseWord(from, fromWord, width, KeywordAlignOf(p, *this)); }, {},
               [&] {
                 if (p.isPretty() && o.UpdateFromListInNewLine && SqlStatementType == sstUpdate) p.line(o.IndentSize);
                 fromListParts(p);
               });
  }
  WhereParts(p, *this, raw && raw->WhereClause ? raw->WhereClause->NodeToken(0) : nullptr, 0, width);
  ClauseParts(p, ReturningClause, texts.ReturningClauseText);
  ClauseParts(p, IsolationClause, texts.IsolationClauseText);
  if (OrderByList || !texts.OrderByText.empty()) orderByParts(p);
  if (LimitClause() || !texts.LimitText.empty()) {
    p.optional([&] { p.line().kw(LimitClause() ? LimitClause()->LimitKeyword : nullptr, u"limit"); }, texts.LimitText,
               [&] { p.child(LimitClause()); });
  }
  ClauseParts(p, OptionClause(), texts.OptionClauseText);
  p.kw(TrailingToken);
}

void TSearchedSqlStatement::orderByParts(Parts& p) {
  const TLz_DummyNode* words = Raw() ? Raw()->OrderByClause : nullptr;
  const auto word = [&](int i) { return words ? words->NodeToken(i) : nullptr; };
  const int width = GlobalFmtOpt.KeywordAlign ? 6 : 0;
  p.optional([&] { p.line().clauseWord(word(0), u"order", width, true).kw(word(1), u"by"); }, Texts().OrderByText,
             [&] { p.child(OrderByList); });
}

/// The assignments of SET; of MS Access the columns behind DELETE.
void TSearchedSqlStatement::fieldParts(Parts& p) {
  p.optional([] {}, Texts().SetClauseText,
             [&] { p.items(&GetFields(), ClauseList(p, GlobalFmtOpt.UpdateSetListStyle)); });
}

}  // namespace vorantis
