#include "dialects/common/missingends.h"

#include "dialects/common/endfinder.h"
#include "dialects/common/neighbours.h"
#include "driver/lzdbcmds.h"

namespace vorantis {
namespace {

/// Statements that end with ";" themselves stand inside.
bool IsRoutine(const TCustomSqlStatement& statement) {
  const TSourceToken* first = statement.GetFirstToken();
  if (!IsOneOf(first, TC_CREATE, TC_ALTER)) {
    return IsOneOf(first, TC_BEGIN, TC_DECLARE, TC_DOUBLE_LESS, TC_FOR, TC_FUNCTION, TC_IF, TC_PACKAGE, TC_PROCEDURE,
                   TC_WHILE);
  }
  for (const TSourceToken& word : statement.SourceTokens) {
    if (IsWord(&word, u"function", u"package", u"procedure", u"trigger", u"type")) return true;
    if (word.IsTerminator() || IsOneOf(&word, '(', TC_AS, TC_TABLE, TC_VIEW)) break;
  }
  return false;
}

bool CreatesView(const TSourceToken& create) {
  const TSourceToken* word = After(&create);
  while (word && !StartsLine(*word) && !IsOneOf(word, '(', TC_ALTER, TC_AS, TC_CREATE, TC_TABLE, TC_VIEW)) {
    word = After(word);
  }
  return IsOneOf(word, TC_VIEW);
}

bool BeginsStatement(const TSourceToken& word) {
  return IsOneOf(&word, TC_CREATE) || TLzSqlCmds::FindRow(&word, word.DbVendor()) ||
         (IsOneOf(&word, TC_WITH) && IsCommonTableExpression(word));
}

/// Other words that start statements may as well begin the next line of one: SET, DESC, the RENAME of ALTER TABLE.
bool OnlyStarts(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  return IsWord(&word, u"with", u"select", u"insert", u"update", u"delete", u"merge", u"create", u"call", u"comment",
                u"commit", u"grant", u"revoke", u"rollback", u"truncate") ||
         IsOneOf(next, TC_INTO, TC_TABLE) || (IsOneOf(&word, TC_SET) && next && next->TokenKind == tkAtVariable);
}

/// Behind a name or a call, if one stands there in the line.
const TSourceToken* BehindOperand(const TSourceToken* token) {
  while (IsName(token) && IsOneOf(After(token), '.')) token = token->NextSolidToken(2);
  if (IsName(token)) token = After(token);
  int depth = 0;
  while (token && !StartsLine(*token) && (depth || IsOneOf(token, '('))) {
    depth += IsOneOf(token, '(') - IsOneOf(token, ')');
    token = After(token);
  }
  return token;
}

/// adn b = 1, jion u ON .., odrer BY a, vlaues (1): a misspelt clause, unlike slect a FROM t and a note in prose.
bool BeginsClause(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  if (IsOneOf(&word, '(')) return false;
  if (IsWord(&word, u"case", u"fetch", u"for", u"offset", u"window") || IsOneOf(next, '(', TC_BY, TC_JOIN)) return true;
  const TSourceToken* behind = BehindOperand(IsOneOf(next, '.') ? &word : next);  // t.b = 1, without its AND
  if (IsName(behind) && !StartsLine(*behind)) behind = After(behind);
  return IsOneOf(behind, '=', '<', '>', TC_BETWEEN, TC_COMPARISON, TC_JOIN, TC_ON) || IsWord(behind, u"in", u"like");
}

/// SELECT a, comment FROM t. At the start of a line a verb may stand there, too, and goes on with a name: OPEN c
bool IsOperand(const TSourceToken& word) {
  const TSourceToken *before = Before(&word), *next = After(&word);
  if (!IsName(&word) || !DemandsName(before) || IsOneOf(Before(before), TC_END)) return false;
  return !StartsLine(word) || !(IsName(next) || IsOneOf(next, TC_ASSIGN, TC_TABLE));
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
    hasOptions_ =
        IsOneOf(&first, TC_BEGIN, TC_IF, TC_WHILE) || (IsOneOf(&first, TC_ALTER, TC_CREATE) && !CreatesView(first));
  }

  bool LacksEndBefore(const TSourceToken& word, bool starts) const override {
    if (!starts && !StartsLine(word)) return false;
    const bool isApart = IsApart(word);
    if (IsOneOf(Before(&word), '(') && !isApart) return false;
    const bool mayStart = IsOpen() || (IsOneOf(&word, TC_WITH) && !IsOneOf(Before(&word), TC_AS));
    if (!starts && !(mayStart && isApart && BeginsStatement(word))) return IsForeign(word, isApart);
    return needsNoEnds_ ? IsOpen() : IsStatement(word, isApart);
  }

