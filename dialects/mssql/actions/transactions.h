// Actions of transactions.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

_TMssqlBeginTran* MakeBeginTran(Parser& p, TSourceToken* begin, TSourceToken* distributed, TSourceToken* tran,
                                TSourceToken* name, TSourceToken* with = nullptr, TSourceToken* mark = nullptr,
                                TSourceToken* description = nullptr);
/// COMMIT, ROLLBACK, SAVE; the second word is WORK, TRAN or TRANSACTION.
_TMssqlDummyStmt* MakeTransaction(Parser& p, uint16_t nodeType, TSourceToken* word, TSourceToken* secondWord,
                                  TSourceToken* name);

}  // namespace vorantis::mssql
