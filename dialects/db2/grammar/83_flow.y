/* Branches, loops, jumps, cursors at work, and the statements without a body. */

%nterm <Node> if_stmt case_stmt case_when_clause for_stmt for_head while_stmt repeat_stmt loop_stmt iterate_stmt
  leave_stmt goto_stmt open_stmt fetch_stmt fetch_head close_stmt procedure_call_stmt set_stmt signal_stmt return_stmt
  misc_command_stmt;
%nterm <ClauseNode> opt_else_clause opt_signal_info;
%nterm <List> opt_elseif_list case_stmt_when_list;
%nterm <Token> signal_keyword;

if_stmt:
    KW_IF expr KW_THEN procedure_statement_list opt_elseif_list opt_else_clause KW_END KW_IF
      { $$ = MakeIf(p, $1, $2, $3, $4, $5, $6, $7, $8); }
  ;

opt_elseif_list:
    opt_elseif_list KW_ELSEIF expr KW_THEN procedure_statement_list
      { $$ = p.Append($1, MakeBranch<_TDb2ElseIf>(p, $2, $3, $4, $5)); }
  | %empty
  ;

opt_else_clause:
    KW_ELSE procedure_statement_list  { $$ = MakeSlotsWithList(p, $2, $1); }
  | %empty
  ;

case_stmt:
    KW_CASE opt_case_operand case_stmt_when_list opt_else_clause KW_END KW_CASE
      { $$ = MakeCaseStatement(p, $1, $2, $3, $4, $5, $6); }
  ;

case_stmt_when_list:
    case_when_clause                      { $$ = p.MakeList($1); }
  | case_stmt_when_list case_when_clause  { $$ = p.Append($1, $2); }
  ;

case_when_clause:
    KW_WHEN expr KW_THEN procedure_statement_list  { $$ = MakeBranch<_TDb2CaseStmtWhenClause>(p, $1, $2, $3, $4); }
  ;

for_stmt:
    opt_label for_head procedure_statement_list KW_END KW_FOR opt_end_label
      { $$ = AddLabels(CloseLoop($2, $3, $4, $5), $1, $6); }
  ;

for_head:
    KW_FOR ident KW_AS query_expression KW_DO  { $$ = MakeFor(p, $1, $2, $3, {}, $4, $5); }
  | KW_FOR ident KW_AS ident KW_CURSOR KW_FOR query_expression KW_DO
      { $$ = MakeFor(p, $1, $2, $3, {$4, $5, nullptr, nullptr, $6}, $7, $8); }
  | KW_FOR ident KW_AS ident KW_CURSOR KW_WITH KW_HOLD KW_FOR query_expression KW_DO
      { $$ = MakeFor(p, $1, $2, $3, {$4, $5, $6, $7, $8}, $9, $10); }
  ;

while_stmt:
    opt_label KW_WHILE expr KW_DO procedure_statement_list KW_END KW_WHILE opt_end_label
      { $$ = AddLabels(CloseLoop(MakeWhile(p, $2, $3, $4), $5, $6, $7), $1, $8); }
  ;

repeat_stmt:
    opt_label KW_REPEAT procedure_statement_list KW_UNTIL expr KW_END KW_REPEAT opt_end_label
      { $$ = AddLabels(CloseLoop(MakeRepeat(p, $2, $4, $5), $3, $6, $7), $1, $8); }
  ;

loop_stmt:
    opt_label KW_LOOP procedure_statement_list KW_END KW_LOOP opt_end_label
      { $$ = AddLabels(CloseLoop(MakeElement<_TDb2LoopStmt>(p, $2), $3, $4, $5), $1, $6); }
  ;

iterate_stmt:
    KW_ITERATE ident  { $$ = MakeJump<_TDb2IterateStmt>(p, $1, $2); }
  ;

leave_stmt:
    KW_LEAVE ident  { $$ = MakeJump<_TDb2LeaveStmt>(p, $1, $2); }
  ;

goto_stmt:
    KW_GOTO ident  { $$ = MakeJump<_TDb2GotoStmt>(p, $1, $2); }
  ;

open_stmt:
    KW_OPEN ident                               { $$ = MakeOpen(p, $1, $2); }
  | KW_OPEN ident KW_USING column_name_list     { $$ = MakeOpen(p, $1, $2, $3, $4); }
  | KW_OPEN ident KW_USING KW_DESCRIPTOR ident  { $$ = AddDescriptor(MakeOpen(p, $1, $2), $3, $4, $5); }
  ;

fetch_stmt:
    fetch_head KW_INTO column_name_list      { $$ = AddInto($1, $2, $3); }
  | fetch_head KW_USING KW_DESCRIPTOR ident  { $$ = AddDescriptor($1, $2, $3, $4); }
  ;

fetch_head:
    KW_FETCH ident          { $$ = MakeFetch(p, $1, nullptr, $2); }
  | KW_FETCH KW_FROM ident  { $$ = MakeFetch(p, $1, $2, $3); }
  ;

close_stmt:
    KW_CLOSE ident                     { $$ = MakeClose(p, $1, $2); }
  | KW_CLOSE ident KW_WITH KW_RELEASE  { $$ = MakeClose(p, $1, $2, $3, $4); }
  ;

procedure_call_stmt:
    KW_CALL object_name                    { $$ = MakeProcedureCall(p, $1, $2, nullptr); }
  | KW_CALL object_name '(' expr_list ')'  { $$ = MakeProcedureCall(p, $1, $2, Enclose($3, $4, $5)); }
  ;

set_stmt:
    KW_SET expr_list              { $$ = MakeSet(p, $1, $2); }
  | KW_SET KW_INTEGRITY KW_FOR    { $$ = MakeUnreadSet(p, $1, $2, $3); }
  | KW_SET KW_CURRENT KW_REFRESH  { $$ = MakeUnreadSet(p, $1, $2, $3); }
  ;

signal_stmt:
    signal_keyword KW_SQLSTATE T_STRING opt_signal_info              { $$ = MakeSignal(p, $1, $2, nullptr, $3, $4); }
  | signal_keyword KW_SQLSTATE KW_VALUE T_STRING opt_signal_info     { $$ = MakeSignal(p, $1, $2, $3, $4, $5); }
  | signal_keyword KW_SQLSTATE KW_VALUE KW_SQLSTATE opt_signal_info  { $$ = MakeSignal(p, $1, $2, $3, $4, $5); }
  | signal_keyword ident opt_signal_info  { $$ = MakeSignal(p, $1, nullptr, nullptr, $2, $3); }
  ;

signal_keyword:
    KW_SIGNAL | KW_RESIGNAL
  ;

opt_signal_info:
    KW_SET KW_MESSAGE_TEXT '=' expr  { $$ = MakeSlotsWith(p, $4, $1, $2, $3); }
  | %empty
  ;

return_stmt:
    KW_RETURN expr        { $$ = MakeReturn(p, $1, $2, nullptr); }
  | KW_RETURN query       { $$ = MakeReturn(p, $1, nullptr, $2); }
  | KW_RETURN with_query  { $$ = MakeReturn(p, $1, nullptr, $2); }
  ;

/* No rule reads the rest of these. */
misc_command_stmt:
    KW_REFRESH KW_TABLE  { $$ = MakeCommand(p, $1, $2); }
  | KW_CONNECT           { $$ = MakeCommand(p, $1); }
  | KW_TERMINATE         { $$ = MakeCommand(p, $1); }
  | KW_EXECUTE           { $$ = MakeCommand(p, $1); }
  | KW_PREPARE           { $$ = MakeCommand(p, $1); }
  ;