  /// A word that starts statements. Whether it does here tell the lines, and the place where the parse has failed.
  bool IsStatement(const TSourceToken& word, bool isApart) const {
    if (IsPrivilege(word)) return false;
    if (isApart) return BeginsStatement(word) || FailsForWantOfEnd(word);
    if (IsOperand(word)) return false;
    if (!OnlyStarts(word)) return !IsOneOf(&word, TC_FOR) && WantsEndBefore(&word);  // VALUES next FOR s
    if (!StartsLine(word)) return HasErrors() && !isText_ && !GoesOn(word);
    return word.ColumnNo <= first_->ColumnNo || FailsForWantOfEnd(word);
  }

  /// GRANT SELECT ON t
  static bool IsPrivilege(const TSourceToken& word) {
    return IsWord(Before(&word), u"grant", u"revoke") && IsOneOf(After(&word), ',', TC_ON);
  }

  /// GRANT SELECT, EXPLAIN SELECT, AFTER INSERT
  bool GoesOn(const TSourceToken& word) const {
    const TSourceToken* before = Before(&word);
    const bool isVerb = (before == first_ || StartsLine(*before)) && BeginsStatement(*before);
    return isVerb || IsWord(before, u"after", u"before", u"or");
  }

  /// What no parse gets through: a misspelt statement.
  bool IsForeign(const TSourceToken& word, bool isApart) const {
    if (IsOneOf(&word, TC_VALUES)) return isApart && BeginsStatement(word) && WantsEndBefore(&word);  // of DB2
    const bool isList = DemandsName(Before(&word)) || IsOpen();
    if ((!isApart && (isList || hasOptions_)) || BeginsClause(word)) return false;
    if (isText_) return isApart;
    if (BeginsStatement(word)) return false;  // the words around have told: UNION SELECT
    const bool isVerb = word.TokenKind == tkKeyword && TLzSqlCmds::BeginsSql(&word, word.DbVendor());
    const bool isOther = isApart && word.TokenKind != tkKeyword && word.TokenKind != tkString;
    if (!isVerb && !isOther && !IsName(&word)) return false;
    return FailsForWantOfEnd(word) || IsOneOf(After(&word), TC_INTO);
  }

  const bool needsNoEnds_;  // but behind a "(" that nothing closes
  const TSourceToken* first_ = nullptr;
  bool isText_ = false;      // begins with no SQL
  bool hasOptions_ = false;  // of which nobody knows them all, or other statements
};

/// Of a routine: what follows is another statement.
bool EndsPart(const TSourceToken* token) {
  return token && (token->IsTerminator() || IsOneOf(token, TC_BEGIN, TC_DO, TC_ELSE, TC_LOOP, TC_REPEAT, TC_THEN));
}

/// MySQL's SET x = 1 and CALL p() are read to the next ";", whatever stands there.
bool TakesAnything(const TSourceToken& word) { return word.DbVendor() == DbVMysql && IsOneOf(&word, TC_CALL, TC_SET); }

/// COMMIT, END, and in a line of its own x := 1 or p(1); but neither the IF of END IF nor x = REPEAT('a', 3).
bool StartsInRoutine(const TSourceToken& word) {
  if (IsOneOf(&word, '(', TC_DO, TC_LOOP, TC_VALUES) || IsOneOf(Before(&word), '(', TC_END)) return false;
  if (IsOneOf(After(&word), '(') && DemandsName(Before(&word)) && !IsOneOf(Before(Before(&word)), TC_END)) return false;
  if (IsOneOf(&word, TC_FETCH) && IsWord(After(&word), u"first", u"next")) return false;  // 5 ROWS ONLY
  return IsOneOf(&word, TC_END, TC_ELSE) || IsWord(&word, u"elseif", u"elsif", u"exception") ||
         TLzSqlCmds::BeginsSql(&word, word.DbVendor()) ||
         (IsName(&word) && StartsLine(word) && IsOneOf(After(&word), '(', '.', ';', TC_ASSIGN));
}

/// scan: or <<scan>>
bool EndsLabel(const TSourceToken& token) {
  return token.GetText().ends_with(u':') || IsOneOf(&token, TC_DOUBLE_GREATER);
}

/// Between the ";" of a routine. Behind a statement that has failed the next line may begin another.
class RoutineEnds final : public EndFinder {
 public:
  using EndFinder::EndFinder;

