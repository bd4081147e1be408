/* FROM: tables, aliases, joins; WHERE. */

table_alias:
    KW_AS STRING      { $$ = MakeAlias(p, $1, $2); }
  | KW_AS alias_path  { $$ = MakeAlias(p, $1, $2); }
  | name              { $$ = MakeAlias(p, nullptr, $1); }
  | STRING            { $$ = MakeAlias(p, nullptr, $1); }
  ;

/* The last part. */
alias_path:
    alias_name
  | alias_path '.' alias_name  { $$ = $3; }
  ;

from_opt:
    KW_FROM from_list  { $$ = MakeClause(p, $2, $1); }
  | %empty
  ;

from_list:
    from_item                { $$ = p.MakeList($1); }
  | from_list ',' from_item  { $$ = p.Append($1, $3, $2); }
  ;

table_name:
    object_name
  ;

table_ref:
    table_name                                { $$ = MakeTableRef(p, $1); }
  | table_name '(' expr_list ')'              { $$ = MakeTableRef(p, MakeCall(p, $1, $2, $3, $4)); }
  | table_name '(' expr_list ')' table_alias  { $$ = MakeTableRef(p, MakeCall(p, $1, $2, $3, $4), $5); }
  | table_name KW_WITH '(' expr_list ')'      { $$ = mssql::AddHints(MakeTableRef(p, $1), $2, $3, $4, $5); }
  | table_name table_alias                    { $$ = MakeTableRef(p, $1, $2); }
  | table_name table_alias '(' expr_list ')'  { $$ = AddParenList(MakeTableRef(p, $1, $2), Enclose($3, $4, $5)); }
  ;

from_item:
    table_ref
  | paren_query                       { $$ = MakeTableRef(p, $1); }
  | paren_query table_alias           { $$ = MakeTableRef(p, $1, $2); }
  | joined_table
  | '(' joined_table ')' table_alias  { $$ = EncloseJoin(p, $1, $2, $3, $4); }
  ;

/* A join that still waits for its condition takes the joins that follow. */
joined_table:
    '(' joined_table ')'                                  { $$ = EncloseJoin(p, $1, $2, $3); }
  | from_item KW_JOIN from_item join_condition            { $$ = MakeJoin(p, jkInner, $1, $3, $4); }
  | from_item join_kind KW_JOIN from_item join_condition  { $$ = MakeJoin(p, JoinKindOf($2), $1, $4, $5); }
  ;

/* The first of the words. */
join_kind:
    KW_LEFT outer_opt   { $$ = $1; }
  | KW_RIGHT outer_opt  { $$ = $1; }
  | KW_INNER
  ;

outer_opt:
    KW_OUTER
  | %empty
  ;

join_condition:
    KW_ON expr  { $$ = MakeOn(p, $1, $2); }
  ;

where_opt:
    KW_WHERE expr  { $$ = MakeCondition(p, $2, $1); }
  | %empty
  ;
