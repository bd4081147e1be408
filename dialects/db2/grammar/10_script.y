/* The statement, and those of which nothing is built. */

%nterm <Node> stmt routine_sql_stmt control_stmt;

sql_input:
    stmt      { p.Root = $1; }
  | stmt ';'  { p.Root = Terminate($1, $2); }
  ;

stmt:
    query_expression
  | with_query
  | insert_stmt
  | update_stmt
  | delete_stmt
  | merge_stmt
  | truncate_stmt
  | create_table_stmt
  | alter_table_stmt
  | create_index_stmt
  | create_view_stmt
  | drop_stmt
  | create_procedure_stmt
  | create_function_stmt
  | create_trigger_stmt
  | compound_statement
  | cursor_declaration
  | statement_declaration
  | procedure_call_stmt
  | set_stmt
  | return_stmt
  | signal_stmt
  | if_stmt
  | for_stmt
  | while_stmt
  | repeat_stmt
  | misc_command_stmt
  | checked_stmt  { $$ = nullptr; }
  ;

/* In a body these can have a label. */
routine_sql_stmt:
    query_expression
  | insert_stmt
  | update_stmt
  | delete_stmt
  | merge_stmt
  | procedure_call_stmt
  | set_stmt
  | return_stmt
  ;

control_stmt:
    compound_statement
  | if_stmt
  | case_stmt
  | for_stmt
  | while_stmt
  | repeat_stmt
  | loop_stmt
  | iterate_stmt
  | leave_stmt
  | goto_stmt
  | signal_stmt
  | open_stmt
  | fetch_stmt
  | close_stmt
  | misc_command_stmt
  ;

checked_stmt:
    KW_COMMIT opt_work
  | KW_ROLLBACK opt_work
  | KW_ROLLBACK opt_work KW_TO name_ident
  | KW_ROLLBACK opt_work KW_TO KW_SAVEPOINT name_ident
  | KW_ROLLBACK opt_work KW_FORCE T_STRING
  | KW_SAVEPOINT name_ident
  | KW_LOCK KW_TABLE object_name_list KW_IN lock_mode KW_MODE
  | KW_ALTER KW_SESSION KW_SET ident '=' T_STRING
  | KW_CREATE KW_TABLE object_name KW_OF object_name
  | KW_DROP KW_SEQUENCE object_name
  | KW_DROP KW_TYPE object_name
  | KW_DROP KW_TYPE object_name KW_FORCE
  | KW_DROP KW_TYPE object_name KW_VALIDATE
  ;

opt_work:
    KW_WORK
  | %empty
  ;

lock_mode:
    KW_ROW KW_SHARE
  | KW_ROW KW_EXCLUSIVE
  | KW_SHARE KW_UPDATE
  | KW_SHARE
  | KW_SHARE KW_ROW KW_EXCLUSIVE
  | KW_EXCLUSIVE
  ;
