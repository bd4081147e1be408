// PREDICATES: how a condition over a function can use an index.
#pragma once

#include "dialects/db2/elements/element.h"

namespace vorantis {

/// FILTER USING f(x), FILTER USING CASE .. END
class _TDb2DataFilter : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 412;
  explicit _TDb2DataFilter(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* FilterFunction = nullptr;
};

/// WHEN KEY (parameter) USE method (arguments). WHEN, KEY and "(" are its own tokens.
class _TDb2ExploitationRuleItem : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 410;
  explicit _TDb2ExploitationRuleItem(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* KeyParameterName = nullptr;
  TSourceToken* KeyRightParenToken = nullptr;
  TSourceToken* UseToken = nullptr;
  TSourceToken* SearchMethodName = nullptr;
  TLz_List* SearchArguments = nullptr;  ///< tokens; in parentheses (see Enclose)
};

/// SEARCH BY [EXACT] INDEX EXTENSION name rules. The other keywords are its own tokens.
class _TDb2IndexExploitation : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 411;
  explicit _TDb2IndexExploitation(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* ExactToken = nullptr;
  TSourceToken* IndexExtensionName = nullptr;
  TLz_List* ExploitationRules = nullptr;  ///< of _TDb2ExploitationRuleItem
};

/// PREDICATES (WHEN = constant clauses), PREDICATES (WHEN = EXPRESSION AS name clauses)
class _TDb2PredicateSpecification : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 336;
  enum Order { kFilterFirst = 1, kIndexFirst };
  explicit _TDb2PredicateSpecification(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* PredicatesToken = nullptr;
  TSourceToken* OpenParenToken = nullptr;
  TSourceToken* WhenToken = nullptr;
  TSourceToken* OperatorToken = nullptr;
  TLz_Node* Constant = nullptr;
  TSourceToken* ExpressionToken = nullptr;
  TSourceToken* AsToken = nullptr;
  TSourceToken* ExpressionNameToken = nullptr;
  _TDb2DataFilter* DataFilter = nullptr;
  _TDb2IndexExploitation* IndexExploitation = nullptr;
  TSourceToken* CloseParenToken = nullptr;
  int32_t ClauseOrder = kFilterFirst;
};

}  // namespace vorantis
