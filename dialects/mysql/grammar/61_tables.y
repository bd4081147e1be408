/* CREATE TABLE: columns, constraints and options. */

create_table_statement:
    KW_CREATE temporary_opt KW_TABLE if_not_exists_opt object_name create_table_query_opt
      { $$ = AddDefinition(MakeTable(p, $1, $2, $3, $5), $4, nullptr, nullptr, $6); }
  | KW_CREATE temporary_opt KW_TABLE if_not_exists_opt object_name table_option_list create_table_query_opt
      { $$ = AddDefinition(MakeTable(p, $1, $2, $3, $5), $4, nullptr, $6, $7); }
  | KW_CREATE temporary_opt KW_TABLE if_not_exists_opt object_name '(' table_element_list ')' table_option_list_opt
    create_table_query_opt
      { $$ = AddDefinition(MakeTable(p, $1, $2, $3, $5, $6, $8), $4, $7, $9, $10); }
  | KW_CREATE temporary_opt KW_TABLE if_not_exists_opt object_name KW_LIKE object_name
      { $$ = AddLike(MakeTable(p, $1, $2, $3, $5), $4, nullptr, $6, $7, nullptr); }
  | KW_CREATE temporary_opt KW_TABLE if_not_exists_opt object_name '(' KW_LIKE object_name ')'
      { $$ = AddLike(MakeTable(p, $1, $2, $3, $5), $4, $6, $7, $8, $9); }
  ;

temporary_opt:
    KW_TEMPORARY  { $$ = WithKind(tpTemporary, MakeSlots(p, $1)); }
  | KW_TEMP       { $$ = WithKind(tpTemp, MakeSlots(p, $1)); }
  | %empty
  ;

