// Half of a block or a branch: an IF without its END IF, and an END IF without its IF.
#pragma once

#include <set>

#include "core/token.h"

namespace vorantis {

/// The IF of END IF. Where there is none, END closes a block or a CASE.
const TSourceToken* KindOfEnd(const TSourceToken& end);
/// The words of a routine that open, part or close what has no other end.
std::set<const TSourceToken*> FindUnpaired(TSourceTokenList::Range tokens);

}  // namespace vorantis
