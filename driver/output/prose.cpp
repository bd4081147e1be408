#include "driver/output/prose.h"

#include "core/layout.h"
#include "driver/model/phrases.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

/// Of a sentence, unlike the dot in a.b
bool EndsPhrase(const TSourceToken& sign) {
  const TSourceToken* next = sign.NextSolidToken(1);
  return IsSign(&sign, u".,:;!?-") && (!next || next->IsTerminator() || !TouchInSource(sign, *next));
}

bool IsPlainWord(const TSourceToken& token) { return token.TokenKind == tkIdentifier || token.TokenKind == tkKeyword; }

}  // namespace

bool HasHeading(const TSourceToken& first) {
  if (IsWord(&first, u"begin")) return false;
  int words = 0;
  for (const TSourceToken* token = &first; token; token = token->NextSolidToken(1)) {
    if (token != &first && BreaksLineBefore(*token)) return false;
    const bool hasColon = token->GetText().ends_with(u':');
    words += !IsSign(token, u":");
    if (hasColon && words > 1) {
      const TSourceToken* next = token->NextSolidToken(1);
      const bool isLabel = IsWord(next, u"begin", u"for", u"loop", u"repeat", u"while");
      return !isLabel && (!next || next->IsTerminator() || !TouchInSource(*token, *next));
    }
    if (!hasColon && !IsPlainWord(*token)) return false;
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
    isUnread |= token.LineNo == error.Line && token.ColumnNo == error.Column;
    if (EndsPhrase(token)) continue;
    const bool isWord = token.TokenKind == tkIdentifier || (token.TokenKind == tkKeyword && (isUnread || !words));
    if (!isWord || (words && IsWord(&token, u"from", u"into", u"set", u"table", u"values", u"where"))) return false;
    ++words;
  }
  return isUnread && words >= kFewest && !MarkKnownPhrases(*first, *first, *last);
}

}  // namespace vorantis
