// Elements of compound statements, branches, loops and jumps. Lists of statements are lists of
// _TDb2SqlProcedureStatement.
#pragma once

#include "dialects/db2/elements/element.h"
#include "driver/model/statementlist.h"

namespace vorantis {

/// A statement of a body. Only a plain SQL statement has its label here: the others keep their own.
class _TDb2SqlProcedureStatement : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 424;
  explicit _TDb2SqlProcedureStatement(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}

  TLz_Node* Statement = nullptr;
};

// --- Compound statements ---------------------------------------------------------------------------------------------

/// [label:] BEGIN [[NOT] ATOMIC] declarations statements END [label]. BEGIN is its own token, and so is the ATOMIC that
/// a function or a trigger always has.
class _TDb2Compound : public _TDb2CustomStmt {
 public:
  TLz_List* Declarations = nullptr;  ///< nullptr without any
  TLz_List* Statements = nullptr;
  TSourceToken* EndKeywordToken = nullptr;

 protected:
  using _TDb2CustomStmt::_TDb2CustomStmt;
};

/// The body of a procedure, or a statement of its own.
class _TDb2ProcedureCompoundStatement : public _TDb2Compound {
 public:
  static constexpr uint16_t kNodeType = 416;
  explicit _TDb2ProcedureCompoundStatement(Owner owner = {}) : _TDb2Compound(owner, kNodeType) {}

  TLz_DummyNode* AtomicOption = nullptr;  ///< from Token1 on: ATOMIC, NOT ATOMIC
};

/// The body of a function or a trigger: always ATOMIC, and its statements stand in the list by themselves.
class _TDb2DynamicCompoundStatement : public _TDb2Compound {
 public:
  static constexpr uint16_t kNodeType = 417;
  explicit _TDb2DynamicCompoundStatement(Owner owner = {}) : _TDb2Compound(owner, kNodeType) {}
};

// --- IF and CASE -----------------------------------------------------------------------------------------------------

/// A word, which is its own token, and then: condition THEN statements
class _TDb2Branch : public _TDb2CustomStmt {
 public:
  static constexpr bool kOwnsMemory = true;
  /// The condition and the statements become those of the IF or CASE.
  void AnalyzeBranch(TCustomSqlStatement& statement);

  TLz_Node* Condition = nullptr;
  TSourceToken* ThenToken = nullptr;
  TLz_List* Elements = nullptr;
  TLzStatementList Statements;  ///< made of them by the analysis

 protected:
  using _TDb2CustomStmt::_TDb2CustomStmt;
};

/// ELSEIF condition THEN statements
class _TDb2ElseIf : public _TDb2Branch {
 public:
  static constexpr uint16_t kNodeType = 395;
  explicit _TDb2ElseIf(Owner owner = {}) : _TDb2Branch(owner, kNodeType) {}
  void parts(Parts& p) override;
};

/// IF condition THEN statements [ELSEIF ..] [ELSE statements] END IF
class _TDb2IfStmt : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 394;
  explicit _TDb2IfStmt(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}

  TSourceToken* IfToken = nullptr;
  TLz_Node* Condition = nullptr;
  TSourceToken* ThenToken = nullptr;
  TLz_List* ThenElements = nullptr;
  TLz_List* ElseIfClauses = nullptr;    ///< of _TDb2ElseIf; nullptr without any
  TLz_DummyNode* ElseClause = nullptr;  ///< Token1 ELSE, Node5 the statements
  TSourceToken* EndKeywordToken = nullptr;
  TSourceToken* ClosingIfToken = nullptr;
};

/// WHEN condition THEN statements; behind CASE operand the condition is a value.
class _TDb2CaseStmtWhenClause : public _TDb2Branch {
 public:
  static constexpr uint16_t kNodeType = 408;
  explicit _TDb2CaseStmtWhenClause(Owner owner = {}) : _TDb2Branch(owner, kNodeType) {}
  void parts(Parts& p) override;

  bool ComparesValue = false;
};

/// The branches of a CASE statement: WHEN .. WHEN .. [ELSE statements]
class _TDb2CaseBranches : public _TDb2CustomStmt {
 public:
  static constexpr bool kOwnsMemory = true;
  void parts(Parts& p) override;
  void AnalyzeBranches(TCustomSqlStatement& statement);

  TLz_List* WhenClauses = nullptr;      ///< of _TDb2CaseStmtWhenClause
  TLz_DummyNode* ElseClause = nullptr;  ///< Token1 ELSE, Node5 the statements
  TLzStatementList ElseStatements;      ///< made of them by the analysis

 protected:
  using _TDb2CustomStmt::_TDb2CustomStmt;
};

