/* EXECUTE, BULK INSERT, WRITETEXT and UPDATETEXT. */

exec_keyword:
    KW_EXECUTE
  | KW_EXEC
  ;

execute_stmt:
    exec_call
  | exec_call KW_AT ident  { $$ = AddServer($1, $2, $3); }
  | exec_module_call KW_WITH KW_RECOMPILE
      { $$ = AddRecompile($1, $2, $3); }
  | exec_status_call
  | exec_status_call KW_WITH KW_RECOMPILE
      { $$ = AddRecompile($1, $2, $3); }
  ;

/* What a linked server may run. */
exec_call:
    exec_module_call
  | exec_module_call KW_AS string_literal
      { $$ = AddPrincipal($1, $2, nullptr, nullptr, $3); }
  | exec_module_call KW_AS exec_principal_kind '=' string_literal
      { $$ = AddPrincipal($1, $2, $3, $4, $5); }
  | exec_keyword '(' exec_string_list ')'
      { $$ = MakeExecuteStrings(p, $1, $2, $3, $4); }
  ;

exec_module_call:
    exec_keyword exec_module exec_param_list_opt
      { $$ = MakeExecute(p, $1, nullptr, nullptr, $2, $3); }
  ;

/* EXEC @status = p 1 */
exec_status_call:
    exec_keyword AT_NAME '=' exec_module exec_param_list_opt
      { $$ = MakeExecute(p, $1, $2, $3, $4, $5); }
  ;

exec_principal_kind:
    KW_LOGIN
  | KW_USER
  ;

exec_module:
    object_name  { $$ = MakeSlotsWith(p, $1); }
  | AT_NAME      { $$ = MakeSlots(p, $1); }
  ;

exec_param_list_opt:
    exec_param_list
  | %empty
  ;

exec_param_list:
    exec_param                      { $$ = p.MakeList($1); }
  | exec_param_list ',' exec_param  { $$ = p.Append($1, $3, $2); }
  ;

exec_param:
    AT_NAME '=' exec_param_value exec_param_option_opt
      { $$ = MakeExecParam(p, $1, $2, $3, $4); }
  | exec_param_value exec_param_option_opt
      { $$ = MakeExecParam(p, nullptr, nullptr, $1, $2); }
  ;

exec_param_value:
    ident            { $$ = p.MakeConstExpression(TakeAsString($1), ckWord); }
  | KW_NULL          { $$ = p.MakeConstExpression($1, ckNull); }
  | KW_DEFAULT       { $$ = p.MakeConstExpression($1, ckDefault); }
  | AT_NAME          { $$ = p.MakeConstExpression($1, ckVariable); }
  | string_literal   { $$ = p.MakeConstExpression($1, ckString); }
  | system_variable  { $$ = p.MakeConstExpression($1, ckSystemVariable); }
  | exec_number
  | '-' exec_number  { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  | '+' exec_number  { $$ = p.MakeExpression(Expr_Unary, $1, nullptr, $2); }
  ;

exec_number:
    integer_literal  { $$ = p.MakeConstExpression($1, ckInteger); }
  | decimal_literal  { $$ = p.MakeConstExpression($1, ckDecimal); }
  ;

exec_param_option_opt:
    KW_OUTPUT
  | KW_OUT
  | KW_DEFAULT
  | %empty
  ;

exec_string_list:
    exec_string_part  { $$ = p.MakeList($1); }
  | exec_string_list '+' exec_string_part
      { $$ = p.Append($1, $3, $2); }
  ;

exec_string_part:
    AT_NAME
  | STRING
  | ident  { $$ = TakeAsString($1); }
  ;

execute_as_stmt:
    exec_keyword KW_AS execute_as_context
      { $$ = MakeExecuteAs(p, $1, $2, $3); }
  | exec_keyword '(' exec_string_list ')' KW_AS execute_as_context
      { $$ = MakeExecuteAs(p, $1, $2, $3, $4, $5, $6); }
  | exec_keyword KW_AS execute_as_context '=' string_literal
      { $$ = MakeExecuteAs(p, $1, $2, $3, $4, $5); }
  | exec_keyword '(' exec_string_list ')' KW_AS execute_as_context '=' string_literal
      { $$ = MakeExecuteAs(p, $1, $2, $3, $4, $5, $6, $7, $8); }
  | exec_keyword KW_AS execute_as_context '=' string_literal KW_WITH KW_NO KW_REVERT
      { $$ = MakeExecuteAs(p, $1, $2, $3, $4, $5, $6, $7, $8); }
  | exec_keyword KW_AS execute_as_context '=' string_literal KW_WITH ident KW_INTO AT_NAME
      { $$ = MakeExecuteAs(p, $1, $2, $3, $4, $5, $6, $7, $8, $9); }
  ;

execute_as_context:
    IDENT  { $$ = AsOption($1); }
  | KW_USER
  ;

bulk_insert_stmt:
    KW_BULK KW_INSERT object_name KW_FROM string_literal
      { $$ = MakeBulkInsert(p, $1, $2, $3, $4, $5); }
  | KW_BULK KW_INSERT object_name KW_FROM string_literal KW_WITH '(' bulk_insert_option_list ')'
      { $$ = MakeBulkInsert(p, $1, $2, $3, $4, $5, $6, $7, $8, $9); }
  ;

bulk_insert_option_list:
    bulk_insert_option  { $$ = p.MakeList($1); }
  | bulk_insert_option_list ',' bulk_insert_option
      { $$ = p.Append($1, $3, $2); }
  ;

bulk_insert_option:
    ident                      { $$ = MakeBulkOption(p, AsOption($1)); }
  | ident '=' integer_literal  { $$ = MakeBulkOption(p, AsOption($1), $2, $3); }
  | ident '=' string_literal   { $$ = MakeBulkOption(p, AsOption($1), $2, $3); }
  | KW_ORDER '(' bulk_order_column_list ')'
      { $$ = MakeBulkOrder(p, $1, $2, $3, $4); }
  ;

bulk_order_column_list:
    bulk_order_column  { $$ = p.MakeList($1); }
  | bulk_order_column_list ',' bulk_order_column
      { $$ = p.Append($1, $3, $2); }
  ;

bulk_order_column:
    ident          { $$ = MakeSlots(p, $1); }
  | ident KW_ASC   { $$ = MakeSlots(p, $1, $2); }
  | ident KW_DESC  { $$ = MakeSlots(p, $1, $2); }
  ;

writetext_stmt:
    KW_WRITETEXT bulk_opt object_name AT_NAME text_data
      { $$ = MakeWriteText(p, $1, $2, $3, $4, nullptr, nullptr, $5); }
  | KW_WRITETEXT bulk_opt object_name AT_NAME KW_WITH KW_LOG text_data
      { $$ = MakeWriteText(p, $1, $2, $3, $4, $5, $6, $7); }
  ;

bulk_opt:
    KW_BULK
  | %empty
  ;

updatetext_stmt:
    KW_UPDATETEXT object_name AT_NAME text_position text_position
      { $$ = MakeUpdateText(p, $1, $2, $3, $4, $5); }
  | KW_UPDATETEXT object_name AT_NAME text_position text_position text_data
      { $$ = MakeUpdateText(p, $1, $2, $3, $4, $5, $6); }
  | KW_UPDATETEXT object_name AT_NAME text_position text_position object_name AT_NAME
      { $$ = MakeUpdateText(p, $1, $2, $3, $4, $5, nullptr, $6, $7); }
  ;

text_position:
    integer_literal
  | KW_NULL
  | AT_NAME
  ;

text_data:
    integer_literal
  | string_literal
  | decimal_literal
  | AT_NAME
  ;
