// Client programs read a script line by line, before any server sees it. To them it matters where a line ends.
#include "dialects/oracle/lzlexoracle.h"
#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

bool IsContinuationSign(const TokenTable& table, int i) { return table.Dialect == DbVOracle && table[i].Text == u"-"; }

/// :setvar a 1, !!dir
bool BeginsMssqlCommand(const TokenTable& table, int i) {
  if (table.Dialect != DbVMssql || !table[i].StartsLine) return false;
  return table[i].Text == u":" || (table[i].Text == u"!" && table[i + 1].Text == u"!" && table[i + 1].Touches());
}

bool EndsLine(const TokenTable& table, int i) { return table[i + 1].StartsLine || table[i + 1] == Kind::LineComment; }

}  // namespace

/// Where a command can stand depends on where statements and blocks end, which only the dialect's scanner knows.
std::optional<std::vector<std::u16string_view>> FindCommands(std::u16string_view text, TDbVendor dialect) {
  std::vector<std::u16string_view> commands;
  if (dialect != DbVOracle) return commands;
  const std::u16string terminated(text);
  TLzLexerOracle lexer;
  lexer.SetInput(terminated);
  const char16_t* start = nullptr;  // of the command that is being read
  for (TSourceToken token; lexer.NextToken(token); token.Marks = 0) {
    const std::u16string_view read = text.substr(token.GetText().data() - terminated.data(), token.GetText().size());
    if (!(token.Marks & tmSqlplus)) {
      start = nullptr;
    } else if (token.TokenCode == TC_SKIPPED_TEXT) {
      start = commands.emplace_back(read).data();
    } else if (!start) {
      return std::nullopt;
    } else if (token.IsSolid() || token.IsComment()) {
      commands.back() = {start, read.data() + read.size()};
    }
  }
  return commands;
}

bool HoldsClientLines(const TokenTable& table) {
  for (int i = 1; i <= table.TokenCount(); ++i) {
    if (BeginsMssqlCommand(table, i) || (table[i].Has(DelimiterWord) && table[i].StartsLine)) return true;
    if (IsContinuationSign(table, i) && table[i + 1].StartsLine) return true;
  }
  return false;
}

void MarkBatchEnds(TokenTable& table) {
  for (int i = 1; i <= table.TokenCount(); ++i) {
    Token &token = table[i], &next = table[i + 1];
    if (IsContinuationSign(table, i)) next.StaysOnLine = true;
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
    }
  }
}

}  // namespace vorantis::fallback
