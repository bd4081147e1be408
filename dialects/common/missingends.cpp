#include "dialects/common/missingends.h"

#include "core/adjacency.h"
#include "core/tokentext.h"
#include "dialects/common/endfinder.h"
#include "dialects/common/neighbours.h"
#include "dialects/common/routineends.h"
#include "driver/lzdbcmds.h"
#include "driver/parserfactory.h"

namespace vorantis {
namespace {

/// Or a part of one
bool IsRoutine(const TSourceToken* first) {
  if (IsOneOf(first, TC_CREATE)) return CreatesUnit(*first);
  if (IsWord(After(first), u"global")) return false;  // DECLARE GLOBAL TEMPORARY TABLE
  return IsOneOf(first, TC_BEGIN, TC_DECLARE, TC_DOUBLE_LESS, TC_FOR, TC_FUNCTION, TC_IF, TC_PACKAGE, TC_PROCEDURE,
                 TC_WHILE);
}

bool BeginsStatement(const TSourceToken& word) {
  const bool isReplaced = IsOneOf(&word, TC_CREATE) && IsOneOf(After(&word), TC_OR);  // whatever kind it is of
  return isReplaced || IsOneOf(&word, TC_WITH) || IsQueryInParentheses(&word) ||
         TLzSqlCmds::FindRow(&word, word.DbVendor());
}

/// IN (SELECT .., FINAL TABLE (INSERT .., WAITFOR (RECEIVE .., and a column's name; unlike INSERT INTO t (UPDATE ..
bool MayStandInside(const TSourceToken& word) {
  const TSourceToken* outer = word.NextSolidToken(-2);
  if (IsOneOf(&word, TC_SELECT)) return !StartsLine(word) || !IsName(outer);
  return IsName(&word) || IsWord(outer, u"from", u"table", u"waitfor");
}

/// AT TIME ZONE, odrer BY a, wehre a = 1, jion u x ON, frmo t JOIN, or t.b = 1 without its AND: a clause that is newer
/// or misspelt, unlike slect a FROM t and a note in prose.
bool BeginsClause(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  if (IsOneOf(&word, '(') || IsLabel(word)) return false;
  if (IsWord(&word, u"as", u"at", u"case", u"end", u"fetch", u"ignore", u"log", u"offset", u"window")) return true;
  if (IsOneOf(next, '(', TC_BY, TC_JOIN)) return true;
  if (IsOneOf(next, TC_ON)) return false;  // RUNSTATS ON TABLE t
  const TSourceToken* behind = BehindName(IsOneOf(next, '.') ? &word : next);
  if (IsWord(behind, u"in", u"like")) return !IsName(After(behind));  // unlike orders in March
  return IsOneOf(behind, '=', '<', '>', TC_BETWEEN, TC_COMPARISON) ||
         IsOneOf(BehindName(behind), TC_JOIN, TC_ON, TC_WHERE);
}

/// = 1, || b; unlike =====, > he wrote, - ask Bob
bool IsOperator(const TSourceToken& sign) {
  const TSourceToken* operand = After(&sign);
  const bool hasOperand = operand && !StartsLine(*operand) && !IsOperatorCharacter(operand->GetText()[0]);
  return hasOperand && IsOperatorCharacter(sign.GetText()[0]) && !IsOneOf(&sign, '-', '*', '>');
}

/// Among statements, words that begin none, and half of each.
class ScriptEnds final : public EndFinder {
 public:
  ScriptEnds(const TCustomSqlStatement& statement, StatementStarts& starts, bool needsNoEnds)
      : EndFinder(statement, starts), needsNoEnds_(needsNoEnds) {
    Begin(*statement.GetFirstToken());
  }

 private:
  void Begin(const TSourceToken& first) override {
    first_ = &first;
    isForClient_ = false;
    isText_ = !TLzSqlCmds::BeginsSql(&first, first.DbVendor()) && !IsMistypedVerb(first) && !IsOneOf(&first, TC_ELSE);
    hasOptions_ = IsOneOf(&first, TC_ALTER, TC_CREATE, TC_SET) && !IsWord(KindOfObject(first), u"view") &&
                  !IsOneOf(After(&first), TC_AT_VARIABLE);
  }

