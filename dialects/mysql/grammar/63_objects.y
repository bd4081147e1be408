/* Indexes, views and databases; DROP. */

create_index_statement:
    KW_CREATE index_kind_opt KW_INDEX object_name index_type_opt KW_ON object_name '(' index_column_list ')'
      { $$ = MakeMysqlIndex(p, $1, $2, MakeIndexTarget(p, $3, $4, $6, $7, $8, $9, $10), $5); }
  ;

index_kind_opt:
    KW_UNIQUE
  | KW_FULLTEXT
  | KW_SPATIAL
  | %empty
  ;

index_column_list:
    index_column                        { $$ = p.MakeList($1); }
  | index_column_list ',' index_column  { $$ = p.Append($1, $3, $2); }
  ;

index_column:
    restricted_expr direction_opt  { $$ = MakeIndexColumn(p, $1, $2); }
  ;

create_view_statement:
    KW_CREATE algorithm_opt definer_opt sql_security_opt KW_VIEW object_name column_name_list_opt KW_AS query
    check_option_opt
      { $$ = AddViewHead(MakeView(p, $1, $5, $6, $7, nullptr, $8, $9, $10), nullptr, nullptr, $2, $3, $4); }
  | KW_CREATE KW_OR KW_REPLACE algorithm_opt definer_opt sql_security_opt KW_VIEW object_name column_name_list_opt
    KW_AS query check_option_opt
      { $$ = AddViewHead(MakeView(p, $1, $7, $8, $9, nullptr, $10, $11, $12), $2, $3, $4, $5, $6); }
  ;

algorithm_opt:
    KW_ALGORITHM '=' KW_MERGE      { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_ALGORITHM '=' KW_TEMPTABLE  { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_ALGORITHM '=' KW_UNDEFINED  { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;

/* The server tells the user root from ROOT. */
definer_opt:
    KW_DEFINER '=' T_STRING               { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_DEFINER '=' ident                  { $$ = MakeSlots(p, $1, $2, KeepCase($3)); }
  | KW_DEFINER '=' T_STRING '@' T_STRING  { $$ = MakeSlots(p, $1, $2, $3, $4, $5); }
  | KW_DEFINER '=' ident '@' ident        { $$ = MakeSlots(p, $1, $2, KeepCase($3), $4, KeepCase($5)); }
  | %empty
  ;

sql_security_opt:
    sql_security
  | %empty
  ;

sql_security:
    KW_SQL KW_SECURITY KW_DEFINER  { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_SQL KW_SECURITY KW_INVOKER  { $$ = MakeSlots(p, $1, $2, $3); }
  ;

check_option_opt:
    KW_WITH KW_CHECK KW_OPTION              { $$ = WithKind(coCheck, p.MakeHolder($1, $2, $3)); }
  | KW_WITH KW_CASCADED KW_CHECK KW_OPTION  { $$ = WithKind(coCascadedCheck, p.MakeHolder($1, $2, $3, $4)); }
  | KW_WITH KW_LOCAL KW_CHECK KW_OPTION     { $$ = WithKind(coLocalCheck, p.MakeHolder($1, $2, $3, $4)); }
  | %empty
  ;

create_database_statement:
    KW_CREATE KW_DATABASE if_not_exists_opt ident character_set_opt collate_opt
      { $$ = MakeDatabase(p, $1, $2, $3, $4, $5, $6); }
  ;

character_set_opt:
    KW_CHARACTER KW_SET ident  { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;

collate_opt:
    KW_COLLATE ident  { $$ = MakeSlots(p, $1, $2); }
  | %empty
  ;

drop_table_statement:
    KW_DROP temporary_opt KW_TABLE if_exists_opt name_list drop_behaviour_opt
      { $$ = MakeDropTables(p, $1, $2, $3, $4, $5, $6); }
  ;

if_exists_opt:
    KW_IF KW_EXISTS  { $$ = p.MakeHolder($1, $2); }
  | %empty
  ;

drop_behaviour_opt:
    KW_RESTRICT
  | KW_CASCADE
  | %empty
  ;

drop_index_statement:
    KW_DROP KW_INDEX object_name           { $$ = MakeDrop<TLz_DropIndexSqlStatement>(p, $1, $2, $3); }
  | KW_DROP KW_INDEX object_name KW_FORCE  { $$ = MakeDrop<TLz_DropIndexSqlStatement>(p, $1, $2, $3, $4); }
  ;

drop_view_statement:
    KW_DROP KW_VIEW object_name  { $$ = MakeDrop<TLz_DropViewSqlStatement>(p, $1, $2, $3); }
  ;
