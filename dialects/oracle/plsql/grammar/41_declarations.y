/* Declarations. A syntax error costs the one that it stands in: see TLzParserOraclePlsql::Recover. */

%nterm <Node> declaration data_declaration opt_initializer;
%nterm <List> declaration_list opt_declaration_list;
%nterm <ClauseNode> opt_not_null;

declaration_list:
    declaration                              { $$ = p.MakeList(p.Complete($1)); }
  | declaration_list declaration             { $$ = p.Append($1, p.Complete($2)); }
  | declaration_list KW_DECLARE declaration  { $$ = p.Append($1, p.Complete($3), $2); }
  ;

opt_declaration_list:
    declaration_list
  | %empty
  ;

declaration:
    data_declaration ';'    { $$ = Terminate($1, $2); }
  | cursor_declaration
  | cursor_declaration ';'  { $$ = Terminate($1, $2); }
  | subprogram_heading ';'  { $$ = Terminate($1, $2); }
  | subprogram ';'          { $$ = Terminate($1, $2); }
  | error                   { $$ = p.NewStatement<TLzPlsql_DummyStmt>(); }
  ;

/* What packages declare as well. */
data_declaration:
    type_declaration
  | variable_name type_spec opt_not_null opt_initializer
      { $$ = AddType(MakeVarDecl(p, vdVariable, $1), $2, $3, $4); }
  | variable_name KW_CONSTANT type_spec opt_not_null opt_initializer
      { $$ = AddType(MakeVarDecl(p, vdConstant, $1, {$2}), $3, $4, $5); }
  | variable_name KW_EXCEPTION           { $$ = MakeVarDecl(p, vdException, $1, {$2}); }
  | KW_SUBTYPE ref_target_name KW_IS type_spec opt_not_null
      { $$ = AddType(MakeVarDecl(p, vdSubtype, $2, {$1, $3}), $4, $5); }
  | KW_SUBTYPE ref_target_name KW_IS type_spec opt_not_null KW_RANGE bounds_clause
      { $$ = AddRange(AddType(MakeVarDecl(p, vdSubtype, $2, {$1, $3}), $4, $5), $6, $7); }
  | KW_PRAGMA KW_EXCEPTION_INIT '(' ident ',' expr ')'
      { $$ = AddType(MakeVarDecl(p, vdExceptionInit, $4, {$1, $2, $3, $5, $7}), nullptr, nullptr, $6); }
  | KW_PRAGMA KW_AUTONOMOUS_TRANSACTION  { $$ = MakePragma(p, nullptr, {$1, $2}); }
  ;

opt_not_null:
    KW_NOT KW_NULL  { $$ = p.MakeHolder($1, $2); }
  | %empty
  ;

opt_initializer:
    ":=" expr               { $$ = MakeInitializer(p, akAssign, $1, $2); }
  | ":=" KW_NEW plsql_expr  { $$ = MakeInitializer(p, akAssign, $1, p.MakeExpression(Expr_Other, $2, nullptr, $3)); }
  | KW_DEFAULT expr         { $$ = MakeInitializer(p, akDefault, $1, $2); }
  | %empty
  ;
