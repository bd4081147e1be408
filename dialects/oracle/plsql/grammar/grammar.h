#pragma once

#include "driver/lzyacclib.h"

namespace vorantis {

/// The tables of the PL/SQL grammar.
const TLzGrammar& PlsqlGrammar();

}  // namespace vorantis
