// Actions of FROM items, FOR and COMPUTE.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

// --- Tables ----------------------------------------------------------------------------------------------------------

/// table [WITH] (hints)
TLz_TableRef* AddHints(TLz_Node* table, TSourceToken* with, TSourceToken* open, TLz_List* hints, TSourceToken* close);
TLz_TableValueConstructor* MakeRows(Parser& p, TSourceToken* open, TSourceToken* values, TLz_List* rows,
                                    TSourceToken* close);
_TMssqlTableHintItem* MakeHint(Parser& p, TSourceToken* word);
/// INDEX = i, INDEX i
_TMssqlTableHintItem* MakeIndexHint(Parser& p, TSourceToken* index, TSourceToken* equals, TSourceToken* value);
/// INDEX (i, ..)
_TMssqlTableHintItem* MakeIndexHint(Parser& p, TSourceToken* index, TSourceToken* open, TLz_List* indexes,
                                    TSourceToken* close);

// --- PIVOT -----------------------------------------------------------------------------------------------------------

TLz_MssqlPivotTable* MakePivotTable(Parser& p, TSourceToken* word, TLz_Node* clause, TLz_Node* alias);
/// The value is a call in PIVOT, a column in UNPIVOT.
TLz_MssqlPivotClause* MakePivotClause(Parser& p, TSourceToken* open, TLz_Node* value, TSourceToken* forToken,
                                      TLz_Node* column, TSourceToken* in, TLz_List* items, TSourceToken* close);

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
