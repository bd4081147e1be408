// Actions of queries and of the tables in them.
#pragma once

#include "dialects/common/actions/from.h"
#include "dialects/common/actions/queries.h"
#include "dialects/db2/actions/basics.h"

namespace vorantis::db2 {

// --- Queries ---------------------------------------------------------------------------------------------------------

/// The query that a WITH before it belongs to: one that has a WITH already becomes the nested query of a new one.
TLz_Node* WithoutCtes(Parser& p, TLz_Node* query);
/// query ORDER BY ..; a second ORDER BY ends the parse.
TLz_SelectStmt* OrderQuery(Parser& p, TLz_Node* query, TLz_DummyNode* clause);
/// FETCH FIRST and the options behind it; either may be missing.
TLz_SelectStmt* AddTail(TLz_Node* query, TLz_Node* fetchFirst, TLz_List* options);
/// left UNION [ALL] right, and likewise INTERSECT and EXCEPT.
TLz_SelectStmt* Combine(Parser& p, TLz_Node* left, TSourceToken* word, TSourceToken* all, TLz_Node* right);
/// VALUES rows [INTO variables], as a query.
TLz_SelectStmt* MakeValues(Parser& p, TSourceToken* values, TLz_List* rows, TSourceToken* into = nullptr,
                           TLz_List* variables = nullptr);
/// ORDER OF table; INPUT SEQUENCE, which has none.
TLz_SortGroupBy* MakeGivenOrder(Parser& p, TSourceToken* first, TSourceToken* second, TLz_Node* table);

// --- Tables ----------------------------------------------------------------------------------------------------------

/// TABLE (query), TABLE (call), ONLY (name), OUTER (name)
TLz_TableRef* MakeWrappedTable(Parser& p, TSourceToken* word, TSourceToken* open, TLz_Node* source, TSourceToken* close,
                               TLz_Node* alias);
/// FINAL TABLE (statement)
TLz_DataChangeTableRef* MakeDataChange(Parser& p, TLz_Node* statement);

}  // namespace vorantis::db2
