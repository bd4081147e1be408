#include "core/layout.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "core/lzfmtopt.h"
#include "core/quoting.h"
#include "core/text.h"
#include "core/tokentext.h"

namespace vorantis {
namespace {

bool StaysWithTokenBefore(const TSourceToken& token) {
  return token.TokenCode == ',' || token.TokenCode == ';' || token.TokenCode == ')';
}

inline bool IsDot(const TSourceToken& token) { return token.TokenCode == '.' || IsDoubleColon(token.GetText()); }

constexpr int kMostBreaks = 1000;  // of one gap

/// CR LF, LF, or a CR alone.
int LineBreaksIn(std::u16string_view text) {
  int breaks = 0;
  for (size_t i = 0; i < text.size(); ++i) {
    breaks += text[i] == u'\n' || (text[i] == u'\r' && (i + 1 == text.size() || text[i + 1] != u'\n'));
  }
  return breaks;
}

/// SQL*Plus takes a "-" at the end of a line for the sign that the next one belongs to it, and drops it.
bool ContinuesLine(const TSourceToken& token) { return token.TokenCode == '-' && token.DbVendor() == DbVOracle; }

/// Where a line that is too long may go on in the next.
bool CanStartLine(const TSourceToken& before, const TSourceToken& token) {
  if (IsDot(before) || IsDot(token) || token.IsComment() || token.IsDelimiter() || token.GetText().empty())
    return false;
  if (StaysOnLine(&before, token) || ContinuesLine(before) || token.TokenCode == TC_BY) return false;
  const TSourceToken *solid = token.NextSolidToken(-1), *next = token.NextSolidToken(1);
  const bool isSeenTo = JoinsChain(token) || (solid && (JoinsChain(*solid) || LeadsStatement(solid)));  // by the layout
  if (isSeenTo && !GlobalFmtOpt.CompactMode) return false;
  if (before.TokenCode == ',' || (token.TokenKind == tkKeyword && !(next && IsDot(*next)))) return true;
  if (token.TokenCode == '(') return before.TokenKind != tkIdentifier && before.ObjectKind != lokFunction;
  return IsOperatorCharacter(token.GetText().front());
}

/// Breaks the lines that are wider than `width`. One without a good place to break is as long as it is, unless the
/// width is a limit: then it goes on in the next where it did in the source.
class LineBreaker {
 public:
  LineBreaker(TSourceTokenList& list, size_t width, bool isLimit) : list_(list), width_(width), isLimit_(isLimit) {}
  void Read(int first, int last);

 private:
  /// Where a line can go on in the next.
  struct Place {
    int at = -1;
    size_t column = 0;
    const TSourceToken* before = nullptr;
    bool isGood = false;
  };
  /// Lines that hang under what has gone to the next line follow it: WHEN and END under their CASE.
  struct Move {
    int from, by;  // all that the layout has put in this column or further right, by so many to the left
  };
  void StartLine(int at, int blanks);
  void GoOn(int at, int blanks);
  int BreakLine();

