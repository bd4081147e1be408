// EXIT, GOTO, RAISE and RETURN. Their keywords are their own tokens.
#pragma once

#include "dialects/oracle/plsql/statements/statement.h"
#include "nodes/names.h"

namespace vorantis {

/// EXIT [label] [WHEN condition]
class TLzPlsql_ExitStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 259;
  explicit TLzPlsql_ExitStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_ExitStmt, kNodeType, vendor, owner) {}

  // nullptr for an EXIT without a label, which leaves the innermost loop.
  TSourceToken* TargetLabelToken = nullptr;
  // The expression behind WHEN; nullptr makes the exit unconditional.
  TLz_Node* Condition = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

/// GOTO label
class TLzPlsql_GotoStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 260;
  explicit TLzPlsql_GotoStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_GotoStmt, kNodeType, vendor, owner) {}

  TSourceToken* TargetLabelToken = nullptr;

 protected:
  // There is no AnalyzeParts beside it: the label is a bare token, so the empty one of the base is
  // enough.
  void statementParts(Parts& p) override;
};

/// RAISE [exception]
class TLzPlsql_RaiseStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 261;
  explicit TLzPlsql_RaiseStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_RaiseStmt, kNodeType, vendor, owner) {}

  // nullptr for a bare RAISE, which is legal only in an exception handler.
  TLz_Attr* ExceptionName = nullptr;

 protected:
  // The name may be qualified, as in pkg.e, so it goes to EnterPackage and not to AnalyzeValue.
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

/// RETURN [value]
class TLzPlsql_ReturnStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 262;
  explicit TLzPlsql_ReturnStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_ReturnStmt, kNodeType, vendor, owner) {}

  // nullptr for a bare RETURN, as in a procedure or a pipelined function.
  TLz_Node* ReturnValue = nullptr;

 protected:
  // Analyses the value under elplsqlReturnStmt instead of the default location, which tells it
  // from other expressions.
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

}  // namespace vorantis
