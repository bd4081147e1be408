// Half of a block or a branch: an IF without its END IF, and an END IF without its IF.
#pragma once

#include <set>

#include "core/token.h"

namespace vorantis {

/// The words of a routine that open, part or close what has no other end.
std::set<const TSourceToken*> FindUnpaired(TSourceTokenList::Range tokens);

}  // namespace vorantis
