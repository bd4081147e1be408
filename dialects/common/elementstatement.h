// The base of the statements that a dialect has of its own.
#pragma once

#include "driver/sqlstatement.h"
#include "nodes/names.h"

namespace vorantis {

/// A statement over the element that the grammar makes for it. Most have its parts, and name nothing that the model
/// knows.
class TElementStatement : public TCustomSqlStatement {
 public:
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;

 protected:
  TElementStatement(TSqlStatementType type, uint16_t rootType, TDbVendor vendor, Owner owner);
  virtual void AnalyzeElement() {}
  /// A table that the statement is about without using its rows. Nothing for nullptr.
  void AnalyzeTable(TLz_Attr* name);

 private:
  const uint16_t rootType_;
};

/// A table named behind one of the words that no rule reads: SET IDENTITY_INSERT s.t ON
void AnalyzeTableBehind(TCustomSqlStatement* statement, const TSourceToken* word);

}  // namespace vorantis
