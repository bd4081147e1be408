// Parts of a script that are laid out by themselves, so that what has failed costs nothing beside it.
#pragma once

#include <string>

#include "driver/sqlstatement.h"

namespace vorantis {

/// What fails in a part may hold a part in its turn, but not for ever.
inline constexpr int kDeepestPart = 10;

/// What a text that is formatted is to the script around it.
struct ScriptPart {
  enum Kind : uint8_t {
    kNone,  ///< it is all of the script
    kString,
    kStatements,
  };
  Kind kind = kNone;
  int depth = 0;  ///< in how many parts of others it stands

  bool IsPart() const { return kind == kStatements; }
};

/// What the fallback formatter makes of a statement of the dialect, whose parse has failed at that place of its text.
/// Defined in tools/.
std::u16string FormatUnparsedSql(std::u16string_view sql, TDbVendor vendor, size_t failedAt);

/// The part of a statement as a script. `depth`: in how many others it stands.
std::u16string FormatPart(std::u16string_view sql, TCustomSqlStatement& whole, int depth);

/// A unit of PL/SQL up to the token, as if its conditional compilation were comments. Empty when it has none.
std::u16string FormatWithoutDirectives(TCustomSqlStatement& unit, const TSourceToken& last, int depth);

/// A routine up to the token, of which some statements and heads have failed: all but these come out as if nothing were
/// wrong with it. Empty when nobody can tell them apart.
std::u16string FormatRoutine(TCustomSqlStatement& routine, const TSourceToken& last, int depth);

}  // namespace vorantis
