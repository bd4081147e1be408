// Statements that no grammar reads are known by their words only. Each dialect says which of them are keywords.
#pragma once

#include <span>
#include <utility>

#include "core/token.h"

namespace vorantis {

/// A statement that begins with the one phrase, and the phrases that may follow it in any order, parted by ";".
///
///     a      that word or sign                 *    a name, or several with commas between them
///     {a b}  one of the words                  +    all words up to a sign, ON, TO or the like
///     [a b]  one of the words, or none         #    a word that the dialect knows as an option
///
/// In parentheses, where names stand, a phrase holds a sign or follows a value: (STARTING 1 ENDING 5).
struct StatementPhrases {
  constexpr StatementPhrases(std::u16string_view head, std::u16string_view rest)
      : Head(head), Rest(rest), FirstLetters(FirstLettersOf(head)), SecondLetters(SecondLettersOf(head)) {}
  /// Those with which a phrase can begin, as bits. Most phrases are passed over by these alone.
  static constexpr uint32_t FirstLettersOf(std::u16string_view phrase) {
    uint32_t letters = 0;
    bool startsWord = true, isChoice = false, isOptional = false;
    for (const char16_t c : phrase) {
      if (c == u'*' || c == u'+' || c == u'#') return ~0u;
      if (c == u'{' || c == u'[') {
        isChoice = true;
        isOptional = c == u'[';
      } else if (c == u'}' || c == u']') {
        if (!isOptional) return letters;
        isChoice = false;
      } else if (c == u' ') {
        startsWord = true;
      } else if (std::exchange(startsWord, false)) {
        letters |= BitOf(c);
        if (!isChoice) return letters;
      }
    }
    return ~0u;  // all of it may be left out
  }
  /// Those of the second word: many statements begin with CREATE.
  static constexpr uint32_t SecondLettersOf(std::u16string_view head) {
    const size_t end = head.find(head.starts_with(u'{') ? u'}' : u' ');
    return end == head.npos ? ~0u : FirstLettersOf(head.substr(end + 1));
  }
  static constexpr uint32_t BitOf(char16_t c) {
    const int letter = (c | 32) - u'a';
    return 1u << (letter >= 0 && letter < 26 ? letter : 31);
  }

  std::u16string_view Head, Rest;
  uint32_t FirstLetters, SecondLetters;
};

/// What a dialect knows of such statements. The first of them, without a head, has the phrases of them all.
struct PhraseTable {
  std::span<const StatementPhrases> Statements = {};
  bool (*IsOption)(std::u16string_view word) = nullptr;
};

/// Tells the keywords from the names in a statement, from one of its tokens on. A word of a phrase is a keyword, and a
/// word that may be a name is one.
void MarkPhrases(const TSourceToken& first, const TSourceToken& from, const TSourceToken& last);
inline void MarkPhrases(const TSourceToken& first, const TSourceToken& last) { MarkPhrases(first, first, last); }
/// The same when the dialect has phrases for the statement. False when it has none. Without `from` only for the phrase
/// that begins it.
bool MarkKnownPhrases(const TSourceToken& first, const TSourceToken* from, const TSourceToken& last);

}  // namespace vorantis
