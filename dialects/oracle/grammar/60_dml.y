/* INSERT, UPDATE, DELETE and MERGE. */

%nterm <Token> multi_insert_kind;
%nterm <Node> insert_statement insert_when_clause insert_into_clause insert_values_opt insert_values_clause
  insert_source insert_target log_errors_clause update_statement update_set_item delete_statement delete_target
  dml_table_reference returning_clause_opt merge_statement merge_head merge_source merge_alias_opt merge_matched_clause
  merge_not_matched_clause merge_update_clause merge_insert_clause log_errors_into_opt;
%nterm <List> insert_when_list insert_into_list insert_value_list update_set_list;
%nterm <ClauseNode> merge_where_opt merge_delete_opt;

/* The bare name has a rule of its own, so that the "(" behind it can begin a query. */
insert_statement:
    KW_INSERT KW_INTO insert_target insert_source returning_clause_opt log_errors_clause
      { $$ = AddErrorLog(MakeInsert(p, $1, $2, $3, $4, $5), $6); }
  | KW_INSERT KW_INTO object_name insert_source returning_clause_opt log_errors_clause
      { $$ = AddErrorLog(MakeInsert(p, $1, $2, MakeTableRef(p, $3), $4, $5), $6); }
  | KW_INSERT KW_ALL insert_into_list query_or_with  { $$ = MakeMultiInsert(p, $1, $2, nullptr, nullptr, $3, $4); }
  | KW_INSERT multi_insert_kind insert_when_list query_or_with
      { $$ = MakeMultiInsert(p, $1, $2, $3, nullptr, nullptr, $4); }
  | KW_INSERT multi_insert_kind insert_when_list KW_ELSE insert_into_list query_or_with
      { $$ = MakeMultiInsert(p, $1, $2, $3, $4, $5, $6); }
  ;

multi_insert_kind:
    KW_ALL
  | KW_FIRST
  | %empty
  ;

insert_when_list:
    insert_when_clause                   { $$ = p.MakeList($1); }
  | insert_when_list insert_when_clause  { $$ = p.Append($1, $2); }
  ;

insert_when_clause:
    KW_WHEN expr KW_THEN insert_into_list  { $$ = MakeInsertCondition(p, $1, $2, $3, $4); }
  ;

insert_into_list:
    insert_into_clause                   { $$ = p.MakeList($1); }
  | insert_into_list insert_into_clause  { $$ = p.Append($1, $2); }
  ;

insert_into_clause:
    KW_INTO insert_target insert_values_opt  { $$ = MakeInsertInto(p, $1, $2, $3); }
  ;

insert_values_opt:
    insert_values_clause
  | %empty
  ;

insert_values_clause:
    KW_VALUES '(' insert_value_list ')'  { $$ = MakeInsertSource(p, &TLzinsert_rest::ValueList, $3, $1, $2, $4); }
  ;

insert_source:
    insert_values_clause
  | query_or_with            { $$ = MakeInsertSource(p, &TLzinsert_rest::SubQueryNode, $1); }
  | KW_VALUES function_call  { $$ = MakeRecordSource(p, $1, $2); }
  | KW_VALUES object_name    { $$ = MakeRecordSource(p, $1, $2); }
  ;

insert_value_list:
    value_expr                        { $$ = p.MakeList($1); }
  | insert_value_list ',' value_expr  { $$ = p.Append($1, $3, $2); }
  ;

insert_target:
    object_name                                     { $$ = MakeTableRef(p, $1); }
  | object_name '(' argument_list ')'               { $$ = AddColumns(MakeTableRef(p, $1), $2, $3, $4); }
  | object_name table_partition_sample              { $$ = AddSample(MakeTableRef(p, $1), $2); }
  | object_name table_partition_sample table_alias  { $$ = AddSample(MakeTableRef(p, $1, $3), $2); }
  | object_name table_alias                         { $$ = MakeTableRef(p, $1, $2); }
  | object_name table_alias '(' argument_list ')'   { $$ = AddColumns(MakeTableRef(p, $1, $2), $3, $4, $5); }
  | paren_subquery                                  { $$ = MakeTableRef(p, $1); }
  | paren_subquery table_alias                      { $$ = MakeTableRef(p, $1, $2); }
  ;

log_errors_clause:
    KW_LOG KW_ERRORS log_errors_into_opt reject_limit_opt
      { $$ = Element(p, &TLz_LogErrorsClause::ErrorTable, $3); }
  | KW_LOG KW_ERRORS log_errors_into_opt '(' expr ')' reject_limit_opt
      { $$ = Element(p, &TLz_LogErrorsClause::ErrorTable, $3); }
  | %empty
  ;

log_errors_into_opt:
    KW_INTO object_name  { $$ = $2; }
  | %empty
  ;

