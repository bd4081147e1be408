// UPDATE, of all dialects.
#pragma once

#include "statements/searchedstatement.h"

namespace vorantis {

/// UPDATE targets SET a = 1, .. [FROM ..] [WHERE ..]. The fields are the assignments; the columns on their left are
/// among those of their tables.
class TUpdateSqlStatement : public TSearchedSqlStatement {
 public:
  explicit TUpdateSqlStatement(TDbVendor vendor, Owner owner = {})
      : TSearchedSqlStatement(sstUpdate, TLz_UpdateStmt::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;
  std::u16string XmlTag() const override { return HasModel() ? u"updatestmt" : u""; }

 protected:
  void AnalyzeModel() override;
};

}  // namespace vorantis
