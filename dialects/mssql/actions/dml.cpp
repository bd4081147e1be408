#include "dialects/mssql/actions/dml.h"

namespace vorantis::mssql_grammar {

// --- Targets ---------------------------------------------------------------------------------------------------------

TLz_TableRef* AddColumns(TLz_Node* node, TSourceToken* open, TLz_List* columns, TSourceToken* close) {
  auto* table = As<TLz_TableRef>(node);
  table->TargetColumns = Enclose(open, columns, close);
  return Extend(table);
}

TLz_TableRef* AddAliasAfterHints(TLz_Node* node, TLz_Node* alias) {
  auto* table = As<TLz_TableRef>(node);
  table->AliasClause = As<TLz_AliasClause>(alias);
  table->AliasAfterHints = 1;
  return Extend(table);
}

TLz_Attr* AddDirection(TLz_Node* node, TSourceToken* direction) {
  auto* column = As<TLz_Attr>(node);
  column->SetTrailingToken(direction);
  return Extend(column);
}

// --- INSERT, UPDATE, DELETE ------------------------------------------------------------------------------------------

TLz_InsertStmt* MakeInsert(Parser& p, TSourceToken* insert, TLz_Node* top, TSourceToken* into, TLz_Node* target,
                           TLz_Node* output, TLz_Node* source, TLz_Node* returning) {
  auto* statement = MakeElement<TLz_InsertStmt>(p, insert, into);
  statement->IntoPresent = into != nullptr;
  statement->TopClause = As<TLzTopClause>(top);
  statement->TargetTable = As<TLz_TableRef>(target);
  statement->OutputClause = As<TMssqlOutputClause>(output);
  statement->ValuesNode = As<TLzinsert_rest>(source);
  statement->ReturningClause = As<TLzReturningClause>(returning);
  return statement;
}

namespace {

void SetClauses(TLz_SearchedStmt* statement, TLz_Node* top, TLz_Node* output, TLz_DummyNode* from, TLz_DummyNode* where,
                TLz_Node* returning, TLz_Node* option) {
  statement->TopClause = As<TLzTopClause>(top);
  statement->OutputClause = As<TMssqlOutputClause>(output);
  statement->FromClause = from;
  statement->WhereClause = where;
  statement->ReturningClause = As<TLzReturningClause>(returning);
  statement->MssqlOptionClause = As<TLz_MssqlOptionClause>(option);
}

}  // namespace

TLz_UpdateStmt* MakeUpdate(Parser& p, TSourceToken* update, TLz_Node* top, TLz_List* targets, TSourceToken* set,
                           TLz_List* assignments, TLz_Node* output, TLz_DummyNode* from, TLz_DummyNode* where,
                           TLz_Node* returning, TLz_Node* option) {
  auto* statement = MakeElement<TLz_UpdateStmt>(p, update, set);
  statement->TargetList = targets;
  statement->SetList = assignments;
  SetClauses(statement, top, output, from, where, returning, option);
  return statement;
}

TLz_DeleteStmt* MakeDelete(Parser& p, TSourceToken* word, TLz_Node* top, TSourceToken* fromToken, TLz_Node* target,
                           TLz_Node* output, TLz_DummyNode* from, TLz_DummyNode* where, TLz_Node* returning,
                           TLz_Node* option) {
  auto* statement = p.Make<TLz_DeleteStmt>();
  statement->DeleteToken = word;
  statement->FromToken = fromToken;
  statement->TargetTable = As<TLz_TableRef>(target);
  SetClauses(statement, top, output, from, where, returning, option);
  return statement;
}

// --- OUTPUT, RETURNING -----------------------------------------------------------------------------------------------

_TMssqlOutputClauseSelectItem* MakeOutputItem(Parser& p, TLz_Node* value, TLz_Node* alias) {
  auto* item = p.Make<_TMssqlOutputClauseSelectItem>();
  item->Expression = value;
  item->AliasClause = alias;
  return item;
}

TMssqlOutputClause* AddOutput(TLz_Node* node, TSourceToken* output, TLz_List* items) {
  auto* clause = As<TMssqlOutputClause>(node);
  clause->OutputToken = output;
  clause->OutputList = items;
  return Extend(clause);
}

TMssqlOutputClause* MakeOutputInto(Parser& p, TSourceToken* output, TLz_List* items, TSourceToken* into,
                                   TLz_Node* target, TSourceToken* open, TLz_List* columns, TSourceToken* close) {
  auto* clause = p.Make<TMssqlOutputClause>();
  clause->OutputIntoToken = output;
  clause->OutputIntoList = items;
  clause->IntoToken = into;
  clause->IntoTarget = As<TLz_Attr>(target);
  clause->IntoLeftParen = open;
  clause->IntoColumnList = columns;
  clause->IntoRightParen = close;
  return clause;
}

TLzReturningClause* MakeReturning(Parser& p, TSourceToken* returning, TLz_List* values, TSourceToken* bulk,
                                  TSourceToken* collect, TSourceToken* into, TLz_List* targets) {
  auto* clause = p.Make<TLzReturningClause>();
  clause->IntoKind = bulk ? 2 : 1;
  clause->ReturningToken = returning;
  clause->ValueList = values;
  clause->BulkToken = bulk;
  clause->CollectToken = collect;
  clause->IntoToken = into;
  clause->IntoList = targets;
  return clause;
}

// --- MERGE -----------------------------------------------------------------------------------------------------------

TLz_MergeStmt* MakeMerge(Parser& p, TSourceToken* merge, TLz_Node* top, TSourceToken* into, TLz_Node* target,
                         TSourceToken* usingToken, TLz_Node* source, TSourceToken* on, TLz_Node* condition,
                         TLz_List* whens, TLz_Node* output, TLz_Node* option) {
  auto* statement = p.Make<TLz_MergeStmt>();
  statement->MergeToken = merge;
  statement->TopClause = As<TLzTopClause>(top);
  statement->IntoToken = into;
  statement->TargetTable = As<TLz_TableRef>(target);
  statement->UsingToken = usingToken;
  statement->SourceTable = source;
  statement->OnToken = on;
  statement->OnCondition = condition;
  statement->MssqlWhenList = whens;
  statement->OutputClause = As<TMssqlOutputClause>(output);
  statement->MssqlOptionClause = As<TLz_MssqlOptionClause>(option);
  return statement;
}

_TMssqlMergeMatchClause* MakeMergeWhen(Parser& p, TSourceToken* when, TSourceToken* notToken, TSourceToken* matched,
                                       TSourceToken* by, TSourceToken* target, TSourceToken* source) {
  auto* clause = p.Make<_TMssqlMergeMatchClause>();
  clause->WhenToken = when;
  clause->NotToken = notToken;
  clause->MatchedToken = matched;
  clause->ByToken = by;
  clause->TargetToken = target;
  clause->SourceToken = source;
  return clause;
}

_TMssqlMergeMatchClause* AddAction(TLz_Node* node, TSourceToken* andToken, TLz_Node* condition, TSourceToken* then,
                                   TLz_DummyNode* action) {
  auto* clause = As<_TMssqlMergeMatchClause>(node);
  clause->AndToken = andToken;
  clause->Condition = condition;
  clause->ThenToken = then;
  (clause->NotToken ? clause->NotMatchedAction : clause->MatchedAction) = action;
  return Extend(clause);
}

}  // namespace vorantis::mssql_grammar