  TSourceTokenList& list_;
  const size_t width_;
  const bool isLimit_;
  const TSourceToken* before_ = nullptr;  // the token read last
  size_t column_ = 0, indent_ = 0;        // behind that token, and of its line
  Place place_;                           // the last one of the line
  int wrapped_ = -1;                      // the last token that has gone to the next line
  std::vector<Move> moves_{{0, 0}};
};

void LineBreaker::Read(int first, int last) {
  for (int i = first; i <= last; ++i) {
    const TSourceToken& token = *list_[i];
    if (token.IsBlank()) continue;
    const Gap gap = GapBefore(before_, token);
    !before_ || gap.breaks ? StartLine(i, gap.blanks) : GoOn(i, gap.blanks);
    const std::u16string_view text = token.GetText();
    const size_t lastLine = LastLineLength(text);
    column_ = lastLine < text.size() ? lastLine : column_ + lastLine;
    before_ = &token;
    if (column_ > width_ && place_.at >= 0) i = BreakLine() - 1;
  }
}

void LineBreaker::StartLine(int at, int blanks) {
  TSourceToken& token = *list_[at];
  column_ = blanks;
  if (at != wrapped_) {
    while (moves_.back().from > blanks) moves_.pop_back();
    column_ = indent_ = token.SpacesBefore = static_cast<int16_t>(blanks - moves_.back().by);
    if (GlobalFmtOpt.IndentSize == 0) indent_ += LeadsStatement(&token);  // no line starts left of its statement
  }
  place_ = {};
}

/// The token stands on the line of the one before it, and may be a place to break that.
void LineBreaker::GoOn(int at, int blanks) {
  const TSourceToken& token = *list_[at];
  const bool isInTime = column_ <= width_ || (isLimit_ && place_.at < 0);
  column_ += blanks;
  if (!isInTime) return;
  // What touches stays together: behind a line break it would no longer touch when it is laid out again.
  const bool isGood = (blanks || before_->TokenCode == ',') && CanStartLine(*before_, token);
  const bool mayDo = isLimit_ && !place_.isGood && SourceBreaksBefore(token) > 0 && !ContinuesLine(*before_);
  if (isGood || mayDo) place_ = {at, column_, before_, isGood};
}

/// Answers the token that starts the next line. The lines are read again from there.
int LineBreaker::BreakLine() {
  TSourceToken& next = *list_[place_.at];
  next.LineBreaksBefore = 1;
  next.SpacesBefore = static_cast<int16_t>(indent_ + GlobalFmtOpt.IndentSize);
  next.Flags |= tfWrapped;
  const int from = static_cast<int>(place_.column) + moves_.back().by;
  // Behind a literal of several lines it may stand left of its indent, and nothing hangs there.
  if (place_.column > indent_) moves_.push_back({from, from - next.SpacesBefore});
  before_ = place_.before;
  return wrapped_ = place_.at;
}

}  // namespace

Gap CompactGap(Gap gap, const TSourceToken& before, const TSourceToken& token) {
  if (gap.breaks && token.Flags & tfWrapped) return gap;
  if (const int breaks = token.SkipMark == smFailed ? SourceBreaksBefore(token) : 0; breaks > 0) {
    return {std::min(breaks, kMostBreaks), SourceIndentOf(token)};  // nobody knows what these lines mean
  }
  if (gap.breaks && NeedsLineBreak(before, token)) return {gap.breaks, 0};
  if (gap.breaks && NeedsItsLine(token)) return {1, 0};
  if (before.TokenKind == tkLineComment) return {1, 0};
  const bool closesUp = StaysWithTokenBefore(token) || (before.IsComment() && IsDot(token));
  return {0, gap.breaks + gap.blanks > 0 && !closesUp && before.TokenCode != '('};
}

void KeepSourceLayout(TSourceTokenList& list, int first, int last) {
  const TSourceToken* before = nullptr;
  for (TSourceToken& token : list.Stretch(first, last)) {
    if (token.IsBlank()) continue;
    const TSourceToken* beside = list.Before(&token);
    const int breaks = SourceBreaksBefore(token);
    Gap gap{std::clamp(breaks, 0, kMostBreaks)};
    if (breaks != 0) {
      gap.blanks = beside ? SourceIndent(beside->GetText()) : 0;
    } else if (before && NeedsLineBreak(*before, token)) {
      gap.breaks = 1;
    } else if (before && beside != before) {
      gap.blanks = std::max(1, LastLineLength(beside->GetText()));
    }
    gap.blanks = std::min<int>(gap.blanks, INT16_MAX);  // more than a token can keep
    SetGapBefore(token, gap);
    before = &token;
  }
  if (GlobalFmtOpt.CompactMode) WrapLongLines(list, first, last);  // else the lines are those of the source
}

uint8_t PrepareLayout(TSourceTokenList& list, int first, int last) {
  TSourceToken* before = nullptr;
  uint8_t marks = 0;
  bool isApart = false, afterOwnLineComment = false;
  for (TSourceToken& token : list.Stretch(first, last)) {
    if (before || !token.IsBlank()) marks |= token.Marks;  // a "\" above the first word continues nothing
    if (token.IsBlank()) {
      isApart = true;
      continue;
    }
    SetGapBefore(token, {});
    if (token.IsComment() || afterOwnLineComment) {
      const int breaks = SourceBreaksBefore(token);
      const bool ownLineComment = token.IsComment() && (breaks != 0 || afterOwnLineComment);
      if (ownLineComment || afterOwnLineComment) {
        const bool emptyLine = breaks > 1 && GlobalFmtOpt.EmptyLines != 2;
        token.LineBreaksBefore =
            GlobalFmtOpt.EmptyLines == 0 && emptyLine ? std::min(breaks, kMostBreaks) : 1 + emptyLine;
      }
      afterOwnLineComment = ownLineComment;
    }
    if (std::exchange(isApart, false) && before) {
      before->SpacesAfter =
          !StaysWithTokenBefore(token) && before->TokenCode != '(' && !IsDot(*before) && !IsDot(token);
    }
    before = &token;
  }
  return marks;
}

TSourceToken& EndOfLine(TSourceToken& token) {
  TSourceToken* last = &token;
  if (!token.OwnerList) return token;
  for (TSourceToken* next = &token; (next = token.OwnerList->After(next));) {
    if (next->TokenKind == tkLineBreak || next->IsSolid()) break;
    if (!next->IsComment()) continue;
    last = next;
    if (LineBreaksIn(next->GetText()) > 0) break;
  }
  return *last;
}

void SetLineBreaksAfter(TSourceToken& token, int breaks) {
  token.LineBreaksAfter = 0;
  TSourceToken* last = &EndOfLine(token);
  while (last && last->Marks & tmLeftOut) last = last->NextSolidToken(-1, true);  // the outer pair of ((a = b))
  if (last) last->LineBreaksAfter = static_cast<int16_t>(breaks);
}

int SourceIndent(std::u16string_view blanks) {
  const int tab = std::max(1, GlobalFmtOpt.TabSize);
  int column = 0;
  for (const char16_t c : blanks) {
    column = IsLineBreakChar(c) ? 0 : c == u'\t' ? column + tab - column % tab : column + 1;
  }
  return column;
}

int SourceIndentOf(const TSourceToken& token) {
  if (!token.OwnerList) return 0;
  const TSourceTokenList& list = *token.OwnerList;
  int at = token.PosInList;
  while (at > 0) {
    // A script may be one long line: its first token is found by bisection, mostly near by.
    int first = at, end = at;
    for (int step = 1; first > 0 && list[first]->LineNo == list[at]->LineNo; step *= 2) {
      end = first;
      first = std::max(first - step, 0);
    }
    while (first < end) {
      const int middle = (first + end) / 2;
      if (list[middle]->LineNo < list[at]->LineNo) {
        first = middle + 1;
      } else {
        end = middle;
      }
    }
    at = std::max(first - 1, 0);
    const TSourceToken& blank = *list[at];
    if (blank.TokenKind == tkLineBreak || (first == 0 && blank.TokenKind == tkWhitespace)) {
      return SourceIndent(blank.GetText());
    }
    // Else a text over several lines ends on this one.
  }
  return 0;
}

int SourceColumnOf(const TSourceToken& token) {
  const int before = token.ColumnNo - 1;
  if (before <= 0 || token.CharOffset() < before) return 0;
  const char16_t* begin = (token.SavedText().empty() ? token.GetText() : token.SavedText()).data();
  return SourceIndent({begin - before, begin});
}

bool LeadsStatement(const TSourceToken* semicolon) {
  if (GlobalFmtOpt.CompactMode) return false;
  const int kind = semicolon ? semicolon->TokenKind : 0;
  if ((kind != tkSemicolon && kind != tkSemicolonAfterBegin) || !semicolon->OwnerList) return false;
  const TSourceToken* next = semicolon->NextSolidToken(1);
  const int at = semicolon->PosInList;
  return next && next->LineNo == semicolon->LineNo && next->Marks & StartsStatementMark &&
         (at == 0 || (*semicolon->OwnerList)[at - 1]->TokenKind == tkLineBreak);
}

int SourceBreaksBefore(const TSourceToken& token) {
  int breaks = 0;
  for (const TSourceToken* t = &token; token.OwnerList && (t = token.OwnerList->Before(t));) {
    if (!t->IsBlank()) return breaks;
    if (t->TokenKind == tkLineBreak) breaks += std::max(1, LineBreaksIn(t->GetText()));
  }
  return -1;
}

bool BreaksLineBefore(const TSourceToken& token) {
  for (const TSourceToken* t = &token; token.OwnerList && (t = token.OwnerList->Before(t)) && !t->IsSolid();) {
    if (t->TokenKind == tkLineBreak) return true;
  }
  return false;
}

bool StartsLine(const TSourceToken& token) { return BreaksLineBefore(token) || !token.NextSolidToken(-1); }

bool IsRunByServer(const TSourceToken& comment) { return IsRunByServer(comment.GetText(), comment.DbVendor()); }

TSourceToken* EndOfCode(const TSourceToken* word) {
  const TSourceToken* end = word;
  const bool isPart = word && !word->IsTerminator();
  for (const TSourceToken* t = word; isPart && (t = t->NextSolidToken(1, true)) && t->IsComment();) {
    if (IsRunByServer(*t)) end = t;
  }
  return const_cast<TSourceToken*>(end);
}

TSourceToken* HintBehind(const TSourceToken* keyword) {
  TSourceToken* t = keyword ? keyword->NextSolidToken(1, true) : nullptr;
  for (; t && t->IsComment(); t = t->NextSolidToken(1, true)) {
    if (t->GetText().starts_with(u"/*+") || t->GetText().starts_with(u"--+")) return t;
  }
  return nullptr;
}

bool BelongsToTokenBefore(const TSourceToken& comment) {
  if (!comment.OwnerList) return false;
  for (int i = comment.PosInList - 1; i >= 0; --i) {
    const TSourceToken& t = *(*comment.OwnerList)[i];
    if (t.IsSolid()) return true;
    if (t.TokenKind == tkLineBreak || (t.IsComment() && LineBreaksIn(t.GetText()) > 0)) return false;
  }
  return false;
}

int FirstCommentOf(const TSourceToken& token) {
  int first = token.PosInList, comment = first;
  for (const TSourceToken* t = &token; t && token.OwnerList;) {
    t = token.OwnerList->Before(t);
    if (t && t->IsSolid()) break;
    // What stands behind a line end, or at the start of the script, belongs to no token before it.
    if (!t || t->TokenKind == tkLineBreak || (t->IsComment() && LineBreaksIn(t->GetText()) > 0)) first = comment;
    if (t && t->IsComment()) comment = t->PosInList;
  }
  return first;
}

bool FollowsEmptyLine(const TSourceToken& token) {
  return token.OwnerList && SourceBreaksBefore(*(*token.OwnerList)[FirstCommentOf(token)]) > 1;
}

bool FollowsCommentLine(const TSourceToken& token) {
  const TSourceToken* before = token.NextSolidToken(-1, true);
  return before && (before->TokenKind == tkLineComment || FirstCommentOf(token) != token.PosInList);
}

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
  if (!CommentBehind(token)) return false;
  const bool isEnd = !next || Separates(*next) || next->IsTerminator() || next->TokenCode == ')';  // t.* /* all */, a
  return isEnd || BreaksLineBefore(*next) || !DemandsOperand(token.TokenCode);
}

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

int LineWidthIn(TDbVendor vendor) {
  return vendor == DbVOracle ? std::min(GlobalFmtOpt.LineWidth, OracleLineWidth) : GlobalFmtOpt.LineWidth;
}

bool WrapLongLines(TSourceTokenList& list, int first, int last) {
  const TDbVendor vendor = last < first ? DbVGeneric : list[first]->DbVendor();
  const bool isCompact = GlobalFmtOpt.CompactMode;
  if (isCompact && vendor != DbVOracle) return false;
  const int width = std::max(0, isCompact ? OracleLineWidth : LineWidthIn(vendor));
  if (vendor != DbVOracle || width < OracleLineWidth) LineBreaker(list, width, false).Read(first, last);
  if (vendor == DbVOracle) LineBreaker(list, OracleLineWidth, true).Read(first, last);
  return true;
}

}  // namespace vorantis
