// What follows the columns of CREATE INDEX, or USING INDEX.
#pragma once

#include "dialects/oracle/elements/domainindexes.h"

namespace vorantis {

/// One of: a word, TABLESPACE name, physical attributes, logging, compression, PARALLEL.
class _TOracleIndexAttribute : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 218;
  explicit _TOracleIndexAttribute(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(KeywordToken, TablespaceToken, TablespaceName, PhysicalAttributes, LoggingClause, KeyCompression,
                    ParallelClause);
  }

  TSourceToken* KeywordToken = nullptr;  ///< ONLINE, SORT, NOSORT, REVERSE, VISIBLE, INVISIBLE
  TSourceToken* TablespaceToken = nullptr;
  TSourceToken* TablespaceName = nullptr;
  _TOraclePhysical_attributes_clause* PhysicalAttributes = nullptr;
  _TOracleLoggingClause* LoggingClause = nullptr;
  _TOracleKey_table_compression* KeyCompression = nullptr;
  _TOracleParallel_clause* ParallelClause = nullptr;
};

/// TABLESPACE users NOLOGGING COMPRESS 2 ONLINE ..
class _TOracleIndexAttributes : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 219;
  explicit _TOracleIndexAttributes(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* Items = nullptr;  ///< of _TOracleIndexAttribute
};

/// INDEXTYPE IS .., or attributes before or behind LOCAL or GLOBAL ..
class _TOracleIndexProperties : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 195;
  explicit _TOracleIndexProperties(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(IndextypeToken, IsToken, DomainIndexClause, XmlIndexClause, PropertyList); }

  TSourceToken* IndextypeToken = nullptr;
  TSourceToken* IsToken = nullptr;
  _TOracleDomain_index_clause* DomainIndexClause = nullptr;
  _TOracleXMLIndex_clause* XmlIndexClause = nullptr;
  TLz_List* PropertyList = nullptr;  ///< _TOracleIndexAttributes and the partitions, in source order
};

}  // namespace vorantis
