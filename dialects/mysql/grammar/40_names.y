/* Names, and the keywords that may stand for one. Such a keyword keeps its case: the server tells a table called
   language from one called LANGUAGE. */

object_name:
    ident  { $$ = p.MakeAttr($1); }
  | qualified_name
  ;

qualified_name:
    ident '.' second_part     { $$ = MakeName(p, $1, {$2, $3}); }
  | KW_FULL '.' second_part   { $$ = MakeName(p, AsName($1), {$2, $3}); }
  | KW_LEFT '.' second_part   { $$ = MakeName(p, AsName($1), {$2, $3}); }
  | qualified_name '.' ident  { $1->AddNodeTokens($2, $3); $$ = Extend($1); }
  | qualified_name '.' '*'    { $1->AddNodeTokens($2, $3); $$ = Extend($1); }
  ;

second_part:
    ident
  | KW_FULL  { $$ = AsName($1); }
  | KW_LEFT  { $$ = AsName($1); }
  ;

object_name_list:
    object_name                       { $$ = p.MakeList($1); }
  | object_name_list ',' object_name  { $$ = p.Append($1, $3, $2); }
  ;

name_list:
    ident                   { $$ = p.MakeList($1); }
  | T_ATNAME                { $$ = p.MakeList($1); }
  | name_list ',' ident     { $$ = p.Append($1, $3, $2); }
  | name_list ',' T_ATNAME  { $$ = p.Append($1, $3, $2); }
  ;

name_opt:
    ident
  | %empty
  ;

charset_name:
    ident
  | KW_DEFAULT
  ;

/* The last part. */
dotted_alias:
    alias_word
  | dotted_alias '.' alias_word  { $$ = $3; }
  ;

ident:
    T_IDENT
  | nonreserved_keyword  { $$ = AsNameOrValue($1); }
  | type_keyword         { $$ = AsName($1); }
  | KW_CONDITION         { $$ = AsName($1); }
  | KW_HANDLER           { $$ = AsName($1); }
  | KW_OUT               { $$ = AsName($1); }
  | KW_INOUT             { $$ = AsName($1); }
  ;

/* Of a parameter, and of a condition. */
parameter_name:
    T_IDENT
  | nonreserved_keyword  { $$ = AsName($1); }
  | type_keyword         { $$ = AsName($1); }
  ;

type_ident:
    T_IDENT
  | nonreserved_keyword  { $$ = AsName($1); }
  ;

alias_word:
    T_IDENT
  | nonreserved_keyword  { $$ = AsName($1); }
  | type_keyword         { $$ = AsName($1); }
  | function_keyword     { $$ = AsName($1); }
  | alias_only_keyword   { $$ = AsName($1); }
  | KW_CONDITION         { $$ = AsName($1); }
  | KW_OUT               { $$ = AsName($1); }
  | KW_INOUT             { $$ = AsName($1); }
  ;

