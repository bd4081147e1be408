/* Operands. */

primary_expr:
    object_name                     { $$ = p.MakeExpression(Expr_Attr, nullptr, $1); }
  | bare_name_operand               { $$ = p.MakeAttrExpression($1); }
  | T_ATNAME '.' ident              { $$ = MakeScopedVariable(p, $1, $2, $3); }
  | ident '.' '*'                   { $$ = p.MakeExpression(Expr_Attr, nullptr, p.MakeAttrWithToken($1, $3, $2)); }
  | constant                        { $$ = p.MakeExpression(Expr_Const, nullptr, $1); }
  | KW_INTERVAL expr interval_unit  { $$ = MakeInterval(p, $1, $2, $3); }
  | KW_INTERVAL '(' row_values ')' %prec T_UMINUS
      { $$ = p.MakeExpression(Expr_FuncCall, nullptr, MakeBuiltin(p, fkOrdinary, $1, $2, $3, $4)); }
  | function_call                   { $$ = p.MakeExpression(Expr_FuncCall, nullptr, $1); }
  | function_call '.' ident         { $$ = MakeMemberOfCall(p, $1, $2, $3); }
  | '(' expr ')'                    { $$ = p.MakeParenthesis($1, $2, $3); }
  | parenthesized_query             { $$ = MakeSubquery(p, $1); }
  | KW_EXISTS parenthesized_query   { $$ = p.MakeExpression(Expr_Exists, $1, nullptr, $2); }
  | KW_CURSOR parenthesized_query   { $$ = p.MakeExpression(Expr_Cursor, $1, nullptr, $2); }
  | case_expr
  | KW_CURRENT KW_TIMESTAMP
      { $$ = Link(p, p.MakeConstExpression($1, ckWord), nullptr, p.MakeConstExpression($2, ckWord)); }
  ;

bare_name_operand:
    T_ATNAME
  | KW_FULL  { $$ = AsName($1); }
  | KW_LEFT  { $$ = AsName($1); }
  ;

constant:
    T_INTEGER  { $$ = MakeConst(p, $1, ckInteger); }
  | T_DECIMAL  { $$ = MakeConst(p, $1, ckDecimal); }
  | T_STRING   { $$ = MakeConst(p, $1, ckString); }
  | KW_NULL    { $$ = MakeConst(p, $1, ckNull); }
  ;

case_expr:
    KW_CASE case_operand_opt case_when_list case_else_opt KW_END  { $$ = MakeCase(p, $1, $2, $3, $4, $5); }
  ;

case_operand_opt:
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

case_else_opt:
    KW_ELSE expr  { $$ = MakeSlotsWith(p, $2, $1); }
  | %empty
  ;
