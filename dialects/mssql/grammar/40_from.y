/* FROM: tables, hints, joins, aliases, rowset functions, PIVOT. */

from_clause_opt:
    KW_FROM table_ref_list  { $$ = MakeClause(p, $2, $1); }
  | %empty
  ;

table_ref_list:
    table_ref_list ',' table_ref  { $$ = p.Append($1, $3, $2); }
  | table_ref                     { $$ = p.MakeList($1); }
  ;

table_ref:
    table_source
  | '(' table_source ')'            { $$ = EncloseTable($1, $2, $3); }
  | paren_query                     { $$ = MakeTableRef(p, $1); }
  | paren_query table_alias_clause  { $$ = MakeTableRef(p, $1, $2); }
  | joined_table
  | '(' joined_table ')' table_alias_clause
      { $$ = EncloseJoin(p, $1, $2, $3, $4); }
  | paren_query table_alias_clause pivot_table
      { $$ = AddPivot(MakeTableRef(p, $1, $2), $3); }
  | table_source pivot_table        { $$ = AddPivot($1, $2); }
  ;

table_source:
    table_object_ref
  | table_object_ref tablesample_clause
      { $$ = AddSample($1, $2); }
  | table_object_ref tablesample_clause KW_WITH '(' table_hint_list ')'
      { $$ = AddHints(AddSample($1, $2), $3, $4, $5, $6); }
  | table_object_ref KW_WITH '(' table_hint_list ')'
      { $$ = AddHints($1, $2, $3, $4, $5); }
  | table_object_ref '(' table_hint_list ')'
      { $$ = AddHints($1, nullptr, $2, $3, $4); }
  | row_source %prec NO_ALIAS          { $$ = MakeTableRef(p, $1); }
  | row_source table_alias_clause      { $$ = MakeTableRef(p, $1, $2); }
  | '(' merge_stmt ')' %prec NO_ALIAS  { $$ = MakeWrappedTable(p, nullptr, $1, $2, $3); }
  | '(' merge_stmt ')' table_alias_clause
      { $$ = MakeWrappedTable(p, nullptr, $1, $2, $3, $4); }
  ;

row_source:
    rowset
  | changetable_table
  | '(' KW_VALUES values_row_list ')'  { $$ = MakeRows(p, $1, $2, $3, $4); }
  ;

/* Kept as it is written. */
tablesample_clause:
    KW_TABLESAMPLE '(' integer_literal sample_unit ')' repeatable_clause_opt
      { $$ = MakeElement<TLz_TableSample>(p, $3, $4, $6); }
  | KW_TABLESAMPLE KW_SYSTEM '(' integer_literal sample_unit ')' repeatable_clause_opt
      { $$ = MakeElement<TLz_TableSample>(p, $4, $5, $7); }
  ;

sample_unit:
    KW_PERCENT
  | KW_ROWS
  ;

repeatable_clause_opt:
    KW_REPEATABLE '(' integer_literal ')'  { $$ = $3; }
  | %empty
  ;

table_hint_list:
    table_hint                      { $$ = p.MakeList($1); }
  | table_hint_list ',' table_hint  { $$ = p.Append($1, $3, $2); }
  | table_hint_list table_hint      { $$ = p.Append($1, $2); }
  ;

/* orders (INDEX (i), NOLOCK): no argument of a function begins so. */
hint_list_from_index:
    index_hint                            { $$ = p.MakeList($1); }
  | KW_INDEX integer_literal              { $$ = p.MakeList(MakeIndexHint(p, $1, nullptr, $2)); }
  | hint_list_from_index ',' table_hint   { $$ = p.Append($1, $3, $2); }
  | hint_list_from_index table_hint       { $$ = p.Append($1, $2); }
  ;

table_hint:
    IDENT  { $$ = MakeHint(p, $1); }
  | index_hint
  ;

index_hint:
    KW_INDEX '(' arg_list ')'     { $$ = MakeIndexHint(p, $1, $2, $3, $4); }
  | KW_INDEX '=' integer_literal  { $$ = MakeIndexHint(p, $1, $2, $3); }
  | KW_INDEX '=' IDENT            { $$ = MakeIndexHint(p, $1, $2, $3); }
  | KW_INDEX IDENT                { $$ = MakeIndexHint(p, $1, nullptr, $2); }
  ;

where_clause_opt:
    KW_WHERE expr                   { $$ = MakeCondition(p, $2, $1); }
  | KW_WHERE KW_CURRENT KW_OF expr  { $$ = MakeCondition(p, $4, $1, $2, $3); }
  | %empty
  ;

/* A join that still waits for its condition takes the joins that follow; one without a condition is closed by most join
   words. */
