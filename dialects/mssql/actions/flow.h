// Actions of control of flow, variables, cursors and transactions.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

// --- Control of flow -------------------------------------------------------------------------------------------------

/// IF and WHILE, with either kind of condition. The ";" behind the last nested statement is the outer one's.
_TMssqlIfElse* MakeIf(Parser& p, TSourceToken* word, TLz_Node* condition, TLz_Node* updateCondition, TLz_Node* then,
                      TSourceToken* elseWord = nullptr, TLz_Node* otherwise = nullptr);
/// UPDATE (column)
TLzCustomExpression* MakeUpdateCall(Parser& p, TSourceToken* update, TSourceToken* open, TSourceToken* column,
                                    TSourceToken* close);
_TMssqlTryCatch* MakeTry(Parser& p, TSourceToken* begin, TSourceToken* word, TSourceToken* semicolon,
                         TLz_List* statements, TSourceToken* end, TSourceToken* endWord);
_TMssqlTryCatch* AddCatch(_TMssqlTryCatch* statement, TSourceToken* begin, TSourceToken* word, TSourceToken* semicolon,
                          TLz_List* statements, TSourceToken* end, TSourceToken* endWord);
_TMssqlDummyStmt* MakeGoto(Parser& p, TSourceToken* word, TSourceToken* label);
_TMssqlRaiserror* MakeRaiserror(Parser& p, TSourceToken* word, TSourceToken* open, TLz_List* arguments,
                                TSourceToken* close, TSourceToken* with = nullptr, TLz_List* options = nullptr);
/// RAISERROR without parentheses: two variables, or a number and what follows it.
_TMssqlRaiserror* MakeOldRaiserror(Parser& p, TSourceToken* word, TSourceToken* first, TSourceToken* second = nullptr,
                                   TSourceToken* comma = nullptr, TLz_List* messages = nullptr);
/// DBCC CHECKDB .., BACKUP LOG ..
_TMssqlDummyStmt* MakeCommand(Parser& p, uint16_t nodeType, TSourceToken* word);
_TMssqlPrint* MakePrint(Parser& p, TSourceToken* word, TLz_List* arguments);
_TMssqlUse* MakeUse(Parser& p, TSourceToken* word, TSourceToken* database);
/// ENABLE and DISABLE TRIGGER.
_TMssqlDisableTrigger* MakeTriggerSwitch(Parser& p, TSourceToken* action, TSourceToken* trigger, TSourceToken* all,
                                         TLz_List* names, TSourceToken* on, TLz_DummyNode* target);

// --- Variables, cursors and transactions -----------------------------------------------------------------------------

_TMssqlDeclare* MakeDeclare(Parser& p, TSourceToken* word, TLz_List* variables);
_TMssqlDeclare* MakeCursor(Parser& p, TSourceToken* word, TSourceToken* name, TLz_DummyNode* flags,
                           TSourceToken* cursor, TLz_List* options, TSourceToken* forToken, TLz_Node* query);
_TMssql_declare_var* MakeVariable(Parser& p, TSourceToken* name, TSourceToken* as, TLz_TypeName* type,
                                  TSourceToken* equals = nullptr, TLz_Node* value = nullptr);
_TMssql_declare_var* MakeTableVariable(Parser& p, TSourceToken* name, TSourceToken* as, TSourceToken* table,
                                       TSourceToken* open, TLz_List* elements, TSourceToken* close);
_TMssqlDummyStmt* MakeDeallocate(Parser& p, TSourceToken* word, TSourceToken* global, TSourceToken* cursor,
                                 TSourceToken* name);
_TMssqlBeginTran* MakeBeginTran(Parser& p, TSourceToken* begin, TSourceToken* distributed, TSourceToken* tran,
                                TSourceToken* name, TSourceToken* with = nullptr, TSourceToken* mark = nullptr,
                                TSourceToken* description = nullptr);

}  // namespace vorantis::mssql