  void Pass(const TSourceToken& token) override {
    isForClient_ |= (token.Marks & tmNoSql) != 0;
    if (StartsLine(token) && (StartsStatement(token) || IsOneOf(&token, TC_ELSE))) Begin(token);
    const bool startsHead = IsOneOf(&token, TC_CREATE) ? CreatesUnit(token) : IsOneOf(&token, TC_IF, TC_WHILE);
    if (startsHead) {
      head_ = &token;
    } else if (StartsStatement(token)) {
      head_ = nullptr;
    }
  }

  bool LacksEndBefore(const TSourceToken& word, bool starts) const override {
    if (isForClient_ || word.Marks & tmNoSql) return EndsCommand(word);
    const bool startsLine = StartsLine(word);
    if (startsLine && (BeginsParagraph(word) || EndsAbove(word, starts))) return true;
    if (!head_ && BeginsMistyped(word)) return true;
    if (!starts && !startsLine) return false;
    if (IsOpen() && IsOneOf(&word, TC_END) && IsWord(After(&word), u"catch", u"try")) return true;
    const bool isApart = IsApart(word);
    if (IsOneOf(Before(&word), '(') && !isApart && MayStandInside(word)) return false;
    if (!starts && !(IsOpen() && isApart && BeginsStatement(word))) return IsForeign(word);
    return needsNoEnds_ ? IsOpen() && !BelongsToHead(word) : IsStatement(word, isApart);
  }

  /// The statement above takes in @where.sql and what stands below it, up to an empty line, but not DB2's CONNECT.
  bool EndsCommand(const TSourceToken& word) const {
    const bool isConnect = word.Marks & tmNoSql && BeginsStatement(word);
    return HasErrors() && (isConnect || FollowsEmptyLine(word));
  }

  /// see ticket 4711, and below it SET v = 1; a statement that has failed, and below it (SELECT ..)
  bool EndsAbove(const TSourceToken& word, bool starts) const {
    if (word.ColumnNo > first_->ColumnNo) return false;
    if (isText_) return starts || IsQueryInParentheses(&word);
    return HasFailedAbove(word) && IsQueryInLine(word) && !IsOneOf(first_, '(', TC_ELSE, TC_INSERT, TC_MERGE, TC_WITH);
  }

  /// Behind an empty line a statement begins when the parse has failed there, or above where a verb stands.
  bool BeginsParagraph(const TSourceToken& word) const {
    if (!FollowsEmptyLine(word)) return false;
    const bool lacksOperand = DemandsOperand(Before(&word)->TokenCode);  // WHERE, and below it COMMIT
    if (BeginsNoSql(word)) return !lacksOperand;
    if (GoesOnBelow(word)) return false;
    const bool hasFailed = HasFailedAbove(word) || (HasErrors() && lacksOperand && !IsPrivilege(word));
    return FailsForWantOfEnd(word) || (BeginsStatement(word) && hasFailed) ||
           (IsOneOf(first_, TC_SET) && IsWord(Before(&word), u"on", u"off")) ||  // SET NOCOUNT ON, and below it sel
           (IsOneOf(&word, TC_WITH) && FailsAt(After(&word))) ||                 // FROM t, and below it WITH c
           (IsOneOf(&word, TC_VALUES) && !IsOneOf(first_, TC_INSERT));           // of DB2
  }

  /// =====, 10:22:31 connected, SPOOL OFF: no statement goes on so, whether or not an error tells.
  static bool BeginsNoSql(const TSourceToken& word) {
    const TSourceToken* next = After(&word);
    const bool isTime = word.TokenKind == tkNumber && next && TouchInSource(word, *next) && !IsOneOf(next, ';');
    const bool isSign = IsOperatorCharacter(word.GetText()[0]) && !IsOperator(word);
    const bool isOption = word.Flags & tfKeyword;  // COMPUTE STATISTICS
    return isTime || isSign || (!isOption && BeginsClientLine(word));
  }

  /// SET a =, and below it FROM t; ALTER TABLE t, and below it SET (a = ON); the main word of a WITH; a newer clause
  bool GoesOnBelow(const TSourceToken& word) const {
    const TSourceToken *before = Before(&word), *next = After(&word);
    if (IsLabel(*before)) return true;
    if (DemandsOperand(before->TokenCode)) return !IsName(&word) && !TLzSqlCmds::BeginsSql(&word, word.DbVendor());
    if (!BeginsStatement(word)) return BeginsClause(word) && !IsOneOf(next, '(');
    return (IsOneOf(&word, TC_SET, TC_WITH) && IsOneOf(next, '(')) ||
           (IsOneOf(first_, TC_WITH) && IsOneOf(before, ')'));
  }

