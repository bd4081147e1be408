/* Names, and the keywords that may stand for one. */

object_name:
    qualified_name
  | name      { $$ = p.MakeAttr($1); }
  | KW_ORDER  { $$ = p.MakeAttr(AsName($1)); }
  ;

qualified_name:
    name '.' name_path      { $$ = MakeName(p, $1, {$2}, $3); }
  | name ".." name_path     { $$ = MakeName(p, $1, {$2}, $3); }
  | KW_LEFT '.' name_path   { $$ = MakeName(p, AsName($1), {$2}, $3); }
  | KW_ORDER '.' name_path  { $$ = MakeName(p, AsName($1), {$2}, $3); }
  ;

/* The parts with the dots between them. */
name_path:
    name                 { $$ = p.MakeList($1); }
  | name_path '.' name   { $$ = p.Append(p.Append($1, $2), $3); }
  | name_path ".." name  { $$ = p.Append(p.Append($1, $2), $3); }
  | name_path '.' '*'    { $$ = p.Append(p.Append($1, $2), $3); }
  | KW_LEFT              { $$ = p.MakeList(AsName($1)); }
  | KW_ORDER             { $$ = p.MakeList(AsName($1)); }
  ;

object_name_list:
    object_name                       { $$ = p.MakeList($1); }
  | object_name_list ',' object_name  { $$ = p.Append($1, $3, $2); }
  ;

name_list:
    name                { $$ = p.MakeList($1); }
  | name_list ',' name  { $$ = p.Append($1, $3, $2); }
  ;

name:
    IDENTIFIER
  | name_word  { $$ = AsName($1); }
  | type_word  { $$ = AsName($1); }
  ;

type_identifier:
    IDENTIFIER
  | name_word
  ;

key_function_name:
    IDENTIFIER
  | name_word      { $$ = AsName($1); }
  | operator_word  { $$ = AsName($1); }
  ;

alias_name:
    IDENTIFIER
  | name_word      { $$ = AsName($1); }
  | type_word      { $$ = AsName($1); }
  | operator_word  { $$ = AsName($1); }
  | reserved_word  { $$ = AsName($1); }
  ;

name_word:
    KW_BY | KW_COUNT | KW_DATABASE | KW_DOUBLE | KW_INSERT | KW_LEVEL | KW_MAX | KW_MIN | KW_MOD | KW_OPTION | KW_OUTER
  | KW_STDEV | KW_STDEVP | KW_SUM | KW_TABLED | KW_THEN | KW_TRIM | KW_TYPE | KW_VALUE | KW_VALUES | KW_VAR | KW_VARP
  ;

type_word:
    KW_BOOLEAN | KW_CHAR | KW_CHARACTER | KW_DATE | KW_FLOAT | KW_GUID | KW_INT | KW_INTEGER | KW_NUMERIC | KW_OLEOBJECT
  | KW_REAL | KW_SMALLINT | KW_TIME | KW_TIMESTAMP | KW_VARCHAR
  ;

operator_word:
    KW_BETWEEN | KW_IS | KW_JOIN | KW_LEFT | KW_LIKE | KW_RIGHT
  ;

reserved_word:
    KW_CASCADE | KW_END | KW_EXISTS | KW_INNER | KW_PERCENT | KW_PRIMARY | KW_SOME | KW_TOP | KW_WHEN
  ;
