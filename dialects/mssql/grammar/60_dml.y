/* INSERT, UPDATE, DELETE and MERGE. */

insert_stmt:
    KW_INSERT top_clause_opt into_opt insert_target output_clause_opt insert_source returning_clause_opt
      { $$ = AddTopOutputOption(MakeInsert(p, $1, $3, $4, $6, $7), $2, $5); }
  | KW_INSERT top_clause_opt into_opt query_target insert_source returning_clause_opt
      { $$ = AddTopOutputOption(MakeInsert(p, $1, $3, $4, $5, $6), $2, nullptr); }
  ;

query_target:
    paren_query                     { $$ = MakeTableRef(p, $1); }
  | paren_query table_alias_clause  { $$ = MakeTableRef(p, $1, $2); }
  ;

/* A "(" behind the target always opens its columns. */
insert_target:
    dml_target_object
  | dml_target_object '(' ')'           { $$ = AddColumns($1, $2, p.MakeList(), $3); }
  | dml_target_object '(' arg_list ')'  { $$ = AddColumns($1, $2, $3, $4); }
  | dml_target_object KW_WITH '(' table_hint_list ')'
      { $$ = AddHints($1, $2, $3, $4, $5); }
  | dml_target_object KW_WITH '(' table_hint_list ')' '(' ')'
      { $$ = AddColumns(AddHints($1, $2, $3, $4, $5), $6, p.MakeList(), $7); }
  | dml_target_object KW_WITH '(' table_hint_list ')' '(' arg_list ')'
      { $$ = AddColumns(AddHints($1, $2, $3, $4, $5), $6, $7, $8); }
  | rowset_target
  ;

rowset_target:
    rowset %prec NO_ALIAS      { $$ = MakeTableRef(p, $1); }
  | rowset table_alias_clause  { $$ = MakeTableRef(p, $1, $2); }
  ;

rowset:
    fulltext_table
  | openrowset_table
  | openxml_table
  ;

insert_source:
    KW_VALUES values_row_list  { $$ = MakeInsertSource(p, &TLzinsert_rest::RowList, $2, $1); }
  | query_expr                 { $$ = MakeInsertSource(p, &TLzinsert_rest::SubQueryNode, $1); }
  | KW_DEFAULT KW_VALUES       { $$ = MakeInsertSource(p, &TLzinsert_rest::DefaultValues, true, $1, $2); }
  | execute_stmt               { $$ = MakeInsertSource(p, &TLzinsert_rest::ExecNode, Wrap(p, $1)); }
  | execute_as_stmt            { $$ = MakeInsertSource(p, &TLzinsert_rest::ExecNode, Wrap(p, $1)); }
  ;

output_clause_opt:
    KW_OUTPUT output_item_list  { $$ = AddOutput(p.Make<TMssqlOutputClause>(), $1, $2); }
  | output_into_clause
  | output_into_clause KW_OUTPUT output_item_list
      { $$ = AddOutput($1, $2, $3); }
  | %empty
  ;

output_into_clause:
    KW_OUTPUT output_item_list KW_INTO qualified_object_name
      { $$ = MakeOutputInto(p, $1, $2, $3, $4); }
  | KW_OUTPUT output_item_list KW_INTO qualified_object_name '(' object_name_list ')'
      { $$ = MakeOutputInto(p, $1, $2, $3, $4, $5, $6, $7); }
  ;

output_item_list:
    output_item                       { $$ = p.MakeList($1); }
  | output_item_list ',' output_item  { $$ = p.Append($1, $3, $2); }
  ;

output_item:
    arith_expr                     { $$ = MakeOutputItem(p, $1, nullptr); }
  | arith_expr table_alias_clause  { $$ = MakeOutputItem(p, $1, $2); }
  ;

returning_clause_opt:
    KW_RETURNING expr_list KW_INTO arg_list
      { $$ = MakeReturning(p, $1, $2, nullptr, nullptr, $3, $4); }
  | KW_RETURNING expr_list KW_BULK KW_COLLECT KW_INTO arg_list
      { $$ = MakeReturning(p, $1, $2, $3, $4, $5, $6); }
  | %empty
  ;

sorted_column_list:
    sorted_column  { $$ = p.MakeList($1); }
  | sorted_column_list ',' sorted_column
      { $$ = p.Append($1, $3, $2); }
  ;

sorted_column:
    object_name
  | object_name KW_ASC   { $$ = AddDirection($1, $2); }
  | object_name KW_DESC  { $$ = AddDirection($1, $2); }
  ;

column_ref_list:
    object_name                      { $$ = p.MakeList($1); }
  | column_ref_list ',' object_name  { $$ = p.Append($1, $3, $2); }
  ;

paren_column_ref_list:
    '(' column_ref_list ')'  { $$ = Enclose($1, $2, $3); }
  ;

paren_column_ref_list_opt:
    paren_column_ref_list
  | %empty
  ;

