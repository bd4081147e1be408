/*
 * Builds the model of CREATE INDEX and writes it back, and writes ALTER INDEX by copying its
 * source. For CREATE INDEX the analysis makes the target table, a field for each key column, the
 * joins of a join index and a set of bits for the kind. Writing goes by this model, reusing source
 * tokens and adding literals for what was set by hand. ALTER INDEX has its table name resolved,
 * and nothing but a replaced name interrupts the copied text.
 */
#include "statements/indexstatements.h"

#include <algorithm>

#include "core/lzfmtopt.h"
#include "driver/analysis/analysis.h"
#include "driver/model/fields.h"
#include "nodes/dialect/mssqlstorage.h"
#include "nodes/dialect/oracleelement.h"
#include "nodes/sourcerun.h"
#include "nodes/tokenspan.h"
#include "statements/tabledefinition.h"

namespace vorantis {
namespace {

// The kind gives one bit, and a ClusteredToken adds a second: 8 for CLUSTERED, 16 for any other
// word. UNIQUE CLUSTERED becomes ixUnique | ixClustered. kindParts calls this again to see whether
// the flags were changed.
uint16_t FlagsOf(const TLz_CreateIndexSqlStatement& raw) {
  const int kind = 1 << raw.IndexKind;
  if (!raw.ClusteredToken) return static_cast<uint16_t>(kind);
  return static_cast<uint16_t>(kind | (IsOutdated(raw.ClusteredToken, u"clustered") ? ixNonclustered : ixClustered));
}

}  // namespace

TCreateIndexSqlStatement::TCreateIndexSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  NodeType = TLz_CreateIndexSqlStatement::kNodeType;
  SqlStatementType = sstCreateIndex;
}

std::u16string TCreateIndexSqlStatement::GetIndexName() const { return TextOfNode(IndexName); }

int TCreateIndexSqlStatement::Analyze(TCustomSqlStatement* parent) {
  const TLz_CreateIndexSqlStatement& raw = Raw();
  if (!raw.IndexName) return -1;
  TCustomSqlStatement::Analyze(parent);
  return Guarded([&] {
    // Comes before the assignments, because it sets IndexName to null and empties JoinList.
    ReleaseParse();
    IndexFlags = FlagsOf(raw);
    IndexName = raw.IndexName;
    if (raw.TableName) {
      TargetTable = NewTable(this, raw.TableName);
      AnalyzeName(raw.TableName, this, TargetTable, eltable);
    }
    for (TLzItem item : ItemsOf(raw.ColumnList)) {
      TLzField* field = Make<TLzField>();
      field->SeparatorToken = item.SeparatorToken();
      // Token1 is the ASC or DESC behind the column. The node is kept as the source of the field
      // so that columnParts can find the word again.
      if (item.as<TLz_DummyNode>()->Token1) field->SetSourceNode(item.node());
      AnalyzeFieldExpr(this, item.as<TLz_DummyNode>()->Node1, field);
      GetFields().Add(field);
    }
    if (raw.IndexOptions) {
      // Included columns are resolved but get no field, so the fields remain the key columns.
      if (const auto* include = raw.IndexOptions->IncludeOption()) AnalyzeKeyColumns(include->ColumnList, this);
      if (const auto* filter = raw.IndexOptions->WhereOption()) AnalyzeOperand(filter->FilterCondition, this, elWhere);
    }
    if (raw.JoinExpression) {
      TLzJoin* join = BuildJoinFromJoinExpr(this, raw.JoinExpression);
      join->AnalyzeConditions(this);
      JoinList.Add(join);
    }
    return 0;
  });
}

void TCreateIndexSqlStatement::ClearAnalysis() {
  TCustomSqlStatement::ClearAnalysis();
  // JoinList is a member of this class, so it is emptied here and in ReleaseParse. IndexName
  // survives this call but not ReleaseParse.
  JoinList.Clear();
}

void TCreateIndexSqlStatement::ReleaseParse() {
  TCustomSqlStatement::ReleaseParse();
  IndexName = nullptr;
  JoinList.Clear();
}

