// Actions of statements that are little more than their words.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

/// DBCC CHECKDB .., BACKUP LOG ..
_TMssqlDummyStmt* MakeCommand(Parser& p, uint16_t nodeType, TSourceToken* word);
_TMssqlPrint* MakePrint(Parser& p, TSourceToken* word, TLz_List* arguments);
_TMssqlUse* MakeUse(Parser& p, TSourceToken* word, TSourceToken* database);

}  // namespace vorantis::mssql
