#include "tools/fallback/passes.h"

#include <algorithm>

#include "core/text.h"

namespace vorantis::fallback {

std::u16string Format(std::u16string_view text, const Options& options, int margin, size_t failedAt) {
  const auto opaque = FindOpaqueTexts(text, options.Dialect);
  if (!opaque) return std::u16string(text);
  TokenTable table(options, margin, failedAt);
  LoadTokens(table, text, *opaque);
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
  const auto written = FindOpaqueTexts(result, options.Dialect);
  const auto isSame = [](const Opaque& a, const Opaque& b) {
    return a.Is == b.Is && SameTextIgnoreWhitespace(a.Text, b.Text);
  };
  return written && std::ranges::equal(*written, *opaque, isSame) ? result : std::u16string(text);
}

}  // namespace vorantis::fallback
