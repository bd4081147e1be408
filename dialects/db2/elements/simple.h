// Elements of statements that hold no body.
#pragma once

#include "dialects/db2/elements/element.h"

namespace vorantis {

/// VALUES .. INTO as an element, which only a caller makes: the grammar reads it as a query.
inline constexpr uint16_t ntDb2ValuesInto = 398;

/// SET a = 1, b = 2; SET INTEGRITY FOR .., of which all behind SET are its own tokens.
class _TDb2SetVariableStatement : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 389;
  enum Kind { kAssignments = 1, kWords };
  explicit _TDb2SetVariableStatement(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  int32_t SetKind = 0;
  TSourceToken* SetToken = nullptr;
  TLz_List* Assignments = nullptr;  ///< expressions
};

/// CALL procedure [(arguments)]
class _TDb2CallStmt : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 390;
  explicit _TDb2CallStmt(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Attr* ProcedureName = nullptr;
  TLz_List* Arguments = nullptr;  ///< expressions; in parentheses (see Enclose)
};

/// SIGNAL SQLSTATE [VALUE] '75001' [SET MESSAGE_TEXT = text], SIGNAL condition [..]; RESIGNAL likewise
class _TDb2SignalStatement : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 388;
  explicit _TDb2SignalStatement(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* Message() const { return MessageClause ? MessageClause->Node1 : nullptr; }

  TSourceToken* SignalToken = nullptr;
  TSourceToken* SqlStateToken = nullptr;
  TSourceToken* ValueToken = nullptr;
  TSourceToken* SqlStateValue = nullptr;  ///< a string, or the variable SQLSTATE
  TSourceToken* ConditionName = nullptr;
  TLz_DummyNode* MessageClause = nullptr;  ///< Token1 to Token3 SET MESSAGE_TEXT =, Node1 the text
};

/// RETURN value, RETURN query
class _TDb2ReturnStmt : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 399;
  explicit _TDb2ReturnStmt(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}

  TLz_Node* ReturnValue = nullptr;  ///< also a query in parentheses
  TLz_Node* ReturnQuery = nullptr;  ///< a raw query
};

/// CONNECT, TERMINATE, EXECUTE, PREPARE, REFRESH TABLE: all of it are its own tokens.
class _TDb2DummyStmt : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 427;
  explicit _TDb2DummyStmt(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;
};

// --- Cursors ---------------------------------------------------------------------------------------------------------

/// What OPEN and FETCH have in common: cursor [USING DESCRIPTOR name]
class _TDb2CursorUse : public _TDb2CustomStmt {
 public:
  TSourceToken* CursorNameToken = nullptr;
  TSourceToken* UsingToken = nullptr;
  TSourceToken* DescriptorToken = nullptr;
  TSourceToken* DescriptorNameToken = nullptr;

 protected:
  using _TDb2CustomStmt::_TDb2CustomStmt;
};

/// OPEN cursor [USING a, b], OPEN cursor USING DESCRIPTOR name
class _TDb2OpenCursorStmt : public _TDb2CursorUse {
 public:
  static constexpr uint16_t kNodeType = 401;
  explicit _TDb2OpenCursorStmt(Owner owner = {}) : _TDb2CursorUse(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* UsingVariables = nullptr;  ///< tokens
};

/// FETCH [FROM] cursor INTO a, b; FETCH [FROM] cursor USING DESCRIPTOR name
class _TDb2FetchCursorStmt : public _TDb2CursorUse {
 public:
  static constexpr uint16_t kNodeType = 402;
  explicit _TDb2FetchCursorStmt(Owner owner = {}) : _TDb2CursorUse(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* IntoToken = nullptr;
  TLz_List* IntoVariables = nullptr;  ///< tokens
};

/// CLOSE cursor [WITH RELEASE]
class _TDb2CloseCursorStmt : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 400;
  explicit _TDb2CloseCursorStmt(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* CursorNameToken = nullptr;
  TSourceToken* WithToken = nullptr;
  TSourceToken* ReleaseToken = nullptr;
};

}  // namespace vorantis
