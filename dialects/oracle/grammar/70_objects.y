/* COMMENT ON, sequences and synonyms. */

%nterm <Token> public_opt;
%nterm <Node> comment_on_statement comment_target create_sequence_statement sequence_option sequence_number
  create_synonym_statement;
%nterm <List> sequence_options_opt sequence_option_list;

comment_on_statement:
    KW_COMMENT KW_ON comment_target KW_IS string_literal  { $$ = MakeCommentOn($1, $2, $3, $4, $5); }
  ;

comment_target:
    KW_TABLE object_name
      { $$ = CommentOn(lokTable, Element(p, &_TOracleCommentOnSqlStmt::KwTable, {$1, $2})); }
  | KW_COLUMN object_name
      { $$ = CommentOn(lokField, Element(p, &_TOracleCommentOnSqlStmt::KwColumn, {$1, $2})); }
  | KW_OPERATOR object_name
      { $$ = CommentOn(lokOperator, Element(p, &_TOracleCommentOnSqlStmt::KwOperator, {$1, $2})); }
  | KW_INDEXTYPE object_name
      { $$ = CommentOn(lokIndexType, Element(p, &_TOracleCommentOnSqlStmt::KwIndextype, {$1, $2})); }
  | KW_MATERIALIZED KW_VIEW object_name
      { $$ = CommentOn(lokMaterializedView, Element(p, &_TOracleCommentOnSqlStmt::KwMaterialized, {$1, $2, $3})); }
  | KW_MINING KW_MODEL object_name
      { $$ = CommentOn(lokMiningModel, Element(p, &_TOracleCommentOnSqlStmt::KwMining, {$1, $2, $3})); }
  ;

create_sequence_statement:
    KW_CREATE KW_SEQUENCE object_name sequence_options_opt
      { $$ = Element<_TOracleCreateSequenceStmt>(p, {$1, $2, $3, $4}); }
  ;

sequence_options_opt:
    sequence_option_list
  | %empty
  ;

sequence_option_list:
    sequence_option                       { $$ = p.MakeList($1); }
  | sequence_option_list sequence_option  { $$ = p.Append($1, $2); }
  ;

sequence_option:
    KW_INCREMENT KW_BY sequence_number  { $$ = MakeSequenceOption(p, sqIncrementBy, $3, $1, $2); }
  | KW_START KW_WITH sequence_number    { $$ = MakeSequenceOption(p, sqStartWith, $3, $1, $2); }
  | KW_MAXVALUE sequence_number         { $$ = MakeSequenceOption(p, sqMaxValue, $2, $1); }
  | KW_NOMAXVALUE                       { $$ = MakeSequenceOption(p, sqNoMaxValue, nullptr, $1); }
  | KW_MINVALUE sequence_number         { $$ = MakeSequenceOption(p, sqMinValue, $2, $1); }
  | KW_NOMINVALUE                       { $$ = MakeSequenceOption(p, sqNoMinValue, nullptr, $1); }
  | KW_CYCLE                            { $$ = MakeSequenceOption(p, sqCycle, nullptr, $1); }
  | KW_NOCYCLE                          { $$ = MakeSequenceOption(p, sqNoCycle, nullptr, $1); }
  | KW_CACHE sequence_number            { $$ = MakeSequenceOption(p, sqCache, $2, $1); }
  | KW_NOCACHE                          { $$ = MakeSequenceOption(p, sqNoCache, nullptr, $1); }
  | KW_ORDER                            { $$ = MakeSequenceOption(p, sqOrder, nullptr, $1); }
  | KW_NOORDER                          { $$ = MakeSequenceOption(p, sqNoOrder, nullptr, $1); }
  ;

sequence_number:
    integer_literal      { $$ = MakeSequenceNumber(p, nullptr, $1); }
  | '+' integer_literal  { $$ = MakeSequenceNumber(p, $1, $2); }
  | '-' integer_literal  { $$ = MakeSequenceNumber(p, $1, $2); }
  ;

create_synonym_statement:
    KW_CREATE public_opt KW_SYNONYM object_name KW_FOR object_name
      { $$ = Element<_TOracleCreateSynonymStmt>(p, {$1, {}, {}, $2, $3, $4, $5, $6}); }
  | KW_CREATE KW_OR KW_REPLACE public_opt KW_SYNONYM object_name KW_FOR object_name
      { $$ = Element<_TOracleCreateSynonymStmt>(p, {$1, $2, $3, $4, $5, $6, $7, $8}); }
  ;

public_opt:
    KW_PUBLIC
  | %empty
  ;
