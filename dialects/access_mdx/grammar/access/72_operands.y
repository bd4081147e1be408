/* Operands: columns, constants, calls, CASE, lists. */

primary:
    column_ref             { $$ = MakeNamedValue(p, $1); }
  | name '.' '*'           { $$ = p.MakeExpression(Expr_Attr, nullptr, p.MakeAttrWithToken($1, $3, $2)); }
  | constant
  | call                   { $$ = p.MakeExpression(Expr_FuncCall, nullptr, $1); }
  | '(' expr ')'           { $$ = p.MakeParenthesis($1, $2, $3); }
  | case_expr
  | paren_query            { $$ = MakeSubquery(p, $1); }
  | KW_EXISTS paren_query  { $$ = p.MakeExpression(Expr_Exists, $1, nullptr, $2); }
  ;

column_ref:
    operator_word  { $$ = p.MakeAttr(AsName($1)); }
  | object_name
  | AT_NAME        { $$ = p.MakeAttr($1); }
  ;

/* A date, #1/31/2000#, is a string. */
constant:
    INTEGER         { $$ = p.MakeConstExpression($1, ckInteger); }
  | DECIMAL_NUMBER  { $$ = p.MakeConstExpression($1, ckDecimal); }
  | STRING          { $$ = p.MakeConstExpression($1, ckString); }
  | KW_NULL         { $$ = p.MakeConstExpression($1, ckNull); }
  ;

call:
    column_ref '(' ')'                        { $$ = MakeCall(p, $1, $2, nullptr, $3); }
  | column_ref '(' expr_list ')'              { $$ = MakeCall(p, $1, $2, $3, $4); }
  | column_ref '(' KW_ALL expr_list ')'       { $$ = MakeCall(p, $1, $2, $4, $5, $3); }
  | column_ref '(' KW_DISTINCT expr_list ')'  { $$ = MakeCall(p, $1, $2, $4, $5, $3); }
  | column_ref '(' '*' ')'                    { $$ = MakeCall(p, $1, $2, nullptr, $4, $3); }
  ;

expr_list:
    expr                { $$ = p.MakeList($1); }
  | expr_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

/* x IN (1) has an expression in parentheses, and no list. */
in_operand:
    item_expr %prec KW_IN
  | '(' in_list ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  ;

in_list:
    expr              { $$ = p.MakeList($1); }
  | in_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

case_expr:
    KW_CASE case_operand_opt when_list else_opt KW_END
      { $$ = MakeCase(p, $1, $2, $3, $4, $5); }
  ;

when_list:
    when_clause            { $$ = p.MakeList($1); }
  | when_list when_clause  { $$ = p.Append($1, $2); }
  ;

when_clause:
    KW_WHEN expr KW_THEN expr  { $$ = MakeWhen(p, $1, $2, $3, $4); }
  ;

else_opt:
    KW_ELSE expr  { $$ = MakeSlotsWith(p, $2, $1); }
  | %empty
  ;

case_operand_opt:
    expr
  | %empty
  ;