nonreserved_keyword:
    KW_ACTION | KW_ADDDATE | KW_AFTER | KW_ALGORITHM | KW_ANY | KW_ASCII | KW_AVG_ROW_LENGTH | KW_BEFORE | KW_BOTH
  | KW_BY | KW_CACHE | KW_CALL | KW_CASCADED | KW_CAST | KW_CHARSET | KW_CHECKSUM | KW_CLOSE | KW_COMMENT | KW_COMMIT
  | KW_CONTAINS | KW_CONTINUE | KW_CONVERT | KW_CURRENT | KW_CURRENT_TIMESTAMP | KW_DATA | KW_DATABASE | KW_DATE_ADD
  | KW_DATE_SUB | KW_DAY | KW_DAY_MICROSECOND | KW_DEFINER | KW_DELAY_KEY_WRITE | KW_DELIMITER | KW_DETERMINISTIC
  | KW_DIRECTORY | KW_DO | KW_DYNAMIC | KW_EACH | KW_ELSEIF | KW_ENGINE | KW_ESCAPE | KW_EXIT | KW_EXTRACT | KW_FETCH
  | KW_FIRST | KW_FIXED | KW_FORCE | KW_FOUND | KW_FRAC_SECOND | KW_GROUP_CONCAT | KW_HOUR | KW_HOUR_MICROSECOND
  | KW_IGNORE | KW_INSERT_METHOD | KW_INVOKER | KW_ITERATE | KW_KEYS | KW_LANGUAGE | KW_LAST | KW_LEADING | KW_LEAVE
  | KW_LONG | KW_LOOP | KW_LOW_PRIORITY | KW_MATCH | KW_MAX_ROWS | KW_MERGE | KW_MICROSECOND | KW_MINUTE
  | KW_MINUTE_MICROSECOND | KW_MINUTE_SECOND | KW_MIN_ROWS | KW_MOD | KW_MODE | KW_MODIFIES | KW_MONTH | KW_NATIONAL
  | KW_NEXT | KW_NO | KW_NOW | KW_OF | KW_OPTION | KW_OUTER | KW_PACK_KEYS | KW_PARTIAL | KW_PASSWORD | KW_QUARTER
  | KW_QUICK | KW_RAID_CHUNKS | KW_RAID_CHUNKSIZE | KW_RAID_TYPE | KW_READ | KW_REGEXP | KW_RENAME | KW_REPEAT
  | KW_REPLACE | KW_RESTRICT | KW_RETURNS | KW_RLIKE | KW_ROLLBACK | KW_ROW_FORMAT | KW_SECOND | KW_SECOND_MICROSECOND
  | KW_SECURITY | KW_SEPARATOR | KW_SHARE | KW_SHOW | KW_SIGNED | KW_SIMPLE | KW_SIZE | KW_SPATIAL | KW_SQL
  | KW_SQLSTATE | KW_SQL_TSI_DAY | KW_SQL_TSI_FRAC_SECOND | KW_SQL_TSI_HOUR | KW_SQL_TSI_MINUTE | KW_SQL_TSI_MONTH
  | KW_SQL_TSI_QUARTER | KW_SQL_TSI_SECOND | KW_SQL_TSI_WEEK | KW_SQL_TSI_YEAR | KW_STRIPED | KW_SUBDATE | KW_SUBSTRING
  | KW_SUM | KW_TEMP | KW_TEMPTABLE | KW_THEN | KW_TIMESTAMPADD | KW_TIMESTAMPDIFF | KW_TRAILING | KW_TRANSACTION
  | KW_TRIGGER | KW_TRIM | KW_TYPE | KW_UNDEFINED | KW_UNICODE | KW_UNSIGNED | KW_UNTIL | KW_VALUE | KW_VARYING
  | KW_VIEW | KW_WEEK | KW_WORK | KW_WRITE | KW_XOR | KW_YEAR_MONTH | KW_ZEROFILL
  ;

type_keyword:
    KW_BIGINT | KW_BIT | KW_CHAR | KW_CHARACTER | KW_DATE | KW_DATETIME | KW_DEC | KW_DECIMAL | KW_DOUBLE | KW_ENUM
  | KW_FLOAT | KW_FLOAT4 | KW_FLOAT8 | KW_INT | KW_INT1 | KW_INT2 | KW_INT3 | KW_INT4 | KW_INT8 | KW_INTEGER
  | KW_LONGBLOB | KW_LONGTEXT | KW_MEDIUMBLOB | KW_MEDIUMINT | KW_MEDIUMTEXT | KW_MIDDLEINT | KW_NCHAR | KW_NUMERIC
  | KW_REAL | KW_ROW | KW_SMALLINT | KW_TEXT | KW_TIME | KW_TIMESTAMP | KW_TINYBLOB | KW_TINYINT | KW_TINYTEXT
  | KW_VARBINARY | KW_VARCHAR | KW_YEAR
  ;

function_keyword:
    KW_BETWEEN | KW_FULL | KW_IS | KW_LIKE | KW_JOIN | KW_RIGHT | KW_LEFT | KW_IF | KW_DEFAULT | KW_INSERT
  ;

alias_only_keyword:
    KW_BEGIN | KW_BLOB | KW_CASCADE | KW_CONSTRAINT | KW_CURSOR | KW_EXISTS | KW_FUNCTION | KW_INNER | KW_LOB | KW_LOCAL
  | KW_ONLY | KW_OPEN | KW_PRIMARY | KW_PRIOR | KW_RETURN | KW_SOME | KW_TEMPORARY | KW_USING | KW_VALUES | KW_WHEN
  | KW_WHILE
  ;
