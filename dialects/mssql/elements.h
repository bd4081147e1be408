// What the SQL Server grammar builds: an element for each statement. Keywords without a field are an element's own
// tokens; a ";" behind a statement is its SemicolonToken.
#pragma once

#include "dialects/mssql/elements_broker.h"
#include "dialects/mssql/elements_flow.h"
#include "dialects/mssql/elements_objects.h"
#include "dialects/mssql/elements_routines.h"
#include "nodes/mssqlclauses.h"
#include "nodes/mssqlrowsets.h"
