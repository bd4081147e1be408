/*
 * Builds the nodes of MySQL's branches, loops, cursor statements and jumps. Branches and loops
 * take two steps: a Make function stores the opening words and conditions, then CloseChoice or
 * CloseLoop adds what all forms share, up to the END. Cursor statements and jumps are complete
 * after one call.
 */
#include "dialects/mysql/actions/flow.h"

namespace vorantis::mysql {

// --- Branches --------------------------------------------------------------------------------------------------------

_TMySQLIfStmt* MakeIf(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, TLz_List* statements,
                      TLz_List* elseIfs) {
  // ELSE and END IF are not set here; CloseChoice adds them to the same node.
  auto* choice = p.Make<_TMySQLIfStmt>();
  choice->IfToken = word;
  choice->Condition = condition;
  choice->ThenToken = then;
  choice->ThenNodes = statements;
  choice->ElseIfList = elseIfs;
  return choice;
}

_TMySQLElseIf* MakeElseIf(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then,
                          TLz_List* statements) {
  // ELSEIF has no END of its own, so this node is complete and goes into the list that MakeIf
  // receives.
  auto* branch = p.Make<_TMySQLElseIf>();
  branch->ElseIfToken = word;
  branch->Condition = condition;
  branch->ThenToken = then;
  branch->BodyNodes = statements;
  return branch;
}

_TMysqlCaseStmt* MakeCaseStatement(Parser& p, TSourceToken* word, TLz_Node* operand, TLz_List* branches) {
  auto* choice = p.Make<_TMysqlCaseStmt>();
  choice->CaseToken = word;
  choice->CaseOperand = operand;
  // The branches were made before the operand was at hand, so they learn of it here. In CASE x
  // WHEN 1 the condition is a value to compare with x; in CASE WHEN x = 1 the operand is null and
  // the condition is a test in itself.
  for (TLzItem branch : ItemsOf(branches)) branch.as<TLz_MySQLCaseWhen>()->ComparesValue = operand;
  choice->WhenList = branches;
  return choice;
}

TLz_MySQLCaseWhen* MakeCaseBranch(Parser& p, TSourceToken* when, TLz_Node* condition, TSourceToken* then,
                                  TLz_List* statements) {
  // WHEN and THEN are given to MakeElement as the first two tokens; only the condition and the
  // statements have fields to fill here.
  auto* branch = MakeElement<TLz_MySQLCaseWhen>(p, when, then);
  branch->ConditionExpr = condition;
  branch->BodyNodes = statements;
  return branch;
}

// Works on the base type, so IF and CASE share it. `word` is the one after END, and `elseClause`
// is null without an ELSE.
_TMySQLChoice* CloseChoice(_TMySQLChoice* choice, TLz_DummyNode* elseClause, TSourceToken* end, TSourceToken* word) {
  choice->ElseClause = elseClause;
  choice->EndKeywordToken = end;
  choice->ClosingToken = word;
  return choice;
}

// --- Loops -----------------------------------------------------------------------------------------------------------

_TMySQLLoopStmt* MakeLoop(Parser& p, TSourceToken* word) {
  // A plain LOOP has no condition, so its keyword is all there is to store before CloseLoop.
  auto* loop = p.Make<_TMySQLLoopStmt>();
  loop->LoopToken = word;
  return loop;
}

_TMySQLWhileStmt* MakeWhile(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* doToken) {
  auto* loop = p.Make<_TMySQLWhileStmt>();
  loop->WhileToken = word;
  loop->Condition = condition;
  loop->DoToken = doToken;
  return loop;
}

// UNTIL and its condition stand after the body in the source, yet they are stored here, before
// CloseLoop adds the statements.
_TMySQLRepeatStmt* MakeRepeat(Parser& p, TSourceToken* word, TSourceToken* until, TLz_Node* condition) {
  auto* loop = p.Make<_TMySQLRepeatStmt>();
  loop->RepeatToken = word;
  loop->UntilToken = until;
  loop->Condition = condition;
  return loop;
}

// Sets BodyNodes for all three loops; until this has run, a loop node has no statements.
_TMySQLLoop* CloseLoop(_TMySQLLoop* loop, TLz_List* statements, TSourceToken* end, TSourceToken* word) {
  loop->BodyNodes = statements;
  loop->EndKeywordToken = end;
  loop->ClosingToken = word;
  return loop;
}

// --- Cursors and jumps -----------------------------------------------------------------------------------------------

_TMysqlOpenCursor* MakeCursorOrJump(Parser& p, TSourceToken* word, TSourceToken* name) {
  // One node type serves cursor words and jumps alike, so KeywordToken is what tells them apart.
  auto* statement = p.Make<_TMysqlOpenCursor>();
  statement->KeywordToken = word;
  statement->NameToken = name;
  return statement;
}

_TMysqlFetchCursor* MakeFetch(Parser& p, TSourceToken* fetch, TSourceToken* next, TSourceToken* from,
                              TSourceToken* cursor, TSourceToken* into, TLz_List* variables) {
  // NEXT and FROM are optional in MySQL: FETCH c INTO a leaves both tokens null.
  auto* statement = p.Make<_TMysqlFetchCursor>();
  statement->FetchToken = fetch;
  statement->NextKeywordToken = next;
  statement->FromToken = from;
  statement->CursorNameToken = cursor;
  statement->IntoToken = into;
  statement->IntoList = variables;
  return statement;
}

}  // namespace vorantis::mysql
