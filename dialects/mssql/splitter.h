// How a SQL Server script becomes statements.
#pragma once

#include <memory>

#include "core/token.h"
#include "driver/dialect.h"

namespace vorantis {

class TCustomSqlStatement;
class TCustomVorantisParser;

/// Gives words that the grammar must tell apart by their neighbours codes of their own; marks where statements start.
void BuildMssqlTokens(TSourceTokenList& tokens);
bool SplitMssqlStatements(TCustomVorantisParser& component, bool startsBatch);
TScriptCut FindMssqlCut(std::u16string_view script, size_t from, size_t to);

std::unique_ptr<TCustomSqlStatement> CreateMssqlStatement(StatementClass made, TDbVendor vendor);
/// The statement that begins with the token; nullptr when none does. The first one of a batch may be the mere call of a
/// procedure.
std::unique_ptr<TCustomSqlStatement> NewMssqlStatement(const TSourceToken& first, bool startsBatch, TDbVendor vendor);

}  // namespace vorantis
