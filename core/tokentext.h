// Upper and lower case as the format options ask.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "core/token.h"

namespace vorantis {

/// 0 upper, 1 lower, 2 first letter upper and the rest lower, 3 unchanged, 4 capital per word: words end at the
/// WordSeparator of GlobalFmtOpt or are found in its word list.
std::u16string ConvertCase(std::u16string_view text, uint8_t option);

/// A name or a keyword; of the quoted names only MySQL's `a b`.
inline bool IsPlainWord(const TSourceToken& token) {
  return token.TokenKind == tkIdentifier || token.TokenKind == tkKeyword;
}
/// Two letters of the word have changed places, or one is missing. `word` is in small letters.
bool IsMistyped(std::u16string_view text, std::u16string_view word);
/// A word that the grammar has taken as a keyword, reserved or not.
bool IsKeywordInPlace(const TSourceToken& token);
/// scan: is one token.
bool IsLabel(const TSourceToken& token);
/// A caller has set another text than was scanned, not only in another case.
bool HasNewText(const TSourceToken& token);
/// An operand has to follow: behind a comma, an operator, AND, WHERE.
bool DemandsOperand(int tokenCode);
/// The sign of dbo.Key, SCHEMA::Audit and root@Local: a word that touches it is no keyword, whatever the statement.
bool LeadsToName(const TSourceToken& sign);
/// Such a word. In FROM dbo. WHERE the name is still to be typed.
bool GoesOnWithName(const TSourceToken& token);

/// The token's text by the options for keywords, functions and identifiers.
std::u16string CasedText(const TSourceToken& token);
/// The same into memory that has room for the text: no option changes its length.
void CopyCasedText(const TSourceToken& token, char16_t* to);
void ApplyTokenCase(TSourceToken& token);

}  // namespace vorantis
