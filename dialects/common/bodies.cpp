#include "dialects/common/bodies.h"

#include "core/lzfmtopt.h"

namespace vorantis {

int StatementIndent(const Parts& p) {
  return p.writesText() ? GlobalFmtOpt.IndentSize : GlobalFmtOpt.BodyStatementIndent;
}
int BlockIndent(const Parts& p) { return p.writesText() ? GlobalFmtOpt.IndentSize : GlobalFmtOpt.BodyBlockIndent; }
int BranchIndent(const Parts& p) { return p.writesText() ? GlobalFmtOpt.IndentSize : GlobalFmtOpt.IfStatementIndent; }

}  // namespace vorantis
