// What holds for every statement, whatever it says.
#pragma once

#include "tests/support/script.h"

namespace vorantis {

/// The words and signs of a text, one a line. Case and blanks inside them are the formatter's to change: a string may
/// hold SQL.
inline std::string SolidTokens(std::u16string_view sql, TDbVendor vendor, bool comments = false) {
  TVorantisParser scanner(vendor);
  scanner.TokenizeText(std::u16string(sql));
  std::u16string text;
  for (int i = 0; i < scanner.SourceTokenList.Count(); ++i) {
    const TSourceToken& token = *scanner.SourceTokenList[i];
    if (!token.IsSolid() && !(comments && token.IsComment())) continue;
    for (const char16_t c : token.GetText()) {
      if (c > u' ') text += c;
    }
    text += u'\n';
  }
  return ToUtf8(ToLowerCase(ToUpperCase(text)));  // some letters have two small forms
}

/// Of a script that has just been formatted. A literal or quoted name has not changed by a character, but for SQL that
/// is formatted inside a string; and unless an option asks for it, no word that may be a name has changed its case.
inline void ExpectSameWords(const TVorantisParser& parser) {
  TVorantisParser scanner(parser.DbVendor);
  scanner.TokenizeText(parser.FormattedSqlText.Text());
  const bool namesStay = GlobalFmtOpt.IdentifierCase == kUnchanged && GlobalFmtOpt.FunctionCase == kUnchanged;
  const auto withoutLineEnd = [](std::u16string_view text) {  // which a literal holds that nobody has closed
    return ToUtf8(text.substr(0, text.find_last_not_of(LineBreak) + 1));
  };
  const auto isDot = [](const TSourceToken* token) { return token && token->TokenCode == '.'; };
  const TSourceToken* written = scanner.SourceTokenList.Count() ? scanner.SourceTokenList[0] : nullptr;
  if (written && !written->IsSolid()) written = written->NextSolidToken(1);
  for (const TSourceToken& token : parser.SourceTokenList) {
    if (!token.IsSolid() || !written) continue;
    const bool isData = token.TokenKind >= tkString && token.TokenKind <= tkBracedName;
    const bool isBuiltIn =
        token.ObjectKind == lokConstant || (token.ObjectKind == lokDatatype && token.TokenCode != TC_IDENTIFIER);
    const bool isName = token.Flags & tfName || (token.TokenKind == tkIdentifier && token.ObjectKind && !isBuiltIn) ||
                        (token.ObjectKind && isDot(token.NextSolidToken(-1)));
    if (isData ? !(token.Flags & tfReindentSql) : isName && namesStay) {
      EXPECT_EQ(withoutLineEnd(written->GetText()), withoutLineEnd(token.GetText()));
    }
    written = written->NextSolidToken(1);
  }
}

/// Tables with their columns, and what the statement lists; the same of the statements nested in it.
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
  for (const TSourceToken* token : statement.GetFunctionTokens()) (text += token->GetText()) += u' ';
  std::string model = ToUtf8(text);
  for (TLz_Node* child : statement.ChildNodes()) {
    if (auto* nested = dynamic_cast<TCustomSqlStatement*>(child)) model += "{" + ModelOf(*nested) + "}";
  }
  return model;
}

inline void ExpectWellFormed(const std::string& xml) {
  std::vector<std::string> open;
  for (size_t at = xml.find('<'); at != xml.npos; at = xml.find('<', at + 1)) {
    const std::string name = xml.substr(at + 1, xml.find_first_of("< >\r", at + 1) - at - 1);
    if (name[0] != '/') {
      if (xml[xml.find('>', at) - 1] != '/') open.push_back(name);
      continue;
    }
    ASSERT_FALSE(open.empty()) << xml;
    ASSERT_EQ(name, "/" + open.back()) << xml;
    open.pop_back();
  }
  EXPECT_TRUE(open.empty()) << xml;
}

/// The tokens that a walk meets are those of the statement, each once and in source order. A ";" behind another one is
/// lost, and the one at the end is for whoever lists statements.
inline void ExpectWholeWalk(TCustomSqlStatement& statement) {
  struct Visitor : TLzVisitorAbs {
    void Visit(TSourceToken& token) override {
      const std::u16string_view word = token.IsDelimiter() ? u";" : token.GetText();
      if (word != u";" || !text.ends_with(u"; ")) (text += word) += u' ';
    }
    std::string Text() const { return ToUtf8(text.substr(0, text.find_last_not_of(u"; ") + 1)); }
    std::u16string text;
  } met, own;
  statement.Iterate(met);
  for (int i = 0; i < statement.SourceTokens.Count(); ++i) {
    TSourceToken& token = *statement.SourceTokens[i];
    if (token.IsSolid() && token.TokenCode != 0) own.Visit(token);
  }
  EXPECT_EQ(met.Text(), own.Text());
}

/// The text of a routine of MySQL ends with its terminators, which no printer writes.
inline std::u16string_view PrintedPartOf(std::u16string_view text, const TCustomSqlStatement& statement) {
  if (statement.Vendor() != DbVMysql || !statement.WritesTerminator()) return text;
  for (auto* last = statement.SourceTokens.LastSolidToken(); last->IsTerminator(); last = last->NextSolidToken(-1)) {
    text = text.substr(0, text.rfind(last->GetText()));
  }
  return text;
}

