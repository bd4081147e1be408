// SQL that stands inside a string literal: EXEC ('select ''x''').
#pragma once

#include <string>
#include <string_view>

#include "core/token.h"

namespace vorantis {

/// The text between the quotes, with their doubling undone. Empty for any token but a string long enough to hold SQL.
std::u16string SqlInString(const TSourceToken& token);
/// The same with its later lines moved left by the column in which the source has it begin, if they all stand that far
/// in: what undoes IndentSqlString.
std::u16string OutdentedSqlInString(const TSourceToken& token);
/// The token's literal, N and quotes included, with another text inside. Later lines start under its first character.
std::u16string StringWithSql(const TSourceToken& token, std::u16string_view sql);
/// The token's literal as it is written at a column.
std::u16string IndentSqlString(const TSourceToken& token, int column);

}  // namespace vorantis
