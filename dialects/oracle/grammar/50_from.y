/* FROM: tables and joins. */

%nterm <Token> collection_keyword join_type;
%nterm <Node> table_reference join_clause join_qualifier table_alias xml_passed_value;
%nterm <List> table_reference_list xml_passing xml_passed_values;
%nterm <ClauseNode> from_clause;

from_clause:
    KW_FROM table_reference_list  { $$ = MakeClause(p, $2, $1); }
  ;

table_reference_list:
    table_reference                           { $$ = p.MakeList($1); }
  | table_reference_list ',' table_reference  { $$ = p.Append($1, $3, $2); }
  ;

table_reference:
    object_name                              { $$ = MakeTableRef(p, $1); }
  | object_name table_alias                  { $$ = MakeTableRef(p, $1, $2); }
  | object_name px_granule_clause            { $$ = AddGranule(MakeTableRef(p, $1), $2); }
  | object_name px_granule_clause table_alias
      { $$ = AddGranule(MakeTableRef(p, $1, $3), $2); }
  | object_name px_granule_clause table_partition_sample
      { $$ = AddSample(AddGranule(MakeTableRef(p, $1), $2), $3); }
  | object_name px_granule_clause table_partition_sample table_alias
      { $$ = AddSample(AddGranule(MakeTableRef(p, $1, $4), $2), $3); }
  | object_name table_partition_sample       { $$ = AddSample(MakeTableRef(p, $1), $2); }
  | object_name table_partition_sample table_alias
      { $$ = AddSample(MakeTableRef(p, $1, $3), $2); }
  | object_name flashback_query_clause       { $$ = AddFlashback(MakeTableRef(p, $1), $2); }
  | paren_subquery partition_extension_opt   { $$ = AddPartition(MakeTableRef(p, $1), $2); }
  | paren_subquery table_alias partition_extension_opt
      { $$ = AddPartition(MakeTableRef(p, $1, $2), $3); }
  | collection_keyword '(' query ')'         { $$ = MakeWrappedTable(p, $1, $2, $3, $4); }
  | collection_keyword '(' expr ')'          { $$ = MakeCollection(p, $1, $2, $3, $4); }
  | collection_keyword '(' query ')' table_alias
      { $$ = MakeWrappedTable(p, $1, $2, $3, $4, $5); }
  | collection_keyword '(' expr ')' table_alias
      { $$ = MakeCollection(p, $1, $2, $3, $4, $5); }
  | '(' collection_keyword '(' expr ')' ')'  { $$ = EncloseTable($1, MakeCollection(p, $2, $3, $4, $5), $6); }
  | KW_XMLTABLE '(' opaque_format_spec ')'   { $$ = MakeXmlTable(p, $1, $2, $4, nullptr); }
  | KW_XMLTABLE '(' opaque_format_spec ')' table_alias
      { $$ = MakeXmlTable(p, $1, $2, $4, $5); }
  | '(' join_clause ')' table_alias          { $$ = EncloseJoin(p, $1, $2, $3, $4); }
  | join_clause
  | pivot_table_reference
  ;

/* A part of what stands in the parentheses of XMLTABLE, read by itself: see TLz_XmlTableArguments. */
xml_passing:
    TK_PASSING xml_passed_values                 { $$ = $2; }
  | TK_PASSING KW_BY KW_VALUE xml_passed_values  { $$ = $4; }
  ;

xml_passed_values:
    xml_passed_value                        { $$ = p.MakeList($1); }
  | xml_passed_values ',' xml_passed_value  { $$ = p.Append($1, $3, $2); }
  ;

xml_passed_value:
    expr
  | expr KW_AS identifier  { $$ = MakeSelectItem(p, $1, MakeAlias(p, $2, $3)); }
  ;

collection_keyword:
    KW_TABLE
  | KW_ONLY
  ;

join_clause:
    '(' join_clause ')'                               { $$ = EncloseJoin(p, $1, $2, $3, nullptr); }
  | table_reference KW_CROSS KW_JOIN table_reference  { $$ = MakeJoin(p, jkCross, $1, $4, nullptr); }
  | table_reference KW_NATURAL KW_JOIN table_reference
      { $$ = MakeJoin(p, jkNatural, $1, $4, nullptr); }
  | table_reference KW_JOIN table_reference join_qualifier
      { $$ = MakeJoin(p, jkInner, $1, $3, $4); }
  | table_reference join_type KW_JOIN table_reference join_qualifier
      { $$ = MakeJoin(p, JoinKindOf($2), $1, $4, $5); }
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

join_qualifier:
    KW_USING '(' identifier_list ')'  { $$ = MakeUsing(p, $1, Enclose($2, $3, $4)); }
  | KW_ON expr                        { $$ = MakeOn(p, $1, $2); }
  ;

table_alias:
    KW_AS string_literal  { $$ = MakeAlias(p, $1, $2); }
  | KW_AS alias_name      { $$ = MakeAlias(p, $1, $2); }
  | KW_AS KW_UNION        { $$ = MakeAlias(p, $1, AsName($2)); }
  | identifier            { $$ = MakeAlias(p, nullptr, $1); }
  | string_literal        { $$ = MakeAlias(p, nullptr, $1); }
  ;
