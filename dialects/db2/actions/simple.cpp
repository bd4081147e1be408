#include "dialects/db2/actions/simple.h"

#include "dialects/db2/tokencodes.h"
#include "driver/model/phrases.h"

namespace vorantis::db2 {
namespace {

/// Nobody looks at the rest, so any word in it that is not reserved may be a name.
template <class T>
T* TakeRest(Parser& p, T* statement) {
  const int read = statement->NodeTokens().Count();
  p.CollectRestOfStatement(statement);
  for (int i = read; TSourceToken* word = statement->NodeToken(i); ++i) {
    if (word->TokenKind == tkIdentifier || word->TokenCode == TC_IDENTIFIER) AsName(word);
  }
  MarkPhrases(*p.FirstTokenOf(1), *p.LastToken());
  return statement;
}

}  // namespace

TLz_Node* MakeSet(Parser& p, TSourceToken* set, TLz_List* assignments) {
  auto* statement = p.Make<_TDb2SetVariableStatement>();
  statement->SetKind = statement->kAssignments;
  statement->SetToken = set;
  statement->Assignments = assignments;
  return statement;
}

TLz_Node* MakeUnreadSet(Parser& p, TSourceToken* set, TSourceToken* first, TSourceToken* second) {
  auto* statement = MakeElement<_TDb2SetVariableStatement>(p, first, second);
  statement->SetKind = statement->kWords;
  statement->SetToken = set;
  return TakeRest(p, statement);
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
  return TakeRest(p, MakeElement<_TDb2DummyStmt>(p, first, second));
}

// --- Cursors ---------------------------------------------------------------------------------------------------------

TLz_Node* MakeOpen(Parser& p, TSourceToken* word, TSourceToken* cursor, TSourceToken* usingToken, TLz_List* variables) {
  auto* statement = MakeElement<_TDb2OpenCursorStmt>(p, word);
  statement->CursorNameToken = cursor;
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
  auto* statement = As<_TDb2FetchCursorStmt>(fetch);
  statement->IntoToken = into;
  statement->IntoVariables = variables;
  return Extend(statement);
}

TLz_Node* AddDescriptor(TLz_Node* node, TSourceToken* usingToken, TSourceToken* descriptor, TSourceToken* name) {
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
