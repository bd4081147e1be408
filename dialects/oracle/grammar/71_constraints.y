/* Constraints and their states. */

%nterm <Node> inline_constraint_body inline_constraint_nostate inline_constraint out_of_line_constraint
  check_condition check_constraint key_constraint_body foreign_key key_constraint constraint_state
  constraint_state_item using_index_clause_opt using_index_clause exceptions_clause_opt exceptions_clause;
%nterm <List> inline_constraint_list inline_constraint_nostate_list column_list_opt constraint_state_items;
%nterm <Token> enable_disable;

/* --- Of a column --- */

inline_constraint_list:
    inline_constraint                         { $$ = p.MakeList($1); }
  | inline_constraint_list inline_constraint  { $$ = p.Append($1, $2); }
  ;

inline_constraint:
    inline_constraint_nostate
  | inline_constraint_body constraint_state
      { $$ = AddState($1, $2); }
  | KW_CONSTRAINT simple_name inline_constraint_body constraint_state
      { $$ = AddState(NameConstraint($3, $1, $2), $4); }
  ;

inline_constraint_nostate_list:
    inline_constraint_nostate                                 { $$ = p.MakeList($1); }
  | inline_constraint_nostate_list inline_constraint_nostate  { $$ = p.Append($1, $2); }
  ;

inline_constraint_nostate:
    inline_constraint_body
  | KW_CONSTRAINT simple_name inline_constraint_body  { $$ = NameConstraint($3, $1, $2); }
  ;

inline_constraint_body:
    KW_NOT KW_NULL          { $$ = MakeConstraint(p, ctNotNull, $1, $2); }
  | KW_NULL                 { $$ = MakeConstraint(p, ctNull, $1); }
  | KW_UNIQUE               { $$ = MakeConstraint(p, ctUnique, $1); }
  | KW_PRIMARY KW_KEY       { $$ = MakeConstraint(p, ctPrimaryKey, $1, $2); }
  | KW_CHECK '(' expr ')'   { $$ = MakeValueConstraint(p, ctCheck, $3, $1, $2, $4); }
  | KW_DEFAULT simple_expr  { $$ = MakeValueConstraint(p, ctDefault, $2, $1); }
  | KW_REFERENCES object_name column_list_opt match_clause_opt referential_actions_opt
      { $$ = AddReference(p, MakeConstraint(p, ctReferences), $1, $2, $3, p.LastToken()); }
  ;

/* --- Of a table --- */

out_of_line_constraint:
    check_constraint
  | key_constraint
  ;

check_constraint:
    check_condition
  | check_condition constraint_state                            { $$ = AddState($1, $2); }
  | KW_CONSTRAINT simple_name check_condition                   { $$ = NameConstraint($3, $1, $2); }
  | KW_CONSTRAINT simple_name check_condition constraint_state  { $$ = AddState(NameConstraint($3, $1, $2), $4); }
  ;

check_condition:
    KW_CHECK '(' expr ')'  { $$ = OfTable(MakeValueConstraint(p, ctCheck, $3, $1, $2, $4)); }
  ;

key_constraint:
    key_constraint_body
  | key_constraint_body constraint_state                            { $$ = AddState($1, $2); }
  | KW_CONSTRAINT simple_name key_constraint_body                   { $$ = NameConstraint($3, $1, $2); }
  | KW_CONSTRAINT simple_name key_constraint_body constraint_state  { $$ = AddState(NameConstraint($3, $1, $2), $4); }
  ;

key_constraint_body:
    KW_UNIQUE '(' object_name_list ')'
      { $$ = AddKeyColumns(MakeConstraint(p, ctUnique, $1), $2, $3, $4); }
  | KW_PRIMARY KW_KEY '(' object_name_list ')'
      { $$ = AddKeyColumns(MakeConstraint(p, ctPrimaryKey, $1, $2), $3, $4, $5); }
  | foreign_key
  | foreign_key KW_REFERENCES object_name column_list_opt match_clause_opt referential_actions_opt
      { $$ = AddReference(p, $1, $2, $3, $4, p.LastToken()); }
  ;

foreign_key:
    KW_FOREIGN KW_KEY '(' object_name_list ')'
      { $$ = AddKeyColumns(MakeConstraint(p, ctForeignKey, $1, $2), $3, $4, $5); }
  ;

