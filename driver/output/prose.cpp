#include "driver/output/prose.h"

#include <algorithm>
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

/// TODO, NOTE: in SQL Server the ":" is a part of the word
bool IsTag(std::u16string_view word) {
  if (word.ends_with(u':')) word.remove_suffix(1);
  return std::ranges::any_of(std::initializer_list<std::u16string_view>{u"fixme", u"note", u"todo"},
                             [word](std::u16string_view tag) { return SameTextIgnoreCase(word, tag); });
}

/// Open points: none. In SQL the word before such a colon is a label, which begins a statement.
bool HasHeading(const TSourceToken& first) {
  int words = 0;
  const TSourceToken* before = nullptr;
  for (const TSourceToken* token = &first; token; before = std::exchange(token, token->NextSolidToken(1))) {
    if ((before && BreaksLineBefore(*token)) || IsWord(token, u"begin", u"as")) return false;
    const std::u16string_view text = token->GetText();  // "points:" is one token in SQL Server, ": none" in Oracle
    const size_t colon = text.find(u':');
    words += colon > 0;
    if (colon == text.npos && !IsPlainWord(*token)) return false;
    if (colon != text.npos && (words > 1 || IsTag(first.GetText()))) {
      const TSourceToken* next = token->NextSolidToken(1);
      const bool isBehindWord = colon > 0 || TouchInSource(*before, *token);
      const bool endsPhrase = colon + 1 < text.size() ? text[colon + 1] == u' ' : EndsPhrase(*token);
      return isBehindWord && endsPhrase && !IsWord(next, u"begin", u"for", u"loop", u"repeat", u"while");
    }
  }
  return false;
}

/// A note that begins like SQL begins with an English verb, and so the rest is English, too: words that SQL has no use
/// for, and that hardly anybody gives to a table.
bool IsEnglish(const TSourceToken& word) {
  static constexpr std::u16string_view kWords[] = {
      u"about", u"are",   u"but",  u"can",  u"has", u"here", u"must",  u"please", u"should", u"that", u"the",
      u"their", u"these", u"they", u"this", u"too", u"what", u"which", u"who",    u"will",   u"you",  u"your"};
  const auto isSame = [&](std::u16string_view known) { return SameTextIgnoreCase(known, word.GetText()); };
  return word.TokenKind == tkIdentifier && std::ranges::any_of(kWords, isSame);
}

/// Such words hold a statement together, and are rare in prose.
bool JoinsSql(const TSourceToken& word) {
  return IsWord(&word, u"from", u"into", u"join", u"set", u"table", u"values", u"where");
}

/// Set up the server first. Delete old orders by hand! Unlike the half of a name: select a, t.
bool IsSentence(const TSourceToken& first) {
  constexpr int kMostSigns = 3;
  int words = 0, signs = 0;
  bool isEnglish = false, isSql = false, isList = false;
  const TSourceToken* last = &first;
  for (const TSourceToken* token = &first; token; token = token->NextSolidToken(1)) {
    if (token != &first && BreaksLineBefore(*token)) break;
    last = token;
    isList |= IsSign(token, u",");
    if (IsPunctuation(*token)) continue;
    const bool isWord = IsPlainWord(*token) || token->TokenKind == tkNumber;
    if (++(isWord ? words : signs) > kMostSigns && !isWord) return false;
    isSql |= words > 1 && JoinsSql(*token);
    if (isSql && signs) return false;
    isEnglish |= IsEnglish(*token);
  }
  if (isEnglish) return words > 2 && 2 * signs <= words;
  if (isSql || isList || signs || words < 4) return false;
  return IsSign(last, u".!?") && TouchInSource(*last->NextSolidToken(-1), *last);
}

bool IsNote(const TSourceToken& first) {
  const bool isListed = IsSign(first.NextSolidToken(-1), u"(,") && SourceBreaksBefore(first) == 1;  // about text,
  return !isListed && (HasHeading(first) || IsSentence(first));
}

}  // namespace

bool HoldsOnlyNames(const TCustomSqlStatement& failed) {
  constexpr int kFewest = 4;
  const TSourceToken *first = failed.GetFirstToken(), *last = failed.SourceTokens.LastSolidToken();
  const TSyntaxError& error = failed.SyntaxErrors()[0];
  if (IsWord(first, u"values") || !StartsLine(*first)) return false;
  int words = 0;
  bool isUnread = false;
  for (const TSourceToken& token : failed.SourceTokens) {
    if (!token.IsSolid()) continue;
    isUnread |= error.IsAt(token);
    if (IsPunctuation(token)) continue;
    const bool isWord = token.TokenKind == tkIdentifier || (token.TokenKind == tkKeyword && (isUnread || !words));
    if (!isWord || (words && (JoinsSql(token) || BreaksLineBefore(token)))) return false;
    ++words;
  }
  return isUnread && words >= kFewest && !MarkKnownPhrases(*first, *first, *last);
}

Notes NotesIn(const TCustomSqlStatement& statement, bool isRead) {
  const TSourceToken& first = *statement.GetFirstToken();
  if (isRead) return {{}, StartsLine(first) && HasHeading(first)};
  bool startsLine = StartsLine(first);
  Notes notes{{}, startsLine};
  for (const TSourceToken& token : statement.SourceTokens) {
    startsLine |= token.TokenKind == tkLineBreak;
    if (!token.IsSolid() || !std::exchange(startsLine, false)) continue;
    if (IsNote(token)) {
      notes.lines.push_back(token.PosInList);
    } else {
      notes.isAll = false;
    }
  }
  return notes;
}

bool EndsInNote(const TCustomSqlStatement& statement) {
  constexpr int kMostWords = 50;
  const TSourceToken* word = statement.SourceTokens.LastSolidToken();
  const TSourceToken* next = word ? word->NextSolidToken(1) : nullptr;
  if (!next || BreaksLineBefore(*next)) return false;
  for (int words = 0; !StartsLine(*word); word = word->NextSolidToken(-1)) {
    if (++words > kMostWords) return false;
  }
  return IsNote(*word);
}

bool TakeInRestOfNote(TCustomSqlStatement& statement, const TCustomSqlStatement& next) {
  const bool isEnded = statement.TerminatorToken;  // commit; now check it
  if (!statement.GetErrorCount() && (isEnded || !next.GetErrorCount())) return false;
  const int first = statement.SourceTokens.RangeFirst();
  const int last = next.SourceTokens.RangeFirst() + next.SourceTokens.Count();
  statement.SourceTokens.SetRange(*statement.GetFirstToken()->OwnerList, first, last - first);
  statement.TerminatorToken = next.TerminatorToken;
  statement.SqlStatementType = sstInvalid;
  statement.CopySyntaxErrors(next);
  return true;
}

}  // namespace vorantis
