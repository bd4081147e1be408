// Actions of cursors.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

// flags stand before the word CURSOR, options behind it. Option words that the server knows are
// turned into keywords on the way.
_TMssqlDeclare* MakeCursor(Parser& p, TSourceToken* word, TSourceToken* name, TLz_DummyNode* flags,
                           TSourceToken* cursor, TLz_List* options, TSourceToken* forToken, TLz_Node* query);
/// OPEN, CLOSE
_TMssqlDummyStmt* MakeCursorStatement(Parser& p, uint16_t nodeType, TSourceToken* word, TSourceToken* first,
                                      TSourceToken* cursor);
/// `first` is GLOBAL, or else the cursor itself.
_TMssqlFetch* MakeFetch(Parser& p, TSourceToken* fetch, TLz_DummyNode* direction, TSourceToken* first,
                        TSourceToken* cursor, TLz_Node* into);
// Makes the clause that MakeFetch takes as its last argument.
_TMssqlFetchInto* MakeFetchInto(Parser& p, TSourceToken* into, TLz_List* variables);
// Here cursor is the word CURSOR, unlike in MakeCursorStatement; the cursor itself is name.
_TMssqlDummyStmt* MakeDeallocate(Parser& p, TSourceToken* word, TSourceToken* global, TSourceToken* cursor,
                                 TSourceToken* name);

}  // namespace vorantis::mssql
