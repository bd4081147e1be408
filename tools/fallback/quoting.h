// Where the literals, quoted names and comments of a dialect end: where its scanner ends them.
#pragma once

#include <string_view>

#include "tools/fallback/tokentable.h"

namespace vorantis::fallback {

/// A token at the start of a text.
struct Piece {
  size_t Length = 0;  ///< 0: there is none
  Kind Is = Kind::Edge;
};

/// The literal, quoted name or block comment with which the text begins. One that is never closed takes all of it.
Piece QuotedPiece(std::u16string_view text, TDbVendor dialect);
/// The character begins one, or a line comment, also in the middle of a word.
bool OpensQuote(char16_t c, TDbVendor dialect);

}  // namespace vorantis::fallback
