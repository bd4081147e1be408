/*
 * Adds Oracle's clauses to queries that are already parsed, and makes the INTO and CONNECT BY
 * clauses themselves. The query functions change a node in place and return it, though
 * AddOrderAndLock may first move to another query. A hierarchy begins with MakeConnectBy, since
 * AddStartWith relies on its CONNECT token.
 */
#include "dialects/oracle/actions/queries.h"

namespace vorantis::oracle {

TLz_SelectStmt* AddOrderAndLock(Parser& p, TLz_Node* node, TLz_DummyNode* orderBy, TLz_Node* lock) {
  auto* query = As<TLz_SelectStmt>(node);
  // Checked on the query as given, before OuterQuery may exchange it. If it already has an ORDER
  // BY and another one comes, or likewise a lock, the new clause goes to this very node.
  const bool isSecond = (orderBy && query->OrderByClause) || (lock && query->Clauses().ForUpdateClause);
  if (!isSecond) query = OuterQuery(p, query);
  AttachSelectOptions(query, orderBy, lock, nullptr);
  return Extend(query);
}

TLz_SelectStmt* AddRestriction(TLz_Node* node, TLz_Node* restriction) {
  auto* query = As<TLz_SelectStmt>(node);
  query->SetClause(&QueryClauses::SubqueryRestriction, restriction);
  return query;
}

TLz_SelectStmt* AddHierarchyAndModel(TLz_SelectStmt* query, TLz_Node* hierarchy, TLz_Node* model) {
  query->SetClause(&QueryClauses::HierarchicalClause, As<TLz_hierarchial_query_clause>(hierarchy));
  query->SetClause(&QueryClauses::ModelClause, model);
  return query;
}

TLz_DummyNode* MakeInto(Parser& p, TLz_List* targets, TSourceToken* bulk, TSourceToken* collect, TSourceToken* into) {
  // BULK alone decides the kind.
  return WithKind(bulk ? inBulkCollect : inInto, MakeClause(p, targets, bulk, collect, into));
}

TLz_hierarchial_query_clause* MakeConnectBy(Parser& p, TSourceToken* connect, TSourceToken* by, TSourceToken* nocycle,
                                            TLz_Node* condition) {
  auto* clause = p.Make<TLz_hierarchial_query_clause>();
  clause->ConnectKeyword = connect;
  clause->ByKeyword = by;
  clause->NocycleKeyword = nocycle;
  clause->ConnectByCondition = condition;
  return clause;
}

TLz_hierarchial_query_clause* AddStartWith(TLz_hierarchial_query_clause* clause, TSourceToken* start,
                                           TSourceToken* with, TLz_Node* condition) {
  // START WITH may stand on either side of CONNECT BY, and the token positions record which: START
  // at 10 and CONNECT at 14 give true.
  clause->StartWithFirst = start->PosInList < clause->ConnectKeyword->PosInList;
  clause->StartKeyword = start;
  clause->WithKeyword = with;
  clause->StartWithCondition = condition;
  return clause;
}

}  // namespace vorantis::oracle
