#include "dialects/mssql/mssql.h"

#include "dialects/common/statementtable.h"
#include "dialects/mssql/lzlexmssql.h"
#include "dialects/mssql/lzyaccmssqlsql.h"
#include "dialects/mssql/mssqlconcretepp.h"
#include "dialects/mssql/script/splitter.h"

namespace vorantis {
namespace {

constexpr StatementRow kStatements[] = {
    Row<TSelectSqlStatement>(scSelectSqlStatement, /*nt*/320),
    Row<TInsertSqlStatement>(scInsertSqlStatement, /*nt*/74),
    Row<TUpdateSqlStatement>(scUpdateSqlStatement, /*nt*/348),
    Row<TDeleteSqlStatement>(scDeleteSqlStatement, /*nt*/42),
    Row<TMergeSqlStatement>(scMergeSqlStatement, /*nt*/43),
    Row<TCreateTableSqlStatement>(scCreateTableSqlStatement, /*nt*/19),
    Row<TAlterTableStatement>(scAlterTableStatement, /*nt*/6),
    Row<TCreateViewSqlStatement>(scCreateViewSqlStatement, /*nt*/21),
    Row<TCreateIndexSqlStatement>(scCreateIndexSqlStatement, /*nt*/31),
    Row<TAlterIndexSqlStatement>(scAlterIndexSqlStatement, /*nt*/492),
    Row<TMssqlCreateType>(scMssqlCreateType, /*nt*/172),
    Row<TMssqlCreateStatistics>(scMssqlCreateStatistics, /*nt*/166),
    Row<TMssqlUpdateText>(scMssqlUpdateText, /*nt*/156),
    Row<TMssqlDropTable>(scMssqlDropTable, /*nt*/115),
    Row<TMssqlDropView>(scMssqlDropView, /*nt*/114),
    Row<TMssqlDropProcedure>(scMssqlDropProcedure, /*nt*/116),
    Row<TMssqlDropFunction>(scMssqlDropFunction, /*nt*/117),
    Row<TMssqlDropType>(scMssqlDropType, /*nt*/118),
    Row<TMssqlDropTrigger>(scMssqlDropTrigger, /*nt*/119),
    Row<TMssqlDropIndex>(scMssqlDropIndex, /*nt*/120),
    Row<TMssqlTruncateTable>(scMssqlTruncateTable, /*nt*/356),
    RowOfTypes<TMssqlDisableTrigger>(scMssqlDisableTrigger, /*nt*/121),
    Row<TMssqlUse>(scMssqlUse, /*nt*/112),
    Row<TMssqlGo>(scMssqlGo, /*nt*/113),
    Row<TMssqlPrint>(scMssqlPrint, /*nt*/125),
    Row<TMssqlStmtStub>(scMssqlStmtStub, /*nt*/167),
    RowOfTypes<TMssqlDropDbObject>(scMssqlDropDbObject, /*nt*/122),
    Row<TMssqlUpdateStatistics>(scMssqlUpdateStatistics, /*nt*/165),
    NestedRow<TMssqlErrorStmt>(/*nt*/60),
    RowOfTypes<TMssqlDummyStmt>(scMssqlDummyStmt, /*nt*/92),
    NestedRow<TMssqlDummyStmt>(/*nt*/141),
    NestedRow<TMssqlDummyStmt>(/*nt*/158),
    NestedRow<TMssqlDummyStmt>(/*nt*/159),
    NestedRow<TMssqlDummyStmt>(/*nt*/161),
    NestedRow<TMssqlDummyStmt>(/*nt*/162),
    NestedRow<TMssqlDummyStmt>(/*nt*/164),
    NestedRow<TMssqlDummyStmt>(/*nt*/175),
    NestedRow<TMssqlDummyStmt>(/*nt*/176),
    NestedRow<TMssqlDummyStmt>(/*nt*/177),
    Row<TMssqlBlock>(scMssqlBlock, /*nt*/108),
    Row<TMssqlTryCatch>(scMssqlTryCatch, /*nt*/109),
    RowOfTypes<TMssqlIfElse>(scMssqlIfElse, /*nt*/110),
    Row<TMssqlReturn>(scMssqlReturn, /*nt*/111),
    RowOfTypes<TMssqlCreateProcedure>(scMssqlCreateProcedure, /*nt*/126),
    RowOfTypes<TMssqlCreateFunction>(scMssqlCreateFunction, /*nt*/127),
    RowOfTypes<TMssqlCreateTrigger>(scMssqlCreateTrigger, /*nt*/128),
    Row<TMssqlDeclare>(scMssqlDeclare, /*nt*/133),
    Row<TMssqlSet>(scMssqlSet, /*nt*/140),
    Row<TMssqlExecute>(scMssqlExecute, /*nt*/138),
    Row<TMssqlExecuteAs>(scMssqlExecuteAs, /*nt*/139),
    Row<TMssqlRevert>(scMssqlRevert, /*nt*/163),
    Row<TMssqlGrant>(scMssqlGrant, /*nt*/123),
    Row<TMssqlBeginTran>(scMssqlBeginTran, /*nt*/124),
    Row<TMssqlCommit>(scMssqlCommit, /*nt*/142),
    Row<TMssqlRollback>(scMssqlRollback, /*nt*/143),
    Row<TMssqlSaveTran>(scMssqlSaveTran, /*nt*/144),
    Row<TMssqlFetch>(scMssqlFetch, /*nt*/103),
    Row<TMssqlOpen>(scMssqlOpen, /*nt*/135),
    Row<TMssqlClose>(scMssqlClose, /*nt*/136),
    Row<TMssqlDeallocate>(scMssqlDeallocate, /*nt*/137),
    Row<TMssqlContinue>(scMssqlContinue, /*nt*/99),
    Row<TMssqlBreak>(scMssqlBreak, /*nt*/100),
    Row<TMssqlGoTo>(scMssqlGoTo, /*nt*/147),
    Row<TMssqlLabel>(scMssqlLabel, /*nt*/146),
    Row<TMssqlThrow>(scMssqlThrow, /*nt*/173),
    Row<TMssqlRaiserror>(scMssqlRaiserror, /*nt*/145),
    Row<TMssqlWaitFor>(scMssqlWaitFor, /*nt*/160),
    Row<TMssqlReceive>(scMssqlReceive, /*nt*/174),
    Row<TMssqlBeginDialog>(scMssqlBeginDialog, /*nt*/105),
    Row<TMssqlSendOnConversation>(scMssqlSendOnConversation, /*nt*/107),
    Row<TMssqlEndConversation>(scMssqlEndConversation, /*nt*/104),
    Row<TMssqlBulkInsert>(scMssqlBulkInsert, /*nt*/170),
    Row<TMssqlWriteText>(scMssqlWriteText, /*nt*/157),
};

}  // namespace

constinit const TLzDialect MssqlDialect = {
    .Commands = &MssqlCmds,
    .Statements = kStatements,
    .CreateLexer = []() -> std::unique_ptr<TLzCustomLexer> { return std::make_unique<TLzLexerMssql>(); },
    .CreateParser = [](TDbVendor vendor) -> std::unique_ptr<TLzCustomParser> {
      return std::make_unique<TLzParserMssqlSql>(vendor);
    },
    .LandmarkCodes = mssql::LandmarkCodes,
    .BuildTokens = mssql::BuildTokens,
    .Split = mssql::Split,
    .NewStatement = mssql::NewStatement,
    .CreateElementPrinter =
        CreatePrinter<_TMssqlStmtPP, _TMssql_opt_declaration_exprPP, _TMssql_ParameterDeclPP, _TMssql_declare_varPP>,
};

}  // namespace vorantis
