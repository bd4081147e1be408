#include "dialects/oracle/oracle.h"

namespace vorantis {

constinit const TLzDialect OracleDialect = {.Commands = &OracleCmds};

}  // namespace vorantis
