/* CREATE VIEW. */

%nterm <Token> editioning_opt;
%nterm <Node> create_view_statement view_alias_clause_opt view_alias_clause view_alias_item;
%nterm <List> view_alias_item_list;
%nterm <ClauseNode> view_force_opt subquery_restriction_opt subquery_restriction;

create_view_statement:
    KW_CREATE view_force_opt editioning_opt KW_VIEW object_name view_alias_clause_opt KW_AS query_or_with subquery_restriction_opt
  | KW_CREATE KW_OR KW_REPLACE view_force_opt editioning_opt KW_VIEW object_name view_alias_clause_opt KW_AS query_or_with subquery_restriction_opt
  ;

view_force_opt:
    KW_FORCE
  | KW_NOFORCE
  | %empty
  ;

editioning_opt:
    KW_EDITIONING
  | %empty
  ;

view_alias_clause_opt:
    view_alias_clause
  | %empty
  ;

view_alias_clause:
    '(' view_alias_item_list ')'
  ;

view_alias_item_list:
    view_alias_item
  | view_alias_item_list ',' view_alias_item
  ;

view_alias_item:
    identifier
  | identifier inline_constraint_list
  | out_of_line_constraint
  ;

subquery_restriction_opt:
    subquery_restriction
  | %empty
  ;

subquery_restriction:
    KW_WITH KW_READ KW_ONLY
  | KW_WITH KW_READ KW_ONLY KW_CONSTRAINT simple_name
  | KW_WITH KW_CHECK KW_OPTION
  | KW_WITH KW_CHECK KW_OPTION KW_CONSTRAINT simple_name
  ;
