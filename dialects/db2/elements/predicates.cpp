#include "dialects/db2/elements/predicates.h"

#include <utility>

#include "core/lzfmtopt.h"
#include "nodes/phrases.h"

namespace vorantis {

void _TDb2DataFilter::parts(Parts& p) { p.tokens(*this).child(FilterFunction); }

void _TDb2ExploitationRuleItem::parts(Parts& p) {
  p.tokens(*this).kw(KeyParameterName).kw(KeyRightParenToken).kw(UseToken).kw(SearchMethodName);
  EnclosedList(p, SearchArguments);
}

void _TDb2IndexExploitation::parts(Parts& p) {
  p.tokens(*this, 0, 2).kw(ExactToken).tokens(*this, 2).kw(IndexExtensionName);  // SEARCH BY [EXACT] INDEX EXTENSION
  p.within(ExploitationRules, [&] {
    for (TLzItem rule : *ExploitationRules) p.child(rule.node());
  });
}

void _TDb2PredicateSpecification::parts(Parts& p) {
  constexpr int kWhenIndent = 2;
  p.kw(PredicatesToken).kw(OpenParenToken).line(kWhenIndent).kw(WhenToken).space().kw(OperatorToken).space();
  p.child(Constant).kw(ExpressionToken).kw(AsToken).kw(ExpressionNameToken);
  TLz_Node* clauses[] = {DataFilter, IndexExploitation};
  if (ClauseOrder == kIndexFirst) std::swap(clauses[0], clauses[1]);
  for (TLz_Node* clause : clauses) {
    if (clause) p.line(GlobalFmtOpt.IndentSize).child(clause);
  }
  p.kw(CloseParenToken);
}

}  // namespace vorantis
