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
  const Words& words = EntryOf(kWords, OptionKind);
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
    inSource_.Add(*this, item);
    ends_.Add(*this, item.node() ? item.node()->StartToken() : item.token());
    ends_.Add(*this, item.node() ? item.node()->EndToken() : item.token());
  }
}

/// As the source has it, but for the operands: a caller may have changed, added or removed some.
void TLz_PivotClause::parts(Parts& p) {
  if (!p.writesText() || !HasRange() || !inSource_.Count()) return TLzSimpleNode::parts(p);
  TSourceToken* token = StartToken();
  const auto tokensTo = [&](const TSourceToken* end) {
    for (; token && token != end; token = token->NextSolidToken(1)) p.kw(token);
  };
  const auto isSame = [](TLzItem a, TLzItem b) { return a.node() == b.node() && a.token() == b.token(); };
  const auto isAdded = [&](TLzItem operand) {
    return std::ranges::none_of(inSource_, [&](TLzItem item) { return isSame(item, operand); });
  };
  bool follows = false;  // an item of the same list
  const auto write = [&](TLzItem operand, TSourceToken* comma, const TSourceToken* start) {
    const auto separator = [&] {
      if (follows) p.kw(comma, u",");
    };
    follows |= p.listItem(separator, [&] {
      tokensTo(start ? start : token);
      p.kw(operand.token()).child(operand.node());
    });
  };
  int next = 0;
  const auto writeAdded = [&] {
    for (; next < CountOf(Operands) && isAdded(Operands->Items(next)); ++next) {
      write(Operands->Items(next), nullptr, nullptr);
    }
  };
  for (int i = 0; i < inSource_.Count(); ++i) {
    TSourceToken* const comma = inSource_[i].SeparatorToken();
    tokensTo(comma ? comma : ends_[2 * i]);
    if (comma) token = comma->NextSolidToken(1);
    follows &= comma != nullptr;
    writeAdded();
    if (next < CountOf(Operands) && isSame(Operands->Items(next), inSource_[i])) {
      write(Operands->Items(next++), comma, ends_[2 * i]);
    }
    token = ends_[2 * i + 1]->NextSolidToken(1);
  }
  writeAdded();
  tokensTo(EndToken()->NextSolidToken(1));
}

void TLz_PivotTable::parts(Parts& p) {
  if (p.isPretty()) p.line();
  p.kw(PivotKeyword).child(PivotClause).child(AliasClause);
}

}  // namespace vorantis
