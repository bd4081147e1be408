/*
 * Wraps elements as statements, passes a semicolon on to the wrapped element, and turns option
 * names that the server knows into keywords.
 */
#include "dialects/mssql/actions/actions.h"

#include "dialects/mssql/optionwords.h"

namespace vorantis::mssql {

_TMssqlStmt* Wrap(Parser& p, TLz_Node* element) {
  auto* statement = p.Make<_TMssqlStmt>();
  statement->InnerElement = element;
  return statement;
}

TSourceToken* AsOption(TSourceToken* word) { return IsOptionWord(word->GetText()) ? AsKeyword(word) : word; }

// Both ends are included; last must be first itself or a later solid token.
void AsOptions(TSourceToken* first, const TSourceToken* last) {
  AsOption(first);
  while (first != last) AsOption(first = first->NextSolidToken(1));
}

TLz_Node* Terminate(TLz_Node* statement, TSourceToken* semicolon) {
  actions::Terminate(ElementOf(statement), semicolon);
  return statement;
}

}  // namespace vorantis::mssql
