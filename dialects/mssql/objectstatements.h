// SQL Server: CREATE TYPE, CREATE STATISTICS, UPDATETEXT.
#pragma once

#include "dialects/mssql/elements.h"
#include "driver/sqlstatement.h"

namespace vorantis {

/// CREATE TYPE t FROM type, EXTERNAL NAME a.b, AS TABLE (elements)
/// The definition of a table type stands in the elements of the target table, which has no name.
class TMssqlCreateType : public TCustomSqlStatement {
 public:
  explicit TMssqlCreateType(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;
};

/// CREATE STATISTICS s ON t (columns) [WHERE condition]
class TMssqlCreateStatistics : public TCustomSqlStatement {
 public:
  explicit TMssqlCreateStatistics(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;
};

/// UPDATETEXT t.c @pointer offset length [data], [s.c @pointer]
class TMssqlUpdateText : public TCustomSqlStatement {
 public:
  explicit TMssqlUpdateText(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;
};

}  // namespace vorantis
