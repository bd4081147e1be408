// Where a literal, a comment or a command begins can depend on all that stands before it: 0x1q'[a]', $--x, PROMPT it's.
// The dialect's scanner knows.
#include "driver/lzlexlib.h"
#include "driver/output/text.h"
#include "driver/parserfactory.h"
#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

Kind KindOf(const TSourceToken& token) {
  if (token.IsComment()) return token.TokenKind == tkLineComment ? Kind::LineComment : Kind::BlockComment;
  return token.TokenKind == tkString ? Kind::Literal : Kind::QuotedName;
}

/// It opens no date as it stands, but might in another layout.
bool IsStrayHash(const TSourceToken& token, TDbVendor dialect) {
  const bool hasDates = dialect == DbVAccess || dialect == DbVMdx;
  return hasDates && (token.GetText()[0] == u'#' || (token.TokenKind == tkOperator && token.GetText().ends_with(u'#')));
}

/// <if test="a">and a = 1</if>: no SQL has "</".
bool ClosesTag(std::u16string_view token, std::u16string_view text) {
  return token.find(u"</") != token.npos ||
         (token.starts_with(u'/') && token.data() > text.data() && token.data()[-1] == u'<');
}

}  // namespace

std::unique_ptr<TLzCustomLexer> ScannerOf(TDbVendor dialect) {
  std::unique_ptr<TLzCustomLexer> scanner = TLzParserFactory::CreateLexer(dialect);
  return scanner ? std::move(scanner) : TLzParserFactory::CreateLexer(DbVMssql);
}

std::optional<std::vector<Opaque>> FindOpaqueTexts(std::u16string_view text, TDbVendor dialect) {
  std::vector<Opaque> found;
  const std::unique_ptr<TLzCustomLexer> lexer = ScannerOf(dialect);
  const std::u16string terminated(text);
  lexer->SetInput(terminated);
  bool inCommand = false;
  for (TSourceToken token; lexer->NextToken(token); token.Marks = 0) {
    const std::u16string_view read = text.substr(token.GetText().data() - terminated.data(), token.GetText().size());
    inCommand = token.Marks & tmNoSql && (inCommand || token.TokenCode == TC_SKIPPED_TEXT);
    if (inCommand && token.TokenCode == TC_SKIPPED_TEXT) {
      found.push_back({read, Kind::LineComment});
    } else if (inCommand) {
      if (IsWritten(token)) found.back().Text = {found.back().Text.begin(), read.end()};
    } else if (token.Marks & tmNoSql) {
      return std::nullopt;
    } else if (token.IsComment() || IsData(token)) {
      found.push_back({read, KindOf(token)});
    } else if (IsStrayHash(token, dialect) || ClosesTag(read, text)) {
      return std::nullopt;
    }
  }
  return found;
}

}  // namespace vorantis::fallback
