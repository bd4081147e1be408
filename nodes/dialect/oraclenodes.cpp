#include "nodes/dialect/oraclenodes.h"

#include <algorithm>

#include "nodes/phrases.h"

namespace vorantis {

void TLz_LogErrorsClause::parts(Parts& p) { SpanParts(p, *this, {ErrorTable}); }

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

void TLz_SequenceOption::parts(Parts& p) {
  struct Words {
    std::u16string_view first, second;
    bool hasValue = true;
  };
  static constexpr Words kWords[] = {
      {u"increment", u"by"}, {u"start", u"with"},        {u"maxvalue", {}},     {u"nomaxvalue", {}, false},
      {u"minvalue", {}},     {u"nominvalue", {}, false}, {u"cycle", {}, false}, {u"nocycle", {}, false},
      {u"cache", {}},        {u"nocache", {}, false},    {u"order", {}, false}, {u"noorder", {}, false},
  };
  const Words& words = kWords[OptionKind];
  const TSourceToken* first = FirstKeyword();
  const bool isScanned = first && !first->SavedText().empty();
  const bool isAsWritten = first && SameTextIgnoreCase(isScanned ? first->SavedText() : first->GetText(), words.first);
  p.phrase(words.hasValue ? OptionValue : nullptr, [&] {
    if (isAsWritten) {
      p.tokens(*this);
    } else {  // built by hand, or of another kind than it was
      p.kw(nullptr, words.first).kw(nullptr, words.second);
    }
    if (words.hasValue) p.child(OptionValue);
  });
}

void TLz_PivotClause::SetOperands(TLz_List* operands) {
  Operands = operands;
  for (TLzItem item : ItemsOf(operands)) {
    ends_.Add(*this, item.node() ? item.node()->StartToken() : item.token());
    ends_.Add(*this, item.node() ? item.node()->EndToken() : item.token());
  }
}

void TLz_PivotClause::parts(Parts& p) {
  if (!p.writesText() || !HasRange() || 2 * CountOf(Operands) != ends_.Count()) return TLzSimpleNode::parts(p);
  TSourceToken* token = StartToken();
  const auto tokensTo = [&](const TSourceToken* end) {
    for (; token && token != end; token = token->NextSolidToken(1)) p.kw(token);
  };
  bool follows = false;  // an item of the same list
  for (int i = 0; i < CountOf(Operands); ++i) {
    const TLzItem operand = Operands->Items(i);
    TSourceToken* const comma = operand.SeparatorToken();
    tokensTo(comma ? comma : ends_[2 * i]);
    if (comma) token = comma->NextSolidToken(1);
    const auto separator = [&] {
      if (comma && follows) p.kw(comma);
    };
    const bool isThere = p.listItem(separator, [&] {
      tokensTo(ends_[2 * i]);
      p.kw(operand.token()).child(operand.node());
    });
    follows = isThere || (comma && follows);
    token = ends_[2 * i + 1]->NextSolidToken(1);
  }
  tokensTo(EndToken()->NextSolidToken(1));
}

void TLz_PivotTable::parts(Parts& p) {
  if (p.isPretty()) p.line();
  p.kw(PivotKeyword).child(PivotClause).child(AliasClause);
}

}  // namespace vorantis
