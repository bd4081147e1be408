// What holds for the fallback formatter itself. The pretty print hides its faults: it returns to the source text.
#pragma once

#include "driver/lzlexlib.h"
#include "driver/output/text.h"
#include "tests/support/script.h"
#include "tools/sqlion.h"

namespace vorantis {

inline std::u16string FallbackText(std::u16string_view sql, TDbVendor dialect = DbVMssql) {
  TSQLion formatter;
  formatter.Dialect = dialect;
  formatter.LoadOptions();
  formatter.Process(sql);
  return formatter.GetResult();
}

/// The literals, quoted names and comments that the dialect's scanner finds, exactly and one a line. What stands
/// between them, and the query of an EXEC, is given in small letters and without blanks.
inline std::string DataAndCode(std::u16string_view sql, TDbVendor dialect) {
  TVorantisParser scanner(dialect);
  scanner.TokenizeText(std::u16string(sql));
  std::u16string text;
  for (const TSourceToken& token : scanner.SourceTokenList) {
    const bool isExecuted = dialect == DbVMssql && (text.ends_with(u"exec(") || text.ends_with(u"execute("));
    if (token.IsComment() || (IsData(token) && !isExecuted)) {
      ((text += u'\n') += token.GetText()) += u'\n';
      continue;
    }
    for (const char16_t c : token.GetText()) {
      if (c > u' ' && !IsWideBlank(c)) text += ToLowerCase(ToUpperCase(c));
    }
  }
  return ToUtf8(text);
}

/// For any text, SQL or not.
inline void ExpectUnharmedByFallback(std::u16string_view sql, TDbVendor dialect) {
  EXPECT_EQ(DataAndCode(FallbackText(sql, dialect), dialect), DataAndCode(sql, dialect)) << ToUtf8(sql);
}

}  // namespace vorantis
