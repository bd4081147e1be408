/*
 * Makes the fields for column lists, SET assignments and value lists, and binds the names in them.
 * A name that carries no table goes straight to the target table; other operands take the general
 * analysis. Values are handled in two steps that the caller must keep in order: AnalyzeValue
 * resolves what is more than a column name, then MakeValueField wraps the value in a field.
 */
#include "statements/dmlfields.h"

#include "driver/lzexpression.h"
#include "driver/model/selectstatement.h"
#include "nodes/calls.h"
#include "nodes/constants.h"
#include "nodes/selectnodes.h"

namespace vorantis {
namespace {

/// The name when the node is nothing else.
TLz_Attr* NameOf(TLz_Node* node) {
  const TLzCustomExpression* expression = AsExpression(node);
  // A name can come bare or inside an Expr_Attr expression, so that one wrapper is taken off
  // before the cast. Anything else, such as a + 1, gives nullptr.
  if (expression && expression->OpType == Expr_Attr) node = expression->LeftOperand;
  return AsIf<TLz_Attr>(node);
}

/// A name that may be a column, no variable.
bool IsColumn(const TLz_Attr* name) {
  // A missing name gives false, so callers can pass the result of NameOf untested.
  const TSourceToken* token = name ? name->GetNameToken() : nullptr;
  return token && token->TokenKind != tkAtVariable && token->TokenKind != tkBindVariable;
}

TLzField* NewField(TCustomSqlStatement* statement, TLzItem item, TLzOwnerLocation location) {
  auto* field = statement->Make<TLzField>();
  field->SeparatorToken = item.SeparatorToken();
  field->OwnerLocation = location;
  return field;
}

/// a, (a), (a, b) on the left of "=".
void BindAssigned(TCustomSqlStatement* statement, TLz_Node* node, TLzTable* target) {
  // Each round takes off one pair of parentheses, two rounds for ((a)). What remains is a list,
  // whose items are bound one by one, or a single operand.
  for (auto* e = AsExpression(node); e && e->OpType == Expr_Parenthesis; e = AsExpression(node)) node = e->LeftOperand;
  if (Is<TLz_List>(node)) {
    for (TLzItem item : *As<TLz_List>(node)) BindAssigned(statement, item.node(), target);
    return;
  }
  if (TLzCustomExpression* column = AsExpression(node)) column->SetStatement(statement);
  TLz_Attr* name = NameOf(node);
  // Only a column without a table of its own belongs to the target. A qualified name or a variable
  // takes the general analysis instead, as does everything when there is no target.
  if (target && IsColumn(name) && !name->Roles(true).Table) {
    BindNameToTable(statement, name, target, elUpdateSetList);
  } else {
    AnalyzeOperand(node, statement, elUpdateSetList);
  }
}

/// SET body.WRITE('x', 0, 1): the method changes the column before its dot. Only WRITE assigns to it.
void AnalyzeMethod(TCustomSqlStatement* statement, const TLz_FuncCall& call, TLzTable* target) {
  if (TLz_Attr* column = call.NameAttr() ? QualifierOf(*call.NameAttr(), statement) : nullptr) {
    // body.WRITE(..) is recorded as an assignment to body, while another method called on body is
    // recorded as a mere method call.
    const bool assigns = IsWord(call.NameAttr()->GetNameToken(), u"write");
    const TLzOwnerLocation location = assigns ? elUpdateSetList : elColumnMethod;
    if (target && !column->Roles(true).Table) {
      BindNameToTable(statement, column, target, location);
    } else {
      AnalyzeName(column, statement, column, location);
    }
    if (assigns) column->GetNameToken()->OwnerLocation = elfield;
  }
  // The arguments are analyzed even when the call has no column before its dot.
  AnalyzeNodeList(call.Arguments, statement, elColumnMethod);
}

}  // namespace

TLzField* MakeColumnField(TCustomSqlStatement* statement, TLzItem item, TLzTable* table) {
  TLz_Node* value = TLz_ResTarget::ValueOf(item.node());
  TLzField* field;
  if (TLz_Attr* name = NameOf(value); name && !name->Roles(true).Table) {
    field = BindNameToTable(statement, name, table, elinsertcolumns);
    // BindNameToTable makes the field itself, so the separator that NewField would have set is
    // added here.
    field->SeparatorToken = item.SeparatorToken();
  } else {
    field = NewField(statement, item, elinsertcolumns);
    AnalyzeFieldExpr(statement, value, field);
  }
  field->AliasClause = TLz_ResTarget::AliasOf(item.node());  // a missing comma, which Oracle's MERGE lets pass
  return field;
}

TLzField* MakeSetField(TCustomSqlStatement* statement, TLzItem item, TLzTable* target) {
  TLzField* field = NewField(statement, item, elUpdateSetList);
  // The item must be an expression: its OpType is read below without a test for null.
  auto* assignment = item.as<TLzCustomExpression>();
  field->SetExpression(assignment);
  assignment->SetStatement(statement);
  // A method call has no "=": the call itself is the left operand, and there is no right side to
  // analyze.
  if (assignment->OpType == Expr_FuncCall) {
    field->OwnerLocation = elColumnMethod;
    AnalyzeMethod(statement, *As<TLz_FuncCall>(assignment->LeftOperand), target);
  } else {
    BindAssigned(statement, assignment->LeftOperand, target);
    AnalyzeOperand(assignment->RightOperand, statement, elUpdateSetList);
  }
  // The event comes after both sides are bound, so a handler sees the names resolved.
  if (statement->Events().OnStatementField) statement->Events().OnStatementField(statement, statement, field);
  return field;
}

bool AnalyzeValue(TCustomSqlStatement* statement, TLzItem item) {
  TLz_Node* value = TLz_ResTarget::ValueOf(item.node());
  TLzCustomExpression* expression = AsExpression(value);
  if (expression) expression->SetStatement(statement);
  // A constant without names needs no analysis. The result true means that the value is dealt
  // with, and false that it is a plain column name left for the caller to bind.
  if (expression && expression->OpType == Expr_Const && !HasNames(expression->LeftOperand)) return true;
  if (IsColumn(NameOf(value))) return false;
  AnalyzeOperand(value, statement, elfieldbyexpr);
  return true;
}

TLzField* MakeValueField(TCustomSqlStatement* statement, TLzItem item) {
  TLzField* field = NewField(statement, item, elinsertvalues);
  field->AliasClause = TLz_ResTarget::AliasOf(item.node());
  TLz_Node* value = TLz_ResTarget::ValueOf(item.node());
  TLzCustomExpression* expression = AsExpression(value);
  if (NameOf(value)) {
    AnalyzeFieldExpr(statement, value, field);
  } else if (expression && expression->OpType == Expr_subquery) {
    // The left operand is taken as a TSelectSqlStatement, so AnalyzeValue must have gone over the
    // expression before.
    field->SetSubQuery(As<TSelectSqlStatement>(expression->LeftOperand));
  } else if (expression) {
    field->SetExpression(expression);
  }
  return field;
}

}  // namespace vorantis