 private:
  void Pass(const TSourceToken& token) override {
    const bool startsPart = EndsPart(Before(&token));
    if (startsPart) declares_ = IsOneOf(&token, TC_DECLARE);
    if (token.IsTerminator()) openCases_ = 0;
    isCursor_ = IsWord(&token, u"cursor") || (isCursor_ && !token.IsTerminator());
    isHandler_ = IsWord(&token, u"handler") || (isHandler_ && (IsOneOf(&token, TC_FOR) || !StartsInRoutine(token)));
    if (IsOneOf(&token, TC_CASE)) openCases_ += openCases_ || !startsPart;
    if (IsOneOf(&token, TC_END) && openCases_) --openCases_;
    isInBody_ = (isInBody_ || IsOneOf(Before(&token), TC_BEGIN)) && !IsOneOf(&token, TC_FUNCTION, TC_PROCEDURE);
    hasFailed_ = isInBody_ && !EndsPart(&token) &&
                 ((hasFailed_ && !startsPart) || FailsAt(&token) || (startsPart && TakesAnything(token)));
  }
  void Begin(const TSourceToken& first) override {
    hasFailed_ = false;
    declares_ = IsOneOf(&first, TC_DECLARE);
    openCases_ = 0;
    isCursor_ = isHandler_ = false;
  }

  bool LacksEndBefore(const TSourceToken& word, bool starts) const override {
    if (!hasFailed_ && !HasErrors()) return false;
    if (!StartsInRoutine(word) || EndsPart(Before(&word)) || isHandler_) return false;
    if (IsOneOf(&word, TC_END) && ClosesBlock(word)) return true;
    if (IsOperand(word)) return false;
    if (!StartsLine(word)) return WantsEndBefore(&word);  // unlike that of FOR UPDATE x := 1
    if (FailsForWantOfEnd(word) || OpensControl(word)) return true;
    if (isCursor_ && IsOneOf(&word, TC_BEGIN)) return true;  // no alias of its table
    if (IsOneOf(&word, TC_ELSE, TC_END)) return false;       // of a CASE
    if (!hasFailed_ && !FailsInLineOf(word)) {
      const bool mayEnd = isInBody_ || (IsApart(word) && !IsOneOf(&word, TC_BEGIN));
      return mayEnd && !declares_ && starts && IsUnread(word) && TLzSqlCmds::FindRow(&word, word.DbVendor());
    }
    if (!isInBody_) return IsOneOf(&word, TC_BEGIN) && !IsOneOf(Before(&word), TC_AS, TC_IS);  // x number(5
    return starts || !(IsOneOf(&word, TC_SET) || TLzSqlCmds::FindRow(&word, word.DbVendor()));
  }

  /// Unlike the END of a CASE, that of UNTIL x > 3 END REPEAT, and a name
  bool ClosesBlock(const TSourceToken& end) const {
    const bool isOfBlock = isInBody_ || IsOneOf(After(&end), TC_IF, TC_LOOP, TC_WHILE);
    return isOfBlock && !openCases_ && !IsOneOf(After(&end), TC_REPEAT) && !DemandsName(Before(&end));
  }

  /// BEGIN, and IF x > 3 unlike IF(a, b, c) and TABLE IF EXISTS t; but not what a label or a handler brings
  bool OpensControl(const TSourceToken& word) const {
    return isInBody_ && !declares_ && IsOneOf(&word, TC_BEGIN, TC_IF, TC_WHILE) && !EndsLabel(*Before(&word)) &&
           !IsOneOf(After(&word), '(', TC_NOT) && !IsWord(After(&word), u"exists");
  }

  bool isInBody_ = false;   // and not among the declarations
  bool hasFailed_ = false;  // the simple statement that is being read
  bool declares_ = false;   // it does: a handler has a statement of its own
  bool isCursor_ = false;   // or it declares one
  bool isHandler_ = false;  // the same, and the statement of that is still to come
  int openCases_ = 0;       // in it, as values
};

}  // namespace

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement, StatementStarts& starts) {
  return ScriptEnds(statement, starts, true).Run();
}

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement) {
  StatementStarts starts(statement.Vendor());
  return IsRoutine(statement) ? RoutineEnds(statement, starts).Run() : ScriptEnds(statement, starts, false).Run();
}

}  // namespace vorantis
