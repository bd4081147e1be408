// BEGIN .. END and BEGIN TRY .. END CATCH.
#pragma once

#include "dialects/mssql/statements/bodies.h"
#include "dialects/common/elementstatement.h"

namespace vorantis {

/// BEGIN statements END
class TMssqlBlock : public TMssqlElementStatement {
 public:
  explicit TMssqlBlock(TDbVendor vendor, Owner owner = {})
      : TMssqlElementStatement(sstMssqlBlock, 108, vendor, owner) {}
  void modelParts(Parts& p) override;
  bool WritesTerminator() const override { return true; }

  _TMssqlBlock* Raw() const { return As<_TMssqlBlock>(RootNode); }
  NestedStatements Statements() const { return NestedStatements(Raw()->Statements); }

 protected:
  void AnalyzeElement() override;
};

/// BEGIN TRY statements END TRY BEGIN CATCH statements END CATCH
class TMssqlTryCatch : public TMssqlElementStatement {
 public:
  explicit TMssqlTryCatch(TDbVendor vendor, Owner owner = {})
      : TMssqlElementStatement(sstMssqlTryCatch, 109, vendor, owner) {}
  void modelParts(Parts& p) override;
  bool WritesTerminator() const override { return true; }

  _TMssqlTryCatch* Raw() const { return As<_TMssqlTryCatch>(RootNode); }
  NestedStatements TryStatements() const { return NestedStatements(Raw()->TryStatements); }
  NestedStatements CatchStatements() const { return NestedStatements(Raw()->CatchStatements); }

 protected:
  void AnalyzeElement() override;
};

}  // namespace vorantis
