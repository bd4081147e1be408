// Statements that have failed to parse have no tree to be laid out by. The fallback formatter does it from their text.
#pragma once

#include <optional>
#include <vector>

#include "driver/lzlexlib.h"
#include "driver/output/text.h"
#include "driver/sqlstatement.h"
#include "nodes/tokenspan.h"

namespace vorantis {

/// What the fallback formatter makes of a statement of the dialect, whose parse has failed at that place of its text.
/// Defined in tools/.
std::u16string FormatUnparsedSql(std::u16string_view sql, TDbVendor vendor, size_t failedAt);

/// What a statement lacks to be read as the script that it is, by the places of its tokens.
struct MissingSigns {
  std::vector<int> ends;   ///< behind these a ";"
  std::vector<int> notes;  ///< before these a "--"
  bool empty() const { return ends.empty() && notes.empty(); }
  /// A line ends wherever a ";" is missing.
  bool EndLines(const TSourceTokenList& tokens) const;
};
/// Those of a statement that nobody has read as a whole, and in which these lines are notes.
MissingSigns MissingSignsOf(const TCustomSqlStatement& statement, std::vector<int> notes, int depth);

/// Lays out such a statement up to the last token, and tells the place of each. Nothing when the scanner finds other
/// tokens in the result. What lacks signs is laid out as the script that it would be with these. `depth`: in how many
/// parts of other scripts the statement stands.
std::optional<MarkedText> FormatUnparsed(TCustomSqlStatement& statement, const TSourceToken& last,
                                         TLzCustomLexer& lexer, int depth, const MissingSigns& missing = {});

/// Lays the text of a statement out once more, whose lines may tell of other statements than those of the source.
/// `end`: its last token, or the delimiter behind it.
void FormatAgain(TCustomSqlStatement& statement, const TSourceToken& end, TLzCustomLexer& lexer, MarkedText& marked);

/// Gives the tokens of a statement in a body, which the parse has passed over, the gaps and the case that it has alone.
/// False when it is to stay as it is written.
bool LayOutUnread(TCustomSqlStatement& whole, const TokenSpan& unread);

}  // namespace vorantis
