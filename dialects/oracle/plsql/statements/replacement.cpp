// The text that a caller sets for a statement inside a unit.
#include <algorithm>

#include "core/text.h"
#include "dialects/common/neighbours.h"
#include "dialects/oracle/plsql/statements/trigger.h"
#include "dialects/oracle/plsqlstatement.h"
#include "driver/lzyacclib.h"

namespace vorantis {
namespace {

bool HasErrors(const TLz_Node* node) {
  const auto* statement = dynamic_cast<const TCustomSqlStatement*>(node);
  return statement && (statement->GetErrorCount() || std::ranges::any_of(statement->ChildNodes(), HasErrors));
}

/// CREATE TRIGGER .. CALL p(a): Oracle takes no ";" behind it.
void TakeSemicolonFromCall(TLzPlsql_Stmt& unit) {
  const auto* trigger = dynamic_cast<const TLzPlsql_Trigger*>(&unit);
  if (!trigger || !trigger->CallStatement) return;
  TSourceTokenList& tokens = trigger->CallStatement->SourceTokens;
  tokens.SetRange(tokens, 0, tokens.Count() - 1);
  trigger->CallStatement->TrailingToken = nullptr;
}

}  // namespace

TlzPlsql_ProcSect* TLzPlsql_Stmt::Replacement() const { return As<TlzPlsql_ProcSect>(RootNode); }

/// The ";" stays with the statement, also when it has been that of the SQL in it, or of an earlier text.
void TLzPlsql_Stmt::ReleaseParse() {
  TCustomSqlStatement::ReleaseParse();
  isReplaced_ = true;
  const bool isEnded = IsOneOf(GetLastToken(), ';') || Trim(SqlText()).ends_with(u';');
  if (isEnded && !TerminatorToken) TerminatorToken = MakeToken(u";");
}

/// Behind BEGIN the scanner takes no EXIT or EXECUTE for a command of SQL*Plus.
int TLzPlsql_Stmt::ParseTokens() {
  if (!isReplaced_) return 0;
  const std::u16string text = SqlText();
  TSourceToken* const terminator = TerminatorToken;
  AssignSqlText(u"begin\n" + text + u"\n;");
  const int result = TCustomSqlStatement::ParseTokens();
  AssignSqlText(text);
  TerminatorToken = terminator;
  SourceTokens.Clear();
  if (Replacement() && !Trim(text).ends_with(u';')) TakeSemicolonFromCall(*Replacement()->Statements().Items(0));
  return result;
}

TLzCustomParser* TLzPlsql_Stmt::ParserOfTokens() {
  auto* unit = dynamic_cast<TPlsqlStatement*>(GetTopStatement());
  return unit ? unit->PlsqlParser() : nullptr;
}

/// The BEGIN tells the grammar the place. The ";" counts when the text ends without one.
int TLzPlsql_Stmt::RunGrammar(TLzCustomParser& parser) {
  TSourceToken* const begin = GetFirstToken();
  const TSourceToken* last = SourceTokens.LastSolidToken();
  parser.Root = nullptr;
  if (Before(last) == begin) return 0;  // blanks or comments
  if (IsOneOf(Before(last), ';')) last = Before(last);
  SourceTokens.SetRange(*begin->OwnerList, 0, last->PosInList + 1);
  for (TSourceToken& token : SourceTokens) --token.LineNo;
  begin->TokenCode = static_cast<int16_t>(TC_PLSQL_FIRST_PLACE + static_cast<int>(place_));
  return TCustomSqlStatement::RunGrammar(parser);
}

/// 0 when nothing is wrong with the text.
int TLzPlsql_Stmt::AnalyzeReplacement(TCustomSqlStatement* parent) {
  SetParentStatement(parent);
  const bool hasFailed = !RootNode && (GetErrorCount() || ParseTokens() != 0);
  if (parent) parent->CopySyntaxErrors(*this);
  if (RootNode) {
    TCustomSqlStatement::Analyze(parent);
    Replacement()->Statements().Analyze(this, place_);
  }
  return hasFailed || HasErrors(this) ? -1 : 0;
}

}  // namespace vorantis
