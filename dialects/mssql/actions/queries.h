// Actions of queries.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

// --- Queries ---------------------------------------------------------------------------------------------------------

TLz_SelectStmt* AddCompute(TLz_Node* query, TLz_Node* clause);
TLz_SelectStmt* AddOption(TLz_Node* query, TLz_Node* clause);

}  // namespace vorantis::mssql
