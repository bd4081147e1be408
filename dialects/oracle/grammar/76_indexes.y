/* CREATE INDEX, its attributes, and the indexes that an index type builds. */

%nterm <Node> create_index_statement index_properties_opt index_properties index_attributes index_attribute
  domain_index_clause domain_index local_domain_index_clause_opt xmlindex_clause xmlindex local_xmlindex_clause_opt
  partition_parameters_item;
%nterm <ClauseNode> index_column;
%nterm <List> index_column_list index_property_list index_attribute_list partition_parameters_list;
%nterm <Token> index_kind_opt index_attribute_word;

create_index_statement:
    KW_CREATE index_kind_opt KW_INDEX object_name KW_ON object_name '(' index_column_list ')' index_properties_opt
      { $$ = MakeOracleIndex(p, $1, $2, MakeIndexTarget(p, $3, $4, $5, $6, $7, $8, $9), $10); }
  ;

index_kind_opt:
    KW_UNIQUE
  | KW_BITMAP
  | %empty
  ;

index_column_list:
    index_column                        { $$ = p.MakeList($1); }
  | index_column_list ',' index_column  { $$ = p.Append($1, $3, $2); }
  ;

index_column:
    value_expr          { $$ = MakeIndexColumn(p, $1, nullptr); }
  | value_expr KW_ASC   { $$ = MakeIndexColumn(p, $1, $2); }
  | value_expr KW_DESC  { $$ = MakeIndexColumn(p, $1, $2); }
  ;

index_properties_opt:
    index_properties
  | %empty
  ;

index_properties:
    KW_INDEXTYPE KW_IS domain_index_clause  { $$ = Element<_TOracleIndexProperties>(p, {$1, $2, $3}); }
  | KW_INDEXTYPE KW_IS xmlindex_clause      { $$ = Element<_TOracleIndexProperties>(p, {$1, $2, {}, $3}); }
  | index_property_list                     { $$ = Element(p, &_TOracleIndexProperties::PropertyList, $1); }
  ;

index_property_list:
    index_attributes                    { $$ = p.MakeList($1); }
  | partitioned_index                   { $$ = p.MakeList($1); }
  | partitioned_index index_attributes  { $$ = p.Append(p.MakeList($1), $2); }
  | index_attributes partitioned_index  { $$ = p.Append(p.MakeList($1), $2); }
  ;

index_attributes:
    index_attribute_list  { $$ = Element(p, &_TOracleIndexAttributes::Items, $1); }
  ;

index_attribute_list:
    index_attribute                       { $$ = p.MakeList($1); }
  | index_attribute_list index_attribute  { $$ = p.Append($1, $2); }
  ;

index_attribute:
    index_attribute_word        { $$ = Element(p, &_TOracleIndexAttribute::KeywordToken, $1); }
  | KW_TABLESPACE identifier    { $$ = Element(p, &_TOracleIndexAttribute::TablespaceToken, {$1, $2}); }
  | physical_attributes_clause  { $$ = Element(p, &_TOracleIndexAttribute::PhysicalAttributes, $1); }
  | logging_clause              { $$ = Element(p, &_TOracleIndexAttribute::LoggingClause, $1); }
  | key_compression             { $$ = Element(p, &_TOracleIndexAttribute::KeyCompression, $1); }
  | parallel_clause             { $$ = Element(p, &_TOracleIndexAttribute::ParallelClause, $1); }
  ;

index_attribute_word:
    KW_ONLINE
  | KW_SORT
  | KW_NOSORT
  | KW_REVERSE
  | KW_VISIBLE
  | KW_INVISIBLE
  ;

domain_index_clause:
    domain_index
  | domain_index KW_PARAMETERS '(' string_literal ')'
      { $$ = Fill($1, &_TOracleDomain_index_clause::ParametersToken, {$2, $3, $4, $5}); }
  ;

domain_index:
    identifier local_domain_index_clause_opt parallel_clause_opt
      { $$ = Element<_TOracleDomain_index_clause>(p, {$1, $2, $3}); }
  ;

local_domain_index_clause_opt:
    KW_LOCAL
      { $$ = Element<_TOracleLocal_domain_index_clause>(p, {$1}); }
  | KW_LOCAL '(' partition_parameters_list ')'
      { $$ = Element<_TOracleLocal_domain_index_clause>(p, {$1, $2, $3, $4}); }
  | %empty
  ;

partition_parameters_list:
    partition_parameters_item                                { $$ = p.MakeList($1); }
  | partition_parameters_list ',' partition_parameters_item  { $$ = p.Append($1, $3, $2); }
  ;

partition_parameters_item:
    KW_PARTITION identifier
      { $$ = Element<_TOraclePartition_parameters_item>(p, {$1, $2}); }
  | KW_PARTITION identifier KW_PARAMETERS string_literal
      { $$ = Element<_TOraclePartition_parameters_item>(p, {$1, $2, $3, {}, $4}); }
  | KW_PARTITION identifier KW_PARAMETERS '(' string_literal ')'
      { $$ = Element<_TOraclePartition_parameters_item>(p, {$1, $2, $3, $4, $5, $6}); }
  ;

xmlindex_clause:
    xmlindex
  | xmlindex KW_PARAMETERS '(' string_literal ')'
      { $$ = Fill($1, &_TOracleXMLIndex_clause::ParametersToken, {$2, $3, $4, $5}); }
  ;

/* [XDB.]XMLINDEX. Only a handler of OnParserToken gives the two words these codes. */
xmlindex:
    TOKEN_963 local_xmlindex_clause_opt parallel_clause_opt
      { $$ = Element(p, &_TOracleXMLIndex_clause::XmlIndexToken, {$1, $2, $3}); }
  | TOKEN_962 '.' TOKEN_963 local_xmlindex_clause_opt parallel_clause_opt
      { $$ = Element<_TOracleXMLIndex_clause>(p, {$1, $2, $3, $4, $5}); }
  ;

local_xmlindex_clause_opt:
    KW_LOCAL                                    { $$ = Element<_TOraclelocal_XMLIndex_clause>(p, {$1}); }
  | KW_LOCAL '(' partition_parameters_list ')'  { $$ = Element<_TOraclelocal_XMLIndex_clause>(p, {$1, $2, $3, $4}); }
  | %empty
  ;
