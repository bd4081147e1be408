#include "dialects/db2/elements/declarations.h"

#include "core/parts.h"

namespace vorantis {
namespace {

void DefaultParts(Parts& p, const TLz_DummyNode* clause) {
  p.within(clause, [&] { p.phrase(clause->Node1, [&] { p.kw(clause->Token1).child(clause->Node1); }); });
}

}  // namespace

void _TDb2SqlVariableDeclaration::parts(Parts& p) {
  p.phrase(VariableNames, [&] { DefaultParts(p.tokens(*this).list(VariableNames).child(Datatype), DefaultClause); });
}

void _TDb2ConditionDeclaration::parts(Parts& p) {
  p.tokens(*this).kw(ConditionName).kw(ConditionToken).kw(ForToken);
  p.within(ConditionValue, [&] { ConditionValue->parts(p); });
}

void _TDb2ReturnCodesDeclaration::parts(Parts& p) {
  p.tokens(*this).kw(SqlCodeToken).kw(IntegerToken);
  if (SqlStateToken) p.kw(SqlStateToken).kw(CharToken).glue().kw(LeftParenToken).kw(LengthToken).kw(RightParenToken);
  DefaultParts(p, DefaultClause);
}

void _TDb2StatementDeclaration::parts(Parts& p) { p.tokens(*this).list(StatementNames).kw(StatementToken); }

}  // namespace vorantis
