#include "dialects/oracle/elements/phrases.h"

#include "nodes/sourcerun.h"

namespace vorantis::oracle {

void SideBySide(Parts& p, TLz_List* clauses) { p.list(clauses, {.separator = spBlank}); }

void StackedList(Parts& p, TSourceToken* open, TLz_List* items, TSourceToken* close) {
  p.phrase(items, [&] { p.kw(open).list(items, ListStyle::Stacked()).kw(close); });
}

void OwnLine(Parts& p, TLz_Node* clause) {
  if (clause) p.line().child(clause);
}

Parts& NestedStatement(Parts& p, TCustomSqlStatement* statement, TSourceToken* before, TSourceToken* behind) {
  if (statement || !before || !behind) return p.child(statement);
  return p.hang([&] { TouchingRun(p, before->NextSolidToken(1), behind->NextSolidToken(-1)); });
}

}  // namespace vorantis::oracle
