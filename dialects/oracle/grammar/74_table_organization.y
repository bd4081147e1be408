/* Index-organized and external tables. */

%nterm <Token> access_driver_type reject_limit_value;
%nterm <Node> index_org_table_clause_opt index_org_table_clause index_org_table_item mapping_table_clause
  index_org_overflow_clause external_table_clause external_data_properties opaque_format_spec location_item;
%nterm <List> index_org_table_item_list location_list;

index_org_table_clause_opt:
    index_org_table_clause
  | %empty
  ;

index_org_table_clause:
    index_org_table_item_list
  ;

index_org_table_item_list:
    index_org_table_item
  | index_org_table_item_list index_org_table_item
  ;

index_org_table_item:
    KW_PCTTHRESHOLD integer_literal
  | mapping_table_clause
  | index_org_overflow_clause
  ;

mapping_table_clause:
    KW_MAPPING KW_TABLE
  | KW_NOMAPPING
  ;

index_org_overflow_clause:
    KW_OVERFLOW
  | KW_OVERFLOW segment_attributes_clause
  | KW_INCLUDING identifier KW_OVERFLOW
  | KW_INCLUDING identifier KW_OVERFLOW segment_attributes_clause
  ;

external_table_clause:
    '(' external_data_properties ')'
  | '(' KW_TYPE access_driver_type external_data_properties ')'
  | '(' external_data_properties ')' KW_REJECT KW_LIMIT reject_limit_value
  | '(' KW_TYPE access_driver_type external_data_properties ')' KW_REJECT KW_LIMIT reject_limit_value
  ;

external_data_properties:
    KW_DEFAULT KW_DIRECTORY identifier KW_LOCATION '(' location_list ')'
  | KW_DEFAULT KW_DIRECTORY identifier KW_ACCESS KW_PARAMETERS '(' opaque_format_spec ')' KW_LOCATION '(' location_list ')'
  | KW_DEFAULT KW_DIRECTORY identifier KW_ACCESS KW_PARAMETERS KW_USING KW_CLOB subquery KW_LOCATION '(' location_list ')'
  ;

opaque_format_spec:
    %empty
  ;

location_list:
    location_item
  | location_list ',' location_item
  ;

location_item:
    identifier ':' string_literal
  | string_literal
  ;

access_driver_type:
    identifier
  ;

reject_limit_value:
    integer_literal
  | KW_UNLIMITED
  ;
