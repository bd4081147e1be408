// BEGIN .. END and BEGIN TRY .. END CATCH.
#pragma once

#include "dialects/mssql/bodies.h"

namespace vorantis {

/// BEGIN statements END
class TMssqlBlock : public TCustomSqlStatement {
 public:
  explicit TMssqlBlock(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;
  bool WritesTerminator() const override { return true; }

  _TMssqlBlock* Raw() const { return As<_TMssqlBlock>(RootNode); }
  NestedStatements Statements() const { return NestedStatements(Raw()->Statements); }
};

/// BEGIN TRY statements END TRY BEGIN CATCH statements END CATCH
class TMssqlTryCatch : public TCustomSqlStatement {
 public:
  explicit TMssqlTryCatch(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;
  bool WritesTerminator() const override { return true; }

  _TMssqlTryCatch* Raw() const { return As<_TMssqlTryCatch>(RootNode); }
  NestedStatements TryStatements() const { return NestedStatements(Raw()->TryStatements); }
  NestedStatements CatchStatements() const { return NestedStatements(Raw()->CatchStatements); }
};

}  // namespace vorantis
