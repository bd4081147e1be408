#include "dialects/mssql/statements/if.h"

#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "driver/analysis/analysis.h"

namespace vorantis {

using namespace mssql;

namespace {

/// Starts the statement behind an IF, WHILE or ELSE.
void BranchLine(Parts& p, const TCustomSqlStatement* statement, int printedIndent) {
  const TLzFmtOpt& o = GlobalFmtOpt;
  const bool isBlock = statement && statement->SqlStatementType == sstMssqlBlock;
  if (isBlock && p.isLaidOut() && !o.BeginOnNewLine) {
    p.flush(o.IfBlockIndentInline);
  } else if (o.IfBranchesUnindented) {
    p.line();
  } else {
    p.line(p.ifPrinted(printedIndent, isBlock ? BlockIndent(p) : BranchIndent(p)));
  }
}

bool IsElseIf(const _TMssqlStmt& otherwise) {
  return Is<_TMssqlIfElse>(otherwise.InnerElement) && !As<_TMssqlIfElse>(otherwise.InnerElement)->IsWhile;
}

}  // namespace

void TMssqlIfElse::AnalyzeElement() {
  for (TMssqlIfElse* link = this; link;) link = link->AnalyzeLink(this);
}

/// The condition and the statements of one link. Returns the next one.
TMssqlIfElse* TMssqlIfElse::AnalyzeLink(TCustomSqlStatement* first) {
  AnalyzeOperand(Condition(), this, elifcondition);
  ThenStmt()->AnalyzeNode(this);
  if (!HasElse()) return nullptr;
  if (!IsElseIf(*ElseStmt())) {
    ElseStmt()->AnalyzeNode(this);
    return nullptr;
  }
  auto* next = static_cast<TMssqlIfElse*>(ElseStmt()->MakeStatement(first));
  next->TCustomSqlStatement::Analyze(first);
  return next;
}

void TMssqlIfElse::modelParts(Parts& p) {
  p.kw(Raw().NodeToken(0)).needed(Condition());
  BranchLine(p, ThenStmt()->Statement, GlobalFmtOpt.IndentSize);
  NestedParts(p, ThenStmt()->Statement);
  if (!HasElse()) return;
  p.line().kw(Raw().NodeToken(1));
  const bool goesOn = IsElseIf(*ElseStmt());
  if (goesOn && !p.isPrinted()) {
    if (p.isLaidOut() && FollowsCommentLine(*ElseStmt()->StartToken())) p.line();
    p.flush();
  } else {
    BranchLine(p, ElseStmt()->Statement, kPrintedIndent);
  }
  if (goesOn) {
    p.last(ElseStmt()->Statement);
  } else {
    NestedParts(p, ElseStmt()->Statement);
  }
}

}  // namespace vorantis
