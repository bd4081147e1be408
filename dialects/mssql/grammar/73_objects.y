/* DROP, and the other objects. */

drop_table_stmt:
    KW_DROP KW_TABLE object_name_list  { $$ = MakeDropNames<_TMssqlDropTable>(p, $1, $2, $3); }
  ;

drop_view_stmt:
    KW_DROP KW_VIEW object_name_list  { $$ = MakeDropNames<_TMssqlDropView>(p, $1, $2, $3); }
  ;

drop_procedure_stmt:
    KW_DROP procedure_keyword object_name_list
      { $$ = MakeDropNames<_TMssqlDropProcedure>(p, $1, $2, $3); }
  ;

drop_function_stmt:
    KW_DROP KW_FUNCTION object_name_list
      { $$ = MakeDropNames<_TMssqlDropFunction>(p, $1, $2, $3); }
  ;

drop_type_stmt:
    KW_DROP KW_TYPE object_name_list  { $$ = MakeDropNames<_TMssqlDropType>(p, $1, $2, $3); }
  ;

drop_trigger_stmt:
    KW_DROP KW_TRIGGER object_name_list
      { $$ = MakeDropNames<_TMssqlDropTrigger>(p, $1, $2, $3); }
  | KW_DROP KW_TRIGGER object_name_list KW_ON KW_DATABASE
      { ($$ = MakeDropNames<_TMssqlDropTrigger>(p, $1, $2, $3))->AddNodeTokens($4, $5); }
  | KW_DROP KW_TRIGGER object_name_list KW_ON KW_ALL KW_SERVER
      { ($$ = MakeDropNames<_TMssqlDropTrigger>(p, $1, $2, $3))->AddNodeTokens($4, $5, $6); }
  ;

drop_index_stmt:
    KW_DROP KW_INDEX drop_index_item_list
      { $$ = MakeDropIndex(p, $1, nullptr, $2, $3); }
  | KW_DROP KW_INDEX drop_index_item_list KW_WITH '(' drop_index_option_list ')'
      { $$ = MakeDropIndex(p, $1, nullptr, $2, $3, $4, $5, $6, $7); }
  | KW_DROP KW_JOIN KW_INDEX drop_index_item_list
      { $$ = MakeDropIndex(p, $1, $2, $3, $4); }
  ;

drop_index_item_list:
    drop_index_item  { $$ = p.MakeList($1); }
  | drop_index_item_list ',' drop_index_item
      { $$ = p.Append($1, $3, $2); }
  ;

drop_index_option_list:
    drop_index_option  { $$ = p.MakeList($1); }
  | drop_index_option_list ',' drop_index_option
      { $$ = p.Append($1, $3, $2); }
  ;

drop_index_item:
    object_name                    { $$ = MakeDropIndexItem(p, $1); }
  | object_name KW_ON object_name  { $$ = MakeDropIndexItem(p, $1, $2, $3); }
  ;

drop_index_option:
    KW_MAXDOP '=' integer_literal      { $$ = p.MakeHolder($1, $2, $3); }
  | KW_ONLINE '=' on_off               { $$ = p.MakeHolder($1, $2, $3); }
  | KW_MOVE KW_TO KW_DEFAULT           { $$ = p.MakeHolder($1, $2, $3); }
  | KW_MOVE KW_TO ident                { $$ = p.MakeHolder($1, $2, $3); }
  | KW_MOVE KW_TO ident '(' ident ')'  { $$ = p.MakeHolder($1, $2, $3, $4, $5, $6); }
  | KW_FILESTREAM_ON KW_DEFAULT        { $$ = p.MakeHolder($1, $2); }
  | KW_FILESTREAM_ON ident             { $$ = p.MakeHolder($1, $2); }
  ;

drop_object_stmt:
    KW_DROP drop_object_kind         { $$ = MakeLoose<_TMssqlDropDbObject>(p, $1, $2); }
  | KW_DROP KW_APPLICATION KW_ROLE   { $$ = MakeLoose<_TMssqlDropDbObject>(p, $1, $2, $3); }
  | KW_DROP KW_ASYMMETRIC KW_KEY     { $$ = MakeLoose<_TMssqlDropDbObject>(p, $1, $2, $3); }
  | KW_DROP KW_COUNTER KW_SIGNATURE  { $$ = MakeLoose<_TMssqlDropDbObject>(p, $1, $2, $3); }
  ;

drop_object_kind:
    KW_AGGREGATE
  | KW_ASSEMBLY
  | KW_CERTIFICATE
  | KW_CONTRACT
  | KW_CREDENTIAL
  | KW_DATABASE
  | KW_DEFAULT
  | KW_ENDPOINT
  | KW_EVENT
  | KW_FULLTEXT
  | KW_LOGIN
  | KW_MASTER
  | KW_MESSAGE
  | KW_PARTITION
  | KW_QUEUE
  | KW_REMOTE
  | KW_ROLE
  | KW_ROUTE
  | KW_RULE
  | KW_SCHEMA
  | KW_SERVICE
  | KW_SIGNATURE
  | KW_STATISTICS
  | KW_SYMMETRIC
  | KW_SYNONYM
  | KW_USER
  | KW_XML
  ;

