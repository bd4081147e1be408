/* CREATE TABLE. */

%nterm <Token> column_name;
%nterm <Node> create_table_statement create_object_table_statement on_commit_opt relational_property column_definition;
%nterm <List> relational_property_list;
%nterm <ClauseNode> table_temporary_opt;

create_table_statement:
    KW_CREATE table_temporary_opt KW_TABLE object_name '(' relational_property_list ')' on_commit_opt physical_properties_opt
  | KW_CREATE table_temporary_opt KW_TABLE object_name on_commit_opt physical_properties_opt table_properties_opt KW_AS query_or_with
  | KW_CREATE table_temporary_opt KW_TABLE object_name '(' identifier_list ')' on_commit_opt physical_properties_opt table_properties_opt KW_AS query_or_with
  | KW_CREATE table_temporary_opt KW_TABLE object_name '(' relational_property_list ')' on_commit_opt physical_properties table_properties
  | KW_CREATE table_temporary_opt KW_TABLE object_name '(' relational_property_list ')' on_commit_opt table_properties physical_properties
  | KW_CREATE table_temporary_opt KW_TABLE object_name '(' relational_property_list ')' on_commit_opt table_properties
  ;

create_object_table_statement:
    KW_CREATE table_temporary_opt KW_TABLE object_name KW_OF object_name
  ;

table_temporary_opt:
    KW_TEMPORARY
  | KW_TEMP
  | KW_LOCAL KW_TEMPORARY
  | KW_LOCAL KW_TEMP
  | KW_GLOBAL KW_TEMPORARY
  | KW_GLOBAL KW_TEMP
  | %empty
  ;

on_commit_opt:
    KW_ON KW_COMMIT KW_DELETE KW_ROWS
  | KW_ON KW_COMMIT KW_PRESERVE KW_ROWS
  | %empty
  ;

relational_property_list:
    relational_property
  | relational_property_list ',' relational_property
  ;

relational_property:
    column_definition
  | out_of_line_constraint
  ;

column_definition:
    column_name datatype inline_constraint_list
  | column_name inline_constraint_list
  | column_name datatype
  ;

column_name:
    identifier
  | KW_TYPE
  ;
