/* A unit: what the splitter cuts out of a script. */

%nterm <Node> plsql_unit terminated_unit stored_unit opt_create_clause;
%nterm <List> replacement;

plsql_unit:
    terminated_unit  { p.Root = p.Complete($1); }
  | replacement      { p.Root = MakeSection(p, $1); }
  | %empty
  ;

/* The text that a caller has set for a statement inside a unit. It always ends in ";". */
replacement:
    AT_STATEMENT statement_list             { $$ = $2; }
  | AT_ELSIF opt_elsif_list                 { $$ = $2; }
  | AT_DECLARATION declaration_list         { $$ = $2; }
  | AT_PACKAGE package_spec_item_list       { $$ = $2; }
  | AT_PACKAGE_BODY opt_package_body_items  { $$ = $2; }
  | AT_TYPE method_heading ';'              { $$ = p.MakeList($2); }
  | AT_TYPE_BODY type_body_item_list        { $$ = $2; }
  | AT_TRIGGER anonymous_block ';'          { $$ = p.MakeList($2); }
  | AT_UNIT terminated_unit                 { $$ = p.MakeList(p.Complete($2)); }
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
