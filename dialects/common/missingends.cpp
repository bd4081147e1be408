#include "dialects/common/missingends.h"

#include "dialects/common/endfinder.h"
#include "dialects/common/neighbours.h"
#include "driver/lzdbcmds.h"
#include "driver/output/routinereader.h"

namespace vorantis {
namespace {

/// One stands above the word or its comments: those above a clause tell of no other statement.
bool FollowsEmptyLine(const TSourceToken& word) {
  return SourceBreaksBefore(word) > 1 || SourceBreaksBefore(*(*word.OwnerList)[FirstCommentOf(word)]) > 1;
}

/// Or a part of one
bool IsRoutine(const TSourceToken* first) {
  if (IsOneOf(first, TC_CREATE, TC_ALTER)) return CreatesUnit(*first);
  return IsOneOf(first, TC_BEGIN, TC_DECLARE, TC_DOUBLE_LESS, TC_FOR, TC_FUNCTION, TC_IF, TC_PACKAGE, TC_PROCEDURE,
                 TC_WHILE);
}

bool BeginsStatement(const TSourceToken& word) {
  const bool isReplaced = IsOneOf(&word, TC_CREATE) && IsOneOf(After(&word), TC_OR);  // whatever kind it is of
  return isReplaced || IsOneOf(&word, TC_WITH) || TLzSqlCmds::FindRow(&word, word.DbVendor());
}

/// IN (SELECT .., FINAL TABLE (INSERT .., WAITFOR (RECEIVE .., and a column's name; unlike INSERT INTO t (UPDATE ..
bool MayStandInside(const TSourceToken& word) {
  const TSourceToken* outer = word.NextSolidToken(-2);
  if (IsOneOf(&word, TC_SELECT)) return !StartsLine(word) || !IsName(outer) || IsOneOf(Before(outer), TC_INTO);
  return IsName(&word) || IsOneOf(&word, TC_VALUES, TC_WITH) || IsWord(outer, u"from", u"table", u"waitfor");
}

/// Other words that start statements may as well begin the next line of one: SET, DESC, the RENAME of ALTER TABLE.
bool OnlyStarts(const TSourceToken& word) {
  return IsWord(&word, u"with", u"select", u"insert", u"update", u"delete", u"merge", u"create", u"call", u"comment",
                u"commit", u"grant", u"revoke", u"rollback") ||
         IsWord(After(&word), u"into", u"table", u"tables");
}

/// Behind a or t.a
const TSourceToken* BehindName(const TSourceToken* token) {
  while (IsName(token) && IsOneOf(After(token), '.')) token = token->NextSolidToken(2);
  return IsName(token) ? After(token) : token;
}

/// AT TIME ZONE, odrer BY a, wehre a = 1, jion u x ON, frmo t JOIN, or t.b = 1 without its AND: a clause that is newer
/// or misspelt, unlike slect a FROM t and a note in prose.
bool BeginsClause(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  if (IsOneOf(&word, '(')) return false;
  if (IsWord(&word, u"at", u"case", u"end", u"fetch", u"ignore", u"log", u"offset", u"window")) return true;
  if (IsOneOf(next, '(', TC_BY, TC_JOIN)) return true;
  const TSourceToken* behind = BehindName(IsOneOf(next, '.') ? &word : next);
  if (IsWord(behind, u"in", u"like")) return !IsName(After(behind));  // unlike orders in March
  return IsOneOf(behind, '=', '<', '>', TC_BETWEEN, TC_COMPARISON) || IsOneOf(BehindName(behind), TC_JOIN, TC_ON);
}

/// SELECT a, comment, REPLACE(b). At the start of a line a verb may stand there, too, and goes on with a name: OPEN c
bool IsOperand(const TSourceToken& word) {
  const TSourceToken *before = Before(&word), *next = After(&word);
  if (!(IsName(&word) || IsOneOf(next, '(')) || !DemandsName(before) || IsOneOf(Before(before), TC_END)) return false;
  return !StartsLine(word) || !(IsName(next) || IsOneOf(next, TC_ASSIGN, TC_TABLE));
}

/// ON COMMIT DELETE ROWS, IGNORE DELETE TRIGGERS, WITH GRANT OPTION, UPDATE GLOBAL INDEXES, the DELETE WHERE of MERGE,
/// COMMENT = 'x', GRANT CONNECT THROUGH u, CREATE OR REPLACE TABLE, DROP STORAGE, DROP COLUMN comment CASCADE
bool IsOption(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  return IsOneOf(next, '=') || IsWord(next, u"global", u"indexes", u"partitions", u"rows", u"storage", u"where") ||
         IsWord(After(next), u"through") ||
         (!StartsLine(word) &&
          IsWord(Before(&word), u"column", u"exists", u"ignore", u"on", u"or", u"partition", u"with"));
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
    isText_ = !TLzSqlCmds::BeginsSql(&first, first.DbVendor());
    hasOptions_ = IsOneOf(&first, TC_ALTER, TC_BEGIN, TC_CREATE, TC_IF, TC_SET, TC_WHILE) &&
                  !IsWord(KindOfObject(first), u"view");
  }

