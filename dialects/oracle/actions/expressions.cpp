/*
 * Makes the nodes of Oracle's own expressions and calls, or enlarges an existing node when more of
 * its text follows. Words that have no field become own tokens of the node, and a node that grows
 * at an edge passes through Extend. Optional parts come as nullptr or as a TLz_DummyNode that
 * carries their words and value together.
 */
#include "dialects/oracle/actions/expressions.h"

namespace vorantis::oracle {

TLz_Attr* AddLink(TLz_Node* node, TSourceToken* at, TLz_Node* link) {
  auto* name = As<TLz_Attr>(node);
  // A name has one link at most. In emp@hq@reader the first call sets hq as the link of emp; the
  // second finds it there and widens it to hq@reader. The tokens are added before the end is
  // moved, since the old end tells where they begin.
  if (TLz_Attr* first = name->DbLink()) {
    AddTokensBehind(first, first->EndToken(), link->EndToken());
    first->SetEndToken(link->EndToken());
  } else {
    name->SetDbLink(at, As<TLz_Attr>(link));
  }
  return Extend(name);
}

// --- Expressions -----------------------------------------------------------------------------------------------------

TLzCustomExpression* MakeTypecast(Parser& p, TLz_Node* value, TSourceToken* word, TLz_Node* type) {
  // The type is wrapped in an expression of its own, so that the cast has expressions as operands
  // on both sides.
  return p.MakeExpression(Expr_Other, word, value, p.MakeExpression(Expr_Typename, nullptr, type));
}

TLzCustomExpression* MakeIntervalOf(Parser& p, TLzOpType type, TLz_Node* value, TSourceToken* from, TSourceToken* to,
                                    TSourceToken* unit) {
  TLzCustomExpression* interval = p.MakeWords(type, value, {from, to, unit});
  // The word right behind the value stands for the operator: DAY in (a - b) DAY TO SECOND.
  interval->OperatorToken = from;
  return interval;
}

TLzCustomExpression* MakeNotMember(Parser& p, TLz_Node* value, TSourceToken* notToken, TSourceToken* member,
                                   TSourceToken* of, TLz_Node* collection) {
  TLzCustomExpression* condition = p.MakeWords(Expr_NotMemberOf, value, {notToken, member, of}, collection);
  // MEMBER is the operator here, although NOT comes before it; the negation is in the type,
  // Expr_NotMemberOf.
  condition->OperatorToken = member;
  return condition;
}

TLzCustomExpression* MakeMultiset(Parser& p, TLzOpType type, TLz_Node* left, TSourceToken* multiset, TLz_Node* right) {
  TLzCustomExpression* operation = p.MakeWords(type, left, {multiset}, right);
  // Only MULTISET is passed in. The words after it are taken from the token list, up to the last
  // solid token before the right operand: for a MULTISET UNION DISTINCT b these are UNION and
  // DISTINCT.
  AddTokensBehind(operation, multiset, right->StartToken()->NextSolidToken(-1));
  return operation;
}

TLz_Node* AddMember(Parser& p, TLz_Node* expression, TSourceToken* dot, TSourceToken* name) {
  // The expression must already hold a TLzObjectAccess on its left. Further members are appended
  // to that one access instead of nesting, so f(x).a.b has a and b side by side in Methods.
  auto* access = As<TLzObjectAccess>(As<TLzCustomExpression>(expression)->LeftOperand);
  p.Append(access->Methods, p.MakeAttr(name), dot);
  return Extend(expression);
}

// --- Calls -----------------------------------------------------------------------------------------------------------

TLz_KeepDenseRankClause* MakeKeep(Parser& p, TSourceToken* keep, TSourceToken* open, TSourceToken* denseRank,
                                  TSourceToken* firstOrLast, TLz_DummyNode* orderBy, TSourceToken* close) {
  auto* clause = MakeElement<TLz_KeepDenseRankClause>(p, keep);
  clause->LeftParenToken = open;
  // The fields for PARTITION and BY are used for other words here: DENSE_RANK and then FIRST or
  // LAST.
  clause->PartitionToken = denseRank;
  clause->ByToken = firstOrLast;
  clause->OrderByClause = orderBy;
  clause->RightParenToken = close;
  return clause;
}

TLz_AnalyticFunction* AddBefore(Parser& p, TLz_Node* before, TLz_Node* over) {
  // An existing OVER node becomes the whole; without one, an empty analytic function is made just
  // to carry the part before it.
  auto* whole = over ? Extend(As<TLz_AnalyticFunction>(over)) : p.Make<TLz_AnalyticFunction>();
  whole->Before = As<TLz_AnalyticFunction>(before);
  return whole;
}

TLz_FuncCall* MakeXmlAgg(Parser& p, TSourceToken* name, TSourceToken* open, TLz_List* arguments, TLz_DummyNode* orderBy,
                         TSourceToken* close) {
  TLz_FuncCall* call = MakeBuiltin(p, fkOrdinary, name, open, arguments, close);
  // The ORDER BY stands inside the parentheses but is kept on the call, apart from the arguments.
  call->OrderByClause = orderBy;
  return call;
}

TLz_XmlSerialize* MakeXmlSerialize(Parser& p, TSourceToken* kind, TLz_Node* value, TLz_DummyNode* type) {
  auto* argument = p.Make<TLz_XmlSerialize>();
  argument->DocumentToken = kind;
  argument->ValueExpr = value;
  if (type) {
    argument->AsToken = type->NodeToken(0);
    argument->TargetType = type->Node1;
  }
  return argument;
}

TLz_XmlElement* MakeXmlElement(Parser& p, TLz_Node* name, TSourceToken* comma, TSourceToken* word, TLz_List* attributes,
                               TLz_DummyNode* content) {
  auto* argument = p.Make<TLz_XmlElement>();
  argument->ElementName = name;
  argument->NameComma = comma;
  argument->AttributesKeyword = word;
  argument->AttributeList = attributes;
  if (content) {
    // The comma that leads to the content comes with it, so both fields are set or neither is.
    argument->ContentComma = content->NodeToken(0);
    argument->ContentList = content->List1();
  }
  return argument;
}

TLz_XmlRoot* MakeXmlRoot(Parser& p, TLz_Node* value) {
  auto* argument = p.Make<TLz_XmlRoot>();
  argument->XmlExpr = value;
  return argument;
}

}  // namespace vorantis::oracle
