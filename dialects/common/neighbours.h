// Questions about the solid tokens around a token.
#pragma once

#include "core/layout.h"
#include "core/token.h"
#include "nodes/tokenspan.h"

namespace vorantis {

inline const TSourceToken* Before(const TSourceToken* token) { return token ? token->NextSolidToken(-1) : nullptr; }
inline const TSourceToken* After(const TSourceToken* token) { return token ? token->NextSolidToken(1) : nullptr; }

template <class... Codes>
bool IsOneOf(const TSourceToken* token, Codes... codes) {
  return token && ((token->TokenCode == codes) || ...);
}

/// A word that is not reserved, or a quoted name.
bool IsName(const TSourceToken* token);
/// What follows a or t.a
const TSourceToken* BehindName(const TSourceToken* token);

/// Behind the token stands a name or another operand, whichever word that is: behind a comma, an operator, SELECT,
/// OPEN, CREATE TABLE. False for nullptr.
bool DemandsName(const TSourceToken* token);
/// Do the words stand right before the token?
bool Follows(const TSourceToken& token, std::initializer_list<std::u16string_view> words);

/// UPDATE IGNORE t: behind its verb the word says how, and the table comes next. In UPDATE ignore SET it is the table.
bool IsModifier(const TSourceToken& word);

/// The SELECT, INSERT, UPDATE, DELETE or MERGE that uses the common table expressions of a WITH; nullptr without one.
const TSourceToken* MainWordOf(const TSourceToken& with);
/// Does SELECT or WITH stand behind the parentheses that open here?
bool IsQueryInParentheses(const TSourceToken* token);
/// WITH c AS (..) (SELECT ..): a parenthesis behind another one begins what uses the common table expressions.
inline bool IsMainQueryInParentheses(const TSourceToken& token) {
  return IsOneOf(&token, '(') && IsOneOf(Before(&token), ')');
}

}  // namespace vorantis
