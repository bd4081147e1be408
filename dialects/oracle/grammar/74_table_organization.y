/* The physical properties of a table: a heap, an index, a cluster, or files outside the database. */

%nterm <Node> physical_properties_opt physical_properties index_org_table_clause_opt index_org_table_item
  mapping_table_clause index_org_overflow_clause external_table_clause external_table_source external_data_properties
  external_data_access opaque_format_spec location_item;
%nterm <List> index_org_table_item_list location_list;
%nterm <Token> reject_limit_value;

physical_properties_opt:
    physical_properties
  | %empty
  ;

physical_properties:
    segment_attributes_clause
      { $$ = Element(p, &_TOraclePhysical_properties::SegmentAttributes, $1); }
  | KW_ORGANIZATION KW_HEAP segment_attributes_opt
      { $$ = Element<_TOraclePhysical_properties>(p, {$1, $2, {}, $3}); }
  | KW_ORGANIZATION KW_INDEX segment_attributes_opt index_org_table_clause_opt
      { $$ = Element<_TOraclePhysical_properties>(p, {$1, {}, $2, $3, $4}); }
  | KW_ORGANIZATION KW_EXTERNAL external_table_clause
      { $$ = Element<_TOraclePhysical_properties>(p, {$1, {}, {}, {}, {}, $2, $3}); }
  | KW_CLUSTER identifier '(' identifier_list ')'
      { $$ = Element(p, &_TOraclePhysical_properties::ClusterToken, {$1, $2, $3, $4, $5}); }
  ;

index_org_table_clause_opt:
    index_org_table_item_list  { $$ = Element(p, &_TOracleIndex_org_table_clause::Items, $1); }
  | %empty
  ;

index_org_table_item_list:
    index_org_table_item                            { $$ = p.MakeList($1); }
  | index_org_table_item_list index_org_table_item  { $$ = p.Append($1, $2); }
  ;

index_org_table_item:
    KW_PCTTHRESHOLD integer_literal  { $$ = Element<_TOracleIndex_org_table_clause_item>(p, {$1, $2}); }
  | mapping_table_clause             { $$ = Element(p, &_TOracleIndex_org_table_clause_item::MappingTable, $1); }
  | index_org_overflow_clause        { $$ = Element(p, &_TOracleIndex_org_table_clause_item::Overflow, $1); }
  ;

mapping_table_clause:
    KW_MAPPING KW_TABLE  { $$ = Element<_TOracleMapping_table_clause>(p, {$1, $2}); }
  | KW_NOMAPPING         { $$ = Element<_TOracleMapping_table_clause>(p, {$1}); }
  ;

index_org_overflow_clause:
    KW_OVERFLOW segment_attributes_opt
      { $$ = Element(p, &_TOracleIndex_org_overflow_clause::OverflowToken, {$1, $2}); }
  | KW_INCLUDING identifier KW_OVERFLOW segment_attributes_opt
      { $$ = Element<_TOracleIndex_org_overflow_clause>(p, {$1, $2, $3, $4}); }
  ;

external_table_clause:
    external_table_source
  | external_table_source KW_REJECT KW_LIMIT reject_limit_value
      { $$ = Fill($1, &_TOracleExternal_table_clause::RejectToken, {$2, $3, $4}); }
  ;

external_table_source:
    '(' external_data_properties ')'
      { $$ = Element<_TOracleExternal_table_clause>(p, {$1, {}, {}, $2, $3}); }
  | '(' KW_TYPE identifier external_data_properties ')'
      { $$ = Element<_TOracleExternal_table_clause>(p, {$1, $2, $3, $4, $5}); }
  ;

external_data_properties:
    external_data_access KW_LOCATION '(' location_list ')'
      { $$ = Fill($1, &_TOracleExternal_data_properties::LocationToken, {$2, $3, $4, $5}); }
  ;

external_data_access:
    KW_DEFAULT KW_DIRECTORY identifier
      { $$ = Element<_TOracleExternal_data_properties>(p, {$1, $2, $3}); }
  | KW_DEFAULT KW_DIRECTORY identifier KW_ACCESS KW_PARAMETERS '(' opaque_format_spec ')'
      { $$ = Element<_TOracleExternal_data_properties>(p, {$1, $2, $3, $4, $5, {}, {}, {}, $6, $7, $8}); }
  | KW_DEFAULT KW_DIRECTORY identifier KW_ACCESS KW_PARAMETERS KW_USING KW_CLOB subquery
      { $$ = Element<_TOracleExternal_data_properties>(p, {$1, $2, $3, $4, $5, $6, $7, $8}); }
  ;

/* Reduced directly behind its "(", before any lookahead: the action takes all up to the ")". */
opaque_format_spec:
    %empty  { $$ = ReadOpaqueFormat(p); }
  ;

location_list:
    location_item                    { $$ = p.MakeList($1); }
  | location_list ',' location_item  { $$ = p.Append($1, $3, $2); }
  ;

location_item:
    identifier ':' string_literal  { $$ = Element<_TOracleDirectory_location>(p, {$1, $2, $3}); }
  | string_literal                 { $$ = Element(p, &_TOracleDirectory_location::FileName, $1); }
  ;

reject_limit_value:
    integer_literal
  | KW_UNLIMITED
  ;
