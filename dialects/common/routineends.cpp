#include "dialects/common/routineends.h"

#include "dialects/common/endfinder.h"
#include "dialects/common/neighbours.h"
#include "driver/lzdbcmds.h"
#include "driver/runtime/routinereader.h"

namespace vorantis {
namespace {

/// The word starts a statement wherever it stands. Others that do may as well begin the next line of one: SET, DESC,
/// the RENAME of ALTER TABLE.
bool OnlyStarts(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  return IsWord(&word, u"with", u"select", u"insert", u"update", u"delete", u"merge", u"create", u"call", u"comment",
                u"commit", u"grant", u"revoke", u"rollback") ||
         IsWord(next, u"into", u"table", u"tables") || (next && next->TokenKind == tkAtVariable);  // SET @x
}

/// The CASE is a statement, and no value: CASE x WHEN 1 THEN COMMIT; unlike CASE x WHEN 1 THEN 2 END
bool HoldsStatements(const TSourceToken& caseWord) {
  const TSourceToken* token = After(&caseWord);
  while (token && !token->IsTerminator() && !IsOneOf(token, TC_CASE, TC_END)) token = After(token);
  return token && token->IsTerminator();
}

/// The word goes on with a statement or a head, although it looks like the beginning of one: FOR UPDATE SKIP LOCKED,
/// FETCH FIRST 5 ROWS ONLY, INSERT ALL .. ELSE INTO t, MERGE INTO t USING (..), WHILE a = 1 LOOP, Oracle's SET a = 1,
/// and a CASE that is a value
bool IsClause(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  if (IsOneOf(&word, TC_FETCH, TC_FOR)) return IsWord(next, u"first", u"next", u"read", u"share", u"update");
  if (IsOneOf(&word, TC_ELSE)) return IsWord(next, u"ignore", u"into");
  if (IsOneOf(&word, TC_CASE)) return !HoldsStatements(word);
  if (IsOneOf(&word, TC_SET)) return !TLzSqlCmds::FindRow(&word, word.DbVendor());
  return IsOneOf(&word, TC_LOOP) || IsWord(&word, u"using");
}

/// The word may begin a statement of a routine, or a branch or the end of a block: COMMIT, END, r.x := 1, and in a line
/// of its own p(1); but not the IF of END IF.
bool StartsInRoutine(const TSourceToken& word) {
  if (IsClause(word) || (IsOneOf(Before(&word), TC_END) && !IsOneOf(&word, TC_END))) return false;
  return IsOneOf(&word, TC_END, TC_ELSE) || TLzSqlCmds::BeginsSql(&word, word.DbVendor()) ||
         (IsName(&word) && IsOneOf(BehindName(&word), TC_ASSIGN)) ||
         (StartsLine(word) && IsName(&word) && IsOneOf(After(&word), '(', '.', ';'));
}

/// Between the ";" of a routine. Behind a statement that has failed the next line may begin another.
class RoutineEnds final : public EndFinder {
 public:
  using EndFinder::EndFinder;

 private:
  void Pass(const TSourceToken& token) override {
    const bool startsPart = reader_.HasEnded();
    reader_.Pass(token);
    hasFailed_ = reader_.IsInBody() && !startsPart && (hasFailed_ || FailsAt(&token));
    // Whatever follows these words in MySQL, no error tells that a ";" is missing.
    const bool takesAll = startsPart && IsOneOf(&token, TC_CALL, TC_SET) && token.DbVendor() == DbVMysql;
    isUnread_ = !token.IsTerminator() && (isUnread_ || FailsAt(&token) || takesAll);
  }
  void Begin(const TSourceToken&) override { reader_.End(); }

  bool LacksEndBefore(const TSourceToken& word, bool starts) const override {
    const bool isAtDo = IsOneOf(&word, TC_DO) || IsOneOf(Before(&word), TC_DO);  // CREATE EVENT e DO
    if (reader_.HasEnded() || isAtDo) return false;
    if (StartsLine(word) && OpensPart(word)) return true;
    if (!StartsInRoutine(word) || GoesOnWithDeclaration(word)) return false;
    if (IsOneOf(&word, TC_ELSE, TC_END)) return !reader_.IsInCase() && !IsWord(reader_.First(), u"until");
    if (IsOperand(word) || IsInHead(word)) return false;
    if ((StartsLine(word) || (starts && OnlyStarts(word))) && !IsOption(word)) return BeginsAnother(word, starts);
    return WantsEndBefore(&word);
  }

