#include "core/sourcegaps.h"

#include <algorithm>
#include <utility>

#include "core/quoting.h"
#include "core/text.h"
#include "core/tokentext.h"

namespace vorantis {

bool IsCommand(const TSourceToken& comment) { return comment.GetText().starts_with(u"--#"); }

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
  const TSourceToken* end = EndOfCode(&word);
  for (const TSourceToken* t = end; (t = CommentBehind(*t)) && !IsRunByServer(*t);) {
    if (hasRemark || t->ObjectKind == lokOracleHint) end = t;  // SELECT /*+ first_rows */ a
  }
  const TSourceToken *const blank = word.OwnerList->After(end), *next = blank ? word.OwnerList->After(blank) : nullptr;
  const bool endsLine = next && blank->TokenKind == tkWhitespace && next->TokenKind == tkLineBreak;
  return endsLine ? blank : end;
}

/// It stands on the line of the word before it, whatever is gone between the two.
bool StaysOnLine(const TSourceToken& word) {
  return word.TokenCode == ',' || word.TokenCode == ')' || (word.IsTerminator() && !LeadsStatement(&word));  // ;WITH
}

/// It stands behind the last statement of a body.
bool EndsBody(const TSourceToken& word) { return word.TokenCode == TC_END || word.TokenCode == TC_GO; }

/// What stands behind it belongs to what comes next: WHERE, THEN, "="; unlike the END in `case .. end x`, DB2's CURRENT
/// DATE in a list, and the last word of a body.
bool LeadsOn(const TSourceToken& word) {
  if (word.TokenCode == '(' || DemandsOperand(word.TokenCode) || word.TokenKind == tkSemicolonAfterBegin) return true;
  const TSourceToken* const next = word.NextSolidToken(1);
  const bool endsItem = next && (next->IsTerminator() || EndsBody(*next) || StaysOnLine(*next));
  return IsKeywordInPlace(word) && !endsItem && !IsAnyOf(word.GetText(), {u"end", u"null"});
}

bool HasComment(std::u16string_view stretch) { return !Trim(stretch).empty(); }
bool HasLineBreak(std::u16string_view stretch) { return stretch.find(u'\n') != stretch.npos; }

std::u16string_view WithoutBlanksBefore(std::u16string_view stretch) {
  return stretch.substr(std::min(stretch.find_first_not_of(u" \t\r\n"), stretch.size()));
}

/// The blanks behind its last line break.
std::u16string_view IndentOf(std::u16string_view stretch) {
  const std::u16string_view line = stretch.substr(stretch.rfind(u'\n') + 1);
  return line.substr(0, line.find_first_not_of(u" \t"));
}

std::u16string_view LineEndIn(std::u16string_view stretch) {
  return stretch.find(LineBreak) == stretch.npos ? u"\n" : LineBreak;
}

Gap OnNextLine(Gap gap) { return gap.breaks ? gap : Gap{1, 0}; }

/// Without its comments.
std::u16string BlanksOf(std::u16string_view stretch) {
  const size_t comment = std::min(stretch.find_first_not_of(u" \t\r\n"), stretch.size());
  if (comment == stretch.size()) return std::u16string(stretch);
  if (!HasLineBreak(stretch)) return u" ";
  const size_t line = stretch.rfind(u'\n', comment);
  const std::u16string_view breaks = line == stretch.npos ? LineEndIn(stretch) : stretch.substr(0, line + 1);
  return std::u16string(breaks).append(IndentOf(stretch));
}

/// Its blanks from the last line break on.
std::u16string LastLineOf(std::u16string_view stretch) {
  return HasLineBreak(stretch) ? std::u16string(LineEndIn(stretch)).append(IndentOf(stretch)) : u" ";
}

