/* CREATE TABLE. */

%nterm <Node> create_table_statement create_object_table_statement relational_table query_table relational_property
  column_definition;
%nterm <ClauseNode> table_temporary_opt on_commit_opt;
%nterm <List> relational_property_list;
%nterm <Token> column_name;

create_table_statement:
    relational_table on_commit_opt physical_properties_opt               { $$ = AddProperties($1, $2, $3, nullptr); }
  | relational_table on_commit_opt physical_properties table_properties  { $$ = AddProperties($1, $2, $3, $4); }
  | relational_table on_commit_opt table_properties physical_properties  { $$ = AddProperties($1, $2, $3, $4); }
  | relational_table on_commit_opt table_properties                      { $$ = AddProperties($1, $2, $3, nullptr); }
  | query_table on_commit_opt physical_properties_opt table_properties_opt KW_AS query_or_with
      { $$ = AddTableQuery(AddProperties($1, $2, $3, $4), $5, $6); }
  ;

relational_table:
    KW_CREATE table_temporary_opt KW_TABLE object_name '(' relational_property_list ')'
      { As<TLz_CreateTableStmt>($$ = MakeTable(p, $1, $2, $3, $4, $5, $7))->ElementList = $6; }
  ;

query_table:
    KW_CREATE table_temporary_opt KW_TABLE object_name
      { $$ = MakeTable(p, $1, $2, $3, $4); }
  | KW_CREATE table_temporary_opt KW_TABLE object_name '(' identifier_list ')'
      { As<TLz_CreateTableStmt>($$ = MakeTable(p, $1, $2, $3, $4, $5, $7))->ColumnNameList = $6; }
  ;

/* It is checked, and has no model. */
create_object_table_statement:
    KW_CREATE table_temporary_opt KW_TABLE object_name KW_OF object_name
  ;

/* IntValue1 is the TemporaryKind of the table. */
table_temporary_opt:
    KW_TEMPORARY            { $$ = WithKind(tpTemporary, MakeSlots(p, $1)); }
  | KW_TEMP                 { $$ = WithKind(tpTemp, MakeSlots(p, $1)); }
  | KW_LOCAL KW_TEMPORARY   { $$ = WithKind(tpLocalTemporary, MakeSlots(p, $1, $2)); }
  | KW_LOCAL KW_TEMP        { $$ = WithKind(tpLocalTemp, MakeSlots(p, $1, $2)); }
  | KW_GLOBAL KW_TEMPORARY  { $$ = WithKind(tpGlobalTemporary, MakeSlots(p, $1, $2)); }
  | KW_GLOBAL KW_TEMP       { $$ = WithKind(tpGlobalTemp, MakeSlots(p, $1, $2)); }
  | %empty
  ;

on_commit_opt:
    KW_ON KW_COMMIT KW_DELETE KW_ROWS    { $$ = MakeSlots(p, $1, $2, $3, $4); }
  | KW_ON KW_COMMIT KW_PRESERVE KW_ROWS  { $$ = MakeSlots(p, $1, $2, $3, $4); }
  | %empty
  ;

relational_property_list:
    relational_property                               { $$ = p.MakeList($1); }
  | relational_property_list ',' relational_property  { $$ = p.Append($1, $3, $2); }
  ;

relational_property:
    column_definition
  | out_of_line_constraint
  ;

column_definition:
    column_name datatype                         { $$ = MakeColumn(p, $1, $2); }
  | column_name datatype inline_constraint_list  { $$ = MakeColumn(p, $1, $2, $3); }
  | column_name inline_constraint_list           { $$ = MakeColumn(p, $1, nullptr, $2); }
  ;

column_name:
    identifier
  | KW_TYPE  { $$ = AsName($1); }
  ;
