/* Control of flow, DECLARE, transactions, triggers on and off, statements read loosely. */

throw_stmt:
    KW_THROW  { $$ = MakeElement<_TMssqlThrow>(p, $1); }
  | KW_THROW number_or_variable ',' string_or_variable ',' number_or_variable
      { $$ = MakeElement<_TMssqlThrow>(p, $1, $2, $3, $4, $5, $6); }
  ;

number_or_variable:
    INTEGER
  | AT_NAME
  ;

string_or_variable:
    STRING
  | AT_NAME
  ;

ident_or_variable:
    ident
  | AT_NAME
  ;

enable_disable_trigger_stmt:
    enable_or_disable KW_TRIGGER KW_ALL KW_ON trigger_target
      { $$ = MakeTriggerSwitch(p, $1, $2, $3, nullptr, $4, $5); }
  | enable_or_disable KW_TRIGGER object_name_list KW_ON trigger_target
      { $$ = MakeTriggerSwitch(p, $1, $2, nullptr, $3, $4, $5); }
  ;

enable_or_disable:
    KW_DISABLE
  | KW_ENABLE
  ;

trigger_target:
    object_name   { $$ = MakeSlotsWith(p, $1); }
  | KW_DATABASE   { $$ = MakeSlots(p, $1); }
  | KW_ALL ident  { $$ = MakeSlots(p, $1, AsKeyword($2)); }
  ;

if_stmt:
    KW_IF expr stmt_item              { $$ = MakeIf(p, $1, $2, nullptr, $3); }
  | KW_IF expr stmt_item KW_ELSE stmt_item
      { $$ = MakeIf(p, $1, $2, nullptr, $3, $4, $5); }
  | KW_IF update_condition stmt_item  { $$ = MakeIf(p, $1, nullptr, $2, $3); }
  | KW_IF update_condition stmt_item KW_ELSE stmt_item
      { $$ = MakeIf(p, $1, nullptr, $2, $3, $4, $5); }
  ;

while_stmt:
    KW_WHILE expr stmt_item  { $$ = MakeIf(p, $1, $2, nullptr, $3); }
  ;

/* Was the column changed? Asked in triggers. */
update_condition:
    update_test
  | update_condition KW_AND update_operand
      { $$ = p.MakeExpression(Expr_AND, $2, $1, $3); }
  | update_condition KW_OR update_operand
      { $$ = p.MakeExpression(Expr_OR, $2, $1, $3); }
  ;

update_operand:
    update_test
  | KW_EXISTS paren_query  { $$ = p.MakeExpression(Expr_Exists, $1, nullptr, $2); }
  | '(' expr ')'           { $$ = p.MakeParenthesis($1, $2, $3); }
  ;

update_test:
    update_call
  | KW_NOT update_call  { $$ = p.MakeExpression(Expr_NOT, $1, nullptr, $2); }
  ;

update_call:
    KW_UPDATE '(' ident ')'  { $$ = MakeUpdateCall(p, $1, $2, $3, $4); }
  ;

try_catch_stmt:
    KW_BEGIN KW_TRY begin_semicolon_opt stmt_items KW_END KW_TRY
    KW_BEGIN KW_CATCH begin_semicolon_opt stmt_items KW_END KW_CATCH
      { $$ = AddCatch(MakeTry(p, $1, $2, $3, $4, $5, $6), $7, $8, $9, $10, $11, $12); }
  | KW_BEGIN KW_TRY begin_semicolon_opt stmt_items KW_END KW_TRY
    KW_BEGIN KW_CATCH begin_semicolon_opt KW_END KW_CATCH
      { $$ = AddCatch(MakeTry(p, $1, $2, $3, $4, $5, $6), $7, $8, $9, nullptr, $10, $11); }
  | KW_BEGIN KW_TRY begin_semicolon_opt KW_END KW_TRY
    KW_BEGIN KW_CATCH begin_semicolon_opt KW_END KW_CATCH
      { $$ = AddCatch(MakeTry(p, $1, $2, $3, nullptr, $4, $5), $6, $7, $8, nullptr, $9, $10); }
  ;

goto_stmt:
    KW_GOTO ident  { $$ = MakeGoto(p, $1, $2); }
  ;

label_stmt:
    LABEL  { $$ = MakeDummy(p, ntLabel, $1); }
  ;

raiserror_stmt:
    KW_RAISERROR '(' arg_list ')'  { $$ = MakeRaiserror(p, $1, $2, $3, $4); }
  | KW_RAISERROR '(' arg_list ')' KW_WITH column_name_list
      { AsOptions($5, p.LastTokenOf(6)), $$ = MakeRaiserror(p, $1, $2, $3, $4, $5, $6); }
  | KW_RAISERROR AT_NAME AT_NAME   { $$ = MakeOldRaiserror(p, $1, $2, $3); }
  | KW_RAISERROR integer_literal expr_list
      { $$ = MakeOldRaiserror(p, $1, $2, nullptr, nullptr, $3); }
  | KW_RAISERROR integer_literal ',' expr_list
      { $$ = MakeOldRaiserror(p, $1, $2, nullptr, $3, $4); }
  | KW_RAISERROR integer_literal   { $$ = MakeOldRaiserror(p, $1, $2); }
  ;

print_stmt:
    KW_PRINT expr_list  { $$ = MakePrint(p, $1, $2); }
  ;

