// Actions of EXECUTE.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

/// Where only a value can stand, "select 1" is a string, whatever it is elsewhere.
inline TSourceToken* TakeAsString(TSourceToken* word) {
  if (word->TokenKind == tkDoubleQuotedName) word->TokenKind = tkString;
  return word;
}

_TMssqlExecute* MakeExecute(Parser& p, TSourceToken* word, TSourceToken* status, TSourceToken* assign,
                            TLz_DummyNode* module, TLz_List* params);
/// EXEC ('SELECT ' + @columns)
_TMssqlExecute* MakeExecuteStrings(Parser& p, TSourceToken* word, TSourceToken* open, TLz_List* strings,
                                   TSourceToken* close);
/// AS 'name', AS LOGIN = 'name'
_TMssqlExecute* AddPrincipal(TLz_Node* call, TSourceToken* as, TSourceToken* kind, TSourceToken* assign,
                             TSourceToken* name);
/// AT server
_TMssqlExecute* AddServer(TLz_Node* call, TSourceToken* at, TSourceToken* server);
/// WITH RECOMPILE
_TMssqlExecute* AddRecompile(TLz_Node* call, TSourceToken* with, TSourceToken* recompile);
TLz_MssqlExecParam* MakeExecParam(Parser& p, TSourceToken* name, TSourceToken* equals, TLz_Node* value,
                                  TSourceToken* option);

/// Adds a token, or a list of tokens with what separates them, to a node's own.
inline void AddOwn(TLz_Node& node, TSourceToken* token) { node.AddNodeToken(token); }
void AddOwn(TLz_Node& node, TLz_List* tokens);
template <class... Parts>
_TMssqlExecuteAs* MakeExecuteAs(Parser& p, Parts*... parts) {
  auto* statement = p.Make<_TMssqlExecuteAs>();
  (AddOwn(*statement, parts), ...);
  return statement;
}

}  // namespace vorantis::mssql
