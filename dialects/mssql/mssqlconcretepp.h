// The printers of SQL Server's statements and of what they are made of. Every statement has one, under a name of its
// own or not.
#pragma once

#include "dialects/mssql/mssqlsqlstatement.h"
#include "statements/concretepp.h"

namespace vorantis {

using _TMssqlStmtPP = PrinterOf<_TMssqlStmt>;
using _TMssql_opt_declaration_exprPP = PrinterOf<_TMssql_opt_declaration_expr>;
using _TMssql_ParameterDeclPP = PrinterOf<_TMssql_ParameterDecl>;
using _TMssql_declare_varPP = PrinterOf<_TMssql_declare_var>;
using TMssqlCreateProcedurePP = PrinterOf<TMssqlCreateProcedure>;
using TMssqlCreateFunctionPP = PrinterOf<TMssqlCreateFunction>;
using TMssqlCreateTriggerPP = PrinterOf<TMssqlCreateTrigger>;
using TMssqlReturnPP = PrinterOf<TMssqlReturn>;
using TMssqlDeclarePP = PrinterOf<TMssqlDeclare>;
using TMssqlBlockPP = PrinterOf<TMssqlBlock>;
using TMssqlIfElsePP = PrinterOf<TMssqlIfElse>;
using TMssqlSetPP = PrinterOf<TMssqlSet>;
using TMssqlExecutePP = PrinterOf<TMssqlExecute>;
using TMssqlFetchPP = PrinterOf<TMssqlFetch>;
using TMssqlWithasPP = PrinterOf<TMssqlWithas>;
using TMssqlPrintPP = PrinterOf<TMssqlPrint>;
using TMssqlRaiserrorPP = PrinterOf<TMssqlRaiserror>;
using TMssqlUsePP = PrinterOf<TMssqlUse>;
using TMssqlGoPP = PrinterOf<TMssqlGo>;
using TMssqlDropTablePP = PrinterOf<TMssqlDropTable>;
using TMssqlDummyStmtPP = PrinterOf<TMssqlDummyStmt>;
using TMssqlErrprStmtPP = PrinterOf<TMssqlErrorStmt>;

}  // namespace vorantis
