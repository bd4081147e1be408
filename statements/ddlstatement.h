// CREATE, ALTER and DROP of views and indexes, DROP TABLE and TRUNCATE TABLE.
#pragma once

#include "nodes/dialect/mssqlstorage.h"
#include "statements/dropstatements.h"
#include "statements/indexstatements.h"
#include "statements/viewstatement.h"
