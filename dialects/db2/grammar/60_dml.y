/* INSERT, UPDATE, DELETE, MERGE and TRUNCATE. */

%nterm <Node> insert_stmt insert_target insert_source update_stmt delete_stmt dml_table_ref include_clause
  opt_include_clause set_clause merge_stmt merge_target merge_when_clause truncate_stmt;
%nterm <ClauseNode> typed_column merge_match_condition merge_action opt_else_ignore;
%nterm <List> include_column_list set_clause_list merge_when_list value_expr_list;

insert_stmt:
    KW_INSERT KW_INTO insert_target insert_source opt_isolation_clause
      { $$ = AddIncludeIsolation(MakeInsert(p, $1, $2, $3, $4, nullptr), nullptr, $5); }
  | KW_INSERT KW_INTO insert_target include_clause insert_source opt_isolation_clause
      { $$ = AddIncludeIsolation(MakeInsert(p, $1, $2, $3, $5, nullptr), $4, $6); }
  | KW_INSERT KW_INTO object_name parenthesized_query opt_isolation_clause
      { auto* insert = MakeInsert(p, $1, $2, MakeTarget(p, $3), MakeQuerySource(p, $4), nullptr);
        $$ = AddIncludeIsolation(insert, nullptr, $5); }
  ;

/* An INCLUDE behind a target is no alias. */
insert_target:
    object_name %prec T_TARGET                  { $$ = MakeTableRef(p, $1); }
  | object_name alias_clause                    { $$ = MakeTableRef(p, $1, $2); }
  | object_name '(' expr_list ')'               { $$ = AddColumns(MakeTableRef(p, $1), $2, $3, $4); }
  | object_name alias_clause '(' expr_list ')'  { $$ = AddParenList(MakeTableRef(p, $1, $2), Enclose($3, $4, $5)); }
  | parenthesized_query %prec T_TARGET          { $$ = MakeTableRef(p, $1); }
  | parenthesized_query alias_clause            { $$ = MakeTableRef(p, $1, $2); }
  ;

insert_source:
    select_query               { $$ = MakeQuerySource(p, $1); }
  | parenthesized_query        { $$ = MakeQuerySource(p, $1); }
  | with_query                 { $$ = MakeQuerySource(p, $1); }
  | KW_VALUES values_row_list  { $$ = MakeInsertSource(p, &TLzinsert_rest::RowList, $2, $1); }
  ;

update_stmt:
    KW_UPDATE dml_table_ref opt_include_clause KW_SET set_clause_list opt_where_clause opt_isolation_clause
      { $$ = AddIncludeIsolation(MakeUpdate(p, $1, p.MakeList($2), $4, $5, nullptr, $6, nullptr), $3, $7); }
  ;

delete_stmt:
    KW_DELETE KW_FROM dml_table_ref opt_include_clause opt_where_clause opt_isolation_clause
      { $$ = AddIncludeIsolation(MakeDelete(p, $1, $2, $3, nullptr, $5, nullptr), $4, $6); }
  | KW_DELETE KW_FROM dml_table_ref include_clause set_clause_list opt_where_clause opt_isolation_clause
      { $$ = AddIncludeIsolation(AddAssignments(MakeDelete(p, $1, $2, $3, nullptr, $6, nullptr), $5), $4, $7); }
  ;

dml_table_ref:
    object_name %prec T_TARGET                  { $$ = MakeTableRef(p, $1); }
  | object_name alias_clause                    { $$ = MakeTableRef(p, $1, $2); }
  | object_name '(' expr_list ')'               { $$ = AddParenList(MakeTableRef(p, $1), Enclose($2, $3, $4)); }
  | object_name alias_clause '(' expr_list ')'  { $$ = AddParenList(MakeTableRef(p, $1, $2), Enclose($3, $4, $5)); }
  | parenthesized_query %prec T_TARGET          { $$ = MakeTableRef(p, $1); }
  | parenthesized_query alias_clause            { $$ = MakeTableRef(p, $1, $2); }
  | KW_ONLY '(' object_name ')'                 { $$ = MakeWrappedTable(p, $1, $2, $3, $4); }
  ;

