// Parts of a script that are laid out by themselves, so that what has failed costs nothing beside it.
#pragma once

#include <string>

#include "driver/sqlstatement.h"

namespace vorantis {

/// What fails in a part may hold a part in its turn, but not for ever.
inline constexpr int kDeepestPart = 10;

/// The part of a statement as a script. `depth`: in how many others it stands.
std::u16string FormatPart(std::u16string_view sql, TCustomSqlStatement& whole, int depth);

/// A routine up to the token, of which some simple statements have failed: all but these come out as if nothing were
/// wrong with it. Empty when more is wrong.
std::u16string FormatRoutine(TCustomSqlStatement& routine, const TSourceToken& last, int depth);

}  // namespace vorantis
