// What the join convertors of both dialects do alike.
#pragma once

#include "demo/work/session.h"
#include "driver/model/selectstatement.h"

namespace vorantis::demo {

/// The tables of FROM a, b, c.
using FromList = std::vector<TLzTable*>;

/// In place of a condition or a clause, blanks remove it.
inline constexpr TextView kNoCondition = u" ";

/// The table that a column's qualifier stands for, nullptr when there is none.
TLzTable* FindTable(const FromList& tables, TextView qualifier);

/// Parses a script, and hands `rewrite` each query that has a list of several tables and a WHERE clause. One without
/// that clause gets cross joins. False when there are errors, which `out` gets behind the heading.
bool RewriteQueries(TVorantisParser& parser, TextView errorHeading, Lines& out,
                    const std::function<void(TSelectSqlStatement&, const FromList&)>& rewrite);

}  // namespace vorantis::demo
