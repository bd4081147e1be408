/* Statements, CALL, SCOPE, CREATE MEMBER and CREATE SUBCUBE. */

mdx_input:
    statement      { p.Root = $1; }
  | statement ';'  { p.Root = $1; }
  ;

statement:
    select_statement
  | create_member
  | create_subcube
  | drillthrough_statement
  | scope_statement
  | create_session_cube
  | procedure_call
  | expression
  ;

procedure_call:
    KW_CALL qualified_name on_clause_opt                          { $$ = p.Make<_TMdxCallNode>(); }
  | KW_CALL qualified_name '(' expression_list ')' on_clause_opt  { $$ = p.Make<_TMdxCallNode>(); }
  ;

on_clause_opt:
    KW_ON range_expression
  | %empty
  ;

scope_statement:
    KW_SCOPE '(' expression_list ')' ';' scope_body KW_END KW_SCOPE  { $$ = MakeScope(p, $1, $3, $5, $6, $7); }
  ;

scope_body:
    scope_item             { $$ = p.MakeList($1); }
  | scope_body scope_item  { $$ = p.Append($1, $2); }
  ;

scope_item:
    range_expression ';'  { $$ = Widen(nullptr, $1, $2); }
  | scope_statement ';'   { $$ = Widen(nullptr, $1, $2); }
  | select_statement ';'  { $$ = Widen(nullptr, $1, $2); }
  ;

create_member:
    KW_CREATE member_scope_opt member_definition  { $$ = MakeCreateMember(p, $3); }
  ;

member_scope_opt:
    KW_SESSION
  | KW_HIDDEN
  | KW_CALCULATED
  | %empty
  ;

create_subcube:
    KW_CREATE KW_SUBCUBE cube_name KW_AS select_statement  { $$ = MakeSubcube(p, $1, $4, $5); }
  | KW_CREATE KW_SUBCUBE cube_name KW_AS KW_NON KW_VISUAL '(' select_statement ')'
      { $$ = MakeSubcube(p, $1, $4, $8); }
  ;