/// The lead of a word that takes the place of another one: its line, below the empty ones of the place.
std::u16string InPlaceOf(std::u16string_view gone, std::u16string_view lead) {
  std::u16string blanks = BlanksOf(gone);
  const size_t line = lead.rfind(u'\n', lead.find_first_not_of(u" \t\r\n"));
  if (!HasLineBreak(blanks) || line == lead.npos) return blanks.append(WithoutBlanksBefore(lead));
  return blanks.substr(0, blanks.rfind(u'\n')).append(lead.substr(line));
}

int LineBreaksIn(std::u16string_view stretch) { return std::ranges::count(BlanksOf(stretch), u'\n'); }

}  // namespace

std::u16string SourceGaps::textOf(const TSourceToken& token) const {
  if (has(&token) && token.SavedText().empty()) return std::u16string(token.GetText());
  return WithLineEnds(token.GetText(), token.DbVendor(), LineEnd);
}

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
    text += t->IsComment() && !withComments_ && !isRead ? u" " : textOf(*t);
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
    if (IsCommand(*t) || SourceBreaksBefore(*t->NextSolidToken(1, true)) > 1) last = t;
  }
  return between(*end, word.OwnerList->After(last));
}

/// -- b, and below it `, b`: the comment stands once, above the separator or with an item that has left it.
std::u16string SourceGaps::takeLeadOf(const TSourceToken& separator) {
  const std::u16string lead = leadOf(separator);
  if (!HasComment(lead)) return lead;
  if (commented_.contains(&separator)) return BlanksOf(lead);
  noteComment(separator);
  return lead;
}

void SourceGaps::noteComment(const TSourceToken& ofWord) {
  commented_.insert(&ofWord);
  commentPlaces_.push_back({&ofWord, text_.size()});
}

bool SourceGaps::hasCommentsOf(const TSourceToken& separator) const {
  return commented_.contains(&separator) || commented_.contains(CommentBehind(separator));
}

void SourceGaps::goBackTo(const Place& place) {
  place_ = place;
  for (; !commentPlaces_.empty() && commentPlaces_.back().second >= text_.size(); commentPlaces_.pop_back()) {
    commented_.erase(commentPlaces_.back().first);
  }
}

/// What stands before a word that comes behind another one than in the source: the comments are its own, the blanks
/// those of the place, for it may begin a list or a line now.
std::u16string SourceGaps::gapBefore(const TSourceToken& word, bool isBehindNewText) {
  const std::u16string remarks = takeRemarks(&word);
  const TSourceToken* const before = wordBefore(word);
  if (!before) return remarks;
  const TSourceToken* const here = place_.gone ? place_.gone : WordBeside(*place_.word, 1);  // in the source
  Gone gone = here && here->PosInList < word.PosInList ? kindOf(*here, *before) : kNothing;
  if (gone == kPart && isBehindNewText) gone = kWhole;
  const std::u16string lead = takeLead(word, *before, gone == kPart ? here : nullptr);
  if (StaysOnLine(word) && !HasComment(remarks)) return lead;  // no blank at the end of a line
  if (!here) return remarks + lead;
  const bool isStatement = gone == kStatement || word.Marks & StartsStatementMark;
  const bool isBehindNew = place_.hasLead && (here == &word || (LeadsOn(*before) && !isStatement));
  if (isBehindNew && ((place_.hasComments && here == &word) || !HasComment(lead))) return remarks;

  const std::u16string ofHere = leadOf(*here);
  const bool isPassed = gone == kStatement && here->PosInList > place_.furthest;  // it may come later
  const std::u16string heading = isPassed ? headingAbove(*here) : std::u16string();
  if (HasComment(heading)) noteComment(*here);
  const bool isFirst = !place_.gone && LeadsOn(*place_.word);
  const bool isWider = gone && LineBreaksIn(ofHere) > LineBreaksIn(lead);
  const bool saysNothing = StaysOnLine(*here) && !HasLineBreak(ofHere);
  const bool isItem = (Separates(*before) || isStatement) && !EndsBody(word);  // nor FROM behind an empty SELECT
  const bool keepsLine = HasLineBreak(lead) && (!isItem || (HasComment(lead) && !isWider));
  const bool takesPlace = !place_.hasLead && (isFirst || isWider) && !saysNothing && !keepsLine;
  return remarks + heading + (takesPlace ? InPlaceOf(ofHere, lead) : lead);
}

