// Actions of branches, loops and cursors.
#pragma once

#include "dialects/common/actions/basics.h"
#include "dialects/mysql/elements/flow.h"

namespace vorantis::mysql {

using namespace actions;

// `elseIfs` is null when there are none. Pass the result to CloseChoice.
_TMySQLIfStmt* MakeIf(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, TLz_List* statements,
                      TLz_List* elseIfs);
// Belongs in the `elseIfs` list of MakeIf, in source order.
_TMySQLElseIf* MakeElseIf(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, TLz_List* statements);
// `operand` is null for CASE WHEN. Pass the finished branches, as each of them is changed here,
// and then call CloseChoice.
_TMysqlCaseStmt* MakeCaseStatement(Parser& p, TSourceToken* word, TLz_Node* operand, TLz_List* branches);
// The branch does not know yet whether its CASE has an operand.
TLz_MySQLCaseWhen* MakeCaseBranch(Parser& p, TSourceToken* when, TLz_Node* condition, TSourceToken* then,
                                  TLz_List* statements);
/// [ELSE statements] END word
_TMySQLChoice* CloseChoice(_TMySQLChoice* choice, TLz_DummyNode* elseClause, TSourceToken* end, TSourceToken* word);

// The three loop makers leave the body empty; CloseLoop has to follow.
_TMySQLLoopStmt* MakeLoop(Parser& p, TSourceToken* word);
_TMySQLWhileStmt* MakeWhile(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* doToken);
_TMySQLRepeatStmt* MakeRepeat(Parser& p, TSourceToken* word, TSourceToken* until, TLz_Node* condition);
/// statements END word
_TMySQLLoop* CloseLoop(_TMySQLLoop* loop, TLz_List* statements, TSourceToken* end, TSourceToken* word);

// `name` is the cursor or the label.
_TMysqlOpenCursor* MakeCursorOrJump(Parser& p, TSourceToken* word, TSourceToken* name);
// `variables` are the targets after INTO, in the order of the columns.
_TMysqlFetchCursor* MakeFetch(Parser& p, TSourceToken* fetch, TSourceToken* next, TSourceToken* from,
                              TSourceToken* cursor, TSourceToken* into, TLz_List* variables);

}  // namespace vorantis::mysql
