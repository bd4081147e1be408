// The statements that only MS Access has.
#pragma once

#include "dialects/access_mdx/elements/accesselements.h"
#include "dialects/common/elementstatement.h"
#include "driver/model/selectstatement.h"

namespace vorantis {

/// A crosstab: TRANSFORM Sum(Amount) SELECT Region FROM Sales GROUP BY Region PIVOT Quarter. The tables are those of
/// the inner query; the columns of the aggregate and behind PIVOT are bound to none.
class TAccessTransform : public TElementStatement {
 public:
  explicit TAccessTransform(TDbVendor vendor = DbVAccess, Owner owner = {})
      : TElementStatement(sstAccessTransform, _TAccessTransform::kNodeType, vendor, owner) {}
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;

  TLzField* ValueField = nullptr;  ///< the aggregate
  TSelectSqlStatement* InnerSelect = nullptr;
  TLzCustomExpression* PivotExpr() const { return Raw().PivotExpr; }

 protected:
  void AnalyzeElement() override;

 private:
  const _TAccessTransform& Raw() const { return RawOf<_TAccessTransform>(RootNode); }
};

/// PARAMETERS [From date] DateTime, Town Text (255)
class TAccessParameters : public TElementStatement {
 public:
  explicit TAccessParameters(TDbVendor vendor = DbVAccess, Owner owner = {})
      : TElementStatement(sstAccessParameters, _TAccessParameters::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;

  TLz_List* ParameterList() const { return Raw().ParameterList; }  ///< of _TMssql_declare_var

 private:
  const _TAccessParameters& Raw() const { return RawOf<_TAccessParameters>(RootNode); }
};

}  // namespace vorantis
