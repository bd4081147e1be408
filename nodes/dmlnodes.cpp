#include "nodes/dmlnodes.h"

#include "nodes/phrases.h"

namespace vorantis {

void TLz_RowValueExpressionListNode::parts(Parts& p) {
  p.phrase(RowOf(ValueList, Fields), [&] {
    p.tokens(*this).kw(LeftParen, u"(");
    RowParts(p, ValueList, Fields);
    p.kw(RightParen, u")");
  });
}

void TLz_TableValueConstructor::parts(Parts& p) {
  p.phrase(RowList,
           [&] { p.kw(LeftParen, u"(").kw(ValuesToken, u"values").list(RowList, Stacked(p)).kw(RightParen, u")"); });
}

}  // namespace vorantis