include_clause:
    KW_INCLUDE '(' include_column_list ')'  { $$ = MakeInclude(p, $3); }
  ;

opt_include_clause:
    include_clause
  | %empty
  ;

include_column_list:
    typed_column                          { $$ = p.MakeList($1); }
  | include_column_list ',' typed_column  { $$ = p.Append($1, $3, $2); }
  ;

typed_column:
    column_name datatype  { $$ = MakeSlotsWith(p, $2, $1); }
  ;

set_clause_list:
    set_clause                      { $$ = p.MakeList($1); }
  | set_clause_list ',' set_clause  { $$ = p.Append($1, $3, $2); }
  ;

set_clause:
    object_name '=' expr  { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | parenthesized_expr '=' '(' object_name ')'
      { $$ = p.MakeExpression(Expr_Assign, $2, $1, p.MakeParenthesis($3, $4, $5)); }
  | '(' row_expr_list ')' '=' '(' row_expr_list ')'
      { $$ = p.MakeExpression(Expr_Assign, $4, p.MakeParenthesis($1, $2, $3), p.MakeParenthesis($5, $6, $7)); }
  | parenthesized_expr '=' parenthesized_query
      { $$ = p.MakeExpression(Expr_Comparison, $2, $1, MakeSubquery(p, $3)); }
  | '(' row_expr_list ')' '=' parenthesized_query
      { $$ = p.MakeExpression(Expr_Comparison, $4, p.MakeParenthesis($1, $2, $3), MakeSubquery(p, $5)); }
  ;

merge_stmt:
    KW_MERGE KW_INTO merge_target KW_USING table_ref KW_ON expr merge_when_list opt_else_ignore
      { $$ = AddWhens(MakeMerge(p, $1, $2, $3, $4, $5, $6, $7), $8, $9); }
  ;

merge_target:
    object_name opt_alias          { $$ = MakeTableRef(p, $1, $2); }
  | parenthesized_query opt_alias  { $$ = MakeTableRef(p, $1, $2); }
  ;

merge_when_list:
    merge_when_clause                  { $$ = p.MakeList($1); }
  | merge_when_list merge_when_clause  { $$ = p.Append($1, $2); }
  ;

merge_when_clause:
    KW_WHEN merge_match_condition KW_THEN merge_action  { $$ = MakeMergeWhen(p, $1, $2, $3, $4); }
  | KW_WHEN merge_match_condition KW_THEN signal_stmt   { $$ = MakeMergeWhen(p, $1, $2, $3, $4); }
  ;

merge_match_condition:
    KW_MATCHED                     { $$ = MakeSlots(p, $1); }
  | KW_NOT KW_MATCHED              { $$ = MakeSlots(p, $1, $2); }
  | KW_MATCHED KW_AND expr         { $$ = MakeSlotsWith(p, $3, $1, $2); }
  | KW_NOT KW_MATCHED KW_AND expr  { $$ = MakeSlotsWith(p, $4, $1, $2, $3); }
  ;

merge_action:
    KW_UPDATE KW_SET set_clause_list  { $$ = AsMergeAction(MakeSlots(p, $1, $2), $3); }
  | KW_INSERT '(' value_expr_list ')' KW_VALUES '(' value_expr_list ')'
      { $$ = AsMergeAction(MakeSlots(p, $1, $2, $4, $5, $6, $8), $3, $7); }
  | KW_DELETE                         { $$ = AsMergeAction(MakeSlots(p, $1)); }
  ;

value_expr_list:
    value_expr                      { $$ = p.MakeList($1); }
  | value_expr_list ',' value_expr  { $$ = p.Append($1, $3, $2); }
  ;

opt_else_ignore:
    KW_ELSE KW_IGNORE  { $$ = MakeSlots(p, $1, $2); }
  | %empty
  ;

truncate_stmt:
    KW_TRUNCATE KW_TABLE object_name               { $$ = MakeTruncate(p, $1, $2, $3); }
  | KW_TRUNCATE KW_TABLE object_name KW_IMMEDIATE  { $$ = MakeTruncate(p, $1, $2, $3, $4); }
  ;
