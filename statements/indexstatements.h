// CREATE INDEX and ALTER INDEX.
#pragma once

#include "driver/model/joins.h"
#include "driver/sqlstatement.h"
#include "nodes/ddlnodes.h"

namespace vorantis {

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

  uint16_t IndexFlags = 0;  ///< of TLzIndexFlag; others than those of the source take the place of its words
  TLz_Attr* IndexName = nullptr;
  TLzTable* Table() const { return TargetTable; }
  TLzJoinList JoinList;  ///< of a JOIN index

 protected:
  bool CanBeBuiltByHand() const override { return true; }

 private:
  const TLz_CreateIndexSqlStatement& Raw() const { return RawOf<TLz_CreateIndexSqlStatement>(RootNode); }
  void kindParts(Parts& p);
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

}  // namespace vorantis
