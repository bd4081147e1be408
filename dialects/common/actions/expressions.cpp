/*
 * Builds the nodes of function calls, window clauses, CASE and some special expressions. MakeCall
 * is the base: MakeBuiltin and MakeTrim add a kind to it, and MakeMethodCall puts its result into
 * a chain of calls. Forms without a node class of their own become a TLzCustomExpression whose
 * operator tokens hold the words and whose left operand holds the content, so code that reads them
 * has to look at the kind first.
 */
#include "dialects/common/actions/expressions.h"

#include "nodes/tokenspan.h"

namespace vorantis::actions {

TLz_FuncCall* MakeCall(Parser& p, TLz_Node* name, TSourceToken* open, TLz_List* arguments, TSourceToken* close,
                       TSourceToken* quantifier, TLz_Node* over) {
  TLz_FuncCall* call = p.Make<TLz_FuncCall>();
  call->SetNameAttr(As<TLz_Attr>(name));
  call->LeftParenToken = open;
  call->QuantifierToken = quantifier;
  call->Arguments = arguments;
  call->RightParenToken = close;
  call->OverClause = As<TLz_AnalyticFunction>(over);
  return call;
}

TLz_FuncCall* MakeBuiltin(Parser& p, TLzFuncKind kind, TSourceToken* name, TSourceToken* open, TLz_List* arguments,
                          TSourceToken* close, TLz_Node* over) {
  TLz_FuncCall* call = MakeCall(p, p.MakeAttr(name), open, arguments, close, nullptr, over);
  call->FuncKind = kind;
  return call;
}

TLz_FuncCall* MakeTrim(Parser& p, TSourceToken* trim, TSourceToken* open, TSourceToken* side, TLz_Node* argument,
                       TSourceToken* close) {
  TLz_FuncCall* call = MakeBuiltin(p, fkTrim, trim, open, p.MakeList(argument), close);
  // The side, such as LEADING, uses the field that holds the quantifier in other calls. It is set
  // afterwards because MakeBuiltin passes none.
  call->QuantifierToken = side;
  return call;
}

TLz_CastArg* MakeCastArg(Parser& p, TLz_Node* operand, TSourceToken* as, TLz_Node* type, TSourceToken* usingToken,
                         TSourceToken* culture) {
  auto* argument = MakeElement<TLz_CastArg>(p, usingToken, culture);
  argument->Operand = operand;
  argument->AsToken = as;
  argument->TargetType = type;
  return argument;
}

TLz_AnalyticFunction* MakeOver(Parser& p, TSourceToken* over, TSourceToken* open, TSourceToken* partition,
                               TSourceToken* by, TLz_List* partitionList, TLz_DummyNode* orderBy, TLz_Node* frame,
                               TSourceToken* close) {
  auto* clause = MakeElement<TLz_AnalyticFunction>(p, over);
  clause->LeftParenToken = open;
  clause->PartitionToken = partition;
  clause->ByToken = by;
  clause->PartitionList = partitionList;
  clause->OrderByClause = orderBy;
  clause->WindowFrame = frame;
  clause->RightParenToken = close;
  return clause;
}

TLz_AnalyticFunction* MakeWithinGroup(Parser& p, TSourceToken* within, TSourceToken* group, TSourceToken* open,
                                      TLz_DummyNode* orderBy, TSourceToken* close, TLz_AnalyticFunction* over) {
  // WITHIN GROUP (ORDER BY x) OVER (..) becomes two nodes of one type: the first hangs in the
  // Before field of the second. WITHIN takes the place that OVER has elsewhere, and GROUP follows
  // it as an own token. The node for OVER must exist, as it is what is returned.
  over->Before = MakeOver(p, within, open, nullptr, nullptr, nullptr, orderBy, nullptr, close);
  over->Before->AddNodeToken(group);
  return over;
}

TLzCustomExpression* MakeMemberOfCall(Parser& p, TLz_Node* call, TSourceToken* dot, TSourceToken* member) {
  // In f(x).m the member takes the place of the operator and the call is the left operand. The dot
  // has no field there, so it goes along as the separator of the member.
  member->Links().SeparatorToken = dot;
  return p.MakeExpression(Expr_FuncCall, member, call);
}

TLzCustomExpression* MakeMethodCall(Parser& p, TLz_Node* object, TSourceToken* dot, TSourceToken* name,
                                    TSourceToken* open, TLz_List* arguments, TSourceToken* close) {
  TLz_FuncCall* call = MakeCall(p, p.MakeAttr(KeepCase(name)), open, arguments, close);
  TLzObjectAccess* access;
  // Keeps a chain flat. For a.f().g() the first call makes an access with the object a and the
  // method f; the second finds that access in the left operand and appends g to the same list. The
  // new expression then takes the place of the old one around the shared access. The object has to
  // be an expression already.
  if (As<TLzCustomExpression>(object)->OpType == Expr_ObjectAccess) {
    access = As<TLzObjectAccess>(As<TLzCustomExpression>(object)->LeftOperand);
  } else {
    access = p.Make<TLzObjectAccess>();
    access->ObjectExpr = object;
  }
  access->Methods = p.Append(access->Methods, call, dot);
  return p.MakeExpression(Expr_ObjectAccess, nullptr, access);
}

TLzCustomExpression* MakeNextValue(Parser& p, TSourceToken* next, TSourceToken* value, TSourceToken* forToken,
                                   TLz_Node* sequence, TLz_Node* over) {
  TLzCustomExpression* expression = p.MakeExpression(Expr_NextValueFor, next, sequence);
  // NEXT VALUE FOR fills the three operator tokens in the order of the source; the sequence is the
  // left operand.
  expression->SetOperatorToken2(value);
  expression->SetOperatorToken3(forToken);
  if (over) expression->SetOverClause(over);
  return expression;
}

TLzCaseExpression* MakeCase(Parser& p, TSourceToken* caseToken, TLz_Node* operand, TLz_List* whens,
                            TLz_DummyNode* elseClause, TSourceToken* end) {
  auto* expression = MakeElement<TLzCaseExpression>(p, caseToken, end);
  expression->CaseOperand = operand;
  expression->WhenList = whens;
  // The branches are built before the CASE around them, so only here is it known whether they
  // compare with a value. CASE x WHEN 1 .. has an operand, CASE WHEN a > 1 .. has none and the
  // field is set from null.
  for (TLzItem when : ItemsOf(whens)) when.as<TLzCaseWhen>()->ComparesValue = operand;
  expression->ElseClause = elseClause;
  return expression;
}

TLzCaseWhen* MakeWhen(Parser& p, TSourceToken* when, TLz_Node* condition, TSourceToken* then, TLz_Node* result) {
  auto* branch = MakeElement<TLzCaseWhen>(p, when, then);
  branch->ConditionExpr = condition;
  branch->ResultExpr = result;
  return branch;
}

TLzCustomExpression* MakeQuantified(Parser& p, TLz_Node* left, TSourceToken* op, TSourceToken* quantifier,
                                    TLz_Node* right) {
  // A bare query on the right side is wrapped as a subquery first, so that the comparison gets an
  // expression as its operand.
  if (Is<TLz_SelectStmt>(right)) right = MakeSubquery(p, right);
  TLzCustomExpression* comparison = p.MakeExpression(Expr_Comparison, op, left, right);
  if (quantifier) {
    // ALL is known by its token code and SOME by its spelling; any other quantifier counts as ANY.
    // With none, the result is a plain comparison.
    const bool isSome = IsWord(quantifier, u"some");
    comparison->SetQuantifier(quantifier->TokenCode == TC_ALL ? qtAll : isSome ? qtSome : qtAny, quantifier);
  }
  return comparison;
}

TLzCustomExpression* MakeTypeList(Parser& p, TSourceToken* open, TLz_List* types, TSourceToken* close) {
  // The expression has no operator. Its left operand is a holder with the parentheses in Token1
  // and Token2 and the types in its list.
  return p.MakeExpression(Expr_isoftype_list, nullptr, MakeSlotsWithList(p, types, open, close));
}

}  // namespace vorantis::actions
