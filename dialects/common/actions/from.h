// Shared actions of FROM items and joins.
#pragma once

#include "dialects/common/actions/basics.h"

namespace vorantis::actions {

TLz_TableRef* MakeTableRef(Parser& p, TLz_Node* source, TLz_Node* alias = nullptr);
/// TABLE (query), TABLE (call), ONLY (name), OUTER (name); without a word (MERGE ..)
TLz_TableRef* MakeWrappedTable(Parser& p, TSourceToken* word, TSourceToken* open, TLz_Node* source, TSourceToken* close,
                               TLz_Node* alias = nullptr);
TLz_AliasClause* MakeAlias(Parser& p, TSourceToken* as, TSourceToken* name, TLz_List* columns = nullptr);
TLz_TableRef* AddSample(TLz_Node* table, TLz_Node* sample);
TLz_TableRef* AddPivot(TLz_Node* table, TLz_Node* pivot);
/// table [alias] (expressions)
TLz_TableRef* AddParenList(TLz_TableRef* table, TLz_List* list);
/// (t)
TLz_TableRef* EncloseTable(TSourceToken* open, TLz_Node* table, TSourceToken* close);
/// The kind of a join with a condition, from the first of its words.
TLzRawJoinKind JoinKindOf(const TSourceToken* word);
TLz_JoinExpr* MakeJoin(Parser& p, TLzRawJoinKind kind, TLz_Node* left, TLz_Node* right,
                       TLz_Node* qualification = nullptr);
/// (join) [alias]
TLz_JoinExpr* EncloseJoin(Parser& p, TSourceToken* open, TLz_Node* join, TSourceToken* close,
                          TLz_Node* alias = nullptr);
TLz_JoinQual* MakeOn(Parser& p, TSourceToken* on, TLz_Node* condition);
TLz_JoinQual* MakeUsing(Parser& p, TSourceToken* usingToken, TLz_List* columns);

}  // namespace vorantis::actions
