/* Names, keywords that are names too, literals. */

object_name:
    ident                             { $$ = p.MakeAttr($1); }
  | '*'                               { $$ = p.MakeAttr($1); }
  | ident '.' name_part               { $$ = MakeName(p, $1, {$2, $3}); }
  | keyword_name_part '.' name_part   { $$ = MakeName(p, $1, {$2, $3}); }
  | ident '.' name_part '.' name_part_list
      { $$ = MakeName(p, $1, {$2, $3, $4}, $5); }
  | ident '.' name_part '.' '*'       { $$ = MakeName(p, $1, {$2, $3, $4, $5}); }
  | keyword_name_part '.' name_part '.' name_part_list
      { $$ = MakeName(p, $1, {$2, $3, $4}, $5); }
  | ident '.' name_part '.' '.' name_part_list
      { $$ = MakeName(p, $1, {$2, $3, $4, $5}, $6); }
  | "::" ident                        { $$ = MakeName(p, nullptr, {$1, $2}); }
  | '.' ident                         { $$ = MakeName(p, nullptr, {$1, $2}); }
  | '.' ident '.' name_part_list      { $$ = MakeName(p, nullptr, {$1, $2, $3}, $4); }
  | '.' '.' name_part_list            { $$ = MakeName(p, nullptr, {$1, $2}, $3); }
  | ident '.' '.' name_part_list      { $$ = MakeName(p, $1, {$2, $3}, $4); }
  | ident '.' '.' '.' name_part_list  { $$ = MakeName(p, $1, {$2, $3, $4}, $5); }
  | opendatasource_prefix '.' '.' '.' ident
      { ($$ = $1)->AddNodeTokens($2, $3, $4, $5); }
  | opendatasource_prefix '.' ident '.' ident '.' ident
      { ($$ = $1)->AddNodeTokens($2, $3, $4, $5, $6, $7); }
  | KW_OBJECT "::" ident '.' ident    { $$ = MakeName(p, $1, {$2, $3, $4, $5}); }
  | KW_SCHEMA "::" name_part          { $$ = MakeName(p, $1, {$2, $3}); }
  ;

name_part:
    ident
  | keyword_name_part
  ;

keyword_name_part:
    KW_FULL
  | KW_LEFT
  | KW_UNION
  ;

name_part_list:
    ident                     { $$ = p.MakeList($1); }
  | name_part_list '.' ident  { $$ = p.Append(p.Append($1, $2), $3); }
  | name_part_list '.' '*'    { $$ = p.Append(p.Append($1, $2), $3); }
  | keyword_name_part         { $$ = p.MakeList($1); }
  ;

opendatasource_prefix:
    KW_OPENDATASOURCE '(' string_literal ',' string_literal ')'
      { $$ = MakeName(p, $1, {$2, $3, $4, $5, $6}); }
  ;

object_name_list:
    object_name                       { $$ = p.MakeList($1); }
  | object_name_list ',' object_name  { $$ = p.Append($1, $3, $2); }
  ;

ident:
    IDENT
  | ident_keyword          { $$ = AsName($1); }
  | datatype_name_keyword  { $$ = AsName($1); }
  ;

column_name:
    ident
  ;

cursor_name:
    IDENT
  | cursor_name_keyword    { $$ = AsName($1); }
  | datatype_name_keyword  { $$ = AsName($1); }
  ;

alias_ident:
    IDENT
  | ident_keyword          { $$ = AsName($1); }
  | datatype_name_keyword  { $$ = AsName($1); }
  | function_name_keyword  { $$ = AsName($1); }
  | alias_name_keyword     { $$ = AsName($1); }
  ;

type_name_ident:
    IDENT
  | type_name_keyword      { $$ = AsName($1); }
  | KW_CURSOR
  ;

tran_name_ident:
    IDENT
  | member_name_keyword    { $$ = AsName($1); }
  ;

member_ident:
    IDENT
  | member_name_keyword    { $$ = AsName($1); }
  ;

qualified_object_name:
    object_name
  | AT_NAME                   { $$ = p.MakeAttr($1); }
  | AT_NAME '.' member_ident  { $$ = MakeName(p, $1, {$2, KeepCase($3)}); }
  ;

