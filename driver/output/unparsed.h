// Statements that have failed to parse have no tree to be laid out by. Their text has to do, and is read once more:
//   - with the ";" that it lacks, as a script of several statements   dialects/common/missingends.h
//   - as a routine, with something else in the place of what fails    driver/output/repair.h
//   - else by its words alone, which is the fallback formatter's way  tools/fallback/
#pragma once

#include <optional>
#include <vector>

#include "driver/lzlexlib.h"
#include "driver/output/text.h"
#include "driver/sqlstatement.h"

namespace vorantis {

/// Lays out such a statement up to the last token, and tells the place of each. Nothing when the scanner finds other
/// tokens in the result. What lacks ends is laid out as the script that it would be with these. `depth`: in how many
/// parts of other scripts the statement stands.
std::optional<MarkedText> FormatUnparsed(TCustomSqlStatement& statement, const TSourceToken& last,
                                         TLzCustomLexer& lexer, int depth, const std::vector<int>& ends = {});

/// Lays the text of a statement out once more, whose lines may tell of other statements than those of the source.
/// `end`: its last token, or the delimiter behind it.
void FormatAgain(TCustomSqlStatement& statement, const TSourceToken& end, TLzCustomLexer& lexer, MarkedText& marked);

}  // namespace vorantis
