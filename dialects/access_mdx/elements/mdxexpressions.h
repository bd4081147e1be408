// The expressions of MDX.
#pragma once

#include "dialects/access_mdx/elements/mdxelement.h"

namespace vorantis {

/// The base of all expressions.
class _TMdxExpNode : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 440;
  explicit _TMdxExpNode(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

 protected:
  _TMdxExpNode(Owner owner, uint16_t nodeType) : _TMdxElement(owner, nodeType) {}
};

// --- Names -----------------------------------------------------------------------------------------------------------

/// What stands between the dots of a name.
class _TIMdxIdentifierSegment : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 455;
  explicit _TIMdxIdentifierSegment(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}

 protected:
  _TIMdxIdentifierSegment(Owner owner, uint16_t nodeType) : _TMdxElement(owner, nodeType) {}
};

/// Sales, [Sales Amount]; also one part of a key.
class _TMdxNameSegment : public _TIMdxIdentifierSegment {
 public:
  static constexpr uint16_t kNodeType = 453;
  explicit _TMdxNameSegment(Owner owner = {}) : _TIMdxIdentifierSegment(owner, kNodeType) {}
};

/// &[2005]&[3]
class _TMdxKeySegment : public _TIMdxIdentifierSegment {
 public:
  static constexpr uint16_t kNodeType = 454;
  explicit _TMdxKeySegment(Owner owner = {}) : _TIMdxIdentifierSegment(owner, kNodeType) {}
};

/// [Date].[Calendar].&[2005].Children
class _TMdxIdentifierNode : public _TMdxExpNode {
 public:
  static constexpr uint16_t kNodeType = 456;
  explicit _TMdxIdentifierNode(Owner owner = {})
      : _TMdxExpNode(owner, kNodeType),
        SegmentList(owner.arena() ? owner.arena()->Make<TLz_List>(owner) : new TLz_List(this)) {}

  TLz_List* const SegmentList;  ///< of _TIMdxIdentifierSegment
};

/// What a property is named by. The values are those of _TMdxPropertyNode::PropertyKind.
enum TMdxPropertyKind : uint8_t { mpkName = 1, mpkBracketedName = 8, mpkKey = 9 };

/// A segment behind a value that is no name: Ancestor(m, 1).Name
class _TMdxPropertyNode : public _TMdxExpNode {
 public:
  static constexpr uint16_t kNodeType = 457;
  explicit _TMdxPropertyNode(Owner owner = {}) : _TMdxExpNode(owner, kNodeType) {}

  uint8_t PropertyKind = 0;  ///< TMdxPropertyKind
};

// --- Constants -------------------------------------------------------------------------------------------------------

class _TMdxConstNode : public _TMdxExpNode {
 public:
  static constexpr uint16_t kNodeType = 473;
  explicit _TMdxConstNode(Owner owner = {}) : _TMdxExpNode(owner, kNodeType) {}

 protected:
  _TMdxConstNode(Owner owner, uint16_t nodeType) : _TMdxExpNode(owner, nodeType) {}
};

class _TMdxIntegerConstNode : public _TMdxConstNode {
 public:
  static constexpr uint16_t kNodeType = 474;
  explicit _TMdxIntegerConstNode(Owner owner = {}) : _TMdxConstNode(owner, kNodeType) {}
};

class _TMdxStringConstNode : public _TMdxConstNode {
 public:
  static constexpr uint16_t kNodeType = 475;
  explicit _TMdxStringConstNode(Owner owner = {}) : _TMdxConstNode(owner, kNodeType) {}
};

class _TMdxFloatConstNode : public _TMdxConstNode {
 public:
  static constexpr uint16_t kNodeType = 476;
  explicit _TMdxFloatConstNode(Owner owner = {}) : _TMdxConstNode(owner, kNodeType) {}
};

// --- Calls, tuples and sets ------------------------------------------------------------------------------------------

