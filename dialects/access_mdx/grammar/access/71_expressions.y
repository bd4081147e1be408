/* Expressions. "&" and "!" come as OPERATOR. */

expr:
    primary
  | '+' expr %prec PREFIX_SIGN                 { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' expr %prec PREFIX_SIGN                 { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '%' expr                                   { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '^' expr                                   { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | expr '%'                                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | expr '^'                                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | expr '+' expr                              { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '-' expr                              { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '*' expr                              { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '/' expr                              { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '%' expr                              { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '^' expr                              { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '<' expr                              { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '>' expr                              { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '=' expr                              { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr COMPARISON_OP expr                    { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr OPERATOR expr                         { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | OPERATOR expr                              { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | expr OPERATOR %prec POSTFIX_OPERATOR       { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  | expr KW_AND expr                           { $$ = p.MakeExpression(Expr_AND, $2, $1, $3); }
  | expr KW_OR expr                            { $$ = p.MakeExpression(Expr_OR, $2, $1, $3); }
  | KW_NOT expr                                { $$ = p.MakeExpression(Expr_NOT, $1, nullptr, $2); }
  | expr KW_LIKE expr                          { $$ = p.MakeExpression(Expr_Like, $2, $1, $3); }
  | expr KW_NOT KW_LIKE expr                   { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | expr KW_IS KW_NULL                         { $$ = p.MakeWords(Expr_IsNull, $1, {$2, $3}); }
  | expr KW_IS KW_NOT KW_NULL                  { $$ = p.MakeWords(Expr_IsNotNull, $1, {$2, $3, $4}); }
  | expr KW_BETWEEN bound_expr KW_AND bound_expr %prec KW_IN
      { $$ = p.MakeExpression(Expr_Between, $2, $1, p.MakeExpression(Expr_BetweenTo, $4, $3, $5)); }
  | expr KW_NOT KW_BETWEEN bound_expr KW_AND bound_expr %prec KW_IN
      { $$ = p.MakeWords(Expr_NotBetween, $1, {$2, $3}, p.MakeExpression(Expr_BetweenTo, $5, $4, $6)); }
  | expr KW_IN in_operand                      { $$ = p.MakeExpression(Expr_In, $2, $1, $3); }
  | expr KW_NOT KW_IN in_operand               { $$ = p.MakeWords(Expr_NotIn, $1, {$2, $3}, $4); }
  | expr any_operator quantifier paren_query   { $$ = MakeQuantified(p, $1, $2, $3, $4); }
  | expr any_operator quantifier '(' row_items ')'
      { $$ = MakeQuantified(p, $1, $2, $3, p.MakeParenthesis($4, $5, $6)); }
  | expr any_operator quantifier '(' expr ')'  { $$ = MakeQuantified(p, $1, $2, $3, p.MakeParenthesis($4, $5, $6)); }
  | row_predicate
  ;

/* The bounds of BETWEEN. */
bound_expr:
    primary
  | '+' bound_expr %prec PREFIX_SIGN            { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' bound_expr %prec PREFIX_SIGN            { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '%' bound_expr                              { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '^' bound_expr                              { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | bound_expr '%'                              { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | bound_expr '^'                              { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | bound_expr '+' bound_expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | bound_expr '-' bound_expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | bound_expr '*' bound_expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | bound_expr '/' bound_expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | bound_expr '%' bound_expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | bound_expr '^' bound_expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | bound_expr '<' bound_expr                   { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | bound_expr '>' bound_expr                   { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | bound_expr '=' bound_expr                   { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | bound_expr COMPARISON_OP bound_expr         { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | bound_expr OPERATOR bound_expr              { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | OPERATOR bound_expr                         { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | bound_expr OPERATOR %prec POSTFIX_OPERATOR  { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  ;

/* An item of a select list. Anything else needs parentheses there. */
item_expr:
    primary
  | '+' item_expr %prec PREFIX_SIGN    { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' item_expr %prec PREFIX_SIGN    { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | item_expr '+' item_expr            { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | item_expr '-' item_expr            { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | item_expr '*' item_expr            { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | item_expr '/' item_expr            { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | item_expr '<' item_expr            { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | item_expr '>' item_expr            { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | item_expr '=' item_expr            { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | item_expr COMPARISON_OP item_expr  { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | item_expr OPERATOR item_expr       { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | OPERATOR item_expr                 { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  ;
