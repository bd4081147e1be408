#include "dialects/mssql/script/statementstarts.h"

#include "core/text.h"
#include "dialects/common/neighbours.h"
#include "dialects/mssql/script/loosewords.h"
#include "dialects/mssql/tokencodes.h"
#include "nodes/tokenspan.h"

namespace vorantis::mssql {

bool OpensBlock(const TSourceToken& token) {
  return token.TokenCode == TC_BEGIN && !IsOneOf(After(&token), TC_MSSQL_TRAN, TC_MSSQL_TRANSACTION,
                                                 TC_MSSQL_DISTRIBUTED, TC_MSSQL_DIALOG, TC_MSSQL_CONVERSATION);
}

const TSourceToken* KindOfObject(const TSourceToken& definition) {
  const TSourceToken* word = After(&definition);
  return IsOneOf(word, TC_OR) ? After(After(word)) : word;
}

bool IsRoutine(const TSourceToken* kind) {
  return IsOneOf(kind, TC_PROCEDURE, TC_MSSQL_PROC, TC_FUNCTION, TC_MSSQL_TRIGGER);
}

void MssqlStarts::Read(TSourceToken& token) {
  if (token.TokenCode == TC_GO) {
    token.Marks |= StartsStatementMark;
    inFunction_ = false;
  }
  if (IsOneOf(&token, TC_GO, TC_MSSQL_SEMICOLON_AFTER_BEGIN)) return Close();
  StatementStarts::Read(token);
}

void MssqlStarts::ReadWord(TSourceToken& token) {
  const bool endsPermissions = IsOneOf(&token, TC_ON, TC_TO, TC_FROM);
  if (endsPermissions || IsOneOf(&token, TC_END, TC_ELSE)) inPermissions_ = false;
  if (inPermissions_ || endsPermissions || token.TokenCode == TC_CASE) return;
  if (token.TokenCode == TC_WITH && open_ == TC_DBCC) return;
  if (token.TokenCode == TC_WITH && IsOneOf(Before(&token), TC_RETURN) && !IsReturned(token))
    token.Marks |= StartsStatementMark;
  if (token.TokenCode == TC_ELSE) {
    open_ = 0;
  } else if (token.TokenCode == TC_WITH && IsOneOf(After(&token), TC_MSSQL_XMLNAMESPACES)) {
    open_ = 0;  // it is no option of a CREATE or ALTER
    ReadWith(token);
  } else if (StartsBody(token) && (StartsUnread(token) || IsWord(&token, u"reconfigure", u"shutdown"))) {
    token.Marks |= StartsStatementMark;  // only so does the parser know them
    Open(token);
  } else if (token.TokenCode == TC_IF && IsOneOf(After(&token), TC_MSSQL_EXISTS) &&
             !IsOneOf(token.NextSolidToken(2), '(') && (open_ == TC_DROP || open_ == TC_ALTER)) {
    token.TokenCode = TC_UNRECOGNISED;  // DROP TABLE IF EXISTS t: no rule has it, and it is no name and no IF statement
  } else if (token.TokenCode == TC_END && IsWord(token.NextSolidToken(-3), u"always")) {
    token.TokenCode = TC_UNRECOGNISED;  // ADD b datetime2 GENERATED ALWAYS AS ROW END: it closes no block
  } else {
    StatementStarts::ReadWord(token);
  }
}

void MssqlStarts::Open(const TSourceToken& token) {
  StatementStarts::Open(token);
  inPermissions_ = open_ == TC_GRANT || open_ == TC_REVOKE || open_ == TC_DENY;
  if (open_ == TC_CREATE || open_ == TC_ALTER) {
    const TSourceToken* kind = KindOfObject(token);
    if (IsRoutine(kind)) inFunction_ = kind->TokenCode == TC_FUNCTION;
  }
  if (open_ == TC_UPDATE && IsOneOf(After(&token), TC_MSSQL_STATISTICS)) needs_ = Needs::kNothing;
}

void MssqlStarts::Close() {
  StatementStarts::Close();
  inPermissions_ = false;
}

bool MssqlStarts::StartsBody(const TSourceToken& token) const {
  return (open_ == TC_CREATE || open_ == TC_ALTER) && IsOneOf(Before(&token), TC_AS);
}

/// Of a query behind RETURN. Only a function returns one that begins on a later line.
bool MssqlStarts::IsReturned(const TSourceToken& query) const { return inFunction_ || !StartsLine(query); }

/// A word that starts a statement elsewhere says here what is to be done to the object.
bool MssqlStarts::GoesOnWithDefinition(const TSourceToken& word, const TSourceToken* before) {
  const TSourceToken* next = After(&word);
  switch (word.TokenCode) {
    case TC_SET:  // ALTER DATABASE d SET .., .. SCOPED CONFIGURATION SET MAXDOP = 1, ALTER FULLTEXT INDEX ON t SET ..
      if (next && next->TokenKind == tkAtVariable) return false;
      return EndsAlteredName(before) || IsOneOf(After(next), '=') ||
             IsWord(next, u"change_tracking", u"search", u"stoplist");
    case TC_DROP:  // ALTER EVENT SESSION s ON SERVER DROP EVENT a.b
      return IsWord(next, u"event") && !IsWord(After(next), u"notification", u"session");
    case TC_MERGE:  // ALTER PARTITION FUNCTION f() MERGE RANGE (1)
      return IsWord(next, u"range") && IsOneOf(After(next), '(');
    case TC_INSERT:  // .. START UPDATE POPULATION, ADD BLOCK PREDICATE .. AFTER INSERT
    case TC_UPDATE:
    case TC_DELETE:
      return IsWord(before, u"after", u"before") || (IsWord(before, u"start") && IsWord(next, u"population"));
    case TC_GRANT:  // ALTER AVAILABILITY GROUP g GRANT CREATE ANY DATABASE
    case TC_DENY:
      return IsWord(word.NextSolidToken(-3), u"availability");
    case TC_CREATE:
      return IsOneOf(before, TC_GRANT, TC_DENY);
    default:
      return IsWord(before, u"governor") && IsWord(&word, u"reconfigure");
  }
}

bool MssqlStarts::Starts(const TSourceToken& token, const TSourceToken* before) const {
  if (IsOneOf(before, TC_MSSQL_OF)) return false;
  if ((open_ == TC_ALTER || open_ == TC_CREATE) && GoesOnWithDefinition(token, before)) return false;
  const auto nextIs = [&](auto... codes) { return IsOneOf(After(&token), codes...); };
  switch (token.TokenCode) {
    case TC_MSSQL_LABEL:
      return true;
    case TC_SELECT:
      if (IsOneOf(before, TC_RETURN)) return !IsReturned(token);
      break;
    case TC_UPDATE:
      if (nextIs('(') && !IsQueryInParentheses(After(&token))) return false;  // IF UPDATE (a)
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
      return !IsOneOf(before, TC_MSSQL_ROWS) && !IsWord(before, u"row");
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

    case TC_ALTER:
    case TC_DROP:  // ALTER TABLE t ADD a int DROP SEQUENCE s
      if (IsKindOfObject(After(&token)) && !IsWord(After(&token), u"column")) return !EndsAlteredName(before);
      break;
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
