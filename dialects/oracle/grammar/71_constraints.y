/* Constraints and their states. */

%nterm <Node> inline_constraint_body inline_constraint_nostate inline_constraint out_of_line_constraint check_condition
  key_constraint_body check_constraint key_constraint constraint_state constraint_state_item;
%nterm <List> inline_constraint_list inline_constraint_nostate_list constraint_state_items;
%nterm <ClauseNode> column_list_opt match_clause_opt referential_action on_delete_clause on_update_clause
  referential_actions_opt;

column_list_opt:
    '(' object_name_list ')'
  | %empty
  ;

inline_constraint_body:
    KW_NOT KW_NULL
  | KW_NULL
  | KW_UNIQUE
  | KW_PRIMARY KW_KEY
  | KW_CHECK '(' expr ')'
  | KW_DEFAULT simple_expr
  | KW_REFERENCES object_name column_list_opt match_clause_opt referential_actions_opt
  ;

inline_constraint_nostate:
    KW_CONSTRAINT simple_name inline_constraint_body
  | inline_constraint_body
  ;

inline_constraint:
    KW_CONSTRAINT simple_name inline_constraint_body constraint_state
  | inline_constraint_body constraint_state
  | inline_constraint_nostate
  ;

inline_constraint_list:
    inline_constraint
  | inline_constraint_list inline_constraint
  ;

inline_constraint_nostate_list:
    inline_constraint_nostate
  | inline_constraint_nostate_list inline_constraint_nostate
  ;

out_of_line_constraint:
    check_constraint
  | key_constraint
  ;

check_condition:
    KW_CHECK '(' expr ')'
  ;

key_constraint_body:
    KW_UNIQUE '(' object_name_list ')'
  | KW_PRIMARY KW_KEY '(' object_name_list ')'
  | KW_FOREIGN KW_KEY '(' object_name_list ')'
  | KW_FOREIGN KW_KEY '(' object_name_list ')' KW_REFERENCES object_name column_list_opt match_clause_opt referential_actions_opt
  ;

check_constraint:
    KW_CONSTRAINT simple_name check_condition constraint_state
  | check_condition constraint_state
  | KW_CONSTRAINT simple_name check_condition
  | check_condition
  ;

key_constraint:
    KW_CONSTRAINT simple_name key_constraint_body constraint_state
  | key_constraint_body constraint_state
  | KW_CONSTRAINT simple_name key_constraint_body
  | key_constraint_body
  ;

match_clause_opt:
    KW_MATCH KW_FULL
  | KW_MATCH KW_PARTIAL
  | %empty
  ;

referential_action:
    KW_NO KW_ACTION
  | KW_RESTRICT
  | KW_CASCADE
  | KW_SET KW_NULL
  | KW_SET KW_DEFAULT
  ;

on_delete_clause:
    KW_ON KW_DELETE referential_action
  ;

on_update_clause:
    KW_ON KW_UPDATE referential_action
  ;

referential_actions_opt:
    on_delete_clause
  | on_update_clause
  | on_delete_clause on_update_clause
  | on_update_clause on_delete_clause
  | %empty
  ;

constraint_state:
    constraint_state_items
  ;

constraint_state_items:
    constraint_state_item
  | constraint_state_items constraint_state_item
  ;

constraint_state_item:
    KW_DEFERRABLE
  | TK_NOT_BEFORE_DEFERRABLE KW_DEFERRABLE
  | KW_INITIALLY KW_DEFERRED
  | KW_INITIALLY KW_IMMEDIATE
  | KW_RELY
  | KW_NORELY
  | enable_disable
  | KW_VALIDATE
  | KW_NOVALIDATE
  | exceptions_clause
  | using_index_clause
  ;
