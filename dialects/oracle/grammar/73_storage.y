/* How tables and indexes are stored: segment attributes, STORAGE, PARALLEL, COMPRESS. */

%nterm <Node> segment_attributes_opt segment_attributes_clause segment_attribute logging_clause
  physical_attributes_clause physical_attribute storage_clause storage_option parallel_clause_opt parallel_clause
  table_compression key_compression;
%nterm <List> segment_attribute_list physical_attribute_list storage_option_list;
%nterm <Token> cache_clause_opt cache_clause;

segment_attributes_opt:
    segment_attributes_clause
  | %empty
  ;

segment_attributes_clause:
    segment_attribute_list  { $$ = Element(p, &_TOracleSegment_attributes_clause::Items, $1); }
  ;

segment_attribute_list:
    segment_attribute                         { $$ = p.MakeList($1); }
  | segment_attribute_list segment_attribute  { $$ = p.Append($1, $2); }
  ;

segment_attribute:
    physical_attributes_clause  { $$ = Element(p, &_TOracleSegment_attributes_clause_item::PhysicalAttributes, $1); }
  | KW_TABLESPACE identifier    { $$ = Element<_TOracleSegment_attributes_clause_item>(p, {$1, $2}); }
  | logging_clause              { $$ = Element(p, &_TOracleSegment_attributes_clause_item::LoggingClause, $1); }
  | table_compression           { $$ = Element(p, &_TOracleSegment_attributes_clause_item::TableCompression, $1); }
  ;

logging_clause:
    KW_LOGGING                  { $$ = Element(p, &_TOracleLoggingClause::LoggingToken, $1); }
  | KW_NOLOGGING                { $$ = Element(p, &_TOracleLoggingClause::LoggingToken, $1); }
  | KW_FILESYSTEM_LIKE_LOGGING  { $$ = Element(p, &_TOracleLoggingClause::LoggingToken, $1); }
  ;

physical_attributes_clause:
    physical_attribute_list  { $$ = Element(p, &_TOraclePhysical_attributes_clause::Items, $1); }
  ;

physical_attribute_list:
    physical_attribute                          { $$ = p.MakeList($1); }
  | physical_attribute_list physical_attribute  { $$ = p.Append($1, $2); }
  ;

physical_attribute:
    KW_PCTFREE integer_literal   { $$ = Element<_TOraclePhysical_attributes_clause_item>(p, {$1, $2}); }
  | KW_PCTUSED integer_literal   { $$ = Element<_TOraclePhysical_attributes_clause_item>(p, {$1, $2}); }
  | KW_INITRANS integer_literal  { $$ = Element<_TOraclePhysical_attributes_clause_item>(p, {$1, $2}); }
  | KW_MAXTRANS integer_literal  { $$ = Element<_TOraclePhysical_attributes_clause_item>(p, {$1, $2}); }
  | storage_clause               { $$ = Element(p, &_TOraclePhysical_attributes_clause_item::StorageClause, $1); }
  ;

storage_clause:
    KW_STORAGE '(' storage_option_list ')'  { $$ = Element<_TOracleStorageClause>(p, {$1, $2, $3, $4}); }
  ;

storage_option_list:
    storage_option                      { $$ = p.MakeList($1); }
  | storage_option_list storage_option  { $$ = p.Append($1, $2); }
  ;

/* TK_IDENT is the unit of a size, or UNLIMITED. */
storage_option:
    KW_INITIAL integer_literal             { $$ = MakeStorageOption(p, $1, $2); }
  | KW_INITIAL integer_literal TK_IDENT    { $$ = MakeStorageOption(p, $1, $2, AsKeyword($3)); }
  | KW_NEXT integer_literal                { $$ = MakeStorageOption(p, $1, $2); }
  | KW_NEXT integer_literal TK_IDENT       { $$ = MakeStorageOption(p, $1, $2, AsKeyword($3)); }
  | KW_MINEXTENTS integer_literal          { $$ = MakeStorageOption(p, $1, $2); }
  | KW_MAXEXTENTS integer_literal          { $$ = MakeStorageOption(p, $1, $2); }
  | KW_MAXEXTENTS TK_IDENT                 { $$ = MakeStorageOption(p, $1, AsKeyword($2)); }
  | KW_PCTINCREASE integer_literal         { $$ = MakeStorageOption(p, $1, $2); }
  | KW_FREELISTS integer_literal           { $$ = MakeStorageOption(p, $1, $2); }
  | KW_FREELIST KW_GROUPS integer_literal  { $$ = MakeStorageOption(p, $1, $2, $3); }
  | KW_OPTIMAL                             { $$ = MakeStorageOption(p, $1); }
  | KW_OPTIMAL KW_NULL                     { $$ = MakeStorageOption(p, $1, $2); }
  | KW_OPTIMAL integer_literal             { $$ = MakeStorageOption(p, $1, $2); }
  | KW_OPTIMAL integer_literal TK_IDENT    { $$ = MakeStorageOption(p, $1, $2, AsKeyword($3)); }
  | KW_BUFFER_POOL KW_KEEP                 { $$ = MakeStorageOption(p, $1, $2); }
  | KW_BUFFER_POOL KW_RECYCLE              { $$ = MakeStorageOption(p, $1, $2); }
  | KW_BUFFER_POOL KW_DEFAULT              { $$ = MakeStorageOption(p, $1, $2); }
  | KW_ENCRYPT                             { $$ = MakeStorageOption(p, $1); }
  ;

parallel_clause_opt:
    parallel_clause
  | %empty
  ;

parallel_clause:
    KW_PARALLEL                  { $$ = Element<_TOracleParallel_clause>(p, {$1}); }
  | KW_PARALLEL integer_literal  { $$ = Element<_TOracleParallel_clause>(p, {$1, $2}); }
  | KW_NOPARALLEL                { $$ = Element<_TOracleParallel_clause>(p, {$1}); }
  ;

cache_clause_opt:
    cache_clause
  | %empty
  ;

cache_clause:
    KW_CACHE
  | KW_NOCACHE
  ;

table_compression:
    key_compression
  | KW_COMPRESS TK_COMPRESS_FOR KW_ALL KW_OPERATIONS
      { $$ = Element<_TOracleKey_table_compression>(p, {$1, {}, $2, $3, {}, $4}); }
  | KW_COMPRESS TK_COMPRESS_FOR KW_DIRECT_LOAD KW_OPERATIONS
      { $$ = Element<_TOracleKey_table_compression>(p, {$1, {}, $2, {}, $3, $4}); }
  ;

key_compression:
    KW_COMPRESS                  { $$ = Element<_TOracleKey_table_compression>(p, {$1}); }
  | KW_COMPRESS integer_literal  { $$ = Element<_TOracleKey_table_compression>(p, {$1, $2}); }
  | KW_NOCOMPRESS                { $$ = Element<_TOracleKey_table_compression>(p, {$1}); }
  ;
