/*
 * Builds statements that keep a word and at most one argument or list, and commands whose
 * remaining tokens are taken over unparsed.
 */
#include "dialects/mssql/actions/simple.h"

namespace vorantis::mssql {

_TMssqlDummyStmt* MakeCommand(Parser& p, uint16_t nodeType, TSourceToken* word) {
  _TMssqlDummyStmt* statement = TakeRest(p, MakeDummy(p, nodeType, word));
  // Needs TakeRest first, which brings in the tokens behind the word. For DBCC CHECKDB, token 1 is
  // CHECKDB; a lone word has none, hence the check.
  if (TSourceToken* command = statement->NodeToken(1)) AsOption(command);
  return statement;
}

_TMssqlPrint* MakePrint(Parser& p, TSourceToken* word, TLz_List* arguments) {
  auto* statement = MakeElement<_TMssqlPrint>(p, word);
  statement->Arguments = arguments;
  return statement;
}

_TMssqlUse* MakeUse(Parser& p, TSourceToken* word, TSourceToken* database) {
  auto* statement = MakeElement<_TMssqlUse>(p, word);
  statement->DatabaseName = database;
  return statement;
}

}  // namespace vorantis::mssql
