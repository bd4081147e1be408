#include "statements/altertablestatement.h"

#include "core/lzfmtopt.h"
#include "driver/analysis/analysis.h"
#include "nodes/columns.h"

namespace vorantis {

TAlterTableStatement::TAlterTableStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  NodeType = TLz_alterTableStmt::kNodeType;
  SqlStatementType = sstAlterTable;
}

// --- Analysis --------------------------------------------------------------------------------------------------------

int TAlterTableStatement::Analyze(TCustomSqlStatement* parent) {
  const TLz_alterTableStmt& raw = Raw();
  if (!raw.TableName) return -1;
  TCustomSqlStatement::Analyze(parent);
  return Guarded([&] {
    ReleaseParse();
    Ignore = raw.IgnoreToken != nullptr;
    EnableDisableText.clear();
    TargetTable = NewTable(this, raw.TableName);
    AnalyzeName(raw.TableName, this, TargetTable, elaltertable);
    for (TLzItem item : ItemsOf(raw.OptionList)) {
      AnalyzeOption(*item.as<TLzAlterTableOption>());
      Options.Add(item.as<TLzAlterTableOption>());
    }
    return 0;
  });
}

void TAlterTableStatement::ClearAnalysis() {
  TCustomSqlStatement::ClearAnalysis();
  Options.Clear();
}

void TAlterTableStatement::ReleaseParse() {
  TCustomSqlStatement::ReleaseParse();
  Options.Clear();
  NewTableName = nullptr;
}

void TAlterTableStatement::AnalyzeOption(TLzAlterTableOption& option) {
  switch (option.Kind) {
    case akAddColumns:
    case akModifyColumns:
    case akChangeColumn:
    case akAddConstraints:
      option.Elements = Make<TLz_List>();
      AnalyzeElements(this, option.Items, *option.Elements, nullptr, elAlterTableOption);
      for (TLzItem item : ItemsOf(option.Items)) {  // ADD a int, CONSTRAINT c CHECK (a > 0)
        if (option.Kind == akAddColumns && Is<TLzConstraint>(item.node())) option.Kind = akAddConstraints;
      }
      [[fallthrough]];  // CHANGE names the old column, too
    case akAlterColumn:
    case akDropColumns:
    case akSetUnusedColumns:
    case akRenameColumn:
    case akDropUnique:
      MarkNames(option, lokField);
      break;
    case akRenameTable:
      NewTableName = option.Items->Items(0).as<TLz_Attr>();
      NewTableName->SetObjectKind(lokTable);
      break;
    case akSwitchTriggers:
      MarkNames(option, lokTrigger);
      break;
    default:
      break;
  }
}

/// The names of an option denote columns or triggers.
void TAlterTableStatement::MarkNames(TLzAlterTableOption& option, TLzObjectKind kind) {
  const auto mark = [kind](TSourceToken* name) {
    if (name) name->ObjectKind = kind;
  };
  mark(option.NameToken);
  if (option.Kind == akRenameColumn) mark(option.NodeToken(option.NodeTokens().Count() - 1));
  if (option.Elements) return;
  for (TLzItem item : ItemsOf(option.Items)) {
    mark(item.node() ? item.node()->EndToken() : item.token());  // [COLUMN] name
  }
}

// --- Parts -----------------------------------------------------------------------------------------------------------

void TAlterTableStatement::modelParts(Parts& p) {
  const TLz_alterTableStmt& raw = Raw();
  p.kw(raw.AlterToken, u"alter");
  if (Ignore) p.kw(raw.IgnoreToken, u"ignore");
  p.kw(raw.TableToken, u"table").child(TargetTable);
  for (int i = 0; i < Options.Count(); ++i) {
    TLzAlterTableOption* option = Options.Items(i);
    if (i) p.kw(option->SeparatorToken, DbVendor == DbVMysql ? u"," : u"");
    p.line(GlobalFmtOpt.IndentSize).child(option);
  }
  if (raw.EnableDisableClause || !EnableDisableText.empty()) {
    p.optional([&] { p.line(GlobalFmtOpt.IndentSize); }, EnableDisableText, [&] { p.child(raw.EnableDisableClause); });
  }
  TableOptionParts(p, raw.TableOptionList);
}

}  // namespace vorantis
