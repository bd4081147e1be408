/*
 * Analyses and writes DROP TABLE, DROP VIEW, DROP INDEX and TRUNCATE TABLE. DROP TABLE turns each
 * name into a table with a drop effect and reads its flags from the source words; DROP VIEW and
 * DROP INDEX keep a name and one option. In writing, the flags of the DROP statements decide which
 * optional words appear, with source tokens reused where they fit and literals standing in for the
 * rest. TRUNCATE is written from its source tokens alone.
 */
#include "statements/dropstatements.h"

#include "core/parts.h"
#include "driver/analysis/analysis.h"
#include "driver/model/samename.h"
#include "driver/model/tables.h"
#include "nodes/rare.h"
#include "statements/tabledefinition.h"

namespace vorantis {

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
    // CASCADE can come from either of two tokens of the source, RESTRICT from DropBehaviorToken
    // alone. behaviorParts looks at the same tokens again to decide how to write the word.
    Cascade = Raw().CascadeToken || IsWord(Raw().DropBehaviorToken, u"cascade");
    if (Raw().TableName) AddDropped(Raw().TableName, nullptr);
    for (TLzItem item : ItemsOf(Raw().NameList)) {
      // The items of NameList are bare tokens, so each gets a name node here that AnalyzeName can
      // work on.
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
  // The first name wins: DROP TABLE a, b has a as its target, and b is found in the table list
  // alone.
  if (!TargetTable) TargetTable = table;
}

void TDropTableSqlStatement::modelParts(Parts& p) {
  // No list is passed without a root, since a statement built by hand may have its table in
  // TargetTable and nothing in the list.
  p.phrase(RootNode ? &GetTables() : nullptr, [&] { writtenParts(p); });
}

void TDropTableSqlStatement::writtenParts(Parts& p) {
  const TLz_DropTableStmt& raw = Raw();
  p.kw(raw.NodeToken(0), u"drop");
  TemporaryParts(p, TemporaryKind, raw.TemporaryKind, raw.TemporaryClause);
  p.kw(raw.NodeToken(1), u"table");
  // Clearing the flag removes the clause of the source. Setting it where the source has none
  // writes the literal, and the empty text keeps the words from appearing twice.
  if (IfExists) p.child(raw.IfExistsClause).kw(nullptr, raw.IfExistsClause ? u"" : u"if exists");
  if (RootNode || GetTables().Count()) {
    p.items(&GetTables());
  } else {
    p.child(TargetTable);  // of a statement built by hand
  }
  behaviorParts(p);
  p.kw(raw.PurgeToken);
}

/// RESTRICT, CASCADE [CONSTRAINTS]
void TDropTableSqlStatement::behaviorParts(Parts& p) {
  const TLz_DropTableStmt& raw = Raw();
  const auto word = [&](std::u16string_view text) {
    // Reuses the source token when it says the same word. If the source has RESTRICT and the flags
    // were changed to Cascade, the token does not match and the literal cascade is written.
    p.kw(SameTextIgnoreCase(SourceText(raw.DropBehaviorToken), text) ? raw.DropBehaviorToken : nullptr, text);
  };
  if (Restrict) word(u"restrict");
  if (!Cascade) return;
  if (DbVendor == DbVMysql || raw.DropBehaviorToken) {
    word(u"cascade");
  } else {
    // A source that says CASCADE keeps its second word just as it has it; a flag set by hand
    // writes both words.
    p.kw(raw.CascadeToken, u"cascade").kw(raw.ConstraintsToken, raw.CascadeToken ? u"" : u"constraints");
  }
}

// --- DROP VIEW, DROP INDEX, TRUNCATE ---------------------------------------------------------------------------------

void TDropNamedSqlStatement::ReleaseParse() {
  TCustomSqlStatement::ReleaseParse();
  // The name belongs to the parse that is released. Once it is null, SetName makes a new node
  // instead of changing the old one.
  name_ = nullptr;
}

void TDropNamedSqlStatement::SetName(std::u16string_view name) {
  // A parsed name is kept and given the new text; a node is made just for a statement that has no
  // name yet.
  if (!name_) name_ = MakePartOf<TLz_Attr>(*this);
  name_->SetAsText(name);
}

TDropViewSqlStatement::TDropViewSqlStatement(TDbVendor vendor, Owner owner) : TDropNamedSqlStatement(vendor, owner) {
  NodeType = TLz_DropViewSqlStatement::kNodeType;
  SqlStatementType = sstDropView;
}

int TDropViewSqlStatement::Analyze(TCustomSqlStatement* parent) {
  if (!Is<TLz_DropViewSqlStatement>(RootNode)) return -1;
  name_ = RawOf<TLz_DropViewSqlStatement>(RootNode).DroppedName;
  // Read anew from the source at each analysis, so a value set by hand before that is lost.
  CascadeConstraints = RawOf<TLz_DropViewSqlStatement>(RootNode).DropOption;
  return TCustomSqlStatement::Analyze(parent);
}

void TDropViewSqlStatement::modelParts(Parts& p) {
  p.kw(Word(0), u"drop").kw(Word(1), u"view").child(name_);
  if (CascadeConstraints) p.kw(Word(2), u"cascade").kw(Word(3), u"constraints");
}

TDropIndexSqlStatement::TDropIndexSqlStatement(TDbVendor vendor, Owner owner) : TDropNamedSqlStatement(vendor, owner) {
  NodeType = TLz_DropIndexSqlStatement::kNodeType;
  SqlStatementType = sstDropIndex;
}

int TDropIndexSqlStatement::Analyze(TCustomSqlStatement* parent) {
  if (!Is<TLz_DropIndexSqlStatement>(RootNode)) return -1;
  name_ = RawOf<TLz_DropIndexSqlStatement>(RootNode).DroppedName;
  Force = RawOf<TLz_DropIndexSqlStatement>(RootNode).DropOption;
  return TCustomSqlStatement::Analyze(parent);
}

void TDropIndexSqlStatement::modelParts(Parts& p) {
  p.kw(Word(0), u"drop").kw(Word(1), u"index").child(name_);
  if (Force) p.kw(Word(2), u"force");
}

TTruncateTable::TTruncateTable(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstTruncateTable;
}

int TTruncateTable::Analyze(TCustomSqlStatement* parent) {
  TCustomSqlStatement::Analyze(parent);
  if (!Is<TLz_TruncateTable>(RootNode)) return -1;
  return Guarded([&] {
    // No TLzTable is made: the name itself is passed where DROP TABLE passes its table.
    AnalyzeName(TableName(), this, TableName(), eltruncatetable);
    return 0;
  });
}

void TTruncateTable::modelParts(Parts& p) {
  const auto& raw = RawOf<TLz_TruncateTable>(RootNode);
  p.kw(raw.TruncateToken).kw(raw.TableToken).child(raw.TableName).tokens(raw).kw(raw.TrailingToken);
}

}  // namespace vorantis
