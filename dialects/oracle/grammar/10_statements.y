/* One statement, and any number of ";". What is only checked has no node. */

%nterm <Node> statement;

statement_list:
    statement  { p.Root = $1; }
  | statement_list ';'
  ;

statement:
    subquery
  | with_query
  | insert_statement
  | update_statement
  | delete_statement
  | merge_statement
  | drop_table_statement
  | drop_index_statement
  | drop_view_statement
  | truncate_table_statement
  | alter_table_statement
  | comment_on_statement
  | create_sequence_statement
  | create_synonym_statement
  | create_table_statement
  | create_object_table_statement
  | create_index_statement
  | create_view_statement
  | create_materialized_view_statement
  | create_materialized_view_log_statement
  | xml_passing        { $$ = $1; }
  | checked_statement  { $$ = nullptr; }
  | %empty
  ;

checked_statement:
    drop_sequence_statement
  | drop_type_statement
  | commit_statement
  | rollback_statement
  | savepoint_statement
  | set_transaction_statement
  | lock_table_statement
  | alter_session_statement
  ;
