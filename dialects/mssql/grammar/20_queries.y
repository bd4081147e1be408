/* Queries: set operations, WITH, SELECT and its clauses. */

query_expr:
    query_stmt
  | paren_query
  ;

with_query_stmt:
    KW_WITH cte_list query_expr      { $$ = AddWith(nullptr, $1, $2, $3); }
  | ';' KW_WITH cte_list query_expr  { $$ = AddWith($1, $2, $3, $4); }
  ;

with_query:
    KW_WITH cte_list query_expr  { $$ = AddWith(nullptr, $1, $2, $3); }
  ;

with_insert_stmt:
    KW_WITH cte_list insert_stmt      { $$ = AddWith(nullptr, $1, $2, $3); }
  | ';' KW_WITH cte_list insert_stmt  { $$ = AddWith($1, $2, $3, $4); }
  ;

with_update_stmt:
    KW_WITH cte_list update_stmt      { $$ = AddWith(nullptr, $1, $2, $3); }
  | ';' KW_WITH cte_list update_stmt  { $$ = AddWith($1, $2, $3, $4); }
  ;

with_delete_stmt:
    KW_WITH cte_list delete_stmt      { $$ = AddWith(nullptr, $1, $2, $3); }
  | ';' KW_WITH cte_list delete_stmt  { $$ = AddWith($1, $2, $3, $4); }
  ;

with_merge_stmt:
    KW_WITH cte_list merge_stmt      { $$ = AddWith(nullptr, $1, $2, $3); }
  | ';' KW_WITH cte_list merge_stmt  { $$ = AddWith($1, $2, $3, $4); }
  ;

cte_list:
    common_table_expr               { $$ = p.MakeList($1); }
  | xml_namespaces                  { $$ = p.MakeList($1); }
  | cte_list ',' common_table_expr  { $$ = p.Append($1, $3, $2); }
  ;

xml_namespaces:
    KW_XMLNAMESPACES '(' xml_namespace_list ')'  { $$ = MakeSpan<TLzSimpleNode>(p, $1, $4); }
  ;

xml_namespace_list:
    xml_namespace
  | xml_namespace_list ',' xml_namespace
  ;

xml_namespace:
    STRING KW_AS ident
  | KW_DEFAULT STRING
  ;

common_table_expr:
    object_name KW_AS paren_query  { $$ = MakeCte(p, $1, nullptr, $2, $3); }
  | object_name '(' column_name_list ')' KW_AS paren_query
      { $$ = MakeCte(p, $1, Enclose($2, $3, $4), $5, $6); }
  ;

paren_query:
    '(' query_stmt ')'       { $$ = AddParens($1, $2, $3); }
  | '(' paren_query ')'      { $$ = AddParens($1, $2, $3); }
  | '(' with_query_stmt ')'  { $$ = AddParens($1, $2, $3); }
  ;

/* What stands behind a query in parentheses belongs to all of it: see OuterQuery. */
query_stmt:
    select_block option_clause_opt  { $$ = AddOption($1, $2); }
  | query_body compute_clause for_clause_opt option_clause_opt
      { $$ = AddOption(AddFor(AddCompute(OuterQuery(p, $1), $2), $3), $4); }
  | query_body for_clause option_clause_opt
      { $$ = AddOption(AddFor(OuterQuery(p, $1), $2), $3); }
  | paren_query KW_OPTION '(' query_hint_list ')'
      { $$ = AddOption(OuterQuery(p, $1), MakeOption(p, $2, $4, $5)); }
  | paren_query order_by_clause     { $$ = AddOrderBy(OuterQuery(p, $1), $2); }
  ;

query_body:
    select_block
  | paren_query
  | paren_query order_by_clause  { $$ = AddOrderBy(OuterQuery(p, $1), $2); }
  ;

select_block:
    query_body KW_UNION set_all_opt query_body
      { $$ = MakeSetOperation(p, $3 ? soUnionAll : soUnion, $1, $2, $3, $4); }
  | query_body KW_INTERSECT set_all_opt query_body
      { $$ = MakeSetOperation(p, soIntersect, $1, $2, $3, $4); }
  | query_body KW_EXCEPT set_all_opt query_body
      { $$ = MakeSetOperation(p, soExcept, $1, $2, $3, $4); }
  | query_body KW_MINUS set_all_opt query_body
      { $$ = MakeSetOperation(p, soMinus, $1, $2, $3, $4); }
  ;

set_all_opt:
    KW_ALL
  | %empty
  ;

option_clause_opt:
    KW_OPTION '(' query_hint_list ')'  { $$ = MakeOption(p, $1, $3, $4); }
  | %empty
  ;

query_hint_list:
    query_hint                      { $$ = p.MakeList($1); }
  | query_hint_list ',' query_hint  { $$ = p.Append($1, $3, $2); }
  ;

