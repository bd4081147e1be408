// Data loaded in bulk, and written into text columns.
#pragma once

#include "dialects/common/elementstatement.h"
#include "dialects/mssql/elements/elements.h"

namespace vorantis {

/// BULK INSERT t FROM 'file' [WITH (options)]
class TMssqlBulkInsert : public TElementStatement {
 public:
  explicit TMssqlBulkInsert(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlBulkInsert, _TMssqlBulkInsert::kNodeType, vendor, owner) {}

 protected:
  void AnalyzeElement() override;
};

/// WRITETEXT [BULK] t.c @pointer [WITH LOG] data
class TMssqlWriteText : public TElementStatement {
 public:
  explicit TMssqlWriteText(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlWritetext, _TMssqlWriteText::kNodeType, vendor, owner) {}

 protected:
  void AnalyzeElement() override;
};

/// UPDATETEXT t.c @pointer offset length [data], [s.c @pointer]
class TMssqlUpdateText : public TElementStatement {
 public:
  explicit TMssqlUpdateText(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlUpdatetext, _TMssqlUpdateText::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;

 protected:
  void AnalyzeElement() override;
};

}  // namespace vorantis
