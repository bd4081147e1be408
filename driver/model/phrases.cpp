#include "driver/model/phrases.h"

#include <algorithm>
#include <unordered_map>
#include <utility>
#include <vector>

#include "core/layout.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/parserfactory.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

constexpr size_t kNoMatch = static_cast<size_t>(-1);
constexpr PhraseTable kNoPhrases;

bool IsWordOfPhrase(const TSourceToken& token) { return IsPlainWord(token) && !IsDoubleColon(token.GetText()); }

/// GRANT CREATE ANY TABLE TO: whatever a privilege is made of, it ends here. So it does behind its last word: GRANT
/// SELECT t TO u, or DROP TABLE t below a GRANT that is still to be typed.
bool EndsWords(const TSourceToken& word) {
  const TSourceToken* before = word.NextSolidToken(-1);
  const bool isComplete =
      IsWord(before, u"delete", u"exec", u"execute", u"insert", u"references", u"select", u"update") ||
      IsWord(before, u"function", u"index", u"procedure", u"table", u"trigger");
  return IsWord(&word, u"as", u"by", u"for", u"from", u"in", u"on", u"to", u"whenever", u"with") ||
         (isComplete && !IsWord(&word, u"all", u"any", u"external"));
}

/// A word of one
bool IsPrivilege(const TSourceToken& word) {
  return IsWordOfPhrase(word) && !EndsWords(word) && SourceBreaksBefore(word) <= 1;
}

/// The first piece of the text, which is cut off: a word, or what a pair of brackets holds.
std::u16string_view TakePiece(std::u16string_view& text) {
  text = Trim(text);
  const bool isChoice = text.starts_with(u'{') || text.starts_with(u'[');
  const size_t end = isChoice ? text.find_first_of(u"}]") + 1 : std::min(text.find(u' '), text.size());
  const std::u16string_view piece = text.substr(0, end);
  text.remove_prefix(end);
  return piece;
}

struct Phrase {
  explicit Phrase(std::u16string_view phrase)
      : Text(phrase),
        FirstLetters(StatementPhrases::FirstLettersOf(phrase)),
        HoldsSign(phrase.find_first_of(u"(),=") != phrase.npos) {}

  std::u16string_view Text;
  uint32_t FirstLetters;
  bool HoldsSign;
};

/// Those that may follow in a statement. To take them apart takes longer than to read one, so that is done once.
std::span<const Phrase> PhrasesOf(const StatementPhrases& statement, const PhraseTable& table) {
  thread_local std::unordered_map<const StatementPhrases*, std::vector<Phrase>> known;
  std::vector<Phrase>& row = known[&statement];
  if (!row.empty()) return row;
  std::vector<Phrase> found;
  for (std::u16string_view phrases : {statement.Rest, table.Statements.front().Rest}) {
    while (!phrases.empty()) found.emplace_back(Trim(TakeWord(phrases, u';')));
  }
  return row = std::move(found);
}

class PhraseMarker {
 public:
  PhraseMarker(const TSourceToken& first, const TSourceToken& last, const TLzDialect& dialect)
      : table_(dialect.Phrases ? *dialect.Phrases : kNoPhrases), isReserved_(dialect.IsReserved) {
    tokens_.reserve(last.PosInList - first.PosInList + 1);
    for (TSourceToken& token : first.OwnerList->Stretch(first.PosInList, last.PosInList)) {
      if (token.IsSolid() && !token.IsTerminator()) tokens_.push_back(&token);
    }
    FindStatement();
  }

  bool IsKnown() const { return statement_; }

  void Mark(const TSourceToken* from) {
    size_t at = MarkHead();
    while (at < tokens_.size() && (!from || tokens_[at]->PosInList < from->PosInList)) Pass(at++);
    while (at < tokens_.size()) {
      inCondition_ &= !IsWord(tokens_[at], u"with");  // CREATE INDEX i ON t (a) WHERE a > 0 WITH (..)
      const bool mayHavePhrase = !inQuery_ && !inCondition_;
      size_t end = mayHavePhrase ? MarkLongest(at) : kNoMatch;
      if (end == kNoMatch) {
        MarkOther(at);
        end = at + 1;
      } else if (end - at > 1 && tokens_[end - 1]->Flags & tfKeyword && IsOption(end - 1)) {
        --end;  // WITH SIZE = 1: it begins another phrase
      }
      for (; at < end; ++at) Pass(at);
    }
  }

