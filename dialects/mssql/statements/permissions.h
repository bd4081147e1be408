// Who may do what, and as whom a script runs.
#pragma once

#include "dialects/common/elementstatement.h"
#include "dialects/mssql/elements/elements.h"

namespace vorantis {

/// GRANT ALL | permissions [ON object] TO principals [WITH GRANT OPTION] [AS principal]
class TMssqlGrant : public TElementStatement {
 public:
  explicit TMssqlGrant(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlGrant, _TMssqlGrant::kNodeType, vendor, owner) {}

  bool IsAll() const { return Raw().AllKeyword; }
  /// Of _TMssqlPermission; nullptr for ALL.
  TLz_List* Permissions() const {
    return Raw().ObjectPermissions ? Raw().ObjectPermissions : Raw().StatementPermissions;
  }
  TLz_Node* Securable() const { return Raw().OnClause ? Raw().OnClause->Node1 : nullptr; }
  TLz_List* Columns() const { return Raw().OnClause ? Raw().OnClause->List1() : nullptr; }
  TLz_List* Principals() const { return Raw().Principals; }  ///< of TLz_Attr
  bool HasGrantOption() const { return Raw().WithGrantOption; }
  TSourceToken* AsPrincipal() const { return Raw().AsClause ? Raw().AsClause->Token2 : nullptr; }

 protected:
  void AnalyzeElement() override;

 private:
  const _TMssqlGrant& Raw() const { return RawOf<_TMssqlGrant>(RootNode); }
};

/// EXECUTE [(strings)] AS USER = 'name' [WITH NO REVERT], [WITH COOKIE INTO @c]
class TMssqlExecuteAs : public TElementStatement {
 public:
  explicit TMssqlExecuteAs(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlExecuteAs, _TMssqlExecuteAs::kNodeType, vendor, owner) {}

  const _TMssqlExecuteAs& Raw() const { return RawOf<_TMssqlExecuteAs>(RootNode); }
};

/// REVERT [WITH COOKIE = @c]
class TMssqlRevert : public TElementStatement {
 public:
  explicit TMssqlRevert(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlRevert, _TMssqlRevert::kNodeType, vendor, owner) {}

  const _TMssqlRevert& Raw() const { return RawOf<_TMssqlRevert>(RootNode); }
};

}  // namespace vorantis
