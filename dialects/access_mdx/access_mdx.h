// MS Access and MDX, as the driver sees them.
#pragma once

#include "driver/parserfactory.h"

namespace vorantis {

extern const SqlCmdTable AccessCmds;
extern const TLzDialect AccessDialect;
extern const SqlCmdTable MdxCmds;
extern const TLzDialect MdxDialect;

}  // namespace vorantis
