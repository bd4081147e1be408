// CREATE TRIGGER and ALTER TRIGGER.
#pragma once

#include "dialects/common/elementstatement.h"
#include "dialects/mssql/elements/elements.h"
#include "dialects/mssql/statements/bodies.h"

namespace vorantis {

enum TMssqlTimingKind : uint8_t { timingFor, timingAfter, timingInsteadOf };

/// CREATE TRIGGER name ON t AFTER INSERT, UPDATE AS statements
/// CREATE TRIGGER name ON DATABASE FOR CREATE_TABLE AS statements
///
/// TargetTable is the table that the trigger watches; INSERTED and DELETED have its columns.
class TMssqlCreateTrigger : public TElementStatement {
 public:
  explicit TMssqlCreateTrigger(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlCreateTrigger, _TMssqlCreatetrigger::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override;

  const _TMssqlCreatetrigger& Raw() const { return RawOf<_TMssqlCreatetrigger>(RootNode); }
  bool IsOnDatabase() const { return Raw().TriggerKind == onDatabase; }
  TLz_Attr* TriggerNameAttr() const { return Raw().TriggerName; }
  TLz_Attr* TableNameAttr() const { return Raw().TableName; }
  TSourceToken* TableNameToken() const { return TableNameAttr() ? TableNameAttr()->GetNameToken() : nullptr; }
  const TLz_List* DmlEventTokens() const { return Raw().DmlEvents; }
  mssql::NestedStatements BodyStatements() const { return mssql::NestedStatements(Raw().Body); }

  uint8_t TimingKind = timingFor;  ///< TMssqlTimingKind

 protected:
  void AnalyzeElement() override;
};

}  // namespace vorantis
