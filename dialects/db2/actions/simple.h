// Actions of the statements that hold no body.
#pragma once

#include "dialects/common/actions/basics.h"
#include "dialects/db2/elements/simple.h"

namespace vorantis::db2 {

using namespace actions;

TLz_Node* MakeSet(Parser& p, TSourceToken* set, TLz_List* assignments);
/// SET, two words, and the rest of the statement.
TLz_Node* MakeUnreadSet(Parser& p, TSourceToken* set, TSourceToken* first, TSourceToken* second);
/// The arguments are enclosed, or missing.
TLz_Node* MakeProcedureCall(Parser& p, TSourceToken* call, TLz_Node* name, TLz_List* arguments);
/// What is signalled is a state behind SQLSTATE, else the name of a condition.
TLz_Node* MakeSignal(Parser& p, TSourceToken* word, TSourceToken* sqlState, TSourceToken* value,
                     TSourceToken* signalled, TLz_DummyNode* message);
TLz_Node* MakeReturn(Parser& p, TSourceToken* word, TLz_Node* value, TLz_Node* query);
/// One or two words, and the rest of the statement.
_TDb2DummyStmt* MakeCommand(Parser& p, TSourceToken* first, TSourceToken* second = nullptr);

// --- Cursors ---------------------------------------------------------------------------------------------------------

TLz_Node* MakeOpen(Parser& p, TSourceToken* word, TSourceToken* cursor, TSourceToken* usingToken = nullptr,
                   TLz_List* variables = nullptr);
TLz_Node* MakeFetch(Parser& p, TSourceToken* word, TSourceToken* from, TSourceToken* cursor);
TLz_Node* AddInto(TLz_Node* fetch, TSourceToken* into, TLz_List* variables);
/// USING DESCRIPTOR name, of OPEN or FETCH
TLz_Node* AddDescriptor(TLz_Node* statement, TSourceToken* usingToken, TSourceToken* descriptor, TSourceToken* name);
TLz_Node* MakeClose(Parser& p, TSourceToken* word, TSourceToken* cursor, TSourceToken* with = nullptr,
                    TSourceToken* release = nullptr);

}  // namespace vorantis::db2