  void Pass(const TSourceToken& token) override {
    const bool startsOther = StartsStatement(token) && !IsOneOf(Before(&token), '(');
    const bool startsHead = IsOneOf(&token, TC_CREATE) ? CreatesUnit(token) : IsOneOf(&token, TC_IF, TC_WHILE);
    isInHead_ = startsHead || (isInHead_ && !startsOther && !IsOneOf(&token, TC_BEGIN));
  }

  bool LacksEndBefore(const TSourceToken& word, bool starts) const override {
    if (!starts && !StartsLine(word)) return false;
    if (IsOpen() && IsOneOf(&word, TC_END) && IsWord(After(&word), u"catch", u"try")) return true;
    const bool isApart = IsApart(word);
    if (IsOneOf(Before(&word), '(') && !isApart && (!starts || MayStandInside(word))) return false;
    if (!starts && !((IsOpen() || isText_) && isApart && BeginsStatement(word))) return IsForeign(word);
    return needsNoEnds_ ? IsOpen() && !BeginsBlock(word) : IsStatement(word, isApart);
  }

  /// IF EXISTS (SELECT a BEGIN, CREATE PROCEDURE p @a char(3 BEGIN, unlike BEGIN TRY
  bool BeginsBlock(const TSourceToken& word) const {
    return isInHead_ && IsOneOf(&word, TC_BEGIN) && !IsWord(After(&word), u"tran", u"transaction", u"try");
  }

  /// A word that starts statements. Whether it does here tell the lines, and the place where the parse has failed.
  bool IsStatement(const TSourceToken& word, bool isApart) const {
    if (isApart) return BeginsStatement(word) || FailsForWantOfEnd(word);
    if (IsPrivilege(word) || IsOption(word) || IsOperand(word)) return false;
    // Unlike that of ALTER TABLE
    const bool isDefinition = IsOneOf(&word, TC_ALTER, TC_DROP) && !IsOneOf(first_, TC_ALTER);
    if (!isDefinition && !OnlyStarts(word)) return !IsOneOf(&word, TC_FOR) && WantsEndBefore(&word);  // next FOR s
    if (!StartsLine(word)) return HasErrors() && !isText_ && !GoesOn(word);
    return word.ColumnNo <= first_->ColumnNo || FailsForWantOfEnd(word);
  }

  /// SHOW CREATE PROCEDURE p, XA COMMIT
  bool GoesOn(const TSourceToken& word) const {
    return Before(&word) == first_ && IsWord(first_, u"desc", u"describe", u"explain", u"show", u"xa");
  }

  /// GRANT SELECT, UPDATE ON t
  bool IsPrivilege(const TSourceToken& word) const {
    return IsWord(first_, u"audit", u"grant", u"noaudit", u"revoke") &&
           (Before(&word) == first_ || IsOneOf(Before(&word), ','));
  }

  /// What no parse gets through: a misspelt statement.
  bool IsForeign(const TSourceToken& word) const {
    const bool isApart = FollowsEmptyLine(word);
    if (IsOneOf(&word, TC_VALUES)) return isApart && !IsOneOf(first_, TC_INSERT);  // of DB2
    if ((!isApart && (hasOptions_ || DemandsName(Before(&word)))) || BeginsClause(word)) return false;
    if (BeginsStatement(word)) return false;  // the words around have told: UNION SELECT
    const bool isVerb = word.TokenKind == tkKeyword && TLzSqlCmds::BeginsSql(&word, word.DbVendor());
    return (isApart || isVerb || IsName(&word)) && FailsForWantOfEnd(word);
  }

