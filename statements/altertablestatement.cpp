/*
 * Turns a parsed ALTER TABLE into a model of target table and options, and writes the statement
 * from that model. Analyze drops earlier results, sets up the table, then sends each option
 * through AnalyzeOption, which resolves or marks names according to its kind. modelParts takes the
 * options from the list that Analyze filled and uses the raw parse for keywords and trailing
 * clauses. A statement built by hand starts with its own empty target table.
 */
#include "statements/altertablestatement.h"

#include "core/lzfmtopt.h"
#include "driver/analysis/analysis.h"
#include "driver/model/fields.h"
#include "nodes/columns.h"
#include "nodes/dialect/db2nodes.h"
#include "statements/tabledefinition.h"

namespace vorantis {
namespace {

void Mark(TSourceToken* name, TLzObjectKind kind) {
  // Callers pass names that may be absent, so nullptr is ignored here.
  if (name) name->ObjectKind = kind;
}

}  // namespace

TAlterTableStatement::TAlterTableStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  NodeType = TLz_alterTableStmt::kNodeType;
  SqlStatementType = sstAlterTable;
  TargetTable = &newTable_;
}

// --- Analysis --------------------------------------------------------------------------------------------------------

int TAlterTableStatement::Analyze(TCustomSqlStatement* parent) {
  const TLz_alterTableStmt& raw = Raw();
  // Leaves before the base class analyses anything, so without a table name the previous state
  // stays.
  if (!raw.TableName) return -1;
  TCustomSqlStatement::Analyze(parent);
  return Guarded([&] {
    // Must come before the loop below, or a second analysis would append every option again.
    ReleaseParse();
    Ignore = raw.IgnoreToken != nullptr;
    EnableDisableText.clear();
    TargetTable = NewTable(this, raw.TableName);
    AnalyzeName(raw.TableName, this, TargetTable, elaltertable);
    for (TLzItem item : ItemsOf(raw.OptionList)) {
      AnalyzeOption(*item.as<TLzAlterTableOption>());
      Options.Add(item.as<TLzAlterTableOption>());
    }
    AnalyzeTableOptions(this, raw.TableOptionList);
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
  // Points to a node of the parse, as the entries of Options do, so it must not outlive it.
  NewTableName = nullptr;
}

void TAlterTableStatement::AnalyzeOption(TLzAlterTableOption& option) {
  TLz_Attr* const target = option.Target;
  TSourceToken* const name = target ? target->GetNameToken() : option.NameToken;
  // Depends on the option having column names, not on its kind, so it also serves kinds that the
  // switch passes over.
  if (option.HasColumnNames()) AnalyzeKeyColumns(option.Items, this);
  switch (option.Kind) {
    case akAddColumns:
    case akModifyColumns:
    case akChangeColumn:
    case akAddConstraints:
      AnalyzeDefinitions(option);
      Mark(name, lokField);  // CHANGE names the old column, too
      break;
    case akAlterColumn:
      // Without a name the first token of the clause is marked. With neither, Mark gets nullptr
      // and does nothing.
      Mark(name || !option.Clause ? name : option.Clause->StartToken(), lokField);
      if (option.CollateClause) Mark(option.CollateClause->Token2, lokCollation);
      if (const TLz_Db2ColumnAlteration* change = option.ColumnAlteration()) {
        // A GeneratedSpec takes precedence; GenerationExpr is used only without one.
        AnalyzeOperand(change->GeneratedSpec ? change->GeneratedSpec->Value() : change->GenerationExpr, this,
                       elConstraint);
      }
      break;
    case akRenameColumn:
      Mark(name, lokField);
      Mark(option.NewNameToken, lokField);
      break;
    case akRenameTable:
      // Here the target is the new name of the table, not a part of it.
      NewTableName = target;
      AnalyzeNamedTable(target, this);
      break;
    case akTableProperty:
      AnalyzeNamedTable(name, &option, this);
      break;
    case akAddIndex:
    case akAddUnique:
    case akDropIndex:
    case akDropKey:
      // An index may be unnamed, as in ADD INDEX (a); then there is no name to register.
      if (name) AddIndexToken(this, name);
      break;
    case akAddForeignKey:
      if (option.ReferencesClause) AnalyzeReference(option.ReferencesClause, this);
      break;
    case akSwitchTriggers:
      for (TLzItem trigger : ItemsOf(option.Items)) Mark(trigger.token(), lokTrigger);
      break;
    default:
      break;
  }
}

void TAlterTableStatement::AnalyzeDefinitions(TLzAlterTableOption& option) {
  // A new list each time, so elements of an earlier analysis are not kept.
  option.Elements = Make<TLz_List>();
  AnalyzeElements(this, option.Items, *option.Elements, nullptr, elAlterTableOption);
  // One constraint among the added columns is enough to change the kind. Both kinds share a case
  // in AnalyzeOption, so a repeated analysis comes here again. MODIFY and CHANGE keep theirs.
  if (option.Kind == akAddColumns && !option.Constraints().empty()) {  // ADD a int, CONSTRAINT c CHECK (a > 0)
    option.Kind = option.SourceKind = akAddConstraints;
  }
}

/// Here, where fields are known.
std::vector<TLzField*> TLzAlterTableOption::Fields() const {
  std::vector<TLzField*> fields;
  for (TLzItem item : ItemsOf(Elements)) {
    // Elements can hold constraints as well as columns; what is not a field is skipped and the
    // order kept.
    if (auto* field = AsIf<TLzField>(item.node())) fields.push_back(field);
  }
  return fields;
}

// --- Parts -----------------------------------------------------------------------------------------------------------

void TAlterTableStatement::modelParts(Parts& p) {
  const TLz_alterTableStmt& raw = Raw();
  p.kw(raw.AlterToken, u"alter");
  // The flag decides, not the token: clearing Ignore drops the word even if the source had it.
  if (Ignore) p.kw(raw.IgnoreToken, u"ignore");
  p.kw(raw.TableToken, u"table").child(TargetTable);
  int written = 0;
  for (TLzAlterTableOption* option : Options) {
    const auto comma = [&] {
      // Nothing separates the first option written. Later ones use their source separator, with a
      // comma as the MySQL fallback and an empty word for other dialects.
      if (written) p.kw(option->SeparatorToken, DbVendor == DbVMysql ? u"," : u"");
    };
    written += p.listItem(comma, [&] { p.line(p.ifPrinted(0, GlobalFmtOpt.IndentSize)).child(option); });
  }
  // Either source is enough, so text set by a caller appears even where the parse had no such
  // clause.
  if (raw.EnableDisableClause || !EnableDisableText.empty()) {
    p.optional([&] { p.lineUnlessPrinted(GlobalFmtOpt.IndentSize); }, EnableDisableText,
               [&] { p.child(raw.EnableDisableClause); });
  }
  TableOptionParts(p, raw.TableOptionList);
}

}  // namespace vorantis
