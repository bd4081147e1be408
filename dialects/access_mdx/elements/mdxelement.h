// The base of what the MDX grammar makes.
#pragma once

#include "core/node.h"

namespace vorantis {

namespace mdx {
class SpanLayout;
}

/// A span of the source, with the words and children at which its lines break. It has no text of its own, and a walk
/// finds nothing below it.
class _TMdxElement : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 436;
  explicit _TMdxElement(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) final;

 protected:
  _TMdxElement(Owner owner, uint16_t nodeType) : TLz_Node(owner, nodeType) {}
  /// Says in source order where lines break. All else goes on in its line.
  virtual void layOut(mdx::SpanLayout&) {}
};

// The span of a node begins or ends with a token, or as that of another node does. nullptr leaves it as it is.
void MdxSetStartToken(TLz_Node* node, TSourceToken* token);
void MdxSetEndToken(TLz_Node* node, TSourceToken* token);
void MdxSetStartTokenFromNode(TLz_Node* node, TLz_Node* other);
void MdxSetEndTokenFromNode(TLz_Node* node, TLz_Node* other);

/// The characters of the solid tokens from the first item of a list to its last; 0 when either has no tokens.
int MdxListTextWidth(const TLz_List* list);
/// Whether arguments are short enough to stay in the line of their function.
bool MdxFitsOnOneLine(const TLz_List* list);

}  // namespace vorantis
