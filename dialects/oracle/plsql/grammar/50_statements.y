/* Statements. A syntax error costs the one that it stands in: see TLzParserOraclePlsql::Recover. */

%nterm <Node> statement statement_after_label simple_statement operand_statement execute_immediate_statement
  bind_argument;
%nterm <List> statement_list bind_argument_list;
%nterm <ClauseNode> opt_into_clause into_clause opt_using_clause opt_returning_into;

statement_list:
    statement                 { $$ = p.MakeList(p.Complete($1)); }
  | statement_list statement  { $$ = p.Append($1, p.Complete($2)); }
  ;

statement:
    statement_after_label
  | label statement_after_label      { $$ = AddLabel($1, $2); }
  | anonymous_block ';'              { $$ = Terminate($1, $2); }
  | open_for_string_statement ';'    { $$ = Terminate($1, $2); }
  | execute_immediate_statement ';'  { $$ = Terminate($1, $2); }
  | forall_statement
  | error                            { $$ = p.NewStatement<TLzPlsql_DummyStmt>(); }
  ;

/* Embedded SQL has its ";" already. */
statement_after_label:
    simple_statement ';'                   { $$ = Terminate($1, $2); }
  | sql_statement
  | KW_OPEN ident KW_FOR select_statement  { $$ = MakeOpenFor(p, $1, $2, $3, $4, nullptr); }
  ;

simple_statement:
    if_statement
  | jump_statement
  | cursor_statement
  | operand_statement                  { $$ = MakeCallStatement(p, $1); }
  | operand_statement ":=" plsql_expr  { $$ = MakeAssignment(p, $1, $2, $3); }
  | loop_statement opt_end_label       { $$ = AddEndLabel($1, $2); }
  | case_expr KW_CASE opt_end_label    { $$ = AddEndLabel(MakeCaseStatement(p, $1, $2), $3); }
  | KW_PIPE KW_ROW '(' expr ')'        { $$ = MakePipeRow(p, $1, $2, $3, $4, $5); }
  ;

/* What is called, or assigned to. */
operand_statement:
    atom
  | object_access
  | function_call  { $$ = p.MakeExpression(Expr_FuncCall, nullptr, $1); }
  ;

/* --- Dynamic SQL --- */

execute_immediate_statement:
    KW_EXECUTE KW_IMMEDIATE plsql_expr opt_into_clause opt_using_clause opt_returning_into
      { $$ = MakeExecuteImmediate(p, $1, $2, $3, $4, $5, $6); }
  ;

into_clause:
    KW_INTO expr_list                     { $$ = MakeInto(p, nullptr, nullptr, $1, $2); }
  | KW_BULK KW_COLLECT KW_INTO expr_list  { $$ = MakeInto(p, $1, $2, $3, $4); }
  ;

opt_into_clause:
    into_clause
  | %empty
  ;

opt_using_clause:
    KW_USING bind_argument_list  { $$ = MakeClause(p, $2, $1); }
  | %empty
  ;

bind_argument_list:
    bind_argument                         { $$ = p.MakeList($1); }
  | bind_argument_list ',' bind_argument  { $$ = p.Append($1, $3, $2); }
  ;

bind_argument:
    expr               { $$ = MakeBindArgument(p, nullptr, nullptr, $1); }
  | KW_IN expr         { $$ = MakeBindArgument(p, $1, nullptr, $2); }
  | KW_OUT expr        { $$ = MakeBindArgument(p, nullptr, $1, $2); }
  | KW_IN KW_OUT expr  { $$ = MakeBindArgument(p, $1, $2, $3); }
  ;

opt_returning_into:
    KW_RETURN KW_INTO name_list     { $$ = WithKind(rwReturn, MakeClause(p, $3, $1, $2)); }
  | KW_RETURNING KW_INTO name_list  { $$ = WithKind(rwReturning, MakeClause(p, $3, $1, $2)); }
  | %empty
  ;