void TCreateIndexSqlStatement::modelParts(Parts& p) {
  const TLz_CreateIndexSqlStatement& raw = Raw();
  const int indent = p.ifPrinted(0, GlobalFmtOpt.IndentSize);
  p.kw(raw.CreateToken, u"create");
  kindParts(p);
  p.kw(raw.IndexToken, u"index").child(IndexName);
  p.child(raw.CompactTokenClause);
  if (TargetTable) p.lineUnlessPrinted(indent).kw(raw.OnToken, u"on").child(TargetTable);
  if (GetFields().Count() || raw.OpenParen) {
    // Remembers where the list starts. If nothing but blanks follows, because its columns are all
    // left out, the output goes back to the start of the node, CREATE included, and the rest is
    // skipped.
    const int columns = p.mark();
    p.phrase(&GetFields(), [&] { columnParts(p); });
    const bool isEmptied = p.blankSince(columns);
    if (isEmptied) return p.rewind(p.nodeStart());  // there is no index of nothing
  }
  if (const TLz_DummyNode* primary = raw.UsingClause) {  // USING XML INDEX i [FOR PATH]
    // The first three tokens are USING XML INDEX, then comes the name, then whatever tokens are
    // left, such as FOR PATH.
    p.line(indent).tokens(*primary, 0, 3).child(primary->Node1).tokens(*primary, 3);
  }
  if (raw.IndexOptions) p.line(indent).child(raw.IndexOptions);
  if (raw.IndexElement) p.line(indent).child(raw.IndexElement);
  if (JoinList.Count()) p.line(indent).kw(raw.ForToken, u"for").items(&JoinList);
  SkippedOptionParts(p, SourceTokens, indent);
}

void TCreateIndexSqlStatement::kindParts(Parts& p) {
  struct Word {
    TLzIndexFlag flag;
    std::u16string_view text;
  };
  constexpr Word kWords[] = {
      {ixUnique, u"unique"}, {ixBitmap, u"bitmap"},       {ixFulltext, u"fulltext"},        {ixSpatial, u"spatial"},
      {ixXml, u"xml"},       {ixClustered, u"clustered"}, {ixNonclustered, u"nonclustered"}};
  // Unchanged flags keep the words as the source has them. Otherwise each bit that is set writes
  // its word in the order of kWords, which puts unique before clustered; ixPlain has no word.
  if (IndexFlags == FlagsOf(Raw())) {
    p.child(Raw().KindWords);
    return;
  }
  for (const Word& word : kWords) {
    if (IndexFlags & word.flag) p.kw(nullptr, word.text);
  }
}

/// Several columns have a line each; printed, also a single one.
void TCreateIndexSqlStatement::columnParts(Parts& p) {
  const TLz_CreateIndexSqlStatement& raw = Raw();
  const TLzFieldList& columns = GetFields();
  if (p.isPrinted()) p.space();
  p.kw(raw.OpenParen, u"(");
  const auto stays = [&p](const TLzField* column) { return !p.omits(column); };
  // Counts the columns that will be written, not those of the model: with b left out, (a, b)
  // counts as one and gets no line break here.
  if (std::ranges::count_if(columns, stays) > 1) p.line(2 * GlobalFmtOpt.IndentSize);
  p.printedLine(3 * kPrintedIndent);
  p.each(&columns, ListStyle::Stacked(), [&](TLzField* column) {
    const TLz_Node* source = column->SourceNode();  // with its ASC or DESC
    // The sort word is in the phrase of its column, so that both are left out together.
    p.phrase(column, [&] { p.child(column).item(source ? As<TLz_DummyNode>(source)->Token1 : nullptr); });
  });
  p.kw(raw.CloseParen, u")");
}

TAlterIndexSqlStatement::TAlterIndexSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  NodeType = kNodeType;
  SqlStatementType = sstAlterIndex;
}

int TAlterIndexSqlStatement::Analyze(TCustomSqlStatement* parent) {
  if (!Is<TLz_AlterIndex>(RootNode)) return -1;
  TCustomSqlStatement::Analyze(parent);
  return Guarded([&] {
    AnalyzeName(TableName(), this, TableName(), eltable);
    return 0;
  });
}

void TAlterIndexSqlStatement::modelParts(Parts& p) {
  TSourceToken* from = RootNode->StartToken();
  // The names have to come in source order, as the copy moves forward only. With t replaced in
  // ALTER INDEX i ON t REBUILD, the run up to ON is copied, the new name written, and copying
  // resumes at REBUILD.
  for (TLz_Attr* name : {IndexName(), TableName()}) {
    if (!p.writesText() || !name || name->OverrideText().empty()) continue;
    VerbatimRun(p, from, name->StartToken()->NextSolidToken(-1));
    p.child(name);
    // A name that ends the statement leaves nothing to copy, and the next token would lie behind
    // the end.
    if (name->EndToken() == RootNode->EndToken()) return;
    from = name->EndToken()->NextSolidToken(1);
  }
  VerbatimRun(p, from, RootNode->EndToken());
}

}  // namespace vorantis
