// Elements of procedures and functions, and of their heads.
#pragma once

#include "dialects/common/declarations.h"
#include "dialects/db2/elements/element.h"
#include "nodes/datatypes.h"

namespace vorantis {

class _TDb2ProcedureCompoundStatement;

/// [IN] name type, [name] type [AS LOCATOR]
class TLz_Db2FuncParam : public ModedParameter {
 public:
  static constexpr uint16_t kNodeType = 386;
  explicit TLz_Db2FuncParam(Owner owner = {}) : ModedParameter(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_TypeName* Datatype = nullptr;
  TSourceToken* AsToken = nullptr;
  TSourceToken* LocatorToken = nullptr;
};

/// RETURNS type [CAST FROM type] [AS LOCATOR], RETURNS type AS TEMPLATE, RETURNS ROW (columns), RETURNS TABLE (columns)
class _TDb2FunctionReturns : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 335;
  explicit _TDb2FunctionReturns(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* ReturnsToken = nullptr;
  TLz_TypeName* Datatype = nullptr;
  TSourceToken* CastToken = nullptr;
  TSourceToken* FromToken = nullptr;
  TLz_TypeName* CastFromDatatype = nullptr;
  TSourceToken* AsToken = nullptr;
  TSourceToken* LocatorToken = nullptr;  ///< or TEMPLATE
  TSourceToken* RowToken = nullptr;
  TSourceToken* TableToken = nullptr;
  /// Holders: Token1 the name, Node1 the type, Token2 and Token3 AS LOCATOR. In parentheses (see Enclose).
  TLz_List* Columns = nullptr;

 private:
  void columnParts(Parts& p);
};

/// What an option of a routine is about. Those from roScratchpad to roTemplate are for functions only.
enum TDb2RoutineOption : uint8_t {
  roPredicates,
  roSpecific,
  roResultSets,
  roSqlDataAccess,
  roDeterministic,
  roNullInput,
  roSavepointLevel,
  roLanguage,
  roExternal,
  roFenced,
  roExternalAction,
  roSpecialRegisters,
  roParameterStyle,
  roParameterCcsid,
  roProgramType,
  roDbInfo,
  roStaticDispatch,
  roIsolationLevel,
  roScratchpad,
  roFinalCall,
  roParallel,
  roTransformGroup,
  roCardinality,
  roSource,
  roTemplate,
  roExecutionControl,
  roVariant,
};

/// LANGUAGE SQL, DYNAMIC RESULT SETS 1, SOURCE f (INTEGER), PREDICATES (..)
class _TDb2CreateProcedureOptionItem : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 409;
  explicit _TDb2CreateProcedureOptionItem(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TDb2RoutineOption Kind() const;

  /// A _TDb2PredicateSpecification, or a holder: IntValue1 the kind, the words from Token1 on. Of SOURCE f (types)
  /// Node1 is the name, Node5 the types, Token4 and Token5 their parentheses.
  TLz_Node* OptionNode = nullptr;
};

/// What procedures and functions have in common. CREATE and the word behind it are its own tokens.
class _TDb2Routine : public _TDb2CustomStmt {
 public:
  TSourceToken* LeftParenToken = nullptr;
  TLz_List* Parameters = nullptr;  ///< of TLz_Db2FuncParam; nullptr without any
  TSourceToken* RightParenToken = nullptr;
  TLz_List* Options = nullptr;  ///< of _TDb2CreateProcedureOptionItem; nullptr without any
  int32_t RoutineForm = 0;      ///< with or without a body: each kind of routine has its own numbers

 protected:
  using _TDb2CustomStmt::_TDb2CustomStmt;
};

/// CREATE PROCEDURE name (parameters) [options] [BEGIN .. END]
class _TDb2CreateProcedure : public _TDb2Routine {
 public:
  static constexpr uint16_t kNodeType = 413;
  enum Form { kWithoutBody = 1, kWithBody };
  explicit _TDb2CreateProcedure(Owner owner = {}) : _TDb2Routine(owner, kNodeType) {}

  TLz_Attr* ProcedureName = nullptr;
  _TDb2ProcedureCompoundStatement* Body = nullptr;
};

/// CREATE FUNCTION name (parameters) RETURNS .. options [body]
class _TDb2CreateFunction : public _TDb2Routine {
 public:
  static constexpr uint16_t kNodeType = 414;
  enum Form { kWithBody = 1, kWithoutBody };
  explicit _TDb2CreateFunction(Owner owner = {}) : _TDb2Routine(owner, kNodeType) {}

  TLz_Attr* FunctionName = nullptr;
  _TDb2FunctionReturns* Returns = nullptr;
  TLz_Node* Body = nullptr;  ///< a _TDb2ReturnStmt or a _TDb2DynamicCompoundStatement
};

}  // namespace vorantis
