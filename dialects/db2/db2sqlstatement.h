// All statements that DB2 has of its own, with their elements.
#pragma once

#include "dialects/db2/elements/predicates.h"
#include "dialects/db2/statements/branches.h"
#include "dialects/db2/statements/compound.h"
#include "dialects/db2/statements/declarations.h"
#include "dialects/db2/statements/loops.h"
#include "dialects/db2/statements/routines.h"
#include "dialects/db2/statements/simple.h"
