// The SQL that a string literal holds, parsed and formatted: EXEC ('select a from t').
#pragma once

#include <memory>

#include "core/parts.h"
#include "core/sqlstring.h"

namespace vorantis {

class TVorantisParser;

/// Holds the statements in a literal of another statement, which outlives them. nullptr when the token is no string, or
/// its text does not parse.
std::unique_ptr<TVorantisParser> ParseSqlInString(const TSourceToken& token, TCustomSqlStatement& statement);

/// A string for a linked server goes to one of unknown make, so no rule may change its text.
enum class RunsOn : bool { kThisServer, kOtherServer };
/// Of the SQL that this thread is formatting.
RunsOn ServerOfSql();

/// Formats the SQL in a literal; later lines start under its first character. False when the token is no string, or its
/// text does not parse.
bool FormatSqlInString(TSourceToken& token, RunsOn server = RunsOn::kThisServer);
/// Names the token, with its SQL formatted where the options hold. Printing leaves the token as it is.
void SqlStringParts(Parts& p, TSourceToken* token, RunsOn server = RunsOn::kThisServer);

}  // namespace vorantis
