/* Procedures and functions. */

%nterm <Node> stored_subprogram stored_function_heading subprogram_heading subprogram procedure_start procedure_heading
  function_heading function_body parameter function_hint;
%nterm <List> parameter_list function_hint_list opt_function_hints;
%nterm <ClauseNode> implementation opt_parameter_list authid_clause opt_authid_clause;

/* Behind CREATE. */
stored_subprogram:
    procedure_start implementation                       { $$ = MakeSubprogram(p, $1, $2); }
  | stored_function_heading implementation               { $$ = MakeSubprogram(p, $1, $2); }
  | stored_function_heading KW_PIPELINED implementation  { $$ = MakeSubprogram(p, $1, $3, $2); }
  | stored_function_heading KW_USING name                { $$ = MakeUsing(p, $1, nullptr, nullptr, $2, $3); }
  | stored_function_heading KW_PIPELINED KW_USING name   { $$ = MakeUsing(p, $1, $2, nullptr, $3, $4); }
  | stored_function_heading KW_AGGREGATE KW_USING name   { $$ = MakeUsing(p, $1, nullptr, $2, $3, $4); }
  ;

stored_function_heading:
    function_heading opt_authid_clause  { $$ = AddAuthid($1, $2); }
  ;

/* Among declarations, and in a package or a type. */
subprogram_heading:
    procedure_heading
  | function_heading
  ;

subprogram:
    procedure_heading implementation  { $$ = MakeSubprogram(p, $1, $2); }
  | function_body
  ;

function_body:
    function_heading implementation  { $$ = MakeSubprogram(p, $1, $2); }
  ;

implementation:
    is_or_as opt_declaration_list body  { $$ = AddDeclarations($3, $1, $2); }
  ;

procedure_start:
    KW_PROCEDURE unit_name opt_parameter_list opt_authid_clause  { $$ = AddAuthid(MakeHeading(p, $1, $2, $3), $4); }
  ;

procedure_heading:
    procedure_start opt_function_hints  { $$ = AddHints($1, $2); }
  ;

function_heading:
    KW_FUNCTION unit_name opt_parameter_list KW_RETURN type_spec opt_function_hints
      { $$ = AddHints(MakeHeading(p, $1, $2, $3, $4, $5), $6); }
  ;

opt_parameter_list:
    '(' parameter_list ')'  { $$ = MakeClause(p, $2, $1, $3); }
  | %empty
  ;

parameter_list:
    parameter                     { $$ = p.MakeList($1); }
  | parameter_list ',' parameter  { $$ = p.Append($1, $3, $2); }
  ;

parameter:
    parameter_name type_spec opt_initializer               { $$ = MakeParameter(p, $1, {}, $2, $3); }
  | parameter_name KW_IN type_spec opt_initializer         { $$ = MakeParameter(p, $1, {.In = $2}, $3, $4); }
  | parameter_name KW_OUT type_spec opt_initializer        { $$ = MakeParameter(p, $1, {.Out = $2}, $3, $4); }
  | parameter_name KW_IN KW_OUT type_spec opt_initializer  { $$ = MakeParameter(p, $1, {$2, $3}, $4, $5); }
  | parameter_name KW_IN KW_NOCOPY type_spec opt_initializer
      { $$ = MakeParameter(p, $1, {.In = $2, .Nocopy = $3}, $4, $5); }
  | parameter_name KW_OUT KW_NOCOPY type_spec opt_initializer
      { $$ = MakeParameter(p, $1, {.Out = $2, .Nocopy = $3}, $4, $5); }
  | parameter_name KW_IN KW_OUT KW_NOCOPY type_spec opt_initializer
      { $$ = MakeParameter(p, $1, {$2, $3, $4}, $5, $6); }
  | %empty                                                 { $$ = p.Make<TLzPlsql_ParameterDecl>(); }
  ;

opt_function_hints:
    function_hint_list
  | %empty
  ;

function_hint_list:
    function_hint                     { $$ = p.MakeList($1); }
  | function_hint_list function_hint  { $$ = p.Append($1, $2); }
  ;

function_hint:
    function_hint_words  { $$ = p.Make<TLzFuncDeclHint>(); }
  ;

function_hint_words:
    KW_DETERMINISTIC
  | KW_PARALLEL_ENABLE
  | KW_PIPELINED
  | KW_RESULT_CACHE
  | KW_RESULT_CACHE KW_RELIES_ON '(' ')'
  | KW_RESULT_CACHE KW_RELIES_ON '(' name_list ')'
  ;

authid_clause:
    KW_AUTHID ident  { $$ = MakeSlots(p, $1, AsKeyword($2)); }
  ;

opt_authid_clause:
    authid_clause
  | %empty
  ;
