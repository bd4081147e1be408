// DELETE, of all dialects.
#pragma once

#include "statements/searchedstatement.h"

namespace vorantis {

/// DELETE [FROM] target [FROM ..] [WHERE ..]; MySQL: DELETE a, b FROM .., DELETE FROM a, b USING ..
/// The fields are the columns of MS Access, or the assignments of DB2.
class TDeleteSqlStatement : public TSearchedSqlStatement {
 public:
  explicit TDeleteSqlStatement(TDbVendor vendor, Owner owner = {})
      : TSearchedSqlStatement(sstDelete, TLz_DeleteStmt::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;
  std::u16string XmlTag() const override;

  bool HasFromKeyword = true;  ///< DELETE FROM
  bool UsingForm = false;      ///< MySQL: USING stands before FromJoins
  void SetHasFromKeyword(uint8_t has) { HasFromKeyword = has; }

  // Those of ChangeTexts() by what they stand in for here.
  std::u16string& TargetTablesText() { return ChangeTexts().TableText; }
  std::u16string& UsingText() { return ChangeTexts().FromText; }
  std::u16string& AssignmentsText() { return ChangeTexts().SetClauseText; }

  std::u16string GetTargetTablesText() { return GetTableText(); }
  std::u16string GetUsingClauseText() { return GetFromClauseText(); }
  std::u16string GetAssignmentsText() { return GetSetClauseText(); }
  std::u16string GetColumnsPrettyText() { return GetSetClausePrettyText(); }

 protected:
  void AnalyzeModel() override;
};

}  // namespace vorantis