class _TDb2SimpleCaseStatementWhenClause : public _TDb2CaseBranches {
 public:
  static constexpr uint16_t kNodeType = 406;
  explicit _TDb2SimpleCaseStatementWhenClause(Owner owner = {}) : _TDb2CaseBranches(owner, kNodeType) {}

  TLz_Node* CaseOperand = nullptr;  ///< the CASE statement writes it
};

class _TDb2SearchedCaseStatementWhenClause : public _TDb2CaseBranches {
 public:
  static constexpr uint16_t kNodeType = 407;
  explicit _TDb2SearchedCaseStatementWhenClause(Owner owner = {}) : _TDb2CaseBranches(owner, kNodeType) {}
};

/// CASE [operand] branches END CASE
class _TDb2CaseStmt : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 405;
  explicit _TDb2CaseStmt(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}

  /// Whichever of the two it has.
  _TDb2CaseBranches* Branches() const;

  TSourceToken* CaseToken = nullptr;
  TLz_Node* CaseOperand = nullptr;
  _TDb2SimpleCaseStatementWhenClause* SimpleCase = nullptr;
  _TDb2SearchedCaseStatementWhenClause* SearchedCase = nullptr;
  TSourceToken* EndKeywordToken = nullptr;
  TSourceToken* ClosingCaseToken = nullptr;
};

// --- Loops and jumps -------------------------------------------------------------------------------------------------

/// [label:] word .. statements .. END word [label]. The first word is its own token.
class _TDb2Loop : public _TDb2CustomStmt {
 public:
  TLz_List* BodyElements = nullptr;
  TSourceToken* EndKeywordToken = nullptr;
  TSourceToken* ClosingToken = nullptr;  ///< behind END

 protected:
  using _TDb2CustomStmt::_TDb2CustomStmt;
};

/// FOR name AS [cursor CURSOR [WITH HOLD] FOR] query DO statements END FOR
class _TDb2ForStmt : public _TDb2Loop {
 public:
  static constexpr uint16_t kNodeType = 391;
  explicit _TDb2ForStmt(Owner owner = {}) : _TDb2Loop(owner, kNodeType) {}

  TSourceToken* LoopNameToken = nullptr;
  TSourceToken* AsToken = nullptr;
  TSourceToken* CursorNameToken = nullptr;
  TSourceToken* CursorToken = nullptr;
  TSourceToken* WithToken = nullptr;
  TSourceToken* HoldToken = nullptr;
  TSourceToken* CursorForToken = nullptr;
  TLz_Node* SelectNode = nullptr;  ///< a raw query
  TSourceToken* DoToken = nullptr;
};

/// WHILE condition DO statements END WHILE
class _TDb2WhileStmt : public _TDb2Loop {
 public:
  static constexpr uint16_t kNodeType = 392;
  explicit _TDb2WhileStmt(Owner owner = {}) : _TDb2Loop(owner, kNodeType) {}

  TLz_Node* Condition = nullptr;
  TSourceToken* DoToken = nullptr;
};

/// REPEAT statements UNTIL condition END REPEAT
class _TDb2RepeatStmt : public _TDb2Loop {
 public:
  static constexpr uint16_t kNodeType = 393;
  explicit _TDb2RepeatStmt(Owner owner = {}) : _TDb2Loop(owner, kNodeType) {}

  TLz_List* BodyNodes() const { return BodyElements; }

  TSourceToken* UntilToken = nullptr;
  TLz_Node* Condition = nullptr;
};

/// LOOP statements END LOOP
class _TDb2LoopStmt : public _TDb2Loop {
 public:
  static constexpr uint16_t kNodeType = 404;
  explicit _TDb2LoopStmt(Owner owner = {}) : _TDb2Loop(owner, kNodeType) {}
};

/// A word, which is its own token, and a label.
class _TDb2Jump : public _TDb2CustomStmt {
 public:
  void parts(Parts& p) override;

  TSourceToken* TargetLabelToken = nullptr;

 protected:
  using _TDb2CustomStmt::_TDb2CustomStmt;
};

class _TDb2IterateStmt : public _TDb2Jump {
 public:
  static constexpr uint16_t kNodeType = 396;
  explicit _TDb2IterateStmt(Owner owner = {}) : _TDb2Jump(owner, kNodeType) {}
};

class _TDb2LeaveStmt : public _TDb2Jump {
 public:
  static constexpr uint16_t kNodeType = 397;
  explicit _TDb2LeaveStmt(Owner owner = {}) : _TDb2Jump(owner, kNodeType) {}
};

class _TDb2GotoStmt : public _TDb2Jump {
 public:
  static constexpr uint16_t kNodeType = 403;
  explicit _TDb2GotoStmt(Owner owner = {}) : _TDb2Jump(owner, kNodeType) {}
};

}  // namespace vorantis
