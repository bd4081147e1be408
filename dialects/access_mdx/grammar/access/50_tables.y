/* CREATE, ALTER and DROP of tables and indexes. */

create_table_stmt:
    KW_CREATE table_scope KW_TABLE object_name '(' table_element_list ')'
      { As<TLz_CreateTableStmt>($$ = MakeTable(p, $1, $2, $3, $4, $5, $7))->ElementList = $6; }
  | KW_CREATE table_scope KW_TABLE object_name KW_AS query_stmt
      { $$ = AddQuery(MakeTable(p, $1, $2, $3, $4), nullptr, $5, $6); }
  | KW_CREATE table_scope KW_TABLE object_name '(' name_list ')' KW_AS query_stmt
      { $$ = AddQuery(MakeTable(p, $1, $2, $3, $4, $5, $7), $6, $8, $9); }
  ;

/* No table is temporary. */
table_scope:
    %empty
  ;

table_element_list:
    table_element                         { $$ = p.MakeList($1); }
  | table_element_list ',' table_element  { $$ = p.Append($1, $3, $2); }
  ;

table_element:
    column_def
  | table_constraint  { As<TLzConstraint>($$ = $1)->IsTableConstraint = true; }
  ;

column_def:
    name datatype column_constraint_list  { $$ = MakeColumn(p, $1, $2, $3); }
  | name datatype                         { $$ = MakeColumn(p, $1, $2); }
  ;

column_constraint_list:
    column_constraint                         { $$ = p.MakeList($1); }
  | column_constraint_list column_constraint  { $$ = p.Append($1, $2); }
  ;

column_constraint:
    KW_CONSTRAINT name column_constraint_body  { $$ = NameConstraint($3, $1, $2); }
  | column_constraint_body
  ;

column_constraint_body:
    KW_NOT KW_NULL         { $$ = MakeConstraint(p, ctNotNull, $1, $2); }
  | KW_NULL                { $$ = MakeConstraint(p, ctNull, $1); }
  | KW_UNIQUE              { $$ = MakeConstraint(p, ctUnique, $1); }
  | KW_PRIMARY KW_KEY      { $$ = MakeConstraint(p, ctPrimaryKey, $1, $2); }
  | KW_DEFAULT bound_expr  { $$ = MakeValueConstraint(p, ctDefault, $2, $1); }
  | KW_REFERENCES object_name columns_opt match_opt referential_actions
      { $$ = AddReference(p, MakeConstraint(p, ctReferences), $1, $2, $3, p.LastTokenOf(5)); }
  ;

table_constraint:
    KW_CONSTRAINT name table_constraint_body  { $$ = NameConstraint($3, $1, $2); }
  | table_constraint_body
  ;

table_constraint_body:
    KW_UNIQUE '(' object_name_list ')'  { $$ = AddKeyColumns(MakeConstraint(p, ctUnique, $1), $2, $3, $4); }
  | KW_PRIMARY KW_KEY '(' object_name_list ')'
      { $$ = AddKeyColumns(MakeConstraint(p, ctPrimaryKey, $1, $2), $3, $4, $5); }
  | foreign_key
  | foreign_key KW_REFERENCES object_name columns_opt match_opt referential_actions
      { $$ = AddReference(p, $1, $2, $3, $4, p.LastTokenOf(6)); }
  ;

foreign_key:
    KW_FOREIGN KW_KEY '(' object_name_list ')'
      { $$ = AddKeyColumns(MakeConstraint(p, ctForeignKey, $1, $2), $3, $4, $5); }
  ;

columns_opt:
    '(' object_name_list ')'  { $$ = Enclose($1, $2, $3); }
  | %empty
  ;

match_opt:
    KW_MATCH KW_FULL
  | %empty
  ;

referential_actions:
    on_delete
  | on_update
  | on_delete on_update
  | on_update on_delete
  | %empty
  ;

on_delete:
    KW_ON KW_DELETE referential_action
  ;

on_update:
    KW_ON KW_UPDATE referential_action
  ;

referential_action:
    KW_CASCADE
  | KW_SET KW_NULL
  ;

alter_table_stmt:
    KW_ALTER KW_TABLE object_name add_columns  { $$ = MakeAlterTable(p, $1, $2, $3, $4); }
  ;

add_columns:
    KW_ADD column_def_list  { $$ = MakeAlteration(p, akAddColumns, $2, $1); }
  ;

column_def_list:
    column_def                      { $$ = p.MakeList($1); }
  | column_def_list ',' column_def  { $$ = p.Append($1, $3, $2); }
  ;

create_index_stmt:
    KW_CREATE unique_opt index_target  { $$ = MakeIndex(p, $1, $2, nullptr, $3); }
  ;

unique_opt:
    KW_UNIQUE
  | %empty
  ;

index_target:
    KW_INDEX name KW_ON object_name '(' index_keys ')'
      { $$ = MakeIndexTarget(p, $1, p.MakeAttr($2), $3, $4, $5, $6, $7); }
  ;

index_keys:
    index_column_list
  | key_function_name '(' name_list ')'  { $$ = p.MakeList(MakeFunctionKey(p, $1, $2, $3, $4)); }
  ;

index_column_list:
    index_column                        { $$ = p.MakeList($1); }
  | index_column_list ',' index_column  { $$ = p.Append($1, $3, $2); }
  ;

index_column:
    name          { $$ = MakeIndexColumn(p, p.MakeAttrExpression($1), nullptr); }
  | name KW_ASC   { $$ = MakeIndexColumn(p, p.MakeAttrExpression($1), $2); }
  | name KW_DESC  { $$ = MakeIndexColumn(p, p.MakeAttrExpression($1), $2); }
  ;

drop_table_stmt:
    KW_DROP KW_TABLE table_name_list  { $$ = mssql::MakeDropNames<_TMssqlDropTable>(p, $1, $2, $3); }
  | KW_DROP KW_TABLE table_name_list KW_CASCADE
      { ($$ = mssql::MakeDropNames<_TMssqlDropTable>(p, $1, $2, $3))->AddNodeToken($4); }
  ;

table_name_list:
    object_name                      { $$ = p.MakeList($1); }
  | table_name_list ',' object_name  { $$ = p.Append($1, $3, $2); }
  ;

drop_index_stmt:
    KW_DROP KW_INDEX object_name
      { $$ = mssql::MakeDropIndex(p, $1, nullptr, $2, p.MakeList(mssql::MakeDropIndexItem(p, $3))); }
  ;
