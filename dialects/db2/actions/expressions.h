// Actions of DB2's expressions and constants.
#pragma once

#include "dialects/common/actions/expressions.h"

namespace vorantis::db2 {

using namespace actions;

/// NEXT VALUE FOR sequence, NEXTVAL FOR sequence
TLz_Const* MakeSequenceValue(Parser& p, TSourceToken* word, TSourceToken* value, TSourceToken* forToken,
                             TLz_Node* sequence);
/// 3 DAYS
TLzCustomExpression* MakeDuration(Parser& p, TLz_Node* amount, TSourceToken* unit);

}  // namespace vorantis::db2
