/* Materialized views and their logs. */

%nterm <Token> cache_clause_opt cache_clause;
%nterm <Node> create_materialized_view_statement mv_of_type_opt mv_prebuilt_clause_opt mv_cache_parallel_build
  build_clause_opt build_clause mv_refresh_clause_opt mv_refresh_clause mv_refresh_option mv_rollback_clause
  rollback_segment_item mv_for_update_opt query_rewrite_clause_opt create_materialized_view_log_statement mv_log_option
  mv_log_with_clause_opt mv_log_with_next_item mv_log_with_item mv_log_column_list new_values_clause_opt
  new_values_clause;
%nterm <List> mv_refresh_option_list rollback_segment_list mv_log_options_opt mv_log_option_list mv_log_with_items;

create_materialized_view_statement:
    KW_CREATE KW_MATERIALIZED KW_VIEW object_name view_alias_clause_opt mv_of_type_opt mv_prebuilt_clause_opt physical_properties_opt mv_cache_parallel_build using_index_clause_opt mv_refresh_clause_opt mv_for_update_opt query_rewrite_clause_opt KW_AS subquery
  ;

mv_of_type_opt:
    KW_OF object_name
  | %empty
  ;

mv_prebuilt_clause_opt:
    KW_ON KW_PREBUILT KW_TABLE
  | KW_ON KW_PREBUILT KW_TABLE KW_WITH KW_REDUCED KW_PRECISION
  | KW_ON KW_PREBUILT KW_TABLE KW_WITHOUT KW_REDUCED KW_PRECISION
  | %empty
  ;

mv_cache_parallel_build:
    cache_clause_opt parallel_clause_opt build_clause_opt
  ;

cache_clause_opt:
    cache_clause
  | %empty
  ;

cache_clause:
    KW_CACHE
  | KW_NOCACHE
  ;

build_clause_opt:
    build_clause
  | %empty
  ;

build_clause:
    KW_BUILD KW_IMMEDIATE
  | KW_BUILD KW_DEFERRED
  ;

mv_refresh_clause_opt:
    mv_refresh_clause
  | %empty
  ;

mv_refresh_clause:
    KW_NEVER KW_REFRESH
  | KW_REFRESH mv_refresh_option_list
  ;

mv_refresh_option_list:
    mv_refresh_option
  | mv_refresh_option_list mv_refresh_option
  ;

mv_refresh_option:
    KW_FAST
  | KW_COMPLETE
  | KW_FORCE
  | KW_ON KW_DEMAND
  | KW_ON KW_COMMIT
  | KW_START KW_WITH expr
  | KW_NEXT expr
  | KW_WITH KW_PRIMARY KW_KEY
  | KW_WITH KW_ROWID
  | mv_rollback_clause
  ;

mv_rollback_clause:
    KW_USING rollback_segment_list
  ;

rollback_segment_list:
    rollback_segment_item
  | rollback_segment_list rollback_segment_item
  ;

rollback_segment_item:
    KW_DEFAULT KW_ROLLBACK KW_SEGMENT
  | KW_DEFAULT KW_MASTER KW_ROLLBACK KW_SEGMENT
  | KW_DEFAULT KW_LOCAL KW_ROLLBACK KW_SEGMENT
  | KW_ROLLBACK KW_SEGMENT identifier
  | KW_MASTER KW_ROLLBACK KW_SEGMENT identifier
  | KW_LOCAL KW_ROLLBACK KW_SEGMENT identifier
  | KW_ENFORCED KW_CONSTRAINTS
  | KW_TRUSTED KW_CONSTRAINTS
  ;

mv_for_update_opt:
    KW_FOR KW_UPDATE
  | %empty
  ;

query_rewrite_clause_opt:
    enable_disable KW_QUERY KW_REWRITE
  | %empty
  ;

create_materialized_view_log_statement:
    KW_CREATE KW_MATERIALIZED KW_VIEW KW_LOG KW_ON object_name mv_log_options_opt parallel_clause_opt mv_log_with_clause_opt new_values_clause_opt
  ;

mv_log_options_opt:
    mv_log_option_list
  | %empty
  ;

mv_log_option_list:
    mv_log_option
  | mv_log_option_list mv_log_option
  ;

mv_log_option:
    physical_attributes_clause
  | logging_clause
  | KW_TABLESPACE identifier
  | cache_clause
  ;

mv_log_with_clause_opt:
    KW_WITH mv_log_with_items
  | %empty
  ;

mv_log_with_items:
    mv_log_with_item
  | mv_log_column_list
  | mv_log_with_items mv_log_with_next_item
  | mv_log_with_items mv_log_column_list
  ;

mv_log_with_next_item:
    ',' mv_log_with_item
  ;

mv_log_with_item:
    KW_OBJECT KW_ID
  | KW_PRIMARY KW_KEY
  | KW_ROWID
  | KW_SEQUENCE
  ;

mv_log_column_list:
    '(' identifier_list ')'
  ;

new_values_clause_opt:
    new_values_clause
  | %empty
  ;

new_values_clause:
    KW_INCLUDING KW_NEW KW_VALUES
  | KW_EXCLUDING KW_NEW KW_VALUES
  ;
