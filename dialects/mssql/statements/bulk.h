// Data loaded in bulk, and written into text columns.
#pragma once

#include "dialects/common/elementstatement.h"

namespace vorantis {

/// BULK INSERT t FROM 'file' [WITH (options)]
class TMssqlBulkInsert : public TMssqlElementStatement {
 public:
  explicit TMssqlBulkInsert(TDbVendor vendor, Owner owner = {})
      : TMssqlElementStatement(sstMssqlBulkInsert, 170, vendor, owner) {}

 protected:
  void AnalyzeElement() override;
};

/// WRITETEXT [BULK] t.c @pointer [WITH LOG] data
class TMssqlWriteText : public TMssqlElementStatement {
 public:
  explicit TMssqlWriteText(TDbVendor vendor, Owner owner = {})
      : TMssqlElementStatement(sstMssqlWritetext, 157, vendor, owner) {}

 protected:
  void AnalyzeElement() override;
};

}  // namespace vorantis
