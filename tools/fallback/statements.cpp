// Where statements begin and end.
#include <algorithm>

#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

/// A statement of fewer characters stays on one line.
constexpr size_t ShortStatementWidth = 10;

class Segmenter {
 public:
  explicit Segmenter(TokenTable& table) : table_(table) {}

  void Run() {
    table_.Statements.assign(1, Statement());
    for (int i = 1; i <= table_.TokenCount(); ++i) {
      Token& token = table_[i];
      if (!keywordPending_ && (token.StatementKeyword || LeadsKeyword(i))) Open(token);
      if (open_.empty()) continue;
      token.StatementIndex = open_.back();
      if (token.StatementKeyword) keywordPending_ = false;
      WidenKeywordColumn(token);
      if (!keywordPending_ && !token.IsComment() && token != Kind::Open) EndStatements(token);
    }
  }

 private:
  /// A "(", or a comment that has a line of its own, belongs to the statement behind it.
  bool LeadsKeyword(int i) const {
    const Token& token = table_[i];
    const bool ownsLine = token.StartsLine || token == Kind::BlockComment || table_[i - 1].IsComment();
    return (token == Kind::Open || (token.IsComment() && ownsLine)) && table_[token.NextSolid].StatementKeyword;
  }

  void Open(Token& first) {
    if (open_.empty()) caseDepth_ = 0;
    open_.push_back(static_cast<int>(table_.Statements.size()));
    Statement& statement = table_.Statements.emplace_back();
    statement.Depth = table_.BlockOf(first).Depth;
    statement.OpenedByParen = first == Kind::Open;
    first.StatementStart = keywordPending_ = true;
    if (open_.size() == 1) hasSetClause_ = false;
  }

  void WidenKeywordColumn(const Token& token) {
    if (!token.StatementKeyword && !token.Has(ClauseWord, JoinWord)) return;
    const bool followsParen = token.StatementKeyword && !table_.BlockOf(token).KeywordOpened;
    int& width = table_.StatementOf(token).KeywordWidth;
    width = std::max(width, static_cast<int>(token.Text.size()) + followsParen);
  }

  /// Those that have the token as their last.
  void EndStatements(Token& token) {
    const Token& next = table_[token.NextSolid];
    const int depth = table_.BlockOf(token).Depth - (token == Kind::Close);  // behind it
    if (token.Has(Case)) ++caseDepth_;
    if (token.Has(End) && caseDepth_ > 0) --caseDepth_;
    if (token.Has(Set) && open_.size() == 1) hasSetClause_ = true;

    if (token == Kind::Semicolon || next == Kind::Edge || next.Has(BatchEnd)) {
      EndFrom(0, token);
    } else {
      const bool startsNext =
          next.StatementKeyword || (next.Has(Do) && depth == 0) || StartsMssqlStatement(next, depth);
      EndFrom(startsNext ? depth : depth + 1, token);
    }
  }

  /// SQL Server needs no ";" between statements.
  bool StartsMssqlStatement(const Token& token, int depth) {
    if (table_.Dialect != DbVMssql || caseDepth_ > 0 || depth > table_.Statements[open_.front()].Depth) return false;
    if (!token.Has(Set)) return token.Has(MssqlStatementStart);
    return hasSetClause_ || !table_[table_.BlockOf(token).StatementWord].Has(Update);
  }

  /// Ends the open statements of that depth and more.
  void EndFrom(int depth, Token& last) {
    for (; !open_.empty() && table_.Statements[open_.back()].Depth >= depth; open_.pop_back()) {
      last.EndedStatement = open_.back();
    }
    last.OuterEnd = open_.empty();
  }

  TokenTable& table_;
  std::vector<int> open_;        // the outermost first
  bool keywordPending_ = false;  // the innermost has not had its keyword yet
  bool hasSetClause_ = false;    // the outermost has had a SET: a further one is a statement
  int caseDepth_ = 0;
};

}  // namespace

void SegmentStatements(TokenTable& table) { Segmenter(table).Run(); }

void MeasureStatements(TokenTable& table) {
  // Statements are numbered in the order of their starts, so those that end together are those above a number.
  struct Start {
    int statement;
    size_t offset;
  };
  std::vector<Start> open;
  size_t offset = 0;
  for (const Token& token : table.Tokens) {
    offset += token.SpacesBefore;
    if (token.StatementStart) open.push_back({token.StatementIndex, offset});
    offset += token.Text.size();
    for (; token.EndedStatement && !open.empty() && open.back().statement >= token.EndedStatement; open.pop_back()) {
      table.Statements[open.back().statement].IsShort = offset - open.back().offset < ShortStatementWidth;
    }
  }
}

}  // namespace vorantis::fallback
