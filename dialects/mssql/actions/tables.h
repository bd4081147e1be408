// Actions of datatypes, CREATE TABLE, ALTER TABLE, CREATE INDEX and CREATE VIEW.
#pragma once

#include "dialects/mssql/actions/from.h"
#include "nodes/dialect/mssqlstorage.h"

namespace vorantis::mssql {

// --- Datatypes -------------------------------------------------------------------------------------------------------

/// A type that the scanner has no keyword for, or one that is a name as well.
TLz_TypeName* MakeNamedType(Parser& p, TSourceToken* name);

// --- CREATE TABLE ----------------------------------------------------------------------------------------------------

TLz_CreateTableStmt* AddElements(TLz_CreateTableStmt* table, TLz_List* elements, TSourceToken* comma, TLz_Node* on,
                                 TLz_DummyNode* textImage);
/// CREATE TABLE t OF type: its own tokens are all of it.
_TMssqlDummyStmt* MakeTableOf(Parser& p, TSourceToken* first, TSourceToken* last);

// --- Constraints -----------------------------------------------------------------------------------------------------

/// [WITH (options)] [ON filegroup] of a key.
TLzConstraint* MakeKeyStorage(Parser& p, TLz_Node* options, TLz_Node* on);
/// IDENTITY (seed, increment)
TLzConstraint* AddSeed(TLzConstraint* identity, TLz_Node* seed, TLz_Node* increment);

// --- ALTER TABLE -----------------------------------------------------------------------------------------------------

/// COLUMN name
TLz_Attr* MakeDroppedColumn(Parser& p, TSourceToken* column, TSourceToken* name);
/// DROP [COLUMN] a, [COLUMN] b: the first COLUMN is the option's.
TLzAlterTableOption* DropColumns(Parser& p, TSourceToken* drop, TLz_List* names);

// --- CREATE INDEX ----------------------------------------------------------------------------------------------------

TLz_CreateIndexSqlStatement* MakeXmlIndex(Parser& p, TSourceToken* create, TLz_Node* target, TLz_DummyNode* usingClause,
                                          TLz_Node* with = nullptr);
TLz_CreateIndexSqlStatement* MakeJoinIndex(Parser& p, TSourceToken* create, TSourceToken* join, TSourceToken* index,
                                           TLz_Node* name, TSourceToken* forToken, TLz_Node* joinedTable);
TLz_CreateIndexOption* AddIndexOption(TLz_Node* options, TLz_Node* option);
TLz_CreateIndexOption_With* MakeIndexWith(Parser& p, TSourceToken* with, TLz_List* options, TSourceToken* last);
TLz_CreateIndexOption_Where* MakeIndexWhere(Parser& p, TSourceToken* where, TLz_Node* condition);

/// ON fileGroup, or ON and the word DEFAULT.
TLz_MssqlOnFileGroupClause* MakeStorage(Parser& p, TSourceToken* on, TLz_Node* fileGroup, TSourceToken* word);
TLz_MssqlOnFileGroupClause* MakeSchemeStorage(Parser& p, TSourceToken* on, TLz_Node* scheme, TSourceToken* open,
                                              TLz_Node* column, TSourceToken* close);
TLz_MssqlOnFileGroupClause* MakeLock(Parser& p, TSourceToken* lock, TSourceToken* name);
TLz_CreateIndexOption_On* MakeIndexOn(Parser& p, TSourceToken* on, TSourceToken* TLz_CreateIndexOption_On::*field,
                                      TSourceToken* place, TLz_List* columns = nullptr);
TLz_CreateIndexOption_Include* MakeIndexInclude(Parser& p, TSourceToken* include, TLz_List* columns);
TLz_CreateViewAttribute* MakeViewAttributes(Parser& p, TSourceToken* with, TLz_List* words);

}  // namespace vorantis::mssql
