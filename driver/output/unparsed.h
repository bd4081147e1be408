// Statements that have failed to parse have no tree to be laid out by. The fallback formatter does it from their text.
#pragma once

#include <optional>
#include <vector>

#include "driver/lzlexlib.h"
#include "driver/output/text.h"
#include "driver/sqlstatement.h"

namespace vorantis {

/// What the fallback formatter makes of a statement of the dialect, whose parse has failed at that place of its text.
/// Defined in tools/.
std::u16string FormatUnparsedSql(std::u16string_view sql, TDbVendor vendor, size_t failedAt);

/// The same for the tokens of a statement up to the last, with the place of each. Nothing when the scanner finds other
/// tokens in the result than these. Where `ends` has the places of tokens that lack a ";" behind them, the text is laid
/// out as the script that it would be with these. `depth`: in how many parts of other scripts the statement stands.
std::optional<MarkedText> FormatUnparsed(TCustomSqlStatement& statement, const TSourceToken& last,
                                         TLzCustomLexer& lexer, int depth, const std::vector<int>& ends = {});
/// Those of a statement that has failed to parse.
std::vector<int> MissingEndsOf(const TCustomSqlStatement& statement, int depth);

}  // namespace vorantis
