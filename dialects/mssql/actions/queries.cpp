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

TLz_MssqlOptionClause* MakeOption(Parser& p, TSourceToken* option, TLz_List* hints, TSourceToken* close) {
  auto* clause = MakeSpan<TLz_MssqlOptionClause>(p, option, close);
  clause->HintList = hints;
  return clause;
}

TLz_DummyNode* MakeOptimizeFor(Parser& p, TSourceToken* optimize, TSourceToken* forToken, TSourceToken* open,
                               TLz_List* variables, TSourceToken* close) {
  TLz_DummyNode* hint = MakeSlots(p, optimize, forToken, open, close);
  hint->IntValue1 = TLz_MssqlOptionClause::kOptimizeFor;
  hint->Node5 = variables;
  return hint;
}

}  // namespace vorantis::mssql
