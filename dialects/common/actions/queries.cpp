/*
 * Builds query nodes and attaches clauses to them: WITH lists, set operations, the parts of a
 * SELECT, TOP, sort and group items and lock waits. A clause that follows a query is stored in the
 * existing node, and EndWith then moves the end of the query to it. The delicate point is which
 * node a clause belongs to. WithoutCtes and OuterQuery answer that by wrapping a query in a new
 * select where its own place is taken, so they have to run before the clause is attached:
 * AddOrderBy, for one, simply overwrites what is there.
 */
#include "dialects/common/actions/queries.h"

#include <charconv>

#include "core/text.h"

namespace vorantis::actions {

TLz_Node* AddWith(TSourceToken* prefix, TSourceToken* with, TLz_List* items, TLz_Node* statement) {
  if (Is<TLz_SelectStmt>(statement)) {
    As<TLz_SelectStmt>(statement)->SetWith(prefix, with, items);
  } else {
    // Whatever is not a select is treated as a TLz_DmlStmt, so a new kind of statement that takes
    // a WITH has to derive from it or get its own branch.
    As<TLz_DmlStmt>(statement)->SetWith(prefix, with, items);
  }
  // WITH stands before the statement, so the start moves back to it, or to the prefix if there is
  // one.
  statement->SetStartToken(prefix ? prefix : with);
  return statement;
}

TLz_Node* WithoutCtes(Parser& p, TLz_Node* query) {
  // A select has room for one CteList. The wrapper is a select of type soNone with the old query
  // as its left operand, which leaves the inner WITH untouched.
  return As<TLz_SelectStmt>(query)->Clauses().CteList ? p.MakeSelectNode(soNone, nullptr, query, nullptr) : query;
}

TLz_Common_table_expression* MakeCte(Parser& p, TLz_Node* name, TLz_List* columns, TSourceToken* as, TLz_Node* query) {
  auto* cte = p.Make<TLz_Common_table_expression>();
  cte->CteName = As<TLz_Attr>(name);
  cte->ColumnNames = columns;
  cte->AsToken = as;
  cte->CteQuery = As<TLz_SelectStmt>(query);
  return cte;
}

TLz_SelectStmt* AddParens(TSourceToken* open, TLz_Node* query, TSourceToken* close) {
  TLz_SelectStmt* select = As<TLz_SelectStmt>(query);
  select->AddParens(open, close);
  // The range has to include the parentheses, because others go by it: EndWith moves its end, and
  // MakeJoin looks for the join words next to it.
  select->SetStartToken(open);
  select->SetEndToken(close);
  return select;
}

TLz_SelectStmt* OuterQuery(Parser& p, TLz_Node* query) {
  TLz_SelectStmt* select = As<TLz_SelectStmt>(query);
  // Without parentheses nothing separates the clause from the query, so it belongs to the query
  // itself.
  if (!select->ParenCount) return select;
  const QueryClauses& clauses = select->Clauses();
  // One pair of parentheses without any of these clauses can share its node with the outer clause.
  // (SELECT a FROM t) ORDER BY a stays one node, while (SELECT a FROM t ORDER BY a) ORDER BY b
  // gets a new one, or the second order would replace the first. A new clause that can stand on
  // either side of the parentheses has to be added to this test.
  if (select->InnerParenCount || select->OrderByClause || clauses.ForClause || clauses.ForUpdateClause ||
      clauses.ComputeClause || clauses.MssqlOptionClause || clauses.FetchFirstClause || clauses.OptimizeForClause ||
      clauses.IsolationClause || clauses.SubqueryRestriction || clauses.LimitClause) {
    return p.MakeSelectNode(soNone, nullptr, select, nullptr);
  }
  select->CloseParens();
  return select;
}

TLz_SelectStmt* EndWith(TLz_Node* query, TLz_Node* clause) {
  // With no clause, or with a query that has no range yet, the end stays as it is.
  if (clause && query->HasRange()) query->SetEndToken(clause->EndToken());
  return As<TLz_SelectStmt>(query);
}

TLz_SelectStmt* AddOrderBy(TLz_Node* query, TLz_DummyNode* clause) {
  As<TLz_SelectStmt>(query)->OrderByClause = clause;
  return EndWith(query, clause);
}

TLz_SelectStmt* AddFor(TLz_Node* query, TLz_Node* clause) {
  AttachSelectOptions(As<TLz_SelectStmt>(query), nullptr, clause, nullptr);
  return EndWith(query, clause);
}

TLz_SelectStmt* MakeSetOperation(Parser& p, TLzSetOperator type, TLz_Node* left, TSourceToken* word, TSourceToken* all,
                                 TLz_Node* right) {
  TLz_SelectStmt* operation = p.MakeSelectNode(type, word, left, right);
  operation->SetAllToken = all;
  return operation;
}

TLz_SelectStmt* Combine(Parser& p, TLz_Node* left, TSourceToken* word, TSourceToken* quantifier, TLz_Node* right) {
  const bool all = quantifier && quantifier->TokenCode == TC_ALL;
  // The fallback for every word that is not tested below. ALL does not change this type and is
  // then found only in SetAllToken. UNION DISTINCT gives soUnion, since only ALL sets the flag,
  // but its DISTINCT is still kept as the quantifier token.
  TLzSetOperator type = soMinus;
  if (word->TokenCode == TC_UNION) type = all ? soUnionAll : soUnion;
  if (word->TokenCode == TC_INTERSECT) type = all ? soIntersectAll : soIntersect;
  if (word->TokenCode == TC_EXCEPT) type = all ? soExceptAll : soExcept;
  return MakeSetOperation(p, type, left, word, quantifier, right);
}

TLz_SelectStmt* MakeSelect(Parser& p, TSourceToken* select, TLz_Node* distinct, TLz_Node* top, TLz_List* items,
                           TLz_DummyNode* into, TLz_DummyNode* from, TLz_DummyNode* where, TLz_DummyNode* groupHaving,
                           TLz_DummyNode* orderBy) {
  auto* query = MakeElement<TLz_SelectStmt>(p, select);
  query->DistinctClause = As<TLz_SelectDistinct>(distinct);
  query->TopClause = top;
  query->TargetList = items;
  query->IntoClause = into;
  query->FromClause = from;
  query->WhereClause = where;
  // GROUP BY and HAVING arrive as a pair in one node, the first in Node1 and the second in Node2.
  if (groupHaving) {
    query->GroupByClause = As<TLz_DummyNode>(groupHaving->Node1);
    query->HavingClause = As<TLz_DummyNode>(groupHaving->Node2);
  }
  query->OrderByClause = orderBy;
  return query;
}

TLz_SelectDistinct* MakeDistinct(Parser& p, TLzDistinctKind kind, TLz_List* on, TSourceToken* word,
                                 TSourceToken* onToken) {
  auto* distinct = MakeElement<TLz_SelectDistinct>(p, word, onToken);
  distinct->DistinctKind = kind;
  distinct->OnList = on;
  return distinct;
}

TLzTopClause* MakeTop(Parser& p, TSourceToken* open, TLz_Node* value, TSourceToken* close) {
  // The value goes to one of two fields: a query to Subquery, anything else to Value.
  auto* top = p.Make<TLzTopClause>();
  (Is<TLz_SelectStmt>(value) ? top->Subquery : top->Value) = value;
  top->LeftParenToken = open;
  top->RightParenToken = close;
  return top;
}

TLzTopClause* AddTopWords(TLz_Node* node, TSourceToken* word, TSourceToken* percent, TSourceToken* with,
                          TSourceToken* ties) {
  TLzTopClause* top = As<TLzTopClause>(node);
  top->TopToken = word;
  top->PercentToken = percent;
  top->WithToken = with;
  top->TiesToken = ties;
  top->SetStartToken(word);
  // The last written word ends the clause: TOP 10 PERCENT WITH TIES ends at TIES, TOP 10 PERCENT
  // at PERCENT. With neither, the end that the node had before stays.
  top->SetEndToken(ties ? ties : percent ? percent : top->EndToken());
  return top;
}

TLz_SortGroupBy* MakeSortItem(Parser& p, TLz_Node* key, TSourceToken* direction, TSourceToken* op,
                              TLz_DummyNode* nulls) {
  // The operator has no field of its own, unlike the direction, so it is handed to the node as a
  // token.
  auto* item = MakeElement<TLz_SortGroupBy>(p, op);
  item->SortExpr = key;
  item->DirectionToken = direction;
  item->NullsClause = nulls;
  return item;
}

TLzGroupByItem* MakeGroupItem(Parser& p, TLz_Node* value) {
  auto* item = p.Make<TLzGroupByItem>();
  item->Expression = value;
  return item;
}

TLzCustomExpression* MakeGroupingSets(Parser& p, TSourceToken* grouping, TSourceToken* sets, TLz_Node* elements) {
  TLzCustomExpression* expression = p.MakeExpression(Expr_GroupingSets, grouping, elements);
  // The operator has two words, and MakeExpression takes only the first.
  expression->SetOperatorToken2(sets);
  return expression;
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

TLz_DummyNode* MakeWait(Parser& p, TSourceToken* word, TSourceToken* seconds) {
  TLz_DummyNode* option = p.MakeHolder(word, seconds);
  option->Text1 = word->GetText();
  if (seconds) {
    // Needs a name of its own, because from_chars gets pointers into the string.
    const std::string digits = ToUtf8(seconds->GetText());
    option->IntValue1 = 0;  // what a number out of range leaves
    // Reads the leading digits and stops at the first other character without throwing, so WAIT 5
    // leaves 5.
    std::from_chars(digits.data(), digits.data() + digits.size(), option->IntValue1);
  }
  return option;
}

}  // namespace vorantis::actions
