// Taking part in the parser's work through its events. Of each pair of flags, each switches one handler on.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

/// While a script is cut up: counts its tokens by their kind, and tells the user of each statement.
void WatchTokenizer(Session& session, TextView sql, bool onToken, bool onStatement, Lines& errors);

/// TABLE is a keyword, and no name.
inline constexpr TextView kKeywordAsTable = u"select field1 from table";
/// While the grammar reads that query: makes a name of the keyword before it is read, or after it has been rejected.
void SteerParser(Session& session, bool onToken, bool onError, Lines& out);

/// While statements are analysed: collects their tables and columns.
void WatchAnalysis(Session& session, TextView sql, bool onTable, bool onField, Lines& out, Lines& errors);

}  // namespace vorantis::demo
