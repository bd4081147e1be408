#include "driver/output/scriptformatter.h"

#include <algorithm>

#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "core/text.h"
#include "driver/parserfactory.h"

namespace vorantis {
namespace {

bool IsDelimiterLine(const TCustomSqlStatement& statement) {
  return statement.Vendor() == DbVMysql && SameTextIgnoreCase(statement.GetFirstToken()->GetText(), u"delimiter");
}

bool HasFailed(const TCustomSqlStatement& statement) {
  return statement.SqlStatementType == sstInvalid ||
         std::ranges::any_of(statement.SyntaxErrors(), [](const TSyntaxError& e) { return e.Kind < ekAnalysis; });
}

/// It is for a client program, or nobody knows for whom.
bool IsCommand(const TCustomSqlStatement& statement) {
  const TSourceToken* first = statement.GetFirstToken();
  return first->Marks & tmNoSql || IsDelimiterLine(statement) ||
         (HasFailed(statement) && !TLzSqlCmds::BeginsSql(first, statement.Vendor()));
}

/// SQL*Plus stops to read a statement at a "." that has its line to itself.
bool EndsTyping(const TSourceToken& token) {
  if (token.TokenCode != '.') return false;
  const TSourceToken *before = token.OwnerList->Before(&token), *after = token.OwnerList->After(&token);
  return before && before->TokenKind == tkLineBreak && (!after || after->TokenKind == tkLineBreak) &&
         token.DbVendor() == DbVOracle;
}

/// Java source, a :r line inside a statement
bool HoldsNoSql(const TCustomSqlStatement& statement) {
  if (statement.SqlStatementType == sstOracleCreateJava) return true;
  for (const TSourceToken& token : statement.SourceTokens) {
    if (token.Marks & tmNoSql || EndsTyping(token)) return true;
  }
  return false;
}

/// A command may be cut into several statements: :r C:\x.sql, and !scp a@b:x . where DB2 has a delimiter.
bool GoesOnBehind(const TCustomSqlStatement& statement, const TSourceToken& end) {
  const TSourceToken* next = end.NextSolidToken(1);
  if (!next) return false;
  if (end.IsDelimiter()) return end.GetText() == u"@" && TouchInSource(end, *next) && IsCommand(statement);
  return end.Marks & next->Marks & tmNoSql && !BreaksLineBefore(*next);
}

/// In a command that the scanner does not know, as log it's, the apostrophe opens no literal, but is taken for one.
/// When the script ends inside another, all literals behind the command are the wrong way round.
bool TurnsQuotes(const TCustomSqlStatement& command, const TSourceTokenList& script) {
  const TSourceToken& last = *script.LastSolidToken();
  const bool isOpen = last.TokenKind == tkString && !last.GetText().ends_with(u'\'');
  if (!isOpen || !IsCommand(command)) return false;
  for (const TSourceToken& token : command.SourceTokens) {
    if (token.TokenKind == tkString && token.GetText().find(u'\n') != std::u16string_view::npos) return true;
  }
  return false;
}

/// prompt ----: SQL*Plus takes the next line for more of the command, unless it is empty.
bool MayGoOnInNextLine(const TSourceToken& command, const TSourceToken& lineEnd) {
  return command.Marks & tmNoSql && command.DbVendor() == DbVOracle && Trim(lineEnd.GetText()).ends_with(u'-');
}

/// Line breaks behind a stretch that begins and ends with these tokens.
int BreaksAfter(const TSourceToken& first, TSourceToken& last) {
  if (const TSourceToken* next = &EndOfLine(last); MayGoOnInNextLine(first, *next)) {
    do next = next->OwnerList->After(next);
    while (next && !next->IsSolid() && !next->IsComment());
    return next && SourceBreaksBefore(*next) > 1 ? 2 : 1;
  }
  if (!GlobalFmtOpt.BlankLineBetweenStatements) return 1;
  const TSourceToken* next = last.NextSolidToken(1);
  if (!next) return 1;
  const int code = first.TokenCode, nextCode = next->TokenCode;
  if (code == TC_GO || nextCode == TC_GO || nextCode == '/') return 1;
  if (first.Marks & next->Marks & tmNoSql) return 1;  // commands of a client program
  const bool isRun = GlobalFmtOpt.CompactSetDeclareRuns && (code == TC_SET || code == TC_DECLARE);
  return isRun && code == nextCode ? 1 : 2;
}

HostStatement::Kind KindOf(const TCustomSqlStatement& statement) {
  const int code = statement.GetFirstToken()->TokenCode;
  if (code == TC_GO || IsCommand(statement)) return HostStatement::kCommand;
  if (statement.Vendor() != DbVOracle) return HostStatement::kSql;
  const TSqlStatementType type = statement.SqlStatementType;
  if (type == sstplsql_block) return HostStatement::kBlock;
  return type > sstplsql_block && type <= sstplsql_createtype ? HostStatement::kRoutine : HostStatement::kSql;
}

}  // namespace

void ScriptFormatter::Write(TCustomSqlStatement& statement) {
  TSourceToken* end = statement.SourceTokens.LastSolidToken();
  if (!end || isRestAsWritten_) return;
  if (LeadsStatement(end) && end->PosInList > statement.SourceTokens.RangeFirst()) end = end->NextSolidToken(-1);

  if (!commandGoesOn_) {
    first_ = statement.SourceTokens.RangeFirst();
    WriteBetween(first_);
  }
  // To the end of its line all belongs to a command: !echo a; open c
  isInCommandLine_ = IsCommand(statement) || (isInCommandLine_ && !BreaksLineBefore(*statement.GetFirstToken()));
  const bool staysAsWritten = std::exchange(commandGoesOn_, GoesOnBehind(statement, *end) || GoesOnInOpenLine(*end)) ||
                              isInCommandLine_ || HoldsNoSql(statement);
  isRestAsWritten_ = TurnsQuotes(statement, tokens_);
  if (commandGoesOn_ || isRestAsWritten_) return;
  const int last = EndOfLine(*end).PosInList;
  const std::optional<MarkedText> unparsed = staysAsWritten ? std::nullopt : LayOutUnparsed(statement, *end, last);
  const bool isLaidOut = !staysAsWritten && !unparsed && LayOut(statement, last);
  if (!isLaidOut && !unparsed) KeepLines(last);
  if (isLaidOut && end->IsDelimiter() && BreaksLineBefore(*end)) {  // a "@" or "$$" keeps a line of its own
    end->LineBreaksBefore = 1;
    end->SpacesBefore = 0;
  }
  SetLineBreaksAfter(*end, BreaksAfter(*statement.GetFirstToken(), *end));
  if (unparsed) {
    writer_.WriteMarked(tokens_, next_, last, *unparsed);
  } else if (isLaidOut) {
    writer_.WriteLaidOut(tokens_, next_, last);
  } else {
    writer_.WriteVerbatim(tokens_, next_, last);
  }
  next_ = last + 1;
  if (marksTokens_) MarkStatement(statement, *end);
}

/// open c; echo it's: on a line of its own the rest might be a command, and the quote no longer what it is.
bool ScriptFormatter::GoesOnInOpenLine(const TSourceToken& end) const {
  const TSourceToken* next = openLines_.empty() ? nullptr : end.NextSolidToken(1);
  return next && std::ranges::binary_search(openLines_, next->LineNo) && !BreaksLineBefore(*next);
}

OutputText ScriptFormatter::Finish() {
  const int last = tokens_.Count() - 1;
  if (isRestAsWritten_) {
    KeepLines(last);
    writer_.WriteVerbatim(tokens_, next_, last);
    statements_.push_back({HostStatement::kCommand, first_, last});
  } else {
    WriteBetween(last + 1);
    KeepSourceLayout(tokens_, next_, last);
    writer_.WriteLaidOut(tokens_, next_, last);
  }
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
  commandGoesOn_ = GoesOnInOpenLine(token);
  if (commandGoesOn_) return;
  last = EndOfLine(token).PosInList;
  KeepLines(last);
  SetLineBreaksAfter(token, BreaksAfter(token, token));
  writer_.WriteLaidOut(tokens_, next_, last);
  next_ = last + 1;
}

/// False when the statement is to be written as it stands.
bool ScriptFormatter::LayOut(TCustomSqlStatement& statement, int last) {
  if (!HasFailed(statement)) {
    try {
      ApplyTextRules(statement, MayAddSemicolons);
      if (statement.RootNode && statement.IsAnalyzed) {
        PrepareLayout(tokens_, next_, last);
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
  return false;
}

/// Nothing for a statement that has parsed, and for one that the fallback formatter cannot leave what it is.
std::optional<MarkedText> ScriptFormatter::LayOutUnparsed(TCustomSqlStatement& statement, TSourceToken& end, int last) {
  if (!HasFailed(statement)) return {};
  TSourceToken* first = statement.GetFirstToken();
  const TSourceToken* lastOwn = end.IsDelimiter() ? end.NextSolidToken(-1) : &end;
  if (!lastOwn || lastOwn->PosInList < first->PosInList) return {};
  try {
    if (!lexer_) lexer_ = TLzParserFactory::CreateLexer(statement.Vendor());
    lexer_->Delimiter = delimiter_;
    std::optional<MarkedText> text = FormatUnparsed(*first, *lastOwn, *lexer_);
    if (text) PrepareLayout(tokens_, next_, last);
    return text;
  } catch (const std::exception&) {
    return {};
  }
}

/// The stretch begins where the one before it has ended its line.
void ScriptFormatter::KeepLines(int last) {
  KeepSourceLayout(tokens_, next_, last);
  for (int i = next_; i <= last; ++i) {
    if (!tokens_[i]->IsSolid() && !tokens_[i]->IsComment()) continue;
    tokens_[i]->LineBreaksBefore = 0;
    break;
  }
}

void ScriptFormatter::MarkStatement(const TCustomSqlStatement& statement, const TSourceToken& last) {
  const HostStatement::Kind kind = KindOf(statement);
  const TSourceToken* end = &last;
  if (kind == HostStatement::kSql) {
    while (end && (end->TokenKind == tkSemicolon || end == statement.TerminatorToken)) end = end->NextSolidToken(-1);
  }
  if (end && end->PosInList >= first_) statements_.push_back({kind, first_, end->PosInList});
}

}  // namespace vorantis
