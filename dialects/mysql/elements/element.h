// The base of what MySQL's grammar makes for routines and the statements in them.
#pragma once

#include "nodes/holders.h"
#include "nodes/names.h"

namespace vorantis {

/// A record: its statement writes it. One of this class itself is known by its first and last token alone, as COMMIT
/// is.
class _TMySQLCustomStmt : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 374;
  explicit _TMySQLCustomStmt(Owner owner = {}, uint16_t nodeType = kNodeType) : TLz_Node(owner, nodeType) {}
};

}  // namespace vorantis
