/* CREATE VIEW. */

%nterm <Node> create_view_statement view_definition view_alias_clause_opt view_alias_item;
%nterm <ClauseNode> subquery_restriction_opt subquery_restriction restriction_kind;
%nterm <List> view_alias_item_list;
%nterm <Token> view_force_opt editioning_opt;

create_view_statement:
    KW_CREATE view_force_opt editioning_opt view_definition
      { $$ = AddViewHead($4, $1, nullptr, nullptr, $2, $3); }
  | KW_CREATE KW_OR KW_REPLACE view_force_opt editioning_opt view_definition
      { $$ = AddViewHead($6, $1, $2, $3, $4, $5); }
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

view_definition:
    KW_VIEW object_name view_alias_clause_opt KW_AS query_or_with subquery_restriction_opt
      { $$ = MakeViewDefinition(p, $1, $2, $3, $4, $5, $6); }
  ;

view_alias_clause_opt:
    '(' view_alias_item_list ')'  { $$ = Element<_TOracleViewAliasClause>(p, {$1, $2, $3}); }
  | %empty
  ;

view_alias_item_list:
    view_alias_item                           { $$ = p.MakeList($1); }
  | view_alias_item_list ',' view_alias_item  { $$ = p.Append($1, $3, $2); }
  ;

view_alias_item:
    identifier                         { $$ = Element<_TOracleViewAliasItem>(p, {$1}); }
  | identifier inline_constraint_list  { $$ = Element<_TOracleViewAliasItem>(p, {$1, $2}); }
  | out_of_line_constraint             { $$ = Element(p, &_TOracleViewAliasItem::OutOfLineConstraint, $1); }
  ;

subquery_restriction_opt:
    subquery_restriction
  | %empty
  ;

/* The words are its own tokens. IntValue1 is the kind, Text1 the constraint's name. */
subquery_restriction:
    restriction_kind
  | restriction_kind KW_CONSTRAINT simple_name  { $$ = NameRestriction($1, $2, $3); }
  ;

restriction_kind:
    KW_WITH KW_READ KW_ONLY     { $$ = WithKind(coReadOnly, p.MakeHolder($1, $2, $3)); }
  | KW_WITH KW_CHECK KW_OPTION  { $$ = WithKind(coCheck, p.MakeHolder($1, $2, $3)); }
  ;
