// The codes of tokens and the types of statements.
#pragma once

#include "core/sqlstatementtype.h"
#include "core/tokencodes.h"