/* DROP SEQUENCE s, and what else no rule above accepts. */
drop_error_stmt:
    KW_DROP error  { $$ = MakeDropError(p, $1); }
  ;

create_type_stmt:
    KW_CREATE KW_TYPE object_name KW_FROM datatype
      { $$ = FromType(MakeCreateType(p, $1, $2, $3), $4, $5); }
  | KW_CREATE KW_TYPE object_name KW_FROM datatype KW_NULL
      { $$ = FromType(MakeCreateType(p, $1, $2, $3), $4, $5, nullptr, $6); }
  | KW_CREATE KW_TYPE object_name KW_FROM datatype KW_NOT KW_NULL
      { $$ = FromType(MakeCreateType(p, $1, $2, $3), $4, $5, $6, $7); }
  | KW_CREATE KW_TYPE object_name KW_EXTERNAL KW_NAME object_name
      { $$ = FromAssembly(MakeCreateType(p, $1, $2, $3), $4, $5, $6); }
  | KW_CREATE KW_TYPE object_name KW_AS KW_TABLE '(' table_element_list ')'
      { $$ = AsTable(MakeCreateType(p, $1, $2, $3), $4, $5, $6, $7, $8); }
  ;

truncate_table_stmt:
    KW_TRUNCATE KW_TABLE object_name  { $$ = MakeTruncate(p, $1, $2, $3); }
  ;

create_statistics_stmt:
    KW_CREATE KW_STATISTICS object_name KW_ON object_name '(' column_name_list ')' where_clause_opt
      { $$ = MakeStatistics(p, $1, $2, $3, $4, $5, Enclose($6, $7, $8), $9); }
  ;

update_statistics_stmt:
    KW_UPDATE KW_STATISTICS  { $$ = MakeLoose<_TMssqlUpdatestatistics>(p, $1, $2); }
  ;

alter_index_stmt:
    KW_ALTER KW_INDEX object_name KW_ON object_name
      { $$ = MakeAlterIndex(p, $1, $2, $3, $4, $5); }
  ;

misc_ddl_stmt:
    KW_ALTER alter_object_kind      { $$ = MakeLoose<_TMssqlStmtStub>(p, $1, $2); }
  | KW_ADD KW_SIGNATURE             { $$ = MakeLoose<_TMssqlStmtStub>(p, $1, $2); }
  | KW_ADD KW_COUNTER KW_SIGNATURE  { $$ = MakeLoose<_TMssqlStmtStub>(p, $1, $2, $3); }
  | KW_CREATE create_object_kind    { $$ = MakeLoose<_TMssqlStmtStub>(p, $1, $2); }
  | KW_CREATE KW_XML KW_SCHEMA      { $$ = MakeLoose<_TMssqlStmtStub>(p, $1, $2, $3); }
  | KW_SETUSER                      { $$ = MakeLoose<_TMssqlStmtStub>(p, $1); }
  | KW_CHECKPOINT                   { $$ = MakeLoose<_TMssqlStmtStub>(p, $1); }
  | LOCK_BEFORE_TABLE               { $$ = MakeLoose<_TMssqlStmtStub>(p, $1); }
  | KW_KILL                         { $$ = MakeLoose<_TMssqlStmtStub>(p, $1); }
  | KW_RECONFIGURE                  { $$ = MakeLoose<_TMssqlStmtStub>(p, $1); }
  | KW_SHUTDOWN                     { $$ = MakeLoose<_TMssqlStmtStub>(p, $1); }
  ;

create_object_kind:
    KW_AGGREGATE
  | KW_APPLICATION
  | KW_ASSEMBLY
  | KW_ASYMMETRIC
  | KW_CERTIFICATE
  | KW_CONTRACT
  | KW_CREDENTIAL
  | KW_DATABASE
  | KW_ENDPOINT
  | KW_EVENT
  | KW_FULLTEXT
  | KW_LOGIN
  | KW_MASTER
  | KW_MESSAGE
  | KW_PARTITION
  | KW_QUEUE
  | KW_REMOTE
  | KW_ROLE
  | KW_ROUTE
  | KW_RULE
  | KW_SCHEMA
  | KW_SERVICE
  | KW_SYMMETRIC
  | KW_SYNONYM
  | KW_TYPE
  | KW_USER
  | KW_XML
  ;

alter_object_kind:
    KW_LOGIN
  | KW_APPLICATION
  | KW_ASSEMBLY
  | KW_ASYMMETRIC
  | KW_AUTHORIZATION
  | KW_CERTIFICATE
  | KW_CREDENTIAL
  | KW_DATABASE
  | KW_ENDPOINT
  | KW_FULLTEXT
  | KW_MASTER
  | KW_MESSAGE
  | KW_PARTITION
  | KW_QUEUE
  | KW_ROLE
  | KW_ROUTE
  | KW_SCHEMA
  | KW_SERVICE
  | KW_SYMMETRIC
  | KW_USER
  | KW_XML
  ;
