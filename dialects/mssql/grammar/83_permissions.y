/* GRANT. */

grant_stmt:
    object_privileges KW_TO object_name_list
      { $$ = AddGrantees($1, nullptr, $2, $3); }
  | object_privileges grant_on_clause KW_TO object_name_list
      { $$ = AddGrantees($1, $2, $3, $4); }
  | object_privileges grant_on_clause KW_TO object_name_list grant_option_clause
      { $$ = AddGrantees($1, $2, $3, $4, $5); }
  | statement_privileges KW_TO object_name_list
      { $$ = AddGrantees($1, nullptr, $2, $3); }
  ;

object_privileges:
    KW_GRANT KW_ALL                  { $$ = MakeGrant(p, $1, $2); }
  | KW_GRANT KW_ALL KW_PRIVILEGES    { $$ = MakeGrant(p, $1, $2, $3); }
  | KW_GRANT object_permission_list  { $$ = MakeGrant(p, $1, &_TMssqlGrant::ObjectPermissions, $2); }
  ;

statement_privileges:
    KW_GRANT permission_list  { $$ = MakeGrant(p, $1, &_TMssqlGrant::StatementPermissions, $2); }
  ;

grant_on_clause:
    KW_ON function_name  { $$ = MakeGrantOn(p, gcNone, $1, $2); }
  | '(' column_ref_list ')' KW_ON object_name
      { $$ = MakeGrantOn(p, gcBeforeOn, $4, $5, $1, $2, $3); }
  | KW_ON object_name '(' column_ref_list ')'
      { $$ = MakeGrantOn(p, gcBehindObject, $1, $2, $3, $4, $5); }
  ;

/* Node1 is WITH GRANT OPTION, Node2 the AS. */
grant_option_clause:
    KW_WITH KW_GRANT KW_OPTION  { $$ = MakePair(p, MakeSlots(p, $1, $2, $3), nullptr); }
  | KW_AS column_name           { $$ = MakePair(p, nullptr, MakeSlots(p, $1, $2)); }
  | KW_WITH KW_GRANT KW_OPTION KW_AS column_name
      { $$ = MakePair(p, MakeSlots(p, $1, $2, $3), MakeSlots(p, $4, $5)); }
  ;

permission_list:
    permission                      { $$ = p.MakeList($1); }
  | permission_list ',' permission  { $$ = p.Append($1, $3, $2); }
  ;

object_permission_list:
    object_permission  { $$ = p.MakeList($1); }
  | object_permission_list ',' object_permission
      { $$ = p.Append($1, $3, $2); }
  ;

object_permission:
    KW_ALTER                       { $$ = MakePermission(p, pmAlter, $1); }
  | KW_CONTROL                     { $$ = MakePermission(p, pmControl, $1); }
  | KW_DELETE                      { $$ = MakePermission(p, pmDelete, $1); }
  | exec_keyword                   { $$ = MakePermission(p, pmExecute, $1); }
  | KW_INSERT                      { $$ = MakePermission(p, pmInsert, $1); }
  | KW_RECEIVE                     { $$ = MakePermission(p, pmReceive, $1); }
  | KW_REFERENCES                  { $$ = MakePermission(p, pmReferences, $1); }
  | KW_SELECT                      { $$ = MakePermission(p, pmSelect, $1); }
  | KW_TAKE KW_OWNERSHIP           { $$ = MakePermission(p, pmTakeOwnership, $1, $2); }
  | KW_UPDATE                      { $$ = MakePermission(p, pmUpdate, $1); }
  | KW_VIEW KW_CHANGE KW_TRACKING  { $$ = MakePermission(p, pmViewChangeTracking, $1, $2, $3); }
  | KW_VIEW KW_DEFINITION          { $$ = MakePermission(p, pmViewDefinition, $1, $2); }
  ;

