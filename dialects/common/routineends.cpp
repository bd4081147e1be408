#include "dialects/common/routineends.h"

#include "dialects/common/endfinder.h"
#include "dialects/common/neighbours.h"
#include "driver/lzdbcmds.h"
#include "driver/output/members.h"
#include "driver/output/routinereader.h"

namespace vorantis {
namespace {

/// x := 1, r.x := 1
bool IsAssigned(const TSourceToken& word) { return IsName(&word) && IsOneOf(BehindName(&word), TC_ASSIGN); }

/// COMMIT, END, x := 1, and in a line of its own p(1); but not the IF of END IF.
bool StartsInRoutine(const TSourceToken& word) {
  if (IsOneOf(&word, TC_DO, TC_LOOP)) return false;
  if (IsOneOf(&word, TC_VALUES) && IsOneOf(Before(&word), ')')) return false;  // INSERT INTO t (a)
  if (IsOneOf(&word, '(', TC_VALUES)) return IsQueryInLine(word);
  if (IsOneOf(Before(&word), TC_END) && !IsOneOf(&word, TC_END) && !OnlyStarts(word)) return false;
  // FETCH FIRST 5 ROWS ONLY, FOR UPDATE OF a
  if (IsOneOf(&word, TC_FETCH, TC_FOR) && IsWord(After(&word), u"first", u"next", u"read", u"update")) return false;
  return IsOneOf(&word, TC_END, TC_ELSE) || TLzSqlCmds::BeginsSql(&word, word.DbVendor()) || IsAssigned(word) ||
         (StartsLine(word) && IsName(&word) && IsOneOf(After(&word), '(', '.', ';'));
}

/// CASE x WHEN 1 THEN COMMIT; unlike CASE x WHEN 1 THEN 2 END
bool HoldsStatements(const TSourceToken& caseWord) {
  const TSourceToken* token = After(&caseWord);
  while (token && !token->IsTerminator() && !IsOneOf(token, TC_CASE, TC_END)) token = After(token);
  return token && token->IsTerminator();
}

/// Between the ";" of a routine. Behind a statement that has failed the next line may begin another.
class RoutineEnds final : public EndFinder {
 public:
  using EndFinder::EndFinder;

 private:
  void Pass(const TSourceToken& token) override {
    const bool startsPart = reader_.HasEnded();
    reader_.Pass(token);
    hasFailed_ = reader_.IsInBody() && (startsPart ? IsMistypedVerb(token) : hasFailed_ || FailsAt(&token));
    // Whatever follows these words in MySQL, no error tells that a ";" is missing.
    const bool takesAll = startsPart && IsOneOf(&token, TC_CALL, TC_SET) && token.DbVendor() == DbVMysql;
    isUnread_ = !token.IsTerminator() && (isUnread_ || FailsAt(&token) || takesAll);
  }
  void Begin(const TSourceToken&) override { reader_.End(); }

  bool LacksEndBefore(const TSourceToken& word, bool starts) const override {
    if (reader_.HasEnded() || IsOneOf(Before(&word), TC_DO)) return false;  // CREATE EVENT e DO
    if (!HasErrors() && IsOneOf(Before(&word), TC_END)) return false;       // END, a line break, WHILE w;
    if (IsOneOf(Before(&word), TC_THEN) && IsOneOf(&word, TC_DELETE, TC_INSERT, TC_UPDATE)) return false;  // of MERGE
    if (OpensPart(word)) return true;
    if (!StartsInRoutine(word) || GoesOnWithDeclaration(word)) return false;
    if (reader_.IsInCase() && IsOneOf(&word, TC_ELSE, TC_END)) return false;
    if (IsOneOf(&word, TC_END) && !IsOneOf(After(&word), TC_REPEAT)) return true;  // unlike UNTIL a END REPEAT
    if (IsOperand(word) || IsInHead(word)) return false;
    if ((StartsLine(word) && !IsOption(word)) || StartsAnywhere(word, starts)) return BeginsAnother(word, starts);
    return WantsEndBefore(&word) && !IsWord(reader_.First(), u"declare");  // CONTINUE HANDLER
  }

  /// Whether the word, which may begin a statement, does so tells what has been read above it.
  bool BeginsAnother(const TSourceToken& word, bool starts) const {
    if (FailsForWantOfEnd(word) || AlwaysStarts(word)) return true;
    if (IsWord(reader_.First(), u"cursor") && IsOneOf(&word, TC_BEGIN)) return true;    // no alias of its table
    if (IsOneOf(&word, TC_ELSE)) return word.ColumnNo < reader_.First()->ColumnNo;      // or it is that of a CASE
    if (IsOpen() && starts && word.ColumnNo <= reader_.First()->ColumnNo) return true;  // WHERE a IN (
    if (!hasFailed_ && !FailsInLineOf(word)) {
      return starts && (reader_.IsInBody() || IsApart(word)) && (isUnread_ || IsUnread(word));
    }
    if (!reader_.IsInBody()) {  // x number(5, CREATE PROCEDURE p (a int
      return starts && IsApart(word) && FailsAt(&word);
    }
    if (!starts && word.ColumnNo > reader_.First()->ColumnNo) return false;  // the vaules (1) of INSERT
    return starts || !(IsOneOf(&word, TC_SET) || TLzSqlCmds::FindRow(&word, word.DbVendor()));
  }