 private:
  /// The row with the longest phrase that begins the statement.
  void FindStatement() {
    size_t longest = 0;
    const uint32_t first = LetterOf(0), second = LetterOf(1);
    for (const StatementPhrases& row : table_.Statements) {
      const size_t end = row.FirstLetters & first && row.SecondLetters & second ? Match(row.Head, 0) : kNoMatch;
      if (end == kNoMatch || end <= longest) continue;
      longest = end;
      statement_ = &row;
    }
  }

  /// The token behind that phrase.
  size_t MarkHead() {
    if (!statement_) return 0;
    phrases_ = PhrasesOf(*statement_, table_);
    return Match(statement_->Head, 0, true);
  }
  uint32_t LetterOf(size_t at) const {
    const std::u16string_view text = at < tokens_.size() ? tokens_[at]->GetText() : u"";
    return text.empty() ? ~0u : StatementPhrases::BitOf(text[0]);
  }

  /// No phrase has the word.
  void MarkOther(size_t at) {
    TSourceToken& token = *tokens_[at];
    hasOtherWords_ |= IsWordOfPhrase(token);
    inQuery_ |= IsWord(&token, u"select");
    inCondition_ |= IsWord(&token, u"where");
    if (!(token.Flags & tfKeyword) && (!IsReserved(token) || IsPartOfName(at))) token.Flags |= tfName;
  }

  void Pass(size_t at) { depth_ += IsSign(tokens_[at], u"(") - IsSign(tokens_[at], u")"); }

  /// Behind the longest phrase that begins at the token.
  size_t MarkLongest(size_t at) {
    const bool mayBegin = IsWordOfPhrase(*tokens_[at]) ? !IsPartOfName(at) : IsSign(tokens_[at], u"(),");
    if (!mayBegin) return kNoMatch;  // a row of constants may be long
    const uint32_t letter = LetterOf(at);
    const bool needsSign = depth_ > 0 && !FollowsValue(at);
    size_t longest = kNoMatch;
    std::u16string_view best;
    for (const Phrase& phrase : phrases_) {
      if (!(phrase.FirstLetters & letter) || (needsSign && !phrase.HoldsSign)) continue;
      const size_t end = Match(phrase.Text, at);
      if (end == kNoMatch || end == at || (longest != kNoMatch && end <= longest)) continue;
      longest = end;
      best = phrase.Text;
    }
    if (longest != kNoMatch) Match(best, at, true);
    return longest;
  }

  /// Behind 1, 'x', f(x) and another phrase no name can stand.
  bool FollowsValue(size_t at) const {
    if (at == 0) return false;
    const TSourceToken& before = *tokens_[at - 1];
    return before.TokenKind == tkNumber || before.TokenKind == tkString || IsSign(&before, u")") ||
           before.Flags & tfKeyword;
  }

  /// The token behind the phrase, or kNoMatch.
  size_t Match(std::u16string_view phrase, size_t at, bool marks = false) {
    while (!Trim(phrase).empty()) {
      const std::u16string_view piece = TakePiece(phrase);
      size_t end = kNoMatch;
      if (piece == u"*") {
        const bool isValue = at > 0 && IsSign(tokens_[at - 1], u"=");
        end = EndOfNames(at, !isValue && !Trim(phrase).starts_with(u','));
      } else if (piece == u"+") {
        // Below a GRANT that is still to be typed DROP VIEW v is no privilege, nor is the second item of SELECT a, b.
        if (at > 1 && SourceBreaksBefore(*tokens_[at - 1]) > 1) return kNoMatch;
        if (hasOtherWords_ && at > 0 && IsSign(tokens_[at - 1], u",")) return kNoMatch;
        end = at;  // in GRANT SELECT (a, b) there are columns
        while (!depth_ && end < tokens_.size() && IsPrivilege(*tokens_[end])) ++end;
        // CREATE VIEW v AS
        if (end < tokens_.size() && IsWord(tokens_[end], u"as", u"with")) return kNoMatch;
      } else if (at < tokens_.size() && MatchesPiece(piece, at)) {
        end = at + 1;
      } else if (piece.starts_with(u'[')) {
        end = at;
      }
      if (end == kNoMatch) return kNoMatch;
      for (; at < end; ++at) {
        if (!marks || !IsWordOfPhrase(*tokens_[at])) continue;
        if (piece == u"*") {
          tokens_[at]->Flags = (tokens_[at]->Flags & ~tfKeyword) | tfName;
        } else {
          tokens_[at]->TakeAsKeyword();
        }
      }
    }
    return at;
  }

