// A common table expression that stands alone. The grammar has no rule for it: there WITH belongs to the statement
// that follows.
#pragma once

#include "dialects/common/elementstatement.h"
#include "driver/model/selectstatement.h"
#include "nodes/dialect/mssqlclauses.h"

namespace vorantis {

/// WITH head AS (query). WITH and AS are its own tokens.
class _TMssqlWithas : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 134;
  explicit _TMssqlWithas(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TLz_Node* CteHead = nullptr;  ///< the name and its columns, as an expression
  TLz_Node* Query = nullptr;    ///< a raw query
};

/// WITH head AS (query)
class TMssqlWithas : public TElementStatement {
 public:
  explicit TMssqlWithas(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlWithas, _TMssqlWithas::kNodeType, vendor, owner) {}
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;

  TLz_Node* CteHead() const { return Raw().CteHead; }
  TSelectSqlStatement* QueryStatement = nullptr;

 protected:
  void AnalyzeElement() override;

 private:
  const _TMssqlWithas& Raw() const { return RawOf<_TMssqlWithas>(RootNode); }
};

}  // namespace vorantis
