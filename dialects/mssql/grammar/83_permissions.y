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
    KW_ON function_name  { $$ = MakeGrantOn(p, 0, $1, $2); }
  | '(' column_ref_list ')' KW_ON object_name
      { $$ = MakeGrantOn(p, 1, $4, $5, $1, $2, $3); }
  | KW_ON object_name '(' column_ref_list ')'
      { $$ = MakeGrantOn(p, 2, $1, $2, $3, $4, $5); }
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

/* The numbers are those of _TMssqlPermission::PermissionKind. */
object_permission:
    KW_ALTER                       { $$ = MakePermission(p, 2, $1); }
  | KW_CONTROL                     { $$ = MakePermission(p, 3, $1); }
  | KW_DELETE                      { $$ = MakePermission(p, 4, $1); }
  | exec_keyword                   { $$ = MakePermission(p, 5, $1); }
  | KW_INSERT                      { $$ = MakePermission(p, 6, $1); }
  | KW_RECEIVE                     { $$ = MakePermission(p, 7, $1); }
  | KW_REFERENCES                  { $$ = MakePermission(p, 8, $1); }
  | KW_SELECT                      { $$ = MakePermission(p, 9, $1); }
  | KW_TAKE KW_OWNERSHIP           { $$ = MakePermission(p, 10, $1, $2); }
  | KW_UPDATE                      { $$ = MakePermission(p, 11, $1); }
  | KW_VIEW KW_CHANGE KW_TRACKING  { $$ = MakePermission(p, 12, $1, $2, $3); }
  | KW_VIEW KW_DEFINITION          { $$ = MakePermission(p, 13, $1, $2); }
  ;

