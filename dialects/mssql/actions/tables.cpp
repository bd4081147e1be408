#include "dialects/mssql/actions/tables.h"

#include "core/text.h"

namespace vorantis::mssql_grammar {

// --- Datatypes -------------------------------------------------------------------------------------------------------

TLz_TypeName* MakeType(Parser& p, TLzDatatypeKind kind, TSourceToken* name, TSourceToken* secondWord) {
  auto* type = p.Make<TLz_TypeName>();
  type->SetName(name, kind);
  if (secondWord) secondWord->ObjectKind = lokDatatype;
  return type;
}

TLz_TypeName* MakeNamedType(Parser& p, TSourceToken* name) {
  constexpr struct {
    std::u16string_view name;
    TLzDatatypeKind kind;
  } kNames[] = {{u"text", dtText}, {u"ntext", dtNText}, {u"image", dtImage}, {u"smallmoney", dtSmallMoney}};
  for (const auto& known : kNames) {
    if (SameTextIgnoreCase(known.name, name->GetText())) return MakeType(p, known.kind, name);
  }
  return MakeType(p, dtUser, name);
}

// --- CREATE TABLE ----------------------------------------------------------------------------------------------------

TLz_CreateTableStmt* MakeTable(Parser& p, TSourceToken* create, TLz_DummyNode* temporary, TSourceToken* table,
                               TLz_Node* name, TSourceToken* open, TSourceToken* close) {
  auto* statement = MakeElement<TLz_CreateTableStmt>(p, create, table, open, close);
  if (temporary) statement->TemporaryKind = static_cast<uint8_t>(temporary->IntValue1);
  statement->TemporaryClause = temporary;
  statement->TableName = As<TLz_Attr>(name);
  return statement;
}

TLz_CreateTableStmt* AddElements(TLz_CreateTableStmt* table, TLz_List* elements, TSourceToken* comma, TLz_Node* on,
                                 TLz_DummyNode* textImage) {
  table->ElementList = elements;
  table->TrailingComma = comma;
  table->OnClause = As<TLz_MssqlOnFileGroupClause>(on);
  table->TextImageClause = textImage;
  if (textImage) table->TextImageFileGroup = textImage->Token2;
  return table;
}

TLz_CreateTableStmt* AddQuery(TLz_CreateTableStmt* table, TLz_List* columns, TSourceToken* as, TLz_Node* query) {
  table->ColumnNameList = columns;
  table->AsToken = as;
  table->SubQueryNode = query;
  return table;
}

_TMssqlDummyStmt* MakeTableOf(Parser& p, TSourceToken* first, TSourceToken* last) {
  _TMssqlDummyStmt* statement = MakeDummy(p, 92, first);
  AddTokensBehind(statement, first, last);
  return statement;
}

// --- Constraints -----------------------------------------------------------------------------------------------------

TLzConstraint* MakeKeyStorage(Parser& p, TLz_Node* options, TLz_Node* on) {
  auto* constraint = p.Make<TLzConstraint>();
  constraint->IndexOptions = options;
  constraint->OnFileGroup = on;
  return constraint;
}

TLzConstraint* AddKeyColumns(TLzConstraint* constraint, TSourceToken* open, TLz_List* columns, TSourceToken* close) {
  constraint->KeyColumns = Enclose(open, columns, close);
  return constraint;
}

TLzConstraint* AddReference(Parser& p, TLz_Node* node, TSourceToken* references, TLz_Node* table, TLz_List* columns,
                            TSourceToken* last) {
  auto* clause = p.Make<TLzConstraintRefClause>();
  clause->ReferencesToken = references;
  clause->RefTable = As<TLz_Attr>(table);
  clause->RefColumns = columns;
  if (last) AddTokensBehind(clause, columns ? columns->NodeToken(1) : table->EndToken(), last);

  auto* constraint = As<TLzConstraint>(node);
  constraint->RefClause = clause;
  return Extend(constraint);
}

TLzConstraint* NameConstraint(TLz_Node* node, TSourceToken* word, TSourceToken* name) {
  auto* constraint = As<TLzConstraint>(node);
  constraint->ConstraintToken = word;
  constraint->ConstraintNameToken = name;
  return Extend(constraint);
}

// --- ALTER TABLE -----------------------------------------------------------------------------------------------------

TLz_alterTableStmt* MakeAlterTable(Parser& p, TSourceToken* alter, TSourceToken* table, TLz_Node* name,
                                   TLz_Node* alteration) {
  auto* statement = p.Make<TLz_alterTableStmt>();
  statement->AlterToken = alter;
  statement->TableToken = table;
  statement->TableName = As<TLz_Attr>(name);
  statement->OptionList = p.MakeList(alteration);
  return statement;
}

TLzAlterTableOption* AlterColumn(Parser& p, TSourceToken* alter, TSourceToken* column, TSourceToken* name,
                                 TLz_TypeName* type, TSourceToken* last) {
  TLzAlterTableOption* alteration = MakeAlteration(p, akAlterColumn, nullptr, alter, column);
  alteration->NameToken = name;
  alteration->DataType = type;
  if (last) AddTokensBehind(alteration, type ? type->EndToken() : name, last);
  return alteration;
}

TLzAlterTableOption* DropConstraint(Parser& p, TSourceToken* drop, TSourceToken* constraint, TSourceToken* name) {
  TLzAlterTableOption* alteration = MakeAlteration(p, akDropConstraint, nullptr, drop, constraint);
  alteration->NameToken = name;
  return alteration;
}

// --- CREATE INDEX ----------------------------------------------------------------------------------------------------

namespace {

/// CREATE and the words between it and INDEX.
TLz_CreateIndexSqlStatement* AddIndexKind(Parser& p, TLz_Node* node, uint8_t kind, TSourceToken* create) {
  auto* statement = As<TLz_CreateIndexSqlStatement>(node);
  statement->IndexKind = kind;
  statement->CreateToken = create;
  TSourceToken* last = statement->IndexToken->NextSolidToken(-1);
  if (last != create) AddTokensBehind(statement->KindWords = p.MakeHolder(), create, last);
  return Extend(statement);
}

}  // namespace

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
  const uint8_t kind = !unique ? 0 : unique->TokenCode == TC_UNIQUE ? 1 : 2;
  TLz_CreateIndexSqlStatement* statement = AddIndexKind(p, target, kind, create);
  statement->UniqueToken = unique;
  statement->ClusteredToken = clustered;
  statement->IndexOptions = As<TLz_CreateIndexOption>(options);
  return statement;
}

