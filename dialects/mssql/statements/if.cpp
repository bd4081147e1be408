#include "dialects/mssql/statements/if.h"

#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "driver/analysis/analysis.h"

namespace vorantis {

using namespace mssql;

namespace {

/// A statement behind its IF, WHILE or ELSE.
void BranchParts(Parts& p, TCustomSqlStatement* statement) {
  const TLzFmtOpt& o = GlobalFmtOpt;
  const bool isBlock = statement && statement->SqlStatementType == sstMssqlBlock;
  if (isBlock && p.isPretty() && !o.BeginOnNewLine) {
    p.flush(o.IfBlockIndentInline);
  } else if (o.IfBranchesUnindented) {
    p.line();
  } else {
    p.line(isBlock ? BlockIndent(p) : p.writesText() ? o.IndentSize : o.IfStatementIndent);
  }
  NestedParts(p, statement);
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
  p.kw(Raw().NodeToken(0)).child(Condition());
  BranchParts(p, ThenStmt()->Statement);
  if (!HasElse()) return;
  p.line().kw(Raw().NodeToken(1));
  if (IsElseIf(*ElseStmt())) {
    if (p.isPretty() && FollowsCommentLine(*ElseStmt()->StartToken())) p.line();
    p.flush().last(ElseStmt()->Statement);
  } else {
    BranchParts(p, ElseStmt()->Statement);
  }
}

}  // namespace vorantis