  const bool needsNoEnds_;  // but behind a "(" that nothing closes
  const TSourceToken* first_ = nullptr;
  bool isInHead_ = false;    // of a block
  bool isText_ = false;      // begins with no SQL
  bool hasOptions_ = false;  // of which nobody knows them all, or other statements
};

/// x := 1, r.x := 1
bool IsAssigned(const TSourceToken& word) { return IsOneOf(BehindName(&word), TC_ASSIGN); }

/// COMMIT, END, x := 1, and in a line of its own p(1); but not the IF of END IF.
bool StartsInRoutine(const TSourceToken& word) {
  if (IsOneOf(&word, '(', TC_DO, TC_LOOP, TC_VALUES)) return false;
  const bool isBehindEnd = IsOneOf(Before(&word), TC_END) && (!StartsLine(word) || IsOneOf(After(&word), ';'));
  if (isBehindEnd && !OnlyStarts(word) && !IsOneOf(&word, TC_ALTER, TC_DROP, TC_END)) return false;
  // FETCH FIRST 5 ROWS ONLY, FOR UPDATE OF a
  if (IsOneOf(&word, TC_FETCH, TC_FOR) && IsWord(After(&word), u"first", u"next", u"read", u"update")) return false;
  return IsOneOf(&word, TC_END, TC_ELSE) || IsWord(&word, u"elseif", u"elsif", u"exception") ||
         TLzSqlCmds::BeginsSql(&word, word.DbVendor()) ||
         (IsName(&word) && (StartsLine(word) ? IsOneOf(After(&word), '(', '.', ';', TC_ASSIGN) : IsAssigned(word)));
}

/// Between the ";" of a routine. Behind a statement that has failed the next line may begin another.
class RoutineEnds final : public EndFinder {
 public:
  using EndFinder::EndFinder;

 private:
  void Pass(const TSourceToken& token) override {
    const bool startsPart = reader_.HasEnded();
    reader_.Pass(token);
    // MySQL's SET x = 1 and CALL p() are read to the next ";", whatever stands there.
    const bool takesAnything = token.DbVendor() == DbVMysql && IsOneOf(&token, TC_CALL, TC_SET);
    hasFailed_ = reader_.IsInBody() && (startsPart ? takesAnything : hasFailed_ || FailsAt(&token));
    isUnread_ = !token.IsTerminator() && (isUnread_ || hasFailed_ || FailsAt(&token));
  }
  void Begin(const TSourceToken&) override {
    reader_.End();
    hasFailed_ = false;
  }

  bool LacksEndBefore(const TSourceToken& word, bool starts) const override {
    if (reader_.HasEnded()) return false;
    if (!HasErrors() && IsOneOf(Before(&word), TC_END)) return false;  // END, a line break, WHILE w;
    if (IsOneOf(Before(&word), TC_THEN) && IsOneOf(&word, TC_DELETE, TC_INSERT, TC_UPDATE)) return false;  // of MERGE
    if (OpensPart(word)) return true;
    if (!StartsInRoutine(word) || GoesOnWithDeclaration(word)) return false;
    if (reader_.IsInCase() && IsOneOf(&word, TC_ELSE, TC_END)) return false;
    if (IsOneOf(&word, TC_END) && ClosesBlock(word)) return true;
    if (IsOperand(word) || IsInHead(word)) return false;
    if (!StartsLine(word) && !StartsAnywhere(word, starts)) {
      return WantsEndBefore(&word) && !IsWord(reader_.First(), u"declare");  // CONTINUE HANDLER
    }
    if (FailsForWantOfEnd(word) || AlwaysStarts(word)) return true;
    if (IsWord(reader_.First(), u"cursor") && IsOneOf(&word, TC_BEGIN)) return true;  // no alias of its table
    if (IsOneOf(&word, TC_ELSE, TC_END)) return false;                                // of a CASE
    if (!hasFailed_ && !FailsInLineOf(word)) {
      return starts && (reader_.IsInBody() || IsApart(word)) && !IsWord(reader_.First(), u"declare") &&
             (isUnread_ || IsUnread(word));
    }
    if (!reader_.IsInBody()) return IsOneOf(&word, TC_BEGIN);                // x number(5
    if (!starts && word.ColumnNo > reader_.First()->ColumnNo) return false;  // the vaules (1) of INSERT
    return starts || !(IsOneOf(&word, TC_SET) || TLzSqlCmds::FindRow(&word, word.DbVendor()));
  }

