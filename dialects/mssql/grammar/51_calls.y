/* Function calls and OVER. */

function_call:
    builtin_function_call
  | function_name '(' ')' over_clause_opt
      { $$ = MakeCall(p, KeepMethod($1), $2, nullptr, $3, nullptr, $4); }
  | function_name '(' arg_list ')' over_clause_opt
      { $$ = MakeCall(p, KeepMethod($1), $2, $3, $4, nullptr, $5); }
  | function_name '(' KW_ALL arg_list ')' over_clause_opt
      { $$ = MakeCall(p, KeepMethod($1), $2, $4, $5, $3, $6); }
  | function_name '(' KW_DISTINCT arg_list ')' over_clause_opt
      { $$ = MakeCall(p, KeepMethod($1), $2, $4, $5, $3, $6); }
  | function_name '(' '*' ')' over_clause_opt
      { $$ = MakeCall(p, KeepMethod($1), $2, nullptr, $4, $3, $5); }
  ;

builtin_function_call:
    KW_CAST '(' expr KW_AS datatype ')'
      { $$ = MakeBuiltin(p, fkCast, $1, $2, p.MakeList(MakeCastArg(p, $3, $4, $5)), $6); }
  | KW_TRY_CAST '(' expr KW_AS datatype ')'
      { $$ = MakeBuiltin(p, fkCast, $1, $2, p.MakeList(MakeCastArg(p, $3, $4, $5)), $6); }
  | KW_CONVERT '(' convert_type ',' expr ')'
      { $$ = MakeBuiltin(p, fkConvert, $1, $2, p.Append(p.MakeList($3), $5, $4), $6); }
  | KW_CONVERT '(' convert_type ',' expr ',' expr ')'
      { $$ = MakeBuiltin(p, fkConvert, $1, $2, p.Append(p.Append(p.MakeList($3), $5, $4), $7, $6), $8); }
  | KW_EXTRACT '(' extract_source_opt ')'
      { $$ = MakeBuiltin(p, fkExtract, $1, $2, $3 ? p.MakeList($3) : nullptr, $4); }
  | KW_CONTAINS '(' fulltext_arguments ')'
      { $$ = MakeBuiltin(p, fkContains, $1, $2, $3, $4); }
  | KW_FREETEXT '(' fulltext_arguments ')'
      { $$ = MakeBuiltin(p, fkFreetext, $1, $2, $3, $4); }
  | KW_PERCENTILE_CONT '(' number_literal ')' within_group_over
      { $$ = MakeBuiltin(p, fkPercentileCont, $1, $2, p.MakeList(p.MakeExpression(Expr_Const, nullptr, $3)), $4, $5); }
  | KW_PERCENTILE_DISC '(' number_literal ')' within_group_over
      { $$ = MakeBuiltin(p, fkPercentileDisc, $1, $2, p.MakeList(p.MakeExpression(Expr_Const, nullptr, $3)), $4, $5); }
  | KW_PARSE '(' expr KW_AS datatype ')'
      { $$ = MakeBuiltin(p, fkParse, $1, $2, p.MakeList(MakeCastArg(p, $3, $4, $5)), $6); }
  | KW_PARSE '(' expr KW_AS datatype KW_USING STRING ')'
      { $$ = MakeBuiltin(p, fkParse, $1, $2, p.MakeList(MakeCastArg(p, $3, $4, $5, $6, $7)), $8); }
  ;

/* CONVERT (int NOT NULL, x): the words are the type's own tokens. */
convert_type:
    datatype                 { $$ = $1; }
  | datatype KW_NULL         { ($$ = $1)->AddNodeTokens($2); }
  | datatype KW_NOT KW_NULL  { ($$ = $1)->AddNodeTokens($2, $3); }
  ;

fulltext_arguments:
    fulltext_columns ',' primary_expr  { $$ = p.Append(p.MakeList($1), $3, $2); }
  | fulltext_columns ',' primary_expr ',' language_term
      { $$ = p.Append(p.Append(p.MakeList($1), $3, $2), $5, $4); }
  ;

over_clause_opt:
    KW_OVER '(' ')'                  { $$ = MakeOver(p, $1, $2, nullptr, nullptr, nullptr, nullptr, nullptr, $3); }
  | KW_OVER '(' KW_PARTITION KW_BY arg_list ')'
      { $$ = MakeOver(p, $1, $2, $3, $4, $5, nullptr, nullptr, $6); }
  | KW_OVER '(' KW_PARTITION KW_BY arg_list order_by_clause window_frame_opt ')'
      { $$ = MakeOver(p, $1, $2, $3, $4, $5, $6, $7, $8); }
  | KW_OVER '(' order_by_clause ')'  { $$ = MakeOver(p, $1, $2, nullptr, nullptr, nullptr, $3, nullptr, $4); }
  | %empty
  ;

within_group_over:
    KW_WITHIN KW_GROUP '(' order_by_clause ')' KW_OVER '(' KW_PARTITION KW_BY arg_list ')'
      { $$ = MakeWithinGroup(p, $1, $2, $3, $4, $5, MakeOver(p, $6, $7, $8, $9, $10, nullptr, nullptr, $11)); }
  ;

/* ROWS 5 PRECEDING, ROWS BETWEEN .. AND ..: kept as it is written. */
window_frame_opt:
    frame_unit window_frame_extent  { $$ = p.Make<TLzSimpleNode>(); }
  | %empty
  ;

frame_unit:
    KW_ROWS
  ;

window_frame_extent:
    frame_start
  | frame_between
  ;

frame_between:
    KW_BETWEEN frame_bound KW_AND frame_bound
  ;

frame_bound:
    frame_start
  ;

frame_start:
    KW_UNBOUNDED KW_PRECEDING
  | integer_literal KW_PRECEDING
  ;