function_name:
    function_name_keyword      { $$ = p.MakeAttr($1); }
  | KW_GEOMETRY "::" ident     { $$ = MakeName(p, KeepCase($1), {$2, KeepCase($3)}); }
  | KW_GEOGRAPHY "::" ident    { $$ = MakeName(p, KeepCase($1), {$2, KeepCase($3)}); }
  | KW_HIERARCHYID "::" ident  { $$ = MakeName(p, KeepCase($1), {$2, KeepCase($3)}); }
  | qualified_object_name
  ;

/* A table reference that its clauses are still to be added to. */
table_object_ref:
    qualified_object_name %prec NO_ALIAS
      { $$ = MakeTableRef(p, $1); }
  | qualified_object_name table_alias_clause
      { $$ = MakeTableRef(p, $1, AsHints($2)); }
  | qualified_object_name '(' ')' %prec NO_ALIAS
      { $$ = MakeTableRef(p, MakeCall(p, $1, $2, nullptr, $3)); }
  | qualified_object_name '(' ')' table_alias_clause
      { $$ = MakeTableRef(p, MakeCall(p, $1, $2, nullptr, $3), $4); }
  | qualified_object_name '(' arg_list ')' %prec NO_ALIAS
      { $$ = MakeTableRef(p, MakeCall(p, $1, $2, $3, $4)); }
  | qualified_object_name '(' arg_list ')' table_alias_clause
      { $$ = MakeTableRef(p, MakeCall(p, $1, $2, $3, $4), $5); }
  | qualified_object_name '(' hint_list_from_index ')'
      { $$ = AddHints(MakeTableRef(p, $1), nullptr, $2, $3, $4); }
  ;

dml_target_object:
    qualified_object_name %prec NO_ALIAS
      { $$ = MakeTableRef(p, $1); }
  | qualified_object_name table_alias  { $$ = MakeTableRef(p, $1, $2); }
  | KW_OPENQUERY '(' arg_list ')' %prec NO_ALIAS
      { $$ = MakeTableRef(p, MakeCall(p, p.MakeAttr($1), $2, $3, $4)); }
  | KW_OPENQUERY '(' arg_list ')' table_alias_clause
      { $$ = MakeTableRef(p, MakeCall(p, p.MakeAttr($1), $2, $3, $4), $5); }
  ;

ident_keyword:
    cursor_name_keyword
  | KW_FIRST
  | KW_LAST
  | KW_SCROLL
  | KW_INSENSITIVE
  | KW_BINARY
  ;

cursor_name_keyword:
    member_name_keyword
  | KW_WORK
  | KW_TRAN
  | KW_TRANSACTION
  ;

type_name_keyword:
    base_name_keyword
  | KW_WORK
  | KW_TRAN
  | KW_TRANSACTION
  ;

member_name_keyword:
    base_name_keyword
  | KW_IDENTITY
  | KW_XML
  ;

