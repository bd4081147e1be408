// CASE: an expression whose branches are values, or the most of a statement, whose branches are statements.
#pragma once

#include "dialects/oracle/plsql/elements/sections.h"
#include "driver/lzexpression.h"

namespace vorantis {

/// WHEN condition THEN value, WHEN condition THEN statements. Both words are its own tokens.
class TLzPlsql_CaseExprWhenClause : public TLzPlsql_Node {
 public:
  static constexpr uint16_t kNodeType = 273;
  explicit TLzPlsql_CaseExprWhenClause(Owner owner = {}) : TLzPlsql_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  TLz_List* StatementNodes() const { return StatementNodesOf(Body); }

  TLz_Node* Condition = nullptr;
  bool ComparesValue = false;  ///< behind CASE selector: the condition is a value
  TLz_Node* ResultValue = nullptr;
  TlzPlsql_ProcSect* Body = nullptr;
};

enum TLzPlsqlElseKind : uint8_t { ekElseStatements = 1, ekElseValue };

/// CASE [selector] WHEN .. [ELSE value or statements] END. CASE and END are its own tokens.
class TLzPlsql_CaseExpr : public TLzCustomExpression {
 public:
  static constexpr uint16_t kNodeType = 272;
  explicit TLzPlsql_CaseExpr(Owner owner = {}) : TLzCustomExpression(owner) { NodeType = kNodeType; }
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return ClassName(); }
  int AnalyzeNode(TCustomSqlStatement* statement, TLzOwnerLocation location) override;
  /// The text stays literal: no other kind of expression can take the place of these parts.
  void SetAsText(std::u16string_view text) override { TLz_Node::SetAsText(text); }

  TLz_List* ElseStatementNodes() const { return StatementNodesOf(ElseBody); }
  /// The ELSE as it is now, to read: Token1 the word, IntValue1 a TLzPlsqlElseKind, Node5 the statements or Node1 the
  /// value. nullptr without one.
  const TLz_DummyNode* ElsePart();

  TLz_Node* Selector = nullptr;
  TLz_List* WhenClauses = nullptr;  ///< of TLzPlsql_CaseExprWhenClause
  TSourceToken* ElseToken = nullptr;
  TLz_Node* ElseValue = nullptr;
  TlzPlsql_ProcSect* ElseBody = nullptr;
};

}  // namespace vorantis
