/* Tables, joins and aliases. */

%nterm <Node> table_ref data_change_table_ref opt_tablesample joined_table join_condition opt_alias alias_clause;
%nterm <List> table_ref_list;
%nterm <Token> join_type opt_outer alias_name;

table_ref_list:
    table_ref                     { $$ = p.MakeList($1); }
  | table_ref_list ',' table_ref  { $$ = p.Append($1, $3, $2); }
  ;

table_ref:
    object_name opt_tablesample               { $$ = AddSample(MakeTableRef(p, $1), $2); }
  | object_name alias_clause opt_tablesample  { $$ = AddSample(MakeTableRef(p, $1, $2), $3); }
  | KW_CASE opt_tablesample                   { $$ = AddSample(MakeTableRef(p, p.MakeAttr(AsName($1))), $2); }
  | KW_CASE alias_clause opt_tablesample      { $$ = AddSample(MakeTableRef(p, p.MakeAttr(AsName($1)), $2), $3); }
  | parenthesized_query                       { $$ = MakeTableRef(p, $1); }
  | parenthesized_query alias_clause          { $$ = MakeTableRef(p, $1, $2); }
  | joined_table
  | '(' joined_table ')' alias_clause         { $$ = EncloseJoin(p, $1, $2, $3, $4); }
  | KW_TABLE '(' query ')' opt_alias          { $$ = MakeWrappedTable(p, $1, $2, $3, $4, $5); }
  | KW_TABLE '(' expr ')' opt_alias           { $$ = MakeWrappedTable(p, $1, $2, $3, $4, $5); }
  | KW_ONLY '(' object_name ')' opt_alias     { $$ = MakeWrappedTable(p, $1, $2, $3, $4, $5); }
  | KW_OUTER '(' object_name ')' opt_alias    { $$ = MakeWrappedTable(p, $1, $2, $3, $4, $5); }
  | data_change_table_ref opt_alias           { $$ = MakeTableRef(p, $1, $2); }
  ;

data_change_table_ref:
    KW_FINAL KW_TABLE '(' insert_stmt ')'  { $$ = MakeDataChange(p, $4); }
  | KW_NEW KW_TABLE '(' insert_stmt ')'    { $$ = MakeDataChange(p, $4); }
  | KW_FINAL KW_TABLE '(' update_stmt ')'  { $$ = MakeDataChange(p, $4); }
  | KW_NEW KW_TABLE '(' update_stmt ')'    { $$ = MakeDataChange(p, $4); }
  | KW_OLD KW_TABLE '(' update_stmt ')'    { $$ = MakeDataChange(p, $4); }
  | KW_OLD KW_TABLE '(' delete_stmt ')'    { $$ = MakeDataChange(p, $4); }
  ;

opt_tablesample:
    KW_TABLESAMPLE sample_method '(' expr ')'                             { $$ = MakeSample(p, $4, nullptr); }
  | KW_TABLESAMPLE sample_method '(' expr ')' KW_REPEATABLE '(' expr ')'  { $$ = MakeSample(p, $4, $8); }
  | %empty
  ;

sample_method:
    KW_BERNOULLI
  | KW_SYSTEM
  ;

joined_table:
    '(' joined_table ')'                    { $$ = EncloseJoin(p, $1, $2, $3); }
  | table_ref KW_CROSS KW_JOIN table_ref    { $$ = MakeJoin(p, jkCross, $1, $4); }
  | table_ref KW_NATURAL KW_JOIN table_ref  { $$ = MakeJoin(p, jkNatural, $1, $4); }
  | table_ref KW_JOIN table_ref join_condition                      { $$ = MakeJoin(p, jkInner, $1, $3, $4); }
  | table_ref KW_INNER KW_JOIN table_ref join_condition             { $$ = MakeJoin(p, jkInner, $1, $4, $5); }
  | table_ref join_type opt_outer KW_JOIN table_ref join_condition  { $$ = MakeJoin(p, JoinKindOf($2), $1, $5, $6); }
  ;

join_type:
    KW_FULL
  | KW_LEFT
  | KW_RIGHT
  ;

opt_outer:
    KW_OUTER
  | %empty
  ;

join_condition:
    KW_USING '(' column_name_list ')'  { $$ = MakeUsing(p, $1, Enclose($2, $3, $4)); }
  | KW_ON expr                         { $$ = MakeOn(p, $1, $2); }
  ;

opt_alias:
    alias_clause
  | %empty
  ;

alias_clause:
    KW_AS T_STRING                             { $$ = MakeAlias(p, $1, $2); }
  | KW_AS alias_name                           { $$ = MakeAlias(p, $1, $2); }
  | alias_word                                 { $$ = MakeAlias(p, nullptr, $1); }
  | T_STRING                                   { $$ = MakeAlias(p, nullptr, $1); }
  | KW_AS T_STRING '(' column_name_list ')'    { $$ = MakeAlias(p, $1, $2, Enclose($3, $4, $5)); }
  | KW_AS alias_name '(' column_name_list ')'  { $$ = MakeAlias(p, $1, $2, Enclose($3, $4, $5)); }
  | alias_word '(' column_name_list ')'        { $$ = MakeAlias(p, nullptr, $1, Enclose($2, $3, $4)); }
  | T_STRING '(' column_name_list ')'          { $$ = MakeAlias(p, nullptr, $1, Enclose($2, $3, $4)); }
  ;

/* Its last part. */
alias_name:
    name_word                 { $$ = AsName($1); }
  | alias_name '.' name_word  { $$ = AsName($3); }
  ;
