#include "core/composer.h"

#include <algorithm>
#include <utility>

#include "core/lzfmtopt.h"
#include "core/quoting.h"
#include "core/sqlstring.h"
#include "core/text.h"
#include "core/tokentext.h"

namespace vorantis {
namespace {

bool IsDot(std::u16string_view text) { return text[0] == u'.' ? text.size() == 1 : IsDoubleColon(text); }

bool ClosesUp(std::u16string_view text) {  // no blank before it
  return text[0] == u',' || text[0] == u';' || text[0] == u')' || IsDot(text);
}

bool OpensTight(std::u16string_view text) {  // none after it
  return !text.empty() && ((text.size() == 1 && text[0] == u'(') || IsDot(text));
}

/// A reserved word that stands for itself: neither a function nor a name.
bool IsKeyword(const TSourceToken& token) {
  return token.TokenKind == tkKeyword && !token.ObjectKind && !(token.Flags & tfName);
}

/// Keywords with their parentheses look like calls: IDENTITY(1, 1).
bool LooksLikeCall(const TSourceToken& keyword) {
  return keyword.TokenCode == TC_IDENTITY || keyword.TokenCode == TC_INDEX || keyword.TokenCode == TC_RAISERROR ||
         keyword.TokenCode == TC_EXEC || keyword.TokenCode == TC_EXECUTE;
}

/// online=on, but neither `online =on` nor `online= on`
bool TouchesBoth(const TSourceToken& sign) {
  const TSourceToken *before = sign.OwnerList->Before(&sign), *next = sign.OwnerList->After(&sign);
  return before && before->IsSolid() && next && next->IsSolid();
}

/// Two tokens that touch in the source, and may: f(x), but not `)as`, `in(1,2)`, `select*`.
bool StayTogether(const TSourceToken& before, const TSourceToken& token) {
  if (before.TokenKind == tkComma) return false;
  if (token.TokenCode == '=') return TouchesBoth(token);
  if (before.TokenCode == '=') return TouchesBoth(before);
  if (IsKeyword(before)) return token.TokenCode == '(' && LooksLikeCall(before);
  const bool isWord = token.TokenKind >= tkString && token.TokenKind <= tkKeyword;
  const bool endsValue = before.TokenCode == ')' || (before.TokenKind >= tkNumber && before.TokenKind < tkIdentifier);
  return !IsKeyword(token) && !(isWord && endsValue);
}

/// Nothing but blanks stands between the two in the source, as between most.
bool IsNextWord(const TSourceToken& before, const TSourceToken& token) {
  if (before.OwnerList != token.OwnerList || before.IsComment()) return false;
  const int distance = token.PosInList - before.PosInList;
  if (distance != 2) return distance == 1;
  const uint8_t between = token.OwnerList->Before(&token)->TokenKind;
  return between == tkWhitespace || between == tkLineBreak;
}

/// The dot behind it begins a name: FROM ..t
bool PrecedesName(const TSourceToken& token) {
  return IsKeyword(token) || (token.TokenKind >= tkComma && token.TokenKind <= tkOperator);
}

/// a := 1;  -- a remark
///          -- that goes on
bool ContinuesRemark(const TSourceToken& before, const TSourceToken& remark, const TSourceToken& comment,
                     const TSourceToken& next) {
  if (comment.LineNo != remark.LineNo + 1) return false;
  const TSourceToken* beside = comment.NextSolidToken(1, true);
  if (beside != &next && SourceBreaksBefore(*beside) == 0) return false;  // two side by side stay so
  const int column = SourceColumnOf(comment);
  if (column == SourceColumnOf(remark)) return true;
  // Nobody knows how wide the author's tabs are.
  return before.TokenCode == ';' && column > std::max(SourceIndentOf(before), SourceIndentOf(next));
}

/// The comment touches the line above, and an empty line parts it from the token.
bool StandsWithLineAbove(const TSourceToken& comment, const TSourceToken& token) {
  if (GlobalFmtOpt.EmptyLines == 2 || SourceBreaksBefore(comment) > 1) return false;
  for (const TSourceToken* t = &comment; t != &token;) {
    t = t->NextSolidToken(1, true);
    if (SourceBreaksBefore(*t) > 1) return true;
  }
  return false;
}

/// Line breaks before a comment or token that follows a comment; none between two comments side by side.
int BreaksBehindComment(const TSourceToken& token) {
  const int breaks = SourceBreaksBefore(token);
  const int empty = GlobalFmtOpt.EmptyLines == 2 ? 0 : GlobalFmtOpt.EmptyLines == 1 ? 1 : INT16_MAX - 1;
  return token.IsComment() && breaks == 0 ? 0 : 1 + std::clamp(breaks - 1, 0, empty);
}

/// As the scanner has found it, so it holds no line break.
bool IsScannedWord(const TSourceToken* token) {
  return token && IsPlainWord(*token) && token->GetText()[0] != u'`' && token->SavedText().empty();
}

/// Without a blank the two may read as one, or as something else: d--5, select5from, 'a''b', n'a'. A sign parts words.
bool WouldJoin(std::u16string_view before, std::u16string_view after) {
  const bool isUsual = before.empty() || after.empty() || OpensTight(before) || ClosesUp(after) || after[0] == u'(';
  if (isUsual || before.back() == u',' || before.back() == u'@' || after[0] == u'@') return NeedsSpace(before, after);
  return IsOperatorCharacter(before.back()) == IsOperatorCharacter(after[0]) || NeedsSpace(before, after);
}

/// Of the lines behind the first one.
int LeastIndent(std::u16string_view text) {
  size_t least = INT16_MAX;
  for (size_t line = 0; (line = text.find(u'\n', line)) != text.npos;) {
    const size_t begin = text.find_first_not_of(u" \t", ++line);
    if (begin != text.npos && !IsLineBreakChar(text[begin])) least = std::min(least, begin - line);
  }
  return static_cast<int>(least);
}

/// The words that lists and conditions have for a separator that the source lacks.
bool IsNewSeparator(std::u16string_view text) { return IsAnyOf(text, {u",", u"and", u"or"}); }

/// end;; and a statement that takes the second ";" for its own: the first one is next.
TSourceToken* TerminatorBehind(const TSourceToken* last, TSourceToken* own) {
  TSourceToken* const next = last && last->OwnerList == own->OwnerList ? last->NextSolidToken(1) : nullptr;
  return next && next->IsTerminator() && next->PosInList < own->PosInList ? next : own;
}

/// The separator that the source has behind the last word, for a comment may stand there: a, -- of a. `own` is that of
/// the next item, unless a caller has added it; others may have gone before it. nullptr when the source has none there.
TSourceToken* SeparatorBehind(const TSourceToken* last, TSourceToken* own) {
  TSourceToken* const next = last ? last->NextSolidToken(1) : nullptr;
  if (!own) return next && next->TokenCode == ',' && HasRemark(*next) ? next : nullptr;
  if (!last || last->OwnerList != own->OwnerList) return own;
  const bool isOfList = next && next->TokenCode == own->TokenCode;
  const bool isMoved = own->PosInList <= last->PosInList;
  const bool isBehindNewItem = last->TokenCode == own->TokenCode;
  if (isMoved && StartsLine(*own) && !HasRemark(*own)) return own;  // -- b, and below it `, b`
  if (isMoved || isBehindNewItem) return isOfList ? next : nullptr;
  return isOfList && (HasRemark(*next) || HasRemark(*own)) ? next : own;
}

}  // namespace

// --- Scopes and marks ------------------------------------------------------------------------------------------------

int Composer::lineStart() const { return known_ ? scopes_[known_ - 1].column + scopes_[known_ - 1].shift : 0; }

/// The column of a text that a comment has driven to the next line.
int Composer::lineAfterComment(std::u16string_view text) const {
  const bool goesOn = goesOn_ || (known_ && scopes_[known_ - 1].isOfClauses);
  return goesOn && !ClosesUp(text) ? wordEnd_ + std::max(0, next_.blanks - 1) : lineStart();
}

void Composer::openScope() {
  scopes_.push_back({std::max(flush_, 0), 0});
  if (flush_ >= 0) known_ = scopes_.size();
}

/// A comment follows the token that was placed last.
void Composer::noteWordEnd(const TSourceToken& token) {
  const bool opens = OpensTight(lastText());
  wordEnd_ = column_ + !opens;
  goesOn_ = opens || token.TokenKind == tkKeyword;
}

void Composer::closeScope() {
  const Scope inner = scopes_.back();
  scopes_.pop_back();
  known_ = std::min(known_, scopes_.size());
  // What stands left of the last AND is an expression, too.
  const bool isLeftOperand =
      inner.separator && known_ && known_ == scopes_.size() && scopes_.back().start == inner.start;
  if (isLeftOperand && !scopes_.back().separator) scopes_.back().separator = inner.separator;
}

void Composer::shiftScope(int n) {
  if (known_) scopes_[known_ - 1].shift += n;
}

const TSourceToken* Composer::tokenBefore() const {
  return frames_.empty() ? nullptr : LastWord(marks_[frames_.back()].last);
}

TDbVendor Composer::dialect() const {
  const TLz_Node* node = around(0);
  return node ? static_cast<TDbVendor>(node->DbVendor) : DbVGeneric;
}

bool Composer::endsStatement() const { return !writesText() || endsWith(u";", dialect()); }

bool Composer::endsWith(std::u16string_view terminator, TDbVendor dialect) const {
  if (const TSourceToken* last = LastWord(last_)) return last->IsTerminator();
  const std::u16string_view text = lastText();  // that a caller has set, maybe with a comment at its end
  const std::vector<TextPiece> words = PiecesOf(text, dialect);
  return !words.empty() && std::u16string_view(text.begin(), words.back().text.end()).ends_with(terminator);
}

int Composer::setMark() {
  marks_.push_back({out_.size(), lastAt_, column_, known_, next_, last_, left_, source_.place(), started_});
  return static_cast<int>(marks_.size()) - 1;
}

bool Composer::isBlankSince(int mark) const {
  for (size_t i = marks_[mark].size; i < out_.size(); ++i) {
    if (!IsBlank(out_[i]) && LineBreak.find(out_[i]) == LineBreak.npos) return false;
  }
  return true;
}

void Composer::takeBackTo(int mark) {
  const State& state = marks_[mark];
  out_.resize(state.size);
  lastAt_ = state.lastAt;
  column_ = state.column;
  known_ = std::min(known_, state.known);
  next_ = state.next;
  last_ = state.last;
  left_ = state.left;
  source_.goBackTo(state.place);
  started_ = state.started;
  while (writtenRemarks_ && remarks_[writtenRemarks_ - 1].at >= out_.size()) --writtenRemarks_;
}

void Composer::replaceSince(int mark) {
  const SourceGaps::Place end = source_.place();
  takeBackTo(mark);
  const auto isOfThat = [this](const Remark& remark) { return remark.from >= out_.size(); };
  remarks_.erase(std::remove_if(remarks_.begin() + writtenRemarks_, remarks_.end(), isOfThat), remarks_.end());
  source_.replaceUpTo(end);
  if (!source_.replaced().first) next_.origin = SourceGaps::kAdded;
}

bool Composer::enter(TLz_Node& node) {
  if (broken_) return false;
  if (source_) {
    onReplaced(node.Replaced());
    next_.origin = SourceGaps::kUnchanged;
    next_.node = node.HasRange() ? nullptr : &node;
  }
  if (writesText() && node.HasOverride()) {
    literal(node.OverrideText());
    return false;
  }
  openScope();
  flush_ = -1;
  if (writesText()) frames_.push_back(mark());
  return true;
}

void Composer::leave(TLz_Node&) {
  closeScope();
  if (writesText()) {
    dropMark(frames_.back());
    frames_.pop_back();
  }
}

int Composer::widthOf(TLz_Node* node) {
  if (!node || mode_ == kPlain || measures_) return -1;
  Composer measure(mode_, breaks_);
  measure.measures_ = true;
  measure.compose(*node);
  return measure.broken_ ? -1 : measure.column_;
}

bool Composer::wrapsAt(TSourceToken& op, TLz_Node* operand) {
  const int room = LineWidthIn(op.DbVendor()) - column_;
  const bool mayWrap = mode_ == kLayout && !measures_ && room < kWidestGap && !GlobalFmtOpt.CompactMode;
  if (mayWrap && !(op.Flags & tfWrapped) && static_cast<int>(op.GetText().size()) + 2 + widthOf(operand) > room) {
    op.Flags |= tfWrapped;
    hasWrapped_ = true;
  }
  return op.Flags & tfWrapped;
}

int Composer::shiftOf(const TLz_Node& node) const {
  if (shifts_.empty()) return 0;
  const auto at = shifts_.find(&node);
  return at == shifts_.end() ? 0 : at->second;
}

// --- Gaps ------------------------------------------------------------------------------------------------------------

void Composer::onLine(int indent, int breaks) {
  if (measures_ && started_) broken_ = true;
  next_ = {std::max(next_.breaks, breaks), std::max(0, lineStart() + indent), kAuto};
}

inline int Composer::autoBlanks(const TSourceToken* token, std::u16string_view text) const {
  if (OpensTight(lastText())) return 0;
  const bool touch = token && last_ && TouchInSource(*last_, *token);
  if (IsDot(text) && !touch && last_ && PrecedesName(*last_)) return 1;
  return ClosesUp(text) || (isPretty() && touch && StayTogether(*last_, *token)) ? 0 : 1;
}

/// The line of the place, as far as that. Where text is as in the source, lines below have the tabs of the one above.
std::u16string Composer::lineUpTo(size_t place) const {
  if (!source_) return {};
  const std::u16string_view text = std::u16string_view(out_).substr(0, place);
  return std::u16string(text.substr(text.size() - LastLineLength(text)));
}

void Composer::write(std::u16string_view text, Gap gap) {
  const bool startsLine = gap.breaks || (source_ && out_.ends_with(u'\n'));
  const std::u16string last = startsLine && source_ ? lineUpTo(TrimRight(out_).size()) : std::u16string();
  for (int i = 0; i < gap.breaks; ++i) out_ += LineBreak;
  const TSourceToken* const lineLike = std::exchange(lineLike_, nullptr);
  if (startsLine && lineLike) {
    const std::u16string_view blanks = lineLike->OwnerList->Before(lineLike)->GetText();
    out_ += blanks.substr(blanks.rfind(u'\n') + 1);
  } else if (startsLine) {
    const bool isBelowLast = last.find_first_not_of(u" \t") == static_cast<size_t>(gap.blanks);
    AppendIndent(out_, gap.blanks, isBelowLast || !known_ ? last : lineUpTo(scopes_[known_ - 1].at));
  } else {
    out_.append(gap.blanks, u' ');
  }
  lastAt_ = out_.size();
  out_ += text;
}

/// Writes a text with its gap, or keeps the gap on the token.
inline void Composer::place(TSourceToken* token, std::u16string_view text, Gap gap) {
  gap.blanks = std::clamp(gap.blanks, 0, kWidestGap);
  if (writesText() && token && token->TokenKind == tkBlockComment) {
    write(WithLineEnds(text, token->DbVendor()), gap);
  } else if (writesText()) {
    write(text, gap);
  } else {
    unwritten_ = text;
    if (!measures_) SetGapBefore(*token, gap);
  }
  column_ = startColumn_ = gap.breaks ? gap.blanks : column_ + gap.blanks;
  for (; known_ < scopes_.size(); ++known_) scopes_[known_] = {column_ - next_.fill, 0, lastAt_, lastAt_};
  column_ += static_cast<int>(text.size());
  if (text.size() > 1 && !IsScannedWord(token) && text.find_first_of(LineBreak) != text.npos) {
    column_ = LastLineLength(text);
    broken_ = broken_ || measures_;
  }
  // The ")" behind a new text belongs to it.
  const bool closesNewText = !token && text == u")" && last_ && left_ && last_->OwnerList != left_->OwnerList;
  if (last_ && !closesNewText && (!token || token->OwnerList != last_->OwnerList)) left_ = last_;
  last_ = token;
  started_ = true;
  next_ = {};
}

/// The gap that was asked for, or else the usual one.
inline Gap Composer::gapBefore(const TSourceToken* token, std::u16string_view text) const {
  if (!started_ || (last_ && MustTouch(*last_, token))) return {};
  if (next_.breaks && !(token && StaysOnLine(last_, *token))) return {next_.breaks, next_.indent};
  if (last_ && (last_->TokenKind == tkLineComment || (token && NeedsLineBreak(*last_, *token)))) {
    return {1, lineAfterComment(text)};
  }
  if (const int blanks = next_.blanks == kAuto ? autoBlanks(token, text) : next_.blanks) return {0, blanks};
  if (last_ && last_->IsComment() && !ClosesUp(text)) return {0, 1};
  return {0, last_ && token ? NeedsSpace(*last_, *token) : NeedsSpace(lastText(), text)};
}

void Composer::put(TSourceToken* token, std::u16string_view text) {
  if (text.empty()) return;
  writeRemarks(text);
  const Gap gap = gapBefore(token, text);
  place(token, text, source_ ? followSource(token, text, gap) : gap);
  if (token && !token->SavedText().empty()) breakBehindComment(text, token->DbVendor());
}

/// A text that a caller has set may end in a comment, which would take what follows on its line.
void Composer::breakBehindComment(std::u16string_view text, TDbVendor dialect) {
  if (!EndsInLineComment(text, dialect)) return;
  if (!source_) return void(line());
  out_ += LineBreak;  // the blanks of the source come next
  column_ = 0;
}

/// What a caller adds to a list or a chain of conditions stands as the last separator and the item behind it do: `, c`,
/// or a line with AND c = 3.
Gap Composer::asItsNeighbours(std::u16string_view text, Gap gap) {
  const bool isSeparator = IsNewSeparator(text);
  const TSourceToken* const last = source_.place().word;
  if (isSeparator) like_ = scopes_.empty() ? nullptr : scopes_.back().separator;
  if (isSeparator && !like_ && last) {  // behind the first item
    const TSourceToken* const next = last->NextSolidToken(1);
    if (next && Separates(*next)) like_ = next;
  }
  const TSourceToken* const token = like_ && !isSeparator ? like_->NextSolidToken(1) : like_;
  if (token && BreaksLineBefore(*token)) {
    lineLike_ = token;
    return {1, token->ColumnNo - 1};
  }
  if (last && CommentBehind(*last) && !(like_ && BreaksLineBefore(*like_))) return gap;
  const bool mayStartLine = isSeparator ? text != u"," : lastText() == u",";
  if (!like_ && mayStartLine && known_) {  // as the first item does, below ORDER BY
    const std::u16string line = lineUpTo(scopes_[known_ - 1].start);
    if (line.size() < scopes_[known_ - 1].start && Trim(line).empty()) return {1, static_cast<int>(line.size())};
  }
  const TSourceToken* const blank = token ? token->OwnerList->Before(token) : nullptr;
  const int blanks = !token ? text != u"," : blank->TokenKind == tkWhitespace ? blank->GetText().size() : 0;
  return {0, IsBlank(text[0]) ? 0 : std::max<int>(blanks, NeedsSpace(lastText(), text))};
}

/// Writes what the source has before the word. Gives the gap that is still missing.
Gap Composer::followSource(const TSourceToken* token, std::u16string_view text, Gap gap) {
  const size_t end = out_.size();
  const bool isBehindNew = !last_ && started_ && IsNewSeparator(lastText());
  const bool isMoved = last_ && Separates(*last_) && source_.isMoved(token);
  if ((!token && IsNewSeparator(text)) || isBehindNew || isMoved) gap = asItsNeighbours(text, gap);
  const bool startsLine = gap.breaks;
  // Asked only now: of a long chain each node would look for its first token.
  const bool isOfNewNode = !token && next_.node && !source_.has(next_.node->StartToken());
  const bool isAdded = next_.origin == SourceGaps::kUnchanged && isOfNewNode;
  gap = source_.writeBefore({token, text, gap, isAdded ? SourceGaps::kAdded : next_.origin});
  if (gap.breaks && !startsLine) gap.blanks = lineStart();  // behind a comment
  if (gap.blanks == SourceGaps::kNone) {
    const bool staysTogether = last_ && token && (detail::TouchUnchanged(*last_, *token) || MustTouch(*last_, token));
    gap.blanks = !staysTogether && !out_.ends_with(u"--") && WouldJoin(lastText(), text);  // MySQL: a--1 is no remark
  }
  const auto added = std::u16string_view(out_).substr(end);
  column_ = added.find(u'\n') == added.npos ? column_ + static_cast<int>(added.size()) : LastLineLength(added);
  return out_.ends_with(u'\n') ? Gap{0, gap.breaks ? gap.blanks : 0} : gap;  // behind a comment that a caller has set
}

std::u16string Composer::composeAsInSource(TLz_Node& node, bool withComments) {
  source_.follow(node.StartToken() ? node.StartToken()->OwnerList : nullptr, withComments);
  compose(node);
  writeRemarks();
  source_.writeRestOfLine();
  return std::move(out_);
}

std::u16string Composer::composeScript(const TSourceTokenList& script, const StatementPlaces& statements) {
  source_.follow(&script, true);
  TSourceToken* token = writeHead(script[0]);
  while (token) {
    const auto found = statements.find(token);
    if (found == statements.end()) {
      kw(token);
    } else {
      token = writeStatement(found->second, *token, *script[found->second.last->PosInList]);
    }
    if (started_) {
      token = token->NextSolidToken(1);
      continue;
    }
    do token = script.After(token);  // the first statement is gone, and the rest of its line
    while (token && !token->IsSolid() && token->TokenKind != tkLineBreak);
    token = writeHead(token && !token->IsSolid() ? script.After(token) : token);
  }
  writeRemarks();
  if (started_) source_.writeRest(*script.LastSolidToken());
  return std::move(out_);
}

/// What the source has before its first word, which it gives.
TSourceToken* Composer::writeHead(TSourceToken* from) {
  for (; from && !from->IsSolid(); from = from->OwnerList->After(from)) out_ += from->GetText();
  return from;
}

/// Gives the last token that goes with the statement: the "/" below it, too, which would run it or the one above again.
TSourceToken* Composer::writeStatement(const ScriptStatement& statement, TSourceToken& first, TSourceToken& last) {
  const int start = setMark();
  compose(*statement.node);
  TSourceToken* const next = last.NextSolidToken(1);
  const bool hasSlash = IsSendingSlash(next);
  if (isBlankSince(start)) {
    takeBackTo(start);
    forgetMark(start);
    const bool keepsLast = LeadsStatement(&last);  // the ";" of ;WITH
    TSourceToken* const end = keepsLast ? last.NextSolidToken(-1) : hasSlash ? next : &last;
    const size_t size = out_.size();
    writeRemarks();
    if (out_.size() > size) {
      passTerminator(last);
      source_.endRemark();
    } else if (started_) {
      source_.passOver(first, *end);
    }
    return end;
  }
  forgetMark(start);

  const TDbVendor dialect = last.DbVendor();
  if (last.IsTerminator() && !endsWith(last.GetText(), dialect)) {
    kw(&last);
  } else if (!last_) {
    passTerminator(last);
  }
  if (statement.runBy == kSlash && !hasSlash) line().clauseWord(nullptr, u"/", 0);
  if (statement.runBy != kTerminator) return &last;
  const bool isEnded = endsWith(u";", dialect);
  if (!hasSlash && !isEnded) kw(nullptr, u";");
  return hasSlash && isEnded ? next : &last;
}

/// A new text stands in the place of the statement and of its ";", but not in that of a comment between the two.
void Composer::passTerminator(TSourceToken& last) {
  if (!last.IsTerminator() || CommentBehind(*last.NextSolidToken(-1))) return;
  const TSourceToken* const end = TerminatorBehind(source_.place().word, &last);
  if (!LeadsStatement(end)) source_.goOnBehind(*end);
}

/// Writes the text placed last again, now that its column is known.
void Composer::replaceLast(std::u16string_view text) {
  out_.replace(lastAt_, out_.npos, text);
  column_ = LastLineLength(out_);
  if (!usesTabs()) return;
  const auto line = std::u16string_view(out_).substr(out_.size() - column_);
  column_ += static_cast<int>(std::min(line.find_first_not_of(u'\t'), line.size())) * (GlobalFmtOpt.TabSize - 1);
}

// --- Tokens and their comments ---------------------------------------------------------------------------------------

void Composer::onToken(TSourceToken* token, std::u16string_view word) {
  if (broken_) return;
  if (writesText() && (token ? Separates(*token) : source_ && word == u",")) {
    if (token) word = token->GetText();
    token = SeparatorBehind(source_ ? source_.place().word : last_, token);
  }
  if (source_ && token && token->IsTerminator()) token = TerminatorBehind(source_.place().word, token);
  if (!token) {
    if (!writesText()) return;
    uint8_t letters = hasCapitals_ ? kUpper : kUnchanged;
    if (mode_ == kPretty) letters = GlobalFmtOpt.KeywordCase;
    const bool isKeyword = letters != kUnchanged && IsLetter(word[0]);  // unlike a hint
    put(nullptr, isKeyword ? std::u16string_view(ConvertCase(word, letters)) : word);
    if (word.starts_with(u"--")) breakBehindComment(word, DbVOracle);  // a hint
    return;
  }
  if (source_ && token->IsComment()) return;  // it stands in the gaps
  if (source_) writeRemarks(token->GetText());
  if (writesText() && token->OwnerList) commentsOfChanged(*token);
  if (source_) {
    if (!scopes_.empty() && Separates(*token)) {
      const TSourceToken* const before = std::exchange(scopes_.back().separator, token);
      like_ = before ? before : token;
    }
    return put(token, token->GetText());
  }
  if (mode_ == kPlain && !keepsComments_) {
    const bool isWritten = token->IsComment() && last_ && last_->OwnerList == token->OwnerList &&
                           token->PosInList <= last_->PosInList;  // behind the token before it
    if (isWritten) return;
    put(token, token->GetText());
    return serverCommentsAfter(*token);
  }
  if (token->OwnerList && !measures_) {
    if (!last_ || !IsNextWord(*last_, *token)) {
      if (mode_ == kLayout) unnamedBefore(*token);
      commentsBefore(*token);
    }
    put(token, mode_ == kPretty ? std::u16string_view(CasedText(*token)) : token->GetText());
    if (mode_ == kPretty && token->Flags & tfReindentSql) replaceLast(IndentSqlString(*token, startColumn_));
    if (CommentBehind(*token)) commentsAfter(*token);
  } else {
    put(token, token->GetText());
  }
}

void Composer::onClauseWord(TSourceToken* token, std::u16string_view word, int width, bool right) {
  const int fill = mode_ == kPlain ? 0 : width - static_cast<int>(token ? token->GetText().size() : word.size());
  if (right && fill > 0) {
    if (next_.breaks) {
      next_.indent += fill;
    } else if (started_) {
      next_.blanks = (next_.blanks == kAuto ? 1 : next_.blanks) + fill;
    }
    next_.fill = next_.breaks || started_ ? fill : 0;
  }
  if (source_ && !token) {
    const bool isOneLine = next_.breaks && known_ && out_.find(u'\n', scopes_[known_ - 1].start) == out_.npos;
    next_.origin = isOneLine ? SourceGaps::kInLine : SourceGaps::kAdded;
  }
  if (source_ && token) hasCapitals_ = ToUpperCase(token->GetText().back()) == token->GetText().back();
  const int asked = next_.breaks ? next_.indent : lineStart();
  const bool startsLine = source_ && token && token->OwnerList && StartsLine(*token) && known_ == scopes_.size();
  kw(token, word);
  if (known_) scopes_[known_ - 1].isOfClauses = true;
  if (startsLine) {  // new ones stand below it
    scopes_[known_ - 1].shift += startColumn_ - asked;
    scopes_[known_ - 1].at = lastAt_;
  }
  const bool isFilled = !right && fill > 0 && !next_.breaks;
  if (isFilled) space(last_ && last_->TokenKind == tkBlockComment ? 1 : fill + 1);
}

void Composer::onLiteral(std::u16string_view text) {
  if (!writesText()) return;  // it has no tokens to lay out
  const std::u16string_view trimmed = Trim(text);
  if (!PiecesOf(trimmed, dialect()).empty()) return writeLiteral(trimmed, dialect());
  if (!trimmed.empty()) {
    remarks_.push_back({std::u16string(trimmed), dialect(), next_, source_.replaced(), out_.size()});
  }
  source_.replaceNothing();
}

void Composer::writeLiteral(std::u16string_view text, TDbVendor dialect) {
  put(nullptr, text);
  if (text.find(u'\n') != text.npos) {
    constexpr int kFarRight = 120;  // in a routine of one line each text would begin further right than the one before
    const bool isInPlace = source_ && LeastIndent(text) >= startColumn_;  // it was taken from there
    const int column = isInPlace || (source_ && startColumn_ > kFarRight) ? 0 : startColumn_;
    replaceLast(IndentLines(text, column, dialect, lineUpTo(lastAt_)));
  }
  breakBehindComment(text, dialect);
}

/// Before a comma stands what was a part of the item there, and behind it what was an item itself.
void Composer::writeRemarks(std::u16string_view next) {
  if (writtenRemarks_ == remarks_.size()) return;
  if (next == u"," && remarks_.back().from > out_.size()) return;
  const Next wanted = next_;
  const TokenRange replaced = source_.replaced();
  TSourceToken* const last = last_;
  const size_t first = std::exchange(writtenRemarks_, remarks_.size());
  for (auto remark = remarks_.begin() + first; remark != remarks_.end(); ++remark) {
    remark->at = out_.size();
    next_ = remark == remarks_.begin() + first || remark->next.breaks ? remark->next : Next{1, startColumn_};
    if (remark->replaced.first) commentsOfChanged(*remark->replaced.first);
    source_.replace(remark->replaced);
    writeLiteral(remark->text, remark->dialect);
    source_.endRemark();
    last_ = last;
  }
  const bool isStandIn = wanted.origin == SourceGaps::kStandIn;  // it stands below the remark
  next_ = wanted.breaks && !isStandIn ? wanted : Next{1, startColumn_};
  next_.origin = wanted.origin;
  next_.node = wanted.node;
  source_.replace(replaced);
}

/// Tokens that no class has named stay where the source has them: behind the last token, but a second ";" before WITH.
void Composer::unnamedBefore(TSourceToken& token) {
  if (!last_ || last_->OwnerList != token.OwnerList) return;
  const TSourceTokenList& list = *token.OwnerList;
  const Next wanted = next_;
  const size_t known = known_;
  bool any = false, leads = false;
  for (TSourceToken* t = last_; t->PosInList < token.PosInList - 1;) {
    t = list.After(t);
    TSourceToken& between = *t;
    if (!between.IsSolid() || between.TokenCode == 0) continue;
    leads = LeadsStatement(&between);
    if (leads) {
      next_ = wanted;
    } else if (!any) {
      next_ = {};
    }
    any = true;
    known_ = known;  // lines hang under the token, not under these
    commentsBefore(between);
    put(&between, between.GetText());
    commentsAfter(between);
  }
  if (leads) {
    next_.blanks = 0;
  } else if (any) {
    next_ = wanted;
    known_ = known;
  }
}

void Composer::commentsBefore(TSourceToken& token) {
  const TSourceTokenList& list = *token.OwnerList;
  const int first = FirstCommentOf(token);
  if (first == token.PosInList) return;

  if (last_ && !last_->IsComment()) noteWordEnd(*last_);
  const int indent = next_.breaks ? next_.indent : lineAfterComment(token.GetText());
  const int fill = next_.breaks ? next_.fill : 0;
  const size_t known = known_;
  int inner = next_.inner;
  int owed = std::max(1, next_.breaks);  // line breaks before the first comment with a line of its own
  const TSourceToken* before = token.NextSolidToken(-1);
  bool continues = before && last_ && last_->TokenKind == tkLineComment && last_->OwnerList == &list &&
                   last_->PosInList > before->PosInList;
  for (TSourceToken* t = list[first]; t != &token; t = t->NextSolidToken(1, true)) {
    if (t == leftOut_) continue;
    continues = continues && ContinuesRemark(*before, *last_, *t, token);
    if (!started_) {
      place(t, t->GetText(), {});
    } else if (continues) {
      place(t, t->GetText(), {1, startColumn_});
    } else {
      if (owed > 1 && StandsWithLineAbove(*t, token)) owed = 1;
      const int breaks = std::max(owed, t == list[first] ? 0 : BreaksBehindComment(*t));
      //     -- of the body
      //   -- of END, and so is what follows
      //   END
      if (list[first]->ColumnNo > token.ColumnNo && t->ColumnNo <= token.ColumnNo) inner = 0;
      place(t, t->GetText(), {breaks, breaks ? indent - fill + inner : 1});
    }
    if (!continues) owed = 0;
    known_ = known;  // lines hang under the token, not under its comments
  }
  next_ = {std::max(owed, BreaksBehindComment(token)), indent, kAuto, fill};
}

/// DELETE FROM t /*!50000 WHERE id = 1 */: to the server the comment is SQL, and plain text has it, too.
inline void Composer::serverCommentsAfter(TSourceToken& token) {
  for (TSourceToken* t = &token; t->OwnerList && (t = t->OwnerList->After(t)) && !t->IsSolid();) {
    if (t->TokenKind == tkBlockComment && IsRunByServer(*t)) put(t, t->GetText());
  }
}

/// Those that begin on its line.
void Composer::commentsAfter(const TSourceToken& token) {
  for (TSourceToken* t = CommentBehind(token); t; t = CommentBehind(*t)) {
    if (t == leftOut_) continue;
    if (last_ == &token) noteWordEnd(token);
    place(t, t->GetText(), {0, 1});
    if (t->GetText().find_first_of(LineBreak) != t->GetText().npos) return;
  }
}

/// a = 1, -- of a
/// b = 2  -- of b
/// A caller has removed b, or set another text for 1: what stays keeps its comment.
void Composer::commentsOfChanged(const TSourceToken& next) {
  if (source_) return;
  const TSourceToken *const last = last_, *changed;
  if (last && last->OwnerList == next.OwnerList) {
    changed = last->NextSolidToken(1);
    if (!changed || changed == &next || !Separates(*changed) || !HasRemark(*changed)) return;
  } else {
    changed = left_ && left_->OwnerList == next.OwnerList ? next.NextSolidToken(-1) : nullptr;
    const bool isOneLine = changed && changed->PosInList > left_->PosInList &&
                           changed->LineNo == left_->NextSolidToken(1)->LineNo;  // else others may have gone, too
    if (!isOneLine) return;
    const bool hasOwn =
        last_ ? last_->IsComment() || CommentBehind(*last_) : EndsInLineComment(lastText(), next.DbVendor());
    if (hasOwn) return;
  }
  if (!measures_ && (mode_ == kPretty || keepsComments_)) {
    const Next wanted = next_;
    const size_t known = known_;
    commentsAfter(*changed);
    next_ = wanted;
    known_ = known;
  }
}

}  // namespace vorantis
