// The passes of the fallback formatter, in the order in which they run. Each is one walk over the tokens.
#pragma once

#include <optional>

#include "tools/fallback/tokentable.h"

namespace vorantis::fallback {

/// Runs them all. The text is to begin at the column `margin`, so its later lines do.
std::u16string Format(std::u16string_view text, const Options& options, int margin = 0);
/// The same for a caller that looks itself whether each token is still there. `failedAt`: where in the text the parse
/// has failed.
std::u16string FormatUnchecked(std::u16string_view text, const Options& options, int margin, size_t failedAt);

// From text to tokens

/// What the dialect's scanner finds between blanks: code, or a literal, a quoted name or a comment, which stay as they
/// are. A command of Oracle's client program counts as a comment.
struct Piece {
  bool IsCode() const { return Is < Kind::Literal; }

  std::u16string_view Text = {};
  Kind Is = Kind::Word;
  bool StartsLine = false, IsApart = false, BehindTab = false;
  bool GoesOnWithName = false;  ///< dbo.Order: it is no keyword
};
/// Nothing when no layout is safe: for Java, a command where none can stand, half a date.
std::optional<std::vector<Piece>> CutIntoPieces(std::u16string_view text, TDbVendor dialect);
void LoadTokens(TokenTable& table, std::u16string_view text, std::span<const Piece> pieces);
/// A line is meant for a client program, and ends where it ends: :setvar a 1
bool HoldsClientLines(const TokenTable& table);
/// Tells the GO and the "/" that send a batch from the name and the division, which must not get a line of their own.
void MarkBatchEnds(TokenTable& table);
/// <>  :=  :name  -1  (+)  t.*
void JoinOperators(TokenTable& table);
/// done:
void JoinLabels(TokenTable& table);
/// SELECT a AS Replace
void MarkAliases(TokenTable& table);
/// OUTPUT and OFFSET, where they are no names.
void MarkClauseWords(TokenTable& table);
/// dbo.[Order Lines].id
void JoinQualifiedNames(TokenTable& table);
/// ORDER BY, LEFT OUTER JOIN, WITH (NOLOCK)
void JoinPhrases(TokenTable& table);
/// SELECT count(* FROM t: the ")" is put in before the keyword at which the parse has failed, and is not written.
void CloseAtFailed(TokenTable& table);
/// SELECT, UNION, CREATE OR REPLACE VIEW, the WITH of a common table expression
void MarkStatementKeywords(TokenTable& table);
/// Gives each token its neighbours. From here on the tokens keep their places.
void LinkTokens(TokenTable& table);
/// RETURN SELECT, ;WITH
void MarkKeptLines(TokenTable& table);
/// EXEC ('select ..')
void MarkDynamicSql(TokenTable& table);

// Their structure

/// Each "(" opens a block, and so does each statement keyword that stands behind none.
void AssignBlocks(TokenTable& table);
/// Where statements begin and end, and how wide their keywords are. What is left is procedural code.
void SegmentStatements(TokenTable& table);
/// What follows the end of a statement leaves the block of its keyword.
void ReturnToOuterBlock(TokenTable& table);
/// What kind of list each pair of parentheses holds.
void ClassifyBlocks(TokenTable& table);
/// The clause in which each token stands.
void MarkRegions(TokenTable& table);
/// SELECT a AS x, b y
void MarkItemAliases(TokenTable& table);
/// CASE .. END
void PairCompoundWords(TokenTable& table);
/// IF @a = 1 RETURN
void MarkBranches(TokenTable& table);

// Their places

/// The blanks around parentheses, commas and operators.
void ApplySpacingStyles(TokenTable& table);
/// Finds the statements that are too short to be broken into lines.
void MeasureStatements(TokenTable& table);
/// Line breaks, indents, columns and case.
void LayOut(TokenTable& table);
/// The literal that MarkDynamicSql has found, with its query laid out for the column at which it begins.
std::u16string FormatDynamicSql(std::u16string_view literal, const Options& options, int column);
std::u16string WriteOutput(const TokenTable& table);

}  // namespace vorantis::fallback
