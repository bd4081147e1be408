/* CREATE TABLE and its options. */

%nterm <Node> create_table_stmt table_element opt_partitioning partitioning_key opt_organize_by key_sequence_item
  opt_in_tablespace opt_table_options opt_mqt_options;
%nterm <ClauseNode> opt_data_capture table_option opt_enable_query_optimization opt_maintained_by;
%nterm <List> table_element_list column_list key_sequence_list table_option_list;
%nterm <Token> opt_start_value opt_index_tablespace opt_log_tablespace refresh_mode maintainer;

create_table_stmt:
    KW_CREATE KW_TABLE object_name '(' table_element_list ')' opt_partitioning opt_organize_by opt_data_capture
    opt_in_tablespace opt_table_options
      { $$ = AddElements(MakeTable(p, $1, nullptr, $2, $3, $4, $6), $5, $7, $8, $9, $10, $11); }
  | KW_CREATE KW_TABLE object_name KW_AS query_expression opt_mqt_options
      { $$ = Materialize(AddQuery(MakeTable(p, $1, nullptr, $2, $3), nullptr, $4, $5), $6); }
  | KW_CREATE KW_TABLE object_name '(' column_name_list ')' KW_AS query_expression opt_mqt_options
      { $$ = Materialize(AddQuery(MakeTable(p, $1, nullptr, $2, $3, $4, $6), $5, $7, $8), $9); }
  | KW_CREATE KW_TABLE object_name KW_LIKE object_name
      { $$ = AddLike(MakeTable(p, $1, nullptr, $2, $3), $4, $5); }
  | KW_CREATE KW_TABLE object_name KW_FOR object_name KW_PROPAGATE KW_IMMEDIATE
      { $$ = AddStaging(MakeTable(p, $1, nullptr, $2, $3), nullptr, $4, $5, $6, $7); }
  | KW_CREATE KW_TABLE object_name '(' column_name_list ')' KW_FOR object_name KW_PROPAGATE KW_IMMEDIATE
      { $$ = AddStaging(MakeTable(p, $1, nullptr, $2, $3, $4, $6), $5, $7, $8, $9, $10); }
  ;

table_element_list:
    table_element                         { $$ = p.MakeList($1); }
  | table_element_list ',' table_element  { $$ = p.Append($1, $3, $2); }
  ;

table_element:
    column_def
  | table_constraint
  ;

opt_partitioning:
    partitioning_key
  | KW_REPLICATED  { $$ = MakePartitioning(p, nullptr); }
  | %empty
  ;

partitioning_key:
    KW_PARTITIONING KW_KEY '(' column_list ')'                      { $$ = MakePartitioning(p, $4); }
  | KW_PARTITIONING KW_KEY '(' column_list ')' KW_USING KW_HASHING  { $$ = MakePartitioning(p, $4, $7); }
  ;

column_list:
    column_name                  { $$ = p.MakeList($1); }
  | column_list ',' column_name  { $$ = p.Append($1, $3, $2); }
  ;

opt_organize_by:
    KW_ORGANIZE KW_BY '(' values_row_list ')'                { $$ = MakeDimensions(p, $4); }
  | KW_ORGANIZE KW_BY KW_DIMENSIONS '(' values_row_list ')'  { $$ = MakeDimensions(p, $5); }
  | KW_ORGANIZE KW_BY KW_KEY KW_SEQUENCE '(' key_sequence_list ')' opt_overflow
      { $$ = MakeKeySequence(p, Enclose($5, $6, $7)); }
  | %empty
  ;

opt_overflow:
    KW_ALLOW KW_OVERFLOW
  | KW_DISALLOW KW_OVERFLOW
  | %empty
  ;

key_sequence_list:
    key_sequence_item                        { $$ = p.MakeList($1); }
  | key_sequence_list ',' key_sequence_item  { $$ = p.Append($1, $3, $2); }
  ;

key_sequence_item:
    ident opt_start_value KW_ENDING T_INTEGER        { $$ = MakeKeyRange(p, $1, $2, $4); }
  | ident opt_start_value KW_ENDING KW_AT T_INTEGER  { $$ = MakeKeyRange(p, $1, $2, $5); }
  ;

opt_start_value:
    KW_STARTING T_INTEGER          { $$ = $2; }
  | KW_STARTING KW_FROM T_INTEGER  { $$ = $3; }
  | %empty
  ;

opt_data_capture:
    KW_DATA KW_CAPTURE KW_NONE     { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_DATA KW_CAPTURE KW_CHANGES  { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;

opt_in_tablespace:
    KW_IN ident opt_index_tablespace opt_log_tablespace  { $$ = MakeTablespaces(p, $2, $3, $4); }
  | %empty
  ;

opt_index_tablespace:
    KW_INDEX KW_IN ident  { $$ = $3; }
  | %empty
  ;

opt_log_tablespace:
    KW_LOG KW_IN ident  { $$ = $3; }
  | %empty
  ;

opt_table_options:
    KW_OPTIONS '(' table_option_list ')'  { $$ = MakeTableOptions(p, $1, Enclose($2, $3, $4)); }
  | %empty
  ;

table_option_list:
    table_option                        { $$ = p.MakeList($1); }
  | table_option_list ',' table_option  { $$ = p.Append($1, $3, $2); }
  ;

table_option:
    ident T_STRING         { ($$ = p.MakeHolder())->SetTokens(nullptr, $1, $2); }
  | KW_ADD ident T_STRING  { $$ = MakeSlots(p, $1, $2, $3); }
  ;

opt_mqt_options:
    KW_WITH KW_NO KW_DATA  { $$ = MakeMqtOptions(p); }
  | KW_DATA KW_INITIALLY KW_DEFERRED KW_REFRESH refresh_mode opt_enable_query_optimization opt_maintained_by
      { $$ = MakeMqtOptions(p, $5, $6, $7); }
  | %empty
  ;

refresh_mode:
    KW_DEFERRED | KW_IMMEDIATE
  ;

opt_enable_query_optimization:
    KW_ENABLE KW_QUERY KW_OPTIMIZATION  { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;

opt_maintained_by:
    KW_MAINTAINED KW_BY maintainer  { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;

maintainer:
    KW_SYSTEM | KW_USER | KW_FEDERATED_TOOL
  ;
