/* Constants. */

%nterm <Node> literal;

literal:
    INT_LIT                         { $$ = MakeConst(p, $1, ckInteger); }
  | NUM_LIT                         { $$ = MakeConst(p, $1, ckDecimal); }
  | STR_LIT                         { $$ = MakeConst(p, $1, ckString); }
  | KW_NULL                         { $$ = MakeConst(p, $1, ckNull); }
  | KW_DATE STR_LIT                 { $$ = MakeLongConst(p, $1, ckDate); }
  | BIND_VAR KW_INDICATOR BIND_VAR  { $$ = MakeLongConst(p, $1, ckHostVariable); }
  | BIND_VAR BIND_VAR               { $$ = MakeLongConst(p, $1, ckHostVariable); }
  | KW_INTERVAL interval_value KW_YEAR opt_precision opt_year_month_tail
      { $$ = MakeLongConst(p, $1, ckIntervalYear); }
  | KW_INTERVAL interval_value KW_MONTH opt_precision opt_year_month_tail
      { $$ = MakeLongConst(p, $1, ckIntervalMonth); }
  | KW_INTERVAL interval_value KW_DAY opt_precision opt_day_second_tail
      { $$ = MakeLongConst(p, $1, ckIntervalDay); }
  | KW_INTERVAL interval_value KW_HOUR opt_precision opt_day_second_tail
      { $$ = MakeLongConst(p, $1, ckIntervalHour); }
  | KW_INTERVAL interval_value KW_MINUTE opt_precision opt_day_second_tail
      { $$ = MakeLongConst(p, $1, ckIntervalMinute); }
  | KW_INTERVAL interval_value KW_SECOND opt_precision_and_scale opt_day_second_tail
      { $$ = MakeLongConst(p, $1, ckIntervalSecond); }
  ;

interval_value:
    STR_LIT
  | INT_LIT
  ;

opt_year_month_tail:
    KW_TO KW_YEAR
  | KW_TO KW_MONTH
  | %empty
  ;

opt_day_second_tail:
    KW_TO KW_DAY
  | KW_TO KW_HOUR
  | KW_TO KW_MINUTE
  | KW_TO KW_SECOND opt_precision
  | %empty
  ;
