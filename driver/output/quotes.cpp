#include "driver/output/quotes.h"

#include <algorithm>

#include "core/layout.h"
#include "core/quoting.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"
#include "driver/output/text.h"
#include "driver/parserfactory.h"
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

/// Nobody has closed it, and so it reaches to the end of the script.
bool IsOpen(const TSourceToken& quoted) {
  return !quoted.OwnerList->After(&quoted) && TakesWhatFollows(quoted.GetText(), quoted.DbVendor());
}

/// A word goes on with it behind a quote. 'user'@'host' and 'a'#comment end before their sign; a "%" is more often that
/// of a pattern than an operator.
bool IsInWord(char16_t c) { return (IsWordChar(c) && c != u'@' && c != u'#') || c == u'%'; }

/// The X or B before the quote ends a text, unlike that of the numbers x'00FF' and b'01': kind = X' and a = '
bool IsNoNumber(std::u16string_view quoted) {
  if (quoted.size() < 3 || quoted[1] != u'\'') return false;
  const char16_t prefix = quoted[0] | 32;
  const std::u16string_view digits = prefix == u'x' ? u"0123456789ABCDEFabcdef" : u"01";
  return (prefix == u'x' || prefix == u'b') &&
         quoted.substr(2, quoted.size() - 3).find_first_not_of(digits) != quoted.npos;
}

/// Then it may be one that nobody has closed where it should end: 'x, and in the next line PRINT '
bool SpansLines(const TSourceToken& quoted) { return quoted.GetText().find(u'\n') != std::u16string_view::npos; }

/// PRINT '-----' below such a text: the quote closes that one, and a comment seems to follow.
bool TouchesComment(const TSourceToken& quoted) {
  const TSourceToken* next = quoted.OwnerList->After(&quoted);
  return next && IsQuoted(quoted) && SpansLines(quoted) && next->GetText().starts_with(u"--");
}

/// A word goes on behind the last quote: 'owner's, but neither a = 'x'and b = 1 nor MySQL's DROP PROCEDURE `p`$$
bool TouchesWordBehind(const TSourceToken& quoted) {
  const TSourceToken* next = quoted.OwnerList->After(&quoted);
  if (!next || next->IsDelimiter() || next->GetText().empty() || !IsInWord(next->GetText()[0])) return false;
  return !IsPlainWord(*next) || (CanBeName(*next) && !IsWord(next, u"end", u"escape"));
}

/// Only a "(" is missing between the two: put_line'billed ' || n), unlike owner's, O'Brien' and owners' mail
bool LacksParenthesis(const TSourceToken& word, const TSourceToken& quoted) {
  constexpr size_t kShortest = 3;
  const std::u16string_view text = quoted.GetText().substr(1);
  const size_t size = std::ranges::find_if_not(text, IsWordChar) - text.begin();
  return word.GetText().size() > 1 && size >= kShortest && text.find(u'\n') == text.npos;
}

/// A word stands right before the first quote: the owners' mail, but neither DATE'2000-12-31', _utf8'a' nor LIKE'a'
bool TouchesWordBefore(const TSourceToken& quoted) {
  const TSourceToken* word = quoted.OwnerList->Before(&quoted);
  if (!word || word->GetText().empty() || !IsInWord(word->GetText().back())) return false;
  if (LacksParenthesis(*word, quoted)) return false;
  if (word->TokenKind == tkNumber || word->TokenKind == tkString || word->GetText().ends_with(u'%')) return true;
  return word->TokenCode == TC_IDENTIFIER && word->GetText()[0] != u'_' &&
         !IsWord(word, u"date", u"time", u"timestamp", u"interval", u"u", u"e", u"ux", u"bx", u"gx");
}

/// The end of a [name] or a comment that has lost its beginning. No other text depends on it.
bool ClosesNothing(const TSourceToken& token) {
  const std::u16string_view text = token.GetText();
  return (text == u"]" && OpensQuote(u'[', token.DbVendor())) ||
         (token.TokenKind == tkOperator && text.ends_with(u"*/"));
}

/// Its first quote looks like the end of a text that has begun without one: see you.');
bool EndsText(const TSourceToken& quoted) {
  const auto isAnyOf = [](char16_t c, std::u16string_view characters) { return characters.find(c) != characters.npos; };
  const TSourceToken* before = quoted.OwnerList->Before(&quoted);
  const bool isBehindText =
      before && !before->GetText().empty() && (CanBeName(*before) || isAnyOf(before->GetText().back(), u".:;!?)"));
  const bool hasSqlInside = quoted.GetText().size() > 1 && isAnyOf(quoted.GetText()[1], u",;)");
  return isBehindText || hasSqlInside || TouchesWordBefore(quoted) || IsNoNumber(quoted.GetText());
}

/// Its first quote may be such an end, since it stands behind a name: PRINT Dear user ', and SELECT a, b'
bool MayEndText(const TSourceToken& quoted) {
  const TSourceToken* before = quoted.NextSolidToken(-1);
  const bool hasPrefix = std::u16string_view(u"bBxX").find(quoted.GetText()[0]) != std::u16string_view::npos;
  return hasPrefix || EndsText(quoted) || (before && CanBeName(*before));
}

