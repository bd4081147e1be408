// Text from a walk: what a visitor has seen, as the source has it.
#pragma once

#include <string>
#include <vector>

#include "core/node.h"

namespace vorantis {

/// The plain text of a node: its tokens with the blanks and line breaks of the source; a comment counts as a blank.
/// A node for which a caller has set a text gives its AsText.
class TLzAsTextVisitor : public TLzVisitorAbs {
 public:
  void Execute(TLz_Node& node);
  void Visit(TSourceToken& token) override;
  void Enter(TLz_Node& node) override;
  void Leave(TLz_Node& node) override;
  void MeetListText() override;

  std::u16string Text;

 protected:
  virtual std::u16string_view CommentText(const TSourceToken&) const { return u" "; }

 private:
  struct Entered {
    size_t start;            // of its text
    bool isChanged = false;  // a caller has emptied a part or set the text of a list: the node has to write itself
  };
  void Append(std::u16string_view word, bool isNext);

  std::vector<Entered> entered_;        // by depth
  std::u16string gap_;                  // what stands behind the last token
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
  std::u16string_view CommentText(const TSourceToken& comment) const override { return comment.GetText(); }
};

}  // namespace vorantis
