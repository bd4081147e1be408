/* Calls of functions and procedures. An element of a collection looks like one. */

%nterm <Token> datetime_field;
%nterm <Node> function_call trim_arg;
%nterm <List> extract_args;

function_call:
    routine_name '(' ')'                        { $$ = MakeCall(p, $1, $2, nullptr, $3); }
  | routine_name '(' expr_list ')'              { $$ = MakeCall(p, $1, $2, $3, $4); }
  | routine_name '(' KW_ALL expr_list ')'       { $$ = MakeCall(p, $1, $2, $4, $5, $3); }
  | routine_name '(' KW_DISTINCT expr_list ')'  { $$ = MakeCall(p, $1, $2, $4, $5, $3); }
  | routine_name '(' '*' ')'                    { $$ = MakeCall(p, $1, $2, nullptr, $4, $3); }
  | KW_EXTRACT '(' extract_args ')'             { $$ = MakeBuiltin(p, fkExtract, $1, $2, $3, $4); }
  | KW_EXTRACT '(' expr_list ')'                { $$ = MakeBuiltin(p, fkOrdinary, $1, $2, $3, $4); }
  | KW_TRIM '(' trim_arg ')'                    { $$ = MakeBuiltin(p, fkTrim, $1, $2, p.MakeList($3), $4); }
  | KW_TRIM '(' KW_BOTH trim_arg ')'            { $$ = MakeTrim(p, $1, $2, $3, $4, $5); }
  | KW_TRIM '(' KW_LEADING trim_arg ')'         { $$ = MakeTrim(p, $1, $2, $3, $4, $5); }
  | KW_TRIM '(' KW_TRAILING trim_arg ')'        { $$ = MakeTrim(p, $1, $2, $3, $4, $5); }
  | KW_CAST '(' expr KW_AS type_spec ')'
      { $$ = MakeBuiltin(p, fkCast, $1, $2, p.MakeList(MakeCastArg(p, $3, $4, $5)), $6); }
  | TOKEN_699 '(' type_spec ',' expr ')'
      { $$ = MakeBuiltin(p, fkConvert, $1, $2, p.Append(p.MakeList($3), $5, $4), $6); }
  | TOKEN_699 '(' type_spec ',' expr ',' INT_LIT ')'
      { $$ = MakeBuiltin(p, fkConvert, $1, $2, p.Append(p.Append(p.MakeList($3), $5, $4), $7, $6), $8); }
  ;

extract_args:
    datetime_field KW_FROM expr
      { $$ = p.MakeList(p.MakeExpression(Expr_Other, $2, p.MakeConstExpression($1, ckWord), $3)); }
  | %empty
  ;

datetime_field:
    KW_YEAR
  | KW_MONTH
  | KW_DAY
  | KW_HOUR
  | KW_MINUTE
  | KW_SECOND
  | KW_TIMEZONE_HOUR
  | KW_TIMEZONE_MINUTE
  | KW_TIMEZONE_REGION
  | KW_TIMEZONE_ABBR
  ;

trim_arg:
    expr
  | expr KW_FROM expr  { $$ = p.MakeExpression(Expr_Other, $2, $1, $3); }
  ;
