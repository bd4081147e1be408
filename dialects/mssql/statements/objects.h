// CREATE TYPE and CREATE STATISTICS.
#pragma once

#include "dialects/common/elementstatement.h"
#include "dialects/mssql/elements/elements.h"
#include "driver/model/tables.h"

namespace vorantis {

/// CREATE TYPE t FROM type, EXTERNAL NAME a.b, AS TABLE (elements)
/// The definition of a table type stands in the elements of the target table, which has no name.
class TMssqlCreateType : public TElementStatement {
 public:
  explicit TMssqlCreateType(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlCreateType, _TMssqlCreateType::kNodeType, vendor, owner) {
    TargetTable = &newTable_;
  }
  void modelParts(Parts& p) override;

 protected:
  void AnalyzeElement() override;

 private:
  TLzTable newTable_;  // the target until a parse brings another
};

/// CREATE STATISTICS s ON t (columns) [WHERE condition]
class TMssqlCreateStatistics : public TElementStatement {
 public:
  explicit TMssqlCreateStatistics(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlCreateStatistics, _TMssqlCreatestatistics::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;

 protected:
  void AnalyzeElement() override;
};

}  // namespace vorantis
