/*
 * Builds the nodes of short DB2 statements: SET, CALL, SIGNAL, RETURN, the cursor statements and
 * commands whose text is not analysed. Most are made in one call. An OPEN or FETCH may be made
 * first and then completed by AddInto or AddDescriptor, which cast the node back to its type, fill
 * in more fields and pass it to Extend.
 */
#include "dialects/db2/actions/simple.h"

namespace vorantis::db2 {

TLz_Node* MakeSet(Parser& p, TSourceToken* set, TLz_List* assignments) {
  auto* statement = p.Make<_TDb2SetVariableStatement>();
  statement->SetKind = statement->kAssignments;
  statement->SetToken = set;
  statement->Assignments = assignments;
  return statement;
}

TLz_Node* MakeUnreadSet(Parser& p, TSourceToken* set, TSourceToken* first, TSourceToken* second) {
  auto* statement = MakeElement<_TDb2SetVariableStatement>(p, first, second);
  // SetKind tells readers which form they have: kAssignments comes with a list, kWords with the
  // bare words and no assignments.
  statement->SetKind = statement->kWords;
  statement->SetToken = set;
  // The two words are in place before the rest of the statement is added behind them.
  AddUnread(p, statement);
  return statement;
}

TLz_Node* MakeProcedureCall(Parser& p, TSourceToken* call, TLz_Node* name, TLz_List* arguments) {
  auto* statement = MakeElement<_TDb2CallStmt>(p, call);
  statement->ProcedureName = As<TLz_Attr>(name);
  statement->Arguments = arguments;
  return statement;
}

TLz_Node* MakeSignal(Parser& p, TSourceToken* word, TSourceToken* sqlState, TSourceToken* value,
                     TSourceToken* signalled, TLz_DummyNode* message) {
  auto* statement = p.Make<_TDb2SignalStatement>();
  statement->SignalToken = word;
  // This token also decides where the signalled value goes. SIGNAL SQLSTATE '75000' fills
  // SqlStateValue, while SIGNAL not_found has no SQLSTATE and fills ConditionName, so one of the
  // two is set per call.
  statement->SqlStateToken = sqlState;
  statement->ValueToken = value;
  (sqlState ? statement->SqlStateValue : statement->ConditionName) = signalled;
  statement->MessageClause = message;
  return statement;
}

TLz_Node* MakeReturn(Parser& p, TSourceToken* word, TLz_Node* value, TLz_Node* query) {
  auto* statement = MakeElement<_TDb2ReturnStmt>(p, word);
  statement->ReturnValue = value;
  statement->ReturnQuery = query;
  return statement;
}

_TDb2DummyStmt* MakeCommand(Parser& p, TSourceToken* first, TSourceToken* second) {
  auto* command = MakeElement<_TDb2DummyStmt>(p, first, second);
  // Takes in the remainder of the statement, which gets no fields of its own.
  AddUnread(p, command);
  return command;
}

// --- Cursors ---------------------------------------------------------------------------------------------------------

TLz_Node* MakeOpen(Parser& p, TSourceToken* word, TSourceToken* cursor, TSourceToken* usingToken, TLz_List* variables) {
  auto* statement = MakeElement<_TDb2OpenCursorStmt>(p, word);
  statement->CursorNameToken = cursor;
  // Set here for USING with variables; the descriptor form leaves it null at first and has
  // AddDescriptor set it.
  statement->UsingToken = usingToken;
  statement->UsingVariables = variables;
  return statement;
}

TLz_Node* MakeFetch(Parser& p, TSourceToken* word, TSourceToken* from, TSourceToken* cursor) {
  auto* statement = MakeElement<_TDb2FetchCursorStmt>(p, word, from);
  statement->CursorNameToken = cursor;
  return statement;
}

TLz_Node* AddInto(TLz_Node* fetch, TSourceToken* into, TLz_List* variables) {
  // The node must come from MakeFetch.
  auto* statement = As<_TDb2FetchCursorStmt>(fetch);
  statement->IntoToken = into;
  statement->IntoVariables = variables;
  return Extend(statement);
}

TLz_Node* AddDescriptor(TLz_Node* node, TSourceToken* usingToken, TSourceToken* descriptor, TSourceToken* name) {
  // Casting to the type that OPEN and FETCH share lets one function serve both.
  auto* statement = As<_TDb2CursorUse>(node);
  statement->UsingToken = usingToken;
  statement->DescriptorToken = descriptor;
  statement->DescriptorNameToken = name;
  return Extend(statement);
}

TLz_Node* MakeClose(Parser& p, TSourceToken* word, TSourceToken* cursor, TSourceToken* with, TSourceToken* release) {
  auto* statement = MakeElement<_TDb2CloseCursorStmt>(p, word);
  statement->CursorNameToken = cursor;
  statement->WithToken = with;
  statement->ReleaseToken = release;
  return statement;
}

}  // namespace vorantis::db2
