#include "dialects/access_mdx/accesssqlstatement.h"

#include "driver/analysis/analysis.h"
#include "driver/model/fields.h"

namespace vorantis {

void TAccessTransform::ClearAnalysis() {
  TElementStatement::ClearAnalysis();
  ValueField = nullptr;
  InnerSelect = nullptr;
}

void TAccessTransform::AnalyzeElement() {
  const _TAccessTransform& raw = Raw();
  ValueField = Make<TLzField>();
  ValueField->SetSourceNode(raw.ValueTarget);
  ValueField->AliasClause = raw.ValueTarget->AliasClause;
  AnalyzeFieldExpr(this, raw.ValueTarget->ResValue, ValueField);
  InnerSelect = NewNestedSelect(this, raw.QueryNode);
  AnalyzeOperand(raw.PivotExpr, this, elUnknown);
}

void TAccessTransform::modelParts(Parts& p) {
  p.kw(Raw().TransformToken).child(ValueField);
  p.line().child(InnerSelect);
  p.line().kw(Raw().PivotToken).child(PivotExpr());
}

void TAccessParameters::modelParts(Parts& p) {
  p.kw(Raw().ParametersToken);
  for (TLzItem parameter : ItemsOf(ParameterList())) p.kw(parameter.SeparatorToken()).child(parameter.node());
}

}  // namespace vorantis
