/*
 * Implements the text helpers that are too long for inlining or need Unicode tables: conversion,
 * case, comparison, trimming, replacing, splitting, escaping and line ends. They keep no state
 * between calls. The trimming functions only narrow a view, while those that change characters
 * build a new string. Nearly all work goes by single UTF-16 units; EscapeXml is the one that looks
 * at surrogate pairs.
 */
#include "core/text.h"

#include <unicode/uchar.h>

#include <cstring>

#include "core/lzfmtopt.h"
#include "core/textfile.h"
#include "core/tntstringlist.h"

namespace vorantis {
namespace {

/// Where the character stands, or the end. No other search is as fast as memchr.
const char16_t* Find(const char16_t* at, const char16_t* end, char c) {
  for (; at != end; ++at) {
    // memchr compares bytes, so a search for CR (0x0D) also stops at U+0D05. The division leads
    // back to the start of the unit that was hit; if that is another character, the search goes on
    // one unit later.
    const void* byte = std::memchr(at, c, (end - at) * sizeof(char16_t));
    if (!byte) return end;
    at += (static_cast<const char*>(byte) - reinterpret_cast<const char*>(at)) / sizeof(char16_t);
    if (*at == c) break;  // not half of another one
  }
  return at;
}

/// A case mapping stays beyond ASCII and within one UTF-16 unit, or does not happen.
char16_t Mapped(char16_t c, UChar32 mapped) { return mapped >= 0x80 && mapped <= 0xFFFF ? char16_t(mapped) : c; }

template <class Map>
std::u16string Transform(std::u16string_view text, Map map) {
  std::u16string result(text);
  for (char16_t& c : result) c = map(c);
  return result;
}

}  // namespace

std::string ToUtf8(std::u16string_view text) { return EncodeText(text, TTextCharset::Utf8); }
std::u16string FromUtf8(std::string_view text) { return DecodeText(text, TTextCharset::Utf8); }
// The cut comes before the encoding, so n counts UTF-16 units and not bytes.
std::string LeftAnsi(std::u16string_view text, size_t n) { return EncodeText(text.substr(0, n), TTextCharset::Ansi); }

char16_t detail::UpperCase(char16_t c) { return Mapped(c, u_toupper(c)); }
char16_t detail::LowerCase(char16_t c) { return Mapped(c, u_tolower(c)); }
// The Kelvin sign U+212A would fold to an ASCII k, so Mapped leaves it as it is.
char16_t detail::FoldCase(char16_t c) { return Mapped(c, u_foldCase(c, U_FOLD_CASE_DEFAULT)); }

// Goes by the Unicode category, which holds "$" as well as the euro sign.
bool IsCurrencySign(char16_t c) { return u_charType(c) == U_CURRENCY_SYMBOL; }

std::u16string ToUpperCase(std::u16string_view text) {
  return Transform(text, [](char16_t c) { return ToUpperCase(c); });
}
std::u16string ToLowerCase(std::u16string_view text) {
  return Transform(text, [](char16_t c) { return ToLowerCase(c); });
}

bool SameTextIgnoreWhitespace(std::u16string_view a, std::u16string_view b) {
  const auto isInk = [](char16_t c) { return !IsBlank(c) && !IsLineBreakChar(c); };
  // Both places move on to their next visible character before each comparison, so "a b" equals
  // "ab". Wide blanks such as U+00A0 count as visible here.
  for (auto p = a.begin(), q = b.begin();; ++p, ++q) {
    p = std::find_if(p, a.end(), isInk);
    q = std::find_if(q, b.end(), isInk);
    // When one text has run out, they are the same only if the other has nothing visible left
    // either.
    if (p == a.end() || q == b.end()) return p == a.end() && q == b.end();
    if (detail::CaseOrder(*p) != detail::CaseOrder(*q)) return false;
  }
}

bool EndsWithIgnoreCase(std::u16string_view suffix, std::u16string_view text) {
  return !suffix.empty() && suffix.size() <= text.size() &&
         SameTextIgnoreCase(suffix, text.substr(text.size() - suffix.size()));
}

std::u16string_view Trim(std::u16string_view text) {
  while (!text.empty() && text.front() <= u' ') text.remove_prefix(1);
  while (!text.empty() && text.back() <= u' ') text.remove_suffix(1);
  return text;
}

std::u16string_view TrimRight(std::u16string_view text) {
  // For a text of nothing but blanks npos + 1 is 0, which leaves an empty view.
  return text.substr(0, text.find_last_not_of(u" \t\r\n") + 1);
}

// Takes blanks and what lies below the line feed, such as tabs. A form feed lies above it and
// stays, although IsBlank accepts it.
std::u16string_view TrimRightSpaces(std::u16string_view text) {
  while (!text.empty() && (text.back() == u' ' || text.back() < u'\n')) text.remove_suffix(1);
  return text;
}

std::u16string_view UnquoteIdentifier(std::u16string_view text) {
  text = Trim(text);
  // Each round takes off one pair: ["a"] becomes "a" in quotes and then the bare name. A single
  // quote character alone is no pair and stays.
  while (text.size() > 1 &&
         ((text.front() == u'"' && text.back() == u'"') || (text.front() == u'[' && text.back() == u']'))) {
    text = text.substr(1, text.size() - 2);
  }
  return text;
}

std::u16string EnsureLineBreak(std::u16string text) {
  if (text.empty()) return text;
  if (CountTrailingLineFeeds(text) > 0) {
    // Cuts behind the last CR or LF, so "a", LF and two blanks lose just the blanks. The break
    // keeps its form, and several breaks all stay.
    text.resize(text.find_last_of(LineBreak) + 1);
  } else {
    text += LineBreak;
  }
  return text;
}

int LastLineLength(std::u16string_view text) {
  return static_cast<int>(text.size() - (text.find_last_of(LineBreak) + 1));  // npos + 1 is 0
}

int CountTrailingLineFeeds(std::u16string_view text) {
  // A tab is not among the characters passed over, so a line feed with a tab behind it does not
  // count.
  const auto trailing = text.substr(text.find_last_not_of(u"\r\n ") + 1);
  return static_cast<int>(std::count(trailing.begin(), trailing.end(), u'\n'));
}

std::u16string PadToWidth(int width, std::u16string_view text, bool padRight) {
  // A text wider than the width is returned whole, never cut.
  const int missing = std::max(0, width - static_cast<int>(text.size()));
  std::u16string result(text);
  result.insert(padRight ? text.size() : 0, missing, u' ');
  return result;
}

std::u16string JoinWithSpace(std::u16string a, std::u16string_view b) {
  // The blank depends on the first text alone, so it is added even when the second is empty.
  if (!a.empty() && !IsLineBreakChar(a.back())) a += u' ';
  a += b;
  return a;
}

std::u16string ReplaceString(std::u16string_view text, std::u16string_view old, std::u16string_view with, int flags,
                             bool wholeWord) {
  const bool all = flags & rfReplaceAll, ignoreCase = flags & rfIgnoreCase;
  const auto stands = [&](size_t i) {
    // Near the end this piece is shorter than the old text and thus unequal, so `end` below never
    // lies beyond the text.
    const std::u16string_view found = text.substr(i, old.size());
    if (ignoreCase ? !SameTextIgnoreCase(found, old) : found != old) return false;
    const size_t end = i + old.size();
    // The neighbours are looked up in the source and not in the result, so earlier replacements do
    // not affect word limits.
    return !wholeWord || ((i == 0 || !IsWordChar(text[i - 1])) && (end == text.size() || !IsWordChar(text[end])));
  };
  std::u16string result;
  size_t i = 0;
  while (i < text.size() && !old.empty()) {
    if (!stands(i)) {
      result += text[i++];
      continue;
    }
    result += with;
    // Goes on behind the match in the source. The inserted text is not searched again, so
    // replacing "a" with "aa" comes to an end.
    i += old.size();
    if (!all) break;
  }
  result += text.substr(i);
  return result;
}

void SplitString(std::u16string_view text, std::u16string_view separator, TTntStringList& list, bool keepEmpty) {
  list.Clear();
  while (!separator.empty()) {
    const size_t end = text.find(separator);
    if (end == std::u16string_view::npos) break;
    // "a,,b," gives "a", "" and "b" with keepEmpty, else "a" and "b".
    if (end > 0 || keepEmpty) list.Add(std::u16string(text.substr(0, end)));
    text.remove_prefix(end + separator.size());
  }
  if (!text.empty()) list.Add(std::u16string(text));
}

// Apostrophes are not escaped, so an attribute value has to stand in double quotes.
std::u16string EscapeXml(std::u16string_view text) {
  std::u16string xml;
  xml.reserve(text.size());
  for (size_t i = 0; i < text.size(); ++i) {
    const char16_t c = text[i];
    if (c == u'&') {
      xml += u"&amp;";
    } else if (c == u'<') {
      xml += u"&lt;";
    } else if (c == u'>') {
      xml += u"&gt;";
    } else if (c == u'"') {
      xml += u"&quot;";
    } else if (U16_IS_LEAD(c) && i + 1 < text.size() && U16_IS_TRAIL(text[i + 1])) {
      // Copies both halves of the pair, and i++ keeps the loop from meeting the second one again.
      // A half without its partner matches no branch and is dropped.
      xml.append(text, i++, 2);
    } else if (c >= u' ' ? !U16_IS_SURROGATE(c) && c < 0xFFFE : c == u'\t' || IsLineBreakChar(c)) {
      xml += c;
    }
  }
  return xml;
}

std::u16string WithLineBreaks(std::u16string_view text) {
  std::u16string result;
  result.reserve(text.size() + text.size() / 16);  // for lines that end in LF alone
  // `copied` marks what is not yet in the result. Well-formed line ends are not treated singly but
  // go along with the next piece, so a text without others is copied in one go.
  const char16_t *copied = text.data(), *const end = copied + text.size();
  const char16_t *cr = Find(copied, end, '\r'), *lf = Find(copied, end, '\n');
  const auto endLine = [&](const char16_t* at) {
    result.append(copied, at - copied).append(LineBreak);
    copied = at + 1;
  };
  // The two differ as long as either has been found. For a CR b LF c CR LF, the CR at 1 and the LF
  // at 3 are each replaced, and the pair at 5 and 6 is copied with the rest.
  while (cr != lf) {  // until both are the end
    if (lf < cr) {
      endLine(lf);
      lf = Find(lf + 1, end, '\n');
    } else {
      // If the text ends in a lone CR, cr + 1 is the end and so is lf. The second test keeps that
      // from passing for a pair.
      if (lf == cr + 1 && lf != end) {  // as it should be
        lf = Find(lf + 1, end, '\n');
      } else {
        endLine(cr);
      }
      cr = Find(cr + 1, end, '\r');
    }
  }
  result.append(copied, end - copied);
  return result;
}

}  // namespace vorantis
