// SQL Server, as the driver sees it.
#pragma once

#include "driver/parserfactory.h"

namespace vorantis {

extern const SqlCmdTable MssqlCmds;
extern const PhraseTable MssqlPhrases;
extern const TLzDialect MssqlDialect;

}  // namespace vorantis
