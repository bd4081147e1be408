// Actions of the statements in a body, and of cursors.
#pragma once

#include "dialects/oracle/plsql/actions/blocks.h"

namespace vorantis::plsql {

TLz_Node* AddLabel(const TLz_DummyNode* label, TLz_Node* statement);
TLz_Node* AddEndLabel(TLz_Node* statement, TSourceToken* name);

TLz_Node* MakeAssignment(Parser& p, TLz_Node* target, TSourceToken* assign, TLz_Node* value);
TLz_Node* MakeCallStatement(Parser& p, TLz_Node* call);
TLz_Node* MakeSql(Parser& p, TLz_Node* embedded);
TLz_Node* MakePipeRow(Parser& p, TSourceToken* pipe, TSourceToken* row, TSourceToken* open, TLz_Node* value,
                      TSourceToken* close);

/// [BULK COLLECT] INTO targets, for the statement to take apart.
TLz_DummyNode* MakeInto(Parser& p, TSourceToken* bulk, TSourceToken* collect, TSourceToken* into, TLz_List* targets);
TLz_Node* MakeBindArgument(Parser& p, TSourceToken* in, TSourceToken* out, TLz_Node* value);
TLz_Node* MakeExecuteImmediate(Parser& p, TSourceToken* execute, TSourceToken* immediate, TLz_Node* sql,
                               TLz_DummyNode* into, TLz_DummyNode* arguments, TLz_DummyNode* returning);

// --- Branches, loops and jumps ---------------------------------------------------------------------------------------

TLzPlsql_IfStmt* MakeIf(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, TLz_List* statements);
TLz_Node* CloseIf(Parser& p, TLzPlsql_IfStmt* statement, TLz_List* elsifs, TLz_DummyNode* otherwise, TSourceToken* end,
                  TSourceToken* word);
TLz_Node* MakeElsif(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, TLz_List* statements);
TLz_Node* MakeCaseStatement(Parser& p, TLz_Node* expression, TSourceToken* word);

TLz_Node* MakeWhileLoop(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* loop);
TLz_Node* MakeRangeLoop(Parser& p, TLzPlsqlLoopKind kind, TSourceToken* index, TLz_Node* lower, TLz_Node* upper,
                        Words words);
TLz_Node* MakeQueryLoop(Parser& p, TSourceToken* index, TLz_Node* query, Words words);
TLz_Node* MakeCursorLoop(Parser& p, TLzPlsqlLoopKind kind, TSourceToken* index, TLz_Node* cursor, TLz_List* arguments,
                         Words words);
TLz_Node* CloseLoop(Parser& p, TLz_Node* loop, TLz_List* statements, TSourceToken* end, TSourceToken* word);

TLz_Node* MakeForall(Parser& p, TSourceToken* word, TSourceToken* index, TSourceToken* in, TLz_Node* bounds,
                     TLz_Node* statement, TSourceToken* save = nullptr, TSourceToken* exceptions = nullptr);
TLz_Node* MakeRange(Parser& p, TLz_Node* lower, TSourceToken* dots, TLz_Node* upper);
TLzPlSql_bounds_clause* MakeBoundsOf(Parser& p, TSourceToken* indices, TSourceToken* values, TSourceToken* of,
                                     TSourceToken* collection);
TLz_Node* AddBetween(TLzPlSql_bounds_clause* bounds, TSourceToken* between, TLz_Node* lower, TSourceToken* andToken,
                     TLz_Node* upper);

TLz_Node* MakeExit(Parser& p, TSourceToken* word, TSourceToken* label, TSourceToken* when = nullptr,
                   TLz_Node* condition = nullptr);
TLz_Node* MakeGoto(Parser& p, TSourceToken* word, TSourceToken* label);
TLz_Node* MakeRaise(Parser& p, TSourceToken* word, TLz_Node* exception);
TLz_Node* MakeReturn(Parser& p, TSourceToken* word, TLz_Node* value);

// --- Cursors ---------------------------------------------------------------------------------------------------------

TLz_Node* MakeCursor(Parser& p, TSourceToken* word, TSourceToken* name, TLz_DummyNode* parameters);
TLz_Node* MakeRefCursor(Parser& p, TSourceToken* type, TLz_Node* name, TSourceToken* is, TSourceToken* ref,
                        TSourceToken* cursor);
TLz_Node* AddCursorType(TLz_Node* cursor, TSourceToken* returnToken, TLz_TypeName* type);
TLz_Node* AddCursorQuery(TLz_Node* cursor, TSourceToken* is, TLz_Node* query);
TLz_Node* MakeCursorParameter(Parser& p, TSourceToken* name, TSourceToken* in, TLz_TypeName* type,
                              TLz_Node* initializer);

TLz_Node* MakeOpen(Parser& p, TSourceToken* word, TLz_Node* cursor, TSourceToken* open = nullptr,
                   TLz_List* arguments = nullptr, TSourceToken* close = nullptr);
TLzPlsql_OpenforStmt* MakeOpenFor(Parser& p, TSourceToken* word, TSourceToken* variable, TSourceToken* forToken,
                                  TLz_Node* query, TLz_Node* text);
TLz_Node* AddUsing(TLzPlsql_OpenforStmt* statement, TSourceToken* word, TSourceToken* in, TSourceToken* out,
                   TLz_List* arguments);
TLz_Node* MakeFetch(Parser& p, TSourceToken* word, TLz_Node* cursor, const TLz_DummyNode* into,
                    TSourceToken* limit = nullptr, TSourceToken* rows = nullptr);
TLz_Node* MakeClose(Parser& p, TSourceToken* word, TLz_Node* cursor);

}  // namespace vorantis::plsql
