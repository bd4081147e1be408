/* Operators and predicates. Select items and the bounds of BETWEEN take fewer of them than conditions do. */

expr:
    primary_expr
  | row_comparison
  | KW_BINARY expr %prec T_UMINUS        { $$ = p.MakeExpression(Expr_Other, $1, nullptr, $2); }
  | '+' expr %prec T_UMINUS              { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' expr %prec T_UMINUS              { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | expr KW_COLLATE ident                { $$ = MakeCollate(p, $1, $2, $3); }
  | expr '*' expr                        { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '/' expr                        { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '%' expr                        { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr KW_DIV expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr KW_MOD expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '+' expr                        { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '-' expr                        { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '^' expr                        { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '<' expr                        { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '>' expr                        { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '=' expr                        { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr T_COMPARE expr                  { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr T_ASSIGN expr %prec T_VALUE     { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | expr T_OPERATOR expr                 { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | T_OPERATOR expr %prec T_UMINUS       { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | expr T_OPERATOR %prec T_POSTFIX      { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  | expr KW_AND expr                     { $$ = p.MakeExpression(Expr_AND, $2, $1, $3); }
  | expr KW_OR expr                      { $$ = p.MakeExpression(Expr_OR, $2, $1, $3); }
  | expr KW_XOR expr                     { $$ = p.MakeExpression(Expr_XOR, $2, $1, $3); }
  | expr T_AND_SIGNS expr                { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | expr T_OR_SIGNS expr                 { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | KW_NOT expr %prec T_NEGATION         { $$ = p.MakeExpression(Expr_NOT, $1, nullptr, $2); }
  | expr KW_LIKE expr                    { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr KW_REGEXP expr                  { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr KW_RLIKE expr                   { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr KW_NOT KW_LIKE expr             { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | expr KW_NOT KW_REGEXP expr           { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | expr KW_NOT KW_RLIKE expr            { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | expr KW_LIKE expr KW_ESCAPE expr
      { $$ = p.MakeExpression(Expr_Comparison, $2, $1, p.MakeExpression(Expr_Escape, $4, $3, $5)); }
  | expr KW_NOT KW_LIKE expr KW_ESCAPE expr
      { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, p.MakeExpression(Expr_Escape, $5, $4, $6)); }
  | expr KW_IS KW_NULL                   { $$ = p.MakeWords(Expr_IsNull, $1, {$2, $3}); }
  | expr KW_IS KW_NOT KW_NULL            { $$ = p.MakeWords(Expr_IsNotNull, $1, {$2, $3, $4}); }
  | expr KW_IN in_operand                { $$ = p.MakeExpression(Expr_In, $2, $1, $3); }
  | expr KW_NOT KW_IN in_operand         { $$ = p.MakeWords(Expr_NotIn, $1, {$2, $3}, $4); }
  | expr KW_IS boolean_literal           { $$ = p.MakeWords(Expr_IsNull, $1, {$2, $3}); }
  | expr KW_IS KW_NOT boolean_literal    { $$ = p.MakeWords(Expr_IsNotNull, $1, {$2, $3, $4}); }
  | expr KW_BETWEEN simple_expr KW_AND simple_expr %prec KW_BETWEEN
      { $$ = p.MakeExpression(Expr_Between, $2, $1, p.MakeExpression(Expr_BetweenTo, $4, $3, $5)); }
  | expr KW_NOT KW_BETWEEN simple_expr KW_AND simple_expr %prec KW_BETWEEN
      { $$ = p.MakeWords(Expr_NotBetween, $1, {$2, $3}, p.MakeExpression(Expr_BetweenTo, $5, $4, $6)); }
  | expr comparison_op quantifier row_or_query
      { $$ = MakeQuantified(p, $1, $2, $3, $4); }
  | expr comparison_op quantifier '(' expr ')'
      { $$ = MakeQuantified(p, $1, $2, $3, p.MakeParenthesis($4, $5, $6)); }
  | expr KW_IS of_types                  { $$ = p.MakeExpression(Expr_NotSupported, $2, $1); }
  | expr KW_IS KW_NOT of_types           { $$ = p.MakeExpression(Expr_NotSupported, $2, $1); }
  ;

restricted_expr:
    primary_expr
  | KW_BINARY restricted_expr %prec T_UMINUS        { $$ = p.MakeExpression(Expr_Other, $1, nullptr, $2); }
  | '+' restricted_expr %prec T_UMINUS              { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' restricted_expr %prec T_UMINUS              { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | restricted_expr KW_COLLATE ident                { $$ = MakeCollate(p, $1, $2, $3); }
  | restricted_expr '*' restricted_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr '/' restricted_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr '%' restricted_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr KW_DIV restricted_expr          { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr KW_MOD restricted_expr          { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr '+' restricted_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr '-' restricted_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr '^' restricted_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr '<' restricted_expr             { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | restricted_expr '>' restricted_expr             { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | restricted_expr '=' restricted_expr             { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | restricted_expr T_COMPARE restricted_expr       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | restricted_expr T_ASSIGN restricted_expr %prec T_VALUE
      { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | restricted_expr T_OPERATOR restricted_expr      { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | T_OPERATOR restricted_expr %prec T_UMINUS       { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | restricted_expr KW_AND restricted_expr          { $$ = p.MakeExpression(Expr_AND, $2, $1, $3); }
  | restricted_expr KW_OR restricted_expr           { $$ = p.MakeExpression(Expr_OR, $2, $1, $3); }
  | restricted_expr KW_XOR restricted_expr          { $$ = p.MakeExpression(Expr_XOR, $2, $1, $3); }
  | restricted_expr T_AND_SIGNS restricted_expr     { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | restricted_expr T_OR_SIGNS restricted_expr      { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | KW_NOT restricted_expr %prec T_NEGATION         { $$ = p.MakeExpression(Expr_NOT, $1, nullptr, $2); }
  | restricted_expr KW_LIKE restricted_expr         { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | restricted_expr KW_REGEXP restricted_expr       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | restricted_expr KW_RLIKE restricted_expr        { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | restricted_expr KW_NOT KW_LIKE restricted_expr  { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | restricted_expr KW_NOT KW_REGEXP restricted_expr
      { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | restricted_expr KW_NOT KW_RLIKE restricted_expr
      { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | restricted_expr KW_LIKE restricted_expr KW_ESCAPE restricted_expr
      { $$ = p.MakeExpression(Expr_Comparison, $2, $1, p.MakeExpression(Expr_Escape, $4, $3, $5)); }
  | restricted_expr KW_NOT KW_LIKE restricted_expr KW_ESCAPE restricted_expr
      { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, p.MakeExpression(Expr_Escape, $5, $4, $6)); }
  | restricted_expr KW_IS KW_NULL                   { $$ = p.MakeWords(Expr_IsNull, $1, {$2, $3}); }
  | restricted_expr KW_IS KW_NOT KW_NULL            { $$ = p.MakeWords(Expr_IsNotNull, $1, {$2, $3, $4}); }
  | restricted_expr KW_IN in_operand                { $$ = p.MakeExpression(Expr_In, $2, $1, $3); }
  | restricted_expr KW_NOT KW_IN in_operand         { $$ = p.MakeWords(Expr_NotIn, $1, {$2, $3}, $4); }
  ;

simple_expr:
    primary_expr
  | '+' simple_expr %prec T_UMINUS          { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' simple_expr %prec T_UMINUS          { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '%' simple_expr                         { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '^' simple_expr                         { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | KW_PRIOR expr                           { $$ = p.MakeExpression(Expr_Other, $1, nullptr, $2); }
  | simple_expr '%'                         { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | simple_expr '^'                         { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | simple_expr '+' simple_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr '-' simple_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr '*' simple_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr '/' simple_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr '%' simple_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr '^' simple_expr             { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr '<' simple_expr             { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | simple_expr '>' simple_expr             { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | simple_expr '=' simple_expr             { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | simple_expr T_COMPARE simple_expr       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | simple_expr T_OPERATOR simple_expr      { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | simple_expr T_OR_SIGNS simple_expr      { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | T_OPERATOR simple_expr %prec T_UMINUS   { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | simple_expr T_OPERATOR %prec T_POSTFIX  { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  ;

/* The row on the left is spelled out, so that precedence can tell it from the arguments of INTERVAL(a, b). */
row_comparison:
    '(' row_values ')' KW_IN parenthesized_query
      { $$ = p.MakeExpression(Expr_In, $4, p.MakeParenthesis($1, $2, $3), MakeSubquery(p, $5)); }
  | '(' row_values ')' KW_NOT KW_IN parenthesized_query
      { $$ = p.MakeWords(Expr_NotIn, p.MakeParenthesis($1, $2, $3), {$4, $5}, MakeSubquery(p, $6)); }
  | '(' row_values ')' comparison_op row_or_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  | '(' row_values ')' comparison_op quantifier row_or_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, $5, $6); }
  ;

row_or_query:
    row
  | parenthesized_query
  ;

row:
    '(' row_values ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  ;

/* Two or more. */
row_values:
    row_values_head ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

row_values_head:
    expr                      { $$ = p.MakeList($1); }
  | row_values_head ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

quantifier:
    KW_ANY
  | KW_SOME
  | KW_ALL
  ;

comparison_op:
    T_OPERATOR
  | operator_char
  | T_COMPARE
  ;

operator_char:
    '+' | '-' | '*' | '/' | '%' | '^' | '<' | '>' | '='
  ;

boolean_literal:
    KW_TRUE
  | KW_FALSE
  ;

in_operand:
    restricted_expr %prec KW_IN
  | '(' in_value_list ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  ;

in_value_list:
    expr                    { $$ = p.MakeList($1); }
  | in_value_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

expr_list:
    expr                { $$ = p.MakeList($1); }
  | expr_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

/* x IS OF (int, ONLY s.t) is written as it stands. */
of_types:
    KW_OF '(' type_name_list ')'
  | KW_OF KW_TYPE '(' type_name_list ')'
  ;

type_name_list:
    type_name_item
  | type_name_list ',' type_name_item
  ;

type_name_item:
    datatype
  | KW_ONLY datatype
  | KW_ONLY ident '.' datatype
  | ident '.' datatype
  ;
