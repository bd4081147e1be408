/* Datatypes. Their sizes and words are read from their source. */

%nterm <TypeNode> type_spec datatype named_datatype numeric_datatype character_datatype character_type_word
  datetime_datatype other_datatype return_type;

type_spec:
    datatype array_dims  { $$ = Extend($1); }
  | TOKEN_897 datatype   { $$ = Extend($2); }
  ;

array_dims:
    array_dims '[' ']'
  | array_dims '[' INT_LIT ']'
  | %empty
  ;

datatype:
    named_datatype
  | numeric_datatype
  | character_datatype
  | datetime_datatype
  | other_datatype
  ;

named_datatype:
    dotted_name                 { $$ = MakeNamedType(p, $1); }
  | dotted_name '%' KW_TYPE     { $$ = MakeType(p, dtOfColumn, $2, $3); }
  | dotted_name '%' KW_ROWTYPE  { $$ = MakeType(p, dtOfRow, $2, $3); }
  | KW_REF ref_target_name      { $$ = BuiltInType(p, dtRef, $1, $2); }
  | KW_NATURAL                  { $$ = BuiltInType(p, dtNatural, $1); }
  | KW_NATURALN                 { $$ = BuiltInType(p, dtNaturalN, $1); }
  | KW_POSITIVE                 { $$ = BuiltInType(p, dtPositive, $1); }
  | KW_POSITIVEN                { $$ = BuiltInType(p, dtPositiveN, $1); }
  | TOKEN_623                   { $$ = BuiltInType(p, dtSignType, $1); }
  | KW_PLS_INTEGER              { $$ = BuiltInType(p, dtPlsInteger, $1); }
  | KW_BINARY_INTEGER           { $$ = BuiltInType(p, dtPlsInteger, $1); }
  ;

/* Of the rows of a cursor, or of the keys of a table. */
return_type:
    name                 { $$ = MakeNamedType(p, $1, dtQualified); }
  | name '%' KW_TYPE     { $$ = MakeType(p, dtOfColumn, $2, $3); }
  | name '%' KW_ROWTYPE  { $$ = MakeType(p, dtOfRow, $2, $3); }
  ;

numeric_datatype:
    KW_FLOAT opt_precision              { $$ = BuiltInType(p, dtFloat, $1); }
  | KW_BINARY_FLOAT                     { $$ = BuiltInType(p, dtNumber, $1); }
  | KW_BINARY_DOUBLE                    { $$ = BuiltInType(p, dtNumber, $1); }
  | KW_DOUBLE KW_PRECISION              { $$ = BuiltInType(p, dtDoublePrecision, $1, $2); }
  | KW_DECIMAL opt_precision_and_scale  { $$ = BuiltInType(p, dtDecimal, $1); }
  | KW_DEC opt_precision_and_scale      { $$ = BuiltInType(p, dtDec, $1); }
  | KW_NUMERIC opt_precision_and_scale  { $$ = BuiltInType(p, dtNumeric, $1); }
  | KW_NUMBER opt_precision_and_scale   { $$ = BuiltInType(p, dtNumber, $1); }
  | KW_INTEGER opt_precision            { $$ = BuiltInType(p, dtInteger, $1); }
  | KW_INT                              { $$ = BuiltInType(p, dtInt, $1); }
  | KW_SMALLINT                         { $$ = BuiltInType(p, dtSmallInt, $1); }
  | KW_REAL opt_precision_and_scale     { $$ = BuiltInType(p, dtReal, $1); }
  ;

opt_precision:
    '(' INT_LIT ')'
  | %empty
  ;

opt_precision_and_scale:
    '(' INT_LIT ',' INT_LIT ')'
  | '(' INT_LIT ')'
  | %empty
  ;

character_datatype:
    character_type_word '(' INT_LIT opt_length_semantics ')' opt_charset  { $$ = $1; }
  | character_type_word opt_charset                                       { $$ = $1; }
  ;

character_type_word:
    KW_CHARACTER opt_varying              { $$ = BuiltInType(p, dtCharacter, $1); }
  | KW_CHAR opt_varying                   { $$ = BuiltInType(p, dtChar, $1); }
  | KW_VARCHAR                            { $$ = BuiltInType(p, dtVarChar, $1); }
  | KW_VARCHAR2                           { $$ = BuiltInType(p, dtVarChar2, $1); }
  | KW_NVARCHAR2                          { $$ = BuiltInType(p, dtNVarChar2, $1); }
  | KW_NATIONAL KW_CHARACTER opt_varying  { $$ = BuiltInType(p, dtNationalCharacter, $2); }
  | KW_NATIONAL KW_CHAR opt_varying       { $$ = BuiltInType(p, dtNationalChar, $2); }
  | KW_NCHAR opt_varying                  { $$ = BuiltInType(p, dtNChar, $1); }
  ;

opt_varying:
    KW_VARYING
  | %empty
  ;

opt_length_semantics:
    KW_BYTE
  | KW_CHAR
  | %empty
  ;

opt_charset:
    KW_CHARACTER KW_SET ident
  | %empty
  ;

datetime_datatype:
    KW_DATE                                                      { $$ = BuiltInType(p, dtDate, $1); }
  | KW_TIMESTAMP opt_precision                                   { $$ = BuiltInType(p, dtTimestamp, $1); }
  | KW_TIMESTAMP opt_precision KW_WITH KW_TIME KW_ZONE           { $$ = BuiltInType(p, dtTimestampWithZone, $1); }
  | KW_TIMESTAMP opt_precision KW_WITH KW_LOCAL KW_TIME KW_ZONE  { $$ = BuiltInType(p, dtTimestampWithLocalZone, $1); }
  | KW_INTERVAL KW_YEAR opt_precision KW_TO KW_MONTH             { $$ = BuiltInType(p, dtIntervalYearToMonth, $1); }
  | KW_INTERVAL KW_DAY opt_precision KW_TO KW_SECOND opt_precision
      { $$ = BuiltInType(p, dtIntervalDayToSecond, $1); }
  ;

other_datatype:
    KW_LONG                  { $$ = BuiltInType(p, dtLong, $1); }
  | KW_RAW opt_precision     { $$ = BuiltInType(p, dtRaw, $1); }
  | KW_LONG KW_RAW           { $$ = BuiltInType(p, dtLongRaw, $1, $2); }
  | KW_BLOB                  { $$ = BuiltInType(p, dtBlob, $1); }
  | KW_CLOB                  { $$ = BuiltInType(p, dtClob, $1); }
  | KW_NCLOB                 { $$ = BuiltInType(p, dtNClob, $1); }
  | KW_BFILE                 { $$ = BuiltInType(p, dtBFile, $1); }
  | KW_UROWID opt_precision  { $$ = BuiltInType(p, dtURowId, $1); }
  ;
