#pragma once

#include "driver/lzyacclib.h"

namespace vorantis {

/// The tables of Oracle's SQL grammar.
const TLzGrammar& OracleGrammar();

}  // namespace vorantis
