/* ALTER TABLE, CREATE INDEX, CREATE VIEW and DROP. */

%nterm <Node> alter_table_stmt alter_table_action column_alteration alter_constraint_attributes create_index_stmt
  create_view_stmt view_query drop_stmt;
%nterm <ClauseNode> index_key view_check_option opt_view_check_option;
%nterm <List> index_key_list;
%nterm <Token> opt_unique opt_force;

/* No commas stand between its actions. */
alter_table_stmt:
    KW_ALTER KW_TABLE object_name alter_table_action  { $$ = MakeAlterTable(p, $1, $2, $3, $4); }
  | alter_table_stmt alter_table_action               { $$ = AddAlteration(p, $1, $2); }
  ;

alter_table_action:
    KW_ADD column_def                    { $$ = MakeAlteration(p, akAddColumns, p.MakeList($2), $1); }
  | KW_ADD KW_COLUMN column_def          { $$ = MakeAlteration(p, akAddColumns, p.MakeList($3), $1, $2); }
  | KW_ADD table_constraint              { $$ = MakeAlteration(p, akAddConstraints, p.MakeList($2), $1); }
  | KW_ADD partitioning_key
      { $$ = AddAlterClause(MakeAlteration(p, akAddPartitioningKey, nullptr, $1), $2); }
  | KW_ADD KW_RESTRICT KW_ON KW_DROP     { $$ = MakeAlteration(p, akAddRestrictOnDrop, nullptr, $1, $2, $3, $4); }
  | KW_ALTER column_name column_alteration            { $$ = MakeAlterColumn(p, $1, nullptr, $2, $3); }
  | KW_ALTER KW_COLUMN column_name column_alteration  { $$ = MakeAlterColumn(p, $1, $2, $3, $4); }
  | KW_ALTER KW_FOREIGN KW_KEY ident alter_constraint_attributes
      { $$ = AddAlterClause(NameAlteration(MakeAlteration(p, akAlterForeignKey, nullptr, $1, $2, $3), $4), $5); }
  | KW_ALTER KW_CHECK ident alter_constraint_attributes
      { $$ = AddAlterClause(NameAlteration(MakeAlteration(p, akAlterCheck, nullptr, $1, $2), $3), $4); }
  | KW_RENAME KW_COLUMN ident KW_TO ident
      { $$ = AddRenaming(MakeAlteration(p, akRenameColumn, nullptr, $1, $2), $3, $4, $5); }
  | KW_DROP KW_COLUMN object_name        { $$ = NameAlteration(MakeAlteration(p, akDropColumns, nullptr, $1, $2), $3); }
  | KW_DROP KW_CONSTRAINT ident          { $$ = DropConstraint(p, $1, $2, $3); }
  | KW_DROP KW_UNIQUE ident              { $$ = NameAlteration(MakeAlteration(p, akDropUnique, nullptr, $1, $2), $3); }
  | KW_DROP KW_CHECK ident               { $$ = NameAlteration(MakeAlteration(p, akDropCheck, nullptr, $1, $2), $3); }
  | KW_DROP KW_FOREIGN KW_KEY ident
      { $$ = NameAlteration(MakeAlteration(p, akDropForeignKey, nullptr, $1, $2, $3), $4); }
  | KW_DROP KW_PRIMARY KW_KEY            { $$ = MakeAlteration(p, akDropPrimaryKey, nullptr, $1, $2, $3); }
  | KW_DROP KW_PARTITIONING KW_KEY       { $$ = MakeAlteration(p, akDropPartitioningKey, nullptr, $1, $2, $3); }
  | KW_DROP KW_RESTRICT KW_ON KW_DROP    { $$ = MakeAlteration(p, akDropRestrictOnDrop, nullptr, $1, $2, $3, $4); }
  | table_attribute                      { $$ = MakeTableAttribute(p); }
  ;

column_alteration:
    KW_SET KW_DATA KW_TYPE datatype          { $$ = MakeColumnAlteration(p, caSetDataType, $4); }
  | KW_SET default_or_generated              { $$ = MakeColumnAlteration(p, caSetDefault, $2); }
  | KW_SET KW_EXPRESSION KW_AS '(' expr ')'  { $$ = MakeColumnAlteration(p, caSetExpression, $5); }
  | KW_SET KW_INLINE KW_LENGTH T_INTEGER     { $$ = MakeColumnAlteration(p, caSetInlineLength); }
  | KW_SET KW_NOT KW_NULL                    { $$ = MakeColumnAlteration(p, caSetNotNull); }
  | KW_COMPRESS KW_SYSTEM KW_DEFAULT         { $$ = MakeColumnAlteration(p, caCompress); }
  | KW_DROP KW_IDENTITY                      { $$ = MakeColumnAlteration(p, caDrop); }
  | KW_DROP KW_DEFAULT                       { $$ = MakeColumnAlteration(p, caDrop); }
  ;

