/* Names. A keyword that stands for one is written as names are, also one that arrives as TK_IDENT: SIZE, ROLE. */

%nterm <Token> identifier type_identifier function_identifier alias_identifier name_part keyword_name_part alias_name
  simple_name;
%nterm <Node> object_name function_name;
%nterm <List> dotted_name identifier_list object_name_list object_name_items;

identifier:
    TK_IDENT                  { $$ = AsName($1); }
  | TK_BINDVAR
  | keyword_as_identifier     { $$ = AsName($1); }
  | datatype_keyword_as_name  { $$ = AsName($1); }
  | KW_INT                    { $$ = AsName($1); }
  | KW_DATE                   { $$ = AsName($1); }
  ;

type_identifier:
    TK_IDENT               { $$ = AsName($1); }
  | TK_BINDVAR
  | keyword_as_identifier  { $$ = AsName($1); }
  ;

function_identifier:
    TK_IDENT
  | TK_BINDVAR
  | keyword_as_name
  | keyword_as_function_name
  ;

alias_identifier:
    TK_IDENT                  { $$ = AsName($1); }
  | TK_BINDVAR
  | keyword_as_identifier     { $$ = AsName($1); }
  | datatype_keyword_as_name  { $$ = AsName($1); }
  | keyword_as_function_name  { $$ = AsName($1); }
  | keyword_as_alias          { $$ = AsName($1); }
  ;

name_part:
    identifier
  | keyword_name_part
  ;

keyword_name_part:
    KW_FULL   { $$ = AsName($1); }
  | KW_LEFT   { $$ = AsName($1); }
  | KW_UNION  { $$ = AsName($1); }
  | KW_TYPE   { $$ = AsName($1); }
  | KW_RIGHT  { $$ = AsName($1); }
  ;

object_name:
    identifier                                       { $$ = p.MakeAttr($1); }
  | KW_TYPE                                          { $$ = p.MakeAttr(AsName($1)); }
  | '*'                                              { $$ = p.MakeAttr($1); }
  | identifier '.' name_part                         { $$ = MakeName(p, $1, {$2, $3}); }
  | keyword_name_part '.' name_part                  { $$ = MakeName(p, $1, {$2, $3}); }
  | identifier '.' name_part '.' '*'                 { $$ = MakeName(p, $1, {$2, $3, $4, $5}); }
  | identifier '.' name_part '.' dotted_name         { $$ = MakeName(p, $1, {$2, $3, $4}, $5); }
  | keyword_name_part '.' name_part '.' dotted_name  { $$ = MakeName(p, $1, {$2, $3, $4}, $5); }
  | object_name '@' object_name                      { $$ = AddLink($1, $2, $3); }
  | object_name '@' '!'                              { $$ = AddLink($1, $2, p.MakeAttr($3)); }
  ;

/* The dots are items, too. */
dotted_name:
    identifier                  { $$ = p.MakeList($1); }
  | keyword_name_part           { $$ = p.MakeList($1); }
  | dotted_name '.' identifier  { $$ = p.Append(p.Append($1, $2), $3); }
  | dotted_name '.' '*'         { $$ = p.Append(p.Append($1, $2), $3); }
  ;

function_name:
    function_identifier                               { $$ = p.MakeAttr($1); }
  | identifier '.' function_identifier                { $$ = MakeName(p, $1, {$2, $3}); }
  | identifier '.' name_part '.' function_identifier  { $$ = MakeName(p, $1, {$2, $3, $4, $5}); }
  | object_name '@' object_name                       { $$ = AddLink($1, $2, $3); }
  ;

/* Its value is the last part. */
alias_name:
    alias_identifier
  | alias_name '.' alias_identifier  { $$ = $3; }
  ;

simple_name:
    identifier
  ;

identifier_list:
    simple_name                      { $$ = p.MakeList($1); }
  | identifier_list ',' simple_name  { $$ = p.Append($1, $3, $2); }
  ;

object_name_list:
    object_name_items
  ;

object_name_items:
    object_name                        { $$ = p.MakeList($1); }
  | object_name_items ',' object_name  { $$ = p.Append($1, $3, $2); }
  ;
