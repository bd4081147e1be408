/* CREATE TABLE, constraints and ALTER TABLE. */

create_table_stmt:
    KW_CREATE temporary_opt KW_TABLE object_name '(' table_element_list ')' on_filegroup_opt textimage_on_opt
      { $$ = AddElements(MakeTable(p, $1, $2, $3, $4, $5, $7), $6, nullptr, $8, $9); }
  | KW_CREATE temporary_opt KW_TABLE object_name '(' table_element_list ',' ')' on_filegroup_opt textimage_on_opt
      { $$ = AddElements(MakeTable(p, $1, $2, $3, $4, $5, $8), $6, $7, $9, $10); }
  | KW_CREATE temporary_opt KW_TABLE object_name KW_AS query_expr
      { $$ = AddQuery(MakeTable(p, $1, $2, $3, $4), nullptr, $5, $6); }
  | KW_CREATE temporary_opt KW_TABLE object_name '(' column_name_list ')' KW_AS query_expr
      { $$ = AddQuery(MakeTable(p, $1, $2, $3, $4, $5, $7), $6, $8, $9); }
  ;

/* Kept as it is written. */
create_table_of_stmt:
    KW_CREATE temporary_opt KW_TABLE object_name KW_OF object_name
      { $$ = MakeTableOf(p, $1, p.LastTokenOf(6)); }
  ;

/* IntValue1 is the TemporaryKind of the table. */
temporary_opt:
    KW_TEMPORARY            { $$ = WithKind(tpTemporary, MakeSlots(p, $1)); }
  | KW_TEMP                 { $$ = WithKind(tpTemp, MakeSlots(p, $1)); }
  | KW_LOCAL KW_TEMPORARY   { $$ = WithKind(tpLocalTemporary, MakeSlots(p, $1, $2)); }
  | KW_LOCAL KW_TEMP        { $$ = WithKind(tpLocalTemp, MakeSlots(p, $1, $2)); }
  | KW_GLOBAL KW_TEMPORARY  { $$ = WithKind(tpGlobalTemporary, MakeSlots(p, $1, $2)); }
  | KW_GLOBAL KW_TEMP       { $$ = WithKind(tpGlobalTemp, MakeSlots(p, $1, $2)); }
  | %empty
  ;

/* A constraint may follow a column without a comma. */
table_element_list:
    column_def                         { $$ = p.MakeList($1); }
  | table_constraint                   { $$ = p.MakeList($1); }
  | table_element_list ',' column_def  { $$ = p.Append($1, $3, $2); }
  | table_element_list table_constraint
      { $$ = p.Append($1, $2); }
  | table_element_list ',' table_constraint
      { $$ = p.Append($1, $3, $2); }
  ;

column_def:
    ident datatype column_constraint_list
      { $$ = MakeColumn(p, $1, $2, $3); }
  | ident datatype KW_SPARSE column_constraint_list
      { $$ = MakeColumn(p, $1, $2, $4, $3); }
  | ident datatype KW_SPARSE       { $$ = MakeColumn(p, $1, $2, nullptr, $3); }
  | ident datatype                 { $$ = MakeColumn(p, $1, $2); }
  | ident KW_AS expr               { $$ = MakeComputedColumn(p, $1, $2, $3); }
  | ident KW_AS expr KW_PERSISTED  { $$ = MakeComputedColumn(p, $1, $2, $3, $4); }
  | ident KW_AS expr KW_PERSISTED KW_NOT KW_NULL
      { $$ = MakeComputedColumn(p, $1, $2, $3, $4, $5, $6); }
  ;

column_constraint_list:
    column_constraint  { $$ = p.MakeList($1); }
  | column_constraint_list column_constraint
      { $$ = p.Append($1, $2); }
  ;

on_filegroup_opt:
    on_filegroup_clause
  | %empty
  ;

on_filegroup_clause:
    KW_ON object_name  { $$ = MakeStorage(p, $1, $2, nullptr); }
  | KW_ON KW_DEFAULT   { $$ = MakeStorage(p, $1, nullptr, $2); }
  | KW_ON object_name '(' object_name ')'
      { $$ = MakeSchemeStorage(p, $1, $2, $3, $4, $5); }
  | KW_LOCK ident      { $$ = MakeLock(p, $1, $2); }
  ;

