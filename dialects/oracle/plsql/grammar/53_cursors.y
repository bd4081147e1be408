/* Cursors. */

%nterm <Token> opt_in opt_out limit_value;
%nterm <Node> cursor_declaration cursor_heading cursor_specification cursor_query cursor_parameter cursor_statement
  open_for_string_statement;
%nterm <List> cursor_parameter_list;
%nterm <ClauseNode> opt_cursor_parameters;

cursor_declaration:
    cursor_heading KW_IS cursor_query        { $$ = AddCursorQuery($1, $2, $3); }
  | cursor_specification KW_IS cursor_query  { $$ = AddCursorQuery($1, $2, $3); }
  | KW_TYPE type_name KW_IS KW_REF KW_CURSOR ';'
      { $$ = Terminate(MakeRefCursor(p, $1, $2, $3, $4, $5), $6); }
  | KW_TYPE type_name KW_IS KW_REF KW_CURSOR KW_RETURN return_type ';'
      { $$ = Terminate(AddCursorType(MakeRefCursor(p, $1, $2, $3, $4, $5), $6, $7), $8); }
  ;

cursor_heading:
    KW_CURSOR ident opt_cursor_parameters  { $$ = MakeCursor(p, $1, $2, $3); }
  ;

cursor_specification:
    cursor_heading KW_RETURN return_type  { $$ = AddCursorType($1, $2, $3); }
  ;

cursor_query:
    select_statement
  | subquery
  ;

opt_cursor_parameters:
    '(' cursor_parameter_list ')'  { $$ = MakeClause(p, $2, $1, $3); }
  | %empty
  ;

cursor_parameter_list:
    cursor_parameter                            { $$ = p.MakeList($1); }
  | cursor_parameter_list ',' cursor_parameter  { $$ = p.Append($1, $3, $2); }
  ;

cursor_parameter:
    parameter_name opt_in type_spec opt_initializer  { $$ = MakeCursorParameter(p, $1, $2, $3, $4); }
  ;

opt_in:
    KW_IN
  | %empty
  ;

opt_out:
    KW_OUT
  | %empty
  ;

cursor_statement:
    KW_OPEN name                    { $$ = MakeOpen(p, $1, $2); }
  | KW_OPEN name '(' expr_list ')'  { $$ = MakeOpen(p, $1, $2, $3, $4, $5); }
  | KW_FETCH name KW_INTO expr_list
      { $$ = MakeFetch(p, $1, $2, MakeInto(p, nullptr, nullptr, $3, $4)); }
  | KW_FETCH name KW_BULK KW_COLLECT KW_INTO expr_list
      { $$ = MakeFetch(p, $1, $2, MakeInto(p, $3, $4, $5, $6)); }
  | KW_FETCH name KW_BULK KW_COLLECT KW_INTO expr_list KW_LIMIT limit_value
      { $$ = MakeFetch(p, $1, $2, MakeInto(p, $3, $4, $5, $6), $7, $8); }
  | KW_CLOSE name                   { $$ = MakeClose(p, $1, $2); }
  ;

limit_value:
    ident
  | INT_LIT
  ;

open_for_string_statement:
    KW_OPEN ident KW_FOR plsql_expr  { $$ = MakeOpenFor(p, $1, $2, $3, nullptr, $4); }
  | KW_OPEN ident KW_FOR plsql_expr KW_USING opt_in opt_out expr_list
      { $$ = AddUsing(MakeOpenFor(p, $1, $2, $3, nullptr, $4), $5, $6, $7, $8); }
  ;