/// What is gone between the last word and the next one. Of an item it may be a part: the t. of t.a, or an alias.
SourceGaps::Gone SourceGaps::kindOf(const TSourceToken& first, const TSourceToken& last) const {
  if (place_.word->IsTerminator() || last.IsTerminator()) return kStatement;
  if (first.Marks & StartsStatementMark || LeadsStatement(&first)) return kStatement;
  const bool isClause = DemandsOperand(first.TokenCode) || (IsKeywordInPlace(first) && StartsLine(first));
  const bool isItem = Separates(last) || (LeadsOn(*place_.word) && !LeadsOn(last));
  return isClause || isItem ? kWhole : kPart;
}

/// The lead that goes with a word. What stays of an item keeps the comments of the part that is gone.
std::u16string SourceGaps::takeLead(const TSourceToken& word, const TSourceToken& before,
                                    const TSourceToken* gonePart) {
  if (gonePart) {
    const std::u16string above = leadOf(*gonePart), behind = between(before, &word);
    return HasComment(above) && !StaysOnLine(word) ? above + behind : behind;
  }
  if (Separates(before)) {
    const std::u16string ofSeparator = takeLeadOf(before), own = leadOf(word);
    if (HasComment(ofSeparator)) return HasComment(own) ? ofSeparator + own : ofSeparator;
  }
  const std::u16string lead = leadOf(word);
  return commented_.contains(&word) ? lead.substr(headingAbove(word).size()) : lead;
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

/// The remarks of the last word, if they are still to be written, and those of the separator or ";" behind it, if that
/// is gone. `next` is the word of the source that comes next, if one does; `endsList`: no separator can come any more.
std::u16string SourceGaps::takeRemarks(const TSourceToken* next, bool endsList) {
  const std::u16string remarks = std::exchange(place_.owesRemarks, false) ? remarksOf(*place_.word) : std::u16string();
  const TSourceToken* const end = place_.word ? WordBeside(*place_.word, 1) : nullptr;  // a, -- of a
  if (!end || end == next || !HasRemark(*end)) return remarks;
  const TSourceToken& comment = *CommentBehind(*end);
  const bool isGone =
      Separates(*end) ? next || endsList : end->IsTerminator() && next && next->PosInList > place_.furthest;
  if (!isGone || commented_.contains(&comment)) return remarks;
  noteComment(comment);
  return remarks + remarksOf(*end);
}

/// A caller's text has the comment that the source has behind the word, maybe with its later lines further right: once
/// more than what it replaces.
bool SourceGaps::newTextHasRemarkOf(const TSourceToken* word) const {
  const TSourceToken* const comment = word ? CommentBehind(*word) : nullptr;
  if (!comment) return false;
  const std::u16string_view whole = comment->GetText(),
                            remark = TrimRight(whole.substr(0, whole.find_first_of(LineBreak)));
  if (remark.empty()) return true;  // a caller has taken it out
  const auto countIn = [remark](std::u16string_view text) {
    int count = 0;
    for (size_t at = 0; (at = text.find(remark, at)) != text.npos; at += remark.size()) ++count;
    return count;
  };
  return countIn(std::u16string_view(text_).substr(place_.newAt)) > countIn(replacedText());
}

bool SourceGaps::newTextHasRemark() const {
  const TSourceToken* const next = place_.word ? place_.word->NextSolidToken(1) : nullptr;
  return newTextHasRemarkOf(place_.word) || (next && next->IsTerminator() && newTextHasRemarkOf(next));
}

void SourceGaps::beginNewText(const Word& word) {
  place_.isInNewText = true;
  place_.newAt = text_.size();
  place_.ofNew = word.token;
}

/// A new text with a comment of its own takes the place of the one behind it in the source, too.
void SourceGaps::endNewText() {
  if (!std::exchange(place_.isInNewText, false)) return;
  const TSourceToken* const last = std::exchange(place_.ofNew, nullptr);
  const std::u16string own = last && last->OwnerList ? between(*last, nullptr) : std::u16string();
  if (HasComment(own)) {
    const std::u16string_view comments = TrimRight(own);
    write(comments);
    if (EndsInLineComment(comments, last->DbVendor())) text_ += LineEnd;
  }
  if (HasComment(own) || hasLineEnded() || newTextHasRemark()) place_.owesRemarks = false;
}

Gap SourceGaps::writeBefore(const Word& word) {
  const bool isOfSource = has(word.token);
  const bool isNew = !isOfSource && !word.replaced.first;
  const bool isInPlace = isNew || word.origin == kStandIn;
  if (std::exchange(place_.isCommentedOut, false) && isInPlace) return writeBehindCommentedOut(word);
  if (isNew) return writeBeforeNew(word);
  const bool isBehindNewText = place_.isInNewText;
  const bool hasRemark = isBehindNewText && newTextHasRemarkOf(word.token);
  endNewText();
  replaced_ = word.replaced;
  const auto [first, last] = isOfSource ? TokenRange(word.token, word.token) : word.replaced;
  const TSourceToken* const before = place_.word;
  const bool isNext = before && before->NextSolidToken(1) == first;
  const bool isUnchanged = isNext && place_.owesRemarks;
  std::u16string gap;
  if (before) gap = isUnchanged ? between(*before, first) : gapBefore(*first, isBehindNewText);
  const bool hasGap = before && !place_.hasLead;
  const bool takesGap = word.isBehindNew && !HasComment(gap);
  const bool separates = Separates(*first);
  // The remark behind it.
  const bool isOfGone = separates && !isNext && isBehindNewText;
  if (separates && HasComment(gap)) noteComment(*first);
  if (separates && HasRemark(*first) && !isOfGone) noteComment(*CommentBehind(*first));
  if (!takesGap) write(gap);
  place_ = {.word = last,
            .furthest = std::max(place_.furthest, last->PosInList),
            .owesRemarks = !isOfGone && !hasRemark,
            .isInNewText = !isOfSource,
            .newAt = text_.size(),
            .ofNew = word.token};
  if (takesGap) return word.gap;
  if (gap.empty()) return hasGap ? Gap{0, kNone} : word.gap;
  if (!EndsInLineComment(gap, first->DbVendor())) return {};
  text_.resize(TrimRight(text_).size());
  return OnNextLine(word.gap);
}

/// Behind a comment that stands in the place of code. What stands in for that code has its remarks.
Gap SourceGaps::writeBehindCommentedOut(const Word& word) {
  const auto upToComment = std::u16string_view(text_).substr(0, text_.find_first_not_of(u" \t\r\n", place_.newAt));
  const std::u16string_view above = TrimRightSpaces(upToComment);  // a script may be one long line: it isn't searched
  const bool startsLine = above.ends_with(u'\n');
  const bool isClause = word.origin == kClause;
  const TSourceToken* const before = replaced_.first ? replaced_.first->NextSolidToken(-1) : nullptr;
  const bool isStatement = word.gap.breaks && !isClause && before && !DemandsOperand(before->TokenCode);
  const TSourceToken* const next = isStatement ? place_.word->NextSolidToken(2) : nullptr;  // behind the ";"
  const std::u16string remarks = word.origin == kStandIn ? std::u16string() : takeRemarks(next);
  write(remarks);
  beginNewText(word);
  if (startsLine && !isClause) return {1, static_cast<int>(upToComment.size() - above.size())};
  if (EndsInLineComment(remarks, place_.word->DbVendor())) return OnNextLine(word.gap);
  return isClause || hasLineEnded() ? word.gap : Gap{0, 1};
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
  beginNewText(word);
  if (!place_.word) return word.gap;
  const TSourceToken& last = *place_.word;
  const TSourceToken* const next = WordBeside(last, 1);
  const bool separates = IsNewSeparator(word.text);
  const bool isClause = word.origin == kClause || word.origin == kInLine;
  const bool isBeforeNext =
      isFirst && !separates && !isClause && (LeadsOn(last) || next == statement_ || (word.gap.breaks && !word.origin));
  if (isBeforeNext && next) return writeLeadOf(*next, word);

  const bool goesOn = next && !separates && !StaysOnLine(*next) && !HasLineBreak(between(last, next));
  const Gap gap = word.gap.breaks && (goesOn || word.origin == kInLine) ? Gap{0, 1} : word.gap;
  const bool isBeforeComment = !separates || (word.text == u"," && EndOf(last)->TokenKind == tkLineComment);
  const bool endsLine = EndsInLineComment(word.text, last.DbVendor());
  if (!word.gap.breaks && isBeforeComment && !endsLine) return gap;  // a x, -- of a
  if (!gap.breaks && !HasComment(remarksOf(last))) return gap;       // before the blanks at the end of the line
  const std::u16string remarks = takeRemarks(nullptr, isClause);
  write(remarks);
  return EndsInLineComment(remarks, last.DbVendor()) ? OnNextLine(word.gap) : gap;
}

/// The new word stands between a word that leads on and what that leads to: SELECT, THEN, "(".
Gap SourceGaps::writeLeadOf(const TSourceToken& next, const Word& word) {
  write(takeRemarks(&next));
  place_.hasLead = true;
  std::u16string lead = leadOf(next);
  const bool opensBody = word.gap.breaks && !word.origin && word.text != u"(";  // BEGIN
  if (opensBody) {  // which keeps its column, if that is further right
    const bool startsLine = HasLineBreak(lead);
    place_.hasComments = !HasComment(lead) && (!startsLine || next.ColumnNo - 1 <= word.gap.blanks);
    return startsLine ? word.gap : Gap{0, 1};
  }
  place_.hasComments = !word.origin || &next == statement_;
  if (!place_.hasComments && HasComment(lead)) lead = LastLineOf(lead);
  write(lead);
  return lead.empty() ? word.gap : Gap{};
}

void SourceGaps::passOver(const TSourceToken& first, const TSourceToken& last) {
  endNewText();
  write(takeRemarks(&first) + headingAbove(first));
  place_ = {.word = &last, .furthest = last.PosInList, .gone = place_.gone ? place_.gone : &first};
}

void SourceGaps::writeRest(const TSourceToken& last) {
  writeRestOfLine(true);
  const TSourceToken* const word = EndsNothing(last) && place_.word != &last ? WordBeside(last, -1) : &last;
  write(between(*EndOf(*word), nullptr));
}

void SourceGaps::writeRestOfLine(bool endsList) {
  endNewText();
  write(takeRemarks(nullptr, endsList));
}

std::u16string SourceGaps::replacedText() const {
  std::u16string text;
  for (const TSourceToken* t = replaced_.first; t; t = t == replaced_.second ? nullptr : t->OwnerList->After(t)) {
    text += t->GetText();
  }
  return text;
}

TokenRange SourceGaps::partOf(TokenRange tokens) const {
  if (!has(tokens.first)) tokens.first = tokens.second;  // a caller has changed a part of it before
  if (!has(tokens.second)) tokens.second = tokens.first;
  return has(tokens.first) ? tokens : TokenRange();
}

void SourceGaps::endRemark() {
  place_.isInNewText = false;
  place_.isCommentedOut = place_.word;
  if (newTextHasRemark()) place_.owesRemarks = false;
}

TokenRange SourceGaps::upTo(const Place& end) const {
  const TSourceToken* const first = has(place_.word) ? place_.word->NextSolidToken(1) : nullptr;
  if (!first || !has(end.word) || end.word->PosInList < first->PosInList) return {};
  return {first, EndOfCode(end.word)};
}

}  // namespace vorantis
