/* Functions with a syntax of their own. */

%nterm <Token> datetime_field xml_content_kind;
%nterm <Node> builtin_function trim_args xml_element xml_query xml_serialize xml_root;
%nterm <List> extract_args;
%nterm <ClauseNode> xml_as_datatype_opt xml_content_list_opt;

builtin_function:
    KW_EXTRACT '(' extract_args ')'    { $$ = MakeBuiltin(p, fkExtract, $1, $2, $3, $4); }
  | KW_EXTRACT '(' expr_list ')'       { $$ = MakeBuiltin(p, fkOrdinary, $1, $2, $3, $4); }
  | KW_TRIM '(' trim_args ')'          { $$ = MakeBuiltin(p, fkTrim, $1, $2, p.MakeList($3), $4); }
  | KW_TRIM '(' KW_BOTH trim_args ')'  { $$ = MakeTrim(p, $1, $2, $3, $4, $5); }
  | KW_TRIM '(' KW_LEADING trim_args ')'
      { $$ = MakeTrim(p, $1, $2, $3, $4, $5); }
  | KW_TRIM '(' KW_TRAILING trim_args ')'
      { $$ = MakeTrim(p, $1, $2, $3, $4, $5); }
  | KW_XMLQUERY '(' xml_query ')'      { $$ = MakeBuiltin(p, fkXmlQuery, $1, $2, p.MakeList($3), $4); }
  | KW_XMLSERIALIZE '(' xml_serialize ')'
      { $$ = MakeBuiltin(p, fkXmlSerialize, $1, $2, p.MakeList($3), $4); }
  | KW_XMLELEMENT '(' xml_element ')'  { $$ = MakeBuiltin(p, fkXmlElement, $1, $2, p.MakeList($3), $4); }
  | KW_XMLROOT '(' xml_root ')'        { $$ = MakeBuiltin(p, fkXmlRoot, $1, $2, p.MakeList($3), $4); }
  | KW_XMLAGG '(' function_args order_by_opt ')'
      { $$ = MakeXmlAgg(p, $1, $2, $3, $4, $5); }
  | KW_CAST '(' expr KW_AS datatype ')'
      { $$ = MakeBuiltin(p, fkCast, $1, $2, p.MakeList(MakeCastArg(p, $3, $4, $5)), $6); }
  | KW_TRANSLATE '(' expr KW_USING identifier ')'
      { $$ = MakeBuiltin(p, fkTranslate, $1, $2, p.MakeList($3), $6); $$->AddNodeTokens($4, AsKeyword($5)); }
  | KW_TRANSLATE '(' expr ',' expr ',' expr ')'
      { $$ = MakeBuiltin(p, fkTranslate, $1, $2, p.Append(p.Append(p.MakeList($3), $5, $4), $7, $6), $8); }
  ;

trim_args:
    expr
  | expr KW_FROM expr  { $$ = p.MakeExpression(Expr_Other, $2, $1, $3); }
  ;

extract_args:
    datetime_field KW_FROM expr
      { $$ = p.MakeList(p.MakeExpression(Expr_Other, $2, p.MakeConstExpression($1, ckWord), $3)); }
  | %empty
  ;

datetime_field:
    KW_YEAR
  | KW_MONTH
  | KW_DAY
  | KW_HOUR
  | KW_MINUTE
  | KW_SECOND
  | KW_TIMEZONE_HOUR
  | KW_TIMEZONE_MINUTE
  | KW_TIMEZONE_REGION
  | KW_TIMEZONE_ABBR
  ;

/* '/a' PASSING BY VALUE doc RETURNING CONTENT */
xml_query:
    string_literal KW_RETURNING identifier  { $$ = MakeXmlQuery(p, nullptr, $1, $2, AsKeyword($3)); }
  | string_literal identifier expr KW_RETURNING identifier
      { $$ = MakeXmlQuery(p, $3, $1, AsKeyword($2), $4, AsKeyword($5)); }
  | string_literal identifier KW_BY KW_VALUE expr KW_RETURNING identifier
      { $$ = MakeXmlQuery(p, $5, $1, AsKeyword($2), $3, $4, $6, AsKeyword($7)); }
  ;

xml_serialize:
    xml_content_kind expr xml_as_datatype_opt xml_encoding_opt xml_version_opt xml_indent_opt xml_defaults_opt
      { $$ = AddRest(p, MakeXmlSerialize(p, $1, $2, $3), p.LastTokenOf($3 ? 3 : 2)); }
  ;

xml_content_kind:
    KW_CONTENT
  | KW_DOCUMENT
  ;

xml_as_datatype_opt:
    KW_AS datatype  { $$ = MakeCondition(p, $2, $1); }
  | %empty
  ;

xml_encoding_opt:
    KW_ENCODING string_literal
  | KW_ENCODING identifier
  | %empty
  ;

xml_version_opt:
    KW_VERSION string_literal
  | KW_VERSION identifier
  | %empty
  ;

xml_indent_opt:
    KW_INDENT
  | KW_NO KW_INDENT
  | %empty
  ;

xml_defaults_opt:
    KW_HIDE KW_DEFAULTS
  | %empty
  ;

xml_element:
    expr xml_content_list_opt  { $$ = MakeXmlElement(p, $1, nullptr, nullptr, nullptr, $2); }
  | expr ',' KW_XMLATTRIBUTES '(' select_item_list ')' xml_content_list_opt
      { $$ = MakeXmlElement(p, $1, $2, $3, Enclose($4, $5, $6), $7); }
  ;

xml_content_list_opt:
    ',' select_item_list  { $$ = MakeClause(p, $2, $1); }
  | %empty
  ;

xml_root:
    expr ',' KW_VERSION string_literal xml_standalone_opt
      { $$ = AddRest(p, MakeXmlRoot(p, $1), p.LastTokenOf(1)); }
  ;

xml_standalone_opt:
    KW_STANDALONE identifier      { AsKeyword($2); }
  | ',' KW_STANDALONE identifier  { AsKeyword($3); }
  | %empty
  ;
