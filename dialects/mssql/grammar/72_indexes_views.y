/* CREATE INDEX and CREATE VIEW. */

create_index_stmt:
    KW_CREATE index_kind_opt clustered_opt index_target
      { $$ = MakeIndex(p, $1, $2, $3, $4); }
  | KW_CREATE index_kind_opt clustered_opt index_target index_option_list
      { $$ = MakeIndex(p, $1, $2, $3, $4, $5); }
  | KW_CREATE KW_JOIN KW_INDEX object_name KW_FOR joined_table
      { $$ = MakeJoinIndex(p, $1, $2, $3, $4, $5, $6); }
  | KW_CREATE KW_XML index_target xml_index_using_opt
      { $$ = MakeXmlIndex(p, $1, $3, $4); }
  | KW_CREATE KW_PRIMARY KW_XML index_target xml_index_using_opt
      { $$ = MakeXmlIndex(p, $1, $4, $5); }
  | KW_CREATE KW_XML index_target xml_index_using_opt index_with_clause
      { $$ = MakeXmlIndex(p, $1, $3, $4, $5); }
  | KW_CREATE KW_PRIMARY KW_XML index_target xml_index_using_opt index_with_clause
      { $$ = MakeXmlIndex(p, $1, $4, $5, $6); }
  ;

index_target:
    KW_INDEX object_name KW_ON object_name '(' index_column_list ')'
      { $$ = MakeIndexTarget(p, $1, $2, $3, $4, $5, $6, $7); }
  ;

index_kind_opt:
    KW_UNIQUE
  | KW_BITMAP
  | %empty
  ;

xml_index_using_opt:
    KW_USING KW_XML KW_INDEX object_name
      { $$ = MakeCondition(p, $4, $1, $2, $3); }
  | KW_USING KW_XML KW_INDEX object_name KW_FOR KW_VALUE
      { $$ = MakeCondition(p, $4, $1, $2, $3, $5, $6); }
  | KW_USING KW_XML KW_INDEX object_name KW_FOR KW_PATH
      { $$ = MakeCondition(p, $4, $1, $2, $3, $5, $6); }
  | %empty
  ;

index_column_list:
    index_column_list ',' index_column  { $$ = p.Append($1, $3, $2); }
  | index_column                        { $$ = p.MakeList($1); }
  ;

index_column:
    arith_expr          { $$ = MakeIndexColumn(p, $1, nullptr); }
  | arith_expr KW_ASC   { $$ = MakeIndexColumn(p, $1, $2); }
  | arith_expr KW_DESC  { $$ = MakeIndexColumn(p, $1, $2); }
  ;

index_option_list:
    index_option                    { $$ = AddIndexOption(p.Make<TLz_CreateIndexOption>(), $1); }
  | index_option_list index_option  { $$ = AddIndexOption($1, $2); }
  ;

index_option:
    index_include_clause
  | index_with_clause
  | index_on_clause
  | index_where_clause
  ;

index_include_clause:
    KW_INCLUDE '(' object_name_list ')'
      { $$ = MakeIndexInclude(p, $1, Enclose($2, $3, $4)); }
  ;

index_where_clause:
    KW_WHERE expr  { $$ = MakeIndexWhere(p, $1, $2); }
  ;

index_with_clause:
    KW_WITH '(' index_with_item_list ')'
      { $$ = MakeIndexWith(p, $1, Enclose($2, $3, $4), p.LastTokenOf(3)); }
  | KW_WITH index_with_item_list  { $$ = MakeIndexWith(p, $1, $2, p.LastTokenOf(2)); }
  ;

index_on_clause:
    KW_ON KW_DEFAULT  { $$ = MakeIndexOn(p, $1, &TLz_CreateIndexOption_On::DefaultToken, $2); }
  | KW_ON ident       { $$ = MakeIndexOn(p, $1, &TLz_CreateIndexOption_On::FileGroupToken, $2); }
  | KW_ON ident '(' object_name_list ')'
      { $$ = MakeIndexOn(p, $1, &TLz_CreateIndexOption_On::SchemeToken, $2, Enclose($3, $4, $5)); }
  ;

index_with_item_list:
    index_with_item  { $$ = p.MakeList($1); }
  | index_with_item_list ',' index_with_item
      { $$ = p.Append($1, $3, $2); }
  ;

index_with_item:
    ident '=' ident            { $$ = MakeSlots(p, $1, $2, $3); }
  | ident '=' KW_ON            { $$ = MakeSlots(p, $1, $2, $3); }
  | ident '=' integer_literal  { $$ = MakeSlots(p, $1, $2, $3); }
  | ident                      { $$ = MakeSlots(p, $1); }
  ;

create_view_stmt:
    create_or_alter KW_VIEW object_name paren_column_ref_list_opt view_attribute_clause_opt KW_AS view_query
    check_option_opt  { $$ = MakeView(p, $1, $2, $3, $4, $5, $6, $7, $8); }
  ;

view_query:
    with_query_stmt
  | query_expr
  ;

view_attribute_clause_opt:
    KW_WITH view_attribute_list  { $$ = MakeViewAttributes(p, $1, $2); }
  | %empty
  ;

view_attribute_list:
    view_attribute                          { $$ = p.MakeList($1); }
  | view_attribute_list ',' view_attribute  { $$ = p.Append($1, $3, $2); }
  ;

view_attribute:
    ident  { $$ = AsOption($1); }
  ;

check_option_opt:
    WITH_BEFORE_CHECK KW_CHECK KW_OPTION
      { $$ = p.MakeHolder($1, $2, $3); }
  | %empty
  ;
