/*
 * Builds and prints what UPDATE and DELETE share: the targets, the FROM list, WHERE, ORDER BY and
 * the clauses around them. AnalyzeTables makes the targets first and then the FROM list, where a
 * target that names a source is linked to it and stays out of the statement's tables.
 * AnalyzeClauses resolves the remaining clauses and then puts the linked targets back in front.
 * The printing methods read the joins and allow for a target that a caller has changed since.
 */
#include "statements/searchedstatement.h"

#include <vector>

#include "core/lzfmtopt.h"
#include "driver/analysis/analysis.h"
#include "driver/lzexpression.h"
#include "driver/model/selectstatement.h"
#include "nodes/fromnodes.h"
#include "nodes/phrases.h"

namespace vorantis {
namespace {

/// Of a target that is a name and no more.
NameRoles NameOfTarget(const TLz_TableRef& ref) {
  // UPDATE t gives the roles of t; UPDATE t x, or a target that is no plain name, gives empty
  // roles, and the callers test their Object for null.
  const auto* name = AsIf<TLz_Attr>(ref.TableSource);
  return name && !ref.AliasClause ? name->Roles(false) : NameRoles();
}

/// Whether a table of a raw FROM list has this alias.
bool HasAlias(const TLz_List* from, std::u16string_view name) {
  // Joins are unfolded with a stack: for a JOIN b JOIN c the outer join puts in the inner one and
  // c, then the inner one puts in a and b. The order of the visit does not matter, since one match
  // is enough.
  std::vector<const TLz_Node*> open;
  for (TLzItem item : ItemsOf(from)) open.push_back(item.node());
  while (!open.empty()) {
    const TLz_Node* item = open.back();
    open.pop_back();
    if (const auto* join = AsIf<TLz_JoinExpr>(item)) {
      open.insert(open.end(), {join->LeftOperand, join->RightOperand});
    } else if (const auto* table = AsIf<TLz_TableRef>(item); table && table->AliasClause) {
      if (SameName(SourceText(table->AliasClause->AliasNameToken), name)) return true;
    }
  }
  return false;
}

}  // namespace

// --- Analysis --------------------------------------------------------------------------------------------------------

void TSearchedSqlStatement::ClearAnalysis() {
  TDmlSqlStatement::ClearAnalysis();
  FromJoins.Clear();
  TargetJoins.Clear();
  firstTarget_ = nullptr;
}

void TSearchedSqlStatement::ReleaseParse() {
  TDmlSqlStatement::ReleaseParse();
  FromJoins.Clear();
  TargetJoins.Clear();
  // AnalyzeClauses assigns OrderByList just when there is an ORDER BY, so without this reset a
  // list from an earlier parse would stay.
  OrderByList = nullptr;
}

void TSearchedSqlStatement::AnalyzeTables(TLz_List* from, TTableEffectType effect) {
  for (TLzItem item : ItemsOf(Raw()->TargetList)) {
    TLzJoin* join;
    if (Is<TLz_TableRef>(item.node())) {
      join = Make<TLzJoin>();
      join->Table = BuildTarget(item.as<TLz_TableRef>(), from, effect);
    } else {  // UPDATE t JOIN u ON ..
      join = BuildJoinFromJoinExpr(this, item.node());
      // In UPDATE t JOIN u the effect goes to t alone.
      join->FirstTable()->TableEffect = effect;
      join->AnalyzeConditions(this);
    }
    join->SeparatorToken = item.SeparatorToken();
    TargetJoins.Add(join);
  }
  if (TargetJoins.Count()) {
    // firstTarget_ records which table led the joins at analysis, so that targetParts can tell
    // whether a caller has changed TargetTable.
    TargetTable = firstTarget_ = TargetJoins.Items(0)->FirstTable();
  } else if (Raw()->TargetTable) {
    TargetTable = BuildTarget(Raw()->TargetTable, from, effect);
  }
  if (CountOf(from)) AnalyzeFrom(from);
}

TLzTable* TSearchedSqlStatement::BuildTarget(TLz_TableRef* ref, const TLz_List* from, TTableEffectType effect) {
  const NameRoles name = NameOfTarget(*ref);
  if (!name.Object || !HasAlias(from, SourceText(name.Object))) return BuildTableFromTableRef(this, ref, effect);
  name.Object->Marks |= tmListed;  // as if it stood among the table names: an alias is none of them
  TLzTable* target = BuildTableFromTableRef(this, ref, effect);
  name.Object->Marks &= ~tmListed;
  name.Object->ObjectKind = lokTableAlias;
  return target;
}

/// DELETE a FROM t a: a target may stand for a table of the FROM list, which has the columns. Such a one leaves the
/// tables until the columns have found theirs.
void TSearchedSqlStatement::AnalyzeFrom(TLz_List* from) {
  TLzTableList& tables = GetTables();
  // Copied before the list is cleared. With the targets out of it, the Find below meets the tables
  // of the FROM list, and a target cannot find itself.
  const std::vector<TLzTable*> targets(tables.begin(), tables.end());
  tables.Clear();
  BuildFromList(this, from, FromJoins);
  std::vector<TLzTable*> others;
  for (TLzTable* target : targets) {
    const NameRoles name = target->TableRef ? NameOfTarget(*target->TableRef) : NameRoles();
    TLzTable* source = name.Object ? tables.Find(SourceText(name.Object), SourceText(name.Schema)) : nullptr;
    if (!source) {
      others.push_back(target);
      continue;
    }
    target->SetLinkedTable(source);
    if (TSourceToken* alias = source->GetAliasToken()) alias->AddRelatedToken(name.Object);
  }
  // Targets without a source return to the front in their old order: x and y before a FROM list of
  // u give x, y, u.
  for (size_t i = 0; i < others.size(); ++i) tables.Insert(static_cast<int>(i), others[i]);
}

void TSearchedSqlStatement::AnalyzeClauses() {
  const TLz_SearchedStmt& raw = *Raw();
  AnalyzeOutput();
  AnalyzeWhere(this, raw.WhereClause);
  if (raw.OrderByClause) OrderByList = AnalyzeOrderBy(this, raw.OrderByClause->List1());

  int at = 0;  // the targets are the first of the tables
  // The position counts linked and unlinked targets alike. Take the targets a, linked, and x, not
  // linked, with the tables x, t: a is inserted at 0, which gives a, x, t, and x already stands at
  // 1.
  const auto enter = [&](TLzTable* target) {
    if (!target) return;
    if (FromJoins.Count() && target->IsLinked() && GetTables().Items(at) != target) GetTables().Insert(at, target);
    ++at;
  };
  for (const TLzJoin* join : TargetJoins) enter(join->Table);
  if (!TargetJoins.Count()) enter(TargetTable);
}

// --- Parts -----------------------------------------------------------------------------------------------------------

void TSearchedSqlStatement::targetParts(Parts& p) {
  if (!TargetJoins.Count()) {  // a caller may have deleted them all
    // With the joins gone, a TargetTable that is still the old first target went with them and
    // prints nothing; one that a caller has set since is printed by the base class.
    return firstTarget_ && firstTarget_ == TargetTable ? void() : TDmlSqlStatement::targetParts(p);
  }
  if (firstTarget_ && TargetTable && TargetTable != firstTarget_) {  // a caller has another target
    TLzJoin& first = *TargetJoins.Items(0);
    // Printing changes the model here. A first join that a caller has replaced no longer starts
    // with firstTarget_ and keeps its own table. Since firstTarget_ then follows TargetTable, a
    // second printing has nothing to replace.
    if (first.FirstTable() == firstTarget_) first.SetFirstTable(TargetTable);
    firstTarget_ = TargetTable;
  }
  p.optional([] {}, Texts().TableText, [&] { p.items(&TargetJoins, ClauseList(p, GlobalFmtOpt.FromListStyle)); });
}

void TSearchedSqlStatement::fromListParts(Parts& p) {
  p.optional([] {}, Texts().FromText, [&] { p.items(&FromJoins, ClauseList(p, GlobalFmtOpt.FromListStyle)); });
}

void TSearchedSqlStatement::clauseParts(Parts& p, const FromKeyword& from, int width) {
  const TLzFmtOpt& o = GlobalFmtOpt;
  const TLz_SearchedStmt* raw = Raw();
  const DmlTexts& texts = Texts();

  ClauseParts(p, OutputClause());
  if (FromJoins.Count() || !texts.FromText.empty()) {
    p.optional([&] { p.line().clauseWord(from.token, from.word, width, KeywordAlignOf(p, *this)); }, {},
               [&] {
                 if (p.isLaidOut() && o.UpdateFromListInNewLine && SqlStatementType == sstUpdate) p.line(o.IndentSize);
                 p.tag(from.tag, [&] { fromListParts(p); });
               });
  }
  WhereParts(p, *this, raw && raw->WhereClause ? raw->WhereClause->NodeToken(0) : nullptr, 0, width);
  ClauseParts(p, ReturningClause, texts.ReturningClauseText);
  isolationParts(p);
  if (OrderByList || !texts.OrderByText.empty()) orderByParts(p, width);
  LimitParts(p, LimitClause(), texts.LimitText, 0, width);
  ClauseParts(p, OptionClause(), texts.OptionClauseText);
}

void TSearchedSqlStatement::orderByParts(Parts& p, int width) {
  const TLz_DummyNode* words = Raw() ? Raw()->OrderByClause : nullptr;
  const auto word = [&](int i) { return words ? words->NodeToken(i) : nullptr; };
  const auto keywords = [&] {
    const bool right = GlobalFmtOpt.KeywordAlign;
    if (p.isPrinted()) {                  // both words stand in the column of keywords
      constexpr int kOrder = 6, kBy = 3;  // each with its blank
      // The two words and the blank between them fill the width together. For a width of 10, right
      // alignment gives "order" 7 columns, and the blank and "by" take 3; left alignment lets
      // "order" and its blank take 6 and gives "by" the other 4.
      p.line().clauseWord(word(0), u"order", right ? width - kBy : 0, true);
      p.clauseWord(word(1), u"by", right ? 0 : width - kOrder);
    } else {
      p.line().clauseWord(word(0), u"order", right ? width : 0, true).kw(word(1), u"by");
    }
  };
  p.optional(keywords, Texts().OrderByText, [&] { p.child(OrderByList); });
}

/// The assignments of SET; of MS Access the columns behind DELETE.
void TSearchedSqlStatement::fieldParts(Parts& p) {
  p.optional([] {}, Texts().SetClauseText,
             [&] { p.items(&GetFields(), CountedList(p, GlobalFmtOpt.UpdateSetListStyle)); });
}

}  // namespace vorantis
