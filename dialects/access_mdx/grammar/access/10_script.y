/* Statements, PARAMETERS and TRANSFORM. */

script:
    statement      { p.Root = $1; }
  | statement ';'  { p.Root = $1; }
  ;

statement:
    query_stmt
  | insert_stmt
  | update_stmt
  | delete_stmt
  | create_table_stmt
  | create_index_stmt
  | drop_table_stmt
  | drop_index_stmt
  | parameters_stmt
  | transform_stmt
  | alter_table_stmt
  | %empty
  ;

transform_stmt:
    KW_TRANSFORM select_item query_stmt KW_PIVOT expr  { $$ = MakeTransform(p, $1, $2, $3, $4, $5); }
  ;

parameters_stmt:
    KW_PARAMETERS parameter_list  { $$ = MakeParameters(p, $1, $2); }
  ;

parameter_list:
    parameter                     { $$ = p.MakeList($1); }
  | parameter_list ',' parameter  { $$ = p.Append($1, $3, $2); }
  ;

parameter:
    name datatype  { $$ = MakeParameter(p, $1, $2); }
  ;