permission:
    KW_ALTER KW_ANY KW_APPLICATION KW_ROLE
      { $$ = MakePermission(p, 14, $1, $2, $3, $4); }
  | KW_ALTER KW_ANY KW_ASSEMBLY         { $$ = MakePermission(p, 15, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_ASYMMETRIC KW_KEY
      { $$ = MakePermission(p, 16, $1, $2, $3, $4); }
  | KW_ALTER KW_ANY KW_CERTIFICATE      { $$ = MakePermission(p, 17, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_CONTRACT         { $$ = MakePermission(p, 18, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_DATABASE KW_DDL KW_TRIGGER
      { $$ = MakePermission(p, 20, $1, $2, $3, $4, $5); }
  | KW_ALTER KW_ANY KW_DATABASE KW_EVENT KW_NOTIFICATION
      { $$ = MakePermission(p, 21, $1, $2, $3, $4, $5); }
  | KW_ALTER KW_ANY KW_FULLTEXT KW_CATALOG
      { $$ = MakePermission(p, 24, $1, $2, $3, $4); }
  | KW_ALTER KW_ANY KW_MESSAGE KW_TYPE  { $$ = MakePermission(p, 25, $1, $2, $3, $4); }
  | KW_ALTER KW_ANY KW_REMOTE KW_SERVICE KW_BINDING
      { $$ = MakePermission(p, 26, $1, $2, $3, $4, $5); }
  | KW_ALTER KW_ANY KW_ROLE             { $$ = MakePermission(p, 27, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_ROUTE            { $$ = MakePermission(p, 28, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_SCHEMA           { $$ = MakePermission(p, 29, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_SERVICE          { $$ = MakePermission(p, 30, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_SYMMETRIC KW_KEY
      { $$ = MakePermission(p, 31, $1, $2, $3, $4); }
  | KW_AUTHENTICATE                     { $$ = MakePermission(p, 33, $1); }
  | KW_BACKUP KW_DATABASE               { $$ = MakePermission(p, 34, $1, $2); }
  | KW_BACKUP KW_LOG                    { $$ = MakePermission(p, 35, $1, $2); }
  | KW_CHECKPOINT                       { $$ = MakePermission(p, 36, $1); }
  | KW_CONNECT                          { $$ = MakePermission(p, 37, $1); }
  | KW_CONNECT KW_REPLICATION           { $$ = MakePermission(p, 38, $1, $2); }
  | KW_CREATE KW_AGGREGATE              { $$ = MakePermission(p, 39, $1, $2); }
  | KW_CREATE KW_ASSEMBLY               { $$ = MakePermission(p, 40, $1, $2); }
  | KW_CREATE KW_ASYMMETRIC KW_KEY      { $$ = MakePermission(p, 41, $1, $2, $3); }
  | KW_CREATE KW_CERTIFICATE            { $$ = MakePermission(p, 42, $1, $2); }
  | KW_CREATE KW_CONTRACT               { $$ = MakePermission(p, 43, $1, $2); }
  | KW_CREATE KW_DATABASE               { $$ = MakePermission(p, 44, $1, $2); }
  | KW_CREATE KW_DATABASE KW_DDL KW_EVENT KW_NOTIFICATION
      { $$ = MakePermission(p, 45, $1, $2, $3, $4, $5); }
  | KW_CREATE KW_DEFAULT                { $$ = MakePermission(p, 46, $1, $2); }
  | KW_CREATE KW_FULLTEXT KW_CATALOG    { $$ = MakePermission(p, 47, $1, $2, $3); }
  | KW_CREATE KW_FUNCTION               { $$ = MakePermission(p, 48, $1, $2); }
  | KW_CREATE KW_MESSAGE KW_TYPE        { $$ = MakePermission(p, 49, $1, $2, $3); }
  | KW_CREATE KW_PROCEDURE              { $$ = MakePermission(p, 50, $1, $2); }
  | KW_CREATE KW_QUEUE                  { $$ = MakePermission(p, 51, $1, $2); }
  | KW_CREATE KW_REMOTE KW_SERVICE KW_BINDING
      { $$ = MakePermission(p, 52, $1, $2, $3, $4); }
  | KW_CREATE KW_ROLE                   { $$ = MakePermission(p, 53, $1, $2); }
  | KW_CREATE KW_ROUTE                  { $$ = MakePermission(p, 54, $1, $2); }
  | KW_CREATE KW_RULE                   { $$ = MakePermission(p, 55, $1, $2); }
  | KW_CREATE KW_SCHEMA                 { $$ = MakePermission(p, 56, $1, $2); }
  | KW_CREATE KW_SERVICE                { $$ = MakePermission(p, 57, $1, $2); }
  | KW_CREATE KW_SYMMETRIC KW_KEY       { $$ = MakePermission(p, 58, $1, $2, $3); }
  | KW_CREATE KW_SYNONYM                { $$ = MakePermission(p, 59, $1, $2); }
  | KW_CREATE KW_TABLE                  { $$ = MakePermission(p, 60, $1, $2); }
  | KW_CREATE KW_TYPE                   { $$ = MakePermission(p, 61, $1, $2); }
  | KW_CREATE KW_VIEW                   { $$ = MakePermission(p, 62, $1, $2); }
  | KW_CREATE KW_XML KW_SCHEMA KW_COLLECTION
      { $$ = MakePermission(p, 63, $1, $2, $3, $4); }
  | KW_KILL KW_DATABASE KW_CONNECTION   { $$ = MakePermission(p, 64, $1, $2, $3); }
  | KW_SUBSCRIBE KW_QUERY KW_NOTIFICATIONS
      { $$ = MakePermission(p, 66, $1, $2, $3); }
  | KW_VIEW KW_DATABASE KW_STATE        { $$ = MakePermission(p, 67, $1, $2, $3); }
  | KW_ALTER KW_ANY KW_DATABASE         { $$ = MakePermission(p, 68, $1, $2, $3); }
  | KW_CONTROL KW_SERVER                { $$ = MakePermission(p, 69, $1, $2); }
  | KW_ALTER KW_ANY KW_EVENT KW_NOTIFICATION
      { $$ = MakePermission(p, 71, $1, $2, $3, $4); }
  | KW_AUTHENTICATE KW_SERVER           { $$ = MakePermission(p, 73, $1, $2); }
  | KW_CREATE KW_ANY KW_DATABASE        { $$ = MakePermission(p, 74, $1, $2, $3); }
  | KW_CREATE KW_DDL KW_EVENT KW_NOTIFICATION
      { $$ = MakePermission(p, 75, $1, $2, $3, $4); }
  | KW_ALTER KW_ANY KW_CONNECTION       { $$ = MakePermission(p, 76, $1, $2, $3); }
  | KW_VIEW KW_SERVER KW_STATE          { $$ = MakePermission(p, 78, $1, $2, $3); }
  | KW_VIEW KW_ANY KW_DEFINITION        { $$ = MakePermission(p, 79, $1, $2, $3); }
  ;
