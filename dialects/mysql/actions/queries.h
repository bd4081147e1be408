// Actions of queries, and of INSERT, UPDATE and DELETE.
#pragma once

#include "dialects/common/actions/dml.h"
#include "dialects/common/actions/from.h"
#include "dialects/common/actions/queries.h"
#include "dialects/mysql/elements/clauses.h"

namespace vorantis::mysql {

using namespace actions;

// --- Queries ---------------------------------------------------------------------------------------------------------

/// INTO may stand before FROM, or last.
TLz_SelectStmt* MakeSelectBlock(Parser& p, TSourceToken* select, TLz_Node* distinct, TLz_Node* hints, TLz_List* items,
                                TLz_DummyNode* into = nullptr, TLz_DummyNode* from = nullptr,
                                TLz_DummyNode* where = nullptr, TLz_DummyNode* groupHaving = nullptr);
/// What follows a query; it stays outside the parentheses that the query has. A second ORDER BY or lock throws.
TLz_SelectStmt* AddTail(Parser& p, TLz_Node* query, TLz_DummyNode* orderBy, TLz_Node* limit, TLz_Node* lock);

_TMySQLSelectHints* MakeSelectHints(Parser& p, TLz_List* words);
TLzGroupByItem* MakeGroupKey(Parser& p, TLz_Node* value, TLz_Node* alias, TSourceToken* direction);
/// Between count and offset stands "," or OFFSET.
TLz_SelectLimitClause* MakeLimit(Parser& p, TSourceToken* limit, TSourceToken* count, TSourceToken* between = nullptr,
                                 TSourceToken* offset = nullptr);
_TMySQLIndexHint* MakeIndexHint(Parser& p, TSourceToken* verb, TSourceToken* index, TLz_DummyNode* scope,
                                TSourceToken* open, TLz_List* names, TSourceToken* close);
TLz_TableRef* AddIndexHints(TLz_TableRef* table, TLz_List* hints);

// --- INSERT, UPDATE, DELETE ------------------------------------------------------------------------------------------

/// INSERT t SET a = 1
TLzinsert_rest* MakeInsertAssignments(Parser& p, TSourceToken* set, TLz_List* assignments);
/// The sources are the tables through which the rows of the targets are found.
TLz_DeleteStmt* MakeDeleteFrom(Parser& p, TSourceToken* word, TSourceToken* from, TLz_List* targets,
                               TSourceToken* usingToken, TLz_List* sources, TLz_DummyNode* where);
TLz_SearchedStmt* AddOrderLimit(TLz_SearchedStmt* statement, TLz_DummyNode* orderBy, TLz_Node* limit);

}  // namespace vorantis::mysql
