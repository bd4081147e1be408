#include "driver/output/quotes.h"

#include "core/quoting.h"
#include "core/text.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

/// Between two signs that are the same, so that an odd one changes what all others are. A client's text has no quotes.
bool IsQuoted(const TSourceToken& token) {
  if (token.Marks & tmNoSql || token.GetText().empty()) return false;
  const char16_t first = token.GetText()[0];
  if (token.TokenKind == tkString) return first != u'/' && first != u'[' && first != u'{';  // which nobody has closed
  return token.TokenKind == tkDoubleQuotedName || (token.TokenKind == tkIdentifier && first == u'`');
}

bool IsOpen(const TSourceToken& quoted) {
  return !quoted.OwnerList->After(&quoted) && TakesWhatFollows(quoted.GetText(), quoted.DbVendor());
}

/// 'user'@'host' and 'a'#comment end before their sign. A "%" is more often that of a pattern than an operator.
bool IsInWord(char16_t c) { return (IsWordChar(c) && c != u'@' && c != u'#') || c == u'%'; }

/// kind = X' and a = ': the word before the quote is none that makes a number of x'00FF' or b'01'.
bool IsNoNumber(std::u16string_view quoted) {
  if (quoted.size() < 3 || quoted[1] != u'\'') return false;
  const char16_t prefix = quoted[0] | 32;
  const std::u16string_view digits = prefix == u'x' ? u"0123456789ABCDEFabcdef" : u"01";
  return (prefix == u'x' || prefix == u'b') &&
         quoted.substr(2, quoted.size() - 3).find_first_not_of(digits) != quoted.npos;
}

bool TouchesWordBehind(const TSourceToken& quoted) {
  const TSourceToken* next = quoted.OwnerList->After(&quoted);
  return next && !next->GetText().empty() && IsInWord(next->GetText()[0]);
}

/// don't, but neither DATE'2000-12-31', _utf8'a' nor LIKE'a'
bool TouchesWordBefore(const TSourceToken& quoted) {
  const TSourceToken* word = quoted.OwnerList->Before(&quoted);
  if (!word || word->GetText().empty() || !IsInWord(word->GetText().back())) return false;
  if (word->TokenKind == tkNumber || word->TokenKind == tkString || word->GetText().ends_with(u'%')) return true;
  return word->TokenCode == TC_IDENTIFIER && word->GetText()[0] != u'_' &&
         !IsWord(word, u"date", u"time", u"timestamp", u"interval", u"u", u"e", u"ux", u"bx", u"gx");
}

}  // namespace

Quotes QuotesIn(const TSourceTokenList& statement) {
  Quotes quotes = Quotes::kNone;
  for (const TSourceToken& token : statement) {
    if (!IsQuoted(token)) continue;
    if (TouchesWordBehind(token) || TouchesWordBefore(token) || IsNoNumber(token.GetText())) return Quotes::kOdd;
    quotes = IsOpen(token) ? Quotes::kOpen : Quotes::kPaired;
  }
  return quotes;
}

bool EndsInQuotes(const TSourceTokenList& script) {
  const TSourceToken* last = script.Count() ? script[script.Count() - 1] : nullptr;
  return last && IsQuoted(*last) && IsOpen(*last);
}

bool EndsInsideWord(const TSourceToken& token) { return IsQuoted(token) && TouchesWordBehind(token); }

}  // namespace vorantis
