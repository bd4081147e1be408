// A script as XML.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

/// Nothing when there are errors.
std::optional<Text> ScriptAsXml(Session& session, TextView sql, Lines& errors);
/// The tables and columns that the WHERE clause of the first query names.
void ListInvolvedObjects(Session& session, TextView sql, Lines& out);

}  // namespace vorantis::demo
