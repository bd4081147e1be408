// Elements of CREATE TRIGGER.
#pragma once

#include "dialects/db2/elements/element.h"

namespace vorantis {

/// WHEN (condition). WHEN and "(" are its own tokens.
class _TDb2TriggerWhen : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 425;
  explicit _TDb2TriggerWhen(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* Condition = nullptr;
  TSourceToken* RightParenToken = nullptr;
};

/// [WHEN (condition)] [statement]
class _TDb2TriggerAction : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 426;
  explicit _TDb2TriggerAction(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}

  _TDb2TriggerWhen* TriggerWhen = nullptr;
  TLz_Node* TriggeredStatement = nullptr;
};

/// CREATE TRIGGER name time event ON table [REFERENCING ..] FOR EACH ROW action. CREATE and TRIGGER are its own tokens.
class _TDb2CreateTrigger : public _TDb2CustomStmt {
 public:
  static constexpr uint16_t kNodeType = 415;
  explicit _TDb2CreateTrigger(Owner owner = {}) : _TDb2CustomStmt(owner, kNodeType) {}

  TLz_Attr* TriggerName = nullptr;
  TLz_DummyNode* TriggerTime = nullptr;   ///< from Token1 on: NO CASCADE BEFORE, AFTER, INSTEAD OF
  TLz_DummyNode* TriggerEvent = nullptr;  ///< Token1 INSERT, DELETE or UPDATE; Token2 OF, Node5 its columns
  TSourceToken* OnToken = nullptr;
  TLz_Attr* TableName = nullptr;
  /// Token1 REFERENCING, Node5 holders: Token1 OLD, NEW, OLD_TABLE or NEW_TABLE, Node1 the TLz_AliasClause.
  TLz_DummyNode* Referencing = nullptr;
  TLz_DummyNode* Granularity = nullptr;  ///< from Token1 on: FOR EACH ROW [MODE DB2SQL], FOR EACH STATEMENT
  _TDb2TriggerAction* TriggerAction = nullptr;
};

}  // namespace vorantis