TLz_CreateIndexSqlStatement* MakeXmlIndex(Parser& p, TSourceToken* create, TLz_Node* target,
                                          TLz_DummyNode* usingClause, TLz_Node* with) {
  TLz_CreateIndexSqlStatement* statement = AddIndexKind(p, target, 8, create);
  statement->UsingClause = usingClause;
  if (with) statement->IndexOptions = AddIndexOption(p.Make<TLz_CreateIndexOption>(), with);
  return statement;
}

TLz_CreateIndexSqlStatement* MakeJoinIndex(Parser& p, TSourceToken* create, TSourceToken* join, TSourceToken* index,
                                           TLz_Node* name, TSourceToken* forToken, TLz_Node* joinedTable) {
  TLz_CreateIndexSqlStatement* statement = MakeIndexTarget(p, index, name, nullptr, nullptr, nullptr, nullptr, nullptr);
  statement->JoinToken = join;
  statement->ForToken = forToken;
  statement->JoinExpression = joinedTable;
  return AddIndexKind(p, statement, 7, create);
}

TLz_CreateIndexOption* AddIndexOption(TLz_Node* node, TLz_Node* option) {
  auto* options = As<TLz_CreateIndexOption>(node);
  options->SetOption(option);
  return Extend(options);
}

TLz_CreateIndexOption_With* MakeIndexWith(Parser& p, TSourceToken* with, TLz_List* options, TSourceToken* last) {
  AsKeywords(with, last);
  auto* clause = p.Make<TLz_CreateIndexOption_With>();
  clause->WithToken = with;
  clause->OptionList = options;
  return clause;
}

TLz_CreateIndexOption_Where* MakeIndexWhere(Parser& p, TSourceToken* where, TLz_Node* condition) {
  auto* clause = p.Make<TLz_CreateIndexOption_Where>();
  clause->WhereToken = where;
  clause->FilterCondition = condition;
  return clause;
}

// --- CREATE VIEW -----------------------------------------------------------------------------------------------------

TLz_CreateViewSqlStatement* MakeView(Parser& p, TSourceToken* word, TSourceToken* view, TLz_Node* name,
                                     TLz_List* columns, TLz_Node* attributes, TSourceToken* as, TLz_Node* query,
                                     TLz_DummyNode* checkOption) {
  auto* statement = MakeElement<TLz_CreateViewSqlStatement>(p, word, view, as);
  statement->ViewName = As<TLz_Attr>(name);
  statement->ColumnAliasList = columns;
  statement->ViewAttributes = As<TLz_CreateViewAttribute>(attributes);
  statement->SubQueryNode = query;
  if (checkOption) statement->CheckOption = 2;
  statement->RestrictionClause = checkOption;
  return statement;
}

}  // namespace vorantis::mssql_grammar