bool BeginsInText(TSourceTokenList::Range tokens) {
  for (const TSourceToken& token : tokens) {
    if (ClosesNothing(token)) return true;
    if (IsQuoted(token)) return EndsText(token);
  }
  return true;
}

/// Of a statement.
enum class Quotes {
  kNone,
  kPaired,  ///< each quoted text stands apart from the words around it
  kOpen,    ///< the same, but nothing closes the last, which may be the end of a text
  kCut,     ///< the same, but a name or a comment has lost its beginning
  kOdd      ///< one touches a word: 'the owner's mail'
};

Quotes QuotesIn(TSourceTokenList::Range tokens) {
  Quotes quotes = Quotes::kNone;
  bool isBehindLines = false;
  for (const TSourceToken& token : tokens) {
    if (ClosesNothing(token)) quotes = Quotes::kCut;
    if (token.TokenKind == tkString && quotes == Quotes::kNone) quotes = Quotes::kPaired;  // {a or /* b: there may be
    if (!IsQuoted(token)) continue;
    if (TouchesWordBehind(token) || TouchesWordBefore(token) || IsNoNumber(token.GetText())) return Quotes::kOdd;
    if (TouchesComment(token) || (isBehindLines && IsOpen(token))) return Quotes::kOdd;
    isBehindLines |= SpansLines(token);
    if (quotes != Quotes::kCut) quotes = IsOpen(token) && MayEndText(token) ? Quotes::kOpen : Quotes::kPaired;
  }
  return quotes;
}

bool EndsInQuotes(const TSourceTokenList& script) {
  const TSourceToken* last = script.Count() ? script[script.Count() - 1] : nullptr;
  return last && IsQuoted(*last) && IsOpen(*last);
}

/// A routine may be laid out although a stretch of it was skipped.
bool HasErrors(const TCustomSqlStatement& statement) {
  return std::ranges::any_of(statement.SyntaxErrors(), [](const TSyntaxError& e) { return e.Kind != ekAnalysis; });
}

/// Of BACKUP or ALTER SESSION the grammars know the first words and pass over the rest, its literals among them.
bool PassesOverData(const TCustomSqlStatement& statement) {
  return !statement.RootNode ||
         std::ranges::any_of(statement.RootNode->NodeTokens(), [](const TSourceToken* t) { return IsData(*t); });
}

/// A text may hold both statements. None goes on behind GO or the "/" of Oracle, and hardly one behind an empty line.
bool AreClose(const TSourceToken& first, const TSourceToken& next) {
  return !FollowsEmptyLine(next) && first.TokenCode != TC_GO && !NeedsItsLine(next);
}

}  // namespace

OddQuotes::OddQuotes(const TSourceTokenList& script) : script_(script), endsInQuotes_(EndsInQuotes(script)) {}

std::optional<int> OddQuotes::TextUpTo(const TCustomSqlStatement& statement) {
  const int first = statement.GetFirstToken()->PosInList;
  const bool hasErrors = HasErrors(statement), isRead = !hasErrors && !PassesOverData(statement);
  statements_.push_back({first, hasErrors});
  if (isRead && !endsInQuotes_ && !text_ && !TouchesComment(*statement.SourceTokens.LastSolidToken())) return {};

  const auto tokens = statement.SourceTokens.Stretch(0, statement.SourceTokens.Count() - 1);
  const Quotes quotes = QuotesIn(tokens);
  if (text_) {
    if (quotes == Quotes::kPaired && isRead) text_ = {};
    return quotes == Quotes::kNone ? std::nullopt : text_;
  }
  const bool isOdd = quotes == Quotes::kOdd || (quotes == Quotes::kOpen && hasErrors);
  if (!isOdd && quotes != Quotes::kCut) return {};
  const int start = BeginsInText(tokens) ? StartOfText() : first;
  if (isOdd) text_ = start;
  return start;
}

/// The text may have lost its first quote: then that stands behind the last quotes before it. A statement with an error
/// may hold it, and so may one close by that has parsed: SET @s = insert into t values (1); delete from t'
int OddQuotes::StartOfText() const {
  int start = statements_.back().first, next = start;
  bool isClose = true;
  for (size_t i = statements_.size() - 1; i-- > 0;) {
    const auto [first, hasErrors] = statements_[i];
    const TSourceToken& token = *script_[first];
    isClose = isClose && AreClose(token, *script_[next]);
    if (isClose || (hasErrors && TLzSqlCmds::BeginsSql(&token, token.DbVendor()))) start = first;
    if (QuotesIn(script_.Stretch(first, next - 1)) != Quotes::kNone) break;
    next = first;
  }
  return start;
}

bool EndsInsideWord(const TSourceToken& token) { return IsQuoted(token) && TouchesWordBehind(token); }

}  // namespace vorantis
