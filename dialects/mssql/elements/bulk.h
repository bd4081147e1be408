// Elements of bulk loads and text columns.
#pragma once

#include "nodes/dialect/mssqlclauses.h"

namespace vorantis {

/// UPDATETEXT t.c @pointer offset length [data], [s.c @pointer]
class _TMssqlUpdateText : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 156;
  explicit _TMssqlUpdateText(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* UpdatetextKeyword = nullptr;
  TLz_Attr* DestColumn = nullptr;
  TSourceToken* DestTextPointer = nullptr;
  TSourceToken* InsertOffset = nullptr;
  TSourceToken* DeleteLength = nullptr;
  TSourceToken* InsertedData = nullptr;
  TLz_Attr* SourceColumn = nullptr;
  TSourceToken* SourceTextPointer = nullptr;
};

/// WRITETEXT [BULK] t.c @pointer [WITH LOG] data
class _TMssqlWriteText : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 157;
  explicit _TMssqlWriteText(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* WritetextKeyword = nullptr;
  TSourceToken* BulkKeyword = nullptr;
  TLz_Attr* ColumnName = nullptr;
  TSourceToken* TextPointer = nullptr;
  TSourceToken* WithKeyword = nullptr;
  TSourceToken* LogKeyword = nullptr;
  TSourceToken* Data = nullptr;
};

/// TABLOCK, BATCHSIZE = 100, ORDER (a DESC, ..)
class _TMssqlBulkInsertOption : public _TMssqlElement {
 public:
  explicit _TMssqlBulkInsertOption(Owner owner = {}) : _TMssqlElement(owner) {}
  void parts(Parts& p) override;

  TSourceToken* Name = nullptr;
  TSourceToken* Equals = nullptr;
  TSourceToken* Value = nullptr;
  TSourceToken* OpenParen = nullptr;
  TLz_List* OrderColumns = nullptr;  ///< holders: Token1 the column, Token2 ASC or DESC
  TSourceToken* CloseParen = nullptr;
};

/// BULK INSERT t FROM 'file' [WITH (options)]
class _TMssqlBulkInsert : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 170;
  explicit _TMssqlBulkInsert(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* BulkKeyword = nullptr;
  TSourceToken* InsertKeyword = nullptr;
  TLz_Attr* TableName = nullptr;
  TSourceToken* FromKeyword = nullptr;
  TSourceToken* DataFile = nullptr;
  TSourceToken* WithKeyword = nullptr;
  TSourceToken* OpenParen = nullptr;
  TLz_List* Options = nullptr;  ///< of _TMssqlBulkInsertOption
  TSourceToken* CloseParen = nullptr;
};

}  // namespace vorantis
