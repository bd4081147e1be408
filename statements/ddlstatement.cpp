/*
 * Models the statements on views and indexes, DROP TABLE and TRUNCATE TABLE. Analyze refuses an
 * unsuitable root node with -1, copies flags and names out of it and binds the names. modelParts
 * writes the statement back from the members: a source token is used while the member still agrees
 * with the source, and a fixed word once it was changed. ReleaseParse drops pointers into the old
 * parse, so that analyzing again starts from empty members. ALTER INDEX is the exception, being
 * printed as one run of its source.
 */
#include "statements/ddlstatement.h"

#include "core/lzfmtopt.h"
#include "core/text.h"
#include "driver/analysis/analysis.h"
#include "nodes/dialect/oracleelement.h"
#include "nodes/phrases.h"
#include "nodes/selectnodes.h"
#include "nodes/sourcerun.h"
#include "nodes/tokenspan.h"

namespace vorantis {

// --- CREATE VIEW -----------------------------------------------------------------------------------------------------

TCreateViewSqlStatement::TCreateViewSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  NodeType = TLz_CreateViewSqlStatement::kNodeType;
  SqlStatementType = sstCreateView;
}

std::u16string TCreateViewSqlStatement::GetViewName() const { return TextOfNode(ViewName); }

int TCreateViewSqlStatement::Analyze(TCustomSqlStatement* parent) {
  const TLz_CreateViewSqlStatement& raw = Raw();
  if (!raw.ViewName) return -1;
  TCustomSqlStatement::Analyze(parent);
  return Guarded([&] {
    // ViewClause and SubQuery are analyzed or filled under a condition, so nothing of an earlier
    // parse may remain in them.
    ReleaseParse();
    OrReplace = raw.OrReplace;
    Force = raw.Force;
    CheckOption = raw.CheckOption;
    CheckConstraintName = raw.CheckConstraintName;
    ViewName = raw.ViewName;
    AnalyzeName(ViewName, this, ViewName, elCreateView);
    ColumnList = raw.ColumnAliasList;
    ViewClause = raw.ObjectViewClause;
    if (ViewClause) ViewClause->AnalyzeNode(this);
    if (raw.SubQueryNode) SubQuery = NewNestedSelect(this, raw.SubQueryNode);
    // CheckQuery reads SubQuery without a test of its own, so it must run after the query is made
    // and only when there is one.
    if (SubQuery && DbVendor == DbVMssql) CheckQuery();
    return 0;
  });
}

void TCreateViewSqlStatement::ReleaseParse() {
  TCustomSqlStatement::ReleaseParse();
  ViewName = nullptr;
  ColumnList = nullptr;
  ViewClause = nullptr;
  SubQuery = nullptr;
}

/// What SQL Server refuses in a view.
void TCreateViewSqlStatement::CheckQuery() {
  // Each refusal is reported at the first token of the query, not at the clause it is about. The
  // checks are independent, so one query can bring several errors.
  const TSourceToken* first = SubQuery->StartToken();
  const auto refuse = [&](bool isThere, std::u16string_view why) {
    if (isThere) AddSyntaxError(ekFatal, first->GetText(), why, first->LineNo, first->ColumnNo);
  };
  // ORDER BY alone is refused; together with TOP it passes.
  refuse(SubQuery->OrderByList && !SubQuery->TopClause,
         u"a view definition cannot include an ORDER BY clause unless there is also a TOP clause in the select list of "
         u"the SELECT statement");
  refuse(SubQuery->IntoClause, u"a view definition cannot include INTO keyword");
  refuse(SubQuery->Raw()->Clauses().MssqlOptionClause, u"a view definition cannot include OPTION clause");
}

void TCreateViewSqlStatement::modelParts(Parts& p) {
  const TLz_CreateViewSqlStatement& raw = Raw();
  headParts(p);
  ClosedUpList(p, ColumnList);
  if (ViewClause) p.line().child(ViewClause);
  if (raw.ViewAttributes) p.line().child(raw.ViewAttributes);
  // The query starts a line of its own behind AS, with an indent that depends on whether the text
  // is laid out as printed.
  p.line().kw(raw.NodeToken(2), u"as").line(p.ifPrinted(kPrintedIndent, GlobalFmtOpt.IndentSize)).child(SubQuery);
  if (CheckOption) checkOptionParts(p.line());
}

