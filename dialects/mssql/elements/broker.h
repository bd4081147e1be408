// Elements of conversations, their messages, and waiting for them.
#pragma once

#include "nodes/dialect/mssqlclauses.h"
#include "nodes/tokenspan.h"

namespace vorantis {

class TLzTopClause;

/// WITH [RELATED_CONVERSATION = @h] [, LIFETIME = 60] [, ENCRYPTION = ON]
class _TMssqlBeginDialogWithOption : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 106;
  explicit _TMssqlBeginDialogWithOption(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* WithKeyword = nullptr;
  TSourceToken* RelatedKeyword = nullptr;  ///< or RELATED_CONVERSATION_GROUP
  TSourceToken* RelatedEquals = nullptr;
  TSourceToken* RelatedHandle = nullptr;
  TSourceToken* LifetimeComma = nullptr;
  TSourceToken* LifetimeKeyword = nullptr;
  TSourceToken* LifetimeEquals = nullptr;
  TSourceToken* LifetimeValue = nullptr;
  TSourceToken* EncryptionComma = nullptr;
  TSourceToken* EncryptionKeyword = nullptr;
  TSourceToken* EncryptionEquals = nullptr;
  TSourceToken* EncryptionValue = nullptr;
};

/// BEGIN DIALOG [CONVERSATION] @h FROM SERVICE a TO SERVICE b [, 'instance'] [ON CONTRACT c] [WITH ..]
class _TMssqlBeginDialog : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 105;
  explicit _TMssqlBeginDialog(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* BeginKeyword = nullptr;
  TSourceToken* DialogKeyword = nullptr;
  TSourceToken* ConversationKeyword = nullptr;
  TSourceToken* Handle = nullptr;
  TSourceToken* FromKeyword = nullptr;
  TSourceToken* FromServiceKeyword = nullptr;
  TSourceToken* InitiatorService = nullptr;
  TSourceToken* ToKeyword = nullptr;
  TSourceToken* ToServiceKeyword = nullptr;
  TSourceToken* TargetService = nullptr;
  TSourceToken* Comma = nullptr;
  TSourceToken* BrokerInstance = nullptr;
  TSourceToken* OnKeyword = nullptr;
  TSourceToken* ContractKeyword = nullptr;
  TSourceToken* ContractName = nullptr;
  _TMssqlBeginDialogWithOption* Options = nullptr;
};

/// SEND ON CONVERSATION @h [MESSAGE TYPE t] [(body)]
class _TMssqlSendOnConversation : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 107;
  explicit _TMssqlSendOnConversation(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* SendKeyword = nullptr;
  TSourceToken* OnKeyword = nullptr;
  TSourceToken* ConversationKeyword = nullptr;
  TSourceToken* Handle = nullptr;
  TSourceToken* MessageKeyword = nullptr;
  TSourceToken* TypeKeyword = nullptr;
  TSourceToken* MessageTypeName = nullptr;
  TSourceToken* OpenParen = nullptr;
  TLz_Node* Body = nullptr;
  TSourceToken* CloseParen = nullptr;
};

/// END CONVERSATION @h [WITH CLEANUP], [WITH ERROR = 1 DESCRIPTION = 'text']. All of it are its own tokens.
class _TMssqlEndConversation : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 104;
  explicit _TMssqlEndConversation(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* Handle() const { return OwnTokenBehind(*this, u"conversation"); }
  TSourceToken* CleanupKeyword() const { return OwnToken(*this, u"cleanup"); }
  TSourceToken* ErrorValue() const { return OwnToken(*this, u"error", 2); }
  TSourceToken* DescriptionValue() const { return OwnToken(*this, u"description", 2); }
};

/// RECEIVE [TOP (n)] columns FROM queue [INTO @t] [WHERE condition]
class _TMssqlReceive : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 174;
  explicit _TMssqlReceive(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* ReceiveKeyword = nullptr;
  TLzTopClause* TopClause = nullptr;
  TLz_List* Columns = nullptr;  ///< of TLz_ResTarget
  TSourceToken* FromKeyword = nullptr;
  TLz_Attr* QueueName = nullptr;
  TLz_DummyNode* IntoClause = nullptr;   ///< own token INTO
  TLz_List* IntoTargets = nullptr;       ///< expressions
  TLz_DummyNode* WhereClause = nullptr;  ///< own token WHERE
};

/// WAITFOR DELAY '0:01', WAITFOR TIME '12:00', WAITFOR (receive) [, TIMEOUT 1000]
class _TMssqlWaitfor : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 160;
  explicit _TMssqlWaitfor(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* WaitforKeyword = nullptr;
  TSourceToken* DelayKeyword = nullptr;
  TSourceToken* DelayValue = nullptr;
  TSourceToken* TimeKeyword = nullptr;
  TSourceToken* TimeValue = nullptr;
  TSourceToken* OpenParen = nullptr;
  _TMssqlReceive* ReceiveElement = nullptr;
  TSourceToken* CloseParen = nullptr;
  TSourceToken* Comma = nullptr;
  TSourceToken* TimeoutKeyword = nullptr;
  TSourceToken* TimeoutValue = nullptr;
};

}  // namespace vorantis
