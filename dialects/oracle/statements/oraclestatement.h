// The base of Oracle's own statements.
#pragma once

#include "dialects/common/elementstatement.h"

namespace vorantis {

class TCustomOracleSqlStmt : public TElementStatement {
 protected:
  using TElementStatement::TElementStatement;
};

}  // namespace vorantis
