// The base of MySQL's own statements.
#pragma once

#include "dialects/common/elementstatement.h"

namespace vorantis {

class TCustomMySQLStmt : public TElementStatement {
 protected:
  using TElementStatement::TElementStatement;
  /// A condition or value of the statement: the tables of its subqueries are found. Nothing for nullptr.
  void AnalyzeValue(TLz_Node* expression);
};

}  // namespace vorantis
