// Text from a walk: what a visitor has seen, as the source has it.
#pragma once

#include <string>

#include "core/node.h"

namespace vorantis {

/// The plain text of a node: its tokens with the blanks and line breaks of the source; a comment counts as a blank.
class TLzAsTextVisitor : public TLzVisitorAbs {
 public:
  void Execute(TLz_Node& node);
  void Visit(TSourceToken& token) override;

  std::u16string Text;

 protected:
  virtual void AddComment(const TSourceToken&) { Text += u' '; }

 private:
  const TSourceToken* next_ = nullptr;  // the solid token behind the last one in its list
};

/// The same with its comments.
class TLzGetTextVisitor final : public TLzAsTextVisitor {
 public:
  std::u16string GetText(TLz_Node& node) {
    Execute(node);
    return Text;
  }

 protected:
  void AddComment(const TSourceToken& comment) override { Text += comment.GetText(); }
};

}  // namespace vorantis
