// Notes between the statements of a page, which keep their words as they are written.
#pragma once

#include <vector>

#include "driver/sqlstatement.h"

namespace vorantis {

/// insert new orders by hand. Of SQL it has the first word, and no parse has got further than to names.
bool HoldsOnlyNames(const TCustomSqlStatement& failed);
/// Each line of the statement is a note. One that has been read may still be one: SQL Server takes TODO: for a label.
bool IsProse(const TCustomSqlStatement& statement, bool isRead);
/// The first tokens of those lines that are notes. With a "--" they would be comments.
std::vector<int> NotesIn(const TCustomSqlStatement& statement);

}  // namespace vorantis
