/* ALTER TABLE. */

%nterm <Token> enable_disable;
%nterm <Node> alter_table_statement column_clause alter_table_property add_column_clause modify_column_clause
  drop_column_clause rename_column_clause constraint_clause drop_index_option_opt enable_disable_clause_opt
  enable_disable_clause enable_disable_item;
%nterm <List> alter_table_property_list column_clause_list enable_disable_item_list;
%nterm <ClauseNode> drop_column_options checkpoint_opt;

alter_table_statement:
    KW_ALTER KW_TABLE object_name alter_table_property_list enable_disable_clause_opt
  | KW_ALTER KW_TABLE object_name column_clause_list enable_disable_clause_opt
  | KW_ALTER KW_TABLE object_name constraint_clause enable_disable_clause_opt
  | KW_ALTER KW_TABLE object_name enable_disable_clause
  | KW_ALTER KW_TABLE object_name KW_ADD KW_CONSTRAINT simple_name key_constraint_body enable_disable KW_PRIMARY KW_KEY
      using_index_clause_opt exceptions_clause_opt drop_index_option_opt
  ;

alter_table_property_list:
    alter_table_property
  | alter_table_property_list alter_table_property
  ;

column_clause_list:
    column_clause
  | column_clause_list column_clause
  ;

column_clause:
    add_column_clause
  | modify_column_clause
  | drop_column_clause
  | rename_column_clause
  ;

alter_table_property:
    physical_attribute
  | logging_clause
  | KW_CACHE
  | KW_NOCACHE
  | KW_MONITORING
  | KW_NOMONITORING
  | KW_RENAME KW_TO identifier
  | KW_PARALLEL
  | KW_PARALLEL integer_literal
  | KW_NOPARALLEL
  ;

add_column_clause:
    KW_ADD '(' relational_property_list ')'
  | KW_ADD column_definition
  ;

modify_column_clause:
    KW_MODIFY '(' relational_property_list ')'
  | KW_MODIFY column_definition
  ;

drop_column_clause:
    KW_SET KW_UNUSED KW_COLUMN identifier drop_column_options
  | KW_SET KW_UNUSED '(' object_name_list ')' drop_column_options
  | KW_DROP KW_COLUMN identifier drop_column_options checkpoint_opt
  | KW_DROP '(' object_name_list ')' drop_column_options checkpoint_opt
  | KW_DROP KW_UNUSED KW_COLUMNS checkpoint_opt
  | KW_DROP KW_COLUMNS KW_CONTINUE checkpoint_opt
  ;

rename_column_clause:
    KW_RENAME KW_COLUMN identifier KW_TO identifier
  ;

constraint_clause:
    KW_ADD inline_constraint_nostate_list
  | KW_ADD key_constraint
  | KW_MODIFY KW_CONSTRAINT identifier
  | KW_MODIFY KW_CONSTRAINT identifier constraint_state
  | KW_RENAME KW_CONSTRAINT identifier KW_TO identifier
  | KW_DROP KW_PRIMARY KW_KEY drop_index_option_opt
  | KW_DROP KW_UNIQUE '(' object_name_list ')' drop_index_option_opt
  | KW_DROP KW_CONSTRAINT identifier
  | KW_DROP KW_CONSTRAINT identifier KW_CASCADE
  ;

drop_column_options:
    KW_CASCADE KW_CONSTRAINTS
  | KW_INVALIDATE
  | KW_CASCADE KW_CONSTRAINTS KW_INVALIDATE
  | KW_INVALIDATE KW_CASCADE KW_CONSTRAINTS
  | %empty
  ;

checkpoint_opt:
    KW_CHECKPOINT integer_literal
  | %empty
  ;

drop_index_option_opt:
    KW_CASCADE
  | KW_CASCADE KW_KEEP KW_INDEX
  | KW_CASCADE KW_DROP KW_INDEX
  | KW_KEEP KW_INDEX
  | KW_DROP KW_INDEX
  | %empty
  ;

enable_disable_clause_opt:
    enable_disable_clause
  | %empty
  ;

enable_disable_clause:
    enable_disable_item_list
  ;

enable_disable_item_list:
    enable_disable_item
  | enable_disable_item_list enable_disable_item
  ;

enable_disable_item:
    enable_disable KW_TABLE KW_LOCK
  | enable_disable KW_ALL KW_TRIGGERS
  | enable_disable validate_opt KW_UNIQUE '(' identifier_list ')' using_index_clause_opt exceptions_clause_opt drop_index_option_opt
  | enable_disable validate_opt KW_PRIMARY KW_KEY using_index_clause_opt exceptions_clause_opt drop_index_option_opt
  | enable_disable validate_opt KW_CONSTRAINT identifier using_index_clause_opt exceptions_clause_opt drop_index_option_opt
  | enable_disable
  | enable_disable KW_VALIDATE
  | enable_disable KW_NOVALIDATE
  ;

enable_disable:
    KW_ENABLE
  | KW_DISABLE
  ;
