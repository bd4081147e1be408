// MySQL, as the driver sees it.
#pragma once

#include "driver/parserfactory.h"

namespace vorantis {

extern const SqlCmdTable MysqlCmds;
extern const PhraseTable MysqlPhrases;
extern const TLzDialect MysqlDialect;

}  // namespace vorantis
