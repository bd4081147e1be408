// The printers of PL/SQL and of SQL*Plus commands.
#pragma once

#include "dialects/oracle/plsqlstatement.h"
#include "driver/model/smallstatements.h"
#include "statements/basepp.h"

namespace vorantis {

using TPlsqlStatementPP = PrinterOf<TPlsqlStatement>;
using TSqlplusCmdStatementPP = PrinterOf<TSqlplusCmdStatement>;

using TLzPlsql_BlockPP = PrinterOf<TLzPlsql_Block>;
using TLzPlsql_DeclPP = PrinterOf<TLzPlsql_Decl>;
using TLzPlsql_ProcSectPP = PrinterOf<TlzPlsql_ProcSect>;
using TLzPlsql_ExceptionhandlerPP = PrinterOf<TLzPlsql_Exceptionhandler>;
using TLzPlsql_DummyStmtPP = PrinterOf<TLzPlsql_DummyStmt>;
using TLzPlsql_VarDeclStmtPP = PrinterOf<TLzPlsql_VarDeclStmt>;
using TLzPlsql_opt_declaration_exprPP = PrinterOf<TLzPlsql_opt_declaration_expr>;
using TLzPlsql_PragmaDeclStmtPP = PrinterOf<TLzPlsql_PragmaDeclStmt>;
using TLzPlsql_CursorDeclStmtPP = PrinterOf<TLzPlsql_CursorDeclStmt>;
using TLzPlsql_CursorParamDeclPP = PrinterOf<TLzPlsql_CursorParamDecl>;
using TLzPlsql_TableTypeDefStmtPP = PrinterOf<TLzPlsql_TableTypeDefStmt>;
using TLzPlsql_VarrayTypeDefStmtPP = PrinterOf<TLzPlsql_VarrayTypeDefStmt>;
using TLzPlsql_RecordTypeDefStmtPP = PrinterOf<TLzPlsql_RecordTypeDefStmt>;
using TLzPlsql_FieldDeclPP = PrinterOf<TLzPlsql_FieldDecl>;
using TLzPlsql_ParameterDeclPP = PrinterOf<TLzPlsql_ParameterDecl>;
using TLzPlsql_AssignStmtPP = PrinterOf<TLzPlsql_AssignStmt>;
using TLzPlsql_ExprLeftSidePP = PrinterOf<TLzPlsql_ExprLeftSide>;
using TLzPlsql_ProcBasicStmtPP = PrinterOf<TLzPlsql_ProcBasicStmt>;
using TLzPlsql_NullStmtPP = PrinterOf<TLzPlsql_NullStmt>;
using TLzPlsql_SqlStmtPP = PrinterOf<TLzPlsql_SqlStmt>;
using TLzPlsql_ExitStmtPP = PrinterOf<TLzPlsql_ExitStmt>;
using TLzPlsql_GotoStmtPP = PrinterOf<TLzPlsql_GotoStmt>;
using TLzPlsql_RaiseStmtPP = PrinterOf<TLzPlsql_RaiseStmt>;
using TLzPlsql_ReturnStmtPP = PrinterOf<TLzPlsql_ReturnStmt>;
using TLzPlsql_OpenStmtPP = PrinterOf<TLzPlsql_OpenStmt>;
using TLzPlsql_OpenforStmtPP = PrinterOf<TLzPlsql_OpenforStmt>;
using TLzPlsql_FetchStmtPP = PrinterOf<TLzPlsql_FetchStmt>;
using TLzPlsql_CloseStmtPP = PrinterOf<TLzPlsql_CloseStmt>;
using TLzPlsql_ExecImmeStmtPP = PrinterOf<TLzPlsql_ExecImmeStmt>;
using TLzPlsql_IfStmtPP = PrinterOf<TLzPlsql_IfStmt>;
using TLzPlsql_ElsifStmtPP = PrinterOf<TLzPlsql_ElsifStmt>;
using TLzPlsql_LoopStmtPP = PrinterOf<TLzPlsql_LoopStmt>;
using TLzPlsql_ForallStmtPP = PrinterOf<TLzPlsql_ForallStmt>;
using TLzPlsql_CaseStmtPP = PrinterOf<TLzPlsql_CaseStmt>;
using TLzPlsql_CaseExprPP = PrinterOf<TLzPlsql_CaseExpr>;
using TLzPlsql_CaseExprWhenClausePP = PrinterOf<TLzPlsql_CaseExprWhenClause>;
using TLzPlsql_SubProgramPP = PrinterOf<TLzPlsql_SubProgram>;
using TLzPlsql_ProcedureSpecStmtPP = PrinterOf<TLzPlsql_ProcedureSpecStmt>;
using TLzPlsql_PackagePP = PrinterOf<TLzPlsql_Package>;
using TLzPlsql_TriggerPP = PrinterOf<TLzPlsql_Trigger>;

/// Every statement and node of PL/SQL has a printer, under a name of its own or not; nullptr for other nodes.
TCustomPP* CreatePlsqlPrinter(TLz_Node& node);

}  // namespace vorantis
