/*
 * Builds the nodes of BULK INSERT, WRITETEXT and UPDATETEXT by storing the tokens and child nodes
 * that the parser passes in; values are neither checked nor converted. The options of a BULK
 * INSERT are made first, by MakeBulkOption or MakeBulkOrder, and reach MakeBulkInsert as a
 * finished list.
 */
#include "dialects/mssql/actions/bulk.h"

namespace vorantis::mssql {

_TMssqlBulkInsert* MakeBulkInsert(Parser& p, TSourceToken* bulk, TSourceToken* insert, TLz_Node* table,
                                  TSourceToken* from, TSourceToken* file, TSourceToken* with, TSourceToken* open,
                                  TLz_List* options, TSourceToken* close) {
  auto* statement = p.Make<_TMssqlBulkInsert>();
  statement->BulkKeyword = bulk;
  statement->InsertKeyword = insert;
  statement->TableName = As<TLz_Attr>(table);
  statement->FromKeyword = from;
  statement->DataFile = file;
  statement->WithKeyword = with;
  statement->OpenParen = open;
  statement->Options = options;
  statement->CloseParen = close;
  return statement;
}

_TMssqlBulkInsertOption* MakeBulkOption(Parser& p, TSourceToken* name, TSourceToken* equals, TSourceToken* value) {
  auto* option = p.Make<_TMssqlBulkInsertOption>();
  option->Name = name;
  option->Equals = equals;
  option->Value = value;
  return option;
}

// ORDER has no equals sign, so Equals and Value are null here. ORDER (a DESC, b) gives an option
// named ORDER with both columns in OrderColumns.
_TMssqlBulkInsertOption* MakeBulkOrder(Parser& p, TSourceToken* order, TSourceToken* open, TLz_List* columns,
                                       TSourceToken* close) {
  _TMssqlBulkInsertOption* option = MakeBulkOption(p, order);
  option->OpenParen = open;
  option->OrderColumns = columns;
  option->CloseParen = close;
  return option;
}

// The node has no flags for BULK and WITH LOG, just the tokens as they were passed.
_TMssqlWriteText* MakeWriteText(Parser& p, TSourceToken* word, TSourceToken* bulk, TLz_Node* column,
                                TSourceToken* pointer, TSourceToken* with, TSourceToken* log, TSourceToken* data) {
  auto* statement = p.Make<_TMssqlWriteText>();
  statement->WritetextKeyword = word;
  statement->BulkKeyword = bulk;
  statement->ColumnName = As<TLz_Attr>(column);
  statement->TextPointer = pointer;
  statement->WithKeyword = with;
  statement->LogKeyword = log;
  statement->Data = data;
  return statement;
}

// UPDATETEXT t.c @p 0 NULL 'x' stores 0 as InsertOffset, the NULL token as DeleteLength and 'x' as
// InsertedData. When the text comes from another column, SourceColumn and SourceTextPointer are
// filled in place of InsertedData.
_TMssqlUpdateText* MakeUpdateText(Parser& p, TSourceToken* word, TLz_Node* column, TSourceToken* pointer,
                                  TSourceToken* offset, TSourceToken* length, TSourceToken* data, TLz_Node* source,
                                  TSourceToken* sourcePointer) {
  auto* statement = p.Make<_TMssqlUpdateText>();
  statement->UpdatetextKeyword = word;
  statement->DestColumn = As<TLz_Attr>(column);
  statement->DestTextPointer = pointer;
  statement->InsertOffset = offset;
  statement->DeleteLength = length;
  statement->InsertedData = data;
  statement->SourceColumn = As<TLz_Attr>(source);
  statement->SourceTextPointer = sourcePointer;
  return statement;
}

}  // namespace vorantis::mssql
