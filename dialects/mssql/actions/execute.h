// Actions of EXECUTE, bulk loads, text columns, SET, FETCH, the ends of transactions, and GRANT.
#pragma once

#include "dialects/mssql/actions/flow.h"

namespace vorantis::mssql {

// --- EXECUTE ---------------------------------------------------------------------------------------------------------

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

// --- Bulk loads and text columns -------------------------------------------------------------------------------------

_TMssqlBulkInsert* MakeBulkInsert(Parser& p, TSourceToken* bulk, TSourceToken* insert, TLz_Node* table,
                                  TSourceToken* from, TSourceToken* file, TSourceToken* with = nullptr,
                                  TSourceToken* open = nullptr, TLz_List* options = nullptr,
                                  TSourceToken* close = nullptr);
_TMssqlBulkInsertOption* MakeBulkOption(Parser& p, TSourceToken* name, TSourceToken* equals = nullptr,
                                        TSourceToken* value = nullptr);
/// ORDER (a DESC, b)
_TMssqlBulkInsertOption* MakeBulkOrder(Parser& p, TSourceToken* order, TSourceToken* open, TLz_List* columns,
                                       TSourceToken* close);
_TMssqlWriteText* MakeWriteText(Parser& p, TSourceToken* word, TSourceToken* bulk, TLz_Node* column,
                                TSourceToken* pointer, TSourceToken* with, TSourceToken* log, TSourceToken* data);
_TMssqlUpdateText* MakeUpdateText(Parser& p, TSourceToken* word, TLz_Node* column, TSourceToken* pointer,
                                  TSourceToken* offset, TSourceToken* length, TSourceToken* data = nullptr,
                                  TLz_Node* source = nullptr, TSourceToken* sourcePointer = nullptr);

// --- SET -------------------------------------------------------------------------------------------------------------

/// SET @v = value
_TMssqlSet* MakeSet(Parser& p, TSourceToken* set, TLz_Attr* target, TSourceToken* op, TLz_Node* value);
/// CURSOR options FOR query
_TMssqlSet* MakeSetCursor(Parser& p, TSourceToken* cursor, TSourceToken* scope, TSourceToken* scroll,
                          TSourceToken* type, TSourceToken* lock, TSourceToken* typeWarning, TSourceToken* forToken,
                          TLz_Node* query);
/// SET @c = before that.
_TMssqlSet* AddTarget(TLz_Node* cursor, TSourceToken* set, TLz_Attr* target, TSourceToken* op);
/// SET NOCOUNT ON: whatever follows belongs to it.
_TMssqlSet* MakeSetOption(Parser& p, TSourceToken* set, TSourceToken* name);
/// SET @x.modify('..')
_TMssqlSet* MakeSetCall(Parser& p, TSourceToken* set, TLz_Attr* method, TSourceToken* open, TSourceToken* argument,
                        TSourceToken* close);

// --- Cursors and transactions ----------------------------------------------------------------------------------------

/// `first` is GLOBAL, or else the cursor itself.
_TMssqlFetch* MakeFetch(Parser& p, TSourceToken* fetch, TLz_DummyNode* direction, TSourceToken* first,
                        TSourceToken* cursor, TLz_Node* into);
_TMssqlFetchInto* MakeFetchInto(Parser& p, TSourceToken* into, TLz_List* variables);
/// OPEN, CLOSE
_TMssqlDummyStmt* MakeCursorStatement(Parser& p, uint16_t nodeType, TSourceToken* word, TSourceToken* first,
                                      TSourceToken* cursor);
/// COMMIT, ROLLBACK, SAVE; the second word is WORK, TRAN or TRANSACTION.
_TMssqlDummyStmt* MakeTransaction(Parser& p, uint16_t nodeType, TSourceToken* word, TSourceToken* secondWord,
                                  TSourceToken* name);

// --- GRANT -----------------------------------------------------------------------------------------------------------

/// GRANT ALL [PRIVILEGES]
_TMssqlGrant* MakeGrant(Parser& p, TSourceToken* grant, TSourceToken* all, TSourceToken* privileges = nullptr);
/// GRANT permissions: the field says of what.
_TMssqlGrant* MakeGrant(Parser& p, TSourceToken* grant, TLz_List* _TMssqlGrant::*field, TLz_List* permissions);
/// [ON object] TO principals [WITH GRANT OPTION] [AS principal]
_TMssqlGrant* AddGrantees(TLz_Node* grant, TLz_DummyNode* on, TSourceToken* to, TLz_List* principals,
                          TLz_DummyNode* options = nullptr);
/// `place` is that of the columns: 1 before ON, 2 behind the object, 0 none.
TLz_DummyNode* MakeGrantOn(Parser& p, TMssqlGrantColumns place, TSourceToken* on, TLz_Node* object,
                           TSourceToken* open = nullptr, TLz_List* columns = nullptr, TSourceToken* close = nullptr);
template <class... Tokens>
_TMssqlPermission* MakePermission(Parser& p, TMssqlPermissionKind kind, Tokens*... words) {
  auto* permission = MakeElement<_TMssqlPermission>(p, words...);
  permission->PermissionKind = kind;
  return permission;
}

}  // namespace vorantis::mssql
