/* Partitioned indexes. */

%nterm <Token> partition_name_opt lob_storage_kind_opt lob_storage_kind hash_partition_count;
%nterm <Node> partition_bound local_partitioned_index on_range_partitioned_table index_partition
  on_hash_partitioned_table index_subpartition_clause_opt index_subpartition_clause index_subpartition
  global_partitioned_index index_partitioning_clause segment_attributes_opt store_in_clause individual_hash_partitions
  individual_hash_partition partitioning_storage_clause partitioning_storage_item lob_partitioning_storage
  hash_partitions_by_quantity hash_partition_storage_item overflow_store_in_clause;
%nterm <List> partition_bound_list index_partition_list partition_segment_attributes index_subpartition_list
  individual_hash_partition_list partitioning_storage_items hash_partition_storage_list;

partition_name_opt:
    identifier
  | %empty
  ;

partition_bound_list:
    partition_bound
  | partition_bound_list ',' partition_bound
  ;

partition_bound:
    literal
  ;

local_partitioned_index:
    KW_LOCAL
  | KW_LOCAL on_range_partitioned_table
  | KW_LOCAL on_hash_partitioned_table
  ;

on_range_partitioned_table:
    '(' index_partition_list ')'
  ;

index_partition_list:
    index_partition
  | index_partition_list ',' index_partition
  ;

index_partition:
    KW_PARTITION index_subpartition_clause_opt
  | KW_PARTITION partition_segment_attributes index_subpartition_clause_opt
  | KW_PARTITION identifier index_subpartition_clause_opt
  | KW_PARTITION identifier partition_segment_attributes index_subpartition_clause_opt
  ;

partition_segment_attributes:
    segment_attributes_clause
  ;

on_hash_partitioned_table:
    store_in_clause
  | store_in_clause '(' index_partition_list ')'
  ;

index_subpartition_clause_opt:
    index_subpartition_clause
  | %empty
  ;

index_subpartition_clause:
    store_in_clause
  | '(' index_subpartition_list ')'
  ;

index_subpartition_list:
    index_subpartition
  | index_subpartition_list ',' index_subpartition
  ;

index_subpartition:
    KW_SUBPARTITION
  | KW_SUBPARTITION key_compression
  | KW_SUBPARTITION KW_TABLESPACE identifier
  | KW_SUBPARTITION KW_TABLESPACE identifier key_compression
  | KW_SUBPARTITION identifier
  | KW_SUBPARTITION identifier key_compression
  | KW_SUBPARTITION identifier KW_TABLESPACE identifier
  | KW_SUBPARTITION identifier KW_TABLESPACE identifier key_compression
  ;

global_partitioned_index:
    KW_GLOBAL KW_PARTITION KW_BY KW_RANGE '(' object_name_list ')' '(' index_partitioning_clause ')'
  | KW_GLOBAL KW_PARTITION KW_BY TOKEN_736 '(' object_name_list ')' individual_hash_partitions
  | KW_GLOBAL KW_PARTITION KW_BY TOKEN_736 '(' object_name_list ')' hash_partitions_by_quantity
  ;

index_partitioning_clause:
    KW_PARTITION partition_name_opt KW_VALUES KW_LESS KW_THAN partition_bound_list segment_attributes_opt
  ;

segment_attributes_opt:
    segment_attributes_clause
  | %empty
  ;

store_in_clause:
    KW_STORE KW_IN '(' identifier_list ')'
  ;

individual_hash_partitions:
    '(' individual_hash_partition_list ')'
  ;

individual_hash_partition_list:
    individual_hash_partition
  | individual_hash_partition_list ',' individual_hash_partition
  ;

individual_hash_partition:
    KW_PARTITION
  | KW_PARTITION partitioning_storage_clause
  | KW_PARTITION identifier
  | KW_PARTITION identifier partitioning_storage_clause
  ;

partitioning_storage_clause:
    partitioning_storage_items
  ;

partitioning_storage_items:
    partitioning_storage_item
  | partitioning_storage_items partitioning_storage_item
  ;

partitioning_storage_item:
    KW_TABLESPACE identifier
  | KW_OVERFLOW
  | table_compression
  | lob_partitioning_storage
  | KW_VARRAY identifier KW_STORE KW_AS lob_storage_kind_opt KW_LOB identifier
  ;

lob_partitioning_storage:
    KW_LOB '(' identifier ')' KW_STORE KW_AS
  | KW_LOB '(' identifier ')' KW_STORE KW_AS '(' KW_TABLESPACE identifier ')'
  | KW_LOB '(' identifier ')' KW_STORE KW_AS identifier
  | KW_LOB '(' identifier ')' KW_STORE KW_AS identifier '(' KW_TABLESPACE identifier ')'
  | KW_LOB '(' identifier ')' KW_STORE KW_AS lob_storage_kind '(' KW_TABLESPACE identifier ')'
  | KW_LOB '(' identifier ')' KW_STORE KW_AS lob_storage_kind identifier
  | KW_LOB '(' identifier ')' KW_STORE KW_AS lob_storage_kind identifier '(' KW_TABLESPACE identifier ')'
  ;

lob_storage_kind_opt:
    lob_storage_kind
  | %empty
  ;

lob_storage_kind:
    KW_BASICFILE
  | KW_SECUREFILE
  ;

hash_partitions_by_quantity:
    KW_PARTITIONS hash_partition_count
  | KW_PARTITIONS hash_partition_count hash_partition_storage_list
  ;

hash_partition_count:
    identifier
  ;

hash_partition_storage_list:
    hash_partition_storage_item
  | hash_partition_storage_list hash_partition_storage_item
  ;

hash_partition_storage_item:
    store_in_clause
  | table_compression
  | overflow_store_in_clause
  ;

overflow_store_in_clause:
    KW_OVERFLOW store_in_clause
  ;
