#include "core/layout.h"

#include <algorithm>
#include <ranges>
#include <utility>
#include <vector>

#include "core/lzfmtopt.h"
#include "core/text.h"

namespace vorantis {
namespace {

bool IsWordCharacter(char16_t c) {
  return (c >= u'0' && c <= u'9') || (c >= u'A' && c <= u'Z') || (c >= u'a' && c <= u'z') || c == u'_' || c == u'#' ||
         c == u'$' || c == u'@' || c >= 0x80;
}

bool IsOperatorCharacter(char16_t c) {
  return c < 0x80 && std::u16string_view(u"!#%&*+-/:<=>?^|~").find(c) != std::u16string_view::npos;
}

/// Not of a name: backquotes and operators, which are read as one operator.
bool IsStrayQuote(std::u16string_view text) {
  return std::ranges::all_of(text, [](char16_t c) { return c == u'`' || IsOperatorCharacter(c); });
}

bool StaysWithTokenBefore(const TSourceToken& token) {
  return token.TokenCode == ',' || token.TokenCode == ';' || token.TokenCode == ')';
}

/// MySQL's --note is a comment at the start of a line, and two signs behind an operand.
bool NeedsItsLine(const TSourceToken& token) {
  const std::u16string_view text = token.GetText();
  return token.TokenKind == tkLineComment && text.size() > 2 && text[0] == u'-' && text[2] > u' ' &&
         token.DbVendor() == DbVMysql;
}

inline bool IsDot(const TSourceToken& token) { return token.TokenCode == '.' || IsDoubleColon(token.GetText()); }

int LineFeedsIn(std::u16string_view text) { return static_cast<int>(std::count(text.begin(), text.end(), u'\n')); }

/// The columns behind the last line break of a blank text.
int SourceIndent(std::u16string_view blanks) {
  const int tab = std::max(1, GlobalFmtOpt.TabSize);
  int column = 0;
  for (const char16_t c : blanks) {
    column = IsLineBreakChar(c) ? 0 : c == u'\t' ? column + tab - column % tab : column + 1;
  }
  return column;
}

/// A hyphen goes on with a name there, and "&" begins a variable.
bool JoinInDb2(const TSourceToken& before, const TSourceToken& token) {
  const std::u16string_view left = before.GetText(), right = token.GetText();
  if (left.empty() || right.empty()) return false;
  const bool join = right[0] == u'-' ? IsWordCharacter(left.back()) : left.back() == u'&' && IsWordCharacter(right[0]);
  return join && token.DbVendor() == DbVDB2;
}

/// Where a line that is too long may go on in the next.
bool CanStartLine(const TSourceToken& before, const TSourceToken& token) {
  if (IsDot(before) || IsDot(token) || token.IsComment() || token.GetText().empty()) return false;
  if (StaysOnLine(&before, token) || token.TokenCode == TC_BY) return false;
  if (JoinsChain(before) || JoinsChain(token)) return false;  // the layout has seen to these
  if (before.TokenCode == ',' || token.TokenKind == tkKeyword) return true;
  if (token.TokenCode == '(') return before.TokenKind != tkIdentifier && before.ObjectKind != lokFunction;
  return IsOperatorCharacter(token.GetText().front());
}

bool IsOracleDivision(const TSourceToken& token) { return token.TokenCode == '/' && token.DbVendor() == DbVOracle; }

bool HasCommentBeside(const TSourceToken& token, int side) {
  const TSourceToken* beside = token.NextSolidToken(side, true);
  return beside && beside->IsComment();
}

}  // namespace

bool StaysOnLine(const TSourceToken* before, const TSourceToken& token) {
  if (IsOracleDivision(token)) return HasCommentBeside(token, 1);
  if (before && IsOracleDivision(*before) && !token.IsComment()) {
    if (before->LineBreaksBefore > 0 || HasCommentBeside(*before, -1)) return true;
  }
  return token.TokenCode == TC_IDENTIFIER && SameTextIgnoreCase(token.GetText(), u"go");
}

bool JoinsVariable(const TSourceToken& before, const TSourceToken& token) {
  return token.TokenKind == tkIdentifier && token.GetText().starts_with(u'&') && before.OwnerList == token.OwnerList &&
         before.PosInList + 1 == token.PosInList && !before.GetText().empty() &&
         IsWordCharacter(before.GetText().back());
}

bool NeedsSpace(std::u16string_view before, std::u16string_view after) {
  if (before.empty() || after.empty()) return false;
  const char16_t l = before.back(), r = after.front();
  if (IsWordCharacter(l)) return IsWordCharacter(r) || (r == u'.' && before[0] >= u'0' && before[0] <= u'9');
  if (l == u'.') return r >= u'0' && r <= u'9';
  return (IsOperatorCharacter(l) || IsStrayQuote(before)) && (IsOperatorCharacter(r) || IsStrayQuote(after));
}

bool NeedsSpace(const TSourceToken& before, const TSourceToken& token) {
  const bool touchInSource = token.OwnerList && before.OwnerList == token.OwnerList &&
                             token.PosInList == before.PosInList + 1 && before.SavedText().empty() &&
                             token.SavedText().empty();
  if (touchInSource) return before.TokenCode == '-' && token.GetText().starts_with(u'-');           // MySQL reads a--1
  if (token.TokenCode == '@' && (before.TokenCode == '*' || before.TokenCode == '!')) return true;  // else one operator
  if (before.DbVendor() == DbVOracle && (token.TokenCode == '@' || before.TokenCode == '@')) return false;  // t@link
  return token.IsDelimiter() || NeedsSpace(before.GetText(), token.GetText()) || JoinInDb2(before, token);
}

Gap GapBefore(const TSourceToken* before, const TSourceToken& token) {
  Gap gap{0, std::max<int>(0, token.SpacesBefore)};
  if (!before) return gap;
  const bool afterLineComment = before->TokenKind == tkLineComment;
  gap.breaks = std::max<int>(std::max(before->LineBreaksAfter, token.LineBreaksBefore), afterLineComment);
  if (gap.breaks == 0) gap.blanks += std::max<int>(0, before->SpacesAfter);
  if (GlobalFmtOpt.CompactMode && !(gap.breaks && NeedsItsLine(token))) {
    const bool apart = gap.breaks + gap.blanks > 0 && !StaysWithTokenBefore(token) && before->TokenCode != '(';
    gap = {afterLineComment, apart && !afterLineComment};
  }
  if (gap.breaks + gap.blanks == 0 && NeedsSpace(*before, token)) gap.blanks = 1;
  return gap;
}

void PrepareLayout(TSourceTokenList& list, int first, int last, bool keepSource) {
  TSourceToken* before = nullptr;
  const TSourceToken* item = nullptr;  // the one before the token, whatever it is
  bool afterOwnLineComment = false;
  for (TSourceToken& token : list.Stretch(first, last)) {
    const TSourceToken* beside = std::exchange(item, &token);
    if (!token.IsSolid() && !token.IsComment()) continue;
    const int i = token.PosInList;
    token.LineBreaksBefore = token.LineBreaksAfter = 0;
    token.SpacesBefore = token.SpacesAfter = 0;
    const bool needsSource = keepSource || token.IsComment() || afterOwnLineComment;
    const int breaks = needsSource ? SourceBreaksBefore(token) : 0;
    const bool startsLine = breaks != 0;
    if (keepSource) {
      token.LineBreaksBefore = static_cast<int16_t>(std::clamp(breaks, 0, 1000));
      if (startsLine) {
        token.SpacesBefore = i > 0 ? SourceIndent(list[i - 1]->GetText()) : 0;
      } else if (before) {
        token.SpacesBefore = list[i - 1] == before ? 0 : LastLineLength(list[i - 1]->GetText());
      }
    } else {
      const bool ownLineComment = token.IsComment() && startsLine;
      if (ownLineComment || afterOwnLineComment) {
        const bool emptyLine = breaks > 1 && GlobalFmtOpt.EmptyLines != 2;
        token.LineBreaksBefore = GlobalFmtOpt.EmptyLines == 0 && emptyLine ? std::min(breaks, 1000) : 1 + emptyLine;
      }
      if (before) {
        const bool apart = beside != before && !StaysWithTokenBefore(token) && before->TokenCode != '(' &&
                           !IsDot(*before) && !IsDot(token);
        before->SpacesAfter = apart;
      }
      afterOwnLineComment = ownLineComment;
    }
    before = &token;
  }
}

TSourceToken& EndOfLine(TSourceToken& token) {
  TSourceToken* last = &token;
  if (!token.OwnerList) return token;
  for (TSourceToken* next = &token; (next = token.OwnerList->After(next));) {
    if (next->TokenKind == tkLineBreak || next->IsSolid()) break;
    if (!next->IsComment()) continue;
    last = next;
    if (LineFeedsIn(next->GetText()) > 0) break;
  }
  return *last;
}

void SetLineBreaksAfter(TSourceToken& token, int breaks) {
  token.LineBreaksAfter = 0;
  EndOfLine(token).LineBreaksAfter = static_cast<int16_t>(breaks);
}

int SourceIndentOf(const TSourceToken& token) {
  if (!token.OwnerList) return 0;
  const TSourceTokenList& list = *token.OwnerList;
  int at = token.PosInList;
  while (at > 0) {
    // A script may be one long line: its first token is found by bisection.
    const auto before = std::views::iota(0, at);
    const auto isAbove = [&list, line = list[at]->LineNo](int i) { return list[i]->LineNo < line; };
    const auto first = static_cast<int>(std::ranges::partition_point(before, isAbove) - before.begin());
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
    if (t->IsSolid() || t->IsComment()) return breaks;
    if (t->TokenKind == tkLineBreak) breaks += std::max(1, LineFeedsIn(t->GetText()));
  }
  return -1;
}

bool BreaksLineBefore(const TSourceToken& token) {
  for (const TSourceToken* t = &token; token.OwnerList && (t = token.OwnerList->Before(t)) && !t->IsSolid();) {
    if (t->TokenKind == tkLineBreak) return true;
  }
  return false;
}

bool IsRunByServer(const TSourceToken& comment) {
  const std::u16string_view text = comment.GetText();
  return (text.starts_with(u"/*!") || text.starts_with(u"/*M!")) && comment.DbVendor() == DbVMysql;
}

bool BelongsToTokenBefore(const TSourceToken& comment) {
  if (!comment.OwnerList) return false;
  for (int i = comment.PosInList - 1; i >= 0; --i) {
    const TSourceToken& t = *(*comment.OwnerList)[i];
    if (t.IsSolid()) return true;
    if (t.TokenKind == tkLineBreak || (t.IsComment() && LineFeedsIn(t.GetText()) > 0)) return false;
  }
  return false;
}

int FirstCommentOf(const TSourceToken& token) {
  int first = token.PosInList, comment = first;
  for (const TSourceToken* t = &token; t && token.OwnerList;) {
    t = token.OwnerList->Before(t);
    if (t && t->IsSolid()) break;
    // What stands behind a line end, or at the start of the script, belongs to no token before it.
    if (!t || t->TokenKind == tkLineBreak || (t->IsComment() && LineFeedsIn(t->GetText()) > 0)) first = comment;
    if (t && t->IsComment()) comment = t->PosInList;
  }
  return first;
}

bool FollowsCommentLine(const TSourceToken& token) {
  const TSourceToken* before = token.NextSolidToken(-1, true);
  return before && (before->TokenKind == tkLineComment || FirstCommentOf(token) != token.PosInList);
}

void WrapLongLines(TSourceTokenList& list, int first, int last) {
  if (GlobalFmtOpt.CompactMode) return;
  const size_t width = std::max(0, GlobalFmtOpt.LineWidth);
  size_t total = 0;  // of all lines; few statements are longer than one line may be
  for (const TSourceToken& token : list.Stretch(first, last)) {
    total += token.GetText().size() + std::max<int>(0, token.SpacesBefore) + std::max<int>(0, token.SpacesAfter) + 1;
  }
  if (total <= width) return;

  const TSourceToken *before = nullptr, *beforeBreak = nullptr;
  int breakAt = -1, wrapped = -1;  // the last place of the line where it can go on in the next; where it did
  size_t column = 0, indent = 0, breakColumn = 0;
  // Lines that hang under what has gone to the next line follow it: WHEN and END under their CASE.
  struct Move {
    int from, by;  // all that the layout has put in this column or further right, by so many to the left
  };
  std::vector<Move> moves{{0, 0}};
  for (int i = first; i <= last; ++i) {
    TSourceToken& token = *list[i];
    if (!token.IsSolid() && !token.IsComment()) continue;
    const Gap gap = GapBefore(before, token);
    if (!before || gap.breaks) {
      column = gap.blanks;
      if (i != wrapped) {
        while (moves.back().from > gap.blanks) moves.pop_back();
        column = indent = token.SpacesBefore = static_cast<int16_t>(gap.blanks - moves.back().by);
      }
      breakAt = -1;
    } else {
      column += gap.blanks;
      // What touches stays together: behind a line break it would no longer touch when it is laid out again.
      if (column <= width && (gap.blanks || before->TokenCode == ',') && CanStartLine(*before, token)) {
        breakAt = i;
        beforeBreak = before;
        breakColumn = column;
      }
    }
    const std::u16string_view text = token.GetText();
    column = text.find(u'\n') == text.npos ? column + text.size() : LastLineLength(text);
    before = &token;
    if (column > width && breakAt >= 0) {
      list[breakAt]->LineBreaksBefore = 1;
      list[breakAt]->SpacesBefore = static_cast<int16_t>(indent + GlobalFmtOpt.IndentSize);
      const int from = static_cast<int>(breakColumn) + moves.back().by;
      moves.push_back({from, from - list[breakAt]->SpacesBefore});
      wrapped = breakAt;
      i = breakAt - 1;
      before = beforeBreak;
    }
  }
}

}  // namespace vorantis
