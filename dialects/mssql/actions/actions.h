// What the grammar's actions do beyond a line. Here is what all statements need; each topic has a header of its own.
#pragma once

#include "dialects/common/actions/dml.h"
#include "dialects/common/actions/expressions.h"
#include "dialects/common/actions/from.h"
#include "dialects/common/actions/queries.h"
#include "dialects/common/actions/tables.h"
#include "dialects/mssql/elements/elements.h"
#include "dialects/mssql/lzyaccmssqlsql.h"

namespace vorantis::mssql {

using namespace actions;
using Parser = TLzParserMssqlSql;

/// An element as a statement.
_TMssqlStmt* Wrap(Parser& p, TLz_Node* element);
inline TLz_Node* ElementOf(TLz_Node* statement) { return As<_TMssqlStmt>(statement)->InnerElement; }
/// Adds the rest of a statement that the grammar knows only by its first words.
template <class T>
T* TakeRest(Parser& p, T* element) {
  p.ConsumeLooseStatement(element);
  return element;
}
template <class T, class... Tokens>
T* MakeLoose(Parser& p, Tokens*... words) {
  return TakeRest(p, MakeElement<T>(p, words...));
}
/// A name in the place of an option is a keyword when the server knows it: WITH (PAD_INDEX = ON). Else it stays as
/// written.
TSourceToken* AsOption(TSourceToken* word);
void AsOptions(TSourceToken* first, const TSourceToken* last);
/// Gives a statement its ";".
TLz_Node* Terminate(TLz_Node* statement, TSourceToken* semicolon);
/// A statement that its own tokens and its node type say all about; see _TMssqlDummyStmt.
template <class... Tokens>
_TMssqlDummyStmt* MakeDummy(Parser& p, uint16_t nodeType, Tokens*... tokens) {
  auto* statement = MakeElement<_TMssqlDummyStmt>(p, tokens...);
  statement->NodeType = nodeType;
  return statement;
}

}  // namespace vorantis::mssql
