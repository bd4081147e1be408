/*
 * Carries the analysis and writing that the statements changing data share. Analyze drops the last
 * parse, resolves WITH, the hint and TOP, takes over the clause pointers of the raw statement and
 * lets the subclass build its model in AnalyzeModel. AnalyzeOutput needs a target that stands
 * already, since it binds the columns of inserted and deleted to ChangedTable. The parts methods
 * write the head, the target and the isolation clause.
 */
#include "statements/dmlstatement.h"

#include "core/text.h"
#include "driver/analysis/analysis.h"
#include "driver/model/fields.h"
#include "nodes/phrases.h"

namespace vorantis {

// Raw compares rootType with the NodeType of the root before it casts; when they differ, Analyze
// returns -1.
TDmlSqlStatement::TDmlSqlStatement(TSqlStatementType type, uint16_t rootType, TDbVendor vendor, Owner owner)
    : TCustomSqlStatement(vendor, owner), rootType_(rootType) {
  SqlStatementType = type;
}
TDmlSqlStatement::~TDmlSqlStatement() { texts_.Free(*this); }

// --- Analysis --------------------------------------------------------------------------------------------------------

int TDmlSqlStatement::Analyze(TCustomSqlStatement* parent) {
  if (!Raw()) return -1;
  TCustomSqlStatement::Analyze(parent);
  return Guarded([&] {
    // Has to stand before the assignments below, because it sets the same three clause pointers to
    // null.
    ReleaseParse();
    const TLz_DmlStmt& raw = *Raw();
    AnalyzeCTE(this, raw.CteList, raw.WithToken, raw.WithPrefixToken);
    ReadHint(RootNode->StartToken());
    if (raw.TopClause) raw.TopClause->AnalyzeClause(this);
    ReturningClause = raw.ReturningClause;
    IncludeColumns = raw.IncludeColumns;
    IsolationClause = raw.IsolationClause;
    AnalyzeModel();
    // Waits for AnalyzeModel, so that the returned values are resolved against the tables of the
    // finished model.
    if (ReturningClause) AnalyzeNodeList(ReturningClause->ValueList, this, elreturning);
    return 0;
  });
}

void TDmlSqlStatement::ReleaseParse() {
  TCustomSqlStatement::ReleaseParse();
  ReturningClause = nullptr;
  IncludeColumns = nullptr;
  IsolationClause = nullptr;
}

// Follows one link and no further. Null without a target, which AnalyzeOutput tests before it
// binds.
TLzTable* TDmlSqlStatement::ChangedTable() const {
  return TargetTable && TargetTable->IsLinked() ? TargetTable->LinkedTable() : TargetTable;
}

void TDmlSqlStatement::ForgetTexts(std::initializer_list<Text> texts) {
  // Without texts there is nothing to clear, and ChangeTexts would go through Make for it.
  if (!texts_) return;
  for (const Text text : texts) (ChangeTexts().*text).clear();
}

// --- OUTPUT ----------------------------------------------------------------------------------------------------------

namespace {

/// Names that OUTPUT alone has: inserted.a, deleted.a, $action.
class RowImages final : public TLzVisitorAbs {
 public:
  void Enter(TLz_Node& node) override {
    if (!Is<TLz_Attr>(&node)) return;
    auto& name = static_cast<TLz_Attr&>(node);
    const TSourceToken* first = name.FirstPartToken;
    if (first && (first->TokenCode == TC_MSSQL_INSERTED || first->TokenCode == TC_MSSQL_DELETED ||
                  SameTextIgnoreCase(first->GetText(), u"$action"))) {
      Names.push_back(&name);
    }
  }
  std::vector<TLz_Attr*> Names;
};

}  // namespace

void TDmlSqlStatement::AnalyzeOutput() {
  const TMssqlOutputClause* clause = OutputClause();
  if (!clause) return;
  // Without an OutputToken the items stand in OutputIntoList.
  for (TLzItem item : ItemsOf(clause->OutputToken ? clause->OutputList : clause->OutputIntoList)) {
    TLz_Node* value = item.as<_TMssqlOutputClauseSelectItem>()->Expression;
    RowImages images;
    value->Iterate(images);
    // No table has these names, so that the ordinary analysis has to pass over them.
    for (TLz_Attr* name : images.Names) name->GetNameToken()->ObjectKind = lokConstant;
    AnalyzeOperand(value, this, elMssqlOutputClause);
    for (TLz_Attr* name : images.Names) {
      TSourceToken* column = name->GetNameToken();
      // Takes back the mark that was needed during AnalyzeOperand, so that the binding below
      // starts from an unresolved name.
      column->ObjectKind = lokUnknown;
      // inserted.a is bound to the changed table; inserted.* names no single column and stays
      // unbound.
      const bool isOne = name->NodeTokens().Count() && column->GetText() != u"*";
      if (isOne && ChangedTable()) BindNameToTable(this, name, ChangedTable(), elMssqlOutputClause);
    }
  }
  if (!clause->OutputIntoToken) return;
  // The INTO target is a table of its own: its column list is bound to it and not to the changed
  // table.
  TLzTable* into = NewTable(this, clause->IntoTarget);
  into->TableEffect = tetOutput;
  AnalyzeName(clause->IntoTarget, this, into, eltable);
  AddTable(this, into);
  FireStatementTable(this, into);
  for (TLzItem column : ItemsOf(clause->IntoColumnList)) {
    BindNameToTable(this, column.as<TLz_Attr>(), into, elMssqlOutputClauseIntoColumn)->OwnerLocation = ouputList;
  }
}

// --- Parts -----------------------------------------------------------------------------------------------------------

void TDmlSqlStatement::headParts(Parts& p, TSourceToken* keyword, std::u16string_view word) {
  if (WithClause) p.child(WithClause).line();
  p.hinted(keyword, OptimizerHint, [&] { p.kw(keyword, word); });
  p.child(TopClause());
}

void TDmlSqlStatement::targetParts(Parts& p) {
  p.optional([] {}, Texts().TableText, [&] { p.child(TargetTable); });
}

void TDmlSqlStatement::isolationParts(Parts& p) {
  // In XML a parsed clause gets its own element; otherwise ClauseParts has both the node and its
  // text to write from.
  if (IsolationClause && p.writesXml()) {
    p.tag(u"isolationclause", [&] { IsolationClause->parts(p); });
  } else {
    ClauseParts(p, IsolationClause, Texts().IsolationClauseText);
  }
}

}  // namespace vorantis
