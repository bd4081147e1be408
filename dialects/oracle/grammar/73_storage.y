/* Physical properties and storage. */

%nterm <Node> physical_properties_opt physical_properties segment_attributes_clause segment_attribute logging_clause
  physical_attributes_clause physical_attribute storage_clause storage_option;
%nterm <List> segment_attribute_list physical_attribute_list storage_option_list;

physical_properties_opt:
    physical_properties
  | %empty
  ;

physical_properties:
    segment_attributes_clause
  | KW_ORGANIZATION KW_HEAP
  | KW_ORGANIZATION KW_HEAP segment_attributes_clause
  | KW_ORGANIZATION KW_INDEX index_org_table_clause_opt
  | KW_ORGANIZATION KW_INDEX segment_attributes_clause index_org_table_clause_opt
  | KW_ORGANIZATION KW_EXTERNAL external_table_clause
  | KW_CLUSTER identifier '(' identifier_list ')'
  ;

segment_attributes_clause:
    segment_attribute_list
  ;

segment_attribute_list:
    segment_attribute
  | segment_attribute_list segment_attribute
  ;

segment_attribute:
    physical_attributes_clause
  | KW_TABLESPACE identifier
  | logging_clause
  | table_compression
  ;

logging_clause:
    KW_LOGGING
  | KW_NOLOGGING
  | KW_FILESYSTEM_LIKE_LOGGING
  ;

physical_attributes_clause:
    physical_attribute_list
  ;

physical_attribute_list:
    physical_attribute
  | physical_attribute_list physical_attribute
  ;

physical_attribute:
    KW_PCTFREE integer_literal
  | KW_PCTUSED integer_literal
  | KW_INITRANS integer_literal
  | KW_MAXTRANS integer_literal
  | storage_clause
  ;

storage_clause:
    KW_STORAGE '(' storage_option_list ')'
  ;

storage_option_list:
    storage_option
  | storage_option_list storage_option
  ;

storage_option:
    KW_INITIAL integer_literal
  | KW_INITIAL integer_literal TK_IDENT
  | KW_NEXT integer_literal
  | KW_NEXT integer_literal TK_IDENT
  | KW_MINEXTENTS integer_literal
  | KW_MAXEXTENTS integer_literal
  | KW_MAXEXTENTS TK_IDENT
  | KW_PCTINCREASE integer_literal
  | KW_FREELISTS integer_literal
  | KW_FREELIST KW_GROUPS integer_literal
  | KW_OPTIMAL
  | KW_OPTIMAL KW_NULL
  | KW_OPTIMAL integer_literal
  | KW_OPTIMAL integer_literal TK_IDENT
  | KW_BUFFER_POOL KW_KEEP
  | KW_BUFFER_POOL KW_RECYCLE
  | KW_BUFFER_POOL KW_DEFAULT
  | KW_ENCRYPT
  ;
