// Literals.
#pragma once

#include "core/node.h"

namespace vorantis {

/// What a literal is. The values are those of TLz_Const::ConstKind.
enum TLzConstKind : uint16_t {
  ckHostVariable = 10,  ///< :a INDICATOR :b
  ckDecimal = 63,
  ckWord = 71,  ///< a keyword or name as a value: YEAR in EXTRACT(YEAR FROM d)
  ckInteger = 72,
  ckNull = 82,
  ckDefault = 84,
  ckVariable = 85,        ///< @a
  ckSystemVariable = 89,  ///< @@a
  ckDate = 180,           ///< DATE '2020-01-31'
  ckIntervalYear = 181,   ///< INTERVAL '10' YEAR (3) TO MONTH, and so on for the other units
  ckIntervalMonth = 182,
  ckIntervalDay = 183,
  ckIntervalHour = 184,
  ckIntervalMinute = 185,
  ckIntervalSecond = 186,
  ckString = 322,
  ckIntervalExpression = 378,  ///< INTERVAL a + 1 DAY
  ckSpecialRegister = 379,     ///< CURRENT DEFAULT TRANSFORM GROUP
  ckSequence = 380,            ///< NEXT VALUE FOR seq
  ckTimestamp = 385,           ///< TIMESTAMP '2020-01-31 10:00'
};

/// A literal. One of several words has them all as own tokens; its value is the string of DATE '2020-01-31', the first
/// word of CURRENT DATE, and nullptr for the others.
class TLz_Const : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 33;
  explicit TLz_Const(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"const"; }

  uint16_t ConstKind = 0;  ///< TLzConstKind
  TSourceToken* ValueToken = nullptr;

  // Of INTERVAL '4 5:12:10.2' DAY (2) TO SECOND (1) and of INTERVAL '1.5' SECOND (2, 1); nullptr where there is none.
  TSourceToken* IntervalPrecision() const;          ///< the 2
  TSourceToken* IntervalToPart() const;             ///< the unit behind TO
  TSourceToken* IntervalFractionPrecision() const;  ///< the 1

  TLz_Node* IntervalExpr() const;  ///< of INTERVAL a + 1 DAY
  TLz_Node* SequenceName() const;  ///< of NEXT VALUE FOR s

 private:
  bool IsInterval() const { return ConstKind >= ckIntervalYear && ConstKind <= ckIntervalSecond; }
};

/// INTERVAL expression unit (MySQL), NEXT VALUE FOR sequence (DB2): tokens around a node.
class TLz_ConstWithNode : public TLz_Const {
 public:
  explicit TLz_ConstWithNode(Owner owner = {}) : TLz_Const(owner) {}
  void parts(Parts& p) override;

  TLz_Node* Operand = nullptr;
  TSourceToken* UnitToken = nullptr;
};

/// Names stand in it: in INTERVAL a + 1 DAY, and in NEXT VALUE FOR s.
inline bool HasNames(TLz_Node* constant) {
  const TLz_Const* value = AsIf<TLz_Const>(constant);
  return value && (value->IntervalExpr() || value->SequenceName());
}

}  // namespace vorantis
