/* CREATE INDEX, USING INDEX, domain and XML indexes. */

%nterm <Token> validate_opt indextype_name;
%nterm <Node> create_index_statement index_properties_opt index_properties index_attributes index_attribute
  parallel_clause parallel_clause_opt table_compression compress_for_operations key_compression compress_prefix_length
  compress_keyword using_index_clause using_index_clause_opt exceptions_clause exceptions_clause_opt domain_index_clause
  local_domain_index_clause_opt local_domain_index_clause partition_parameters_item xmlindex_clause
  local_xmlindex_clause_opt local_xmlindex_clause;
%nterm <List> index_column_list index_column_items index_property_list index_attribute_list partition_parameters_list;
%nterm <ClauseNode> index_kind_opt index_column;

create_index_statement:
    KW_CREATE index_kind_opt KW_INDEX object_name KW_ON object_name '(' index_column_list ')' index_properties_opt
  ;

index_kind_opt:
    KW_UNIQUE
  | KW_BITMAP
  | %empty
  ;

index_column_list:
    index_column_items
  ;

index_column_items:
    index_column
  | index_column_items ',' index_column
  ;

index_column:
    value_expr
  | value_expr KW_ASC
  | value_expr KW_DESC
  ;

index_properties_opt:
    index_properties
  | %empty
  ;

index_properties:
    KW_INDEXTYPE KW_IS domain_index_clause
  | KW_INDEXTYPE KW_IS xmlindex_clause
  | index_property_list
  ;

index_property_list:
    global_partitioned_index
  | local_partitioned_index
  | index_attributes
  | global_partitioned_index index_attributes
  | local_partitioned_index index_attributes
  | index_attributes global_partitioned_index
  | index_attributes local_partitioned_index
  ;

index_attributes:
    index_attribute_list
  ;

index_attribute_list:
    index_attribute
  | index_attribute_list index_attribute
  ;

index_attribute:
    physical_attributes_clause
  | logging_clause
  | KW_TABLESPACE identifier
  | key_compression
  | KW_ONLINE
  | KW_SORT
  | KW_NOSORT
  | KW_REVERSE
  | KW_VISIBLE
  | KW_INVISIBLE
  | parallel_clause
  ;

parallel_clause:
    KW_PARALLEL
  | KW_PARALLEL integer_literal
  | KW_NOPARALLEL
  ;

parallel_clause_opt:
    parallel_clause
  | %empty
  ;

table_compression:
    compress_keyword
  | compress_for_operations
  | compress_prefix_length
  ;

compress_for_operations:
    KW_COMPRESS TK_COMPRESS_FOR KW_ALL KW_OPERATIONS
  | KW_COMPRESS TK_COMPRESS_FOR KW_DIRECT_LOAD KW_OPERATIONS
  ;

key_compression:
    compress_keyword
  | compress_prefix_length
  ;

compress_prefix_length:
    KW_COMPRESS integer_literal
  ;

compress_keyword:
    KW_COMPRESS
  | KW_NOCOMPRESS
  ;

using_index_clause:
    KW_USING KW_INDEX object_name
  | KW_USING KW_INDEX '(' create_index_statement ')'
  | KW_USING KW_INDEX index_properties
  | KW_USING KW_NO KW_INDEX
  | KW_USING KW_INDEX
  ;

using_index_clause_opt:
    using_index_clause
  | %empty
  ;

exceptions_clause:
    KW_EXCEPTIONS KW_INTO object_name
  ;

exceptions_clause_opt:
    exceptions_clause
  | %empty
  ;

validate_opt:
    KW_VALIDATE
  | KW_NOVALIDATE
  | %empty
  ;

domain_index_clause:
    indextype_name local_domain_index_clause_opt parallel_clause_opt
  | indextype_name local_domain_index_clause_opt parallel_clause_opt KW_PARAMETERS '(' string_literal ')'
  ;

indextype_name:
    identifier
  ;

local_domain_index_clause_opt:
    local_domain_index_clause
  | %empty
  ;

local_domain_index_clause:
    KW_LOCAL
  | KW_LOCAL '(' partition_parameters_list ')'
  ;

partition_parameters_list:
    partition_parameters_item
  | partition_parameters_list ',' partition_parameters_item
  ;

partition_parameters_item:
    KW_PARTITION identifier
  | KW_PARTITION identifier KW_PARAMETERS string_literal
  | KW_PARTITION identifier KW_PARAMETERS '(' string_literal ')'
  ;

xmlindex_clause:
    TOKEN_963 local_xmlindex_clause_opt parallel_clause_opt
  | TOKEN_963 local_xmlindex_clause_opt parallel_clause_opt KW_PARAMETERS '(' string_literal ')'
  | TOKEN_962 '.' TOKEN_963 local_xmlindex_clause_opt parallel_clause_opt
  | TOKEN_962 '.' TOKEN_963 local_xmlindex_clause_opt parallel_clause_opt KW_PARAMETERS '(' string_literal ')'
  ;

local_xmlindex_clause_opt:
    local_xmlindex_clause
  | %empty
  ;

local_xmlindex_clause:
    KW_LOCAL
  | KW_LOCAL '(' partition_parameters_list ')'
  ;
