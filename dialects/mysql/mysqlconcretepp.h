// The printers of MySQL's statements.
#pragma once

#include "dialects/mysql/mysqlsqlstatement.h"
#include "statements/concretepp.h"
#include "statements/createdatabasesqlstatement.h"

namespace vorantis {

using TMySQLCreateDatbaseSqlStatementPP = PrinterOf<TCreateDatabaseSqlStatement>;
using TMySQLCreateFunctionPP = PrinterOf<TMySQLCreateFunction>;
using TMySQLCreateProcedurePP = PrinterOf<TMySQLCreateProcedure>;
using TMySQLCreateTriggerPP = PrinterOf<TMySQLCreateTrigger>;
using TMySQLDeclarePP = PrinterOf<TMySQLDeclare>;
using TMySQLSetPP = PrinterOf<TMySQLSet>;
using TMySQLReturnPP = PrinterOf<TMySQLReturn>;
using TMySQLIfStmtPP = PrinterOf<TMySQLIfStmt>;
using TMySQLCaseStmtPP = PrinterOf<TMySQLCaseStmt>;
using TMySQLLoopStmtPP = PrinterOf<TMySQLLoopStmt>;
using TMySQLRepeatStmtPP = PrinterOf<TMySQLRepeatStmt>;
using TMySQLWhileStmtPP = PrinterOf<TMySQLWhileStmt>;
using TMySQLOpenCursorPP = PrinterOf<TMySQLOpenCursor>;
using TMySQLFetchCursorPP = PrinterOf<TMySQLFetchCursor>;

}  // namespace vorantis
