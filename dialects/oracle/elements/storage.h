// Where and how a table or an index is stored: segment attributes, STORAGE, PARALLEL, COMPRESS.
#pragma once

#include <tuple>

#include "nodes/dialect/oracleelement.h"

namespace vorantis {

/// STORAGE (INITIAL 64K NEXT 1M ..)
class _TOracleStorageClause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 189;
  explicit _TOracleStorageClause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(StorageToken, LeftParen, Options, RightParen); }

  TSourceToken* StorageToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  /// Holders: IntValue1 the token code of the option's keyword, Token1 to Token3 its words.
  TLz_List* Options = nullptr;
  TSourceToken* RightParen = nullptr;
};

/// PCTFREE n, PCTUSED n, INITRANS n, MAXTRANS n, STORAGE (..)
class _TOraclePhysical_attributes_clause_item : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 188;
  explicit _TOraclePhysical_attributes_clause_item(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(KeywordToken, ValueToken, StorageClause); }

  TSourceToken* KeywordToken = nullptr;
  TSourceToken* ValueToken = nullptr;
  _TOracleStorageClause* StorageClause = nullptr;
};

/// Physical attributes that follow one another.
class _TOraclePhysical_attributes_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 224;
  explicit _TOraclePhysical_attributes_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* Items = nullptr;  ///< of _TOraclePhysical_attributes_clause_item
};

/// LOGGING, NOLOGGING, FILESYSTEM_LIKE_LOGGING
class _TOracleLoggingClause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 222;
  explicit _TOracleLoggingClause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* LoggingToken = nullptr;
};

/// NOCOMPRESS, COMPRESS [n], COMPRESS FOR ALL OPERATIONS, COMPRESS FOR DIRECT_LOAD OPERATIONS
class _TOracleKey_table_compression : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 212;
  explicit _TOracleKey_table_compression(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(CompressToken, PrefixLengthToken, ForToken, AllToken, DirectLoadToken, OperationsToken);
  }

  TSourceToken* CompressToken = nullptr;
  TSourceToken* PrefixLengthToken = nullptr;
  TSourceToken* ForToken = nullptr;
  TSourceToken* AllToken = nullptr;
  TSourceToken* DirectLoadToken = nullptr;
  TSourceToken* OperationsToken = nullptr;
};

/// PARALLEL [degree], NOPARALLEL
class _TOracleParallel_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 190;
  explicit _TOracleParallel_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(ParallelToken, DegreeToken); }

  TSourceToken* ParallelToken = nullptr;
  TSourceToken* DegreeToken = nullptr;
};

/// One of: TABLESPACE name, physical attributes, logging, compression.
class _TOracleSegment_attributes_clause_item : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 221;
  explicit _TOracleSegment_attributes_clause_item(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(TablespaceToken, TablespaceName, PhysicalAttributes, LoggingClause, TableCompression);
  }

  TSourceToken* TablespaceToken = nullptr;
  TSourceToken* TablespaceName = nullptr;
  _TOraclePhysical_attributes_clause* PhysicalAttributes = nullptr;
  _TOracleLoggingClause* LoggingClause = nullptr;
  _TOracleKey_table_compression* TableCompression = nullptr;
};

/// TABLESPACE users PCTFREE 10 NOLOGGING ..
class _TOracleSegment_attributes_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 220;
  explicit _TOracleSegment_attributes_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* Items = nullptr;  ///< of _TOracleSegment_attributes_clause_item
};

}  // namespace vorantis
