/* What stands behind a table: PIVOT and UNPIVOT, partitions, samples, flashback. */

%nterm <Token> scn_or_timestamp partition_word;
%nterm <Node> pivot_table_reference pivot_table pivot_clause unpivot_clause pivot_aggregate pivot_aggregate_function
  partition_extension_opt table_partition_sample table_partition table_sample flashback_query_clause px_granule_clause;
%nterm <List> pivot_aggregates pivot_aggregate_list pivot_columns pivot_values unpivot_in_list unpivot_in_item
  column_names;

pivot_table_reference:
    paren_subquery pivot_table           { $$ = AddPivot(MakeTableRef(p, $1), $2); }
  | object_name pivot_table              { $$ = AddPivot(MakeTableRef(p, $1), $2); }
  | object_name table_alias pivot_table  { $$ = AddPivot(MakeTableRef(p, $1, $2), $3); }
  | '(' pivot_table_reference ')'        { $$ = EncloseTable($1, $2, $3); }
  ;

pivot_table:
    KW_PIVOT pivot_clause                  { $$ = MakePivotTable(p, $1, $2, nullptr); }
  | KW_PIVOT pivot_clause table_alias      { $$ = MakePivotTable(p, $1, $2, $3); }
  | KW_UNPIVOT unpivot_clause              { $$ = MakePivotTable(p, $1, $2, nullptr); }
  | KW_UNPIVOT unpivot_clause table_alias  { $$ = MakePivotTable(p, $1, $2, $3); }
  ;

pivot_clause:
    xml_opt '(' pivot_aggregates KW_FOR pivot_columns KW_IN pivot_values ')'
      { $$ = MakePivotClause(p, p.MergeLists(p.MergeLists($3, $5), $7)); }
  ;

unpivot_clause:
    xml_opt '(' unpivot_values KW_FOR pivot_columns KW_IN '(' unpivot_in_list ')' ')'
      { $$ = MakePivotClause(p, $8); }
  ;

xml_opt:
    KW_XML
  | %empty
  ;

pivot_aggregates:
    pivot_aggregate_list
  | '(' pivot_aggregate_list ')'  { $$ = $2; }
  ;

pivot_aggregate_list:
    pivot_aggregate                           { $$ = p.MakeList($1); }
  | pivot_aggregate_list ',' pivot_aggregate  { $$ = p.Append($1, $3, $2); }
  ;

pivot_aggregate:
    pivot_aggregate_function
  | pivot_aggregate_function column_alias  { $$ = MakeSelectItem(p, $1, $2); }
  ;

pivot_aggregate_function:
    function_call  { $$ = p.MakeExpression(Expr_FuncCall, nullptr, $1); }
  ;

pivot_columns:
    object_name           { $$ = p.MakeList($1); }
  | '(' column_names ')'  { $$ = $2; }
  ;

pivot_values:
    '(' select_item_list ')'  { $$ = $2; }
  | paren_subquery            { $$ = p.MakeList(MakeSubquery(p, $1)); }
  ;

unpivot_values:
    identifier_list
  | '(' identifier_list ')'
  ;

unpivot_in_list:
    unpivot_in_item
  | unpivot_in_list ',' unpivot_in_item  { $$ = p.MergeLists($1, $3); }
  ;

unpivot_in_item:
    identifier unpivot_alias_opt            { $$ = p.MakeList(p.MakeAttr($1)); }
  | '(' column_names ')' unpivot_alias_opt  { $$ = $2; }
  ;

column_names:
    identifier                   { $$ = p.MakeList(p.MakeAttr($1)); }
  | column_names ',' identifier  { $$ = p.Append($1, p.MakeAttr($3), $2); }
  ;

unpivot_alias_opt:
    KW_AS unpivot_alias_value
  | KW_AS '(' unpivot_alias_value_list ')'
  | %empty
  ;

unpivot_alias_value_list:
    unpivot_alias_value
  | unpivot_alias_value_list ',' unpivot_alias_value
  ;

unpivot_alias_value:
    integer_literal
  | string_literal
  ;

partition_word:
    KW_PARTITION
  | KW_SUBPARTITION
  ;

partition_extension_opt:
    partition_word '(' object_name ')'
      { $$ = Element<_TOraclePartition_extension_clause>(p, {$1, {}, $2, $3, {}, $4}); }
  | partition_word KW_BY '(' object_name_items ')'
      { $$ = Element<_TOraclePartition_extension_clause>(p, {$1, $2, $3, {}, $4, $5}); }
  | %empty
  ;

table_partition_sample:
    table_partition
  | table_sample
  | table_sample KW_SEED '(' expr ')'  { $$ = Fill($1, &TLz_OracleTableSample::SeedToken, {$2, $3, $4, $5}); }
  ;

table_partition:
    partition_word '(' expr ')'        { $$ = Element<TLz_OracleTableSample>(p, {$1, {}, $2, $3, $4}); }
  | partition_word KW_BY '(' expr ')'  { $$ = Element<TLz_OracleTableSample>(p, {$1, $2, $3, $4, $5}); }
  ;

table_sample:
    KW_SAMPLE '(' expr ')'
      { $$ = Element(p, &TLz_OracleTableSample::SampleToken, {$1, {}, $2, $3, $4}); }
  | KW_SAMPLE KW_BLOCK '(' expr ')'
      { $$ = Element(p, &TLz_OracleTableSample::SampleToken, {$1, $2, $3, $4, $5}); }
  | table_partition KW_SAMPLE '(' expr ')'
      { $$ = Fill($1, &TLz_OracleTableSample::SampleToken, {$2, {}, $3, $4, $5}); }
  | table_partition KW_SAMPLE KW_BLOCK '(' expr ')'
      { $$ = Fill($1, &TLz_OracleTableSample::SampleToken, {$2, $3, $4, $5, $6}); }
  ;

flashback_query_clause:
    KW_AS KW_OF scn_or_timestamp expr  { $$ = MakeAsOf(p, $1, $2, $3, $4); }
  | KW_VERSIONS KW_BETWEEN scn_or_timestamp expr KW_AND expr
      { $$ = MakeVersions(p, $1, $2, $3, $4, $5, $6); }
  ;

scn_or_timestamp:
    KW_SCN
  | KW_TIMESTAMP
  ;

px_granule_clause:
    KW_PX_GRANULE '(' expr ',' TK_IDENT ',' TK_IDENT ')'
      { $$ = Element<TLz_PxGranuleClause>(p, {$1, $2, $3, $4, AsKeyword($5), $6, AsKeyword($7), $8}); }
  ;