permission:
    KW_ALTER KW_ANY KW_APPLICATION KW_ROLE
      { $$ = MakePermission(p, pmAlterAnyApplicationRole, $1, $2, $3, $4); }
  | KW_ALTER KW_ANY KW_ASSEMBLY         { $$ = MakePermission(p, pmAlterAnyAssembly, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_ASYMMETRIC KW_KEY
      { $$ = MakePermission(p, pmAlterAnyAsymmetricKey, $1, $2, $3, $4); }
  | KW_ALTER KW_ANY KW_CERTIFICATE      { $$ = MakePermission(p, pmAlterAnyCertificate, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_CONTRACT         { $$ = MakePermission(p, pmAlterAnyContract, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_DATABASE KW_DDL KW_TRIGGER
      { $$ = MakePermission(p, pmAlterAnyDatabaseDdlTrigger, $1, $2, $3, $4, $5); }
  | KW_ALTER KW_ANY KW_DATABASE KW_EVENT KW_NOTIFICATION
      { $$ = MakePermission(p, pmAlterAnyDatabaseEventNotification, $1, $2, $3, $4, $5); }
  | KW_ALTER KW_ANY KW_FULLTEXT KW_CATALOG
      { $$ = MakePermission(p, pmAlterAnyFulltextCatalog, $1, $2, $3, $4); }
  | KW_ALTER KW_ANY KW_MESSAGE KW_TYPE  { $$ = MakePermission(p, pmAlterAnyMessageType, $1, $2, $3, $4); }
  | KW_ALTER KW_ANY KW_REMOTE KW_SERVICE KW_BINDING
      { $$ = MakePermission(p, pmAlterAnyRemoteServiceBinding, $1, $2, $3, $4, $5); }
  | KW_ALTER KW_ANY KW_ROLE             { $$ = MakePermission(p, pmAlterAnyRole, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_ROUTE            { $$ = MakePermission(p, pmAlterAnyRoute, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_SCHEMA           { $$ = MakePermission(p, pmAlterAnySchema, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_SERVICE          { $$ = MakePermission(p, pmAlterAnyService, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_SYMMETRIC KW_KEY
      { $$ = MakePermission(p, pmAlterAnySymmetricKey, $1, $2, $3, $4); }
  | KW_AUTHENTICATE                     { $$ = MakePermission(p, pmAuthenticate, $1); }
  | KW_BACKUP KW_DATABASE               { $$ = MakePermission(p, pmBackupDatabase, $1, $2); }
  | KW_BACKUP KW_LOG                    { $$ = MakePermission(p, pmBackupLog, $1, $2); }
  | KW_CHECKPOINT                       { $$ = MakePermission(p, pmCheckpoint, $1); }
  | KW_CONNECT                          { $$ = MakePermission(p, pmConnect, $1); }
  | KW_CONNECT KW_REPLICATION           { $$ = MakePermission(p, pmConnectReplication, $1, $2); }
  | KW_CREATE KW_AGGREGATE              { $$ = MakePermission(p, pmCreateAggregate, $1, $2); }
  | KW_CREATE KW_ASSEMBLY               { $$ = MakePermission(p, pmCreateAssembly, $1, $2); }
  | KW_CREATE KW_ASYMMETRIC KW_KEY      { $$ = MakePermission(p, pmCreateAsymmetricKey, $1, $2, $3); }
  | KW_CREATE KW_CERTIFICATE            { $$ = MakePermission(p, pmCreateCertificate, $1, $2); }
  | KW_CREATE KW_CONTRACT               { $$ = MakePermission(p, pmCreateContract, $1, $2); }
  | KW_CREATE KW_DATABASE               { $$ = MakePermission(p, pmCreateDatabase, $1, $2); }
  | KW_CREATE KW_DATABASE KW_DDL KW_EVENT KW_NOTIFICATION
      { $$ = MakePermission(p, pmCreateDatabaseDdlEventNotification, $1, $2, $3, $4, $5); }
  | KW_CREATE KW_DEFAULT                { $$ = MakePermission(p, pmCreateDefault, $1, $2); }
  | KW_CREATE KW_FULLTEXT KW_CATALOG    { $$ = MakePermission(p, pmCreateFulltextCatalog, $1, $2, $3); }
  | KW_CREATE KW_FUNCTION               { $$ = MakePermission(p, pmCreateFunction, $1, $2); }
  | KW_CREATE KW_MESSAGE KW_TYPE        { $$ = MakePermission(p, pmCreateMessageType, $1, $2, $3); }
  | KW_CREATE KW_PROCEDURE              { $$ = MakePermission(p, pmCreateProcedure, $1, $2); }
  | KW_CREATE KW_QUEUE                  { $$ = MakePermission(p, pmCreateQueue, $1, $2); }
  | KW_CREATE KW_REMOTE KW_SERVICE KW_BINDING
      { $$ = MakePermission(p, pmCreateRemoteServiceBinding, $1, $2, $3, $4); }
  | KW_CREATE KW_ROLE                   { $$ = MakePermission(p, pmCreateRole, $1, $2); }
  | KW_CREATE KW_ROUTE                  { $$ = MakePermission(p, pmCreateRoute, $1, $2); }
  | KW_CREATE KW_RULE                   { $$ = MakePermission(p, pmCreateRule, $1, $2); }
  | KW_CREATE KW_SCHEMA                 { $$ = MakePermission(p, pmCreateSchema, $1, $2); }
  | KW_CREATE KW_SERVICE                { $$ = MakePermission(p, pmCreateService, $1, $2); }
  | KW_CREATE KW_SYMMETRIC KW_KEY       { $$ = MakePermission(p, pmCreateSymmetricKey, $1, $2, $3); }
  | KW_CREATE KW_SYNONYM                { $$ = MakePermission(p, pmCreateSynonym, $1, $2); }
  | KW_CREATE KW_TABLE                  { $$ = MakePermission(p, pmCreateTable, $1, $2); }
  | KW_CREATE KW_TYPE                   { $$ = MakePermission(p, pmCreateType, $1, $2); }
  | KW_CREATE KW_VIEW                   { $$ = MakePermission(p, pmCreateView, $1, $2); }
  | KW_CREATE KW_XML KW_SCHEMA KW_COLLECTION
      { $$ = MakePermission(p, pmCreateXmlSchemaCollection, $1, $2, $3, $4); }
  | KW_KILL KW_DATABASE KW_CONNECTION   { $$ = MakePermission(p, pmKillDatabaseConnection, $1, $2, $3); }
  | KW_SUBSCRIBE KW_QUERY KW_NOTIFICATIONS
      { $$ = MakePermission(p, pmSubscribeQueryNotifications, $1, $2, $3); }
  | KW_VIEW KW_DATABASE KW_STATE        { $$ = MakePermission(p, pmViewDatabaseState, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_DATABASE         { $$ = MakePermission(p, pmAlterAnyDatabase, $1, $2, $3); }
  | KW_CONTROL KW_SERVER                { $$ = MakePermission(p, pmControlServer, $1, $2); }
  | KW_ALTER KW_ANY KW_EVENT KW_NOTIFICATION
      { $$ = MakePermission(p, pmAlterAnyEventNotification, $1, $2, $3, $4); }
  | KW_AUTHENTICATE KW_SERVER           { $$ = MakePermission(p, pmAuthenticateServer, $1, $2); }
  | KW_CREATE KW_ANY KW_DATABASE        { $$ = MakePermission(p, pmCreateAnyDatabase, $1, $2, $3); }
  | KW_CREATE KW_DDL KW_EVENT KW_NOTIFICATION
      { $$ = MakePermission(p, pmCreateDdlEventNotification, $1, $2, $3, $4); }
  | KW_ALTER KW_ANY KW_CONNECTION       { $$ = MakePermission(p, pmAlterAnyConnection, $1, $2, $3); }
  | KW_VIEW KW_SERVER KW_STATE          { $$ = MakePermission(p, pmViewServerState, $1, $2, $3); }
  | KW_VIEW KW_ANY KW_DEFINITION        { $$ = MakePermission(p, pmViewAnyDefinition, $1, $2, $3); }
  ;
