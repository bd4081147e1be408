// Actions of INSERT, UPDATE, DELETE and MERGE.
#pragma once

#include "dialects/common/actions/dml.h"
#include "dialects/db2/actions/queries.h"
#include "statements/mergeclauses.h"

namespace vorantis::db2 {

/// A table that is the first part of a rule, and spans no more than its name.
TLz_TableRef* MakeTarget(Parser& p, TLz_Node* name);
TLzinsert_rest* MakeQuerySource(Parser& p, TLz_Node* query);
/// INCLUDE (columns)
TLz_IncludeColumns* MakeInclude(Parser& p, TLz_List* columns);
/// INCLUDE (columns) and WITH UR; either may be missing.
TLz_DmlStmt* AddIncludeIsolation(TLz_DmlStmt* statement, TLz_Node* include, TLz_Node* isolation);
/// The values that a DELETE gives its included columns.
TLz_DeleteStmt* AddAssignments(TLz_DeleteStmt* statement, TLz_List* assignments);

/// WHEN .. WHEN .. [ELSE IGNORE]
TLz_MergeStmt* AddWhens(TLz_MergeStmt* statement, TLz_List* whens, TLz_DummyNode* elseIgnore);
/// The action is a holder or a SIGNAL.
TLz_Db2MergeWhenClauseItem* MakeMergeWhen(Parser& p, TSourceToken* when, TLz_DummyNode* condition, TSourceToken* then,
                                          TLz_Node* action);
/// Gives the words of an action their lists: none for DELETE, the assignments of UPDATE, columns and values of INSERT.
TLz_DummyNode* AsMergeAction(TLz_DummyNode* words, TLz_List* items = nullptr, TLz_List* values = nullptr);

}  // namespace vorantis::db2
