// Text with the blanks of the source.
#pragma once

#include <string>

#include "core/node.h"

namespace vorantis {

/// The plain text of a node with the blanks and line breaks of the source; a comment counts as a blank. The words are
/// those of AsText, whatever a caller has changed.
class TLzAsTextVisitor {
 public:
  TLzAsTextVisitor() = default;
  void Execute(TLz_Node& node);

  std::u16string Text;

 protected:
  explicit TLzAsTextVisitor(bool withComments) : withComments_(withComments) {}

 private:
  bool withComments_ = false;
};

/// The same with its comments, up to those on its last line.
class TLzGetTextVisitor final : public TLzAsTextVisitor {
 public:
  TLzGetTextVisitor() : TLzAsTextVisitor(true) {}
  std::u16string GetText(TLz_Node& node) {
    Execute(node);
    return Text;
  }
};

}  // namespace vorantis
