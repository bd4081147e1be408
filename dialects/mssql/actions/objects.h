// Actions of DROP, types, statistics, and the statements of which only the first words are known.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

// --- DROP ------------------------------------------------------------------------------------------------------------

/// DROP TABLE, VIEW .. names.
template <class T>
T* MakeDropNames(TLzCustomParser& p, TSourceToken* drop, TSourceToken* kind, TLz_List* names) {
  // T may be any node type that has DropKeyword, ObjectKeyword and Names; another type fails to
  // compile where the template is used.
  T* statement = p.Make<T>();
  statement->DropKeyword = drop;
  statement->ObjectKeyword = kind;
  statement->Names = names;
  return statement;
}
// The last four belong to WITH (options) and stay null together when that clause is not written.
_TMssqlDropIndex* MakeDropIndex(TLzCustomParser& p, TSourceToken* drop, TSourceToken* join, TSourceToken* index,
                                TLz_List* items, TSourceToken* with = nullptr, TSourceToken* open = nullptr,
                                TLz_List* options = nullptr, TSourceToken* close = nullptr);
// Leave out on and table for the form without ON, where the name of the table can stand in front
// of the index, as in t.i.
_TMssqlDropIndexItem* MakeDropIndexItem(TLzCustomParser& p, TLz_Node* index, TSourceToken* on = nullptr,
                                        TLz_Node* table = nullptr);
/// Reads the statement again from behind DROP, as it is written.
_TMssqlDummyStmt* MakeDropError(Parser& p, TSourceToken* drop);

// --- Types, tables, statistics and indexes ---------------------------------------------------------------------------

_TMssqlCreateType* MakeCreateType(Parser& p, TSourceToken* create, TSourceToken* word, TLz_Node* name);
// FROM base [NOT NULL | NULL], on a type from MakeCreateType. It returns the node it was given.
_TMssqlCreateType* FromType(_TMssqlCreateType* type, TSourceToken* from, TLz_TypeName* base,
                            TSourceToken* notToken = nullptr, TSourceToken* null = nullptr);
// EXTERNAL NAME assembly, on a type from MakeCreateType.
_TMssqlCreateType* FromAssembly(_TMssqlCreateType* type, TSourceToken* external, TSourceToken* word,
                                TLz_Node* assembly);
// AS TABLE (elements), on a type from MakeCreateType. The elements are kept as one list, columns
// and constraints alike.
_TMssqlCreateType* AsTable(_TMssqlCreateType* type, TSourceToken* as, TSourceToken* table, TSourceToken* open,
                           TLz_List* elements, TSourceToken* close);
// The name has to be a TLz_Attr, as it is cast to one.
_TMssqlTruncateTable* MakeTruncate(Parser& p, TSourceToken* truncate, TSourceToken* table, TLz_Node* name);
// CREATE STATISTICS name ON table (columns) [WHERE condition]. Pass null for where if there is no
// filter.
_TMssqlCreatestatistics* MakeStatistics(Parser& p, TSourceToken* create, TSourceToken* word, TLz_Node* name,
                                        TSourceToken* on, TLz_Node* table, TLz_List* columns, TLz_DummyNode* where);
// Only ALTER INDEX index ON table is taken apart. What follows, such as REBUILD, is kept as tokens
// of the statement.
TLz_AlterIndex* MakeAlterIndex(Parser& p, TSourceToken* alter, TSourceToken* word, TLz_Node* index, TSourceToken* on,
                               TLz_Node* table);

/// ENABLE and DISABLE TRIGGER.
_TMssqlDisableTrigger* MakeTriggerSwitch(Parser& p, TSourceToken* action, TSourceToken* trigger, TSourceToken* all,
                                         TLz_List* names, TSourceToken* on, TLz_DummyNode* target);

}  // namespace vorantis::mssql