textimage_on_opt:
    KW_TEXTIMAGE_ON ident  { $$ = MakeSlots(p, $1, $2); }
  | %empty
  ;

column_constraint:
    KW_CONSTRAINT column_name column_constraint_body
      { $$ = NameConstraint($3, $1, $2); }
  | column_constraint_body
  ;

table_constraint:
    KW_CONSTRAINT column_name table_constraint_body
      { $$ = NameConstraint($3, $1, $2); }
  | CONSTRAINT_WITH_COLUMNS column_name table_constraint_body
      { $$ = NameConstraint($3, $1, $2); }
  | table_constraint_body
  ;

column_constraint_body:
    KW_NOT KW_NULL                { $$ = MakeConstraint(p, ctNotNull, $1, $2); }
  | KW_NULL                       { $$ = MakeConstraint(p, ctNull, $1); }
  | KW_UNIQUE clustered_opt key_storage_opt
      { $$ = MakeKey(p, ctUnique, $2, $3, $1); }
  | KW_PRIMARY KW_KEY clustered_opt key_storage_opt
      { $$ = MakeKey(p, ctPrimaryKey, $3, $4, $1, $2); }
  | KW_COLLATE ident              { $$ = MakeConstraint(p, ctCollate, $1, $2); }
  | KW_IDENTITY                   { $$ = MakeConstraint(p, ctIdentity, $1); }
  | KW_IDENTITY '(' expr ',' expr ')'
      { $$ = AddSeed(MakeConstraint(p, ctIdentity, $1, $2, $4, $6), $3, $5); }
  | KW_CHECK '(' expr ')'         { $$ = MakeValueConstraint(p, ctCheck, $3, $1, $2, $4); }
  | KW_DEFAULT restricted_expr    { $$ = MakeValueConstraint(p, ctDefault, $2, $1); }
  | KW_DEFAULT restricted_expr KW_WITH KW_VALUES
      { $$ = MakeValueConstraint(p, ctDefault, $2, $1, $3, $4); }
  | KW_REFERENCES object_name     { $$ = AddReference(p, MakeConstraint(p, ctReferences), $1, $2); }
  | KW_REFERENCES object_name reference_details
      { $$ = AddReference(p, MakeConstraint(p, ctReferences), $1, $2, $3, p.LastTokenOf(3)); }
  | KW_FOREIGN KW_KEY KW_REFERENCES object_name
      { $$ = AddReference(p, MakeConstraint(p, ctForeignKey, $1, $2), $3, $4); }
  | KW_FOREIGN KW_KEY KW_REFERENCES object_name reference_details
      { $$ = AddReference(p, MakeConstraint(p, ctForeignKey, $1, $2), $3, $4, $5, p.LastTokenOf(5)); }
  | KW_ROWGUIDCOL                 { $$ = MakeConstraint(p, ctRowGuidCol, $1); }
  | KW_NOT KW_FOR KW_REPLICATION  { $$ = MakeConstraint(p, ctNotForReplication, $1, $2, $3); }
  ;

table_constraint_body:
    table_constraint_kind  { As<TLzConstraint>($$ = $1)->IsTableConstraint = true; }
  ;

