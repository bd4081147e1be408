/*
 * Analyzes BEGIN .. END blocks and TRY .. CATCH statements and lays out their text again. Analyze
 * turns the raw statement lists of the parsed node into child statements, and modelParts then
 * writes keywords from the raw node around those children.
 */
#include "dialects/mssql/blockstatements.h"

namespace vorantis {

TMssqlBlock::TMssqlBlock(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstMssqlBlock;
}

int TMssqlBlock::Analyze(TCustomSqlStatement* parent) {
  TCustomSqlStatement::Analyze(parent);
  // The base class has run by now, even if this returns -1. Raw() is used only after the node's
  // type has been checked.
  if (!RootNode || RootNode->NodeType != 108) return -1;
  return Guarded([&] {
    AnalyzeBody(Raw()->Statements, this);
    return 0;
  });
}

void TMssqlBlock::modelParts(Parts& p) {
  p.kw(Raw()->BeginKeyword);
  BlockParts(p, Raw()->BeginSemicolon, Statements());
  // The terminator goes behind END; the semicolon behind BEGIN is separate and was passed to
  // BlockParts.
  p.closingLine(StatementIndent(p)).kw(Raw()->EndKeyword).kw(TerminatorOf(*this));
}

TMssqlTryCatch::TMssqlTryCatch(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstMssqlTryCatch;
}

int TMssqlTryCatch::Analyze(TCustomSqlStatement* parent) {
  TCustomSqlStatement::Analyze(parent);
  if (!RootNode || RootNode->NodeType != 109) return -1;
  return Guarded([&] {
    // TRY is analyzed before CATCH, in the order of the source.
    AnalyzeBody(Raw()->TryStatements, this);
    AnalyzeBody(Raw()->CatchStatements, this);
    return 0;
  });
}

void TMssqlTryCatch::modelParts(Parts& p) {
  const _TMssqlTryCatch& raw = *Raw();
  p.kw(raw.TryBeginKeyword).kw(raw.TryKeyword);
  BlockParts(p, raw.TrySemicolon, TryStatements());
  p.closingLine(StatementIndent(p)).kw(raw.TryEndKeyword).kw(raw.TryEndTryKeyword);
  // CATCH starts on a new line, and the statement's terminator is written once, behind END CATCH.
  p.line().kw(raw.CatchBeginKeyword).kw(raw.CatchKeyword);
  BlockParts(p, raw.CatchSemicolon, CatchStatements());
  p.closingLine(StatementIndent(p)).kw(raw.CatchEndKeyword).kw(raw.CatchEndCatchKeyword).kw(TerminatorOf(*this));
}

}  // namespace vorantis
