// The base of what the DB2 grammar builds for routines.
#pragma once

#include "nodes/holders.h"
#include "nodes/names.h"

namespace vorantis {

/// A statement of SQL PL, or a part of one. Keywords without a field are its own tokens; the ";" behind a statement is
/// its SemicolonToken. An element that holds statements is a record: the statement over it writes it.
class _TDb2CustomStmt : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 387;
  explicit _TDb2CustomStmt(Owner owner = {}, uint16_t nodeType = kNodeType) : TLz_Node(owner, nodeType) {}

  TSourceToken* BeginLabel = nullptr;  ///< with its colon
  TSourceToken* EndLabel = nullptr;
};

/// The elements behind an ELSE, whose holder may be missing.
inline TLz_List* ElseElementsOf(const TLz_DummyNode* clause) { return clause ? clause->List1() : nullptr; }
inline TSourceToken* ElseTokenOf(const TLz_DummyNode* clause) { return clause ? clause->Token1 : nullptr; }

}  // namespace vorantis