alter_constraint_attributes:
    constraint_attributes
  | query_optimization_attribute enforced_attribute  { $$ = MakeAttributes(p, $2, $1); }
  ;

table_attribute:
    KW_DATA KW_CAPTURE KW_NONE
  | KW_DATA KW_CAPTURE KW_CHANGES
  | KW_DATA KW_CAPTURE KW_CHANGES KW_INCLUDE KW_LONGVAR KW_COLUMNS
  | KW_ACTIVATE KW_NOT KW_LOGGED KW_INITIALLY
  | KW_ACTIVATE KW_NOT KW_LOGGED KW_INITIALLY KW_WITH KW_EMPTY KW_TABLE
  | KW_ACTIVATE KW_VALUE KW_COMPRESSION
  | KW_DEACTIVATE KW_VALUE KW_COMPRESSION
  | KW_PCTFREE T_INTEGER
  | KW_LOCKSIZE KW_ROW
  | KW_LOCKSIZE KW_TABLE
  | KW_APPEND KW_ON
  | KW_VOLATILE
  | KW_VOLATILE KW_CARDINALITY
  | KW_NOT KW_VOLATILE
  | KW_NOT KW_VOLATILE KW_CARDINALITY
  | KW_LOG KW_INDEX KW_BUILD KW_NULL
  | KW_LOG KW_INDEX KW_BUILD KW_ON
  ;

create_index_stmt:
    KW_CREATE opt_unique KW_INDEX object_name KW_ON object_name '(' index_key_list ')'
      { $$ = MakeIndex(p, $1, $2, nullptr, MakeIndexTarget(p, $3, $4, $5, $6, $7, $8, $9)); }
  ;

opt_unique:
    KW_UNIQUE
  | %empty
  ;

index_key_list:
    index_key                     { $$ = p.MakeList($1); }
  | index_key_list ',' index_key  { $$ = p.Append($1, $3, $2); }
  ;

index_key:
    value_expr opt_sort_direction  { $$ = MakeIndexColumn(p, $1, $2); }
  ;

create_view_stmt:
    KW_CREATE opt_force KW_VIEW object_name opt_paren_name_list KW_AS view_query opt_view_check_option
      { $$ = AddViewHead(MakeView(p, $1, $3, $4, $5, nullptr, $6, $7, $8), nullptr, nullptr, $2); }
  | KW_CREATE KW_OR KW_REPLACE opt_force KW_VIEW object_name opt_paren_name_list KW_AS view_query opt_view_check_option
      { $$ = AddViewHead(MakeView(p, $1, $5, $6, $7, nullptr, $8, $9, $10), $2, $3, $4); }
  ;

opt_force:
    KW_FORCE
  | %empty
  ;

view_query:
    with_query
  | query_expression
  ;

opt_view_check_option:
    view_check_option
  | view_check_option KW_CONSTRAINT name_ident  { ($$ = Extend($1))->AddNodeTokens($2, $3); }
  | %empty
  ;

view_check_option:
    KW_WITH KW_READ KW_ONLY     { $$ = p.MakeHolder($1, $2, $3); }
  | KW_WITH KW_CHECK KW_OPTION  { $$ = p.MakeHolder($1, $2, $3); }
  ;

drop_stmt:
    KW_DROP KW_TABLE object_name                            { $$ = MakeDropTable(p, $1, $2, $3); }
  | KW_DROP KW_TABLE object_name KW_CASCADE KW_CONSTRAINTS  { $$ = MakeDropTable(p, $1, $2, $3, $4, $5); }
  | KW_DROP KW_INDEX object_name opt_force
      { $$ = MakeDrop<TLz_DropIndexSqlStatement>(p, $1, $2, $3, $4); }
  | KW_DROP KW_VIEW object_name                             { $$ = MakeDrop<TLz_DropViewSqlStatement>(p, $1, $2, $3); }
  | KW_DROP KW_VIEW object_name KW_CASCADE KW_CONSTRAINTS
      { $$ = MakeDrop<TLz_DropViewSqlStatement>(p, $1, $2, $3, $4, $5); }
  ;
