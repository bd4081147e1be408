// Actions of FROM items.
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

}  // namespace vorantis::mssql
