// CREATE VIEW and ALTER VIEW.
#pragma once

#include "driver/model/selectstatement.h"
#include "nodes/ddlnodes.h"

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

 protected:
  bool CanBeBuiltByHand() const override { return true; }

 private:
  const TLz_CreateViewSqlStatement& Raw() const { return RawOf<TLz_CreateViewSqlStatement>(RootNode); }
  void CheckQuery();
  void headParts(Parts& p);
  void checkOptionParts(Parts& p);
};

}  // namespace vorantis
