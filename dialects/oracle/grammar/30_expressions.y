/* Expressions. */

%nterm <Token> member_call_name;
%nterm <Node> expr simple_expr value_expr primary_expr object_access;

expr:
    primary_expr
  | tuple_condition
  | '+' expr %prec UMINUS           { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' expr %prec UMINUS           { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '%' expr                        { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '^' expr                        { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | KW_PRIOR expr %prec UMINUS      { $$ = p.MakeExpression(Expr_Other, $1, nullptr, $2); }
  | KW_NOT expr                     { $$ = p.MakeExpression(Expr_NOT, $1, nullptr, $2); }
  | expr '+' expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '-' expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '*' expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '/' expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '%' expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '^' expr                   { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr "||" expr                  { $$ = p.MakeExpression(Expr_ConcatenationOP, $2, $1, $3); }
  | expr '<' expr                   { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '>' expr                   { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr TK_COMPARE expr            { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '=' expr                   { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr TK_OPERATOR expr           { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | TK_OPERATOR expr                { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | expr TK_OPERATOR %prec POSTFIXOP
      { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  | expr TK_OUTER_JOIN              { $$ = p.MakeExpression(Expr_OuterJoin, $2, $1); }
  | expr KW_AND expr                { $$ = p.MakeExpression(Expr_AND, $2, $1, $3); }
  | expr KW_OR expr                 { $$ = p.MakeExpression(Expr_OR, $2, $1, $3); }
  | expr KW_LIKE expr               { $$ = p.MakeExpression(Expr_Like, $2, $1, $3); }
  | expr KW_NOT KW_LIKE expr        { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | expr KW_IS KW_NULL              { $$ = p.MakeWords(Expr_IsNull, $1, {$2, $3}); }
  | expr KW_IS KW_NOT KW_NULL       { $$ = p.MakeWords(Expr_IsNotNull, $1, {$2, $3, $4}); }
  | expr KW_IN in_operand           { $$ = p.MakeExpression(Expr_In, $2, $1, $3); }
  | expr KW_NOT KW_IN in_operand    { $$ = p.MakeWords(Expr_NotIn, $1, {$2, $3}, $4); }
  | expr KW_MEMBER KW_OF expr       { $$ = p.MakeWords(Expr_memberOf, $1, {$2, $3}, $4); }
  | expr KW_NOT KW_MEMBER KW_OF expr
      { $$ = MakeNotMember(p, $1, $2, $3, $4, $5); }
  | expr KW_SUBMULTISET KW_OF expr  { $$ = p.MakeWords(Expr_submultiset, $1, {$2, $3}, $4); }
  | expr KW_TYPECAST datatype       { $$ = MakeTypecast(p, $1, $2, $3); }
  | expr KW_AT KW_TIME KW_ZONE primary_expr
      { $$ = p.MakeWords(Expr_AtTimeZone, $1, {$2, $3, $4}, $5); }
  | expr KW_AT KW_LOCAL             { $$ = p.MakeWords(Expr_DatetimeAtLocal, $1, {$2, $3}); }
  | expr KW_DAY KW_TO KW_SECOND     { $$ = MakeIntervalOf(p, Expr_DayToSecond, $1, $2, $3, $4); }
  | expr KW_YEAR KW_TO KW_MONTH     { $$ = MakeIntervalOf(p, Expr_YearToMonth, $1, $2, $3, $4); }
  | expr KW_LIKE expr KW_ESCAPE expr
      { $$ = p.MakeExpression(Expr_Like, $2, $1, p.MakeExpression(Expr_Escape, $4, $3, $5)); }
  | expr KW_NOT KW_LIKE expr KW_ESCAPE expr
      { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, p.MakeExpression(Expr_Escape, $5, $4, $6)); }
  | expr KW_BETWEEN simple_expr KW_AND simple_expr %prec KW_BETWEEN
      { $$ = p.MakeExpression(Expr_Between, $2, $1, p.MakeExpression(Expr_BetweenTo, $4, $3, $5)); }
  | expr KW_NOT KW_BETWEEN simple_expr KW_AND simple_expr %prec KW_BETWEEN
      { $$ = p.MakeWords(Expr_NotBetween, $1, {$2, $3}, p.MakeExpression(Expr_BetweenTo, $5, $4, $6)); }
  | expr comparison_operator quantifier paren_subquery
      { $$ = MakeQuantified(p, $1, $2, $3, $4); }
  | expr comparison_operator quantifier '(' expr_tuple ')'
      { $$ = MakeQuantified(p, $1, $2, $3, p.MakeParenthesis($4, $5, $6)); }
  | expr comparison_operator quantifier '(' expr ')'
      { $$ = MakeQuantified(p, $1, $2, $3, p.MakeParenthesis($4, $5, $6)); }
  | expr KW_IS KW_OF '(' of_type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3}, MakeTypeList(p, $4, $5, $6)); }
  | expr KW_IS KW_OF KW_TYPE '(' of_type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4}, MakeTypeList(p, $5, $6, $7)); }
  | expr KW_IS KW_NOT KW_OF '(' of_type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4}, MakeTypeList(p, $5, $6, $7)); }
  | expr KW_IS KW_NOT KW_OF KW_TYPE '(' of_type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4, $5}, MakeTypeList(p, $6, $7, $8)); }
  ;

