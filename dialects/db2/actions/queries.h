// Actions of queries and of the tables in them.
#pragma once

#include "dialects/common/actions/from.h"
#include "dialects/common/actions/queries.h"

namespace vorantis::db2 {

using namespace actions;

// --- Queries ---------------------------------------------------------------------------------------------------------

/// query ORDER BY ..; a second ORDER BY ends the parse.
TLz_SelectStmt* OrderQuery(Parser& p, TLz_Node* query, TLz_DummyNode* clause);
/// FETCH FIRST and the options behind it; either may be missing.
TLz_SelectStmt* AddTail(TLz_Node* query, TLz_Node* fetchFirst, TLz_List* options);
/// VALUES rows [INTO variables], as a query.
TLz_SelectStmt* MakeValues(Parser& p, TSourceToken* values, TLz_List* rows, TSourceToken* into = nullptr,
                           TLz_List* variables = nullptr);
/// ORDER OF table; INPUT SEQUENCE, which has none.
TLz_SortGroupBy* MakeGivenOrder(Parser& p, TSourceToken* first, TSourceToken* second, TLz_Node* table);

// --- Tables ----------------------------------------------------------------------------------------------------------

/// TABLESAMPLE SYSTEM (percent) [REPEATABLE (seed)]
TLz_TableSample* MakeSample(Parser& p, TLz_Node* percent, TLz_Node* seed);
/// FINAL TABLE (statement)
TLz_DataChangeTableRef* MakeDataChange(Parser& p, TLz_Node* statement);

}  // namespace vorantis::db2
