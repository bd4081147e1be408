// Procedures, functions, and the methods and constructors of object types.
#pragma once

#include "dialects/oracle/plsql/elements/variables.h"
#include "dialects/oracle/plsql/statements/block.h"
#include "nodes/names.h"

namespace vorantis {

/// DETERMINISTIC, PARALLEL_ENABLE, PIPELINED, RESULT_CACHE [RELIES_ON (names)]
class TLzFuncDeclHint : public TLzSimpleNode {
 public:
  static constexpr uint16_t kNodeType = 489;
  explicit TLzFuncDeclHint(Owner owner = {}) : TLzSimpleNode(owner) { NodeType = kNodeType; }
};

/// LANGUAGE JAVA NAME 'method'
class TLzCallSpec : public TLzSimpleNode {
 public:
  static constexpr uint16_t kNodeType = 488;
  explicit TLzCallSpec(Owner owner = {}) : TLzSimpleNode(owner) { NodeType = kNodeType; }
};

/// [MAP | ORDER] [MEMBER | STATIC] PROCEDURE name[(parameters)] [AUTHID word] [hints]
/// [MAP | ORDER] [MEMBER | STATIC] FUNCTION name[(parameters)] RETURN type [hints] [AUTHID word]
/// CONSTRUCTOR FUNCTION name[(parameters)] RETURN SELF AS RESULT
struct SubprogramHeading {
  /// A constructor is none.
  bool IsFunction() const { return ReturnType; }
  /// Of TLzPlsql_ParameterDecl.
  TLz_List* Parameters() const { return ParameterClause ? ParameterClause->List1() : nullptr; }
  TSourceToken* OpenParenToken() const { return ParameterClause ? ParameterClause->NodeToken(0) : nullptr; }
  TSourceToken* CloseParenToken() const { return ParameterClause ? ParameterClause->NodeToken(1) : nullptr; }
  TSourceToken* ConstructorReturnToken() const { return ConstructorToken ? ReturnToken : nullptr; }
  TSourceToken* FunctionToken() const { return IsFunction() || ConstructorToken ? KindToken : nullptr; }
  /// Of a heading that has its name. With the list the parentheses come or go.
  void SetParameters(TLz_List* parameters);
  /// The name denotes a function or a procedure, whichever the heading is by now.
  void SetUnitName(TLz_Attr* name);

  TSourceToken* ConstructorToken = nullptr;
  TSourceToken* MapOrderToken = nullptr;
  TSourceToken* MemberToken = nullptr;  ///< MEMBER, STATIC
  TSourceToken* KindToken = nullptr;    ///< PROCEDURE, FUNCTION
  TLz_Attr* UnitName = nullptr;
  TLz_DummyNode* ParameterClause = nullptr;
  TSourceToken* ReturnToken = nullptr;
  TLz_TypeName* ReturnType = nullptr;
  TSourceToken* SelfToken = nullptr;
  TSourceToken* AsToken = nullptr;
  TSourceToken* ResultToken = nullptr;
  TLz_List* Hints = nullptr;              ///< of TLzFuncDeclHint
  TLz_DummyNode* AuthidClause = nullptr;  ///< Token1 AUTHID, Token2 the word

 protected:
  /// All that stands before the parameters.
  void nameParts(Parts& p);
  /// All that stands behind them.
  void tailParts(Parts& p, bool returnStartsLine);
  /// All of a heading that no body follows.
  void specificationParts(Parts& p);
};

/// A heading without a body: in a package, in an object type, or ahead of its body.
class TLzPlsql_ProcedureSpecStmt : public TLzPlsql_Stmt, public SubprogramHeading {
 public:
  static constexpr uint16_t kNodeType = 284;
  explicit TLzPlsql_ProcedureSpecStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_ProcedureSpec, kNodeType, vendor, owner) {}

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

/// In an object type: the heading of a constructor [IS call specification]
class TLzPlsql_ConstructorSpecStmt : public TLzPlsql_Stmt, public SubprogramHeading {
 public:
  static constexpr uint16_t kNodeType = 290;
  explicit TLzPlsql_ConstructorSpecStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_ConstructorSpecStmt, kNodeType, vendor, owner) {}

  TSourceToken* IsToken = nullptr;
  TLzCallSpec* CallSpec = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

/// [CREATE [OR REPLACE]] heading [PIPELINED] IS [declarations] BEGIN statements [EXCEPTION handlers] END [name]
/// CREATE [OR REPLACE] heading [PIPELINED | AGGREGATE] USING type
/// The heading of a constructor IS call specification
class TLzPlsql_SubProgram : public TLzPlsql_StmtWithBody, public SubprogramHeading {
 public:
  static constexpr uint16_t kNodeType = 282;
  explicit TLzPlsql_SubProgram(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_StmtWithBody(sstPlsql_ProcedureDecl, kNodeType, vendor, owner) {}
  std::u16string ObjectName() const override;

  PlsqlStatements Declarations() const { return PlsqlStatements(DeclarationNodes); }
  TSourceToken* UnitEndLabelToken() const { return EndLabelToken; }

  TLzCreateOrReplace* CreateClause = nullptr;
  TSourceToken* PipelinedToken = nullptr;  ///< behind AUTHID or before USING; elsewhere it is a hint
  TSourceToken* AggregateToken = nullptr;
  TSourceToken* UsingToken = nullptr;
  TLz_Attr* ImplementationType = nullptr;
  TSourceToken* IsToken = nullptr;
  TLzCallSpec* CallSpec = nullptr;
  TLz_List* DeclarationNodes = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

}  // namespace vorantis
