// ALTER TABLE, of all dialects.
#pragma once

#include "driver/model/modellist.h"
#include "driver/model/tables.h"
#include "driver/sqlstatement.h"
#include "nodes/altertable.h"
#include "nodes/ddlnodes.h"

namespace vorantis {

using TLzAlterTableOptionList = TLzModelList<TLzAlterTableOption>;

/// ALTER TABLE t options
class TAlterTableStatement : public TCustomSqlStatement {
 public:
  explicit TAlterTableStatement(TDbVendor vendor, Owner owner = {});
  int Analyze(TCustomSqlStatement* parent) override;
  void ClearAnalysis() override;
  void ReleaseParse() override;
  void modelParts(Parts& p) override;

  bool Ignore = false;  ///< ALTER IGNORE TABLE
  TLzAlterTableOptionList Options;
  TLz_Attr* NewTableName = nullptr;  ///< MySQL: RENAME TO t
  std::u16string EnableDisableText;  ///< Oracle: stands in for ENABLE .., DISABLE ..

 protected:
  bool CanBeBuiltByHand() const override { return true; }

 private:
  const TLz_alterTableStmt& Raw() const { return RawOf<TLz_alterTableStmt>(RootNode); }
  void AnalyzeOption(TLzAlterTableOption& option);
  void AnalyzeDefinitions(TLzAlterTableOption& option);

  TLzTable newTable_;  // the target until a parse brings another
};

}  // namespace vorantis
