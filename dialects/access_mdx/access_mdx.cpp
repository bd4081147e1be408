#include "dialects/access_mdx/access_mdx.h"

namespace vorantis {

constinit const TLzDialect AccessDialect = {.Commands = &AccessCmds};
constinit const TLzDialect MdxDialect = {.Commands = &MdxCmds};

}  // namespace vorantis
