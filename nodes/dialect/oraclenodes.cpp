#include "nodes/dialect/oraclenodes.h"

#include <algorithm>

#include "nodes/phrases.h"

namespace vorantis {

void TLz_XmlQueryParam::parts(Parts& p) {
  const int behind = std::max(0, NodeTokens().Count() - 2);  // RETURNING CONTENT
  p.tokens(*this, 0, behind).child(PassingExpr).tokens(*this, behind);
}

void TLz_XmlSerialize::parts(Parts& p) {
  p.kw(DocumentToken).child(ValueExpr).kw(AsToken).child(TargetType).tokens(*this);
}

void TLz_XmlElement::parts(Parts& p) {
  p.child(ElementName).kw(NameComma).kw(AttributesKeyword);
  if (AttributeList) {
    RowParts(p.kw(AttributeList->NodeToken(0), u"("), AttributeList, AttributeFields);
    p.kw(AttributeList->NodeToken(1), u")");
  }
  RowParts(p.kw(ContentComma), ContentList, ContentFields);
}

void TLz_XmlRoot::parts(Parts& p) { p.child(XmlExpr).tokens(*this); }

void TLz_SequenceOption::parts(Parts& p) { p.tokens(*this).child(OptionValue); }

void TLz_PivotTable::parts(Parts& p) {
  if (p.isPretty()) p.line();
  p.kw(PivotKeyword).child(PivotClause).child(AliasClause);
}

}  // namespace vorantis
