/*
 * Passes branches and cursor statements to Parts in source order; WHEN and ELSEIF share one helper
 * for the statements behind THEN.
 */
#include "dialects/mysql/elements/flow.h"

#include "dialects/common/flow.h"
#include "nodes/filling.h"
#include "nodes/phrases.h"

namespace vorantis {

void BranchBodyParts(Parts& p, const TLzStatementList& body, int indentOfWord) {
  // Only layout uses the indent. Both callers here leave indentOfWord at 0, so their bodies get
  // exactly one IndentSize; an offset of 2 with an IndentSize of 4 would give 6.
  if (!p.writesText()) return flow::Body(p, body, {.indent = indentOfWord + GlobalFmtOpt.IndentSize});
  flow::HangingBody(p, body);
}

void TLz_MySQLCaseWhen::parts(Parts& p) {
  p.phrase(ConditionExpr, [&] {
    WhenOperand(p.kw(NodeToken(0), u"when"), ConditionExpr, ComparesValue).kw(NodeToken(1), u"then");
    flow::Needed(p, [&] { BranchBodyParts(p, BranchStatements); });
  });
}

void _TMySQLElseIf::parts(Parts& p) {
  p.kw(ElseIfToken, u"elseif").condition(Condition).kw(ThenToken, u"then");
  flow::Needed(p, [&] { BranchBodyParts(p, Statements); });
}

void _TMysqlOpenCursor::parts(Parts& p) { p.kw(KeywordToken).kw(NameToken); }

void _TMysqlFetchCursor::parts(Parts& p) {
  p.phrase(IntoList, [&] {
    FilledList(p.kw(FetchToken).kw(NextKeywordToken).kw(FromToken).kw(CursorNameToken).kw(IntoToken), IntoList);
  });
}

}  // namespace vorantis
