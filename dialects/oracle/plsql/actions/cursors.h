// Actions of cursors.
#pragma once

#include "dialects/oracle/plsql/actions/blocks.h"

namespace vorantis::plsql {

TLz_Node* MakeCursor(Parser& p, TSourceToken* word, TSourceToken* name, TLz_DummyNode* parameters);
// Takes the name as a node, not as a token like MakeCursor.
TLz_Node* MakeRefCursor(Parser& p, TSourceToken* type, TLz_Node* name, TSourceToken* is, TSourceToken* ref,
                        TSourceToken* cursor);
// Call it on a node from MakeCursor or MakeRefCursor; the cast result is written to without a
// test.
TLz_Node* AddCursorType(TLz_Node* cursor, TSourceToken* returnToken, TLz_TypeName* type);
TLz_Node* AddCursorQuery(TLz_Node* cursor, TSourceToken* is, TLz_Node* query);
TLz_Node* MakeCursorParameter(Parser& p, TSourceToken* name, TSourceToken* in, TLz_TypeName* type,
                              TLz_Node* initializer);

// The last three arguments belong together: leave them all out for OPEN c, give them all for OPEN
// c(1).
TLz_Node* MakeOpen(Parser& p, TSourceToken* word, TLz_Node* cursor, TSourceToken* open = nullptr,
                   TLz_List* arguments = nullptr, TSourceToken* close = nullptr);
// Returns the concrete type so that the result can go straight into AddUsing.
TLzPlsql_OpenforStmt* MakeOpenFor(Parser& p, TSourceToken* word, TSourceToken* variable, TSourceToken* forToken,
                                  TLz_Node* query, TLz_Node* text);
TLz_Node* AddUsing(TLzPlsql_OpenforStmt* statement, TSourceToken* word, TSourceToken* in, TSourceToken* out,
                   TLz_List* arguments);
// The holder is required, while limit and rows are left out together when there is no LIMIT.
TLz_Node* MakeFetch(Parser& p, TSourceToken* word, TLz_Node* cursor, const TLz_DummyNode* into,
                    TSourceToken* limit = nullptr, TSourceToken* rows = nullptr);
TLz_Node* MakeClose(Parser& p, TSourceToken* word, TLz_Node* cursor);

}  // namespace vorantis::plsql
