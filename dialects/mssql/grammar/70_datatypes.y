/* Datatypes. Their text is their source, so that only the name and what it means are recorded. */

datatype:
    datatype_family  { $$ = As<TLz_TypeName>($1); }
  ;

datatype_family:
    named_type
  | numeric_type
  | character_type
  | timestamp_type
  | long_type
  | lob_type
  | spatial_type
  | xml_type
  ;

named_type:
    type_name_ident                 { $$ = MakeNamedType(p, $1); }
  | type_name_ident '(' integer_literal ')'
      { $$ = MakeType(p, dtUser, $1); }
  | type_name_ident '(' KW_MAX ')'  { AsName($3); $$ = MakeType(p, dtUser, $1); }
  | type_name_ident '(' integer_literal ',' integer_literal ')'
      { $$ = MakeType(p, dtUser, $1); }
  | IDENT '.' type_name_ident       { $$ = MakeType(p, dtQualified, $3); }
  ;

numeric_type:
    KW_FLOAT length_opt       { $$ = MakeType(p, dtFloat, $1); }
  | KW_DOUBLE KW_PRECISION    { $$ = MakeType(p, dtDoublePrecision, $1, $2); }
  | KW_DECIMAL precision_opt  { $$ = MakeType(p, dtDecimal, $1); }
  | KW_DEC precision_opt      { $$ = MakeType(p, dtDec, $1); }
  | KW_NUMERIC precision_opt  { $$ = MakeType(p, dtNumeric, $1); }
  | KW_NUMBER precision_opt   { $$ = MakeType(p, dtNumber, $1); }
  | KW_BIT                    { $$ = MakeType(p, dtBit, $1); }
  | KW_INTEGER                { $$ = MakeType(p, dtInteger, $1); }
  | KW_REAL                   { $$ = MakeType(p, dtReal, $1); }
  | integer_type
  | KW_UNSIGNED integer_type  { $$ = Extend($2); }
  ;

integer_type:
    KW_INT       { $$ = MakeType(p, dtInt, $1); }
  | KW_SMALLINT  { $$ = MakeType(p, dtSmallInt, $1); }
  | KW_TINYINT   { $$ = MakeType(p, dtTinyInt, $1); }
  | KW_BIGINT    { $$ = MakeType(p, dtBigInt, $1); }
  ;

length_opt:
    '(' integer_literal ')'
  | %empty
  ;

precision_opt:
    '(' integer_literal ')'
  | '(' integer_literal ',' integer_literal ')'
  | %empty
  ;

character_type:
    character_type_name
  | character_type_name '(' integer_literal ')'
      { $$ = Extend($1); }
  | character_type_name '(' KW_MAX ')'  { AsName($3); $$ = Extend($1); }
  ;

character_type_name:
    KW_CHAR                         { $$ = MakeType(p, dtChar, $1); }
  | KW_BINARY                       { $$ = MakeType(p, dtBinary, $1); }
  | KW_NCHAR                        { $$ = MakeType(p, dtNChar, $1); }
  | KW_BINARY KW_VARYING            { $$ = MakeType(p, dtBinaryVarying, $1); }
  | KW_VARCHAR                      { $$ = MakeType(p, dtVarChar, $1); }
  | KW_NATIONAL KW_CHARACTER        { $$ = MakeType(p, dtCharacter, $2); }
  | KW_NVARCHAR                     { $$ = MakeType(p, dtNVarChar, $1); }
  | KW_NATIONAL KW_CHAR             { $$ = MakeType(p, dtChar, $2); }
  | KW_VARBINARY                    { $$ = MakeType(p, dtVarBinary, $1); }
  | KW_NATIONAL KW_CHARACTER KW_VARYING
      { $$ = MakeType(p, dtCharacter, $2); }
  | KW_CHARACTER                    { $$ = MakeType(p, dtCharacter, $1); }
  | KW_NATIONAL KW_CHAR KW_VARYING  { $$ = MakeType(p, dtChar, $2); }
  | KW_CHAR KW_VARYING              { $$ = MakeType(p, dtCharVarying, $1); }
  | KW_NATIONAL KW_TEXT             { $$ = MakeType(p, dtNText, $2); }
  | KW_CHARACTER KW_VARYING         { $$ = MakeType(p, dtCharacterVarying, $1); }
  ;

timestamp_type:
    KW_TIMESTAMP                      { $$ = MakeType(p, dtTimestamp, $1); }
  | KW_TIMESTAMP '(' integer_literal ')'
      { $$ = MakeType(p, dtTimestamp, $1); }
  | KW_TIMESTAMP KW_WITH KW_TIME KW_ZONE
      { $$ = MakeType(p, dtTimestampWithZone, $1); }
  | KW_TIMESTAMP KW_WITH KW_LOCAL KW_TIME KW_ZONE
      { $$ = MakeType(p, dtTimestampWithLocalZone, $1); }
  | KW_TIMESTAMP '(' integer_literal ')' KW_WITH KW_TIME KW_ZONE
      { $$ = MakeType(p, dtTimestampWithZone, $1); }
  | KW_TIMESTAMP '(' integer_literal ')' KW_WITH KW_LOCAL KW_TIME KW_ZONE
      { $$ = MakeType(p, dtTimestampWithLocalZone, $1); }
  | KW_DATE KW_FORMAT string_literal  { $$ = MakeType(p, dtDateFormat, $1, $2); }
  ;

long_type:
    KW_LONG         { $$ = MakeType(p, dtLong, $1); }
  | KW_LONG KW_RAW  { $$ = MakeType(p, dtLongRaw, $1, $2); }
  ;

lob_type:
    KW_BLOB   { $$ = MakeType(p, dtBlob, $1); }
  | KW_CLOB   { $$ = MakeType(p, dtClob, $1); }
  | KW_NCLOB  { $$ = MakeType(p, dtNClob, $1); }
  | KW_BFILE  { $$ = MakeType(p, dtBFile, $1); }
  ;

spatial_type:
    KW_GEOMETRY   { $$ = MakeType(p, dtGeometry, $1); }
  | KW_GEOGRAPHY  { $$ = MakeType(p, dtGeography, $1); }
  ;

xml_type:
    KW_XML                      { $$ = MakeType(p, dtXml, $1); }
  | KW_XML '(' object_name ')'  { $$ = MakeType(p, dtXml, $1); }
  ;
