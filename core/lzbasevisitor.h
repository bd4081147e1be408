// Walking a tree: the visitor sees every token, and enters and leaves every node.
#pragma once

#include <cstdint>

namespace vorantis {

class TLz_Node;
class TSourceToken;

/// Base of visitors.
class TLzVisitorAbs {
 public:
  virtual ~TLzVisitorAbs() = default;
  virtual bool Accepts() const { return true; }
  virtual void Visit(TSourceToken& token) { CurrentObject = &token; }
  virtual void Enter(TLz_Node&) {}
  virtual void Leave(TLz_Node&) {}

  bool Enabled = true;  ///< a node's Iterate does nothing while it is false
  int32_t Depth = 0;    ///< nodes entered and not left
  TSourceToken* CurrentObject = nullptr;
};

/// What a visitor can walk: nodes and tokens. No base class, which would cost each token a pointer.
template <class T>
concept TLzVisitedAbs = requires(T& visited, TLzVisitorAbs& visitor) {
  visited.Iterate(visitor);
};

}  // namespace vorantis
