/* INSERT, UPDATE and DELETE. */

insert_stmt:
    KW_INSERT KW_INTO insert_target insert_source  { $$ = MakeInsert(p, $1, $2, $3, $4, nullptr); }
  | KW_INSERT insert_target insert_source          { $$ = MakeInsert(p, $1, nullptr, $2, $3, nullptr); }
  | KW_INSERT KW_INTO paren_query insert_source    { $$ = MakeInsert(p, $1, $2, MakeTableRef(p, $3), $4, nullptr); }
  | KW_INSERT paren_query insert_source
      { $$ = MakeInsert(p, $1, nullptr, MakeTableRef(p, $2), $3, nullptr); }
  ;

/* VALUES is never the alias, and a "(" behind the target always opens its columns. */
insert_target:
    table_name %prec KW_VALUES                { $$ = MakeTableRef(p, $1); }
  | table_name '(' ')'                        { $$ = AddColumns(MakeTableRef(p, $1), $2, p.MakeList(), $3); }
  | table_name '(' expr_list ')'              { $$ = AddColumns(MakeTableRef(p, $1), $2, $3, $4); }
  | table_name table_alias                    { $$ = MakeTableRef(p, $1, $2); }
  | table_name table_alias '(' ')'            { $$ = AddColumns(MakeTableRef(p, $1, $2), $3, p.MakeList(), $4); }
  | table_name table_alias '(' expr_list ')'  { $$ = AddColumns(MakeTableRef(p, $1, $2), $3, $4, $5); }
  ;

insert_source:
    KW_VALUES '(' select_list ')'  { $$ = MakeInsertSource(p, &TLzinsert_rest::ValueList, $3, $1, $2, $4); }
  | query_stmt                     { $$ = MakeInsertSource(p, &TLzinsert_rest::SubQueryNode, $1); }
  ;

update_stmt:
    KW_UPDATE from_list KW_SET set_list from_opt where_opt  { $$ = MakeUpdate(p, $1, $2, $3, $4, $5, $6, nullptr); }
  ;

set_list:
    set_item               { $$ = p.MakeList($1); }
  | set_list ',' set_item  { $$ = p.Append($1, $3, $2); }
  ;

set_item:
    object_name '=' expr  { $$ = p.MakeExpression(Expr_Assign, $2, $1, $3); }
  | AT_NAME '=' expr      { $$ = p.MakeExpression(Expr_Assign, $2, p.MakeAttr($1), $3); }
  | '(' expr ')' any_operator paren_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  | '(' row_items ')' any_operator paren_query
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, $5); }
  | '(' row_items ')' any_operator '(' row_items ')'
      { $$ = p.MakeExpression(Expr_Comparison, $4, p.MakeParenthesis($1, $2, $3), p.MakeParenthesis($5, $6, $7)); }
  ;

delete_stmt:
    KW_DELETE KW_FROM table_ref where_opt  { $$ = MakeDelete(p, $1, $2, $3, nullptr, $4, nullptr); }
  | KW_DELETE select_list KW_FROM table_ref where_opt
      { $$ = AddDeletedColumns(MakeDelete(p, $1, $3, $4, nullptr, $5, nullptr), $2); }
  ;
