/*
 * Builds the tree nodes for MySQL operands and special calls from the pieces that a grammar rule
 * hands over. Most functions make one node, or mark a token first and then wrap it. The cast types
 * are built in steps: a plain or sized type comes first, and AddCharset completes that same node
 * later.
 */
#include "dialects/mysql/actions/expressions.h"

namespace vorantis::mysql {

// --- Operands --------------------------------------------------------------------------------------------------------

TSourceToken* AsNameOrValue(TSourceToken* word) { return word->ObjectKind == lokConstant ? word : AsName(word); }

TLzCustomExpression* Link(Parser& p, TLz_Node* left, TSourceToken* word, TLz_Node* right) {
  return p.MakeExpression(Expr_Other, word, left, right);
}

// The collation becomes a string constant, so it is an operand of COLLATE like any other and not a
// column name.
TLzCustomExpression* MakeCollate(Parser& p, TLz_Node* operand, TSourceToken* collate, TSourceToken* collation) {
  return p.MakeExpression(Expr_OP, collate, operand, p.MakeConstExpression(collation, ckString));
}

TLzCustomExpression* MakeScopedVariable(Parser& p, TSourceToken* scope, TSourceToken* dot, TSourceToken* name) {
  name->ObjectKind = lokLocalVariable;
  return p.MakeExpression(Expr_Attr, nullptr, p.MakeAttrWithToken(scope, name, dot));
}

TLzCustomExpression* MakeInterval(Parser& p, TSourceToken* interval, TLz_Node* value, TSourceToken* unit) {
  // The whole interval is one constant whose Operand may be any expression: INTERVAL a + 1 DAY
  // holds a + 1, with DAY as the unit.
  auto* constant = MakeElement<TLz_ConstWithNode>(p, interval);
  constant->ConstKind = ckIntervalExpression;
  constant->Operand = value;
  constant->UnitToken = unit;
  return p.MakeExpression(Expr_Const, nullptr, constant);
}

// --- Calls -----------------------------------------------------------------------------------------------------------

TLz_FuncCall* MakeSpecial(Parser& p, TLzFuncKind kind, std::initializer_list<TLzItem> arguments, TSourceToken* side) {
  TLz_List* list = nullptr;
  TSourceToken* comma = nullptr;
  // Items are nodes or commas. Every item overwrites `comma`, so a separator reaches only the item
  // right after it: a "," b appends a without a comma and b with one. An argument without a node
  // is skipped, and with no nodes the list stays null.
  for (const TLzItem item : arguments) {
    if (item.node()) list = p.Append(list, item, comma);
    comma = item.token();
  }
  // The keyword and "(" are taken from symbols 1 and 2 of the current rule, so a rule that uses
  // this must begin with exactly those two.
  TLz_FuncCall* call = MakeBuiltin(p, kind, p.FirstTokenOf(1), p.FirstTokenOf(2), list, p.LastToken());
  call->QuantifierToken = side;
  return call;
}

TLzCustomExpression* MakeUnit(Parser& p, TSourceToken* unit) {
  AsKeyword(unit)->ObjectKind = lokConstant;
  return p.MakeAttrExpression(unit);
}

TLz_MySQLGroupConcat* MakeGroupConcat(Parser& p, TSourceToken* distinct, TLz_List* values, TLz_DummyNode* order,
                                      TLz_DummyNode* separator) {
  auto* argument = p.Make<TLz_MySQLGroupConcat>();
  argument->DistinctToken = distinct;
  argument->ArgumentList = values;
  // The slots go by position: Token1 is ORDER, Token2 BY, Token3 the direction. The rule that
  // fills the holder has to keep to that.
  if (order) {
    argument->OrderKeyword = order->Token1;
    argument->ByKeyword = order->Token2;
    argument->OrderByList = order->List1();
    argument->DirectionToken = order->Token3;
  }
  if (separator) {
    argument->SeparatorKeyword = separator->Token1;
    argument->SeparatorValue = separator->Token2;
  }
  return argument;
}

_TMySQLCastTypename* MakeCastType(Parser& p, TSourceToken* sign, TSourceToken* type) {
  auto* node = p.Make<_TMySQLCastTypename>();
  node->SignToken = sign;
  node->TypeToken = type;
  return node;
}

// DECIMAL(10, 2) fills every slot; CHAR(10) has no comma and no scale. A sized type never has a
// sign.
_TMySQLCastTypename* MakeSizedCastType(Parser& p, TSourceToken* type, TSourceToken* open, TSourceToken* length,
                                       TSourceToken* comma, TSourceToken* scale, TSourceToken* close) {
  _TMySQLCastTypename* node = MakeCastType(p, nullptr, type);
  node->LeftParenToken = open;
  node->LengthToken = length;
  node->CommaToken = comma;
  node->ScaleToken = scale;
  node->RightParenToken = close;
  return node;
}

// The type node exists before its character set is read, so this changes it in place and passes it
// through Extend.
_TMySQLCastTypename* AddCharset(TLz_Node* type, TSourceToken* charset, TSourceToken* name) {
  auto* node = As<_TMySQLCastTypename>(type);
  node->CharsetToken = charset;
  node->CharsetNameToken = name;
  return Extend(node);
}

}  // namespace vorantis::mysql
