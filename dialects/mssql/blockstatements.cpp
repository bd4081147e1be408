#include "dialects/mssql/blockstatements.h"

#include "core/lzfmtopt.h"

namespace vorantis {

TMssqlBlock::TMssqlBlock(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstMssqlBlock;
}

int TMssqlBlock::Analyze(TCustomSqlStatement* parent) {
  TCustomSqlStatement::Analyze(parent);
  if (!RootNode || RootNode->NodeType != 108) return -1;
  return Guarded([&] {
    AnalyzeBody(Raw()->Statements, this);
    return 0;
  });
}

void TMssqlBlock::modelParts(Parts& p) {
  p.kw(Raw()->BeginKeyword).kw(Raw()->BeginSemicolon);
  BodyParts(p, Statements(), StatementIndent(p));
  p.line().kw(Raw()->EndKeyword).kw(TerminatorToken);
}

TMssqlTryCatch::TMssqlTryCatch(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstMssqlTryCatch;
}

int TMssqlTryCatch::Analyze(TCustomSqlStatement* parent) {
  TCustomSqlStatement::Analyze(parent);
  if (!RootNode || RootNode->NodeType != 109) return -1;
  return Guarded([&] {
    AnalyzeBody(Raw()->TryStatements, this);
    AnalyzeBody(Raw()->CatchStatements, this);
    return 0;
  });
}

void TMssqlTryCatch::modelParts(Parts& p) {
  const _TMssqlTryCatch& raw = *Raw();
  p.kw(raw.TryBeginKeyword).kw(raw.TryKeyword).kw(raw.TrySemicolon);
  BodyParts(p, TryStatements(), StatementIndent(p));
  p.line().kw(raw.TryEndKeyword).kw(raw.TryEndTryKeyword);
  p.line().kw(raw.CatchBeginKeyword).kw(raw.CatchKeyword).kw(raw.CatchSemicolon);
  BodyParts(p, CatchStatements(), StatementIndent(p));
  p.line().kw(raw.CatchEndKeyword).kw(raw.CatchEndCatchKeyword).kw(TerminatorToken);
}

}  // namespace vorantis
