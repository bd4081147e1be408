/* Calls, and what follows them: OVER, KEEP, WITHIN GROUP. */

%nterm <Token> first_last_value_name;
%nterm <Node> function_call function_ref analytic_clause_opt over_clause over_partitions keep_clause within_group_clause
  windowing_clause_opt;
%nterm <List> function_args argument_list;

function_call:
    builtin_function
  | function_ref '(' ')' analytic_clause_opt      { $$ = MakeCall(p, $1, $2, nullptr, $3, nullptr, $4); }
  | function_ref '(' function_args ')' analytic_clause_opt
      { $$ = MakeCall(p, $1, $2, $3, $4, nullptr, $5); }
  | function_ref '(' KW_ALL function_args ')' analytic_clause_opt
      { $$ = MakeCall(p, $1, $2, $4, $5, $3, $6); }
  | function_ref '(' KW_DISTINCT function_args ')' analytic_clause_opt
      { $$ = MakeCall(p, $1, $2, $4, $5, $3, $6); }
  | function_ref '(' '*' ')' analytic_clause_opt  { $$ = MakeCall(p, $1, $2, nullptr, $4, $3, $5); }
  | first_last_value_name '(' expr ')' analytic_clause_opt
      { $$ = MakeBuiltin(p, fkOrdinary, $1, $2, p.MakeList($3), $4, $5); }
  | first_last_value_name '(' expr KW_IGNORE KW_NULLS ')' analytic_clause_opt
      { $$ = MakeBuiltin(p, fkOrdinary, $1, $2, p.MakeList($3), $6, $7); $$->AddNodeTokens($4, $5); }
  ;

function_ref:
    function_name
  ;

first_last_value_name:
    KW_LAST_VALUE
  | KW_FIRST_VALUE
  ;

function_args:
    expr                        { $$ = p.MakeList($1); }
  | function_args ',' expr      { $$ = p.Append($1, $3, $2); }
  | KW_RIGHT                    { $$ = p.MakeList(p.MakeAttrExpression(AsName($1))); }
  | function_args ',' KW_RIGHT  { $$ = p.Append($1, p.MakeAttrExpression(AsName($3)), $2); }
  ;

argument_list:
    expr                        { $$ = p.MakeList($1); }
  | argument_list ',' expr      { $$ = p.Append($1, $3, $2); }
  | KW_RIGHT                    { $$ = p.MakeList(p.MakeAttrExpression(AsName($1))); }
  | argument_list ',' KW_RIGHT  { $$ = p.Append($1, p.MakeAttrExpression(AsName($3)), $2); }
  ;

analytic_clause_opt:
    over_clause
  | keep_clause                          { $$ = AddBefore(p, $1, nullptr); }
  | keep_clause over_clause              { $$ = AddBefore(p, $1, $2); }
  | within_group_clause                  { $$ = AddBefore(p, $1, nullptr); }
  | within_group_clause over_partitions  { $$ = AddBefore(p, $1, $2); }
  | %empty
  ;

over_clause:
    over_partitions
  | KW_OVER '(' ')'  { $$ = MakeOver(p, $1, $2, nullptr, nullptr, nullptr, nullptr, nullptr, $3); }
  | KW_OVER '(' KW_PARTITION KW_BY expr_list order_by_clause windowing_clause_opt ')'
      { $$ = MakeOver(p, $1, $2, $3, $4, $5, $6, $7, $8); }
  | KW_OVER '(' order_by_clause windowing_clause_opt ')'
      { $$ = MakeOver(p, $1, $2, nullptr, nullptr, nullptr, $3, $4, $5); }
  ;

over_partitions:
    KW_OVER '(' KW_PARTITION KW_BY expr_list ')'  { $$ = MakeOver(p, $1, $2, $3, $4, $5, nullptr, nullptr, $6); }
  ;

keep_clause:
    KW_KEEP '(' KW_DENSE_RANK KW_FIRST order_by_clause ')'
      { $$ = MakeKeep(p, $1, $2, $3, $4, $5, $6); }
  | KW_KEEP '(' KW_DENSE_RANK KW_LAST order_by_clause ')'
      { $$ = MakeKeep(p, $1, $2, $3, $4, $5, $6); }
  ;

within_group_clause:
    KW_WITHIN KW_GROUP '(' order_by_clause ')'
      { $$ = MakeOver(p, $1, $3, nullptr, nullptr, nullptr, $4, nullptr, $5); $$->AddNodeToken($2); }
  ;

/* A frame is its tokens. */
windowing_clause_opt:
    window_unit window_start      { $$ = p.Make<TLzSimpleNode>(); }
  | window_unit window_between    { $$ = p.Make<TLzSimpleNode>(); }
  | window_unit window_following  { $$ = p.Make<TLzSimpleNode>(); }
  | %empty
  ;

window_unit:
    KW_ROWS
  | KW_RANGE
  ;

window_start:
    KW_UNBOUNDED KW_PRECEDING
  | KW_CURRENT KW_ROW
  | literal KW_PRECEDING
  ;

window_between:
    KW_BETWEEN window_lower_bound KW_AND window_upper_bound
  ;

window_lower_bound:
    KW_UNBOUNDED KW_PRECEDING
  | KW_CURRENT KW_ROW
  | literal KW_PRECEDING
  | literal KW_FOLLOWING
  ;

window_upper_bound:
    KW_UNBOUNDED KW_FOLLOWING
  | KW_CURRENT KW_ROW
  | literal KW_PRECEDING
  | literal KW_FOLLOWING
  ;

window_following:
    KW_UNBOUNDED KW_FOLLOWING
  | literal KW_FOLLOWING
  ;
