#include "core/sourcegaps.h"

#include <algorithm>
#include <utility>

#include "core/quoting.h"
#include "core/text.h"
#include "core/tokentext.h"

namespace vorantis {

namespace {

/// The second ";" of a;; and that of ;WITH behind another: what stands between statements belongs to none.
bool EndsNothing(const TSourceToken& token) {
  const TSourceToken* before = token.IsTerminator() ? token.NextSolidToken(-1) : nullptr;
  return before && (before->IsTerminator() || before->TokenKind == tkSemicolonAfterBegin);
}

const TSourceToken* WordBeside(const TSourceToken& word, int step) {
  const TSourceToken* t = word.NextSolidToken(step);
  while (t && EndsNothing(*t)) t = t->NextSolidToken(step);
  return t;
}

/// Where its line ends: behind its remarks, if it has some, and the blanks before the line break.
const TSourceToken* EndOf(const TSourceToken& word) {
  const bool hasRemark = HasRemark(word);
  const TSourceToken* end = &word;
  for (const TSourceToken* t = end; (t = CommentBehind(*t)) && !IsRunByServer(*t);) {
    if (hasRemark || t->ObjectKind == lokOracleHint) end = t;  // SELECT /*+ first_rows */ a
  }
  const TSourceToken *const blank = word.OwnerList->After(end), *next = blank ? word.OwnerList->After(blank) : nullptr;
  const bool endsLine = next && blank->TokenKind == tkWhitespace && next->TokenKind == tkLineBreak;
  return endsLine ? blank : end;
}

/// It stands on the line of the word before it, whatever is gone between the two.
bool StaysOnLine(const TSourceToken& word) {
  return word.TokenCode == ',' || word.TokenCode == ')' || word.TokenCode == '.' || word.IsTerminator();
}

/// What stands behind it belongs to what comes next: WHERE, THEN, "="; unlike the END in `case .. end x`.
bool LeadsOn(const TSourceToken& word) {
  return word.TokenCode == '(' || DemandsOperand(word.TokenCode) ||
         (IsKeywordInPlace(word) && !IsAnyOf(word.GetText(), {u"end", u"null"}));
}

bool HasComment(std::u16string_view stretch) { return !Trim(stretch).empty(); }
bool HasLineBreak(std::u16string_view stretch) { return stretch.find(u'\n') != stretch.npos; }

std::u16string_view WithoutBlanksBefore(std::u16string_view stretch) {
  return stretch.substr(std::min(stretch.find_first_not_of(u" \t\r\n"), stretch.size()));
}

/// Its last line break and the blanks behind that.
std::u16string LastLineOf(std::u16string_view stretch) {
  const std::u16string_view line = stretch.substr(stretch.rfind(u'\n') + 1);
  return std::u16string(LineBreak).append(line.substr(0, line.find_first_not_of(u" \t")));
}

}  // namespace

/// What stands there but words.
std::u16string SourceGaps::between(const TSourceToken& from, const TSourceToken* to) const {
  std::u16string text;
  for (const TSourceToken* t = &from; (t = from.OwnerList->After(t)) && t != to;) {
    if (t->IsSolid() && !EndsNothing(*t)) break;
    if (t == leftOut_) {  // with the blank behind it
      const TSourceToken* blank = from.OwnerList->After(t);
      if (blank && blank->TokenKind == tkWhitespace) t = blank;
      continue;
    }
    const bool isRead = IsRunByServer(*t) || t->ObjectKind == lokOracleHint;
    text += t->IsComment() && !withComments_ && !isRead ? u" " : t->GetText();
  }
  return text;
}

std::u16string SourceGaps::remarksOf(const TSourceToken& word) const {
  return between(word, word.OwnerList->After(EndOf(word)));
}

/// That of the source, or the second ";" of a;; if that has been written.
const TSourceToken* SourceGaps::wordBefore(const TSourceToken& word) const {
  const TSourceToken *const before = WordBeside(word, -1), *last = place_.word;
  const bool isBetween = before && last && last->PosInList > before->PosInList && last->PosInList < word.PosInList;
  return isBetween ? last : before;
}

std::u16string SourceGaps::leadOf(const TSourceToken& word) const {
  const TSourceToken* const before = wordBefore(word);
  return before ? between(*EndOf(*before), &word) : std::u16string();
}

/// What stands above an empty line stays when the statement below it goes: the head of a group.
std::u16string SourceGaps::headingAbove(const TSourceToken& word) const {
  const TSourceToken* const before = wordBefore(word);
  if (!before) return {};
  const TSourceToken *const end = EndOf(*before), *last = end;
  for (const TSourceToken* t = end; (t = t->NextSolidToken(1, true)) != &word;) {
    const bool isCommand = t->GetText().starts_with(u"--#");  // --#SET TERMINATOR @
    if (isCommand || SourceBreaksBefore(*t->NextSolidToken(1, true)) > 1) last = t;
  }
  return last == end ? std::u16string() : between(*end, word.OwnerList->After(last));
}

/// What stands between the last word of the text and this one.
std::u16string SourceGaps::gapBefore(const TSourceToken& word) {
  const std::u16string remarks = takeRemarks(&word);
  const TSourceToken* const before = wordBefore(word);
  if (!before) return remarks;
  const bool needsLine = EndsInLineComment(remarks, word.DbVendor());
  if (before->PosInList > place_.furthest) return remarks + leadBehindGone(word, *before, needsLine);
  const std::u16string lead = leadOf(word), ofGone = place_.gone ? leadOf(*place_.gone) : std::u16string();
  if (HasLineBreak(lead)) return remarks + lead;
  if (HasLineBreak(ofGone)) return remarks + LastLineOf(ofGone).append(WithoutBlanksBefore(lead));  // a; b, without a
  return remarks + (needsLine && HasComment(lead) ? std::u16string(LineBreak) : std::u16string()) + lead;
}

/// The lead of a word when others are gone before it. What is written on a line of its own stays so.
std::u16string SourceGaps::leadBehindGone(const TSourceToken& word, const TSourceToken& before, bool needsLine) const {
  const TSourceToken& gone = *WordBeside(*place_.word, 1);
  const std::u16string ofGone = leadOf(gone);
  const bool isStatement =
      gone.Marks & (StartsStatementMark | tmNoSql) || before.IsTerminator() || IsSendingSlash(&before);
  const bool isClause = DemandsOperand(gone.TokenCode) || (IsKeywordInPlace(gone) && StartsLine(gone));
  const bool isWhole = isStatement || isClause || Separates(before);
  if (!isWhole) {  // t. of t.a, or an alias: the rest of the item keeps all comments
    std::u16string behind = between(before, &word);
    if (HasComment(ofGone) || HasLineBreak(ofGone)) {
      behind.erase(0, behind.find_first_not_of(u" \t"));
      const bool startsLine = LineBreak.find(behind[0]) != LineBreak.npos;  // else, and below it what stays
      return std::u16string(startsLine ? TrimRight(ofGone) : ofGone) + behind;
    }
    return behind.empty() && !StaysOnLine(word) ? ofGone : behind;
  }
  std::u16string lead = leadOf(word);
  const bool isBelowComment = Separates(before) && StartsLine(before) && HasComment(leadOf(before));
  if (isBelowComment) lead = leadOf(before);  // -- b, and below it `, b`
  const bool isFirst = LeadsOn(*place_.word) && !place_.hasLead && Separates(before) && !HasComment(lead);
  const bool takesPlace = Separates(gone) ? Separates(word) || needsLine : !StaysOnLine(word);
  if (takesPlace && isFirst && !HasLineBreak(ofGone)) return HasComment(ofGone) ? u" " : ofGone;
  const bool hasHeading = isStatement && !StaysOnLine(word) && !place_.hasLead;
  std::u16string heading = hasHeading ? headingAbove(gone) : std::u16string();
  if (takesPlace && HasLineBreak(ofGone) && (isFirst || !HasLineBreak(lead))) {
    return heading.append(LastLineOf(ofGone)).append(WithoutBlanksBefore(lead));
  }
  if (!heading.empty() && !HasLineBreak(lead.substr(lead.find(u'\n') + 1))) heading += LineBreak;
  return heading + lead;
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

/// The remarks of the last word, if they are still to be written. `next` is the word of the source that comes next.
std::u16string SourceGaps::takeRemarks(const TSourceToken* next) {
  if (!std::exchange(place_.owesRemarks, false)) return {};
  std::u16string remarks = remarksOf(*place_.word);
  const TSourceToken* const end = WordBeside(*place_.word, 1);  // a, -- of a
  const bool isGone = next && end && end != next && (Separates(*end) || end->IsTerminator());
  return isGone && HasRemark(*end) ? remarks + remarksOf(*end) : remarks;
}

/// A new text with a comment of its own takes the place of the one behind it in the source, too.
void SourceGaps::endNewText() {
  if (!std::exchange(place_.isInNewText, false)) return;
  const TSourceToken* const last = std::exchange(place_.ofNew, nullptr);
  const std::u16string own = last && last->OwnerList ? between(*last, nullptr) : std::u16string();
  if (HasComment(own)) {
    const std::u16string_view comments = TrimRight(own);
    write(comments);
    if (EndsInLineComment(comments, last->DbVendor())) text_ += LineBreak;
  }
  if (HasComment(own) || hasLineEnded()) place_.owesRemarks = false;
}

Gap SourceGaps::writeBefore(const Word& word) {
  const bool isOfSource = has(word.token);
  if (!isOfSource && !word.replaced.first) return writeBeforeNew(word);
  endNewText();
  const auto [first, last] = isOfSource ? TokenRange(word.token, word.token) : word.replaced;
  const TSourceToken* const before = place_.word;
  const bool isNext = before && (before->NextSolidToken(1) == first || WordBeside(*before, 1) == first);
  const bool hasGap = before && !(place_.hasLead && isNext);
  std::u16string gap;
  if (hasGap) gap = isNext && place_.owesRemarks ? between(*before, first) : gapBefore(*first);
  const bool takesGap = isOfSource && isMoved(first) && !HasComment(gap);
  place_ = {last, std::max(place_.furthest, last->PosInList), true};
  place_.isInNewText = !isOfSource;
  if (!isOfSource) place_.ofNew = word.token;
  if (takesGap) return word.gap;
  if (gap.empty()) return hasGap && isNext ? Gap{0, kNone} : word.gap;
  write(gap);
  if (!EndsInLineComment(gap, first->DbVendor())) return {};
  text_.resize(TrimRight(text_).size());
  return word.gap.breaks ? word.gap : Gap{1, 0};
}

/// Before a word that the source does not have.
Gap SourceGaps::writeBeforeNew(const Word& word) {
  const TSourceToken* const ofNew = word.token && word.token->OwnerList ? place_.ofNew : nullptr;
  if (ofNew && ofNew->OwnerList == word.token->OwnerList) {  // the text has gaps of its own
    const TSourceToken* const before = word.token->NextSolidToken(-1);
    const std::u16string gap = before ? between(*before, word.token) : std::u16string();
    place_.ofNew = word.token;
    write(gap);
    return {0, gap.empty() ? kNone : 0};
  }
  if (word.text == u")") return word.gap;  // (c = 3 or d = 4) -- d
  const bool isFirst = !place_.isInNewText;
  endNewText();
  place_.isInNewText = true;
  place_.ofNew = word.token;
  if (!place_.word) return word.gap;
  const TSourceToken& last = *place_.word;
  const TSourceToken* const next = WordBeside(last, 1);
  const bool separates = IsAnyOf(word.text, {u",", u"and", u"or"});
  const bool isBeforeNext = isFirst && !separates && (LeadsOn(last) || (word.gap.breaks && !word.origin));
  if (isBeforeNext && !place_.hasLead && next) return writeLeadOf(*next, word);

  const bool hasLineComment = EndOf(last)->TokenKind == tkLineComment;
  const bool isBeside = !separates || !CommentBehind(last) || (word.text == u"," && hasLineComment);  // a x, -- of a
  if (!word.gap.breaks && isBeside) return word.gap;
  const bool goesOn = next && !StaysOnLine(*next) && !BreaksLineBefore(*next);
  const bool staysInLine = word.gap.breaks && (goesOn || word.origin == kInLine);
  if (staysInLine && !CommentBehind(last)) return {0, 1};
  const std::u16string remarks = takeRemarks(nullptr);
  const bool needsLine = EndsInLineComment(remarks, last.DbVendor());
  write(remarks);
  if (needsLine) return word.gap.breaks ? word.gap : Gap{1, 0};
  return staysInLine ? Gap{0, 1} : word.gap;
}

/// The new word stands between a word that leads on and what that leads to: SELECT, THEN, "(".
Gap SourceGaps::writeLeadOf(const TSourceToken& next, const Word& word) {
  write(takeRemarks(&next));
  std::u16string lead = gapBefore(next);
  if (word.origin == kStandIn && HasLineBreak(lead)) lead = headingAbove(next) + LastLineOf(lead);  // next is gone
  place_.hasLead = true;
  write(lead);
  return lead.empty() ? word.gap : Gap{};
}

void SourceGaps::passOver(const TSourceToken& first, const TSourceToken& last) {
  endNewText();
  if (has(place_.word)) write(takeRemarks(&first) + headingAbove(first));
  const TSourceToken* const gone = place_.gone && HasLineBreak(leadOf(*place_.gone)) ? place_.gone : &first;
  place_ = {&last, last.PosInList};
  place_.gone = gone;
}

void SourceGaps::writeRest(const TSourceToken& last) {
  endNewText();
  if (!has(place_.word)) return;
  write(takeRemarks(nullptr));
  const TSourceToken* const word = EndsNothing(last) && place_.word != &last ? WordBeside(last, -1) : &last;
  write(between(*EndOf(*word), nullptr));
}

void SourceGaps::writeRestOfLine() {
  endNewText();
  if (has(place_.word)) write(takeRemarks(nullptr));
}

TokenRange SourceGaps::partOf(TokenRange tokens) const {
  if (!has(tokens.first)) tokens.first = tokens.second;  // a caller has changed a part of it before
  if (!has(tokens.second)) tokens.second = tokens.first;
  return has(tokens.first) ? tokens : TokenRange();
}

void SourceGaps::endRemark() {
  const TSourceToken* const beside = place_.word ? CommentBehind(*place_.word) : nullptr;
  if (!beside) return;
  const auto written = std::u16string_view(text_).substr(0, text_.find_last_not_of(LineBreak) + 1);
  place_ = {place_.word, place_.furthest, !written.ends_with(beside->GetText())};
}

TokenRange SourceGaps::upTo(const Place& end) const {
  const TSourceToken* const first = has(place_.word) ? place_.word->NextSolidToken(1) : nullptr;
  return first && has(end.word) && end.word->PosInList >= first->PosInList ? TokenRange(first, end.word) : TokenRange();
}

}  // namespace vorantis
