/*
 * Builds the nodes of the T-SQL functions that stand in FROM and give rows. Most actions make a
 * node and store the tokens they are given, with null for a part that was not written. OPENXML and
 * OPENROWSET are built from the inside out: an early action makes the node for an inner part, and
 * later ones fill in the same node until the function's word and parentheses are set. The later
 * actions therefore depend on which fields the earlier ones have filled.
 */
#include "dialects/mssql/actions/rowsets.h"

namespace vorantis::mssql {

TLz_MsSQLContainFreeTableRef* MakeFulltextTable(Parser& p, TSourceToken* function, TLz_List* arguments) {
  auto* table = p.Make<TLz_MsSQLContainFreeTableRef>();
  table->FunctionToken = function;
  table->Arguments = arguments;
  return table;
}

TMssqlOpenXml* MakeOpenXml(Parser& p, TSourceToken* word, TSourceToken* open, TSourceToken* document,
                           TSourceToken* comma, TSourceToken* pattern, TSourceToken* flagsComma, TSourceToken* flags,
                           TSourceToken* close, TLz_Node* schema) {
  // With a schema, the node from MakeXmlSchema is reused, so its WITH fields and the call's fields
  // end up in one node. A second node here would lose the schema. Without one, a new node is made
  // and its WITH fields stay unset.
  auto* table = schema ? As<TMssqlOpenXml>(schema) : p.Make<TMssqlOpenXml>();
  table->OpenXmlToken = word;
  table->LeftParen = open;
  table->DocHandleToken = document;
  table->FirstComma = comma;
  table->RowPatternToken = pattern;
  // The flags are optional in T-SQL: OPENXML(@h, '/r', 2) has both the second comma and the 2,
  // OPENXML(@h, '/r') has neither.
  table->SecondComma = flagsComma;
  table->FlagsToken = flags;
  table->RightParen = close;
  return Extend(table);
}

TMssqlOpenXml* MakeXmlSchema(Parser& p, TSourceToken* with, TSourceToken* open, TLz_List* columns, TLz_Node* table,
                             TSourceToken* close) {
  // Only the WITH part is known at this point. The node is no complete OPENXML until MakeOpenXml
  // has received it as its schema.
  auto* schema = p.Make<TMssqlOpenXml>();
  schema->WithToken = with;
  schema->SchemaLeftParen = open;
  // The two forms share the parentheses and differ in this: a column list leaves the table null, a
  // table name leaves the columns null.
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
  // The name comes in as a general node but is kept as a TLz_Attr, so the caller must pass a node
  // of that type.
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
  // The password also marks the login form: AddComma looks at it to decide where the next comma
  // goes.
  rowset->PasswordToken = password;
  return rowset;
}

TMssqlOpenRowSet* MakeRowsetConnection(Parser& p, TSourceToken* provider, TSourceToken* comma, TSourceToken* text) {
  // PasswordToken is left unset, which is how AddComma tells this form from the login.
  auto* rowset = p.Make<TMssqlOpenRowSet>();
  rowset->ProviderNameToken = provider;
  rowset->ProviderCommaToken = comma;
  rowset->ProviderStringToken = text;
  return rowset;
}

TMssqlOpenRowSet* MakeRowsetFile(Parser& p, TSourceToken* bulk, TSourceToken* file, TSourceToken* comma,
                                 TSourceToken* format, TSourceToken* equals, TSourceToken* path, TLz_List* options) {
  // Both BULK forms begin alike, so the shared part is made there. The null kind says that no
  // single-value option such as SINGLE_CLOB was given; a format file takes its place.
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
  // In ('prov', 'src';'usr';'pw', dbo.t) the password is set, so the last comma becomes
  // CredentialsCommaToken. In ('prov', 'text', dbo.t) it is null and the comma becomes
  // ProviderStringComma. The source must have been stored before this runs.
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
  // Last step for every form. A BULK source has no object or query behind it in T-SQL, so its node
  // can come here straight from MakeRowsetFile or MakeRowsetBlob.
  auto* rowset = As<TMssqlOpenRowSet>(node);
  rowset->OpenRowSetToken = word;
  rowset->LeftParen = open;
  rowset->RightParen = close;
  return Extend(rowset);
}

}  // namespace vorantis::mssql
