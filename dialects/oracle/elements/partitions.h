// Partitioned indexes: LOCAL, and GLOBAL PARTITION BY.
#pragma once

#include "dialects/oracle/elements/hashpartitions.h"

namespace vorantis {

/// SUBPARTITION [name] [TABLESPACE name] [COMPRESS n]
class _TOracleOn_index_subpartition_clause_item : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 216;
  explicit _TOracleOn_index_subpartition_clause_item(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(SubpartitionToken, SubpartitionName, TablespaceToken, TablespaceName, KeyCompression);
  }

  TSourceToken* SubpartitionToken = nullptr;
  TSourceToken* SubpartitionName = nullptr;
  TSourceToken* TablespaceToken = nullptr;
  TSourceToken* TablespaceName = nullptr;
  _TOracleKey_table_compression* KeyCompression = nullptr;
};

/// STORE IN (tablespaces), or (subpartitions)
class _TOracleIndex_subpartition_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 215;
  explicit _TOracleIndex_subpartition_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(StoreIn, LeftParen, Subpartitions, RightParen); }

  _TOracleStoreintablespace* StoreIn = nullptr;
  TSourceToken* LeftParen = nullptr;
  TLz_List* Subpartitions = nullptr;  ///< of _TOracleOn_index_subpartition_clause_item
  TSourceToken* RightParen = nullptr;
};

/// PARTITION [name] [segment attributes] [subpartitions]
class _TOracleOn_range_partitioned_table_item : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 217;
  explicit _TOracleOn_range_partitioned_table_item(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(PartitionToken, PartitionName, SegmentAttributes, Subpartitions); }

  TSourceToken* PartitionToken = nullptr;
  TSourceToken* PartitionName = nullptr;
  TLz_List* SegmentAttributes = nullptr;  ///< holds one _TOracleSegment_attributes_clause
  _TOracleIndex_subpartition_clause* Subpartitions = nullptr;
};

/// (partitions)
class _TOracleOn_range_partitioned_table : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 213;
  explicit _TOracleOn_range_partitioned_table(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(LeftParen, Partitions, RightParen); }

  TSourceToken* LeftParen = nullptr;
  TLz_List* Partitions = nullptr;  ///< of _TOracleOn_range_partitioned_table_item
  TSourceToken* RightParen = nullptr;
};

/// STORE IN (tablespaces) [(partitions)]
class _TOracleOn_hash_partitioned_table : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 214;
  explicit _TOracleOn_hash_partitioned_table(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(StoreIn, LeftParen, Partitions, RightParen); }

  _TOracleStoreintablespace* StoreIn = nullptr;
  TSourceToken* LeftParen = nullptr;
  TLz_List* Partitions = nullptr;  ///< of _TOracleOn_range_partitioned_table_item
  TSourceToken* RightParen = nullptr;
};

/// LOCAL [(partitions)], LOCAL STORE IN ..: the index has a partition for each of the table's.
class _TOracleLocal_partitioned_index : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 201;
  explicit _TOracleLocal_partitioned_index(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(LocalToken, RangePartitions, HashPartitions); }

  TSourceToken* LocalToken = nullptr;
  _TOracleOn_range_partitioned_table* RangePartitions = nullptr;
  _TOracleOn_hash_partitioned_table* HashPartitions = nullptr;
};

/// PARTITION [name] VALUES LESS THAN 10, 20 [segment attributes]
class _TOracleIndex_partitioning_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 208;
  explicit _TOracleIndex_partitioning_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(PartitionToken, PartitionName, ValuesToken, LessToken, ThanToken, Bounds, SegmentAttributes);
  }

  TSourceToken* PartitionToken = nullptr;
  TSourceToken* PartitionName = nullptr;
  TSourceToken* ValuesToken = nullptr;
  TSourceToken* LessToken = nullptr;
  TSourceToken* ThanToken = nullptr;
  TLz_List* Bounds = nullptr;  ///< of literals
  _TOracleSegment_attributes_clause* SegmentAttributes = nullptr;
};

/// GLOBAL PARTITION BY RANGE (columns) (partition)
/// GLOBAL PARTITION BY HASH (columns) (partitions), .. PARTITIONS n
/// The scanner takes HASH for a name. A handler of OnParserToken can give it its code.
class _TOracleGlobal_partitioned_index : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 202;
  explicit _TOracleGlobal_partitioned_index(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(GlobalToken, PartitionToken, ByToken, RangeToken, HashToken, LeftParen, Columns, RightParen,
                    LeftParen2, RangePartition, RightParen2, IndividualHashPartitions, HashPartitionsByQuantity);
  }

  TSourceToken* GlobalToken = nullptr;
  TSourceToken* PartitionToken = nullptr;
  TSourceToken* ByToken = nullptr;
  TSourceToken* RangeToken = nullptr;
  TSourceToken* HashToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  TLz_List* Columns = nullptr;  ///< of TLz_Attr
  TSourceToken* RightParen = nullptr;
  TSourceToken* LeftParen2 = nullptr;
  _TOracleIndex_partitioning_clause* RangePartition = nullptr;
  TSourceToken* RightParen2 = nullptr;
  _TOracleIndividual_hash_partitions* IndividualHashPartitions = nullptr;
  _TOracleHash_partitions_by_quantity* HashPartitionsByQuantity = nullptr;
};

}  // namespace vorantis
