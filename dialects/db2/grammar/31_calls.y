/* Function calls and their windows. */

%nterm <Node> function_call function_name opt_over_clause opt_window_frame extract_arg extract_field trim_arg;
%nterm <Token> time_field;

function_call:
    function_name '(' ')' opt_over_clause                        { $$ = MakeCall(p, $1, $2, nullptr, $3, nullptr, $4); }
  | function_name '(' expr_list ')' opt_over_clause              { $$ = MakeCall(p, $1, $2, $3, $4, nullptr, $5); }
  | function_name '(' KW_ALL expr_list ')' opt_over_clause       { $$ = MakeCall(p, $1, $2, $4, $5, $3, $6); }
  | function_name '(' KW_DISTINCT expr_list ')' opt_over_clause  { $$ = MakeCall(p, $1, $2, $4, $5, $3, $6); }
  | function_name '(' '*' ')' opt_over_clause                    { $$ = MakeCall(p, $1, $2, nullptr, $4, $3, $5); }
  | KW_EXTRACT '(' ')'                  { $$ = MakeBuiltin(p, fkExtract, $1, $2, nullptr, $3); }
  | KW_EXTRACT '(' extract_arg ')'      { $$ = MakeBuiltin(p, fkExtract, $1, $2, p.MakeList($3), $4); }
  | KW_TRIM '(' trim_arg ')'            { $$ = MakeBuiltin(p, fkTrim, $1, $2, p.MakeList($3), $4); }
  | KW_TRIM '(' KW_BOTH trim_arg ')'      { $$ = MakeTrim(p, $1, $2, $3, $4, $5); }
  | KW_TRIM '(' KW_LEADING trim_arg ')'   { $$ = MakeTrim(p, $1, $2, $3, $4, $5); }
  | KW_TRIM '(' KW_TRAILING trim_arg ')'  { $$ = MakeTrim(p, $1, $2, $3, $4, $5); }
  | KW_CAST '(' expr KW_AS datatype ')'
      { $$ = MakeBuiltin(p, fkCast, $1, $2, p.MakeList(MakeCastArg(p, $3, $4, $5)), $6); }
  | KW_TREAT '(' expr KW_AS datatype ')'
      { $$ = MakeBuiltin(p, fkTreat, $1, $2, p.MakeList(MakeCastArg(p, $3, $4, $5)), $6); }
  ;

function_name:
    keyword_function_name  { $$ = p.MakeAttr($1); }
  | object_name
  ;

extract_arg:
    extract_field KW_FROM expr  { $$ = p.MakeExpression(Expr_Other, $2, $1, $3); }
  ;

extract_field:
    time_field  { $$ = MakeConst(p, $1, ckWord); }
  | T_STRING    { $$ = MakeConst(p, $1, ckString); }
  ;

time_field:
    T_IDENT | T_BINDVAR | KW_YEAR | KW_MONTH | KW_DAY | KW_HOUR | KW_MINUTE | KW_SECOND
  ;

trim_arg:
    expr
  | expr KW_FROM expr  { $$ = p.MakeExpression(Expr_Other, $2, $1, $3); }
  ;

opt_over_clause:
    KW_OVER '(' opt_window_frame ')'
      { $$ = MakeOver(p, $1, $2, nullptr, nullptr, nullptr, nullptr, $3, $4); }
  | KW_OVER '(' order_by_clause opt_window_frame ')'
      { $$ = MakeOver(p, $1, $2, nullptr, nullptr, nullptr, $3, $4, $5); }
  | KW_OVER '(' KW_PARTITION KW_BY expr_list opt_window_frame ')'
      { $$ = MakeOver(p, $1, $2, $3, $4, $5, nullptr, $6, $7); }
  | KW_OVER '(' KW_PARTITION KW_BY expr_list order_by_clause opt_window_frame ')'
      { $$ = MakeOver(p, $1, $2, $3, $4, $5, $6, $7, $8); }
  | %empty
  ;

/* Kept as it is written. */
opt_window_frame:
    KW_ROWS frame_extent   { $$ = p.Make<TLzSimpleNode>(); }
  | KW_RANGE frame_extent  { $$ = p.Make<TLzSimpleNode>(); }
  | %empty
  ;

frame_extent:
    frame_bound
  | KW_UNBOUNDED KW_PRECEDING
  | KW_UNBOUNDED KW_FOLLOWING
  | KW_BETWEEN frame_start KW_AND frame_end
  ;

frame_start:
    frame_bound
  | KW_UNBOUNDED KW_PRECEDING
  ;

frame_end:
    frame_bound
  | KW_UNBOUNDED KW_FOLLOWING
  ;

frame_bound:
    T_INTEGER KW_PRECEDING
  | T_INTEGER KW_FOLLOWING
  | KW_CURRENT KW_ROW
  ;
