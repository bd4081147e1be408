/* Columns and constraints. */

%nterm <Node> column_def column_constraint column_constraint_body default_or_generated constraint_attributes
  opt_constraint_attributes check_constraint check_condition table_constraint table_constraint_body
  foreign_key column_reference foreign_reference;
%nterm <ClauseNode> link_type datalink_options identity_option enforced_attribute query_optimization_attribute;
%nterm <List> column_constraint_list opt_identity_options identity_option_list;

column_def:
    column_name datatype                         { $$ = MakeColumn(p, $1, $2); }
  | column_name datatype column_constraint_list  { $$ = MakeColumn(p, $1, $2, $3); }
  | column_name column_constraint_list           { $$ = MakeColumn(p, $1, nullptr, $2); }
  ;

column_constraint_list:
    column_constraint                         { $$ = p.MakeList($1); }
  | column_constraint_list column_constraint  { $$ = p.Append($1, $2); }
  ;

column_constraint:
    column_constraint_body
  | KW_CONSTRAINT name_ident column_constraint_body  { $$ = NameConstraint($3, $1, $2); }
  ;

column_constraint_body:
    KW_NOT KW_NULL                              { $$ = MakeConstraint(p, ctNotNull, $1, $2); }
  | KW_NULL                                     { $$ = MakeConstraint(p, ctNull, $1); }
  | KW_UNIQUE                                   { $$ = MakeConstraint(p, ctUnique, $1); }
  | KW_PRIMARY KW_KEY                           { $$ = MakeConstraint(p, ctPrimaryKey, $1, $2); }
  | check_constraint opt_constraint_attributes  { $$ = AddAttributes($1, $2); }
  | column_reference opt_constraint_attributes  { $$ = AddAttributes($1, $2); }
  | default_or_generated                        { $$ = MakeValueConstraint(p, ctGenerated, $1); }
  | logged_compact                              { $$ = MakeLogged(p); }
  | link_type                                   { $$ = MakeValueConstraint(p, ctLinkType, $1); }
  | KW_INLINE KW_LENGTH T_INTEGER               { $$ = MakeValueConstraint(p, ctInlineLength, MakeRuleSlots(p)); }
  | KW_COMPRESS KW_SYSTEM KW_DEFAULT            { $$ = MakeValueConstraint(p, ctCompress, MakeRuleSlots(p)); }
  ;

logged_compact:
    KW_LOGGED compact
  | KW_NOT KW_LOGGED compact
  ;

compact:
    KW_COMPACT
  | KW_NOT KW_COMPACT
  ;

link_type:
    KW_LINKTYPE KW_URL KW_NO KW_LINK KW_CONTROL  { $$ = MakeSlots(p, $1, $2, $3, $4, $5); }
  | KW_LINKTYPE KW_URL KW_FILE KW_LINK KW_CONTROL KW_MODE KW_DB2OPTIONS
      { $$ = MakeSlots(p, $1, $2, $3, $4, $5, $6, $7); }
  | KW_LINKTYPE KW_URL KW_FILE KW_LINK KW_CONTROL datalink_options
      { $$ = MakeSlotsWith(p, $6, $1, $2, $3, $4, $5); }
  ;

datalink_options:
    KW_INTEGRITY KW_ALL KW_READ KW_PERMISSION read_permission KW_WRITE KW_PERMISSION write_permission
    KW_RECOVERY recovery_option KW_ON KW_UNLINK unlink_option
      { $$ = AddRest(p, p.MakeHolder($1), $1); }
  ;

read_permission:   KW_FS | KW_DB ;
write_permission:  KW_FS | KW_BLOCKED ;
recovery_option:   KW_YES | KW_NO ;
unlink_option:     KW_RESTORE | KW_DELETE ;

default_or_generated:
    KW_WITH KW_DEFAULT              { $$ = MakeDefault(p, $1, $2, nullptr); }
  | KW_WITH KW_DEFAULT simple_expr  { $$ = MakeDefault(p, $1, $2, $3); }
  | KW_DEFAULT simple_expr          { $$ = MakeDefault(p, nullptr, $1, $2); }
  | KW_GENERATED KW_ALWAYS KW_AS KW_IDENTITY opt_identity_options
      { $$ = MakeIdentity(p, {$1, $2, $3, $4}, $5); }
  | KW_GENERATED KW_BY KW_DEFAULT KW_AS KW_IDENTITY opt_identity_options
      { $$ = MakeIdentity(p, {$1, $2, $3, $4, $5}, $6); }
  | KW_GENERATED KW_ALWAYS KW_AS '(' expr ')'             { $$ = MakeGenerated(p, {$1, $2, $3, $4}, $5, $6); }
  | KW_GENERATED KW_ALWAYS KW_AS '(' KW_INTEGER expr ')'  { $$ = MakeGenerated(p, {$1, $2, $3, $4, $5}, $6, $7); }
  ;