base_name_keyword:
    KW_ABSENT
  | KW_ABSOLUTE
  | KW_ACTION
  | KW_AFTER
  | KW_AGGREGATE
  | KW_APPLICATION
  | KW_APPLY
  | KW_ASSEMBLY
  | KW_ASYMMETRIC
  | KW_AUTHENTICATE
  | KW_AUTHORIZATION
  | KW_AUTO
  | KW_AVG
  | KW_BASE64
  | KW_BINDING
  | KW_BITMAP
  | KW_BROWSE
  | KW_BY
  | KW_CALLED
  | KW_CAST
  | KW_CATALOG
  | KW_CATCH
  | KW_CERTIFICATE
  | KW_CHANGES
  | KW_CHANGETABLE
  | KW_CLEANUP
  | KW_CLUSTERED
  | KW_COLLECTION
  | KW_COLUMN
  | KW_COMMENT
  | KW_CONCAT
  | KW_CONNECT
  | KW_CONNECTION
  | KW_CONTAINS
  | KW_CONTAINSTABLE
  | KW_CONTRACT
  | KW_CONTROL
  | KW_CONVERSATION
  | KW_CONVERT
  | KW_COUNT
  | KW_COUNTER
  | KW_CREDENTIAL
  | KW_CUBE
  | KW_DATE
  | KW_DATEADD
  | KW_DATEDIFF
  | KW_DATENAME
  | KW_DATEPART
  | KW_DAY
  | KW_DDL
  | KW_DECODE
  | KW_DEFERRABLE
  | KW_DEFERRED
  | KW_DEFINITION
  | KW_DELAY
  | KW_DELETED
  | KW_DESCRIPTION
  | KW_DIALOG
  | KW_DISTRIBUTED
  | KW_DOUBLE
  | KW_DYNAMIC
  | KW_ELEMENTS
  | KW_ENCRYPTION
  | KW_ENDPOINT
  | KW_ERROR
  | KW_ESCAPE
  | KW_EXPAND
  | KW_EXPLAIN
  | KW_EXPLICIT
  | KW_EXTERNAL
  | KW_EXTRACT
  | KW_FAST
  | KW_FAST_FORWARD
  | KW_FILESTREAM_ON
  | KW_FILLFACTOR
  | KW_FORCE
  | KW_FORMAT
  | KW_FORMATFILE
  | KW_FORWARD_ONLY
  | KW_FREETEXT
  | KW_FREETEXTTABLE
  | KW_FULLTEXT
  | KW_GLOBAL
  | KW_GROUPING
  | KW_HIERARCHYID
  | KW_HOUR
  | KW_INCLUDE
  | KW_INPUT
  | KW_INSERTED
  | KW_INSTEAD
  | KW_INTERVAL
  | KW_KEEP
  | KW_KEEPFIXED
  | KW_KEY
  | KW_KEYSET
  | KW_LANGUAGE
  | KW_LIFETIME
  | KW_LOCAL
  | KW_LOCK
  | KW_LOG
  | KW_LOGIN
  | KW_MARK
  | KW_MASTER
  | KW_MAX
  | KW_MAXDOP
  | KW_MAXRECURSION
  | KW_MESSAGE
  | KW_MIN
  | KW_MINUTE
  | KW_MONTH
  | KW_MOVE
  | KW_NAME
  | KW_NATIONAL
  | KW_NO
  | KW_NOCHECK
  | KW_NONCLUSTERED
  | KW_NOTIFICATION
  | KW_NOTIFICATIONS
  | KW_OBJECT
  | KW_OF
  | KW_OFF
  | KW_ONLINE
  | KW_OPENDATASOURCE
  | KW_OPENROWSET
  | KW_OPENXML
  | KW_OPTIMISTIC
  | KW_OPTIMIZE
  | KW_OUT
  | KW_OUTPUT
  | KW_OWNERSHIP
  | KW_PARTITION
  | KW_PATH
  | KW_PERCENTILE_CONT
  | KW_PERCENTILE_DISC
  | KW_PERSISTED
  | KW_PIVOT
  | KW_PLAN
  | KW_PRECEDING
  | KW_PRECISION
  | KW_PRIVILEGES
  | KW_PROC
  | KW_QUEUE
  | KW_RANK
  | KW_RAW
  | KW_READ
  | KW_READ_ONLY
  | KW_READONLY
  | KW_RECOMPILE
  | KW_REF
  | KW_RELATED_CONVERSATION
  | KW_RELATED_CONVERSATION_GROUP
  | KW_RELATIVE
  | KW_REPEATABLE
  | KW_REPLACE
  | KW_REPLICATION
  | KW_RESTRICT
  | KW_RETURNS
  | KW_ROBUST
  | KW_ROLE
  | KW_ROLLUP
  | KW_ROOT
  | KW_ROUTE
  | KW_RULE
  | KW_SCHEMA
  | KW_SCHEMABINDING
  | KW_SCROLL_LOCKS
  | KW_SECOND
  | KW_SERVICE
  | KW_SETS
  | KW_SIGN
  | KW_SIGNATURE
  | KW_SINGLE_BLOB
  | KW_SINGLE_CLOB
  | KW_SINGLE_NCLOB
  | KW_SOURCE
  | KW_SPARSE
  | KW_SQL
  | KW_STATE
  | KW_STATIC
  | KW_STDEV
  | KW_STDEVP
  | KW_SUBSCRIBE
  | KW_SUM
  | KW_SYSTEM
  | KW_SYSTEM_USER
  | KW_TAKE
  | KW_TARGET
  | KW_TEMP
  | KW_TEMPORARY
  | KW_TEXT
  | KW_TEXTIMAGE_ON
  | KW_THEN
  | KW_TIMEOUT
  | KW_TRACKING
  | KW_TRIGGER
  | KW_TRY
  | KW_TRY_CAST
  | KW_TYPE
  | KW_TYPE_WARNING
  | KW_UNBOUNDED
  | KW_UNKNOWN
  | KW_UNPIVOT
  | KW_UNSIGNED
  | KW_USER
  | KW_VAR
  | KW_VARP
  | KW_VARYING
  | KW_VIEW
  | KW_VIEWS
  | KW_WITHIN
  | KW_XMLDATA
  | KW_XMLSCHEMA
  | KW_XSINIL
  | KW_YEAR
  | KW_ZONE
  | lock_hint_keyword
  | xml_method_word
  ;

