/* ALTER TABLE. */

alter_table_statement:
    KW_ALTER ignore_opt KW_TABLE object_name alter_specification_list
      { $$ = MakeMysqlAlterTable(p, $1, $2, $3, $4, $5, nullptr); }
  | KW_ALTER ignore_opt KW_TABLE object_name table_option_list
      { $$ = MakeMysqlAlterTable(p, $1, $2, $3, $4, nullptr, $5); }
  ;

ignore_opt:
    KW_IGNORE
  | %empty
  ;

alter_specification_list:
    alter_specification                               { $$ = p.MakeList($1); }
  | alter_specification_list ',' alter_specification  { $$ = p.Append($1, $3, $2); }
  ;

alter_specification:
    KW_ADD column_keyword_opt column_definition column_position_opt
      { $$ = AddPosition(MakeAlteration(p, akAddColumns, p.MakeList($3), $1, $2), $4); }
  | KW_ADD column_keyword_opt '(' table_element_list ')'
      { $$ = MakeAlteration(p, akAddColumns, Enclose($3, $4, $5), $1, $2); }
  | KW_ADD KW_INDEX name_opt key_columns
      { $$ = NameAlteration(MakeAlteration(p, akAddIndex, $4, $1, $2), $3); }
  | KW_ADD constraint_name_opt KW_PRIMARY KW_KEY key_columns
      { $$ = AddKeyDetails(MakeAlteration(p, akAddPrimaryKey, $5, $1, $3, $4), $2); }
  | KW_ADD constraint_name_opt KW_UNIQUE name_opt key_columns
      { $$ = AddKeyDetails(NameAlteration(MakeAlteration(p, akAddUnique, $5, $1, $3), $4), $2); }
  | KW_ADD constraint_name_opt KW_FOREIGN KW_KEY key_columns
      { $$ = AddKeyDetails(MakeAlteration(p, akAddForeignKey, $5, $1, $3, $4), $2); }
  | KW_ADD constraint_name_opt KW_FOREIGN KW_KEY key_columns reference
      { $$ = AddKeyDetails(MakeAlteration(p, akAddForeignKey, $5, $1, $3, $4), $2, $6); }
  | KW_MODIFY column_keyword_opt column_definition column_position_opt
      { $$ = AddPosition(MakeAlteration(p, akModifyColumns, p.MakeList($3), $1, $2), $4); }
  | KW_CHANGE column_keyword_opt object_name column_definition column_position_opt
      { $$ = AddPosition(NameAlteration(MakeAlteration(p, akChangeColumn, p.MakeList($4), $1, $2), $3), $5); }
  | KW_RENAME object_name
      { $$ = NameAlteration(MakeAlteration(p, akRenameTable, nullptr, $1), $2); }
  | KW_RENAME KW_TO object_name
      { $$ = NameAlteration(MakeAlteration(p, akRenameTable, nullptr, $1, $2), $3); }
  | KW_RENAME KW_AS object_name
      { $$ = NameAlteration(MakeAlteration(p, akRenameTable, nullptr, $1, $2), $3); }
  | KW_ALTER column_keyword_opt object_name KW_SET KW_DEFAULT T_STRING
      { $$ = AlterColumn(p, $1, $2, $3, nullptr, $6); }
  | KW_ALTER column_keyword_opt object_name KW_DROP KW_DEFAULT
      { $$ = AlterColumn(p, $1, $2, $3, nullptr, $5); }
  | KW_DROP column_keyword_opt object_name
      { $$ = NameAlteration(MakeAlteration(p, akDropColumns, nullptr, $1, $2), $3); }
  | KW_DROP KW_PRIMARY KW_KEY
      { $$ = MakeAlteration(p, akDropPrimaryKey, nullptr, $1, $2, $3); }
  | KW_DROP KW_FOREIGN KW_KEY ident
      { $$ = NameAlteration(MakeAlteration(p, akDropForeignKey, nullptr, $1, $2, $3), $4); }
  | KW_DROP KW_INDEX ident
      { $$ = NameAlteration(MakeAlteration(p, akDropIndex, nullptr, $1, $2), $3); }
  | KW_DROP KW_KEY ident
      { $$ = NameAlteration(MakeAlteration(p, akDropKey, nullptr, $1, $2), $3); }
  ;

column_keyword_opt:
    KW_COLUMN
  | %empty
  ;

column_position_opt:
    KW_FIRST        { $$ = p.MakeHolder($1); }
  | KW_AFTER ident  { $$ = p.MakeHolder($1, $2); }
  | %empty
  ;

constraint_name_opt:
    KW_CONSTRAINT name_opt  { $$ = p.MakeHolder($1, $2); }
  | %empty
  ;
