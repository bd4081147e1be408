/* Packages. A syntax error in a member that is not inside a subprogram costs the whole unit. */

%nterm <Node> package package_body_start package_item package_spec_item package_body_item package_pragma;
%nterm <List> package_spec_item_list opt_package_body_items;

package:
    KW_PACKAGE unit_name opt_authid_clause is_or_as package_spec_item_list KW_END opt_end_label
      { $$ = ClosePackage(MakePackage(p, $1, nullptr, $2, $3, $4, $5), $6, $7); }
  | package_body_start KW_END opt_end_label  { $$ = ClosePackage($1, $2, $3); }
  | package_body_start body                  { $$ = AddBody($1, $2); }
  ;

package_body_start:
    KW_PACKAGE KW_BODY unit_name is_or_as opt_package_body_items  { $$ = MakePackage(p, $1, $2, $3, nullptr, $4, $5); }
  ;

package_spec_item_list:
    package_spec_item                         { $$ = p.MakeList(p.Complete($1)); }
  | package_spec_item_list package_spec_item  { $$ = p.Append($1, p.Complete($2)); }
  ;

opt_package_body_items:
    opt_package_body_items package_body_item  { $$ = p.Append($1, p.Complete($2)); }
  | %empty
  ;

package_spec_item:
    package_item
  | cursor_specification ';'  { $$ = Terminate($1, $2); }
  ;

package_body_item:
    package_item
  | subprogram ';'  { $$ = Terminate($1, $2); }
  ;

package_item:
    cursor_declaration
  | cursor_declaration ';'  { $$ = Terminate($1, $2); }
  | data_declaration ';'    { $$ = Terminate($1, $2); }
  | package_pragma ';'      { $$ = Terminate($1, $2); }
  | subprogram_heading ';'  { $$ = Terminate($1, $2); }
  ;

package_pragma:
    KW_PRAGMA KW_SERIALLY_REUSABLE                      { $$ = MakePragma(p, nullptr, {$1, $2}); }
  | KW_PRAGMA KW_TIMESTAMP '(' STR_LIT ')'              { $$ = MakePragma(p, nullptr, {$1, $2, $3, $4, $5}); }
  | KW_PRAGMA KW_RESTRICT_REFERENCES '(' name_list ')'  { $$ = MakePragma(p, $4, {$1, $2, $3, $5}); }
  | KW_PRAGMA KW_RESTRICT_REFERENCES '(' KW_DEFAULT ',' name_list ')'
      { $$ = MakePragma(p, $6, {$1, $2, $3, $4, $5, $7}); }
  ;
