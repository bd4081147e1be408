#include "dialects/mssql/elements/elements.h"
#include "dialects/mssql/mssqlsqlstatement.h"
#include "driver/analysis/analysis.h"

namespace vorantis {
namespace {

template <class T>
TCustomSqlStatement* Make(TCustomSqlStatement& parent) {
  return parent.Make<T>(parent.Vendor());
}

struct Row {
  uint16_t nodeType;
  TCustomSqlStatement* (*make)(TCustomSqlStatement& parent);
};

#define VORANTIS_ROW(class_, made, nodeType) {nodeType, Make<class_>},
constexpr Row kRows[] = {VORANTIS_MSSQL_STATEMENTS(VORANTIS_ROW)};
#undef VORANTIS_ROW

}  // namespace

TCustomSqlStatement* MakeNestedStatement(TCustomSqlStatement& parent, const TLz_Node& element) {
  for (const Row& row : kRows) {
    if (row.nodeType == element.NodeType) return row.make(parent);
  }
  return Make<TUnknownSqlStatement>(parent);
}

TCustomSqlStatement* _TMssqlStmt::MakeStatement(TCustomSqlStatement* parent) {
  if (!Statement && InnerElement) {
    Statement = MakeNestedStatement(*parent, *InnerElement);
    Statement->RootNode = InnerElement;
    Statement->TerminatorToken = InnerElement->SemicolonToken();
    Statement->ShareEvents(parent->Events());
  }
  return Statement;
}

TCustomSqlStatement* _TMssqlStmt::AnalyzeNode(TCustomSqlStatement* parent) {
  if (MakeStatement(parent)) AdoptStatement(parent, Statement, InnerElement);
  return Statement;
}

}  // namespace vorantis
