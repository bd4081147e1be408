/*
 * Turns the raw nodes of TRANSFORM and PARAMETERS into a model and lays them out again; the two
 * pointers that AnalyzeElement fills are emptied by ClearAnalysis and written by modelParts.
 */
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
  InnerSelect = NewNestedSelect(this, raw.QueryNode);  // first: Sales!Amount is a column if the query reads Sales
  ValueField = Make<TLzField>();
  ValueField->SetSourceNode(raw.ValueTarget);
  // The alias is copied separately, because AnalyzeFieldExpr gets only the expression behind it.
  ValueField->AliasClause = raw.ValueTarget->AliasClause;
  AnalyzeFieldExpr(this, raw.ValueTarget->ResValue, ValueField);
  // The heading gets no field of its own; modelParts takes it from the raw node.
  AnalyzeOperand(raw.PivotExpr, this, elUnknown);
}

void TAccessTransform::modelParts(Parts& p) {
  p.kw(Raw().TransformToken).child(ValueField);
  p.line().child(InnerSelect);
  p.line().kw(Raw().PivotToken).argument(PivotExpr());
}

void TAccessParameters::modelParts(Parts& p) {
  p.kw(Raw().ParametersToken).each(ParameterList(), ListStyle::Inline(), [&](TLzItem parameter) {
    p.space().child(parameter.node());
  });
}

}  // namespace vorantis
