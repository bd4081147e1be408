// Text helpers. SQL text is UTF-16, and case is ignored one UTF-16 unit for one, so that lengths stay.
#pragma once

#include <algorithm>
#include <array>
#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>

#include "core/lzbasetype.h"

namespace vorantis {

class TTntStringList;

inline constexpr std::u16string_view LineBreak = u"\r\n";

/// What is no valid text becomes U+FFFD, in both directions.
std::string ToUtf8(std::u16string_view text);
std::u16string FromUtf8(std::string_view text);
/// The first n characters in the system's 8-bit code page, with "?" for what it lacks.
std::string LeftAnsi(std::u16string_view text, size_t n);

constexpr bool IsBlank(char16_t c) { return c == u' ' || c == u'\t' || c == u'\f'; }
/// U+00A0 and its like, which scripts bring along from web pages and documents.
constexpr bool IsWideBlank(char16_t c) {
  return c == 0xA0 || c == 0x85 || c == 0x3000 || (c >= 0x2000 && c <= 0x200B) || c == 0x2028 || c == 0x2029 ||
         c == 0x202F || c == 0x2060 || c == 0xFEFF;
}
constexpr bool IsAnyBlank(char16_t c) { return IsBlank(c) || IsWideBlank(c); }
/// Letters, digits, _ # $ @ and beyond ASCII all but blanks: two of them side by side would be one word.
constexpr bool IsWordChar(char16_t c) {
  if (c >= 0x80) return !IsWideBlank(c);
  return (c >= u'a' && c <= u'z') || (c >= u'@' && c <= u'Z') || (c >= u'0' && c <= u'9') || c == u'_' || c == u'#' ||
         c == u'$';
}
constexpr bool IsDigit(char16_t c) { return c >= u'0' && c <= u'9'; }
/// Of ASCII.
constexpr bool IsLetter(char16_t c) { return (c | 32) >= u'a' && (c | 32) <= u'z'; }
constexpr bool IsLineBreakChar(char16_t c) { return c == u'\r' || c == u'\n'; }
/// -- or /*
constexpr bool OpensComment(const char16_t* at) {
  return (at[0] == u'-' && at[1] == u'-') || (at[0] == u'/' && at[1] == u'*');
}
/// The test has to fail for U+0000.
template <class Test>
const char16_t* SkipWhile(const char16_t* at, const Test& test) {
  while (test(*at)) ++at;
  return at;
}
bool IsCurrencySign(char16_t c);
/// What joins the parts of a name, as a dot does.
constexpr bool IsDoubleColon(std::u16string_view text) {
  return text.size() == 2 && text[0] == u':' && text[1] == u':';
}

namespace detail {  // beyond ASCII
char16_t UpperCase(char16_t c);
char16_t LowerCase(char16_t c);
char16_t FoldCase(char16_t c);
}  // namespace detail

/// A letter beyond ASCII never becomes an ASCII one (U+0131 no I), since that would make another name of it.
inline char16_t ToUpperCase(char16_t c) {
  return c >= 0x80 ? detail::UpperCase(c) : c >= u'a' && c <= u'z' ? c - 32 : c;
}
inline char16_t ToLowerCase(char16_t c) {
  return c >= 0x80 ? detail::LowerCase(c) : c >= u'A' && c <= u'Z' ? c + 32 : c;
}
std::u16string ToUpperCase(std::u16string_view text);
std::u16string ToLowerCase(std::u16string_view text);

namespace detail {
/// Order of the ASCII characters when case is ignored: "_" stands right before the digits.
inline constexpr auto kCaseOrder = [] {
  std::array<uint8_t, 128> order{};
  for (int c = 0; c < 128; ++c) {
    const int upper = c >= 'a' && c <= 'z' ? c - 32 : c;
    order[c] = static_cast<uint8_t>(upper == '_' ? '0' : upper >= '0' && upper < '_' ? upper + 1 : upper);
  }
  return order;
}();

constexpr int CaseOrder(char16_t c) { return c < 128 ? kCaseOrder[c] : FoldCase(c); }
}  // namespace detail

/// < 0, 0, > 0 ignoring case, the same on every machine: "_" before digits before letters, a prefix first. Tables that
/// are searched with it can check their order at compile time.
constexpr int CompareTextInvariant(std::u16string_view a, std::u16string_view b) {
  const size_t n = std::min(a.size(), b.size());
  for (size_t i = 0; i < n; ++i) {
    if (a[i] == b[i]) continue;
    if (const int difference = detail::CaseOrder(a[i]) - detail::CaseOrder(b[i])) return difference;
  }
  return a.size() == b.size() ? 0 : a.size() < b.size() ? -1 : 1;
}
constexpr int CompareTextIgnoreCase(std::u16string_view a, std::u16string_view b) { return CompareTextInvariant(a, b); }
/// For what is sorted and searched in that order.
constexpr bool ComesBefore(std::u16string_view a, std::u16string_view b) { return CompareTextInvariant(a, b) < 0; }
constexpr bool SameTextIgnoreCase(std::u16string_view a, std::u16string_view b) {
  return a.size() == b.size() && CompareTextInvariant(a, b) == 0;
}
/// Whether the text is one of the words, in any case.
template <class Words = std::initializer_list<std::u16string_view>>
constexpr bool IsAnyOf(std::u16string_view text, const Words& words) {
  return std::ranges::any_of(words, [text](std::u16string_view word) { return SameTextIgnoreCase(text, word); });
}
/// As if neither text held blanks, tabs and line breaks.
bool SameTextIgnoreWhitespace(std::u16string_view a, std::u16string_view b);
/// False for an empty suffix.
bool EndsWithIgnoreCase(std::u16string_view suffix, std::u16string_view text);

// These give a part of their argument: a view that lives as long as it.

/// Without blanks and control characters at both ends.
std::u16string_view Trim(std::u16string_view text);
/// The first of several words with a blank or another separator between them. It is taken off the text.
constexpr std::u16string_view TakeWord(std::u16string_view& words, char16_t separator = u' ') {
  const std::u16string_view word = words.substr(0, words.find(separator));
  words.remove_prefix(std::min(word.size() + 1, words.size()));
  return word;
}
/// Without blanks, tabs and line breaks at the end.
std::u16string_view TrimRight(std::u16string_view text);
/// Without blanks and tabs at the end; line breaks stay.
std::u16string_view TrimRightSpaces(std::u16string_view text);
/// "name" and [name] without the quotes, also when several pairs enclose it.
std::u16string_view UnquoteIdentifier(std::u16string_view text);

/// Blanks up to the column, with UseTabs of GlobalFmtOpt as tabs and the rest blanks. They begin like those of the line
/// `above`.
void AppendIndent(std::u16string& text, int columns, std::u16string_view above = {});
/// Ends the last line, unless the text is empty or ends in a line break already; blanks behind that one are removed.
std::u16string EnsureLineBreak(std::u16string text);
/// Every line ends in CR LF.
std::u16string WithLineBreaks(std::u16string_view text);
/// Moves every line after the first n columns to the right. What stands inside literals and quoted names is data and
/// stays as it is; blanks at line ends go; UseTabs of GlobalFmtOpt holds.
std::u16string IndentLines(std::u16string_view text, int n, TDbVendor vendor = DbVGeneric,
                           std::u16string_view above = {});
/// The other way; the text as it is when a line does not stand that far in.
std::u16string OutdentLines(std::u16string_view text, int n, TDbVendor vendor);
/// Indents without regard to literals, for SQL that is itself held in a string.
std::u16string IndentAllLines(std::u16string_view text, int n);
/// Number of characters after the last line break.
int LastLineLength(std::u16string_view text);
/// Number of line feeds among the line breaks and blanks at the end.
int CountTrailingLineFeeds(std::u16string_view text);

/// Filled with blanks on the right, else on the left.
std::u16string PadToWidth(int width, std::u16string_view text, bool padRight);
/// One blank between the texts, none at the start of a line.
std::u16string JoinWithSpace(std::u16string a, std::u16string_view b);
enum TReplaceFlags { rfReplaceAll = 1, rfIgnoreCase = 2 };  // to be added up
std::u16string ReplaceString(std::u16string_view text, std::u16string_view old, std::u16string_view with, int flags,
                             bool wholeWord = false);
/// Fills the list with the pieces between separators; empty ones only with keepEmpty, and never an empty last one.
void SplitString(std::u16string_view text, std::u16string_view separator, TTntStringList& list, bool keepEmpty);
/// For text and attribute values. Characters that XML does not allow are left out.
std::u16string EscapeXml(std::u16string_view text);

}  // namespace vorantis
