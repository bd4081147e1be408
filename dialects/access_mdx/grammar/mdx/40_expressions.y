/* Expressions, from the loosest operator to the tightest. The scanner has no NOT, "||", "!>" or "!<". */

range_expression:
    expression
  | range_expression ':' expression  { $$ = p.Make<_TMdxBinOpNode>(); }
  ;

expression:
    conjunction
  | expression KW_OR conjunction   { $$ = p.Make<_TMdxBinOpNode>(); }
  | expression KW_XOR conjunction  { $$ = p.Make<_TMdxBinOpNode>(); }
  ;

conjunction:
    negation
  | conjunction KW_AND negation  { $$ = p.Make<_TMdxBinOpNode>(); }
  ;

negation:
    comparison
  | KW_NOT negation  { $$ = p.Make<_TMdxUnaryOpNode>(); }
  ;

comparison:
    sum
  | comparison comparison_operator sum  { $$ = p.Make<_TMdxBinOpNode>(); }
  | comparison KW_IS sum                { $$ = p.Make<_TMdxBinOpNode>(); }
  | comparison KW_IS KW_NULL            { $$ = p.Make<_TMdxUnaryOpNode>(); }
  | comparison KW_IS KW_EMPTY           { $$ = p.Make<_TMdxUnaryOpNode>(); }
  ;

comparison_operator:
    '=' | NOT_EQUAL | '<' | '>' | LESS_EQUAL | GREATER_EQUAL | NOT_GREATER | NOT_LESS | KW_MATCHES | KW_IN
  | KW_NOT KW_MATCHES
  | KW_NOT KW_IN
  ;

sum:
    term
  | sum '+' term     { $$ = p.Make<_TMdxBinOpNode>(); }
  | sum '-' term     { $$ = p.Make<_TMdxBinOpNode>(); }
  | sum CONCAT term  { $$ = p.Make<_TMdxBinOpNode>(); }
  ;

term:
    signed_primary
  | term '*' signed_primary  { $$ = p.Make<_TMdxBinOpNode>(); }
  | term '/' signed_primary  { $$ = p.Make<_TMdxBinOpNode>(); }
  ;

signed_primary:
    primary
  | '+' primary  { $$ = p.Make<_TMdxUnaryOpNode>(); }
  | '-' primary  { $$ = p.Make<_TMdxUnaryOpNode>(); }
  ;

primary:
    STRING                                                { $$ = p.Make<_TMdxStringConstNode>(); }
  | INTEGER                                               { $$ = p.Make<_TMdxIntegerConstNode>(); }
  | DECIMAL                                               { $$ = p.Make<_TMdxFloatConstNode>(); }
  | case_expression
  | name_segment                                          { $$ = MakeIdentifier(p, $1); }
  | primary '.' plain_segment                             { $$ = MakeProperty(p, mpkName, $1, $2, $3); }
  | primary '.' bracketed_segment                         { $$ = MakeProperty(p, mpkBracketedName, $1, $2, $3); }
  | primary '.' key_segment                               { $$ = MakeProperty(p, mpkKey, $1, $2, $3); }
  | primary '.' name_segment '(' expression_list_opt ')'  { $$ = MakeFunction(p, mckMethod, $4, $5, $6); }
  | name_segment '(' expression_list_opt ')'              { $$ = MakeFunction(p, mckFunction, $2, $3, $4); }
  | function_keyword '(' expression_list_opt ')'          { $$ = MakeFunction(p, mckFunction, $2, $3, $4); }
  | property_keyword                                      { $$ = MakeFunction(p, mckFunction); }
  | KW_CAST '(' range_expression KW_AS name_segment ')'   { $$ = MakeFunction(p, mckCast); }
  | '(' expression_list ')'                               { $$ = MakeItems<_TMdxTupleNode>(p, $2); }
  | '{' expression_list_opt '}'                           { $$ = MakeItems<_TMdxSetNode>(p, $2); }
  ;

case_expression:
    KW_CASE case_operand_opt when_list else_opt KW_END  { $$ = MakeCase(p, $1, $2, $3, $4, $5); }
  ;

case_operand_opt:
    expression
  | %empty
  ;

when_list:
    %empty                 { $$ = p.MakeList(p.Make<_TMdxNull>()); }
  | when_list when_clause  { $$ = p.Append($1, $2); }
  ;

when_clause:
    KW_WHEN expression KW_THEN expression  { $$ = MakeWhen(p, $1, $2, $3, $4); }
  ;

else_opt:
    KW_ELSE expression  { $$ = Behind($1, $2); }
  | %empty
  ;

expression_list_opt:
    expression_list
  | %empty
  ;

/* Any item but the first may be left out. */
expression_list:
    range_expression                { $$ = p.MakeList($1); }
  | expression_list ',' later_item  { $$ = p.Append($1, $3, $2); }
  ;

later_item:
    range_expression
  | %empty  { $$ = p.Make<_TMdxEmptyNode>(); }
  ;