table_constraint_kind:
    KW_CHECK '(' expr ')'  { $$ = MakeValueConstraint(p, ctCheck, $3, $1, $2, $4); }
  | UNIQUE_WITH_COLUMNS clustered_opt '(' sorted_column_list ')' key_storage_opt
      { $$ = AddKeyColumns(MakeKey(p, ctUnique, $2, $6, $1), $3, $4, $5); }
  | PRIMARY_WITH_COLUMNS KW_KEY clustered_opt '(' sorted_column_list ')' key_storage_opt
      { $$ = AddKeyColumns(MakeKey(p, ctPrimaryKey, $3, $7, $1, $2), $4, $5, $6); }
  | foreign_key
  | foreign_key KW_REFERENCES object_name
      { $$ = AddReference(p, $1, $2, $3); }
  | foreign_key KW_REFERENCES object_name KW_NOT KW_FOR KW_REPLICATION
      { $$ = AddReference(p, $1, $2, $3, nullptr, $6); }
  | foreign_key KW_REFERENCES object_name reference_details
      { $$ = AddReference(p, $1, $2, $3, $4, p.LastTokenOf(4)); }
  | foreign_key KW_REFERENCES object_name paren_column_ref_list KW_NOT KW_FOR KW_REPLICATION
      { $$ = AddReference(p, $1, $2, $3, $4, $7); }
  | KW_DEFAULT restricted_expr KW_FOR ident
      { $$ = MakeValueConstraint(p, ctDefault, $2, $1, $3, $4); }
  | KW_DEFAULT restricted_expr KW_FOR ident KW_WITH KW_VALUES
      { $$ = MakeValueConstraint(p, ctDefault, $2, $1, $3, $4, $5, $6); }
  ;

foreign_key:
    FOREIGN_WITH_COLUMNS KW_KEY '(' column_ref_list ')'
      { $$ = AddKeyColumns(MakeConstraint(p, ctForeignKey, $1, $2), $3, $4, $5); }
  ;

clustered_opt:
    KW_CLUSTERED
  | KW_NONCLUSTERED
  | %empty
  ;

key_storage_opt:
    on_filegroup_clause  { $$ = MakeKeyStorage(p, nullptr, $1); }
  | constraint_index_options on_filegroup_opt
      { $$ = MakeKeyStorage(p, $1, $2); }
  | %empty
  ;

/* Kept as it is written. */
constraint_index_options:
    KW_WITH KW_FILLFACTOR '=' integer_literal
      { $$ = p.Make<TLzSimpleNode>(); }
  | KW_WITH '(' arg_list ')'  { AsOptions($1, $4), $$ = p.Make<TLzSimpleNode>(); }
  ;

/* The columns; AddReference finds the words behind them. */
reference_details:
    paren_column_ref_list
  | referential_actions
  | paren_column_ref_list referential_actions
      { $$ = $1; }
  ;

referential_actions:
    on_delete_clause
  | on_update_clause
  | on_delete_clause on_update_clause
  | on_update_clause on_delete_clause
  ;

on_delete_clause:
    KW_ON KW_DELETE referential_action
  ;

on_update_clause:
    KW_ON KW_UPDATE referential_action
  ;

referential_action:
    KW_NO KW_ACTION
  | KW_RESTRICT
  | KW_CASCADE
  | KW_SET KW_NULL
  | KW_SET KW_DEFAULT
  ;

alter_table_stmt:
    KW_ALTER KW_TABLE object_name table_alteration
      { $$ = MakeAlterTable(p, $1, $2, $3, $4); }
  ;

table_alteration:
    alter_column_clause
  | add_columns_clause
  | add_constraints_clause
  | drop_clause
  | constraint_state_clause
  | trigger_state_clause
  ;

alter_column_clause:
    KW_ALTER KW_COLUMN ident datatype column_change_opt
      { $$ = AlterColumn(p, $1, $2, $3, $4, p.LastTokenOf(5)); }
  | KW_ALTER KW_COLUMN ident KW_ADD KW_ROWGUIDCOL
      { $$ = AlterColumn(p, $1, $2, $3, nullptr, $5); }
  | KW_ALTER KW_COLUMN ident KW_DROP KW_ROWGUIDCOL
      { $$ = AlterColumn(p, $1, $2, $3, nullptr, $5); }
  | KW_MODIFY column_def_list  { $$ = MakeAlteration(p, akModifyColumns, $2, $1); }
  ;

column_change_opt:
    collate_clause_opt nullability_opt
  ;

collate_clause_opt:
    KW_COLLATE ident
  | %empty
  ;

nullability_opt:
    KW_NULL
  | KW_NOT KW_NULL
  | %empty
  ;

add_columns_clause:
    KW_ADD added_column_list  { $$ = MakeAlteration(p, akAddColumns, $2, $1); }
  ;

