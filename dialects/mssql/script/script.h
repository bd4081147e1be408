// From the tokens of a script to its statements.
#pragma once

#include "driver/parserfactory.h"

namespace vorantis::mssql {

/// A line for the command-line client: :r C:\x.sql, !!dir. Elsewhere :list is a variable, as in VALUES (:list, :b).
bool IsCommandLine(std::u16string_view line);

/// The tokens that can begin or end a statement, or anything around it: one in ten.
const TokenCodes& LandmarkCodes();
/// Gives words that the grammar must tell apart by their neighbours codes of their own; marks where statements start.
void BuildTokens(TCustomVorantisParser& component, const TokenLandmarks& landmarks);
void Split(TCustomVorantisParser& component);

/// The statement that begins with the token; nullptr when none does.
std::unique_ptr<TCustomSqlStatement> NewStatement(const TSourceToken& first, TDbVendor vendor);
/// The same for the first one of a batch, which may be the mere call of a procedure.
std::unique_ptr<TCustomSqlStatement> NewFirstStatement(const TSourceToken& first, TDbVendor vendor);
/// The places of the tokens behind which a statement that has failed to parse should have ended.
std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement);

}  // namespace vorantis::mssql
