#include "dialects/mssql/script/statementstarts.h"

#include "core/text.h"
#include "dialects/common/neighbours.h"
#include "dialects/mssql/tokencodes.h"
#include "driver/lzdbcmds.h"

namespace vorantis::mssql {
namespace {

bool IsSetOperator(const TSourceToken* token) { return IsOneOf(token, TC_UNION, TC_EXCEPT, TC_INTERSECT, TC_MINUS); }

/// Does only ALTER kind [schema.]name stand before what follows `last`? Then the word after it says what to alter.
bool EndsAlteredName(const TSourceToken* last) {
  const TSourceToken* before;
  while ((before = Before(last)) && (before->TokenCode == '.' || last->TokenCode == '.')) last = before;
  return IsOneOf(Before(before), TC_ALTER);
}

bool HasRow(const TSourceToken& token) { return TLzSqlCmds::FindRow(&token, DbVMssql) != nullptr; }

}  // namespace

bool OpensBlock(const TSourceToken& token) {
  return token.TokenCode == TC_BEGIN && !IsOneOf(After(&token), TC_MSSQL_TRAN, TC_MSSQL_TRANSACTION,
                                                 TC_MSSQL_DISTRIBUTED, TC_MSSQL_DIALOG, TC_MSSQL_CONVERSATION);
}

void StatementStarts::Read(TSourceToken& token) {
  switch (token.TokenCode) {
    case '(':
      if (depth_++ == 0 && OpensWhatIsNeeded(token)) needs_ = Needs::kNothing;
      break;
    case ')':
      if (depth_) --depth_;
      break;
    case ';':
      if (token.TokenKind == tkIdleSemicolon) break;
      [[fallthrough]];
    case TC_MSSQL_SEMICOLON_AFTER_BEGIN:
      *this = {};
      break;
    case TC_GO:
      *this = {};
      token.Marks |= StartsStatementMark;
      break;
    default:
      // Labels have the lowest code of a word; keywords that only the scanner knows have that of a name.
      if (depth_ == 0 && (token.TokenCode >= TC_MSSQL_LABEL || token.TokenKind == tkKeyword)) ReadWord(token);
  }
}

void StatementStarts::ReadWord(TSourceToken& token) {
  const int code = token.TokenCode;
  if (inPermissions_) {
    inPermissions_ = code != TC_ON && code != TC_TO && code != TC_FROM;
    return;
  }
  switch (code) {  // those that never start a statement
    case TC_ON:
    case TC_TO:
    case TC_FROM:
    case TC_CASE:
      return;
    case TC_ELSE:
      open_ = 0;
      return;
    case TC_VALUES:
      if (needs_ == Needs::kSource) needs_ = Needs::kNothing;
      return;
  }
  prev_ = Before(&token);
  if (code == TC_WITH) {
    ReadWith(token);
  } else if (BringsWhatIsNeeded(code)) {
    Open(token);
  } else if (IsOneOf(prev_, TC_AS)) {  // the body of a view or a routine, which belongs to it, or a name
    if (HasRow(token)) Open(token);
  } else if (Starts(token)) {
    token.Marks |= StartsStatementMark;
    Open(token);
  } else if (code == TC_END) {
    open_ = 0;
  }
}

void StatementStarts::Open(const TSourceToken& token) {
  open_ = token.TokenCode;
  inPermissions_ = open_ == TC_GRANT || open_ == TC_REVOKE || open_ == TC_DENY;
  needs_ = Needs::kNothing;
  if (open_ == TC_INSERT) needs_ = Needs::kSource;
  if (open_ == TC_UPDATE && !IsOneOf(After(&token), TC_MSSQL_STATISTICS)) needs_ = Needs::kSet;
}

bool StatementStarts::OpensWhatIsNeeded(const TSourceToken& parenthesis) const {
  if (needs_ == Needs::kMainWord) return IsMainQueryInParentheses(parenthesis);
  return needs_ == Needs::kSource && IsOneOf(After(&parenthesis), TC_SELECT, TC_WITH, '(');
}

bool StatementStarts::BringsWhatIsNeeded(int code) const {
  switch (needs_) {
    case Needs::kMainWord:
      return code == TC_SELECT || code == TC_INSERT || code == TC_UPDATE || code == TC_DELETE || code == TC_MERGE;
    case Needs::kSource:
      return code == TC_SELECT || code == TC_EXEC || code == TC_EXECUTE;
    case Needs::kSet:
      return code == TC_SET;
    default:
      return false;
  }
}

void StatementStarts::ReadWith(TSourceToken& with) {
  const bool goesOn = IsOneOf(prev_, TC_AS, TC_FOR, TC_RETURN);
  const bool isHead = open_ == TC_CREATE || open_ == TC_ALTER;  // CREATE VIEW v WITH SCHEMABINDING AS (SELECT ..)
  const bool namespaces = IsOneOf(After(&with), TC_MSSQL_XMLNAMESPACES);
  if (open_ == TC_DBCC || (isHead && !goesOn) || (!namespaces && !IsCommonTableExpression(with))) return;
  if (!goesOn) {
    with.Marks |= StartsStatementMark;
    open_ = TC_WITH;
  }
  // WITH XMLNAMESPACES is a statement of its own before another one.
  needs_ = namespaces && !goesOn ? Needs::kNothing : Needs::kMainWord;
}

/// Whether the word starts a statement rather than going on with the open one.
bool StatementStarts::Starts(const TSourceToken& token) const {
  if (IsOneOf(prev_, '.', TC_FOR, TC_MSSQL_OF, TC_THEN)) return false;
  const auto nextIs = [&](auto... codes) { return IsOneOf(After(&token), codes...); };
  switch (token.TokenCode) {
    case TC_CREATE:
    case TC_MSSQL_LABEL:
      return true;
    case TC_SELECT:
      return !IsSetOperator(prev_) && !IsOneOf(prev_, TC_RETURN) &&
             !(IsOneOf(prev_, TC_ALL) && IsSetOperator(Before(prev_)));
    case TC_UPDATE:
      if (nextIs('(')) return false;  // IF UPDATE (a)
      [[fallthrough]];
    case TC_DELETE:
      // ON DELETE CASCADE, unlike SET NOCOUNT ON DELETE t
      if (IsOneOf(prev_, TC_ON) && nextIs(TC_MSSQL_CASCADE, TC_MSSQL_NO, TC_SET)) return false;
      [[fallthrough]];
    case TC_INSERT:
      return !IsOneOf(prev_, TC_BULK) && !nextIs(',', TC_AS, TC_NOT);  // AFTER INSERT, UPDATE AS
    case TC_SET:                                                       // ON DELETE SET NULL, unlike a cursor FOR UPDATE
      return (!IsOneOf(prev_, TC_DELETE, TC_UPDATE) || IsOneOf(Before(prev_), TC_FOR)) && !nextIs('(');
    case TC_EXEC:
    case TC_EXECUTE:
      return !(IsOneOf(prev_, TC_WITH, ',') && nextIs(TC_AS));
    case TC_FETCH:  // OFFSET 10 ROWS FETCH NEXT
      return !IsOneOf(prev_, TC_MSSQL_ROWS) && !(prev_ && SameTextIgnoreCase(prev_->GetText(), u"row"));
    case TC_IF:  // DROP TABLE IF EXISTS t
      return !nextIs(TC_MSSQL_EXISTS) || IsOneOf(token.NextSolidToken(2), '(');
    case TC_GRANT:
    case TC_ROLLBACK:
      return !IsOneOf(prev_, TC_WITH);
    case TC_REVERT:  // EXECUTE AS USER = 'u' WITH NO REVERT
      return !IsOneOf(prev_, TC_MSSQL_NO);

    // Names as well, unless the rest of the statement follows.
    case TC_RECEIVE:
      return IsName(After(&token)) || nextIs(TC_MSSQL_TOP, '*', '(');
    case TC_SEND:
      return nextIs(TC_ON) && IsOneOf(token.NextSolidToken(2), TC_MSSQL_CONVERSATION);

    case TC_ALTER:
    case TC_DROP:
      if (IsOneOf(prev_, TC_OR) || EndsAlteredName(prev_)) return false;
      return open_ != TC_ALTER || HasRow(token);  // ALTER TABLE t ALTER COLUMN a DROP MASKED
    case TC_ADD:
    case TC_DISABLE:
    case TC_ENABLE:
      return !EndsAlteredName(prev_) && HasRow(token);
    default:
      return HasRow(token);
  }
}

}  // namespace vorantis::mssql
