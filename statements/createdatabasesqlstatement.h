// CREATE DATABASE of MySQL.
#pragma once

#include "driver/sqlstatement.h"
#include "nodes/ddlnodes.h"

namespace vorantis {

/// CREATE DATABASE [IF NOT EXISTS] d [CHARACTER SET c] [COLLATE c]. The grammars of Oracle and DB2 build nothing for
/// theirs, which stays as it is written.
class TCreateDatabaseSqlStatement : public TCustomSqlStatement {
 public:
  explicit TCreateDatabaseSqlStatement(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;
};

}  // namespace vorantis
