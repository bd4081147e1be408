// Notes between the statements of a page, which keep their words as they are written.
#pragma once

#include <vector>

#include "driver/sqlstatement.h"

namespace vorantis {

/// The statement is a note. Even one that has parsed may be: SQL Server takes TODO: for a label.
bool IsProse(const TCustomSqlStatement& statement);
/// The first tokens of its lines that are notes among SQL. With a "--" they would be comments.
std::vector<int> NotesIn(const TCustomSqlStatement& statement);

}  // namespace vorantis
