/* Names, literals and special registers. */

%nterm <Node> object_name dotted_name constant;
%nterm <List> object_name_list opt_paren_name_list column_name_list;
%nterm <Token> ident name_ident column_name unit_as_name first_keyword_part second_keyword_part name_separator name_word
  alias_word;

object_name:
    ident         { $$ = p.MakeAttr($1); }
  | unit_as_name  { $$ = p.MakeAttr(AsName($1)); }
  | KW_ORDER      { $$ = p.MakeAttr(AsName($1)); }
  | dotted_name
  ;

dotted_name:
    ident name_separator ident                             { $$ = MakeName(p, $1, {$2, $3}); }
  | ident name_separator second_keyword_part               { $$ = MakeName(p, $1, {$2, AsName($3)}); }
  | first_keyword_part name_separator ident                { $$ = MakeName(p, AsName($1), {$2, $3}); }
  | first_keyword_part name_separator second_keyword_part  { $$ = MakeName(p, AsName($1), {$2, AsName($3)}); }
  | dotted_name name_separator ident                       { ($$ = Extend($1))->AddNodeTokens($2, $3); }
  | dotted_name name_separator '*'                         { ($$ = Extend($1))->AddNodeTokens($2, $3); }
  ;

first_keyword_part:
    KW_FULL | KW_LEFT | KW_TYPE | KW_IN | KW_USER | KW_CASE
  ;

second_keyword_part:
    KW_FULL | KW_LEFT | KW_TYPE | KW_IN | KW_GROUP
  ;

/* address..city is an attribute of a structured type, dept->name follows a reference. */
name_separator:
    '.' | T_DOTDOT | T_ARROW
  ;

object_name_list:
    object_name                       { $$ = p.MakeList($1); }
  | object_name_list ',' object_name  { $$ = p.Append($1, $3, $2); }
  ;

opt_paren_name_list:
    '(' object_name_list ')'  { $$ = Enclose($1, $2, $3); }
  | %empty
  ;

column_name_list:
    name_ident                       { $$ = p.MakeList($1); }
  | column_name_list ',' name_ident  { $$ = p.Append($1, $3, $2); }
  ;

ident:
    T_IDENT             { $$ = AsName($1); }
  | unreserved_keyword  { $$ = AsName($1); }
  | type_keyword        { $$ = AsName($1); }
  | KW_INT              { $$ = AsName($1); }
  | KW_DATE             { $$ = AsName($1); }
  | T_BINDVAR
  ;

name_ident:
    ident
  | unit_as_name  { $$ = AsName($1); }
  | KW_YEAR       { $$ = AsName($1); }
  ;

unit_as_name:
    KW_MICROSECONDS | KW_SECONDS | KW_HOURS | KW_DAYS | KW_MONTHS
  ;

column_name:
    ident
  | KW_TYPE   { $$ = AsName($1); }
  | KW_YEAR   { $$ = AsName($1); }
  | KW_YEARS  { $$ = AsName($1); }
  | KW_DATA   { $$ = AsName($1); }
  | KW_USER   { $$ = AsName($1); }
  | KW_TABLE  { $$ = AsName($1); }
  ;

/* A part of an alias. */
name_word:
    T_IDENT | unreserved_keyword | type_keyword | keyword_function_name | name_part_keyword | unit_as_name
  | KW_OUT | KW_INOUT | KW_IN | KW_DATE | KW_CASE
  ;

/* The alias of a table, without AS. */
alias_word:
    ident
  | KW_OUT    { $$ = AsName($1); }
  | KW_INOUT  { $$ = AsName($1); }
  | KW_CASE   { $$ = AsName($1); }
  ;

constant:
    T_INTEGER                                { $$ = MakeConst(p, $1, ckInteger); }
  | T_DECIMAL                                { $$ = MakeConst(p, $1, ckDecimal); }
  | T_STRING                                 { $$ = MakeConst(p, $1, ckString); }
  | KW_NULL                                  { $$ = MakeConst(p, $1, ckNull); }
  | KW_DATE T_STRING                         { $$ = MakeWordsConst(p, ckDate, $2); }
  | special_register                         { $$ = MakeWordsConst(p, ckSpecialRegister, p.FirstTokenOf(1)); }
  | T_BINDVAR T_BINDVAR                      { $$ = MakeWordsConst(p, ckHostVariable); }
  | T_BINDVAR KW_INDICATOR T_BINDVAR         { $$ = MakeWordsConst(p, ckHostVariable); }
  | KW_NEXT KW_VALUE KW_FOR object_name      { $$ = MakeSequenceValue(p, $1, $2, $3, $4); }
  | KW_PREVIOUS KW_VALUE KW_FOR object_name  { $$ = MakeSequenceValue(p, $1, $2, $3, $4); }
  | KW_NEXTVAL KW_FOR object_name            { $$ = MakeSequenceValue(p, $1, nullptr, $2, $3); }
  | KW_PREVVAL KW_FOR object_name            { $$ = MakeSequenceValue(p, $1, nullptr, $2, $3); }
  ;

special_register:
    KW_CURRENT current_register
  | KW_CURRENT KW_REFRESH KW_AGE
  | KW_CLIENT KW_ACCTNG
  | KW_CLIENT KW_APPLNAME
  | KW_CLIENT KW_WRKSTNNAME
  | KW_CURRENT_PATH | KW_CURRENT_SCHEMA | KW_CURRENT_SERVER | KW_CURRENT_TIME | KW_CURRENT_TIMESTAMP
  | KW_CURRENT_TIMEZONE | KW_CURRENT_USER | KW_SESSION_USER | KW_SYSTEM_USER | KW_USER
  ;

current_register:
    KW_CLIENT_ACCTNG | KW_CLIENT_APPLNAME | KW_CLIENT_USERID | KW_CLIENT_WRKSTNNAME | KW_DATE | KW_DBPARTITIONNUM
  | KW_DEGREE | KW_ISOLATION | KW_PATH | KW_SCHEMA | KW_SERVER | KW_TIME | KW_TIMESTAMP | KW_TIMEZONE | KW_USER
  | KW_EXPLAIN KW_MODE
  | KW_EXPLAIN KW_SNAPSHOT
  | KW_LOCK KW_TIMEOUT
  | KW_PACKAGE KW_PATH
  | KW_QUERY KW_OPTIMIZATION
  | KW_DEFAULT KW_TRANSFORM KW_GROUP
  | KW_MAINTAINED KW_TABLE KW_TYPES KW_FOR KW_OPTIMIZATION
  ;
