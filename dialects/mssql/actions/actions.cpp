#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

_TMssqlStmt* Wrap(Parser& p, TLz_Node* element) {
  auto* statement = p.Make<_TMssqlStmt>();
  statement->InnerElement = element;
  return statement;
}

TLz_Node* Terminate(TLz_Node* statement, TSourceToken* semicolon) {
  actions::Terminate(ElementOf(statement), semicolon);
  return statement;
}

}  // namespace vorantis::mssql
