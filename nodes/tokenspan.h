// Stretches of the source, token by token.
#pragma once

#include <iterator>

#include "core/node.h"
#include "core/text.h"

namespace vorantis {

/// The solid tokens from the first to the last: `for (TSourceToken* token : span)`. Empty without a first one.
struct TokenSpan {
  TSourceToken* First = nullptr;
  TSourceToken* Last = nullptr;

  /// nullptr behind the last, and behind nullptr.
  TSourceToken* After(const TSourceToken* token) const {
    return token && token != Last ? token->NextSolidToken(1) : nullptr;
  }
  /// What is left of the span behind one of its tokens.
  TokenSpan Behind(const TSourceToken* token) const { return {After(token), Last}; }

  struct Iterator {
    const TokenSpan* span;
    TSourceToken* at;
    TSourceToken* operator*() const { return at; }
    void operator++() { at = span->After(at); }
    bool operator==(std::default_sentinel_t) const { return !at; }
  };
  Iterator begin() const { return {this, First}; }
  std::default_sentinel_t end() const { return {}; }
};

/// What a grammar has made the node of; empty for a node built by hand.
inline TokenSpan SourceOf(TLz_Node& node) {
  const TSourceTokenList* list = node.HasRange() ? node.StartToken()->OwnerList : nullptr;
  return list && list == node.EndToken()->OwnerList ? TokenSpan{node.StartToken(), node.EndToken()} : TokenSpan{};
}

/// Whether the token is one of the words. By its text, since dialects give the same word different codes. False for
/// nullptr.
template <size_t... N>
bool IsWord(const TSourceToken* token, const char16_t (&... words)[N]) {
  return token && (SameTextIgnoreCase(token->GetText(), {words, N - 1}) || ...);
}
inline bool IsWord(const TSourceToken* token, std::u16string_view word) {
  return token && SameTextIgnoreCase(token->GetText(), word);
}
/// Whether the token is a single one of the characters. False for nullptr.
inline bool IsSign(const TSourceToken* token, std::u16string_view signs) {
  return token && token->GetText().size() == 1 && signs.find(token->GetText()[0]) != signs.npos;
}

/// The source has another word there than the one that a caller has chosen since: AND for OR. What he has put there
/// himself says what he means.
inline bool IsOutdated(const TSourceToken* token, std::u16string_view word) {
  if (!token || !token->OwnerList) return false;
  return !SameTextIgnoreCase(token->SavedText().empty() ? token->GetText() : token->SavedText(), word);
}

/// "" for nullptr.
inline std::u16string_view TextOfToken(const TSourceToken* token) { return token ? token->GetText() : u""; }
inline std::u16string TextOfNode(TLz_Node* node) { return node ? node->AsText() : std::u16string(); }

/// The first own token of a node that is the word, or an own token so many places behind it; nullptr without one.
inline TSourceToken* OwnToken(const TLz_Node& node, std::u16string_view word, int behind = 0) {
  for (int i = 0; i < node.NodeTokens().Count(); ++i) {
    if (IsWord(node.NodeToken(i), word)) return node.NodeToken(i + behind);
  }
  return nullptr;
}
inline TSourceToken* OwnTokenBehind(const TLz_Node& node, std::u16string_view word) { return OwnToken(node, word, 1); }

}  // namespace vorantis
