/* Materialized views and their logs. */

%nterm <Node> create_materialized_view_statement mv_refresh_clause_opt mv_refresh_option rollback_segment_item
  create_materialized_view_log_statement mv_log_option mv_log_with_item mv_log_column_list;
%nterm <ClauseNode> mv_of_type_opt mv_prebuilt_clause_opt mv_cache_parallel_build build_clause_opt mv_for_update_opt
  query_rewrite_clause_opt mv_log_with_clause_opt new_values_clause_opt;
%nterm <List> mv_refresh_option_list rollback_segment_list mv_log_options_opt mv_log_option_list mv_log_with_items;

create_materialized_view_statement:
    KW_CREATE KW_MATERIALIZED KW_VIEW object_name view_alias_clause_opt mv_of_type_opt mv_prebuilt_clause_opt
    physical_properties_opt mv_cache_parallel_build using_index_clause_opt mv_refresh_clause_opt mv_for_update_opt
    query_rewrite_clause_opt KW_AS subquery
      { $$ = MakeMaterializedView(p, {$1, $2, $3, $4, $5}, {$6, $7, $8, $9, $10, $11, $12, $13}, $14, $15); }
  ;

mv_of_type_opt:
    KW_OF object_name  { $$ = MakeCondition(p, $2, $1); }
  | %empty
  ;

mv_prebuilt_clause_opt:
    KW_ON KW_PREBUILT KW_TABLE                                     { $$ = p.MakeHolder($1, $2, $3); }
  | KW_ON KW_PREBUILT KW_TABLE KW_WITH KW_REDUCED KW_PRECISION     { $$ = p.MakeHolder($1, $2, $3, $4, $5, $6); }
  | KW_ON KW_PREBUILT KW_TABLE KW_WITHOUT KW_REDUCED KW_PRECISION  { $$ = p.MakeHolder($1, $2, $3, $4, $5, $6); }
  | %empty
  ;

mv_cache_parallel_build:
    cache_clause_opt parallel_clause_opt build_clause_opt  { ($$ = MakePair(p, $2, $3))->Token1 = $1; }
  ;

build_clause_opt:
    KW_BUILD KW_IMMEDIATE  { $$ = p.MakeHolder($1, $2); }
  | KW_BUILD KW_DEFERRED   { $$ = p.MakeHolder($1, $2); }
  | %empty
  ;

mv_refresh_clause_opt:
    KW_NEVER KW_REFRESH                { $$ = Element<_TOracleCreate_mv_refresh>(p, {$1, $2}); }
  | KW_REFRESH mv_refresh_option_list  { $$ = Element<_TOracleCreate_mv_refresh>(p, {{}, $1, $2}); }
  | %empty
  ;

mv_refresh_option_list:
    mv_refresh_option                         { $$ = p.MakeList($1); }
  | mv_refresh_option_list mv_refresh_option  { $$ = p.Append($1, $2); }
  ;

mv_refresh_option:
    KW_FAST                         { $$ = Element(p, &_TOracleCreate_mv_refresh_option::KwFast, $1); }
  | KW_COMPLETE                     { $$ = Element(p, &_TOracleCreate_mv_refresh_option::KwComplete, $1); }
  | KW_FORCE                        { $$ = Element(p, &_TOracleCreate_mv_refresh_option::KwForce, $1); }
  | KW_ON KW_DEMAND                 { $$ = Element(p, &_TOracleCreate_mv_refresh_option::KwOn, {$1, $2}); }
  | KW_ON KW_COMMIT                 { $$ = Element(p, &_TOracleCreate_mv_refresh_option::KwOn, {$1, {}, $2}); }
  | KW_START KW_WITH expr           { $$ = Element(p, &_TOracleCreate_mv_refresh_option::KwStart, {$1, $2, $3}); }
  | KW_NEXT expr                    { $$ = Element(p, &_TOracleCreate_mv_refresh_option::KwNext, {$1, $2}); }
  | KW_WITH KW_PRIMARY KW_KEY       { $$ = Element(p, &_TOracleCreate_mv_refresh_option::KwWith, {$1, {}, $2, $3}); }
  | KW_WITH KW_ROWID
      { $$ = Element(p, &_TOracleCreate_mv_refresh_option::KwWith, {$1, {}, {}, {}, $2}); }
  | KW_USING rollback_segment_list  { $$ = Element(p, &_TOracleCreate_mv_refresh_option::KwUsing, {$1, $2}); }
  ;

