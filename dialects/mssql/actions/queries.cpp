/*
 * Builds the clauses that close a query: COMPUTE, OPTION and FOR. The Make actions create a
 * clause, and AddCompute and AddOption hang it on a query that already exists. Both then pass the
 * clause to EndWith, as the query now reaches to its end.
 */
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
  // The four tokens go through MakeSlots and the variables into Node5. IntValue1 marks the helper
  // node as OPTIMIZE FOR, since its type alone does not say which hint it is.
  TLz_DummyNode* hint = MakeSlots(p, optimize, forToken, open, close);
  hint->IntValue1 = TLz_MssqlOptionClause::kOptimizeFor;
  hint->Node5 = variables;
  return hint;
}

// --- FOR and COMPUTE -------------------------------------------------------------------------------------------------

_TMssqlForClause* MakeForBrowse(Parser& p, TSourceToken* forToken, TSourceToken* browse) {
  auto* clause = p.Make<_TMssqlForClause>();
  clause->ForToken = forToken;
  clause->BrowseToken = browse;
  return clause;
}

// Shares its node type with FOR BROWSE; the one sets XmlToken and ForXmlClause, the other
// BrowseToken.
_TMssqlForClause* MakeForXml(Parser& p, TSourceToken* forToken, TSourceToken* xml, TLz_Node* mode) {
  auto* clause = p.Make<_TMssqlForClause>();
  clause->ForToken = forToken;
  clause->XmlToken = xml;
  clause->ForXmlClause = As<_TMssqlForXmlClause>(mode);
  return clause;
}

// The word is stored through the member pointer, so one action serves every mode. For PATH ('row')
// the name and both parentheses are set, for plain PATH they are null.
_TMssqlForXmlClause* MakeXmlMode(Parser& p, TSourceToken* _TMssqlForXmlClause::*field, TSourceToken* word,
                                 TSourceToken* open, TSourceToken* name, TSourceToken* close) {
  auto* mode = p.Make<_TMssqlForXmlClause>();
  mode->*field = word;
  mode->LeftParen = open;
  mode->ElementNameToken = name;
  mode->RightParen = close;
  return mode;
}

_TMssqlForXmlClause* AddDirectives(TLz_Node* node, TLz_List* directives) {
  auto* mode = As<_TMssqlForXmlClause>(node);
  mode->DirectiveList = directives;
  // The directives stand behind the mode, so its range is widened once they are in.
  return Extend(mode);
}

TLz_MssqlComputeClause* MakeComputeClause(Parser& p, TLz_List* items) {
  auto* clause = p.Make<TLz_MssqlComputeClause>();
  clause->ComputeList = items;
  return clause;
}

// Without BY both by and groups are null.
TLz_MssqlCompute* MakeCompute(Parser& p, TSourceToken* compute, TLz_List* aggregates, TSourceToken* by,
                              TLz_List* groups) {
  auto* clause = MakeElement<TLz_MssqlCompute>(p, compute, by);
  clause->AggregateList = aggregates;
  clause->ByList = groups;
  return clause;
}

}  // namespace vorantis::mssql
