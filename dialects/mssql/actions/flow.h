// Actions of control of flow.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

_TMssqlBlock* MakeBlock(Parser& p, TSourceToken* begin, TSourceToken* semicolon, TLz_List* statements,
                        TSourceToken* end);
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
_TMssqlReturn* MakeReturn(Parser& p, TSourceToken* keyword, TLz_Node* value);
_TMssqlRaiserror* MakeRaiserror(Parser& p, TSourceToken* word, TSourceToken* open, TLz_List* arguments,
                                TSourceToken* close, TSourceToken* with = nullptr, TLz_List* options = nullptr);
/// RAISERROR without parentheses: two variables, or a number and what follows it.
_TMssqlRaiserror* MakeOldRaiserror(Parser& p, TSourceToken* word, TSourceToken* first, TSourceToken* second = nullptr,
                                   TSourceToken* comma = nullptr, TLz_List* messages = nullptr);

}  // namespace vorantis::mssql
