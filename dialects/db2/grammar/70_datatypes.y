/* Datatypes. A type reads its length and what else it has from its source. */

%nterm <TypeNode> datatype user_type built_in_type numeric_type character_type datetime_type lob_type;

datatype:
    user_type
  | built_in_type               { $$ = $1; AsKeyword($1->NameToken); }
  | datatype '[' ']'            { $$ = Extend($1); }
  | datatype '[' T_INTEGER ']'  { $$ = Extend($1); }
  ;

built_in_type:
    numeric_type
  | character_type
  | datetime_type
  | lob_type
  ;

user_type:
    T_IDENT             { $$ = MakeType(p, dtUser, AsName($1)); }
  | unreserved_keyword  { $$ = MakeType(p, dtUser, $1); }
  | T_BINDVAR           { $$ = MakeType(p, dtUser, $1); }
  ;

numeric_type:
    KW_SMALLINT                     { $$ = MakeType(p, dtSmallInt, $1); }
  | KW_INTEGER                      { $$ = MakeType(p, dtInteger, $1); }
  | KW_INT                          { $$ = MakeType(p, dtInt, $1); }
  | KW_BIGINT                       { $$ = MakeType(p, dtBigInt, $1); }
  | KW_FLOAT opt_length             { $$ = MakeType(p, dtFloat, $1); }
  | KW_REAL opt_precision_scale     { $$ = MakeType(p, dtReal, $1); }
  | KW_DOUBLE KW_PRECISION          { $$ = MakeType(p, dtDoublePrecision, $1, $2); }
  | KW_DECIMAL opt_precision_scale  { $$ = MakeType(p, dtDecimal, $1); }
  | KW_DEC opt_precision_scale      { $$ = MakeType(p, dtDecimal, $1); }
  | KW_NUMERIC opt_precision_scale  { $$ = MakeType(p, dtNumeric, $1); }
  | KW_NUM opt_precision_scale      { $$ = MakeType(p, dtNumeric, $1); }
  ;

character_type:
    KW_CHARACTER character_rest          { $$ = MakeType(p, dtCharacter, $1); }
  | KW_CHAR character_rest               { $$ = MakeType(p, dtChar, $1); }
  | KW_CHARACTER KW_LARGE KW_OBJECT opt_lob_length  { $$ = MakeLargeObject(p, dtCharacter, $1, $2, $3); }
  | KW_CHAR KW_LARGE KW_OBJECT opt_lob_length       { $$ = MakeLargeObject(p, dtChar, $1, $2, $3); }
  | KW_VARCHAR length opt_for_bit_data   { $$ = MakeType(p, dtVarChar, $1); }
  | KW_LONG KW_VARCHAR opt_for_bit_data  { $$ = MakeType(p, dtLongVarChar, $1, $2); }
  ;

character_rest:
    opt_length opt_for_bit_data
  | KW_VARYING length opt_for_bit_data
  ;

datetime_type:
    KW_DATE                  { $$ = MakeType(p, dtDate, $1); }
  | KW_TIME                  { $$ = MakeType(p, dtTime, $1); }
  | KW_TIMESTAMP opt_length  { $$ = MakeType(p, dtTimestamp, $1); }
  ;

lob_type:
    KW_BLOB opt_lob_length    { $$ = MakeType(p, dtBlob, $1); }
  | KW_CLOB opt_lob_length    { $$ = MakeType(p, dtClob, $1); }
  | KW_DBCLOB opt_lob_length  { $$ = MakeType(p, dtDbClob, $1); }
  | KW_BINARY KW_LARGE KW_OBJECT opt_lob_length  { $$ = MakeLargeObject(p, dtBinaryLargeObject, $1, $2, $3); }
  | KW_GRAPHIC opt_length     { $$ = MakeType(p, dtGraphic, $1); }
  | KW_VARGRAPHIC length      { $$ = MakeType(p, dtVarGraphic, $1); }
  | KW_LONG KW_VARGRAPHIC     { $$ = MakeType(p, dtLongVarGraphic, $1, $2); }
  | KW_DATALINK opt_length    { $$ = MakeType(p, dtDatalink, $1); }
  ;

length:
    '(' T_INTEGER ')'
  ;

opt_length:
    length
  | %empty
  ;

opt_precision_scale:
    opt_length
  | '(' T_INTEGER ',' T_INTEGER ')'
  ;

/* CLOB(2 M) */
opt_lob_length:
    opt_length
  | '(' T_INTEGER ident ')'
  ;

opt_for_bit_data:
    KW_FOR KW_BIT KW_DATA
  | %empty
  ;
