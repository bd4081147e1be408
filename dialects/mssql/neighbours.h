// Questions about the solid tokens around a token.
#pragma once

#include "core/token.h"

namespace vorantis {

inline const TSourceToken* Before(const TSourceToken* token) { return token ? token->NextSolidToken(-1) : nullptr; }
inline const TSourceToken* After(const TSourceToken* token) { return token ? token->NextSolidToken(1) : nullptr; }

template <class... Codes>
bool IsOneOf(const TSourceToken* token, Codes... codes) {
  return token && ((token->TokenCode == codes) || ...);
}

}  // namespace vorantis
