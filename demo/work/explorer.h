// Which objects a script touches, and where.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

/// Servers, databases, schemas, their objects and columns; below each the places where the script names it.
Outline ExploreScript(Session& session, TextView sql, Lines& errors);
/// The same as plain text, of a script that has been parsed.
Text ObjectReport(const TVorantisParser& parser);
/// Where a word begins in a script whose lines end in "\n". Should another text stand at its line and column by now,
/// it is searched for from that line on.
std::optional<size_t> Locate(const Occurrence& occurrence, TextView script);

}  // namespace vorantis::demo
