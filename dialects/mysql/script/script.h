// From the tokens of a script to its statements.
#pragma once

#include "driver/parserfactory.h"

namespace vorantis::mysql {

/// The tokens that BuildTokens looks at.
const TokenCodes& LandmarkCodes();
/// Tells names from keywords where their neighbours say which they are.
void BuildTokens(TCustomVorantisParser& component, const TokenLandmarks& landmarks);
/// nullptr when no statement begins with the token. A DELIMITER line is one of type sstUnknown.
std::unique_ptr<TCustomSqlStatement> NewStatement(const TSourceToken& first, TDbVendor vendor);
void Split(TCustomVorantisParser& component);

}  // namespace vorantis::mysql
