// The clauses of queries that only Oracle has.
#pragma once

#include <tuple>

#include "nodes/calls.h"
#include "nodes/dialect/oracleelement.h"
#include "nodes/fromnodes.h"

namespace vorantis {

/// KEEP (DENSE_RANK FIRST ORDER BY a) behind a call. KEEP is its own token.
class TLz_KeepDenseRankClause : public TLz_AnalyticFunction {
 public:
  static constexpr uint16_t kNodeType = 383;
  explicit TLz_KeepDenseRankClause(Owner owner = {}) : TLz_AnalyticFunction(owner) { NodeType = kNodeType; }

  TSourceToken* KwFirstLast() const { return ByToken; }
};

/// (query) PARTITION (name), (query) PARTITION BY (columns); SUBPARTITION likewise
class _TOraclePartition_extension_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 231;
  explicit _TOraclePartition_extension_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(PartitionKeyword, ByKeyword, OpenParen, PartitionName, PartitionColumns, CloseParen); }

  TSourceToken* PartitionKeyword = nullptr;
  TSourceToken* ByKeyword = nullptr;
  TSourceToken* OpenParen = nullptr;
  TLz_Attr* PartitionName = nullptr;
  TLz_List* PartitionColumns = nullptr;  ///< of TLz_Attr
  TSourceToken* CloseParen = nullptr;
};

/// table [PARTITION [BY] (p)] [SAMPLE [BLOCK] (10) [SEED (5)]]; SUBPARTITION likewise
class TLz_OracleTableSample : public TLz_TableSample {
 public:
  using TLz_TableSample::TLz_TableSample;
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(PartitionToken, PartitionByToken, PartitionOpenParen, SampleExpr, PartitionCloseParen, SampleToken,
                    BlockToken, SampleOpenParen, SecondExpr, SampleCloseParen, SeedToken, SeedOpenParen, SeedExpr,
                    SeedCloseParen);
  }

  TSourceToken* PartitionToken = nullptr;
  TSourceToken* PartitionByToken = nullptr;
  TSourceToken* PartitionOpenParen = nullptr;
  TSourceToken* PartitionCloseParen = nullptr;
  TSourceToken* SampleToken = nullptr;
  TSourceToken* BlockToken = nullptr;
  TSourceToken* SampleOpenParen = nullptr;
  TSourceToken* SampleCloseParen = nullptr;
  TSourceToken* SeedToken = nullptr;
  TSourceToken* SeedOpenParen = nullptr;
  TSourceToken* SeedCloseParen = nullptr;
};

/// PX_GRANULE(0, BLOCK_RANGE, DYNAMIC)
class TLz_PxGranuleClause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 384;
  explicit TLz_PxGranuleClause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  int AnalyzeNode(TCustomSqlStatement* statement) override;
  auto Slots() {
    return std::tie(PxGranuleKeyword, OpenParen, GranuleExpr, FirstComma, FirstName, SecondComma, SecondName,
                    CloseParen);
  }

  TSourceToken* PxGranuleKeyword = nullptr;
  TSourceToken* OpenParen = nullptr;
  TLz_Node* GranuleExpr = nullptr;
  TSourceToken* FirstComma = nullptr;
  TSourceToken* FirstName = nullptr;
  TSourceToken* SecondComma = nullptr;
  TSourceToken* SecondName = nullptr;
  TSourceToken* CloseParen = nullptr;
};

/// AS OF SCN 5, VERSIONS BETWEEN TIMESTAMP a AND b
class TLz_FlashbackClause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 382;
  explicit TLz_FlashbackClause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  int AnalyzeNode(TCustomSqlStatement* statement) override;

  TSourceToken* AsKeyword = nullptr;
  TSourceToken* OfKeyword = nullptr;
  TSourceToken* VersionsKeyword = nullptr;
  TSourceToken* BetweenKeyword = nullptr;
  TSourceToken* ScnKeyword = nullptr;
  TSourceToken* TimestampKeyword = nullptr;
  TLz_Node* FirstExpr = nullptr;
  TSourceToken* AndKeyword = nullptr;
  TLz_Node* SecondExpr = nullptr;
};

/// The parentheses of XMLTABLE: ('/r' PASSING t.doc COLUMNS ..). A line for PASSING, and one for each of the COLUMNS.
/// No rule reads more of them than the values behind PASSING.
class TLz_XmlTableArguments : public _TOracleElement {
 public:
  using _TOracleElement::_TOracleElement;
  void parts(Parts& p) override;
  int AnalyzeNode(TCustomSqlStatement* statement) override;

  TSourceToken* PassingToken = nullptr;
  TLz_List* PassedValues = nullptr;  ///< nullptr also where the grammar does not know them
  TSourceToken* BehindValues = nullptr;

 private:
  void ReadValues(TCustomSqlStatement* statement);
  void partsFrom(Parts& p, TSourceToken* first);
};

/// MODEL: too long for one line, and without a layout of its own. It keeps the lines of the source.
class TLz_ModelClause : public _TOracleElement {
 public:
  using _TOracleElement::_TOracleElement;
  void parts(Parts& p) override;
};

}  // namespace vorantis
