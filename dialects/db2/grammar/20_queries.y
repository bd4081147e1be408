/* Queries: WITH, set operations, SELECT, VALUES and their clauses. */

%nterm <Node> query_expression with_query cte parenthesized_query query select_operand select_query ordered_query
  subselect values_query values_clause opt_distinct result_target target_alias group_by_item rollup_cube
  grouping_element sort_item select_option isolation_clause opt_isolation_clause fetch_first_clause opt_fetch_first;
%nterm <ClauseNode> opt_into_clause from_clause opt_where_clause group_by_having group_by_clause order_by_clause
  opt_nulls_order opt_wait;
%nterm <List> cte_list values_row_list result_target_list group_by_list grouping_element_list sort_list
  select_option_list;
%nterm <Token> opt_all opt_sort_direction isolation_level rows_word kept_lock;

query_expression:
    query
  | parenthesized_query
  ;

with_query:
    KW_WITH cte_list query_expression  { $$ = AddWith(nullptr, $1, $2, WithoutCtes(p, $3)); }
  ;

cte_list:
    cte               { $$ = p.MakeList($1); }
  | cte_list ',' cte  { $$ = p.Append($1, $3, $2); }
  ;

cte:
    object_name KW_AS parenthesized_query  { $$ = MakeCte(p, $1, nullptr, $2, $3); }
  | object_name '(' column_name_list ')' KW_AS parenthesized_query
      { $$ = MakeCte(p, $1, Enclose($2, $3, $4), $5, $6); }
  ;

parenthesized_query:
    '(' query ')'                { $$ = AddParens($1, $2, $3); }
  | '(' parenthesized_query ')'  { $$ = AddParens($1, $2, $3); }
  | '(' with_query ')'           { $$ = AddParens($1, $2, $3); }
  ;

query:
    select_query
  | values_query
  ;

select_operand:
    subselect
  | parenthesized_query
  ;

select_query:
    subselect
  | subselect fetch_first_clause                         { $$ = AddTail($1, $2, nullptr); }
  | subselect fetch_first_clause select_option_list      { $$ = AddTail($1, $2, $3); }
  | subselect select_option_list                         { $$ = AddTail($1, nullptr, $2); }
  | ordered_query
  | ordered_query fetch_first_clause                     { $$ = AddTail($1, $2, nullptr); }
  | ordered_query fetch_first_clause select_option_list  { $$ = AddTail($1, $2, $3); }
  | ordered_query select_option_list                     { $$ = AddTail($1, nullptr, $2); }
  ;

ordered_query:
    select_operand order_by_clause  { $$ = OrderQuery(p, $1, $2); }
  ;

subselect:
    KW_SELECT opt_distinct result_target_list opt_into_clause from_clause opt_where_clause group_by_having
      { $$ = MakeSelect(p, $1, $2, nullptr, $3, $4, $5, $6, $7, nullptr); }
  | select_operand KW_UNION opt_all select_operand      { $$ = Combine(p, $1, $2, $3, $4); }
  | select_operand KW_INTERSECT opt_all select_operand  { $$ = Combine(p, $1, $2, $3, $4); }
  | select_operand KW_EXCEPT opt_all select_operand     { $$ = Combine(p, $1, $2, $3, $4); }
  ;

opt_all:
    KW_ALL
  | %empty
  ;

/* VALUES takes one set operator at most. */
values_query:
    values_clause
  | values_clause KW_EXCEPT opt_all values_clause     { $$ = Combine(p, $1, $2, $3, $4); }
  | values_clause KW_INTERSECT opt_all values_clause  { $$ = Combine(p, $1, $2, $3, $4); }
  | values_clause KW_UNION opt_all values_clause      { $$ = Combine(p, $1, $2, $3, $4); }
  | select_operand KW_UNION opt_all values_clause     { $$ = Combine(p, $1, $2, $3, $4); }
  | values_clause KW_UNION opt_all select_operand opt_fetch_first
      { $$ = AddTail(Combine(p, $1, $2, $3, $4), $5, nullptr); }
  | values_clause KW_UNION opt_all select_operand order_by_clause opt_fetch_first
      { $$ = AddTail(AddOrderBy(Combine(p, $1, $2, $3, $4), $5), $6, nullptr); }
  ;

values_clause:
    KW_VALUES values_row_list                           { $$ = MakeValues(p, $1, $2); }
  | KW_VALUES values_row_list KW_INTO column_name_list  { $$ = MakeValues(p, $1, $2, $3, $4); }
  ;

values_row_list:
    in_operand                      { $$ = p.MakeList($1); }
  | values_row_list ',' in_operand  { $$ = p.Append($1, $3, $2); }
  ;

opt_distinct:
    KW_DISTINCT  { $$ = MakeDistinct(p, dkDistinct, nullptr, $1); }
  | KW_ALL       { $$ = MakeDistinct(p, dkAll, nullptr, $1); }
  | %empty
  ;

result_target_list:
    result_target                         { $$ = p.MakeList($1); }
  | result_target_list ',' result_target  { $$ = p.Append($1, $3, $2); }
  ;

result_target:
    value_expr
  | value_expr target_alias  { $$ = MakeSelectItem(p, $1, $2); }
  | '*'                      { $$ = p.MakeAttrExpression($1); }
  ;

target_alias:
    KW_AS T_STRING    { $$ = MakeAlias(p, $1, $2); }
  | KW_AS alias_name  { $$ = MakeAlias(p, $1, $2); }
  | alias_name        { $$ = MakeAlias(p, nullptr, $1); }
  ;

opt_into_clause:
    KW_INTO expr_list  { $$ = MakeClause(p, $2, $1); }
  | %empty
  ;

