#include "core/layout.h"

#include <algorithm>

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

bool StaysWithTokenBefore(const TSourceToken& token) {
  return token.TokenCode == ',' || token.TokenCode == ';' || token.TokenCode == ')';
}

bool IsDot(const TSourceToken& token) { return token.TokenCode == '.' || token.GetText() == u"::"; }

int LineFeedsIn(std::u16string_view text) {
  return static_cast<int>(std::count(text.begin(), text.end(), u'\n'));
}

/// Line breaks between a token and the printed one before it in the source; -1 at the start of the list.
int SourceBreaksBefore(const TSourceTokenList& list, int index) {
  int breaks = 0;
  for (int i = index - 1; i >= 0; --i) {
    const TSourceToken& t = *list[i];
    if (t.IsSolid() || t.IsComment()) return breaks;
    if (t.TokenKind == tkLineBreak) breaks += std::max(1, LineFeedsIn(t.GetText()));
  }
  return -1;
}

/// The columns behind the last line break of a blank text.
int SourceIndent(std::u16string_view blanks) {
  const int tab = std::max(1, GlobalFmtOpt.TabSize);
  int column = 0;
  for (const char16_t c : blanks) {
    column = IsLineBreakChar(c) ? 0 : c == u'\t' ? column + tab - column % tab : column + 1;
  }
  return column;
}

/// Where a line that is too long may go on in the next.
bool CanStartLine(const TSourceToken& before, const TSourceToken& token) {
  if (IsDot(before) || IsDot(token) || token.IsComment() || token.GetText().empty()) return false;
  if (before.TokenCode == ',' || token.TokenKind == tkKeyword) return true;
  if (token.TokenCode == '(') return before.TokenKind != tkIdentifier && before.ObjectKind != lokFunction;
  return IsOperatorCharacter(token.GetText().front());
}

}  // namespace

bool NeedsSpace(std::u16string_view before, std::u16string_view after) {
  if (before.empty() || after.empty()) return false;
  const char16_t l = before.back(), r = after.front();
  if (IsWordCharacter(l)) return IsWordCharacter(r) || (r == u'.' && before[0] >= u'0' && before[0] <= u'9');
  if (l == u'.') return r >= u'0' && r <= u'9';
  return IsOperatorCharacter(l) && IsOperatorCharacter(r);
}

bool NeedsSpace(const TSourceToken& before, const TSourceToken& token) {
  const bool touchInSource = token.OwnerList && before.OwnerList == token.OwnerList &&
                             token.PosInList == before.PosInList + 1 && before.SavedText().empty() &&
                             token.SavedText().empty();
  return !touchInSource && NeedsSpace(before.GetText(), token.GetText());
}

Gap GapBefore(const TSourceToken* before, const TSourceToken& token) {
  Gap gap{0, std::max<int>(0, token.SpacesBefore)};
  if (!before) return gap;
  const bool afterLineComment = before->TokenKind == tkLineComment;
  gap.breaks = std::max<int>(std::max(before->LineBreaksAfter, token.LineBreaksBefore), afterLineComment);
  if (gap.breaks == 0) gap.blanks += std::max<int>(0, before->SpacesAfter);
  if (GlobalFmtOpt.CompactMode) {
    const bool apart = gap.breaks + gap.blanks > 0 && !StaysWithTokenBefore(token) && before->TokenCode != '(';
    gap = {afterLineComment, apart && !afterLineComment};
  }
  if (gap.breaks + gap.blanks == 0 && NeedsSpace(*before, token)) gap.blanks = 1;
  return gap;
}

