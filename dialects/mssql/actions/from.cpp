#include "dialects/mssql/actions/from.h"

#include <stdexcept>

namespace vorantis::mssql {

// --- Tables ----------------------------------------------------------------------------------------------------------

TLz_TableRef* AddHints(TLz_Node* node, TSourceToken* with, TSourceToken* open, TLz_List* hints, TSourceToken* close) {
  auto* table = As<TLz_TableRef>(node);
  if (table->TableHints) throw std::runtime_error("Multiple lists of table hints not allowed");
  table->HintsWithKeyword = with != nullptr;
  table->TableHints = hints;
  table->AddNodeTokens(with, open, close);
  return Extend(table);
}

TLz_TableValueConstructor* MakeRows(Parser& p, TSourceToken* open, TSourceToken* values, TLz_List* rows,
                                    TSourceToken* close) {
  auto* table = p.Make<TLz_TableValueConstructor>();
  table->LeftParen = open;
  table->ValuesToken = values;
  table->RowList = rows;
  table->RightParen = close;
  return table;
}

_TMssqlTableHintItem* MakeHint(Parser& p, TSourceToken* word) {
  auto* hint = p.Make<_TMssqlTableHintItem>();
  hint->HintToken = word;
  return hint;
}

_TMssqlTableHintItem* MakeIndexHint(Parser& p, TSourceToken* index, TSourceToken* equals, TSourceToken* value) {
  auto* hint = p.Make<_TMssqlTableHintItem>();
  hint->IndexToken = index;
  hint->EqualsToken = equals;
  hint->IndexValueToken = value;
  return hint;
}

_TMssqlTableHintItem* MakeIndexHint(Parser& p, TSourceToken* index, TSourceToken* open, TLz_List* indexes,
                                    TSourceToken* close) {
  auto* hint = p.Make<_TMssqlTableHintItem>();
  hint->IndexToken = index;
  hint->IndexLeftParen = open;
  hint->IndexList = indexes;
  hint->IndexRightParen = close;
  return hint;
}

// --- Functions that give rows ----------------------------------------------------------------------------------------

TLz_MsSQLContainFreeTableRef* MakeFulltextTable(Parser& p, TSourceToken* function, TLz_List* arguments) {
  auto* table = p.Make<TLz_MsSQLContainFreeTableRef>();
  table->FunctionToken = function;
  table->Arguments = arguments;
  return table;
}

TMssqlOpenXml* MakeOpenXml(Parser& p, TSourceToken* word, TSourceToken* open, TSourceToken* document,
                           TSourceToken* comma, TSourceToken* pattern, TSourceToken* flagsComma, TSourceToken* flags,
                           TSourceToken* close, TLz_Node* schema) {
  auto* table = schema ? As<TMssqlOpenXml>(schema) : p.Make<TMssqlOpenXml>();
  table->OpenXmlToken = word;
  table->LeftParen = open;
  table->DocHandleToken = document;
  table->FirstComma = comma;
  table->RowPatternToken = pattern;
  table->SecondComma = flagsComma;
  table->FlagsToken = flags;
  table->RightParen = close;
  return Extend(table);
}

TMssqlOpenXml* MakeXmlSchema(Parser& p, TSourceToken* with, TSourceToken* open, TLz_List* columns, TLz_Node* table,
                             TSourceToken* close) {
  auto* schema = p.Make<TMssqlOpenXml>();
  schema->WithToken = with;
  schema->SchemaLeftParen = open;
  schema->SchemaDeclarationList = columns;
  schema->TableNameNode = table;
  schema->SchemaRightParen = close;
  return schema;
}

_TMssqlSchemaDeclarationItem* MakeXmlColumn(Parser& p, TSourceToken* name, TLz_Node* type, TSourceToken* pattern) {
  auto* column = p.Make<_TMssqlSchemaDeclarationItem>();
  column->ColumnNameToken = name;
  column->DataTypeNode = type;
  column->ColumnPatternToken = pattern;
  return column;
}

TMssqlChangeTable* MakeChangeTable(Parser& p, TSourceToken* word, TSourceToken* open, TSourceToken* changes,
                                   TLz_Node* name, TSourceToken* comma, TLz_Node* version, TSourceToken* close) {
  auto* table = p.Make<TMssqlChangeTable>();
  table->ChangeTableToken = word;
  table->LeftParen = open;
  table->ChangesToken = changes;
  table->TableNameNode = As<TLz_Attr>(name);
  table->CommaToken = comma;
  table->ArgumentNode = version;
  table->RightParen = close;
  return table;
}

TMssqlOpenRowSet* MakeRowsetLogin(Parser& p, TSourceToken* provider, TSourceToken* comma, TSourceToken* source,
                                  TSourceToken* firstSemicolon, TSourceToken* user, TSourceToken* secondSemicolon,
                                  TSourceToken* password) {
  auto* rowset = p.Make<TMssqlOpenRowSet>();
  rowset->ProviderNameToken = provider;
  rowset->ProviderCommaToken = comma;
  rowset->DataSourceToken = source;
  rowset->FirstSemicolon = firstSemicolon;
  rowset->UserIdToken = user;
  rowset->SecondSemicolon = secondSemicolon;
  rowset->PasswordToken = password;
  return rowset;
}

TMssqlOpenRowSet* MakeRowsetConnection(Parser& p, TSourceToken* provider, TSourceToken* comma, TSourceToken* text) {
  auto* rowset = p.Make<TMssqlOpenRowSet>();
  rowset->ProviderNameToken = provider;
  rowset->ProviderCommaToken = comma;
  rowset->ProviderStringToken = text;
  return rowset;
}

TMssqlOpenRowSet* MakeRowsetFile(Parser& p, TSourceToken* bulk, TSourceToken* file, TSourceToken* comma,
                                 TSourceToken* format, TSourceToken* equals, TSourceToken* path, TLz_List* options) {
  TMssqlOpenRowSet* rowset = MakeRowsetBlob(p, bulk, file, comma, nullptr);
  rowset->FormatFileToken = format;
  rowset->EqualsToken = equals;
  rowset->FormatFilePathToken = path;
  rowset->BulkOptionList = options;
  return rowset;
}

TMssqlOpenRowSet* MakeRowsetBlob(Parser& p, TSourceToken* bulk, TSourceToken* file, TSourceToken* comma,
                                 TSourceToken* kind) {
  auto* rowset = p.Make<TMssqlOpenRowSet>();
  rowset->BulkToken = bulk;
  rowset->DataFileToken = file;
  rowset->BulkCommaToken = comma;
  rowset->SingleOptionToken = kind;
  return rowset;
}

namespace {

/// Puts the comma behind the login or the connection text.
TMssqlOpenRowSet* AddComma(TLz_Node* node, TSourceToken* comma) {
  auto* rowset = As<TMssqlOpenRowSet>(node);
  (rowset->PasswordToken ? rowset->CredentialsCommaToken : rowset->ProviderStringComma) = comma;
  return rowset;
}

}  // namespace

TMssqlOpenRowSet* AddRowsetObject(TLz_Node* node, TSourceToken* comma, TLz_Node* object) {
  TMssqlOpenRowSet* rowset = AddComma(node, comma);
  rowset->ObjectNode = object;
  return rowset;
}

TMssqlOpenRowSet* AddRowsetQuery(TLz_Node* node, TSourceToken* comma, TSourceToken* query) {
  TMssqlOpenRowSet* rowset = AddComma(node, comma);
  rowset->QueryToken = query;
  return rowset;
}

TMssqlOpenRowSet* AddRowsetWord(TLz_Node* node, TSourceToken* word, TSourceToken* open, TSourceToken* close) {
  auto* rowset = As<TMssqlOpenRowSet>(node);
  rowset->OpenRowSetToken = word;
  rowset->LeftParen = open;
  rowset->RightParen = close;
  return Extend(rowset);
}

// --- PIVOT -----------------------------------------------------------------------------------------------------------

TLz_MssqlPivotTable* MakePivotTable(Parser& p, TSourceToken* word, TLz_Node* clause, TLz_Node* alias) {
  auto* table = p.Make<TLz_MssqlPivotTable>();
  table->PivotToken = word;
  table->PivotClause = As<TLz_MssqlPivotClause>(clause);
  table->AliasClause = As<TLz_AliasClause>(alias);
  return table;
}

TLz_MssqlPivotClause* MakePivotClause(Parser& p, TSourceToken* open, TLz_Node* value, TSourceToken* forToken,
                                      TLz_Node* column, TSourceToken* in, TLz_List* items, TSourceToken* close) {
  auto* clause = p.Make<TLz_MssqlPivotClause>();
  if (Is<TLz_Attr>(value)) {
    clause->ValueColumn = As<TLz_Attr>(value);
  } else {
    clause->Aggregate = As<TLz_FuncCall>(value);
  }
  clause->LeftParen = open;
  clause->ForToken = forToken;
  clause->PivotColumn = As<TLz_Attr>(column);
  clause->InToken = in;
  clause->InList = items;
  clause->RightParen = close;
  return clause;
}

// --- FOR and COMPUTE -------------------------------------------------------------------------------------------------

_TMssqlForClause* MakeForBrowse(Parser& p, TSourceToken* forToken, TSourceToken* browse) {
  auto* clause = p.Make<_TMssqlForClause>();
  clause->ForToken = forToken;
  clause->BrowseToken = browse;
  return clause;
}

_TMssqlForClause* MakeForXml(Parser& p, TSourceToken* forToken, TSourceToken* xml, TLz_Node* mode) {
  auto* clause = p.Make<_TMssqlForClause>();
  clause->ForToken = forToken;
  clause->XmlToken = xml;
  clause->ForXmlClause = As<_TMssqlForXmlClause>(mode);
  return clause;
}

_TMssqlForXmlClause* MakeXmlMode(Parser& p, TSourceToken* _TMssqlForXmlClause::*field, TSourceToken* word,
                                 TSourceToken* open, TSourceToken* name, TSourceToken* close) {
  auto* mode = p.Make<_TMssqlForXmlClause>();
  mode->*field = word;
  mode->LeftParen = open;
  mode->ElementNameToken = name;
  mode->RightParen = close;
  return mode;
}

_TMssqlForXmlClause* AddDirectives(TLz_Node* node, TLz_List* directives) {
  auto* mode = As<_TMssqlForXmlClause>(node);
  mode->DirectiveList = directives;
  return Extend(mode);
}

TLz_MssqlComputeClause* MakeComputeClause(Parser& p, TLz_List* items) {
  auto* clause = p.Make<TLz_MssqlComputeClause>();
  clause->ComputeList = items;
  return clause;
}

TLz_MssqlCompute* MakeCompute(Parser& p, TSourceToken* compute, TLz_List* aggregates, TSourceToken* by,
                              TLz_List* groups) {
  auto* clause = MakeElement<TLz_MssqlCompute>(p, compute, by);
  clause->AggregateList = aggregates;
  clause->ByList = groups;
  return clause;
}

}  // namespace vorantis::mssql
