// Actions of branches, loops and jumps.
#pragma once

#include "dialects/oracle/plsql/actions/blocks.h"

namespace vorantis::plsql {

// First half of an IF. Pass the result on to CloseIf, which is where ELSIF, ELSE and END IF get
// in.
TLzPlsql_IfStmt* MakeIf(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, TLz_List* statements);
// Pass null as otherwise when there is no ELSE. If given, its first node token is the word ELSE
// and its first list the statements.
TLz_Node* CloseIf(Parser& p, TLzPlsql_IfStmt* statement, TLz_List* elsifs, TLz_DummyNode* otherwise, TSourceToken* end,
                  TSourceToken* word);
TLz_Node* MakeElsif(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, TLz_List* statements);
TLz_Node* MakeCaseStatement(Parser& p, TLz_Node* expression, TSourceToken* word);

TLz_Node* MakeWhileLoop(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* loop);
// Unlike MakeWhileLoop and MakeQueryLoop, which fix the kind themselves, this one and
// MakeCursorLoop store the kind they are given.
TLz_Node* MakeRangeLoop(Parser& p, TLzPlsqlLoopKind kind, TSourceToken* index, TLz_Node* lower, TLz_Node* upper,
                        Words words);
TLz_Node* MakeQueryLoop(Parser& p, TSourceToken* index, TLz_Node* query, Words words);
TLz_Node* MakeCursorLoop(Parser& p, TLzPlsqlLoopKind kind, TSourceToken* index, TLz_Node* cursor, TLz_List* arguments,
                         Words words);
// Needed after every loop maker, since none of them sets the body.
TLz_Node* CloseLoop(Parser& p, TLz_Node* loop, TLz_List* statements, TSourceToken* end, TSourceToken* word);

// The bounds must be a TLzPlSql_bounds_clause, as made by MakeRange or MakeBoundsOf.
TLz_Node* MakeForall(Parser& p, TSourceToken* word, TSourceToken* index, TSourceToken* in, TLz_Node* bounds,
                     TLz_Node* statement, TSourceToken* save = nullptr, TSourceToken* exceptions = nullptr);
TLz_Node* MakeRange(Parser& p, TLz_Node* lower, TSourceToken* dots, TLz_Node* upper);
// Returns the concrete type so that AddBetween can follow directly; without a BETWEEN the node is
// usable as it is.
TLzPlSql_bounds_clause* MakeBoundsOf(Parser& p, TSourceToken* indices, TSourceToken* values, TSourceToken* of,
                                     TSourceToken* collection);
TLz_Node* AddBetween(TLzPlSql_bounds_clause* bounds, TSourceToken* between, TLz_Node* lower, TSourceToken* andToken,
                     TLz_Node* upper);

// The label has no default, so EXIT WHEN passes a null there.
TLz_Node* MakeExit(Parser& p, TSourceToken* word, TSourceToken* label, TSourceToken* when = nullptr,
                   TLz_Node* condition = nullptr);
TLz_Node* MakeGoto(Parser& p, TSourceToken* word, TSourceToken* label);
TLz_Node* MakeRaise(Parser& p, TSourceToken* word, TLz_Node* exception);
TLz_Node* MakeReturn(Parser& p, TSourceToken* word, TLz_Node* value);

}  // namespace vorantis::plsql
