// What the printers of all folders are made of.
#pragma once

#include "core/printer.h"
#include "driver/sqlstatement.h"

namespace vorantis {

inline bool IsReadyToPrint(TLz_Node&) { return true; }
/// A statement is parsed first when nobody has done so. One that parses without a model has its tokens: CREATE TABLE t
/// OF u
inline bool IsReadyToPrint(TCustomSqlStatement& statement) {
  if (!statement.HasModel()) statement.DoParse(nullptr, false);
  return statement.HasModel() || statement.SyntaxErrors().size() == 0;
}

/// The printer of one class of nodes and its descendants.
template <class Node, class Base = TCustomPP>
class PrinterOf : public Base {
 public:
  using Base::Base;
  static bool Takes(TLz_Node& node) { return dynamic_cast<Node*>(&node); }

  /// Empty for a statement that does not parse.
  std::u16string PrettyText() override {
    auto* node = dynamic_cast<Node*>(this->GetOwner());
    if (!node) return this->WrongOwner(typeid(Node));
    return IsReadyToPrint(*node) ? this->Print(*node) : std::u16string();
  }
};

/// A printer of the first class that takes the node. The node owns it.
template <class... Printers>
TCustomPP* CreatePrinter(TLz_Node& node) {
  TCustomPP* made = nullptr;
  static_cast<void>(((Printers::Takes(node) && (made = new Printers(&node))) || ...));
  return made;
}

}  // namespace vorantis
