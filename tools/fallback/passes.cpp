#include "tools/fallback/passes.h"

namespace vorantis::fallback {

std::u16string Format(std::u16string_view text, const Options& options, int margin) {
  const auto opaque = FindOpaqueTexts(text, options.Dialect);
  if (!opaque) return std::u16string(text);
  TokenTable table(options, margin);
  LoadTokens(table, text, *opaque);
  if (HoldsClientLines(table)) return std::u16string(text);
  for (const auto pass :
       {MarkBatchEnds,         JoinOperators,     JoinLabels,    MarkClauseWords, JoinQualifiedNames, JoinPhrases,
        MarkStatementKeywords, LinkTokens,        MarkKeptLines, MarkDynamicSql,  AssignBlocks,       SegmentStatements,
        ReturnToOuterBlock,    ClassifyBlocks,    MarkRegions,   MarkItemAliases, PairCompoundWords,  MarkBranches,
        ApplySpacingStyles,    MeasureStatements, LayOut}) {
    pass(table);
  }
  return WriteOutput(table);
}

}  // namespace vorantis::fallback
