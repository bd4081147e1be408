#include "dialects/common/actions/tables.h"

namespace vorantis::actions {

TLz_TypeName* MakeType(Parser& p, TLzDatatypeKind kind, TSourceToken* name, TSourceToken* secondWord) {
  auto* type = p.Make<TLz_TypeName>();
  type->SetName(name, kind);
  if (secondWord) secondWord->ObjectKind = lokDatatype;
  return type;
}

TLz_CreateTableStmt* MakeTable(Parser& p, TSourceToken* create, TLz_DummyNode* temporary, TSourceToken* table,
                               TLz_Node* name, TSourceToken* open, TSourceToken* close) {
  auto* statement = MakeElement<TLz_CreateTableStmt>(p, create, table, open, close);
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

TLz_CreateIndexSqlStatement* AddIndexKind(Parser& p, TLz_Node* node, TLzIndexKind kind, TSourceToken* create) {
  auto* statement = As<TLz_CreateIndexSqlStatement>(node);
  statement->IndexKind = kind;
  statement->CreateToken = create;
  TSourceToken* last = statement->IndexToken->NextSolidToken(-1);
  if (last != create) AddTokensBehind(statement->KindWords = p.MakeHolder(), create, last);
  return Extend(statement);
}

TLz_CreateIndexSqlStatement* MakeIndexTarget(Parser& p, TSourceToken* index, TLz_Node* name, TSourceToken* on,
                                             TLz_Node* table, TSourceToken* open, TLz_List* columns,
                                             TSourceToken* close) {
  auto* statement = p.Make<TLz_CreateIndexSqlStatement>();
  statement->IndexToken = index;
  statement->IndexName = As<TLz_Attr>(name);
  statement->OnToken = on;
  statement->TableName = As<TLz_Attr>(table);
  statement->OpenParen = open;
  statement->ColumnList = columns;
  statement->CloseParen = close;
  return statement;
}

TLz_CreateIndexSqlStatement* MakeIndex(Parser& p, TSourceToken* create, TSourceToken* unique, TSourceToken* clustered,
                                       TLz_Node* target, TLz_Node* options) {
  const TLzIndexKind kind = !unique ? ikPlain : unique->TokenCode == TC_UNIQUE ? ikUnique : ikBitmap;
  TLz_CreateIndexSqlStatement* statement = AddIndexKind(p, target, kind, create);
  statement->UniqueToken = unique;
  statement->ClusteredToken = clustered;
  statement->IndexOptions = As<TLz_CreateIndexOption>(options);
  return statement;
}

TLz_CreateViewSqlStatement* MakeView(Parser& p, TSourceToken* word, TSourceToken* view, TLz_Node* name,
                                     TLz_List* columns, TLz_Node* attributes, TSourceToken* as, TLz_Node* query,
                                     TLz_DummyNode* checkOption) {
  auto* statement = MakeElement<TLz_CreateViewSqlStatement>(p, word, view, as);
  statement->ViewName = As<TLz_Attr>(name);
  statement->ColumnAliasList = columns;
  statement->ViewAttributes = As<TLz_CreateViewAttribute>(attributes);
  statement->SubQueryNode = query;
  if (checkOption) statement->CheckOption = coCheck;
  statement->RestrictionClause = checkOption;
  return statement;
}

}  // namespace vorantis::actions
