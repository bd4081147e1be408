// The parse tree as XML.
#pragma once

#include "core/parts.h"

namespace vorantis {

/// An element for each node, holding the elements of its parts, each on a line of its own.
class XmlParts final : public Parts {
 public:
  std::u16string write(TLz_Node& node) {
    node_(node);
    return std::move(out_);
  }
  bool writesXml() const override { return true; }
  Parts& textTag(std::u16string_view element, TLz_Node* node) override;

 protected:
  void onToken(TSourceToken* token, std::u16string_view word) override;
  void onItem(TSourceToken& token) override;
  void onLiteral(std::u16string_view text) override;
  void openTag(std::u16string_view element, XmlContent holds) override;
  void closeTag() override;
  void openList(const TLz_Node& list) override;
  void closeList(const TLz_Node& list) override;
  bool enter(TLz_Node& node) override;
  void run(TLz_Node& node) override;
  void leave(TLz_Node& node) override;

 private:
  struct Element {
    std::u16string name;
    XmlContent holds;
    const TLz_Node* node = nullptr;  // the entered one that it stands for
  };
  void startLine();
  bool wrapsLeftPart(const TLz_Node& node) const { return !node.XmlLeftTag().empty() && node.leftPart(*this); }
  void openElementOf(const TLz_Node& node);

  std::u16string out_;
  std::vector<Element> open_;
  int depth_ = 0;  // entered nodes
};

}  // namespace vorantis
