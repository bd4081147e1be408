// The tables and actions that Bison makes of the pieces in this folder.
#pragma once

#include "driver/lzyacclib.h"

namespace vorantis::msaccess {

const TLzGrammar& Grammar();

}  // namespace vorantis::msaccess
