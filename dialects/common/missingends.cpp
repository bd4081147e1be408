#include "dialects/common/missingends.h"

#include <algorithm>
#include <utility>

#include "core/layout.h"
#include "dialects/common/neighbours.h"
#include "driver/lzdbcmds.h"

namespace vorantis {
namespace {

/// Statements that end with ";" themselves stand inside.
bool IsRoutine(const TCustomSqlStatement& statement) {
  const TSourceToken* word = statement.GetFirstToken();
  if (!IsOneOf(word, TC_CREATE, TC_ALTER)) {
    return !statement.IsMssqlTree() && IsOneOf(word, TC_BEGIN, TC_DECLARE, TC_DOUBLE_LESS, TC_FOR, TC_FUNCTION, TC_IF,
                                               TC_PACKAGE, TC_PROCEDURE, TC_WHILE);
  }
  for (const TSourceToken& token : statement.SourceTokens) {
    if (IsOneOf(&token, '(', TC_AS, TC_TABLE, TC_VIEW)) return false;
    if (IsWord(&token, u"function", u"package", u"proc", u"procedure", u"trigger", u"type")) return true;
  }
  return false;
}

/// COMMIT, END, and in a line of its own x := 1 or p(1); but not the IF of END IF.
bool StartsInRoutine(const TSourceToken& word) {
  if (IsOneOf(&word, TC_VALUES) || IsOneOf(Before(&word), TC_END)) return false;
  if (IsOneOf(&word, TC_FETCH) && IsWord(After(&word), u"first", u"next")) return false;  // 5 ROWS ONLY
  return IsOneOf(&word, TC_END, TC_ELSE) || IsWord(&word, u"elseif", u"elsif", u"exception") ||
         TLzSqlCmds::BeginsSql(&word, word.DbVendor()) ||
         (IsName(&word) && StartsLine(word) && IsOneOf(After(&word), '(', '.', ';', TC_ASSIGN));
}

/// An empty line stands before the word, or before the comments above it.
bool IsApart(const TSourceToken& word) { return SourceBreaksBefore(*(*word.OwnerList)[FirstCommentOf(word)]) > 1; }

bool BeginsStatement(const TSourceToken& word) {
  return TLzSqlCmds::FindRow(&word, word.DbVendor()) || (IsOneOf(&word, TC_WITH) && IsCommonTableExpression(word));
}

/// Other words that start statements may as well begin the next line of one: SET, DESC, the RENAME of ALTER TABLE.
bool OnlyStarts(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  return IsOneOf(&word, TC_WITH, TC_SELECT, TC_INSERT, TC_UPDATE, TC_DELETE, TC_MERGE, TC_CREATE, TC_CALL, TC_COMMENT,
                 TC_COMMIT, TC_GRANT, TC_ROLLBACK) ||
         IsOneOf(next, TC_INTO, TC_TABLE) || (IsOneOf(&word, TC_SET) && next && next->TokenKind == tkAtVariable);
}

/// Behind a name or a call, if one stands there.
const TSourceToken* BehindOperand(const TSourceToken* token) {
  while (IsName(token) && IsOneOf(After(token), '.')) token = token->NextSolidToken(2);
  if (IsName(token)) token = After(token);
  int depth = 0;
  while (token && (depth || IsOneOf(token, '('))) {
    depth += IsOneOf(token, '(') - IsOneOf(token, ')');
    token = After(token);
  }
  return token;
}

/// adn b = 1, jion u ON .., odrer BY a, vlaues (1): a misspelt clause, unlike slect a FROM t and a note in prose.
bool BeginsClause(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  if (IsWord(&word, u"case", u"fetch", u"for", u"offset", u"window") || IsOneOf(next, '(', TC_BY, TC_JOIN)) return true;
  const TSourceToken* behind = BehindOperand(next);
  if (IsName(behind) && !StartsLine(*behind)) behind = After(behind);
  return IsOneOf(behind, '=', TC_BETWEEN, TC_COMPARISON, TC_JOIN, TC_ON) || IsWord(behind, u"in", u"like");
}

class Finder {
 public:
  Finder(const TCustomSqlStatement& statement, StatementStarts& starts, bool needsNoEnds)
      : tokens_(statement.SourceTokens),
        errors_(statement.SyntaxErrors()),
        first_(*statement.GetFirstToken()),
        isText_(!TLzSqlCmds::BeginsSql(&first_, statement.Vendor())),
        isRoutine_(IsRoutine(statement)),
        hasOptions_(IsOneOf(&first_, TC_ALTER, TC_CREATE) && statement.SqlStatementType != sstCreateView),
        needsNoEnds_(needsNoEnds),
        starts_(starts) {}

  std::vector<int> Run() {
    std::vector<int> ends;
    const std::vector<int> open = FindOpen();
    int depth = 0;  // of the parentheses that something closes
    for (TSourceToken& token : tokens_) {
      if (!token.IsSolid()) continue;
      const bool neverCloses = std::ranges::binary_search(open, token.PosInList);
      const bool starts = !neverCloses && IsNewStart(token);
      const TSourceToken* before = &token != &first_ ? Before(&token) : nullptr;
      if (!depth && before && !before->IsTerminator() && LacksEndBefore(token, starts)) {
        ends.push_back(before->PosInList);
        isOpen_ = false;
        isBehindCut_ = !isRoutine_;
        starts_.Close();
        if (!neverCloses) IsNewStart(token);
      }
      if (neverCloses) {
        isOpen_ = true;
      } else {
        depth += IsOneOf(&token, '(') - (depth && IsOneOf(&token, ')'));
      }
    }
    return ends;
  }