/* Without the words of conditions: the bounds of BETWEEN, a DEFAULT. */
simple_expr:
    primary_expr
  | '+' simple_expr %prec UMINUS                    { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' simple_expr %prec UMINUS                    { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '%' simple_expr                                 { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '^' simple_expr                                 { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | KW_PRIOR expr %prec UMINUS                      { $$ = p.MakeExpression(Expr_Other, $1, nullptr, $2); }
  | simple_expr '%'                                 { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | simple_expr '^'                                 { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | simple_expr '+' simple_expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr '-' simple_expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr '*' simple_expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr '/' simple_expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr '%' simple_expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr '^' simple_expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | simple_expr "||" simple_expr                    { $$ = p.MakeExpression(Expr_ConcatenationOP, $2, $1, $3); }
  | simple_expr '<' simple_expr                     { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | simple_expr '>' simple_expr                     { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | simple_expr TK_COMPARE simple_expr              { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | simple_expr '=' simple_expr                     { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | simple_expr TK_OPERATOR simple_expr             { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | TK_OPERATOR simple_expr                         { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | simple_expr TK_OPERATOR %prec POSTFIXOP         { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  | simple_expr TK_OUTER_JOIN                       { $$ = p.MakeExpression(Expr_OuterJoin, $2, $1); }
  | simple_expr KW_TYPECAST datatype                { $$ = MakeTypecast(p, $1, $2, $3); }
  | simple_expr KW_AT KW_TIME KW_ZONE primary_expr  { $$ = p.MakeWords(Expr_AtTimeZone, $1, {$2, $3, $4}, $5); }
  | simple_expr KW_AT KW_LOCAL                      { $$ = p.MakeWords(Expr_DatetimeAtLocal, $1, {$2, $3}); }
  ;

/* An item of a select list or a row, behind which a word is an alias. */
value_expr:
    primary_expr
  | KW_DEFAULT                                     { $$ = p.MakeConstExpression($1, ckDefault); }
  | '+' value_expr %prec UMINUS                    { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' value_expr %prec UMINUS                    { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | KW_PRIOR value_expr %prec UMINUS               { $$ = p.MakeExpression(Expr_Other, $1, nullptr, $2); }
  | KW_CONNECT_BY_ROOT value_expr                  { $$ = p.MakeExpression(Expr_Other, $1, nullptr, $2); }
  | value_expr '+' value_expr                      { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | value_expr '-' value_expr                      { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | value_expr '*' value_expr                      { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | value_expr '/' value_expr                      { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | value_expr "||" value_expr                     { $$ = p.MakeExpression(Expr_ConcatenationOP, $2, $1, $3); }
  | value_expr '<' value_expr                      { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | value_expr '>' value_expr                      { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | value_expr TK_COMPARE value_expr               { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | value_expr '=' value_expr                      { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | value_expr TK_OPERATOR value_expr              { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | TK_OPERATOR value_expr                         { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | value_expr KW_AT KW_TIME KW_ZONE primary_expr  { $$ = p.MakeWords(Expr_AtTimeZone, $1, {$2, $3, $4}, $5); }
  | value_expr KW_AT KW_LOCAL                      { $$ = p.MakeWords(Expr_DatetimeAtLocal, $1, {$2, $3}); }
  | value_expr KW_DAY KW_TO KW_SECOND              { $$ = MakeIntervalOf(p, Expr_DayToSecond, $1, $2, $3, $4); }
  | value_expr KW_YEAR KW_TO KW_MONTH              { $$ = MakeIntervalOf(p, Expr_YearToMonth, $1, $2, $3, $4); }
  | value_expr KW_MULTISET KW_EXCEPT select_modifier value_expr
      { $$ = MakeMultiset(p, Expr_MultisetExcept, $1, $2, $5); }
  | value_expr KW_MULTISET KW_INTERSECT select_modifier value_expr
      { $$ = MakeMultiset(p, Expr_MultisetIntersect, $1, $2, $5); }
  | value_expr KW_MULTISET KW_UNION select_modifier value_expr
      { $$ = MakeMultiset(p, Expr_MultisetUnion, $1, $2, $5); }
  ;

primary_expr:
    object_name                   { $$ = p.MakeExpression(Expr_Attr, nullptr, $1); }
  | KW_DEFERRABLE                 { $$ = p.MakeAttrExpression(AsName($1)); }
  | KW_MAXVALUE                   { $$ = p.MakeAttrExpression(AsName($1)); }
  | KW_MINVALUE                   { $$ = p.MakeAttrExpression(AsName($1)); }
  | KW_LEFT                       { $$ = p.MakeAttrExpression(AsName($1)); }
  | KW_FULL                       { $$ = p.MakeAttrExpression(AsName($1)); }
  | identifier '.' '*'            { $$ = p.MakeExpression(Expr_Attr, nullptr, MakeName(p, $1, {$2, $3})); }
  | literal                       { $$ = p.MakeExpression(Expr_Const, nullptr, $1); }
  | function_call                 { $$ = p.MakeExpression(Expr_FuncCall, nullptr, $1); }
  | function_call '.' identifier  { $$ = MakeMemberOfCall(p, $1, $2, $3); }
  | '(' expr ')'                  { $$ = p.MakeParenthesis($1, $2, $3); }
  | paren_subquery                { $$ = MakeSubquery(p, $1); }
  | KW_EXISTS paren_subquery      { $$ = p.MakeExpression(Expr_Exists, $1, nullptr, $2); }
  | KW_MULTISET paren_subquery    { $$ = p.MakeExpression(Expr_Exists, $1, nullptr, $2); }
  | KW_CURSOR paren_subquery      { $$ = p.MakeExpression(Expr_Cursor, $1, nullptr, $2); }
  | model_cell_reference          { $$ = p.MakeExpression(Expr_NotSupported, nullptr, nullptr); }
  | case_expression
  | object_access
  ;

/* f(x).method(..).attribute */
object_access:
    function_call '.' member_call_name '(' ')'
      { $$ = MakeMethodCall(p, p.MakeExpression(Expr_FuncCall, nullptr, $1), $2, $3, $4, nullptr, $5); }
  | function_call '.' member_call_name '(' expr_list ')'
      { $$ = MakeMethodCall(p, p.MakeExpression(Expr_FuncCall, nullptr, $1), $2, $3, $4, $5, $6); }
  | object_access '.' member_call_name '(' ')'
      { $$ = MakeMethodCall(p, $1, $2, $3, $4, nullptr, $5); }
  | object_access '.' member_call_name '(' expr_list ')'
      { $$ = MakeMethodCall(p, $1, $2, $3, $4, $5, $6); }
  | object_access '.' identifier  { $$ = AddMember(p, $1, $2, $3); }
  ;

member_call_name:
    TK_IDENT
  | KW_EXTRACT
  ;
