// Actions of CREATE TABLE, ALTER TABLE and CREATE VIEW, and of datatypes.
#pragma once

#include "dialects/common/actions/tables.h"
#include "nodes/dialect/db2nodes.h"

namespace vorantis::db2 {

using namespace actions;

// --- Datatypes -------------------------------------------------------------------------------------------------------

/// CHARACTER LARGE OBJECT
TLz_TypeName* MakeLargeObject(Parser& p, TLzDatatypeKind kind, TSourceToken* name, TSourceToken* large,
                              TSourceToken* object);

// --- CREATE TABLE ----------------------------------------------------------------------------------------------------

/// (elements) and the options behind them, any of which may be missing.
TLz_CreateTableStmt* AddElements(TLz_CreateTableStmt* table, TLz_List* elements, TLz_Node* partitioning,
                                 TLz_Node* organizeBy, TLz_DummyNode* dataCapture, TLz_Node* tablespaces,
                                 TLz_Node* options);
/// What follows the query of a table, if anything does.
TLz_CreateTableStmt* Materialize(TLz_CreateTableStmt* table, TLz_Node* options);
TLz_CreateTableStmt* AddLike(TLz_CreateTableStmt* table, TSourceToken* like, TLz_Node* source);
/// [(columns)] FOR base PROPAGATE IMMEDIATE
TLz_CreateTableStmt* AddStaging(TLz_CreateTableStmt* table, TLz_List* columns, TSourceToken* forToken, TLz_Node* base,
                                TSourceToken* propagate, TSourceToken* immediate);

/// REPLICATED has no columns.
TLz_Db2CreateTablePartition* MakePartitioning(Parser& p, TLz_List* columns, TSourceToken* hashing = nullptr);
TLz_Db2OrganizeBy* MakeDimensions(Parser& p, TLz_List* dimensions);
/// The keys are enclosed.
TLz_Db2OrganizeBy* MakeKeySequence(Parser& p, TLz_List* keys);
TLz_Db2SequenceKeySpec* MakeKeyRange(Parser& p, TSourceToken* column, TSourceToken* start, TSourceToken* end);
TLz_Db2InTablespace* MakeTablespaces(Parser& p, TSourceToken* table, TSourceToken* index, TSourceToken* log);
TLz_Db2CreateTableOptions* MakeTableOptions(Parser& p, TSourceToken* word, TLz_List* options);
/// WITH NO DATA has none of these.
TLz_Db2MaterializedQueryTableOptions* MakeMqtOptions(Parser& p, TSourceToken* refreshMode = nullptr,
                                                     TLz_DummyNode* optimization = nullptr,
                                                     TLz_DummyNode* maintainedBy = nullptr);

// --- Columns and constraints -----------------------------------------------------------------------------------------

/// [NOT] LOGGED [NOT] COMPACT
TLzConstraint* MakeLogged(Parser& p);
TLz_Db2GeneratedColumnSpec* MakeDefault(Parser& p, TSourceToken* with, TSourceToken* word, TLz_Node* value);
/// The options are enclosed, or missing.
TLz_Db2GeneratedColumnSpec* MakeIdentity(Parser& p, Words words, TLz_List* options);
TLz_Db2GeneratedColumnSpec* MakeGenerated(Parser& p, Words words, TLz_Node* value, TSourceToken* close);
/// a DETERMINED BY b
TLzCustomExpression* MakeDependency(Parser& p, TLz_Node* left, TSourceToken* determined, TSourceToken* by,
                                    TLz_Node* right);
/// Holders of [NOT] ENFORCED and of ENABLE QUERY OPTIMIZATION; either may be missing.
TLz_Db2CheckConstraintAttributes* MakeAttributes(Parser& p, TLz_DummyNode* enforced, TLz_DummyNode* optimization);
TLzConstraint* AddAttributes(TLz_Node* constraint, TLz_Node* attributes);

// --- ALTER TABLE -----------------------------------------------------------------------------------------------------

TLz_alterTableStmt* AddAlteration(Parser& p, TLz_Node* statement, TLz_Node* alteration);
/// The operand is the datatype, default or expression of a kind that has one.
TLz_Db2ColumnAlteration* MakeColumnAlteration(Parser& p, TLzDb2AlterationKind kind, TLz_Node* operand = nullptr);
TLzAlterTableOption* MakeAlterColumn(Parser& p, TSourceToken* alter, TSourceToken* column, TSourceToken* name,
                                     TLz_Node* alteration);
/// Of the words of the rule: LOCKSIZE ROW
TLzAlterTableOption* MakeTableAttribute(Parser& p);

// --- Views -----------------------------------------------------------------------------------------------------------

/// [OR REPLACE] [FORCE], and what the words of its check option mean.
TLz_CreateViewSqlStatement* AddViewHead(TLz_CreateViewSqlStatement* view, TSourceToken* orToken, TSourceToken* replace,
                                        TSourceToken* force);

}  // namespace vorantis::db2
