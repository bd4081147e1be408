// How a table is organized: as a heap, as an index, in a cluster, or in files outside the database.
#pragma once

#include "dialects/oracle/elements/storage.h"

namespace vorantis {

class TSelectSqlStatement;

/// MAPPING TABLE, NOMAPPING
class _TOracleMapping_table_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 241;
  explicit _TOracleMapping_table_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(MappingToken, TableToken); }

  TSourceToken* MappingToken = nullptr;
  TSourceToken* TableToken = nullptr;
};

/// [INCLUDING column] OVERFLOW [segment attributes]
class _TOracleIndex_org_overflow_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 225;
  explicit _TOracleIndex_org_overflow_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(IncludingToken, IncludingColumn, OverflowToken, SegmentAttributes); }

  TSourceToken* IncludingToken = nullptr;
  TSourceToken* IncludingColumn = nullptr;
  TSourceToken* OverflowToken = nullptr;
  _TOracleSegment_attributes_clause* SegmentAttributes = nullptr;
};

/// One of: PCTTHRESHOLD n, the mapping table, the overflow segment.
class _TOracleIndex_org_table_clause_item : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 240;
  explicit _TOracleIndex_org_table_clause_item(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(KeywordToken, ValueToken, MappingTable, Overflow); }

  TSourceToken* KeywordToken = nullptr;
  TSourceToken* ValueToken = nullptr;
  _TOracleMapping_table_clause* MappingTable = nullptr;
  _TOracleIndex_org_overflow_clause* Overflow = nullptr;
};

/// What only a table with ORGANIZATION INDEX has.
class _TOracleIndex_org_table_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 239;
  explicit _TOracleIndex_org_table_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* Items = nullptr;  ///< of _TOracleIndex_org_table_clause_item
};

/// What stands in the parentheses of ACCESS PARAMETERS or XMLTABLE. No rule reads it, and it stays as it is written.
class _TOracleOpaque_format_spec : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 228;
  static constexpr bool kOwnsMemory = true;
  explicit _TOracleOpaque_format_spec(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceTokenList Tokens;  ///< with blanks, line breaks and comments
};

/// [directory:]'file'
class _TOracleDirectory_location : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 233;
  explicit _TOracleDirectory_location(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(DirectoryName, ColonToken, FileName); }

  TSourceToken* DirectoryName = nullptr;
  TSourceToken* ColonToken = nullptr;
  TSourceToken* FileName = nullptr;
};

/// DEFAULT DIRECTORY d [ACCESS PARAMETERS (..), ACCESS PARAMETERS USING CLOB query] LOCATION (files)
class _TOracleExternal_data_properties : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 227;
  explicit _TOracleExternal_data_properties(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  /// Makes and analyses SubStatement. Nobody needs it to write or walk the query.
  int AnalyzeNode(TCustomSqlStatement* statement) override;
  auto Slots() {
    return std::tie(DefaultToken, DirectoryToken, DirectoryName, AccessToken, ParametersToken, UsingToken, ClobToken,
                    Query, ParamsLeftParen, OpaqueFormat, ParamsRightParen, LocationToken, LocationLeftParen, Locations,
                    LocationRightParen);
  }

  TSourceToken* DefaultToken = nullptr;
  TSourceToken* DirectoryToken = nullptr;
  TSourceToken* DirectoryName = nullptr;
  TSourceToken* AccessToken = nullptr;
  TSourceToken* ParametersToken = nullptr;
  TSourceToken* UsingToken = nullptr;
  TSourceToken* ClobToken = nullptr;
  TLz_Node* Query = nullptr;  ///< a raw query
  TSourceToken* ParamsLeftParen = nullptr;
  _TOracleOpaque_format_spec* OpaqueFormat = nullptr;
  TSourceToken* ParamsRightParen = nullptr;
  TSourceToken* LocationToken = nullptr;
  TSourceToken* LocationLeftParen = nullptr;
  TLz_List* Locations = nullptr;  ///< of _TOracleDirectory_location
  TSourceToken* LocationRightParen = nullptr;
  TSelectSqlStatement* SubStatement = nullptr;
};

/// ([TYPE driver] data properties) [REJECT LIMIT n]
class _TOracleExternal_table_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 226;
  explicit _TOracleExternal_table_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(LeftParen, TypeToken, AccessDriver, DataProperties, RightParen, RejectToken, LimitToken,
                    RejectLimit);
  }

  TSourceToken* LeftParen = nullptr;
  TSourceToken* TypeToken = nullptr;
  TSourceToken* AccessDriver = nullptr;
  _TOracleExternal_data_properties* DataProperties = nullptr;
  TSourceToken* RightParen = nullptr;
  TSourceToken* RejectToken = nullptr;
  TSourceToken* LimitToken = nullptr;
  TSourceToken* RejectLimit = nullptr;  ///< a number, or UNLIMITED
};

/// [ORGANIZATION HEAP] segment attributes
/// ORGANIZATION INDEX [segment attributes] [PCTTHRESHOLD ..]
/// ORGANIZATION EXTERNAL (..)
/// CLUSTER c (columns)
class _TOraclePhysical_properties : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 234;
  explicit _TOraclePhysical_properties(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(OrganizationToken, HeapToken, IndexToken, SegmentAttributes, IndexOrgTable, ExternalToken,
                    ExternalTable, ClusterToken, ClusterName, ClusterLeftParen, ClusterColumns, ClusterRightParen);
  }

  TSourceToken* OrganizationToken = nullptr;
  TSourceToken* HeapToken = nullptr;
  TSourceToken* IndexToken = nullptr;
  _TOracleSegment_attributes_clause* SegmentAttributes = nullptr;
  _TOracleIndex_org_table_clause* IndexOrgTable = nullptr;
  TSourceToken* ExternalToken = nullptr;
  _TOracleExternal_table_clause* ExternalTable = nullptr;
  TSourceToken* ClusterToken = nullptr;
  TSourceToken* ClusterName = nullptr;
  TSourceToken* ClusterLeftParen = nullptr;
  TLz_List* ClusterColumns = nullptr;  ///< of tokens
  TSourceToken* ClusterRightParen = nullptr;
};

}  // namespace vorantis
