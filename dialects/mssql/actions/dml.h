// Actions of INSERT, UPDATE, DELETE and MERGE.
#pragma once

#include <type_traits>

#include "dialects/mssql/actions/from.h"

namespace vorantis::mssql_grammar {

// --- Targets ---------------------------------------------------------------------------------------------------------

/// table (columns), as the target of an INSERT.
TLz_TableRef* AddColumns(TLz_Node* table, TSourceToken* open, TLz_List* columns, TSourceToken* close);
/// table WITH (hints) alias
TLz_TableRef* AddAliasAfterHints(TLz_Node* table, TLz_Node* alias);
/// column ASC, column DESC
TLz_Attr* AddDirection(TLz_Node* column, TSourceToken* direction);

// --- INSERT, UPDATE, DELETE ------------------------------------------------------------------------------------------

TLz_InsertStmt* MakeInsert(Parser& p, TSourceToken* insert, TLz_Node* top, TSourceToken* into, TLz_Node* target,
                           TLz_Node* output, TLz_Node* source, TLz_Node* returning);
/// Sets the one field that says what is inserted; the words are own tokens.
template <class V, class... Tokens>
TLzinsert_rest* MakeInsertSource(Parser& p, V TLzinsert_rest::*field, std::type_identity_t<V> value, Tokens*... words) {
  auto* source = MakeElement<TLzinsert_rest>(p, words...);
  source->*field = value;
  return source;
}
TLz_UpdateStmt* MakeUpdate(Parser& p, TSourceToken* update, TLz_Node* top, TLz_List* targets, TSourceToken* set,
                           TLz_List* assignments, TLz_Node* output, TLz_DummyNode* from, TLz_DummyNode* where,
                           TLz_Node* returning, TLz_Node* option);
TLz_DeleteStmt* MakeDelete(Parser& p, TSourceToken* word, TLz_Node* top, TSourceToken* fromToken, TLz_Node* target,
                           TLz_Node* output, TLz_DummyNode* from, TLz_DummyNode* where, TLz_Node* returning,
                           TLz_Node* option);

// --- OUTPUT, RETURNING -----------------------------------------------------------------------------------------------

_TMssqlOutputClauseSelectItem* MakeOutputItem(Parser& p, TLz_Node* value, TLz_Node* alias = nullptr);
/// OUTPUT items; also behind an OUTPUT .. INTO, whose clause it joins.
TMssqlOutputClause* AddOutput(TLz_Node* clause, TSourceToken* output, TLz_List* items);
TMssqlOutputClause* MakeOutputInto(Parser& p, TSourceToken* output, TLz_List* items, TSourceToken* into,
                                   TLz_Node* target, TSourceToken* open = nullptr, TLz_List* columns = nullptr,
                                   TSourceToken* close = nullptr);
TLzReturningClause* MakeReturning(Parser& p, TSourceToken* returning, TLz_List* values, TSourceToken* bulk,
                                  TSourceToken* collect, TSourceToken* into, TLz_List* targets);

// --- MERGE -----------------------------------------------------------------------------------------------------------

TLz_MergeStmt* MakeMerge(Parser& p, TSourceToken* merge, TLz_Node* top, TSourceToken* into, TLz_Node* target,
                         TSourceToken* usingToken, TLz_Node* source, TSourceToken* on, TLz_Node* condition,
                         TLz_List* whens, TLz_Node* output, TLz_Node* option);
/// WHEN [NOT] MATCHED [BY TARGET], [BY SOURCE]
_TMssqlMergeMatchClause* MakeMergeWhen(Parser& p, TSourceToken* when, TSourceToken* notToken, TSourceToken* matched,
                                       TSourceToken* by = nullptr, TSourceToken* target = nullptr,
                                       TSourceToken* source = nullptr);
/// [AND condition] THEN action
_TMssqlMergeMatchClause* AddAction(TLz_Node* clause, TSourceToken* andToken, TLz_Node* condition, TSourceToken* then,
                                   TLz_DummyNode* action);

}  // namespace vorantis::mssql_grammar
