#include "core/quoting.h"

#include "tests/fuzz/seeds.h"

namespace vorantis {

// Each scanner reads quoted texts by rules of its own, which this file repeats for texts without tokens.
TEST(Quoting, EndsWhereTheScannersDo) {
  for (const TDbVendor vendor : kDialects) {
    for (const std::string& seed : Seeds(vendor)) {
      const std::u16string sql = FromUtf8(seed);
      TVorantisParser scanner(vendor);
      scanner.TokenizeText(sql);
      size_t at = 0;
      for (const TSourceToken& token : scanner.SourceTokenList) {
        const std::u16string_view text = token.GetText();
        const size_t length = QuotedAtStart(std::u16string_view(sql).substr(at), vendor).Length;
        const bool isQuoted = length || token.TokenKind == tkString || token.TokenKind == tkBlockComment;
        if (isQuoted && !(token.Marks & tmNoSql)) {
          EXPECT_EQ(length, text.size()) << ToUtf8(DialectName(vendor)) << ": " << ToUtf8(text);
        }
        at += text.size();
      }
    }
  }
}

}  // namespace vorantis
