// What has to stand between two tokens, and what must not, for a scanner to find the same two again.
//
//   MustTouch        nothing may stand between them         10MB, tab_&suffix
//   StaysOnLine      no line break may                      SELECT a, go
//   NeedsSpace       a blank has to, or a line break        - -1, 1 .5
//   NeedsLineBreak   a line break has to: a blank joins     : name in Oracle, < = in SQL Server
//   NeedsItsLine     a line break has to, whatever is left  --note in MySQL, the "/" of Oracle
#pragma once

#include "core/text.h"
#include "core/token.h"

namespace vorantis {

bool IsOperatorCharacter(char16_t c);

/// Nothing stands between them in the source. Not so when somebody has put one of them into the list, or taken out what
/// stood there.
inline bool TouchInSource(const TSourceToken& before, const TSourceToken& token) {
  if (token.PosInList != before.PosInList + 1 || !token.OwnerList || before.OwnerList != token.OwnerList) return false;
  const std::u16string_view left = before.SavedText().empty() ? before.GetText() : before.SavedText();
  const std::u16string_view right = token.SavedText().empty() ? token.GetText() : token.SavedText();
  return left.data() + left.size() == right.data();
}

namespace detail {
/// The same where nobody has set a text either.
inline bool TouchUnchanged(const TSourceToken& before, const TSourceToken& token) {
  return before.GetText().data() + before.GetText().size() == token.GetText().data();
}
inline bool AreAtPunctuation(const TSourceToken& before, const TSourceToken& token) {
  constexpr uint64_t kOpens = 1ull << tkPeriod | 1ull << tkComma | 1ull << tkLeftParenthesis;
  constexpr uint64_t kCloses = 1ull << tkPeriod | 1ull << tkComma | 1ull << tkRightParenthesis;
  return (kOpens >> before.TokenKind | kCloses >> token.TokenKind) & 1;
}
/// As most pairs are: a.b, f(a, b). Nothing more needs to be asked about them.
inline bool TouchAtPunctuation(const TSourceToken& before, const TSourceToken& token) {
  return AreAtPunctuation(before, token) && TouchUnchanged(before, token);
}
bool NeedsSpace(const TSourceToken& before, const TSourceToken& token);
bool NeedsLineBreak(const TSourceToken& before, const TSourceToken& token);
bool MayBeOne(const TSourceToken& before, const TSourceToken& token);
/// The "&" of U&'\0141', which is no operator: it touches the literal, and what somebody puts in its place.
bool EndsPrefix(const TSourceToken& sign);
}  // namespace detail

/// Written together the two would scan as something else: `- -1`, `a / *b`, `1 .5`.
bool NeedsSpace(std::u16string_view before, std::u16string_view after);
/// The same for tokens: `==` is two that touch in the source, and may.
inline bool NeedsSpace(const TSourceToken& before, const TSourceToken& token) {
  return !detail::TouchAtPunctuation(before, token) && detail::NeedsSpace(before, token);
}

/// The "/" that sends the statement above it to Oracle.
bool IsSendingSlash(const TSourceToken* token);
/// With nothing but blanks between them the two would be one: `< =`, `: name` in Oracle, `X '1F'` in DB2.
bool JoinAcrossBlanks(std::u16string_view before, std::u16string_view after, TDbVendor vendor);
/// The same for tokens, which only a line break or a comment has kept apart in the source. A line for a client program
/// stays one, too, and a keyword below a dot is no part of the name.
inline bool NeedsLineBreak(const TSourceToken& before, const TSourceToken& token) {
  return !detail::TouchAtPunctuation(before, token) && detail::NeedsLineBreak(before, token);
}
/// The token is what it is only at the start of a line, or behind one that has its line to itself: MySQL's --note,
/// Oracle's "/".
bool NeedsItsLine(const TSourceToken& token);

/// A line break before the token would end something: SELECT a, go; in Oracle a "/" that has its line to itself.
bool StaysOnLine(const TSourceToken* before, const TSourceToken& token);

/// The two touch in the source, and the server or its client may know more than the scanner and read them as one:
/// 10MB, U&'\0141', tab_&suffix, a$(variable)b. Nothing may come between them. Without a token: any other text.
inline bool MustTouch(const TSourceToken& before, const TSourceToken* token) {
  if (!token || token->OwnerList != before.OwnerList) return detail::EndsPrefix(before);
  if (token->PosInList != before.PosInList + 1 || detail::AreAtPunctuation(before, *token)) return false;  // most pairs
  return TouchInSource(before, *token) && detail::MayBeOne(before, *token);
}

}  // namespace vorantis
