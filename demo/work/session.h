// What all pages share.
#pragma once

#include <functional>

#include "demo/work/dialogs.h"
#include "demo/work/filelog.h"
#include "driver/vorantisparser.h"

namespace vorantis {
class TSelectSqlStatement;
}

namespace vorantis::demo {

/// The dialects that the user can choose from.
inline constexpr TDbVendor kDialects[] = {DbVMssql, DbVOracle, DbVMysql, DbVAccess, DbVDB2};

/// One run of the program: its user, its log, and a parser for each dialect.
class Session {
 public:
  /// Notes the start in the log.
  Session(Dialogs& user, TextView programFile);

  Dialogs& User;
  FileLog Log;
  const Text ProgramFolder;  ///< with its "/"

  TDbVendor Vendor = DbVGeneric;  ///< the chosen dialect
  TVorantisParser& SelectedParser();
  /// That parser with a new input. What it has parsed before is about to go.
  TVorantisParser& ParserFor(TextView sql);
  TVorantisParser& ParserForFile(TextView fileName);

  /// The statement that the user goes on working with, until a shared parser gets a new input.
  TCustomSqlStatement* CurrentStatement = nullptr;
  /// Tells whoever shows nodes of that statement to let go of them.
  std::function<void()> OnStatementRelease;
  /// Syntax errors that the Event Handler page has tried to mend.
  int RetryCount = 0;

  /// Asks for the value of each &name.
  void DoSubstitutionVariables(TSubstitutionVarList& list);
  /// Has a parser read &name as it stands.
  void SwitchSubstitutionOff(TVorantisParser& parser);

 private:
  TVorantisParser GenericParser{DbVGeneric}, OracleParser{DbVOracle}, SqlServerParser{DbVMssql},
      MySqlDialectParser{DbVMysql}, AccessParser{DbVAccess}, Db2Parser{DbVDB2};
};

/// Puts back the handlers and settings that a parser had, so that what one page tries out does not reach the next.
class RestoreSettings {
 public:
  explicit RestoreSettings(TVorantisParser& parser);
  RestoreSettings(const RestoreSettings&) = delete;
  ~RestoreSettings();

 private:
  TVorantisParser& parser_;
  TStatementEvents events_ = parser_.Events();
  decltype(parser_.OnTokenlizerToken) onToken_ = parser_.OnTokenlizerToken;
  decltype(parser_.OnGetRawSqlStatement) onStatement_ = parser_.OnGetRawSqlStatement;
  decltype(parser_.OnSubstitutionVariable) onSubstitution_ = parser_.OnSubstitutionVariable;
  bool substitutes_ = parser_.SubstitutionEnabled;
  Text outputFileName_ = parser_.OutputFileName;
};

/// Ends the rewriting of a script that would mean something else. The user is told the reason.
[[noreturn]] void Refuse(const Text& reason);

inline constexpr TextView kParseError = u"parse error";

/// Parses, and adds what is wrong to `errors`. 0, the number of errors, or negative when there was nothing to read.
int Parse(TVorantisParser& parser, Lines& errors);
/// nullptr when the script has no statement.
TCustomSqlStatement* FirstStatement(const TVorantisParser& parser);
/// nullptr for any other statement, and for none.
TSelectSqlStatement* AsSelect(TCustomSqlStatement* statement);
/// Its text with the terminator that it had, so that statements written one below the other are a script again.
Text TerminatedText(TCustomSqlStatement& statement);

}  // namespace vorantis::demo
