/*
 * Chooses the indents inside statement bodies, IndentSize for text output and the body settings
 * otherwise, and closes statements with a semicolon.
 */
#include "dialects/common/bodies.h"

#include "core/lzfmtopt.h"

namespace vorantis {

int StatementIndent(const Parts& p) {
  return p.writesText() ? GlobalFmtOpt.IndentSize : GlobalFmtOpt.BodyStatementIndent;
}
int BlockIndent(const Parts& p) { return p.writesText() ? GlobalFmtOpt.IndentSize : GlobalFmtOpt.BodyBlockIndent; }
int BranchIndent(const Parts& p) { return p.writesText() ? GlobalFmtOpt.IndentSize : GlobalFmtOpt.IfStatementIndent; }

void EndedStatement(Parts& p, TLz_Node* statement) {
  // Marked before the child is written, so that a statement without output gets no semicolon.
  const int start = p.mark();
  p.child(statement);
  if (!p.endsStatement() && !p.blankSince(start)) p.glue().kw(nullptr, u";");
}

}  // namespace vorantis
