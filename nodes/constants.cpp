/*
 * Writes literals back and finds the pieces of interval and sequence literals. Interval fields are
 * looked up among the own tokens by position or word, whereas an operand is read by a cast that
 * relies on ConstKind alone, so those two kinds belong only on a TLz_ConstWithNode.
 */
#include "nodes/constants.h"

#include "core/parts.h"
#include "nodes/tokenspan.h"

namespace vorantis {

// The value can be one of the own tokens, as in DATE '2020-01-31'; writing both would repeat it.
void TLz_Const::parts(Parts& p) { p.kw(NodeTokens().Count() ? nullptr : ValueToken).tokens(*this); }

TSourceToken* TLz_Const::IntervalPrecision() const {
  constexpr int kBehindUnit = 3;  // INTERVAL '4' DAY (
  return IsInterval() && IsWord(NodeToken(kBehindUnit), u"(") ? NodeToken(kBehindUnit + 1) : nullptr;
}

TSourceToken* TLz_Const::IntervalToPart() const { return IsInterval() ? OwnTokenBehind(*this, u"to") : nullptr; }

TSourceToken* TLz_Const::IntervalFractionPrecision() const {
  constexpr int kBehindTo = 3;  // TO SECOND ( 1
  if (!IsInterval()) return nullptr;
  TSourceToken* ofSeconds = OwnToken(*this, u"to", kBehindTo);
  // SECOND (2, 1) has no TO, so its second number is the one behind the comma.
  return ofSeconds ? ofSeconds : OwnTokenBehind(*this, u",");
}

TLz_Node* TLz_Const::IntervalExpr() const {
  return ConstKind == ckIntervalExpression ? As<TLz_ConstWithNode>(this)->Operand : nullptr;
}

TLz_Node* TLz_Const::SequenceName() const {
  return ConstKind == ckSequence ? As<TLz_ConstWithNode>(this)->Operand : nullptr;
}

void TLz_ConstWithNode::parts(Parts& p) {
  p.phrase(Operand, [&] { p.tokens(*this).child(Operand).kw(UnitToken); });
}

}  // namespace vorantis
