/*
 * Builds the nodes for branches, loops, FORALL and jumps. IF and the loops are made in two steps:
 * a Make function takes the opening words and the condition or range, then CloseIf or CloseLoop
 * adds the remaining parts and the closing words to the same node. The loop makers all go through
 * MakeLoop, so a single CloseLoop can finish any of them. FORALL takes its range as a separate
 * bounds node, which MakeRange or MakeBoundsOf creates.
 */
#include "dialects/oracle/plsql/actions/flow.h"

namespace vorantis::plsql {

// --- Branches --------------------------------------------------------------------------------------------------------

TLzPlsql_IfStmt* MakeIf(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, TLz_List* statements) {
  auto* statement = p.NewStatement<TLzPlsql_IfStmt>(word, then);
  statement->Condition = condition;
  // Statement lists are wrapped by MakeSection before they are stored, here as in CloseIf,
  // MakeElsif and CloseLoop.
  statement->ThenBody = MakeSection(p, statements);
  return statement;
}

TLz_Node* CloseIf(Parser& p, TLzPlsql_IfStmt* statement, TLz_List* elsifs, TLz_DummyNode* otherwise, TSourceToken* end,
                  TSourceToken* word) {
  statement->ElsifList = elsifs;
  // A null holder means there is no ELSE, and ElseBody is then left untouched.
  if (otherwise) {
    // ELSE has to be added before END and IF below, so that the tokens of the node follow the
    // order of the source.
    statement->AddNodeToken(otherwise->NodeToken(0));
    statement->ElseBody = MakeSection(p, otherwise->List1());
  }
  statement->AddNodeTokens(end, word);
  return statement;
}

// Makes a node of its own for each ELSIF; CloseIf later takes the branches as one list.
TLz_Node* MakeElsif(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, TLz_List* statements) {
  auto* branch = p.NewStatement<TLzPlsql_ElsifStmt>(word, then);
  branch->Condition = condition;
  branch->Body = MakeSection(p, statements);
  return branch;
}

// The CASE is already built as an expression, and this statement only wraps it. The expression
// must therefore be a TLzPlsql_CaseExpr.
TLz_Node* MakeCaseStatement(Parser& p, TLz_Node* expression, TSourceToken* word) {
  auto* statement = p.NewStatement<TLzPlsql_CaseStmt>(word);
  statement->CaseExpr = As<TLzPlsql_CaseExpr>(expression);
  return statement;
}

// --- Loops -----------------------------------------------------------------------------------------------------------

namespace {

// Sets what the loops share. Bounds, query, cursor or condition are added by the caller, the body
// by CloseLoop.
TLzPlsql_LoopStmt* MakeLoop(Parser& p, TLzPlsqlLoopKind kind, TSourceToken* index, Words words) {
  auto* loop = MakeStatement<TLzPlsql_LoopStmt>(p, words);
  loop->LoopKind = kind;
  loop->IndexToken = index;
  return loop;
}

}  // namespace

// A WHILE loop has no index variable, hence the null.
TLz_Node* MakeWhileLoop(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* loop) {
  TLzPlsql_LoopStmt* statement = MakeLoop(p, plkWhile, nullptr, {word, loop});
  statement->Condition = condition;
  return statement;
}

// The caller chooses the kind, since more than one can have bounds. For FOR i IN 1..10 LOOP, index
// is i, lower is 1 and upper is 10.
TLz_Node* MakeRangeLoop(Parser& p, TLzPlsqlLoopKind kind, TSourceToken* index, TLz_Node* lower, TLz_Node* upper,
                        Words words) {
  TLzPlsql_LoopStmt* loop = MakeLoop(p, kind, index, words);
  loop->LowerBound = lower;
  loop->UpperBound = upper;
  return loop;
}

TLz_Node* MakeQueryLoop(Parser& p, TSourceToken* index, TLz_Node* query, Words words) {
  TLzPlsql_LoopStmt* loop = MakeLoop(p, plkQuery, index, words);
  loop->Query = As<TSelectSqlStatement>(query);
  return loop;
}

// For FOR r IN c(5) LOOP, index is r, cursor is c and arguments holds the 5.
TLz_Node* MakeCursorLoop(Parser& p, TLzPlsqlLoopKind kind, TSourceToken* index, TLz_Node* cursor, TLz_List* arguments,
                         Words words) {
  TLzPlsql_LoopStmt* loop = MakeLoop(p, kind, index, words);
  loop->CursorName = As<TLz_Attr>(cursor);
  loop->CursorArguments = arguments;
  return loop;
}

// Accepts the result of any loop maker above, as they all create a TLzPlsql_LoopStmt. The closing
// words are appended, so they come after those the loop was opened with.
TLz_Node* CloseLoop(Parser& p, TLz_Node* loop, TLz_List* statements, TSourceToken* end, TSourceToken* word) {
  As<TLzPlsql_LoopStmt>(loop)->Body = MakeSection(p, statements);
  loop->AddNodeTokens(end, word);
  return loop;
}

// The index variable, SAVE and EXCEPTIONS get fields of their own, while FORALL and IN are handed
// to NewStatement.
TLz_Node* MakeForall(Parser& p, TSourceToken* word, TSourceToken* index, TSourceToken* in, TLz_Node* bounds,
                     TLz_Node* statement, TSourceToken* save, TSourceToken* exceptions) {
  auto* forall = p.NewStatement<TLzPlsql_ForallStmt>(word, in);
  forall->IndexToken = index;
  forall->Bounds = As<TLzPlSql_bounds_clause>(bounds);
  forall->SaveToken = save;
  forall->ExceptionsToken = exceptions;
  // The inner statement goes through Complete before it is stored, as MakeSql does with embedded
  // SQL. The result must be a TLzPlsql_Stmt.
  forall->DmlStatement = As<TLzPlsql_Stmt>(p.Complete(statement));
  return forall;
}

// Bounds of the form 1..n. The dots are kept in DotDotToken, which the other forms leave unset.
TLz_Node* MakeRange(Parser& p, TLz_Node* lower, TSourceToken* dots, TLz_Node* upper) {
  auto* bounds = p.Make<TLzPlSql_bounds_clause>();
  bounds->LowerBound = lower;
  bounds->DotDotToken = dots;
  bounds->UpperBound = upper;
  return bounds;
}

// Bounds of the form INDICES OF c or VALUES OF c. Both words have a parameter, and the one that is
// set tells which form was written.
TLzPlSql_bounds_clause* MakeBoundsOf(Parser& p, TSourceToken* indices, TSourceToken* values, TSourceToken* of,
                                     TSourceToken* collection) {
  auto* bounds = p.Make<TLzPlSql_bounds_clause>();
  bounds->IndicesToken = indices;
  bounds->ValuesToken = values;
  bounds->OfToken = of;
  bounds->CollectionNameToken = collection;
  return bounds;
}

// Narrows INDICES OF c by BETWEEN 1 AND 5. It reuses LowerBound and UpperBound of the plain range,
// so a reader tells the two apart by BetweenToken and DotDotToken, not by the bounds.
TLz_Node* AddBetween(TLzPlSql_bounds_clause* bounds, TSourceToken* between, TLz_Node* lower, TSourceToken* andToken,
                     TLz_Node* upper) {
  bounds->BetweenToken = between;
  bounds->LowerBound = lower;
  bounds->AndToken = andToken;
  bounds->UpperBound = upper;
  return bounds;
}

// --- Jumps -----------------------------------------------------------------------------------------------------------

TLz_Node* MakeExit(Parser& p, TSourceToken* word, TSourceToken* label, TSourceToken* when, TLz_Node* condition) {
  // The label and the condition are independent: EXIT outer WHEN x > 3 has both, a bare EXIT
  // neither.
  auto* statement = p.NewStatement<TLzPlsql_ExitStmt>(word, when);
  statement->TargetLabelToken = label;
  statement->Condition = condition;
  return statement;
}

TLz_Node* MakeGoto(Parser& p, TSourceToken* word, TSourceToken* label) {
  auto* statement = p.NewStatement<TLzPlsql_GotoStmt>(word);
  statement->TargetLabelToken = label;
  return statement;
}

// PL/SQL allows RAISE without a name inside an exception handler, where it raises the current
// exception again.
TLz_Node* MakeRaise(Parser& p, TSourceToken* word, TLz_Node* exception) {
  auto* statement = p.NewStatement<TLzPlsql_RaiseStmt>(word);
  statement->ExceptionName = As<TLz_Attr>(exception);
  return statement;
}

// The value is null for a RETURN that only leaves a procedure.
TLz_Node* MakeReturn(Parser& p, TSourceToken* word, TLz_Node* value) {
  auto* statement = p.NewStatement<TLzPlsql_ReturnStmt>(word);
  statement->ReturnValue = value;
  return statement;
}

}  // namespace vorantis::plsql
