// DROP of tables, views and indexes, and TRUNCATE TABLE; but for SQL Server, which has its own.
#pragma once

#include "driver/sqlstatement.h"
#include "nodes/ddlnodes.h"
#include "nodes/tokenspan.h"

namespace vorantis {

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

 protected:
  bool CanBeBuiltByHand() const override { return true; }

 private:
  void writtenParts(Parts& p);
  void behaviorParts(Parts& p);
  const TLz_DropTableStmt& Raw() const { return RawOf<TLz_DropTableStmt>(RootNode); }
  void AddDropped(TLz_Attr* name, TSourceToken* separator);
};

/// DROP of one object that is only named.
class TDropNamedSqlStatement : public TCustomSqlStatement {
 public:
  void ReleaseParse() override;
  std::u16string ObjectName() const override { return TextOfNode(name_); }

 protected:
  using TCustomSqlStatement::TCustomSqlStatement;
  bool CanBeBuiltByHand() const override { return true; }
  void SetName(std::u16string_view name);
  /// An own token of the source, nullptr without one.
  TSourceToken* Word(int i) const { return RootNode ? RootNode->NodeToken(i) : nullptr; }

  TLz_Attr* name_ = nullptr;
};

/// DROP VIEW v [CASCADE CONSTRAINTS]
class TDropViewSqlStatement : public TDropNamedSqlStatement {
 public:
  explicit TDropViewSqlStatement(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;

  TLz_Attr* ViewName() const { return name_; }
  std::u16string ViewNameText() const { return ObjectName(); }
  void SetViewNameText(std::u16string_view name) { SetName(name); }
  bool CascadeConstraints = false;
};

/// DROP INDEX i [FORCE]
class TDropIndexSqlStatement : public TDropNamedSqlStatement {
 public:
  explicit TDropIndexSqlStatement(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;

  TLz_Attr* IndexName() const { return name_; }
  std::u16string IndexNameText() const { return ObjectName(); }
  void SetIndexNameText(std::u16string_view name) { SetName(name); }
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
