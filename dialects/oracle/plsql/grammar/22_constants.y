/* Constants. */

%nterm <Node> literal;

literal:
    INT_LIT                         { $$ = MakeConst(p, $1, ckInteger); }
  | NUM_LIT                         { $$ = MakeConst(p, $1, ckDecimal); }
  | STR_LIT                         { $$ = MakeConst(p, $1, ckString); }
  | KW_NULL                         { $$ = MakeConst(p, $1, ckNull); }
  | KW_DATE STR_LIT                 { $$ = MakeWordsConst(p, ckDate, $2); }
  | BIND_VAR KW_INDICATOR BIND_VAR  { $$ = MakeWordsConst(p, ckHostVariable); }
  | BIND_VAR BIND_VAR               { $$ = MakeWordsConst(p, ckHostVariable); }
  | KW_INTERVAL interval_value KW_YEAR opt_precision opt_year_month_tail
      { $$ = MakeWordsConst(p, ckIntervalYear); }
  | KW_INTERVAL interval_value KW_MONTH opt_precision opt_year_month_tail
      { $$ = MakeWordsConst(p, ckIntervalMonth); }
  | KW_INTERVAL interval_value KW_DAY opt_precision opt_day_second_tail
      { $$ = MakeWordsConst(p, ckIntervalDay); }
  | KW_INTERVAL interval_value KW_HOUR opt_precision opt_day_second_tail
      { $$ = MakeWordsConst(p, ckIntervalHour); }
  | KW_INTERVAL interval_value KW_MINUTE opt_precision opt_day_second_tail
      { $$ = MakeWordsConst(p, ckIntervalMinute); }
  | KW_INTERVAL interval_value KW_SECOND opt_precision_and_scale opt_day_second_tail
      { $$ = MakeWordsConst(p, ckIntervalSecond); }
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
