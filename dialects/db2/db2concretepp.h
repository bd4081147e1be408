// The printers of DB2's statements.
#pragma once

#include "dialects/db2/db2sqlstatement.h"
#include "statements/concretepp.h"

namespace vorantis {

using TDb2CreateProcedurePP = PrinterOf<TDb2CreateProcedure>;
using TDb2CreateFunctionPP = PrinterOf<TDb2CreateFunction>;
using TDb2CreateTriggerPP = PrinterOf<TDb2CreateTrigger>;
using TDb2ProcedureCompoundStatementPP = PrinterOf<TDb2ProcedureCompoundStatement>;
using TDb2DynamicCompoundStatementPP = PrinterOf<TDb2DynamicCompoundStatement>;
using TDb2SqlProcedureStatementPP = PrinterOf<TDb2SqlProcedureStatement>;
using TDb2SqlVariableDeclarationPP = PrinterOf<TDb2SqlVariableDeclaration>;
using TDb2ConditionDeclarationPP = PrinterOf<TDb2ConditionDeclaration>;
using TDb2ReturnCodesDeclarationPP = PrinterOf<TDb2ReturnCodesDeclaration>;
using TDb2StatementDeclarationPP = PrinterOf<TDb2StatementDeclaration>;
using TDb2DeclareCursorStatementPP = PrinterOf<TDb2DeclareCursorStatement>;
using TDb2HandlerDeclarationPP = PrinterOf<TDb2HandlerDeclaration>;
using TDb2IfStmtPP = PrinterOf<TDb2IfStmt>;
using TDb2CaseStmtPP = PrinterOf<TDb2CaseStmt>;
using TDb2ForStmtPP = PrinterOf<TDb2ForStmt>;
using TDb2WhileStmtPP = PrinterOf<TDb2WhileStmt>;
using TDb2RepeatStmtPP = PrinterOf<TDb2RepeatStmt>;
using TDb2LoopStmtPP = PrinterOf<TDb2LoopStmt>;
using TDb2IterateStmtPP = PrinterOf<TDb2IterateStmt>;
using TDb2LeaveStmtPP = PrinterOf<TDb2LeaveStmt>;
using TDb2GotoStmtPP = PrinterOf<TDb2GotoStmt>;
using TDb2SetVariableStatementPP = PrinterOf<TDb2SetVariableStatement>;
using TDb2CallStmtPP = PrinterOf<TDb2CallStmt>;
using TDb2SignalStatementPP = PrinterOf<TDb2SignalStatement>;
using TDb2ReturnStmtPP = PrinterOf<TDb2ReturnStmt>;
using TDb2OpenCursorStmtPP = PrinterOf<TDb2OpenCursorStmt>;
using TDb2FetchCursorStmtPP = PrinterOf<TDb2FetchCursorStmt>;
using TDb2CloseCursorStmtPP = PrinterOf<TDb2CloseCursorStmt>;
using TDb2DummyStmtPP = PrinterOf<TDb2DummyStmt>;

}  // namespace vorantis
