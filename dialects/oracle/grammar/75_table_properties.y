/* Table properties and LOB storage. */

%nterm <Node> table_properties_opt table_properties column_properties lob_storage_clause lob_storage_parameters
  lob_parameter;
%nterm <List> column_properties_list lob_parameters_list;

table_properties_opt:
    table_properties
  | %empty
  ;

table_properties:
    cache_clause
  | parallel_clause
  | column_properties_list
  ;

column_properties_list:
    column_properties
  | column_properties_list column_properties
  ;

column_properties:
    lob_storage_clause
  ;

lob_storage_clause:
    KW_LOB '(' identifier_list ')' KW_STORE KW_AS '(' lob_storage_parameters ')'
  | KW_LOB '(' identifier_list ')' KW_STORE KW_AS identifier
  | KW_LOB '(' identifier_list ')' KW_STORE KW_AS identifier '(' lob_storage_parameters ')'
  ;

lob_storage_parameters:
    KW_TABLESPACE identifier
  | KW_TABLESPACE identifier lob_parameters_list
  | KW_TABLESPACE identifier lob_parameters_list storage_clause
  | lob_parameters_list
  | lob_parameters_list storage_clause
  | storage_clause
  ;

lob_parameters_list:
    lob_parameter
  | lob_parameters_list lob_parameter
  ;

lob_parameter:
    KW_ENABLE KW_STORAGE KW_IN KW_ROW
  | KW_DISABLE KW_STORAGE KW_IN KW_ROW
  | KW_CHUNK integer_literal
  | KW_PCTVERSION integer_literal
  | KW_FREEPOOLS integer_literal
  | KW_NOCACHE
  | KW_CACHE
  ;
