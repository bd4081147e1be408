// Shared actions of datatypes, CREATE TABLE, ALTER TABLE, CREATE INDEX and CREATE VIEW.
#pragma once

#include "dialects/common/actions/basics.h"

namespace vorantis::actions {

TLz_TypeName* MakeType(Parser& p, TLzDatatypeKind kind, TSourceToken* name, TSourceToken* secondWord = nullptr);
TLz_CreateTableStmt* MakeTable(Parser& p, TSourceToken* create, TLz_DummyNode* temporary, TSourceToken* table,
                               TLz_Node* name, TSourceToken* open = nullptr, TSourceToken* close = nullptr);
TLz_CreateTableStmt* AddQuery(TLz_CreateTableStmt* table, TLz_List* columns, TSourceToken* as, TLz_Node* query);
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
TLzConstraint* AddKeyColumns(TLzConstraint* constraint, TSourceToken* open, TLz_List* columns, TSourceToken* close);
/// REFERENCES table [(columns)] and the words behind that, up to the last.
TLzConstraint* AddReference(Parser& p, TLz_Node* constraint, TSourceToken* references, TLz_Node* table,
                            TLz_List* columns = nullptr, TSourceToken* last = nullptr);
/// CONSTRAINT name
TLzConstraint* NameConstraint(TLz_Node* constraint, TSourceToken* word, TSourceToken* name);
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
/// CREATE and the words between it and INDEX.
TLz_CreateIndexSqlStatement* AddIndexKind(Parser& p, TLz_Node* node, TLzIndexKind kind, TSourceToken* create);
/// INDEX name ON table (columns), to which the others add what stands around it.
TLz_CreateIndexSqlStatement* MakeIndexTarget(Parser& p, TSourceToken* index, TLz_Node* name, TSourceToken* on,
                                             TLz_Node* table, TSourceToken* open, TLz_List* columns,
                                             TSourceToken* close);
TLz_CreateIndexSqlStatement* MakeIndex(Parser& p, TSourceToken* create, TSourceToken* unique, TSourceToken* clustered,
                                       TLz_Node* target, TLz_Node* options = nullptr);
TLz_CreateViewSqlStatement* MakeView(Parser& p, TSourceToken* word, TSourceToken* view, TLz_Node* name,
                                     TLz_List* columns, TLz_Node* attributes, TSourceToken* as, TLz_Node* query,
                                     TLz_DummyNode* checkOption);

}  // namespace vorantis::actions