joined_table:
    '(' joined_table ')'  { $$ = EncloseJoin(p, $1, $2, $3); }
  | table_ref KW_CROSS KW_JOIN table_ref %prec CLOSED_JOIN
      { $$ = MakeJoin(p, jkCross, $1, $4); }
  | table_ref KW_NATURAL KW_JOIN table_ref %prec CLOSED_JOIN
      { $$ = MakeJoin(p, jkNatural, $1, $4); }
  | table_ref join_words table_ref join_qualification
      { $$ = MakeJoin(p, JoinKindOf($2), $1, $3, $4); }
  | table_ref KW_CROSS KW_APPLY table_ref %prec CLOSED_JOIN
      { $$ = MakeJoin(p, jkCrossApply, $1, $4); }
  | table_ref KW_OUTER KW_APPLY table_ref %prec CLOSED_JOIN
      { $$ = MakeJoin(p, jkOuterApply, $1, $4); }
  ;

/* The first of the words. */
join_words:
    KW_JOIN
  | join_type KW_JOIN            { $$ = $1; }
  | join_hint KW_JOIN            { $$ = $1; }
  | join_type join_hint KW_JOIN  { $$ = $1; }
  ;

join_type:
    KW_FULL outer_opt   { $$ = $1; }
  | KW_LEFT outer_opt   { $$ = $1; }
  | KW_RIGHT outer_opt  { $$ = $1; }
  | KW_INNER
  ;

outer_opt:
    KW_OUTER
  | %empty
  ;

join_hint:
    KW_LOOP
  | KW_HASH
  | MERGE_BEFORE_JOIN
  | KW_REMOTE
  ;

join_qualification:
    KW_USING '(' column_name_list ')'  { $$ = MakeUsing(p, $1, Enclose($2, $3, $4)); }
  | KW_ON expr                         { $$ = MakeOn(p, $1, $2); }
  ;

table_alias_clause:
    table_alias
  | KW_AS dotted_alias_name '(' column_name_list ')'
      { $$ = MakeAlias(p, $1, $2, Enclose($3, $4, $5)); }
  | ident '(' column_name_list ')'  { $$ = MakeAlias(p, nullptr, $1, Enclose($2, $3, $4)); }
  | ident '(' KW_INDEX column_name_list ')'
      { ($$ = MakeAlias(p, nullptr, $1))->AddNodeToken($3); }
  ;

table_alias:
    KW_AS string_literal     { $$ = MakeAlias(p, $1, $2); }
  | string_literal           { $$ = MakeAlias(p, nullptr, $1); }
  | KW_AS integer_literal    { $$ = MakeAlias(p, $1, $2); }
  | integer_literal          { $$ = MakeAlias(p, nullptr, $1); }
  | KW_AS dotted_alias_name  { $$ = MakeAlias(p, $1, $2); }
  | ident                    { $$ = MakeAlias(p, nullptr, $1); }
  | KW_AS KW_UNION           { $$ = MakeAlias(p, $1, $2); }
  ;

column_alias:
    KW_AS string_literal     { $$ = MakeAlias(p, $1, $2); }
  | string_literal           { $$ = MakeAlias(p, nullptr, $1); }
  | KW_AS integer_literal    { $$ = MakeAlias(p, $1, $2); }
  | integer_literal          { $$ = MakeAlias(p, nullptr, $1); }
  | KW_AS dotted_alias_name  { $$ = MakeAlias(p, $1, $2); }
  | dotted_alias_name        { $$ = MakeAlias(p, nullptr, $1); }
  ;

/* The last part. */
dotted_alias_name:
    alias_ident
  | dotted_alias_name '.' alias_ident  { $$ = $3; }
  ;

fulltext_table:
    KW_CONTAINSTABLE fulltext_table_arguments
      { $$ = MakeFulltextTable(p, $1, $2); }
  | KW_FREETEXTTABLE fulltext_table_arguments
      { $$ = MakeFulltextTable(p, $1, $2); }
  ;

fulltext_table_arguments:
    '(' fulltext_search ')'            { $$ = Enclose($1, $2, $3); }
  | '(' fulltext_search ',' language_term ')'
      { $$ = Enclose($1, p.Append($2, $4, $3), $5); }
  | '(' fulltext_search ',' top_n ')'  { $$ = Enclose($1, p.Append($2, $4, $3), $5); }
  | '(' fulltext_search ',' language_term ',' top_n ')'
      { $$ = Enclose($1, p.Append(p.Append($2, $4, $3), $6, $5), $7); }
  ;

fulltext_search:
    object_name ',' fulltext_columns ',' primary_expr
      { $$ = p.Append(p.Append(p.MakeList($1), $3, $2), $5, $4); }
  ;

top_n:
    integer_literal  { $$ = p.MakeConstExpression($1, ckInteger); }
  ;

