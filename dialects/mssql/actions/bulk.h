// Actions of bulk loads and text columns.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

// Without a WITH clause the last four stay null; with one, pass all four together.
_TMssqlBulkInsert* MakeBulkInsert(Parser& p, TSourceToken* bulk, TSourceToken* insert, TLz_Node* table,
                                  TSourceToken* from, TSourceToken* file, TSourceToken* with = nullptr,
                                  TSourceToken* open = nullptr, TLz_List* options = nullptr,
                                  TSourceToken* close = nullptr);
// An option may be a bare word, such as TABLOCK, and then has neither equals nor value.
_TMssqlBulkInsertOption* MakeBulkOption(Parser& p, TSourceToken* name, TSourceToken* equals = nullptr,
                                        TSourceToken* value = nullptr);
/// ORDER (a DESC, b)
_TMssqlBulkInsertOption* MakeBulkOrder(Parser& p, TSourceToken* order, TSourceToken* open, TLz_List* columns,
                                       TSourceToken* close);
// log is the LOG of WITH LOG, and data is the value to be written.
_TMssqlWriteText* MakeWriteText(Parser& p, TSourceToken* word, TSourceToken* bulk, TLz_Node* column,
                                TSourceToken* pointer, TSourceToken* with, TSourceToken* log, TSourceToken* data);
// What is inserted comes from data, or from source with sourcePointer; with none of them the
// statement only deletes.
_TMssqlUpdateText* MakeUpdateText(Parser& p, TSourceToken* word, TLz_Node* column, TSourceToken* pointer,
                                  TSourceToken* offset, TSourceToken* length, TSourceToken* data = nullptr,
                                  TLz_Node* source = nullptr, TSourceToken* sourcePointer = nullptr);

}  // namespace vorantis::mssql
