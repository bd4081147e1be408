// Questions about the solid tokens around a token.
#pragma once

#include "core/token.h"
#include "dialects/mssql/tokencodes.h"

namespace vorantis {

inline const TSourceToken* Before(const TSourceToken* token) { return token ? token->NextSolidToken(-1) : nullptr; }
inline const TSourceToken* After(const TSourceToken* token) { return token ? token->NextSolidToken(1) : nullptr; }

template <class... Codes>
bool IsOneOf(const TSourceToken* token, Codes... codes) {
  return token && ((token->TokenCode == codes) || ...);
}

/// WITH c AS (..) (SELECT ..): a parenthesis behind another one begins what uses the common table expressions.
inline bool IsMainQueryInParentheses(const TSourceToken& token) {
  return IsOneOf(&token, '(') && IsOneOf(Before(&token), ')');
}

}  // namespace vorantis