if_not_exists_opt:
    KW_IF KW_NOT KW_EXISTS  { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;

create_table_query_opt:
    query                   { $$ = MakeTableQuery(p, nullptr, nullptr, $1); }
  | KW_AS query             { $$ = MakeTableQuery(p, nullptr, $1, $2); }
  | KW_REPLACE query        { $$ = MakeTableQuery(p, $1, nullptr, $2); }
  | KW_IGNORE query         { $$ = MakeTableQuery(p, $1, nullptr, $2); }
  | KW_REPLACE KW_AS query  { $$ = MakeTableQuery(p, $1, $2, $3); }
  | KW_IGNORE KW_AS query   { $$ = MakeTableQuery(p, $1, $2, $3); }
  | %empty
  ;

/* --- Columns and constraints --- */

table_element_list:
    table_element                         { $$ = p.MakeList($1); }
  | table_element_list ',' table_element  { $$ = p.Append($1, $3, $2); }
  ;

table_element:
    column_definition
  | table_constraint
  ;

column_definition:
    ident datatype                         { $$ = DefineColumn(p, $1, $2, nullptr); }
  | ident datatype column_constraint_list  { $$ = DefineColumn(p, $1, $2, $3); }
  ;

column_constraint_list:
    column_constraint                         { $$ = p.MakeList($1); }
  | column_constraint_list column_constraint  { $$ = p.Append($1, $2); }
  ;

column_constraint:
    column_constraint_body
  | KW_CONSTRAINT ident column_constraint_body  { $$ = NameConstraint($3, $1, $2); }
  ;

column_constraint_body:
    KW_NOT KW_NULL          { $$ = MakeConstraint(p, ctNotNull, $1, $2); }
  | KW_NULL                 { $$ = MakeConstraint(p, ctNull, $1); }
  | KW_UNIQUE               { $$ = MakeConstraint(p, ctUnique, $1); }
  | KW_UNIQUE KW_KEY        { $$ = MakeConstraint(p, ctUnique, $1, $2); }
  | KW_PRIMARY KW_KEY       { $$ = MakeConstraint(p, ctPrimaryKey, $1, $2); }
  | KW_DEFAULT simple_expr  { $$ = MakeValueConstraint(p, ctDefault, $2, $1); }
  | KW_AUTO_INCREMENT       { $$ = MakeConstraint(p, ctAutoIncrement, $1); }
  | KW_COMMENT T_STRING     { $$ = MakeConstraint(p, ctComment, $1, $2); }
  | reference               { $$ = Refer(MakeConstraint(p, ctReferences), $1); }
  ;

table_constraint:
    table_constraint_body
  | KW_CONSTRAINT ident table_constraint_body  { $$ = NameConstraint($3, $1, $2); }
  ;

table_constraint_body:
    KW_CHECK '(' expr ')'                          { $$ = OfTable(MakeValueConstraint(p, ctCheck, $3, $1, $2, $4)); }
  | key_words name_opt index_type_opt key_columns  { $$ = AddKey($1, $2, $3, $4); }
  | KW_FULLTEXT index_or_key name_opt key_columns
      { $$ = AddKey(MakeConstraint(p, ctFulltext, $1, $2), $3, nullptr, $4); }
  | KW_SPATIAL index_or_key name_opt key_columns
      { $$ = AddKey(MakeConstraint(p, ctSpatial, $1, $2), $3, nullptr, $4); }
  | KW_FOREIGN KW_KEY name_opt key_columns
      { $$ = AddKey(MakeConstraint(p, ctForeignKey, $1, $2), $3, nullptr, $4); }
  | KW_FOREIGN KW_KEY name_opt key_columns reference
      { $$ = Refer(AddKey(MakeConstraint(p, ctForeignKey, $1, $2), $3, nullptr, $4), $5); }
  ;

key_words:
    KW_UNIQUE               { $$ = MakeConstraint(p, ctUnique, $1); }
  | KW_UNIQUE index_or_key  { $$ = MakeConstraint(p, ctUnique, $1, $2); }
  | KW_PRIMARY KW_KEY       { $$ = MakeConstraint(p, ctPrimaryKey, $1, $2); }
  | KW_KEY                  { $$ = MakeConstraint(p, ctKey, $1); }
  | KW_INDEX                { $$ = MakeConstraint(p, ctIndex, $1); }
  ;

index_type_opt:
    KW_USING '=' ident  { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;

key_columns:
    '(' object_name_list ')'  { $$ = Enclose($1, $2, $3); }
  ;

column_name_list_opt:
    key_columns
  | %empty
  ;

reference:
    KW_REFERENCES object_name column_name_list_opt referential_actions_opt match_type_opt
      { $$ = MakeReference(p, $1, $2, $3, p.LastToken()); }
  ;

referential_actions_opt:
    on_delete_action
  | on_update_action
  | on_delete_action on_update_action
  | on_update_action on_delete_action
  | %empty
  ;

on_delete_action:
    KW_ON KW_DELETE referential_action
  ;

on_update_action:
    KW_ON KW_UPDATE referential_action
  ;

referential_action:
    KW_NO KW_ACTION
  | KW_RESTRICT
  | KW_CASCADE
  | KW_SET KW_NULL
  | KW_SET KW_DEFAULT
  ;

match_type_opt:
    KW_MATCH KW_FULL
  | KW_MATCH KW_PARTIAL
  | KW_MATCH KW_SIMPLE
  | %empty
  ;

/* --- Options --- */

table_option_list_opt:
    table_option_list
  | %empty
  ;

table_option_list:
    table_option                        { $$ = p.MakeList($1); }
  | table_option_list table_option      { $$ = p.Append($1, $2); }
  | table_option_list ',' table_option  { $$ = p.Append($1, $3, $2); }
  ;

table_option:
    named_option opt_equals ident                { $$ = MakeTableOption(p, $2); }
  | number_option opt_equals T_INTEGER           { $$ = MakeTableOption(p, $2); }
  | text_option opt_equals T_STRING              { $$ = MakeTableOption(p, $2); }
  | charset_option opt_equals charset_name       { $$ = MakeTableOption(p, $2); }
  | KW_PACK_KEYS opt_equals T_INTEGER            { $$ = MakeTableOption(p, $2); }
  | KW_PACK_KEYS opt_equals KW_DEFAULT           { $$ = MakeTableOption(p, $2); }
  | KW_ROW_FORMAT opt_equals row_format          { $$ = MakeTableOption(p, $2); }
  | KW_INSERT_METHOD opt_equals insert_method    { $$ = MakeTableOption(p, $2); }
  | KW_UNION opt_equals '(' name_list ')'        { $$ = MakeTableOption(p, $2, $4); }
  ;

named_option:
    KW_ENGINE | KW_TYPE
  ;

number_option:
    KW_AUTO_INCREMENT | KW_AVG_ROW_LENGTH | KW_CHECKSUM | KW_MAX_ROWS | KW_MIN_ROWS | KW_DELAY_KEY_WRITE | KW_RAID_TYPE
  | KW_RAID_CHUNKS | KW_RAID_CHUNKSIZE
  ;

text_option:
    KW_COMMENT | KW_PASSWORD | KW_DATA KW_DIRECTORY | KW_INDEX KW_DIRECTORY
  ;

charset_option:
    default_opt KW_CHARACTER KW_SET
  | default_opt KW_CHARSET
  | default_opt KW_COLLATE
  ;

row_format:
    KW_DEFAULT | KW_FIXED | KW_DYNAMIC
  ;

insert_method:
    KW_NO | KW_FIRST | KW_LAST
  ;

opt_equals:
    '='
  | %empty
  ;

default_opt:
    KW_DEFAULT
  | %empty
  ;
