/*
 * Builds the nodes of BEGIN DIALOG, SEND, RECEIVE and WAITFOR from tokens and nodes that the
 * parser has already read. A dialog grows in steps: MakeDialog allocates it, AddServices and
 * AddInstance fill in the two ends, and CloseDialog adds the contract and the options. The options
 * grow likewise from MakeDialogOptions through AddLifetime and AddEncryption, and a SEND through
 * AddMessage. The adding steps change the node they are given, so the maker has to come first.
 */
#include "dialects/mssql/actions/broker.h"

namespace vorantis::mssql {

// --- BEGIN DIALOG ----------------------------------------------------------------------------------------------------

_TMssqlBeginDialog* MakeDialog(Parser& p, TSourceToken* begin, TSourceToken* word, TSourceToken* conversation,
                               TSourceToken* handle) {
  auto* dialog = p.Make<_TMssqlBeginDialog>();
  dialog->BeginKeyword = begin;
  dialog->DialogKeyword = word;
  dialog->ConversationKeyword = conversation;
  dialog->Handle = handle;
  return dialog;
}

// The word SERVICE stands at both ends, so there is a field for each: in FROM SERVICE a TO SERVICE
// 'b', fromService is the first SERVICE and toService the second.
_TMssqlBeginDialog* AddServices(_TMssqlBeginDialog* dialog, TSourceToken* from, TSourceToken* fromService,
                                TSourceToken* initiator, TSourceToken* to, TSourceToken* toService,
                                TSourceToken* target) {
  dialog->FromKeyword = from;
  dialog->FromServiceKeyword = fromService;
  dialog->InitiatorService = initiator;
  dialog->ToKeyword = to;
  dialog->ToServiceKeyword = toService;
  dialog->TargetService = target;
  return dialog;
}

// The parameter is of the general node type, but it has to be the dialog that the earlier steps
// built.
TLz_Node* AddInstance(TLz_Node* node, TSourceToken* comma, TSourceToken* instance) {
  auto* dialog = As<_TMssqlBeginDialog>(node);
  dialog->Comma = comma;
  dialog->BrokerInstance = instance;
  return dialog;
}

TLz_Node* CloseDialog(TLz_Node* node, TLz_DummyNode* contract, TLz_Node* options) {
  auto* dialog = As<_TMssqlBeginDialog>(node);
  // Without ON CONTRACT there is no node to read from, and the three contract fields stay as they
  // were. Otherwise Token1 to Token3 must hold ON, CONTRACT and the name, in that order.
  if (contract) {
    dialog->OnKeyword = contract->Token1;
    dialog->ContractKeyword = contract->Token2;
    dialog->ContractName = contract->Token3;
  }
  dialog->Options = As<_TMssqlBeginDialogWithOption>(options);
  return Extend(dialog);
}

// When WITH alone is passed, the related fields become null, but the object exists for AddLifetime
// and AddEncryption to fill.
_TMssqlBeginDialogWithOption* MakeDialogOptions(Parser& p, TSourceToken* with, TSourceToken* related,
                                                TSourceToken* equals, TSourceToken* handle) {
  auto* options = p.Make<_TMssqlBeginDialogWithOption>();
  options->WithKeyword = with;
  options->RelatedKeyword = related;
  options->RelatedEquals = equals;
  options->RelatedHandle = handle;
  return options;
}

_TMssqlBeginDialogWithOption* AddLifetime(_TMssqlBeginDialogWithOption* options, TSourceToken* comma,
                                          TSourceToken* word, TSourceToken* equals, TSourceToken* value) {
  options->LifetimeComma = comma;
  options->LifetimeKeyword = word;
  options->LifetimeEquals = equals;
  options->LifetimeValue = value;
  return options;
}

_TMssqlBeginDialogWithOption* AddEncryption(_TMssqlBeginDialogWithOption* options, TSourceToken* comma,
                                            TSourceToken* word, TSourceToken* equals, TSourceToken* value) {
  options->EncryptionComma = comma;
  options->EncryptionKeyword = word;
  options->EncryptionEquals = equals;
  options->EncryptionValue = value;
  return options;
}

// --- Messages --------------------------------------------------------------------------------------------------------

_TMssqlSendOnConversation* MakeSend(Parser& p, TSourceToken* word, TSourceToken* on, TSourceToken* conversation,
                                    TSourceToken* handle) {
  auto* send = p.Make<_TMssqlSendOnConversation>();
  send->SendKeyword = word;
  send->OnKeyword = on;
  send->ConversationKeyword = conversation;
  send->Handle = handle;
  return send;
}

// MESSAGE TYPE is two tokens: message holds the first, word the second, and type is the name
// behind them.
_TMssqlSendOnConversation* AddMessage(_TMssqlSendOnConversation* send, TSourceToken* message, TSourceToken* word,
                                      TSourceToken* type, TSourceToken* open, TLz_Node* body, TSourceToken* close) {
  send->MessageKeyword = message;
  send->TypeKeyword = word;
  send->MessageTypeName = type;
  send->OpenParen = open;
  send->Body = body;
  send->CloseParen = close;
  return send;
}

_TMssqlReceive* MakeReceive(Parser& p, TSourceToken* word, TLz_Node* top, TLz_List* columns, TSourceToken* from,
                            TLz_Node* queue, TLz_DummyNode* into, TLz_DummyNode* where) {
  auto* receive = p.Make<_TMssqlReceive>();
  receive->ReceiveKeyword = word;
  receive->TopClause = As<TLzTopClause>(top);
  receive->Columns = columns;
  receive->FromKeyword = from;
  receive->QueueName = As<TLz_Attr>(queue);
  receive->IntoClause = into;
  // This is the list that the INTO clause itself holds, made reachable from the statement. Without
  // INTO the clause is null and must not be asked for it.
  receive->IntoTargets = into ? into->List1() : nullptr;
  receive->WhereClause = where;
  return receive;
}

// No kind is recorded in the node; the fields that are filled tell the three forms apart. WAITFOR
// DELAY '00:00:05' sets DelayKeyword and DelayValue and leaves the time and receive fields alone.
_TMssqlWaitfor* MakeWaitforDelay(Parser& p, TSourceToken* word, TSourceToken* delay, TSourceToken* value) {
  auto* waitfor = p.Make<_TMssqlWaitfor>();
  waitfor->WaitforKeyword = word;
  waitfor->DelayKeyword = delay;
  waitfor->DelayValue = value;
  return waitfor;
}

_TMssqlWaitfor* MakeWaitforTime(Parser& p, TSourceToken* word, TSourceToken* time, TSourceToken* value) {
  auto* waitfor = p.Make<_TMssqlWaitfor>();
  waitfor->WaitforKeyword = word;
  waitfor->TimeKeyword = time;
  waitfor->TimeValue = value;
  return waitfor;
}

// WAITFOR (RECEIVE ..), TIMEOUT 5000 stores the comma, the word TIMEOUT and 5000; without a
// timeout these three are null.
_TMssqlWaitfor* MakeWaitforReceive(Parser& p, TSourceToken* word, TSourceToken* open, TLz_Node* receive,
                                   TSourceToken* close, TSourceToken* comma, TSourceToken* timeout,
                                   TSourceToken* value) {
  auto* waitfor = p.Make<_TMssqlWaitfor>();
  waitfor->WaitforKeyword = word;
  waitfor->OpenParen = open;
  waitfor->ReceiveElement = As<_TMssqlReceive>(receive);
  waitfor->CloseParen = close;
  waitfor->Comma = comma;
  waitfor->TimeoutKeyword = timeout;
  waitfor->TimeoutValue = value;
  return waitfor;
}

}  // namespace vorantis::mssql
