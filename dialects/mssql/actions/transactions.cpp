/*
 * Builds the statements that begin, commit, roll back and save transactions. BEGIN has a node type
 * of its own, while the others share a general node whose Form records how the statement was
 * worded.
 */
#include "dialects/mssql/actions/transactions.h"

#include "dialects/mssql/tokencodes.h"

namespace vorantis::mssql {

_TMssqlBeginTran* MakeBeginTran(Parser& p, TSourceToken* begin, TSourceToken* distributed, TSourceToken* tran,
                                TSourceToken* name, TSourceToken* with, TSourceToken* mark, TSourceToken* description) {
  auto* statement = MakeElement<_TMssqlBeginTran>(p, begin, tran, with);
  statement->DistributedKeyword = distributed;
  statement->TransactionName = name;
  statement->MarkKeyword = mark;
  statement->MarkDescription = description;
  return statement;
}

_TMssqlDummyStmt* MakeTransaction(Parser& p, uint16_t nodeType, TSourceToken* word, TSourceToken* secondWord,
                                  TSourceToken* name) {
  _TMssqlDummyStmt* statement = MakeDummy(p, nodeType, word, secondWord);
  // A missing second word is treated as TC_END_OF_INPUT, so one switch covers it too. COMMIT TRAN
  // t gives trTran with t as the target.
  switch (secondWord ? secondWord->TokenCode : TC_END_OF_INPUT) {
    case TC_END_OF_INPUT:
      // SAVE without a second word has its own form; COMMIT and ROLLBACK share trAlone.
      statement->Form = nodeType == ntSave ? trSaveAlone : trAlone;
      break;
    case TC_MSSQL_TRAN:
      statement->Form = trTran;
      break;
    case TC_MSSQL_TRANSACTION:
      statement->Form = trTransaction;
      break;
    default:
      // Any other code counts as WORK, so the caller must pass no other word.
      statement->Form = trWork;
  }
  statement->TargetName = name;
  return statement;
}

}  // namespace vorantis::mssql
