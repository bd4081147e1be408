// Client programs read a script line by line, before any server sees it. To them it matters where a line ends.
#include "core/adjacency.h"
#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

bool IsContinuationSign(const TokenTable& table, int i) { return table.Dialect == DbVOracle && table[i].Text == u"-"; }

/// :setvar a 1, !!dir
bool BeginsMssqlCommand(const TokenTable& table, int i) {
  if (table.Dialect != DbVMssql || !table[i].StartsLine) return false;
  return table[i].Text.starts_with(u':') || table[i].Text.starts_with(u"!!");
}

/// !ls, but not != and its like
bool BeginsDb2Command(const TokenTable& table, int i) {
  return table.Dialect == DbVDB2 && table[i].Text == u"!" && !JoinAcrossBlanks(u"!", table[i + 1].Text, DbVDB2);
}

bool BeginsDelimiterCommand(const TokenTable& table, int i) {
  return table[i].Has(DelimiterWord) &&
         (table[i].StartsLine || table[i - 1] == Kind::Semicolon || table[i - 1].IsComment());
}

/// It may have its line to itself but for comments, and then sends a statement.
bool IsSlashBesideComment(const TokenTable& table, int i) {
  if (table.Dialect != DbVOracle || table[i].Text != u"/") return false;
  const Token &before = table[i - 1], &next = table[i + 1];
  const bool mayStartLine = table[i].StartsLine || before == Kind::BlockComment;
  return mayStartLine && (next.StartsLine ? before == Kind::BlockComment : next.IsComment());
}

bool EndsLine(const TokenTable& table, int i) { return table[i + 1].StartsLine || table[i + 1] == Kind::LineComment; }

}  // namespace

bool HoldsClientLines(const TokenTable& table) {
  for (int i = 1; i <= table.TokenCount(); ++i) {
    if (BeginsMssqlCommand(table, i) || BeginsDb2Command(table, i)) return true;
    if (BeginsDelimiterCommand(table, i) || IsSlashBesideComment(table, i)) return true;
    if (IsContinuationSign(table, i) && table[i + 1].StartsLine) return true;
  }
  return false;
}

void MarkBatchEnds(TokenTable& table) {
  for (int i = 1; i <= table.TokenCount(); ++i) {
    Token &token = table[i], &next = table[i + 1];
    if (IsContinuationSign(table, i)) next.StaysOnLine = true;
    if (table.Dialect == DbVDB2 && token.Text == u"\\") {  // continues the line, or does not
      (next.StartsLine ? next.LeadsLine : next.StaysOnLine) = true;
    }
    if (!token.Has(BatchEnd)) continue;
    const bool hasCount = table.Dialect == DbVMssql && !next.StartsLine && next.IsInteger();  // GO 5
    if (token.StartsLine && EndsLine(table, i + hasCount)) {
      token.Plays = Roles().set(BatchEnd).set(Keyword);
      if (!hasCount) continue;
      next.Plays.set(BatchEnd);
      next.StaysOnLine = true;
      ++i;
    } else {
      token.Plays.reset(BatchEnd).reset(Keyword);
      // It keeps company: that of the token before it, or where it has to start a line, that of the next.
      const bool mayMoveUp =
          table.Dialect != DbVMssql && i > 1 && !table[i - 1].IsComment() && !table[i - 1].Has(BatchEnd);
      table[token.StartsLine && !mayMoveUp ? i + 1 + hasCount : i].StaysOnLine = true;
      // Behind a comment that starts its line it would send a batch: a /* b */ go
      for (int before = i; !table[before].StartsLine && table[before - 1].IsComment(); --before) {
        if (!table[before - 1].StartsLine) table[before - 1].StaysOnLine = true;
      }
    }
  }
}

}  // namespace vorantis::fallback
