// CREATE SESSION CUBE and what it defines.
#pragma once

#include "dialects/access_mdx/elements/mdxelement.h"

namespace vorantis {

/// MEASURE name [HIDDEN] [AS alias]
class _TMdxMeasureNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 444;
  explicit _TMdxMeasureNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* MeasureToken = nullptr;
};

/// (property, ..), NO_PROPERTIES
class _TMdxLevelContentNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 448;
  explicit _TMdxLevelContentNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}
};

/// LEVEL name [GROUPING] [AS alias] [properties]
class _TMdxLevelNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 447;
  explicit _TMdxLevelNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* LevelToken = nullptr;
};

/// MEMBER name, DEFAULT_MEMBER AS value
class _TMdxMemberNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 450;
  explicit _TMdxMemberNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* MemberToken = nullptr;  ///< or DEFAULT_MEMBER
};

/// GROUP name (members and groups)
class _TMdxGroupNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 449;
  explicit _TMdxGroupNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* GroupToken = nullptr;
  TLz_List* MemberList = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// (levels [, groups | members | default member])
class _TMdxDimContentNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 446;
  explicit _TMdxDimContentNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* OpenParenToken = nullptr;
  TLz_List* ItemList = nullptr;
  TSourceToken* CloseParenToken = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// DIMENSION name [NOT_RELATED_TO_FACTS] [HIDDEN] [AS alias] [FROM source] [(levels ..)]
class _TMdxDimensionNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 445;
  explicit _TMdxDimensionNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* DimensionToken = nullptr;
  _TMdxDimContentNode* ContentNode = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// CREATE SESSION CUBE name FROM cubes (measures, dimensions)
class _TMdxCreateSessionCubeNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 443;
  explicit _TMdxCreateSessionCubeNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

  TSourceToken* CreateToken = nullptr;
  TSourceToken* FromToken = nullptr;
  TSourceToken* OpenParenToken = nullptr;
  TLz_List* ContentList = nullptr;  ///< in source order
  TSourceToken* CloseParenToken = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

}  // namespace vorantis
