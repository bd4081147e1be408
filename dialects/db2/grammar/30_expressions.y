/* Expressions, predicates and CASE. */

%nterm <Node> expr simple_expr value_expr primary_expr parenthesized_expr row_value_predicate in_operand case_expr
  case_when opt_case_operand;
%nterm <ClauseNode> is_of_type opt_case_else;
%nterm <List> expr_list row_expr_list in_expr_list type_list case_when_list;
%nterm <Token> quantifier comparison_operator keyword_operand duration_unit;

expr:
    primary_expr
  | '+' expr %prec T_UMINUS          { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' expr %prec T_UMINUS          { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '%' expr                         { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '^' expr                         { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | expr '%'                         { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | expr '^'                         { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | expr '+' expr                    { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '-' expr                    { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '*' expr                    { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '/' expr                    { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '%' expr                    { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '^' expr                    { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '<' expr                    { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '>' expr                    { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '=' expr                    { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr T_COMPARE expr              { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr T_OPERATOR expr             { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | T_OPERATOR expr                  { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | expr T_OPERATOR %prec T_POSTFIX  { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  | expr KW_CONCAT expr              { $$ = p.MakeExpression(Expr_Other, $2, $1, $3); }
  | expr KW_AND expr                 { $$ = p.MakeExpression(Expr_AND, $2, $1, $3); }
  | expr KW_OR expr                  { $$ = p.MakeExpression(Expr_OR, $2, $1, $3); }
  | KW_NOT expr                      { $$ = p.MakeExpression(Expr_NOT, $1, nullptr, $2); }
  | expr T_OUTERJOIN                 { $$ = p.MakeExpression(Expr_OuterJoin, $2, $1); }
  | T_NOT_BEFORE_ATTRIBUTE expr %prec KW_NOT  /* before a column called enforced */
      { $$ = p.MakeExpression(Expr_NOT, $1, nullptr, $2); }
  | expr KW_AT KW_TIME KW_ZONE primary_expr %prec KW_AT
      { $$ = p.MakeWords(Expr_AtTimeZone, $1, {$2, $3, $4}, $5); }
  | expr KW_SELECTIVITY T_INTEGER  { $$ = p.MakeExpression(Expr_Other, $2, $1, MakeConst(p, $3, ckInteger)); }
  | expr KW_SELECTIVITY T_DECIMAL  { $$ = p.MakeExpression(Expr_Other, $2, $1, MakeConst(p, $3, ckDecimal)); }
  | expr KW_LIKE expr              { $$ = p.MakeExpression(Expr_Like, $2, $1, $3); }
  | expr KW_NOT KW_LIKE expr       { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | expr KW_LIKE expr KW_ESCAPE expr
      { $$ = p.MakeExpression(Expr_Like, $2, $1, p.MakeExpression(Expr_Escape, $4, $3, $5)); }
  | expr KW_NOT KW_LIKE expr KW_ESCAPE expr
      { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, p.MakeExpression(Expr_Escape, $5, $4, $6)); }
  | expr KW_IS KW_NULL %prec KW_IS         { $$ = p.MakeWords(Expr_IsNull, $1, {$2, $3}); }
  | expr KW_IS KW_NOT KW_NULL %prec KW_IS  { $$ = p.MakeWords(Expr_IsNotNull, $1, {$2, $3, $4}); }
  | expr KW_BETWEEN simple_expr KW_AND simple_expr %prec KW_BETWEEN
      { $$ = p.MakeExpression(Expr_Between, $2, $1, p.MakeExpression(Expr_BetweenTo, $4, $3, $5)); }
  | expr KW_NOT KW_BETWEEN simple_expr KW_AND simple_expr %prec KW_BETWEEN
      { $$ = p.MakeWords(Expr_NotBetween, $1, {$2, $3}, p.MakeExpression(Expr_BetweenTo, $5, $4, $6)); }
  | expr KW_IN in_operand         { $$ = p.MakeExpression(Expr_In, $2, $1, $3); }
  | expr KW_NOT KW_IN in_operand  { $$ = p.MakeWords(Expr_NotIn, $1, {$2, $3}, $4); }
  | expr comparison_operator quantifier parenthesized_query
      { $$ = MakeQuantified(p, $1, $2, $3, $4); }
  | expr comparison_operator quantifier '(' row_expr_list ')'
      { $$ = MakeQuantified(p, $1, $2, $3, p.MakeParenthesis($4, $5, $6)); }
  | expr comparison_operator quantifier '(' expr ')'
      { $$ = MakeQuantified(p, $1, $2, $3, p.MakeParenthesis($4, $5, $6)); }
  | expr KW_IS KW_OF '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3}, MakeTypeList(p, $4, $5, $6)); }
  | expr KW_IS KW_NOT KW_OF '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4}, MakeTypeList(p, $5, $6, $7)); }
  | expr KW_IS KW_OF KW_DYNAMIC KW_TYPE '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4, $5}, MakeTypeList(p, $6, $7, $8)); }
  | expr KW_IS KW_NOT KW_OF KW_DYNAMIC KW_TYPE '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4, $5, $6}, MakeTypeList(p, $7, $8, $9)); }
  | row_value_predicate
  ;

/* Without predicates: a bound of BETWEEN, the default of a column. */
simple_expr:
    primary_expr
  | '+' simple_expr %prec T_UMINUS          { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' simple_expr %prec T_UMINUS          { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '%' simple_expr                         { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '^' simple_expr                         { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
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
  | T_OPERATOR simple_expr                  { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | simple_expr T_OPERATOR %prec T_POSTFIX  { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  ;

/* An item of a select list or of VALUES. */
value_expr:
    primary_expr
  | '+' value_expr %prec T_UMINUS     { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' value_expr %prec T_UMINUS     { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | value_expr '+' value_expr         { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | value_expr '-' value_expr         { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | value_expr '*' value_expr         { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | value_expr '/' value_expr         { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | value_expr '<' value_expr         { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | value_expr '>' value_expr         { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | value_expr T_COMPARE value_expr   { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | value_expr '=' value_expr         { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | value_expr T_OPERATOR value_expr  { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | value_expr KW_CONCAT value_expr   { $$ = p.MakeExpression(Expr_Other, $2, $1, $3); }
  | T_OPERATOR value_expr             { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  ;

primary_expr:
    object_name                       { $$ = p.MakeExpression(Expr_Attr, nullptr, $1); }
  | ident '.' '*'                     { $$ = p.MakeExpression(Expr_Attr, nullptr, MakeName(p, $1, {$2, $3})); }
  | keyword_operand                   { $$ = p.MakeAttrExpression(AsName($1)); }
  | KW_DEFAULT                        { $$ = p.MakeConstExpression($1, ckDefault); }
  | constant                          { $$ = p.MakeExpression(Expr_Const, nullptr, $1); }
  | function_call                     { $$ = p.MakeExpression(Expr_FuncCall, nullptr, $1); }
  | parenthesized_expr
  | case_expr
  | parenthesized_query               { $$ = MakeSubquery(p, $1); }
  | KW_EXISTS parenthesized_query     { $$ = p.MakeExpression(Expr_Exists, $1, nullptr, $2); }
  | KW_CURSOR parenthesized_query     { $$ = p.MakeExpression(Expr_Cursor, $1, nullptr, $2); }
  | object_name duration_unit         { $$ = MakeDuration(p, $1, $2); }
  | constant duration_unit            { $$ = MakeDuration(p, $1, $2); }
  | parenthesized_expr duration_unit  { $$ = MakeDuration(p, $1, $2); }
  | function_call duration_unit       { $$ = MakeDuration(p, p.MakeExpression(Expr_FuncCall, nullptr, $1), $2); }
  | function_call '.' ident                    { $$ = p.MakeExpression(Expr_Other, $2, $1, MakeConst(p, $3, ckWord)); }
  | parenthesized_expr T_DOTDOT ident          { $$ = p.MakeExpression(Expr_Other, $2, $1, MakeConst(p, $3, ckWord)); }
  | parenthesized_expr T_DOTDOT function_call  { $$ = p.MakeExpression(Expr_Other, $2, $1, $3); }
  | function_call T_DOTDOT function_call       { $$ = p.MakeExpression(Expr_Other, $2, $1, $3); }
  ;

parenthesized_expr:
    '(' expr ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  ;

keyword_operand:
    KW_TYPE | KW_FULL | KW_LEFT | KW_GROUP | KW_YEAR | KW_YEARS | KW_DATA | KW_TABLE | KW_DAY
  ;

duration_unit:
    KW_YEAR | KW_YEARS | KW_MONTH | KW_MONTHS | KW_DAY | KW_DAYS | KW_HOUR | KW_HOURS | KW_MINUTE | KW_MINUTES
  | KW_SECOND | KW_SECONDS | KW_MICROSECOND | KW_MICROSECONDS
  ;

row_value_predicate:
    '(' row_expr_list ')' KW_IN parenthesized_query
      { $$ = p.MakeExpression(Expr_In, $4, p.MakeParenthesis($1, $2, $3), MakeSubquery(p, $5)); }
  | '(' row_expr_list ')' KW_NOT KW_IN parenthesized_query
      { $$ = p.MakeWords(Expr_NotIn, p.MakeParenthesis($1, $2, $3), {$4, $5}, MakeSubquery(p, $6)); }
  | '(' row_expr_list ')' comparison_operator parenthesized_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  | '(' row_expr_list ')' comparison_operator quantifier parenthesized_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, $5, $6); }
  | '(' row_expr_list ')' comparison_operator '(' row_expr_list ')'
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, p.MakeParenthesis($5, $6, $7)); }
  | '(' row_expr_list ')' comparison_operator quantifier '(' row_expr_list ')'
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, $5, p.MakeParenthesis($6, $7, $8)); }
  ;

