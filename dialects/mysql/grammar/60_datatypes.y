/* Datatypes. A type reads its length and what else follows its name from the source. */

datatype:
    type_ident        { $$ = MakeType(p, dtUser, $1); }
  | builtin_datatype  { $$ = $1, AsKeyword($1->NameToken); }
  ;

builtin_datatype:
    numeric_datatype
  | string_datatype
  | temporal_datatype
  | binary_datatype
  | KW_ENUM '(' expr_list ')' charset_attributes_opt  { $$ = MakeType(p, dtEnum, $1); }
  | KW_SET '(' expr_list ')' charset_attributes_opt   { $$ = MakeType(p, dtSet, $1); }
  ;

numeric_datatype:
    float_type_word precision_scale_opt unsigned_opt zerofill_opt  { $$ = Extend($1); }
  | integer_type_word length_opt unsigned_opt zerofill_opt         { $$ = Extend($1); }
  ;

float_type_word:
    KW_FLOAT    { $$ = MakeType(p, dtFloat, $1); }
  | KW_FLOAT4   { $$ = MakeType(p, dtFloat, $1); }
  | KW_FLOAT8   { $$ = MakeType(p, dtFloat, $1); }
  | KW_DOUBLE   { $$ = MakeType(p, dtDouble, $1); }
  | KW_DECIMAL  { $$ = MakeType(p, dtDecimal, $1); }
  | KW_NUMERIC  { $$ = MakeType(p, dtNumeric, $1); }
  | KW_REAL     { $$ = MakeType(p, dtReal, $1); }
  ;

integer_type_word:
    KW_TINYINT    { $$ = MakeType(p, dtTinyInt, $1); }
  | KW_SMALLINT   { $$ = MakeType(p, dtSmallInt, $1); }
  | KW_MEDIUMINT  { $$ = MakeType(p, dtMediumInt, $1); }
  | KW_MIDDLEINT  { $$ = MakeType(p, dtMediumInt, $1); }
  | KW_INT        { $$ = MakeType(p, dtInt, $1); }
  | KW_INT1       { $$ = MakeType(p, dtInt, $1); }
  | KW_INT2       { $$ = MakeType(p, dtInt, $1); }
  | KW_INT3       { $$ = MakeType(p, dtInt, $1); }
  | KW_INT4       { $$ = MakeType(p, dtInt, $1); }
  | KW_INT8       { $$ = MakeType(p, dtInt, $1); }
  | KW_INTEGER    { $$ = MakeType(p, dtInteger, $1); }
  | KW_BIGINT     { $$ = MakeType(p, dtBigInt, $1); }
  | KW_BIT        { $$ = MakeType(p, dtBit, $1); }
  ;

precision_scale_opt:
    '(' T_INTEGER ',' T_INTEGER ')'
  | length_opt
  ;

length_opt:
    length
  | %empty
  ;

length:
    '(' T_INTEGER ')'
  ;

unsigned_opt:
    KW_UNSIGNED
  | %empty
  ;

zerofill_opt:
    KW_ZEROFILL
  | %empty
  ;

string_datatype:
    KW_CHAR length_opt charset_attributes_opt              { $$ = MakeType(p, dtChar, $1); }
  | KW_NATIONAL KW_CHAR length_opt charset_attributes_opt  { $$ = MakeType(p, dtChar, $2); }
  | KW_NCHAR length_opt charset_attributes_opt             { $$ = MakeType(p, dtChar, $1); }
  | KW_CHAR KW_VARYING length                              { $$ = MakeType(p, dtChar, $1); }
  | KW_NATIONAL KW_CHAR KW_VARYING length                  { $$ = MakeType(p, dtChar, $2); }
  | KW_NCHAR KW_VARYING length                             { $$ = MakeType(p, dtChar, $1); }
  | KW_VARCHAR length_opt charset_attributes_opt           { $$ = MakeType(p, dtVarChar, $1); }
  | KW_LONG KW_VARCHAR                                     { $$ = MakeType(p, dtLongVarChar, $1, $2); }
  | KW_LONG KW_VARBINARY                                   { $$ = MakeType(p, dtLongVarBinary, $1, $2); }
  | KW_TINYTEXT charset_attributes_opt                     { $$ = MakeType(p, dtTinyText, $1); }
  | KW_TEXT length_opt charset_attributes_opt              { $$ = MakeType(p, dtText, $1); }
  | KW_MEDIUMTEXT charset_attributes_opt                   { $$ = MakeType(p, dtMediumText, $1); }
  | KW_LONGTEXT charset_attributes_opt                     { $$ = MakeType(p, dtLongText, $1); }
  ;

charset_attributes_opt:
    KW_BINARY
  | KW_ASCII
  | KW_UNICODE
  | KW_CHARACTER KW_SET ident
  | KW_CHARACTER KW_SET ident KW_COLLATE ident
  | %empty
  ;

temporal_datatype:
    KW_TIMESTAMP                           { $$ = MakeTimestamp(p, $1, nullptr); }
  | KW_TIMESTAMP timestamp_attribute_list  { $$ = MakeTimestamp(p, $1, $2); }
  | KW_DATE                                { $$ = MakeType(p, dtDate, $1); }
  | KW_TIME                                { $$ = MakeType(p, dtTime, $1); }
  | KW_DATETIME                            { $$ = MakeType(p, dtDateTime, $1); }
  | KW_YEAR length_opt                     { $$ = MakeType(p, dtYear, $1); }
  ;

timestamp_attribute_list:
    timestamp_attribute                           { $$ = p.MakeList($1); }
  | timestamp_attribute_list timestamp_attribute  { $$ = p.Append($1, $2); }
  ;

/* The column or the variable may take a last DEFAULT for its own. */
timestamp_attribute:
    KW_DEFAULT simple_expr                        { $$ = MakeSlotsWith(p, $2, $1); }
  | KW_ON KW_UPDATE KW_CURRENT_TIMESTAMP          { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_ON KW_UPDATE KW_CURRENT_TIMESTAMP '(' ')'  { $$ = MakeSlots(p, $1, $2, $3, $4, $5); }
  | KW_ON KW_UPDATE KW_NOW '(' ')'                { $$ = MakeSlots(p, $1, $2, $3, $4, $5); }
  ;

binary_datatype:
    KW_BINARY length_opt  { $$ = MakeType(p, dtBinary, $1); }
  | KW_VARBINARY length   { $$ = MakeType(p, dtBinary, $1); }
  | KW_BLOB length_opt    { $$ = MakeType(p, dtBlob, $1); }
  | KW_TINYBLOB           { $$ = MakeType(p, dtTinyBlob, $1); }
  | KW_MEDIUMBLOB         { $$ = MakeType(p, dtMediumBlob, $1); }
  | KW_LONGBLOB           { $$ = MakeType(p, dtLongBlob, $1); }
  ;
