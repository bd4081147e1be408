// The gaps between tokens: how they are kept on the tokens, and how they are read when text is written.
#pragma once

#include <algorithm>

#include "core/adjacency.h"
#include "core/lzfmtopt.h"
#include "core/token.h"

namespace vorantis {

struct Gap {
  int breaks = 0;  ///< line breaks
  int blanks = 0;  ///< after them, or between two tokens on a line
};

/// Nothing is asked for behind the token.
inline void SetGapBefore(TSourceToken& token, Gap gap) {
  token.LineBreaksBefore = static_cast<int16_t>(gap.breaks);
  token.SpacesBefore = static_cast<int16_t>(gap.blanks);
  token.LineBreaksAfter = token.SpacesAfter = 0;
}
/// What the option CompactMode leaves of a gap.
Gap CompactGap(Gap gap, const TSourceToken& before, const TSourceToken& token);
/// The gap between a token and the one written before it, nullptr for the first.
inline Gap GapBefore(const TSourceToken* before, const TSourceToken& token) {
  Gap gap{0, std::max<int>(0, token.SpacesBefore)};
  if (!before) return gap;
  gap.breaks = std::max<int>({before->LineBreaksAfter, token.LineBreaksBefore, before->TokenKind == tkLineComment});
  if (gap.breaks == 0) gap.blanks += std::max<int>(0, before->SpacesAfter);
  if (GlobalFmtOpt.CompactMode) gap = CompactGap(gap, *before, token);
  if (gap.breaks + gap.blanks == 0 && NeedsSpace(*before, token)) gap.blanks = 1;
  return gap;
}

/// Sets the gaps of a stretch before it is laid out. Answers each TokenMark that one of its tokens has.
uint8_t PrepareLayout(TSourceTokenList& list, int first, int last);
/// Sets the gaps of a stretch that is not laid out: they repeat the source.
void KeepSourceLayout(TSourceTokenList& list, int first, int last);

/// SQL*Plus ignores a line of more than 2,499 characters. The rest is for what moves a line once it is wrapped.
inline constexpr int OracleLineWidth = 2000;
/// The option LineWidth, unless the dialect's own client reads less of a line.
int LineWidthIn(TDbVendor vendor);
/// Breaks the output lines that are wider; false when they may have any width.
bool WrapLongLines(TSourceTokenList& list, int first, int last);

/// The last comment that belongs to the token before it, or the token.
TSourceToken& EndOfLine(TSourceToken& token);
/// The token, with the comments that belong to it, ends its line.
void SetLineBreaksAfter(TSourceToken& token, int breaks);

/// The columns behind the last line break of a blank text, which may hold tabs.
int SourceIndent(std::u16string_view blanks);
/// The columns by which the source indents the line of the token.
int SourceIndentOf(const TSourceToken& token);
/// The columns that stand before the token in its line of the source.
int SourceColumnOf(const TSourceToken& token);

/// ;WITH: a ";" that starts its line stands with the statement behind it, although it ends the one before.
bool LeadsStatement(const TSourceToken* semicolon);

/// "+" and "||" join texts, and a chain of them keeps the lines of the source.
inline bool JoinsChain(const TSourceToken& token) { return token.TokenCode == '+' || token.GetText() == u"||"; }
/// Line breaks between a token and the solid one or comment before it in the source; -1 at the start of the script.
int SourceBreaksBefore(const TSourceToken& token);
/// Does the source break its line between the token and the solid one before it?
bool BreaksLineBefore(const TSourceToken& token);
/// Nothing but blanks and comments stands before the token on its line.
bool StartsLine(const TSourceToken& token);

/// MySQL's /*! .. */ and /*M! .. */, which hold SQL.
bool IsRunByServer(const TSourceToken& comment);
/// The last of those behind a word, which are a part of what the word ends; else the word. Behind a ";" they are
/// statements.
TSourceToken* EndOfCode(const TSourceToken* word);
/// SELECT /*+ .. */, UPDATE --+ ..: the optimizer hint among the comments behind a keyword, nullptr when there is none.
TSourceToken* HintBehind(const TSourceToken* keyword);
/// The comment begins on the line on which the solid token before it ends.
bool BelongsToTokenBefore(const TSourceToken& comment);
/// Index of the first comment before the token that belongs to no token before it, else that of the token.
int FirstCommentOf(const TSourceToken& token);
/// An empty line stands above the token and its comments.
bool FollowsEmptyLine(const TSourceToken& token);
/// The token cannot stay on the line of the one before: a comment has ended that.
bool FollowsCommentLine(const TSourceToken& token);
/// The next comment, if nothing but blanks stands before it on the line.
TSourceToken* CommentBehind(const TSourceToken& token);
/// The token, or the word before it when it is a comment.
const TSourceToken* LastWord(const TSourceToken* token);
/// A comma, AND, OR.
bool Separates(const TSourceToken& token);
/// A comment on the word, or on what stands before the separator: a, -- of a; unlike a, /* of b */ b
bool HasRemark(const TSourceToken& token);
/// The separator that the source has behind the last word, for a comment may stand there: a, -- of a. `own` is that of
/// the next item, unless a caller has added it; others may have gone before it. nullptr when the source has none there.
TSourceToken* SeparatorBehind(const TSourceToken* last, TSourceToken* own);

}  // namespace vorantis
