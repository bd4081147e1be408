/* Queries: set operations, SELECT and its clauses. */

query_stmt:
    query
  | paren_query
  ;

paren_query:
    '(' query ')'        { $$ = AddParens($1, $2, $3); }
  | '(' paren_query ')'  { $$ = AddParens($1, $2, $3); }
  ;

query:
    query_term
  | query_operand KW_ORDER KW_BY sort_item_list  { $$ = AddOnlyOrderBy($1, MakeClause(p, $4, $2, $3)); }
  ;

query_operand:
    query_term
  | paren_query
  ;

query_term:
    KW_SELECT distinct_opt top_opt select_list into_opt from_opt where_opt group_having_opt
      { $$ = MakeSelect(p, $1, $2, $3, $4, $5, $6, $7, $8, nullptr); }
  | query_operand KW_UNION all_opt query_operand
      { $$ = MakeSetOperation(p, $3 ? soUnionAll : soUnion, $1, $2, $3, $4); }
  | query_operand KW_INTERSECT all_opt query_operand  { $$ = MakeSetOperation(p, soIntersect, $1, $2, $3, $4); }
  | query_operand KW_MINUS all_opt query_operand      { $$ = MakeSetOperation(p, soMinus, $1, $2, $3, $4); }
  ;

into_opt:
    KW_INTO expr_list  { $$ = MakeClause(p, $2, $1); }
  | %empty
  ;

all_opt:
    KW_ALL
  | %empty
  ;

distinct_opt:
    KW_DISTINCT                          { $$ = MakeDistinct(p, dkDistinct, nullptr, $1); }
  | KW_DISTINCT KW_ON '(' expr_list ')'  { $$ = MakeDistinct(p, dkDistinctOn, Enclose($3, $4, $5), $1, $2); }
  | KW_ALL                               { $$ = MakeDistinct(p, dkAll, nullptr, $1); }
  | KW_UNIQUE                            { $$ = MakeDistinct(p, dkUnique, nullptr, $1); }
  | KW_DISTINCTROW                       { $$ = MakeDistinct(p, dkDistinctRow, nullptr, $1); }
  | %empty
  ;

top_opt:
    KW_TOP top_value             { $$ = AddTopWords($2, $1, nullptr, nullptr, nullptr); }
  | KW_TOP top_value KW_PERCENT  { $$ = AddTopWords($2, $1, $3, nullptr, nullptr); }
  | %empty
  ;

top_value:
    INTEGER  { $$ = MakeTop(p, nullptr, p.MakeConstExpression($1, ckInteger), nullptr); }
  ;

sort_item_list:
    sort_item                     { $$ = p.MakeList($1); }
  | sort_item_list ',' sort_item  { $$ = p.Append($1, $3, $2); }
  ;

sort_item:
    expr direction_opt  { $$ = MakeSortItem(p, $1, $2, nullptr, nullptr); }
  ;

direction_opt:
    KW_ASC
  | KW_DESC
  | %empty
  ;

group_item:
    expr  { $$ = MakeGroupItem(p, $1); }
  ;

/* Node1 is the GROUP BY, Node2 the HAVING. */
group_having_opt:
    KW_GROUP KW_BY group_item_list  { $$ = MakePair(p, MakeClause(p, $3, $1, $2), nullptr); }
  | KW_GROUP KW_BY group_item_list KW_HAVING expr
      { $$ = MakePair(p, MakeClause(p, $3, $1, $2), MakeCondition(p, $5, $4)); }
  | KW_HAVING expr KW_GROUP KW_BY group_item_list
      { $$ = MakePair(p, MakeClause(p, $5, $3, $4), MakeCondition(p, $2, $1)); }
  | KW_HAVING expr                  { $$ = MakePair(p, nullptr, MakeCondition(p, $2, $1)); }
  | %empty
  ;

group_item_list:
    group_item                      { $$ = p.MakeList($1); }
  | group_item_list ',' group_item  { $$ = p.Append($1, $3, $2); }
  ;

select_list:
    select_item                  { $$ = p.MakeList($1); }
  | select_list ',' select_item  { $$ = p.Append($1, $3, $2); }
  ;

select_item:
    item_expr column_alias  { $$ = MakeSelectItem(p, $1, $2); }
  | item_expr
  | '*'                     { $$ = p.MakeAttrExpression($1); }
  ;

column_alias:
    KW_AS STRING      { $$ = MakeAlias(p, $1, $2); }
  | STRING            { $$ = MakeAlias(p, nullptr, $1); }
  | KW_AS alias_path  { $$ = MakeAlias(p, $1, $2); }
  | alias_path        { $$ = MakeAlias(p, nullptr, $1); }
  ;
