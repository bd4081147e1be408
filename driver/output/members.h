// PL/SQL's routines inside a package or another routine.
#pragma once

#include <vector>

#include "nodes/tokenspan.h"

namespace vorantis {

/// FUNCTION f, POCEDURE p, MAP MEMBER FUNCTION f. `first` starts a line.
bool BeginsMember(const TSourceToken& first);

/// Those of a unit that has failed, each up to its END, as the lines tell. Whatever has failed in one costs the others
/// nothing when each is laid out by itself. Of a method, whose head can stand only in a type, it is the body.
std::vector<TokenSpan> MembersOf(TokenSpan unit);

}  // namespace vorantis