optimize_for_list:
    optimize_for_item                        { $$ = p.MakeList($1); }
  | optimize_for_list ',' optimize_for_item  { $$ = p.Append($1, $3, $2); }
  ;

query_hint:
    KW_HASH KW_GROUP                 { $$ = MakeSlots(p, $1, $2); }
  | KW_ORDER KW_GROUP                { $$ = MakeSlots(p, $1, $2); }
  | KW_CONCAT KW_UNION               { $$ = MakeSlots(p, $1, $2); }
  | KW_HASH KW_UNION                 { $$ = MakeSlots(p, $1, $2); }
  | KW_MERGE KW_UNION                { $$ = MakeSlots(p, $1, $2); }
  | KW_LOOP KW_JOIN                  { $$ = MakeSlots(p, $1, $2); }
  | KW_HASH KW_JOIN                  { $$ = MakeSlots(p, $1, $2); }
  | MERGE_BEFORE_JOIN KW_JOIN        { $$ = MakeSlots(p, $1, $2); }
  | KW_FAST integer_literal          { $$ = MakeSlots(p, $1, $2); }
  | KW_FORCE KW_ORDER                { $$ = MakeSlots(p, $1, $2); }
  | KW_MAXDOP integer_literal        { $$ = MakeSlots(p, $1, $2); }
  | KW_MAXRECURSION integer_literal  { $$ = MakeSlots(p, $1, $2); }
  | KW_ROBUST KW_PLAN                { $$ = MakeSlots(p, $1, $2); }
  | KW_KEEP KW_PLAN                  { $$ = MakeSlots(p, $1, $2); }
  | KW_KEEPFIXED KW_PLAN             { $$ = MakeSlots(p, $1, $2); }
  | KW_EXPAND KW_VIEWS               { $$ = MakeSlots(p, $1, $2); }
  | KW_RECOMPILE                     { $$ = MakeSlots(p, $1); }
  | KW_OPTIMIZE KW_FOR KW_UNKNOWN    { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_OPTIMIZE KW_FOR '(' optimize_for_list ')'
      { $$ = MakeOptimizeFor(p, $1, $2, $3, $4, $5); }
  ;

optimize_for_item:
    AT_NAME KW_UNKNOWN           { $$ = MakeSlots(p, $1, $2); }
  | AT_NAME '=' integer_literal  { $$ = MakeSlots(p, $1, $2, $3); }
  | AT_NAME '=' string_literal   { $$ = MakeSlots(p, $1, $2, $3); }
  | AT_NAME '=' decimal_literal  { $$ = MakeSlots(p, $1, $2, $3); }
  ;

select_block:
    KW_SELECT distinct_opt top_clause_opt select_item_list into_clause_opt from_clause_opt where_clause_opt
    group_having_opt order_by_clause_opt
      { $$ = MakeSelect(p, $1, $2, $3, $4, $5, $6, $7, $8, $9); }
  ;

into_clause_opt:
    KW_INTO arg_list  { $$ = MakeClause(p, $2, $1); }
  | %empty
  ;

distinct_opt:
    KW_DISTINCT                         { $$ = MakeDistinct(p, dkDistinct, nullptr, $1); }
  | KW_DISTINCT KW_ON '(' arg_list ')'  { $$ = MakeDistinct(p, dkDistinctOn, Enclose($3, $4, $5), $1, $2); }
  | KW_ALL                              { $$ = MakeDistinct(p, dkAll, nullptr, $1); }
  | %empty
  ;

top_clause_opt:
    KW_TOP top_value                  { $$ = AddTopWords($2, $1, nullptr, nullptr, nullptr); }
  | KW_TOP top_value KW_PERCENT       { $$ = AddTopWords($2, $1, $3, nullptr, nullptr); }
  | KW_TOP top_value KW_WITH KW_TIES  { $$ = AddTopWords($2, $1, nullptr, $3, $4); }
  | KW_TOP top_value KW_PERCENT KW_WITH KW_TIES
      { $$ = AddTopWords($2, $1, $3, $4, $5); }
  | %empty
  ;

top_value:
    integer_literal     { $$ = MakeTop(p, nullptr, p.MakeConstExpression($1, ckInteger), nullptr); }
  | '(' expr ')'        { $$ = MakeTop(p, $1, $2, $3); }
  | '(' query_stmt ')'  { $$ = MakeTop(p, $1, $2, $3); }
  ;

order_by_clause_opt:
    order_by_clause
  | %empty
  ;

order_by_clause:
    KW_ORDER KW_BY order_by_item_list offset_fetch_opt
      { $$ = MakeClause(p, $3, $1, $2); $$->Node1 = $4; }
  ;

offset_fetch_opt:
    KW_OFFSET expr rows_word  { $$ = MakeOffset(p, $2, nullptr, $1, $3); }
  | KW_OFFSET expr rows_word KW_FETCH first_next expr rows_word KW_ONLY
      { $$ = MakeOffset(p, $2, $6, $1, $3, $4, $5, $7, $8); }
  | %empty
  ;

rows_word:
    KW_ROWS
  ;

first_next:
    KW_FIRST
  | KW_NEXT
  ;

order_by_item_list:
    order_by_item  { $$ = p.MakeList($1); }
  | order_by_item_list ',' order_by_item
      { $$ = p.Append($1, $3, $2); }
  ;

group_by_item_list:
    group_by_item  { $$ = p.MakeList($1); }
  | group_by_item_list ',' group_by_item
      { $$ = p.Append($1, $3, $2); }
  ;

grouping_element_list:
    grouping_element  { $$ = p.MakeList($1); }
  | grouping_element_list ',' grouping_element
      { $$ = p.Append($1, $3, $2); }
  ;

order_by_item:
    expr sort_direction_opt nulls_order_opt
      { $$ = MakeSortItem(p, $1, $2, nullptr, $3); }
  | expr KW_USING comparison_op nulls_order_opt
      { $$ = MakeSortItem(p, $1, $2, $3, $4); }
  ;

sort_direction_opt:
    KW_ASC
  | KW_DESC
  | %empty
  ;

nulls_order_opt:
    KW_NULLS KW_FIRST  { $$ = WithKind(noFirst, p.MakeHolder($1, $2)); }
  | KW_NULLS KW_LAST   { $$ = WithKind(noLast, p.MakeHolder($1, $2)); }
  | %empty
  ;

/* Node1 is the GROUP BY, Node2 the HAVING. */
group_having_opt:
    group_by_clause                 { $$ = MakePair(p, $1, nullptr); }
  | group_by_clause KW_HAVING expr  { $$ = MakePair(p, $1, MakeCondition(p, $3, $2)); }
  | KW_HAVING expr group_by_clause  { $$ = MakePair(p, $3, MakeCondition(p, $2, $1)); }
  | KW_HAVING expr                  { $$ = MakePair(p, nullptr, MakeCondition(p, $2, $1)); }
  | %empty
  ;

group_by_clause:
    KW_GROUP KW_BY group_by_item_list  { $$ = MakeClause(p, $3, $1, $2); }
  | KW_GROUP KW_BY KW_ALL group_by_item_list
      { $$ = MakeClause(p, $4, $1, $2); $$->Token3 = $3; }
  | KW_GROUP KW_BY group_by_item_list KW_WITH cube_or_rollup
      { $$ = MakeClause(p, $3, $1, $2); $$->Token4 = $4; $$->Token5 = $5; }
  | KW_GROUP KW_BY KW_ALL group_by_item_list KW_WITH cube_or_rollup
      { $$ = MakeClause(p, $4, $1, $2); $$->Token3 = $3; $$->Token4 = $5; $$->Token5 = $6; }
  ;

cube_or_rollup:
    KW_CUBE
  | KW_ROLLUP
  ;

group_by_item:
    expr                { $$ = MakeGroupItem(p, $1); }
  | rollup_cube_spec    { $$ = MakeGroupItem(p, $1); }
  | grouping_sets_spec  { $$ = MakeGroupItem(p, $1); }
  ;

rollup_cube_spec:
    KW_ROLLUP '(' grouping_element_list ')'
      { $$ = p.MakeExpression(Expr_Rollup, $1, p.MakeParenthesis($2, $3, $4)); }
  | KW_CUBE '(' grouping_element_list ')'
      { $$ = p.MakeExpression(Expr_Cube, $1, p.MakeParenthesis($2, $3, $4)); }
  ;

grouping_sets_spec:
    KW_GROUPING KW_SETS '(' grouping_element_list ')'
      { $$ = MakeGroupingSets(p, $1, $2, p.MakeParenthesis($3, $4, $5)); }
  ;

grouping_element:
    restricted_expr
  | rollup_cube_spec
  | '(' multi_expr_list ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  | '(' ')'                  { $$ = p.MakeParenthesis($1, nullptr, $2); }
  ;

column_name_list:
    column_name                       { $$ = p.MakeList($1); }
  | column_name_list ',' column_name  { $$ = p.Append($1, $3, $2); }
  | AT_NAME                           { $$ = p.MakeList($1); }
  | column_name_list ',' AT_NAME      { $$ = p.Append($1, $3, $2); }
  ;

name_seq:
    column_name           { $$ = p.MakeList($1); }
  | AT_NAME               { $$ = p.MakeList($1); }
  | name_seq column_name  { $$ = p.Append($1, $2); }
  | name_seq AT_NAME      { $$ = p.Append($1, $2); }
  ;
