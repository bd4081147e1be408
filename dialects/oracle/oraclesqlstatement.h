// The statements of Oracle SQL that no other dialect has.
#pragma once

#include "dialects/oracle/statements/materializedviews.h"
#include "dialects/oracle/statements/objects.h"
