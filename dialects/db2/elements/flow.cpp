#include "dialects/db2/elements/flow.h"

#include "dialects/common/flow.h"
#include "driver/analysis/analysis.h"
#include "nodes/phrases.h"

namespace vorantis {
namespace {

/// In text, of the THEN of a CASE statement and of what follows its ELSE.
constexpr int kCaseTextIndent = 2;

}  // namespace

void _TDb2Branch::AnalyzeBranch(TCustomSqlStatement& statement) {
  AnalyzeOperand(Condition, &statement, eldb2unknown);
  Statements.Clear();
  flow::NestAll(statement, Elements, Statements);
}

void _TDb2ElseIf::parts(Parts& p) { flow::Branch(p, NodeToken(0), Condition, ThenToken, Statements); }

/// Text has the statements behind THEN, the layout below it.
void _TDb2CaseStmtWhenClause::parts(Parts& p) {
  p.phrase(Condition, [&] {
    WhenOperand(p.tokens(*this), Condition, ComparesValue);
    if (p.writesText()) {
      p.line(kCaseTextIndent).kw(ThenToken);
      return flow::Needed(p, [&] { flow::HangingBody(p, Statements); });
    }
    if (!GlobalFmtOpt.CaseWhenThenSameLine) p.line();
    flow::Body(p.kw(ThenToken), Statements);
  });
}

void _TDb2CaseBranches::AnalyzeBranches(TCustomSqlStatement& statement) {
  for (TLzItem when : ItemsOf(WhenClauses)) when.as<_TDb2Branch>()->AnalyzeBranch(statement);
  ElseStatements.Clear();
  flow::NestAll(statement, ElseElementsOf(ElseClause), ElseStatements);
}

void _TDb2CaseBranches::parts(Parts& p) {
  LineByLine(p, WhenClauses);
  const int indent = p.writesText() ? kCaseTextIndent : GlobalFmtOpt.IndentSize;
  TSourceToken* const word = ElseTokenOf(ElseClause);
  if (word || ElseStatements.Count()) flow::LoopBody(p.line().kw(word, u"else"), ElseStatements, {.indent = indent});
}

_TDb2CaseBranches* _TDb2CaseStmt::Branches() const {
  if (SimpleCase) return SimpleCase;
  return SearchedCase;
}

void _TDb2Jump::parts(Parts& p) { p.tokens(*this).kw(TargetLabelToken); }

}  // namespace vorantis
