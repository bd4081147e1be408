/* What operators work on: names, rows, members of objects and collections, CASE. */

%nterm <Token> quantifier comparison_operator sql_attribute;
%nterm <Node> primary atom in_operand row_comparison type_list_item object_access member_call case_expr
  case_when opt_case_selector;
%nterm <List> expr_list row_value_list type_list member_call_chain case_when_list;
%nterm <ClauseNode> opt_case_else;

primary:
    atom
  | object_access
  | case_expr
  | function_call       { $$ = p.MakeExpression(Expr_FuncCall, nullptr, $1); }
  | '(' expr ')'        { $$ = p.MakeParenthesis($1, $2, $3); }
  | subquery            { $$ = MakeSubquery(p, $1); }
  | KW_CURSOR subquery  { $$ = p.MakeExpression(Expr_Cursor, $1, nullptr, $2); }
  | KW_EXISTS subquery  { $$ = p.MakeExpression(Expr_Exists, $1, nullptr, $2); }
  ;

atom:
    name     { $$ = MakeNameOperand(p, $1); }
  | KW_TYPE  { $$ = p.MakeAttrExpression(AsName($1)); }
  | KW_YEAR  { $$ = p.MakeAttrExpression(AsName($1)); }
  | literal  { $$ = p.MakeExpression(Expr_Const, nullptr, $1); }
  | routine_name '(' expr_list ')' '(' expr ')'
      { $$ = MakeArrayAccess(p, $1, MakeIndex(p, $2, $3, $4), p.MakeParenthesis($5, $6, $7)); }
  | routine_name '(' expr_list ')' '(' expr ')' '.' name
      { $$ = MakeArrayAccess(p, $1, MakeIndex(p, $2, $3, $4), p.MakeParenthesis($5, $6, $7), $8, $9); }
  ;

/* Behind SQL%. Its value is the first word. */
sql_attribute:
    KW_FOUND
  | KW_ISOPEN
  | KW_NOTFOUND
  | KW_ROWCOUNT
  | KW_BULK_ROWCOUNT
  | KW_BULK_ROWCOUNT '(' INT_LIT ')'                       { $$ = $1; }
  | KW_BULK_EXCEPTIONS
  | KW_BULK_EXCEPTIONS '.' KW_COUNT                        { $$ = $1; }
  | KW_BULK_EXCEPTIONS '(' INT_LIT ')' '.' KW_ERROR_INDEX  { $$ = $1; }
  | KW_BULK_EXCEPTIONS '(' INT_LIT ')' '.' KW_ERROR_CODE   { $$ = $1; }
  ;

expr_list:
    expr                { $$ = p.MakeList($1); }
  | expr_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

/* --- Rows and lists --- */

row_value_list:
    expr_list ',' expr  { $$ = p.Append($1, $3, $2); }
  ;

row_comparison:
    '(' row_value_list ')' KW_IN subquery
      { $$ = p.MakeExpression(Expr_In, $4, p.MakeParenthesis($1, $2, $3), MakeSubquery(p, $5)); }
  | '(' row_value_list ')' KW_NOT KW_IN subquery
      { $$ = p.MakeWords(Expr_NotIn, p.MakeParenthesis($1, $2, $3), {$4, $5}, MakeSubquery(p, $6)); }
  | '(' row_value_list ')' comparison_operator quantifier subquery
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, $5, MakeSubquery(p, $6)); }
  | '(' row_value_list ')' comparison_operator subquery
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, MakeSubquery(p, $5)); }
  | '(' row_value_list ')' comparison_operator '(' row_value_list ')'
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, nullptr, p.MakeParenthesis($5, $6, $7)); }
  | '(' row_value_list ')' comparison_operator quantifier '(' row_value_list ')'
      { $$ = MakeQuantified(p, p.MakeParenthesis($1, $2, $3), $4, $5, p.MakeParenthesis($6, $7, $8)); }
  | '(' row_value_list ')' KW_OVERLAPS '(' row_value_list ')'
      { $$ = p.MakeExpression(Expr_Other, $4, p.MakeParenthesis($1, $2, $3), p.MakeParenthesis($5, $6, $7)); }
  ;