quantifier:
    KW_ANY | KW_SOME | KW_ALL
  ;

comparison_operator:
    T_OPERATOR | T_COMPARE | '+' | '-' | '*' | '/' | '%' | '^' | '<' | '>' | '='
  ;

expr_list:
    expr                { $$ = p.MakeList($1); }
  | expr_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

/* Two or more. */
row_expr_list:
    expr_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

in_operand:
    value_expr %prec KW_IN
  | '(' in_expr_list ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  ;

in_expr_list:
    expr                   { $$ = p.MakeList($1); }
  | in_expr_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

type_list:
    is_of_type                { $$ = p.MakeList($1); }
  | type_list ',' is_of_type  { $$ = p.Append($1, $3, $2); }
  ;

is_of_type:
    datatype          { $$ = MakeSlotsWith(p, $1); }
  | KW_ONLY datatype  { $$ = MakeSlotsWith(p, $2, $1); }
  ;

case_expr:
    KW_CASE opt_case_operand case_when_list opt_case_else KW_END  { $$ = MakeCase(p, $1, $2, $3, $4, $5); }
  ;

opt_case_operand:
    expr
  | %empty
  ;

case_when_list:
    case_when                 { $$ = p.MakeList($1); }
  | case_when_list case_when  { $$ = p.Append($1, $2); }
  ;

case_when:
    KW_WHEN expr KW_THEN expr  { $$ = MakeWhen(p, $1, $2, $3, $4); }
  ;

opt_case_else:
    KW_ELSE expr  { $$ = MakeSlotsWith(p, $2, $1); }
  | %empty
  ;
