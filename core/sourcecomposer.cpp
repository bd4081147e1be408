#include "core/sourcecomposer.h"

#include <algorithm>
#include <utility>

#include "core/quoting.h"
#include "core/text.h"
#include "core/tokentext.h"

namespace vorantis {
namespace {

/// Without a blank the two may read as one, or as something else: d--5, select5from, 'a''b', n'a'. A sign parts words.
bool WouldJoin(std::u16string_view before, std::u16string_view after) {
  if (after.starts_with(u"/*")) return !before.ends_with(u'(');
  if (before == u"@" || after == u"@") return false;                   // t@link, and t@ in DB2
  if (after.starts_with(u'.') && before.ends_with(u'.')) return true;  // f(x)..a would be a range
  constexpr std::u16string_view opening = u"(.,@", closing = u").,;(@";
  const bool isUsual = before.empty() || after.empty() || opening.find(before.back()) != opening.npos ||
                       closing.find(after[0]) != closing.npos;
  return NeedsSpace(before, after) || (!isUsual && IsOperatorCharacter(before.back()) == IsOperatorCharacter(after[0]));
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

/// The new text is the old one with changes. Its lines may stand left of its first word, as those below `join (` do.
bool KeepsLines(std::u16string_view old, std::u16string_view text) {
  const std::u16string_view second = text.substr(text.find(u'\n'));
  return LeastIndent(text) == LeastIndent(old) &&
         old.find(second.substr(0, second.find_first_of(LineBreak, 1))) != old.npos;
}

/// end;; and a statement that takes the second ";" for its own: the first one is next.
TSourceToken* TerminatorBehind(const TSourceToken* last, TSourceToken* own) {
  TSourceToken* const next = last && last->OwnerList == own->OwnerList ? last->NextSolidToken(1) : nullptr;
  const bool isFirst = next && next->IsTerminator() && next->PosInList < own->PosInList;
  return isFirst && !LeadsStatement(next) ? next : own;
}

}  // namespace

void SourceComposer::onStandIn() { nextWord_.origin = SourceGaps::kStandIn; }

void SourceComposer::onReplaced(TokenRange tokens) {
  if (const TokenRange replaced = source_.partOf(tokens); replaced.first) nextWord_.replaced = replaced;
}

void SourceComposer::onSeparator(const TSourceToken& token) {
  if (token.OwnerList) lines_[scopes_.size() - 1].separator = &token;  // one that a caller has made stands nowhere
}

/// It stands below the word that opens the body, wherever the lines between the two begin.
void SourceComposer::onClosing(int inner) {
  if (known_) next_.indent = scopes_[known_ - 1].column;
  Composer::onClosing(inner);
}

void SourceComposer::openScope() {
  lines_.resize(scopes_.size());
  lines_.push_back({});
  Composer::openScope();
}

int SourceComposer::setMark() {
  states_.push_back({source_.place(), remarks_.size(), known_ ? scopes_[known_ - 1].shift : 0});
  return Composer::setMark();
}

void SourceComposer::forgetMark(int mark) {
  states_.erase(states_.begin() + mark, states_.end());
  Composer::forgetMark(mark);
}

void SourceComposer::takeBackTo(int mark) {
  Composer::takeBackTo(mark);
  if (known_) scopes_[known_ - 1].shift = states_[mark].shift;
  nextWord_ = {};
  source_.goBackTo(states_[mark].place);
}

void SourceComposer::replaceSince(int mark) {
  const SourceGaps::Place end = source_.place();
  takeBackTo(mark);
  remarks_.erase(remarks_.begin() + std::max(states_[mark].remarks, writtenRemarks_), remarks_.end());
  ofRemarks_.resize(remarks_.size());
  nextWord_.replaced = source_.upTo(end);
  if (!nextWord_.replaced.first && next_.breaks) beginNewClause();
}

void SourceComposer::beginNewClause() {
  nextWord_.origin = SourceGaps::kClause;
  if (known_) scopes_[known_ - 1].isOfClauses = true;
}

bool SourceComposer::enter(TLz_Node& node) {
  onReplaced(node.Replaced());
  nextWord_.origin = SourceGaps::kUnchanged;
  nextWord_.node = &node;
  return Composer::enter(node);
}

void SourceComposer::leave(TLz_Node& node) {
  Composer::leave(node);
  if (!known_) return;
  // What stands left of the last AND is an expression, too.
  const Lines& inner = lines_[known_];
  Lines& outer = lines_[known_ - 1];
  if (!outer.separator && outer.first == inner.first) outer.separator = inner.separator;
}

/// The line on which the place stands, up to there.
std::u16string SourceComposer::lineUpTo(size_t place) const {
  const std::u16string_view text = std::u16string_view(out_).substr(0, place);
  return std::u16string(text.substr(text.size() - LastLineLength(text)));
}

/// The separator that a new one stands like: the last one of its list, or one that is gone.
const TSourceToken* SourceComposer::separatorBeside() const {
  if (!scopes_.empty() && lines_[scopes_.size() - 1].separator) return lines_[scopes_.size() - 1].separator;
  const TSourceToken* const last = source_.place().word;
  const TSourceToken* const next = last ? last->NextSolidToken(1) : nullptr;
  return next && Separates(*next) ? next : nullptr;
}

/// What a caller adds to a list or a chain of conditions stands as the last separator and the item behind it do: `, c`,
/// or a line with AND c = 3.
Gap SourceComposer::asItsNeighbours(std::u16string_view text, Gap gap) {
  const bool isSeparator = IsNewSeparator(text);
  if (isSeparator) like_ = separatorBeside();
  const TSourceToken* const like = like_ && !isSeparator ? like_->NextSolidToken(1) : like_;
  if (like && BreaksLineBefore(*like)) return onLineLike(*like, 1);
  const TSourceToken* const last = source_.place().word;
  const TSourceToken* const comment = last && !like_ ? CommentBehind(*last) : nullptr;
  if (comment && comment->TokenKind == tkLineComment) return gap;
  const bool mayStartLine = isSeparator ? text != u"," : lastText() == u",";
  if (!like_ && mayStartLine && known_) {  // as the first item does, below ORDER BY
    const auto upToFirst = std::u16string_view(out_).substr(0, lines_[known_ - 1].first);
    const std::u16string_view above = TrimRightSpaces(upToFirst);  // a script may be one long line: it isn't searched
    if (above.ends_with(u'\n')) return {1, static_cast<int>(upToFirst.size() - above.size())};
  }
  const TSourceToken* const blank = like ? like->OwnerList->Before(like) : nullptr;
  const int blanks = !like ? text != u"," : blank->TokenKind == tkWhitespace ? blank->GetText().size() : 0;
  return {0, std::max<int>(blanks, NeedsSpace(lastText(), text))};
}

/// A statement or condition that a caller has put before the first one has taken its place. Below it a word of the
/// source stands as it did, and what else a caller puts there as the first one did.
Gap SourceComposer::belowNewFirst(const TSourceToken* token, Gap gap) {
  const SourceGaps::Place& place = source_.place();
  const TSourceToken* const first = place.hasLead && !place.hasComments ? place.word->NextSolidToken(1) : nullptr;
  if (!first) return gap;
  const TSourceToken& like = source_.has(token) ? *token : *first;
  return BreaksLineBefore(like) ? onLineLike(like, gap.breaks) : Gap{0, 1};
}

Gap SourceComposer::onLineLike(const TSourceToken& neighbour, int breaks) {
  nextWord_.lineLike = &neighbour;
  return {breaks, neighbour.ColumnNo - 1};
}

/// The clauses so far stand side by side.
bool SourceComposer::isOneLine() const {
  size_t scope = known_;
  while (scope && !scopes_[scope - 1].isOfClauses) --scope;
  return scope && out_.find(u'\n', out_.find_first_not_of(u"( \t\r\n", lines_[scope - 1].first)) == out_.npos;
}

/// Writes what the source has before the word. Gives the gap that is still missing.
Gap SourceComposer::followSource(const TSourceToken* token, std::u16string_view text, Gap gap) {
  const size_t end = out_.size();
  const bool isItem = IsNewSeparator(lastText()), isBehindNew = isItem && !last_;
  const bool isOfList = (!token && IsNewSeparator(text)) || isBehindNew;
  if (isOfList) {
    gap = asItsNeighbours(text, gap);
  } else if (gap.breaks) {
    gap = belowNewFirst(token, gap);
  }
  const bool startsLine = gap.breaks;
  const bool isOfNewNode = nextWord_.node && !source_.has(nextWord_.node->StartToken());
  SourceGaps::Origin origin = isOfNewNode ? SourceGaps::kAdded : nextWord_.origin;
  const bool isAdded = origin == SourceGaps::kAdded || origin == SourceGaps::kClause;
  if (startsLine && isAdded && !isOfList && !isItem && isOneLine()) origin = SourceGaps::kInLine;
  const bool isInParentheses = nextWord_.replaced.second == source_.place().word;
  const TokenRange replaced = isInParentheses ? TokenRange() : nextWord_.replaced;  // the "(" has taken their place
  const bool isBehindCommentedOut = source_.place().isCommentedOut;
  gap = source_.writeBefore({token, text, gap, origin, replaced, isBehindNew});
  if (gap.breaks && isBehindCommentedOut && source_.has(token) && BreaksLineBefore(*token)) {
    gap = onLineLike(*token, gap.breaks);
  } else if (gap.breaks && !startsLine) {
    gap.blanks = lineStart();  // behind a comment
  }
  if (gap.blanks == SourceGaps::kNone) {
    const bool staysTogether = last_ && token && detail::TouchUnchanged(*last_, *token);
    gap.blanks = !staysTogether && !out_.ends_with(u"--") && WouldJoin(lastText(), text);  // MySQL: a--1 is no remark
  }
  const auto added = std::u16string_view(out_).substr(end);
  column_ = added.find(u'\n') == added.npos ? column_ + static_cast<int>(added.size()) : LastLineLength(added);
  return out_.ends_with(u'\n') ? Gap{0, gap.breaks ? gap.blanks : 0} : gap;  // behind a comment that a caller has set
}

Gap SourceComposer::write(const TSourceToken* token, std::u16string_view text, Gap gap) {
  gap = followSource(token, text, gap);
  gap.blanks = std::clamp(gap.blanks, 0, kWidestGap);
  if (gap.breaks || out_.ends_with(u'\n')) {
    const std::u16string above = lineAbove(gap.blanks);
    for (int i = 0; i < gap.breaks; ++i) out_ += source_.LineEnd;
    AppendIndent(out_, gap.blanks, above);
  } else {
    out_.append(gap.blanks, u' ');
  }
  nextWord_ = {};
  for (size_t i = scopes_.size(); i-- && lines_[i].first >= out_.size();) lines_[i].first = out_.size();
  lastAt_ = out_.size();
  out_ += token ? source_.textOf(*token) : text;
  return gap;
}

/// The line whose tabs a new one takes: that of the neighbour it stands like; the last one written, if it begins in the
/// same column; else the last one of its scope, if that stands as far in.
std::u16string SourceComposer::lineAbove(size_t blanks) const {
  if (const TSourceToken* like = nextWord_.lineLike) {
    const std::u16string_view gap = like->OwnerList->Before(like)->GetText();
    return std::u16string(gap.substr(gap.rfind(u'\n') + 1));
  }
  const auto indentOf = [](std::u16string_view line) { return std::min(line.find_first_not_of(u" \t"), line.size()); };
  std::u16string last = lineUpTo(TrimRight(out_).size());
  if (!known_ || indentOf(last) == blanks) return last;
  const Lines& lines = lines_[known_ - 1];
  std::u16string ofScope = lineUpTo(lines.last ? lines.last : lines.first);
  return indentOf(ofScope) >= blanks ? ofScope : last;
}

std::u16string SourceComposer::composeNode(TLz_Node& node) {
  compose(node);
  writeRemarks();
  source_.writeRestOfLine();
  return std::move(out_);
}

std::u16string SourceComposer::composeScript(const StatementPlaces& statements) {
  const TSourceTokenList& script = *source_.tokens();
  size_t heading = 0;
  TSourceToken* token = writeHead(script[0], heading);
  if (!heading) heading = out_.size();  // a comment right above the first statement may be that of the file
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
    out_.resize(heading);  // the first statement is gone, with its comments and the rest of its line
    do token = script.After(token);
    while (token && !token->IsSolid() && token->TokenKind != tkLineBreak && !IsRunByServer(*token));
    std::u16string_view gap;
    for (; token && token->IsBlank(); token = script.After(token)) gap = token->GetText();
    const std::u16string_view above = TrimRightSpaces(out_);
    const bool startsLine = above.empty() || above.ends_with(u'\n');
    if (const size_t line = gap.rfind(u'\n'); startsLine && line != gap.npos) {  // the next one keeps its column
      out_.resize(above.size());
      out_ += gap.substr(line + 1);
      heading = out_.size();
    }
    token = writeHead(token, heading);
  }
  writeRemarks();
  if (started_) source_.writeRest(*script.LastSolidToken());
  return std::move(out_);
}

/// What the source has before its first word, which it gives. The heading ends in an empty line or a command.
TSourceToken* SourceComposer::writeHead(TSourceToken* from, size_t& heading) {
  for (bool isCommand = false; from; from = from->OwnerList->After(from)) {
    if (!from->IsBlank() && (isCommand || SourceBreaksBefore(*from) > 1)) heading = out_.size();
    if (from->IsSolid()) break;
    out_ += source_.textOf(*from);
    if (from->IsComment()) isCommand = IsCommand(*from);
  }
  return from;
}

/// Gives the last token that goes with the statement: the "/" below it, too, which would run it or the one above again.
TSourceToken* SourceComposer::writeStatement(const ScriptStatement& statement, TSourceToken& first,
                                             TSourceToken& last) {
  const int start = setMark();
  source_.beginStatement(first);
  compose(*statement.node);
  TSourceToken* const next = last.NextSolidToken(1);
  const bool hasSlash = IsSendingSlash(next);
  if (isBlankSince(start)) {
    takeBackTo(start);
    forgetMark(start);
    TSourceToken* const end = hasSlash ? next : &last;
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
  const bool isWritten = source_.place().furthest >= last.PosInList;  // with a statement that was the last of the body
  if (last.IsTerminator() && !isWritten && statement.runBy != kLineEnd && !endsWith(last.GetText(), dialect)) {
    kw(&last);
  } else if (!last_ && !isWritten) {
    passTerminator(last);
  }
  if (statement.runBy == kSlash && !hasSlash) line().clauseWord(nullptr, u"/", 0);
  if (statement.runBy == kLineEnd && hasSlash) return next;  // it would run what stands before the command once more
  if (statement.runBy != kTerminator) return &last;
  const bool isEnded = endsWith(u";", dialect);
  if (!hasSlash && !isEnded) kw(nullptr, u";");
  return hasSlash && isEnded ? next : &last;
}

/// A new text stands in the place of the statement and of its ";", but not in that of a comment between the two.
void SourceComposer::passTerminator(TSourceToken& last) {
  if (!last.IsTerminator()) return;
  if (CommentBehind(*EndOfCode(last.NextSolidToken(-1))) && !source_.newTextHasRemark()) return;
  const TSourceToken* const end = TerminatorBehind(source_.place().word, &last);
  if (!LeadsStatement(end)) source_.goOnBehind(*end);
}

void SourceComposer::onToken(TSourceToken* token, std::u16string_view word) {
  TSourceToken* const own = token;
  const bool separates = token ? Separates(*token) : word == u",";
  if (separates) {
    if (token) word = token->GetText();
    token = SeparatorBehind(source_.place().word, token);
  }
  if (token && token->IsTerminator()) token = TerminatorBehind(source_.place().word, token);
  if (token && token->IsComment()) return;  // it stands in the gaps
  if (token && (token->Marks & StartsStatementMark || StartsLine(*token))) noteLetters(*token);
  const size_t scope = next_.breaks ? known_ : 0;  // remarks may begin another one
  const int asked = next_.indent;
  if (const size_t waiting = token ? remarks_.size() - writtenRemarks_ : 0) {
    constexpr size_t kMany = 50;  // they are written again before each "," whose item is a remark, too
    writeRemarks(StartsLine(*token) && waiting < kMany ? std::u16string_view() : token->GetText());
  }
  if (separates && token && source_.hasCommentsOf(*token)) {  // it stands elsewhere
    token = own && !source_.hasCommentsOf(*own) ? own : nullptr;
  }
  if (!token) return putNew(word, hasCapitals_ ? kUpper : kUnchanged);
  if (!scopes_.empty() && separates) {
    like_ = token;
    onSeparator(*token);
  }
  put(token, token->GetText());
  noteLine(scope, asked);
}

/// New lines of the scope stand below the last word, if that begins one.
void SourceComposer::noteLine(size_t scope, int asked) {
  const std::u16string_view above = TrimRightSpaces(std::u16string_view(out_).substr(0, lastAt_));
  if (!scope || !above.ends_with(u'\n')) return;
  scopes_[scope - 1].shift += startColumn_ - asked;
  lines_[scope - 1].last = lastAt_;
}

/// New keywords have those of the last clause.
void SourceComposer::noteLetters(const TSourceToken& word) {
  const std::u16string_view text = word.GetText();
  if (text.empty() || !IsKeywordInPlace(word) || !source_.has(&word)) return;
  hasCapitals_ = ToUpperCase(text.back()) == text.back();
}

void SourceComposer::onClauseWord(TSourceToken* token, std::u16string_view word, int width, bool right) {
  token ? noteLetters(*token) : beginNewClause();
  Composer::onClauseWord(token, word, width, right);
}

void SourceComposer::onLiteral(std::u16string_view text) {
  const NextWord next = nextWord_;
  const size_t scope = next_.breaks ? known_ : 0, end = out_.size();
  const int asked = next_.indent;
  Composer::onLiteral(text);
  if (out_.size() > end) noteLine(scope, asked);
  ofRemarks_.resize(remarks_.size(), next);
  nextWord_ = {};
}

void SourceComposer::writeRemark(size_t i) {
  const NextWord next = std::exchange(nextWord_, ofRemarks_[i]);
  Composer::writeRemark(i);
  source_.endRemark();
  nextWord_ = next;
}

/// The blanks of the source come next.
void SourceComposer::endLine() {
  out_ += source_.LineEnd;
  column_ = 0;
}

std::u16string SourceComposer::indented(std::u16string_view text, TDbVendor dialect) const {
  constexpr int kFarRight = 120;  // in a routine of one line each text would begin further right than the one before
  const int least = LeastIndent(text);
  const bool isInPlace = least > startColumn_ || KeepsLines(source_.replacedText(), text);
  const int column = isInPlace || startColumn_ > kFarRight ? 0 : startColumn_;
  return WithLineEnds(IndentLines(text, column, dialect, lineUpTo(lastAt_)), dialect, source_.LineEnd);
}

}  // namespace vorantis
