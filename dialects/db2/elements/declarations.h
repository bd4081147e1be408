// Elements of what a compound statement declares. DECLARE is the own token of each.
#pragma once

#include "dialects/db2/elements/element.h"
#include "nodes/datatypes.h"

namespace vorantis {

/// DECLARE a, b type [DEFAULT value]
class _TDb2SqlVariableDeclaration : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 418;
  explicit _TDb2SqlVariableDeclaration(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* VariableNames = nullptr;  ///< tokens
  TLz_TypeName* Datatype = nullptr;
  TLz_DummyNode* DefaultClause = nullptr;  ///< Token1 DEFAULT, Node1 the value
};

/// DECLARE name CONDITION FOR SQLSTATE [VALUE] '23505'
class _TDb2ConditionDeclaration : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 419;
  explicit _TDb2ConditionDeclaration(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* ConditionName = nullptr;
  TSourceToken* ConditionToken = nullptr;
  TSourceToken* ForToken = nullptr;
  TLz_DummyNode* ConditionValue = nullptr;  ///< from Token1 on: what follows FOR, which may be a number alone
};

/// DECLARE SQLSTATE CHAR(5) [DEFAULT value], DECLARE SQLCODE INTEGER [DEFAULT value]
class _TDb2ReturnCodesDeclaration : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 420;
  explicit _TDb2ReturnCodesDeclaration(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* SqlStateToken = nullptr;
  TSourceToken* CharToken = nullptr;
  TSourceToken* LeftParenToken = nullptr;
  TSourceToken* LengthToken = nullptr;
  TSourceToken* RightParenToken = nullptr;
  TSourceToken* SqlCodeToken = nullptr;
  TSourceToken* IntegerToken = nullptr;
  TLz_DummyNode* DefaultClause = nullptr;  ///< Token1 DEFAULT, Node1 the value
};

/// DECLARE a, b STATEMENT
class _TDb2StatementDeclaration : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 421;
  explicit _TDb2StatementDeclaration(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* StatementNames = nullptr;  ///< tokens
  TSourceToken* StatementToken = nullptr;
};

/// DECLARE name CURSOR [WITH HOLD] [WITH RETURN [TO CALLER]] FOR query
class _TDb2DeclareCursorStatement : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 422;
  explicit _TDb2DeclareCursorStatement(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}

  TSourceToken* CursorName = nullptr;
  TSourceToken* CursorToken = nullptr;
  TSourceToken* WithToken = nullptr;
  TSourceToken* HoldToken = nullptr;
  TLz_DummyNode* ReturnOption = nullptr;  ///< from Token1 on: WITH RETURN [TO CALLER], [TO CLIENT]
  TSourceToken* ForToken = nullptr;
  TLz_Node* Query = nullptr;  ///< a raw query
};

/// DECLARE EXIT HANDLER FOR conditions statement. The other three words are its own tokens.
class _TDb2HandlerDeclaration : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 423;
  explicit _TDb2HandlerDeclaration(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}

  TSourceToken* HandlerKindToken = nullptr;   ///< CONTINUE, EXIT, UNDO
  TLz_List* Conditions = nullptr;             ///< holders, from Token1 on: SQLSTATE [VALUE] '23505', or a name
  TLz_DummyNode* GeneralCondition = nullptr;  ///< in their place: SQLEXCEPTION, SQLWARNING, NOT FOUND
  TLz_Node* HandlerStatement = nullptr;       ///< a _TDb2SqlProcedureStatement
};

}  // namespace vorantis
