/* Rows, and what compares them. */

row_predicate:
    '(' row_items ')' KW_IN paren_query
      { $$ = p.MakeExpression(Expr_In, $4, p.MakeParenthesis($1, $2, $3),
                              MakeSubquery(p, $5)); }
  | '(' row_items ')' KW_NOT KW_IN paren_query
      { $$ = p.MakeWords(Expr_NotIn, p.MakeParenthesis($1, $2, $3), {$4, $5},
                         MakeSubquery(p, $6)); }
  | '(' row_items ')' any_operator quantifier paren_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, $5, $6); }
  | '(' row_items ')' any_operator paren_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  | '(' row_items ')' any_operator '(' row_items ')'
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, p.MakeParenthesis($5, $6, $7)); }
  | '(' row_items ')' any_operator quantifier '(' row_items ')'
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, $5, p.MakeParenthesis($6, $7, $8)); }
  ;

/* Two at least. */
row_items:
    row_head ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

row_head:
    row_head ',' expr  { $$ = p.Append($1, $3, $2); }
  | expr               { $$ = p.MakeList($1); }
  ;

quantifier:
    KW_ANY | KW_SOME | KW_ALL
  ;

/* The analysis refuses those that compare nothing. */
any_operator:
    OPERATOR | COMPARISON_OP | '+' | '-' | '*' | '/' | '%' | '^' | '<' | '>' | '='
  ;
