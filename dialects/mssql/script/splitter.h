// How a SQL Server script becomes statements.
#pragma once

#include <memory>
#include <vector>

#include "core/token.h"
#include "driver/parserfactory.h"

namespace vorantis {

class TCustomSqlStatement;
class TCustomVorantisParser;

/// The tokens that can begin or end a statement, or anything around it: one in ten.
const TokenCodes& MssqlLandmarkCodes();
/// Gives words that the grammar must tell apart by their neighbours codes of their own; marks where statements start.
void BuildMssqlTokens(const std::vector<TSourceToken*>& landmarks);
void SplitMssqlStatements(TCustomVorantisParser& component);

std::unique_ptr<TCustomSqlStatement> CreateMssqlStatement(StatementClass made, TDbVendor vendor);
/// The statement that begins with the token; nullptr when none does. The first one of a batch may be the mere call of a
/// procedure.
std::unique_ptr<TCustomSqlStatement> NewMssqlStatement(const TSourceToken& first, bool startsBatch, TDbVendor vendor);

}  // namespace vorantis
