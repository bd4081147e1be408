/*
 * Builds EXECUTE nodes in two forms, a module with parameters or strings in parentheses.
 * AddPrincipal, AddServer and AddRecompile then attach AS, AT and WITH RECOMPILE to a node that
 * one of the makers has built.
 */
#include "dialects/mssql/actions/execute.h"

namespace vorantis::mssql {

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
  // Params holds the strings here, where MakeExecute puts the module's parameters, so the kind has
  // to be set for readers to tell the two apart.
  call->ExecKind = execStrings;
  call->ExecKeyword = word;
  call->Params = strings;
  return call;
}

// In AS USER = 'u', kind is USER and name is 'u'.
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

// In @a = @b OUTPUT, name is @a, value is @b and option is OUTPUT.
TLz_MssqlExecParam* MakeExecParam(Parser& p, TSourceToken* name, TSourceToken* equals, TLz_Node* value,
                                  TSourceToken* option) {
  auto* param = p.Make<TLz_MssqlExecParam>();
  param->ParamNameToken = name;
  param->EqualsToken = equals;
  param->ValueNode = value;
  param->OptionToken = option;
  return param;
}

// Adds each item's separator ahead of its token, so that a, b is taken as a, comma, b. The list is
// dereferenced at once and must not be null.
void AddOwn(TLz_Node& node, TLz_List* tokens) {
  for (TLzItem item : *tokens) node.AddNodeTokens(item.SeparatorToken(), item.token());
}

}  // namespace vorantis::mssql
