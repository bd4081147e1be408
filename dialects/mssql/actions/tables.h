// Actions of datatypes, CREATE TABLE, ALTER TABLE, CREATE INDEX and CREATE VIEW.
#pragma once

#include "dialects/mssql/actions/from.h"

namespace vorantis::mssql_grammar {

// --- Datatypes -------------------------------------------------------------------------------------------------------

TLz_TypeName* MakeType(Parser& p, TLzDatatypeKind kind, TSourceToken* name, TSourceToken* secondWord = nullptr);
/// A type that the scanner has no keyword for, or one that is a name as well.
TLz_TypeName* MakeNamedType(Parser& p, TSourceToken* name);

// --- CREATE TABLE ----------------------------------------------------------------------------------------------------

TLz_CreateTableStmt* MakeTable(Parser& p, TSourceToken* create, TLz_DummyNode* temporary, TSourceToken* table,
                               TLz_Node* name, TSourceToken* open = nullptr, TSourceToken* close = nullptr);
TLz_CreateTableStmt* AddElements(TLz_CreateTableStmt* table, TLz_List* elements, TSourceToken* comma, TLz_Node* on,
                                 TLz_DummyNode* textImage);
TLz_CreateTableStmt* AddQuery(TLz_CreateTableStmt* table, TLz_List* columns, TSourceToken* as, TLz_Node* query);
/// CREATE TABLE t OF type: its own tokens are all of it.
_TMssqlDummyStmt* MakeTableOf(Parser& p, TSourceToken* first, TSourceToken* last);

template <class... Tokens>
TLzColumnDef* MakeColumn(Parser& p, TSourceToken* name, TLz_TypeName* type, TLz_List* constraints = nullptr,
                         Tokens*... words) {
  auto* column = MakeElement<TLzColumnDef>(p, words...);
  column->ColumnNameToken = name;
  column->DataType = type;
  column->Constraints = constraints;
  return column;
}
template <class... Tokens>
TLzColumnDef* MakeComputedColumn(Parser& p, TSourceToken* name, TSourceToken* as, TLz_Node* value, Tokens*... words) {
  TLzColumnDef* column = MakeColumn(p, name, nullptr, nullptr, words...);
  column->AsToken = as;
  column->ComputedExpr = value;
  return column;
}

// --- Constraints -----------------------------------------------------------------------------------------------------

template <class... Tokens>
TLzConstraint* MakeConstraint(Parser& p, TLzConstraintKind kind, Tokens*... words) {
  auto* constraint = MakeElement<TLzConstraint>(p, words...);
  constraint->ConstraintKind = kind;
  return constraint;
}
/// CHECK (condition), DEFAULT value ..
template <class... Tokens>
TLzConstraint* MakeValueConstraint(Parser& p, TLzConstraintKind kind, TLz_Node* value, Tokens*... words) {
  TLzConstraint* constraint = MakeConstraint(p, kind, words...);
  constraint->Expression = value;
  return constraint;
}
/// UNIQUE, PRIMARY KEY. The storage is the node to go on with.
template <class... Tokens>
TLzConstraint* MakeKey(Parser& p, TLzConstraintKind kind, TSourceToken* clustered, TLz_Node* storage,
                       Tokens*... words) {
  TLzConstraint* constraint = storage ? Extend(As<TLzConstraint>(storage)) : p.Make<TLzConstraint>();
  constraint->ConstraintKind = kind;
  constraint->ClusteredToken = clustered;
  constraint->AddNodeTokens(words...);
  return constraint;
}
/// [WITH (options)] [ON filegroup] of a key.
TLzConstraint* MakeKeyStorage(Parser& p, TLz_Node* options, TLz_Node* on);
TLzConstraint* AddKeyColumns(TLzConstraint* constraint, TSourceToken* open, TLz_List* columns, TSourceToken* close);
/// REFERENCES table [(columns)] and the words behind that, up to the last.
TLzConstraint* AddReference(Parser& p, TLz_Node* constraint, TSourceToken* references, TLz_Node* table,
                            TLz_List* columns = nullptr, TSourceToken* last = nullptr);
/// CONSTRAINT name
TLzConstraint* NameConstraint(TLz_Node* constraint, TSourceToken* word, TSourceToken* name);

// --- ALTER TABLE -----------------------------------------------------------------------------------------------------

TLz_alterTableStmt* MakeAlterTable(Parser& p, TSourceToken* alter, TSourceToken* table, TLz_Node* name,
                                   TLz_Node* alteration);
template <class... Tokens>
TLzAlterTableOption* MakeAlteration(Parser& p, TLzAlterTableKind kind, TLz_List* items, Tokens*... words) {
  auto* alteration = MakeElement<TLzAlterTableOption>(p, words...);
  alteration->Kind = kind;
  alteration->Items = items;
  alteration->LeadingWords = sizeof...(words);
  return alteration;
}
/// ALTER COLUMN name [type] and the words behind that, up to the last.
TLzAlterTableOption* AlterColumn(Parser& p, TSourceToken* alter, TSourceToken* column, TSourceToken* name,
                                 TLz_TypeName* type, TSourceToken* last);
TLzAlterTableOption* DropConstraint(Parser& p, TSourceToken* drop, TSourceToken* constraint, TSourceToken* name);

// --- CREATE INDEX ----------------------------------------------------------------------------------------------------

/// INDEX name ON table (columns), to which the others add what stands around it.
TLz_CreateIndexSqlStatement* MakeIndexTarget(Parser& p, TSourceToken* index, TLz_Node* name, TSourceToken* on,
                                             TLz_Node* table, TSourceToken* open, TLz_List* columns,
                                             TSourceToken* close);
TLz_CreateIndexSqlStatement* MakeIndex(Parser& p, TSourceToken* create, TSourceToken* unique, TSourceToken* clustered,
                                       TLz_Node* target, TLz_Node* options = nullptr);
TLz_CreateIndexSqlStatement* MakeXmlIndex(Parser& p, TSourceToken* create, TLz_Node* target,
                                          TLz_DummyNode* usingClause, TLz_Node* with = nullptr);
TLz_CreateIndexSqlStatement* MakeJoinIndex(Parser& p, TSourceToken* create, TSourceToken* join, TSourceToken* index,
                                           TLz_Node* name, TSourceToken* forToken, TLz_Node* joinedTable);
TLz_CreateIndexOption* AddIndexOption(TLz_Node* options, TLz_Node* option);
TLz_CreateIndexOption_With* MakeIndexWith(Parser& p, TSourceToken* with, TLz_List* options, TSourceToken* last);
TLz_CreateIndexOption_Where* MakeIndexWhere(Parser& p, TSourceToken* where, TLz_Node* condition);

// --- CREATE VIEW -----------------------------------------------------------------------------------------------------

TLz_CreateViewSqlStatement* MakeView(Parser& p, TSourceToken* word, TSourceToken* view, TLz_Node* name,
                                     TLz_List* columns, TLz_Node* attributes, TSourceToken* as, TLz_Node* query,
                                     TLz_DummyNode* checkOption);

}  // namespace vorantis::mssql_grammar
