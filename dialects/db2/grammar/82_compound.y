/* Compound statements and their declarations. */

%nterm <Node> compound_statement dynamic_compound_stmt procedure_statement dynamic_statement declaration
  dynamic_declaration variable_declaration condition_declaration return_code_declaration statement_declaration
  cursor_declaration handler_declaration;
%nterm <ClauseNode> opt_atomic opt_default_value condition_value opt_with_return handler_head
  handler_condition general_condition;
%nterm <List> opt_declaration_list procedure_statement_list opt_dynamic_declarations dynamic_statement_list
  handler_condition_list;
%nterm <Token> opt_label opt_end_label integer_word;

compound_statement:
    opt_label KW_BEGIN opt_atomic opt_declaration_list procedure_statement_list KW_END opt_end_label
      { $$ = AddLabels(MakeCompound(p, $2, $3, $4, $5, $6), $1, $7); }
  ;

/* The body of a function or a trigger. */
dynamic_compound_stmt:
    opt_label KW_BEGIN KW_ATOMIC opt_dynamic_declarations dynamic_statement_list KW_END opt_end_label
      { $$ = AddLabels(MakeDynamicCompound(p, $2, $3, $4, $5, $6), $1, $7); }
  ;

opt_label:
    T_LABEL
  | %empty
  ;

opt_end_label:
    ident
  | %empty
  ;

opt_atomic:
    KW_ATOMIC         { $$ = MakeSlots(p, $1); }
  | KW_NOT KW_ATOMIC  { $$ = MakeSlots(p, $1, $2); }
  | %empty
  ;

procedure_statement_list:
    procedure_statement ';'                           { $$ = p.MakeList(Terminate($1, $2)); }
  | procedure_statement_list procedure_statement ';'  { $$ = p.Append($1, Terminate($2, $3)); }
  ;

procedure_statement:
    opt_label routine_sql_stmt  { $$ = AddLabels(MakeBodyStatement(p, $2), $1); }
  | control_stmt                { $$ = MakeBodyStatement(p, $1); }
  ;

dynamic_statement_list:
    dynamic_statement ';'                         { $$ = p.MakeList(Terminate($1, $2)); }
  | dynamic_statement_list dynamic_statement ';'  { $$ = p.Append($1, Terminate($2, $3)); }
  ;

dynamic_statement:
    routine_sql_stmt
  | control_stmt
  ;

opt_declaration_list:
    opt_declaration_list declaration ';'  { $$ = p.Append($1, Terminate($2, $3)); }
  | %empty
  ;

declaration:
    dynamic_declaration
  | return_code_declaration
  | statement_declaration
  | cursor_declaration
  | handler_declaration
  ;

opt_dynamic_declarations:
    opt_dynamic_declarations dynamic_declaration ';'  { $$ = p.Append($1, Terminate($2, $3)); }
  | %empty
  ;

dynamic_declaration:
    variable_declaration
  | condition_declaration
  ;

variable_declaration:
    KW_DECLARE column_name_list datatype opt_default_value  { $$ = DeclareVariables(p, $1, $2, $3, $4); }
  ;

opt_default_value:
    KW_DEFAULT expr  { $$ = MakeSlotsWith(p, $2, $1); }
  | %empty
  ;

condition_declaration:
    KW_DECLARE ident KW_CONDITION KW_FOR condition_value  { $$ = DeclareCondition(p, $1, $2, $3, $4, $5); }
  ;

condition_value:
    sqlstate_value  { $$ = MakeRuleSlots(p); }
  | T_INTEGER       { $$ = MakeSlots(p, $1); }
  ;

sqlstate_value:
    KW_SQLSTATE T_STRING
  | KW_SQLSTATE KW_VALUE T_STRING
  ;

return_code_declaration:
    KW_DECLARE KW_SQLSTATE KW_CHARACTER '(' T_INTEGER ')' opt_default_value
      { $$ = DeclareSqlState(p, $1, $2, $3, $4, $5, $6, $7); }
  | KW_DECLARE KW_SQLSTATE KW_CHAR '(' T_INTEGER ')' opt_default_value
      { $$ = DeclareSqlState(p, $1, $2, $3, $4, $5, $6, $7); }
  | KW_DECLARE KW_SQLCODE integer_word opt_default_value  { $$ = DeclareSqlCode(p, $1, $2, $3, $4); }
  ;

integer_word:
    KW_INTEGER | KW_INT
  ;

statement_declaration:
    KW_DECLARE column_name_list KW_STATEMENT  { $$ = DeclareStatements(p, $1, $2, $3); }
  ;

cursor_declaration:
    KW_DECLARE ident KW_CURSOR opt_with_return KW_FOR query_expression
      { $$ = DeclareCursor(p, $1, {$2, $3, nullptr, nullptr, $5}, $4, $6); }
  | KW_DECLARE ident KW_CURSOR KW_WITH KW_HOLD opt_with_return KW_FOR query_expression
      { $$ = DeclareCursor(p, $1, {$2, $3, $4, $5, $7}, $6, $8); }
  ;

opt_with_return:
    KW_WITH KW_RETURN                  { $$ = MakeRuleSlots(p); }
  | KW_WITH KW_RETURN KW_TO KW_CALLER  { $$ = MakeRuleSlots(p); }
  | KW_WITH KW_RETURN KW_TO KW_CLIENT  { $$ = MakeRuleSlots(p); }
  | %empty
  ;

handler_declaration:
    handler_head handler_condition_list procedure_statement  { $$ = DeclareHandler(p, $1, $2, nullptr, $3); }
  | handler_head general_condition procedure_statement       { $$ = DeclareHandler(p, $1, nullptr, $2, $3); }
  ;

handler_head:
    KW_DECLARE KW_CONTINUE KW_HANDLER KW_FOR  { $$ = MakeRuleSlots(p); }
  | KW_DECLARE KW_EXIT KW_HANDLER KW_FOR      { $$ = MakeRuleSlots(p); }
  | KW_DECLARE KW_UNDO KW_HANDLER KW_FOR      { $$ = MakeRuleSlots(p); }
  ;

handler_condition_list:
    handler_condition                             { $$ = p.MakeList($1); }
  | handler_condition_list ',' handler_condition  { $$ = p.Append($1, $3, $2); }
  ;

handler_condition:
    sqlstate_value  { $$ = MakeRuleSlots(p); }
  | ident           { $$ = MakeSlots(p, $1); }
  ;

general_condition:
    KW_SQLEXCEPTION  { $$ = MakeRuleSlots(p); }
  | KW_SQLWARNING    { $$ = MakeRuleSlots(p); }
  | KW_NOT KW_FOUND  { $$ = MakeRuleSlots(p); }
  ;
