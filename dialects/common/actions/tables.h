// Shared actions of datatypes, CREATE TABLE, CREATE INDEX and CREATE VIEW; with them those of constraints and ALTER
// TABLE.
#pragma once

#include "dialects/common/actions/alterations.h"

namespace vorantis::actions {

/// The type reads all else from its source: a rule that adds to it only has to Extend it.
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
