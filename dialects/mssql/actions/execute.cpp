#include "dialects/mssql/actions/execute.h"

#include "dialects/common/neighbours.h"
#include "dialects/mssql/tokencodes.h"

namespace vorantis::mssql {

// --- EXECUTE ---------------------------------------------------------------------------------------------------------

_TMssqlExecute* MakeExecute(Parser& p, TSourceToken* word, TSourceToken* status, TSourceToken* assign,
                            TLz_DummyNode* module, TLz_List* params) {
  auto* call = p.Make<_TMssqlExecute>();
  call->ExecKeyword = word;
  call->ReturnVar = status;
  call->ReturnAssign = assign;
  call->Module = module;
  call->Params = params;
  return call;
}

_TMssqlExecute* MakeExecuteStrings(Parser& p, TSourceToken* word, TSourceToken* open, TLz_List* strings,
                                   TSourceToken* close) {
  auto* call = MakeElement<_TMssqlExecute>(p, open, close);
  call->ExecKind = execStrings;
  call->ExecKeyword = word;
  call->Params = strings;
  return call;
}

_TMssqlExecute* AddPrincipal(TLz_Node* node, TSourceToken* as, TSourceToken* kind, TSourceToken* assign,
                             TSourceToken* name) {
  _TMssqlExecute* call = Extend(As<_TMssqlExecute>(node));
  call->AsKeyword = as;
  call->AsPrincipalKind = kind;
  call->AsAssign = assign;
  call->AsPrincipal = name;
  return call;
}

_TMssqlExecute* AddServer(TLz_Node* node, TSourceToken* at, TSourceToken* server) {
  _TMssqlExecute* call = Extend(As<_TMssqlExecute>(node));
  call->AtKeyword = at;
  call->LinkedServer = server;
  return call;
}

_TMssqlExecute* AddRecompile(TLz_Node* node, TSourceToken* with, TSourceToken* recompile) {
  _TMssqlExecute* call = Extend(As<_TMssqlExecute>(node));
  call->WithKeyword = with;
  call->RecompileKeyword = recompile;
  return call;
}

TLz_MssqlExecParam* MakeExecParam(Parser& p, TSourceToken* name, TSourceToken* equals, TLz_Node* value,
                                  TSourceToken* option) {
  auto* param = p.Make<TLz_MssqlExecParam>();
  param->ParamNameToken = name;
  param->EqualsToken = equals;
  param->ValueNode = value;
  param->OptionToken = option;
  return param;
}

void AddOwn(TLz_Node& node, TLz_List* tokens) {
  for (TLzItem item : *tokens) node.AddNodeTokens(item.SeparatorToken(), item.token());
}

// --- Bulk loads and text columns -------------------------------------------------------------------------------------

_TMssqlBulkInsert* MakeBulkInsert(Parser& p, TSourceToken* bulk, TSourceToken* insert, TLz_Node* table,
                                  TSourceToken* from, TSourceToken* file, TSourceToken* with, TSourceToken* open,
                                  TLz_List* options, TSourceToken* close) {
  auto* statement = p.Make<_TMssqlBulkInsert>();
  statement->BulkKeyword = bulk;
  statement->InsertKeyword = insert;
  statement->TableName = As<TLz_Attr>(table);
  statement->FromKeyword = from;
  statement->DataFile = file;
  statement->WithKeyword = with;
  statement->OpenParen = open;
  statement->Options = options;
  statement->CloseParen = close;
  return statement;
}

_TMssqlBulkInsertOption* MakeBulkOption(Parser& p, TSourceToken* name, TSourceToken* equals, TSourceToken* value) {
  auto* option = p.Make<_TMssqlBulkInsertOption>();
  option->Name = name;
  option->Equals = equals;
  option->Value = value;
  return option;
}

_TMssqlBulkInsertOption* MakeBulkOrder(Parser& p, TSourceToken* order, TSourceToken* open, TLz_List* columns,
                                       TSourceToken* close) {
  _TMssqlBulkInsertOption* option = MakeBulkOption(p, order);
  option->OpenParen = open;
  option->OrderColumns = columns;
  option->CloseParen = close;
  return option;
}

_TMssqlWriteText* MakeWriteText(Parser& p, TSourceToken* word, TSourceToken* bulk, TLz_Node* column,
                                TSourceToken* pointer, TSourceToken* with, TSourceToken* log, TSourceToken* data) {
  auto* statement = p.Make<_TMssqlWriteText>();
  statement->WritetextKeyword = word;
  statement->BulkKeyword = bulk;
  statement->ColumnName = As<TLz_Attr>(column);
  statement->TextPointer = pointer;
  statement->WithKeyword = with;
  statement->LogKeyword = log;
  statement->Data = data;
  return statement;
}

_TMssqlUpdateText* MakeUpdateText(Parser& p, TSourceToken* word, TLz_Node* column, TSourceToken* pointer,
                                  TSourceToken* offset, TSourceToken* length, TSourceToken* data, TLz_Node* source,
                                  TSourceToken* sourcePointer) {
  auto* statement = p.Make<_TMssqlUpdateText>();
  statement->UpdatetextKeyword = word;
  statement->DestColumn = As<TLz_Attr>(column);
  statement->DestTextPointer = pointer;
  statement->InsertOffset = offset;
  statement->DeleteLength = length;
  statement->InsertedData = data;
  statement->SourceColumn = As<TLz_Attr>(source);
  statement->SourceTextPointer = sourcePointer;
  return statement;
}

// --- SET -------------------------------------------------------------------------------------------------------------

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
  _TMssqlSet* statement = Extend(As<_TMssqlSet>(cursor));
  statement->SetKeyword = set;
  statement->Target = target;
  statement->AssignOperator = op;
  return statement;
}

