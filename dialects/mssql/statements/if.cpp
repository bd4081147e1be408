#include "dialects/mssql/statements/if.h"

#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "dialects/common/neighbours.h"
#include "dialects/mssql/tokencodes.h"
#include "driver/analysis/analysis.h"
#include "driver/vorantisparser.h"

namespace vorantis {

using namespace mssql;

bool TMssqlIfElse::GoesOn() const {
  const _TMssqlIfElse* next = HasElse() ? AsIf<_TMssqlIfElse>(ElseStmt()->Root()) : nullptr;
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
  auto* next = dynamic_cast<TMssqlIfElse*>(ElseStmt()->MakeStatement(first));  // unless it became an IF by a new text
  if (next) next->TCustomSqlStatement::Analyze(first);
  return next;
}

namespace {

/// IF a = 1 IF b = 1 PRINT 1: an ELSE behind the branch would belong to the IF in it.
bool TakesElse(const Parts& p, const TCustomSqlStatement* branch) {
  while (branch && branch->SqlStatementType == sstMssqlIf && branch->IsAnalyzed) {
    const auto& inner = static_cast<const TMssqlIfElse&>(*branch);
    const bool hasElse = inner.HasElse() && !IsGone(p, inner.ElseStmt()->Statement);
    if (!hasElse && !inner.IsWhile()) return true;
    branch = (hasElse ? inner.ElseStmt() : inner.ThenStmt())->Statement;
  }
  return branch && !branch->IsAnalyzed && StartsWith(branch->SqlText(), {u"if", u"while"});
}

/// A caller has set them as the new text: without BEGIN .. END all but the first would always run.
bool AreSeveral(const TCustomSqlStatement* branch) {
  if (!branch || branch->IsAnalyzed || branch->SqlText().empty()) return false;
  TVorantisParser script(branch->Vendor());
  script.SqlText().SetText(branch->SqlText());
  script.GetRawSqlStatements();
  return script.SqlStatements.size() > 1;
}

void BranchParts(Parts& p, TCustomSqlStatement* branch, bool hasElse) {
  const bool needsBlock = p.writesText() && ((hasElse && TakesElse(p, branch)) || AreSeveral(branch));
  if (!needsBlock) {
    const int start = p.mark();
    NestedParts(p, branch);
    if (branch && p.blankSince(start)) p.standIn(kNoAction, branch);  // or the next statement would be the branch
    return;
  }
  p.lineUnlessPrinted().hang([&] {
    p.kw(nullptr, u"begin").line(GlobalFmtOpt.IndentSize);
    NestedParts(p, branch);
    p.closingLine(0).clauseWord(nullptr, u"end", 0);
  });
}

}  // namespace

void TMssqlIfElse::modelParts(Parts& p) {
  if (IsGone(p, this)) return void(p.child(ThenStmt()->Statement).last(HasElse() ? ElseStmt()->Statement : nullptr));
  const bool hasElse = HasElse() && !IsGone(p, ElseStmt()->Statement);
  p.kw(Raw().NodeToken(0)).condition(Condition());
  BranchLine(p, ThenStmt()->Statement, GlobalFmtOpt.IndentSize);
  BranchParts(p, ThenStmt()->Statement, hasElse);
  if (!hasElse) return void(HasElse() ? p.last(ElseStmt()->Statement) : p);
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
    BranchParts(p, ElseStmt()->Statement, false);
  }
}

}  // namespace vorantis
