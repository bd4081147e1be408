// PL/SQL's routines inside a package or another routine.
#pragma once

#include <vector>

#include "nodes/tokenspan.h"

namespace vorantis {

/// Those of a unit that has failed, each up to its END, as the lines tell. Whatever has failed in one costs the others
/// nothing when each is laid out by itself.
std::vector<TokenSpan> MembersOf(TokenSpan unit);

}  // namespace vorantis