_TMssqlSet* MakeSetOption(Parser& p, TSourceToken* set, TSourceToken* name) {
  auto* statement = MakeElement<_TMssqlSet>(p, set, name);
  statement->SetKind = setOption;
  TakeRest(p, statement);
  for (TSourceToken* word : statement->NodeTokens()) {
    const bool mayBeName = IsOneOf(Before(word), '=', '.', TC_MSSQL_LANGUAGE) || IsOneOf(After(word), '=', '.');
    (mayBeName ? AsName : AsKeyword)(word);
  }
  return statement;
}

_TMssqlSet* MakeSetCall(Parser& p, TSourceToken* set, TLz_Attr* method, TSourceToken* open, TSourceToken* argument,
                        TSourceToken* close) {
  auto* statement = p.Make<_TMssqlSet>();
  statement->SetKind = setMethod;
  statement->SetKeyword = set;
  statement->MethodCall = MakeCall(p, method, open, p.MakeList(p.MakeConstExpression(argument, ckString)), close);
  return statement;
}

// --- Cursors and transactions ----------------------------------------------------------------------------------------

_TMssqlFetch* MakeFetch(Parser& p, TSourceToken* fetch, TLz_DummyNode* direction, TSourceToken* first,
                        TSourceToken* cursor, TLz_Node* into) {
  auto* statement = MakeElement<_TMssqlFetch>(p, fetch);
  statement->Direction = direction;
  statement->IsGlobal = first != cursor;
  if (statement->IsGlobal) statement->AddNodeToken(first);
  statement->CursorName = cursor;
  statement->Into = As<_TMssqlFetchInto>(into);
  return statement;
}

_TMssqlFetchInto* MakeFetchInto(Parser& p, TSourceToken* into, TLz_List* variables) {
  auto* clause = p.Make<_TMssqlFetchInto>();
  clause->IntoKeyword = into;
  clause->Vars = variables;
  return clause;
}

_TMssqlDummyStmt* MakeCursorStatement(Parser& p, uint16_t nodeType, TSourceToken* word, TSourceToken* first,
                                      TSourceToken* cursor) {
  _TMssqlDummyStmt* statement = MakeDummy(p, nodeType, word);
  statement->IsGlobal = first != cursor;
  if (statement->IsGlobal) statement->AddNodeToken(first);
  statement->NameToken = cursor;
  return statement;
}

_TMssqlDummyStmt* MakeTransaction(Parser& p, uint16_t nodeType, TSourceToken* word, TSourceToken* secondWord,
                                  TSourceToken* name) {
  _TMssqlDummyStmt* statement = MakeDummy(p, nodeType, word, secondWord);
  switch (secondWord ? secondWord->TokenCode : 0) {
    case 0:
      statement->Form = nodeType == ntSave ? trSaveAlone : trAlone;
      break;
    case TC_MSSQL_TRAN:
      statement->Form = trTran;
      break;
    case TC_MSSQL_TRANSACTION:
      statement->Form = trTransaction;
      break;
    default:
      statement->Form = trWork;
  }
  statement->TargetName = name;
  return statement;
}

// --- GRANT -----------------------------------------------------------------------------------------------------------

_TMssqlGrant* MakeGrant(Parser& p, TSourceToken* grant, TSourceToken* all, TSourceToken* privileges) {
  auto* statement = p.Make<_TMssqlGrant>();
  statement->GrantKeyword = grant;
  statement->AllKeyword = all;
  statement->PrivilegesKeyword = privileges;
  return statement;
}

_TMssqlGrant* MakeGrant(Parser& p, TSourceToken* grant, TLz_List* _TMssqlGrant::*field, TLz_List* permissions) {
  _TMssqlGrant* statement = MakeGrant(p, grant, nullptr);
  statement->*field = permissions;
  return statement;
}

_TMssqlGrant* AddGrantees(TLz_Node* grant, TLz_DummyNode* on, TSourceToken* to, TLz_List* principals,
                          TLz_DummyNode* options) {
  _TMssqlGrant* statement = Extend(As<_TMssqlGrant>(grant));
  statement->OnClause = on;
  statement->ToKeyword = to;
  statement->Principals = principals;
  if (options) {
    statement->WithGrantOption = As<TLz_DummyNode>(options->Node1);
    statement->AsClause = As<TLz_DummyNode>(options->Node2);
  }
  return statement;
}

TLz_DummyNode* MakeGrantOn(Parser& p, TMssqlGrantColumns place, TSourceToken* on, TLz_Node* object, TSourceToken* open,
                           TLz_List* columns, TSourceToken* close) {
  TLz_DummyNode* clause = MakeClause(p, columns, open, close);
  clause->IntValue1 = place;
  clause->Token1 = on;
  clause->Node1 = object;
  return clause;
}

}  // namespace vorantis::mssql
