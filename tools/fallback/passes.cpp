#include "tools/fallback/passes.h"

#include <algorithm>
#include <ranges>

#include "core/text.h"

namespace vorantis::fallback {

std::u16string Format(std::u16string_view text, const Options& options, int margin, size_t failedAt) {
  const auto pieces = CutIntoPieces(text, options.Dialect);
  if (!pieces) return std::u16string(text);
  TokenTable table(options, margin, failedAt);
  LoadTokens(table, text, *pieces);
  if (HoldsClientLines(table)) return std::u16string(text);
  for (const auto pass :
       {MarkBatchEnds,     JoinOperators,         JoinLabels,        MarkAliases,   MarkClauseWords, JoinQualifiedNames,
        JoinPhrases,       MarkStatementKeywords, LinkTokens,        MarkKeptLines, MarkDynamicSql,  AssignBlocks,
        SegmentStatements, ReturnToOuterBlock,    ClassifyBlocks,    MarkRegions,   MarkItemAliases, PairCompoundWords,
        MarkBranches,      ApplySpacingStyles,    MeasureStatements, LayOut}) {
    pass(table);
  }
  std::u16string result = WriteOutput(table);
  // A line for a client program ends before a quote does: !echo it's. On another line the quote would open a literal.
  const auto written = CutIntoPieces(result, options.Dialect);
  const auto isSame = [](const Piece& a, const Piece& b) {
    return a.Is == b.Is && SameTextIgnoreWhitespace(a.Text, b.Text);
  };
  const auto opaque = std::views::filter([](const Piece& piece) { return !piece.IsCode(); });
  return written && std::ranges::equal(*written | opaque, *pieces | opaque, isSame) ? result : std::u16string(text);
}

}  // namespace vorantis::fallback
