// Actions of Oracle's INSERT and MERGE.
#pragma once

#include "dialects/common/actions/dml.h"
#include "statements/mergeclauses.h"
#include "statements/multitableinsert.h"

namespace vorantis::oracle {

using namespace actions;

// --- INSERT ----------------------------------------------------------------------------------------------------------

/// VALUES f(x), VALUES record
TLzinsert_rest* MakeRecordSource(TLzCustomParser& p, TSourceToken* values, TLz_Node* record);
TLz_InsertStmt* AddErrorLog(TLz_InsertStmt* statement, TLz_Node* clause);
/// INSERT ALL items query; INSERT [ALL | FIRST] branches [ELSE items] query
TLz_InsertStmt* MakeMultiInsert(TLzCustomParser& p, TSourceToken* insert, TSourceToken* kind, TLz_List* branches,
                                TSourceToken* elseToken, TLz_List* items, TLz_Node* query);
TLz_InsertCondition* MakeInsertCondition(TLzCustomParser& p, TSourceToken* when, TLz_Node* condition,
                                         TSourceToken* then, TLz_List* items);
TLz_InsertIntoValue* MakeInsertInto(TLzCustomParser& p, TSourceToken* into, TLz_Node* target, TLz_Node* values);

// --- MERGE -----------------------------------------------------------------------------------------------------------

/// The WHEN clauses as they follow each other; the second may be missing.
TLz_MergeStmt* AddMergeClauses(TLz_Node* merge, TLz_Node* first, TLz_Node* second);
TMergeMatchClause* MakeMatchClause(TLzCustomParser& p, TSourceToken* when, TSourceToken* notToken,
                                   TSourceToken* matched, TSourceToken* then, TLz_Node* action);
/// `where` and `deletion` hold their words and their condition.
TMergeUpdateClause* MakeMergeUpdate(TLzCustomParser& p, TSourceToken* update, TSourceToken* set, TLz_List* items,
                                    TLz_DummyNode* where, TLz_DummyNode* deletion);
TMergeInsertClause* MakeMergeInsert(TLzCustomParser& p, TSourceToken* insert, TSourceToken* columnsOpen,
                                    TLz_List* columns, TSourceToken* columnsClose, TSourceToken* word,
                                    TSourceToken* valuesOpen, TLz_List* values, TSourceToken* valuesClose,
                                    TLz_DummyNode* where);

}  // namespace vorantis::oracle
