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

/// The literal with its SQL formatted; later lines start under its first character. Empty when the token is no string,
/// or its text does not parse.
std::u16string FormattedSqlString(const TSourceToken& token);
/// Gives the token that text. False when there is none.
bool FormatSqlInString(TSourceToken& token);
/// Names the token, with its SQL formatted where the options hold. Printing leaves the token as it is.
void SqlStringParts(Parts& p, TSourceToken* token);

}  // namespace vorantis
