/*
 * Builds the nodes of INSERT, UPDATE, DELETE and MERGE from clauses that the grammar has already
 * reduced. Most functions only move their arguments to the fields of a new node, and a clause that
 * was not written stays null. UPDATE and DELETE share SetClauses for FROM, WHERE and RETURNING.
 * AddColumns and AddDirection add to a node that exists already and extend its span over the new
 * tokens.
 */
#include "dialects/common/actions/dml.h"

namespace vorantis::actions {

TLz_TableRef* AddColumns(TLz_Node* node, TSourceToken* open, TLz_List* columns, TSourceToken* close) {
  auto* table = As<TLz_TableRef>(node);
  table->TargetColumns = Enclose(open, columns, close);
  return Extend(table);
}

TLz_Attr* AddDirection(TLz_Node* node, TSourceToken* direction) {
  auto* column = As<TLz_Attr>(node);
  column->SetTrailingToken(direction);
  return Extend(column);
}

TLz_InsertStmt* MakeInsert(Parser& p, TSourceToken* insert, TSourceToken* into, TLz_Node* target, TLz_Node* source,
                           TLz_Node* returning) {
  auto* statement = MakeElement<TLz_InsertStmt>(p, insert, into);
  // INSERT INTO t gives true, INSERT t false.
  statement->IntoPresent = into != nullptr;
  statement->TargetTable = As<TLz_TableRef>(target);
  statement->ValuesNode = As<TLzinsert_rest>(source);
  statement->ReturningClause = As<TLzReturningClause>(returning);
  return statement;
}

void SetClauses(TLz_SearchedStmt* statement, TLz_DummyNode* from, TLz_DummyNode* where, TLz_Node* returning) {
  statement->FromClause = from;
  statement->WhereClause = where;
  statement->ReturningClause = As<TLzReturningClause>(returning);
}

TLz_UpdateStmt* MakeUpdate(Parser& p, TSourceToken* update, TLz_List* targets, TSourceToken* set, TLz_List* assignments,
                           TLz_DummyNode* from, TLz_DummyNode* where, TLz_Node* returning) {
  auto* statement = MakeElement<TLz_UpdateStmt>(p, update, set);
  statement->TargetList = targets;
  // UPDATE t SET .. has t in both TargetList and TargetTable. With several targets TargetTable
  // stays unset, so code that needs all of them has to go through the list. The list itself must
  // exist.
  if (targets->Count() == 1) statement->TargetTable = AsIf<TLz_TableRef>(targets->Items(0).node());
  statement->SetList = assignments;
  SetClauses(statement, from, where, returning);
  return statement;
}

// There can be two FROMs. In DELETE FROM t FROM a, the first is fromToken and only a word, while
// the second begins the clause that names further sources.
TLz_DeleteStmt* MakeDelete(Parser& p, TSourceToken* word, TSourceToken* fromToken, TLz_Node* target,
                           TLz_DummyNode* from, TLz_DummyNode* where, TLz_Node* returning) {
  auto* statement = p.Make<TLz_DeleteStmt>();
  statement->DeleteToken = word;
  statement->FromToken = fromToken;
  statement->TargetTable = As<TLz_TableRef>(target);
  SetClauses(statement, from, where, returning);
  return statement;
}

TLzReturningClause* MakeReturning(Parser& p, TSourceToken* returning, TLz_List* values, TSourceToken* bulk,
                                  TSourceToken* collect, TSourceToken* into, TLz_List* targets) {
  auto* clause = p.Make<TLzReturningClause>();
  // BULK alone decides: RETURNING id BULK COLLECT INTO ids gives inBulkCollect, anything else
  // inInto. The kind is inInto even if into is null, so it does not tell whether INTO was written.
  clause->IntoKind = bulk ? inBulkCollect : inInto;
  clause->ReturningToken = returning;
  clause->ValueList = values;
  clause->BulkToken = bulk;
  clause->CollectToken = collect;
  clause->IntoToken = into;
  clause->IntoList = targets;
  return clause;
}

TLz_MergeStmt* MakeMerge(Parser& p, TSourceToken* merge, TSourceToken* into, TLz_Node* target, TSourceToken* usingToken,
                         TLz_Node* source, TSourceToken* on, TLz_Node* condition) {
  auto* statement = p.Make<TLz_MergeStmt>();
  statement->MergeToken = merge;
  statement->IntoToken = into;
  statement->TargetTable = As<TLz_TableRef>(target);
  statement->UsingToken = usingToken;
  // Kept as a plain node, while the target has to be a TLz_TableRef.
  statement->SourceTable = source;
  statement->OnToken = on;
  statement->OnCondition = condition;
  return statement;
}

}  // namespace vorantis::actions
