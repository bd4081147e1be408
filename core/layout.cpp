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

/// No name, though some scanners take backquotes, "$" and their like into one operator with others.
bool IsRowOfSigns(std::u16string_view text) {
  return text != u"." && std::ranges::all_of(text, [](char16_t c) {
           return c == u'`' || c == u'\\' || c == u'$' || c == u'.' || IsOperatorCharacter(c);
         });
}

bool IsDecimalDigit(char16_t c) { return c >= u'0' && c <= u'9'; }

bool StaysWithTokenBefore(const TSourceToken& token) {
  return token.TokenCode == ',' || token.TokenCode == ';' || token.TokenCode == ')';
}

/// The "/" that sends a statement to Oracle.
bool IsSendingSlash(const TSourceToken* token) {
  return token && token->TokenCode == '/' && token->Marks & tmEndsStatement;
}

/// MySQL's --note is a comment at the start of a line, and two signs behind an operand.
bool NeedsItsLine(const TSourceToken& token) {
  if (IsSendingSlash(&token) || (token.IsSolid() && IsSendingSlash(token.NextSolidToken(-1)))) return true;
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

/// What joins in some dialects only.
bool JoinInDialect(const TSourceToken& before, const TSourceToken& token) {
  const std::u16string_view left = before.GetText(), right = token.GetText();
  if (left.empty() || right.empty()) return false;
  const bool endsWord = IsWordCharacter(left.back()), makesVariable = left.back() == u'&' && IsWordCharacter(right[0]);
  const TDbVendor vendor = token.DbVendor();
  if (left == u"." && right[0] == u'.') return vendor != DbVMssql && vendor != DbVGeneric;  // where db..t has two dots
  switch (vendor) {
    case DbVOracle:  // &a, &schema.t
      return makesVariable || (left[0] == u'&' && (right[0] == u'.' || right[0] == u'&'));
    case DbVDB2:  // &a, the name a-b, label:
      return makesVariable || (endsWord && (right[0] == u'-' || right[0] == u':'));
    case DbVMssql:
    case DbVGeneric:  // label:
      return endsWord && right[0] == u':' && !IsDoubleColon(right);
    case DbVMysql:  // label:
      return endsWord && right[0] == u':' && right != u":=";
    case DbVAccess:                                                         // the operators +$ and +.
      if (before.TokenCode == TC_OPERATOR && left.size() > 1) return true;  // where it ends depends on what follows
      return (IsRowOfSigns(left) || left == u".") &&
             (right[0] == u'$' || (right[0] == u'.' && token.TokenKind != tkNumber));
    default:
      return false;
  }
}

/// 1e - 5 is a difference.
bool WouldBeExponent(const TSourceToken& sign, const TSourceToken& token) {
  if (token.TokenKind != tkNumber && token.TokenKind != tkIdentifier) return false;
  if ((sign.TokenKind != tkMinus && sign.TokenKind != tkPlus) || !sign.OwnerList) return false;
  const TSourceToken* word = sign.NextSolidToken(-1);
  if (!word || word->GetText().empty() || (word->GetText().back() | 32) != u'e') return false;
  if (word->GetText().size() == 1) word = sign.OwnerList->Before(word);
  return word && (word->TokenKind == tkNumber || (!word->GetText().empty() && IsDecimalDigit(word->GetText()[0])));
}

/// Tokens that touch in the source may go on to, but for a few that join once their neighbours have moved.
bool MustPart(const TSourceToken& before, const TSourceToken& token) {
  if (before.TokenKind == tkDollar) return token.TokenKind == tkLeftParenthesis;  // $(a) is a variable
  if (token.GetText() == u"#") return before.DbVendor() == DbVAccess && IsRowOfSigns(before.GetText());
  if (token.TokenKind == tkString) return before.GetText() == u"n";  // in capitals it would be a prefix
  if (!token.GetText().starts_with(u'-')) return false;
  if (before.TokenKind == tkMinus) return true;  // MySQL reads a--1
  const TSourceToken* next = token.OwnerList->After(&token);
  return next && next->GetText().starts_with(u'-') && IsRowOfSigns(before.GetText());
}

/// The "+" of DB2's (+).
bool IsOuterJoinSign(const TSourceToken& token) {
  const TSourceToken* next = token.TokenCode == '+' && token.DbVendor() == DbVDB2 ? token.NextSolidToken(1) : nullptr;
  return next && next->TokenCode == ')';
}

bool HaveMoreThanSpacesBetween(const TSourceToken& before, const TSourceToken& token) {
  if (!before.OwnerList || before.OwnerList != token.OwnerList) return false;
  const int distance = token.PosInList - before.PosInList;
  if (distance != 2) return distance > 2;
  return before.OwnerList->After(&before)->GetText().find_first_not_of(u' ') != std::u16string_view::npos;
}

/// In MS Access a "#" and the next one on its line enclose a date, if nothing but what a date is made of stands
/// between.
bool MightOpenDate(const TSourceToken& hash) {
  const auto fitsDate = [](char16_t c) {
    return c != u'#' && (IsWordCharacter(c) || c == u'-' || c == u'/' || c == u':');
  };
  for (const TSourceToken* token = &hash; token->OwnerList && (token = token->NextSolidToken(1));) {
    if (token->Marks & StartsStatementMark) break;
    const auto other = std::ranges::find_if_not(token->GetText(), fitsDate);
    if (other != token->GetText().end()) return *other == u'#';
  }
  return false;
}

bool IsOracleDivision(const TSourceToken& token) { return token.TokenKind == tkSlash && token.DbVendor() == DbVOracle; }

/// Where a line that is too long may go on in the next.
bool CanStartLine(const TSourceToken& before, const TSourceToken& token) {
  if (IsDot(before) || IsDot(token) || token.IsComment() || token.GetText().empty()) return false;
  if (StaysOnLine(&before, token) || token.TokenCode == TC_BY) return false;
  const TSourceToken *solid = token.NextSolidToken(-1), *next = token.NextSolidToken(1);
  if (JoinsChain(token) || (solid && (JoinsChain(*solid) || LeadsStatement(solid))))
    return false;  // the layout has seen to these
  if (before.TokenCode == ',' || (token.TokenKind == tkKeyword && !(next && IsDot(*next)))) return true;
  if (token.TokenCode == '(') return before.TokenKind != tkIdentifier && before.ObjectKind != lokFunction;
  return IsOperatorCharacter(token.GetText().front());
}

}  // namespace

