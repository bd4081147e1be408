/*
 * Builds datatype names and CREATE TABLE statements, where MakeTable makes the node and AddQuery
 * then fills in the query of a CREATE TABLE AS.
 */
#include "dialects/common/actions/tables.h"

namespace vorantis::actions {

TLz_TypeName* MakeType(Parser& p, TLzDatatypeKind kind, TSourceToken* name, TSourceToken* secondWord) {
  auto* type = p.Make<TLz_TypeName>();
  type->SetName(name, kind);
  // SetName gets only the first word, so the second is marked here.
  if (secondWord) secondWord->ObjectKind = lokDatatype;
  return type;
}

TLz_CreateTableStmt* MakeTable(Parser& p, TSourceToken* create, TLz_DummyNode* temporary, TSourceToken* table,
                               TLz_Node* name, TSourceToken* open, TSourceToken* close) {
  auto* statement = MakeElement<TLz_CreateTableStmt>(p, create, table, open, close);
  // The temporary kind travels in IntValue1 and is cut to eight bits, so its values have to stay
  // below 256.
  if (temporary) statement->TemporaryKind = static_cast<uint8_t>(temporary->IntValue1);
  statement->TemporaryClause = temporary;
  statement->TableName = As<TLz_Attr>(name);
  return statement;
}

TLz_CreateTableStmt* AddQuery(TLz_CreateTableStmt* table, TLz_List* columns, TSourceToken* as, TLz_Node* query) {
  table->ColumnNameList = columns;
  table->AsToken = as;
  table->SubQueryNode = query;
  return table;
}

}  // namespace vorantis::actions
