// Actions of procedures, functions and triggers.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

// --- Procedures: each step adds to what the one before has made ------------------------------------------------------

_TMssqlCreateProcedure* MakeProcedure(Parser& p, TSourceToken* create, TSourceToken* word, TLz_Node* name);
/// name;1
TLz_Node* AddNumber(TLz_Node* procedure, TSourceToken* semicolon, TSourceToken* number);
// The parentheses default to null because T-SQL lets a procedure list its parameters without them,
// as in CREATE PROCEDURE p @a int AS.
TLz_Node* AddParameters(TLz_Node* procedure, TLz_List* parameters, TSourceToken* open = nullptr,
                        TSourceToken* close = nullptr);
// The last three arguments belong to a body given as AS EXTERNAL NAME and stay null for a body of
// statements.
TLz_Node* CloseProcedure(TLz_Node* procedure, TLz_DummyNode* options, TLz_List* statements,
                         TSourceToken* external = nullptr, TSourceToken* nameWord = nullptr,
                         TLz_Node* externalName = nullptr);

// --- Functions and parameters ----------------------------------------------------------------------------------------

_TMssqlCreateFunction* MakeFunction(Parser& p, TSourceToken* create, TLz_Node* name, TLz_List* parameters,
                                    TLz_Node* result, TLz_Node* options, TSourceToken* as, TLz_Node* body);
// Takes its options as one finished node, so an action such as MakeParameterOptions has to run
// first.
_TMssql_ParameterDecl* MakeParameter(Parser& p, TSourceToken* name, TSourceToken* as, TLz_TypeName* type,
                                     TLz_Node* options);
// For @n int = 5 OUTPUT the arguments are equals, the value 5 and OUTPUT as mode. VARYING OUTPUT
// of a cursor has no value, so equals and value must be passed as null to reach mode.
_TMssql_opt_declaration_expr* MakeParameterOptions(Parser& p, TSourceToken* varying, TLz_DummyNode* size,
                                                   TSourceToken* equals = nullptr, TLz_Node* value = nullptr,
                                                   TSourceToken* mode = nullptr);
_TMssqlWithFunctionOption* MakeWithOptions(Parser& p, TSourceToken* with, TLz_List* options);

// --- Triggers --------------------------------------------------------------------------------------------------------

_TMssqlCreatetrigger* MakeTrigger(Parser& p, TSourceToken* create, TSourceToken* word, TLz_Node* name, TSourceToken* on,
                                  TSourceToken* as, TLz_List* body);
// Completes the node that MakeTrigger has made; what stands behind ON decides between this and
// OnDatabase.
_TMssqlCreatetrigger* OnTable(_TMssqlCreatetrigger* trigger, TLz_Node* table, TLz_DummyNode* with,
                              TLz_DummyNode* timing, TLz_List* events, TLz_DummyNode* append,
                              TLz_DummyNode* replication);
// Has no append or replication, as T-SQL knows WITH APPEND and NOT FOR REPLICATION only for
// triggers on data changes.
_TMssqlCreatetrigger* OnDatabase(_TMssqlCreatetrigger* trigger, TSourceToken* database, TLz_DummyNode* with,
                                 TLz_DummyNode* timing, TLz_List* events);

/// What fires a trigger of the database or the server.
TSourceToken* AsEvent(TSourceToken* word);

}  // namespace vorantis::mssql