/// WITH CHECK OPTION [CONSTRAINT c]
void TCreateViewSqlStatement::checkOptionParts(Parts& p) {
  const TLz_CreateViewSqlStatement& raw = Raw();
  // RestrictionClause holds the words of the option and, behind them, CONSTRAINT and the name if
  // there is one. WITH CHECK OPTION CONSTRAINT c has 5 tokens: nameWords is 2 and kindWords 3, so
  // tokens 0 to 2 are the option and those from 3 on the constraint.
  const int nameWords = raw.CheckConstraintName.empty() ? 0 : 2;
  const int kindWords = raw.RestrictionClause ? raw.RestrictionClause->NodeTokens().Count() - nameWords : 0;
  if (CheckOption == raw.CheckOption) {
    p.tokens(*raw.RestrictionClause, 0, kindWords);
  } else {
    // CheckOption is the index, so the order of the texts must follow its values, and a new value
    // needs its entry here. Entry 0 is a filler: modelParts calls this method only when
    // CheckOption is not 0.
    constexpr std::u16string_view kWords[] = {
        {}, u"with read only", u"with check option", u"with cascaded check option", u"with local check option"};
    p.kw(nullptr, kWords[CheckOption]);
  }
  if (CheckConstraintName.empty()) return;
  // The name is not empty at this point, so an equal name means that the source has one, and the
  // tokens from kindWords on are CONSTRAINT and that name.
  if (CheckConstraintName == raw.CheckConstraintName) {
    p.tokens(*raw.RestrictionClause, kindWords);
  } else {
    p.kw(nullptr, u"constraint").literal(CheckConstraintName);
  }
}

/// CREATE [OR REPLACE] [FORCE] [EDITIONING] [ALGORITHM = ..] [DEFINER = ..] [SQL SECURITY ..] VIEW v
void TCreateViewSqlStatement::headParts(Parts& p) {
  const TLz_CreateViewSqlStatement& raw = Raw();
  p.kw(raw.NodeToken(0), u"create");
  // The token numbers do not follow the written order: 0 is CREATE, 1 is VIEW, 2 is AS, and 3 and
  // 4 are OR REPLACE.
  if (OrReplace) p.kw(raw.NodeToken(3), u"or").kw(raw.NodeToken(4), u"replace");
  // The source token serves only while Force is as parsed. After a change from FORCE to NOFORCE it
  // would still read FORCE, so null is passed and the text decides.
  if (Force) p.kw(Force == raw.Force ? raw.ForceToken : nullptr, Force == vfForce ? u"force" : u"noforce");
  p.kw(raw.EditioningToken);
  if (raw.AlgorithmClause) p.lineUnlessPrinted().child(raw.AlgorithmClause);
  if (raw.DefinerClause) DefinerParts(p.line(), *raw.DefinerClause);
  if (raw.SqlSecurityClause) p.line().child(raw.SqlSecurityClause);
  p.kw(raw.NodeToken(1), u"view").child(ViewName);
}

// --- CREATE INDEX ----------------------------------------------------------------------------------------------------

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
    ReleaseParse();
    // IndexKind is the position of a bit, not the bit itself: a kind of 2 gives 1 << 2 = 4. The
    // assignment also clears the flags of an earlier parse, so the clustered flags must be added
    // after it.
    IndexFlags = static_cast<uint16_t>(1 << raw.IndexKind);
    if (raw.ClusteredToken) {
      const bool isClustered = IsWord(raw.ClusteredToken, u"clustered");
      // ClusteredToken stands for either word; what is not CLUSTERED counts as nonclustered.
      IndexFlags |= isClustered ? ixClustered : ixNonclustered;
    }
    IndexName = raw.IndexName;
    // The index is named without a table in some forms, and TargetTable is then not set here;
    // modelParts tests it before writing ON.
    if (raw.TableName) {
      TargetTable = NewTable(this, raw.TableName);
      AnalyzeName(raw.TableName, this, TargetTable, eltable);
    }
    // Node1 of an entry is the column or expression and goes into the field. Token1 is not copied;
    // columnParts fetches it from the raw list by position.
    for (TLzItem item : ItemsOf(raw.ColumnList)) {
      TLzField* field = Make<TLzField>();
      field->SeparatorToken = item.SeparatorToken();
      AnalyzeFieldExpr(this, item.as<TLz_DummyNode>()->Node1, field);
      GetFields().Add(field);
    }
    // IndexOptions may be missing, and may be there without a WHERE; only a filter has names to
    // analyze.
    if (const auto* filter = raw.IndexOptions ? raw.IndexOptions->WhereOption() : nullptr) {
      AnalyzeOperand(filter->FilterCondition, this, elWhere);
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
  // Analyze appends its join to JoinList, so whatever discards an analysis has to empty the list,
  // or the next run would leave the join in it twice. ReleaseParse clears it for the same reason.
  JoinList.Clear();
}

void TCreateIndexSqlStatement::ReleaseParse() {
  TCustomSqlStatement::ReleaseParse();
  IndexName = nullptr;
  JoinList.Clear();
}

