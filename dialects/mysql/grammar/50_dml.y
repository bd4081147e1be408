/* INSERT, UPDATE and DELETE. */

insert_statement:
    KW_INSERT KW_INTO insert_target insert_source  { $$ = MakeInsert(p, $1, $2, $3, $4, nullptr); }
  | KW_INSERT insert_target insert_source          { $$ = MakeInsert(p, $1, nullptr, $2, $3, nullptr); }
  ;

insert_target:
    object_name                                 { $$ = MakeTableRef(p, $1); }
  | object_name alias_clause                    { $$ = MakeTableRef(p, $1, $2); }
  | object_name '(' expr_list ')'               { $$ = AddColumns(MakeTableRef(p, $1), $2, $3, $4); }
  | object_name alias_clause '(' expr_list ')'  { $$ = AddColumns(MakeTableRef(p, $1, $2), $3, $4, $5); }
  | object_name '(' ')'                         { $$ = AddColumns(MakeTableRef(p, $1), $2, p.MakeList(), $3); }
  | object_name alias_clause '(' ')'            { $$ = AddColumns(MakeTableRef(p, $1, $2), $3, p.MakeList(), $4); }
  ;

insert_source:
    KW_VALUES values_row_list  { $$ = MakeInsertSource(p, &TLzinsert_rest::RowList, $2, $1); }
  | KW_VALUES '(' ')'          { $$ = MakeElement<TLzinsert_rest>(p, $1, $2, $3); }
  | query                      { $$ = MakeInsertSource(p, &TLzinsert_rest::SubQueryNode, $1); }
  | KW_SET assignment_list     { $$ = MakeInsertAssignments(p, $1, $2); }
  ;

values_row_list:
    values_row                      { $$ = p.MakeList($1); }
  | values_row_list ',' values_row  { $$ = p.Append($1, $3, $2); }
  ;

values_row:
    '(' select_target_list ')'  { $$ = MakeValuesRow(p, $1, $2, $3); }
  ;

update_statement:
    KW_UPDATE table_reference_list KW_SET assignment_list where_clause_opt order_by_opt limit_clause_opt
      { $$ = AddOrderLimit(MakeUpdate(p, $1, $2, $3, $4, nullptr, $5, nullptr), $6, $7); }
  ;

assignment_list:
    assignment                      { $$ = p.MakeList($1); }
  | assignment_list ',' assignment  { $$ = p.Append($1, $3, $2); }
  ;

assignment:
    object_name '=' expr                   { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | row comparison_op parenthesized_query  { $$ = MakeQuantified(p, $1, $2, nullptr, $3); }
  | '(' expr ')' comparison_op parenthesized_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  ;

delete_statement:
    KW_DELETE KW_FROM delete_table_list where_clause_opt order_by_opt limit_clause_opt
      { $$ = AddOrderLimit(MakeDeleteFrom(p, $1, $2, $3, nullptr, nullptr, $4), $5, $6); }
  | KW_DELETE delete_table_list KW_FROM delete_table_list where_clause_opt
      { $$ = MakeDeleteFrom(p, $1, $3, $2, nullptr, $4, $5); }
  | KW_DELETE KW_FROM delete_table_list KW_USING delete_table_list where_clause_opt
      { $$ = MakeDeleteFrom(p, $1, $2, $3, $4, $5, $6); }
  ;

delete_table_list:
    delete_table                        { $$ = p.MakeList($1); }
  | delete_table_list ',' delete_table  { $$ = p.Append($1, $3, $2); }
  ;

delete_table:
    object_name               { $$ = MakeTableRef(p, $1); }
  | object_name alias_clause  { $$ = MakeTableRef(p, $1, $2); }
  ;
