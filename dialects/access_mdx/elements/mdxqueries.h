// The queries of MDX, and the statements around them.
#pragma once

#include "dialects/access_mdx/elements/mdxexpressions.h"

namespace vorantis {

// --- WITH ------------------------------------------------------------------------------------------------------------

/// The definition of a member or a set.
class _TMdxWithNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 467;
  explicit _TMdxWithNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* MemberToken = nullptr;
  TSourceToken* SetToken = nullptr;
  TSourceToken* AsToken = nullptr;
  _TMdxExpNode* ValueExpr = nullptr;

 protected:
  _TMdxWithNode(Owner owner, uint16_t nodeType) : _TMdxElement(owner, nodeType) {}
};

/// MEMBER name AS value [, property = value, ..]
class _TMdxWithMemberNode : public _TMdxWithNode {
 public:
  static constexpr uint16_t kNodeType = 468;
  explicit _TMdxWithMemberNode(Owner owner = {}) : _TMdxWithNode(owner, kNodeType) {}

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// SET name AS value
class _TMdxWithSetNode : public _TMdxWithNode {
 public:
  static constexpr uint16_t kNodeType = 469;
  explicit _TMdxWithSetNode(Owner owner = {}) : _TMdxWithNode(owner, kNodeType) {}

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// FORMAT_STRING = value, SCOPE_ISOLATION = CUBE
class _TMdxCalcPropNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 470;
  explicit _TMdxCalcPropNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}
};

// --- SELECT ----------------------------------------------------------------------------------------------------------

/// NON EMPTY, or the [DIMENSION] PROPERTIES of an axis.
class _TMdxNonEmptyNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 472;
  explicit _TMdxNonEmptyNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}
};

/// [NON EMPTY] set [DIMENSION PROPERTIES ..] ON COLUMNS
class _TMdxAxisNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 471;
  explicit _TMdxAxisNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  _TMdxExpNode* AxisExpr = nullptr;
  TSourceToken* OnToken = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// WHERE slicer
class _TMdxWhereNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 466;
  explicit _TMdxWhereNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* WhereToken = nullptr;
  _TMdxExpNode* Condition = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// [WITH ..] SELECT axes FROM cube [WHERE ..] [CELL PROPERTIES ..]. Behind a FROM it spans its parentheses, too.
class _TMdxSelectNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 465;
  explicit _TMdxSelectNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* WithToken = nullptr;
  TLz_List* WithList = nullptr;  ///< of _TMdxWithNode
  TSourceToken* SelectToken = nullptr;
  TLz_List* AxisList = nullptr;  ///< of _TMdxAxisNode
  TSourceToken* FromToken = nullptr;
  _TMdxSelectNode* SubSelectNode = nullptr;  ///< in place of the cube
  TSourceToken* WhereToken = nullptr;
  _TMdxWhereNode* WhereNode = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// DRILLTHROUGH [rows] query [RETURN items]
class _TMdxDrillthroughNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 439;
  explicit _TMdxDrillthroughNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* DrillthroughToken = nullptr;
  _TMdxSelectNode* SelectNode = nullptr;
  TSourceToken* ReturnToken = nullptr;
  TLz_List* ReturnList = nullptr;  ///< names and calls

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

// --- Scripts ---------------------------------------------------------------------------------------------------------

/// CALL procedure [(arguments)] [ON set]
class _TMdxCallNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 437;
  explicit _TMdxCallNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}
};

/// CREATE [SESSION | HIDDEN | CALCULATED] MEMBER ..
class _TMdxCreateMemberNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 452;
  explicit _TMdxCreateMemberNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  _TMdxWithMemberNode* MemberDefinition = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// CREATE SUBCUBE name AS query, .. AS NON VISUAL (query)
class _TMdxCreateSubCubeNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 451;
  explicit _TMdxCreateSubCubeNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* CreateToken = nullptr;
  TSourceToken* AsToken = nullptr;
  _TMdxSelectNode* SelectNode = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// SCOPE (subcube, ..); item; .. END SCOPE. Its SemicolonToken is the one behind the subcubes.
class _TMdxScopeNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 438;
  explicit _TMdxScopeNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* ScopeToken = nullptr;
  TLz_List* SubcubeList = nullptr;
  TLz_List* BodyList = nullptr;  ///< expressions, queries and scopes, each of which spans its ";"
  TSourceToken* EndKeywordToken = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

}  // namespace vorantis
