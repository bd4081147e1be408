// Scripts to ask questions about.
#pragma once

#include <gtest/gtest.h>

#include "core/lzfmtopt.h"
#include "core/text.h"
#include "driver/model/fields.h"
#include "driver/model/tables.h"
#include "driver/vorantisparser.h"

namespace vorantis {

/// For tests that change format options.
class FormatTest : public testing::Test {
 protected:
  void TearDown() override { GlobalFmtOpt.SetDefaults(); }
};

class Script {
 public:
  explicit Script(std::u16string_view sql, TDbVendor vendor = DbVMssql) : parser(vendor) {
    parser.SqlText().SetText(sql);
  }
  /// A statement of the script, which has to be free of errors unless the test has parsed it itself.
  template <class T = TCustomSqlStatement>
  T& get(int i = 0) {
    if (parser.SqlStatements.empty() && parser.Parse()) ADD_FAILURE() << ToUtf8(parser.ErrorMessages());
    return dynamic_cast<T&>(*parser.SqlStatements.at(i));
  }
  /// With "\n" at the end of lines.
  std::string formatted() {
    parser.PrettyPrint();
    return ToUtf8(ReplaceString(parser.FormattedSqlText.Text(), LineBreak, u"\n", rfReplaceAll));
  }

  TVorantisParser parser;
};

/// The first statement of a script, parsed but not analysed.
class Tree {
 public:
  explicit Tree(std::string_view sql, TDbVendor vendor = DbVMssql) : parser_(vendor) {
    parser_.SqlText().SetText(FromUtf8(sql));
    parser_.GetRawSqlStatements();
    result_ = parser_.SqlStatements.at(0)->ParseTokens();
  }
  int result() const { return result_; }
  std::string errors() const { return ToUtf8(parser_.SqlStatements.at(0)->ErrorText()); }
  template <class T = TLz_Node>
  T* root() const {
    TLz_Node* node = parser_.SqlStatements.at(0)->RootNode;
    if (!node) ADD_FAILURE() << ToUtf8(parser_.SqlStatements.at(0)->TokenText()) << "\n" << errors();
    return dynamic_cast<T*>(node);
  }

 private:
  TVorantisParser parser_;
  int result_;
};

/// "t: a, b; u; ?: c": each table, as the test calls it, with its columns, then the columns without a table.
template <class NameOf>
std::string BoundColumns(TCustomSqlStatement& statement, NameOf nameOf) {
  std::u16string text;
  const auto add = [&](std::u16string_view name, const auto& fields) {
    if (!text.empty()) text += u"; ";
    text += name;
    const char16_t* separator = u": ";
    for (TLzField* field : fields) {
      (text += separator) += field->GetColumnName();
      separator = u", ";
    }
  };
  for (TLzTable* table : statement.GetTables()) add(nameOf(*table), table->Fields);
  if (statement.GetOrphanFields().Count()) add(u"?", statement.GetOrphanFields());
  return ToUtf8(text);
}

/// Blanks and line breaks count only between two words.
inline std::u16string WordsOf(std::u16string_view text) {
  std::u16string words;
  bool isApart = false;
  for (const char16_t c : text) {
    if (c <= u' ') {
      isApart = true;
      continue;
    }
    if (isApart && !words.empty() && IsWordChar(words.back()) && IsWordChar(c)) words += u' ';
    words += ToLowerCase(c);
    isApart = false;
  }
  return words;
}

inline void ExpectText(TLz_Node& node, std::u16string_view expected) {
  const std::u16string text = node.AsText();
  EXPECT_EQ(WordsOf(text), WordsOf(expected)) << ToUtf8(text) << "\n instead of\n" << ToUtf8(expected);
}

}  // namespace vorantis
