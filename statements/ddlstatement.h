// CREATE, ALTER and DROP of views and indexes, DROP TABLE and TRUNCATE TABLE.
#pragma once

#include "driver/model/joins.h"
#include "driver/model/selectstatement.h"
#include "nodes/ddlnodes.h"
#include "statements/tabledefinition.h"

namespace vorantis {

/// CREATE [OR REPLACE] VIEW v [(columns)] AS query [WITH CHECK OPTION], ALTER VIEW ..
class TCreateViewSqlStatement : public TCustomSqlStatement {
 public:
  explicit TCreateViewSqlStatement(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void ReleaseParse() override;
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override { return GetViewName(); }
  std::u16string GetViewName() const;

  // See TLz_CreateViewSqlStatement. Other values than those of the source take the place of its words.
  bool OrReplace = false;
  uint8_t Force = vfNone;              ///< TLzViewForce
  uint8_t CheckOption = coNone;        ///< TLzCheckOption
  std::u16string CheckConstraintName;  ///< WITH CHECK OPTION CONSTRAINT c
  TLz_Attr* ViewName = nullptr;
  TLz_List* ColumnList = nullptr;
  _TOracleElement* ViewClause = nullptr;  ///< Oracle has its columns here, with their constraints
  TSelectSqlStatement* SubQuery = nullptr;

 private:
  const TLz_CreateViewSqlStatement& Raw() const { return RawOf<TLz_CreateViewSqlStatement>(RootNode); }
  void CheckQuery();
  void headParts(Parts& p);
  void checkOptionParts(Parts& p);
};

/// What a CREATE INDEX makes: bit n stands for TLz_CreateIndexSqlStatement::IndexKind n, and two more.
enum TLzIndexFlag : uint16_t {
  ixPlain = 1 << ikPlain,
  ixUnique = 1 << ikUnique,
  ixBitmap = 1 << ikBitmap,
  ixClustered = 1 << 3,
  ixNonclustered = 1 << 4,
  ixFulltext = 1 << ikFulltext,
  ixSpatial = 1 << ikSpatial,
  ixJoin = 1 << ikJoin,
  ixXml = 1 << ikXml,
};

/// CREATE [UNIQUE] INDEX i ON t (columns) options
/// CREATE JOIN INDEX i FOR tables
/// The fields are the columns.
class TCreateIndexSqlStatement : public TCustomSqlStatement {
 public:
  explicit TCreateIndexSqlStatement(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void ClearAnalysis() override;
  void ReleaseParse() override;
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override { return GetIndexName(); }
  std::u16string GetIndexName() const;

  uint16_t IndexFlags = 0;  ///< of TLzIndexFlag
  TLz_Attr* IndexName = nullptr;
  TLzTable* Table() const { return TargetTable; }
  TLzJoinList JoinList;  ///< of a JOIN index

 private:
  const TLz_CreateIndexSqlStatement& Raw() const { return RawOf<TLz_CreateIndexSqlStatement>(RootNode); }
  void columnParts(Parts& p);
};

/// ALTER INDEX i ON t .. What it says stays as it is written.
class TAlterIndexSqlStatement : public TCustomSqlStatement {
 public:
  static constexpr uint16_t kNodeType = 493;
  explicit TAlterIndexSqlStatement(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;

  TLz_Attr* IndexName() const { return RawOf<TLz_AlterIndex>(RootNode).IndexName; }
  TLz_Attr* TableName() const { return RawOf<TLz_AlterIndex>(RootNode).TableName; }
};

// --- DROP and TRUNCATE, but for SQL Server, which has its own --------------------------------------------------------

/// DROP TABLE t, MySQL: DROP TEMPORARY TABLE IF EXISTS a, b CASCADE
class TDropTableSqlStatement : public TCustomSqlStatement {
 public:
  explicit TDropTableSqlStatement(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override;  ///< of the first table

  // Other values than those of the source take the place of its words.
  uint8_t TemporaryKind = tpNone;  ///< TLzTemporaryKind
  bool IfExists = false;
  bool Restrict = false;
  bool Cascade = false;  ///< MySQL: CASCADE; elsewhere CASCADE CONSTRAINTS

 private:
  void behaviorParts(Parts& p);
  const TLz_DropTableStmt& Raw() const { return RawOf<TLz_DropTableStmt>(RootNode); }
  void AddDropped(TLz_Attr* name, TSourceToken* separator);
};

/// DROP VIEW v [CASCADE CONSTRAINTS]
class TDropViewSqlStatement : public TCustomSqlStatement {
 public:
  explicit TDropViewSqlStatement(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override { return ViewName() ? ViewName()->AsText() : std::u16string(); }

  TLz_Attr* ViewName() const { return RawOf<TLz_DropViewSqlStatement>(RootNode).DroppedName; }
  std::u16string ViewNameText() const { return ObjectName(); }
  void SetViewNameText(std::u16string_view name) {
    if (ViewName()) ViewName()->SetAsText(name);
  }
  bool CascadeConstraints = false;
};

/// DROP INDEX i [FORCE]
class TDropIndexSqlStatement : public TCustomSqlStatement {
 public:
  explicit TDropIndexSqlStatement(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override { return IndexName() ? IndexName()->AsText() : std::u16string(); }

  TLz_Attr* IndexName() const { return RawOf<TLz_DropIndexSqlStatement>(RootNode).DroppedName; }
  std::u16string IndexNameText() const { return ObjectName(); }
  void SetIndexNameText(std::u16string_view name) {
    if (IndexName()) IndexName()->SetAsText(name);
  }
  bool Force = false;
};

/// TRUNCATE TABLE t [IMMEDIATE]
class TTruncateTable : public TCustomSqlStatement {
 public:
  explicit TTruncateTable(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;

  TLz_Attr* TableName() const { return RawOf<TLz_TruncateTable>(RootNode).TableName; }
};

}  // namespace vorantis
