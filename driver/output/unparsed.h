// Statements that have failed to parse have no tree to be laid out by. The fallback formatter does it from their text.
#pragma once

#include <optional>

#include "driver/lzlexlib.h"
#include "driver/output/text.h"

namespace vorantis {

/// What the fallback formatter makes of a statement of the dialect. Defined in tools/.
std::u16string FormatUnparsedSql(std::u16string_view sql, TDbVendor vendor);

/// The same for the tokens from first to last, with the place of each. Nothing when the scanner finds other tokens in
/// the result than these.
std::optional<MarkedText> FormatUnparsed(TSourceToken& first, const TSourceToken& last, TLzCustomLexer& lexer);

}  // namespace vorantis