/* Constraints over a list of columns need an ADD of their own. */
added_column_list:
    column_def                        { $$ = p.MakeList($1); }
  | added_column_list ',' column_def  { $$ = p.Append($1, $3, $2); }
  | added_column_list ',' KW_CONSTRAINT column_name table_constraint_body
      { $$ = p.Append($1, NameConstraint($5, $3, $4), $2); }
  ;

column_def_list:
    column_def                      { $$ = p.MakeList($1); }
  | column_def_list ',' column_def  { $$ = p.Append($1, $3, $2); }
  ;

add_constraints_clause:
    KW_ADD table_constraint_list  { $$ = MakeAlteration(p, akAddConstraints, $2, $1); }
  | KW_WITH KW_CHECK KW_ADD table_constraint_list
      { $$ = MakeAlteration(p, akAddConstraints, $4, $1, $2, $3); }
  | KW_WITH KW_NOCHECK KW_ADD table_constraint_list
      { $$ = MakeAlteration(p, akAddConstraints, $4, $1, $2, $3); }
  ;

table_constraint_list:
    table_constraint  { $$ = p.MakeList($1); }
  | table_constraint_list ',' table_constraint
      { $$ = p.Append($1, $3, $2); }
  ;

drop_clause:
    KW_DROP drop_column_list     { $$ = DropColumns(p, $1, $2); }
  | KW_DROP KW_CONSTRAINT ident  { $$ = DropConstraint(p, $1, $2, $3); }
  ;

drop_column_list:
    drop_column_item  { $$ = p.MakeList($1); }
  | drop_column_list ',' drop_column_item
      { $$ = p.Append($1, $3, $2); }
  ;

drop_column_item:
    KW_COLUMN ident  { $$ = MakeDroppedColumn(p, $1, $2); }
  | ident            { $$ = p.MakeAttr($1); }
  ;

constraint_state_clause:
    KW_CONSTRAINT KW_ALL             { $$ = MakeAlteration(p, akSwitchConstraints, nullptr, $1, $2); }
  | KW_CONSTRAINT column_name_list   { $$ = MakeAlteration(p, akSwitchConstraints, $2, $1); }
  | KW_CHECK KW_CONSTRAINT KW_ALL    { $$ = MakeAlteration(p, akSwitchConstraints, nullptr, $1, $2, $3); }
  | KW_CHECK KW_CONSTRAINT column_name_list
      { $$ = MakeAlteration(p, akSwitchConstraints, $3, $1, $2); }
  | KW_NOCHECK KW_CONSTRAINT KW_ALL  { $$ = MakeAlteration(p, akSwitchConstraints, nullptr, $1, $2, $3); }
  | KW_NOCHECK KW_CONSTRAINT column_name_list
      { $$ = MakeAlteration(p, akSwitchConstraints, $3, $1, $2); }
  | KW_WITH KW_CHECK KW_CHECK KW_CONSTRAINT column_name_list
      { KeepAll(p.LastTokenOf(5)), $$ = MakeAlteration(p, akSwitchConstraints, $5, $1, $2, $3, $4); }
  ;

trigger_state_clause:
    KW_TRIGGER KW_ALL             { $$ = MakeAlteration(p, akSwitchTriggers, nullptr, $1, $2); }
  | KW_TRIGGER column_name_list   { $$ = MakeAlteration(p, akSwitchTriggers, $2, $1); }
  | KW_ENABLE KW_TRIGGER KW_ALL   { $$ = MakeAlteration(p, akSwitchTriggers, nullptr, $1, $2, $3); }
  | KW_ENABLE KW_TRIGGER column_name_list
      { $$ = MakeAlteration(p, akSwitchTriggers, $3, $1, $2); }
  | KW_DISABLE KW_TRIGGER KW_ALL  { $$ = MakeAlteration(p, akSwitchTriggers, nullptr, $1, $2, $3); }
  | KW_DISABLE KW_TRIGGER column_name_list
      { $$ = MakeAlteration(p, akSwitchTriggers, $3, $1, $2); }
  ;
