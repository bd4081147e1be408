#include "dialects/oracle/plsql/actions/statements.h"

namespace vorantis::plsql {

TLz_Node* AddLabel(const TLz_DummyNode* label, TLz_Node* statement) {
  auto* labelled = As<TLzPlsql_Stmt>(statement);
  labelled->LabelStartToken = label->NodeToken(0);
  labelled->LabelToken = label->Token1;
  labelled->LabelEndToken = label->NodeToken(1);
  return labelled;
}

TLz_Node* AddEndLabel(TLz_Node* statement, TSourceToken* name) {
  As<TLzPlsql_Stmt>(statement)->EndLabelToken = name;
  return statement;
}

TLz_Node* MakeAssignment(Parser& p, TLz_Node* target, TSourceToken* assign, TLz_Node* value) {
  auto* statement = p.NewStatement<TLzPlsql_AssignStmt>(assign);
  statement->Target = p.Make<TLzPlsql_ExprLeftSide>();
  statement->Target->TargetExpr = target;
  statement->Value = value;
  return statement;
}

TLz_Node* MakeCallStatement(Parser& p, TLz_Node* call) {
  auto* statement = p.NewStatement<TLzPlsql_ProcBasicStmt>();
  statement->CallExpr = TakeAsWord(p, call, {TC_CONTINUE});
  return statement;
}

TLz_Node* MakeSql(Parser& p, TLz_Node* embedded) {
  auto* statement = p.NewStatement<TLzPlsql_SqlStmt>();
  statement->EmbeddedStatement = As<TCustomSqlStatement>(p.Complete(embedded));
  return statement;
}

TLz_Node* MakePipeRow(Parser& p, TSourceToken* pipe, TSourceToken* row, TSourceToken* open, TLz_Node* value,
                      TSourceToken* close) {
  auto* statement = p.NewStatement<TLzPlsql_PipeRowStmt>();
  statement->PipeToken = pipe;
  statement->RowToken = row;
  statement->OpenParenToken = open;
  statement->RowExpr = value;
  statement->CloseParenToken = close;
  return statement;
}

TLz_DummyNode* MakeInto(Parser& p, TSourceToken* bulk, TSourceToken* collect, TSourceToken* into, TLz_List* targets) {
  TLz_DummyNode* clause = MakeSlots(p, bulk, collect, into);
  clause->Node5 = targets;
  return clause;
}

TLz_Node* MakeBindArgument(Parser& p, TSourceToken* in, TSourceToken* out, TLz_Node* value) {
  auto* argument = p.Make<TLzPlsql_BindArgument>();
  argument->InToken = in;
  argument->OutToken = out;
  argument->Value = value;
  return argument;
}

TLz_Node* MakeExecuteImmediate(Parser& p, TSourceToken* execute, TSourceToken* immediate, TLz_Node* sql,
                               TLz_DummyNode* into, TLz_DummyNode* arguments, TLz_DummyNode* returning) {
  auto* statement = p.NewStatement<TLzPlsql_ExecImmeStmt>(execute, immediate);
  statement->DynamicSql = sql;
  if (into) {
    statement->BulkToken = into->Token1;
    statement->CollectToken = into->Token2;
    statement->IntoToken = into->Token3;
    statement->IntoTargets = into->List1();
  }
  if (arguments) {
    statement->UsingToken = arguments->NodeToken(0);
    statement->UsingArguments = arguments->List1();
  }
  statement->ReturningPart = returning;
  return statement;
}

// --- Branches --------------------------------------------------------------------------------------------------------

TLzPlsql_IfStmt* MakeIf(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, TLz_List* statements) {
  auto* statement = p.NewStatement<TLzPlsql_IfStmt>(word, then);
  statement->Condition = condition;
  statement->ThenBody = MakeSection(p, statements);
  return statement;
}

TLz_Node* CloseIf(Parser& p, TLzPlsql_IfStmt* statement, TLz_List* elsifs, TLz_DummyNode* otherwise, TSourceToken* end,
                  TSourceToken* word) {
  statement->ElsifList = elsifs;
  if (otherwise) {
    statement->AddNodeToken(otherwise->NodeToken(0));
    statement->ElseBody = MakeSection(p, otherwise->List1());
  }
  statement->AddNodeTokens(end, word);
  return statement;
}

TLz_Node* MakeElsif(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, TLz_List* statements) {
  auto* branch = p.NewStatement<TLzPlsql_ElsifStmt>(word, then);
  branch->Condition = condition;
  branch->Body = MakeSection(p, statements);
  return branch;
}

TLz_Node* MakeCaseStatement(Parser& p, TLz_Node* expression, TSourceToken* word) {
  auto* statement = p.NewStatement<TLzPlsql_CaseStmt>(word);
  statement->CaseExpr = As<TLzPlsql_CaseExpr>(expression);
  return statement;
}

// --- Loops -----------------------------------------------------------------------------------------------------------

namespace {

TLzPlsql_LoopStmt* MakeLoop(Parser& p, TLzPlsqlLoopKind kind, TSourceToken* index, Words words) {
  auto* loop = MakeStatement<TLzPlsql_LoopStmt>(p, words);
  loop->LoopKind = kind;
  loop->IndexToken = index;
  return loop;
}

}  // namespace

TLz_Node* MakeWhileLoop(Parser& p, TSourceToken* word, TLz_Node* condition, TSourceToken* loop) {
  TLzPlsql_LoopStmt* statement = MakeLoop(p, plkWhile, nullptr, {word, loop});
  statement->Condition = condition;
  return statement;
}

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

TLz_Node* MakeCursorLoop(Parser& p, TLzPlsqlLoopKind kind, TSourceToken* index, TLz_Node* cursor, TLz_List* arguments,
                         Words words) {
  TLzPlsql_LoopStmt* loop = MakeLoop(p, kind, index, words);
  loop->CursorName = As<TLz_Attr>(cursor);
  loop->CursorArguments = arguments;
  return loop;
}

TLz_Node* CloseLoop(Parser& p, TLz_Node* loop, TLz_List* statements, TSourceToken* end, TSourceToken* word) {
  As<TLzPlsql_LoopStmt>(loop)->Body = MakeSection(p, statements);
  loop->AddNodeTokens(end, word);
  return loop;
}

TLz_Node* MakeForall(Parser& p, TSourceToken* word, TSourceToken* index, TSourceToken* in, TLz_Node* bounds,
                     TLz_Node* statement, TSourceToken* save, TSourceToken* exceptions) {
  auto* forall = p.NewStatement<TLzPlsql_ForallStmt>(word, in);
  forall->IndexToken = index;
  forall->Bounds = As<TLzPlSql_bounds_clause>(bounds);
  forall->SaveToken = save;
  forall->ExceptionsToken = exceptions;
  forall->DmlStatement = As<TLzPlsql_Stmt>(p.Complete(statement));
  return forall;
}

TLz_Node* MakeRange(Parser& p, TLz_Node* lower, TSourceToken* dots, TLz_Node* upper) {
  auto* bounds = p.Make<TLzPlSql_bounds_clause>();
  bounds->LowerBound = lower;
  bounds->DotDotToken = dots;
  bounds->UpperBound = upper;
  return bounds;
}

TLzPlSql_bounds_clause* MakeBoundsOf(Parser& p, TSourceToken* indices, TSourceToken* values, TSourceToken* of,
                                     TSourceToken* collection) {
  auto* bounds = p.Make<TLzPlSql_bounds_clause>();
  bounds->IndicesToken = indices;
  bounds->ValuesToken = values;
  bounds->OfToken = of;
  bounds->CollectionNameToken = collection;
  return bounds;
}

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

TLz_Node* MakeRaise(Parser& p, TSourceToken* word, TLz_Node* exception) {
  auto* statement = p.NewStatement<TLzPlsql_RaiseStmt>(word);
  statement->ExceptionName = As<TLz_Attr>(exception);
  return statement;
}

TLz_Node* MakeReturn(Parser& p, TSourceToken* word, TLz_Node* value) {
  auto* statement = p.NewStatement<TLzPlsql_ReturnStmt>(word);
  statement->ReturnValue = value;
  return statement;
}

// --- Cursors ---------------------------------------------------------------------------------------------------------

TLz_Node* MakeCursor(Parser& p, TSourceToken* word, TSourceToken* name, TLz_DummyNode* parameters) {
  auto* cursor = p.NewStatement<TLzPlsql_CursorDeclStmt>(word);
  cursor->CursorNameToken = name;
  cursor->ParameterClause = parameters;
  return cursor;
}

TLz_Node* MakeRefCursor(Parser& p, TSourceToken* type, TLz_Node* name, TSourceToken* is, TSourceToken* ref,
                        TSourceToken* cursor) {
  auto* declaration = p.NewStatement<TLzPlsql_CursorDeclStmt>(type);
  declaration->RefTypeName = As<TLz_Attr>(name);
  declaration->IsToken = is;
  declaration->RefToken = ref;
  declaration->RefCursorToken = cursor;
  return declaration;
}

TLz_Node* AddCursorType(TLz_Node* cursor, TSourceToken* returnToken, TLz_TypeName* type) {
  As<TLzPlsql_CursorDeclStmt>(cursor)->ReturnToken = returnToken;
  As<TLzPlsql_CursorDeclStmt>(cursor)->ReturnType = type;
  return cursor;
}

TLz_Node* AddCursorQuery(TLz_Node* cursor, TSourceToken* is, TLz_Node* query) {
  As<TLzPlsql_CursorDeclStmt>(cursor)->IsToken = is;
  As<TLzPlsql_CursorDeclStmt>(cursor)->Query = As<TSelectSqlStatement>(query);
  return cursor;
}

TLz_Node* MakeCursorParameter(Parser& p, TSourceToken* name, TSourceToken* in, TLz_TypeName* type,
                              TLz_Node* initializer) {
  auto* parameter = MakeTypedName<TLzPlsql_CursorParamDecl>(p, type, initializer);
  parameter->ParamNameToken = name;
  parameter->InToken = in;
  return parameter;
}

TLz_Node* MakeOpen(Parser& p, TSourceToken* word, TLz_Node* cursor, TSourceToken* open, TLz_List* arguments,
                   TSourceToken* close) {
  auto* statement = p.NewStatement<TLzPlsql_OpenStmt>(word, open, close);
  statement->CursorName = As<TLz_Attr>(cursor);
  statement->Arguments = arguments;
  return statement;
}

TLzPlsql_OpenforStmt* MakeOpenFor(Parser& p, TSourceToken* word, TSourceToken* variable, TSourceToken* forToken,
                                  TLz_Node* query, TLz_Node* text) {
  auto* statement = p.NewStatement<TLzPlsql_OpenforStmt>();
  statement->OpenToken = word;
  statement->CursorVariableToken = variable;
  statement->ForToken = forToken;
  statement->Query = As<TSelectSqlStatement>(query);
  statement->DynamicSql = text;
  return statement;
}

TLz_Node* AddUsing(TLzPlsql_OpenforStmt* statement, TSourceToken* word, TSourceToken* in, TSourceToken* out,
                   TLz_List* arguments) {
  statement->UsingToken = word;
  statement->UsingInToken = in;
  statement->UsingOutToken = out;
  statement->UsingArguments = arguments;
  return statement;
}

TLz_Node* MakeFetch(Parser& p, TSourceToken* word, TLz_Node* cursor, const TLz_DummyNode* into, TSourceToken* limit,
                    TSourceToken* rows) {
  auto* statement = p.NewStatement<TLzPlsql_FetchStmt>(word, into->Token3);
  statement->CursorName = As<TLz_Attr>(cursor);
  statement->BulkToken = into->Token1;
  statement->CollectToken = into->Token2;
  statement->IntoTargets = into->List1();
  statement->LimitToken = limit;
  statement->LimitValueToken = rows;
  return statement;
}

TLz_Node* MakeClose(Parser& p, TSourceToken* word, TLz_Node* cursor) {
  auto* statement = p.NewStatement<TLzPlsql_CloseStmt>(word);
  statement->CursorName = As<TLz_Attr>(cursor);
  return statement;
}

}  // namespace vorantis::plsql
