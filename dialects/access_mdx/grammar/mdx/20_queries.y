/* SELECT with its definitions and axes, and DRILLTHROUGH. */

select_statement:
    with_clause_opt KW_SELECT axis_list_opt KW_FROM from_source where_clause_opt cell_properties_opt
      { $$ = MakeSelect(p, $1, $2, $3, $4, $5, $6); }
  ;

with_clause_opt:
    KW_WITH definition_list  { $$ = Behind($1, $2); }
  | %empty
  ;

definition_list:
    definition                  { $$ = p.MakeList($1); }
  | definition_list definition  { $$ = p.Append($1, $2); }
  ;

definition:
    member_definition
  | KW_SET qualified_name KW_AS range_expression  { $$ = DefineSet(p, $1, $3, $4); }
  ;

member_definition:
    KW_MEMBER qualified_name KW_AS expression calc_properties_opt  { $$ = DefineMember(p, $1, $3, $4); }
  | KW_MEMBER KW_CURRENTCUBE '.' qualified_name KW_AS expression calc_properties_opt
      { $$ = DefineMember(p, $1, $5, $6); }
  ;

calc_properties_opt:
    ',' calc_property_list
  | %empty
  ;

calc_property_list:
    calc_property
  | calc_property_list ',' calc_property
  ;

calc_property:
    name_segment '=' expression     { $$ = p.Make<_TMdxCalcPropNode>(); }
  | KW_SCOPE_ISOLATION '=' KW_CUBE  { $$ = p.Make<_TMdxCalcPropNode>(); }
  ;

axis_list_opt:
    axis_list
  | %empty
  ;

axis_list:
    axis                { $$ = p.MakeList($1); }
  | axis_list ',' axis  { $$ = p.Append($1, $3, $2); }
  ;

axis:
    non_empty_opt range_expression dimension_properties_opt KW_ON axis_name  { $$ = MakeAxis(p, $2, $4); }
  ;

non_empty_opt:
    KW_NON KW_EMPTY  { $$ = p.Make<_TMdxNonEmptyNode>(); }
  | %empty
  ;

axis_name:
    KW_COLUMNS
  | KW_ROWS
  | KW_PAGES
  | KW_SECTIONS
  | KW_CHAPTERS
  | INTEGER
  | KW_AXIS '(' INTEGER ')'
  ;

dimension_properties_opt:
    dimension_opt KW_PROPERTIES name_list  { $$ = p.Make<_TMdxNonEmptyNode>(); }
  | %empty
  ;

dimension_opt:
    KW_DIMENSION
  | %empty
  ;

from_source:
    cube_name
  | '(' select_statement ')'  { $$ = Widen($1, $2, $3); }
  ;

where_clause_opt:
    KW_WHERE range_expression  { $$ = MakeWhere(p, $1, $2); }
  | %empty
  ;

cell_properties_opt:
    cell_opt KW_PROPERTIES cell_property_list
  | %empty
  ;

cell_opt:
    KW_CELL
  | %empty
  ;

/* No name_list: a hint names the ";" only behind this one. */
cell_property_list:
    qualified_name
  | cell_property_list ',' qualified_name
  ;

drillthrough_statement:
    KW_DRILLTHROUGH row_limit_opt select_statement return_clause_opt  { $$ = MakeDrillthrough(p, $1, $3, $4); }
  ;

row_limit_opt:
    INTEGER
  | %empty
  ;

return_clause_opt:
    KW_RETURN return_item_list  { $$ = Behind($1, $2); }
  | %empty
  ;

return_item_list:
    return_item                       { $$ = p.MakeList($1); }
  | return_item_list ',' return_item  { $$ = p.Append($1, $3, $2); }
  ;

return_item:
    qualified_name
  | name_segment '(' expression_list_opt ')'      { $$ = MakeFunction(p, mckFunction, $2, $3, $4); }
  | function_keyword '(' expression_list_opt ')'  { $$ = MakeFunction(p, mckFunction, $2, $3, $4); }
  ;
