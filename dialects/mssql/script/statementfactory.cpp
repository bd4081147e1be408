#include <array>

#include "core/text.h"
#include "dialects/mssql/statements/barecall.h"
#include "dialects/common/neighbours.h"
#include "dialects/mssql/script/splitter.h"
#include "dialects/mssql/mssqlsqlstatement.h"
#include "dialects/mssql/script/statementstarts.h"

namespace vorantis {
namespace {

using Maker = std::unique_ptr<TCustomSqlStatement> (*)(TDbVendor vendor);

template <class T>
std::unique_ptr<TCustomSqlStatement> Make(TDbVendor vendor) {
  return std::make_unique<T>(vendor);
}

/// How the statements of each class are made.
constexpr auto kMakers = [] {
  std::array<Maker, scMssqlWriteText + 1> make{};
#define VORANTIS_ROW(class_, made, nodeType) make[made] = Make<class_>;
  VORANTIS_MSSQL_STATEMENTS(VORANTIS_ROW)
#undef VORANTIS_ROW
  make[scUnknownSqlStatement] = Make<TUnknownSqlStatement>;
  return make;
}();

/// Does the class stand for several types of statement? Any other sets its own.
bool ServesSeveralTypes(StatementClass made) {
  switch (made) {
    case scMssqlCreateFunction:
    case scMssqlCreateProcedure:
    case scMssqlCreateTrigger:
    case scMssqlDisableTrigger:
    case scMssqlDropDbObject:
    case scMssqlDummyStmt:
    case scMssqlIfElse:
    case scUnknownSqlStatement:
      return true;
    default:
      return false;
  }
}

std::unique_ptr<TCustomSqlStatement> Create(StatementClass made, TSqlStatementType type, TDbVendor vendor) {
  std::unique_ptr<TCustomSqlStatement> statement = CreateMssqlStatement(made, vendor);
  const bool isPlain = !statement;
  if (isPlain) statement = std::make_unique<TCustomSqlStatement>(vendor);
  if (isPlain || ServesSeveralTypes(made)) statement->SqlStatementType = type;
  return statement;
}

/// The SELECT, INSERT, UPDATE, DELETE or MERGE that uses the common table expressions of a WITH.
const TSourceToken* MainWordOf(const TSourceToken& with) {
  int depth = 0;
  for (const TSourceToken* token = After(&with); token; token = After(token)) {
    if (IsOneOf(token, ';', TC_GO) || (token->Marks & StartsStatementMark)) break;
    if (depth == 0 && IsMainQueryInParentheses(*token)) {
      while (IsOneOf(token, '(')) token = After(token);
      return token;
    }
    depth += IsOneOf(token, '(') - IsOneOf(token, ')');
    if (depth == 0 && IsOneOf(token, TC_SELECT, TC_INSERT, TC_UPDATE, TC_DELETE, TC_MERGE)) return token;
  }
  return nullptr;
}

bool IsQueryInParentheses(const TSourceToken* token) {
  while (IsOneOf(token, '(')) token = After(token);
  return IsOneOf(token, TC_SELECT, TC_WITH);
}

/// EXEC ('..') AS USER = 'u'
bool RunsStringsAs(const TSourceToken& exec) {
  const TSourceToken* token = After(&exec);
  if (!IsOneOf(&exec, TC_EXEC, TC_EXECUTE) || !IsOneOf(token, '(')) return false;
  while (token && !IsOneOf(token, ')')) token = After(token);
  return IsOneOf(After(token), TC_AS);
}

/// The name of a procedure that is called without EXEC. A GO that shares its line is no name.
bool IsProcedure(const TSourceToken& token) {
  if (token.TokenKind == tkDoubleQuotedName || token.TokenKind == tkBracketedName) return true;
  return token.TokenKind == tkIdentifier && !SameTextIgnoreCase(token.GetText(), u"go");
}

}  // namespace

std::unique_ptr<TCustomSqlStatement> CreateMssqlStatement(StatementClass made, TDbVendor vendor) {
  const Maker make = made < kMakers.size() ? kMakers[made] : nullptr;
  return make ? make(vendor) : nullptr;
}

std::unique_ptr<TCustomSqlStatement> NewMssqlStatement(const TSourceToken& first, bool startsBatch, TDbVendor vendor) {
  if (const TSqlCmd* row = TLzSqlCmds::FindRow(&first, vendor)) {
    if (RunsStringsAs(first)) return Create(scMssqlExecuteAs, sstMssqlExecuteAs, vendor);
    return Create(row->Class, row->StatementType, vendor);
  }
  switch (first.TokenCode) {
    case '(':
      return IsQueryInParentheses(&first) ? Create(scSelectSqlStatement, sstSelect, vendor) : nullptr;
    case TC_WITH: {
      const TSourceToken* word = IsCommonTableExpression(first) ? MainWordOf(first) : nullptr;
      return word ? NewMssqlStatement(*word, false, vendor) : nullptr;
    }
    case TC_MSSQL_LABEL:
      return Create(scMssqlLabel, sstMssqlLabel, vendor);
    case TC_CREATE:
    case TC_ALTER:
    case TC_DROP:
      return Create(scUnknownSqlStatement, sstUnknown, vendor);
    default:
      return startsBatch && IsProcedure(first) ? Make<TMssqlBareCall>(vendor) : nullptr;
  }
}

}  // namespace vorantis
