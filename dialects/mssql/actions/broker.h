// Actions of conversations, their messages, and waiting for them.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

// --- BEGIN DIALOG: each step adds to what the one before has made ----------------------------------------------------

_TMssqlBeginDialog* MakeDialog(Parser& p, TSourceToken* begin, TSourceToken* word, TSourceToken* conversation,
                               TSourceToken* handle);
// Goes on with the dialog of MakeDialog; initiator is the name behind FROM SERVICE, target the one
// behind TO SERVICE.
_TMssqlBeginDialog* AddServices(_TMssqlBeginDialog* dialog, TSourceToken* from, TSourceToken* fromService,
                                TSourceToken* initiator, TSourceToken* to, TSourceToken* toService,
                                TSourceToken* target);
// An optional step after AddServices, for the second literal in TO SERVICE 'b', 'instance'.
TLz_Node* AddInstance(TLz_Node* dialog, TSourceToken* comma, TSourceToken* instance);
// The last step of a dialog. A null contract means no ON CONTRACT, and options can be left out
// when there is no WITH.
TLz_Node* CloseDialog(TLz_Node* dialog, TLz_DummyNode* contract, TLz_Node* options = nullptr);

/// WITH, and the related conversation when there is one.
_TMssqlBeginDialogWithOption* MakeDialogOptions(Parser& p, TSourceToken* with, TSourceToken* related = nullptr,
                                                TSourceToken* equals = nullptr, TSourceToken* handle = nullptr);
// Each option keeps a comma of its own, since the one that stands first behind WITH has none
// before it.
_TMssqlBeginDialogWithOption* AddLifetime(_TMssqlBeginDialogWithOption* options, TSourceToken* comma,
                                          TSourceToken* word, TSourceToken* equals, TSourceToken* value);
// The value stays a token, ON or OFF, and is not turned into a flag.
_TMssqlBeginDialogWithOption* AddEncryption(_TMssqlBeginDialogWithOption* options, TSourceToken* comma,
                                            TSourceToken* word, TSourceToken* equals, TSourceToken* value);

// --- Messages --------------------------------------------------------------------------------------------------------

_TMssqlSendOnConversation* MakeSend(Parser& p, TSourceToken* send, TSourceToken* on, TSourceToken* conversation,
                                    TSourceToken* handle);
// Completes the node of MakeSend. The last three go together: leave them all out for a message
// without a body.
_TMssqlSendOnConversation* AddMessage(_TMssqlSendOnConversation* send, TSourceToken* message, TSourceToken* word,
                                      TSourceToken* type, TSourceToken* open = nullptr, TLz_Node* body = nullptr,
                                      TSourceToken* close = nullptr);
// into may be null; queue has to be a name node, as it is stored as a TLz_Attr.
_TMssqlReceive* MakeReceive(Parser& p, TSourceToken* receive, TLz_Node* top, TLz_List* columns, TSourceToken* from,
                            TLz_Node* queue, TLz_DummyNode* into, TLz_DummyNode* where);

// DELAY waits for a span of time, as in '00:00:05'.
_TMssqlWaitfor* MakeWaitforDelay(Parser& p, TSourceToken* waitfor, TSourceToken* delay, TSourceToken* value);
// TIME waits until a time of day, as in '22:00'.
_TMssqlWaitfor* MakeWaitforTime(Parser& p, TSourceToken* waitfor, TSourceToken* time, TSourceToken* value);
// receive has to be a node of MakeReceive. The last three go together and are left out when no
// timeout is written.
_TMssqlWaitfor* MakeWaitforReceive(Parser& p, TSourceToken* waitfor, TSourceToken* open, TLz_Node* receive,
                                   TSourceToken* close, TSourceToken* comma = nullptr, TSourceToken* timeout = nullptr,
                                   TSourceToken* value = nullptr);

}  // namespace vorantis::mssql
