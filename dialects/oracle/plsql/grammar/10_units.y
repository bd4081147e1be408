/* A unit: what the splitter cuts out of a script. */

%nterm <Node> plsql_unit terminated_unit stored_unit opt_create_clause;

plsql_unit:
    terminated_unit  { p.Root = p.Complete($1); }
  | %empty
  ;

terminated_unit:
    stored_unit
  | stored_unit ';'                  { $$ = Terminate($1, $2); }
  | anonymous_block ';'              { $$ = Terminate($1, $2); }
  | execute_immediate_statement ';'  { $$ = Terminate($1, $2); }
  ;

stored_unit:
    opt_create_clause package            { $$ = AddCreate<TLzPlsql_Package>($1, $2); }
  | opt_create_clause stored_subprogram  { $$ = AddCreate<TLzPlsql_SubProgram>($1, $2); }
  | opt_create_clause stored_type        { $$ = AddCreate<TLzPlsql_TypeDefStmt>($1, $2); }
  | opt_create_clause trigger            { $$ = AddCreate<TLzPlsql_Trigger>($1, $2); }
  ;

opt_create_clause:
    KW_CREATE                   { $$ = MakeCreate(p, $1); }
  | KW_CREATE KW_OR KW_REPLACE  { $$ = MakeCreate(p, $1, $2, $3); }
  | %empty
  ;
