// Conversations, their messages, and waiting for them.
#pragma once

#include "dialects/common/elementstatement.h"
#include "dialects/mssql/elements/elements.h"

namespace vorantis {

/// RECEIVE [TOP (n)] columns FROM queue [INTO @t] [WHERE condition]. The fields are its columns; a queue is no table.
class TMssqlReceive : public TElementStatement {
 public:
  explicit TMssqlReceive(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlReceive, _TMssqlReceive::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;

  TLzTopClause* TopClause() const { return Raw().TopClause; }
  TLz_Attr* QueueName() const { return Raw().QueueName; }
  TLz_List* IntoTargets() const { return Raw().IntoTargets; }

 protected:
  void AnalyzeElement() override;

 private:
  const _TMssqlReceive& Raw() const { return RawOf<_TMssqlReceive>(RootNode); }
};

/// WAITFOR DELAY '0:01', WAITFOR TIME '12:00', WAITFOR (receive) [, TIMEOUT 1000]
class TMssqlWaitFor : public TElementStatement {
 public:
  explicit TMssqlWaitFor(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlWaitfor, _TMssqlWaitfor::kNodeType, vendor, owner) {}
  void ReleaseParse() override;
  void modelParts(Parts& p) override;

  TMssqlReceive* Receive = nullptr;
  // As they are written, quotes included.
  std::u16string_view DelayText() const { return TextOfToken(Raw().DelayValue); }
  std::u16string_view TimeText() const { return TextOfToken(Raw().TimeValue); }
  std::u16string_view TimeoutText() const { return TextOfToken(Raw().TimeoutValue); }

 protected:
  void AnalyzeElement() override;

 private:
  const _TMssqlWaitfor& Raw() const { return RawOf<_TMssqlWaitfor>(RootNode); }
};

/// BEGIN DIALOG [CONVERSATION] @h FROM SERVICE a TO SERVICE b ..
class TMssqlBeginDialog : public TElementStatement {
 public:
  explicit TMssqlBeginDialog(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlBeginDialog, _TMssqlBeginDialog::kNodeType, vendor, owner) {}

  const _TMssqlBeginDialog& Raw() const { return RawOf<_TMssqlBeginDialog>(RootNode); }
};

/// SEND ON CONVERSATION @h [MESSAGE TYPE t [(body)]]
class TMssqlSendOnConversation : public TElementStatement {
 public:
  explicit TMssqlSendOnConversation(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlSendOnConversation, _TMssqlSendOnConversation::kNodeType, vendor, owner) {}

  const _TMssqlSendOnConversation& Raw() const { return RawOf<_TMssqlSendOnConversation>(RootNode); }
};

/// END CONVERSATION @h [WITH CLEANUP], [WITH ERROR = 1 DESCRIPTION = 'text']
class TMssqlEndConversation : public TElementStatement {
 public:
  explicit TMssqlEndConversation(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlEndConversation, _TMssqlEndConversation::kNodeType, vendor, owner) {}

  const _TMssqlEndConversation& Raw() const { return RawOf<_TMssqlEndConversation>(RootNode); }
};

}  // namespace vorantis
