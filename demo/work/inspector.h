// Four ways to the database objects of a script.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

/// Each statement's names by their kind; nothing where there is no SQL.
std::optional<Outline> InspectObjects(Session& session, TextView sql, Lines& errors);
/// Puts view_ before the name of every table, while the script is analysed.
void ReplaceTablesByViews(Session& session, TextView sql, Lines& out, Lines& errors);
/// The tables and columns in the WHERE clause of each query.
void ListObjectsInWhereClauses(Session& session, TextView sql, Lines& out, Lines& errors);
/// The report of the script explorer.
void FetchObjects(Session& session, TextView sql, Lines& out);

}  // namespace vorantis::demo
