// Notes between the statements of a page, which keep their words as they are written.
#pragma once

#include "driver/sqlstatement.h"

namespace vorantis {

/// Open points: none. In SQL the word before such a colon is a label, which begins a statement.
bool HasHeading(const TSourceToken& first);
/// insert new orders by hand. Of SQL it has the first word, and no parse has got further than to names.
bool IsProse(const TCustomSqlStatement& statement, bool hasFailed);

}  // namespace vorantis
