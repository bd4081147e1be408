/* Object types and their bodies. */

%nterm <Token> member_or_static map_or_order inheritance_word;
%nterm <Node> object_type object_start object_members attribute element_spec method_heading constructor_heading
  call_spec type_body type_body_item method;
%nterm <List> attribute_list element_spec_list opt_inheritance_clauses type_body_item_list;
%nterm <ClauseNode> opt_final_clause opt_instantiable_clause;

object_type:
    object_members opt_final_clause opt_instantiable_clause  { $$ = CloseObjectType($1, $2, $3); }
  ;

object_start:
    KW_TYPE type_name opt_oid_clause is_or_as KW_OBJECT
      { $$ = NameType(MakeObjectType(p, nullptr, $5), $1, $2, $3, $4); }
  | KW_TYPE type_name opt_oid_clause authid_clause is_or_as KW_OBJECT
      { $$ = NameType(MakeObjectType(p, $4, $6), $1, $2, $3, $5); }
  | KW_TYPE type_name opt_oid_clause opt_authid_clause KW_UNDER name
      { $$ = NameType(MakeSubtype(p, $4, $5, $6), $1, $2, $3); }
  ;

object_members:
    object_start '(' attribute_list ')'                        { $$ = AddMembers($1, $2, $3, nullptr, nullptr, $4); }
  | object_start '(' attribute_list ',' element_spec_list ')'  { $$ = AddMembers($1, $2, $3, $4, $5, $6); }
  ;

opt_final_clause:
    KW_FINAL         { $$ = MakeSlots(p, $1); }
  | KW_NOT KW_FINAL  { $$ = MakeSlots(p, $1, $2); }
  | %empty
  ;

opt_instantiable_clause:
    KW_INSTANTIABLE         { $$ = MakeSlots(p, $1); }
  | KW_NOT KW_INSTANTIABLE  { $$ = MakeSlots(p, $1, $2); }
  | %empty
  ;

attribute_list:
    attribute                     { $$ = p.MakeList($1); }
  | attribute_list ',' attribute  { $$ = p.Append($1, $3, $2); }
  ;

attribute:
    ident type_spec    { $$ = MakeAttribute(p, $1, $2); }
  | KW_YEAR type_spec  { $$ = MakeAttribute(p, AsName($1), $2); }
  ;

element_spec_list:
    element_spec                        { $$ = p.MakeList($1); }
  | element_spec_list ',' element_spec  { $$ = p.Append($1, $3, $2); }
  ;

element_spec:
    opt_inheritance_clauses method_heading  { $$ = MakeElementSpec(p, $1, p.Complete($2)); }
  ;

opt_inheritance_clauses:
    opt_inheritance_clauses inheritance_word         { $$ = p.Append($1, MakeSlots(p, $2)); }
  | opt_inheritance_clauses KW_NOT inheritance_word  { $$ = p.Append($1, MakeSlots(p, $2, $3)); }
  | %empty
  ;

inheritance_word:
    KW_OVERRIDING
  | KW_FINAL
  | KW_INSTANTIABLE
  ;

method_heading:
    member_or_static subprogram_heading      { $$ = AddMember(nullptr, $1, $2); }
  | map_or_order KW_MEMBER function_heading  { $$ = AddMember($1, $2, $3); }
  | constructor_heading
  | constructor_heading is_or_as call_spec   { $$ = AddCallSpec($1, $2, $3); }
  ;

member_or_static:
    KW_MEMBER
  | KW_STATIC
  ;

map_or_order:
    KW_MAP
  | KW_ORDER
  ;

constructor_heading:
    KW_CONSTRUCTOR KW_FUNCTION unit_name opt_parameter_list KW_RETURN KW_SELF KW_AS KW_RESULT
      { $$ = MakeConstructor(p, $1, $2, $3, $4, {$5, $6, $7, $8}); }
  ;

call_spec:
    KW_LANGUAGE KW_JAVA KW_NAME STR_LIT  { $$ = p.Make<TLzCallSpec>(); }
  | KW_LANGUAGE KW_C TOKEN_997 ident TOKEN_998 KW_IN '(' name_list ')' KW_WITH TOKEN_999 KW_PARAMETERS '(' name_list ')'
      { $$ = p.Make<TLzCallSpec>(); }
  ;

/* --- Bodies --- */

type_body:
    KW_TYPE KW_BODY name is_or_as type_body_item_list KW_END
      { $$ = NameType(MakeTypeBody(p, $2, $5, $6), $1, $3, nullptr, $4); }
  ;

type_body_item_list:
    type_body_item                      { $$ = p.MakeList(p.Complete($1)); }
  | type_body_item_list type_body_item  { $$ = p.Append($1, p.Complete($2)); }
  ;

type_body_item:
    method ';'  { $$ = Terminate($1, $2); }
  ;

method:
    member_or_static subprogram             { $$ = AddMember(nullptr, $1, $2); }
  | map_or_order KW_MEMBER function_body    { $$ = AddMember($1, $2, $3); }
  | constructor_heading implementation      { $$ = MakeSubprogram(p, $1, $2); }
  | constructor_heading is_or_as call_spec  { $$ = MakeExternal(p, $1, $2, $3); }
  ;