/// The printed text says what the statement says, and printing leaves the statement as it is.
inline void ExpectPrinted(TCustomSqlStatement& statement) {
  const std::u16string text = statement.AsText();
  statement.CreatePP();
  const std::u16string printed = statement.AsPrettyText();
  EXPECT_EQ(SolidTokens(printed, statement.Vendor()), SolidTokens(PrintedPartOf(text, statement), statement.Vendor()));
  EXPECT_EQ(ToUtf8(statement.AsText()), ToUtf8(text));
  EXPECT_EQ(ToUtf8(statement.AsPrettyText()), ToUtf8(printed));
}

/// With its line breaks as they are.
inline void SetScript(TVorantisParser& parser, std::u16string_view text) {
  parser.SqlText().Clear();
  parser.SqlText().Add(std::u16string(text));
}

/// What is read of a text is written, walked, printed and analysed again without a loss.
inline void ExpectWholeStatements(std::u16string_view sql, TDbVendor vendor) {
  TVorantisParser parser(vendor), again(vendor);
  SetScript(parser, sql);
  const int errors = parser.Parse();
  EXPECT_EQ(errors == 0, parser.ErrorCount() == 0);
  ForEachStatement(parser.SqlStatements, [](TCustomSqlStatement& part, int) { EXPECT_TRUE(part.GetFirstToken()); });
  std::u16string delimiterLine;  // the last one so far
  for (const auto& owned : parser.SqlStatements) {
    TCustomSqlStatement& statement = *owned;
    const std::u16string text = statement.AsText();
    const std::u16string lineAbove = delimiterLine;
    if (vendor == DbVMysql && ToLowerCase(text).starts_with(u"delimiter")) delimiterLine = text + u'\n';
    const std::string model = ModelOf(statement);
    const size_t nested = statement.ChildNodes().size();
    ExpectWellFormed(ToUtf8(statement.AsXml()));
    if (!statement.IsAnalyzed) continue;
    ExpectWholeWalk(statement);
    const bool isSql = !(statement.GetFirstToken()->Marks & tmNoSql);  // else a piece of a client's line
    if (isSql) ExpectPrinted(statement);
    EXPECT_EQ(statement.Analyze(nullptr), 0);
    EXPECT_EQ(ToUtf8(statement.AsText()), ToUtf8(text));
    EXPECT_EQ(ModelOf(statement), model);
    EXPECT_EQ(statement.ChildNodes().size(), nested);
    if (errors || vendor == DbVMdx) continue;  // MDX has no rebuilt text
    SetScript(again, lineAbove + text);
    ASSERT_EQ(again.Parse(), 0) << ToUtf8(text) << "\n" << ToUtf8(again.ErrorMessages());
    EXPECT_EQ(ToUtf8(again.SqlStatements.at(lineAbove.empty() ? 0 : 1)->AsText()), ToUtf8(text));
  }
}

/// Formatting finds the errors that the check finds and keeps every word; doing it again changes nothing.
inline void ExpectWholeFormatting(std::u16string_view sql, TDbVendor vendor) {
  TVorantisParser parser(vendor);
  SetScript(parser, sql);
  const int errors = parser.Parse();
  EXPECT_EQ(parser.PrettyPrint(), errors) << ToUtf8(parser.ErrorMessages());
  if (errors < 0) return;
  const std::u16string formatted = parser.FormattedSqlText.Text();
  EXPECT_EQ(SolidTokens(formatted, vendor, true), SolidTokens(sql, vendor, true));
  if (errors || formatted.empty()) return;  // a "\" that continues a line of DB2 is no statement
  ExpectSameWords(parser);
  SetScript(parser, formatted);
  EXPECT_EQ(parser.PrettyPrint(), 0) << ToUtf8(formatted) << "\n" << ToUtf8(parser.ErrorMessages());
  EXPECT_EQ(ToUtf8(parser.FormattedSqlText.Text()), ToUtf8(formatted));
}

/// What holds for any text, SQL or not.
inline void ExpectNothingLost(std::u16string_view sql, TDbVendor vendor) {
  SCOPED_TRACE(ToUtf8(sql));
  ExpectWholeStatements(sql, vendor);
  ExpectWholeFormatting(sql, vendor);
}

/// The same for SQL without a fault, of which every statement has a model.
inline void ExpectSound(std::u16string_view sql, TDbVendor vendor = DbVMssql) {
  SCOPED_TRACE(ToUtf8(sql));
  TVorantisParser parser(vendor);
  parser.SqlText().SetText(sql);
  ASSERT_EQ(parser.Parse(), 0) << ToUtf8(parser.ErrorMessages());
  ASSERT_FALSE(parser.SqlStatements.empty());
  for (const auto& statement : parser.SqlStatements) ASSERT_TRUE(statement->IsAnalyzed);
  ExpectNothingLost(sql, vendor);
}

}  // namespace vorantis
