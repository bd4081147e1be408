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
  return IsOneOf(&word, TC_WITH, TC_SELECT, TC_INSERT, TC_UPDATE, TC_DELETE, TC_MERGE, TC_CREATE, TC_CALL, TC_COMMENT,
                 TC_COMMIT, TC_GRANT, TC_ROLLBACK) ||
         IsOneOf(After(&word), TC_INTO, TC_TABLE);
}

class Finder {
 public:
  Finder(const TCustomSqlStatement& statement, StatementStarts& starts)
      : tokens_(statement.SourceTokens),
        errors_(statement.SyntaxErrors()),
        first_(*statement.GetFirstToken()),
        isText_(!TLzSqlCmds::BeginsSql(&first_, statement.Vendor())),
        isRoutine_(IsRoutine(statement)),
        needsNoEnds_(statement.IsMssqlTree()),
        starts_(starts) {}

  std::vector<int> Run() {
    std::vector<int> ends;
    const std::vector<int> open = FindOpen();
    int depth = 0;  // of the parentheses that something closes
    for (TSourceToken& token : tokens_) {
      if (!token.IsSolid()) continue;
      if (std::ranges::binary_search(open, token.PosInList)) {
        isOpen_ = true;
        continue;
      }
      depth += IsOneOf(&token, '(') - (depth && IsOneOf(&token, ')'));
      const bool starts = IsNewStart(token);
      const TSourceToken* before = &token != &first_ ? Before(&token) : nullptr;
      if (depth || !before || before->IsTerminator() || IsOneOf(before, '(')) continue;
      const bool lacksEnd =
          isRoutine_ ? LacksEndBefore(token) && StartsInRoutine(token) : StartsStatement(token, starts);
      if (lacksEnd) ends.push_back(before->PosInList);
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

  /// A word that starts a statement, and that the splitter has not known for one.
  bool IsNewStart(TSourceToken& token) {
    token.ReadAsScanned();
    const uint8_t marks = token.Marks;
    starts_.Read(token);
    return std::exchange(token.Marks, marks) & ~marks & StartsStatementMark;
  }

  /// nullptr when the parse has not failed at the token.
  const TSyntaxError* ErrorAt(const TSourceToken* token) const {
    if (!token) return nullptr;
    const auto isHere = [&](const TSyntaxError& e) { return e.Line == token->LineNo && e.Column == token->ColumnNo; };
    const auto error = std::ranges::find_if(errors_, isHere);
    return error == errors_.end() ? nullptr : &*error;
  }
  bool FailsForWantOfEnd(const TSourceToken* token) const {
    const TSyntaxError* error = ErrorAt(token);
    return error && (u' ' + error->Hint + u' ').find(u" ; ") != std::u16string::npos;
  }
  /// The parse may have taken the word for an alias, and failed behind it: FROM t INSERT INTO u.
  bool LacksEndBefore(const TSourceToken& word) const {
    const bool mayBeAlias = !isRoutine_ || StartsLine(word);  // unlike that of FOR UPDATE x := 1
    return FailsForWantOfEnd(&word) || (mayBeAlias && FailsForWantOfEnd(After(&word)) && BeginsStatement(word));
  }

  /// `starts`: judged by the words around. A proof is an empty line, or the place where the parse has failed.
  bool StartsStatement(const TSourceToken& word, bool starts) {
    const bool isApart = IsApart(word), startsAnew = starts || (isApart && isOpen_ && BeginsStatement(word));
    if (!startsAnew) return isApart && BeginsText(word);
    if (needsNoEnds_) return std::exchange(isOpen_, false);
    if (IsWord(Before(&word), u"key")) return false;  // ON DUPLICATE KEY UPDATE
    if (isApart) return BeginsStatement(word);
    if (isText_ || !OnlyStarts(word)) return false;
    const bool isProved = IsOneOf(After(&word), TC_INTO) || ErrorAt(&word) || LacksEndBefore(word);
    if (!StartsLine(word)) return isProved && !BeginsStatement(*Before(&word));  // GRANT SELECT, EXPLAIN SELECT
    lacksEnds_ = lacksEnds_ || isProved;
    return isProved || ((lacksEnds_ || isOpen_) && word.ColumnNo <= first_.ColumnNo);
  }

  /// What no parse gets through is no SQL, or a misspelt statement. But behind jion u ON .. and adn b = 1 ORDER BY ..
  /// the clauses are those of the statement above.
  bool BeginsText(const TSourceToken& word) const {
    const auto isInLine = [&](const TSyntaxError& error) { return error.Line == word.LineNo; };
    const bool mayBeText = isText_ || (needsNoEnds_ && std::ranges::any_of(errors_, isInLine));
    if (!mayBeText || word.TokenKind != tkIdentifier || DemandsName(Before(&word))) return false;
    const TSourceToken* clause = After(&word);
    while (clause && clause->TokenKind != tkKeyword && !IsApart(*clause)) clause = After(clause);
    return !IsOneOf(clause, TC_AND, TC_GROUP, TC_ON, TC_OR, TC_ORDER, TC_WHERE);
  }

  const TSourceTokenList& tokens_;
  const TSyntaxErrorArray& errors_;
  const TSourceToken& first_;
  const bool isText_;  // begins with no SQL
  const bool isRoutine_;
  const bool needsNoEnds_;  // but behind a "(" that nothing closes
  StatementStarts& starts_;
  bool isOpen_ = false;     // a "(" that nothing closes stands before the word
  bool lacksEnds_ = false;  // one is missing for certain, so others will be
};

}  // namespace

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement, StatementStarts& starts) {
  return Finder(statement, starts).Run();
}

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement) {
  StatementStarts starts(statement.Vendor());
  return FindMissingEnds(statement, starts);
}

}  // namespace vorantis
