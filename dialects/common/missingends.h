// People format while they write. The statement at the cursor has no ";" yet, and the next is read as more of it: here
// is found where it ends.
#pragma once

#include <vector>

#include "dialects/common/statementstarts.h"
#include "driver/sqlstatement.h"

namespace vorantis {

/// The places of the tokens behind which a statement that nobody has read as a whole seems to lack its ";".
std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement);
/// The same for a dialect that has starts of its own.
std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement, StatementStarts& starts);

}  // namespace vorantis
