// Actions of FROM items, FOR and COMPUTE.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

// --- Tables ----------------------------------------------------------------------------------------------------------

/// table [WITH] (hints)
TLz_TableRef* AddHints(TLz_Node* table, TSourceToken* with, TSourceToken* open, TLz_List* hints, TSourceToken* close);
TLz_TableValueConstructor* MakeRows(Parser& p, TSourceToken* open, TSourceToken* values, TLz_List* rows,
                                    TSourceToken* close);
_TMssqlTableHintItem* MakeHint(Parser& p, TSourceToken* word);
/// INDEX = i, INDEX i
_TMssqlTableHintItem* MakeIndexHint(Parser& p, TSourceToken* index, TSourceToken* equals, TSourceToken* value);
/// INDEX (i, ..)
_TMssqlTableHintItem* MakeIndexHint(Parser& p, TSourceToken* index, TSourceToken* open, TLz_List* indexes,
                                    TSourceToken* close);

// --- Functions that give rows ----------------------------------------------------------------------------------------

TLz_MsSQLContainFreeTableRef* MakeFulltextTable(Parser& p, TSourceToken* function, TLz_List* arguments);
/// A schema is the node to go on with.
TMssqlOpenXml* MakeOpenXml(Parser& p, TSourceToken* word, TSourceToken* open, TSourceToken* document,
                           TSourceToken* comma, TSourceToken* pattern, TSourceToken* flagsComma, TSourceToken* flags,
                           TSourceToken* close, TLz_Node* schema = nullptr);
/// WITH (columns), WITH (table)
TMssqlOpenXml* MakeXmlSchema(Parser& p, TSourceToken* with, TSourceToken* open, TLz_List* columns, TLz_Node* table,
                             TSourceToken* close);
_TMssqlSchemaDeclarationItem* MakeXmlColumn(Parser& p, TSourceToken* name, TLz_Node* type,
                                            TSourceToken* pattern = nullptr);
TMssqlChangeTable* MakeChangeTable(Parser& p, TSourceToken* word, TSourceToken* open, TSourceToken* changes,
                                   TLz_Node* table, TSourceToken* comma, TLz_Node* version, TSourceToken* close);

/// OPENROWSET: first what it reads from, then the object or query, then the word and its parentheses.
TMssqlOpenRowSet* MakeRowsetLogin(Parser& p, TSourceToken* provider, TSourceToken* comma, TSourceToken* source,
                                  TSourceToken* firstSemicolon, TSourceToken* user, TSourceToken* secondSemicolon,
                                  TSourceToken* password);
TMssqlOpenRowSet* MakeRowsetConnection(Parser& p, TSourceToken* provider, TSourceToken* comma, TSourceToken* text);
TMssqlOpenRowSet* MakeRowsetFile(Parser& p, TSourceToken* bulk, TSourceToken* file, TSourceToken* comma,
                                 TSourceToken* format, TSourceToken* equals, TSourceToken* path,
                                 TLz_List* options = nullptr);
TMssqlOpenRowSet* MakeRowsetBlob(Parser& p, TSourceToken* bulk, TSourceToken* file, TSourceToken* comma,
                                 TSourceToken* kind);
TMssqlOpenRowSet* AddRowsetObject(TLz_Node* rowset, TSourceToken* comma, TLz_Node* object);
TMssqlOpenRowSet* AddRowsetQuery(TLz_Node* rowset, TSourceToken* comma, TSourceToken* query);
TMssqlOpenRowSet* AddRowsetWord(TLz_Node* rowset, TSourceToken* word, TSourceToken* open, TSourceToken* close);

// --- PIVOT -----------------------------------------------------------------------------------------------------------

TLz_MssqlPivotTable* MakePivotTable(Parser& p, TSourceToken* word, TLz_Node* clause, TLz_Node* alias);
/// The value is a call in PIVOT, a column in UNPIVOT.
TLz_MssqlPivotClause* MakePivotClause(Parser& p, TSourceToken* open, TLz_Node* value, TSourceToken* forToken,
                                      TLz_Node* column, TSourceToken* in, TLz_List* items, TSourceToken* close);

// --- FOR and COMPUTE -------------------------------------------------------------------------------------------------

_TMssqlForClause* MakeForBrowse(Parser& p, TSourceToken* forToken, TSourceToken* browse);
_TMssqlForClause* MakeForXml(Parser& p, TSourceToken* forToken, TSourceToken* xml, TLz_Node* mode);
/// RAW, AUTO, EXPLICIT or PATH, whose field the caller names, and the name of the elements.
_TMssqlForXmlClause* MakeXmlMode(Parser& p, TSourceToken* _TMssqlForXmlClause::*field, TSourceToken* word,
                                 TSourceToken* open = nullptr, TSourceToken* name = nullptr,
                                 TSourceToken* close = nullptr);
_TMssqlForXmlClause* AddDirectives(TLz_Node* mode, TLz_List* directives);
TLz_MssqlComputeClause* MakeComputeClause(Parser& p, TLz_List* items);
TLz_MssqlCompute* MakeCompute(Parser& p, TSourceToken* compute, TLz_List* aggregates, TSourceToken* by = nullptr,
                              TLz_List* groups = nullptr);

}  // namespace vorantis::mssql
