#include "dialects/common/neighbours.h"

#include <algorithm>
#include <utility>

#include "core/layout.h"

namespace vorantis {

bool IsName(const TSourceToken* token) {
  return token && (token->TokenKind == tkIdentifier || token->TokenKind == tkDoubleQuotedName ||
                   token->TokenKind == tkBracketedName || token->TokenKind == tkBracedName);
}

bool StartsLine(const TSourceToken& token) { return BreaksLineBefore(token) || !Before(&token); }

bool Follows(const TSourceToken& token, std::initializer_list<std::u16string_view> words) {
  const TSourceToken* before = token.NextSolidToken(-static_cast<int>(words.size()));
  return std::ranges::all_of(
      words, [&](std::u16string_view word) { return IsWord(std::exchange(before, After(before)), word); });
}

bool IsModifier(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  return next && !IsOneOf(next, ';', ',', '.', ')', '=', TC_AS, TC_SET, TC_VALUES, TC_SELECT);
}

bool IsCommonTableExpression(const TSourceToken& with) {
  const TSourceToken* token = After(&with);
  if (!IsName(token)) return false;
  token = After(token);
  if (IsOneOf(token, '(')) {
    do token = After(token);
    while (IsName(token) || IsOneOf(token, ','));
    if (!IsOneOf(token, ')')) return false;
    token = After(token);
  }
  return IsOneOf(token, TC_AS) && IsOneOf(After(token), '(');
}

const TSourceToken* MainWordOf(const TSourceToken& with) {
  int depth = 0;
  for (const TSourceToken* token = After(&with); token; token = After(token)) {
    if (IsOneOf(token, ';', TC_GO) || (token->Marks & StartsStatementMark)) break;
    if (depth == 0 && IsMainQueryInParentheses(*token)) {
      while (IsOneOf(token, '(')) token = After(token);
      return token;
    }
    depth += IsOneOf(token, '(') - IsOneOf(token, ')');
    if (depth == 0 && IsOneOf(token, TC_SELECT, TC_INSERT, TC_UPDATE, TC_DELETE, TC_MERGE)) return token;
  }
  return nullptr;
}

bool IsQueryInParentheses(const TSourceToken* token) {
  while (IsOneOf(token, '(')) token = After(token);
  return IsOneOf(token, TC_SELECT, TC_WITH);
}

}  // namespace vorantis
