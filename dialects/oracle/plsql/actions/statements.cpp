/*
 * Builds the nodes for assignments, calls, embedded SQL, PIPE ROW and EXECUTE IMMEDIATE, and puts
 * labels on statements of any kind. Optional clauses arrive as holder nodes whose slots are copied
 * into named fields of the final statement. MakeInto fixes the slot order for INTO, on which
 * MakeExecuteImmediate here and MakeFetch among the cursor actions rely.
 */
#include "dialects/oracle/plsql/actions/statements.h"

namespace vorantis::plsql {

// For <<outer>>, node token 0 is the opening mark, Token1 the name and node token 1 the closing
// mark. The label must not be null.
TLz_Node* AddLabel(const TLz_DummyNode* label, TLz_Node* statement) {
  auto* labelled = As<TLzPlsql_Stmt>(statement);
  labelled->LabelStartToken = label->NodeToken(0);
  labelled->LabelToken = label->Token1;
  labelled->LabelEndToken = label->NodeToken(1);
  return labelled;
}

// Sets the name behind the closing END, independently of AddLabel; the two names are not compared
// here.
TLz_Node* AddEndLabel(TLz_Node* statement, TSourceToken* name) {
  As<TLzPlsql_Stmt>(statement)->EndLabelToken = name;
  return statement;
}

TLz_Node* MakeAssignment(Parser& p, TLz_Node* target, TSourceToken* assign, TLz_Node* value) {
  auto* statement = p.NewStatement<TLzPlsql_AssignStmt>(assign);
  // The target expression gets a TLzPlsql_ExprLeftSide node around it, while the value is stored
  // bare.
  statement->Target = p.Make<TLzPlsql_ExprLeftSide>();
  statement->Target->TargetExpr = target;
  statement->Value = value;
  return statement;
}

TLz_Node* MakeCallStatement(Parser& p, TLz_Node* call) {
  auto* statement = p.NewStatement<TLzPlsql_ProcBasicStmt>();
  // TakeAsWord may give back something other than call, so the code below looks only at the stored
  // result.
  statement->CallExpr = TakeAsWord(p, call, {TC_CONTINUE});
  const TLzCustomExpression* name = AsExpression(statement->CallExpr);
  // In pk.init; there are no parentheses, so the call arrives as a plain attribute. Marking it as
  // a function keeps it from passing for a column. Other shapes keep the kind they came with.
  if (name && name->OpType == Expr_Attr) As<TLz_Attr>(name->LeftOperand)->SetObjectKind(lokFunction);  // pk.init;
  return statement;
}

TLz_Node* MakeSql(Parser& p, TLz_Node* embedded) {
  auto* statement = p.NewStatement<TLzPlsql_SqlStmt>();
  // Complete has to run first; its result is what gets cast and stored.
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

// Slot order is BULK, COLLECT, INTO, then the targets as the first list. Change it only together
// with MakeFetch and MakeExecuteImmediate. A plain INTO leaves the first two slots null.
TLz_DummyNode* MakeInto(Parser& p, TSourceToken* bulk, TSourceToken* collect, TSourceToken* into, TLz_List* targets) {
  return MakeSlotsWithList(p, targets, bulk, collect, into);
}

// IN OUT sets both tokens; a bare value sets neither.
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
  // Each clause is optional, and a null holder leaves its fields unset.
  if (into) {
    statement->BulkToken = into->Token1;
    statement->CollectToken = into->Token2;
    statement->IntoToken = into->Token3;
    statement->IntoTargets = into->List1();
  }
  if (arguments) {
    // Here the word USING is a node token of the holder, not a numbered slot as INTO is.
    statement->UsingToken = arguments->NodeToken(0);
    statement->UsingArguments = arguments->List1();
  }
  // Kept whole as a holder, unlike the two clauses above, which are taken apart.
  statement->ReturningPart = returning;
  return statement;
}

}  // namespace vorantis::plsql
