// What the grammar's actions do beyond a line: statements, names, calls. The other topics have headers of their own.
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

// --- Statements ------------------------------------------------------------------------------------------------------

/// An element as a statement.
_TMssqlStmt* Wrap(Parser& p, TLz_Node* element);
inline TLz_Node* ElementOf(TLz_Node* statement) { return As<_TMssqlStmt>(statement)->InnerElement; }
/// Adds the rest of a statement that the grammar knows only by its first words.
template <class T>
T* TakeRest(Parser& p, T* element, Parser::LooseEnd end = Parser::LooseEnd::kStatement) {
  p.ConsumeLooseStatement(element, end);
  return element;
}
template <class T, class... Tokens>
T* MakeLoose(Parser& p, Tokens*... words) {
  return TakeRest(p, MakeElement<T>(p, words...));
}
/// Gives a statement its ";".
TLz_Node* Terminate(TLz_Node* statement, TSourceToken* semicolon);
_TMssqlBlock* MakeBlock(Parser& p, TSourceToken* begin, TSourceToken* semicolon, TLz_List* statements,
                        TSourceToken* end);
_TMssqlReturn* MakeReturn(Parser& p, TSourceToken* keyword, TLz_Node* value);
/// A statement that its own tokens and its node type say all about; see _TMssqlDummyStmt.
template <class... Tokens>
_TMssqlDummyStmt* MakeDummy(Parser& p, uint16_t nodeType, Tokens*... tokens) {
  auto* statement = MakeElement<_TMssqlDummyStmt>(p, tokens...);
  statement->NodeType = nodeType;
  return statement;
}

// --- Names and literals ----------------------------------------------------------------------------------------------

/// @@ERROR, or a column called Error.
TSourceToken* AsNameOrVariable(TSourceToken* word);
/// A method of the XML type, which is in lower case whatever case functions take; Value is another function.
TSourceToken* AsMethod(TSourceToken* word);
/// ALTER INDEX ALL, CHECK CONSTRAINT ALL: ALL where the grammar has a name.
void KeepAll(TSourceToken* name);
/// t a (NOLOCK): a table has columns of its own, so these are none.
TLz_Node* AsHints(TLz_Node* alias);

// --- Calls -----------------------------------------------------------------------------------------------------------

/// t.g.STDistance(@g): what stands before the name of a function may be a column or a variable, and every server tells
/// methods apart by their case.
TLz_Node* KeepMethod(TLz_Node* name);
TLz_Node* MakeLanguageTerm(Parser& p, TSourceToken* language, TSourceToken* term);

// --- Expressions -----------------------------------------------------------------------------------------------------

/// Two literals with the comma between them.
TLz_List* MakeStrings(Parser& p, TSourceToken* first, TSourceToken* comma, TSourceToken* second);

}  // namespace vorantis::mssql
