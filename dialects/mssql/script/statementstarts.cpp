#include "dialects/mssql/script/statementstarts.h"

#include "dialects/common/missingends.h"
#include "dialects/common/neighbours.h"
#include "dialects/mssql/script/script.h"
#include "dialects/mssql/script/unread.h"
#include "dialects/mssql/script/unreserved.h"
#include "dialects/mssql/tokencodes.h"
#include "driver/lzdbcmds.h"
#include "nodes/tokenspan.h"

namespace vorantis::mssql {

bool OpensBlock(const TSourceToken& token) {
  return token.TokenCode == TC_BEGIN && !IsOneOf(After(&token), TC_MSSQL_TRAN, TC_MSSQL_TRANSACTION,
                                                 TC_MSSQL_DISTRIBUTED, TC_MSSQL_DIALOG, TC_MSSQL_CONVERSATION);
}

bool MayBeBranchOf(const TSourceToken& head, const TSourceToken& first) {
  if (SourceBreaksBefore(first) > 1) return false;
  return !StartsLine(first) || OpensBlock(first) || SourceIndentOf(first) > SourceIndentOf(head);
}

bool IsRoutine(const TSourceToken* kind) {
  return IsOneOf(kind, TC_PROCEDURE, TC_MSSQL_PROC, TC_FUNCTION, TC_MSSQL_TRIGGER);
}

bool MssqlStarts::IsNameInPlace(const TSourceToken& word) const {
  const TSourceToken* before = Before(&word);
  if (!before || IsOneOf(before, ';', TC_GO) || inPermissions_) return false;
  if (cases_ > 0 || (IsOneOf(before, TC_AS) && !StartsBody(word))) return true;
  // SET NOCOUNT ON and ALTER DATABASE d SET .. ON end there; GRANT SELECT ON does not.
  const bool goesOnBehindOn = open_ != TC_SET && (open_ != TC_ALTER || !StartsLine(word));
  if (IsOneOf(&word, TC_MSSQL_THROW) && IsOneOf(before, TC_ON) && goesOnBehindOn) return true;
  return IsNameAmongNeighbours(word);
}

/// CREATE PROCEDURE p;2 AS ..
bool MssqlStarts::StartsNumber(const TSourceToken& semicolon) const {
  const TSourceToken* next = After(&semicolon);
  return (open_ == TC_CREATE || open_ == TC_ALTER) && IsOneOf(next, TC_INTEGER_NUMBER) && !StartsLine(*next);
}

/// No word of such a statement can stand in parentheses.
bool MssqlStarts::HoldsOthers(const TSourceToken& token) {
  return IsOneOf(&token, TC_IF, TC_WHILE) || OpensBlock(token) ||
         (IsOneOf(&token, TC_CREATE, TC_ALTER) && IsRoutine(KindOfObject(token)));
}

void MssqlStarts::Read(TSourceToken& token) {
  if (HoldsOthers(token)) LeaveParentheses();  // nothing closes them
  if (token.TokenCode == ';' && StartsNumber(token)) return;
  if (token.TokenCode == TC_GO) token.Marks |= StartsStatementMark;
  if (IsOneOf(&token, TC_GO, TC_MSSQL_SEMICOLON_AFTER_BEGIN)) return Close();
  StatementStarts::Read(token);
}

/// False unless it is the WHEN, ELSE or END of a CASE, or the WHEN of a MERGE.
bool MssqlStarts::ReadPartOfCase(TSourceToken& token) {
  if (token.TokenCode == TC_WHEN) {
    if (cases_ == 0 && !inMerge_) {
      lacksCase_ = true;
      ++cases_;
    }
    return true;
  }
  if (cases_ == 0 || !IsOneOf(&token, TC_ELSE, TC_END)) return false;
  cases_ -= token.TokenCode == TC_END;
  if (lacksCase_) token.TokenCode = TC_UNRECOGNISED;  // it belongs to no IF and closes no block
  return true;
}

void MssqlStarts::ReadWord(TSourceToken& token) {
  if (ReadPartOfCase(token)) return;
  const bool endsPermissions = IsOneOf(&token, TC_ON, TC_TO, TC_FROM), endsBody = IsOneOf(&token, TC_END, TC_ELSE);
  if (endsPermissions || endsBody || (inPermissions_ && StartsBelowGrant(token))) inPermissions_ = false;
  if (endsBody) inSchema_ = false;
  if (inPermissions_ || endsPermissions) return;
  if (token.TokenCode == TC_WITH && open_ == TC_DBCC) return;
  if (token.TokenCode == TC_WITH && IsOneOf(Before(&token), TC_RETURN) && !returnsQuery_)
    token.Marks |= StartsStatementMark;
  if (token.TokenCode == TC_CASE) {
    ++cases_;
  } else if (token.TokenCode == TC_ELSE) {
    open_ = 0;
  } else if (inSchema_ && IsSchemaElement(token)) {
    Open(token);
  } else if (token.TokenCode == TC_WITH && IsOneOf(After(&token), TC_MSSQL_XMLNAMESPACES)) {
    open_ = 0;  // it is no option of a CREATE or ALTER
    ReadWith(token);
  } else if (StartsBody(token) && (StartsUnread(token) || IsWord(&token, u"reconfigure", u"shutdown"))) {
    token.Marks |= StartsStatementMark;  // only so does the parser know them
    Open(token);
  } else if (token.TokenCode == TC_IF && IsOneOf(After(&token), TC_MSSQL_EXISTS) &&
             !IsOneOf(token.NextSolidToken(2), '(') && (open_ == TC_DROP || open_ == TC_ALTER)) {
    token.TokenCode = TC_UNRECOGNISED;  // DROP TABLE IF EXISTS t: no rule has it, and it is no name and no IF statement
  } else if (token.TokenCode == TC_END && Follows(token, {u"generated", u"always", u"as", u"row"})) {
    token.TokenCode = TC_UNRECOGNISED;  // ADD b datetime2 GENERATED ALWAYS AS ROW END: it closes no block
  } else {
    StatementStarts::ReadWord(token);
  }
}

/// CREATE SCHEMA s CREATE TABLE t (a int) GRANT SELECT ON t TO u: they are part of it.
bool MssqlStarts::IsSchemaElement(const TSourceToken& word) {
  return IsOneOf(&word, TC_GRANT, TC_REVOKE, TC_DENY) ||
         (IsOneOf(&word, TC_CREATE) && IsOneOf(After(&word), TC_TABLE, TC_VIEW));
}

void MssqlStarts::Open(const TSourceToken& token) {
  const bool isBody = isFunction_;
  StatementStarts::Open(token);
  inPermissions_ = open_ == TC_GRANT || open_ == TC_REVOKE || open_ == TC_DENY;
  const TSourceToken* kind = open_ == TC_CREATE || open_ == TC_ALTER ? KindOfObject(token) : nullptr;
  isFunction_ = IsOneOf(kind, TC_FUNCTION);
  returnsQuery_ = isBody && open_ == TC_RETURN;
  inSchema_ = (inSchema_ && !StartsStatement(token)) || (open_ == TC_CREATE && IsOneOf(kind, TC_MSSQL_SCHEMA));
  lacksCase_ = false;
  cases_ = 0;
  if (open_ == TC_UPDATE && IsOneOf(After(&token), TC_MSSQL_STATISTICS)) needs_ = Needs::kNothing;
}

void MssqlStarts::Close() {
  StatementStarts::Close();
  inPermissions_ = isFunction_ = returnsQuery_ = inSchema_ = lacksCase_ = false;
  cases_ = 0;
}

bool MssqlStarts::StartsBody(const TSourceToken& token) const {
  return (open_ == TC_CREATE || open_ == TC_ALTER) && IsOneOf(Before(&token), TC_AS);
}

namespace {

/// INTO t, TOP (1) t, t: what an INSERT, UPDATE or DELETE goes on with, unlike the event AFTER INSERT.
bool IsTarget(const TSourceToken* token) {
  if (IsName(token)) return !IsOneOf(token, TC_GO) && !TLzSqlCmds::FindRow(token, DbVMssql);
  return IsOneOf(token, '(', TC_AT_VARIABLE, TC_FROM, TC_INTO, TC_MSSQL_TOP, TC_OPENROWSET);
}

/// udpate dbo.t, and then SET a = 1
bool HasMistypedVerb(const TSourceToken* target) {
  while (IsOneOf(Before(target), '.')) target = Before(Before(target));
  const TSourceToken* verb = Before(target);
  return verb && IsMistypedVerb(*verb);
}

}  // namespace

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
      return (IsWord(before, u"after", u"before") && !IsTarget(next)) ||
             (IsWord(before, u"on") && (!next || IsOneOf(next, ',', ')', ';'))) ||  // half of ON DELETE CASCADE
             (IsWord(before, u"start") && IsWord(next, u"population"));
    case TC_GRANT:  // ALTER AVAILABILITY GROUP g GRANT CREATE ANY DATABASE
    case TC_DENY:
      return before && Follows(*before, {u"availability", u"group"});
    case TC_CREATE:
      return IsOneOf(before, TC_GRANT, TC_DENY);
    default:
      return IsWord(&word, u"reconfigure") && Follows(word, {u"resource", u"governor"});
  }
}

