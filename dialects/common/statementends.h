// Where statements end in scripts that give each a terminator, although the ";" inside a routine end nothing.
#pragma once

#include "core/token.h"

namespace vorantis {

/// A delimiter ends every statement. Which ";" does, the dialect tells by the first words.
enum class Ending : uint8_t {
  kSemicolon,  ///< the first
  kCounted,    ///< the first outside BEGIN .. END, IF .. END IF and their like
  kDelimiter,  ///< none
};

/// The terminator of the statement that begins with the token, or the last solid token of the script. `isCommand` knows
/// the lines for the client program: a routine that is still open ends with the ";" before one.
const TSourceToken& EndOfStatement(const TSourceToken& first, Ending ending,
                                   bool (*isCommand)(const TSourceToken& first) = nullptr);

}  // namespace vorantis