/* --- REFERENCES. AddReference reads what follows the columns from the source. --- */

column_list_opt:
    '(' object_name_list ')'  { $$ = Enclose($1, $2, $3); }
  | %empty
  ;

match_clause_opt:
    KW_MATCH KW_FULL
  | KW_MATCH KW_PARTIAL
  | %empty
  ;

referential_actions_opt:
    on_delete_clause
  | on_update_clause
  | on_delete_clause on_update_clause
  | on_update_clause on_delete_clause
  | %empty
  ;

on_delete_clause:
    KW_ON KW_DELETE referential_action
  ;

on_update_clause:
    KW_ON KW_UPDATE referential_action
  ;

referential_action:
    KW_NO KW_ACTION
  | KW_RESTRICT
  | KW_CASCADE
  | KW_SET KW_NULL
  | KW_SET KW_DEFAULT
  ;

/* --- States --- */

constraint_state:
    constraint_state_items  { $$ = Element(p, &_TOracleConstraintState::StateItems, $1); }
  ;

constraint_state_items:
    constraint_state_item                         { $$ = p.MakeList($1); }
  | constraint_state_items constraint_state_item  { $$ = p.Append($1, $2); }
  ;

constraint_state_item:
    KW_DEFERRABLE                           { $$ = Element(p, &_TOracleConstraintStateItem::DeferWord, $1); }
  | TK_NOT_BEFORE_DEFERRABLE KW_DEFERRABLE  { $$ = Element(p, &_TOracleConstraintStateItem::DeferPrefix, {$1, $2}); }
  | KW_INITIALLY KW_DEFERRED                { $$ = Element(p, &_TOracleConstraintStateItem::DeferPrefix, {$1, $2}); }
  | KW_INITIALLY KW_IMMEDIATE               { $$ = Element(p, &_TOracleConstraintStateItem::KwInitially, {$1, $2}); }
  | KW_RELY                                 { $$ = Element(p, &_TOracleConstraintStateItem::KwRely, $1); }
  | KW_NORELY                               { $$ = Element(p, &_TOracleConstraintStateItem::KwNorely, $1); }
  | enable_disable                          { $$ = Element(p, &_TOracleConstraintStateItem::KwEnableDisable, $1); }
  | KW_VALIDATE                             { $$ = Element(p, &_TOracleConstraintStateItem::KwValidate, $1); }
  | KW_NOVALIDATE                           { $$ = Element(p, &_TOracleConstraintStateItem::KwNovalidate, $1); }
  | exceptions_clause                       { $$ = Element(p, &_TOracleConstraintStateItem::ExceptionsClause, $1); }
  | using_index_clause                      { $$ = Element(p, &_TOracleConstraintStateItem::UsingIndexClause, $1); }
  ;

enable_disable:
    KW_ENABLE
  | KW_DISABLE
  ;

using_index_clause_opt:
    using_index_clause
  | %empty
  ;

/* A word that can begin the properties is no name: USING INDEX STORAGE (..) */
using_index_clause:
    KW_USING KW_INDEX
      { $$ = Element<_TOracleUsingIndexClause>(p, {$1, {}, $2}); }
  | KW_USING KW_NO KW_INDEX
      { $$ = Element<_TOracleUsingIndexClause>(p, {$1, $2, $3}); }
  | KW_USING KW_INDEX object_name
      { $$ = Element<_TOracleUsingIndexClause>(p, {$1, {}, $2, $3}); }
  | KW_USING KW_INDEX '(' create_index_statement ')'
      { $$ = Element<_TOracleUsingIndexClause>(p, {$1, {}, $2, {}, $3, $4, $5}); }
  | KW_USING KW_INDEX index_properties
      { $$ = Element<_TOracleUsingIndexClause>(p, {$1, {}, $2, {}, {}, {}, {}, $3}); }
  ;

exceptions_clause_opt:
    exceptions_clause
  | %empty
  ;

exceptions_clause:
    KW_EXCEPTIONS KW_INTO object_name  { $$ = Element<_TOracleExceptionsClause>(p, {$1, $2, $3}); }
  ;
