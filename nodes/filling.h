// Routines pass long rows of values and put whole messages together. Laid out, those go on in the next line.
#pragma once

#include "core/parts.h"

namespace vorantis {

/// A value there is part of a statement of a routine, not of the SQL in it.
inline bool IsInRoutine(uint8_t location) { return location >= elplsqlexpr && location <= elmysqlunknown; }

/// Items with as many to a line as fit. One that is wide, or takes several lines, has its lines to itself.
void FilledList(Parts& p, TLz_List* list);

}  // namespace vorantis