in_operand:
    subquery           { $$ = MakeSubquery(p, $1); }
  | '(' expr_list ')'  { $$ = p.MakeParenthesis($1, $2, $3); }
  ;

quantifier:
    KW_ANY
  | KW_SOME
  | KW_ALL
  ;

comparison_operator:
    OTHER_OP
  | REL_OP
  | '+'
  | '-'
  | '*'
  | '/'
  | '%'
  | '^'
  | '<'
  | '>'
  | '='
  ;

type_list:
    type_list_item                { $$ = p.MakeList($1); }
  | type_list ',' type_list_item  { $$ = p.Append($1, $3, $2); }
  ;

type_list_item:
    type_spec                        { $$ = MakeSlotsWith(p, $1); }
  | KW_ONLY type_spec                { $$ = MakeSlotsWith(p, $2, $1); }
  | type_spec '.' type_spec          { $$ = MakeSlotsWith(p, JoinTypes($1, $3)); }
  | KW_ONLY type_spec '.' type_spec  { $$ = MakeSlotsWith(p, JoinTypes($2, $4), $1); }
  ;

opt_multiset_modifier:
    KW_DISTINCT
  | KW_DISTINCT KW_ON '(' expr_list ')'
  | KW_ALL
  | %empty
  ;

/* --- Objects --- */

object_access:
    '(' expr ')' '.' member_name         { $$ = MakeMemberOf(p, p.MakeParenthesis($1, $2, $3), $4, $5); }
  | '(' expr ')' '.' member_name '(' ')'
      { $$ = MakeMethodOf(p, p.MakeParenthesis($1, $2, $3), $4, MakeCall(p, p.MakeAttr($5), $6, nullptr, $7)); }
  | '(' expr ')' '.' member_name '(' expr_list ')'
      { $$ = MakeMethodOf(p, p.MakeParenthesis($1, $2, $3), $4, MakeCall(p, p.MakeAttr($5), $6, $7, $8)); }
  | '(' expr ')' '.' member_name '.' member_name '(' ')'
      { $$ = MakeMethodOf(p, p.MakeParenthesis($1, $2, $3), $4,
                          MakeCall(p, p.MakeAttrWithToken($5, $7, $6), $8, nullptr, $9)); }
  | '(' expr ')' '.' member_name '.' member_name '(' expr_list ')'
      { $$ = MakeMethodOf(p, p.MakeParenthesis($1, $2, $3), $4,
                          MakeCall(p, p.MakeAttrWithToken($5, $7, $6), $8, $9, $10)); }
  | function_call '.' member_call_chain  { $$ = MakeMemberChain(p, $1, $2, $3); }
  ;

member_call_chain:
    member_call                        { $$ = p.MakeList($1); }
  | member_call_chain '.' member_call  { $$ = p.Append($1, $3, $2); }
  ;

member_call:
    member_name  { $$ = p.MakeAttrExpression($1); }
  | member_name '(' ')'
      { $$ = p.MakeExpression(Expr_FuncCall, nullptr, MakeCall(p, p.MakeAttr($1), $2, nullptr, $3)); }
  | member_name '(' expr_list ')'
      { $$ = p.MakeExpression(Expr_FuncCall, nullptr, MakeCall(p, p.MakeAttr($1), $2, $3, $4)); }
  ;

/* --- CASE, which is also most of the statement --- */

case_expr:
    KW_CASE opt_case_selector case_when_list opt_case_else KW_END  { $$ = MakeCaseExpr(p, $1, $2, $3, $4, $5); }
  ;

opt_case_selector:
    expr
  | %empty
  ;

case_when_list:
    case_when                 { $$ = p.MakeList($1); }
  | case_when_list case_when  { $$ = p.Append($1, $2); }
  ;

case_when:
    KW_WHEN expr KW_THEN statement_list  { $$ = MakeCaseWhen(p, $1, $2, $3, nullptr, $4); }
  | KW_WHEN expr KW_THEN expr            { $$ = MakeCaseWhen(p, $1, $2, $3, $4, nullptr); }
  ;

opt_case_else:
    KW_ELSE statement_list  { $$ = MakeClause(p, $2, $1); }
  | KW_ELSE expr            { $$ = MakeCondition(p, $2, $1); }
  | %empty
  ;
