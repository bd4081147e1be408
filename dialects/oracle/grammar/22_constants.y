/* Constants. */

%nterm <Token> integer_literal string_literal decimal_literal;
%nterm <Node> literal;

integer_literal:
    TK_INTEGER
  ;

string_literal:
    TK_STRING
  ;

decimal_literal:
    TK_DECIMAL
  ;

literal:
    integer_literal                     { $$ = MakeConst(p, $1, ckInteger); }
  | decimal_literal                     { $$ = MakeConst(p, $1, ckDecimal); }
  | string_literal                      { $$ = MakeConst(p, $1, ckString); }
  | KW_NULL                             { $$ = MakeConst(p, $1, ckNull); }
  | KW_DATE string_literal              { $$ = MakeWordsConst(p, ckDate, $2); }
  | KW_TIMESTAMP string_literal         { $$ = MakeWordsConst(p, ckTimestamp, $2); }
  | TK_BINDVAR KW_INDICATOR TK_BINDVAR  { $$ = MakeWordsConst(p, ckHostVariable); }
  | TK_BINDVAR TK_BINDVAR               { $$ = MakeWordsConst(p, ckHostVariable); }
  | KW_INTERVAL interval_value KW_YEAR interval_precision_opt year_month_end_opt
      { $$ = MakeWordsConst(p, ckIntervalYear); }
  | KW_INTERVAL interval_value KW_MONTH interval_precision_opt year_month_end_opt
      { $$ = MakeWordsConst(p, ckIntervalMonth); }
  | KW_INTERVAL interval_value KW_DAY interval_precision_opt day_second_end_opt
      { $$ = MakeWordsConst(p, ckIntervalDay); }
  | KW_INTERVAL interval_value KW_HOUR interval_precision_opt day_second_end_opt
      { $$ = MakeWordsConst(p, ckIntervalHour); }
  | KW_INTERVAL interval_value KW_MINUTE interval_precision_opt day_second_end_opt
      { $$ = MakeWordsConst(p, ckIntervalMinute); }
  | KW_INTERVAL interval_value KW_SECOND second_precision_opt day_second_end_opt
      { $$ = MakeWordsConst(p, ckIntervalSecond); }
  ;

interval_value:
    string_literal
  | integer_literal
  ;

interval_precision_opt:
    '(' integer_literal ')'
  | %empty
  ;

second_precision_opt:
    '(' integer_literal ')'
  | '(' integer_literal ',' integer_literal ')'
  | %empty
  ;

year_month_end_opt:
    KW_TO KW_YEAR
  | KW_TO KW_MONTH
  | %empty
  ;

day_second_end_opt:
    KW_TO KW_DAY
  | KW_TO KW_HOUR
  | KW_TO KW_MINUTE
  | KW_TO KW_SECOND
  | KW_TO KW_SECOND '(' integer_literal ')'
  | %empty
  ;
