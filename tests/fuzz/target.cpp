/*
 * Puts a script through parsing, statement text and formatting, and expects the results to agree
 * with each other. The bytes are decoded once and then checked for two dialects, each with new
 * parsers. One parser does the work; the second reads back the statement texts it gave and splits
 * scripts into tokens for comparison. A script with errors is let off the steps that need a parse
 * without any.
 */
#include "tests/fuzz/target.h"

#include "tests/properties.h"

namespace vorantis {
namespace {

/// UTF-8, or UTF-16 units as they stand behind the mark FF FE: the only way to lone surrogates.
std::u16string TextOf(std::string_view bytes) {
  if (!bytes.starts_with("\xFF\xFE")) return FromUtf8(bytes);
  std::u16string text;
  for (size_t i = 2; i + 1 < bytes.size(); i += 2) {
    text += static_cast<char16_t>(static_cast<uint8_t>(bytes[i]) | static_cast<uint8_t>(bytes[i + 1]) << 8);
  }
  return text;
}

/// Words, signs and comments, one a line. Case and blanks are the formatter's to change, also in a string that holds SQL.
std::u16string PrintedTokens(TVorantisParser& scanner, std::u16string_view sql) {
  scanner.TokenizeText(std::u16string(sql));
  std::u16string text;
  for (int i = 0; i < scanner.SourceTokenList.Count(); ++i) {
    const TSourceToken& token = *scanner.SourceTokenList[i];
    if (!token.IsSolid() && !token.IsComment()) continue;
    for (const char16_t c : token.GetText()) {
      // Blanks inside a token go too, so a comment that was only re-indented still compares equal.
      if (c > u' ') text += ToLowerCase(c);
    }
    text += u'\n';
  }
  return text;
}

void ExpectSoundStatement(TCustomSqlStatement& statement) {
  const std::u16string text = statement.AsText();
  const std::string model = ModelOf(statement);
  ExpectWellFormed(ToUtf8(statement.AsXml()));
  if (!statement.IsAnalyzed) return;
  ExpectWholeWalk(statement);
  // The text and model were taken before this, so a repeated analysis that changes the statement
  // shows up below.
  EXPECT_EQ(statement.Analyze(nullptr), 0);
  EXPECT_EQ(ToUtf8(statement.AsText()), ToUtf8(text));
  EXPECT_EQ(ModelOf(statement), model);
}

/// The only text of the parser.
void SetText(TVorantisParser& parser, std::u16string_view text) {
  parser.SqlText().Clear();
  parser.SqlText().Add(std::u16string(text));
}

void ExpectUnbreakable(std::u16string_view sql, TDbVendor vendor) {
  TVorantisParser parser(vendor), second(vendor);
  SetText(parser, sql);
  const int errors = parser.Parse();
  EXPECT_EQ(errors == 0, parser.ErrorCount() == 0);
  for (const auto& statement : parser.SqlStatements) {
    ExpectSoundStatement(*statement);
    if (errors) continue;
    const std::u16string text = statement->AsText();
    SetText(second, text);
    // A failure here leaves the whole function, so the next line doesn't ask for a statement of a
    // failed parse.
    ASSERT_EQ(second.Parse(), 0) << ToUtf8(text) << "\n" << ToUtf8(second.ErrorMessages());
    EXPECT_EQ(ToUtf8(second.SqlStatements.at(0)->AsText()), ToUtf8(text));
  }

  EXPECT_EQ(parser.PrettyPrint(), errors) << ToUtf8(parser.ErrorMessages());
  if (errors < 0) return;
  const std::u16string formatted = parser.FormattedSqlText.Text();
  // Asked even of a script with errors: formatting may not drop or add a token there either.
  EXPECT_EQ(ToUtf8(PrintedTokens(second, formatted)), ToUtf8(PrintedTokens(second, sql)));
  if (errors) return;
  // Formatted text must be a fixed point: formatting it again gives the same text.
  SetText(parser, formatted);
  EXPECT_EQ(parser.PrettyPrint(), 0) << ToUtf8(formatted) << "\n" << ToUtf8(parser.ErrorMessages());
  EXPECT_EQ(ToUtf8(parser.FormattedSqlText.Text()), ToUtf8(formatted));
}

}  // namespace

void ExpectUnbreakable(std::string_view bytes) {
  const std::u16string sql = TextOf(bytes);
  for (const TDbVendor vendor : {DbVMssql, DbVGeneric}) {
    SCOPED_TRACE(ToUtf8(sql));
    ExpectUnbreakable(sql, vendor);
  }
}

}  // namespace vorantis
