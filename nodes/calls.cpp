#include "nodes/calls.h"

#include "core/lzfmtopt.h"
#include "core/parts.h"
#include "core/tokencodes.h"

namespace vorantis {
namespace {

/// In printed text a row of arguments that gets too long has several lines.
ListStyle ArgumentStyle(Parts& p, TLz_List* arguments) {
  constexpr uint8_t kLongestRow = 40;
  const int width = p.isPrinted() ? p.widthOf(arguments) : 0;
  if (width >= 0 && width <= kLongestRow) return ListStyle::Inline();
  return {.wrapped = GlobalFmtOpt.FunctionArgumentListStyle, .comma = p.breaks().comma, .width = kLongestRow};
}

/// ORDER [SIBLINGS] BY items
void OrderByParts(Parts& p, const TLz_DummyNode* clause) {
  if (!clause) return;
  p.kw(clause->NodeToken(0), u"order").kw(clause->NodeToken(1), u"by").tokens(*clause, 2).list(clause->List1());
}

}  // namespace

void TLz_AnalyticFunction::parts(Parts& p) {
  p.child(Before);
  if (Before && !LeftParenToken && !PartitionList && !OrderByClause) return;  // no OVER follows
  if (NodeTokens().Count()) {
    p.tokens(*this);
  } else {
    p.kw(nullptr, u"over");
  }
  p.kw(LeftParenToken, u"(");
  if (PartitionList) {
    p.kw(PartitionToken, u"partition").kw(ByToken, u"by").list(PartitionList);
  } else {
    p.kw(PartitionToken).kw(ByToken);
  }
  OrderByParts(p, OrderByClause);
  p.child(WindowFrame).kw(RightParenToken, u")");
}

void TLz_FuncCall::SetNameAttr(TLz_Attr* name) {
  name_ = name;
  if (!name) return;
  name->IsFunctionName = true;
  TSourceToken* token = name->GetNameToken();
  if (token && token->TokenCode != TC_UPDATE) token->ObjectKind = lokFunction;
}

std::u16string TLz_FuncCall::GetFunctionName() const { return name_ ? name_->AsText() : std::u16string(); }

void TLz_FuncCall::parts(Parts& p) {
  p.child(name_).glue().kw(LeftParenToken, u"(").kw(QuantifierToken);
  p.list(Arguments, ArgumentStyle(p, Arguments));
  OrderByParts(p, OrderByClause);
  p.tokens(*this).kw(RightParenToken, u")").child(OverClause);
}

void TLz_CastArg::parts(Parts& p) { p.child(Operand).kw(AsToken, u"as").child(TargetType).tokens(*this); }

void TLz_MySQLGroupConcat::parts(Parts& p) {
  p.kw(DistinctToken).list(ArgumentList);
  p.kw(OrderKeyword).kw(ByKeyword).list(OrderByList).kw(DirectionToken);
  p.kw(SeparatorKeyword).kw(SeparatorValue);
}

}  // namespace vorantis
