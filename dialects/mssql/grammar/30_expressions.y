/* Expressions, CASE, select lists and VALUES rows. */

expr:
    primary_expr
  | '+' expr %prec UNARY                { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' expr %prec UNARY                { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '~' expr %prec UNARY                { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | expr '+' expr                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '-' expr                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '*' expr                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '/' expr                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '%' expr                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '^' expr                       { $$ = p.MakeExpression(Expr_BitWise, $2, $1, $3); }
  | expr '|' expr                       { $$ = p.MakeExpression(Expr_BitWise, $2, $1, $3); }
  | expr '&' expr                       { $$ = p.MakeExpression(Expr_BitWise, $2, $1, $3); }
  | expr '<' expr                       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '>' expr                       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr COMPARISON_OP expr             { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '=' expr                       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr OPERATOR expr                  { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | expr "*=" expr                      { $$ = p.MakeExpression(Expr_Leftjoin, $2, $1, $3); }
  | expr "=*" expr                      { $$ = p.MakeExpression(Expr_Rightjoin, $2, $1, $3); }
  | OPERATOR expr                       { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | expr OPERATOR %prec POSTFIX_OPERATOR
      { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  | expr KW_COLLATE ident               { $$ = p.MakeExpression(Expr_OP, $2, $1, p.MakeConstExpression($3, ckString)); }
  | expr KW_AND expr                    { $$ = p.MakeExpression(Expr_AND, $2, $1, $3); }
  | expr KW_OR expr                     { $$ = p.MakeExpression(Expr_OR, $2, $1, $3); }
  | KW_NOT expr                         { $$ = p.MakeExpression(Expr_NOT, $1, nullptr, $2); }
  | expr KW_CONCAT expr                 { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | expr KW_AT KW_TIME KW_ZONE primary_expr
      { $$ = p.MakeWords(Expr_AtTimeZone, $1, {$2, $3, $4}, $5); }
  | expr KW_LIKE expr                   { $$ = p.MakeExpression(Expr_Like, $2, $1, $3); }
  | expr KW_LIKE expr KW_ESCAPE expr
      { $$ = p.MakeExpression(Expr_Like, $2, $1, p.MakeExpression(Expr_Escape, $4, $3, $5)); }
  | expr KW_NOT KW_LIKE expr            { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | expr KW_NOT KW_LIKE expr KW_ESCAPE expr
      { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, p.MakeExpression(Expr_Escape, $5, $4, $6)); }
  | expr KW_IS KW_NULL                  { $$ = p.MakeWords(Expr_IsNull, $1, {$2, $3}); }
  | expr KW_IS KW_NOT KW_NULL           { $$ = p.MakeWords(Expr_IsNotNull, $1, {$2, $3, $4}); }
  | expr KW_BETWEEN restricted_expr KW_AND restricted_expr %prec KW_BETWEEN
      { $$ = p.MakeExpression(Expr_Between, $2, $1, p.MakeExpression(Expr_BetweenTo, $4, $3, $5)); }
  | expr KW_NOT KW_BETWEEN restricted_expr KW_AND restricted_expr %prec KW_BETWEEN
      { $$ = p.MakeWords(Expr_NotBetween, $1, {$2, $3}, p.MakeExpression(Expr_BetweenTo, $5, $4, $6)); }
  | expr KW_IN in_source                { $$ = p.MakeExpression(Expr_In, $2, $1, $3); }
  | expr KW_NOT KW_IN in_source         { $$ = p.MakeWords(Expr_NotIn, $1, {$2, $3}, $4); }
  | expr comparison_op quantifier paren_query
      { $$ = MakeQuantified(p, $1, $2, $3, $4); }
  | expr comparison_op quantifier '(' multi_expr_list ')'
      { $$ = MakeQuantified(p, $1, $2, $3, p.MakeParenthesis($4, $5, $6)); }
  | expr comparison_op quantifier '(' expr ')'
      { $$ = MakeQuantified(p, $1, $2, $3, p.MakeParenthesis($4, $5, $6)); }
  | expr KW_IS KW_OF '(' type_list ')'  { $$ = p.MakeExpression(Expr_NotSupported, $2, nullptr); }
  | expr KW_IS KW_OF KW_TYPE '(' type_list ')'
      { $$ = p.MakeExpression(Expr_NotSupported, $2, nullptr); }
  | expr KW_IS KW_NOT KW_OF '(' type_list ')'
      { $$ = p.MakeExpression(Expr_NotSupported, $2, nullptr); }
  | expr KW_IS KW_NOT KW_OF KW_TYPE '(' type_list ')'
      { $$ = p.MakeExpression(Expr_NotSupported, $2, nullptr); }
  | row_predicate
  ;

restricted_expr:
    primary_expr
  | '+' restricted_expr %prec UNARY   { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' restricted_expr %prec UNARY   { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '~' restricted_expr %prec UNARY   { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | restricted_expr '+' restricted_expr
      { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr '-' restricted_expr
      { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr '*' restricted_expr
      { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr '/' restricted_expr
      { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr '%' restricted_expr
      { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | restricted_expr '^' restricted_expr
      { $$ = p.MakeExpression(Expr_BitWise, $2, $1, $3); }
  | restricted_expr '|' restricted_expr
      { $$ = p.MakeExpression(Expr_BitWise, $2, $1, $3); }
  | restricted_expr '&' restricted_expr
      { $$ = p.MakeExpression(Expr_BitWise, $2, $1, $3); }
  | restricted_expr '<' restricted_expr
      { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | restricted_expr '>' restricted_expr
      { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | restricted_expr COMPARISON_OP restricted_expr
      { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | restricted_expr '=' restricted_expr
      { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | restricted_expr OPERATOR restricted_expr
      { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | restricted_expr "*=" restricted_expr
      { $$ = p.MakeExpression(Expr_Leftjoin, $2, $1, $3); }
  | restricted_expr "=*" restricted_expr
      { $$ = p.MakeExpression(Expr_Rightjoin, $2, $1, $3); }
  | OPERATOR restricted_expr          { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | restricted_expr OPERATOR %prec POSTFIX_OPERATOR
      { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  | restricted_expr KW_COLLATE ident  { $$ = p.MakeExpression(Expr_OP, $2, $1, p.MakeConstExpression($3, ckString)); }
  ;

arith_expr:
    primary_expr
  | '+' arith_expr %prec UNARY      { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' arith_expr %prec UNARY      { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '~' arith_expr %prec UNARY      { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | arith_expr '+' arith_expr       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | arith_expr '-' arith_expr       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | arith_expr '*' arith_expr       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | arith_expr '/' arith_expr       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | arith_expr '%' arith_expr       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | arith_expr '^' arith_expr       { $$ = p.MakeExpression(Expr_BitWise, $2, $1, $3); }
  | arith_expr '|' arith_expr       { $$ = p.MakeExpression(Expr_BitWise, $2, $1, $3); }
  | arith_expr '&' arith_expr       { $$ = p.MakeExpression(Expr_BitWise, $2, $1, $3); }
  | arith_expr '<' arith_expr       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | arith_expr '>' arith_expr       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | arith_expr COMPARISON_OP arith_expr
      { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | arith_expr '=' arith_expr       { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | arith_expr OPERATOR arith_expr  { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | arith_expr "*=" arith_expr      { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | OPERATOR arith_expr             { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | arith_expr KW_COLLATE ident     { $$ = p.MakeExpression(Expr_OP, $2, $1, p.MakeConstExpression($3, ckString)); }
  ;

type_list:
    type_list_item
  | type_list ',' type_list_item
  ;

type_list_item:
    datatype
  | KW_ONLY datatype
  | KW_ONLY ident '.' datatype
  | ident '.' datatype
  ;

in_source:
    paren_query           { $$ = MakeSubquery(p, $1); }
  | '(' in_item_list ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  ;

in_item_list:
    in_item                   { $$ = p.MakeList($1); }
  | in_item_list ',' in_item  { $$ = p.Append($1, $3, $2); }
  ;

in_item:
    expr
  | '(' multi_expr_list ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  ;

quantifier:
    KW_ANY
  | KW_SOME
  | KW_ALL
  ;

comparison_op:
    OPERATOR
  | COMPARISON_OP
  | operator_char
  ;

operator_char:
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

expr_list:
    expr                { $$ = p.MakeList($1); }
  | expr_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

arg_list:
    expr               { $$ = p.MakeList($1); }
  | arg_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

multi_expr_list:
    expr_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

primary_expr:
    function_name                 { $$ = p.MakeExpression(Expr_Attr, nullptr, $1); }
  | ident '.' '*'                 { $$ = p.MakeExpression(Expr_Attr, nullptr, p.MakeAttrWithToken($1, $3, $2)); }
  | literal                       { $$ = p.MakeExpression(Expr_Const, nullptr, $1); }
  | function_call                 { $$ = p.MakeExpression(Expr_FuncCall, nullptr, $1); }
  | '(' expr ')'                  { $$ = p.MakeParenthesis($1, $2, $3); }
  | KW_CURSOR paren_query         { $$ = p.MakeExpression(Expr_Cursor, $1, nullptr, $2); }
  | case_expr
  | paren_query                   { $$ = MakeSubquery(p, $1); }
  | paren_query '.' KW_VALUE '(' string_literal ',' string_literal ')'
      { $$ = MakeMethodCall(p, MakeSubquery(p, $1), $2, $3, $4, MakeStrings(p, $5, $6, $7),
                            $8); }
  | KW_EXISTS paren_query         { $$ = p.MakeExpression(Expr_Exists, $1, nullptr, $2); }
  | '{' ident string_literal '}'  { $$ = p.MakeWords(Expr_Mssql_timestamp_literal, nullptr, {$1, $2, $3, $4}); }
  | member_call_chain
  | '(' expr ')' '.' member_ident '(' ')'
      { $$ = MakeMethodCall(p, p.MakeParenthesis($1, $2, $3), $4, $5, $6, nullptr, $7); }
  | '(' expr ')' '.' member_ident '(' arg_list ')'
      { $$ = MakeMethodCall(p, p.MakeParenthesis($1, $2, $3), $4, $5, $6, $7, $8); }
  | KW_NEXT KW_VALUE KW_FOR object_name over_clause_opt
      { $$ = MakeNextValue(p, $1, $2, $3, $4, $5); }
  ;

member_call_chain:
    function_call '.' member_ident '(' ')'
      { $$ = MakeMethodCall(p, p.MakeExpression(Expr_FuncCall, nullptr, $1), $2, $3, $4, nullptr, $5); }
  | function_call '.' member_ident '(' arg_list ')'
      { $$ = MakeMethodCall(p, p.MakeExpression(Expr_FuncCall, nullptr, $1), $2, $3, $4, $5, $6); }
  | member_call_chain '.' member_ident '(' ')'
      { $$ = MakeMethodCall(p, $1, $2, $3, $4, nullptr, $5); }
  | member_call_chain '.' member_ident '(' arg_list ')'
      { $$ = MakeMethodCall(p, $1, $2, $3, $4, $5, $6); }
  ;

case_expr:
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

fulltext_columns:
    ident                 { $$ = p.MakeAttrExpression($1); }
  | '*'                   { $$ = p.MakeAttrExpression($1); }
  | ident '.' ident       { $$ = p.MakeExpression(Expr_Attr, nullptr, p.MakeAttrWithToken($1, $3, $2)); }
  | '(' in_item_list ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  ;

language_term:
    KW_LANGUAGE string_literal  { $$ = MakeLanguageTerm(p, $1, $2); }
  | KW_LANGUAGE AT_NAME         { $$ = MakeLanguageTerm(p, $1, $2); }
  ;

extract_source_opt:
    extract_field KW_FROM expr  { $$ = p.MakeExpression(Expr_Other, $2, p.MakeConstExpression($1, ckWord), $3); }
  | %empty
  ;

extract_field:
    IDENT
  | KW_YEAR
  | KW_MONTH
  | KW_DAY
  | KW_HOUR
  | KW_MINUTE
  | KW_SECOND
  | string_literal
  ;

select_item_list:
    select_items
  | select_items ','              { ($$ = $1)->AddNodeToken($2); }
  ;

select_items:
    select_item                   { $$ = p.MakeList($1); }
  | select_items ',' select_item  { $$ = p.Append($1, $3, $2); }
  ;

select_item:
    arith_expr column_alias  { $$ = MakeSelectItem(p, $1, $2); }
  | arith_expr
  ;

values_row_list:
    values_row                      { $$ = p.MakeList($1); }
  | values_row_list ',' values_row  { $$ = p.Append($1, $3, $2); }
  ;

values_row:
    '(' select_items ')'  { $$ = MakeValuesRow(p, $1, $2, $3); }
  | '(' query_stmt ')'
      { $$ = MakeValuesRow(p, $1, p.MakeList(MakeSubquery(p, $2)), $3); }
  ;

row_predicate:
    '(' multi_expr_list ')' KW_IN in_source
      { $$ = p.MakeExpression(Expr_In, $4, p.MakeParenthesis($1, $2, $3), $5); }
  | '(' multi_expr_list ')' KW_NOT KW_IN in_source
      { $$ = p.MakeWords(Expr_NotIn, p.MakeParenthesis($1, $2, $3), {$4, $5}, $6); }
  | '(' multi_expr_list ')' comparison_op quantifier paren_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, $5, $6); }
  | '(' multi_expr_list ')' comparison_op paren_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  | '(' multi_expr_list ')' comparison_op '(' multi_expr_list ')'
      { $$ = p.MakeExpression(Expr_Comparison, $4, p.MakeParenthesis($1, $2, $3), p.MakeParenthesis($5, $6, $7)); }
  | '(' multi_expr_list ')' comparison_op quantifier '(' multi_expr_list ')'
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, $5, p.MakeParenthesis($6, $7, $8)); }
  ;
