// Shared actions of INSERT, UPDATE, DELETE and MERGE. They take the clauses that most dialects have; each adds its own.
#pragma once

#include <type_traits>

#include "dialects/common/actions/basics.h"

namespace vorantis::actions {

/// table (columns), as the target of an INSERT.
TLz_TableRef* AddColumns(TLz_Node* table, TSourceToken* open, TLz_List* columns, TSourceToken* close);
/// column ASC, column DESC
TLz_Attr* AddDirection(TLz_Node* column, TSourceToken* direction);
TLz_InsertStmt* MakeInsert(Parser& p, TSourceToken* insert, TSourceToken* into, TLz_Node* target, TLz_Node* source,
                           TLz_Node* returning);
/// Sets the one field that says what is inserted; the words are own tokens.
template <class V, class... Tokens>
TLzinsert_rest* MakeInsertSource(Parser& p, V TLzinsert_rest::*field, std::type_identity_t<V> value, Tokens*... words) {
  auto* source = MakeElement<TLzinsert_rest>(p, words...);
  source->*field = value;
  return source;
}
void SetClauses(TLz_SearchedStmt* statement, TLz_DummyNode* from, TLz_DummyNode* where, TLz_Node* returning);
TLz_UpdateStmt* MakeUpdate(Parser& p, TSourceToken* update, TLz_List* targets, TSourceToken* set, TLz_List* assignments,
                           TLz_DummyNode* from, TLz_DummyNode* where, TLz_Node* returning);
TLz_DeleteStmt* MakeDelete(Parser& p, TSourceToken* word, TSourceToken* fromToken, TLz_Node* target,
                           TLz_DummyNode* from, TLz_DummyNode* where, TLz_Node* returning);
TLzReturningClause* MakeReturning(Parser& p, TSourceToken* returning, TLz_List* values, TSourceToken* bulk,
                                  TSourceToken* collect, TSourceToken* into, TLz_List* targets);
TLz_MergeStmt* MakeMerge(Parser& p, TSourceToken* merge, TSourceToken* into, TLz_Node* target, TSourceToken* usingToken,
                         TLz_Node* source, TSourceToken* on, TLz_Node* condition);

}  // namespace vorantis::actions
