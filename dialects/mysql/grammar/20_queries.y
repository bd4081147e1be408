/* Queries: set operations, SELECT and its clauses. */

query:
    query_with_tail
  | parenthesized_query
  ;

parenthesized_query:
    '(' query_with_tail ')'      { $$ = AddParens($1, $2, $3); }
  | '(' parenthesized_query ')'  { $$ = AddParens($1, $2, $3); }
  ;

query_with_tail:
    query_term
  | query_operand order_by_clause limit_clause_opt locking_clause_opt  { $$ = AddTail(p, $1, $2, $3, $4); }
  | query_operand limit_clause_opt locking_clause                      { $$ = AddTail(p, $1, nullptr, $2, $3); }
  | query_operand limit_clause                                         { $$ = AddTail(p, $1, nullptr, $2, nullptr); }
  ;

query_operand:
    query_term
  | parenthesized_query
  ;

query_term:
    select_block
  | query_operand KW_UNION set_quantifier query_operand      { $$ = Combine(p, $1, $2, $3, $4); }
  | query_operand KW_INTERSECT set_quantifier query_operand  { $$ = Combine(p, $1, $2, $3, $4); }
  | query_operand KW_MINUS set_quantifier query_operand      { $$ = Combine(p, $1, $2, $3, $4); }
  ;

body_query:
    select_block
  | body_query KW_UNION set_quantifier query_operand      { $$ = Combine(p, $1, $2, $3, $4); }
  | body_query KW_INTERSECT set_quantifier query_operand  { $$ = Combine(p, $1, $2, $3, $4); }
  | body_query KW_MINUS set_quantifier query_operand      { $$ = Combine(p, $1, $2, $3, $4); }
  ;

set_quantifier:
    KW_ALL
  | KW_DISTINCT
  | %empty
  ;

select_block:
    KW_SELECT distinct_opt select_hints_opt select_target_list
      { $$ = MakeSelectBlock(p, $1, $2, $3, $4); }
  | KW_SELECT distinct_opt select_hints_opt select_target_list from_clause where_clause_opt group_having_opt
      { $$ = MakeSelectBlock(p, $1, $2, $3, $4, nullptr, $5, $6, $7); }
  | KW_SELECT distinct_opt select_hints_opt select_target_list into_clause from_clause where_clause_opt group_having_opt
      { $$ = MakeSelectBlock(p, $1, $2, $3, $4, $5, $6, $7, $8); }
  | KW_SELECT distinct_opt select_hints_opt select_target_list from_clause where_clause_opt group_having_opt into_clause
      { $$ = MakeSelectBlock(p, $1, $2, $3, $4, $8, $5, $6, $7); }
  ;

distinct_opt:
    KW_DISTINCT     { $$ = MakeDistinct(p, dkDistinct, nullptr, $1); }
  | KW_DISTINCTROW  { $$ = MakeDistinct(p, dkDistinct, nullptr, $1); }
  | KW_ALL          { $$ = MakeDistinct(p, dkAll, nullptr, $1); }
  | %empty
  ;

select_hints_opt:
    select_option_list  { $$ = MakeSelectHints(p, $1); }
  | %empty
  ;

select_option_list:
    select_option                     { $$ = p.MakeList($1); }
  | select_option_list select_option  { $$ = p.Append($1, $2); }
  ;

select_option:
    KW_HIGH_PRIORITY
  | KW_SQL_CALC_FOUND_ROWS
  | KW_SQL_BIG_RESULT
  | KW_STRAIGHT_JOIN
  ;

select_target_list:
    select_target                         { $$ = p.MakeList($1); }
  | select_target_list ',' select_target  { $$ = p.Append($1, $3, $2); }
  ;

select_target:
    restricted_expr
  | restricted_expr target_alias  { $$ = MakeSelectItem(p, $1, $2); }
  | '*'                           { $$ = p.MakeAttrExpression($1); }
  ;

target_alias:
    KW_AS T_STRING      { $$ = MakeAlias(p, $1, $2); }
  | KW_AS dotted_alias  { $$ = MakeAlias(p, $1, $2); }
  | dotted_alias        { $$ = MakeAlias(p, nullptr, $1); }
  ;

into_clause:
    KW_INTO expr_list  { $$ = MakeClause(p, $2, $1); }
  ;

where_clause_opt:
    KW_WHERE expr  { $$ = MakeCondition(p, $2, $1); }
  | %empty
  ;

group_having_opt:
    group_by_clause                { $$ = MakePair(p, $1, nullptr); }
  | group_by_clause having_clause  { $$ = MakePair(p, $1, $2); }
  | having_clause group_by_clause  { $$ = MakePair(p, $2, $1); }
  | having_clause                  { $$ = MakePair(p, nullptr, $1); }
  | %empty
  ;

group_by_clause:
    KW_GROUP KW_BY group_item_list  { $$ = MakeClause(p, $3, $1, $2); }
  ;

having_clause:
    KW_HAVING expr  { $$ = MakeCondition(p, $2, $1); }
  ;

group_item_list:
    group_item                      { $$ = p.MakeList($1); }
  | group_item_list ',' group_item  { $$ = p.Append($1, $3, $2); }
  ;

group_item:
    restricted_expr alias_opt direction_opt  { $$ = MakeGroupKey(p, $1, $2, $3); }
  ;

direction_opt:
    KW_ASC
  | KW_DESC
  | %empty
  ;

order_by_opt:
    order_by_clause
  | %empty
  ;

order_by_clause:
    KW_ORDER KW_BY sort_list  { $$ = MakeClause(p, $3, $1, $2); }
  ;

sort_list:
    sort_item                { $$ = p.MakeList($1); }
  | sort_list ',' sort_item  { $$ = p.Append($1, $3, $2); }
  ;

sort_item:
    expr direction_opt           { $$ = MakeSortItem(p, $1, $2, nullptr, nullptr); }
  | expr KW_USING comparison_op  { $$ = MakeSortItem(p, $1, $2, $3, nullptr); }
  ;

limit_clause_opt:
    limit_clause
  | %empty
  ;

limit_clause:
    KW_LIMIT limit_value                        { $$ = MakeLimit(p, $1, $2); }
  | KW_LIMIT limit_value ',' limit_value        { $$ = MakeLimit(p, $1, $4, $3, $2); }
  | KW_LIMIT limit_value KW_OFFSET limit_value  { $$ = MakeLimit(p, $1, $2, $3, $4); }
  ;

limit_value:
    T_INTEGER
  | ident
  ;

locking_clause_opt:
    locking_clause
  | %empty
  ;

locking_clause:
    KW_FOR KW_UPDATE                { $$ = MakeForUpdate(p, lkUpdate, nullptr, nullptr, $1, $2); }
  | KW_LOCK KW_IN KW_SHARE KW_MODE  { $$ = MakeForUpdate(p, lkShareMode, nullptr, nullptr, $1, $2, $3, $4); }
  ;
