/* Service Broker and WAITFOR. */

begin_dialog_stmt:
    dialog on_contract_opt  { $$ = CloseDialog($1, $2); }
  | dialog ',' string_or_variable on_contract_opt
      { $$ = CloseDialog(AddInstance($1, $2, $3), $4); }
  | dialog on_contract_opt dialog_with_options
      { $$ = CloseDialog($1, $2, $3); }
  | dialog ',' string_or_variable on_contract_opt dialog_with_options
      { $$ = CloseDialog(AddInstance($1, $2, $3), $4, $5); }
  ;

dialog:
    KW_BEGIN KW_DIALOG conversation_opt AT_NAME
    KW_FROM KW_SERVICE ident_or_variable KW_TO KW_SERVICE string_or_variable
      { $$ = AddServices(MakeDialog(p, $1, $2, $3, $4), $5, $6, $7, $8, $9, $10); }
  ;

conversation_opt:
    KW_CONVERSATION
  | %empty
  ;

on_contract_opt:
    KW_ON KW_CONTRACT ident_or_variable
      { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;

related_conversation_keyword:
    KW_RELATED_CONVERSATION
  | KW_RELATED_CONVERSATION_GROUP
  ;

on_off:
    KW_ON
  | KW_OFF
  ;

comma_opt:
    ','
  | %empty
  ;

dialog_with_options:
    KW_WITH related_conversation_keyword '=' AT_NAME
      { $$ = MakeDialogOptions(p, $1, $2, $3, $4); }
  | KW_WITH KW_LIFETIME '=' integer_literal
      { $$ = AddLifetime(MakeDialogOptions(p, $1), nullptr, $2, $3, $4); }
  | KW_WITH KW_ENCRYPTION '=' on_off  { $$ = AddEncryption(MakeDialogOptions(p, $1), nullptr, $2, $3, $4); }
  | KW_WITH related_conversation_keyword '=' AT_NAME comma_opt KW_LIFETIME '=' integer_literal
      { $$ = AddLifetime(MakeDialogOptions(p, $1, $2, $3, $4), $5, $6, $7, $8); }
  | KW_WITH related_conversation_keyword '=' AT_NAME comma_opt KW_ENCRYPTION '=' on_off
      { $$ = AddEncryption(MakeDialogOptions(p, $1, $2, $3, $4), $5, $6, $7, $8); }
  | KW_WITH related_conversation_keyword '=' AT_NAME comma_opt KW_LIFETIME '=' integer_literal
    comma_opt KW_ENCRYPTION '=' on_off
      { $$ = AddEncryption(AddLifetime(MakeDialogOptions(p, $1, $2, $3, $4), $5, $6, $7, $8), $9, $10, $11, $12); }
  | KW_WITH KW_LIFETIME '=' integer_literal comma_opt KW_ENCRYPTION '=' on_off
      { $$ = AddEncryption(AddLifetime(MakeDialogOptions(p, $1), nullptr, $2, $3, $4), $5, $6, $7, $8); }
  ;

send_stmt:
    KW_SEND KW_ON KW_CONVERSATION AT_NAME
      { $$ = MakeSend(p, $1, $2, $3, $4); }
  | KW_SEND KW_ON KW_CONVERSATION AT_NAME KW_MESSAGE KW_TYPE ident_or_variable
      { $$ = AddMessage(MakeSend(p, $1, $2, $3, $4), $5, $6, $7); }
  | KW_SEND KW_ON KW_CONVERSATION AT_NAME KW_MESSAGE KW_TYPE ident_or_variable '(' expr ')'
      { $$ = AddMessage(MakeSend(p, $1, $2, $3, $4), $5, $6, $7, $8, $9, $10); }
  ;

end_conversation_stmt:
    KW_END KW_CONVERSATION AT_NAME  { $$ = MakeElement<_TMssqlEndConversation>(p, $1, $2, $3); }
  | KW_END KW_CONVERSATION AT_NAME KW_WITH KW_CLEANUP
      { $$ = MakeElement<_TMssqlEndConversation>(p, $1, $2, $3, $4, $5); }
  | KW_END KW_CONVERSATION AT_NAME KW_WITH KW_ERROR '=' number_or_variable KW_DESCRIPTION '=' string_literal
      { $$ = MakeElement<_TMssqlEndConversation>(p, $1, $2, $3, $4, $5, $6, $7, $8, $9, $10); }
  ;

receive_stmt:
    KW_RECEIVE top_clause_opt select_item_list KW_FROM object_name into_clause_opt where_clause_opt
      { $$ = MakeReceive(p, $1, $2, $3, $4, $5, $6, $7); }
  ;

waitfor_stmt:
    KW_WAITFOR KW_DELAY waitfor_value  { $$ = MakeWaitforDelay(p, $1, $2, $3); }
  | KW_WAITFOR KW_TIME waitfor_value   { $$ = MakeWaitforTime(p, $1, $2, $3); }
  | KW_WAITFOR '(' receive_stmt ')'    { $$ = MakeWaitforReceive(p, $1, $2, $3, $4); }
  | KW_WAITFOR '(' receive_stmt ')' ',' KW_TIMEOUT waitfor_value
      { $$ = MakeWaitforReceive(p, $1, $2, $3, $4, $5, $6, $7); }
  ;

waitfor_value:
    STRING
  | INTEGER
  | AT_NAME
  ;
