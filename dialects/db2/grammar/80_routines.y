/* CREATE PROCEDURE and CREATE FUNCTION: parameters, RETURNS, options. */

%nterm <Node> create_procedure_stmt create_function_stmt opt_function_body routine_param function_returns
  procedure_option function_option predicate_spec predicate_operand data_filter opt_data_filter index_exploitation
  opt_index_exploitation exploitation_rule;
%nterm <ClauseNode> returns_column;
%nterm <List> opt_routine_param_list routine_param_list returns_column_list procedure_option_list function_option_list
  source_type_list exploitation_rule_list;
%nterm <Token> param_mode opt_exact;

create_procedure_stmt:
    KW_CREATE KW_PROCEDURE object_name '(' opt_routine_param_list ')' procedure_option_list
      { $$ = MakeProcedure(p, {$1, $2, $3, $4, $5, $6}, $7, nullptr); }
  | KW_CREATE KW_PROCEDURE object_name '(' opt_routine_param_list ')' procedure_option_list compound_statement
      { $$ = MakeProcedure(p, {$1, $2, $3, $4, $5, $6}, $7, $8); }
  | KW_CREATE KW_PROCEDURE object_name '(' opt_routine_param_list ')' compound_statement
      { $$ = MakeProcedure(p, {$1, $2, $3, $4, $5, $6}, nullptr, $7); }
  ;

create_function_stmt:
    KW_CREATE KW_FUNCTION object_name '(' opt_routine_param_list ')' function_returns function_option_list
    opt_function_body
      { $$ = MakeFunction(p, {$1, $2, $3, $4, $5, $6}, $7, $8, $9); }
  ;

opt_function_body:
    return_stmt
  | dynamic_compound_stmt
  | %empty
  ;

opt_routine_param_list:
    routine_param_list
  | %empty
  ;

routine_param_list:
    routine_param                         { $$ = p.MakeList($1); }
  | routine_param_list ',' routine_param  { $$ = p.Append($1, $3, $2); }
  ;

routine_param:
    ident datatype                   { $$ = MakeParameter(p, nullptr, $1, $2); }
  | param_mode ident datatype        { $$ = MakeParameter(p, $1, $2, $3); }
  | ident datatype KW_AS KW_LOCATOR  { $$ = MakeParameter(p, nullptr, $1, $2, $3, $4); }
  | datatype                         { $$ = MakeParameter(p, nullptr, nullptr, $1); }
  | datatype KW_AS KW_LOCATOR        { $$ = MakeParameter(p, nullptr, nullptr, $1, $2, $3); }
  ;

param_mode:
    KW_IN | KW_OUT | KW_INOUT
  ;

function_returns:
    KW_RETURNS datatype                                            { $$ = MakeReturns(p, $1, $2); }
  | KW_RETURNS datatype KW_AS KW_LOCATOR                           { $$ = MakeReturns(p, $1, $2, $3, $4); }
  | KW_RETURNS datatype KW_AS KW_TEMPLATE                          { $$ = MakeReturns(p, $1, $2, $3, $4); }
  | KW_RETURNS datatype KW_CAST KW_FROM datatype                   { $$ = AddCast(MakeReturns(p, $1, $2), $3, $4, $5); }
  | KW_RETURNS datatype KW_CAST KW_FROM datatype KW_AS KW_LOCATOR
      { $$ = AddCast(MakeReturns(p, $1, $2, $6, $7), $3, $4, $5); }
  | KW_RETURNS KW_ROW '(' returns_column_list ')'    { $$ = MakeReturnsColumns(p, $1, $2, Enclose($3, $4, $5)); }
  | KW_RETURNS KW_TABLE '(' returns_column_list ')'  { $$ = MakeReturnsColumns(p, $1, $2, Enclose($3, $4, $5)); }
  ;

returns_column_list:
    returns_column                          { $$ = p.MakeList($1); }
  | returns_column_list ',' returns_column  { $$ = p.Append($1, $3, $2); }
  ;

returns_column:
    typed_column
  | typed_column KW_AS KW_LOCATOR  { ($$ = Extend($1))->SetTokens($1->Token1, $2, $3); }
  ;

