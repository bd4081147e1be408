// Statements that hold no others: assignments, calls, embedded SQL, and what could not be parsed.
#pragma once

#include "dialects/oracle/plsql/elements/node.h"
#include "dialects/oracle/plsql/statements/statement.h"

namespace vorantis {

/// target := value. The ":=" is its own token.
class TLzPlsql_AssignStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 252;
  explicit TLzPlsql_AssignStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_AssignStmt, kNodeType, vendor, owner) {}

  TLzPlsql_ExprLeftSide* Target = nullptr;
  TLz_Node* Value = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
  const TLz_Node* Subject() const override { return Value; }
};

/// procedure[(arguments)], object.method(arguments); also NULL, and CONTINUE without a condition.
class TLzPlsql_ProcBasicStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 250;
  explicit TLzPlsql_ProcBasicStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_ProcBasicStmt, kNodeType, vendor, owner) {}

  TLz_Node* CallExpr = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

/// NULL, its own token. For callers that build statements: the grammar reads NULL as a TLzPlsql_ProcBasicStmt.
class TLzPlsql_NullStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 286;
  explicit TLzPlsql_NullStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_NullStmt, kNodeType, vendor, owner) {}

 protected:
  void statementParts(Parts& p) override;
};

/// SELECT, INSERT, COMMIT .. with the same model as anywhere else, and with their ";" as TrailingToken. Behind FORALL
/// also an EXECUTE IMMEDIATE.
class TLzPlsql_SqlStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 253;
  explicit TLzPlsql_SqlStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_SqlStmt, kNodeType, vendor, owner) {}

  TCustomSqlStatement* EmbeddedStatement = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

/// PIPE ROW(value). It has the node type of CLOSE: the statement type tells them apart.
class TLzPlsql_PipeRowStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 263;
  explicit TLzPlsql_PipeRowStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_PipeRowStmt, kNodeType, vendor, owner) {}

  TSourceToken* PipeToken = nullptr;
  TSourceToken* RowToken = nullptr;
  TSourceToken* OpenParenToken = nullptr;
  TLz_Node* RowExpr = nullptr;
  TSourceToken* CloseParenToken = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
  const TLz_Node* Subject() const override { return RowExpr; }
};

/// A statement or declaration with a syntax error, up to the ";" behind the error.
class TLzPlsql_DummyStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 249;
  explicit TLzPlsql_DummyStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_DummyStmt, kNodeType, vendor, owner) {}
  /// As it stands in the source.
  std::u16string AsText() override { return SqlText().empty() ? TokenText() : TLzPlsql_Stmt::AsText(); }

  const TSourceTokenList& SkippedTokens() const { return SourceTokens; }

 protected:
  void statementParts(Parts& p) override;
};

}  // namespace vorantis