bool MssqlStarts::Starts(const TSourceToken& token, const TSourceToken* before) const {
  if (IsOneOf(before, TC_MSSQL_OF)) return false;
  if ((open_ == TC_ALTER || open_ == TC_CREATE) && GoesOnWithDefinition(token, before)) return false;
  const auto nextIs = [&](auto... codes) { return IsOneOf(After(&token), codes...); };
  switch (token.TokenCode) {
    case TC_MSSQL_LABEL:
      return !IsOneOf(before, TC_BY, TC_FROM);  // Results from test: is a note
    case TC_SELECT:
      if (IsOneOf(before, TC_RETURN)) return !returnsQuery_;
      break;
    case TC_UPDATE:
      if (nextIs('(') && !IsQueryInParentheses(After(&token))) return false;  // IF UPDATE (a)
      [[fallthrough]];
    case TC_DELETE:
    case TC_INSERT:
      if (IsOneOf(before, TC_BULK) || nextIs(',', TC_AS, TC_NOT)) return false;  // AFTER INSERT, UPDATE AS
      break;
    case TC_SET:  // ON DELETE SET NULL, unlike a cursor FOR UPDATE
      if (IsOneOf(BehindName(After(&token)), '=') && HasMistypedVerb(before)) return false;
      return (!IsOneOf(before, TC_DELETE, TC_UPDATE) || IsOneOf(Before(before), TC_FOR)) && !nextIs('(');
    case TC_EXEC:
    case TC_EXECUTE:
      return !(IsOneOf(before, TC_WITH, ',') && nextIs(TC_AS));
    case TC_FETCH:  // OFFSET 10 ROWS FETCH NEXT 5 ROWS ONLY, unlike OPEN rows FETCH NEXT FROM rows
      return !IsWord(before, u"row", u"rows") || !IsWord(After(&token), u"first", u"next") ||
             IsOneOf(token.NextSolidToken(2), TC_FROM, TC_INTO);
    case TC_GRANT:
    case TC_ROLLBACK:
      return !IsOneOf(before, TC_WITH);
    case TC_REVERT:  // EXECUTE AS USER = 'u' WITH NO REVERT
      return !Follows(token, {u"with", u"no"});
    case TC_MSSQL_THROW:  // SELECT a throw, ALTER ROLE r ADD MEMBER throw: a name
      if (HasArguments(token) || StartsLine(token) || before->TokenKind == tkKeyword) return true;
      if (open_ == TC_CREATE || open_ == TC_ALTER || open_ == TC_SET) return !IsName(before);
      return open_ != TC_SELECT && open_ != TC_DELETE;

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

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement) {
  MssqlStarts starts;
  return vorantis::FindMissingEnds(statement, starts);
}

}  // namespace vorantis::mssql
