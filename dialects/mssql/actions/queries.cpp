#include "dialects/mssql/actions/queries.h"

namespace vorantis::mssql {

TLz_SelectStmt* AddCompute(TLz_Node* query, TLz_Node* clause) {
  As<TLz_SelectStmt>(query)->SetClause(&QueryClauses::ComputeClause, clause);
  return EndWith(query, clause);
}

TLz_SelectStmt* AddOption(TLz_Node* query, TLz_Node* clause) {
  As<TLz_SelectStmt>(query)->SetClause(&QueryClauses::MssqlOptionClause, As<TLz_MssqlOptionClause>(clause));
  return EndWith(query, clause);
}

}  // namespace vorantis::mssql
