// Where a routine that somebody is writing lacks a ";".
#pragma once

#include <vector>

#include "dialects/common/statementstarts.h"
#include "driver/sqlstatement.h"

namespace vorantis {

/// The places of the tokens behind which one is missing.
std::vector<int> FindEndsOfRoutine(const TCustomSqlStatement& routine, StatementStarts& starts);

}  // namespace vorantis
