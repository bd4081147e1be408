#include "dialects/mssql/statements/block.h"

namespace vorantis {

using namespace mssql;

void TMssqlBlock::AnalyzeElement() { AnalyzeBody(Raw().Statements, this); }

void TMssqlBlock::modelParts(Parts& p) {
  p.kw(Raw().BeginKeyword);
  BlockParts(p, Raw().BeginSemicolon, Statements());
  p.closingLine(StatementIndent(p)).kw(Raw().EndKeyword).kw(TerminatorOf(*this));
}

void TMssqlTryCatch::AnalyzeElement() {
  AnalyzeBody(Raw().TryStatements, this);
  AnalyzeBody(Raw().CatchStatements, this);
}

void TMssqlTryCatch::modelParts(Parts& p) {
  const _TMssqlTryCatch& raw = Raw();
  p.kw(raw.TryBeginKeyword).kw(raw.TryKeyword);
  const int body = p.mark();
  BlockParts(p, raw.TrySemicolon, TryStatements());
  const bool isEmptied = raw.TryStatements && p.blankSince(body);
  if (isEmptied) return p.rewind(p.nodeStart());  // nothing is left to fail
  p.closingLine(StatementIndent(p)).kw(raw.TryEndKeyword).kw(raw.TryEndTryKeyword);
  p.line().kw(raw.CatchBeginKeyword).kw(raw.CatchKeyword);
  BlockParts(p, raw.CatchSemicolon, CatchStatements());
  p.closingLine(StatementIndent(p)).kw(raw.CatchEndKeyword).kw(raw.CatchEndCatchKeyword).kw(TerminatorOf(*this));
}

}  // namespace vorantis
