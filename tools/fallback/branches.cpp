// What an IF, WHILE or ELSE of SQL Server decides about, when no END says how far it goes.
#include "core/text.h"
#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

/// Of a keyword that may be a phrase.
bool FirstWordIs(const Token& token, std::u16string_view word) {
  return SameTextIgnoreCase(std::u16string_view(token.Text).substr(0, word.size()), word);
}

class BranchFinder {
 public:
  explicit BranchFinder(TokenTable& table) : table_(table) {}

  void Run() {
    for (int i = 1; i <= table_.TokenCount(); ++i) {
      Token& token = table_[i];
      if (StartsCommand(i)) Enter(i);
      if (IsOutside(token)) {
        if (token.StatementKeyword) lastKeyword_ = i;
        if (token == Kind::Word && EndsWithIgnoreCase(u"values", token.Text)) lastKeyword_ = 0;  // of an INSERT
      }
      token.BranchDepth = depth_;
    }
    for (int i = table_.TokenCount(); i > 0; --i) {
      if (table_[i].IsComment()) table_[i].BranchDepth = table_[i + 1].BranchDepth;
    }
  }

 private:
  enum class Opener : uint8_t { If, Else, While, Begin };
  struct Construct {
    Opener By;
    bool Indents = false;  ///< what it decides about
  };

  bool IsOutside(const Token& token) const { return table_.BlockOf(token).Depth == 0 && !token.InCompound; }

  bool StartsCommand(int i) const {
    const Token& token = table_[i];
    if (token.Has(BatchEnd)) return true;
    if (!IsOutside(token) || token.StaysOnLine || GoesOn(i)) return false;
    return token.StatementKeyword || (!token.InStatement() && token.Has(MssqlStatementStart, Set)) ||
           (token == Kind::Semicolon && token.LeadsLine);
  }

  /// UNION SELECT, WITH c AS (..) DELETE, INSERT INTO t SELECT, WHEN MATCHED THEN UPDATE, ALTER TABLE t DROP COLUMN
  bool GoesOn(int i) const {
    const Token &token = table_[i], &before = table_[token.PrevSolid], &last = table_[lastKeyword_];
    if (before == Kind::Semicolon) return false;
    if (last.Has(With)) return true;
    if (last.Has(ObjectVerb)) return i - lastKeyword_ < (FirstWordIs(last, u"alter") ? 4 : 3);
    if (!token.StatementKeyword) return false;
    return token.Has(SetOperator) || before.Has(SetOperator, As, For, Then) || FirstWordIs(token, u"when") ||
           (token.Has(Select, Exec) && FirstWordIs(last, u"insert"));
  }

  void Enter(int i) {
    Token& token = table_[i];
    lastKeyword_ = 0;
    if (token.Has(Else, End, MssqlCloser, BatchEnd)) branchPending_ = false;
    branchPending_ ? EnterBranch(token, i) : LeaveBranches(token);
    if (token.Has(If, While)) {
      open_.push_back({token.Has(If) ? Opener::If : Opener::While});
      branchPending_ = true;
    } else if (token.Has(Begin, MssqlOpener)) {
      open_.push_back({Opener::Begin});
    } else if (token.Has(End, MssqlCloser) && !open_.empty()) {
      open_.pop_back();
    } else if (token.Has(BatchEnd)) {
      open_.clear();
      depth_ = 0;
    }
  }

  void EnterBranch(Token& token, int i) {
    Construct& head = open_.back();
    branchPending_ = false;
    if (token.Has(If) && table_[i - 1].Has(Else)) {
      token.StaysOnLine = true;
    } else if (!token.Has(Begin, MssqlOpener)) {
      head.Indents = true;
    }
    depth_ += head.Indents;
  }

  /// All up to the last BEGIN, or up to the IF of an ELSE.
  void LeaveBranches(const Token& next) {
    if (next.Has(MssqlOpener) && table_[next.PrevSolid].Has(MssqlCloser)) return;  // END TRY BEGIN CATCH
    while (!open_.empty() && open_.back().By != Opener::Begin) {
      Construct& left = open_.back();
      depth_ -= left.Indents;
      if (left.By == Opener::If && next.Has(Else)) {
        left = {Opener::Else};
        branchPending_ = true;
        return;
      }
      open_.pop_back();
    }
  }

  TokenTable& table_;
  std::vector<Construct> open_;
  bool branchPending_ = false;  // the condition of the last has not ended yet
  int lastKeyword_ = 0;         // of the command; 0 when whatever follows is another
  int depth_ = 0;
};

}  // namespace

void MarkBranches(TokenTable& table) {
  if (table.Dialect == DbVMssql) BranchFinder(table).Run();
}

}  // namespace vorantis::fallback
