/* The other properties of a table: CACHE, PARALLEL, and how its LOB columns are stored. */

%nterm <Node> table_properties_opt table_properties column_properties lob_storage_clause lob_columns
  lob_storage_parameters lob_parameter;
%nterm <List> column_properties_list lob_parameters_list;

table_properties_opt:
    table_properties
  | %empty
  ;

table_properties:
    cache_clause            { $$ = Element(p, &_TOracleCreate_table_properties::CacheToken, $1); }
  | parallel_clause         { $$ = Element(p, &_TOracleCreate_table_properties::ParallelClause, $1); }
  | column_properties_list  { $$ = Element(p, &_TOracleCreate_table_properties::ColumnProperties, $1); }
  ;

column_properties_list:
    column_properties                         { $$ = p.MakeList($1); }
  | column_properties_list column_properties  { $$ = p.Append($1, $2); }
  ;

column_properties:
    lob_storage_clause  { $$ = OfKind(cpLobStorage, Element(p, &_TOraclecolumn_properties::LobStorage, $1)); }
  ;

lob_storage_clause:
    lob_columns '(' lob_storage_parameters ')'
      { $$ = Fill($1, &_TOracleLob_storage_clause::ParamsLeftParen, {$2, $3, $4}); }
  | lob_columns identifier
      { $$ = Fill($1, &_TOracleLob_storage_clause::SegmentName, {$2}); }
  | lob_columns identifier '(' lob_storage_parameters ')'
      { $$ = Fill($1, &_TOracleLob_storage_clause::SegmentName, {$2, $3, $4, $5}); }
  ;

lob_columns:
    KW_LOB '(' identifier_list ')' KW_STORE KW_AS
      { $$ = Element<_TOracleLob_storage_clause>(p, {$1, $2, $3, $4, $5, $6}); }
  ;

lob_storage_parameters:
    KW_TABLESPACE identifier
      { $$ = OfKind(lobTablespace, Element<_TOracleLob_Storage_parameters_item>(p, {$1, $2})); }
  | KW_TABLESPACE identifier lob_parameters_list
      { $$ = OfKind(lobTablespaceParameters, Element<_TOracleLob_Storage_parameters_item>(p, {$1, $2, $3})); }
  | KW_TABLESPACE identifier lob_parameters_list storage_clause
      { $$ = OfKind(lobTablespaceParametersStorage,
                    Element<_TOracleLob_Storage_parameters_item>(p, {$1, $2, $3, $4})); }
  | lob_parameters_list
      { $$ = OfKind(lobParameters, Element(p, &_TOracleLob_Storage_parameters_item::LobParameters, $1)); }
  | lob_parameters_list storage_clause
      { $$ = OfKind(lobParametersStorage, Element(p, &_TOracleLob_Storage_parameters_item::LobParameters, {$1, $2})); }
  | storage_clause
      { $$ = OfKind(lobStorage, Element(p, &_TOracleLob_Storage_parameters_item::StorageClause, $1)); }
  ;

lob_parameters_list:
    lob_parameter                      { $$ = p.MakeList($1); }
  | lob_parameters_list lob_parameter  { $$ = p.Append($1, $2); }
  ;

lob_parameter:
    KW_ENABLE KW_STORAGE KW_IN KW_ROW
      { $$ = OfKind(lbEnableStorageInRow, Element<_TOracleLob_parameters_item>(p, {$1, {}, $2, $3, $4})); }
  | KW_DISABLE KW_STORAGE KW_IN KW_ROW
      { $$ = OfKind(lbDisableStorageInRow, Element<_TOracleLob_parameters_item>(p, {{}, $1, $2, $3, $4})); }
  | KW_CHUNK integer_literal
      { $$ = OfKind(lbChunk, Element(p, &_TOracleLob_parameters_item::ChunkToken, {$1, $2})); }
  | KW_PCTVERSION integer_literal
      { $$ = OfKind(lbPctversion, Element(p, &_TOracleLob_parameters_item::PctversionToken, {$1, $2})); }
  | KW_FREEPOOLS integer_literal
      { $$ = OfKind(lbFreepools, Element(p, &_TOracleLob_parameters_item::FreepoolsToken, {$1, $2})); }
  | KW_NOCACHE
      { $$ = OfKind(lbNocache, Element(p, &_TOracleLob_parameters_item::NocacheToken, $1)); }
  | KW_CACHE
      { $$ = OfKind(lbCache, Element(p, &_TOracleLob_parameters_item::CacheToken, $1)); }
  ;
