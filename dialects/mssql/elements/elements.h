// What the SQL Server grammar builds: an element for each statement. Keywords without a field are an element's own
// tokens; a ";" behind a statement is its SemicolonToken.
#pragma once

#include "dialects/mssql/elements/broker.h"
#include "dialects/mssql/elements/flow.h"
#include "dialects/mssql/elements/objects.h"
#include "dialects/mssql/elements/routines.h"
#include "nodes/dialect/mssqlclauses.h"
#include "nodes/dialect/mssqlrowsets.h"
