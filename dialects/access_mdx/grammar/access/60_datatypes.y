/* Datatypes. Their text is their source, so that only the name and what it means are recorded. */

datatype:
    type_name array_bounds  { $$ = Extend($1); }
  ;

/* The scanner makes a name of every "[": only hints speak of it. */
array_bounds:
    array_bounds '[' ']'
  | array_bounds '[' INTEGER ']'
  | %empty
  ;

type_name:
    type_identifier                         { $$ = MakeType(p, dtUser, $1); }
  | KW_FLOAT length_opt                     { $$ = MakeType(p, dtFloat, $1); }
  | KW_FLOAT4 length_opt                    { $$ = MakeType(p, dtFloat4, $1); }
  | KW_FLOAT8 length_opt                    { $$ = MakeType(p, dtFloat8, $1); }
  | KW_NUMERIC precision_opt                { $$ = MakeType(p, dtNumeric, $1); }
  | KW_NUMBER precision_opt                 { $$ = MakeType(p, dtNumber, $1); }
  | KW_IEEEDOUBLE                           { $$ = MakeType(p, dtIeeeDouble, $1); }
  | KW_INTEGER                              { $$ = MakeType(p, dtInteger, $1); }
  | KW_INT                                  { $$ = MakeType(p, dtInt, $1); }
  | KW_INTEGER1                             { $$ = MakeType(p, dtInteger1, $1); }
  | KW_INTEGER2                             { $$ = MakeType(p, dtInteger2, $1); }
  | KW_INTEGER4                             { $$ = MakeType(p, dtInteger4, $1); }
  | KW_SMALLINT                             { $$ = MakeType(p, dtSmallInt, $1); }
  | KW_REAL                                 { $$ = MakeType(p, dtReal, $1); }
  | KW_BIT                                  { $$ = MakeType(p, dtBit, $1); }
  | KW_BOOLEAN                              { $$ = MakeType(p, dtBoolean, $1); }
  | KW_LOGICAL                              { $$ = MakeType(p, dtLogical, $1); }
  | KW_LOGICAL1                             { $$ = MakeType(p, dtLogical1, $1); }
  | KW_YESNO                                { $$ = MakeType(p, dtYesNo, $1); }
  | KW_CURRENCY                             { $$ = MakeType(p, dtCurrency, $1); }
  | KW_MONEY                                { $$ = MakeType(p, dtMoney, $1); }
  | KW_SINGLE                               { $$ = MakeType(p, dtSingle, $1); }
  | KW_IEEESINGLE                           { $$ = MakeType(p, dtIeeeSingle, $1); }
  | KW_SHORT                                { $$ = MakeType(p, dtShort, $1); }
  | KW_CHAR length_opt                      { $$ = MakeType(p, dtChar, $1); }
  | KW_VARCHAR length_opt                   { $$ = MakeType(p, dtVarChar, $1); }
  | KW_TEXT length_opt                      { $$ = MakeType(p, dtText, $1); }
  | KW_TIMESTAMP                            { $$ = MakeType(p, dtTimestamp, $1); }
  | KW_TIMESTAMP '(' INTEGER ')'            { $$ = MakeType(p, dtTimestamp, $1); }
  | KW_TIMESTAMP time_zone                  { $$ = MakeType(p, dtTimestampWithZone, $1); }
  | KW_TIMESTAMP '(' INTEGER ')' time_zone  { $$ = MakeType(p, dtTimestampWithZone, $1); }
  | KW_DATE                                 { $$ = MakeType(p, dtDate, $1); }
  | KW_TIME                                 { $$ = MakeType(p, dtTime, $1); }
  | KW_LONG                                 { $$ = MakeType(p, dtLong, $1); }
  | KW_LONGTEXT                             { $$ = MakeType(p, dtLongText, $1); }
  | KW_LONGBINARY                           { $$ = MakeType(p, dtLongBinary, $1); }
  | KW_MEMO                                 { $$ = MakeType(p, dtMemo, $1); }
  | KW_GENERAL                              { $$ = MakeType(p, dtGeneral, $1); }
  | KW_OLEOBJECT                            { $$ = MakeType(p, dtOleObject, $1); }
  | KW_GUID                                 { $$ = MakeType(p, dtGuid, $1); }
  ;

length_opt:
    '(' INTEGER ')'
  | %empty
  ;

precision_opt:
    '(' INTEGER ',' INTEGER ')'
  | '(' INTEGER ')'
  | %empty
  ;

time_zone:
    KW_WITH KW_TIME KW_ZONE
  ;
