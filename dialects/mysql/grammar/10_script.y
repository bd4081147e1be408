/* Statements, by where they may stand. */

/* One statement. The splitter has left the terminators behind it. */
script:
    top_statement       { p.Root = $$ = $1; }
  | script ';'          { $$ = $1; }
  | script T_DELIMITER  { $$ = $1; }
  ;

top_statement:
    statement
  | create_procedure_statement
  | create_function_statement
  | create_trigger_statement
  | %empty
  ;

statement:
    query
  | plain_statement
  ;

block_statement:
    statement
  | declare_statement
  | control_statement
  ;

/* Behind RETURNS CHAR a "(" would begin the length, and no query. */
function_body:
    body_query
  | plain_statement
  | control_statement
  | begin_end_block
  ;

plain_statement:
    insert_statement
  | update_statement
  | delete_statement
  | create_table_statement
  | create_index_statement
  | create_view_statement
  | drop_table_statement
  | drop_index_statement
  | drop_view_statement
  | transaction_statement
  | alter_table_statement
  | create_database_statement
  | raw_statement
  | return_statement
  ;

control_statement:
    case_statement
  | if_statement
  | loop_statement
  | cursor_or_jump_statement
  | fetch_statement
  ;

/* These rules end without a lookahead, and take all tokens up to the terminator. */
raw_statement:
    KW_SET                 { $$ = MakeUnread(p, $1); }
  | KW_SHOW                { $$ = MakeUnread(p, $1); }
  | KW_CALL                { $$ = MakeUnread(p, $1); }
  | KW_ALTER KW_FUNCTION   { $$ = MakeUnread(p, $1, $2); }
  | KW_ALTER KW_PROCEDURE  { $$ = MakeUnread(p, $1, $2); }
  | KW_DROP KW_FUNCTION    { $$ = MakeUnread(p, $1, $2); }
  | KW_DROP KW_PROCEDURE   { $$ = MakeUnread(p, $1, $2); }
  ;

transaction_statement:
    KW_COMMIT work_opt                          { $$ = p.Make<_TMySQLCustomStmt>(); }
  | KW_ROLLBACK work_opt rollback_target_opt    { $$ = p.Make<_TMySQLCustomStmt>(); }
  ;

work_opt:
    KW_WORK
  | %empty
  ;

rollback_target_opt:
    KW_TO ident
  | KW_TO KW_SAVEPOINT ident
  | KW_FORCE T_STRING
  | %empty
  ;
