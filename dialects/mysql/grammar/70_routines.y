/* Procedures, functions and triggers, their blocks and declarations. */

create_procedure_statement:
    KW_CREATE algorithm_opt definer_opt KW_PROCEDURE object_name parameters characteristics_opt routine_body
      { $$ = AddBody(AddSignature(MakeProcedure(p, $2, $3, $4), $5, $6, $7), $1, $8); }
  ;

create_function_statement:
    KW_CREATE KW_FUNCTION object_name parameters KW_RETURNS datatype characteristics_opt function_body
      { $$ = AddBody(AddSignature(MakeFunction(p, $2, $5, $6), $3, $4, $7), $1, $8); }
  ;

create_trigger_statement:
    KW_CREATE KW_TRIGGER object_name trigger_time trigger_event KW_ON object_name KW_FOR KW_EACH KW_ROW routine_body
      { $$ = AddBody(MakeTrigger(p, $2, $3, $4, $5, $6, $7, $8, $9, $10), $1, $11); }
  ;

trigger_time:
    KW_BEFORE
  | KW_AFTER
  ;

trigger_event:
    KW_INSERT
  | KW_UPDATE
  | KW_DELETE
  ;

parameters:
    '(' ')'                 { $$ = Enclose($1, p.MakeList(), $2); }
  | '(' parameter_list ')'  { $$ = Enclose($1, $2, $3); }
  ;

parameter_list:
    parameter                     { $$ = p.MakeList($1); }
  | parameter_list ',' parameter  { $$ = p.Append($1, $3, $2); }
  ;

parameter:
    parameter_name datatype                 { $$ = MakeParameter(p, nullptr, $1, $2); }
  | parameter_mode parameter_name datatype  { $$ = MakeParameter(p, $1, $2, $3); }
  ;

parameter_mode:
    KW_IN
  | KW_OUT
  | KW_INOUT
  ;

characteristics_opt:
    characteristic_list
  | %empty
  ;

characteristic_list:
    characteristic                      { $$ = p.MakeList($1); }
  | characteristic_list characteristic  { $$ = p.Append($1, $2); }
  ;

characteristic:
    KW_DETERMINISTIC            { $$ = MakeSlots(p, $1); }
  | KW_NOT KW_DETERMINISTIC     { $$ = MakeSlots(p, $1, $2); }
  | KW_LANGUAGE KW_SQL          { $$ = MakeSlots(p, $1, $2); }
  | KW_CONTAINS KW_SQL          { $$ = MakeSlots(p, $1, $2); }
  | KW_NO KW_SQL                { $$ = MakeSlots(p, $1, $2); }
  | KW_COMMENT T_STRING         { $$ = MakeSlots(p, $1, $2); }
  | KW_READS KW_SQL KW_DATA     { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_MODIFIES KW_SQL KW_DATA  { $$ = MakeSlots(p, $1, $2, $3); }
  | sql_security
  ;

/* --- Bodies --- */

routine_body:
    block_statement
  | begin_end_block
  ;

begin_end_block:
    block
  | T_LABEL block        { $$ = AddLabels(As<TLz_MySQLBlock>($2), $1); }
  | T_LABEL block ident  { $$ = AddLabels(As<TLz_MySQLBlock>($2), $1, $3); }
  ;

block:
    KW_BEGIN block_statement_list KW_END  { $$ = MakeBlock(p, $1, $2, $3); }
  ;

block_statement_list:
    block_statement ';'                       { $$ = p.MakeList(Terminate($1, $2)); }
  | block_statement_list block_statement ';'  { $$ = p.Append($1, Terminate($2, $3)); }
  ;

return_statement:
    KW_RETURN expr  { $$ = MakeReturn(p, $1, $2); }
  ;

/* --- Declarations --- */

declare_statement:
    KW_DECLARE name_list datatype default_value_opt                  { $$ = DeclareVariables(p, $1, $2, $3, $4); }
  | KW_DECLARE parameter_name KW_CONDITION KW_FOR condition_code     { $$ = DeclareCondition(p, $1, $2, $3, $4, $5); }
  | KW_DECLARE ident KW_CURSOR KW_FOR query                          { $$ = DeclareCursor(p, $1, $2, $3, $4, $5); }
  | KW_DECLARE handler_action KW_HANDLER KW_FOR condition_value_list statement
      { $$ = DeclareHandler(p, $1, $2, $3, $4, $5, $6); }
  ;

default_value_opt:
    KW_DEFAULT expr  { $$ = MakeSlotsWith(p, $2, $1); }
  | %empty
  ;

handler_action:
    KW_CONTINUE
  | KW_EXIT
  ;

condition_value_list:
    condition_value                           { $$ = p.MakeList($1); }
  | condition_value_list ',' condition_value  { $$ = p.Append($1, $3, $2); }
  ;

condition_value:
    condition_code
  | parameter_name   { $$ = MakeSlots(p, $1); }
  | KW_NOT KW_FOUND  { $$ = MakeSlots(p, $1, $2); }
  ;

condition_code:
    KW_SQLSTATE T_STRING           { $$ = MakeSlots(p, $1, $2); }
  | KW_SQLSTATE KW_VALUE T_STRING  { $$ = MakeSlots(p, $1, $2, $3); }
  | T_INTEGER                      { $$ = MakeSlots(p, $1); }
  ;
