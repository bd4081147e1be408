#include "driver/output/scriptformatter.h"

#include <algorithm>

#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "core/text.h"

namespace vorantis {
namespace {

bool IsDelimiterLine(const TCustomSqlStatement& statement) {
  return statement.Vendor() == DbVMysql && SameTextIgnoreCase(statement.GetFirstToken()->GetText(), u"delimiter");
}

/// What cannot be read stays as it is written, and so do the lines of client programs.
bool IsVerbatim(const TCustomSqlStatement& statement) {
  const TSqlStatementType type = statement.SqlStatementType;
  if (type == sstSqlplusCmd || type == sstOracleCreateJava || type == sstInvalid) return true;
  if (IsDelimiterLine(statement)) return true;
  return std::ranges::any_of(statement.SyntaxErrors(), [](const TSyntaxError& e) { return e.Kind < ekAnalysis; });
}

/// Line breaks behind a stretch that begins and ends with these tokens.
int BreaksAfter(const TSourceToken& first, const TSourceToken& last) {
  if (!GlobalFmtOpt.BlankLineBetweenStatements) return 1;
  const TSourceToken* next = last.NextSolidToken(1);
  if (!next) return 1;
  const int code = first.TokenCode, nextCode = next->TokenCode;
  if (code == TC_GO || nextCode == TC_GO || nextCode == '/' || GoesOn(first, last)) return 1;
  const bool isRun = code == TC_SKIPPED_TEXT ||  // commands of a client program
                     (GlobalFmtOpt.CompactSetDeclareRuns && (code == TC_SET || code == TC_DECLARE));
  return isRun && code == nextCode ? 1 : 2;
}

HostStatement::Kind KindOf(const TCustomSqlStatement& statement) {
  const int code = statement.GetFirstToken()->TokenCode;
  if (code == TC_GO || code == TC_SKIPPED_TEXT || IsDelimiterLine(statement)) return HostStatement::kCommand;
  if (statement.Vendor() != DbVOracle) return HostStatement::kSql;
  const TSqlStatementType type = statement.SqlStatementType;
  if (type == sstplsql_block) return HostStatement::kBlock;
  return type > sstplsql_block && type <= sstplsql_createtype ? HostStatement::kRoutine : HostStatement::kSql;
}

}  // namespace

void ScriptFormatter::Write(TCustomSqlStatement& statement) {
  TSourceToken* end = statement.SourceTokens.LastSolidToken();
  if (!end) return;
  if (LeadsStatement(end) && end->PosInList > statement.SourceTokens.RangeFirst()) end = end->NextSolidToken(-1);

  WriteBetween(statement.SourceTokens.RangeFirst());
  const int last = EndOfLine(*end).PosInList;
  const bool isLaidOut = LayOut(statement, last);
  SetLineBreaksAfter(*end, BreaksAfter(*statement.GetFirstToken(), *end));
  if (isLaidOut) {
    writer_.WriteLaidOut(tokens_, next_, last);
  } else {
    writer_.WriteVerbatim(tokens_, next_, last);
  }
  next_ = last + 1;
  if (marksTokens_) MarkStatement(statement, *end);
}

OutputText ScriptFormatter::Finish() {
  const int count = tokens_.Count();
  WriteBetween(count);
  PrepareLayout(tokens_, next_, count - 1, true);
  writer_.WriteLaidOut(tokens_, next_, count - 1);
  OutputText text = writer_.Finish();
  text.statements = std::move(statements_);
  return text;
}

/// Solid tokens that belong to no statement, such as a "/" line. Comments behind them go with the next statement.
void ScriptFormatter::WriteBetween(int end) {
  int last = end - 1;
  while (last >= next_ && (!tokens_[last]->IsSolid() || LeadsStatement(tokens_[last]))) --last;
  if (last < next_) return;
  TSourceToken& token = *tokens_[last];
  last = EndOfLine(token).PosInList;
  KeepLines(last);
  SetLineBreaksAfter(token, BreaksAfter(token, token));
  writer_.WriteLaidOut(tokens_, next_, last);
  next_ = last + 1;
}

/// False when the statement is to be written as it stands.
bool ScriptFormatter::LayOut(TCustomSqlStatement& statement, int last) {
  if (!IsVerbatim(statement)) {
    try {
      ApplyTextRules(statement);
      if (statement.RootNode && statement.IsAnalyzed) {
        PrepareLayout(tokens_, next_, last, false);
        statement.FormatTokens();
        WrapLongLines(tokens_, next_, last);
      } else {
        KeepLines(last);
      }
      return true;
    } catch (const std::exception& e) {
      const TSourceToken& first = *statement.GetFirstToken();
      errors_.Add({ekLayout, FromUtf8(e.what()), std::u16string(first.GetText()), first.LineNo, first.ColumnNo});
    }
  }
  KeepLines(last);
  return false;
}

/// The stretch begins where the one before it has ended its line.
void ScriptFormatter::KeepLines(int last) {
  PrepareLayout(tokens_, next_, last, true);
  for (int i = next_; i <= last; ++i) {
    if (!tokens_[i]->IsSolid() && !tokens_[i]->IsComment()) continue;
    tokens_[i]->LineBreaksBefore = 0;
    break;
  }
}

void ScriptFormatter::MarkStatement(const TCustomSqlStatement& statement, const TSourceToken& last) {
  const HostStatement::Kind kind = KindOf(statement);
  const int first = statement.GetFirstToken()->PosInList;
  const TSourceToken* end = &last;
  if (kind == HostStatement::kSql) {
    while (end && (end->TokenKind == tkSemicolon || end == statement.TerminatorToken)) end = end->NextSolidToken(-1);
  }
  if (end && end->PosInList >= first) statements_.push_back({kind, first, end->PosInList});
}

}  // namespace vorantis