procedure_option_list:
    procedure_option                        { $$ = p.MakeList($1); }
  | procedure_option_list procedure_option  { $$ = p.Append($1, $2); }
  ;

function_option_list:
    function_option                       { $$ = p.MakeList($1); }
  | function_option_list function_option  { $$ = p.Append($1, $2); }
  ;

procedure_option:
    KW_SPECIFIC ident                        { $$ = MakeOption(p, roSpecific); }
  | result_sets_option                       { $$ = MakeOption(p, roResultSets); }
  | sql_data_access_option                   { $$ = MakeOption(p, roSqlDataAccess); }
  | KW_DETERMINISTIC                         { $$ = MakeOption(p, roDeterministic); }
  | KW_NOT KW_DETERMINISTIC                  { $$ = MakeOption(p, roDeterministic); }
  | null_input_option                        { $$ = MakeOption(p, roNullInput); }
  | new_or_old KW_SAVEPOINT KW_LEVEL         { $$ = MakeOption(p, roSavepointLevel); }
  | KW_LANGUAGE ident                        { $$ = MakeOption(p, roLanguage); AsKeyword($2); }
  | external_option                          { $$ = MakeOption(p, roExternal); }
  | fenced_option                            { $$ = MakeOption(p, roFenced); }
  | KW_EXTERNAL KW_ACTION                    { $$ = MakeOption(p, roExternalAction); }
  | KW_NO KW_EXTERNAL KW_ACTION              { $$ = MakeOption(p, roExternalAction); }
  | KW_INHERIT KW_SPECIAL KW_REGISTERS       { $$ = MakeOption(p, roSpecialRegisters); }
  | KW_PARAMETER KW_STYLE parameter_style    { $$ = MakeOption(p, roParameterStyle); }
  | KW_PARAMETER KW_CCSID character_set      { $$ = MakeOption(p, roParameterCcsid); }
  | KW_PROGRAM KW_TYPE program_type          { $$ = MakeOption(p, roProgramType); }
  | KW_DBINFO                                { $$ = MakeOption(p, roDbInfo); }
  | KW_NO KW_DBINFO                          { $$ = MakeOption(p, roDbInfo); }
  | KW_STATIC KW_DISPATCH                    { $$ = MakeOption(p, roStaticDispatch); }
  | inherit_isolation_option                 { $$ = MakeOption(p, roIsolationLevel); }
  | KW_EXECUTION KW_CONTROL KW_SAFE          { $$ = MakeOption(p, roExecutionControl); }
  | KW_VARIANT                               { $$ = MakeOption(p, roVariant); }
  | KW_NOT KW_VARIANT                        { $$ = MakeOption(p, roVariant); }
  | KW_NULL KW_CALL                          { $$ = MakeOption(p, roVariant); }
  | predicate_spec                           { $$ = MakeOptionOver(p, $1); }
  ;

function_option:
    procedure_option
  | scratchpad_option                                { $$ = MakeOption(p, roScratchpad); }
  | KW_FINAL KW_CALL                                 { $$ = MakeOption(p, roFinalCall); }
  | KW_NO KW_FINAL KW_CALL                           { $$ = MakeOption(p, roFinalCall); }
  | KW_ALLOW KW_PARALLEL                             { $$ = MakeOption(p, roParallel); }
  | KW_DISALLOW KW_PARALLEL                          { $$ = MakeOption(p, roParallel); }
  | KW_TRANSFORM KW_GROUP ident                      { $$ = MakeOption(p, roTransformGroup); }
  | KW_CARDINALITY T_INTEGER                         { $$ = MakeOption(p, roCardinality); }
  | KW_SOURCE KW_SPECIFIC ident                      { $$ = MakeOption(p, roSource); }
  | KW_SOURCE object_name                            { $$ = MakeSource(p, $1, $2); }
  | KW_SOURCE object_name '(' ')'                    { $$ = MakeSource(p, $1, $2, $3, nullptr, $4); }
  | KW_SOURCE object_name '(' source_type_list ')'   { $$ = MakeSource(p, $1, $2, $3, $4, $5); }
  | KW_AS KW_TEMPLATE                                { $$ = MakeOption(p, roTemplate); }
  ;

