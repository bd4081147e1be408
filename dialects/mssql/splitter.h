// How a SQL Server script becomes statements.
#pragma once

#include <memory>

#include "core/token.h"
#include "driver/lzdbcmds.h"

namespace vorantis {

class TCustomSqlStatement;
class TCustomVorantisParser;

/// Gives words that the grammar must tell apart by their neighbours codes of their own; marks where statements start.
void BuildMssqlTokens(TSourceTokenList& tokens);
void SplitMssqlStatements(TCustomVorantisParser& component);

std::unique_ptr<TCustomSqlStatement> CreateMssqlStatement(StatementClass made, TDbVendor vendor);
/// The statement that begins with the token; nullptr when none does. The first one of a batch may be the mere call of a
/// procedure.
std::unique_ptr<TCustomSqlStatement> NewMssqlStatement(const TSourceToken& first, bool startsBatch, TDbVendor vendor);

}  // namespace vorantis