opt_identity_options:
    '(' identity_option_list ')'  { $$ = Enclose($1, $2, $3); }
  | %empty
  ;

identity_option_list:
    identity_option                           { $$ = p.MakeList($1); }
  | identity_option_list ',' identity_option  { $$ = p.Append($1, $3, $2); }
  ;

identity_option:
    identity_words  { $$ = MakeRuleSlots(p); }
  ;

identity_words:
    KW_START KW_WITH T_INTEGER
  | KW_INCREMENT KW_BY T_INTEGER
  | KW_MAXVALUE T_INTEGER  | KW_NO KW_MAXVALUE
  | KW_MINVALUE T_INTEGER  | KW_NO KW_MINVALUE
  | KW_CACHE T_INTEGER     | KW_NO KW_CACHE
  | KW_CYCLE               | KW_NO KW_CYCLE
  | KW_ORDER               | KW_NO KW_ORDER
  ;

check_constraint:
    KW_CHECK '(' check_condition ')'  { $$ = MakeValueConstraint(p, ctCheck, $3, $1, $2, $4); }
  ;

check_condition:
    expr
  | object_name KW_DETERMINED KW_BY object_name  { $$ = MakeDependency(p, $1, $2, $3, $4); }
  | '(' object_name ')' KW_DETERMINED KW_BY '(' object_name ')'
      { $$ = MakeDependency(p, p.MakeParenthesis($1, $2, $3), $4, $5, p.MakeParenthesis($6, $7, $8)); }
  | '(' row_expr_list ')' KW_DETERMINED KW_BY '(' row_expr_list ')'
      { $$ = MakeDependency(p, p.MakeParenthesis($1, $2, $3), $4, $5, p.MakeParenthesis($6, $7, $8)); }
  ;

opt_constraint_attributes:
    constraint_attributes
  | %empty
  ;

constraint_attributes:
    enforced_attribute                               { $$ = MakeAttributes(p, $1, nullptr); }
  | query_optimization_attribute                     { $$ = MakeAttributes(p, nullptr, $1); }
  | enforced_attribute query_optimization_attribute  { $$ = MakeAttributes(p, $1, $2); }
  ;

enforced_attribute:
    KW_ENFORCED                         { $$ = MakeSlots(p, $1); }
  | T_NOT_BEFORE_ATTRIBUTE KW_ENFORCED  { $$ = MakeSlots(p, $1, $2); }
  ;

query_optimization_attribute:
    KW_ENABLE KW_QUERY KW_OPTIMIZATION   { $$ = MakeSlots(p, $1, $2, $3); }
  | KW_DISABLE KW_QUERY KW_OPTIMIZATION  { $$ = MakeSlots(p, $1, $2, $3); }
  ;

table_constraint:
    table_constraint_body
  | KW_CONSTRAINT name_ident table_constraint_body  { $$ = NameConstraint($3, $1, $2); }
  ;

table_constraint_body:
    check_constraint opt_constraint_attributes  { $$ = OfTable(AddAttributes($1, $2)); }
  | KW_UNIQUE '(' object_name_list ')'          { $$ = AddKeyColumns(MakeConstraint(p, ctUnique, $1), $2, $3, $4); }
  | KW_PRIMARY KW_KEY '(' object_name_list ')'
      { $$ = AddKeyColumns(MakeConstraint(p, ctPrimaryKey, $1, $2), $3, $4, $5); }
  | foreign_key
  | foreign_reference opt_constraint_attributes  { $$ = AddAttributes($1, $2); }
  ;

foreign_key:
    KW_FOREIGN KW_KEY '(' object_name_list ')'
      { $$ = AddKeyColumns(MakeConstraint(p, ctForeignKey, $1, $2), $3, $4, $5); }
  ;

foreign_reference:
    foreign_key KW_REFERENCES object_name opt_paren_name_list opt_referential_actions
      { $$ = AddReference(p, $1, $2, $3, $4, p.LastToken()); }
  ;

column_reference:
    KW_REFERENCES object_name opt_paren_name_list opt_referential_actions
      { $$ = AddReference(p, MakeConstraint(p, ctReferences), $1, $2, $3, p.LastToken()); }
  ;

opt_referential_actions:
    on_delete_action
  | on_update_action
  | on_delete_action on_update_action
  | on_update_action on_delete_action
  | %empty
  ;

on_delete_action:  KW_ON KW_DELETE referential_action ;
on_update_action:  KW_ON KW_UPDATE referential_action ;

referential_action:
    KW_NO KW_ACTION
  | KW_RESTRICT
  | KW_CASCADE
  | KW_SET KW_NULL
  | KW_SET KW_DEFAULT
  ;
