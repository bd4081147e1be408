// Expressions: the tree of operators that conditions, select items and values are made of.
#pragma once

#include <functional>
#include <vector>

#include "core/lzbasetype.h"
#include "driver/model/modellist.h"
#include "nodes/holders.h"

namespace vorantis {

/// What only expressions have that somebody has asked for their parts, or given another text.
struct ExpressionExtras;

enum TLzQuantifier : uint8_t { qtNone, qtAny, qtSome, qtAll };

/// A node of an expression tree. A prefix operator has only a right operand, a postfix operator only a left one.
/// The words of an operator like NOT LIKE are the node's own tokens. The items of a list in parentheses stand in a
/// TLz_List as left operand.
class TLzCustomExpression : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 57;
  explicit TLzCustomExpression(Owner owner = {}, TLzOpType opType = Expr_Unknown)
      : TLz_Node(owner, kNodeType), OpType(opType) {}
  void parts(Parts& p) override;
  TLz_Node* leftPart(const Parts& p) const override;
  std::u16string XmlTag() const override;
  /// Plain text until somebody makes its printer.
  std::u16string AsPrettyText() override { return Printer() ? TLz_Node::AsPrettyText() : AsText(); }

  TLzOpType OpType;
  uint8_t Quantifier = qtNone;  ///< TLzQuantifier
  uint8_t OwnerLocation = 0;    ///< TLzOwnerLocation where the expression was analysed
  bool ReparseOnSet = true;     ///< SetAsText parses the text
  TSourceToken* OperatorToken = nullptr;
  TLz_Node* LeftOperand = nullptr;
  TLz_Node* RightOperand = nullptr;

  // Own tokens by their role.
  TSourceToken* QuantifierToken() const { return Quantifier ? NodeToken(0) : nullptr; }
  TSourceToken* LeftParenToken() const { return OpType == Expr_Parenthesis ? NodeToken(0) : nullptr; }
  TSourceToken* RightParenToken() const { return OpType == Expr_Parenthesis ? NodeToken(1) : nullptr; }
  TSourceToken* OperatorToken2() const { return NodeToken(0); }  ///< SETS of GROUPING SETS, VALUE of NEXT VALUE FOR
  TSourceToken* OperatorToken3() const { return NodeToken(1); }  ///< FOR
  void SetQuantifier(uint8_t quantifier, TSourceToken* token = nullptr) {
    Quantifier = quantifier;
    GetNodeTokens().Clear();
    AddNodeToken(token);
  }
  void SetParenTokens(TSourceToken* left, TSourceToken* right) { AddNodeTokens(left, right); }
  void SetOperatorToken2(TSourceToken* token) { AddNodeToken(token); }
  void SetOperatorToken3(TSourceToken* token) { AddNodeToken(token); }
  /// NEXT VALUE FOR has it as right operand.
  TLz_Node* OverClause() const { return OpType == Expr_NextValueFor ? RightOperand : nullptr; }
  void SetOverClause(TLz_Node* clause) { RightOperand = clause; }

  /// a = b and the like, also where the scanner has taken ">=-" or "<>@" for one operator.
  bool IsComparison() const;
  /// AND, OR and XOR, also where MySQL has && and || for them.
  bool JoinsConditions() const;

  /// Binds the names in the expression to the tables of the statement. Always 0.
  virtual int AnalyzeNode(TCustomSqlStatement* statement, TLzOwnerLocation location);

  /// Over the expressions reached through operands, items of lists included; a leaf has none below it. visit answers
  /// false to end the walk.
  using Visit = std::function<bool(TLzCustomExpression& expression, bool isLeaf)>;
  void PreOrderWalk(const Visit& visit);
  void InOrderWalk(const Visit& visit);
  void PostOrderWalk(const Visit& visit);

  /// The names of tables (with aliases) and of columns in the expression, subqueries included.
  void GetDbObjects();
  const std::vector<TSourceToken*>& TableTokens() const;
  const std::vector<TSourceToken*>& FieldTokens() const;