bool StaysOnLine(const TSourceToken* before, const TSourceToken& token) {
  if (IsOracleDivision(token)) {
    const TSourceToken* next = token.NextSolidToken(1, true);
    if (!next || next->IsComment() || IsSendingSlash(next)) return true;
  }
  if (before && before->TokenKind == tkBlockComment && BelongsToTokenBefore(*before))
    before = before->NextSolidToken(-1);
  if (before && IsOracleDivision(*before) && !token.IsComment()) return true;
  // A keyword that has been read as a name, which it is only as long as it begins no line.
  if (token.Marks & StartsStatementMark && token.TokenCode == TC_IDENTIFIER && token.OldCode()) return true;
  return token.GetText().size() == 2 && token.TokenCode != TC_GO && SameTextIgnoreCase(token.GetText(), u"go") &&
         (token.DbVendor() == DbVMssql || token.DbVendor() == DbVGeneric);
}

bool JoinsVariable(const TSourceToken& before, const TSourceToken& token) {
  return token.TokenKind == tkIdentifier && token.GetText().starts_with(u'&') && before.OwnerList == token.OwnerList &&
         before.PosInList + 1 == token.PosInList && !before.GetText().empty() &&
         IsWordCharacter(before.GetText().back());
}

bool NeedsSpace(std::u16string_view before, std::u16string_view after) {
  if (before.empty() || after.empty()) return false;
  const char16_t l = before.back(), r = after.front();
  if (IsWordCharacter(l) && (IsWordCharacter(r) || (r == u'.' && IsDecimalDigit(before[0])))) return true;
  if (l == u'.' && (IsDecimalDigit(r) || (r == u'.' && IsDecimalDigit(before[0])))) return true;
  return ((IsOperatorCharacter(l) && l != u'#') || IsRowOfSigns(before)) &&
         (IsOperatorCharacter(r) || IsRowOfSigns(after));
}