  /// DECLARE EXIT HANDLER FOR NOT FOUND BEGIN, and whatever stands further in
  bool GoesOnWithDeclaration(const TSourceToken& word) const {
    const TSourceToken& first = *reader_.First();
    return IsWord(&first, u"declare") && IsWord(first.NextSolidToken(2), u"cursor", u"handler") && StartsLine(word) &&
           (IsOneOf(&word, TC_BEGIN, TC_FOR) || word.ColumnNo > first.ColumnNo);
  }

  /// In the middle of a line as well: END WHILE DELETE FROM t, but not GRANT SELECT, UPDATE ON t, and ON COMMIT
  bool StartsAnywhere(const TSourceToken& word, bool starts) const {
    const TSourceToken* before = Before(&word);
    if (IsOneOf(before, '(', ',') || (before == reader_.First() && !IsOneOf(before, TC_END))) return false;
    return (starts && OnlyStarts(word) && !IsOption(word)) || IsOneOf(&word, TC_BEGIN) || AlwaysStarts(word);
  }

  /// A line that begins so goes on with nothing: EXCEPTION WHEN, UNTIL x > 3, FUNCTION f, whatever follows END, and
  /// WHEN x > 3 THEN unless it belongs to a MERGE or to a value.
  bool OpensPart(const TSourceToken& word) const {
    if (!StartsLine(word)) return false;
    if (IsWord(&word, u"cursor", u"function", u"procedure")) {
      return IsName(After(&word)) && !IsOneOf(reader_.First(), TC_CREATE, TC_DROP);
    }
    if (!reader_.IsInBody()) return false;
    if (IsOneOf(reader_.First(), TC_END)) return !word.IsTerminator() && After(&word) && !After(&word)->IsTerminator();
    if (IsOneOf(&word, TC_WHEN)) {
      const TSourceToken* first = reader_.First();
      const bool isMisspelt = Before(&word) == first && !TLzSqlCmds::BeginsSql(first, first->DbVendor());  // EXCEPTON
      return FailsInLineOf(word) && !reader_.IsInCase() && !isMisspelt && !IsOneOf(first, TC_CASE, TC_MERGE) &&
             !IsWord(After(&word), u"matched", u"not");
    }
    if (IsWord(&word, u"until")) return !IsOperand(word);
    return IsWord(&word, u"exception") && IsWord(After(&word), u"when");
  }

  /// CREATE TRIGGER r BEFORE UPDATE ON t, CREATE PROCEDURE p (a int BEGIN, FUNCTION f RETURN number
  bool IsInHead(const TSourceToken& word) const {
    if (IsOneOf(&word, TC_BEGIN, TC_DECLARE)) return IsOneOf(reader_.First(), TC_CREATE, TC_FUNCTION, TC_PROCEDURE);
    if (IsOneOf(&word, TC_RETURN)) return IsWord(reader_.First(), u"function");
    return IsOneOf(&word, TC_DELETE, TC_INSERT, TC_UPDATE) && IsWord(After(&word), u"of", u"on", u"or") &&
           !reader_.IsInBody();
  }

  /// Unlike that of UNTIL x > 3 END REPEAT
  bool ClosesBlock(const TSourceToken& end) const { return reader_.IsInBody() && !IsOneOf(After(&end), TC_REPEAT); }

  /// x := 1, <<label>>, BEGIN, FOR i IN, and IF x > 3 unlike IF(a, b, c) and TABLE IF EXISTS t
  bool AlwaysStarts(const TSourceToken& word) const {
    if (!reader_.IsInBody()) return false;
    if (IsName(&word) && IsAssigned(word)) return true;
    if (IsOneOf(&word, TC_FOR)) return IsWord(word.NextSolidToken(2), u"in");
    return IsOneOf(&word, TC_BEGIN, TC_DOUBLE_LESS, TC_IF, TC_WHILE) && !IsOneOf(After(&word), '(', TC_NOT) &&
           !IsWord(After(&word), u"exists");
  }

  RoutineReader reader_;
  bool hasFailed_ = false;  // the simple statement that is being read
  bool isUnread_ = false;   // what stands before the next ";", since the parse has failed
};

}  // namespace

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement, StatementStarts& starts) {
  return ScriptEnds(statement, starts, true).Run();
}

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement) {
  StatementStarts starts(statement.Vendor());
  return IsRoutine(statement.GetFirstToken()) ? RoutineEnds(statement, starts).Run()
                                              : ScriptEnds(statement, starts, false).Run();
}

}  // namespace vorantis