  /// IF EXISTS (SELECT a BEGIN, CREATE PROCEDURE p @a char(3 BEGIN, and further in IF f(a RETURN
  bool BelongsToHead(const TSourceToken& word) const {
    return head_ && (IsOneOf(&word, TC_BEGIN) || SourceIndentOf(word) > SourceIndentOf(*head_));
  }

  /// A word that starts statements. Whether it does here tell the lines, and the place where the parse has failed.
  bool IsStatement(const TSourceToken& word, bool isApart) const {
    if (IsPrivilege(word) || IsOption(word)) return false;
    if (isApart && (BeginsStatement(word) || FailsForWantOfEnd(word))) return true;
    if (IsOperand(word)) return false;
    // Unlike that of ALTER TABLE
    const bool isDefinition = IsOneOf(&word, TC_ALTER, TC_DROP) && !IsOneOf(first_, TC_ALTER);
    if (!isDefinition && !OnlyStarts(word)) {
      return !IsOneOf(&word, TC_FOR) && (WantsEndBefore(&word) || BeginsBelowFailed(word));  // next FOR s
    }
    if (!StartsLine(word)) return HasErrors() && !isText_ && !GoesOn(word);
    return word.ColumnNo <= first_->ColumnNo || FailsInLineOf(word);
  }

  /// USE shop, SET v = 1, EXPLAIN SELECT; unlike USE INDEX (i)
  bool BeginsBelowFailed(const TSourceToken& word) const {
    const TSourceToken* next = After(&word);
    return next && !StartsLine(*next) && !IsWord(next, u"index") && StartsLine(word) &&
           word.ColumnNo <= first_->ColumnNo && HasFailedAbove(word);
  }

  /// SHOW CREATE PROCEDURE p, XA COMMIT
  bool GoesOn(const TSourceToken& word) const {
    return Before(&word) == first_ && IsWord(first_, u"desc", u"describe", u"explain", u"show", u"xa");
  }

  /// GRANT SELECT, UPDATE ON t
  bool IsPrivilege(const TSourceToken& word) const {
    return !StartsBelowGrant(word) && IsWord(first_, u"audit", u"grant", u"noaudit", u"revoke") &&
           (Before(&word) == first_ || IsOneOf(Before(&word), ','));
  }

  /// What no parse gets through: a misspelt statement, a list of notes, =====
  bool IsForeign(const TSourceToken& word) const {
    if (IsOneOf(&word, '(')) return word.ColumnNo <= first_->ColumnNo && After(&word) && FailsForWantOfEnd(word);
    if (FollowsEmptyLine(word) || hasOptions_ || BelongsToHead(word) || DemandsName(Before(&word))) return false;
    const bool isWord = word.TokenKind >= tkString && word.TokenKind <= tkAtVariable;
    if (!isWord && !IsOneOf(&word, ')', ',')) {  // =====, 2024-01-05 10:22 ERROR
      return word.ColumnNo <= first_->ColumnNo && !IsOperator(word) && (FailsInLineOf(word) || FailsForWantOfEnd(word));
    }
    if (StartsStatement(word)) return IsOneOf(&word, TC_WITH) && FailsAt(After(&word));
    if (BeginsClause(word) || BeginsStatement(word)) return false;  // the words around have told: UNION SELECT
    const bool isVerb = word.TokenKind == tkKeyword && TLzSqlCmds::BeginsSql(&word, word.DbVendor());
    return (isVerb || IsName(&word)) && FailsForWantOfEnd(word);
  }

  const bool needsNoEnds_;               // but behind a "(" that nothing closes
  const TSourceToken* first_ = nullptr;  // of the statement
  const TSourceToken* head_ = nullptr;   // of the block that is to come
  bool isText_ = false;                  // begins with no SQL
  bool isForClient_ = false;             // holds a line for a client program
  bool hasOptions_ = false;              // of which nobody knows them all, or other statements
};

}  // namespace

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement, StatementStarts& starts, bool needsNoEnds) {
  return ScriptEnds(statement, starts, needsNoEnds).Run();
}

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement) {
  StatementStarts starts(statement.Vendor());
  return IsRoutine(statement.GetFirstToken()) ? FindEndsOfRoutine(statement, starts)
                                              : ScriptEnds(statement, starts, false).Run();
}

}  // namespace vorantis