bool NeedsSpace(const TSourceToken& before, const TSourceToken& token) {
  const bool touchInSource = token.OwnerList && before.OwnerList == token.OwnerList &&
                             token.PosInList == before.PosInList + 1 && before.SavedText().empty() &&
                             token.SavedText().empty();
  if (WouldBeExponent(before, token)) return true;
  if (touchInSource) return MustPart(before, token);
  if (token.TokenCode == '@' && (before.TokenCode == '*' || before.TokenCode == '!')) return true;  // else one operator
  if (before.DbVendor() == DbVOracle && (token.TokenCode == '@' || before.TokenCode == '@')) return false;  // t@link
  return token.IsDelimiter() || NeedsSpace(before.GetText(), token.GetText()) || JoinInDialect(before, token);
}

bool JoinAcrossBlanks(std::u16string_view before, std::u16string_view after, TDbVendor vendor) {
  if (before.size() != 1 || after.empty()) return false;
  const char16_t r = after[0];
  switch (before[0]) {
    case u'!':
      return r == u'=' || r == u'>' || r == u'<';
    case u'<':
      return r == u'=' || r == u'>';
    case u'>':
    case u'^':
      return r == u'=';
    case u':':
      return vendor == DbVOracle && (IsWordCharacter(r) || r == u'"');
    case u'+':  // (+)
      return vendor == DbVDB2 && r == u')';
    default:
      return r == u'\'' && vendor == DbVDB2 && std::u16string_view(u"GgNnXx").find(before[0]) != before.npos;
  }
}

bool NeedsLineBreak(const TSourceToken& before, const TSourceToken& token) {
  const std::u16string_view text = before.GetText();
  if (text.starts_with(u'#') || (before.TokenKind == tkOperator && text.ends_with(u'#')))
    return before.TokenKind != tkString && before.DbVendor() == DbVAccess && MightOpenDate(before);
  if (text.size() != 1) return false;
  const bool mayJoin =
      text[0] == u'(' ? IsOuterJoinSign(token) : JoinAcrossBlanks(text, token.GetText(), before.DbVendor());
  return mayJoin && HaveMoreThanSpacesBetween(before, token);
}

Gap GapBefore(const TSourceToken* before, const TSourceToken& token) {
  Gap gap{0, std::max<int>(0, token.SpacesBefore)};
  if (!before) return gap;
  const bool afterLineComment = before->TokenKind == tkLineComment;
  gap.breaks = std::max<int>(std::max(before->LineBreaksAfter, token.LineBreaksBefore), afterLineComment);
  if (gap.breaks == 0) gap.blanks += std::max<int>(0, before->SpacesAfter);
  if (GlobalFmtOpt.CompactMode && !(gap.breaks && (NeedsItsLine(token) || NeedsLineBreak(*before, token)))) {
    const bool closesUp = StaysWithTokenBefore(token) || (before->IsComment() && IsDot(token));
    const bool apart = gap.breaks + gap.blanks > 0 && !closesUp && before->TokenCode != '(';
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
      } else if (before && NeedsLineBreak(*before, token)) {
        token.LineBreaksBefore = 1;
      } else if (before) {
        token.SpacesBefore = list[i - 1] == before ? 0 : std::max(1, LastLineLength(list[i - 1]->GetText()));
      }
    } else {
      const bool ownLineComment = token.IsComment() && (startsLine || afterOwnLineComment);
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
      if (column - gap.blanks <= width && (gap.blanks || before->TokenCode == ',') && CanStartLine(*before, token)) {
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
      // Behind a literal of several lines it may stand left of its indent, and nothing hangs there.
      if (breakColumn > indent) moves.push_back({from, from - list[breakAt]->SpacesBefore});
      wrapped = breakAt;
      i = breakAt - 1;
      before = beforeBreak;
    }
  }
}

}  // namespace vorantis
