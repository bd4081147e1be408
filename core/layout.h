// The gaps between tokens: how they are kept on the tokens, and how they are read when text is written.
#pragma once

#include "core/token.h"

namespace vorantis {

struct Gap {
  int breaks = 0;  ///< line breaks
  int blanks = 0;  ///< after them, or between two tokens on a line
};

/// The gap between a token and the one written before it, nullptr for the first.
Gap GapBefore(const TSourceToken* before, const TSourceToken& token);

/// Written together the two would scan as something else: `- -1`, `a / *b`, `1 .5`.
bool NeedsSpace(std::u16string_view before, std::u16string_view after);
/// The same for tokens: `==` is two that touch in the source, and may.
bool NeedsSpace(const TSourceToken& before, const TSourceToken& token);
/// With nothing but blanks between them the two would be one: `< =`, `: name` in Oracle, `X '1F'` in DB2.
bool JoinAcrossBlanks(std::u16string_view before, std::u16string_view after, TDbVendor vendor);
/// The same for tokens, which only a line break or a comment has kept apart in the source.
bool NeedsLineBreak(const TSourceToken& before, const TSourceToken& token);

/// A line break before the token would end something: SELECT a, go; in Oracle a "/" that has its line to itself.
bool StaysOnLine(const TSourceToken* before, const TSourceToken& token);

/// tab_&suffix is one name once the variable is replaced.
bool JoinsVariable(const TSourceToken& before, const TSourceToken& token);

/// Sets the gaps of a stretch before it is laid out; with keepSource they repeat the source.
void PrepareLayout(TSourceTokenList& list, int first, int last, bool keepSource);

/// Breaks the output lines that are wider than the option LineWidth.
void WrapLongLines(TSourceTokenList& list, int first, int last);

/// The last comment that belongs to the token before it, or the token.
TSourceToken& EndOfLine(TSourceToken& token);
/// The token, with the comments that belong to it, ends its line.
void SetLineBreaksAfter(TSourceToken& token, int breaks);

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

/// MySQL's /*! .. */ and /*M! .. */, which hold SQL.
bool IsRunByServer(const TSourceToken& comment);
/// The comment begins on the line on which the solid token before it ends.
bool BelongsToTokenBefore(const TSourceToken& comment);
/// Index of the first comment before the token that belongs to no token before it, else that of the token.
int FirstCommentOf(const TSourceToken& token);
/// The token cannot stay on the line of the one before: a comment has ended that.
bool FollowsCommentLine(const TSourceToken& token);

}  // namespace vorantis
