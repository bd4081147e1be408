// Shared actions of queries.
#pragma once

#include "dialects/common/actions/basics.h"

namespace vorantis::actions {

/// WITH before a query, an INSERT, UPDATE, DELETE or MERGE.
TLz_Node* AddWith(TSourceToken* prefix, TSourceToken* with, TLz_List* items, TLz_Node* statement);
/// The query that a WITH before it belongs to: one that has a WITH already becomes the nested query of a new one.
TLz_Node* WithoutCtes(Parser& p, TLz_Node* query);
TLz_Common_table_expression* MakeCte(Parser& p, TLz_Node* name, TLz_List* columns, TSourceToken* as, TLz_Node* query);
TLz_SelectStmt* AddParens(TSourceToken* open, TLz_Node* query, TSourceToken* close);
/// The query that a clause behind it belongs to. One in parentheses that has outer clauses already, or the same clause
/// within them, becomes the nested query of a new one: ((SELECT a FROM t) ORDER BY a) OPTION (FAST 1).
TLz_SelectStmt* OuterQuery(Parser& p, TLz_Node* query);
/// The clause ends the query, once there is one.
TLz_SelectStmt* EndWith(TLz_Node* query, TLz_Node* clause);
TLz_SelectStmt* AddOrderBy(TLz_Node* query, TLz_DummyNode* clause);
TLz_SelectStmt* AddFor(TLz_Node* query, TLz_Node* clause);
TLz_SelectStmt* MakeSetOperation(Parser& p, TLzSetOperator type, TLz_Node* left, TSourceToken* word, TSourceToken* all,
                                 TLz_Node* right);
/// The same where the words tell the type: INTERSECT ALL is another one than INTERSECT [DISTINCT].
TLz_SelectStmt* Combine(Parser& p, TLz_Node* left, TSourceToken* word, TSourceToken* quantifier, TLz_Node* right);
TLz_SelectStmt* MakeSelect(Parser& p, TSourceToken* select, TLz_Node* distinct, TLz_Node* top, TLz_List* items,
                           TLz_DummyNode* into, TLz_DummyNode* from, TLz_DummyNode* where, TLz_DummyNode* groupHaving,
                           TLz_DummyNode* orderBy);
TLz_SelectDistinct* MakeDistinct(Parser& p, TLzDistinctKind kind, TLz_List* on, TSourceToken* word,
                                 TSourceToken* onToken = nullptr);
TLzTopClause* MakeTop(Parser& p, TSourceToken* open, TLz_Node* value, TSourceToken* close);
TLzTopClause* AddTopWords(TLz_Node* top, TSourceToken* word, TSourceToken* percent, TSourceToken* with,
                          TSourceToken* ties);
TLz_SortGroupBy* MakeSortItem(Parser& p, TLz_Node* key, TSourceToken* direction, TSourceToken* op,
                              TLz_DummyNode* nulls);
TLzGroupByItem* MakeGroupItem(Parser& p, TLz_Node* value);
TLzCustomExpression* MakeGroupingSets(Parser& p, TSourceToken* grouping, TSourceToken* sets, TLz_Node* elements);
TLz_ResTarget* MakeSelectItem(Parser& p, TLz_Node* value, TLz_Node* alias);
TLz_RowValueExpressionListNode* MakeValuesRow(Parser& p, TSourceToken* open, TLz_List* values, TSourceToken* close);
template <class... Tokens>
TLz_for_update_clause* MakeForUpdate(Parser& p, TLzLockKind kind, TLz_List* columns, TLz_DummyNode* wait,
                                     Tokens*... words) {
  auto* clause = MakeElement<TLz_for_update_clause>(p, words...);
  clause->UpdateKind = kind;
  clause->ColumnList = columns;
  clause->WaitOption = wait;
  return clause;
}
TLz_DummyNode* MakeWait(Parser& p, TSourceToken* word, TSourceToken* seconds = nullptr);

}  // namespace vorantis::actions