update_stmt:
    KW_UPDATE top_clause_opt table_ref_list KW_SET set_clause_list output_clause_opt from_clause_opt where_clause_opt
    returning_clause_opt option_clause_opt
      { $$ = AddTopOutputOption(MakeUpdate(p, $1, $3, $4, $5, $7, $8, $9), $2, $6, $10); }
  ;

delete_stmt:
    KW_DELETE top_clause_opt KW_FROM table_source output_clause_opt from_clause_opt where_clause_opt
    returning_clause_opt option_clause_opt
      { $$ = AddTopOutputOption(MakeDelete(p, $1, $3, $4, $6, $7, $8), $2, $5, $9); }
  | KW_DELETE top_clause_opt table_source output_clause_opt from_clause_opt where_clause_opt returning_clause_opt
    option_clause_opt  { $$ = AddTopOutputOption(MakeDelete(p, $1, nullptr, $3, $5, $6, $7), $2, $4, $8); }
  ;

set_clause_list:
    set_clause                      { $$ = p.MakeList($1); }
  | set_clause_list ',' set_clause  { $$ = p.Append($1, $3, $2); }
  ;

set_clause:
    object_name '=' expr       { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | AT_NAME '=' expr           { $$ = p.MakeExpression(Expr_Assign, $2, p.MakeAttr($1), $3); }
  | object_name OPERATOR expr  { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | '(' expr ')' comparison_op paren_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  | '(' multi_expr_list ')' comparison_op paren_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  | '(' multi_expr_list ')' comparison_op '(' multi_expr_list ')'
      { $$ = p.MakeExpression(Expr_Comparison, $4, p.MakeParenthesis($1, $2, $3), p.MakeParenthesis($5, $6, $7)); }
  | function_call              { $$ = p.MakeExpression(Expr_FuncCall, nullptr, $1); }
  ;

merge_stmt:
    KW_MERGE top_clause_opt into_opt merge_target KW_USING table_ref KW_ON expr merge_when_list output_clause_opt
    option_clause_opt
      { $$ = AddTopOutputOption(AddWhens(MakeMerge(p, $1, $3, $4, $5, $6, $7, $8), $9), $2, $10, $11); }
  ;

merge_target:
    merge_target_name  { $$ = MakeTableRef(p, $1); }
  | merge_target_name table_alias_clause
      { $$ = MakeTableRef(p, $1, $2); }
  | merge_target_name KW_WITH '(' table_hint_list ')'
      { $$ = AddHints(MakeTableRef(p, $1), $2, $3, $4, $5); }
  | merge_target_name KW_WITH '(' table_hint_list ')' table_alias_clause
      { $$ = AddAliasAfterHints(AddHints(MakeTableRef(p, $1), $2, $3, $4, $5), $6); }
  ;

merge_target_name:
    object_name
  | AT_NAME  { $$ = p.MakeAttr($1); }
  ;

into_opt:
    KW_INTO
  | %empty
  ;

merge_when_list:
    merge_when                  { $$ = p.MakeList($1); }
  | merge_when_list merge_when  { $$ = p.Append($1, $2); }
  ;

merge_when:
    merge_matched KW_THEN merge_matched_action
      { $$ = AddAction($1, nullptr, nullptr, $2, $3); }
  | merge_matched KW_AND expr KW_THEN merge_matched_action
      { $$ = AddAction($1, $2, $3, $4, $5); }
  | merge_not_matched KW_THEN merge_not_matched_action
      { $$ = AddAction($1, nullptr, nullptr, $2, $3); }
  | merge_not_matched KW_AND expr KW_THEN merge_not_matched_action
      { $$ = AddAction($1, $2, $3, $4, $5); }
  ;

merge_matched:
    KW_WHEN KW_MATCHED  { $$ = MakeMergeWhen(p, $1, nullptr, $2); }
  ;

merge_not_matched:
    KW_WHEN KW_NOT KW_MATCHED  { $$ = MakeMergeWhen(p, $1, $2, $3); }
  | KW_WHEN KW_NOT KW_MATCHED KW_BY KW_TARGET
      { $$ = MakeMergeWhen(p, $1, $2, $3, $4, $5); }
  | KW_WHEN KW_NOT KW_MATCHED KW_BY KW_SOURCE
      { $$ = MakeMergeWhen(p, $1, $2, $3, $4, nullptr, $5); }
  ;

merge_matched_action:
    KW_UPDATE KW_SET set_clause_list  { $$ = MakeSlotsWithList(p, $3, $1, $2); }
  | KW_DELETE                         { $$ = MakeSlots(p, $1); }
  ;

merge_not_matched_action:
    KW_INSERT '(' column_ref_list ')' KW_VALUES '(' select_items ')'
      { $$ = MakeSlots(p, $1, $2, $4, $5, $6, $8); $$->Node5 = $3; $$->Node6 = $7; }
  | KW_INSERT KW_VALUES '(' select_items ')'
      { ($$ = p.MakeHolder())->SetTokens($1, nullptr, nullptr, $2, $3, $5); $$->Node6 = $4; }
  | KW_DELETE  { $$ = MakeSlots(p, $1); }
  ;
