/* Datatypes. Their text is their source. */

%nterm <TypeNode> datatype base_datatype plain_datatype user_datatype numeric_datatype character_datatype
  character_type_word datetime_datatype interval_datatype long_raw_datatype lob_datatype rowid_datatype;

datatype:
    base_datatype array_suffix_opt
      { $$ = Extend($1); if ($1->DataTypeKind != dtUser) $1->NameToken->TakeAsKeyword(); }
  ;

array_suffix_opt:
    array_suffix_opt '[' ']'
  | array_suffix_opt '[' integer_literal ']'
  | %empty
  ;

base_datatype:
    plain_datatype
  | interval_datatype
  ;

plain_datatype:
    user_datatype
  | numeric_datatype
  | character_datatype
  | datetime_datatype
  | long_raw_datatype
  | lob_datatype
  | rowid_datatype
  ;

user_datatype:
    type_identifier                      { $$ = MakeType(p, dtUser, $1); }
  | type_identifier '.' type_identifier  { $$ = MakeType(p, dtUser, $3); }
  ;

numeric_datatype:
    KW_NUMBER number_precision_opt    { $$ = MakeType(p, dtNumber, $1); }
  | KW_NUMERIC number_precision_opt   { $$ = MakeType(p, dtNumeric, $1); }
  | KW_REAL number_precision_opt      { $$ = MakeType(p, dtReal, $1); }
  | KW_DECIMAL decimal_precision_opt  { $$ = MakeType(p, dtDecimal, $1); }
  | KW_DEC decimal_precision_opt      { $$ = MakeType(p, dtDec, $1); }
  | KW_FLOAT float_precision_opt      { $$ = MakeType(p, dtFloat, $1); }
  | KW_BINARY_FLOAT                   { $$ = MakeType(p, dtNumber, $1); }
  | KW_BINARY_DOUBLE                  { $$ = MakeType(p, dtNumber, $1); }
  | KW_INTEGER                        { $$ = MakeType(p, dtInteger, $1); }
  | KW_INT                            { $$ = MakeType(p, dtInt, $1); }
  | KW_SMALLINT                       { $$ = MakeType(p, dtSmallInt, $1); }
  | KW_DOUBLE KW_PRECISION            { $$ = MakeType(p, dtDoublePrecision, $1, $2); }
  ;

number_precision_opt:
    '(' integer_literal ',' integer_literal ')'
  | '(' '*' ',' integer_literal ')'
  | '(' integer_literal ')'
  | %empty
  ;

decimal_precision_opt:
    '(' integer_literal ',' integer_literal ')'
  | '(' integer_literal ')'
  | %empty
  ;

float_precision_opt:
    '(' integer_literal ')'
  | %empty
  ;

character_datatype:
    character_type_word '(' integer_literal length_semantics_opt ')' character_set_opt
      { $$ = Extend($1); }
  | character_type_word character_set_opt  { $$ = Extend($1); }
  ;

character_type_word:
    KW_CHAR varying_opt                   { $$ = MakeType(p, dtChar, $1); }
  | KW_NCHAR varying_opt                  { $$ = MakeType(p, dtNChar, $1); }
  | KW_CHARACTER varying_opt              { $$ = MakeType(p, dtCharacter, $1); }
  | KW_NATIONAL KW_CHARACTER varying_opt  { $$ = MakeType(p, dtNationalCharacter, $2); }
  | KW_NATIONAL KW_CHAR varying_opt       { $$ = MakeType(p, dtNationalChar, $2); }
  | KW_VARCHAR2                           { $$ = MakeType(p, dtVarChar2, $1); }
  | KW_VARCHAR                            { $$ = MakeType(p, dtVarChar, $1); }
  | KW_NVARCHAR2                          { $$ = MakeType(p, dtNVarChar2, $1); }
  ;

varying_opt:
    KW_VARYING
  | %empty
  ;

length_semantics_opt:
    KW_BYTE
  | KW_CHAR
  | %empty
  ;

character_set_opt:
    KW_CHARACTER KW_SET identifier
  | %empty
  ;

datetime_datatype:
    KW_DATE                                        { $$ = MakeType(p, dtDate, $1); }
  | KW_TIMESTAMP                                   { $$ = MakeType(p, dtTimestamp, $1); }
  | KW_TIMESTAMP '(' integer_literal ')'           { $$ = MakeType(p, dtTimestamp, $1); }
  | KW_TIMESTAMP KW_WITH KW_TIME KW_ZONE           { $$ = MakeType(p, dtTimestampWithZone, $1); }
  | KW_TIMESTAMP KW_WITH KW_LOCAL KW_TIME KW_ZONE  { $$ = MakeType(p, dtTimestampWithLocalZone, $1); }
  | KW_TIMESTAMP '(' integer_literal ')' KW_WITH KW_TIME KW_ZONE
      { $$ = MakeType(p, dtTimestampWithZone, $1); }
  | KW_TIMESTAMP '(' integer_literal ')' KW_WITH KW_LOCAL KW_TIME KW_ZONE
      { $$ = MakeType(p, dtTimestampWithLocalZone, $1); }
  ;

interval_datatype:
    KW_INTERVAL KW_YEAR KW_TO KW_MONTH  { $$ = MakeType(p, dtIntervalYearToMonth, $1); }
  | KW_INTERVAL KW_YEAR '(' integer_literal ')' KW_TO KW_MONTH
      { $$ = MakeType(p, dtIntervalYearToMonth, $1); }
  | KW_INTERVAL KW_DAY KW_TO KW_SECOND  { $$ = MakeType(p, dtIntervalDayToSecond, $1); }
  | KW_INTERVAL KW_DAY '(' integer_literal ')' KW_TO KW_SECOND
      { $$ = MakeType(p, dtIntervalDayToSecond, $1); }
  | KW_INTERVAL KW_DAY KW_TO KW_SECOND '(' integer_literal ')'
      { $$ = MakeType(p, dtIntervalDayToSecond, $1); }
  | KW_INTERVAL KW_DAY '(' integer_literal ')' KW_TO KW_SECOND '(' integer_literal ')'
      { $$ = MakeType(p, dtIntervalDayToSecond, $1); }
  ;

long_raw_datatype:
    KW_LONG                         { $$ = MakeType(p, dtLong, $1); }
  | KW_RAW                          { $$ = MakeType(p, dtRaw, $1); }
  | KW_RAW '(' integer_literal ')'  { $$ = MakeType(p, dtRaw, $1); }
  | KW_LONG KW_RAW                  { $$ = MakeType(p, dtLongRaw, $1, $2); }
  ;

lob_datatype:
    KW_BLOB   { $$ = MakeType(p, dtBlob, $1); }
  | KW_CLOB   { $$ = MakeType(p, dtClob, $1); }
  | KW_NCLOB  { $$ = MakeType(p, dtNClob, $1); }
  | KW_BFILE  { $$ = MakeType(p, dtBFile, $1); }
  ;

rowid_datatype:
    KW_UROWID                          { $$ = MakeType(p, dtURowId, $1); }
  | KW_UROWID '(' integer_literal ')'  { $$ = MakeType(p, dtURowId, $1); }
  ;
