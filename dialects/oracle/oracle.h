// Oracle, as the driver sees it.
#pragma once

#include "driver/parserfactory.h"

namespace vorantis {

extern const SqlCmdTable OracleCmds;
extern const PhraseTable OraclePhrases;
extern const TLzDialect OracleDialect;

}  // namespace vorantis
