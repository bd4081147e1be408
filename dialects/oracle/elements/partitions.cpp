#include "dialects/oracle/elements/partitions.h"

#include "dialects/oracle/elements/phrases.h"
#include "nodes/phrases.h"

namespace vorantis {

using namespace oracle;

void _TOracleOn_index_subpartition_clause_item::parts(Parts& p) {
  p.kw(SubpartitionToken).kw(SubpartitionName).kw(TablespaceToken).kw(TablespaceName).child(KeyCompression);
}

void _TOracleIndex_subpartition_clause::parts(Parts& p) {
  StackedList(p.child(StoreIn), LeftParen, Subpartitions, RightParen);
}

void _TOracleOn_range_partitioned_table_item::parts(Parts& p) {
  p.kw(PartitionToken).kw(PartitionName);
  LineByLine(p, SegmentAttributes);
  OwnLine(p, Subpartitions);
}

void _TOracleOn_range_partitioned_table::parts(Parts& p) { StackedList(p, LeftParen, Partitions, RightParen); }

void _TOracleOn_hash_partitioned_table::parts(Parts& p) {
  StackedList(p.child(StoreIn), LeftParen, Partitions, RightParen);
}

void _TOracleLocal_partitioned_index::parts(Parts& p) { p.kw(LocalToken).child(RangePartitions).child(HashPartitions); }

void _TOracleIndex_partitioning_clause::parts(Parts& p) {
  p.kw(PartitionToken).kw(PartitionName).kw(ValuesToken).kw(LessToken).kw(ThanToken).list(Bounds);
  OwnLine(p, SegmentAttributes);
}

void _TOracleGlobal_partitioned_index::parts(Parts& p) {
  p.kw(GlobalToken).kw(PartitionToken).kw(ByToken).kw(RangeToken).kw(HashToken).kw(LeftParen).list(Columns);
  p.kw(RightParen).kw(LeftParen2).child(RangePartition).kw(RightParen2).child(IndividualHashPartitions);
  p.child(HashPartitionsByQuantity);
}

}  // namespace vorantis
