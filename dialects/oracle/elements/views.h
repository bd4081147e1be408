// The column aliases of a view, with their constraints.
#pragma once

#include <tuple>

#include "nodes/columns.h"
#include "nodes/dialect/oracleelement.h"

namespace vorantis {

/// alias [constraints], or a constraint of the view
class _TOracleViewAliasItem : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 22;
  explicit _TOracleViewAliasItem(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  int AnalyzeNode(TCustomSqlStatement* statement) override;
  auto Slots() { return std::tie(AliasName, InlineConstraints, OutOfLineConstraint); }

  TSourceToken* AliasName = nullptr;
  TLz_List* InlineConstraints = nullptr;  ///< of TLzConstraint
  TLzConstraint* OutOfLineConstraint = nullptr;
};

/// (a, b UNIQUE RELY DISABLE NOVALIDATE, CONSTRAINT pk PRIMARY KEY (a) ..)
class _TOracleViewAliasClause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 23;
  explicit _TOracleViewAliasClause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  int AnalyzeNode(TCustomSqlStatement* statement) override;
  auto Slots() { return std::tie(LeftParen, AliasItems, RightParen); }

  TSourceToken* LeftParen = nullptr;
  TLz_List* AliasItems = nullptr;  ///< of _TOracleViewAliasItem
  TSourceToken* RightParen = nullptr;
};

}  // namespace vorantis
