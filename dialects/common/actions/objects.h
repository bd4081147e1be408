// Shared actions of CREATE INDEX, CREATE VIEW, DROP and TRUNCATE.
#pragma once

#include "dialects/common/actions/basics.h"

namespace vorantis::actions {

// --- Indexes ---------------------------------------------------------------------------------------------------------

/// CREATE and the words between it and INDEX.
TLz_CreateIndexSqlStatement* AddIndexKind(Parser& p, TLz_Node* node, TLzIndexKind kind, TSourceToken* create);
/// INDEX name ON table (columns), to which the others add what stands around it.
TLz_CreateIndexSqlStatement* MakeIndexTarget(Parser& p, TSourceToken* index, TLz_Node* name, TSourceToken* on,
                                             TLz_Node* table, TSourceToken* open, TLz_List* columns,
                                             TSourceToken* close);
TLz_CreateIndexSqlStatement* MakeIndex(Parser& p, TSourceToken* create, TSourceToken* unique, TSourceToken* clustered,
                                       TLz_Node* target, TLz_Node* options = nullptr);
/// key [ASC | DESC]
TLz_DummyNode* MakeIndexColumn(Parser& p, TLz_Node* key, TSourceToken* direction);

// --- Views -----------------------------------------------------------------------------------------------------------

TLz_CreateViewSqlStatement* MakeView(Parser& p, TSourceToken* word, TSourceToken* view, TLz_Node* name,
                                     TLz_List* columns, TLz_Node* attributes, TSourceToken* as, TLz_Node* query,
                                     TLz_DummyNode* checkOption);
/// Both words may be missing.
void AddOrReplace(TLz_CreateViewSqlStatement* view, TSourceToken* orToken, TSourceToken* replace);

// --- DROP, TRUNCATE --------------------------------------------------------------------------------------------------

/// DROP TABLE t [CASCADE CONSTRAINTS] [PURGE]
TLz_DropTableStmt* MakeDropTable(Parser& p, TSourceToken* drop, TSourceToken* table, TLz_Node* name,
                                 TSourceToken* cascade = nullptr, TSourceToken* constraints = nullptr,
                                 TSourceToken* purge = nullptr);
/// DROP INDEX i [FORCE], DROP VIEW v [CASCADE CONSTRAINTS]
template <class T>
T* MakeDrop(Parser& p, TSourceToken* drop, TSourceToken* kind, TLz_Node* name, TSourceToken* option = nullptr,
            TSourceToken* secondWord = nullptr) {
  T* statement = MakeElement<T>(p, drop, kind, option, secondWord);
  statement->DroppedName = As<TLz_Attr>(name);
  statement->DropOption = option != nullptr;
  return statement;
}
/// TRUNCATE TABLE t [IMMEDIATE]
TLz_TruncateTable* MakeTruncate(Parser& p, TSourceToken* truncate, TSourceToken* table, TLz_Node* name,
                                TSourceToken* immediate = nullptr);

}  // namespace vorantis::actions
