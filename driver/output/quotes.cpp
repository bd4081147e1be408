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

/// 'user'@'host' and 'a'#comment end before their sign.
bool IsInWord(char16_t c) { return IsWordChar(c) && c != u'@' && c != u'#'; }

bool TouchesWordBehind(const TSourceToken& quoted) {
  const TSourceToken* next = quoted.OwnerList->After(&quoted);
  return next && !next->GetText().empty() && IsInWord(next->GetText()[0]);
}

/// don't, but neither DATE'2000-12-31', _utf8'a' nor LIKE'a'
bool TouchesWordBefore(const TSourceToken& quoted) {
  const TSourceToken* word = quoted.OwnerList->Before(&quoted);
  if (!word || word->GetText().empty() || !IsInWord(word->GetText().back())) return false;
  if (word->TokenKind == tkNumber || word->TokenKind == tkString) return true;
  return word->TokenCode == TC_IDENTIFIER && word->GetText()[0] != u'_' &&
         !IsWord(word, u"date", u"time", u"timestamp", u"interval", u"u", u"e", u"ux", u"bx", u"gx");
}

}  // namespace

Quotes QuotesIn(const TSourceTokenList& statement) {
  Quotes quotes = Quotes::kNone;
  for (const TSourceToken& token : statement) {
    if (!IsQuoted(token)) continue;
    if (TouchesWordBehind(token) || TouchesWordBefore(token)) return Quotes::kOdd;
    quotes = IsOpen(token) ? Quotes::kOpen : Quotes::kPaired;
  }
  return quotes;
}

bool EndsInsideWord(const TSourceToken& last) { return IsQuoted(last) && TouchesWordBehind(last); }

}  // namespace vorantis
