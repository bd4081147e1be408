// Which words start a statement, of which type it then is, and which class is made for it.
#pragma once

#include <memory>
#include <span>

#include "core/token.h"

namespace vorantis {

// clang-format off
/// A statement class, named without its T. A dialect has a StatementRow for those that its commands name.
enum StatementClass : uint8_t {
  scAlterIndexSqlStatement, scAlterSessionStatement, scAlterTableStatement, scCreateDatabaseSqlStatement,
  scCreateIndexSqlStatement, scCreateTableSqlStatement, scCreateViewSqlStatement, scDeleteSqlStatement,
  scDropIndexSqlStatement, scDropTableSqlStatement, scDropViewSqlStatement, scInsertSqlStatement, scMergeSqlStatement,
  scSelectSqlStatement, scTruncateTable, scUnknownSqlStatement, scUpdateSqlStatement,
  scMssqlBeginDialog, scMssqlBeginTran, scMssqlBlock, scMssqlBreak, scMssqlBulkInsert, scMssqlClose, scMssqlCommit,
  scMssqlContinue, scMssqlCreateFunction, scMssqlCreateProcedure, scMssqlCreateStatistics, scMssqlCreateTrigger,
  scMssqlCreateType, scMssqlDeallocate, scMssqlDeclare, scMssqlDisableTrigger, scMssqlDropDbObject,
  scMssqlDropFunction, scMssqlDropIndex, scMssqlDropProcedure, scMssqlDropTable, scMssqlDropTrigger, scMssqlDropType,
  scMssqlDropView, scMssqlDummyStmt, scMssqlEndConversation, scMssqlExecute, scMssqlExecuteAs, scMssqlFetch,
  scMssqlGo, scMssqlGoTo, scMssqlGrant, scMssqlIfElse, scMssqlLabel, scMssqlOpen, scMssqlPrint, scMssqlRaiserror,
  scMssqlReceive, scMssqlReturn, scMssqlRevert, scMssqlRollback, scMssqlSaveTran, scMssqlSendOnConversation,
  scMssqlSet, scMssqlStmtStub, scMssqlThrow, scMssqlTruncateTable, scMssqlTryCatch, scMssqlUpdateStatistics,
  scMssqlUpdateText, scMssqlUse, scMssqlWaitFor, scMssqlWriteText,
  scOracleCallSqlStatement, scOracleCommentOnSqlStmt, scOracleCreateMaterializedViewLogStmt,
  scOracleCreateMaterializedViewStmt, scOracleCreateSequenceStmt, scOracleCreateSynonymStmt, scPlsqlStatement,
  scSqlplusCmdStatement,
  scMySQLCreateFunction, scMySQLCreateProcedure, scMySQLCreateTrigger, scMySQLSet,
  scDb2CallStmt, scDb2CreateFunction, scDb2CreateProcedure, scDb2CreateTrigger, scDb2DeclareCursorStatement,
  scDb2DummyStmt, scDb2ProcedureCompoundStatement, scDb2ReturnStmt, scDb2SetVariableStatement,
  scDb2StatementDeclaration,
  scAccessParameters, scAccessTransform,
  scMdxCalculate, scMdxCall, scMdxCase, scMdxClearCalculations, scMdxCreateAction, scMdxCreateCellCalculation,
  scMdxCreateGlobalCube, scMdxCreateMember, scMdxCreateSessionCube, scMdxCreateSet, scMdxCreateSubCube,
  scMdxDrillthrough, scMdxDropAction, scMdxDropCellCalculation, scMdxDropMember, scMdxDropSet, scMdxDropSubcube,
  scMdxExpression, scMdxFreeze, scMdxScope, scMdxSelect, scMdxUpdate,
};
// clang-format on

/// Does WITH name [(columns)] AS ( stand here?
bool IsCommonTableExpression(const TSourceToken& with);

/// The PROCEDURE of CREATE OR REPLACE EDITIONABLE PROCEDURE, whether or not anybody can read it
const TSourceToken* KindOfObject(const TSourceToken& create);
/// create procdeure p as begin, craete procedure p as begin, procedure p as begin: a word is misspelt or missing, but a
/// body follows.
bool HasBodyOfUnit(const TSourceToken& create);
/// Statements that end with ";" themselves stand inside.
bool CreatesUnit(const TSourceToken& create);
/// A routine begins here, whether or not its first words are typed right.
bool BeginsUnit(const TSourceToken& first);

/// A way to start a statement.
struct TSqlCmd {
  constexpr TSqlCmd(int firstCode, std::u16string_view words, TSqlStatementType type, StatementClass made)
      : FirstCode(static_cast<int16_t>(firstCode)), Class(made), StatementType(type), Words(words) {}
  constexpr TSqlCmd(std::u16string_view firstWord, std::u16string_view words, TSqlStatementType type,
                    StatementClass made)
      : TSqlCmd(TC_IDENTIFIER, words, type, made) {
    FirstWord = firstWord;
  }

  int16_t FirstCode;  ///< TC_IDENTIFIER for a word that the dialect's grammar does not know
  StatementClass Class;
  TSqlStatementType StatementType;
  std::u16string_view FirstWord;  ///< of a TC_IDENTIFIER, in lower case
  std::u16string_view Words;      ///< the words after it, in lower case; "*" is any one token
};

/// The rows of all dialects. They are constant data, so there is no state.
class TLzSqlCmds {
 public:
  /// All rows of a dialect; none for a dialect without a parser.
  static std::span<const TSqlCmd> Rows(TDbVendor vendor);

  /// The row that fits best the words from the token on; nullptr when they start no statement.
  static const TSqlCmd* FindRow(const TSourceToken* token, TDbVendor vendor);
  /// The type of that row, or sstInvalid.
  static TSqlStatementType FindSqlCmd(const TSourceToken* token, TDbVendor vendor);
  /// Is it SQL of the dialect that begins with the token, whether or not a row has the statement?
  static bool BeginsSql(const TSourceToken* token, TDbVendor vendor);
  /// The statement that begins with the token; nullptr when none does. Inside the current one only a token that the
  /// dialect has marked as the start of a statement begins another.
  static std::unique_ptr<TCustomSqlStatement> NewStatementForToken(const TSourceToken* token, TDbVendor vendor,
                                                                   const TCustomSqlStatement* current = nullptr,
                                                                   bool inside = false);

  /// What starts at the token for an SQL Server grammar rule that reads on to the next statement. EXEC never ends such
  /// a rule: sstInvalid. CREATE, ALTER and DROP of something without a row are sstUnknown.
  static TSqlStatementType MssqlStatementTypeOf(const TSourceToken* token);
};

}  // namespace vorantis
