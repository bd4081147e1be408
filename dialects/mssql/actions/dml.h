// Actions of INSERT, UPDATE, DELETE and MERGE.
#pragma once

#include <type_traits>

#include "dialects/mssql/actions/from.h"

namespace vorantis::mssql {

// --- Targets ---------------------------------------------------------------------------------------------------------

/// table WITH (hints) alias
TLz_TableRef* AddAliasAfterHints(TLz_Node* table, TLz_Node* alias);

// --- INSERT, UPDATE, DELETE ------------------------------------------------------------------------------------------

/// What SQL Server adds to them. An INSERT has no OPTION clause.
template <class Statement>
Statement* AddTopOutputOption(Statement* statement, TLz_Node* top, TLz_Node* output, TLz_Node* option = nullptr) {
  statement->TopClause = As<TLzTopClause>(top);
  statement->OutputClause = As<TMssqlOutputClause>(output);
  if constexpr (!std::is_same_v<Statement, TLz_InsertStmt>)
    statement->MssqlOptionClause = As<TLz_MssqlOptionClause>(option);
  return statement;
}

// --- OUTPUT, RETURNING -----------------------------------------------------------------------------------------------

_TMssqlOutputClauseSelectItem* MakeOutputItem(Parser& p, TLz_Node* value, TLz_Node* alias = nullptr);
/// OUTPUT items; also behind an OUTPUT .. INTO, whose clause it joins.
TMssqlOutputClause* AddOutput(TLz_Node* clause, TSourceToken* output, TLz_List* items);
TMssqlOutputClause* MakeOutputInto(Parser& p, TSourceToken* output, TLz_List* items, TSourceToken* into,
                                   TLz_Node* target, TSourceToken* open = nullptr, TLz_List* columns = nullptr,
                                   TSourceToken* close = nullptr);

// --- MERGE -----------------------------------------------------------------------------------------------------------

TLz_MergeStmt* AddWhens(TLz_MergeStmt* merge, TLz_List* whens);
/// WHEN [NOT] MATCHED [BY TARGET], [BY SOURCE]
_TMssqlMergeMatchClause* MakeMergeWhen(Parser& p, TSourceToken* when, TSourceToken* notToken, TSourceToken* matched,
                                       TSourceToken* by = nullptr, TSourceToken* target = nullptr,
                                       TSourceToken* source = nullptr);
/// [AND condition] THEN action
_TMssqlMergeMatchClause* AddAction(TLz_Node* clause, TSourceToken* andToken, TLz_Node* condition, TSourceToken* then,
                                   TLz_DummyNode* action);

}  // namespace vorantis::mssql
