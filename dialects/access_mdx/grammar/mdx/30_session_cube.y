/* CREATE SESSION CUBE. */

create_session_cube:
    KW_CREATE KW_SESSION KW_CUBE cube_name KW_FROM cube_name_list '(' cube_content ')'
      { $$ = MakeSessionCube(p, $1, $5, $7, $8, $9); }
  ;

cube_name_list:
    cube_name
  | cube_name_list ',' cube_name
  ;

cube_content:
    measure_list ',' dimension_list  { $$ = p.MergeLists($1, $3); }
  | dimension_list ',' measure_list  { $$ = p.MergeLists($1, $3); }
  ;

measure_list:
    measure                   { $$ = p.MakeList($1); }
  | measure_list ',' measure  { $$ = p.Append($1, $3); }
  ;

measure:
    KW_MEASURE qualified_name hidden_opt alias_opt  { $$ = MakeWith(p, &_TMdxMeasureNode::MeasureToken, $1); }
  ;

hidden_opt:
    KW_HIDDEN
  | %empty
  ;

alias_opt:
    KW_AS qualified_name
  | %empty
  ;

dimension_list:
    dimension                     { $$ = p.MakeList($1); }
  | dimension_list ',' dimension  { $$ = p.Append($1, $3); }
  ;

dimension:
    KW_DIMENSION qualified_name not_related_opt hidden_opt alias_opt dimension_source_opt dimension_content_opt
      { $$ = MakeDimension(p, $1, $7); }
  ;

not_related_opt:
    KW_NOT_RELATED_TO_FACTS
  | %empty
  ;

dimension_source_opt:
    KW_FROM qualified_name
  | %empty
  ;

dimension_content_opt:
    '(' dimension_items ')'  { $$ = MakeDimensionContent(p, $1, $2, $3); }
  | %empty
  ;

dimension_items:
    level_list
  | level_list ',' group_list      { $$ = p.MergeLists($1, $3); }
  | level_list ',' member_list     { $$ = p.MergeLists($1, $3); }
  | level_list ',' default_member  { $$ = p.Append($1, $3); }
  ;

level_list:
    level                 { $$ = p.MakeList($1); }
  | level_list ',' level  { $$ = p.Append($1, $3); }
  ;

level:
    KW_LEVEL qualified_name grouping_opt alias_opt level_content_opt
      { $$ = MakeWith(p, &_TMdxLevelNode::LevelToken, $1); }
  ;

grouping_opt:
    KW_GROUPING
  | %empty
  ;

level_content_opt:
    '(' name_list ')'  { $$ = p.Make<_TMdxLevelContentNode>(); }
  | KW_NO_PROPERTIES   { $$ = p.Make<_TMdxLevelContentNode>(); }
  | %empty
  ;

group_list:
    group                 { $$ = p.MakeList($1); }
  | group_list ',' group  { $$ = p.Append($1, $3); }
  ;

group:
    KW_GROUP qualified_name '(' group_member_list ')'  { $$ = MakeGroup(p, $1, $4); }
  ;

group_member_list:
    group_member                        { $$ = p.MakeList($1); }
  | group_member_list ',' group_member  { $$ = p.Append($1, $3); }
  ;

group_member:
    group
  | member
  ;

member_list:
    member                  { $$ = p.MakeList($1); }
  | member_list ',' member  { $$ = p.Append($1, $3); }
  ;

member:
    KW_MEMBER qualified_name  { $$ = MakeWith(p, &_TMdxMemberNode::MemberToken, $1); }
  ;

default_member:
    KW_DEFAULT_MEMBER KW_AS range_expression  { $$ = MakeWith(p, &_TMdxMemberNode::MemberToken, $1); }
  ;
