#include "driver/output/unparsed.h"

#include "core/text.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

/// EXEC ('select ..')
bool IsExecutedString(const TSourceToken& token) {
  const TSourceToken *open = token.NextSolidToken(-1), *verb = token.NextSolidToken(-2);
  return token.TokenKind == tkString && verb && open->TokenCode == '(' &&
         (SameTextIgnoreCase(verb->GetText(), u"exec") || SameTextIgnoreCase(verb->GetText(), u"execute"));
}

bool MayBecome(const TSourceToken& token, std::u16string_view written) {
  const std::u16string_view text = token.GetText();
  if (text == written) return true;
  if (IsExecutedString(token)) return SameTextIgnoreWhitespace(text, written);
  return !IsData(token) && !token.IsComment() && SameTextIgnoreCase(text, written);
}

/// It is near MySQL's delimiter, or a password behind IDENTIFIED BY or DB2's USING: neither case nor blanks may change.
bool StaysAsWritten(const TSourceToken& token) {
  if (token.Flags & tfNearDelimiter) return !token.IsTerminator();
  if (!(token.Flags & tfAsWritten) || token.DbVendor() == DbVMysql) return false;
  return token.DbVendor() == DbVDB2 ? IsWord(token.NextSolidToken(-1), u"using")
                                    : IsWord(token.NextSolidToken(-2), u"identified");
}

/// The next solid token or comment; empty at the end.
std::u16string_view NextWritten(TLzCustomLexer& lexer) {
  for (TSourceToken token; lexer.NextToken(token);) {
    if (IsWritten(token)) return token.GetText();
  }
  return {};
}

}  // namespace

std::optional<MarkedText> FormatUnparsed(TSourceToken& first, const TSourceToken& last, TLzCustomLexer& lexer) {
  TSourceTokenList& list = *first.OwnerList;
  std::u16string source;
  for (const TSourceToken& token : list.Stretch(first.PosInList, last.PosInList)) {
    if (StaysAsWritten(token)) return {};
    source += token.GetText();
  }

  MarkedText result{FormatUnparsedSql(source, first.DbVendor()), {}};
  lexer.SetInput(result.text);
  for (const TSourceToken& token : list.Stretch(first.PosInList, last.PosInList)) {
    if (!IsWritten(token)) continue;
    const std::u16string_view written = NextWritten(lexer);
    if (written.empty() || !MayBecome(token, written)) return {};
    const size_t start = written.data() - result.text.data();
    result.tokens.push_back({&token, start, start + written.size()});
  }
  if (!NextWritten(lexer).empty()) return {};

  for (const auto& [token, start, end] : result.tokens) {
    const auto written = std::u16string_view(result.text).substr(start, end - start);
    // Like that of a parsed EXEC, the string takes the text that is laid out.
    if (token->TokenKind == tkString && token->GetText() != written) list[token->PosInList]->SetText(written);
  }
  return result;
}

}  // namespace vorantis