void TCreateIndexSqlStatement::modelParts(Parts& p) {
  const TLz_CreateIndexSqlStatement& raw = Raw();
  // Clauses start at the left edge in the printed layout and are indented otherwise; the lines
  // below share this one value.
  const int indent = p.ifPrinted(0, GlobalFmtOpt.IndentSize);
  p.kw(raw.CreateToken, u"create").child(raw.KindWords).kw(raw.IndexToken, u"index").child(IndexName);
  p.child(raw.CompactTokenClause);
  if (TargetTable) p.lineUnlessPrinted(indent).kw(raw.OnToken, u"on").child(TargetTable);
  if (GetFields().Count()) columnParts(p);
  if (const TLz_DummyNode* primary = raw.UsingClause) {  // USING XML INDEX i [FOR PATH]
    // The first three tokens are USING XML INDEX, the index name is the child between, and the
    // tokens from 3 on are FOR PATH if it is there.
    p.line(indent).tokens(*primary, 0, 3).child(primary->Node1).tokens(*primary, 3);
  }
  if (raw.IndexOptions) p.line(indent).child(raw.IndexOptions);
  if (raw.IndexElement) p.line(indent).child(raw.IndexElement);
  if (JoinList.Count()) p.line(indent).kw(raw.ForToken, u"for").items(&JoinList);
  SkippedOptionParts(p, SourceTokens, indent);
}

/// Several columns have a line each; printed, also a single one.
void TCreateIndexSqlStatement::columnParts(Parts& p) {
  const TLz_CreateIndexSqlStatement& raw = Raw();
  const TLzFieldList& columns = GetFields();
  if (p.isPrinted()) p.space();
  p.kw(raw.OpenParen, u"(");
  if (columns.Count() > 1) p.line(2 * GlobalFmtOpt.IndentSize);
  p.printedLine(3 * kPrintedIndent);
  p.hang([&] {
    for (int i = 0; i < columns.Count(); ++i) {
      // A field keeps the separator that stands before it, so the first column writes none, and
      // column i uses separator number i - 1.
      if (i) p.separator(columns.Items(i)->SeparatorToken, u",", ListStyle::Stacked(), i - 1);
      p.child(columns.Items(i));
      // The word behind a column is found by its index in the raw list. With 2 parsed columns and
      // a third added by hand, i = 2 is not below 2 and the new column gets no word. Inserting or
      // moving fields shifts them against these words.
      if (i < CountOf(raw.ColumnList)) p.kw(raw.ColumnList->Items(i).as<TLz_DummyNode>()->Token1);
    }
  });
  p.kw(raw.CloseParen, u")");
}

// --- ALTER INDEX -----------------------------------------------------------------------------------------------------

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

// The source is printed from its first to its last token, so changes made to the model do not show
// in the text.
void TAlterIndexSqlStatement::modelParts(Parts& p) { VerbatimRun(p, RootNode->StartToken(), RootNode->EndToken()); }

// --- DROP TABLE ------------------------------------------------------------------------------------------------------

TDropTableSqlStatement::TDropTableSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  NodeType = TLz_DropTableStmt::kNodeType;
  SqlStatementType = sstDropTable;
}

std::u16string TDropTableSqlStatement::ObjectName() const { return TargetTable ? TargetTable->GetFullName() : u""; }

int TDropTableSqlStatement::Analyze(TCustomSqlStatement* parent) {
  if (!Is<TLz_DropTableStmt>(RootNode)) return -1;
  TCustomSqlStatement::Analyze(parent);
  return Guarded([&] {
    ReleaseParse();
    TemporaryKind = Raw().TemporaryKind;
    IfExists = Raw().IfExistsClause != nullptr;
    Restrict = IsWord(Raw().DropBehaviorToken, u"restrict");
    // CASCADE arrives in one of two tokens: DropBehaviorToken, which can also be RESTRICT, or
    // CascadeToken, which CONSTRAINTS may follow. behaviorParts relies on the same split.
    Cascade = Raw().CascadeToken || IsWord(Raw().DropBehaviorToken, u"cascade");
    if (Raw().TableName) AddDropped(Raw().TableName, nullptr);
    // The names in this list are bare tokens. Each is wrapped in a new TLz_Attr, so that it takes
    // the same path as a name that came as a node.
    for (TLzItem item : ItemsOf(Raw().NameList)) {
      TLz_Attr* name = Make<TLz_Attr>();
      name->FirstPartToken = item.token();
      AddDropped(name, item.SeparatorToken());
    }
    return 0;
  });
}

void TDropTableSqlStatement::AddDropped(TLz_Attr* name, TSourceToken* separator) {
  TLzTable* table = NewTable(this, name);
  table->TableEffect = tetDrop;
  table->SeparatorToken = separator;
  AnalyzeName(name, this, table, eltable);
  AddTable(this, table);
  // The first table stays the target: for DROP TABLE a, b it is a, and ObjectName answers with
  // that name.
  if (!TargetTable) TargetTable = table;
}

