/* The partitions of an index. */

%nterm <Node> partitioned_index local_partitioned_index on_range_partitioned_table on_hash_partitioned_table
  index_partition index_subpartition_clause_opt index_subpartition key_compression_opt store_in_clause
  global_partitioned_index global_hash_columns index_partitioning_clause individual_hash_partitions
  individual_hash_partition partitioning_storage_opt partitioning_storage_item lob_partitioning_storage
  lob_partitioning_segment lob_partitioning_column hash_partitions_by_quantity hash_partition_storage_item;
%nterm <List> index_partition_list index_subpartition_list partition_bound_list
  individual_hash_partition_list partitioning_storage_items hash_partition_storage_list;
%nterm <Token> partition_name_opt lob_storage_kind_opt lob_storage_kind;

partitioned_index:
    local_partitioned_index
  | global_partitioned_index
  ;

partition_name_opt:
    identifier
  | %empty
  ;

store_in_clause:
    KW_STORE KW_IN '(' identifier_list ')'  { $$ = Element<_TOracleStoreintablespace>(p, {$1, $2, $3, $4, $5}); }
  ;

/* --- LOCAL --- */

local_partitioned_index:
    KW_LOCAL                             { $$ = Element<_TOracleLocal_partitioned_index>(p, {$1}); }
  | KW_LOCAL on_range_partitioned_table  { $$ = Element<_TOracleLocal_partitioned_index>(p, {$1, $2}); }
  | KW_LOCAL on_hash_partitioned_table   { $$ = Element<_TOracleLocal_partitioned_index>(p, {$1, {}, $2}); }
  ;

on_range_partitioned_table:
    '(' index_partition_list ')'  { $$ = Element<_TOracleOn_range_partitioned_table>(p, {$1, $2, $3}); }
  ;

on_hash_partitioned_table:
    store_in_clause
      { $$ = Element<_TOracleOn_hash_partitioned_table>(p, {$1}); }
  | store_in_clause '(' index_partition_list ')'
      { $$ = Element<_TOracleOn_hash_partitioned_table>(p, {$1, $2, $3, $4}); }
  ;

index_partition_list:
    index_partition                           { $$ = p.MakeList($1); }
  | index_partition_list ',' index_partition  { $$ = p.Append($1, $3, $2); }
  ;

/* A word that can begin what follows the name is no name: PARTITION STORAGE (..) */
index_partition:
    KW_PARTITION index_subpartition_clause_opt
      { $$ = Element<_TOracleOn_range_partitioned_table_item>(p, {$1, {}, {}, $2}); }
  | KW_PARTITION segment_attributes_clause index_subpartition_clause_opt
      { $$ = Element<_TOracleOn_range_partitioned_table_item>(p, {$1, {}, p.MakeList($2), $3}); }
  | KW_PARTITION identifier index_subpartition_clause_opt
      { $$ = Element<_TOracleOn_range_partitioned_table_item>(p, {$1, $2, {}, $3}); }
  | KW_PARTITION identifier segment_attributes_clause index_subpartition_clause_opt
      { $$ = Element<_TOracleOn_range_partitioned_table_item>(p, {$1, $2, p.MakeList($3), $4}); }
  ;

index_subpartition_clause_opt:
    store_in_clause                  { $$ = Element<_TOracleIndex_subpartition_clause>(p, {$1}); }
  | '(' index_subpartition_list ')'  { $$ = Element<_TOracleIndex_subpartition_clause>(p, {{}, $1, $2, $3}); }
  | %empty
  ;

index_subpartition_list:
    index_subpartition                              { $$ = p.MakeList($1); }
  | index_subpartition_list ',' index_subpartition  { $$ = p.Append($1, $3, $2); }
  ;

index_subpartition:
    KW_SUBPARTITION partition_name_opt key_compression_opt
      { $$ = Element<_TOracleOn_index_subpartition_clause_item>(p, {$1, $2, {}, {}, $3}); }
  | KW_SUBPARTITION partition_name_opt KW_TABLESPACE identifier key_compression_opt
      { $$ = Element<_TOracleOn_index_subpartition_clause_item>(p, {$1, $2, $3, $4, $5}); }
  ;

key_compression_opt:
    key_compression
  | %empty
  ;

/* --- GLOBAL --- */

global_partitioned_index:
    KW_GLOBAL KW_PARTITION KW_BY KW_RANGE '(' object_name_list ')' '(' index_partitioning_clause ')'
      { $$ = Element<_TOracleGlobal_partitioned_index>(p, {$1, $2, $3, $4, {}, $5, $6, $7, $8, $9, $10}); }
  | global_hash_columns individual_hash_partitions
      { $$ = Fill($1, &_TOracleGlobal_partitioned_index::IndividualHashPartitions, {$2}); }
  | global_hash_columns hash_partitions_by_quantity
      { $$ = Fill($1, &_TOracleGlobal_partitioned_index::HashPartitionsByQuantity, {$2}); }
  ;

