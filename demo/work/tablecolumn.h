// Which column belongs to which table, and renaming either wherever it is referred to.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

/// All tables and columns, sorted; with `showsTree` first statement by statement.
void ListTablesAndColumns(Session& session, TextView sql, bool showsTree, Lines& out);
/// emp is every table of that name, scott.emp only the one of that schema.
void RenameTable(Session& session, TextView sql, TextView oldName, TextView newName, Lines& out);
/// ename is every column of that name, emp.ename only the one of that table.
void RenameColumn(Session& session, TextView sql, TextView oldName, TextView newName, Lines& out);

}  // namespace vorantis::demo
