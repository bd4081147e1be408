// Triggers.
#pragma once

#include "dialects/oracle/plsql/elements/triggers.h"
#include "dialects/oracle/plsql/statements/block.h"
#include "driver/model/smallstatements.h"

namespace vorantis {

/// CREATE [OR REPLACE] TRIGGER name clause [WHEN (condition)], then a block, a CALL or the body of a compound trigger.
///
/// The table of a simple DML trigger is its one table.
class TLzPlsql_Trigger : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 285;
  explicit TLzPlsql_Trigger(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstplsql_createtrigger, kNodeType, vendor, owner) {}
  std::u16string ObjectName() const override;

  uint8_t TimingKind() const;  ///< TLzTriggerTiming
  /// Of a simple DML trigger.
  TSourceToken* TableNameToken() const;

  TLzCreateOrReplace* CreateClause = nullptr;
  TSourceToken* TriggerToken = nullptr;
  TLz_Attr* TriggerName = nullptr;
  TLzTriggerClause* TriggerClause = nullptr;
  TLz_DummyNode* WhenClause = nullptr;  ///< Token1 WHEN, Token2 "(", Node1 the condition, Token3 ")"
  TLzPlsql_Block* TriggerBody = nullptr;
  TOracleCallSqlStatement* CallStatement = nullptr;  ///< not parsed
  TLzCompoundTriggerBody* CompoundBody = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
  /// Oracle refuses a ";" behind CALL p(1). One that was parsed stays as it is.
  bool HasTerminator() const override { return !CallStatement || CallStatement->GetFirstToken(); }

 private:
  TLz_Attr* TableName() const;
  void DeclareRows();
};

}  // namespace vorantis
