// The grammar of MDX.
#pragma once

#include "driver/lzyacclib.h"

namespace vorantis {

/// The first error that is not repaired ends the parse. Its hint is "; " or "Unknown": tokens have no names.
class TLzParserMdx final : public TLzCustomParser {
 public:
  explicit TLzParserMdx(Owner owner = {});
};

}  // namespace vorantis
