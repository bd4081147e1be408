/* Queries: WITH, set operations, SELECT and its clauses. */

%nterm <Token> all_opt nocycle_opt;
%nterm <Node> query_or_with subquery with_query common_table_expression paren_subquery query query_term query_block
  select_modifier select_item column_alias hierarchical_clause_opt;
%nterm <List> cte_list select_item_list;
%nterm <ClauseNode> into_clause_opt where_clause;

query_or_with:
    with_query
  | subquery
  ;

subquery:
    query
  | paren_subquery
  ;

with_query:
    KW_WITH cte_list subquery  { $$ = AddWith(nullptr, $1, $2, WithoutCtes(p, $3)); }
  ;

cte_list:
    common_table_expression               { $$ = p.MakeList($1); }
  | cte_list ',' common_table_expression  { $$ = p.Append($1, $3, $2); }
  ;

common_table_expression:
    object_name KW_AS paren_subquery  { $$ = MakeCte(p, $1, nullptr, $2, $3); }
  | object_name '(' identifier_list ')' KW_AS paren_subquery
      { $$ = MakeCte(p, $1, Enclose($2, $3, $4), $5, $6); }
  ;

paren_subquery:
    '(' query ')'                       { $$ = AddParens($1, $2, $3); }
  | '(' paren_subquery ')'              { $$ = AddParens($1, $2, $3); }
  | '(' with_query ')'                  { $$ = AddParens($1, $2, $3); }
  | '(' query subquery_restriction ')'  { $$ = AddParens($1, AddRestriction($2, $3), $4); }
  ;

query:
    query_block
  | query_term order_by_clause for_update_opt     { $$ = AddOrderAndLock(p, $1, $2, $3); }
  | query_term for_update_clause                  { $$ = AddOrderAndLock(p, $1, nullptr, $2); }
  | query_term for_update_clause order_by_clause  { $$ = AddOrderAndLock(p, $1, $3, $2); }
  ;

query_term:
    query_block
  | paren_subquery
  ;

query_block:
    KW_SELECT select_modifier select_item_list into_clause_opt from_clause where_clause hierarchical_clause_opt
    group_by_having_opt model_clause_opt
      { $$ = AddHierarchyAndModel(MakeSelect(p, $1, $2, nullptr, $3, $4, $5, $6, $8, nullptr), $7, $9); }
  | query_term KW_UNION all_opt query_term      { $$ = MakeSetOperation(p, $3 ? soUnionAll : soUnion, $1, $2, $3, $4); }
  | query_term KW_INTERSECT all_opt query_term  { $$ = MakeSetOperation(p, soIntersect, $1, $2, $3, $4); }
  | query_term KW_MINUS all_opt query_term      { $$ = MakeSetOperation(p, soMinus, $1, $2, $3, $4); }
  ;

all_opt:
    KW_ALL
  | %empty
  ;

select_modifier:
    KW_DISTINCT                          { $$ = MakeDistinct(p, dkDistinct, nullptr, $1); }
  | KW_DISTINCT KW_ON '(' expr_list ')'  { $$ = MakeDistinct(p, dkDistinctOn, Enclose($3, $4, $5), $1, $2); }
  | KW_ALL                               { $$ = MakeDistinct(p, dkAll, nullptr, $1); }
  | KW_UNIQUE                            { $$ = MakeDistinct(p, dkUnique, nullptr, $1); }
  | %empty
  ;

select_item_list:
    select_item                       { $$ = p.MakeList($1); }
  | select_item_list ',' select_item  { $$ = p.Append($1, $3, $2); }
  ;

select_item:
    value_expr
  | value_expr column_alias  { $$ = MakeSelectItem(p, $1, $2); }
  ;

column_alias:
    KW_AS string_literal  { $$ = MakeAlias(p, $1, $2); }
  | KW_AS alias_name      { $$ = MakeAlias(p, $1, $2); }
  | alias_name            { $$ = MakeAlias(p, nullptr, $1); }
  ;

into_clause_opt:
    KW_INTO expr_list                     { $$ = MakeInto(p, $2, nullptr, nullptr, $1); }
  | KW_BULK KW_COLLECT KW_INTO expr_list  { $$ = MakeInto(p, $4, $1, $2, $3); }
  | %empty
  ;

where_clause:
    KW_WHERE expr                   { $$ = MakeCondition(p, $2, $1); }
  | KW_WHERE KW_CURRENT KW_OF expr  { $$ = MakeCondition(p, $4, $1, $2, $3); }
  | %empty
  ;

hierarchical_clause_opt:
    KW_CONNECT KW_BY nocycle_opt expr  { $$ = MakeConnectBy(p, $1, $2, $3, $4); }
  | KW_CONNECT KW_BY nocycle_opt expr KW_START KW_WITH expr
      { $$ = AddStartWith(MakeConnectBy(p, $1, $2, $3, $4), $5, $6, $7); }
  | KW_START KW_WITH expr KW_CONNECT KW_BY nocycle_opt expr
      { $$ = AddStartWith(MakeConnectBy(p, $4, $5, $6, $7), $1, $2, $3); }
  | %empty
  ;

nocycle_opt:
    KW_NOCYCLE
  | %empty
  ;
