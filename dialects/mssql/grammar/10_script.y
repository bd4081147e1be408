/* The statement, blocks, RETURN, BREAK and CONTINUE. */

sql_start:
    top_stmt      { p.Root = ElementOf($1); }
  | top_stmt ';'  { p.Root = ElementOf(Terminate($1, $2)); }
  ;

top_stmt:
    stmt
  | routine_stmt
  ;

routine_stmt:
    routine  { $$ = Wrap(p, $1); }
  ;

routine:
    create_procedure_stmt
  | create_function_stmt
  | create_trigger_stmt
  | go_stmt
  ;

stmt:
    element  { $$ = Wrap(p, $1); p.RejectStrayWith(); }
  | error    { $$ = Wrap(p, MakeSpan<_TMssqlErrorStmt>(p, p.FirstTokenOf(1), p.LastTokenOf(1))); }
  ;

element:
    query_expr
  | with_query_stmt
  | insert_stmt
  | bulk_insert_stmt
  | with_insert_stmt
  | with_merge_stmt
  | update_stmt
  | with_update_stmt
  | updatetext_stmt
  | writetext_stmt
  | delete_stmt
  | with_delete_stmt
  | create_table_stmt
  | create_index_stmt
  | create_view_stmt
  | create_table_of_stmt
  | alter_table_stmt
  | commit_stmt
  | rollback_stmt
  | save_tran_stmt
  | block_stmt
  | if_stmt
  | return_stmt
  | print_stmt
  | use_stmt
  | declare_stmt
  | break_stmt
  | continue_stmt
  | while_stmt
  | open_cursor_stmt
  | close_cursor_stmt
  | deallocate_stmt
  | execute_stmt
  | execute_as_stmt
  | set_stmt
  | drop_view_stmt
  | drop_table_stmt
  | drop_procedure_stmt
  | drop_index_stmt
  | drop_object_stmt
  | drop_trigger_stmt
  | drop_function_stmt
  | drop_type_stmt
  | create_type_stmt
  | drop_error_stmt
  | truncate_table_stmt
  | begin_tran_stmt
  | raiserror_stmt
  | update_statistics_stmt
  | create_statistics_stmt
  | misc_ddl_stmt
  | loose_stmt
  | label_stmt
  | goto_stmt
  | fetch_stmt
  | grant_stmt
  | revert_stmt
  | end_conversation_stmt
  | begin_dialog_stmt
  | send_stmt
  | merge_stmt
  | enable_disable_trigger_stmt
  | throw_stmt
  | waitfor_stmt
  | receive_stmt
  | try_catch_stmt
  | alter_index_stmt
  ;

stmt_item:
    stmt
  | stmt ';'  { $$ = Terminate($1, $2); }
  ;

block_stmt:
    KW_BEGIN begin_semicolon_opt stmt_items KW_END
      { $$ = MakeBlock(p, $1, $2, $3, $4); }
  | KW_BEGIN begin_semicolon_opt KW_END
      { $$ = MakeBlock(p, $1, $2, nullptr, $3); }
  ;

begin_semicolon_opt:
    SEMI_AFTER_BEGIN
  | %empty
  ;

stmt_items:
    stmt_items stmt_item  { $$ = p.Append($1, $2); }
  | stmt_item             { $$ = p.MakeList($1); }
  ;

return_stmt:
    KW_RETURN             { $$ = MakeReturn(p, $1, nullptr); }
  | KW_RETURN expr        { $$ = MakeReturn(p, $1, $2); }
  | KW_RETURN query_stmt  { $$ = MakeReturn(p, $1, MakeSubquery(p, $2)); }
  | KW_RETURN with_query  { $$ = MakeReturn(p, $1, MakeSubquery(p, $2)); }
  ;

continue_stmt:
    KW_CONTINUE  { $$ = MakeDummy(p, ntContinue, $1); }
  ;

break_stmt:
    KW_BREAK  { $$ = MakeDummy(p, ntBreak, $1); }
  ;
