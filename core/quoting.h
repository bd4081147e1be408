// Where the literals, quoted names and comments of a dialect end, for those who have text and no tokens: where its
// scanner ends them.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/lzbasetype.h"
#include "core/text.h"

namespace vorantis {

struct QuotedText {
  size_t Length = 0;  ///< 0: there is none
  enum Kind { kLiteral, kName, kComment } Is = kLiteral;
};

/// The literal, quoted name or comment with which the text begins. One that is never closed takes all of it.
QuotedText QuotedAtStart(std::u16string_view text, TDbVendor dialect);
/// A word, a sign, a literal or a quoted name.
struct TextPiece {
  std::u16string_view text;
  int depth;           ///< of the parentheses around it; one of them stands outside of itself
  bool isBehindBlank;  ///< or behind a comment, or the first one
};
std::vector<TextPiece> PiecesOf(std::u16string_view text, TDbVendor dialect);
/// a = 1 -- why: what follows the text on its line would be gone.
bool EndsInLineComment(std::u16string_view text, TDbVendor dialect);
/// It is a quoted text or comment that nothing closes.
bool TakesWhatFollows(std::u16string_view quoted, TDbVendor dialect);
/// The character begins one, or a line comment, also in the middle of a word.
bool OpensQuote(char16_t c, TDbVendor dialect);

/// MySQL's /*! .. */ and /*M! .. */, which hold SQL.
bool IsRunByServer(std::u16string_view comment, TDbVendor dialect);
/// The SQL with these line ends, but for those in literals and quoted names, which are data.
std::u16string WithLineEnds(std::u16string_view sql, TDbVendor dialect, std::u16string_view lineEnd = LineBreak);

}  // namespace vorantis