lock_hint_keyword:
    KW_HOLDLOCK
  | KW_NOWAIT
  ;

xml_method_word:
    KW_EXIST   { $$ = AsMethod($1); }
  | KW_QUERY   { $$ = AsMethod($1); }
  | KW_MODIFY  { $$ = AsMethod($1); }
  | KW_NODES   { $$ = AsMethod($1); }
  | KW_VALUE   { $$ = AsMethod($1); }
  ;

datatype_name_keyword:
    KW_BIGINT
  | KW_BIT
  | KW_CHARACTER
  | KW_CURRENT
  | KW_DEC
  | KW_DECIMAL
  | KW_FLOAT
  | KW_GEOGRAPHY
  | KW_GEOMETRY
  | KW_INT
  | KW_INTEGER
  | KW_NCHAR
  | KW_NUMBER
  | KW_NUMERIC
  | KW_PRIOR
  | KW_REAL
  | KW_SMALLINT
  | KW_TIME
  | KW_TIMESTAMP
  | KW_TINYINT
  | KW_VARBINARY
  | KW_VARCHAR2
  ;

function_name_keyword:
    KW_BETWEEN
  | KW_CHAR
  | KW_FULL
  | KW_IS
  | KW_JOIN
  | KW_LEFT
  | KW_LIKE
  | KW_OUTER
  | KW_RIGHT
  | KW_UNIQUE
  | UNIQUE_WITH_COLUMNS
  ;

alias_name_keyword:
    KW_AT
  | KW_BFILE
  | KW_BLOB
  | KW_CASCADE
  | KW_CLOB
  | KW_CONSTRAINT
  | CONSTRAINT_WITH_COLUMNS
  | KW_CURSOR
  | KW_EXISTS
  | KW_FUNCTION
  | KW_INNER
  | KW_LOB
  | KW_NCLOB
  | KW_ONLY
  | KW_PERCENT
  | KW_PRIMARY
  | KW_SOME
  | KW_TOP
  | KW_USING
  | KW_WHEN
  ;

integer_literal:
    INTEGER
  ;

string_literal:
    STRING
  ;

decimal_literal:
    DECIMAL_NUMBER
  ;

number_literal:
    integer_literal  { $$ = MakeConst(p, $1, ckInteger); }
  | decimal_literal  { $$ = MakeConst(p, $1, ckDecimal); }
  ;

literal:
    integer_literal  { $$ = MakeConst(p, $1, ckInteger); }
  | decimal_literal  { $$ = MakeConst(p, $1, ckDecimal); }
  | string_literal   { $$ = MakeConst(p, $1, ckString); }
  | KW_NULL          { $$ = MakeConst(p, $1, ckNull); }
  | KW_DEFAULT       { $$ = MakeConst(p, $1, ckNull); }
  | system_variable  { $$ = MakeConst(p, $1, ckSystemVariable); }
  ;

system_variable:
    SV_CONNECTIONS
  | SV_CPU_BUSY
  | SV_DATEFIRST
  | SV_DBTS
  | SV_ERROR
  | SV_FETCH_STATUS
  | SV_IDENTITY
  | SV_IDLE
  | SV_IO_BUSY
  | SV_LANGID
  | SV_LANGUAGE
  | SV_LOCK_TIMEOUT
  | SV_MAX_CONNECTIONS
  | SV_MAX_PRECISION
  | SV_NESTLEVEL
  | SV_OPTIONS
  | SV_PACK_RECEIVED
  | SV_PACK_SENT
  | SV_PACKET_ERRORS
  | SV_PROCID
  | SV_REMSERVER
  | SV_ROWCOUNT
  | SV_SERVERNAME
  | SV_SERVICENAME
  | SV_SPID
  | KW_TEXTSIZE  { $$ = AsNameOrVariable($1); }
  | SV_TIMETICKS
  | SV_TOTAL_ERRORS
  | SV_TOTAL_READ
  | SV_TOTAL_WRITE
  | SV_TRANCOUNT
  | SV_VERSION
  ;
