/*
 * Takes SQL out of a string literal and puts it back, undoing or redoing the doubled quotes and
 * moving later lines to fit. Which quote is doubled follows from the literal's last character.
 * StringWithSql indents later lines by the length of the opening alone and IndentSqlString by a
 * column; OutdentedSqlInString takes off the sum of both.
 */
#include "core/sqlstring.h"

#include "core/layout.h"
#include "core/text.h"

namespace vorantis {
namespace {

/// The length of N' or '.
size_t OpeningLength(std::u16string_view literal) { return ToUpperCase(literal[0]) == u'N' ? 2 : 1; }

std::u16string Quote(std::u16string_view literal, std::u16string_view sql) {
  const char16_t quote = literal.back();
  std::u16string quoted(literal, 0, OpeningLength(literal));
  quoted.reserve(sql.size() + sql.size() / 16 + 3);
  for (const char16_t c : sql) quoted.append(c == quote ? 2 : 1, c);
  return quoted += quote;
}

std::u16string Unquoted(std::u16string_view literal) {
  const size_t opening = OpeningLength(literal);
  const char16_t quote = literal.back();
  if (literal[opening - 1] != quote) return {};  // never closed, or q'[..]'
  std::u16string sql;
  sql.reserve(literal.size());
  for (size_t i = opening; i + 1 < literal.size(); ++i) {
    sql += literal[i];
    // Steps over the twin of a doubled quote: ''x'' gives 'x'.
    if (literal[i] == quote) ++i;
  }
  return sql;
}

}  // namespace

std::u16string SqlInString(const TSourceToken& token) {
  const std::u16string_view literal = token.GetText();
  // The quotes count, so 'abc' with its five characters is just long enough, and so is N'ab'.
  return token.TokenKind == tkString && literal.size() > 4 ? Unquoted(literal) : std::u16string();
}

std::u16string OutdentedSqlInString(const TSourceToken& token) {
  std::u16string sql = SqlInString(token);
  if (sql.find(u'\n') == sql.npos) return sql;
  // An N' at column 10 has its SQL begin at column 12.
  const int column = SourceColumnOf(token) + static_cast<int>(OpeningLength(token.GetText()));
  return OutdentLines(sql, column, token.DbVendor());
}

std::u16string StringWithSql(const TSourceToken& token, std::u16string_view sql) {
  const int opening = static_cast<int>(OpeningLength(token.GetText()));
  return Quote(token.GetText(), IndentLines(sql, opening, token.DbVendor()));
}

std::u16string IndentSqlString(const TSourceToken& token, int column) {
  // The lines move while the doubling is undone, so that IndentLines sees the quotes as the inner
  // SQL has them.
  return Quote(token.GetText(), IndentLines(Unquoted(token.GetText()), column, token.DbVendor()));
}

}  // namespace vorantis