void TDropTableSqlStatement::modelParts(Parts& p) {
  const TLz_DropTableStmt& raw = Raw();
  p.kw(raw.NodeToken(0), u"drop");
  TemporaryParts(p, TemporaryKind, raw.TemporaryKind, raw.TemporaryClause);
  p.kw(raw.NodeToken(1), u"table");
  // The second call adds the words only when IfExists was set by hand; with a clause in the source
  // its text is empty.
  if (IfExists) p.child(raw.IfExistsClause).kw(nullptr, raw.IfExistsClause ? u"" : u"if exists");
  p.items(&GetTables());
  behaviorParts(p);
  p.kw(raw.PurgeToken);
}

/// RESTRICT, CASCADE [CONSTRAINTS]
void TDropTableSqlStatement::behaviorParts(Parts& p) {
  const TLz_DropTableStmt& raw = Raw();
  const auto word = [&](std::u16string_view text) {
    // The source token is used only if it reads as the wanted word. When RESTRICT was parsed and
    // Cascade is set instead, the token does not match and the text "cascade" is written.
    p.kw(IsWord(raw.DropBehaviorToken, text) ? raw.DropBehaviorToken : nullptr, text);
  };
  if (Restrict) word(u"restrict");
  if (!Cascade) return;
  // A DropBehaviorToken in the source shows the form without CONSTRAINTS, which MySQL uses too.
  if (DbVendor == DbVMysql || raw.DropBehaviorToken) {
    word(u"cascade");
  } else {
    // With no CASCADE in the source, both words are written. With one, CONSTRAINTS follows only if
    // the source has its token.
    p.kw(raw.CascadeToken, u"cascade").kw(raw.ConstraintsToken, raw.CascadeToken ? u"" : u"constraints");
  }
}

// --- DROP VIEW, DROP INDEX, TRUNCATE ---------------------------------------------------------------------------------

TDropViewSqlStatement::TDropViewSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  NodeType = TLz_DropViewSqlStatement::kNodeType;
  SqlStatementType = sstDropView;
}

int TDropViewSqlStatement::Analyze(TCustomSqlStatement* parent) {
  if (!Is<TLz_DropViewSqlStatement>(RootNode)) return -1;
  // This is read before the base class runs, so the flag follows the source whatever that call
  // returns.
  CascadeConstraints = RawOf<TLz_DropViewSqlStatement>(RootNode).DropOption;
  return TCustomSqlStatement::Analyze(parent);
}

void TDropViewSqlStatement::modelParts(Parts& p) {
  p.tokens(*RootNode, 0, 2).child(ViewName());
  // Tokens 2 and 3 are the two words of the source; the texts cover a flag that was set by hand.
  if (CascadeConstraints) p.kw(RootNode->NodeToken(2), u"cascade").kw(RootNode->NodeToken(3), u"constraints");
}

TDropIndexSqlStatement::TDropIndexSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  NodeType = TLz_DropIndexSqlStatement::kNodeType;
  SqlStatementType = sstDropIndex;
}

int TDropIndexSqlStatement::Analyze(TCustomSqlStatement* parent) {
  if (!Is<TLz_DropIndexSqlStatement>(RootNode)) return -1;
  Force = RawOf<TLz_DropIndexSqlStatement>(RootNode).DropOption;
  return TCustomSqlStatement::Analyze(parent);
}

void TDropIndexSqlStatement::modelParts(Parts& p) {
  p.tokens(*RootNode, 0, 2).child(IndexName());
  // Token 2 is the FORCE of the source; the text serves when Force was set by hand.
  if (Force) p.kw(RootNode->NodeToken(2), u"force");
}

TTruncateTable::TTruncateTable(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstTruncateTable;
}

int TTruncateTable::Analyze(TCustomSqlStatement* parent) {
  // The base class runs before the root is checked, unlike in the classes above, so its analysis
  // takes place even when -1 is returned.
  TCustomSqlStatement::Analyze(parent);
  if (!Is<TLz_TruncateTable>(RootNode)) return -1;
  return Guarded([&] {
    AnalyzeName(TableName(), this, TableName(), eltruncatetable);
    return 0;
  });
}

void TTruncateTable::modelParts(Parts& p) {
  const auto& raw = RawOf<TLz_TruncateTable>(RootNode);
  // The tokens held by the node itself come between the table name and TrailingToken; the order of
  // these calls is the order of the text.
  p.kw(raw.TruncateToken).kw(raw.TableToken).child(raw.TableName).tokens(raw).kw(raw.TrailingToken);
}

}  // namespace vorantis