reject_limit_opt:
    KW_REJECT KW_LIMIT reject_limit_value
  | %empty
  ;

update_statement:
    KW_UPDATE dml_table_reference KW_SET update_set_list where_clause returning_clause_opt
      { $$ = MakeUpdate(p, $1, p.MakeList($2), $3, $4, nullptr, $5, $6); }
  ;

update_set_list:
    update_set_item                      { $$ = p.MakeList($1); }
  | update_set_list ',' update_set_item  { $$ = p.Append($1, $3, $2); }
  ;

update_set_item:
    object_name '=' expr  { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | object_name '=' KW_DEFAULT
      { $$ = p.MakeExpression(Expr_Assign, $2, $1, p.MakeConstExpression($3, ckDefault)); }
  | '(' expr ')' comparison_operator paren_subquery
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  | '(' expr_tuple ')' comparison_operator paren_subquery
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  ;

delete_statement:
    KW_DELETE KW_FROM delete_target where_clause returning_clause_opt
      { $$ = MakeDelete(p, $1, $2, $3, nullptr, $4, $5); }
  | KW_DELETE delete_target where_clause returning_clause_opt
      { $$ = MakeDelete(p, $1, nullptr, $2, nullptr, $3, $4); }
  ;

delete_target:
    dml_table_reference
  | KW_TABLE '(' query ')'              { $$ = MakeWrappedTable(p, $1, $2, $3, $4); }
  | KW_TABLE '(' query ')' table_alias  { $$ = MakeWrappedTable(p, $1, $2, $3, $4, $5); }
  ;

dml_table_reference:
    object_name                                { $$ = MakeTableRef(p, $1); }
  | object_name table_alias                    { $$ = MakeTableRef(p, $1, $2); }
  | object_name '(' expr_list ')'              { $$ = MakeListedTable(p, $1, $2, $3, $4); }
  | object_name table_alias '(' expr_list ')'  { $$ = AddParenList(MakeTableRef(p, $1, $2), Enclose($3, $4, $5)); }
  | paren_subquery                             { $$ = MakeTableRef(p, $1); }
  | paren_subquery table_alias                 { $$ = MakeTableRef(p, $1, $2); }
  ;

returning_clause_opt:
    KW_RETURNING expr_list KW_INTO expr_list  { $$ = MakeReturning(p, $1, $2, nullptr, nullptr, $3, $4); }
  | KW_RETURNING expr_list KW_BULK KW_COLLECT KW_INTO expr_list
      { $$ = MakeReturning(p, $1, $2, $3, $4, $5, $6); }
  | %empty
  ;

merge_statement:
    merge_head merge_matched_clause      { $$ = AddMergeClauses($1, $2, nullptr); }
  | merge_head merge_not_matched_clause  { $$ = AddMergeClauses($1, $2, nullptr); }
  | merge_head merge_matched_clause merge_not_matched_clause
      { $$ = AddMergeClauses($1, $2, $3); }
  | merge_head merge_not_matched_clause merge_matched_clause
      { $$ = AddMergeClauses($1, $2, $3); }
  ;

merge_head:
    KW_MERGE KW_INTO object_name merge_alias_opt KW_USING merge_source KW_ON expr
      { $$ = MakeMerge(p, $1, $2, MakeTableRef(p, $3, $4), $5, $6, $7, $8); }
  ;

merge_source:
    object_name merge_alias_opt     { $$ = MakeTableRef(p, $1, $2); }
  | paren_subquery merge_alias_opt  { $$ = MakeTableRef(p, $1, $2); }
  ;

merge_alias_opt:
    table_alias
  | %empty
  ;

merge_matched_clause:
    KW_WHEN KW_MATCHED KW_THEN merge_update_clause  { $$ = MakeMatchClause(p, $1, nullptr, $2, $3, $4); }
  ;

merge_not_matched_clause:
    KW_WHEN KW_NOT KW_MATCHED KW_THEN merge_insert_clause
      { $$ = MakeMatchClause(p, $1, $2, $3, $4, $5); }
  ;

merge_update_clause:
    KW_UPDATE KW_SET update_set_list merge_where_opt merge_delete_opt
      { $$ = MakeMergeUpdate(p, $1, $2, $3, $4, $5); }
  ;

merge_insert_clause:
    KW_INSERT '(' select_item_list ')' KW_VALUES '(' select_item_list ')' merge_where_opt
      { $$ = MakeMergeInsert(p, $1, $2, $3, $4, $5, $6, $7, $8, $9); }
  ;

merge_where_opt:
    KW_WHERE expr  { $$ = MakeCondition(p, $2, $1); }
  | %empty
  ;

merge_delete_opt:
    KW_DELETE KW_WHERE expr  { $$ = MakeCondition(p, $3, $1, $2); }
  | %empty
  ;
