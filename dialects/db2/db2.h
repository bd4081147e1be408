// DB2, as the driver sees it.
#pragma once

#include "driver/parserfactory.h"

namespace vorantis {

extern const SqlCmdTable Db2Cmds;
extern const PhraseTable Db2Phrases;
extern const TLzDialect Db2Dialect;

}  // namespace vorantis
