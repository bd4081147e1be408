// Actions of the statements that create, alter and drop tables, indexes, views and databases.
#pragma once

#include "dialects/common/actions/tables.h"
#include "dialects/mysql/elements/clauses.h"

namespace vorantis::mysql {

using namespace actions;

// --- Columns and constraints -----------------------------------------------------------------------------------------

TLz_TypeName* MakeTimestamp(Parser& p, TSourceToken* word, TLz_List* attributes);
/// Takes the DEFAULT that a TIMESTAMP ends with from the type: Token1 the word, Node1 the value. nullptr without one.
TLz_DummyNode* TakeDefault(TLz_TypeName* type);
/// The default of a TIMESTAMP is a constraint as that of any column, unless it is the current time.
TLzColumnDef* DefineColumn(Parser& p, TSourceToken* name, TLz_TypeName* type, TLz_List* constraints);
/// [name] [USING = type] (columns); the columns are enclosed.
TLzConstraint* AddKey(TLz_Node* constraint, TSourceToken* name, TLz_DummyNode* type, TLz_List* columns);
TLzConstraint* Refer(TLzConstraint* constraint, TLz_Node* reference);

// --- Tables ----------------------------------------------------------------------------------------------------------

/// The option that the rule is: its name, "=" or nothing, its value. `tables`: those of UNION = (a, b).
TLz_MySQLCreateTableOption* MakeTableOption(Parser& p, TSourceToken* equals, TLz_List* tables = nullptr);
/// [IGNORE | REPLACE] [AS] query
TLz_DummyNode* MakeTableQuery(Parser& p, TSourceToken* onDuplicate, TSourceToken* as, TLz_Node* query);
TLz_CreateTableStmt* AddDefinition(TLz_CreateTableStmt* table, TLz_DummyNode* ifNotExists, TLz_List* elements,
                                   TLz_List* options, TLz_DummyNode* query);
TLz_CreateTableStmt* AddLike(TLz_CreateTableStmt* table, TLz_DummyNode* ifNotExists, TSourceToken* open,
                             TSourceToken* like, TLz_Node* name, TSourceToken* close);
/// With alterations, or else with table options.
TLz_alterTableStmt* MakeMysqlAlterTable(Parser& p, TSourceToken* alter, TSourceToken* ignore, TSourceToken* table,
                                        TLz_Node* name, TLz_List* alterations, TLz_List* options);
TLz_DropTableStmt* MakeDropTables(Parser& p, TSourceToken* drop, TLz_DummyNode* temporary, TSourceToken* table,
                                  TLz_DummyNode* ifExists, TLz_List* names, TSourceToken* behaviour);

// --- Other objects ---------------------------------------------------------------------------------------------------

/// `kind`: UNIQUE, FULLTEXT, SPATIAL or nullptr.
TLz_CreateIndexSqlStatement* MakeMysqlIndex(Parser& p, TSourceToken* create, TSourceToken* kind, TLz_Node* target,
                                            TLz_DummyNode* type);
/// What stands between CREATE and VIEW.
TLz_CreateViewSqlStatement* AddViewHead(TLz_CreateViewSqlStatement* view, TSourceToken* orToken, TSourceToken* replace,
                                        TLz_DummyNode* algorithm, TLz_DummyNode* definer, TLz_DummyNode* security);
TLz_CreateDatabaseStmt* MakeDatabase(Parser& p, TSourceToken* create, TSourceToken* database,
                                     TLz_DummyNode* ifNotExists, TSourceToken* name, TLz_DummyNode* characterSet,
                                     TLz_DummyNode* collate);

}  // namespace vorantis::mysql
