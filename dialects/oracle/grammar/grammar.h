// The tables and actions that Bison makes of the pieces in this folder.
#pragma once

#include "driver/lzyacclib.h"

namespace vorantis::oracle {

const TLzGrammar& Grammar();

}  // namespace vorantis::oracle
