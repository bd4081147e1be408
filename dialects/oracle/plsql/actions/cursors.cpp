/*
 * Builds the tree nodes for cursor declarations and for the OPEN, OPEN FOR, FETCH and CLOSE
 * statements out of the tokens and subtrees handed in. A declaration grows in steps: MakeCursor or
 * MakeRefCursor creates the node, then AddCursorType and AddCursorQuery fill more of its fields
 * and hand the same node back. OPEN FOR works alike, with AddUsing as its second step. The Make
 * functions allocate through the parser, while the Add functions only write to an existing node
 * and so take no parser.
 */
#include "dialects/oracle/plsql/actions/cursors.h"

namespace vorantis::plsql {

// Keeps the name as a bare token, whereas MakeRefCursor stores its name as a TLz_Attr node in
// another field.
TLz_Node* MakeCursor(Parser& p, TSourceToken* word, TSourceToken* name, TLz_DummyNode* parameters) {
  auto* cursor = p.NewStatement<TLzPlsql_CursorDeclStmt>(word);
  cursor->CursorNameToken = name;
  cursor->ParameterClause = parameters;
  return cursor;
}

// Shares the node type with MakeCursor. RefTypeName, RefToken and RefCursorToken are set only
// here, so they tell TYPE t IS REF CURSOR from CURSOR c.
TLz_Node* MakeRefCursor(Parser& p, TSourceToken* type, TLz_Node* name, TSourceToken* is, TSourceToken* ref,
                        TSourceToken* cursor) {
  auto* declaration = p.NewStatement<TLzPlsql_CursorDeclStmt>(type);
  declaration->RefTypeName = As<TLz_Attr>(name);
  declaration->IsToken = is;
  declaration->RefToken = ref;
  declaration->RefCursorToken = cursor;
  return declaration;
}

TLz_Node* AddCursorType(TLz_Node* cursor, TSourceToken* returnToken, TLz_TypeName* type) {
  As<TLzPlsql_CursorDeclStmt>(cursor)->ReturnToken = returnToken;
  As<TLzPlsql_CursorDeclStmt>(cursor)->ReturnType = type;
  return cursor;
}

// Writes the same IsToken that MakeRefCursor fills, so it suits a node from MakeCursor.
TLz_Node* AddCursorQuery(TLz_Node* cursor, TSourceToken* is, TLz_Node* query) {
  As<TLzPlsql_CursorDeclStmt>(cursor)->IsToken = is;
  As<TLzPlsql_CursorDeclStmt>(cursor)->Query = As<TSelectSqlStatement>(query);
  return cursor;
}

TLz_Node* MakeCursorParameter(Parser& p, TSourceToken* name, TSourceToken* in, TLz_TypeName* type,
                              TLz_Node* initializer) {
  // Type and default value are filled by the shared helper; only the name and the optional IN are
  // left to set.
  auto* parameter = MakeTypedName<TLzPlsql_CursorParamDecl>(p, type, initializer);
  parameter->ParamNameToken = name;
  parameter->InToken = in;
  return parameter;
}

TLz_Node* MakeOpen(Parser& p, TSourceToken* word, TLz_Node* cursor, TSourceToken* open, TLz_List* arguments,
                   TSourceToken* close) {
  auto* statement = p.NewStatement<TLzPlsql_OpenStmt>(word, open, close);
  statement->CursorName = As<TLz_Attr>(cursor);
  statement->Arguments = arguments;
  return statement;
}

// One node serves both forms: query holds a static SELECT, text an expression that yields the SQL.
// Both fields are written on each call.
TLzPlsql_OpenforStmt* MakeOpenFor(Parser& p, TSourceToken* word, TSourceToken* variable, TSourceToken* forToken,
                                  TLz_Node* query, TLz_Node* text) {
  auto* statement = p.NewStatement<TLzPlsql_OpenforStmt>();
  statement->OpenToken = word;
  statement->CursorVariableToken = variable;
  statement->ForToken = forToken;
  statement->Query = As<TSelectSqlStatement>(query);
  statement->DynamicSql = text;
  return statement;
}

TLz_Node* AddUsing(TLzPlsql_OpenforStmt* statement, TSourceToken* word, TSourceToken* in, TSourceToken* out,
                   TLz_List* arguments) {
  statement->UsingToken = word;
  statement->UsingInToken = in;
  statement->UsingOutToken = out;
  statement->UsingArguments = arguments;
  return statement;
}

TLz_Node* MakeFetch(Parser& p, TSourceToken* word, TLz_Node* cursor, const TLz_DummyNode* into, TSourceToken* limit,
                    TSourceToken* rows) {
  // The holder comes from MakeInto and is read by position: Token1 is BULK, Token2 COLLECT, Token3
  // INTO. In FETCH c BULK COLLECT INTO a LIMIT 10, limit is the word LIMIT and rows the token 10.
  // The holder is dereferenced untested, so it must not be null.
  auto* statement = p.NewStatement<TLzPlsql_FetchStmt>(word, into->Token3);
  statement->CursorName = As<TLz_Attr>(cursor);
  statement->BulkToken = into->Token1;
  statement->CollectToken = into->Token2;
  statement->IntoTargets = into->List1();
  statement->LimitToken = limit;
  statement->LimitValueToken = rows;
  return statement;
}

TLz_Node* MakeClose(Parser& p, TSourceToken* word, TLz_Node* cursor) {
  auto* statement = p.NewStatement<TLzPlsql_CloseStmt>(word);
  statement->CursorName = As<TLz_Attr>(cursor);
  return statement;
}

}  // namespace vorantis::plsql
