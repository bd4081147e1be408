/*
 * Builds the nodes for what MS Access writes in its own way, out of tokens and nodes that the
 * parser hands in. Some functions make a new node and store its parts; AddOnlyOrderBy and
 * AddDeletedColumns add to a statement that exists and return it. Nodes of other dialects and
 * shared actions are used again where they fit.
 */
#include "dialects/access_mdx/actions/accessactions.h"

#include "dialects/common/actions/expressions.h"
#include "dialects/common/actions/queries.h"
#include "dialects/mssql/elements/variables.h"

namespace vorantis::msaccess {

_TAccessTransform* MakeTransform(Parser& p, TSourceToken* transform, TLz_Node* item, TLz_Node* query,
                                 TSourceToken* pivot, TLz_Node* heading) {
  auto* crosstab = p.Make<_TAccessTransform>();
  crosstab->TransformToken = transform;
  // A bare expression is wrapped as a select item, so that the analysis can read ResValue and
  // AliasClause from ValueTarget in either case.
  crosstab->ValueTarget = Is<TLz_ResTarget>(item) ? As<TLz_ResTarget>(item) : MakeSelectItem(p, item, nullptr);
  crosstab->QueryNode = As<TLz_SelectStmt>(query);
  crosstab->PivotToken = pivot;
  crosstab->PivotExpr = As<TLzCustomExpression>(heading);
  return crosstab;
}

_TAccessParameters* MakeParameters(Parser& p, TSourceToken* word, TLz_List* declarations) {
  auto* statement = p.Make<_TAccessParameters>();
  statement->ParametersToken = word;
  statement->ParameterList = declarations;
  return statement;
}

TLz_Node* MakeParameter(Parser& p, TSourceToken* name, TLz_TypeName* type) {
  // A parameter uses the SQL Server node for a declared variable: Town Text gives the name Town
  // and the type Text.
  auto* parameter = p.Make<_TMssql_declare_var>();
  parameter->VarName = name;
  parameter->Datatype = type;
  return parameter;
}

TLzCustomExpression* MakeNamedValue(Parser& p, TLz_Node* name) {
  TSourceToken* word = As<TLz_Attr>(name)->FirstPartToken;
  const bool isTruth = IsAnyOf(word->GetText(), {u"true", u"false", u"yes", u"no"});
  // Only a name without a NodeToken(0) can become a constant. The expression is an Expr_Attr
  // either way; the mark on the word makes the difference.
  if (!name->NodeToken(0) && isTruth) word->ObjectKind = lokConstant;
  return p.MakeExpression(Expr_Attr, nullptr, name);
}

TLz_SelectStmt* AddOnlyOrderBy(TLz_Node* query, TLz_DummyNode* clause) {
  auto* select = As<TLz_SelectStmt>(query);
  AttachSelectOptions(select, clause, nullptr, nullptr);
  select->CloseParens();
  return Extend(select);
}

TLz_DeleteStmt* AddDeletedColumns(TLz_DeleteStmt* statement, TLz_List* columns) {
  statement->AccessColumnList = columns;
  return statement;
}

TLz_DummyNode* MakeFunctionKey(Parser& p, TSourceToken* function, TSourceToken* open, TLz_List* names,
                               TSourceToken* close) {
  TLz_List* columns = p.MakeList();
  // In f(a, b) both names become column expressions, and each takes along the separator its item
  // had, so the comma passes to the new list.
  for (TLzItem name : *names) p.Append(columns, p.MakeAttrExpression(name.token()), name.SeparatorToken());
  TLz_FuncCall* call = MakeCall(p, p.MakeAttr(function), open, columns, close);
  return MakeCondition(p, p.MakeExpression(Expr_FuncCall, nullptr, call));
}

}  // namespace vorantis::msaccess
