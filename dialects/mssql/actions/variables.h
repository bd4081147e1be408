// Actions of DECLARE and SET.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

_TMssqlDeclare* MakeDeclare(Parser& p, TSourceToken* word, TLz_List* variables);
_TMssql_declare_var* MakeVariable(Parser& p, TSourceToken* name, TSourceToken* as, TLz_TypeName* type,
                                  TSourceToken* equals = nullptr, TLz_Node* value = nullptr);
_TMssql_declare_var* MakeTableVariable(Parser& p, TSourceToken* name, TSourceToken* as, TSourceToken* table,
                                       TSourceToken* open, TLz_List* elements, TSourceToken* close);

/// SET @v = value
_TMssqlSet* MakeSet(Parser& p, TSourceToken* set, TLz_Attr* target, TSourceToken* op, TLz_Node* value);
/// CURSOR options FOR query
_TMssqlSet* MakeSetCursor(Parser& p, TSourceToken* cursor, TSourceToken* scope, TSourceToken* scroll,
                          TSourceToken* type, TSourceToken* lock, TSourceToken* typeWarning, TSourceToken* forToken,
                          TLz_Node* query);
/// SET @c = before that.
_TMssqlSet* AddTarget(TLz_Node* cursor, TSourceToken* set, TLz_Attr* target, TSourceToken* op);
/// SET NOCOUNT ON: whatever follows belongs to it.
_TMssqlSet* MakeSetOption(Parser& p, TSourceToken* set, TSourceToken* name);
/// SET @x.modify('..')
_TMssqlSet* MakeSetCall(Parser& p, TSourceToken* set, TLz_Attr* method, TSourceToken* open, TSourceToken* argument,
                        TSourceToken* close);

}  // namespace vorantis::mssql
