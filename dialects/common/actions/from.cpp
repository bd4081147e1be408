/*
 * Builds the table references, aliases, joins and join conditions of a FROM clause out of parts
 * that are already parsed. MakeTableRef makes the node for one source; AddSample, AddPivot,
 * AddParenList and EncloseTable then change that same node, so a rule can apply them one after the
 * other as it reads on. A join takes two finished operands, and EncloseJoin puts a join in
 * parentheses under a further join node instead of changing it.
 */
#include "dialects/common/actions/from.h"

namespace vorantis::actions {

TLz_TableRef* MakeTableRef(Parser& p, TLz_Node* source, TLz_Node* alias) {
  TLz_TableRef* table = p.Make<TLz_TableRef>();
  table->TableSource = source;
  table->AliasClause = As<TLz_AliasClause>(alias);
  return table;
}

TLz_TableRef* MakeWrappedTable(Parser& p, TSourceToken* word, TSourceToken* open, TLz_Node* source, TSourceToken* close,
                               TLz_Node* alias) {
  TLz_TableRef* table = MakeTableRef(p, source, alias);
  table->SetClause(&TableClauses::WrapperToken, word);
  table->SetClause(&TableClauses::OpenParenToken, open);
  table->SetClause(&TableClauses::CloseParenToken, close);
  return table;
}

TLz_AliasClause* MakeAlias(Parser& p, TSourceToken* as, TSourceToken* name, TLz_List* columns) {
  auto* alias = p.Make<TLz_AliasClause>();
  alias->HasAs = as != nullptr;
  alias->AsToken = as;
  alias->AliasNameToken = name;
  alias->ColumnNameList = columns;
  // The token itself is marked too, so name must not be null, while as and columns may be.
  name->ObjectKind = lokAlias;
  return alias;
}

TLz_TableRef* AddSample(TLz_Node* node, TLz_Node* sample) {
  auto* table = As<TLz_TableRef>(node);
  table->SetClause(&TableClauses::SampleClause, sample);
  return Extend(table);
}

TLz_TableRef* AddPivot(TLz_Node* node, TLz_Node* pivot) {
  auto* table = As<TLz_TableRef>(node);
  table->SetClause(&TableClauses::PivotTable, pivot);
  return Extend(table);
}

TLz_TableRef* AddParenList(TLz_TableRef* table, TLz_List* list) {
  table->SetClause(&TableClauses::ParenList, list);
  return table;
}

TLz_TableRef* EncloseTable(TSourceToken* open, TLz_Node* node, TSourceToken* close) {
  auto* table = As<TLz_TableRef>(node);
  const TableClauses& inner = table->Clauses();
  // Has to run before the new parentheses are stored, since the clauses keep only the outermost
  // pair and count the ones inside it. For ((t)) the first call leaves the count alone and the
  // second raises it by one.
  if (inner.EnclosingOpenParen) table->SetClause(&TableClauses::InnerParenCount, inner.InnerParenCount + 1);
  table->SetClause(&TableClauses::EnclosingOpenParen, open);
  table->SetClause(&TableClauses::EnclosingCloseParen, close);
  return Extend(table);
}

TLzRawJoinKind JoinKindOf(const TSourceToken* word) {
  // Looks one solid token ahead, so word has to be the first word of the join and must have a
  // token behind it: LEFT OUTER JOIN gives jkLeftOuter, LEFT JOIN gives jkLeft. A word without a
  // case below gives jkInner.
  const bool outer = word->NextSolidToken(1)->TokenCode == TC_OUTER;
  switch (word->TokenCode) {
    case TC_FULL:
      return outer ? jkFullOuter : jkFull;
    case TC_LEFT:
      return outer ? jkLeftOuter : jkLeft;
    case TC_RIGHT:
      return outer ? jkRightOuter : jkRight;
    default:
      return jkInner;
  }
}

TLz_JoinExpr* MakeJoin(Parser& p, TLzRawJoinKind kind, TLz_Node* left, TLz_Node* right, TLz_Node* qualification) {
  auto* join = p.Make<TLz_JoinExpr>();
  join->JoinKind = kind;
  join->LeftOperand = left;
  join->RightOperand = right;
  join->JoinQual = As<TLz_JoinQual>(qualification);
  // The words of the join are found through its operands, so both need their token ranges by now.
  // In a LEFT JOIN b the bounds are a and JOIN.
  AddTokensBehind(join, left->EndToken(), right->StartToken()->NextSolidToken(-1));
  return join;
}

TLz_JoinExpr* EncloseJoin(Parser& p, TSourceToken* open, TLz_Node* join, TSourceToken* close, TLz_Node* alias) {
  auto* outer = MakeElement<TLz_JoinExpr>(p, open, close);
  // The kind tells this node from a real join: the inner join is its left operand, and no right
  // operand or condition is set.
  outer->JoinKind = jkParenthesis;
  outer->LeftOperand = join;
  outer->AliasClause = As<TLz_AliasClause>(alias);
  return outer;
}

TLz_JoinQual* MakeOn(Parser& p, TSourceToken* on, TLz_Node* condition) {
  auto* qualification = MakeElement<TLz_JoinQual>(p, on);
  qualification->QualKind = qkOn;
  qualification->OnCondition = condition;
  return qualification;
}

TLz_JoinQual* MakeUsing(Parser& p, TSourceToken* usingToken, TLz_List* columns) {
  auto* qualification = MakeElement<TLz_JoinQual>(p, usingToken);
  qualification->QualKind = qkUsing;
  qualification->UsingColumns = columns;
  return qualification;
}

}  // namespace vorantis::actions
