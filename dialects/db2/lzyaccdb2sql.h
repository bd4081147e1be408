// The parser of DB2.
#pragma once

#include "driver/lzyacclib.h"

namespace vorantis {

/// It gives up at the first error that nobody repairs.
class TLzParserdb2Sql : public TLzCustomParser {
 public:
  explicit TLzParserdb2Sql(Owner owner = {});
};

}  // namespace vorantis
