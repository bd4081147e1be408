// Actions of queries.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

// --- Queries ---------------------------------------------------------------------------------------------------------

TLz_SelectStmt* AddCompute(TLz_Node* query, TLz_Node* clause);
TLz_SelectStmt* AddOption(TLz_Node* query, TLz_Node* clause);
/// OPTION (hints)
TLz_MssqlOptionClause* MakeOption(Parser& p, TSourceToken* option, TLz_List* hints, TSourceToken* close);
/// OPTIMIZE FOR (@a = 1, @b UNKNOWN)
TLz_DummyNode* MakeOptimizeFor(Parser& p, TSourceToken* optimize, TSourceToken* forToken, TSourceToken* open,
                               TLz_List* variables, TSourceToken* close);

/// OFFSET offset ROWS [FETCH NEXT fetch ROWS ONLY]
template <class... Tokens>
TLz_OffsetFetchClause* MakeOffset(Parser& p, TLz_Node* offset, TLz_Node* fetch, Tokens*... words) {
  auto* clause = MakeElement<TLz_OffsetFetchClause>(p, words...);
  clause->OffsetValue = offset;
  clause->FetchValue = fetch;
  return clause;
}

}  // namespace vorantis::mssql
