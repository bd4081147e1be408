/* Function calls, and the functions that have words among their arguments. */

function_call:
    function_name '(' ')'                        { $$ = MakeCall(p, $1, $2, nullptr, $3); }
  | function_name '(' expr_list ')'              { $$ = MakeCall(p, $1, $2, $3, $4); }
  | function_name '(' KW_ALL expr_list ')'       { $$ = MakeCall(p, $1, $2, $4, $5, $3); }
  | function_name '(' KW_DISTINCT expr_list ')'  { $$ = MakeCall(p, $1, $2, $4, $5, $3); }
  | function_name '(' '*' ')'                    { $$ = MakeCall(p, $1, $2, nullptr, $4, $3); }
  | special_function_call
  ;

function_name:
    object_name
  | function_keyword  { $$ = p.MakeAttr($1); }
  ;

special_function_call:
    KW_EXTRACT '(' extract_args ')'           { $$ = MakeSpecial(p, fkExtract, {$3}); }
  | KW_TRIM '(' trim_args ')'                 { $$ = MakeSpecial(p, fkTrim, {$3}); }
  | KW_TRIM '(' KW_BOTH trim_args ')'         { $$ = MakeSpecial(p, fkTrim, {$4}, $3); }
  | KW_TRIM '(' KW_LEADING trim_args ')'      { $$ = MakeSpecial(p, fkTrim, {$4}, $3); }
  | KW_TRIM '(' KW_TRAILING trim_args ')'     { $$ = MakeSpecial(p, fkTrim, {$4}, $3); }
  | KW_CAST '(' expr KW_AS cast_type ')'      { $$ = MakeSpecial(p, fkCast, {MakeCastArg(p, $3, $4, $5)}); }
  | KW_CONVERT '(' expr ',' cast_type ')'     { $$ = MakeSpecial(p, fkConvert, {$3, $4, $5}); }
  | KW_CONVERT '(' expr KW_USING charset_name ')'
      { $$ = MakeSpecial(p, fkConvert, {Link(p, $3, $4, p.MakeConstExpression($5, ckInteger))}); }
  | KW_SUBSTRING '(' expr ',' expr ')'        { $$ = MakeSpecial(p, fkOrdinary, {$3, $4, $5}); }
  | KW_SUBSTRING '(' expr ',' expr ',' expr ')'
      { $$ = MakeSpecial(p, fkOrdinary, {$3, $4, $5, $6, $7}); }
  | KW_SUBSTRING '(' expr KW_FROM expr ')'    { $$ = MakeSpecial(p, fkOrdinary, {Link(p, $3, $4, $5)}); }
  | KW_SUBSTRING '(' expr KW_FROM expr KW_FOR expr ')'
      { $$ = MakeSpecial(p, fkOrdinary, {Link(p, $3, $4, Link(p, $5, $6, $7))}); }
  | KW_ADDDATE '(' expr ',' expr ')'          { $$ = MakeSpecial(p, fkOrdinary, {$3, $4, $5}); }
  | KW_DATE_ADD '(' expr ',' expr ')'         { $$ = MakeSpecial(p, fkOrdinary, {$3, $4, $5}); }
  | KW_SUBDATE '(' expr ',' expr ')'          { $$ = MakeSpecial(p, fkOrdinary, {$3, $4, $5}); }
  | KW_DATE_SUB '(' expr ',' expr ')'         { $$ = MakeSpecial(p, fkOrdinary, {$3, $4, $5}); }
  | KW_TIMESTAMPADD '(' timestamp_unit ',' expr ',' expr ')'
      { $$ = MakeSpecial(p, fkOrdinary, {p.MakeConstExpression($3, ckWord), $4, $5, $6, $7}); }
  | KW_TIMESTAMPDIFF '(' timestamp_unit ',' expr ',' expr ')'
      { $$ = MakeSpecial(p, fkOrdinary, {p.MakeConstExpression($3, ckWord), $4, $5, $6, $7}); }
  | KW_GROUP_CONCAT '(' group_concat_args ')'  { $$ = MakeSpecial(p, fkOrdinary, {$3}); }
  ;

extract_args:
    extract_unit KW_FROM expr  { $$ = Link(p, MakeUnit(p, $1), $2, $3); }
  | %empty
  ;

extract_unit:
    T_IDENT
  | T_STRING
  | interval_unit
  ;

trim_args:
    expr KW_FROM expr  { $$ = Link(p, $1, $2, $3); }
  | expr
  ;

group_concat_args:
    group_concat_distinct_opt expr_list group_concat_order_opt group_concat_separator_opt
      { $$ = MakeGroupConcat(p, $1, $2, $3, $4); }
  ;

group_concat_distinct_opt:
    KW_DISTINCT
  | %empty
  ;

group_concat_order_opt:
    KW_ORDER KW_BY expr_list direction_opt  { $$ = MakeSlotsWithList(p, $3, $1, $2, $4); }
  | %empty
  ;

group_concat_separator_opt:
    KW_SEPARATOR T_STRING  { $$ = MakeSlots(p, $1, $2); }
  | %empty
  ;

cast_type:
    KW_BINARY                          { $$ = MakeCastType(p, nullptr, $1); }
  | KW_DATE                            { $$ = MakeCastType(p, nullptr, $1); }
  | KW_DATETIME                        { $$ = MakeCastType(p, nullptr, $1); }
  | KW_TIME                            { $$ = MakeCastType(p, nullptr, $1); }
  | KW_SIGNED                          { $$ = MakeCastType(p, $1, nullptr); }
  | KW_UNSIGNED                        { $$ = MakeCastType(p, $1, nullptr); }
  | KW_SIGNED KW_INTEGER               { $$ = MakeCastType(p, $1, $2); }
  | KW_UNSIGNED KW_INTEGER             { $$ = MakeCastType(p, $1, $2); }
  | cast_char
  | cast_char KW_CHARSET charset_name  { $$ = AddCharset($1, $2, $3); }
  | KW_DECIMAL '(' T_INTEGER ',' T_INTEGER ')'
      { $$ = MakeSizedCastType(p, $1, $2, $3, $4, $5, $6); }
  ;

cast_char:
    KW_CHAR                    { $$ = MakeCastType(p, nullptr, $1); }
  | KW_CHAR '(' T_INTEGER ')'  { $$ = MakeSizedCastType(p, $1, $2, $3, nullptr, nullptr, $4); }
  ;

interval_unit:
    KW_MICROSECOND | KW_SECOND | KW_MINUTE | KW_HOUR | KW_DAY | KW_WEEK | KW_MONTH | KW_QUARTER | KW_YEAR
  | KW_SECOND_MICROSECOND | KW_MINUTE_SECOND | KW_MINUTE_MICROSECOND | KW_HOUR_MINUTE | KW_HOUR_SECOND
  | KW_HOUR_MICROSECOND | KW_DAY_HOUR | KW_DAY_MINUTE | KW_DAY_SECOND | KW_DAY_MICROSECOND | KW_YEAR_MONTH
  ;

timestamp_unit:
    KW_MICROSECOND | KW_SECOND | KW_MINUTE | KW_HOUR | KW_DAY | KW_WEEK | KW_MONTH | KW_QUARTER | KW_YEAR
  | KW_FRAC_SECOND | KW_SQL_TSI_FRAC_SECOND | KW_SQL_TSI_SECOND | KW_SQL_TSI_MINUTE | KW_SQL_TSI_HOUR
  | KW_SQL_TSI_DAY | KW_SQL_TSI_WEEK | KW_SQL_TSI_MONTH | KW_SQL_TSI_QUARTER | KW_SQL_TSI_YEAR
  ;
