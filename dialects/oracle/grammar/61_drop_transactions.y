/* DROP and TRUNCATE; transactions and sessions, which are only checked. */

%nterm <Node> drop_table_statement drop_index_statement drop_view_statement truncate_table_statement;

drop_table_statement:
    KW_DROP KW_TABLE object_name           { $$ = MakeDropTable(p, $1, $2, $3); }
  | KW_DROP KW_TABLE object_name KW_PURGE  { $$ = MakeDropTable(p, $1, $2, $3, nullptr, nullptr, $4); }
  | KW_DROP KW_TABLE object_name KW_CASCADE KW_CONSTRAINTS
      { $$ = MakeDropTable(p, $1, $2, $3, $4, $5); }
  | KW_DROP KW_TABLE object_name KW_CASCADE KW_CONSTRAINTS KW_PURGE
      { $$ = MakeDropTable(p, $1, $2, $3, $4, $5, $6); }
  ;

drop_index_statement:
    KW_DROP KW_INDEX object_name           { $$ = MakeDrop<TLz_DropIndexSqlStatement>(p, $1, $2, $3); }
  | KW_DROP KW_INDEX object_name KW_FORCE  { $$ = MakeDrop<TLz_DropIndexSqlStatement>(p, $1, $2, $3, $4); }
  ;

drop_view_statement:
    KW_DROP KW_VIEW object_name  { $$ = MakeDrop<TLz_DropViewSqlStatement>(p, $1, $2, $3); }
  | KW_DROP KW_VIEW object_name KW_CASCADE KW_CONSTRAINTS
      { $$ = MakeDrop<TLz_DropViewSqlStatement>(p, $1, $2, $3, $4, $5); }
  ;

truncate_table_statement:
    KW_TRUNCATE KW_TABLE object_name mv_log_option_opt storage_option_opt
      { $$ = AddRest(p, MakeTruncate(p, $1, $2, $3), p.LastTokenOf(3)); }
  ;

mv_log_option_opt:
    KW_PRESERVE KW_MATERIALIZED KW_VIEW KW_LOG
  | KW_PURGE KW_MATERIALIZED KW_VIEW KW_LOG
  | %empty
  ;

storage_option_opt:
    KW_DROP KW_STORAGE
  | KW_REUSE KW_STORAGE
  | %empty
  ;

drop_sequence_statement:
    KW_DROP KW_SEQUENCE dotted_name
  ;

drop_type_statement:
    KW_DROP KW_TYPE dotted_name
  | KW_DROP KW_TYPE dotted_name KW_FORCE
  | KW_DROP KW_TYPE dotted_name KW_VALIDATE
  ;

commit_statement:
    KW_COMMIT
  | KW_COMMIT KW_WORK
  ;

rollback_statement:
    KW_ROLLBACK work_opt
  | KW_ROLLBACK work_opt KW_TO simple_name
  | KW_ROLLBACK work_opt KW_TO KW_SAVEPOINT simple_name
  | KW_ROLLBACK work_opt KW_FORCE string_literal
  ;

work_opt:
    KW_WORK
  | %empty
  ;

savepoint_statement:
    KW_SAVEPOINT simple_name
  ;

set_transaction_statement:
    KW_SET KW_TRANSACTION KW_READ KW_ONLY transaction_name_opt
  | KW_SET KW_TRANSACTION KW_READ KW_WRITE transaction_name_opt
  | KW_SET KW_TRANSACTION KW_ISOLATION KW_LEVEL KW_SERIALIZABLE transaction_name_opt
  | KW_SET KW_TRANSACTION KW_ISOLATION KW_LEVEL KW_READ KW_COMMITTED transaction_name_opt
  | KW_SET KW_TRANSACTION KW_USE KW_ROLLBACK KW_SEGMENT identifier transaction_name_opt
  ;

transaction_name_opt:
    KW_NAME string_literal
  | %empty
  ;

lock_table_statement:
    KW_LOCK KW_TABLE object_name_list KW_IN lock_mode KW_MODE
  | KW_LOCK KW_TABLE object_name_list KW_IN lock_mode KW_MODE KW_NOWAIT
  ;

lock_mode:
    KW_ROW KW_SHARE
  | KW_ROW KW_EXCLUSIVE
  | KW_SHARE KW_UPDATE
  | KW_SHARE
  | KW_SHARE KW_ROW KW_EXCLUSIVE
  | KW_EXCLUSIVE
  ;

alter_session_statement:
    KW_ALTER KW_SESSION KW_SET identifier '=' string_literal
  ;