from_clause:
    KW_FROM table_ref_list  { $$ = MakeClause(p, $2, $1); }
  ;

opt_where_clause:
    KW_WHERE expr                   { $$ = MakeCondition(p, $2, $1); }
  | KW_WHERE KW_CURRENT KW_OF expr  { $$ = MakeCondition(p, $4, $1, $2, $3); }
  | %empty
  ;

/* Node1 is the GROUP BY, Node2 the HAVING. */
group_by_having:
    group_by_clause                 { $$ = MakePair(p, $1, nullptr); }
  | group_by_clause KW_HAVING expr  { $$ = MakePair(p, $1, MakeCondition(p, $3, $2)); }
  | KW_HAVING expr group_by_clause  { $$ = MakePair(p, $3, MakeCondition(p, $2, $1)); }
  | KW_HAVING expr                  { $$ = MakePair(p, nullptr, MakeCondition(p, $2, $1)); }
  | %empty
  ;

group_by_clause:
    KW_GROUP KW_BY group_by_list  { $$ = MakeClause(p, $3, $1, $2); }
  ;

group_by_list:
    group_by_item                    { $$ = p.MakeList($1); }
  | group_by_list ',' group_by_item  { $$ = p.Append($1, $3, $2); }
  ;

group_by_item:
    expr         { $$ = MakeGroupItem(p, $1); }
  | rollup_cube  { $$ = MakeGroupItem(p, $1); }
  | KW_GROUPING KW_SETS '(' grouping_element_list ')'
      { $$ = MakeGroupItem(p, MakeGroupingSets(p, $1, $2, p.MakeParenthesis($3, $4, $5))); }
  ;

rollup_cube:
    KW_ROLLUP '(' grouping_element_list ')'  { $$ = p.MakeExpression(Expr_Rollup, $1, p.MakeParenthesis($2, $3, $4)); }
  | KW_CUBE '(' grouping_element_list ')'    { $$ = p.MakeExpression(Expr_Cube, $1, p.MakeParenthesis($2, $3, $4)); }
  ;

grouping_element_list:
    grouping_element                            { $$ = p.MakeList($1); }
  | grouping_element_list ',' grouping_element  { $$ = p.Append($1, $3, $2); }
  ;

grouping_element:
    simple_expr
  | rollup_cube
  | '(' expr_list ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  | '(' ')'            { $$ = p.MakeParenthesis($1, nullptr, $2); }
  ;

order_by_clause:
    KW_ORDER KW_BY sort_list  { $$ = MakeClause(p, $3, $1, $2); }
  ;

sort_list:
    sort_item                { $$ = p.MakeList($1); }
  | sort_list ',' sort_item  { $$ = p.Append($1, $3, $2); }
  ;

sort_item:
    expr opt_sort_direction opt_nulls_order            { $$ = MakeSortItem(p, $1, $2, nullptr, $3); }
  | expr KW_USING comparison_operator opt_nulls_order  { $$ = MakeSortItem(p, $1, $2, $3, $4); }
  | KW_ORDER KW_OF object_name                         { $$ = MakeGivenOrder(p, $1, $2, $3); }
  | KW_INPUT KW_SEQUENCE                               { $$ = MakeGivenOrder(p, $1, $2, nullptr); }
  ;

opt_sort_direction:
    KW_ASC
  | KW_DESC
  | %empty
  ;

opt_nulls_order:
    KW_NULLS KW_FIRST  { $$ = WithKind(noFirst, p.MakeHolder($1, $2)); }
  | KW_NULLS KW_LAST   { $$ = WithKind(noLast, p.MakeHolder($1, $2)); }
  | %empty
  ;

fetch_first_clause:
    KW_FETCH KW_FIRST T_INTEGER rows_word KW_ONLY  { $$ = MakeSlots(p, $1, $2, $3, $4, $5); }
  | KW_FETCH KW_FIRST rows_word KW_ONLY            { $$ = MakeSlots(p, $1, $2, $3, $4); }
  ;

opt_fetch_first:
    fetch_first_clause
  | %empty
  ;

rows_word:
    KW_ROW
  | KW_ROWS
  ;

select_option_list:
    select_option                     { $$ = p.MakeList($1); }
  | select_option_list select_option  { $$ = p.Append($1, $2); }
  ;

select_option:
    KW_FOR KW_UPDATE KW_OF object_name_list opt_wait  { $$ = MakeForUpdate(p, lkUpdateOf, $4, $5, $1, $2, $3); }
  | KW_FOR KW_READ KW_ONLY                  { $$ = MakeForUpdate(p, lkReadOnly, nullptr, nullptr, $1, $2, $3); }
  | KW_FOR KW_FETCH KW_ONLY                 { $$ = MakeForUpdate(p, lkReadOnly, nullptr, nullptr, $1, $2, $3); }
  | KW_OPTIMIZE KW_FOR T_INTEGER rows_word  { $$ = MakeSlots(p, $1, $2, $3, $4); }
  | isolation_clause
  ;

opt_wait:
    KW_WAIT T_INTEGER  { $$ = MakeWait(p, $1, $2); }
  | %empty
  ;

isolation_clause:
    T_WITH_ISOLATION isolation_level  { $$ = p.MakeHolder($1, $2); }
  | T_WITH_ISOLATION isolation_level KW_USE KW_AND KW_KEEP kept_lock KW_LOCKS
      { $$ = p.MakeHolder($1, $2, $3, $4, $5, $6, $7); }
  ;

opt_isolation_clause:
    isolation_clause
  | %empty
  ;

isolation_level:
    KW_RR
  | KW_RS
  | KW_CS
  | KW_UR
  ;

kept_lock:
    KW_SHARE
  | KW_UPDATE
  | KW_EXCLUSIVE
  ;
