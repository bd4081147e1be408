// Actions of routines and triggers, and of the statements that only their bodies hold.
#pragma once

#include "dialects/common/actions/basics.h"
#include "dialects/mysql/elements/routines.h"

namespace vorantis::mysql {

using namespace actions;

// --- Heads -----------------------------------------------------------------------------------------------------------

_TMySQLCreateProcedure* MakeProcedure(Parser& p, TLz_DummyNode* algorithm, TLz_DummyNode* definer, TSourceToken* word);
// Follow with AddSignature and then AddBody, as for a procedure.
_TMySQLCreateFunction* MakeFunction(Parser& p, TSourceToken* word, TSourceToken* returns, TLz_TypeName* type);
/// The parameters are enclosed.
_TMySQLRoutine* AddSignature(_TMySQLRoutine* routine, TLz_Node* name, TLz_List* parameters, TLz_List* characteristics);
// `mode` is null for the parameters of a function, which have none in MySQL.
TLz_MySQLFuncParam* MakeParameter(Parser& p, TSourceToken* mode, TSourceToken* name, TLz_TypeName* type);
// Goes straight to AddBody. `timing` is BEFORE or AFTER, `event` is INSERT, UPDATE or DELETE.
_TMySQLCreateTrigger* MakeTrigger(Parser& p, TSourceToken* word, TLz_Node* name, TSourceToken* timing,
                                  TSourceToken* event, TSourceToken* on, TLz_Node* table, TSourceToken* forToken,
                                  TSourceToken* each, TSourceToken* row);

// --- Bodies ----------------------------------------------------------------------------------------------------------

/// One statement or a block.
_TMySQLStoredProgram* AddBody(_TMySQLStoredProgram* program, TSourceToken* create, TLz_Node* body);
// Give the result to AddBody as it is; the node type is how AddBody recognises a block.
TLz_MySQLBlock* MakeBlock(Parser& p, TSourceToken* begin, TLz_List* statements, TSourceToken* end);

/// The first words, and all that follows them.
_TMysqlSet* MakeUnread(Parser& p, TSourceToken* first, TSourceToken* second = nullptr);
// `value` is the whole expression after RETURN.
_TMySQLReturn* MakeReturn(Parser& p, TSourceToken* word, TLz_Node* value);

// One declaration for all names: DECLARE a, b INT DEFAULT 0 gives both the same type and default.
// Without `defaultClause` the default is looked for in the type, which can change `type`.
_TMysqlDeclare* DeclareVariables(Parser& p, TSourceToken* declare, TLz_List* names, TLz_TypeName* type,
                                 TLz_DummyNode* defaultClause);
// `value` is what stands after FOR: an error code or an SQLSTATE.
_TMysqlDeclare* DeclareCondition(Parser& p, TSourceToken* declare, TSourceToken* name, TSourceToken* condition,
                                 TSourceToken* forToken, TLz_DummyNode* value);
// `query` becomes the body of the declaration.
_TMysqlDeclare* DeclareCursor(Parser& p, TSourceToken* declare, TSourceToken* name, TSourceToken* cursor,
                              TSourceToken* forToken, TLz_Node* query);
// `type` is the action, such as CONTINUE or EXIT; `statement` may be a block.
_TMysqlDeclare* DeclareHandler(Parser& p, TSourceToken* declare, TSourceToken* type, TSourceToken* handler,
                               TSourceToken* forToken, TLz_List* conditions, TLz_Node* statement);

}  // namespace vorantis::mysql
