#include "dialects/mysql/mysql.h"

namespace vorantis {

constinit const TLzDialect MysqlDialect = {.Commands = &MysqlCmds};

}  // namespace vorantis
