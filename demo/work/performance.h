// A long script, parsed one statement at a time.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

/// Every step goes to the log with its time, and to `out`. A statement that fails is saved beside the program, in a
/// file that is named after its first and last token: 2_1_2_25.sql.
void ParseFileWithLog(Session& session, TextView fileName, Lines& out);

}  // namespace vorantis::demo
