// The base of Oracle's clauses.
#pragma once

#include "core/node.h"

namespace vorantis {

/// A clause that only Oracle has: storage, partitions, the state of a constraint, how a materialized view is refreshed.
/// It has a field for each of its words; `Slots()` lists the fields in source order, for the grammar to fill.
class _TOracleElement : public TLz_Node {
 public:
  explicit _TOracleElement(Owner owner = {}, uint16_t nodeType = kNoNodeType) : TLz_Node(owner, nodeType) {}
  /// Enters what the clause names into the model of its statement: 0 or -1. Most clauses name nothing.
  virtual int AnalyzeNode(TCustomSqlStatement* /*statement*/) { return 0; }
};

}  // namespace vorantis
