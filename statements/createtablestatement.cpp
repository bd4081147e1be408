/*
 * Turns the raw node of CREATE TABLE into a model that can be changed, and writes that model back
 * as text. Analyze copies the flags, the LIKE text, the target table with its elements and the
 * query out of the raw node. modelParts prints from these members but still reads the raw node for
 * source tokens and for the storage clauses. A change to a member therefore shows only where
 * modelParts or its helpers read that member.
 */
#include "statements/createtablestatement.h"

#include "core/lzfmtopt.h"
#include "driver/analysis/analysis.h"
#include "nodes/ddlparts.h"
#include "nodes/dialect/db2nodes.h"
#include "statements/tabledefinition.h"

namespace vorantis {

TCreateTableSqlStatement::TCreateTableSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  NodeType = TLz_CreateTableStmt::kNodeType;
  SqlStatementType = sstCreateTable;
  TargetTable = &newTable_;
}

std::u16string TCreateTableSqlStatement::ObjectName() const { return TargetTable ? TargetTable->GetFullName() : u""; }

int TCreateTableSqlStatement::Analyze(TCustomSqlStatement* parent) {
  const TLz_CreateTableStmt& raw = Raw();
  // Without a table name the call ends before any member is touched.
  if (!raw.TableName) return -1;
  TCustomSqlStatement::Analyze(parent);
  return Guarded([&] {
    // SubQuery is set below only when the source has a query, so the one of an earlier parse has
    // to go first.
    ReleaseParse();
    MySQLTableOptions.Clear();
    // Both strings start out equal; likeParts compares them to learn whether LikeTableText was
    // changed since.
    LikeTableText = parsedLike_ = raw.LikeTable ? raw.LikeTable->AsText() : u"";
    // The parenthesis is tested first, otherwise (LIKE s) would count as the plain form.
    LikeKind = raw.LikeCloseParen ? likeInParentheses : raw.LikeTable ? likePlain : likeNone;
    TemporaryKind = raw.TemporaryKind;
    TargetTable = NewTable(this, raw.TableName);
    TargetTable->TableEffect = tetCreate;
    AnalyzeName(raw.TableName, this, TargetTable, elcreatetable);
    AddTable(this, TargetTable);
    // Full column definitions come first; a list of bare column names is used only when there are
    // none.
    const TLz_List* definitions = raw.ElementList ? raw.ElementList : raw.ColumnNameList;
    AnalyzeElements(this, definitions, TargetTable->GetElements(), TargetTable, elcreatetable);
    CheckDatatypes(this, raw.ElementList);
    AnalyzeNamedTable(raw.LikeTable, this);
    AnalyzeNamedTable(raw.BaseTable, this);
    AnalyzeTableOptions(this, raw.TableOptionList);
    if (raw.SubQueryNode) SubQuery = NewNestedSelect(this, raw.SubQueryNode);
    return 0;
  });
}

void TCreateTableSqlStatement::ReleaseParse() {
  TCustomSqlStatement::ReleaseParse();
  SubQuery = nullptr;
}

// --- Parts -----------------------------------------------------------------------------------------------------------

void TCreateTableSqlStatement::modelParts(Parts& p) {
  const TLz_CreateTableStmt& raw = Raw();
  p.kw(raw.NodeToken(0), u"create");
  TemporaryParts(p, TemporaryKind, raw.TemporaryKind, raw.TemporaryClause);
  p.kw(raw.NodeToken(1), u"table").child(raw.IfNotExistsClause).child(TargetTable);
  // The elements come from the target table, not from the raw list, so they show what the model
  // holds now. An empty list writes nothing here.
  if (TargetTable && CountOf(TargetTable->Extras().Elements)) {
    TableElements(p, raw.NodeToken(2), TargetTable->Extras().Elements, raw.NodeToken(3), raw.TrailingComma);
  }
  if (LikeKind) likeParts(p);
  if (raw.BaseTable) p.kw(raw.ForToken).child(raw.BaseTable).kw(raw.PropagateToken).kw(raw.ImmediateToken);
  clauseParts(p);
  if (SubQuery) p.phrase(SubQuery, [&] { queryParts(p); });
  if (raw.MaterializedQueryOptions) p.line().child(raw.MaterializedQueryOptions);
  SkippedOptionParts(p, SourceTokens);
}

void TCreateTableSqlStatement::likeParts(Parts& p) {
  const TLz_CreateTableStmt& raw = Raw();
  if (LikeKind == likeInParentheses) p.kw(raw.LikeOpenParen, u"(");
  // Only a changed text is passed on; otherwise the parsed LikeTable node is printed. Clearing
  // LikeTableText also passes an empty text and so has the same effect as leaving it alone.
  const bool isChanged = LikeTableText != parsedLike_;
  p.clause(raw.LikeToken, u"like", isChanged ? LikeTableText : u"", [&] { p.child(raw.LikeTable); });
  if (LikeKind == likeInParentheses) p.kw(raw.LikeCloseParen, u")");
}

/// Where and how the table is stored.
void TCreateTableSqlStatement::clauseParts(Parts& p) {
  const TLz_CreateTableStmt& raw = Raw();
  for (int i = 0; i < MySQLTableOptions.Count(); ++i) p.literal(MySQLTableOptions.Items(i));
  TableOptionParts(p, raw.TableOptionList);
  const auto lines = [&](int indent, std::initializer_list<TLz_Node*> clauses) {
    for (TLz_Node* clause : clauses) {
      if (clause) p.line(indent).child(clause);
    }
  };
  lines(0, {raw.PartitioningClause, raw.OrganizeByClause, raw.DataCaptureClause, raw.InTablespaceClause,
            raw.OptionsClause});
  if (raw.OnCommitClause) p.lineUnlessPrinted().child(raw.OnCommitClause);
  lines(0, {raw.OnClause});
  if (raw.TextImageClause) p.lineUnlessPrinted().child(raw.TextImageClause);
  TLz_Node* const properties = raw.TableProperties;
  // TableProperties is listed on both sides of PhysicalProperties with one of the two entries
  // null, which keeps the order of the source. The lambda skips null entries.
  lines(p.ifPrinted(kPrintedIndent, 0), {raw.TablePropertiesFirst ? properties : nullptr, raw.PhysicalProperties,
                                         raw.TablePropertiesFirst ? nullptr : properties});
}

/// AS query. A source without AS stays so.
void TCreateTableSqlStatement::queryParts(Parts& p) {
  const TLz_CreateTableStmt& raw = Raw();
  p.printedLine();
  if (const TLz_DummyNode* words = raw.MySQLAsClause) {
    p.kw(words->Token2).kw(words->Token1);  // IGNORE AS
  } else if (raw.SubQueryNode) {
    p.kw(raw.AsToken);
  } else {
    // The query was set by hand, so there is no source token to take and the word must be
    // supplied.
    p.kw(nullptr, u"as");
  }
  p.line(p.ifPrinted(kPrintedIndent, GlobalFmtOpt.IndentSize)).child(SubQuery);
}

}  // namespace vorantis
