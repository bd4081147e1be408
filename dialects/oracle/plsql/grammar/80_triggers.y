/* Triggers. */

%nterm <Token> correlation_word opt_enable_state;
%nterm <Node> trigger trigger_heading trigger_call compound_body timing_point trigger_clause dml_event_clause dml_target
  dml_event opt_referencing_clause referencing_item event_target ddl_event database_event;
%nterm <List> timing_point_list dml_event_list referencing_item_list ddl_event_list database_event_list;
%nterm <ClauseNode> opt_trigger_when trigger_timing opt_for_each_row;

trigger:
    trigger_heading anonymous_block  { $$ = AddTriggerBody($1, p.Complete($2)); }
  | trigger_heading trigger_call     { $$ = AddTriggerCall($1, $2); }
  | trigger_heading compound_body    { $$ = AddCompoundBody($1, $2); }
  ;

trigger_heading:
    KW_TRIGGER name trigger_clause opt_trigger_when  { $$ = MakeTrigger(p, $1, $2, $3, $4); }
  ;

opt_trigger_when:
    KW_WHEN '(' expr ')'  { $$ = MakeSlotsWith(p, $3, $1, $2, $4); }
  | %empty
  ;

trigger_call:
    KW_CALL  { $$ = p.ConsumeSqlBody<TOracleCallSqlStatement>(); }
  ;

compound_body:
    KW_COMPOUND KW_TRIGGER opt_declaration_list timing_point_list KW_END opt_end_label
      { $$ = MakeCompoundBody(p, $3, $4); }
  ;

timing_point_list:
    timing_point                    { $$ = p.MakeList(p.Complete($1)); }
  | timing_point_list timing_point  { $$ = p.Append($1, p.Complete($2)); }
  ;

timing_point:
    KW_BEFORE KW_STATEMENT KW_IS begin_section KW_END KW_BEFORE KW_STATEMENT ';'
      { $$ = MakeBlock(p, nullptr, CloseBody($4, $5)); }
  | KW_BEFORE KW_EACH KW_ROW KW_IS begin_section KW_END KW_BEFORE KW_EACH KW_ROW ';'
      { $$ = MakeBlock(p, nullptr, CloseBody($5, $6)); }
  | KW_AFTER KW_STATEMENT KW_IS begin_section KW_END KW_AFTER KW_STATEMENT ';'
      { $$ = MakeBlock(p, nullptr, CloseBody($4, $5)); }
  | KW_AFTER KW_EACH KW_ROW KW_IS begin_section KW_END KW_AFTER KW_EACH KW_ROW ';'
      { $$ = MakeBlock(p, nullptr, CloseBody($5, $6)); }
  ;

/* --- When it fires --- */

trigger_clause:
    trigger_timing dml_event_clause                  { $$ = MakeSimpleDmlClause(p, $1, $2); }
  | KW_INSTEAD KW_OF dml_event_clause
      { $$ = MakeSimpleDmlClause(p, WithKind(ttgInsteadOf, MakeSlots(p, $1, $2)), $3); }
  | KW_FOR dml_event_clause                          { $$ = MakeCompoundDmlClause(p, $1, $2); }
  | trigger_timing ddl_event_list event_target       { $$ = AddEvents($3, $1, $2, nullptr); }
  | trigger_timing database_event_list event_target  { $$ = AddEvents($3, $1, nullptr, $2); }
  ;

trigger_timing:
    KW_BEFORE  { $$ = WithKind(ttgBefore, MakeSlots(p, $1)); }
  | KW_AFTER   { $$ = WithKind(ttgAfter, MakeSlots(p, $1)); }
  ;

event_target:
    KW_ON KW_SCHEMA            { $$ = MakeOnSchema(p, $1, nullptr, nullptr, $2); }
  | KW_ON ident '.' KW_SCHEMA  { $$ = MakeOnSchema(p, $1, $2, $3, $4); }
  | KW_ON KW_DATABASE          { $$ = MakeOnDatabase(p, $1, $2); }
  ;

