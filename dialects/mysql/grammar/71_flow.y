/* Branches, loops and cursors. */

if_statement:
    KW_IF expr KW_THEN block_statement_list elseif_list_opt else_block_opt KW_END KW_IF
      { $$ = CloseChoice(MakeIf(p, $1, $2, $3, $4, $5), $6, $7, $8); }
  ;

elseif_list_opt:
    elseif_list
  | %empty
  ;

elseif_list:
    elseif_clause              { $$ = p.MakeList($1); }
  | elseif_list elseif_clause  { $$ = p.Append($1, $2); }
  ;

elseif_clause:
    KW_ELSEIF expr KW_THEN block_statement_list  { $$ = MakeElseIf(p, $1, $2, $3, $4); }
  ;

else_block_opt:
    KW_ELSE block_statement_list  { $$ = MakeSlotsWithList(p, $2, $1); }
  | %empty
  ;

case_statement:
    KW_CASE case_operand_opt case_stmt_when_list else_block_opt KW_END KW_CASE
      { $$ = CloseChoice(MakeCaseStatement(p, $1, $2, $3), $4, $5, $6); }
  ;

case_stmt_when_list:
    case_stmt_when                      { $$ = p.MakeList($1); }
  | case_stmt_when_list case_stmt_when  { $$ = p.Append($1, $2); }
  ;

case_stmt_when:
    KW_WHEN expr KW_THEN block_statement_list  { $$ = MakeCaseBranch(p, $1, $2, $3, $4); }
  ;

loop_statement:
    loop
  | T_LABEL loop        { $$ = AddLabels(As<_TMySQLLoop>($2), $1); }
  | T_LABEL loop ident  { $$ = AddLabels(As<_TMySQLLoop>($2), $1, $3); }
  ;

loop:
    KW_LOOP block_statement_list KW_END KW_LOOP                    { $$ = CloseLoop(MakeLoop(p, $1), $2, $3, $4); }
  | KW_WHILE expr KW_DO block_statement_list KW_END KW_WHILE
      { $$ = CloseLoop(MakeWhile(p, $1, $2, $3), $4, $5, $6); }
  | KW_REPEAT block_statement_list KW_UNTIL expr KW_END KW_REPEAT
      { $$ = CloseLoop(MakeRepeat(p, $1, $3, $4), $2, $5, $6); }
  ;

fetch_statement:
    KW_FETCH ident KW_INTO name_list                  { $$ = MakeFetch(p, $1, nullptr, nullptr, $2, $3, $4); }
  | KW_FETCH KW_FROM ident KW_INTO name_list          { $$ = MakeFetch(p, $1, nullptr, $2, $3, $4, $5); }
  | KW_FETCH KW_NEXT KW_FROM ident KW_INTO name_list  { $$ = MakeFetch(p, $1, $2, $3, $4, $5, $6); }
  ;

cursor_or_jump_statement:
    KW_OPEN ident     { $$ = MakeCursorOrJump(p, $1, $2); }
  | KW_CLOSE ident    { $$ = MakeCursorOrJump(p, $1, $2); }
  | KW_ITERATE ident  { $$ = MakeCursorOrJump(p, $1, $2); }
  | KW_LEAVE ident    { $$ = MakeCursorOrJump(p, $1, $2); }
  ;
