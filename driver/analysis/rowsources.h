// SQL Server: what stands in a FROM list besides tables and queries.
#pragma once

#include "core/node.h"

namespace vorantis {

class _TMssqlTableHints;
class TLzTable;

/// NOLOCK, INDEX(i) ...: the first argument of what looks like a call tells that it is none.
bool IsTableHint(TLzItem argument);
/// Enters the indexes that hints name.
void AnalyzeTableHints(const _TMssqlTableHints& hints, TCustomSqlStatement* statement);

/// CONTAINSTABLE (docs, (title, body), 'x'): the columns belong to the table that is searched.
void AnalyzeFulltextTable(TLz_Node* source, TCustomSqlStatement* statement, TLzTable* table);
/// OPENROWSET ('provider', 'source', 'select ..'): the query is parsed for itself.
void ParseOpenRowsetQuery(TLz_Node* source, TCustomSqlStatement* statement);
/// Has the token of the query hold it formatted.
void FormatOpenRowsetQuery(TLz_Node* source);
/// PIVOT (SUM(amount) FOR year IN (..)): both columns belong to the table that is turned. So do those that UNPIVOT
/// lists.
void AnalyzePivot(TLz_Node* pivot, TCustomSqlStatement* statement, TLzTable* table);
/// COMPUTE SUM(a) BY b
void AnalyzeCompute(TLz_Node* clause, TCustomSqlStatement* statement);

}  // namespace vorantis
