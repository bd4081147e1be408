// MySQL's own statements, and the elements that its grammar makes.
#pragma once

#include "dialects/mysql/elements/clauses.h"
#include "dialects/mysql/statements/flow.h"
#include "dialects/mysql/statements/routines.h"
#include "dialects/mysql/statements/simple.h"
