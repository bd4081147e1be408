// SQL Server, and generic scripts, which are read as SQL Server's.
#pragma once

#include "driver/parserfactory.h"

namespace vorantis {

extern const TLzDialect MssqlDialect;

}  // namespace vorantis
