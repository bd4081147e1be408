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
  scopes_.pop_back();
  known_ = std::min(known_, scopes_.size());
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
  marks_.push_back({out_.size(), lastAt_, column_, known_, next_, last_, beforeNewText_, started_});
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
  beforeNewText_ = state.beforeNewText;
  started_ = state.started;
  while (writtenRemarks_ && remarks_[writtenRemarks_ - 1].at >= out_.size()) --writtenRemarks_;
}

bool Composer::enter(TLz_Node& node) {
  if (broken_) return false;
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

Gap Composer::write(const TSourceToken* token, std::u16string_view text, Gap gap) {
  for (int i = 0; i < gap.breaks; ++i) out_ += LineBreak;
  gap.breaks ? AppendIndent(out_, gap.blanks) : void(out_.append(gap.blanks, u' '));
  lastAt_ = out_.size();
  const bool isBlockComment = token && token->TokenKind == tkBlockComment;
  out_ += isBlockComment ? std::u16string_view(WithLineEnds(text, token->DbVendor())) : text;
  return gap;
}

/// Writes a text with its gap, or keeps the gap on the token.
inline void Composer::place(TSourceToken* token, std::u16string_view text, Gap gap) {
  gap.blanks = std::clamp(gap.blanks, 0, kWidestGap);
  if (writesText()) {
    gap = write(token, text, gap);
  } else {
    unwritten_ = text;
    if (!measures_) SetGapBefore(*token, gap);
  }
  column_ = startColumn_ = gap.breaks ? gap.blanks : column_ + gap.blanks;
  for (; known_ < scopes_.size(); ++known_) scopes_[known_] = {column_ - next_.fill, 0};
  column_ += static_cast<int>(text.size());
  if (text.size() > 1 && !IsScannedWord(token) && text.find_first_of(LineBreak) != text.npos) {
    column_ = LastLineLength(text);
    broken_ = broken_ || measures_;
  }
  // The ")" behind a new text belongs to it.
  const bool closesNewText =
      !token && text == u")" && last_ && beforeNewText_ && last_->OwnerList != beforeNewText_->OwnerList;
  if (last_ && !closesNewText && (!token || token->OwnerList != last_->OwnerList)) beforeNewText_ = last_;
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
  place(token, text, gapBefore(token, text));
  if (token && !token->SavedText().empty()) breakBehindComment(text, token->DbVendor());
}

/// A text that a caller has set may end in a comment, which would take what follows on its line.
void Composer::breakBehindComment(std::u16string_view text, TDbVendor dialect) {
  if (EndsInLineComment(text, dialect)) endLine();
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
  if (writesText() && token && Separates(*token)) {
    word = token->GetText();
    token = SeparatorBehind(last_, token);
  }
  if (!token) {
    if (writesText()) putNew(word, isPretty() ? GlobalFmtOpt.KeywordCase : uint8_t{kUnchanged});
    return;
  }
  if (writesText() && token->OwnerList) commentsOfChanged(*token);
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

/// A word without a token, in these letters.
void Composer::putNew(std::u16string_view word, uint8_t letters) {
  const bool isKeyword = letters != kUnchanged && IsLetter(word[0]);  // unlike a hint
  put(nullptr, isKeyword ? std::u16string_view(ConvertCase(word, letters)) : word);
  if (word.starts_with(u"--")) breakBehindComment(word, DbVOracle);  // a hint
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
  kw(token, word);
  if (known_) scopes_[known_ - 1].isOfClauses = true;
  const bool isFilled = !right && fill > 0 && !next_.breaks;
  if (isFilled) space(last_ && last_->TokenKind == tkBlockComment ? 1 : fill + 1);
}

void Composer::onLiteral(std::u16string_view text) {
  if (!writesText()) return;  // it has no tokens to lay out
  const std::u16string_view trimmed = Trim(text);
  if (!PiecesOf(trimmed, dialect()).empty()) return writeLiteral(trimmed, dialect());
  if (!trimmed.empty()) remarks_.push_back({std::u16string(trimmed), dialect(), next_, out_.size()});
}

void Composer::writeLiteral(std::u16string_view text, TDbVendor dialect) {
  put(nullptr, text);
  if (text.find(u'\n') != text.npos) replaceLast(indented(text, dialect));
  breakBehindComment(text, dialect);
}

std::u16string Composer::indented(std::u16string_view text, TDbVendor dialect) const {
  return IndentLines(text, startColumn_, dialect);
}

/// Before a comma stands what was a part of the item there, and behind it what was an item itself.
void Composer::writeRemarks(std::u16string_view next) {
  if (writtenRemarks_ == remarks_.size()) return;
  if (next == u"," && remarks_.back().from > out_.size()) return;
  const Next wanted = next_;
  TSourceToken* const last = last_;
  const size_t first = std::exchange(writtenRemarks_, remarks_.size());
  for (size_t i = first; i < remarks_.size(); ++i) {
    const Next& own = remarks_[i].next;
    next_ = i == first || own.breaks ? own : Next{1, startColumn_};
    remarks_[i].at = out_.size();
    writeRemark(i);
    last_ = last;
  }
  next_ = wanted.breaks ? wanted : Next{1, startColumn_};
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
  if (measures_ || (mode_ == kPlain && !keepsComments_)) return;
  const TSourceToken *const last = last_, *changed;
  if (last && last->OwnerList == next.OwnerList) {
    changed = last->NextSolidToken(1);
    if (!changed || changed == &next || !Separates(*changed) || !HasRemark(*changed)) return;
  } else {
    changed = beforeNewText_ && beforeNewText_->OwnerList == next.OwnerList ? next.NextSolidToken(-1) : nullptr;
    const bool isOneLine =
        changed && changed->PosInList > beforeNewText_->PosInList &&
        changed->LineNo == beforeNewText_->NextSolidToken(1)->LineNo;  // else others may have gone, too
    if (!isOneLine) return;
    const bool hasOwn =
        last_ ? last_->IsComment() || CommentBehind(*last_) : EndsInLineComment(lastText(), next.DbVendor());
    if (hasOwn) return;
  }
  const Next wanted = next_;
  const size_t known = known_;
  commentsAfter(*changed);
  next_ = wanted;
  known_ = known;
}

}  // namespace vorantis