 private:
  /// The "(" that nothing closes.
  std::vector<int> FindOpen() const {
    std::vector<int> open;
    for (const TSourceToken& token : tokens_) {
      if (IsOneOf(&token, '(')) open.push_back(token.PosInList);
      if (IsOneOf(&token, ')') && !open.empty()) open.pop_back();
    }
    return open;
  }

  /// A word that starts a statement, judged by the words around, and that the splitter has not known for one.
  bool IsNewStart(TSourceToken& token) {
    token.ReadAsScanned();
    const uint8_t marks = token.Marks;
    starts_.Read(token);
    return std::exchange(token.Marks, marks) & ~marks & StartsStatementMark;
  }

  bool LacksEndBefore(const TSourceToken& word, bool starts) {
    if (isRoutine_)
      return (StartsLine(word) ? FailsForWantOfEnd(word) : WantsEndBefore(&word)) && StartsInRoutine(word);
    if (IsOneOf(Before(&word), '(') && !IsApart(word)) return false;
    const bool endsSentence = StartsLine(word) && IsSign(Before(&word), u".:!");  // insert new orders by hand.
    const bool mayStart = isOpen_ || (IsOneOf(&word, TC_WITH) && !IsOneOf(Before(&word), TC_AS));
    if (!starts && !((endsSentence || (mayStart && IsApart(word))) && BeginsStatement(word))) return IsForeign(word);
    return needsNoEnds_ ? isOpen_ || endsSentence : IsStatement(word);
  }

  /// nullptr when the parse has not failed at the token.
  const TSyntaxError* ErrorAt(const TSourceToken* token) const {
    if (!token || isBehindCut_) return nullptr;
    const auto isHere = [&](const TSyntaxError& e) { return e.Line == token->LineNo && e.Column == token->ColumnNo; };
    const auto error = std::ranges::find_if(errors_, isHere);
    return error == errors_.end() ? nullptr : &*error;
  }
  /// The parse has failed at the word, or has taken it for an alias and failed behind it: FROM t INSERT INTO u. What
  /// stands above is complete.
  bool FailsForWantOfEnd(const TSourceToken& word) const {
    return WantsEndBefore(&word) || WantsEndBefore(After(&word));
  }
  bool WantsEndBefore(const TSourceToken* token) const {
    const TSyntaxError* error = ErrorAt(token);
    return error && (u' ' + error->Hint + u' ').find(u" ; ") != std::u16string::npos;
  }

  /// A word that starts statements. Whether it does here tell the lines, and the place where the parse has failed.
  bool IsStatement(const TSourceToken& word) const {
    if (IsWord(Before(&word), u"key")) return false;  // ON DUPLICATE KEY UPDATE
    if (IsApart(word)) return BeginsStatement(word) || FailsForWantOfEnd(word);
    if (!OnlyStarts(word)) return false;
    if (!StartsLine(word)) return errors_.size() && !isText_ && !GoesOn(word);
    return word.ColumnNo <= first_.ColumnNo || IsOneOf(After(&word), TC_INTO) || FailsForWantOfEnd(word);
  }

  /// GRANT SELECT, EXPLAIN SELECT, a, comment; but not FOR UPDATE SELECT
  bool GoesOn(const TSourceToken& word) const {
    const TSourceToken* before = Before(&word);
    const bool isVerb = (before == &first_ || StartsLine(*before)) && BeginsStatement(*before);
    return isVerb || (DemandsName(before) && !IsOneOf(Before(before), TC_FOR));
  }

  /// What no parse gets through: a note, or a misspelt statement.
  bool IsForeign(const TSourceToken& word) const {
    const bool isApart = IsApart(word), isList = DemandsName(Before(&word)) || isOpen_;
    if (!StartsLine(word) || (isList && !isApart) || BeginsClause(word)) return false;
    if (isText_) return isApart;
    if (BeginsStatement(word)) return false;  // the words around have told: UNION SELECT
    const bool isVerb = word.TokenKind == tkKeyword && TLzSqlCmds::BeginsSql(&word, word.DbVendor());
    if (!isVerb && !IsName(&word) && !(isApart && IsOneOf(&word, '(', TC_DECIMAL_NUMBER))) return false;
    if (hasOptions_ && !isApart) return false;
    if (isVerb && !hasOptions_ && isApart && ErrorAt(After(&word))) return true;  // with the new table it is fast
    return FailsForWantOfEnd(word) || IsOneOf(After(&word), TC_INTO);
  }

  const TSourceTokenList& tokens_;
  const TSyntaxErrorArray& errors_;
  const TSourceToken& first_;
  const bool isText_;  // begins with no SQL
  const bool isRoutine_;
  const bool hasOptions_;   // of which nobody knows them all
  const bool needsNoEnds_;  // but behind a "(" that nothing closes
  StatementStarts& starts_;
  bool isBehindCut_ = false;  // where the parse has not known that a new statement begins
  bool isOpen_ = false;       // a "(" that nothing closes stands before the word
};

}  // namespace

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement, StatementStarts& starts) {
  return Finder(statement, starts, true).Run();
}

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement) {
  StatementStarts starts(statement.Vendor());
  return Finder(statement, starts, false).Run();
}

}  // namespace vorantis
