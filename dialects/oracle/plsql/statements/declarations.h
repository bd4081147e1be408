// Declarations of variables and their like, and pragmas.
#pragma once

#include "dialects/oracle/plsql/elements/variables.h"
#include "dialects/oracle/plsql/statements/statement.h"

namespace vorantis {

enum TLzPlsqlDeclKind : uint8_t { vdVariable = 1, vdConstant, vdSubtype, vdException = 5, vdExceptionInit };

/// name [CONSTANT] type [NOT NULL] [:= value]
/// name EXCEPTION
/// SUBTYPE name IS type [NOT NULL] [RANGE bounds]
/// PRAGMA EXCEPTION_INIT(name, number)
///
/// The words without a field are its own tokens.
class TLzPlsql_VarDeclStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 248;
  explicit TLzPlsql_VarDeclStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_VarDecl, kNodeType, vendor, owner) {}

  bool StartsWithName() const { return DeclKind != vdSubtype && DeclKind != vdExceptionInit; }
  bool NotNull() const { return NotNullNode; }
  bool GetNotNull() const { return NotNull(); }
  TLz_TypeName* GetDatatype() const { return DatatypeNode; }
  std::u16string GetNameText() const;
  std::u16string GetNameTextWithComments() const;

  uint8_t DeclKind = vdVariable;  ///< TLzPlsqlDeclKind
  TSourceToken* NameToken = nullptr;
  TLz_TypeName* DatatypeNode = nullptr;
  TLz_DummyNode* NotNullNode = nullptr;
  TSourceToken* RangeToken = nullptr;
  TLzPlSql_bounds_clause* RangeExpr = nullptr;
  TLz_Node* DefaultValue = nullptr;  ///< a TLzPlsql_opt_declaration_expr; of the pragma the error number

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

/// PRAGMA AUTONOMOUS_TRANSACTION, PRAGMA SERIALLY_REUSABLE, PRAGMA TIMESTAMP('text'),
/// PRAGMA RESTRICT_REFERENCES([DEFAULT,] names)
///
/// All but the names are its own tokens.
class TLzPlsql_PragmaDeclStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 289;
  explicit TLzPlsql_PragmaDeclStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_PragmaDecl, kNodeType, vendor, owner) {}

  bool LiteralArgument = false;   ///< of TIMESTAMP
  TLz_List* Arguments = nullptr;  ///< tokens

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

}  // namespace vorantis
