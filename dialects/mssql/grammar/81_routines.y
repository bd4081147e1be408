/* CREATE PROCEDURE, FUNCTION and TRIGGER. */

create_procedure_stmt:
    procedure_name procedure_options stmt_items
      { $$ = CloseProcedure($1, $2, $3); }
  | procedure_name parameter_list procedure_options stmt_items
      { $$ = CloseProcedure(AddParameters($1, $2), $3, $4); }
  | procedure_name '(' parameter_list ')' procedure_options stmt_items
      { $$ = CloseProcedure(AddParameters($1, $3, $2, $4), $5, $6); }
  | procedure_name '(' ')' procedure_options stmt_items
      { $$ = CloseProcedure(AddParameters($1, nullptr, $2, $3), $4, $5); }
  | numbered_procedure procedure_options stmt_items
      { $$ = CloseProcedure($1, $2, $3); }
  | numbered_procedure parameter_list procedure_options stmt_items
      { $$ = CloseProcedure(AddParameters($1, $2), $3, $4); }
  | numbered_procedure '(' parameter_list ')' procedure_options stmt_items
      { $$ = CloseProcedure(AddParameters($1, $3, $2, $4), $5, $6); }
  | procedure_name procedure_options  { $$ = CloseProcedure($1, $2, nullptr); }
  | procedure_name parameter_list procedure_options
      { $$ = CloseProcedure(AddParameters($1, $2), $3, nullptr); }
  | procedure_name procedure_options KW_EXTERNAL ident object_name
      { $$ = CloseProcedure($1, $2, nullptr, $3, AsOption($4), $5); }
  | procedure_name parameter_list procedure_options KW_EXTERNAL ident object_name
      { $$ = CloseProcedure(AddParameters($1, $2), $3, nullptr, $4, AsOption($5), $6); }
  ;

numbered_procedure:
    procedure_name ';' integer_literal  { $$ = AddNumber($1, $2, $3); }
  ;

procedure_name:
    create_or_alter procedure_keyword object_name
      { $$ = MakeProcedure(p, $1, $2, $3); }
  ;

/* Node1, Node2, and AS in Token1. */
procedure_options:
    routine_with_opt for_replication_opt KW_AS
      { $$ = MakePair(p, $1, $2); $$->Token1 = $3; }
  ;

create_function_stmt:
    create_or_alter KW_FUNCTION object_name '(' ')'
    KW_RETURNS function_result routine_with_opt as_opt function_body
      { ($$ = MakeFunction(p, $1, $3, nullptr, $7, $8, $9, $10))->AddNodeTokens($2, $4, $5, $6); }
  | create_or_alter KW_FUNCTION object_name '(' parameter_list ')'
    KW_RETURNS function_result routine_with_opt as_opt function_body
      { ($$ = MakeFunction(p, $1, $3, $5, $8, $9, $10, $11))->AddNodeTokens($2, $4, $6, $7); }
  ;

function_result:
    datatype  { $$ = $1; }
  | KW_TABLE  { $$ = p.MakeHolder($1); }
  | AT_NAME KW_TABLE '(' table_element_list ')'
      { $$ = MakeClause(p, $4, $1, $2, $3, $5); }
  ;

function_body:
    block_stmt
  | return_stmt
  ;

parameter_list:
    parameter_decl                     { $$ = p.MakeList($1); }
  | parameter_list ',' parameter_decl  { $$ = p.Append($1, $3, $2); }
  ;

parameter_decl:
    AT_NAME as_opt datatype parameter_options_opt
      { $$ = MakeParameter(p, $1, $2, $3, $4); }
  ;

parameter_options_opt:
    KW_VARYING varying_size_opt  { $$ = MakeParameterOptions(p, $1, $2); }
  | KW_VARYING varying_size_opt '=' expr
      { $$ = MakeParameterOptions(p, $1, $2, $3, $4); }
  | KW_VARYING varying_size_opt output_keyword
      { $$ = MakeParameterOptions(p, $1, $2, nullptr, nullptr, $3); }
  | KW_VARYING varying_size_opt '=' expr output_keyword
      { $$ = MakeParameterOptions(p, $1, $2, $3, $4, $5); }
  | '=' expr                     { $$ = MakeParameterOptions(p, nullptr, nullptr, $1, $2); }
  | '=' expr output_keyword      { $$ = MakeParameterOptions(p, nullptr, nullptr, $1, $2, $3); }
  | output_keyword               { $$ = MakeParameterOptions(p, nullptr, nullptr, nullptr, nullptr, $1); }
  | %empty
  ;