  /// The operands of the AND and OR chain in source order, and the kind between each two.
  void FlattenExpression();
  const std::vector<TLz_Node*>& OperandList() const;
  const std::vector<TLzOpType>& OperatorList() const;
  /// The parts one level below; each gets as TopLevelOperator what joins it to the next.
  void TopLevelExpressions();
  const std::vector<TLz_Node*>& TopLevelList() const;

  /// Replaces the expression by a text. A valid condition is parsed and taken over; any other stays literal text, a
  /// query in parentheses. An operand of blanks is gone, and the AND, OR, XOR, NOT or parentheses around it close up.
  /// Where a condition has to stand, as in ON, IF or an argument, 1 = 1 is left.
  void SetAsText(std::u16string_view text) override;
  std::u16string_view EmptiedText() const override;
  /// False when the text is no condition. What a text has given stays as long as the statement: somebody may know it.
  bool TrySetText(std::u16string_view text);

  /// The statement that has analysed it, which may be a nested one; see ParentStatement.
  TCustomSqlStatement* Statement() const { return statement_; }
  void SetStatement(TCustomSqlStatement* statement);

 private:
  bool ClosesUp() const;
  bool KeepsOperands() const { return !ClosesUp() && OpType != Expr_Assign; }
  bool LosesOperand(TLz_Node* operand) const;
  void operandParts(Parts& p, TLz_Node* operand);
  void leftOperandParts(Parts& p);
  bool negationParts(Parts& p);
  void operatorParts(Parts& p);
  void quantifierParts(Parts& p);
  void assignmentParts(Parts& p);
  void conjunctionParts(Parts& p);
  void parenthesisParts(Parts& p);
  void commaParts(Parts& p);
  const ExpressionExtras& Extras() const;

  TCustomSqlStatement* statement_ = nullptr;
};

/// The node as an expression, nullptr when it is none.
inline TLzCustomExpression* AsExpression(TLz_Node* node) { return AsIf<TLzCustomExpression>(node); }

/// Names the condition of a WHERE or ON clause. Its leading AND and OR stand `outdent` columns further left, and where
/// the options ask for it the comparison operators line up.
void ConditionParts(Parts& p, TLzCustomExpression* condition, int outdent = 0);

/// CASE [operand] WHEN .. THEN .. [ELSE value] END; CASE and END are its own tokens.
class TLzCaseExpression : public TLzCustomExpression {
 public:
  explicit TLzCaseExpression(Owner owner = {}) : TLzCustomExpression(owner, Expr_Case) {}
  void parts(Parts& p) override;
  int AnalyzeNode(TCustomSqlStatement* statement, TLzOwnerLocation location) override;

  TLz_Node* CaseOperand = nullptr;
  TLz_List* WhenList = nullptr;         ///< of TLzCaseWhen
  TLz_DummyNode* ElseClause = nullptr;  ///< Token1 ELSE, Node1 the value
};

/// WHEN condition THEN result; both words are its own tokens.
class TLzCaseWhen : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 37;
  explicit TLzCaseWhen(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* ConditionExpr = nullptr;
  TLz_Node* ResultExpr = nullptr;
  bool ComparesValue = false;  ///< behind CASE value: what stands as the condition is none
};

/// object.method(..).method(..).attribute
class TLzObjectAccess : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 38;
  explicit TLzObjectAccess(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* ObjectExpr = nullptr;
  TLz_List* Methods = nullptr;      ///< calls, each with its dot as separator
  TLz_List* MemberCalls = nullptr;  ///< expressions, likewise
  TLz_Node* MemberAttr = nullptr;
};

/// name(index)[(index)][.member]
class TLzArrayAccess : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 39;
  explicit TLzArrayAccess(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* ArrayName = nullptr;
  TLz_Node* FirstIndex = nullptr;
  TLz_Node* SecondIndex = nullptr;
  TSourceToken* DotToken = nullptr;
  TLz_Node* MemberName = nullptr;  ///< a TLz_Attr
};

}  // namespace vorantis
