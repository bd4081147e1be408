// The names under which a trigger sees its rows.
#pragma once

#include <tuple>

#include "nodes/dialect/oracleelement.h"

namespace vorantis {

/// REFERENCING OLD [AS] o NEW [AS] n PARENT [AS] p
class TLz_OracleReferencingClause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 318;
  explicit TLz_OracleReferencingClause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(KwReferencing, ReferencingItems); }

  TSourceToken* KwReferencing = nullptr;
  TLz_List* ReferencingItems = nullptr;  ///< holders: Token1 OLD, NEW or PARENT, Token2 AS, Node1 the name
};

}  // namespace vorantis