  bool MatchesPiece(std::u16string_view piece, size_t at) const {
    if (piece == u"#") return IsOption(at);
    if (!piece.starts_with(u'{') && !piece.starts_with(u'[')) return IsText(at, piece);
    for (std::u16string_view words = piece.substr(1, piece.size() - 2); !words.empty();) {
      if (IsText(at, TakeWord(words))) return true;
    }
    return false;
  }
  bool IsOption(size_t at) const {
    return table_.IsOption && IsWordOfPhrase(*tokens_[at]) && !IsPartOfName(at) &&
           table_.IsOption(tokens_[at]->GetText());
  }
  /// A quoted name is no word, nor is a part of one.
  bool IsText(size_t at, std::u16string_view text) const {
    return tokens_[at]->TokenKind != tkString && IsWord(tokens_[at], text) && !IsPartOfName(at);
  }

  bool IsReserved(const TSourceToken& word) const {
    return isReserved_ ? IsWordOfPhrase(word) && isReserved_(word.GetText()) : word.TokenKind == tkKeyword;
  }
  /// dbo.Type(Level => 1), but not TABLE .a, where the name's beginning is still to be typed
  bool IsPartOfName(size_t at) const {
    if (GoesOnWithName(*tokens_[at]) || (at > 0 && IsSign(tokens_[at - 1], u"."))) return true;
    const TSourceToken* next = at + 1 < tokens_.size() ? tokens_[at + 1] : nullptr;
    return next && (next->GetText() == u"=>" || (IsSign(next, u".") && TouchInSource(*tokens_[at], *next)));
  }

  /// Behind a.b, 'u'@'h'
  size_t EndOfName(size_t at) const {
    const auto is = [&](size_t i, std::u16string_view signs) {
      return i < tokens_.size() && IsSign(tokens_[i], signs);
    };
    if (at >= tokens_.size() || is(at, u"(),=") || IsReserved(*tokens_[at])) return kNoMatch;
    for (++at; at < tokens_.size() && !is(at, u"(),=") && (is(at, u".") || is(at - 1, u".") || Touches(at));) ++at;
    return at;
  }
  /// Behind the names with commas between them. In TO USER u, GROUP g the second item is more than a name.
  size_t EndOfNames(size_t at, bool takesList) const {
    size_t end = EndOfName(at);
    takesList &= end != kNoMatch && tokens_[at]->TokenKind != tkString;  // TO 'file', RECOVERY
    while (takesList && end < tokens_.size() && IsSign(tokens_[end], u",")) {
      const size_t next = EndOfName(end + 1);
      const bool goesOn = next < tokens_.size() && IsWordOfPhrase(*tokens_[next]) && !IsReserved(*tokens_[next]);
      if (next == kNoMatch || goesOn) break;
      end = next;
    }
    return end;
  }
  /// And will do so when the statement is laid out.
  bool Touches(size_t at) const {
    return TouchInSource(*tokens_[at - 1], *tokens_[at]) && !NeedsSpace(*tokens_[at - 1], *tokens_[at]);
  }

  const PhraseTable& table_;
  bool (*const isReserved_)(std::u16string_view word);
  std::vector<TSourceToken*> tokens_;
  const StatementPhrases* statement_ = nullptr;
  std::span<const Phrase> phrases_;  // that may follow in this statement
  int depth_ = 0;
  bool hasOtherWords_ = false;
  bool inQuery_ = false, inCondition_ = false;  // where any word may be a column
};

}  // namespace

void MarkPhrases(const TSourceToken& first, const TSourceToken& from, const TSourceToken& last) {
  if (const TLzDialect* dialect = FindDialect(first.DbVendor())) PhraseMarker(first, last, *dialect).Mark(&from);
}

bool MarkKnownPhrases(const TSourceToken& first, const TSourceToken* from, const TSourceToken& last) {
  const TLzDialect* dialect = FindDialect(first.DbVendor());
  if (!dialect) return false;
  PhraseMarker marker(first, last, *dialect);
  if (marker.IsKnown()) marker.Mark(from);
  return marker.IsKnown();
}

}  // namespace vorantis
