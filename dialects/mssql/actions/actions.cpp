#include "dialects/mssql/actions/actions.h"

#include <algorithm>

#include "core/text.h"
#include "dialects/mssql/tokencodes.h"

namespace vorantis::mssql_grammar {

// --- Nodes -----------------------------------------------------------------------------------------------------------

TLz_DummyNode* MakePair(Parser& p, TLz_Node* first, TLz_Node* second) {
  TLz_DummyNode* pair = p.Make<TLz_DummyNode>();
  pair->Node1 = first;
  pair->Node2 = second;
  return pair;
}

void AddTokensBehind(TLz_Node* node, TSourceToken* token, TSourceToken* last) {
  while (token != last) node->AddNodeToken(token = token->NextSolidToken(1));
}

// --- Statements ------------------------------------------------------------------------------------------------------

_TMssqlStmt* Wrap(Parser& p, TLz_Node* element) {
  auto* statement = p.Make<_TMssqlStmt>();
  statement->InnerElement = element;
  return statement;
}

TLz_Node* Terminate(Parser&, TLz_Node* statement, TSourceToken* semicolon) {
  if (TLz_Node* element = As<_TMssqlStmt>(statement)->InnerElement) element->SetSemicolonToken(semicolon);
  return statement;
}

_TMssqlBlock* MakeBlock(Parser& p, TSourceToken* begin, TSourceToken* semicolon, TLz_List* statements,
                        TSourceToken* end) {
  auto* block = p.Make<_TMssqlBlock>();
  block->BeginKeyword = begin;
  block->BeginSemicolon = semicolon;
  block->Statements = statements;
  block->EndKeyword = end;
  return block;
}

_TMssqlReturn* MakeReturn(Parser& p, TSourceToken* keyword, TLz_Node* value) {
  auto* statement = MakeElement<_TMssqlReturn>(p, keyword);
  statement->Expression = value;
  return statement;
}

// --- Names and literals ----------------------------------------------------------------------------------------------

TLz_Attr* MakeName(Parser& p, TSourceToken* first, std::initializer_list<TSourceToken*> rest) {
  TLz_Attr* name = p.Make<TLz_Attr>();
  name->FirstPartToken = first;
  name->GetNodeTokens().Add(*name, rest);
  return name;
}

TLz_Attr* MakeName(Parser& p, TSourceToken* first, std::initializer_list<TSourceToken*> rest, TLz_List* more) {
  TLz_Attr* name = MakeName(p, first, rest);
  for (TLzItem item : ItemsOf(more)) name->AddNodeToken(item.token());
  return name;
}

TSourceToken* KeepCase(TSourceToken* token) {
  token->Flags |= tfAsWritten;
  return token;
}

TSourceToken* AsName(TSourceToken* keyword) {
  keyword->Flags |= tfName;
  return keyword;
}

TSourceToken* AsNameOrVariable(TSourceToken* word) { return word->GetText().starts_with(u'@') ? word : AsName(word); }

TSourceToken* AsMethod(TSourceToken* word) {
  if (std::ranges::all_of(word->GetText(), [](char16_t c) { return c == ToLowerCase(c); })) word->Flags |= tfLowerCase;
  return word;
}

TSourceToken* AsKeyword(TSourceToken* word) {
  word->TakeAsKeyword();
  return word;
}

void AsKeywords(TSourceToken* first, const TSourceToken* last) {
  AsKeyword(first);
  while (first != last) AsKeyword(first = first->NextSolidToken(1));
}

void KeepAll(TSourceToken* name) {
  if (name->OldCode() == TC_ALL) AsKeyword(name);
}

TLz_Const* MakeConst(Parser& p, TSourceToken* token, TLzConstKind kind) {
  TLz_Const* constant = p.Make<TLz_Const>();
  constant->ConstKind = kind;
  constant->ValueToken = token;
  return constant;
}

TLz_Node* AsHints(TLz_Node* alias) {
  for (TLzItem word : ItemsOf(As<TLz_AliasClause>(alias)->ColumnNameList)) AsKeyword(word.token());
  return alias;
}

TLz_TableRef* MakeTableRef(Parser& p, TLz_Node* source, TLz_Node* alias) {
  TLz_TableRef* table = p.Make<TLz_TableRef>();
  table->TableSource = source;
  table->AliasClause = As<TLz_AliasClause>(alias);
  return table;
}

// --- Calls -----------------------------------------------------------------------------------------------------------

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
  over->Before = MakeOver(p, within, open, nullptr, nullptr, nullptr, orderBy, nullptr, close);
  over->Before->AddNodeToken(group);
  return over;
}

/// LANGUAGE 'English' among the arguments of CONTAINS.
TLz_Node* MakeLanguageTerm(Parser& p, TSourceToken* language, TSourceToken* term) {
  auto* node = MakeElement<TLz_Node>(p, language, term);
  node->NodeType = 54;
  return node;
}

// --- Expressions -----------------------------------------------------------------------------------------------------

TLzCustomExpression* MakeQuantified(Parser& p, TLz_Node* left, TSourceToken* op, TSourceToken* quantifier,
                                    TLz_Node* right) {
  if (right->NodeType == 320) right = p.MakeExpression(Expr_subquery, nullptr, right);
  TLzCustomExpression* comparison = p.MakeExpression(Expr_Comparison, op, left, right);
  if (quantifier) {
    const int code = quantifier->TokenCode;
    comparison->SetQuantifier(code == TC_ALL ? 3 : code == TC_MSSQL_SOME ? 2 : 1, quantifier);
  }
  return comparison;
}

TLzCustomExpression* MakeMethodCall(Parser& p, TLz_Node* object, TSourceToken* dot, TSourceToken* name,
                                    TSourceToken* open, TLz_List* arguments, TSourceToken* close) {
  TLz_FuncCall* call = MakeCall(p, p.MakeAttr(KeepCase(name)), open, arguments, close);
  TLzObjectAccess* access;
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
  expression->ElseClause = elseClause;
  return expression;
}

TLzCaseWhen* MakeWhen(Parser& p, TSourceToken* when, TLz_Node* condition, TSourceToken* then, TLz_Node* result) {
  auto* branch = MakeElement<TLzCaseWhen>(p, when, then);
  branch->ConditionExpr = condition;
  branch->ResultExpr = result;
  return branch;
}

TLz_List* MakeStrings(Parser& p, TSourceToken* first, TSourceToken* comma, TSourceToken* second) {
  return p.Append(p.MakeList(p.MakeConstExpression(first, ckString)), p.MakeConstExpression(second, ckString), comma);
}

TLz_ResTarget* MakeSelectItem(Parser& p, TLz_Node* value, TLz_Node* alias) {
  TLz_ResTarget* item = p.Make<TLz_ResTarget>();
  item->ResValue = value;
  item->AliasClause = As<TLz_AliasClause>(alias);
  return item;
}

TLz_RowValueExpressionListNode* MakeValuesRow(Parser& p, TSourceToken* open, TLz_List* values, TSourceToken* close) {
  auto* row = p.Make<TLz_RowValueExpressionListNode>();
  row->LeftParen = open;
  row->ValueList = values;
  row->RightParen = close;
  return row;
}

}  // namespace vorantis::mssql_grammar
