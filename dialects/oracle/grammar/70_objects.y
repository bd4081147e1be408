/* COMMENT ON, sequences and synonyms. */

%nterm <Token> public_opt;
%nterm <Node> comment_on_statement create_sequence_statement sequence_option sequence_number create_synonym_statement;
%nterm <List> sequence_options_opt sequence_option_list;

comment_on_statement:
    KW_COMMENT KW_ON KW_TABLE object_name KW_IS string_literal
  | KW_COMMENT KW_ON KW_COLUMN object_name KW_IS string_literal
  | KW_COMMENT KW_ON KW_OPERATOR object_name KW_IS string_literal
  | KW_COMMENT KW_ON KW_INDEXTYPE object_name KW_IS string_literal
  | KW_COMMENT KW_ON KW_MATERIALIZED KW_VIEW object_name KW_IS string_literal
  | KW_COMMENT KW_ON KW_MINING KW_MODEL object_name KW_IS string_literal
  ;

create_sequence_statement:
    KW_CREATE KW_SEQUENCE object_name sequence_options_opt
  ;

sequence_options_opt:
    sequence_option_list
  | %empty
  ;

sequence_option_list:
    sequence_option
  | sequence_option_list sequence_option
  ;

sequence_option:
    KW_INCREMENT KW_BY sequence_number
  | KW_START KW_WITH sequence_number
  | KW_MAXVALUE sequence_number
  | KW_NOMAXVALUE
  | KW_MINVALUE sequence_number
  | KW_NOMINVALUE
  | KW_CYCLE
  | KW_NOCYCLE
  | KW_CACHE sequence_number
  | KW_NOCACHE
  | KW_ORDER
  | KW_NOORDER
  ;

sequence_number:
    integer_literal
  | '+' integer_literal
  | '-' integer_literal
  ;

create_synonym_statement:
    KW_CREATE public_opt KW_SYNONYM object_name KW_FOR object_name
  | KW_CREATE KW_OR KW_REPLACE public_opt KW_SYNONYM object_name KW_FOR object_name
  ;

public_opt:
    KW_PUBLIC
  | %empty
  ;
