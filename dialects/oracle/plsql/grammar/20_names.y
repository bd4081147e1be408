/* Names. A keyword that stands for one is written as names are, also one that arrives as IDENT: SIZE, ROLE. */

%nterm <Token> ident name_part keyword_name_part dotted_name_part member_name ref_target_name label_name variable_name
  field_name parameter_name loop_index is_or_as;
%nterm <Node> name routine_name type_name unit_name dotted_name;
%nterm <List> name_tail name_list attr_list;

ident:
    IDENT              { $$ = AsName($1); }
  | BIND_VAR
  | nonreserved_word   { $$ = AsName($1); }
  | type_word_as_name  { $$ = AsName($1); }
  ;

name:
    ident                                          { $$ = p.MakeAttr($1); }
  | '*'                                            { $$ = p.MakeAttr($1); }
  | KW_DDL                                         { $$ = p.MakeAttr(AsName($1)); }
  | ident '.' name_part                            { $$ = MakeName(p, $1, {$2, $3}); }
  | keyword_name_part '.' name_part                { $$ = MakeName(p, $1, {$2, $3}); }
  | ident '.' name_part '.' name_tail              { $$ = MakeName(p, $1, {$2, $3, $4}, $5); }
  | keyword_name_part '.' name_part '.' name_tail  { $$ = MakeName(p, $1, {$2, $3, $4}, $5); }
  | name '@' name                                  { $$ = AddLink($1, $2, $3); }
  | name '@' '!'                                   { $$ = AddLink($1, $2, p.MakeAttr($3)); }
  ;

name_part:
    ident
  | keyword_name_part
  | KW_DELETE  { $$ = AsName($1); }
  ;

keyword_name_part:
    KW_FUNCTION  { $$ = AsName($1); }
  | KW_TYPE      { $$ = AsName($1); }
  | KW_SUBTYPE   { $$ = AsName($1); }
  | KW_SELF      { $$ = AsName($1); }
  ;

/* The dots are items, too. */
name_tail:
    ident                    { $$ = p.MakeList($1); }
  | keyword_name_part        { $$ = p.MakeList($1); }
  | KW_DELETE                { $$ = p.MakeList(AsName($1)); }
  | name_tail '.' ident      { $$ = p.Append(p.Append($1, $2), $3); }
  | name_tail '.' '*'        { $$ = p.Append(p.Append($1, $2), $3); }
  | name_tail '.' KW_DELETE  { $$ = p.Append(p.Append($1, $2), AsName($3)); }
  ;

routine_name:
    name
  | ident '.' KW_EXECUTE  { $$ = MakeName(p, $1, {$2, AsName($3)}); }
  | ident '.' KW_OPEN     { $$ = MakeName(p, $1, {$2, AsName($3)}); }
  ;

type_name:
    name
  | KW_ARRAY  { $$ = p.MakeAttr(AsName($1)); }
  ;

unit_name:
    name
  | KW_EXIT     { $$ = p.MakeAttr(AsName($1)); }
  | KW_ANALYZE  { $$ = p.MakeAttr(AsName($1)); }
  ;

/* In a datatype. */
dotted_name:
    dotted_name_part                   { $$ = p.MakeAttr($1); }
  | dotted_name '.' dotted_name_part   { $$ = AddPart($1, $2, $3); }
  | dotted_name '.' type_word_as_name  { $$ = AddPart($1, $2, AsName($3)); }
  | dotted_name '@' dotted_name        { $$ = AddLink($1, $2, $3); }
  ;

dotted_name_part:
    IDENT             { $$ = AsName($1); }
  | BIND_VAR
  | nonreserved_word  { $$ = AsName($1); }
  | KW_YEAR           { $$ = AsName($1); }
  | KW_ARRAY          { $$ = AsName($1); }
  ;

/* Behind the dot of an object. */
member_name:
    IDENT                  { $$ = AsName($1); }
  | BIND_VAR
  | keyword_as_name        { $$ = AsName($1); }
  | operator_word_as_name  { $$ = AsName($1); }
  | KW_OPEN                { $$ = AsName($1); }
  ;

ref_target_name:
    IDENT              { $$ = AsName($1); }
  | BIND_VAR
  | keyword_as_name    { $$ = AsName($1); }
  | type_word_as_name  { $$ = AsName($1); }
  ;

label_name:
    ident
  | KW_EXIT  { $$ = AsName($1); }
  ;

variable_name:
    ident
  | KW_DDL  { $$ = AsName($1); }
  ;

field_name:
    ident
  | KW_FUNCTION  { $$ = AsName($1); }
  | KW_YEAR      { $$ = AsName($1); }
  ;

parameter_name:
    ident
  | KW_COMMENT  { $$ = AsName($1); }
  | KW_TYPE     { $$ = AsName($1); }
  | KW_SELF     { $$ = AsName($1); }
  ;

loop_index:
    ident
  | KW_TYPE  { $$ = AsName($1); }
  ;

name_list:
    ident                { $$ = p.MakeList($1); }
  | name_list ',' ident  { $$ = p.Append($1, $3, $2); }
  ;

attr_list:
    name                { $$ = p.MakeList($1); }
  | attr_list ',' name  { $$ = p.Append($1, $3, $2); }
  ;

is_or_as:
    KW_IS
  | KW_AS
  ;
