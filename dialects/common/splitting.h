// What the splitters of all dialects have in common.
#pragma once

#include <functional>
#include <memory>

#include "driver/parserfactory.h"

namespace vorantis {

/// A set of landmarks: CodesOf({';', TC_GO})
constexpr TokenCodes CodesOf(std::initializer_list<int> members) {
  TokenCodes codes{};
  for (const int code : members) codes[code] = true;
  return codes;
}

/// With the words that end a plain statement where its ";" is missing: see Terminators.
constexpr TokenCodes WithStarts(TokenCodes codes) {
  for (const int code : {TC_BEGIN, TC_COMMIT, TC_CREATE, TC_DECLARE, TC_ROLLBACK}) codes[code] = true;
  return codes;
}

/// The statement that the dialect's commands have for the words from the token on, a query in parentheses, or what
/// follows the common table expressions of a WITH. nullptr for anything else.
std::unique_ptr<TCustomSqlStatement> NewCommonStatement(const TSourceToken& first, TDbVendor vendor);

/// The last token of the statement that begins with `first`, its terminator included. `statement` is nullptr when the
/// words begin none.
using FindEnd = std::function<const TSourceToken&(const TSourceToken& first, const TCustomSqlStatement* statement)>;
/// Cuts the script into statements. A ";" behind a terminator joins its statement, and the grammar does not see it; one
/// before the first statement belongs to none.
void SplitStatements(TCustomVorantisParser& component, const FindEnd& findEnd);

}  // namespace vorantis
