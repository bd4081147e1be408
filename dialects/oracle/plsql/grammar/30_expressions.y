/* Operators. There are three families of them, which differ in a few forms. */

%nterm <Node> expr plsql_expr between_operand;

/* Arguments, initial values, bounds, the parts of CASE. */
expr:
    primary
  | '+' expr %prec UMINUS               { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' expr %prec UMINUS               { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '%' expr                            { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '^' expr                            { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | expr '%'                            { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | expr '^'                            { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | expr "||" expr                      { $$ = p.MakeExpression(Expr_ConcatenationOP, $2, $1, $3); }
  | expr '+' expr                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '-' expr                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '*' expr                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '/' expr                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '^' expr                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | expr '%' expr                       { $$ = MakePercent(p, $1, $2, $3); }
  | expr '<' expr                       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '>' expr                       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr '=' expr                       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr REL_OP expr                    { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | expr OTHER_OP expr                  { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | OTHER_OP expr                       { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | expr OTHER_OP %prec POSTFIXOP       { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  | expr KW_TYPECAST type_spec          { $$ = MakeTypecast(p, $1, $2, $3); }
  | row_comparison
  | expr KW_MOD expr                    { $$ = p.MakeExpression(Expr_Other, $2, $1, $3); }
  | expr KW_AND expr                    { $$ = p.MakeExpression(Expr_AND, $2, $1, $3); }
  | expr KW_OR expr                     { $$ = p.MakeExpression(Expr_OR, $2, $1, $3); }
  | KW_NOT expr                         { $$ = p.MakeExpression(Expr_NOT, $1, nullptr, $2); }
  | expr KW_LIKE expr                   { $$ = p.MakeExpression(Expr_Like, $2, $1, $3); }
  | expr KW_NOT KW_LIKE expr            { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | expr KW_IS KW_NULL                  { $$ = p.MakeWords(Expr_IsNull, $1, {$2, $3}); }
  | expr KW_IS KW_NOT KW_NULL           { $$ = p.MakeWords(Expr_IsNotNull, $1, {$2, $3, $4}); }
  | expr KW_IN in_operand               { $$ = p.MakeExpression(Expr_In, $2, $1, $3); }
  | expr KW_NOT KW_IN in_operand        { $$ = p.MakeWords(Expr_NotIn, $1, {$2, $3}, $4); }
  | expr KW_DAY KW_TO KW_SECOND         { $$ = MakeIntervalOf(p, Expr_DayToSecond, $1, $2, $3, $4); }
  | expr KW_YEAR KW_TO KW_MONTH         { $$ = MakeIntervalOf(p, Expr_YearToMonth, $1, $2, $3, $4); }
  | expr KW_AT KW_TIME KW_ZONE primary  { $$ = p.MakeWords(Expr_AtTimeZone, $1, {$2, $3, $4}, $5); }
  | expr KW_MEMBER KW_OF expr           { $$ = p.MakeWords(Expr_memberOf, $1, {$2, $3}, $4); }
  | expr KW_NOT KW_MEMBER KW_OF expr    { $$ = MakeNotMember(p, $1, $2, $3, $4, $5); }
  | expr KW_SUBMULTISET KW_OF expr      { $$ = p.MakeWords(Expr_submultiset, $1, {$2, $3}, $4); }
  | expr KW_LIKE expr KW_ESCAPE expr
      { $$ = p.MakeExpression(Expr_Like, $2, $1, p.MakeExpression(Expr_Escape, $4, $3, $5)); }
  | expr KW_NOT KW_LIKE expr KW_ESCAPE expr
      { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, p.MakeExpression(Expr_Escape, $5, $4, $6)); }
  | expr KW_BETWEEN between_operand KW_AND between_operand %prec KW_BETWEEN
      { $$ = p.MakeExpression(Expr_Between, $2, $1, p.MakeExpression(Expr_BetweenTo, $4, $3, $5)); }
  | expr KW_NOT KW_BETWEEN between_operand KW_AND between_operand %prec KW_BETWEEN
      { $$ = p.MakeWords(Expr_NotBetween, $1, {$2, $3}, p.MakeExpression(Expr_BetweenTo, $5, $4, $6)); }
  | expr comparison_operator quantifier subquery
      { $$ = MakeQuantified(p, $1, $2, $3, MakeSubquery(p, $4)); }
  | expr comparison_operator quantifier '(' row_value_list ')'
      { $$ = MakeQuantified(p, $1, $2, $3, p.MakeParenthesis($4, $5, $6)); }
  | expr KW_IS KW_OF '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3}, MakeTypeList(p, $4, $5, $6)); }
  | expr KW_IS KW_OF KW_TYPE '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4}, MakeTypeList(p, $5, $6, $7)); }
  | expr KW_IS KW_NOT KW_OF '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4}, MakeTypeList(p, $5, $6, $7)); }
  | expr KW_IS KW_NOT KW_OF KW_TYPE '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4, $5}, MakeTypeList(p, $6, $7, $8)); }
  | expr KW_MULTISET KW_EXCEPT opt_multiset_modifier expr
      { $$ = MakeMultiset(p, Expr_MultisetExcept, $1, $2, $5); }
  | expr KW_MULTISET KW_INTERSECT opt_multiset_modifier expr
      { $$ = MakeMultiset(p, Expr_MultisetIntersect, $1, $2, $5); }
  | expr KW_MULTISET KW_UNION opt_multiset_modifier expr
      { $$ = MakeMultiset(p, Expr_MultisetUnion, $1, $2, $5); }
  | expr KW_AT KW_LOCAL                 { $$ = p.MakeWords(Expr_DatetimeAtLocal, $1, {$2, $3}); }
  ;

/* What a statement holds itself: a condition, an assigned or returned value, the text of dynamic SQL. */
plsql_expr:
    primary
  | '+' plsql_expr %prec UMINUS                   { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' plsql_expr %prec UMINUS                   { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '%' plsql_expr                                { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '^' plsql_expr                                { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | plsql_expr '%'                                { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | plsql_expr '^'                                { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | plsql_expr "||" plsql_expr                    { $$ = p.MakeExpression(Expr_ConcatenationOP, $2, $1, $3); }
  | plsql_expr '+' plsql_expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | plsql_expr '-' plsql_expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | plsql_expr '*' plsql_expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | plsql_expr '/' plsql_expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | plsql_expr '^' plsql_expr                     { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | plsql_expr '%' plsql_expr                     { $$ = MakePercent(p, $1, $2, $3); }
  | plsql_expr '<' plsql_expr                     { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | plsql_expr '>' plsql_expr                     { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | plsql_expr '=' plsql_expr                     { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | plsql_expr REL_OP plsql_expr                  { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | plsql_expr OTHER_OP plsql_expr                { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | OTHER_OP plsql_expr                           { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | plsql_expr OTHER_OP %prec POSTFIXOP           { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  | plsql_expr KW_TYPECAST type_spec              { $$ = MakeTypecast(p, $1, $2, $3); }
  | row_comparison
  | plsql_expr KW_MOD plsql_expr                  { $$ = p.MakeExpression(Expr_Other, $2, $1, $3); }
  | plsql_expr KW_AND plsql_expr                  { $$ = p.MakeExpression(Expr_AND, $2, $1, $3); }
  | plsql_expr KW_OR plsql_expr                   { $$ = p.MakeExpression(Expr_OR, $2, $1, $3); }
  | KW_NOT plsql_expr                             { $$ = p.MakeExpression(Expr_NOT, $1, nullptr, $2); }
  | plsql_expr KW_LIKE plsql_expr                 { $$ = p.MakeExpression(Expr_Like, $2, $1, $3); }
  | plsql_expr KW_NOT KW_LIKE plsql_expr          { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, $4); }
  | plsql_expr KW_IS KW_NULL                      { $$ = p.MakeWords(Expr_IsNull, $1, {$2, $3}); }
  | plsql_expr KW_IS KW_NOT KW_NULL               { $$ = p.MakeWords(Expr_IsNotNull, $1, {$2, $3, $4}); }
  | plsql_expr KW_IN in_operand                   { $$ = p.MakeExpression(Expr_In, $2, $1, $3); }
  | plsql_expr KW_NOT KW_IN in_operand            { $$ = p.MakeWords(Expr_NotIn, $1, {$2, $3}, $4); }
  | plsql_expr KW_DAY KW_TO KW_SECOND             { $$ = MakeIntervalOf(p, Expr_DayToSecond, $1, $2, $3, $4); }
  | plsql_expr KW_YEAR KW_TO KW_MONTH             { $$ = MakeIntervalOf(p, Expr_YearToMonth, $1, $2, $3, $4); }
  | plsql_expr KW_AT KW_TIME KW_ZONE primary      { $$ = p.MakeWords(Expr_AtTimeZone, $1, {$2, $3, $4}, $5); }
  | plsql_expr KW_MEMBER KW_OF plsql_expr         { $$ = p.MakeWords(Expr_memberOf, $1, {$2, $3}, $4); }
  | plsql_expr KW_NOT KW_MEMBER KW_OF plsql_expr  { $$ = MakeNotMember(p, $1, $2, $3, $4, $5); }
  | plsql_expr KW_SUBMULTISET KW_OF plsql_expr    { $$ = p.MakeWords(Expr_submultiset, $1, {$2, $3}, $4); }
  | plsql_expr KW_LIKE plsql_expr KW_ESCAPE plsql_expr
      { $$ = p.MakeExpression(Expr_Like, $2, $1, p.MakeExpression(Expr_Escape, $4, $3, $5)); }
  | plsql_expr KW_NOT KW_LIKE plsql_expr KW_ESCAPE plsql_expr
      { $$ = p.MakeWords(Expr_NotLike, $1, {$2, $3}, p.MakeExpression(Expr_Escape, $5, $4, $6)); }
  | plsql_expr KW_BETWEEN between_operand KW_AND between_operand %prec KW_BETWEEN
      { $$ = p.MakeExpression(Expr_Between, $2, $1, p.MakeExpression(Expr_BetweenTo, $4, $3, $5)); }
  | plsql_expr KW_NOT KW_BETWEEN between_operand KW_AND between_operand %prec KW_BETWEEN
      { $$ = p.MakeWords(Expr_NotBetween, $1, {$2, $3}, p.MakeExpression(Expr_BetweenTo, $5, $4, $6)); }
  | plsql_expr comparison_operator quantifier subquery
      { $$ = MakeQuantified(p, $1, $2, $3, MakeSubquery(p, $4)); }
  | plsql_expr comparison_operator quantifier '(' row_value_list ')'
      { $$ = MakeQuantified(p, $1, $2, $3, p.MakeParenthesis($4, $5, $6)); }
  | plsql_expr KW_IS KW_OF '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3}, MakeTypeList(p, $4, $5, $6)); }
  | plsql_expr KW_IS KW_OF KW_TYPE '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4}, MakeTypeList(p, $5, $6, $7)); }
  | plsql_expr KW_IS KW_NOT KW_OF '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4}, MakeTypeList(p, $5, $6, $7)); }
  | plsql_expr KW_IS KW_NOT KW_OF KW_TYPE '(' type_list ')'
      { $$ = p.MakeWords(Expr_isoftype, $1, {$2, $3, $4, $5}, MakeTypeList(p, $6, $7, $8)); }
  | plsql_expr KW_MULTISET KW_EXCEPT opt_multiset_modifier plsql_expr
      { $$ = MakeMultiset(p, Expr_MultisetExcept, $1, $2, $5); }
  | plsql_expr KW_MULTISET KW_INTERSECT opt_multiset_modifier plsql_expr
      { $$ = MakeMultiset(p, Expr_MultisetIntersect, $1, $2, $5); }
  | plsql_expr KW_MULTISET KW_UNION opt_multiset_modifier plsql_expr
      { $$ = MakeMultiset(p, Expr_MultisetUnion, $1, $2, $5); }
  | KW_NEW plsql_expr                             { $$ = p.MakeExpression(Expr_Other, $1, nullptr, $2); }
  | KW_PRIOR plsql_expr                           { $$ = p.MakeExpression(Expr_Other, $1, nullptr, $2); }
  | plsql_expr "(+)"                              { $$ = p.MakeExpression(Expr_OuterJoin, $2, $1); }
  | plsql_expr '*' '*' INT_LIT
      { $$ = p.MakeWords(Expr_DoubleStar, $1, {$2, $3}, p.MakeAttrExpression($4)); }
  | KW_SQL '%' sql_attribute                      { $$ = MakeSqlAttribute(p, $1, $3); }
  ;

/* Without the words of conditions, so that the AND of BETWEEN is no operator. */
between_operand:
    primary
  | '+' between_operand %prec UMINUS          { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '-' between_operand %prec UMINUS          { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '%' between_operand                       { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '^' between_operand                       { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | between_operand '%'                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | between_operand '^'                       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1); }
  | between_operand "||" between_operand      { $$ = p.MakeExpression(Expr_ConcatenationOP, $2, $1, $3); }
  | between_operand '+' between_operand       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | between_operand '-' between_operand       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | between_operand '*' between_operand       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | between_operand '/' between_operand       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | between_operand '^' between_operand       { $$ = p.MakeExpression(Expr_Arithmetic, $2, $1, $3); }
  | between_operand '%' between_operand       { $$ = MakePercent(p, $1, $2, $3); }
  | between_operand '<' between_operand       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | between_operand '>' between_operand       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | between_operand '=' between_operand       { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | between_operand REL_OP between_operand    { $$ = p.MakeExpression(Expr_Comparison, $2, $1, $3); }
  | between_operand OTHER_OP between_operand  { $$ = p.MakeExpression(Expr_OP, $2, $1, $3); }
  | OTHER_OP between_operand                  { $$ = p.MakeExpression(Expr_OP, $1, nullptr, $2); }
  | between_operand OTHER_OP %prec POSTFIXOP  { $$ = p.MakeExpression(Expr_OP, $2, $1); }
  | between_operand KW_TYPECAST type_spec     { $$ = MakeTypecast(p, $1, $2, $3); }
  ;
