#pragma once

#include "driver/lzyacclib.h"

namespace vorantis {

/// The tables of the DB2 grammar.
const TLzGrammar& Db2Grammar();

}  // namespace vorantis
