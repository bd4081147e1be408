// Elements of GRANT.
#pragma once

#include "nodes/dialect/mssqlclauses.h"

namespace vorantis {

// clang-format off
enum TMssqlPermissionKind : uint8_t {
  // Of an object
  pmAlter = 2, pmControl, pmDelete, pmExecute, pmInsert, pmReceive, pmReferences, pmSelect, pmTakeOwnership, pmUpdate,
  pmViewChangeTracking, pmViewDefinition,
  // Of a database or server
  pmAlterAnyApplicationRole, pmAlterAnyAssembly, pmAlterAnyAsymmetricKey, pmAlterAnyCertificate, pmAlterAnyContract,
  pmAlterAnyDatabaseDdlTrigger = 20, pmAlterAnyDatabaseEventNotification, pmAlterAnyFulltextCatalog = 24,
  pmAlterAnyMessageType, pmAlterAnyRemoteServiceBinding, pmAlterAnyRole, pmAlterAnyRoute, pmAlterAnySchema,
  pmAlterAnyService, pmAlterAnySymmetricKey, pmAuthenticate = 33, pmBackupDatabase, pmBackupLog, pmCheckpoint,
  pmConnect, pmConnectReplication, pmCreateAggregate, pmCreateAssembly, pmCreateAsymmetricKey, pmCreateCertificate,
  pmCreateContract, pmCreateDatabase, pmCreateDatabaseDdlEventNotification, pmCreateDefault, pmCreateFulltextCatalog,
  pmCreateFunction, pmCreateMessageType, pmCreateProcedure, pmCreateQueue, pmCreateRemoteServiceBinding, pmCreateRole,
  pmCreateRoute, pmCreateRule, pmCreateSchema, pmCreateService, pmCreateSymmetricKey, pmCreateSynonym, pmCreateTable,
  pmCreateType, pmCreateView, pmCreateXmlSchemaCollection, pmKillDatabaseConnection, pmSubscribeQueryNotifications = 66,
  pmViewDatabaseState, pmAlterAnyDatabase, pmControlServer, pmAlterAnyEventNotification = 71, pmAuthenticateServer = 73,
  pmCreateAnyDatabase, pmCreateDdlEventNotification, pmAlterAnyConnection, pmViewServerState = 78, pmViewAnyDefinition,
};
// clang-format on

/// SELECT, ALTER ANY ROLE .. The words are its own tokens.
class _TMssqlPermission : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 150;
  explicit _TMssqlPermission(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  uint8_t PermissionKind = 0;  ///< TMssqlPermissionKind
};

/// Where GRANT names columns.
enum TMssqlGrantColumns : uint8_t { gcNone, gcBeforeOn, gcBehindObject };

/// GRANT ALL [PRIVILEGES] | permissions [ON object] TO principals [WITH GRANT OPTION] [AS principal]
class _TMssqlGrant : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 123;
  explicit _TMssqlGrant(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* GrantKeyword = nullptr;
  TSourceToken* AllKeyword = nullptr;
  TSourceToken* PrivilegesKeyword = nullptr;
  TLz_List* StatementPermissions = nullptr;  ///< of _TMssqlPermission: of a database or server
  TLz_List* ObjectPermissions = nullptr;     ///< of _TMssqlPermission: of an object
  /// Token1 ON, Node1 the object, Node5 columns, own tokens "(" and ")"; IntValue1 TMssqlGrantColumns.
  TLz_DummyNode* OnClause = nullptr;
  TSourceToken* ToKeyword = nullptr;
  TLz_List* Principals = nullptr;            ///< of TLz_Attr
  TLz_DummyNode* WithGrantOption = nullptr;  ///< Token1 to Token3
  TLz_DummyNode* AsClause = nullptr;         ///< Token1 AS, Token2 the principal
};

}  // namespace vorantis
