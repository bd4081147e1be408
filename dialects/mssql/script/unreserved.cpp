#include "dialects/mssql/script/unreserved.h"

#include "dialects/common/neighbours.h"
#include "dialects/common/splitting.h"
#include "dialects/common/statementstarts.h"
#include "dialects/mssql/tokencodes.h"
#include "driver/lzdbcmds.h"

namespace vorantis::mssql {
namespace {

// clang-format off
/// Behind them no statement can begin.
constexpr TokenCodes kBeforeNames = CodesOf({
    '.', ',', '=', '<', '>', '+', '-', '*', '/', '%', TC_COMPARISON, TC_OPERATOR, TC_ADD, TC_AND, TC_BETWEEN, TC_BY,
    TC_CASE, TC_CLOSE, TC_CONSTRAINT, TC_DEALLOCATE, TC_DECLARE, TC_DELETE, TC_DISTINCT, TC_DROP, TC_EXEC, TC_EXECUTE,
    TC_FETCH, TC_FROM, TC_FUNCTION, TC_GOTO, TC_HAVING, TC_IF, TC_INDEX, TC_INSERT, TC_INTO, TC_JOIN, TC_MERGE, TC_NOT,
    TC_OPEN, TC_OR, TC_PROCEDURE, TC_SELECT, TC_SET, TC_TABLE, TC_THEN, TC_TO, TC_UPDATE, TC_USE, TC_VIEW, TC_WHEN,
    TC_WHERE, TC_WHILE, TC_MSSQL_COLUMN, TC_MSSQL_PROC, TC_MSSQL_REFERENCES, TC_MSSQL_SCHEMA, TC_MSSQL_STATISTICS,
    TC_MSSQL_TRIGGER});
// clang-format on

bool DemandsName(const TSourceToken* token) {
  if (!token) return false;
  const TSourceToken* before = Before(token);
  if (token->TokenCode == '(') return !IsOneOf(before, TC_WAITFOR);                            // WAITFOR (RECEIVE ..)
  if (token->TokenCode == TC_UPDATE) return !IsOneOf(before, TC_FOR);                          // of a cursor
  if (IsOneOf(before, TC_CREATE, TC_ALTER, TC_DROP) && StartsStatement(*before)) return true;  // CREATE ROLE throw
  return kBeforeNames[token->TokenCode];
}

bool EndsStatementBefore(const TSourceToken* next) {
  return !next || StartsLine(*next) || IsOneOf(next, ';', TC_ELSE, TC_END) || TLzSqlCmds::FindRow(next, DbVMssql);
}

}  // namespace

bool HasArguments(const TSourceToken& verb) {
  const TSourceToken* next = After(&verb);
  return IsOneOf(next, TC_INTEGER_NUMBER, TC_AT_VARIABLE) && IsOneOf(After(next), ',');
}

bool IsNameAmongNeighbours(const TSourceToken& word) {
  const TSourceToken *before = Before(&word), *next = After(&word);
  if (DemandsName(before)) return true;
  const bool mayNameTransaction = IsOneOf(before, TC_MSSQL_TRAN, TC_MSSQL_TRANSACTION);
  switch (word.TokenCode) {
    case TC_MINUS:
      return mayNameTransaction || !IsOneOf(next, TC_SELECT, TC_ALL, TC_VALUES, TC_WITH, '(');
    case TC_RECEIVE:
      return !IsName(next) && !IsOneOf(next, TC_AT_VARIABLE, TC_MSSQL_TOP, '*');
    case TC_SEND:
      return !IsOneOf(next, TC_ON) || !IsOneOf(After(next), TC_MSSQL_CONVERSATION) ||
             !IsOneOf(word.NextSolidToken(3), TC_AT_VARIABLE);
    case TC_ENABLE:
    case TC_DISABLE:
      return !IsOneOf(next, TC_MSSQL_TRIGGER);
    default:  // THROW, which may stand alone
      return !HasArguments(word) && ((mayNameTransaction && !StartsLine(word)) || !EndsStatementBefore(next));
  }
}

}  // namespace vorantis::mssql
