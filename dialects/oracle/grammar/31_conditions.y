/* Conditions over rows and lists, and CASE. */

%nterm <Token> quantifier comparison_operator operator_sign;
%nterm <Node> tuple_condition in_operand in_item of_type_item case_expression case_operand_opt when_clause;
%nterm <List> expr_list expr_tuple in_item_list of_type_list when_clause_list;
%nterm <ClauseNode> else_clause_opt;

tuple_condition:
    '(' expr_tuple ')' KW_IN in_operand  { $$ = p.MakeExpression(Expr_In, $4, p.MakeParenthesis($1, $2, $3), $5); }
  | '(' expr_tuple ')' KW_NOT KW_IN in_operand
      { $$ = p.MakeWords(Expr_NotIn, p.MakeParenthesis($1, $2, $3), {$4, $5}, $6); }
  | '(' expr_tuple ')' comparison_operator quantifier paren_subquery
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, $5, $6); }
  | '(' expr_tuple ')' comparison_operator paren_subquery
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  | '(' expr_tuple ')' comparison_operator '(' expr_tuple ')'
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, p.MakeParenthesis($5, $6, $7)); }
  | '(' expr_tuple ')' comparison_operator quantifier '(' expr_tuple ')'
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, $5, p.MakeParenthesis($6, $7, $8)); }
  | '(' expr_tuple ')' KW_OVERLAPS '(' expr_tuple ')'
      { $$ = p.MakeExpression(Expr_Other, $4, p.MakeParenthesis($1, $2, $3), p.MakeParenthesis($5, $6, $7)); }
  ;

expr_list:
    expr                { $$ = p.MakeList($1); }
  | expr_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

expr_tuple:
    expr_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

quantifier:
    KW_ANY
  | KW_SOME
  | KW_ALL
  ;

comparison_operator:
    TK_OPERATOR
  | operator_sign
  | TK_COMPARE
  ;

operator_sign:
    '+'
  | '-'
  | '*'
  | '/'
  | '%'
  | '^'
  | '<'
  | '>'
  | '='
  ;

in_operand:
    paren_subquery        { $$ = MakeSubquery(p, $1); }
  | '(' in_item_list ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  | object_name           { $$ = p.MakeExpression(Expr_Attr, nullptr, $1); }
  | string_literal        { $$ = p.MakeAttrExpression($1); }
  | integer_literal       { $$ = p.MakeAttrExpression($1); }
  ;

in_item_list:
    in_item                   { $$ = p.MakeList($1); }
  | in_item_list ',' in_item  { $$ = p.Append($1, $3, $2); }
  ;

in_item:
    expr
  | '(' expr_tuple ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  ;

of_type_list:
    of_type_item                   { $$ = p.MakeList($1); }
  | of_type_list ',' of_type_item  { $$ = p.Append($1, $3, $2); }
  ;

of_type_item:
    object_name          { $$ = MakeSlotsWith(p, $1); }
  | KW_ONLY object_name  { $$ = MakeSlotsWith(p, $2, $1); }
  ;

case_expression:
    KW_CASE case_operand_opt when_clause_list else_clause_opt KW_END
      { $$ = MakeCase(p, $1, $2, $3, $4, $5); }
  ;

case_operand_opt:
    expr
  | %empty
  ;

when_clause_list:
    when_clause                   { $$ = p.MakeList($1); }
  | when_clause_list when_clause  { $$ = p.Append($1, $2); }
  ;

when_clause:
    KW_WHEN expr KW_THEN expr  { $$ = MakeWhen(p, $1, $2, $3, $4); }
  ;

else_clause_opt:
    KW_ELSE expr  { $$ = MakeSlotsWith(p, $2, $1); }
  | %empty
  ;
