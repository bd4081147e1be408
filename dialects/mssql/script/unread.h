// Which statements no grammar reads, and are no errors.
#pragma once

#include "core/token.h"

namespace vorantis::mssql {

/// Behind CREATE, ALTER or DROP: the first word of a kind of object that the server has and the commands have not.
bool IsKindOfObject(const TSourceToken* word);
/// The first word of a statement that no rule has, and that is no error: DENY, CREATE SEQUENCE, OPEN MASTER KEY.
bool StartsUnread(const TSourceToken& word);

}  // namespace vorantis::mssql
