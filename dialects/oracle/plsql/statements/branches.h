// IF and CASE.
#pragma once

#include "dialects/oracle/plsql/elements/case.h"

namespace vorantis {

/// ELSIF condition THEN statements. Both words are its own tokens.
class TLzPlsql_ElsifStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 267;
  explicit TLzPlsql_ElsifStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_ElsifStmt, kNodeType, vendor, owner) {}

  TLz_List* StatementNodes() const { return StatementNodesOf(Body); }

  TLz_Node* Condition = nullptr;
  TlzPlsql_ProcSect* Body = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

/// IF condition THEN statements [ELSIF ..] [ELSE statements] END IF. The words are its own tokens.
class TLzPlsql_IfStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 268;
  explicit TLzPlsql_IfStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_IfStmt, kNodeType, vendor, owner) {}

  TLz_List* ThenStatementNodes() const { return StatementNodesOf(ThenBody); }
  TLz_List* ElseStatementNodes() const { return StatementNodesOf(ElseBody); }

  TLz_Node* Condition = nullptr;
  TlzPlsql_ProcSect* ThenBody = nullptr;
  TLz_List* ElsifList = nullptr;  ///< of TLzPlsql_ElsifStmt
  TlzPlsql_ProcSect* ElseBody = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

/// CASE .. END CASE [label]. The second CASE is its own token.
class TLzPlsql_CaseStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 271;
  explicit TLzPlsql_CaseStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_CaseStmt, kNodeType, vendor, owner) {}

  TSourceToken* CaseEndLabelToken() const { return EndLabelToken; }

  TLzPlsql_CaseExpr* CaseExpr = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
  const TLz_Node* Subject() const override { return CaseExpr; }
};

}  // namespace vorantis
