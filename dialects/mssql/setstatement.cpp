#include "dialects/mssql/setstatement.h"

#include "driver/analysis.h"
#include "nodes/calls.h"

namespace vorantis {

TMssqlSet::TMssqlSet(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstMssqlSet;
}

TLz_Node* TMssqlSet::MethodCall() const { return Raw()->MethodCall; }

void TMssqlSet::ReleaseParse() {
  TCustomSqlStatement::ReleaseParse();
  CursorStatement = nullptr;
}

int TMssqlSet::Analyze(TCustomSqlStatement* parent) {
  TCustomSqlStatement::Analyze(parent);
  if (!RootNode || RootNode->NodeType != 140) return -1;
  return Guarded([&] {
    AnalyzeOperand(ValueExpr(), this, elmssqlset);
    if (Raw()->CursorQuery) CursorStatement = NewNestedSelect(this, Raw()->CursorQuery);
    return 0;
  });
}

void TMssqlSet::modelParts(Parts& p) {
  const _TMssqlSet& raw = *Raw();
  p.tokens(raw).kw(raw.SetKeyword).child(raw.Target).op(raw.AssignOperator).child(raw.ValueExpr).child(raw.MethodCall);
  if (!raw.CursorQuery) return;
  p.kw(raw.CursorKeyword).kw(raw.CursorScope).kw(raw.CursorScroll).kw(raw.CursorType).kw(raw.CursorLock);
  p.kw(raw.TypeWarning).line().kw(raw.ForKeyword).child(CursorStatement);
}

}  // namespace vorantis
