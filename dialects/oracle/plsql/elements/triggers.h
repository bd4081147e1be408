// When a trigger fires.
#pragma once

#include "dialects/oracle/plsql/elements/node.h"
#include "nodes/names.h"

namespace vorantis {

// --- Events. In a list each later one has its OR as separator. -------------------------------------------------------

enum TLzDmlEventKind : uint8_t { dmeDelete, dmeInsert, dmeUpdate, dmeUpdateOf };

/// DELETE, INSERT, UPDATE [OF columns]
class TLzDmlEventOperation : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 481;
  explicit TLzDmlEventOperation(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t EventKind = dmeDelete;  ///< TLzDmlEventKind
  TSourceToken* EventToken = nullptr;
  TSourceToken* OfToken = nullptr;
  TLz_List* Columns = nullptr;  ///< of TLz_Attr
};

enum TLzDdlEventKind : uint8_t {
  ddeAlter,
  ddeAnalyze,
  ddeAssociateStatistics,
  ddeAudit,
  ddeComment,
  ddeCreate,
  ddeDisassociateStatistics,
  ddeDrop,
  ddeGrant,
  ddeNoaudit,
  ddeRename,
  ddeRevoke,
  ddeTruncate,
  ddeDdl,
};

/// CREATE, DROP, ASSOCIATE STATISTICS ..
class TLzDdlEventOperation : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 482;
  explicit TLzDdlEventOperation(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t EventKind = ddeAlter;  ///< TLzDdlEventKind; tells what the words mean, and changes no text
  TSourceToken* EventToken = nullptr;
  TSourceToken* SecondToken = nullptr;
};

enum TLzDatabaseEventKind : uint8_t { dbeServerError, dbeLogon, dbeLogoff, dbeStartup, dbeShutdown, dbeSuspend };

/// LOGON, SERVERERROR ..
class TLzDatabaseEventOperation : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 483;
  explicit TLzDatabaseEventOperation(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  /// The word, and the kind that it means: the first one for a word that is none of them.
  void SetEventToken(TSourceToken* token);

  uint8_t EventKind = dbeServerError;  ///< TLzDatabaseEventKind; see SetEventToken
  TSourceToken* EventToken = nullptr;
};

/// events ON [NESTED TABLE column OF] table [REFERENCING ..] [FOR EACH ROW] [ENABLE | DISABLE]
class TLzDmlEventClause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 487;
  explicit TLzDmlEventClause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* EventOperations = nullptr;  ///< of TLzDmlEventOperation
  TSourceToken* OnToken = nullptr;
  TSourceToken* NestedToken = nullptr;
  TSourceToken* TableToken = nullptr;
  TLz_Attr* TableName = nullptr;  ///< behind NESTED TABLE: the column
  TSourceToken* OfToken = nullptr;
  TLz_Attr* NestedTableOwner = nullptr;
  TLz_Node* ReferencingClause = nullptr;  ///< a TLz_OracleReferencingClause
  TLz_DummyNode* ForEachRow = nullptr;
  TSourceToken* EnableStateToken = nullptr;
};

// --- Clauses ---------------------------------------------------------------------------------------------------------

enum TLzTriggerTiming : uint8_t { ttgBefore, ttgAfter, ttgInsteadOf, ttgCompound };

class TLzTriggerClause : public TLz_Node {
 public:
  uint8_t Timing = ttgBefore;           ///< TLzTriggerTiming
  TLz_DummyNode* TimingNode = nullptr;  ///< BEFORE, AFTER, INSTEAD OF

 protected:
  TLzTriggerClause(Owner owner, uint16_t nodeType) : TLz_Node(owner, nodeType) {}
  void timingParts(Parts& p);
};

/// BEFORE INSERT OR UPDATE ON t ..
class TLzSimpleDmlTriggerClause : public TLzTriggerClause {
 public:
  static constexpr uint16_t kNodeType = 486;
  explicit TLzSimpleDmlTriggerClause(Owner owner = {}) : TLzTriggerClause(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLzDmlEventClause* EventClause = nullptr;
};

/// FOR INSERT OR UPDATE ON t ..
class TLzCompoundDmlTriggerClause : public TLzTriggerClause {
 public:
  static constexpr uint16_t kNodeType = 485;
  explicit TLzCompoundDmlTriggerClause(Owner owner = {}) : TLzTriggerClause(owner, kNodeType) { Timing = ttgCompound; }
  void parts(Parts& p) override;

  TSourceToken* ForToken = nullptr;
  TLzDmlEventClause* EventClause = nullptr;
};

/// AFTER CREATE OR DROP ON [name.]SCHEMA, AFTER LOGON ON DATABASE
class TLzNonDmlTriggerClause : public TLzTriggerClause {
 public:
  static constexpr uint16_t kNodeType = 484;
  explicit TLzNonDmlTriggerClause(Owner owner = {}) : TLzTriggerClause(owner, kNodeType) {}
  void parts(Parts& p) override;

  bool OnSchema() const { return SchemaToken; }
  bool OnDatabase() const { return DatabaseToken; }

  TLz_List* DdlEvents = nullptr;       ///< of TLzDdlEventOperation
  TLz_List* DatabaseEvents = nullptr;  ///< of TLzDatabaseEventOperation, in place of those
  TSourceToken* OnToken = nullptr;
  TSourceToken* SchemaNameToken = nullptr;
  TSourceToken* DotToken = nullptr;
  TSourceToken* SchemaToken = nullptr;
  TSourceToken* DatabaseToken = nullptr;
};

/// COMPOUND TRIGGER declarations, timing points END [name]: written as it stands in the source. The statements in it
/// are checked and modelled all the same, but of what a caller changes there only the texts of tokens are written.
class TLzCompoundTriggerBody : public TLzPlsql_Node {
 public:
  explicit TLzCompoundTriggerBody(Owner owner = {}) : TLzPlsql_Node(owner, kNoNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  TLz_List* DeclarationNodes = nullptr;
  TLz_List* TimingPoints = nullptr;  ///< the TLzPlsql_Block of each
};

}  // namespace vorantis
