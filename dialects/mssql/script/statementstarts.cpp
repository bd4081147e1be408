#include "dialects/mssql/script/statementstarts.h"

#include "core/text.h"
#include "dialects/common/neighbours.h"
#include "dialects/mssql/tokencodes.h"

namespace vorantis::mssql {

bool OpensBlock(const TSourceToken& token) {
  return token.TokenCode == TC_BEGIN && !IsOneOf(After(&token), TC_MSSQL_TRAN, TC_MSSQL_TRANSACTION,
                                                 TC_MSSQL_DISTRIBUTED, TC_MSSQL_DIALOG, TC_MSSQL_CONVERSATION);
}

void MssqlStarts::Read(TSourceToken& token) {
  if (token.TokenCode == TC_GO) token.Marks |= StartsStatementMark;
  if (IsOneOf(&token, TC_GO, TC_MSSQL_SEMICOLON_AFTER_BEGIN)) return Close();
  StatementStarts::Read(token);
}

void MssqlStarts::ReadWord(TSourceToken& token) {
  const bool endsPermissions = IsOneOf(&token, TC_ON, TC_TO, TC_FROM);
  if (endsPermissions) inPermissions_ = false;
  if (inPermissions_ || endsPermissions || token.TokenCode == TC_CASE) return;
  if (token.TokenCode == TC_WITH && open_ == TC_DBCC) return;
  if (token.TokenCode == TC_ELSE) {
    open_ = 0;
  } else if (token.TokenCode == TC_WITH && IsOneOf(After(&token), TC_MSSQL_XMLNAMESPACES)) {
    ReadWith(token);
    if (StartsStatement(token)) needs_ = Needs::kNothing;  // a statement of its own before another one
  } else {
    StatementStarts::ReadWord(token);
  }
}

void MssqlStarts::Open(const TSourceToken& token) {
  StatementStarts::Open(token);
  inPermissions_ = open_ == TC_GRANT || open_ == TC_REVOKE || open_ == TC_DENY;
  if (open_ == TC_UPDATE && IsOneOf(After(&token), TC_MSSQL_STATISTICS)) needs_ = Needs::kNothing;
}

void MssqlStarts::Close() {
  StatementStarts::Close();
  inPermissions_ = false;
}

bool MssqlStarts::Starts(const TSourceToken& token, const TSourceToken* before) const {
  if (IsOneOf(before, TC_MSSQL_OF)) return false;
  const auto nextIs = [&](auto... codes) { return IsOneOf(After(&token), codes...); };
  switch (token.TokenCode) {
    case TC_MSSQL_LABEL:
      return true;
    case TC_SELECT:
      if (IsOneOf(before, TC_RETURN)) return false;
      break;
    case TC_UPDATE:
      if (nextIs('(')) return false;  // IF UPDATE (a)
      [[fallthrough]];
    case TC_DELETE:
    case TC_INSERT:
      if (IsOneOf(before, TC_BULK) || nextIs(',', TC_AS, TC_NOT)) return false;  // AFTER INSERT, UPDATE AS
      break;
    case TC_SET:  // ON DELETE SET NULL, unlike a cursor FOR UPDATE
      return (!IsOneOf(before, TC_DELETE, TC_UPDATE) || IsOneOf(Before(before), TC_FOR)) && !nextIs('(');
    case TC_EXEC:
    case TC_EXECUTE:
      return !(IsOneOf(before, TC_WITH, ',') && nextIs(TC_AS));
    case TC_FETCH:  // OFFSET 10 ROWS FETCH NEXT
      return !IsOneOf(before, TC_MSSQL_ROWS) && !(before && SameTextIgnoreCase(before->GetText(), u"row"));
    case TC_IF:  // DROP TABLE IF EXISTS t
      return !nextIs(TC_MSSQL_EXISTS) || IsOneOf(token.NextSolidToken(2), '(');
    case TC_GRANT:
    case TC_ROLLBACK:
      return !IsOneOf(before, TC_WITH);
    case TC_REVERT:  // EXECUTE AS USER = 'u' WITH NO REVERT
      return !IsOneOf(before, TC_MSSQL_NO);

    // Names as well, unless the rest of the statement follows.
    case TC_RECEIVE:
      return IsName(After(&token)) || nextIs(TC_MSSQL_TOP, '*', '(');
    case TC_SEND:
      return nextIs(TC_ON) && IsOneOf(token.NextSolidToken(2), TC_MSSQL_CONVERSATION);

    case TC_ADD:
    case TC_DISABLE:
    case TC_ENABLE:
      if (EndsAlteredName(before)) return false;
      break;
    default:
      break;
  }
  return StatementStarts::Starts(token, before);
}

}  // namespace vorantis::mssql
