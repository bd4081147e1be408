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

 protected:
  void onToken(TSourceToken* token, std::u16string_view word) override;
  void onLiteral(std::u16string_view text) override;
  void openTag(std::u16string_view element) override;
  void closeTag(std::u16string_view element) override;
  bool enter(TLz_Node& node) override;
  void leave(TLz_Node& node) override;

 private:
  void startLine();

  std::u16string out_;
  std::vector<std::u16string> open_;  // elements of the entered nodes
};

}  // namespace vorantis
