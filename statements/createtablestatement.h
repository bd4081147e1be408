// CREATE TABLE, of all dialects.
#pragma once

#include "core/tntstringlist.h"
#include "driver/model/selectstatement.h"
#include "driver/model/tables.h"
#include "nodes/ddlnodes.h"
#include "nodes/dialect/mssqlstorage.h"

namespace vorantis {

enum TLzLikeKind : uint8_t { likeNone, likePlain, likeInParentheses };

/// CREATE TABLE t (columns and constraints) options
/// CREATE TABLE t [(columns)] AS query
/// CREATE TABLE t LIKE s
/// The definition stands in the elements of the target table.
class TCreateTableSqlStatement : public TCustomSqlStatement {
 public:
  explicit TCreateTableSqlStatement(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void ReleaseParse() override;
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override;

  uint8_t TemporaryKind = tpNone;  ///< TLzTemporaryKind; another than that of the source takes the place of its words
  TSelectSqlStatement* SubQuery = nullptr;
  void SetSubQuery(TSelectSqlStatement* query) { SubQuery = query; }
  uint8_t LikeKind = likeNone;       ///< TLzLikeKind
  std::u16string LikeTableText;      ///< s; another text stands in for it
  TTntStringList MySQLTableOptions;  ///< more options, written behind the elements

  TLz_Node* OnCommitClause() const { return Raw().OnCommitClause; }
  TLz_Node* PhysicalProperties() const { return Raw().PhysicalProperties; }
  TLz_Node* TableProperties() const { return Raw().TableProperties; }
  bool TablePropertiesFirst() const { return Raw().TablePropertiesFirst; }
  TSourceToken* TextImageFileGroup() const { return Raw().TextImageFileGroup; }
  /// MySQL: the IGNORE or REPLACE before the query.
  TSourceToken* AsModifierToken() const { return Raw().MySQLAsClause ? Raw().MySQLAsClause->Token2 : nullptr; }

 protected:
  bool CanBeBuiltByHand() const override { return true; }

 private:
  const TLz_CreateTableStmt& Raw() const { return RawOf<TLz_CreateTableStmt>(RootNode); }
  void likeParts(Parts& p);
  void clauseParts(Parts& p);
  void queryParts(Parts& p);

  std::u16string parsedLike_;
  TLzTable newTable_;  // the target until a parse brings another
};

}  // namespace vorantis