use_stmt:
    KW_USE        { $$ = MakeUse(p, $1, nullptr); }
  | KW_USE ident  { $$ = MakeUse(p, $1, $2); }
  ;

go_stmt:
    KW_GO  { $$ = MakeElement<_TMssqlGo>(p, $1); }
  ;

revert_stmt:
    KW_REVERT  { $$ = MakeElement<_TMssqlRevert>(p, $1); }
  | KW_REVERT KW_WITH ident '=' AT_NAME
      { $$ = MakeElement<_TMssqlRevert>(p, $1, $2, $3, $4, $5); }
  ;

declare_stmt:
    KW_DECLARE declare_var_list  { $$ = MakeDeclare(p, $1, $2); }
  | KW_DECLARE cursor_name KW_CURSOR KW_FOR view_query
      { $$ = MakeCursor(p, $1, $2, nullptr, $3, nullptr, $4, $5); }
  | KW_DECLARE cursor_name cursor_scroll_options KW_CURSOR KW_FOR view_query
      { $$ = MakeCursor(p, $1, $2, $3, $4, nullptr, $5, $6); }
  | KW_DECLARE cursor_name KW_CURSOR name_seq KW_FOR view_query
      { $$ = MakeCursor(p, $1, $2, nullptr, $3, $4, $5, $6); }
  ;

cursor_scroll_options:
    KW_INSENSITIVE            { $$ = MakeSlots(p, $1); }
  | KW_SCROLL                 { $$ = MakeSlots(p, $1); }
  | KW_INSENSITIVE KW_SCROLL  { $$ = MakeSlots(p, $1, $2); }
  ;

declare_var_list:
    declare_var                       { $$ = p.MakeList($1); }
  | declare_var_list ',' declare_var  { $$ = p.Append($1, $3, $2); }
  ;

declare_var:
    AT_NAME datatype                 { $$ = MakeVariable(p, $1, nullptr, $2); }
  | AT_NAME datatype '=' expr        { $$ = MakeVariable(p, $1, nullptr, $2, $3, $4); }
  | cursor_name datatype             { $$ = MakeVariable(p, $1, nullptr, $2); }
  | AT_NAME KW_AS datatype           { $$ = MakeVariable(p, $1, $2, $3); }
  | AT_NAME KW_AS datatype '=' expr  { $$ = MakeVariable(p, $1, $2, $3, $4, $5); }
  | cursor_name KW_AS datatype       { $$ = MakeVariable(p, $1, $2, $3); }
  | AT_NAME KW_TABLE '(' table_element_list ')'
      { $$ = MakeTableVariable(p, $1, nullptr, $2, $3, $4, $5); }
  | AT_NAME KW_AS KW_TABLE '(' table_element_list ')'
      { $$ = MakeTableVariable(p, $1, $2, $3, $4, $5, $6); }
  ;

deallocate_stmt:
    KW_DEALLOCATE cursor_name        { $$ = MakeDeallocate(p, $1, nullptr, nullptr, $2); }
  | KW_DEALLOCATE KW_CURSOR cursor_name
      { $$ = MakeDeallocate(p, $1, nullptr, $2, $3); }
  | KW_DEALLOCATE KW_GLOBAL cursor_name
      { $$ = MakeDeallocate(p, $1, $2, nullptr, $3); }
  | KW_DEALLOCATE AT_NAME            { $$ = MakeDeallocate(p, $1, nullptr, nullptr, $2); }
  | KW_DEALLOCATE KW_GLOBAL AT_NAME  { $$ = MakeDeallocate(p, $1, $2, nullptr, $3); }
  ;

begin_tran_stmt:
    KW_BEGIN distributed_opt tran_keyword begin_tran_name_opt
      { $$ = MakeBeginTran(p, $1, $2, $3, $4); }
  | KW_BEGIN distributed_opt tran_keyword begin_tran_name_opt KW_WITH KW_MARK
      { $$ = MakeBeginTran(p, $1, $2, $3, $4, $5, $6); }
  | KW_BEGIN distributed_opt tran_keyword begin_tran_name_opt KW_WITH KW_MARK string_literal
      { $$ = MakeBeginTran(p, $1, $2, $3, $4, $5, $6, $7); }
  ;

distributed_opt:
    KW_DISTRIBUTED
  | %empty
  ;

tran_keyword:
    KW_TRAN
  | KW_TRANSACTION
  ;

begin_tran_name_opt:
    ident_or_variable
  | %empty
  ;

loose_stmt:
    KW_DBCC                   { $$ = MakeCommand(p, ntDbcc, $1); }
  | KW_RESTORE                { $$ = MakeCommand(p, ntRestore, $1); }
  | KW_BACKUP                 { $$ = MakeCommand(p, ntBackup, $1); }
  | KW_REVOKE                 { $$ = TakeRest(p, MakeDummy(p, ntRevoke, $1)); }
  | KW_READTEXT               { $$ = TakeRest(p, MakeDummy(p, ntReadText, $1)); }
  | KW_OPEN KW_SYMMETRIC      { $$ = TakeRest(p, MakeDummy(p, ntOpenSymmetricKey, $1, $2)); }
  | KW_CLOSE KW_SYMMETRIC     { $$ = TakeRest(p, MakeDummy(p, ntCloseSymmetricKey, $1, $2)); }
  ;
