/* IF, loops and jumps. */

%nterm <Node> if_statement elsif_clause loop_statement loop_head forall_statement dynamic_statement bounds_clause
  jump_statement;
%nterm <List> opt_elsif_list;
%nterm <ClauseNode> opt_else;

if_statement:
    KW_IF plsql_expr KW_THEN statement_list opt_elsif_list opt_else KW_END KW_IF
      { $$ = CloseIf(p, MakeIf(p, $1, $2, $3, $4), $5, $6, $7, $8); }
  ;

opt_elsif_list:
    opt_elsif_list elsif_clause  { $$ = p.Append($1, p.Complete($2)); }
  | %empty
  ;

elsif_clause:
    KW_ELSIF plsql_expr KW_THEN statement_list  { $$ = MakeElsif(p, $1, $2, $3, $4); }
  ;

opt_else:
    KW_ELSE statement_list  { $$ = MakeClause(p, $2, $1); }
  | %empty
  ;

loop_statement:
    loop_head statement_list KW_END KW_LOOP  { $$ = CloseLoop(p, $1, $2, $3, $4); }
  ;

loop_head:
    KW_LOOP                                   { $$ = p.NewStatement<TLzPlsql_LoopStmt>($1); }
  | KW_WHILE plsql_expr KW_LOOP               { $$ = MakeWhileLoop(p, $1, $2, $3); }
  | KW_FOR loop_index KW_IN expr ".." expr KW_LOOP
      { $$ = MakeRangeLoop(p, plkRange, $2, $4, $6, {$1, $3, $5, $7}); }
  | KW_FOR loop_index KW_IN KW_REVERSE expr ".." expr KW_LOOP
      { $$ = MakeRangeLoop(p, plkReverseRange, $2, $5, $7, {$1, $3, $4, $6, $8}); }
  | KW_FOR loop_index KW_IN subquery KW_LOOP  { $$ = MakeQueryLoop(p, $2, $4, {$1, $3, $5}); }
  | KW_FOR loop_index KW_IN name KW_LOOP      { $$ = MakeCursorLoop(p, plkCursor, $2, $4, nullptr, {$1, $3, $5}); }
  | KW_FOR loop_index KW_IN routine_name '(' ')' KW_LOOP
      { $$ = MakeCursorLoop(p, plkCursorCall, $2, $4, nullptr, {$1, $3, $5, $6, $7}); }
  | KW_FOR loop_index KW_IN routine_name '(' expr_list ')' KW_LOOP
      { $$ = MakeCursorLoop(p, plkCursorCall, $2, $4, $6, {$1, $3, $5, $7, $8}); }
  ;

forall_statement:
    KW_FORALL ident KW_IN bounds_clause sql_statement      { $$ = MakeForall(p, $1, $2, $3, $4, $5); }
  | KW_FORALL ident KW_IN bounds_clause KW_SAVE KW_EXCEPTIONS sql_statement
      { $$ = MakeForall(p, $1, $2, $3, $4, $7, $5, $6); }
  | KW_FORALL ident KW_IN bounds_clause dynamic_statement  { $$ = MakeForall(p, $1, $2, $3, $4, MakeSql(p, $5)); }
  ;

dynamic_statement:
    execute_immediate_statement ';'  { $$ = Terminate($1, $2); }
  ;

bounds_clause:
    expr ".." expr          { $$ = MakeRange(p, $1, $2, $3); }
  | KW_INDICES KW_OF ident  { $$ = MakeBoundsOf(p, $1, nullptr, $2, $3); }
  | KW_VALUES KW_OF ident   { $$ = MakeBoundsOf(p, nullptr, $1, $2, $3); }
  | KW_INDICES KW_OF ident KW_BETWEEN expr KW_AND expr
      { $$ = AddBetween(MakeBoundsOf(p, $1, nullptr, $2, $3), $4, $5, $6, $7); }
  ;

jump_statement:
    KW_EXIT opt_end_label                     { $$ = MakeExit(p, $1, $2); }
  | KW_EXIT opt_end_label KW_WHEN plsql_expr  { $$ = MakeExit(p, $1, $2, $3, $4); }
  | KW_GOTO label_name                        { $$ = MakeGoto(p, $1, $2); }
  | KW_RAISE                                  { $$ = MakeRaise(p, $1, nullptr); }
  | KW_RAISE name                             { $$ = MakeRaise(p, $1, $2); }
  | KW_RETURN                                 { $$ = MakeReturn(p, $1, nullptr); }
  | KW_RETURN plsql_expr                      { $$ = MakeReturn(p, $1, $2); }
  ;
