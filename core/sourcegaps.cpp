#include "core/sourcegaps.h"

#include <algorithm>
#include <utility>

#include "core/quoting.h"
#include "core/text.h"
#include "core/tokentext.h"

namespace vorantis {

TSourceToken* CommentBehind(const TSourceToken& token) {
  TSourceToken* next = token.OwnerList ? token.OwnerList->After(&token) : nullptr;
  while (next && next->TokenKind == tkWhitespace) next = next->OwnerList->After(next);
  return next && next->IsComment() ? next : nullptr;
}

const TSourceToken* LastWord(const TSourceToken* token) {
  return token && token->IsComment() ? token->NextSolidToken(-1) : token;
}

bool Separates(const TSourceToken& token) {
  return token.TokenCode == ',' || token.TokenCode == TC_AND || token.TokenCode == TC_OR;
}

bool HasRemark(const TSourceToken& token) {
  const TSourceToken* next = token.NextSolidToken(1);
  return CommentBehind(token) && (!next || BreaksLineBefore(*next) || !DemandsOperand(token.TokenCode));
}

namespace {

bool IsReadByServer(const TSourceToken& comment) {
  return IsRunByServer(comment) || comment.ObjectKind == lokOracleHint;
}

/// The last of the comments that follow the token on its line, or the token.
const TSourceToken* LastBesideOf(const TSourceToken* token) {
  for (const TSourceToken* t = token; (t = CommentBehind(*t)) && !IsRunByServer(*t);) token = t;
  return token;
}

/// The first comment on the item that the token begins, or the token itself: -- of b, below a, -- of a
const TSourceToken* BeginOfItem(const TSourceToken& token) {
  const TSourceToken *before = token.NextSolidToken(-1), *end = before;
  if (!before) return &token;
  if (Separates(*before) && StartsLine(*before)) {  // above AND b = 1, or between the two
    const TSourceToken* begin = BeginOfItem(*before);
    return begin == before ? before->NextSolidToken(1, true) : begin;
  }
  const bool hasRemark = HasRemark(*before);
  for (const TSourceToken* t = before; (t = CommentBehind(*t));) {
    if (hasRemark || IsReadByServer(*t)) end = t;  // SELECT /*+ first_rows */ a
  }
  return end->NextSolidToken(1, true);
}

/// What stands behind it belongs to what comes next: WHERE, THEN, "="; unlike the END in `case .. end x`.
bool LeadsOn(const TSourceToken& word) {
  return DemandsOperand(word.TokenCode) || (IsKeywordInPlace(word) && !IsAnyOf(word.GetText(), {u"end", u"null"}));
}

/// The second ";" of a;; and that of ;WITH behind another: what stands between statements belongs to none.
bool EndsNothing(const TSourceToken& token) {
  const TSourceToken* before = token.IsTerminator() ? token.NextSolidToken(-1) : nullptr;
  return before && (before->IsTerminator() || before->TokenKind == tkSemicolonAfterBegin);
}

}  // namespace

/// Where what a caller has removed before the next word begins, and where the text goes on. An item and a statement
/// take their comments along; unlike the t. of t.a
TokenRange SourceGaps::removedBefore(const TSourceToken& next) const {
  const TSourceToken &first = *place_.behind->NextSolidToken(1), &last = *next.NextSolidToken(-1);
  const bool isEnded = last.IsTerminator() || IsSendingSlash(&last);
  const bool isStatement = first.Marks & (StartsStatementMark | tmNoSql) || (isEnded && &first != &last);
  const bool isWhole = isBehindGone_ || isStatement || DemandsOperand(first.TokenCode) || Separates(last);
  if (!isWhole) return {&first, last.OwnerList->After(&last)};
  const TSourceToken* goesOn = BeginOfItem(next);
  const bool isInList = Separates(last) || Separates(next);  // the blanks there are as good
  if (goesOn->IsComment() || !isInList) goesOn = last.OwnerList->After(goesOn->NextSolidToken(-1, true));
  const TSourceToken* begin = BeginOfItem(first);
  for (const TSourceToken* t = begin; t != &first;) {
    t = t->NextSolidToken(1, true);
    const bool isCommand = t->NextSolidToken(-1, true)->GetText().starts_with(u"--#");  // --#SET TERMINATOR @
    if (isCommand || SourceBreaksBefore(*t) > 1) begin = t;  // above an empty line stands the head of a routine
  }
  if (begin->PosInList <= place_.behind->PosInList) begin = last.OwnerList->After(place_.behind);
  return {begin, goesOn};
}

const TSourceToken* SourceGaps::last() const { return LastWord(place_.inSource()); }

/// Up to a word of the source, or to the next one there.
SourceGaps::Stretch SourceGaps::stretchTo(const TSourceToken* word) const {
  Stretch between;
  const TSourceToken* const behind = place_.behind;
  if (!behind || !behind->OwnerList) return between;
  const TSourceTokenList& list = *behind->OwnerList;
  const auto isBetween = [word](const TSourceToken& t) { return !t.IsSolid() || (&t != word && EndsNothing(t)); };
  between.next = behind->NextSolidToken(1);
  while (between.next && isBetween(*between.next)) between.next = between.next->NextSolidToken(1);
  const bool skips = word && between.next && word->OwnerList == &list && word->PosInList > between.next->PosInList;
  const auto [removed, goesOn] = skips ? removedBefore(*word) : TokenRange();
  const TSourceToken* const end = between.next && isMoved(word) ? BeginOfItem(*between.next) : between.next;
  for (const TSourceToken* t = behind; (t = list.After(t));) {
    if (t == removed && t->PosInList < goesOn->PosInList) {
      t = goesOn;
      const bool isInLine = t->TokenKind != tkLineBreak;
      const bool keepsBlanks = isInLine && (between.hasComment || between.text.find(u'\n') != between.text.npos);
      while (keepsBlanks && t->IsBlank()) t = list.After(t);
      if (!keepsBlanks && !t->IsSolid()) between.text.resize(TrimRight(between.text).size());
    }
    if (t == end || !isBetween(*t)) break;
    if (t == leftOut_) {  // with the blank behind it
      const TSourceToken* blank = list.After(t);
      if (blank && blank->TokenKind == tkWhitespace) t = blank;
      continue;
    }
    const bool isKept = t->IsComment() && (withComments_ || IsReadByServer(*t));
    between.text += t->IsComment() && !isKept ? u" " : t->GetText();
    between.hasComment |= isKept;
    between.endsInLineComment = isKept && t->TokenKind == tkLineComment;
  }
  return between;
}

void SourceGaps::write(std::u16string_view stretch) {
  if (hasLineEnded()) {
    stretch.remove_prefix(std::min(stretch.find_first_not_of(u" \t\r"), stretch.size()));
    if (stretch.starts_with(u'\n')) {
      stretch.remove_prefix(1);
    } else if (!stretch.empty()) {  // -- delete t, and below it -- why
      const size_t above = text_.rfind(u'\n', text_.size() - 2) + 1;
      text_.append(text_, above, text_.find_first_not_of(u" \t", above) - above);
    }
  }
  text_ += stretch;
}

/// A new text with a comment of its own takes the place of the one behind it in the source, too.
void SourceGaps::endNewText() {
  const Stretch own = stretchTo(nullptr);
  if (own.hasComment) {
    const std::u16string_view comments = TrimRight(own.text);
    write(comments);
    if (EndsInLineComment(comments, place_.behind->DbVendor())) text_ += LineBreak;
  }
  place_.behind = std::exchange(place_.resume, nullptr);
  if (own.hasComment || hasLineEnded()) place_.behind = LastBesideOf(place_.behind);
}

/// The last word, or a comment behind it. Gives what the source has behind that.
std::u16string SourceGaps::writeUpTo(const TSourceToken& end) {
  const std::u16string all = stretchTo(nullptr).text;
  place_.behind = &end;
  std::u16string rest = stretchTo(nullptr).text;
  write(std::u16string_view(all).substr(0, all.size() - rest.size()));
  return rest;
}

/// A clause or an item that the source does not have stands behind the comments on the last word, and below it unless
/// the source goes on in the same line.
Gap SourceGaps::writeBeforeAdded(const Word& word) {
  const TSourceToken* const last = LastBesideOf(place_.behind);
  const bool isCommaOfLast = word.text == u"," && last->TokenKind == tkLineComment;  // a, -- of a
  const std::u16string rest = writeUpTo(isCommaOfLast ? *place_.behind : *last);
  place_ = {word.token, has(word.token) ? nullptr : place_.behind};  // a moved one has its own comments behind it
  const bool goesOnInLine = !rest.empty() && rest.find_first_of(LineBreak) == rest.npos;
  if (word.gap.breaks) return goesOnInLine ? Gap{0, 1} : word.gap;
  return last->TokenKind == tkLineComment && !isCommaOfLast ? Gap{1, 0} : word.gap;
}

/// A caller has moved it: the text has come further already.
bool SourceGaps::isMoved(const TSourceToken* word) const {
  return has(word) && has(last()) && word->PosInList < last()->PosInList;
}

/// A clause or an item, or what parts it from the one before, when the word takes no place in the source.
bool SourceGaps::beginsPart(const Word& word) const {
  const bool startsLine = place_.resume && word.gap.breaks;
  const bool isItem = word.gap.breaks || (place_.behind && place_.behind->TokenCode == ',');
  if (!word.token) return (word.origin && isItem) || startsLine || IsAnyOf(word.text, {u",", u"and", u"or"});
  const bool isNext = has(word.token) && !isMoved(word.token);
  return startsLine && !isNext && !place_.behind && text_.ends_with(u',');  // behind an added comma
}

/// The comments above an item that a caller has moved go along.
Gap SourceGaps::writeAbove(const TSourceToken& moved, Gap gap) {
  const TSourceToken* t = BeginOfItem(moved);
  if (t == &moved) return gap;
  for (int i = 0; i < gap.breaks; ++i) text_ += LineBreak;
  text_.append(gap.blanks, u' ');
  for (; t != &moved; t = source_->After(t)) text_ += t->GetText();
  return {};
}

Gap SourceGaps::writeBefore(const Word& word) {
  const bool isOfMoved = isMoved(word.token);
  const Gap gap = writeGap(word);
  return isOfMoved ? writeAbove(*word.token, gap) : gap;
}

/// The word is one of the source, stands in the place of some, or is new.
Gap SourceGaps::writeGap(const Word& word) {
  const TokenRange replaced = std::exchange(replaced_, {});
  const bool isOfSource = has(word.token);
  const bool replaces = !isOfSource && replaced.first && !isMoved(replaced.first);
  const bool isAdded = !replaces && beginsPart(word);
  if (place_.resume && (isOfSource || replaces || isAdded)) endNewText();
  if (isAdded && has(place_.behind)) return writeBeforeAdded(word);

  const TSourceToken* const first = replaces ? replaced.first : word.token;
  const Stretch source = stretchTo(first);
  if (!first && !source.text.empty()) {
    const bool isBeside = word.text == u")" || (!word.gap.breaks && !LeadsOn(*place_.behind));
    if (isBeside) return word.gap;  // (a or b) -- of b, and `a x -- of a` with x as a new alias
  }
  const bool isGapTaken = place_.behind && !place_.behind->IsSolid();  // by the new text before
  place_.behind = word.token;
  isBehindGone_ = false;
  if (replaces) place_.resume = replaced.second;
  const bool takesGap = !first && word.origin != kAdded && has(source.next);
  if (takesGap) place_.resume = source_->Before(source.next);
  if (first && first == source.next) {
    if (source.text.empty()) return isGapTaken ? word.gap : Gap{0, kNone};
    write(source.text);
    return {};
  }
  const bool wantsBlanks = word.gap.breaks + word.gap.blanks > 0;
  const bool mayStartLine = isOfSource && (word.text != u";" || LeadsStatement(word.token));  // unlike that of t;
  const bool startsLine = mayStartLine && source.text.find(u'\n') != source.text.npos;
  const bool takesBlanks = source.next && (wantsBlanks || startsLine);
  if (source.text.empty() || !(source.hasComment || takesBlanks)) return word.gap;
  write(source.text);
  if (source.text.back() <= u' ') return {};
  return source.endsInLineComment ? Gap{1, 0} : Gap{0, word.text != u";"};
}

void SourceGaps::writeRest(const TSourceToken& last) {
  if (place_.resume) endNewText();
  const Stretch above = stretchTo(nullptr);
  if (!has(place_.behind) || above.next) {  // the last words are gone
    write(TrimRight(above.text));
    const bool isSemicolon = above.next == &last && last.IsTerminator();  // the new text has its own
    place_.behind = isSemicolon ? &last : LastBesideOf(&last);
  }
  write(stretchTo(nullptr).text);
}

void SourceGaps::writeRestOfLine() {
  if (place_.resume) endNewText();
  if (has(place_.behind)) writeUpTo(*LastBesideOf(place_.behind));
}

void SourceGaps::replace(TokenRange tokens) {
  if (!has(tokens.first)) tokens.first = tokens.second;  // a caller has changed a part of it before
  if (!has(tokens.second)) tokens.second = tokens.first;
  if (has(tokens.first)) replaced_ = tokens;
}

void SourceGaps::endRemark() {
  const TSourceToken* beside = place_.resume ? CommentBehind(*place_.resume) : nullptr;
  if (!beside) return;
  const auto written = std::u16string_view(text_).substr(0, text_.find_last_not_of(LineBreak) + 1);
  if (!written.ends_with(beside->GetText())) place_ = {place_.resume};
}

void SourceGaps::goOnBehind(const TSourceToken& word) {
  (place_.resume ? place_.resume : place_.behind) = &word;
  isBehindGone_ = true;
}

void SourceGaps::replaceUpTo(const Place& end) {
  const TSourceToken* const last = end.inSource();
  const TSourceToken* const first = has(place_.behind) ? place_.behind->NextSolidToken(1) : nullptr;
  if (first && has(last) && last->PosInList >= first->PosInList) replaced_ = {first, last};
}

}  // namespace vorantis
