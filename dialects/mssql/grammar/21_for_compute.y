/* FOR UPDATE, FOR BROWSE, FOR XML and COMPUTE. */

for_clause_opt:
    for_clause
  | %empty
  ;

for_clause:
    KW_FOR KW_UPDATE KW_OF object_name_list wait_option_opt
      { $$ = MakeForUpdate(p, lkUpdateOf, $4, $5, $1, $2, $3); }
  | KW_FOR KW_READ KW_ONLY            { $$ = MakeForUpdate(p, lkReadOnly, nullptr, nullptr, $1, $2, $3); }
  | KW_FOR KW_UPDATE wait_option_opt  { $$ = MakeForUpdate(p, lkUpdate, nullptr, $3, $1, $2); }
  | KW_FOR KW_BROWSE                  { $$ = MakeForBrowse(p, $1, $2); }
  | KW_FOR KW_XML for_xml_mode        { $$ = MakeForXml(p, $1, $2, $3); }
  ;

wait_option_opt:
    KW_NOWAIT                { $$ = MakeWait(p, $1); }
  | KW_WAIT integer_literal  { $$ = MakeWait(p, $1, $2); }
  | %empty
  ;

for_xml_mode:
    raw_or_auto
  | raw_or_auto raw_auto_directive_list
      { $$ = AddDirectives($1, $2); }
  | explicit_mode
  | explicit_mode explicit_directive_list
      { $$ = AddDirectives($1, $2); }
  | path_mode
  | path_mode path_directive_list  { $$ = AddDirectives($1, $2); }
  ;

raw_or_auto:
    KW_RAW                         { $$ = MakeXmlMode(p, &_TMssqlForXmlClause::RawToken, $1); }
  | KW_RAW '(' string_literal ')'  { $$ = MakeXmlMode(p, &_TMssqlForXmlClause::RawToken, $1, $2, $3, $4); }
  | KW_AUTO                        { $$ = MakeXmlMode(p, &_TMssqlForXmlClause::AutoToken, $1); }
  ;

explicit_mode:
    KW_EXPLICIT  { $$ = MakeXmlMode(p, &_TMssqlForXmlClause::ExplicitToken, $1); }
  ;

path_mode:
    KW_PATH                         { $$ = MakeXmlMode(p, &_TMssqlForXmlClause::PathToken, $1); }
  | KW_PATH '(' string_literal ')'  { $$ = MakeXmlMode(p, &_TMssqlForXmlClause::PathToken, $1, $2, $3, $4); }
  ;

raw_auto_directive_list:
    ',' raw_auto_directive  { $$ = p.Append(nullptr, $2, $1); }
  | raw_auto_directive_list ',' raw_auto_directive
      { $$ = p.Append($1, $3, $2); }
  ;

explicit_directive_list:
    ',' explicit_directive  { $$ = p.Append(nullptr, $2, $1); }
  | explicit_directive_list ',' explicit_directive
      { $$ = p.Append($1, $3, $2); }
  ;

path_directive_list:
    ',' path_directive  { $$ = p.Append(nullptr, $2, $1); }
  | path_directive_list ',' path_directive
      { $$ = p.Append($1, $3, $2); }
  ;

raw_auto_directive:
    common_xml_directive
  | xml_schema_directive
  | elements_directive
  ;

explicit_directive:
    common_xml_directive
  | xmldata_directive
  ;

path_directive:
    common_xml_directive
  | elements_directive
  ;

common_xml_directive:
    KW_BINARY KW_BASE64             { $$ = MakeSlots(p, $1, $2); }
  | KW_TYPE                         { $$ = MakeSlots(p, $1); }
  | KW_ROOT                         { $$ = MakeSlots(p, $1); }
  | KW_ROOT '(' string_literal ')'  { $$ = MakeSlots(p, $1, $2, $3, $4); }
  ;

xmldata_directive:
    KW_XMLDATA  { $$ = MakeSlots(p, $1); }
  ;

xml_schema_directive:
    xmldata_directive
  | KW_XMLSCHEMA  { $$ = MakeSlots(p, $1); }
  | KW_XMLSCHEMA '(' string_literal ')'
      { $$ = MakeSlots(p, $1, $2, $3, $4); }
  ;

elements_directive:
    KW_ELEMENTS            { $$ = MakeSlots(p, $1); }
  | KW_ELEMENTS KW_XSINIL  { $$ = MakeSlots(p, $1, $2); }
  | KW_ELEMENTS KW_ABSENT  { $$ = MakeSlots(p, $1, $2); }
  ;

compute_clause:
    compute_spec_list  { $$ = MakeComputeClause(p, $1); }
  ;

compute_spec_list:
    compute_spec                    { $$ = p.MakeList($1); }
  | compute_spec_list compute_spec  { $$ = p.Append($1, $2); }
  ;

compute_spec:
    KW_COMPUTE compute_aggregate_list  { $$ = MakeCompute(p, $1, $2); }
  | KW_COMPUTE KW_BY arg_list          { $$ = MakeCompute(p, $1, nullptr, $2, $3); }
  | KW_COMPUTE compute_aggregate_list KW_BY arg_list
      { $$ = MakeCompute(p, $1, $2, $3, $4); }
  ;

compute_aggregate_list:
    compute_aggregate  { $$ = p.MakeList($1); }
  | compute_aggregate_list ',' compute_aggregate
      { $$ = p.Append($1, $3, $2); }
  ;

/* Token1 is the function. */
compute_aggregate:
    '(' expr ')'                   { $$ = MakeCondition(p, $2, $1, $3); }
  | compute_function '(' expr ')'  { $$ = MakeCondition(p, $3, $2, $4); $$->Token1 = $1; }
  ;

compute_function:
    KW_COUNT
  | KW_MAX
  | KW_MIN
  | KW_SUM
  | KW_AVG
  | KW_STDEV
  | KW_STDEVP
  | KW_VAR
  | KW_VARP
  ;
