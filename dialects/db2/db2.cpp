#include "dialects/db2/db2.h"

namespace vorantis {

constinit const TLzDialect Db2Dialect = {.Commands = &Db2Cmds};

}  // namespace vorantis
