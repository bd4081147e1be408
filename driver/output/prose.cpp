#include "driver/output/prose.h"

#include <utility>

#include "core/layout.h"
#include "driver/model/phrases.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

bool EndsPhrase(const TSourceToken& token) {
  const TSourceToken* next = token.NextSolidToken(1);
  return !next || next->IsTerminator() || !TouchInSource(token, *next);
}

/// Of a sentence, unlike the dot in a.b
bool IsPunctuation(const TSourceToken& sign) { return IsSign(&sign, u".,:;!?-") && EndsPhrase(sign); }

bool IsPlainWord(const TSourceToken& token) { return token.TokenKind == tkIdentifier || token.TokenKind == tkKeyword; }

}  // namespace

bool HasHeading(const TSourceToken& first) {
  if (IsWord(&first, u"begin")) return false;
  int words = 0;
  const TSourceToken* before = nullptr;
  for (const TSourceToken* token = &first; token; before = std::exchange(token, token->NextSolidToken(1))) {
    if (before && BreaksLineBefore(*token)) return false;
    const std::u16string_view text = token->GetText();  // "points:" is one token in SQL Server, ": none" in Oracle
    const size_t colon = text.find(u':');
    words += colon > 0;
    if (colon == text.npos && !IsPlainWord(*token)) return false;
    if (colon != text.npos && words > 1) {
      const TSourceToken* next = token->NextSolidToken(1);
      const bool isBehindWord = colon > 0 || TouchInSource(*before, *token);
      const bool endsPhrase = colon + 1 < text.size() ? text[colon + 1] == u' ' : EndsPhrase(*token);
      return isBehindWord && endsPhrase && !IsWord(next, u"begin", u"for", u"loop", u"repeat", u"while");
    }
  }
  return false;
}

bool IsProse(const TCustomSqlStatement& statement, bool hasFailed) {
  constexpr int kFewest = 4;
  const TSourceToken *first = statement.GetFirstToken(), *last = statement.SourceTokens.LastSolidToken();
  if (IsWord(first, u"values") || (first->NextSolidToken(-1) && !BreaksLineBefore(*first))) return false;
  if (HasHeading(*first)) return true;
  if (!hasFailed) return false;
  const TSyntaxError& error = statement.SyntaxErrors()[0];
  int words = 0;
  bool isUnread = false;
  for (const TSourceToken& token : statement.SourceTokens) {
    if (!token.IsSolid()) continue;
    isUnread |= error.IsAt(token);
    if (IsPunctuation(token)) continue;
    const bool isWord = token.TokenKind == tkIdentifier || (token.TokenKind == tkKeyword && (isUnread || !words));
    if (!isWord || (words && IsWord(&token, u"from", u"into", u"set", u"table", u"values", u"where"))) return false;
    ++words;
  }
  return isUnread && words >= kFewest && !MarkKnownPhrases(*first, *first, *last);
}

}  // namespace vorantis
