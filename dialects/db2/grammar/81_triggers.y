/* CREATE TRIGGER. */

%nterm <Node> create_trigger_stmt triggered_action opt_trigger_when triggered_stmt;
%nterm <ClauseNode> trigger_time trigger_event opt_referencing_clause referencing_item trigger_granularity;
%nterm <List> referencing_list;
%nterm <Token> transition;

create_trigger_stmt:
    KW_CREATE KW_TRIGGER object_name trigger_time trigger_event KW_ON object_name opt_referencing_clause
    trigger_granularity triggered_action
      { $$ = MakeTrigger(p, {$1, $2}, $3, $4, $5, $6, $7, $8, $9, $10); }
  ;

trigger_time:
    KW_NO KW_CASCADE KW_BEFORE  { $$ = MakeRuleSlots(p); }
  | KW_AFTER                    { $$ = MakeRuleSlots(p); }
  | KW_INSTEAD KW_OF            { $$ = MakeRuleSlots(p); }
  ;

trigger_event:
    KW_INSERT                         { $$ = MakeSlots(p, $1); }
  | KW_DELETE                         { $$ = MakeSlots(p, $1); }
  | KW_UPDATE                         { $$ = MakeSlots(p, $1); }
  | KW_UPDATE KW_OF column_name_list  { $$ = MakeSlotsWithList(p, $3, $1, $2); }
  ;

opt_referencing_clause:
    KW_REFERENCING referencing_list  { $$ = MakeSlotsWithList(p, $2, $1); }
  | %empty
  ;

referencing_list:
    referencing_item                   { $$ = p.MakeList($1); }
  | referencing_list referencing_item  { $$ = p.Append($1, $2); }
  ;

referencing_item:
    transition alias_clause  { $$ = MakeSlotsWith(p, $2, $1); }
  ;

transition:
    KW_OLD | KW_NEW | KW_OLD_TABLE | KW_NEW_TABLE
  ;

trigger_granularity:
    KW_FOR KW_EACH KW_ROW                    { $$ = MakeRuleSlots(p); }
  | KW_FOR KW_EACH KW_ROW KW_MODE KW_DB2SQL  { $$ = MakeRuleSlots(p); }
  | KW_FOR KW_EACH KW_STATEMENT              { $$ = MakeRuleSlots(p); }
  ;

triggered_action:
    opt_trigger_when triggered_stmt  { $$ = MakeTriggerAction(p, $1, $2); }
  ;

opt_trigger_when:
    KW_WHEN '(' expr ')'  { $$ = MakeTriggerWhen(p, $1, $2, $3, $4); }
  | %empty
  ;

triggered_stmt:
    dynamic_compound_stmt
  | query_expression
  | insert_stmt
  | update_stmt
  | delete_stmt
  | merge_stmt
  | procedure_call_stmt
  | set_stmt
  | signal_stmt
  | if_stmt
  | for_stmt
  | while_stmt
  | repeat_stmt
  | iterate_stmt
  | leave_stmt
  | %empty
  ;
