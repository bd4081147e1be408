// The tokens that the hint of a syntax error names, when the grammar expects them.
#pragma once

#include <algorithm>
#include <array>
#include <span>

#include "core/tokencodes.h"

namespace vorantis {

inline constexpr std::u16string_view kDisplayedSigns = u"()[],.:+-*/=<>@";
// clang-format off
inline constexpr std::u16string_view kDisplayedWords[] = {
    u"ALL", u"AND", u"ANY", u"AS", u"ASC", u"BY", u"CASCADE", u"CASE", u"CAST", u"CLOSE", u"COMMIT", u"CONSTRAINT",
    u"CONSTRAINTS", u"COUNT", u"CREATE", u"CURSOR", u"DELETE", u"DESC", u"DISTINCT", u"DROP", u"FROM", u"FUNCTION",
    u"GROUP", u"HAVING", u"IN", u"INDEX", u"INSERT", u"INTERSECT", u"INTO", u"IS", u"JOIN", u"LIKE", u"MINUS", u"NOT",
    u"NULL", u"ON", u"OR", u"ORDER", u"OVERLAPS", u"PACKAGE", u"PASSWORD", u"REVOKE", u"SELECT", u"SEQUENCE", u"TABLE",
    u"TIMESTAMP", u"TOP", u"TRANSACTION", u"TRIGGER", u"TRIGGERS", u"TRIM", u"TRUNCATE", u"TYPE", u"UNION", u"UNIQUE",
    u"UPDATE", u"USER", u"VALUES", u"WHERE"};
// clang-format on

/// TLzGrammar::displayNames, by the codes that the words have in a dialect. `unscanned` are words of the grammar that
/// are no keywords for the scanner.
consteval auto DisplayNames(std::span<const TRWord> keywords, std::span<const TRWord> unscanned = {}) {
  constexpr int16_t kNoCode = -1;
  std::array<TRWord, 1 + kDisplayedSigns.size() + std::size(kDisplayedWords)> names{};
  auto next = names.begin();
  *next++ = {u"IDENTIFIER", TC_IDENTIFIER};
  for (size_t i = 0; i < kDisplayedSigns.size(); ++i) {
    *next++ = {kDisplayedSigns.substr(i, 1), static_cast<int16_t>(kDisplayedSigns[i])};
  }
  for (const std::u16string_view word : kDisplayedWords) {
    *next = {word, kNoCode};
    for (const std::span<const TRWord> rows : {keywords, unscanned}) {
      if (const auto row = std::ranges::find(rows, word, &TRWord::Word); row != rows.end()) next->Code = row->Code;
    }
    ++next;
  }
  return names;
}

}  // namespace vorantis
