#include "nodes/constants.h"

#include "core/parts.h"

namespace vorantis {

void TLz_Const::parts(Parts& p) { p.kw(ValueToken).tokens(*this); }

void TLz_ConstWithNode::parts(Parts& p) { p.kw(ValueToken).tokens(*this).child(Operand).kw(UnitToken); }

}  // namespace vorantis
