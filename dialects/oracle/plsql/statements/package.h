// Packages.
#pragma once

#include "dialects/oracle/plsql/statements/block.h"
#include "nodes/names.h"

namespace vorantis {

/// [CREATE [OR REPLACE]] PACKAGE name [AUTHID word] IS members END [name]
/// [CREATE [OR REPLACE]] PACKAGE BODY name IS [members] [BEGIN statements [EXCEPTION handlers]] END [name]
///
/// PACKAGE and BODY are its own tokens.
class TLzPlsql_Package : public TLzPlsql_StmtWithBody {
 public:
  static constexpr uint16_t kNodeType = 288;
  explicit TLzPlsql_Package(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_StmtWithBody(sstplsql_createpackage, kNodeType, vendor, owner) {}
  std::u16string ObjectName() const override;

  /// The name denotes a package.
  void SetPackageName(TLz_Attr* name);
  PlsqlStatements Declarations() const { return PlsqlStatements(DeclarationNodes); }
  /// What runs when a session first uses the package.
  TlzPlsql_ProcSect* InitBody() const { return Body; }
  TLz_List* InitStatementNodes() const { return StatementNodes(); }

  bool IsBody = false;
  TLzCreateOrReplace* CreateClause = nullptr;
  TLz_Attr* PackageName = nullptr;
  TLz_DummyNode* AuthidClause = nullptr;  ///< Token1 AUTHID, Token2 the word
  TSourceToken* IsToken = nullptr;
  TLz_List* DeclarationNodes = nullptr;  ///< the members

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

}  // namespace vorantis
