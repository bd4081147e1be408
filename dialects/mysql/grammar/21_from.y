/* Tables, joins and index hints. */

from_clause:
    KW_FROM table_reference_list  { $$ = MakeClause(p, $2, $1); }
  ;

table_reference_list:
    table_reference                           { $$ = p.MakeList($1); }
  | table_reference_list ',' table_reference  { $$ = p.Append($1, $3, $2); }
  ;

table_reference:
    object_name                               { $$ = MakeTableRef(p, $1); }
  | object_name alias_clause                  { $$ = MakeTableRef(p, $1, $2); }
  | object_name index_hint_list               { $$ = AddIndexHints(MakeTableRef(p, $1), $2); }
  | object_name alias_clause index_hint_list  { $$ = AddIndexHints(MakeTableRef(p, $1, $2), $3); }
  | parenthesized_query                       { $$ = MakeTableRef(p, $1); }
  | parenthesized_query alias_clause          { $$ = MakeTableRef(p, $1, $2); }
  | joined_table
  | '(' joined_table ')' alias_clause         { $$ = EncloseJoin(p, $1, $2, $3, $4); }
  ;

joined_table:
    '(' joined_table ')'                                    { $$ = EncloseJoin(p, $1, $2, $3); }
  | table_reference KW_CROSS KW_JOIN table_reference        { $$ = MakeJoin(p, jkCross, $1, $4); }
  | table_reference KW_NATURAL KW_JOIN table_reference      { $$ = MakeJoin(p, jkNatural, $1, $4); }
  | table_reference KW_JOIN table_reference join_condition  { $$ = MakeJoin(p, jkInner, $1, $3, $4); }
  | table_reference join_kind KW_JOIN table_reference join_condition
      { $$ = MakeJoin(p, JoinKindOf(p.FirstTokenOf(2)), $1, $4, $5); }
  ;

join_kind:
    KW_FULL  { AsName($1); }  /* to the server this is an alias, whose case counts */
  | KW_FULL KW_OUTER
  | KW_LEFT outer_opt
  | KW_RIGHT outer_opt
  | KW_INNER
  ;

outer_opt:
    KW_OUTER
  | %empty
  ;

join_condition:
    KW_USING '(' name_list ')'  { $$ = MakeUsing(p, $1, Enclose($2, $3, $4)); }
  | KW_ON expr                  { $$ = MakeOn(p, $1, $2); }
  ;

alias_opt:
    alias_clause
  | %empty
  ;

alias_clause:
    KW_AS T_STRING      { $$ = MakeAlias(p, $1, $2); }
  | KW_AS dotted_alias  { $$ = MakeAlias(p, $1, $2); }
  | ident               { $$ = MakeAlias(p, nullptr, $1); }
  | T_STRING            { $$ = MakeAlias(p, nullptr, $1); }
  ;

index_hint_list:
    index_hint                  { $$ = p.MakeList($1); }
  | index_hint_list index_hint  { $$ = p.Append($1, $2); }
  ;

index_hint:
    index_hint_verb index_or_key index_hint_scope_opt '(' object_name_list ')'
      { $$ = MakeIndexHint(p, $1, $2, $3, $4, $5, $6); }
  ;

index_hint_verb:
    KW_USE
  | KW_IGNORE
  | KW_FORCE
  ;

index_or_key:
    KW_INDEX
  | KW_KEY
  ;

index_hint_scope_opt:
    KW_FOR KW_JOIN         { $$ = MakeSlots(p, $1, $2); }
  | KW_FOR KW_ORDER KW_BY  { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_FOR KW_GROUP KW_BY  { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;
