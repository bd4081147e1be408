#include "dialects/mssql/statements/if.h"

#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "dialects/common/neighbours.h"
#include "dialects/mssql/tokencodes.h"
#include "driver/analysis/analysis.h"

namespace vorantis {

using namespace mssql;

bool TMssqlIfElse::GoesOn() const {
  const _TMssqlIfElse* next = HasElse() ? AsIf<_TMssqlIfElse>(ElseStmt()->InnerElement) : nullptr;
  return next && !next->IsWhile;
}

bool TMssqlIfElse::HasElseIf() const { return HasElse() && IsOneOf(ElseStmt()->StartToken(), TC_IF); }

void TMssqlIfElse::AnalyzeElement() {
  for (TMssqlIfElse* link = this; link;) link = link->AnalyzeLink(this);
}

/// The condition and the statements of one link. Returns the next one.
TMssqlIfElse* TMssqlIfElse::AnalyzeLink(TCustomSqlStatement* first) {
  AnalyzeOperand(Condition(), this, elifcondition);
  ThenStmt()->AnalyzeNode(this);
  if (!HasElse()) return nullptr;
  if (!GoesOn()) {
    ElseStmt()->AnalyzeNode(this);
    return nullptr;
  }
  auto* next = static_cast<TMssqlIfElse*>(ElseStmt()->MakeStatement(first));
  next->TCustomSqlStatement::Analyze(first);
  return next;
}

void TMssqlIfElse::modelParts(Parts& p) {
  const bool hasElse = HasElse() && !p.omits(ElseStmt()->Statement);
  if (!hasElse && p.omits(ThenStmt()->Statement)) return;  // or it would take the next statement for its own
  p.kw(Raw().NodeToken(0)).condition(Condition());
  BranchLine(p, ThenStmt()->Statement, GlobalFmtOpt.IndentSize);
  const int branch = p.mark();
  NestedParts(p, ThenStmt()->Statement);
  if (p.blankSince(branch))
    p.literal(u"while 1 = 0 break");  // ELSE needs a statement before it, and has none for nothing
  if (!hasElse) return;
  p.line().kw(Raw().NodeToken(1));
  if (HasElseIf() && !p.isPrinted()) {
    if (p.isLaidOut() && FollowsCommentLine(*ElseStmt()->StartToken())) p.line();
    p.flush();
  } else {
    BranchLine(p, ElseStmt()->Statement, kPrintedIndent);
  }
  if (GoesOn()) {
    p.last(ElseStmt()->Statement);
  } else {
    NestedParts(p, ElseStmt()->Statement);
  }
}

}  // namespace vorantis
