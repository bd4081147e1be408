// What holds for every statement, whatever it says.
#pragma once

#include "tests/script.h"

namespace vorantis {

/// The words and signs of a text, a blank between them.
inline std::string SolidTokens(std::u16string_view sql, TDbVendor vendor) {
  TVorantisParser scanner(vendor);
  scanner.TokenizeText(std::u16string(sql));
  std::u16string text;
  for (int i = 0; i < scanner.SourceTokenList.Count(); ++i) {
    const TSourceToken& token = *scanner.SourceTokenList[i];
    if (token.IsSolid()) (text += token.GetText()) += u' ';
  }
  return ToUtf8(ToLowerCase(text));
}

/// Tables with their columns, and what the statement lists.
inline std::string ModelOf(TCustomSqlStatement& statement) {
  std::u16string text;
  const auto add = [&](const auto& fields) {
    for (TLzField* field : fields) (text += field->AsText()) += u',';
    text += u';';
  };
  for (TLzTable* table : statement.GetTables()) {
    text += table->AsText() + u':';
    add(table->Fields);
  }
  add(statement.GetFields());
  add(statement.GetOrphanFields());
  for (const TSourceToken* token : statement.GetTableTokens()) (text += token->GetText()) += u' ';
  return ToUtf8(text);
}

inline void ExpectWellFormed(const std::string& xml) {
  std::vector<std::string> open;
  for (size_t at = xml.find('<'); at != xml.npos; at = xml.find('<', at + 1)) {
    const std::string name = xml.substr(at + 1, xml.find_first_of("< >\r", at + 1) - at - 1);
    if (name[0] != '/') {
      open.push_back(name);
      continue;
    }
    ASSERT_FALSE(open.empty()) << xml;
    ASSERT_EQ(name, "/" + open.back()) << xml;
    open.pop_back();
  }
  EXPECT_TRUE(open.empty()) << xml;
}

/// The tokens that a walk meets are those of the statement, each once and in source order.
inline void ExpectWholeWalk(TCustomSqlStatement& statement) {
  struct Visitor : TLzVisitorAbs {
    void Visit(TSourceToken& token) override { (text += token.GetText()) += u' '; }
    std::u16string text;
  } visitor;
  statement.Iterate(visitor);
  std::u16string own;
  for (int i = 0; i < statement.SourceTokens.Count(); ++i) {
    const TSourceToken& token = *statement.SourceTokens[i];
    if (!token.IsSolid() || token.TokenCode == 0) continue;
    (own += token.GetText()) += u' ';
  }
  // Some statements write the ";" at their end themselves.
  const auto withoutEnd = [](std::u16string_view text) { return ToUtf8(text.substr(0, text.find_last_not_of(u"; ") + 1)); };
  EXPECT_EQ(withoutEnd(visitor.text), withoutEnd(own));
}

/// The printed text says what the statement says, and printing leaves the statement as it is.
inline void ExpectPrinted(TCustomSqlStatement& statement) {
  const std::u16string text = statement.AsText();
  statement.CreatePP();
  const std::u16string printed = statement.AsPrettyText();
  EXPECT_EQ(SolidTokens(printed, statement.Vendor()), SolidTokens(text, statement.Vendor()));
  EXPECT_EQ(ToUtf8(statement.AsText()), ToUtf8(text));
  EXPECT_EQ(ToUtf8(statement.AsPrettyText()), ToUtf8(printed));
}

/// Every statement of the script is read, written, walked, laid out and analysed again without a loss.
inline void ExpectSound(std::u16string_view sql, TDbVendor vendor = DbVMssql) {
  SCOPED_TRACE(ToUtf8(sql));
  TVorantisParser parser(vendor);
  parser.SqlText().SetText(sql);
  ASSERT_EQ(parser.Parse(), 0) << ToUtf8(parser.ErrorMessages());
  ASSERT_FALSE(parser.SqlStatements.empty());
  for (const auto& owned : parser.SqlStatements) {
    TCustomSqlStatement& statement = *owned;
    ASSERT_TRUE(statement.IsAnalyzed);
    const std::u16string text = statement.AsText();
    const std::string model = ModelOf(statement);
    ExpectWellFormed(ToUtf8(statement.AsXml()));
    ExpectWholeWalk(statement);
    ExpectPrinted(statement);

    ASSERT_EQ(statement.Analyze(nullptr), 0);
    EXPECT_EQ(ToUtf8(statement.AsText()), ToUtf8(text));
    EXPECT_EQ(ModelOf(statement), model);

    TVorantisParser again(vendor);
    again.SqlText().SetText(text);
    ASSERT_EQ(again.Parse(), 0) << ToUtf8(text) << "\n" << ToUtf8(again.ErrorMessages());
    EXPECT_EQ(ToUtf8(again.SqlStatements.at(0)->AsText()), ToUtf8(text));
  }

  TVorantisParser formatter(vendor);
  formatter.SqlText().SetText(sql);
  ASSERT_EQ(formatter.PrettyPrint(), 0) << ToUtf8(formatter.ErrorMessages());
  const std::u16string formatted = formatter.FormattedSqlText.Text();
  EXPECT_EQ(SolidTokens(formatted, vendor), SolidTokens(sql, vendor));
  formatter.SqlText().SetText(formatted);
  formatter.PrettyPrint();
  EXPECT_EQ(ToUtf8(formatter.FormattedSqlText.Text()), ToUtf8(formatted));
}

}  // namespace vorantis
