#pragma once

#include "driver/lzyacclib.h"

namespace vorantis {

/// The tables of the SQL Server grammar.
const TLzGrammar& MssqlGrammar();

}  // namespace vorantis
