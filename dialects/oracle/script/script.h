// From the tokens of a script to its statements.
#pragma once

#include "driver/parserfactory.h"

namespace vorantis::oracle {

/// The tokens that can end a statement, and the words that FixOracleTokens looks at.
const TokenCodes& LandmarkCodes();
/// Gives words that the grammar must tell apart by their neighbours codes of their own; passwords keep their case.
void FixOracleTokens(TCustomVorantisParser& component, const TokenLandmarks& landmarks);
/// Cuts where the scanner has found that statements and commands end. A "/" line belongs to none.
void SplitOracleStatements(TCustomVorantisParser& component);

/// The statement that begins with the token; nullptr when none does.
std::unique_ptr<TCustomSqlStatement> NewOracleStatement(const TSourceToken& first, TDbVendor vendor);

}  // namespace vorantis::oracle
