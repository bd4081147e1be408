/*
 * Builds and extends the query nodes for DB2 clauses: ORDER BY, FETCH FIRST with its options,
 * VALUES, table samples and data change tables. The Make functions create nodes through the
 * parser, while OrderQuery and AddTail take an existing query, set clauses on it and pass it to
 * Extend last.
 */
#include "dialects/db2/actions/queries.h"

#include "nodes/dmlnodes.h"

namespace vorantis::db2 {

// --- Queries ---------------------------------------------------------------------------------------------------------

TLz_SelectStmt* OrderQuery(Parser& p, TLz_Node* query, TLz_DummyNode* clause) {
  TLz_SelectStmt* select = As<TLz_SelectStmt>(query);
  if (!select->OrderByClause) select = OuterQuery(p, select);
  AttachSelectOptions(select, clause, nullptr, nullptr);
  return Extend(select);
}

TLz_SelectStmt* AddTail(TLz_Node* query, TLz_Node* fetchFirst, TLz_List* options) {
  TLz_SelectStmt* select = As<TLz_SelectStmt>(query);
  select->SetClause(&QueryClauses::FetchFirstClause, fetchFirst);
  SetSelectOptions(select, options);
  return Extend(select);
}

TLz_SelectStmt* MakeValues(Parser& p, TSourceToken* values, TLz_List* rows, TSourceToken* into, TLz_List* variables) {
  auto* clause = p.Make<TLz_ValueClause>();
  clause->ValuesToken = values;
  clause->RowList = rows;
  clause->IntoToken = into;
  clause->IntoList = variables;
  auto* query = p.Make<TLz_SelectStmt>();
  // The VALUES clause is wrapped in a select node, so callers handle it like another query.
  query->SetClause(&QueryClauses::ValueClause, clause);
  return query;
}

TLz_SortGroupBy* MakeGivenOrder(Parser& p, TSourceToken* first, TSourceToken* second, TLz_Node* table) {
  auto* item = MakeElement<TLz_SortGroupBy>(p, first, second);
  // The table alone decides the kind: ORDER OF t stores t as SortExpr, while INPUT SEQUENCE passes
  // null and leaves SortExpr null.
  item->ItemKind = table ? siOrderOfTable : siInputSequence;
  item->SortExpr = table;
  return item;
}

// --- Tables ----------------------------------------------------------------------------------------------------------

TLz_TableSample* MakeSample(Parser& p, TLz_Node* percent, TLz_Node* seed) {
  auto* sample = p.Make<TLz_TableSample>();
  sample->SampleExpr = percent;
  sample->SecondExpr = seed;
  return sample;
}

TLz_DataChangeTableRef* MakeDataChange(Parser& p, TLz_Node* statement) {
  auto* change = p.Make<TLz_DataChangeTableRef>();
  // Whatever is neither an insert nor an update is recorded as chDelete, so a further statement
  // kind needs its own test here.
  change->ChangeKind = Is<TLz_InsertStmt>(statement) ? chInsert : Is<TLz_UpdateStmt>(statement) ? chUpdate : chDelete;
  change->ChangeStatement = statement;
  return change;
}

}  // namespace vorantis::db2
