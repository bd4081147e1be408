/*
 * Builds the nodes of DECLARE and SET. A declared variable is a scalar, a cursor or a table, and
 * VarKind says which. All forms of SET share one node type, where SetKind decides which fields are
 * meaningful. SET with a cursor takes two steps: MakeSetCursor makes the node from the part behind
 * the equals sign, and AddTarget then adds the front.
 */
#include "dialects/mssql/actions/variables.h"

#include "dialects/common/neighbours.h"
#include "dialects/mssql/tokencodes.h"

namespace vorantis::mssql {

_TMssqlDeclare* MakeDeclare(Parser& p, TSourceToken* word, TLz_List* variables) {
  auto* statement = MakeElement<_TMssqlDeclare>(p, word);
  statement->Variables = variables;
  return statement;
}

_TMssql_declare_var* MakeVariable(Parser& p, TSourceToken* name, TSourceToken* as, TLz_TypeName* type,
                                  TSourceToken* equals, TLz_Node* value) {
  auto* variable = p.Make<_TMssql_declare_var>();
  // CURSOR is parsed as a type name, so only the text tells it apart: @c CURSOR gives vkCursor, @n
  // int gives vkScalar. The type must not be null.
  variable->VarKind = IsWord(type->NameToken, u"cursor") ? vkCursor : vkScalar;
  variable->VarName = name;
  variable->AsKeyword = as;
  variable->Datatype = type;
  variable->EqualsToken = equals;
  variable->InitialValue = value;
  return variable;
}

_TMssql_declare_var* MakeTableVariable(Parser& p, TSourceToken* name, TSourceToken* as, TSourceToken* table,
                                       TSourceToken* open, TLz_List* elements, TSourceToken* close) {
  auto* variable = p.Make<_TMssql_declare_var>();
  variable->VarKind = vkTable;
  variable->VarName = name;
  variable->AsKeyword = as;
  variable->TableKeyword = table;
  variable->OpenParen = open;
  // A table variable has its columns here and leaves Datatype unset, so check VarKind before
  // reading the type.
  variable->ColumnList = elements;
  variable->CloseParen = close;
  return variable;
}

_TMssqlSet* MakeSet(Parser& p, TSourceToken* set, TLz_Attr* target, TSourceToken* op, TLz_Node* value) {
  auto* statement = p.Make<_TMssqlSet>();
  statement->SetKind = setValue;
  statement->SetKeyword = set;
  statement->Target = target;
  statement->AssignOperator = op;
  statement->ValueExpr = value;
  return statement;
}

_TMssqlSet* MakeSetCursor(Parser& p, TSourceToken* cursor, TSourceToken* scope, TSourceToken* scroll,
                          TSourceToken* type, TSourceToken* lock, TSourceToken* typeWarning, TSourceToken* forToken,
                          TLz_Node* query) {
  auto* statement = p.Make<_TMssqlSet>();
  // The kind is fixed here, but SET, the target and the operator are still missing until AddTarget
  // has run.
  statement->SetKind = setCursor;
  statement->CursorKeyword = cursor;
  statement->CursorScope = scope;
  statement->CursorScroll = scroll;
  statement->CursorType = type;
  statement->CursorLock = lock;
  statement->TypeWarning = typeWarning;
  statement->ForKeyword = forToken;
  statement->CursorQuery = query;
  return statement;
}

_TMssqlSet* AddTarget(TLz_Node* cursor, TSourceToken* set, TLz_Attr* target, TSourceToken* op) {
  // Works on the node from MakeSetCursor and leaves its kind and cursor fields as they are.
  _TMssqlSet* statement = Extend(As<_TMssqlSet>(cursor));
  statement->SetKeyword = set;
  statement->Target = target;
  statement->AssignOperator = op;
  return statement;
}

_TMssqlSet* MakeSetOption(Parser& p, TSourceToken* set, TSourceToken* name) {
  auto* statement = MakeElement<_TMssqlSet>(p, set, name);
  statement->SetKind = setOption;
  // Must come before the loop, which would otherwise miss the words behind the option's name.
  TakeRest(p, statement);
  for (TSourceToken* word : statement->NodeTokens()) {
    // The neighbours decide how a word is marked. In SET LANGUAGE french, french follows LANGUAGE
    // and becomes a name; in a.b both sides of the dot do. In SET NOCOUNT ON no word has such a
    // neighbour, so all are options.
    const bool mayBeName = IsOneOf(Before(word), '=', '.', TC_MSSQL_LANGUAGE) || IsOneOf(After(word), '=', '.');
    (mayBeName ? AsName : AsOption)(word);
  }
  return statement;
}

_TMssqlSet* MakeSetCall(Parser& p, TSourceToken* set, TLz_Attr* method, TSourceToken* open, TSourceToken* argument,
                        TSourceToken* close) {
  auto* statement = p.Make<_TMssqlSet>();
  statement->SetKind = setMethod;
  statement->SetKeyword = set;
  // The single argument is wrapped as a string constant in a list of one, the shape MakeCall
  // expects. Target and operator stay unset, since the call itself makes the change.
  statement->MethodCall = MakeCall(p, method, open, p.MakeList(p.MakeConstExpression(argument, ckString)), close);
  return statement;
}

}  // namespace vorantis::mssql