index_partitioning_clause:
    KW_PARTITION partition_name_opt KW_VALUES KW_LESS KW_THAN partition_bound_list segment_attributes_opt
      { $$ = Element<_TOracleIndex_partitioning_clause>(p, {$1, $2, $3, $4, $5, $6, $7}); }
  ;

partition_bound_list:
    literal                           { $$ = p.MakeList($1); }
  | partition_bound_list ',' literal  { $$ = p.Append($1, $3, $2); }
  ;

/* .. BY HASH. Only a handler of OnParserToken gives the word this code. */
global_hash_columns:
    KW_GLOBAL KW_PARTITION KW_BY TOKEN_736 '(' object_name_list ')'
      { $$ = Element<_TOracleGlobal_partitioned_index>(p, {$1, $2, $3, {}, $4, $5, $6, $7}); }
  ;

individual_hash_partitions:
    '(' individual_hash_partition_list ')'  { $$ = Element<_TOracleIndividual_hash_partitions>(p, {$1, $2, $3}); }
  ;

individual_hash_partition_list:
    individual_hash_partition                                     { $$ = p.MakeList($1); }
  | individual_hash_partition_list ',' individual_hash_partition  { $$ = p.Append($1, $3, $2); }
  ;

individual_hash_partition:
    KW_PARTITION partition_name_opt partitioning_storage_opt
      { $$ = Element<_TOracleIndividual_hash_partition_item>(p, {$1, $2, $3}); }
  ;

partitioning_storage_opt:
    partitioning_storage_items  { $$ = Element(p, &_TOraclePartitioning_storage_clause::Items, $1); }
  | %empty
  ;

partitioning_storage_items:
    partitioning_storage_item                             { $$ = p.MakeList($1); }
  | partitioning_storage_items partitioning_storage_item  { $$ = p.Append($1, $2); }
  ;

partitioning_storage_item:
    KW_TABLESPACE identifier  { $$ = Element<_TOraclePartitioning_storage_clause_item>(p, {$1, $2}); }
  | KW_OVERFLOW               { $$ = Element(p, &_TOraclePartitioning_storage_clause_item::OverflowToken, $1); }
  | table_compression         { $$ = Element(p, &_TOraclePartitioning_storage_clause_item::Compression, $1); }
  | lob_partitioning_storage  { $$ = Element(p, &_TOraclePartitioning_storage_clause_item::LobStorage, $1); }
  | KW_VARRAY identifier KW_STORE KW_AS lob_storage_kind_opt KW_LOB identifier
      { $$ = Element(p, &_TOraclePartitioning_storage_clause_item::VarrayToken, {$1, $2, $3, $4, $5, $6, $7}); }
  ;

lob_partitioning_storage:
    lob_partitioning_segment
  | lob_partitioning_segment '(' KW_TABLESPACE identifier ')'
      { $$ = Fill($1, &_TOracleLOB_partitioning_storage::LeftParen2, {$2, $3, $4, $5}); }
  | lob_partitioning_column lob_storage_kind '(' KW_TABLESPACE identifier ')'
      { $$ = Fill($1, &_TOracleLOB_partitioning_storage::LobStorageKind, {$2, {}, $3, $4, $5, $6}); }
  ;

lob_partitioning_segment:
    lob_partitioning_column
  | lob_partitioning_column identifier
      { $$ = Fill($1, &_TOracleLOB_partitioning_storage::SegmentName, {$2}); }
  | lob_partitioning_column lob_storage_kind identifier
      { $$ = Fill($1, &_TOracleLOB_partitioning_storage::LobStorageKind, {$2, $3}); }
  ;

lob_partitioning_column:
    KW_LOB '(' identifier ')' KW_STORE KW_AS
      { $$ = Element<_TOracleLOB_partitioning_storage>(p, {$1, $2, $3, $4, $5, $6}); }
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
    KW_PARTITIONS identifier
      { $$ = Element<_TOracleHash_partitions_by_quantity>(p, {$1, $2}); }
  | KW_PARTITIONS identifier hash_partition_storage_list
      { $$ = Element<_TOracleHash_partitions_by_quantity>(p, {$1, $2, $3}); }
  ;

hash_partition_storage_list:
    hash_partition_storage_item                              { $$ = p.MakeList($1); }
  | hash_partition_storage_list hash_partition_storage_item  { $$ = p.Append($1, $2); }
  ;

hash_partition_storage_item:
    store_in_clause
  | table_compression
  | KW_OVERFLOW store_in_clause  { $$ = Element<_TOracleOverflowstoreintablespace>(p, {$1, $2}); }
  ;
