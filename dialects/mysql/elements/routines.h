// Stored routines and triggers, as the grammar builds them.
#pragma once

#include "dialects/common/declarations.h"
#include "dialects/mysql/elements/element.h"
#include "nodes/datatypes.h"

namespace vorantis {

/// [IN | OUT | INOUT] name type
class TLz_MySQLFuncParam : public ModedParameter {
 public:
  static constexpr uint16_t kNodeType = 358;
  explicit TLz_MySQLFuncParam(Owner owner = {}) : ModedParameter(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_TypeName* DataType = nullptr;
};

/// [label:] BEGIN statements END [label]. The routine writes it.
class TLz_MySQLBlock : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 359;
  explicit TLz_MySQLBlock(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  TSourceToken* BeginLabel = nullptr;  ///< with its colon
  TSourceToken* BeginToken = nullptr;
  TLz_List* BodyNodes = nullptr;  ///< each has its ";" as SemicolonToken
  TSourceToken* EndKeywordToken = nullptr;
  TSourceToken* EndLabel = nullptr;
};

/// CREATE .. body, which is one statement or a block.
class _TMySQLStoredProgram : public _TMySQLCustomStmt {
 public:
  TSourceToken* CreateToken = nullptr;
  TLz_Node* BodyNode = nullptr;
  TLz_MySQLBlock* Block = nullptr;

 protected:
  using _TMySQLCustomStmt::_TMySQLCustomStmt;
};

/// What procedures and functions have in common: name (parameters) .. characteristics
class _TMySQLRoutine : public _TMySQLStoredProgram {
 public:
  TLz_Attr* RoutineName = nullptr;
  TSourceToken* LeftParenToken = nullptr;
  TLz_List* Parameters = nullptr;  ///< of TLz_MySQLFuncParam; nullptr without any
  TSourceToken* RightParenToken = nullptr;
  TLz_List* Characteristics = nullptr;  ///< holders with Token1 to Token3: DETERMINISTIC, READS SQL DATA ..

 protected:
  using _TMySQLStoredProgram::_TMySQLStoredProgram;
};

/// CREATE FUNCTION name (parameters) RETURNS type characteristics body
class _TMySQLCreateFunction : public _TMySQLRoutine {
 public:
  static constexpr uint16_t kNodeType = 360;
  explicit _TMySQLCreateFunction(Owner owner = {}) : _TMySQLRoutine(owner, kNodeType) {}

  TSourceToken* FunctionToken = nullptr;
  TSourceToken* ReturnsToken = nullptr;
  TLz_TypeName* ReturnType = nullptr;
};

/// CREATE [ALGORITHM = ..] [DEFINER = ..] PROCEDURE name (parameters) characteristics body
class _TMySQLCreateProcedure : public _TMySQLRoutine {
 public:
  static constexpr uint16_t kNodeType = 361;
  explicit _TMySQLCreateProcedure(Owner owner = {}) : _TMySQLRoutine(owner, kNodeType) {}

  TLz_DummyNode* Algorithm = nullptr;  ///< Token1 to Token3
  TLz_DummyNode* Definer = nullptr;    ///< Token1 to Token5: DEFINER = user @ host
  TSourceToken* ProcedureToken = nullptr;
};

/// CREATE TRIGGER name BEFORE INSERT ON table FOR EACH ROW body
class _TMySQLCreateTrigger : public _TMySQLStoredProgram {
 public:
  static constexpr uint16_t kNodeType = 362;
  explicit _TMySQLCreateTrigger(Owner owner = {}) : _TMySQLStoredProgram(owner, kNodeType) {}

  TSourceToken* TriggerToken = nullptr;
  TLz_Attr* TriggerName = nullptr;
  TSourceToken* TimingToken = nullptr;  ///< BEFORE, AFTER
  TSourceToken* EventToken = nullptr;   ///< INSERT, UPDATE, DELETE
  TSourceToken* OnToken = nullptr;
  TLz_Attr* TableName = nullptr;
  TSourceToken* ForToken = nullptr;
  TSourceToken* EachToken = nullptr;
  TSourceToken* RowToken = nullptr;
};

/// RETURN expression
class _TMySQLReturn : public _TMySQLCustomStmt {
 public:
  static constexpr uint16_t kNodeType = 363;
  explicit _TMySQLReturn(Owner owner = {}) : _TMySQLCustomStmt(owner, kNodeType) {}

  TSourceToken* ReturnToken = nullptr;
  TLz_Node* Expression = nullptr;
};

/// What a DECLARE declares. The values are those of _TMysqlDeclare::DeclareKind.
enum TMySQLDeclareKind : uint8_t { mdkVariables = 1, mdkCondition, mdkCursor, mdkHandler };

/// DECLARE a, b type [DEFAULT value]
/// DECLARE name CONDITION FOR SQLSTATE '45000'
/// DECLARE name CURSOR FOR query
/// DECLARE EXIT HANDLER FOR conditions statement
class _TMysqlDeclare : public _TMySQLCustomStmt {
 public:
  static constexpr uint16_t kNodeType = 364;
  explicit _TMysqlDeclare(Owner owner = {}) : _TMySQLCustomStmt(owner, kNodeType) {}

  uint8_t DeclareKind = 0;  ///< TMySQLDeclareKind; the fields of the other kinds are nullptr
  TSourceToken* DeclareToken = nullptr;
  TSourceToken* ForToken = nullptr;
  TLz_Node* BodyNode = nullptr;  ///< the query of a cursor, the statement of a handler

  TLz_List* VariableNames = nullptr;  ///< tokens
  TLz_TypeName* DataType = nullptr;
  TLz_DummyNode* DefaultClause = nullptr;  ///< Token1 DEFAULT, Node1 the value

  TSourceToken* ConditionName = nullptr;
  TSourceToken* ConditionToken = nullptr;
  TLz_DummyNode* ConditionValue = nullptr;  ///< Token1 to Token3: SQLSTATE [VALUE] '45000', or the number of an error

  TSourceToken* CursorName = nullptr;
  TSourceToken* CursorToken = nullptr;

  TSourceToken* HandlerType = nullptr;  ///< CONTINUE, EXIT
  TSourceToken* HandlerToken = nullptr;
  TLz_List* HandlerConditions = nullptr;  ///< holders like ConditionValue; also a condition's name, NOT FOUND
};

/// SET, SHOW, CALL, and ALTER or DROP of a routine: nobody reads beyond the first words. All are its own tokens.
class _TMysqlSet : public _TMySQLCustomStmt {
 public:
  static constexpr uint16_t kNodeType = 365;
  explicit _TMysqlSet(Owner owner = {}) : _TMySQLCustomStmt(owner, kNodeType) {}
};

}  // namespace vorantis
