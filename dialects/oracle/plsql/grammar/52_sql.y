/* Embedded SQL. This grammar knows its first word only; the rest is read as tokens, for the SQL grammar to parse. */

%nterm <Node> sql_statement embedded_statement select_statement subquery;

sql_statement:
    embedded_statement  { $$ = MakeSql(p, $1); }
  ;

embedded_statement:
    select_statement
  | KW_INSERT     { $$ = p.ConsumeSqlBody<TInsertSqlStatement>(); }
  | KW_DELETE     { $$ = p.ConsumeSqlBody<TDeleteSqlStatement>(); }
  | KW_UPDATE     { $$ = p.ConsumeSqlBody<TUpdateSqlStatement>(); }
  | KW_MERGE      { $$ = p.ConsumeSqlBody<TMergeSqlStatement>(); }
  | KW_TRUNCATE   { $$ = p.ConsumeSqlBody<TTruncateTable>(); }
  | KW_COMMIT     { $$ = p.ConsumeSqlBody<TCommitSqlStatement>(); }
  | KW_ROLLBACK   { $$ = p.ConsumeSqlBody<TRollbackSqlStatement>(); }
  | KW_SAVEPOINT  { $$ = p.ConsumeSqlBody<TSavepointSqlStatement>(); }
  | KW_SET        { $$ = p.ConsumeSqlBody<TSetTranscationSqlStatement>(); }
  | KW_LOCK       { $$ = p.ConsumeSqlBody<TLockTableSqlStatement>(); }
  ;

select_statement:
    KW_SELECT  { $$ = p.ConsumeSqlBody<TSelectSqlStatement>(); }
  | KW_WITH    { $$ = p.ConsumeSqlBody<TSelectSqlStatement>(); }
  ;

/* The parentheses become tokens of the query. */
subquery:
    '(' select_statement ')'           { $$ = p.Enclose($2, $1); }
  | '(' select_statement ')' KW_ORDER  { p.ConsumeOrderBy(); $$ = p.Enclose($2, $1); }
  | '(' subquery ')'                   { $$ = p.Enclose($2, $1); }
  ;