/// The values of _TMdxFunctionNode::CallKind.
enum TMdxCallKind : uint8_t {
  mckFunction = 0,  ///< Head(s, 3), and a property by itself: THIS
  mckMethod = 2,    ///< m.Lag(1)
  mckCast = 7,      ///< CAST(a AS type)
};

/// A call. CAST and a property by itself have neither arguments nor parentheses here.
class _TMdxFunctionNode : public _TMdxExpNode {
 public:
  static constexpr uint16_t kNodeType = 442;
  explicit _TMdxFunctionNode(Owner owner = {}) : _TMdxExpNode(owner, kNodeType) {}

  uint8_t CallKind = 0;  ///< TMdxCallKind
  TSourceToken* OpenParenToken = nullptr;
  TLz_List* ArgumentList = nullptr;  ///< nullptr for f()
  TSourceToken* CloseParenToken = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// The argument that is left out in f(a, , c). It has no tokens.
class _TMdxEmptyNode : public _TMdxExpNode {
 public:
  static constexpr uint16_t kNodeType = 464;
  explicit _TMdxEmptyNode(Owner owner = {}) : _TMdxExpNode(owner, kNodeType) {}
};

/// (a, b), and also (a)
class _TMdxTupleNode : public _TMdxExpNode {
 public:
  static constexpr uint16_t kNodeType = 458;
  explicit _TMdxTupleNode(Owner owner = {}) : _TMdxExpNode(owner, kNodeType) {}

  TLz_List* ItemList = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

/// {a, b}
class _TMdxSetNode : public _TMdxExpNode {
 public:
  static constexpr uint16_t kNodeType = 459;
  explicit _TMdxSetNode(Owner owner = {}) : _TMdxExpNode(owner, kNodeType) {}

  TLz_List* ItemList = nullptr;  ///< nullptr for {}

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

// --- Operators and CASE ----------------------------------------------------------------------------------------------

/// a + b, a >= b, a IS b, a AND b, a : b
class _TMdxBinOpNode : public _TMdxExpNode {
 public:
  static constexpr uint16_t kNodeType = 460;
  explicit _TMdxBinOpNode(Owner owner = {}) : _TMdxExpNode(owner, kNodeType) {}
};

/// -a, a IS NULL, a IS EMPTY
class _TMdxUnaryOpNode : public _TMdxExpNode {
 public:
  static constexpr uint16_t kNodeType = 461;
  explicit _TMdxUnaryOpNode(Owner owner = {}) : _TMdxExpNode(owner, kNodeType) {}
};

/// WHEN condition THEN result
class _TMdxWhenNode : public _TMdxExpNode {
 public:
  static constexpr uint16_t kNodeType = 463;
  explicit _TMdxWhenNode(Owner owner = {}) : _TMdxExpNode(owner, kNodeType) {}

  TSourceToken* WhenToken = nullptr;
  _TMdxExpNode* Condition = nullptr;
  TSourceToken* ThenToken = nullptr;
  _TMdxExpNode* ResultExpr = nullptr;
};

/// Stands first in every WhenList.
class _TMdxNull : public _TMdxElement {
 public:
  static constexpr uint16_t kNodeType = 477;
  explicit _TMdxNull(Owner owner = {}) : _TMdxElement(owner, kNodeType) {}
};

/// CASE [operand] WHEN .. [ELSE result] END
class _TMdxCaseNode : public _TMdxExpNode {
 public:
  static constexpr uint16_t kNodeType = 462;
  explicit _TMdxCaseNode(Owner owner = {}) : _TMdxExpNode(owner, kNodeType) {}

  TSourceToken* CaseToken = nullptr;
  _TMdxExpNode* CaseOperand = nullptr;
  TLz_List* WhenList = nullptr;  ///< a _TMdxNull, then _TMdxWhenNode items
  TSourceToken* ElseToken = nullptr;
  _TMdxExpNode* ElseExpr = nullptr;
  TSourceToken* EndKeywordToken = nullptr;

 protected:
  void layOut(mdx::SpanLayout& out) override;
};

}  // namespace vorantis
