// How scripts of MS Access and of MDX become statements.
#pragma once

#include "driver/parserfactory.h"

namespace vorantis::msaccess {

const TokenCodes& LandmarkCodes();
/// No ";" needs to stand between statements.
void Split(TCustomVorantisParser& component);
std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement);

}  // namespace vorantis::msaccess

namespace vorantis::mdx {

/// What no command begins is an expression.
std::unique_ptr<TCustomSqlStatement> NewStatement(const TSourceToken& first, TDbVendor vendor);
/// A statement ends at its ";", a SCOPE at the one behind its END SCOPE.
void Split(TCustomVorantisParser& component);
std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement);

}  // namespace vorantis::mdx
