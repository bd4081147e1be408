// Roots of CREATE, ALTER, DROP and TRUNCATE, as the grammars build them. They are records: the statements write them.
#pragma once

#include "core/node.h"
#include "nodes/holders.h"
#include "nodes/names.h"

namespace vorantis {

class _TOracleElement;
class TLz_CreateIndexOption;
class TLz_CreateViewAttribute;
class TLz_Db2CreateTableOptions;
class TLz_Db2CreateTablePartition;
class TLz_Db2InTablespace;
class TLz_Db2MaterializedQueryTableOptions;
class TLz_Db2OrganizeBy;
class TLz_MssqlOnFileGroupClause;

enum TLzTemporaryKind : uint8_t {
  tpNone,
  tpTemporary,
  tpTemp,
  tpLocalTemporary,
  tpLocalTemp,
  tpGlobalTemporary,
  tpGlobalTemp
};

/// MySQL: what CREATE TABLE .. SELECT does with a row whose key is there already.
enum TLzOnDuplicate : uint8_t { odIgnore = 1, odReplace };

/// CREATE TABLE t (elements). Its own tokens: CREATE, TABLE, "(", ")".
class TLz_CreateTableStmt : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 19;
  explicit TLz_CreateTableStmt(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  uint8_t TemporaryKind = tpNone;            ///< TLzTemporaryKind
  bool TablePropertiesFirst = false;         ///< Oracle: TableProperties stand before PhysicalProperties
  TLz_DummyNode* TemporaryClause = nullptr;  ///< Token1, Token2: the words of that kind
  TLz_Attr* TableName = nullptr;
  TLz_List* ElementList = nullptr;        ///< TLzColumnDef and TLzConstraint items in source order
  TSourceToken* TrailingComma = nullptr;  ///< (a int, b int,)
  TLz_List* ColumnNameList = nullptr;     ///< CREATE TABLE t (a, b) AS query
  TSourceToken* AsToken = nullptr;
  TLz_Node* SubQueryNode = nullptr;  ///< a raw query

  // SQL Server
  TLz_MssqlOnFileGroupClause* OnClause = nullptr;
  TLz_DummyNode* TextImageClause = nullptr;  ///< Token1 TEXTIMAGE_ON, Token2 the file group
  TSourceToken* TextImageFileGroup = nullptr;

  // MySQL
  TLz_DummyNode* IfNotExistsClause = nullptr;  ///< Token1 to Token3
  TLz_List* TableOptionList = nullptr;         ///< of TLz_MySQLCreateTableOption
  /// Token1 AS; Token2 IGNORE or REPLACE, and with it IntValue1 TLzOnDuplicate; Node1 the query.
  TLz_DummyNode* MySQLAsClause = nullptr;

  // MySQL and DB2: CREATE TABLE t [(] LIKE s [)]
  TSourceToken* LikeToken = nullptr;
  TLz_Attr* LikeTable = nullptr;
  TSourceToken* LikeOpenParen = nullptr;
  TSourceToken* LikeCloseParen = nullptr;

  // Oracle
  TLz_Node* PhysicalProperties = nullptr;   ///< TABLESPACE .., ORGANIZATION .., CLUSTER ..
  TLz_Node* TableProperties = nullptr;      ///< CACHE, PARALLEL ..
  TLz_DummyNode* OnCommitClause = nullptr;  ///< Token1 to Token4: ON COMMIT DELETE ROWS

  // DB2
  TLz_Db2OrganizeBy* OrganizeByClause = nullptr;
  TLz_DummyNode* DataCaptureClause = nullptr;  ///< DATA CAPTURE NONE
  TLz_Db2InTablespace* InTablespaceClause = nullptr;
  TLz_Db2CreateTablePartition* PartitioningClause = nullptr;
  TLz_Db2CreateTableOptions* OptionsClause = nullptr;
  TLz_Db2MaterializedQueryTableOptions* MaterializedQueryOptions = nullptr;

  // DB2: CREATE TABLE t [(columns)] FOR base PROPAGATE IMMEDIATE
  TSourceToken* ForToken = nullptr;
  TLz_Attr* BaseTable = nullptr;
  TSourceToken* PropagateToken = nullptr;
  TSourceToken* ImmediateToken = nullptr;
};

/// ALTER [IGNORE] TABLE t options
class TLz_alterTableStmt : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 6;
  explicit TLz_alterTableStmt(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  TSourceToken* AlterToken = nullptr;
  TSourceToken* IgnoreToken = nullptr;  ///< MySQL
  TSourceToken* TableToken = nullptr;
  TLz_Attr* TableName = nullptr;
  TLz_List* OptionList = nullptr;           ///< of TLzAlterTableOption
  TLz_List* TableOptionList = nullptr;      ///< MySQL: table options in place of the list above
  TLz_Node* EnableDisableClause = nullptr;  ///< Oracle: ENABLE .., DISABLE ..
};

/// What stands behind the WITH at the end of a view.
enum TLzCheckOption : uint8_t { coNone, coReadOnly, coCheck, coCascadedCheck, coLocalCheck };

enum TLzViewForce : uint8_t { vfNone, vfForce, vfNoForce };

/// CREATE [OR REPLACE] VIEW v [(columns)] AS query. Its own tokens: CREATE, VIEW, AS, then OR, REPLACE.
class TLz_CreateViewSqlStatement : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 21;
  explicit TLz_CreateViewSqlStatement(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  uint8_t Force = vfNone;  ///< TLzViewForce
  bool OrReplace = false;
  uint8_t CheckOption = coNone;  ///< TLzCheckOption
  TLz_Attr* ViewName = nullptr;
  TLz_Node* SubQueryNode = nullptr;                   ///< a raw query
  TLz_List* ColumnAliasList = nullptr;                ///< in parentheses (see Enclose)
  TLz_DummyNode* RestrictionClause = nullptr;         ///< own tokens: the words of CheckOption
  TSourceToken* ForceToken = nullptr;                 ///< Oracle
  TSourceToken* EditioningToken = nullptr;            ///< Oracle
  _TOracleElement* ObjectViewClause = nullptr;        ///< Oracle: the list of aliases with constraints
  std::u16string_view CheckConstraintName;            ///< Oracle: WITH CHECK OPTION CONSTRAINT c
  TLz_DummyNode* AlgorithmClause = nullptr;           ///< MySQL: Token1 to Token3: ALGORITHM = MERGE
  TLz_DummyNode* DefinerClause = nullptr;             ///< MySQL: Token1 to Token5: DEFINER = user @ host
  TLz_DummyNode* SqlSecurityClause = nullptr;         ///< MySQL: Token1 to Token3: SQL SECURITY INVOKER
  TLz_CreateViewAttribute* ViewAttributes = nullptr;  ///< SQL Server
};

enum TLzIndexKind : uint8_t { ikPlain, ikUnique, ikBitmap, ikFulltext = 5, ikSpatial, ikJoin, ikXml };

/// CREATE [UNIQUE] INDEX i ON t (columns)
class TLz_CreateIndexSqlStatement : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 31;
  explicit TLz_CreateIndexSqlStatement(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  uint8_t IndexKind = ikPlain;  ///< TLzIndexKind
  TSourceToken* CreateToken = nullptr;
  TLz_DummyNode* KindWords = nullptr;      ///< its own tokens are all words between CREATE and INDEX
  TSourceToken* UniqueToken = nullptr;     ///< of them: UNIQUE, BITMAP ..
  TSourceToken* ClusteredToken = nullptr;  ///< of them: CLUSTERED, NONCLUSTERED
  TSourceToken* JoinToken = nullptr;       ///< of them: JOIN
  TSourceToken* IndexToken = nullptr;
  TLz_Attr* IndexName = nullptr;
  TLz_DummyNode* CompactTokenClause = nullptr;  ///< MySQL: Token1 to Token3, written as one: USING BTREE
  TSourceToken* OnToken = nullptr;
  TLz_Attr* TableName = nullptr;
  TSourceToken* ForToken = nullptr;
  TSourceToken* OpenParen = nullptr;
  TLz_List* ColumnList = nullptr;  ///< holders: Node1 the column, Token1 its direction, IntValue1 a TLzSortOrder
  TSourceToken* CloseParen = nullptr;
  TLz_DummyNode* UsingClause = nullptr;           ///< SQL Server: own tokens USING XML INDEX [FOR PATH], Node1 the name
  TLz_CreateIndexOption* IndexOptions = nullptr;  ///< SQL Server: INCLUDE, WHERE, WITH, ON
  TLz_Node* IndexElement = nullptr;               ///< Oracle: the properties of the index
  TLz_Node* JoinExpression = nullptr;             ///< raw join of a JOIN index
};

/// ALTER INDEX i ON t .. Its own tokens: ALTER, INDEX, ON, and all that follows t.
class TLz_AlterIndex : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 492;
  explicit TLz_AlterIndex(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  TLz_Attr* TableName = nullptr;
  TLz_Attr* IndexName = nullptr;
};

/// DROP TABLE t. DROP and TABLE are its own tokens.
class TLz_DropTableStmt : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 50;
  explicit TLz_DropTableStmt(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  uint8_t TemporaryKind = tpNone;        ///< TLzTemporaryKind
  TLz_Attr* TableName = nullptr;         ///< Oracle, DB2
  TSourceToken* CascadeToken = nullptr;  ///< CASCADE CONSTRAINTS
  TSourceToken* ConstraintsToken = nullptr;
  TSourceToken* PurgeToken = nullptr;
  TLz_DummyNode* TemporaryClause = nullptr;   ///< MySQL: Token1, Token2
  TLz_DummyNode* IfExistsClause = nullptr;    ///< MySQL: own tokens IF EXISTS
  TLz_List* NameList = nullptr;               ///< MySQL
  TSourceToken* DropBehaviorToken = nullptr;  ///< MySQL: RESTRICT, CASCADE
};

/// DROP VIEW v [CASCADE CONSTRAINTS]. All words are its own tokens.
class TLz_DropViewSqlStatement : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 52;
  explicit TLz_DropViewSqlStatement(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  bool DropOption = false;  ///< CASCADE CONSTRAINTS
  TLz_Attr* DroppedName = nullptr;
};

/// DROP INDEX i [FORCE]. All words are its own tokens.
class TLz_DropIndexSqlStatement : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 51;
  explicit TLz_DropIndexSqlStatement(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  bool DropOption = false;  ///< FORCE
  TLz_Attr* DroppedName = nullptr;
};

/// TRUNCATE TABLE t [IMMEDIATE]. Oracle's options, such as REUSE STORAGE, are its own tokens.
class TLz_TruncateTable : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 355;
  explicit TLz_TruncateTable(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  TSourceToken* TruncateToken = nullptr;
  TSourceToken* TableToken = nullptr;
  TLz_Attr* TableName = nullptr;
  TSourceToken* TrailingToken = nullptr;
};

/// MySQL: CREATE DATABASE [IF NOT EXISTS] d [CHARACTER SET c] [COLLATE c]
class TLz_CreateDatabaseStmt : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 56;
  explicit TLz_CreateDatabaseStmt(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  TSourceToken* CreateToken = nullptr;
  TSourceToken* DatabaseToken = nullptr;  ///< or SCHEMA
  TSourceToken* IfToken = nullptr;
  TSourceToken* NotToken = nullptr;
  TSourceToken* ExistsToken = nullptr;
  TSourceToken* DatabaseName = nullptr;
  TLz_DummyNode* CharacterSetClause = nullptr;  ///< Token1 to Token3
  TLz_DummyNode* CollateClause = nullptr;       ///< Token1, Token2
};

}  // namespace vorantis
