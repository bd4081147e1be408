// Dynamic SQL.
#pragma once

#include "dialects/oracle/plsql/elements/variables.h"
#include "dialects/oracle/plsql/statements/statement.h"

namespace vorantis {

/// [IN] [OUT] value, behind USING.
class TLzPlsql_BindArgument : public TLzPlsql_Node {
 public:
  explicit TLzPlsql_BindArgument(Owner owner = {}) : TLzPlsql_Node(owner, kNoNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  TLzPlsqlParameterMode Mode() const { return plsql::ModeOf(InToken, OutToken); }

  TSourceToken* InToken = nullptr;
  TSourceToken* OutToken = nullptr;
  TLz_Node* Value = nullptr;
};

/// The IntValue1 of TLzPlsql_ExecImmeStmt::ReturningPart.
enum TLzReturningWord : uint8_t { rwReturn = 1, rwReturning };

/// EXECUTE IMMEDIATE text [[BULK COLLECT] INTO targets] [USING arguments] [RETURNING INTO names]
///
/// The first two words are its own tokens. The text is an expression like any other: nothing in it reaches the model,
/// and only the printer formats the SQL in a text that is one string.
class TLzPlsql_ExecImmeStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 274;
  explicit TLzPlsql_ExecImmeStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_ExecImmeStmt, kNodeType, vendor, owner) {}

  /// Tokens.
  TLz_List* ReturningNames() const { return ReturningPart ? ReturningPart->List1() : nullptr; }

  TLz_Node* DynamicSql = nullptr;
  TSourceToken* BulkToken = nullptr;
  TSourceToken* CollectToken = nullptr;
  TSourceToken* IntoToken = nullptr;
  TLz_List* IntoTargets = nullptr;
  TSourceToken* UsingToken = nullptr;
  TLz_List* UsingArguments = nullptr;      ///< of TLzPlsql_BindArgument
  TLz_DummyNode* ReturningPart = nullptr;  ///< own tokens RETURN or RETURNING, and INTO

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
  const TLz_Node* Subject() const override { return DynamicSql; }
};

}  // namespace vorantis