new_or_old:       KW_NEW | KW_OLD ;
character_set:    KW_ASCII | KW_UNICODE ;
program_type:     KW_SUB | KW_MAIN ;
parameter_style:  KW_DB2GENERAL | KW_DB2SQL | KW_GENERAL | KW_GENERAL KW_WITH KW_NULLS | KW_JAVA | KW_SQL ;

result_sets_option:
    KW_RESULT KW_SETS T_INTEGER
  | KW_DYNAMIC KW_RESULT KW_SETS T_INTEGER
  ;

sql_data_access_option:
    KW_NO KW_SQL
  | KW_CONTAINS KW_SQL
  | KW_READS KW_SQL KW_DATA
  | KW_MODIFIES KW_SQL KW_DATA
  ;

null_input_option:
    KW_CALLED KW_ON KW_NULL KW_INPUT
  | KW_RETURNS KW_NULL KW_ON KW_NULL KW_INPUT
  ;

external_option:
    KW_EXTERNAL
  | KW_EXTERNAL KW_NAME ident
  | KW_EXTERNAL KW_NAME T_STRING
  ;

fenced_option:
    KW_FENCED
  | KW_FENCED KW_THREADSAFE
  | KW_FENCED T_NOT_BEFORE_ATTRIBUTE KW_THREADSAFE
  | KW_NOT KW_FENCED
  | KW_NOT KW_FENCED KW_THREADSAFE
  ;

inherit_isolation_option:
    KW_INHERIT KW_ISOLATION KW_LEVEL KW_WITH KW_LOCK KW_REQUEST
  | KW_INHERIT KW_ISOLATION KW_LEVEL KW_WITHOUT KW_LOCK KW_REQUEST
  ;

scratchpad_option:
    KW_SCRATCHPAD
  | KW_SCRATCHPAD T_INTEGER
  | KW_NO KW_SCRATCHPAD
  ;

source_type_list:
    datatype                       { $$ = p.MakeList($1); }
  | source_type_list ',' datatype  { $$ = p.Append($1, $3, $2); }
  ;

predicate_spec:
    KW_PREDICATES '(' KW_WHEN comparison_operator predicate_operand data_filter opt_index_exploitation ')'
      { $$ = MakePredicates($1, $2, $3, $4, $5, $6, $7, $8); }
  | KW_PREDICATES '(' KW_WHEN comparison_operator predicate_operand index_exploitation opt_data_filter ')'
      { $$ = MakePredicates($1, $2, $3, $4, $5, $6, $7, $8); }
  ;

/* The PREDICATES clause, with nothing but this in it yet. */
predicate_operand:
    constant                   { $$ = MakePredicateOperand(p, $1); }
  | KW_EXPRESSION KW_AS ident  { $$ = MakePredicateOperand(p, nullptr, $1, $2, $3); }
  ;

data_filter:
    KW_FILTER KW_USING function_call  { $$ = MakeDataFilter(p, $1, $2, $3); }
  | KW_FILTER KW_USING case_expr      { $$ = MakeDataFilter(p, $1, $2, $3); }
  ;

opt_data_filter:
    data_filter
  | %empty
  ;

index_exploitation:
    KW_SEARCH KW_BY opt_exact KW_INDEX KW_EXTENSION ident exploitation_rule_list
      { $$ = MakeIndexExploitation(p, {$1, $2, $4, $5}, $3, $6, $7); }
  ;

opt_index_exploitation:
    index_exploitation
  | %empty
  ;

opt_exact:
    KW_EXACT
  | %empty
  ;

exploitation_rule_list:
    exploitation_rule                         { $$ = p.MakeList($1); }
  | exploitation_rule_list exploitation_rule  { $$ = p.Append($1, $2); }
  ;

exploitation_rule:
    KW_WHEN KW_KEY '(' ident ')' KW_USE ident '(' column_name_list ')'
      { $$ = MakeExploitationRule(p, {$1, $2, $3}, $4, $5, $6, $7, Enclose($8, $9, $10)); }
  ;
