// Indexes that an index type builds: what follows INDEXTYPE IS.
#pragma once

#include "dialects/oracle/elements/storage.h"

namespace vorantis {

/// PARTITION p [PARAMETERS ('..')], with or without the parentheses
class _TOraclePartition_parameters_item : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 197;
  explicit _TOraclePartition_parameters_item(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(PartitionToken, PartitionName, ParametersToken, LeftParen, ParametersString, RightParen);
  }

  TSourceToken* PartitionToken = nullptr;
  TSourceToken* PartitionName = nullptr;
  TSourceToken* ParametersToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  TSourceToken* ParametersString = nullptr;
  TSourceToken* RightParen = nullptr;
};

/// LOCAL [(partitions)]
class _TOracleLocal_domain_index_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 196;
  explicit _TOracleLocal_domain_index_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(LocalToken, LeftParen, Partitions, RightParen); }

  TSourceToken* LocalToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  TLz_List* Partitions = nullptr;  ///< of _TOraclePartition_parameters_item
  TSourceToken* RightParen = nullptr;
};

/// type [LOCAL ..] [PARALLEL n] [PARAMETERS ('..')]. It has the node type of _TOracleIndexProperties.
class _TOracleDomain_index_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 195;
  explicit _TOracleDomain_index_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(IndextypeName, LocalClause, ParallelClause, ParametersToken, LeftParen, ParametersString,
                    RightParen);
  }

  TSourceToken* IndextypeName = nullptr;
  _TOracleLocal_domain_index_clause* LocalClause = nullptr;
  _TOracleParallel_clause* ParallelClause = nullptr;
  TSourceToken* ParametersToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  TSourceToken* ParametersString = nullptr;
  TSourceToken* RightParen = nullptr;
};

/// LOCAL [(partitions)] of an XML index.
class _TOraclelocal_XMLIndex_clause : public _TOracleLocal_domain_index_clause {
 public:
  static constexpr uint16_t kNodeType = 198;
  explicit _TOraclelocal_XMLIndex_clause(Owner owner = {}) : _TOracleLocal_domain_index_clause(owner) {
    NodeType = kNodeType;
  }
};

/// [XDB.]XMLINDEX [LOCAL ..] [PARALLEL n] [PARAMETERS ('..')]
/// The scanner takes both words for names. A handler of OnParserToken can give them their codes.
class _TOracleXMLIndex_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 199;
  explicit _TOracleXMLIndex_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(SchemaToken, DotToken, XmlIndexToken, LocalClause, ParallelClause, ParametersToken, LeftParen,
                    ParametersString, RightParen);
  }

  TSourceToken* SchemaToken = nullptr;
  TSourceToken* DotToken = nullptr;
  TSourceToken* XmlIndexToken = nullptr;
  _TOraclelocal_XMLIndex_clause* LocalClause = nullptr;
  _TOracleParallel_clause* ParallelClause = nullptr;
  TSourceToken* ParametersToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  TSourceToken* ParametersString = nullptr;
  TSourceToken* RightParen = nullptr;
};

}  // namespace vorantis
