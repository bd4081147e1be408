// The variables of a script, and conditions that use certain names.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

/// Lists them; the user hears of each as the parser meets it, and is asked for values.
void FindVariables(Session& session, TextView sql, Lines& out);

// On the first statement of a script for SQL Server. Commas stand between the names.

/// Removes the conditions that use one of the variables, from every WHERE clause.
void RemoveVariables(TextView sql, TextView names, Lines& out);
/// Removes the conditions that use one of the columns, from the statement's own WHERE clause.
void RemoveFields(TextView sql, TextView names, Lines& out);
/// Whether that clause uses one of them.
void CheckFields(TextView sql, TextView names, Lines& out);

}  // namespace vorantis::demo