void PrepareLayout(TSourceTokenList& list, int first, int last, bool keepSource) {
  TSourceToken* before = nullptr;
  bool afterOwnLineComment = false;
  for (int i = first; i <= last; ++i) {
    TSourceToken& token = *list[i];
    if (!token.IsSolid() && !token.IsComment()) continue;
    token.LineBreaksBefore = token.LineBreaksAfter = 0;
    token.SpacesBefore = token.SpacesAfter = 0;
    const bool needsSource = keepSource || token.IsComment() || afterOwnLineComment;
    const int breaks = needsSource ? SourceBreaksBefore(list, i) : 0;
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
        const bool apart = list[i - 1] != before && !StaysWithTokenBefore(token) && before->TokenCode != '(' &&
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
  for (int i = token.PosInList + 1; i < token.OwnerList->Count(); ++i) {
    TSourceToken& next = *(*token.OwnerList)[i];
    if (next.TokenKind == tkLineBreak || next.IsSolid()) break;
    if (!next.IsComment()) continue;
    last = &next;
    if (LineFeedsIn(next.GetText()) > 0) break;
  }
  return *last;
}

void SetLineBreaksAfter(TSourceToken& token, int breaks) {
  token.LineBreaksAfter = 0;
  EndOfLine(token).LineBreaksAfter = static_cast<int16_t>(breaks);
}

int SourceIndentOf(const TSourceToken& token) {
  for (int i = token.PosInList - 1; token.OwnerList && i >= 0; --i) {
    const TSourceToken& t = *(*token.OwnerList)[i];
    if (t.TokenKind == tkLineBreak || (i == 0 && t.TokenKind == tkWhitespace)) return SourceIndent(t.GetText());
  }
  return 0;
}

bool LeadsStatement(const TSourceToken* semicolon) {
  if (GlobalFmtOpt.CompactMode) return false;
  const int kind = semicolon ? semicolon->TokenKind : 0;
  if ((kind != tkSemicolon && kind != tkSemicolonAfterBegin) || !semicolon->OwnerList || !semicolon->PosInList) {
    return false;
  }
  const TSourceToken* next = semicolon->NextSolidToken(1);
  return next && next->LineNo == semicolon->LineNo && next->Marks & StartsStatementMark &&
         (*semicolon->OwnerList)[semicolon->PosInList - 1]->TokenKind == tkLineBreak;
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
  for (int i = first - 1; token.OwnerList; --i) {
    const TSourceToken* t = i >= 0 ? (*token.OwnerList)[i] : nullptr;
    if (t && t->IsSolid()) break;
    // What stands behind a line end, or at the start of the script, belongs to no token before it.
    if (!t || t->TokenKind == tkLineBreak || (t->IsComment() && LineFeedsIn(t->GetText()) > 0)) first = comment;
    if (!t) break;
    if (t->IsComment()) comment = i;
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
  for (int i = first; i <= last; ++i) {
    const TSourceToken& token = *list[i];
    total += token.GetText().size() + std::max<int>(0, token.SpacesBefore) + std::max<int>(0, token.SpacesAfter) + 1;
  }
  if (total <= width) return;

  const TSourceToken *before = nullptr, *beforeBreak = nullptr;
  int breakAt = -1, wrapped = -1;  // the last place of the line where it can go on in the next; where it did
  size_t column = 0, indent = 0;
  for (int i = first; i <= last; ++i) {
    TSourceToken& token = *list[i];
    if (!token.IsSolid() && !token.IsComment()) continue;
    const Gap gap = GapBefore(before, token);
    if (!before || gap.breaks) {
      column = gap.blanks;
      if (i != wrapped) indent = column;
      breakAt = -1;
    } else {
      column += gap.blanks;
      if (column <= width && CanStartLine(*before, token)) {
        breakAt = i;
        beforeBreak = before;
      }
    }
    const std::u16string_view text = token.GetText();
    column = text.find(u'\n') == text.npos ? column + text.size() : LastLineLength(text);
    before = &token;
    if (column > width && breakAt >= 0) {
      list[breakAt]->LineBreaksBefore = 1;
      list[breakAt]->SpacesBefore = static_cast<int16_t>(indent + GlobalFmtOpt.IndentSize);
      wrapped = breakAt;
      i = breakAt - 1;
      before = beforeBreak;
    }
  }
}

}  // namespace vorantis
