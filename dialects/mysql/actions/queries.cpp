/*
 * Builds the nodes of MySQL queries and of its own forms of INSERT, UPDATE and DELETE. Shared
 * actions make the common node, and the functions here add what MySQL has besides: select options,
 * index hints, SET in an INSERT, several tables in a DELETE. A query gets its trailing ORDER BY,
 * LIMIT and lock later, through AddTail.
 */
#include "dialects/mysql/actions/queries.h"

namespace vorantis::mysql {

// --- Queries ---------------------------------------------------------------------------------------------------------

TLz_SelectStmt* MakeSelectBlock(Parser& p, TSourceToken* select, TLz_Node* distinct, TLz_Node* hints, TLz_List* items,
                                TLz_DummyNode* into, TLz_DummyNode* from, TLz_DummyNode* where,
                                TLz_DummyNode* groupHaving) {
  TLz_SelectStmt* query = MakeSelect(p, select, distinct, nullptr, items, into, from, where, groupHaving, nullptr);
  query->SetClause(&QueryClauses::MySQLSelectOptions, hints);
  // Both clauses come in fixed parameters, so only token positions tell where INTO stood: SELECT a
  // INTO @x FROM t gives false, SELECT a FROM t INTO @x gives true.
  query->IntoAtEnd = into && into->NodeToken(0)->PosInList > from->NodeToken(0)->PosInList;
  return query;
}

TLz_SelectStmt* AddTail(Parser& p, TLz_Node* query, TLz_DummyNode* orderBy, TLz_Node* limit, TLz_Node* lock) {
  auto* operand = As<TLz_SelectStmt>(query);
  // A clause that stands already, inside however many parentheses, is refused where it stands.
  TLz_SelectStmt* repeated = orderBy || lock ? operand : nullptr;
  // Goes inwards through LeftSelect while there is no set operator, that is, through parentheses
  // only. For (SELECT a FROM t ORDER BY a) ORDER BY b it stops at the query that has the first
  // ORDER BY. A UNION ends the search with null, since the clauses of its operands are their own.
  // A lone LIMIT never starts it.
  while (repeated && !(orderBy && repeated->OrderByClause) && !(lock && repeated->Clauses().ForUpdateClause)) {
    repeated = repeated->SetOperator == soNone ? repeated->LeftSelect : nullptr;
  }
  TLz_SelectStmt* outer = repeated ? repeated : OuterQuery(p, operand);
  // With a repeated clause `outer` is the query that has it already, so the second one is refused
  // here; otherwise it is the outermost query and the clauses are attached.
  AttachSelectOptions(outer, orderBy, lock, As<TLz_SelectLimitClause>(limit));
  return Extend(outer);
}

_TMySQLSelectHints* MakeSelectHints(Parser& p, TLz_List* words) {
  auto* hints = p.Make<_TMySQLSelectHints>();
  hints->HintList = words;
  return hints;
}

TLzGroupByItem* MakeGroupKey(Parser& p, TLz_Node* value, TLz_Node* alias, TSourceToken* direction) {
  TLzGroupByItem* item = MakeGroupItem(p, value);
  item->AliasClause = As<TLz_AliasClause>(alias);
  item->DirectionToken = direction;
  return item;
}

TLz_SelectLimitClause* MakeLimit(Parser& p, TSourceToken* limit, TSourceToken* count, TSourceToken* between,
                                 TSourceToken* offset) {
  // The separator decides which field it fills: "," goes to CommaToken, the word OFFSET to
  // OffsetKeyword. For LIMIT 10 there is none, and OffsetKeyword is set to null.
  auto* clause = p.Make<TLz_SelectLimitClause>();
  clause->LimitKeyword = limit;
  clause->CountToken = count;
  (between && between->TokenCode == ',' ? clause->CommaToken : clause->OffsetKeyword) = between;
  clause->OffsetToken = offset;
  return clause;
}

_TMySQLIndexHint* MakeIndexHint(Parser& p, TSourceToken* verb, TSourceToken* index, TLz_DummyNode* scope,
                                TSourceToken* open, TLz_List* names, TSourceToken* close) {
  // `scope` is the optional FOR part, as in USE INDEX FOR JOIN (a).
  auto* hint = p.Make<_TMySQLIndexHint>();
  hint->HintToken = verb;
  hint->IndexToken = index;
  hint->ForClause = scope;
  hint->LeftParenToken = open;
  hint->IndexList = names;
  hint->RightParenToken = close;
  return hint;
}

TLz_TableRef* AddIndexHints(TLz_TableRef* table, TLz_List* hints) {
  table->SetClause(&TableClauses::IndexHintList, hints);
  return table;
}

// --- INSERT, UPDATE, DELETE ------------------------------------------------------------------------------------------

TLzinsert_rest* MakeInsertAssignments(Parser& p, TSourceToken* set, TLz_List* assignments) {
  // The member pointer tells MakeInsertSource which field receives the list, here SetList and not
  // a list of values.
  TLzinsert_rest* source = MakeInsertSource(p, &TLzinsert_rest::SetList, assignments);
  source->SetToken = set;
  return source;
}

TLz_DeleteStmt* MakeDeleteFrom(Parser& p, TSourceToken* word, TSourceToken* from, TLz_List* targets,
                               TSourceToken* usingToken, TLz_List* sources, TLz_DummyNode* where) {
  // MakeDelete gets only what this form has in common with the plain one. Targets and sources are
  // lists here and are filled in afterwards.
  TLz_DeleteStmt* statement = MakeDelete(p, word, from, nullptr, nullptr, where, nullptr);
  statement->TargetList = targets;
  statement->UsingToken = usingToken;
  statement->SourceList = sources;
  return statement;
}

// Takes the base type, so that UPDATE and DELETE can both use it.
TLz_SearchedStmt* AddOrderLimit(TLz_SearchedStmt* statement, TLz_DummyNode* orderBy, TLz_Node* limit) {
  statement->OrderByClause = orderBy;
  statement->LimitClause = As<TLz_SelectLimitClause>(limit);
  return statement;
}

}  // namespace vorantis::mysql
