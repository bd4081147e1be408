/* GROUP BY, HAVING, MODEL, ORDER BY and FOR UPDATE. */

%nterm <Token> sort_order_opt;
%nterm <Node> group_by_item rollup_cube_clause grouping_sets_clause grouping_element model_clause_opt order_by_item
  for_update_opt for_update_clause;
%nterm <List> group_by_item_list grouping_element_list order_by_items;
%nterm <ClauseNode> group_by_having_opt order_by_clause order_by_opt nulls_order_opt lock_wait_opt;

/* Node1 is the GROUP BY, Node2 the HAVING. */
group_by_having_opt:
    KW_GROUP KW_BY group_by_item_list  { $$ = MakePair(p, MakeClause(p, $3, $1, $2), nullptr); }
  | KW_HAVING expr                     { $$ = MakePair(p, nullptr, MakeCondition(p, $2, $1)); }
  | KW_GROUP KW_BY group_by_item_list KW_HAVING expr
      { $$ = MakePair(p, MakeClause(p, $3, $1, $2), MakeCondition(p, $5, $4)); }
  | KW_HAVING expr KW_GROUP KW_BY group_by_item_list
      { $$ = MakePair(p, MakeClause(p, $5, $3, $4), MakeCondition(p, $2, $1)); }
  | %empty
  ;

group_by_item_list:
    group_by_item                         { $$ = p.MakeList($1); }
  | group_by_item_list ',' group_by_item  { $$ = p.Append($1, $3, $2); }
  ;

group_by_item:
    expr                  { $$ = MakeGroupItem(p, $1); }
  | rollup_cube_clause    { $$ = MakeGroupItem(p, $1); }
  | grouping_sets_clause  { $$ = MakeGroupItem(p, $1); }
  ;

rollup_cube_clause:
    KW_ROLLUP '(' grouping_element_list ')'  { $$ = p.MakeExpression(Expr_Rollup, $1, p.MakeParenthesis($2, $3, $4)); }
  | KW_CUBE '(' grouping_element_list ')'    { $$ = p.MakeExpression(Expr_Cube, $1, p.MakeParenthesis($2, $3, $4)); }
  ;

grouping_sets_clause:
    KW_GROUPING KW_SETS '(' grouping_element_list ')'
      { $$ = MakeGroupingSets(p, $1, $2, p.MakeParenthesis($3, $4, $5)); }
  ;

grouping_element_list:
    grouping_element                            { $$ = p.MakeList($1); }
  | grouping_element_list ',' grouping_element  { $$ = p.Append($1, $3, $2); }
  ;

grouping_element:
    simple_expr
  | rollup_cube_clause
  | '(' expr_list ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  | '(' ')'            { $$ = p.MakeParenthesis($1, nullptr, $2); }
  ;

model_clause_opt:
    KW_MODEL model_column_clauses model_rules_clause  { $$ = p.Make<TLz_ModelClause>(); }
  | %empty
  ;

model_column_clauses:
    KW_PARTITION KW_BY '(' object_name_items ')' KW_DIMENSION KW_BY '(' object_name_items ')'
    KW_MEASURES '(' object_name_items ')'
  ;

model_rules_clause:
    KW_RULES '(' model_rule_list ')'
  ;

model_rule_list:
    model_rule
  | model_rule_list ',' model_rule
  ;

model_rule:
    model_cell '=' expr
  ;

model_cell:
    object_name '[' expr_list ']'
  ;

model_cell_reference:
    model_cell
  ;

order_by_clause:
    KW_ORDER KW_BY order_by_items              { $$ = MakeClause(p, $3, $1, $2); }
  | KW_ORDER KW_SIBLINGS KW_BY order_by_items  { $$ = MakeClause(p, $4, $1, $2, $3); }
  ;

order_by_opt:
    order_by_clause
  | %empty
  ;

order_by_items:
    order_by_item                     { $$ = p.MakeList($1); }
  | order_by_items ',' order_by_item  { $$ = p.Append($1, $3, $2); }
  ;

order_by_item:
    expr sort_order_opt nulls_order_opt  { $$ = MakeSortItem(p, $1, $2, nullptr, $3); }
  | expr KW_USING comparison_operator nulls_order_opt
      { $$ = MakeSortItem(p, $1, $2, $3, $4); }
  ;

sort_order_opt:
    KW_ASC
  | KW_DESC
  | %empty
  ;

nulls_order_opt:
    KW_NULLS KW_FIRST  { $$ = WithKind(noFirst, p.MakeHolder($1, $2)); }
  | KW_NULLS KW_LAST   { $$ = WithKind(noLast, p.MakeHolder($1, $2)); }
  | %empty
  ;

for_update_opt:
    for_update_clause
  | %empty
  ;

for_update_clause:
    KW_FOR KW_UPDATE lock_wait_opt  { $$ = MakeForUpdate(p, lkUpdate, nullptr, $3, $1, $2); }
  | KW_FOR KW_READ KW_ONLY          { $$ = MakeForUpdate(p, lkReadOnly, nullptr, nullptr, $1, $2, $3); }
  | KW_FOR KW_UPDATE KW_OF object_name_list lock_wait_opt
      { $$ = MakeForUpdate(p, lkUpdateOf, $4, $5, $1, $2, $3); }
  ;

lock_wait_opt:
    KW_NOWAIT                { $$ = MakeWait(p, $1, nullptr); }
  | KW_WAIT integer_literal  { $$ = MakeWait(p, $1, $2); }
  | KW_SKIP KW_LOCKED        { $$ = p.MakeHolder($1, $2); }
  | %empty
  ;
