// The statement classes of SQL Server: one line for each, from which all factories are made.
#pragma once

#include "dialects/mssql/statements/block.h"
#include "dialects/mssql/statements/broker.h"
#include "dialects/mssql/statements/bulk.h"
#include "dialects/mssql/statements/cursor.h"
#include "dialects/mssql/statements/declare.h"
#include "dialects/mssql/statements/drop.h"
#include "dialects/mssql/statements/execute.h"
#include "dialects/mssql/statements/if.h"
#include "dialects/mssql/statements/jump.h"
#include "dialects/mssql/statements/object.h"
#include "dialects/mssql/statements/permission.h"
#include "dialects/mssql/statements/routines.h"
#include "dialects/mssql/statements/set.h"
#include "dialects/mssql/statements/tokenrun.h"
#include "dialects/mssql/statements/transaction.h"
#include "dialects/mssql/statements/triggers.h"
#include "driver/lzdbcmds.h"
#include "driver/model/selectstatement.h"
#include "driver/model/smallstatements.h"
#include "statements/altertablestatement.h"
#include "statements/createtablestatement.h"
#include "statements/ddlstatement.h"
#include "statements/deletestatement.h"
#include "statements/insertstatement.h"
#include "statements/mergestatement.h"
#include "statements/updatestatement.h"

/// X(class, StatementClass, node type of the element that the grammar makes for it)
#define VORANTIS_MSSQL_STATEMENTS(X) \
  X(TSelectSqlStatement, scSelectSqlStatement, 320)                  \
  X(TInsertSqlStatement, scInsertSqlStatement, 74)                   \
  X(TUpdateSqlStatement, scUpdateSqlStatement, 348)                  \
  X(TDeleteSqlStatement, scDeleteSqlStatement, 42)                   \
  X(TMergeSqlStatement, scMergeSqlStatement, 43)                     \
  X(TCreateTableSqlStatement, scCreateTableSqlStatement, 19)         \
  X(TAlterTableStatement, scAlterTableStatement, 6)                  \
  X(TCreateViewSqlStatement, scCreateViewSqlStatement, 21)           \
  X(TCreateIndexSqlStatement, scCreateIndexSqlStatement, 31)         \
  X(TAlterIndexSqlStatement, scAlterIndexSqlStatement, 492)          \
  X(TMssqlCreateType, scMssqlCreateType, 172)                        \
  X(TMssqlCreateStatistics, scMssqlCreateStatistics, 166)            \
  X(TMssqlUpdateText, scMssqlUpdateText, 156)                        \
  X(TMssqlDropTable, scMssqlDropTable, 115)                          \
  X(TMssqlDropView, scMssqlDropView, 114)                            \
  X(TMssqlDropProcedure, scMssqlDropProcedure, 116)                  \
  X(TMssqlDropFunction, scMssqlDropFunction, 117)                    \
  X(TMssqlDropType, scMssqlDropType, 118)                            \
  X(TMssqlDropTrigger, scMssqlDropTrigger, 119)                      \
  X(TMssqlDropIndex, scMssqlDropIndex, 120)                          \
  X(TMssqlTruncateTable, scMssqlTruncateTable, 356)                  \
  X(TMssqlDisableTrigger, scMssqlDisableTrigger, 121)                \
  X(TMssqlUse, scMssqlUse, 112)                                      \
  X(TMssqlGo, scMssqlGo, 113)                                        \
  X(TMssqlPrint, scMssqlPrint, 125)                                  \
  X(TMssqlStmtStub, scMssqlStmtStub, 167)                            \
  X(TMssqlDropDbObject, scMssqlDropDbObject, 122)                    \
  X(TMssqlUpdateStatistics, scMssqlUpdateStatistics, 165)            \
  X(TMssqlErrorStmt, scUnknownSqlStatement, 60)                      \
  X(TMssqlDummyStmt, scMssqlDummyStmt, 92)                           \
  X(TMssqlDummyStmt, scMssqlDummyStmt, 141)                          \
  X(TMssqlDummyStmt, scMssqlDummyStmt, 158)                          \
  X(TMssqlDummyStmt, scMssqlDummyStmt, 159)                          \
  X(TMssqlDummyStmt, scMssqlDummyStmt, 161)                          \
  X(TMssqlDummyStmt, scMssqlDummyStmt, 162)                          \
  X(TMssqlDummyStmt, scMssqlDummyStmt, 164)                          \
  X(TMssqlDummyStmt, scMssqlDummyStmt, 175)                          \
  X(TMssqlDummyStmt, scMssqlDummyStmt, 176)                          \
  X(TMssqlDummyStmt, scMssqlDummyStmt, 177)                          \
  X(TMssqlBlock, scMssqlBlock, 108)                                  \
  X(TMssqlTryCatch, scMssqlTryCatch, 109)                            \
  X(TMssqlIfElse, scMssqlIfElse, 110)                                \
  X(TMssqlReturn, scMssqlReturn, 111)                                \
  X(TMssqlCreateProcedure, scMssqlCreateProcedure, 126)              \
  X(TMssqlCreateFunction, scMssqlCreateFunction, 127)                \
  X(TMssqlCreateTrigger, scMssqlCreateTrigger, 128)                  \
  X(TMssqlDeclare, scMssqlDeclare, 133)                              \
  X(TMssqlSet, scMssqlSet, 140)                                      \
  X(TMssqlExecute, scMssqlExecute, 138)                              \
  X(TMssqlExecuteAs, scMssqlExecuteAs, 139)                          \
  X(TMssqlRevert, scMssqlRevert, 163)                                \
  X(TMssqlGrant, scMssqlGrant, 123)                                  \
  X(TMssqlBeginTran, scMssqlBeginTran, 124)                          \
  X(TMssqlCommit, scMssqlCommit, 142)                                \
  X(TMssqlRollback, scMssqlRollback, 143)                            \
  X(TMssqlSaveTran, scMssqlSaveTran, 144)                            \
  X(TMssqlFetch, scMssqlFetch, 103)                                  \
  X(TMssqlOpen, scMssqlOpen, 135)                                    \
  X(TMssqlClose, scMssqlClose, 136)                                  \
  X(TMssqlDeallocate, scMssqlDeallocate, 137)                        \
  X(TMssqlContinue, scMssqlContinue, 99)                             \
  X(TMssqlBreak, scMssqlBreak, 100)                                  \
  X(TMssqlGoTo, scMssqlGoTo, 147)                                    \
  X(TMssqlLabel, scMssqlLabel, 146)                                  \
  X(TMssqlThrow, scMssqlThrow, 173)                                  \
  X(TMssqlRaiserror, scMssqlRaiserror, 145)                          \
  X(TMssqlWaitFor, scMssqlWaitFor, 160)                              \
  X(TMssqlReceive, scMssqlReceive, 174)                              \
  X(TMssqlBeginDialog, scMssqlBeginDialog, 105)                      \
  X(TMssqlSendOnConversation, scMssqlSendOnConversation, 107)        \
  X(TMssqlEndConversation, scMssqlEndConversation, 104)              \
  X(TMssqlBulkInsert, scMssqlBulkInsert, 170)                        \
  X(TMssqlWriteText, scMssqlWriteText, 157)

namespace vorantis {

/// A nested statement over an element, in the memory of the parse; not analysed yet. Generic scripts, too, have the
/// statements of SQL Server here.
TCustomSqlStatement* MakeNestedStatement(TCustomSqlStatement& parent, const TLz_Node& element);

}  // namespace vorantis
