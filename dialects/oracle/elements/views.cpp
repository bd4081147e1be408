/*
 * Lists the column aliases of a view one below the other and passes their constraints to the
 * analysis. The clause hands the statement to each item, and the item hands it on with each
 * constraint.
 */
#include "dialects/oracle/elements/views.h"

#include "dialects/oracle/elements/phrases.h"
#include "driver/analysis/analysis.h"

namespace vorantis {

using namespace oracle;

void _TOracleViewAliasItem::parts(Parts& p) {
  p.kw(AliasName);
  SideBySide(p, InlineConstraints);
  p.child(OutOfLineConstraint);
}

int _TOracleViewAliasItem::AnalyzeNode(TCustomSqlStatement* statement) {
  for (TLzItem constraint : ItemsOf(InlineConstraints)) AnalyzeConstraint(constraint.as<TLzConstraint>(), statement);
  // A plain alias carries no constraint of the view, so the pointer may be null.
  if (OutOfLineConstraint) AnalyzeConstraint(OutOfLineConstraint, statement);
  return 0;
}

void _TOracleViewAliasClause::parts(Parts& p) { StackedList(p, LeftParen, AliasItems, RightParen); }

int _TOracleViewAliasClause::AnalyzeNode(TCustomSqlStatement* statement) {
  for (TLzItem item : ItemsOf(AliasItems)) item.as<_TOracleViewAliasItem>()->AnalyzeNode(statement);
  return 0;
}

}  // namespace vorantis
