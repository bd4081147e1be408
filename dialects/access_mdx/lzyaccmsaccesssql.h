// The grammar of MS Access.
#pragma once

#include "driver/lzyacclib.h"

namespace vorantis {

/// The first error that is not repaired ends the parse.
class TLzParserMsaccessSql final : public TLzCustomParser {
 public:
  explicit TLzParserMsaccessSql(Owner owner = {});
};

}  // namespace vorantis