  /// Whether the word, which may begin a statement, does so tells what has been read above it.
  bool BeginsAnother(const TSourceToken& word, bool starts) const {
    if (FailsForWantOfEnd(word)) return true;
    if (!reader_.IsInBody()) return starts && FollowsEmptyLine(word) && (isUnread_ || FailsAt(&word));
    if (starts) return isUnread_ || FailsInLineOf(word);
    return (hasFailed_ || FailsInLineOf(word)) && !TLzSqlCmds::FindRow(&word, word.DbVendor());
  }

  /// The word belongs to the cursor or the handler that is being declared: DECLARE EXIT HANDLER FOR NOT FOUND BEGIN. So
  /// does whatever stands further in.
  bool GoesOnWithDeclaration(const TSourceToken& word) const {
    const TSourceToken& first = *reader_.First();
    return IsWord(first.NextSolidToken(2), u"cursor", u"handler") &&
           (IsOneOf(&word, TC_BEGIN, TC_FOR) || word.ColumnNo > first.ColumnNo);
  }

  /// A line that begins so goes on with nothing: FUNCTION f, IF, LOOP, ELSIF, UNTIL x > 3, and whatever follows END.
  bool OpensPart(const TSourceToken& word) const {
    if (IsWord(&word, u"cursor") || BeginsMember(word)) {
      return IsName(After(&word)) && !IsOneOf(reader_.First(), TC_CREATE, TC_DROP);
    }
    if (!reader_.IsInBody()) return BelowDeclaration(word);
    if (IsOneOf(reader_.First(), TC_END)) {
      return !word.IsTerminator() && (FailsAt(&word) || !IsOneOf(After(&word), ';'));
    }
    if (IsOneOf(&word, TC_BEGIN, TC_IF, TC_LOOP, TC_WHILE)) {  // unlike the value IF(a, b, c)
      return !IsOperand(word) && !IsOneOf(reader_.First(), TC_FOR, TC_WHILE) && !GoesOnWithDeclaration(word);
    }
    if (IsOneOf(&word, TC_CASE)) return HoldsStatements(word);
    if (IsOneOf(&word, TC_WHEN)) return !reader_.IsInCase() && word.ColumnNo < reader_.First()->ColumnNo;
    return IsWord(&word, u"elseif", u"elsif", u"exception") || (IsWord(&word, u"until") && !IsOperand(word));
  }

  /// The next declaration begins, or the body: x number, and below it y date or BEGIN
  bool BelowDeclaration(const TSourceToken& word) const {
    const TSourceToken* first = reader_.First();
    if (IsOneOf(first, TC_CREATE) || word.ColumnNo > first->ColumnNo) return false;
    return IsOneOf(&word, TC_BEGIN) || (IsName(&word) && (FailsAt(&word) || FailsAt(After(&word))));
  }

  /// The word belongs to the head of what is being read: FORALL i IN 1..3 DELETE, CREATE TRIGGER r BEFORE UPDATE ON t,
  /// CREATE DEFINER = u FUNCTION f, CREATE PROCEDURE p (a int BEGIN, FUNCTION f RETURN number
  bool IsInHead(const TSourceToken& word) const {
    if (IsOneOf(&word, TC_BEGIN, TC_DECLARE, TC_FUNCTION)) return IsOneOf(reader_.First(), TC_CREATE);
    if (IsWord(reader_.First(), u"forall")) return true;
    if (IsOneOf(&word, TC_RETURN)) return IsWord(reader_.First(), u"function");
    return IsOneOf(&word, TC_DELETE, TC_INSERT, TC_UPDATE) && !reader_.IsInBody() && !FollowsEmptyLine(word);
  }

  RoutineReader reader_;
  bool hasFailed_ = false;  // the simple statement that is being read
  bool isUnread_ = false;   // what stands before the next ";", since the parse has failed
};

}  // namespace

std::vector<int> FindEndsOfRoutine(const TCustomSqlStatement& routine, StatementStarts& starts) {
  return RoutineEnds(routine, starts).Run();
}

}  // namespace vorantis
