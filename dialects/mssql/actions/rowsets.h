// Actions of the functions that give rows.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

// The function's word is kept as a token, so one node type serves CONTAINSTABLE and FREETEXTTABLE
// alike.
TLz_MsSQLContainFreeTableRef* MakeFulltextTable(Parser& p, TSourceToken* function, TLz_List* arguments);
/// A schema is the node to go on with.
TMssqlOpenXml* MakeOpenXml(Parser& p, TSourceToken* word, TSourceToken* open, TSourceToken* document,
                           TSourceToken* comma, TSourceToken* pattern, TSourceToken* flagsComma, TSourceToken* flags,
                           TSourceToken* close, TLz_Node* schema = nullptr);
/// WITH (columns), WITH (table)
TMssqlOpenXml* MakeXmlSchema(Parser& p, TSourceToken* with, TSourceToken* open, TLz_List* columns, TLz_Node* table,
                             TSourceToken* close);
// The pattern is the optional path behind a column's type, as in id int '@id'; without it the
// field is null.
_TMssqlSchemaDeclarationItem* MakeXmlColumn(Parser& p, TSourceToken* name, TLz_Node* type,
                                            TSourceToken* pattern = nullptr);
// The version is a whole node and not a token, so a variable fits as well as a number.
TMssqlChangeTable* MakeChangeTable(Parser& p, TSourceToken* word, TSourceToken* open, TSourceToken* changes,
                                   TLz_Node* table, TSourceToken* comma, TLz_Node* version, TSourceToken* close);

/// OPENROWSET: first what it reads from, then the object or query, then the word and its parentheses.
TMssqlOpenRowSet* MakeRowsetLogin(Parser& p, TSourceToken* provider, TSourceToken* comma, TSourceToken* source,
                                  TSourceToken* firstSemicolon, TSourceToken* user, TSourceToken* secondSemicolon,
                                  TSourceToken* password);
// The other source beside the login: one text holds the whole connection, so there are no
// semicolons to keep.
TMssqlOpenRowSet* MakeRowsetConnection(Parser& p, TSourceToken* provider, TSourceToken* comma, TSourceToken* text);
// BULK with a format file. Further options may follow the path and are null when there are none.
TMssqlOpenRowSet* MakeRowsetFile(Parser& p, TSourceToken* bulk, TSourceToken* file, TSourceToken* comma,
                                 TSourceToken* format, TSourceToken* equals, TSourceToken* path,
                                 TLz_List* options = nullptr);
// BULK read as one value; kind is the word that says so, such as SINGLE_BLOB.
TMssqlOpenRowSet* MakeRowsetBlob(Parser& p, TSourceToken* bulk, TSourceToken* file, TSourceToken* comma,
                                 TSourceToken* kind);
// Expects a node from MakeRowsetLogin or MakeRowsetConnection, and returns that same node. The
// comma is the one in front of the object.
TMssqlOpenRowSet* AddRowsetObject(TLz_Node* rowset, TSourceToken* comma, TLz_Node* object);
// Used instead of AddRowsetObject when the rows come from a query text; a rowset gets one or the
// other.
TMssqlOpenRowSet* AddRowsetQuery(TLz_Node* rowset, TSourceToken* comma, TSourceToken* query);
// Comes last, since the word and the parentheses enclose what the other actions have gathered.
TMssqlOpenRowSet* AddRowsetWord(TLz_Node* rowset, TSourceToken* word, TSourceToken* open, TSourceToken* close);

}  // namespace vorantis::mssql
