// Words that begin statements although the server does not reserve them: THROW, RECEIVE, SEND, ENABLE, DISABLE; and
// MINUS, which joins two queries.
#pragma once

#include "core/token.h"

namespace vorantis::mssql {

/// Where a name is due, or where the rest of the statement does not follow, such a word is a name: OPEN throw,
/// SELECT a receive FROM t.
bool IsNameAmongNeighbours(const TSourceToken& word);
/// THROW 50000, 'text', 1
bool HasArguments(const TSourceToken& verb);

}  // namespace vorantis::mssql