  /// DECLARE EXIT HANDLER FOR NOT FOUND BEGIN, and whatever stands further in
  bool GoesOnWithDeclaration(const TSourceToken& word) const {
    const TSourceToken& first = *reader_.First();
    return IsWord(first.NextSolidToken(2), u"cursor", u"handler") &&
           (IsOneOf(&word, TC_BEGIN, TC_FOR) || word.ColumnNo > first.ColumnNo);
  }

  /// In the middle of a line as well: END WHILE DELETE FROM t, but not GRANT SELECT, UPDATE ON t, and ON COMMIT
  bool StartsAnywhere(const TSourceToken& word, bool starts) const {
    const TSourceToken* before = Before(&word);
    if (IsOneOf(before, '(', ',') || before == reader_.First()) return false;
    return (starts && OnlyStarts(word) && !IsOption(word)) || AlwaysStarts(word);
  }

  /// A line that begins so goes on with nothing: EXCEPTION WHEN, ELSIF, LOOP, UNTIL x > 3, FUNCTION f, whatever follows
  /// END, and WHEN x > 3 THEN unless it belongs to a MERGE or to a value.
  bool OpensPart(const TSourceToken& word) const {
    if (!StartsLine(word)) return false;
    if (IsWord(&word, u"cursor") || BeginsMember(word)) {
      return IsName(After(&word)) && !IsOneOf(reader_.First(), TC_CREATE, TC_DROP);
    }
    if (!reader_.IsInBody()) return BelowDeclaration(word);
    if (IsOneOf(reader_.First(), TC_END)) {  // null, unlike the name of what ends
      return !word.IsTerminator() && (FailsAt(&word) || !IsOneOf(After(&word), ';'));
    }
    if (IsOneOf(&word, TC_WHEN)) return OpensHandler(word);
    if (IsOneOf(&word, TC_LOOP)) return !IsOneOf(reader_.First(), TC_FOR, TC_WHILE);
    if (IsWord(&word, u"elseif", u"elsif")) return true;
    if (IsWord(&word, u"until")) return !IsOperand(word);
    return IsWord(&word, u"exception") && IsWord(After(&word), u"when");
  }

  bool OpensHandler(const TSourceToken& when) const {
    const TSourceToken* first = reader_.First();
    const bool isMisspelt = Before(&when) == first && first->ColumnNo <= when.ColumnNo &&
                            !TLzSqlCmds::BeginsSql(first, first->DbVendor());  // EXCEPTON, unlike null above it
    return (!IsOpen() || FailsInLineOf(when)) && !reader_.IsInCase() && !isMisspelt &&
           !IsOneOf(first, TC_CASE, TC_INSERT, TC_MERGE) && !IsWord(After(&when), u"matched", u"not");
  }

  /// x number, and below it y date; unlike BGEIN, and below it OPEN c
  bool BelowDeclaration(const TSourceToken& word) const {
    const TSourceToken* first = reader_.First();
    const bool isBelow = word.ColumnNo == first->ColumnNo && !IsOneOf(first, TC_CREATE) && Before(&word) != first;
    return isBelow && IsName(&word) && (FailsAt(&word) || FailsAt(After(&word)));
  }

  /// CREATE TRIGGER r BEFORE UPDATE ON t, CREATE DEFINER = u FUNCTION f, CREATE PROCEDURE p (a int BEGIN, FUNCTION f
  /// RETURN number, ALTER TABLE t ADD a int, RENAME TO u, INSERT INTO t WITH c AS (..) SELECT
  bool IsInHead(const TSourceToken& word) const {
    if (IsOneOf(&word, TC_BEGIN, TC_DECLARE, TC_FUNCTION)) return IsOneOf(reader_.First(), TC_CREATE);
    if (IsOneOf(&word, TC_RETURN)) return IsWord(reader_.First(), u"function");
    if (IsOneOf(&word, '(', TC_VALUES)) return IsOneOf(reader_.First(), TC_INSERT, TC_MERGE, TC_WITH);
    if (IsOneOf(&word, TC_WITH)) return IsOneOf(reader_.First(), TC_INSERT) && !IsApart(word);
    if (IsOneOf(reader_.First(), TC_ALTER)) return IsOneOf(Before(&word), ',') && !OnlyStarts(word);
    if (IsWord(reader_.First(), u"forall"))
      return IsOneOf(&word, TC_DELETE, TC_EXECUTE, TC_INSERT, TC_MERGE, TC_UPDATE);
    return IsOneOf(&word, TC_DELETE, TC_INSERT, TC_UPDATE) && IsWord(After(&word), u"of", u"on", u"or") &&
           !reader_.IsInBody();
  }

  /// x := 1, <<label>>, BEGIN, FOR i IN, CASE with statements, IF x > 3 unlike IF(a, b, c) and TABLE IF EXISTS t
  bool AlwaysStarts(const TSourceToken& word) const {
    if (!reader_.IsInBody()) return false;
    if (IsAssigned(word)) return true;
    if (IsOneOf(&word, TC_FOR)) return IsWord(word.NextSolidToken(2), u"in");
    if (IsOneOf(&word, TC_CASE)) return word.ColumnNo <= reader_.First()->ColumnNo && HoldsStatements(word);
    return IsOneOf(&word, TC_BEGIN, TC_DOUBLE_LESS, TC_IF, TC_WHILE) && !IsOneOf(After(&word), '(', TC_NOT) &&
           !IsWord(After(&word), u"exists");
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
