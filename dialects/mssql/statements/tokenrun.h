// Statements that are known by their first words only: they stay as they are written.
#pragma once

#include "dialects/common/elementstatement.h"
#include "dialects/mssql/elements/elements.h"

namespace vorantis {

/// A statement kept as the run of its tokens.
class TMssqlTokenRun : public TCustomSqlStatement {
 public:
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;

 protected:
  TMssqlTokenRun(TSqlStatementType type, TDbVendor vendor, Owner owner);
};

/// ALTER LOGIN, CREATE ASSEMBLY, CREATE SCHEMA, KILL ..
class TMssqlStmtStub : public TMssqlTokenRun {
 public:
  explicit TMssqlStmtStub(TDbVendor vendor, Owner owner = {}) : TMssqlTokenRun(sstMssqlStmtStub, vendor, owner) {}
};

/// DROP of an object that has no class of its own: DROP USER u
class TMssqlDropDbObject : public TMssqlTokenRun {
 public:
  explicit TMssqlDropDbObject(TDbVendor vendor, Owner owner = {})
      : TMssqlTokenRun(sstMssqlDropDbObject, vendor, owner) {}
};

/// UPDATE STATISTICS t ..
class TMssqlUpdateStatistics : public TMssqlTokenRun {
 public:
  explicit TMssqlUpdateStatistics(TDbVendor vendor, Owner owner = {})
      : TMssqlTokenRun(sstMssqlUpdateStatistics, vendor, owner) {}
  int Analyze(TCustomSqlStatement* parent) override;
};

/// DBCC, BACKUP, RESTORE, REVOKE, READTEXT .., by the node type of the root.
class TMssqlDummyStmt : public TMssqlTokenRun {
 public:
  explicit TMssqlDummyStmt(TDbVendor vendor, Owner owner = {}) : TMssqlTokenRun(sstMssqlDummyStmt, vendor, owner) {}
  int Analyze(TCustomSqlStatement* parent) override;

 private:
  void AnalyzeRevoked();
};

/// A stretch of a body that no rule accepts, with its comments.
class TMssqlErrorStmt : public TElementStatement {
 public:
  explicit TMssqlErrorStmt(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstErrorStmt, _TMssqlErrorStmt::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;
};

}  // namespace vorantis