varying_size_opt:
    '(' integer_literal ')'  { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;

output_keyword:
    KW_OUTPUT
  | KW_OUT
  | KW_READONLY
  ;

as_opt:
    KW_AS
  | %empty
  ;

create_or_alter:
    KW_CREATE
  | KW_ALTER
  ;

procedure_keyword:
    KW_PROCEDURE
  | KW_PROC
  ;

routine_with_opt:
    KW_WITH routine_option_list  { $$ = MakeWithOptions(p, $1, $2); }
  | %empty
  ;

routine_option_list:
    routine_option  { $$ = p.MakeList($1); }
  | routine_option_list ',' routine_option
      { $$ = p.Append($1, $3, $2); }
  ;

routine_option:
    KW_RECOMPILE                       { $$ = p.MakeHolder($1); }
  | KW_ENCRYPTION                      { $$ = p.MakeHolder($1); }
  | KW_SCHEMABINDING                   { $$ = p.MakeHolder($1); }
  | KW_RETURNS KW_NULL KW_ON KW_NULL KW_INPUT
      { $$ = p.MakeHolder($1, $2, $3, $4, $5); }
  | KW_CALLED KW_ON KW_NULL KW_INPUT   { $$ = p.MakeHolder($1, $2, $3, $4); }
  | exec_keyword KW_AS IDENT           { $$ = p.MakeHolder($1, $2, AsOption($3)); }
  | exec_keyword KW_AS string_literal  { $$ = p.MakeHolder($1, $2, $3); }
  ;

for_replication_opt:
    KW_FOR KW_REPLICATION  { $$ = p.MakeHolder($1, $2); }
  | %empty
  ;

create_trigger_stmt:
    create_or_alter KW_TRIGGER object_name KW_ON object_name trigger_with_opt trigger_action_time trigger_event_list
    trigger_with_append_opt not_for_replication_opt KW_AS stmt_items
      { $$ = OnTable(MakeTrigger(p, $1, $2, $3, $4, $11, $12), $5, $6, $7, $8, $9, $10); }
  | create_or_alter KW_TRIGGER object_name KW_ON KW_DATABASE database_trigger_with_opt for_or_after database_event_list
    KW_AS stmt_items  { $$ = OnDatabase(MakeTrigger(p, $1, $2, $3, $4, $9, $10), $5, $6, $7, $8); }
  ;

trigger_with_opt:
    KW_WITH KW_ENCRYPTION           { $$ = MakeSlots(p, $1, $2); }
  | KW_WITH KW_EXECUTE KW_AS ident  { $$ = MakeSlots(p, $1, $2, $3, $4); }
  | %empty
  ;

trigger_action_time:
    for_or_after
  | KW_INSTEAD KW_OF  { $$ = MakeSlots(p, $1, $2); }
  ;

for_or_after:
    KW_FOR    { $$ = MakeSlots(p, $1); }
  | KW_AFTER  { $$ = MakeSlots(p, $1); }
  ;

trigger_event_list:
    trigger_event  { $$ = p.MakeList($1); }
  | trigger_event_list ',' trigger_event
      { $$ = p.Append($1, $3, $2); }
  ;

trigger_event:
    KW_INSERT
  | KW_DELETE
  | KW_UPDATE
  ;

trigger_with_append_opt:
    KW_WITH ident  { $$ = MakeSlots(p, $1, $2); }
  | %empty
  ;

not_for_replication_opt:
    KW_NOT KW_FOR KW_REPLICATION  { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;

database_trigger_with_opt:
    KW_WITH database_trigger_option_list
      { $$ = MakeClause(p, $2); $$->Token1 = $1; }
  | %empty
  ;

database_trigger_option_list:
    database_trigger_option  { $$ = p.MakeList($1); }
  | database_trigger_option_list ',' database_trigger_option
      { $$ = p.Append($1, $3, $2); }
  ;

database_trigger_option:
    KW_ENCRYPTION  { $$ = MakeSlots(p, $1); }
  ;

database_event_list:
    database_event  { $$ = p.MakeList($1); }
  | database_event_list ',' database_event
      { $$ = p.Append($1, $3, $2); }
  ;

database_event:
    ident  { $$ = MakeSlots(p, AsEvent($1)); }
  ;
