// Scripts of MySQL to ask questions about.
#pragma once

#include "tests/support/properties.h"

namespace vorantis {

struct MysqlScript : Script {
  explicit MysqlScript(std::u16string_view sql) : Script(sql, DbVMysql) {}

  /// "line,column token" of each error.
  std::string errors() {
    parser.Parse();
    std::string text;
    for (const TSyntaxError& error : parser.SyntaxErrors) {
      if (!text.empty()) text += "; ";
      text += std::to_string(error.Line) + "," + std::to_string(error.Column) + " " + ToUtf8(error.TokenText);
    }
    return text;
  }
};

/// The rebuilt text, with one blank for each stretch of white space.
inline std::string OneLine(TLz_Node& node) {
  std::u16string text;
  for (const char16_t c : node.AsText()) {
    if (c > u' ') {
      text += c;
    } else if (!text.ends_with(u' ')) {
      text += u' ';
    }
  }
  return ToUtf8(Trim(text));
}

}  // namespace vorantis