openxml_table:
    KW_OPENXML '(' AT_NAME ',' xml_row_pattern ')'
      { $$ = MakeOpenXml(p, $1, $2, $3, $4, $5, nullptr, nullptr, $6); }
  | KW_OPENXML '(' AT_NAME ',' xml_row_pattern ')' xml_schema
      { $$ = MakeOpenXml(p, $1, $2, $3, $4, $5, nullptr, nullptr, $6, $7); }
  | KW_OPENXML '(' AT_NAME ',' xml_row_pattern ',' integer_literal ')'
      { $$ = MakeOpenXml(p, $1, $2, $3, $4, $5, $6, $7, $8); }
  | KW_OPENXML '(' AT_NAME ',' xml_row_pattern ',' integer_literal ')' xml_schema
      { $$ = MakeOpenXml(p, $1, $2, $3, $4, $5, $6, $7, $8, $9); }
  | KW_OPENXML '(' AT_NAME ',' xml_row_pattern ',' AT_NAME ')' xml_columns
      { $$ = MakeOpenXml(p, $1, $2, $3, $4, $5, $6, $7, $8, $9); }
  ;

xml_row_pattern:
    string_literal
  | AT_NAME
  ;

xml_schema:
    xml_columns
  | KW_WITH '(' object_name ')'  { $$ = MakeXmlSchema(p, $1, $2, nullptr, $3, $4); }
  ;

xml_columns:
    KW_WITH '(' schema_declaration_list ')'
      { $$ = MakeXmlSchema(p, $1, $2, $3, nullptr, $4); }
  ;

schema_declaration_list:
    schema_declaration_item  { $$ = p.MakeList($1); }
  | schema_declaration_list ',' schema_declaration_item
      { $$ = p.Append($1, $3, $2); }
  ;

schema_declaration_item:
    ident datatype                 { $$ = MakeXmlColumn(p, $1, $2); }
  | ident datatype string_literal  { $$ = MakeXmlColumn(p, $1, $2, $3); }
  ;

changetable_table:
    KW_CHANGETABLE '(' KW_CHANGES object_name ',' expr ')'
      { $$ = MakeChangeTable(p, $1, $2, $3, $4, $5, $6, $7); }
  ;

openrowset_table:
    KW_OPENROWSET '(' rowset_provider ',' object_name ')'
      { $$ = AddRowsetObject(AddRowsetWord($3, $1, $2, $6), $4, $5); }
  | KW_OPENROWSET '(' rowset_provider ',' string_literal ')'
      { $$ = AddRowsetQuery(AddRowsetWord($3, $1, $2, $6), $4, $5); }
  | KW_OPENROWSET '(' rowset_file ')'  { $$ = AddRowsetWord($3, $1, $2, $4); }
  ;

rowset_provider:
    string_literal ',' string_literal ';' string_literal ';' string_literal
      { $$ = MakeRowsetLogin(p, $1, $2, $3, $4, $5, $6, $7); }
  | string_literal ',' string_literal  { $$ = MakeRowsetConnection(p, $1, $2, $3); }
  ;

rowset_file:
    KW_BULK string_literal ',' KW_FORMATFILE '=' string_literal
      { $$ = MakeRowsetFile(p, $1, $2, $3, $4, $5, $6); }
  | KW_BULK string_literal ',' KW_FORMATFILE '=' string_literal bulk_option_list
      { $$ = MakeRowsetFile(p, $1, $2, $3, $4, $5, $6, $7); }
  | KW_BULK string_literal ',' single_blob_word
      { $$ = MakeRowsetBlob(p, $1, $2, $3, $4); }
  ;

single_blob_word:
    KW_SINGLE_BLOB
  | KW_SINGLE_CLOB
  | KW_SINGLE_NCLOB
  ;

bulk_option_list:
    ',' bulk_option                   { $$ = p.Append(nullptr, $2, $1); }
  | bulk_option_list ',' bulk_option  { $$ = p.Append($1, $3, $2); }
  ;

bulk_option:
    ident '=' string_literal   { $$ = MakeSlots(p, AsOption($1), $2, $3); }
  | ident '=' integer_literal  { $$ = MakeSlots(p, AsOption($1), $2, $3); }
  ;

pivot_table:
    KW_PIVOT pivot_clause table_alias_clause
      { $$ = MakePivotTable(p, $1, $2, $3); }
  | KW_UNPIVOT unpivot_clause table_alias_clause
      { $$ = MakePivotTable(p, $1, $2, $3); }
  ;

pivot_clause:
    '(' function_call KW_FOR object_name KW_IN '(' column_name_list ')' ')'
      { $$ = MakePivotClause(p, $1, $2, $3, $4, $5, Enclose($6, $7, $8), $9); }
  ;

unpivot_clause:
    '(' object_name KW_FOR object_name KW_IN '(' object_name_list ')' ')'
      { $$ = MakePivotClause(p, $1, $2, $3, $4, $5, Enclose($6, $7, $8), $9); }
  ;
