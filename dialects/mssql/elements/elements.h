// What the SQL Server grammar builds: an element for each statement. Keywords without a field are an element's own
// tokens; a ";" behind a statement is its SemicolonToken.
#pragma once

#include "dialects/mssql/elements/broker.h"
#include "dialects/mssql/elements/bulk.h"
#include "dialects/mssql/elements/cursors.h"
#include "dialects/mssql/elements/execute.h"
#include "dialects/mssql/elements/flow.h"
#include "dialects/mssql/elements/objects.h"
#include "dialects/mssql/elements/permissions.h"
#include "dialects/mssql/elements/routines.h"
#include "dialects/mssql/elements/simple.h"
#include "dialects/mssql/elements/variables.h"
#include "nodes/dialect/mssqlclauses.h"
#include "nodes/dialect/mssqlrowsets.h"
