// Joins that stand as conditions in WHERE, rewritten as JOIN .. ON. A query that has a JOIN stays as it is.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

/// FROM e, d WHERE e.id = d.id(+). Throws when a query cannot be rewritten, and then writes nothing.
void ConvertOracleJoins(TextView sql, Lines& out);
/// FROM e, d WHERE e.id *= d.id. A query that cannot be rewritten stays as it is, and the user is told.
void ConvertSqlServerJoins(Dialogs& user, TextView sql, Lines& out);

}  // namespace vorantis::demo