dml_event_clause:
    dml_target opt_referencing_clause opt_for_each_row opt_enable_state  { $$ = AddRowOptions($1, $2, $3, $4); }
  ;

dml_target:
    dml_event_list KW_ON name  { $$ = MakeDmlEvents(p, $1, $2, $3); }
  | dml_event_list KW_ON KW_NESTED KW_TABLE name KW_OF name
      { $$ = AddNestedTable(MakeDmlEvents(p, $1, $2, $5), $3, $4, $6, $7); }
  ;

dml_event_list:
    dml_event                       { $$ = p.MakeList($1); }
  | dml_event_list KW_OR dml_event  { $$ = p.Append($1, $3, $2); }
  ;

dml_event:
    KW_DELETE                  { $$ = MakeDmlEvent(p, dmeDelete, $1); }
  | KW_INSERT                  { $$ = MakeDmlEvent(p, dmeInsert, $1); }
  | KW_UPDATE                  { $$ = MakeDmlEvent(p, dmeUpdate, $1); }
  | KW_UPDATE KW_OF attr_list  { $$ = MakeDmlEvent(p, dmeUpdateOf, $1, $2, $3); }
  ;

opt_referencing_clause:
    KW_REFERENCING referencing_item_list  { $$ = MakeReferencing(p, $1, $2); }
  | %empty
  ;

referencing_item_list:
    referencing_item                        { $$ = p.MakeList($1); }
  | referencing_item_list referencing_item  { $$ = p.Append($1, $2); }
  ;

referencing_item:
    correlation_word expr        { $$ = MakeSlotsWith(p, $2, $1); }
  | correlation_word KW_AS expr  { $$ = MakeSlotsWith(p, $3, $1, $2); }
  ;

correlation_word:
    KW_OLD
  | KW_NEW
  | KW_PARENT
  ;

opt_for_each_row:
    KW_FOR KW_EACH KW_ROW  { $$ = MakeSlots(p, $1, $2, $3); }
  | %empty
  ;

opt_enable_state:
    KW_DISABLE
  | KW_ENABLE
  | %empty
  ;

ddl_event_list:
    ddl_event                       { $$ = p.MakeList($1); }
  | ddl_event_list KW_OR ddl_event  { $$ = p.Append($1, $3, $2); }
  ;

ddl_event:
    KW_ALTER                       { $$ = MakeDdlEvent(p, ddeAlter, $1); }
  | KW_ANALYZE                     { $$ = MakeDdlEvent(p, ddeAnalyze, $1); }
  | KW_ASSOCIATE KW_STATISTICS     { $$ = MakeDdlEvent(p, ddeAssociateStatistics, $1, $2); }
  | KW_AUDIT                       { $$ = MakeDdlEvent(p, ddeAudit, $1); }
  | KW_COMMENT                     { $$ = MakeDdlEvent(p, ddeComment, $1); }
  | KW_CREATE                      { $$ = MakeDdlEvent(p, ddeCreate, $1); }
  | KW_DISASSOCIATE KW_STATISTICS  { $$ = MakeDdlEvent(p, ddeDisassociateStatistics, $1, $2); }
  | KW_DROP                        { $$ = MakeDdlEvent(p, ddeDrop, $1); }
  | KW_GRANT                       { $$ = MakeDdlEvent(p, ddeGrant, $1); }
  | KW_NOAUDIT                     { $$ = MakeDdlEvent(p, ddeNoaudit, $1); }
  | KW_RENAME                      { $$ = MakeDdlEvent(p, ddeRename, $1); }
  | KW_REVOKE                      { $$ = MakeDdlEvent(p, ddeRevoke, $1); }
  | KW_TRUNCATE                    { $$ = MakeDdlEvent(p, ddeTruncate, $1); }
  | KW_DDL                         { $$ = MakeDdlEvent(p, ddeDdl, $1); }
  ;

database_event_list:
    database_event                            { $$ = p.MakeList($1); }
  | database_event_list KW_OR database_event  { $$ = p.Append($1, $3, $2); }
  ;

database_event:
    ident  { $$ = MakeDatabaseEvent(p, $1); }
  ;
