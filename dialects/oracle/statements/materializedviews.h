// CREATE MATERIALIZED VIEW, CREATE MATERIALIZED VIEW LOG.
#pragma once

#include "dialects/oracle/elements/materializedviews.h"
#include "dialects/oracle/statements/oraclestatement.h"
#include "driver/model/selectstatement.h"

namespace vorantis {

/// CREATE MATERIALIZED VIEW v [options] AS query. Its tables and columns are those of the query.
class TOracleCreateMaterializedViewStmt : public TCustomOracleSqlStmt {
 public:
  explicit TOracleCreateMaterializedViewStmt(TDbVendor vendor, Owner owner = {})
      : TCustomOracleSqlStmt(sstOracleCreateMaterializedView, _TOracleCreateMaterializedViewStmt::kNodeType, vendor,
                             owner) {}
  void ReleaseParse() override;
  void modelParts(Parts& p) override;

  TSelectSqlStatement* QueryStatement = nullptr;

 protected:
  void AnalyzeElement() override;
};

/// CREATE MATERIALIZED VIEW LOG ON t [options] [WITH ROWID, SEQUENCE (a, b)] [INCLUDING NEW VALUES]
class TOracleCreateMaterializedViewLogStmt : public TCustomOracleSqlStmt {
 public:
  explicit TOracleCreateMaterializedViewLogStmt(TDbVendor vendor, Owner owner = {})
      : TCustomOracleSqlStmt(sstOracleCreateMaterializedViewLog, _TOracleCreateMaterializedViewLogStmt::kNodeType,
                             vendor, owner) {}
};

}  // namespace vorantis