rollback_segment_list:
    rollback_segment_item                        { $$ = p.MakeList($1); }
  | rollback_segment_list rollback_segment_item  { $$ = p.Append($1, $2); }
  ;

rollback_segment_item:
    KW_DEFAULT KW_ROLLBACK KW_SEGMENT            { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_DEFAULT KW_MASTER KW_ROLLBACK KW_SEGMENT  { $$ = MakeSlots(p, $1, $2, $3, $4); }
  | KW_DEFAULT KW_LOCAL KW_ROLLBACK KW_SEGMENT   { $$ = MakeSlots(p, $1, $2, $3, $4); }
  | KW_ROLLBACK KW_SEGMENT identifier            { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_MASTER KW_ROLLBACK KW_SEGMENT identifier  { $$ = MakeSlots(p, $1, $2, $3, $4); }
  | KW_LOCAL KW_ROLLBACK KW_SEGMENT identifier   { $$ = MakeSlots(p, $1, $2, $3, $4); }
  | KW_ENFORCED KW_CONSTRAINTS                   { $$ = MakeSlots(p, $1, $2); }
  | KW_TRUSTED KW_CONSTRAINTS                    { $$ = MakeSlots(p, $1, $2); }
  ;

mv_for_update_opt:
    KW_FOR KW_UPDATE  { $$ = p.MakeHolder($1, $2); }
  | %empty
  ;

query_rewrite_clause_opt:
    enable_disable KW_QUERY KW_REWRITE  { $$ = p.MakeHolder($1, $2, $3); }
  | %empty
  ;

/* --- Logs --- */

create_materialized_view_log_statement:
    KW_CREATE KW_MATERIALIZED KW_VIEW KW_LOG KW_ON object_name mv_log_options_opt parallel_clause_opt
    mv_log_with_clause_opt new_values_clause_opt
      { $$ = MakeMaterializedViewLog(p, {$1, $2, $3, $4, $5, $6, $7, $8}, $9, $10); }
  ;

mv_log_options_opt:
    mv_log_option_list
  | %empty
  ;

mv_log_option_list:
    mv_log_option                     { $$ = p.MakeList($1); }
  | mv_log_option_list mv_log_option  { $$ = p.Append($1, $2); }
  ;

mv_log_option:
    physical_attributes_clause  { $$ = Element(p, &_TOracleCreatematerializedviewlog_option::PhysicalAttributes, $1); }
  | logging_clause              { $$ = Element(p, &_TOracleCreatematerializedviewlog_option::LoggingClause, $1); }
  | KW_TABLESPACE identifier    { $$ = Element(p, &_TOracleCreatematerializedviewlog_option::KwTablespace, {$1, $2}); }
  | cache_clause                { $$ = Element(p, &_TOracleCreatematerializedviewlog_option::CacheToken, $1); }
  ;

mv_log_with_clause_opt:
    KW_WITH mv_log_with_items  { $$ = MakeClause(p, $2, $1); }
  | %empty
  ;

mv_log_with_items:
    mv_log_with_item                      { $$ = p.MakeList($1); }
  | mv_log_column_list                    { $$ = p.MakeList($1); }
  | mv_log_with_items mv_log_column_list  { $$ = p.Append($1, $2); }
  | mv_log_with_items ',' mv_log_with_item  { $$ = p.Append($1, $3, $2); }
  ;

mv_log_with_item:
    KW_OBJECT KW_ID    { $$ = Element(p, &_TOracleCreatematerializedviewlog_withoption::KwObject, {$1, $2}); }
  | KW_PRIMARY KW_KEY  { $$ = Element(p, &_TOracleCreatematerializedviewlog_withoption::KwPrimary, {$1, $2}); }
  | KW_ROWID           { $$ = Element(p, &_TOracleCreatematerializedviewlog_withoption::KwRowid, $1); }
  | KW_SEQUENCE        { $$ = Element(p, &_TOracleCreatematerializedviewlog_withoption::KwSequence, $1); }
  ;

mv_log_column_list:
    '(' identifier_list ')'
      { $$ = Element(p, &_TOracleCreatematerializedviewlog_withoption::LeftParen, {$1, $2, $3}); }
  ;

new_values_clause_opt:
    KW_INCLUDING KW_NEW KW_VALUES  { $$ = p.MakeHolder($1, $2, $3); }
  | KW_EXCLUDING KW_NEW KW_VALUES  { $$ = p.MakeHolder($1, $2, $3); }
  | %empty
  ;
