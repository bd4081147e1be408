// Shared actions of datatypes and CREATE TABLE; with them those of constraints, ALTER TABLE and the other objects.
#pragma once

#include "dialects/common/actions/alterations.h"
#include "dialects/common/actions/objects.h"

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

}  // namespace vorantis::actions
