// Actions of queries.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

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

// --- FOR and COMPUTE -------------------------------------------------------------------------------------------------

_TMssqlForClause* MakeForBrowse(Parser& p, TSourceToken* forToken, TSourceToken* browse);
_TMssqlForClause* MakeForXml(Parser& p, TSourceToken* forToken, TSourceToken* xml, TLz_Node* mode);
/// RAW, AUTO, EXPLICIT or PATH, whose field the caller names, and the name of the elements.
_TMssqlForXmlClause* MakeXmlMode(Parser& p, TSourceToken* _TMssqlForXmlClause::*field, TSourceToken* word,
                                 TSourceToken* open = nullptr, TSourceToken* name = nullptr,
                                 TSourceToken* close = nullptr);
_TMssqlForXmlClause* AddDirectives(TLz_Node* mode, TLz_List* directives);
TLz_MssqlComputeClause* MakeComputeClause(Parser& p, TLz_List* items);
TLz_MssqlCompute* MakeCompute(Parser& p, TSourceToken* compute, TLz_List* aggregates, TSourceToken* by = nullptr,
                              TLz_List* groups = nullptr);

}  // namespace vorantis::mssql
