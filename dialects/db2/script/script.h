// From the tokens of a script to its statements.
#pragma once

#include "driver/parserfactory.h"

namespace vorantis::db2 {

const TokenCodes& LandmarkCodes();
/// Tells apart what the grammar cannot with one token of lookahead.
void BuildTokens(TCustomVorantisParser& component, const TokenLandmarks& landmarks);

/// The delimiter ends every statement, a ";" one that is not inside a routine.
void Split(TCustomVorantisParser& component);
std::unique_ptr<TCustomSqlStatement> NewStatement(const TSourceToken& first, TDbVendor vendor);

}  // namespace vorantis::db2
