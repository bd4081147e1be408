/* Blocks and their sections. */

%nterm <Token> opt_end_label;
%nterm <Node> anonymous_block block_header exception_handler exception_names;
%nterm <List> exception_handler_list;
%nterm <ClauseNode> label opt_label body begin_section opt_exception_section;

anonymous_block:
    block_header body  { $$ = MakeBlock(p, $1, $2); }
  ;

block_header:
    opt_label                              { $$ = MakeBlockHeader(p, $1); }
  | opt_label KW_DECLARE                   { $$ = MakeBlockHeader(p, $1, $2); }
  | opt_label KW_DECLARE declaration_list  { $$ = MakeBlockHeader(p, $1, $2, $3); }
  ;

/* Of a block, a subprogram or a package. */
body:
    begin_section KW_END opt_end_label  { $$ = CloseBody($1, $2, $3); }
  ;

begin_section:
    KW_BEGIN statement_list opt_exception_section  { $$ = MakeBody(p, $1, $2, $3); }
  ;

opt_exception_section:
    KW_EXCEPTION exception_handler_list  { $$ = MakeClause(p, $2, $1); }
  | %empty
  ;

exception_handler_list:
    exception_handler                         { $$ = p.MakeList($1); }
  | exception_handler_list exception_handler  { $$ = p.Append($1, $2); }
  ;

exception_handler:
    KW_WHEN KW_OTHERS KW_THEN statement_list        { $$ = MakeHandler(p, nullptr, $4, {$1, $2, $3}); }
  | KW_WHEN exception_names KW_THEN statement_list  { $$ = MakeHandler(p, $2, $4, {$1, $3}); }
  ;

exception_names:
    name                        { $$ = MakeExceptionName(p, $1); }
  | exception_names KW_OR name  { $$ = p.MakeExpression(Expr_OR, $2, $1, MakeExceptionName(p, $3)); }
  ;

label:
    "<<" label_name ">>"  { $$ = p.MakeHolder($1, $3); $$->Token1 = $2; }
  ;

opt_label:
    label
  | %empty
  ;

opt_end_label:
    label_name
  | %empty
  ;
