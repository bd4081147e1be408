// The source between the words of a statement that a caller has changed.
#pragma once

#include <string>
#include <string_view>

#include "core/layout.h"
#include "core/lzcomponent.h"

namespace vorantis {

/// The next comment, if nothing but blanks stands before it on the line.
TSourceToken* CommentBehind(const TSourceToken& token);
/// The token, or the word before it when it is a comment.
const TSourceToken* LastWord(const TSourceToken* token);
/// A comma, AND, OR.
bool Separates(const TSourceToken& token);
/// A comment on the word, or on what stands before the separator: a, -- of a; unlike a, /* of b */ b
bool HasRemark(const TSourceToken& token);

/// Writes the blanks and comments of the source between the words of a model that a caller has changed.
///
///   select a, -- of a     select a, -- of a
///          b, -- of b            d -- of c      b is gone with its comment, and d stands in the place of c
///          c -- of c      from t -- of t
///   from t -- of t        where a = 1           added: it comes behind the comment on the word before
class SourceGaps {
 public:
  /// A caller has made the clause or the item that a word begins, or it stands in for what he has emptied.
  enum Origin : uint8_t { kUnchanged, kAdded, kStandIn };
  struct Word {
    const TSourceToken* token;  ///< nullptr for a text without one
    std::u16string_view text;
    Gap gap;  ///< before it, where the source has nothing to say
    Origin origin;
  };
  /// How far the text has come.
  struct Place {
    const TSourceToken* behind = nullptr;  ///< the last word: the text goes on behind it
    const TSourceToken* resume = nullptr;  ///< while new text is written: the source goes on behind this one

    const TSourceToken* inSource() const { return resume ? resume : behind; }
  };

  /// Blanks of a gap that the source does not have: the two words touch there.
  static constexpr int kNone = -1;

  /// They are added to the text.
  explicit SourceGaps(std::u16string& text) : text_(text) {}
  /// Without this there is no source to follow. Comments that the server reads stay in any case.
  void follow(const TSourceTokenList* source, bool withComments) {
    source_ = source, withComments_ = withComments, isOn_ = true;
  }
  explicit operator bool() const { return isOn_; }
  bool has(const TSourceToken* token) const { return source_ && token && token->OwnerList == source_; }

  /// Writes what the source has before the word. Gives the gap that is still missing.
  Gap writeBefore(const Word& word);
  /// What the source has behind its last word, even if that is gone.
  void writeRest(const TSourceToken& last);
  /// The comments behind the word that was written last, on its line.
  void writeRestOfLine();

  /// The next word stands in the place of these, if they are of the source.
  void replace(TokenRange tokens);
  void replaceNothing() { replaced_ = {}; }
  TokenRange replaced() const { return replaced_; }
  /// The same for all up to there: it has been written, and taken back.
  void replaceUpTo(const Place& end);
  /// A comment stands in the place of code: what stands beside that stays, unless the new one has it, too.
  void endRemark();
  /// The source goes on behind this word, which the text does not have: it is gone, or a new ";" stands in its place.
  void goOnBehind(const TSourceToken& word);
  void leaveOut(const TSourceToken* comment) { leftOut_ = comment; }

  const Place& place() const { return place_; }
  /// The word of the source behind which it goes on.
  const TSourceToken* last() const;
  void goBackTo(const Place& place) { place_ = place, replaceNothing(); }

 private:
  /// What stands between two words.
  struct Stretch {
    std::u16string text;
    const TSourceToken* next = nullptr;  // the first word behind it in the source
    bool hasComment = false, endsInLineComment = false;
  };

  bool hasLineEnded() const { return text_.ends_with(u'\n'); }
  TokenRange removedBefore(const TSourceToken& next) const;
  Stretch stretchTo(const TSourceToken* word) const;
  void write(std::u16string_view stretch);
  std::u16string writeUpTo(const TSourceToken& end);
  void endNewText();
  bool isMoved(const TSourceToken* word) const;
  bool beginsPart(const Word& word) const;
  Gap writeGap(const Word& word);
  Gap writeBeforeAdded(const Word& word);
  Gap writeAbove(const TSourceToken& moved, Gap gap);

  std::u16string& text_;
  const TSourceTokenList* source_ = nullptr;
  bool isOn_ = false, withComments_ = false;
  bool isBehindGone_ = false;  // the word behind which the text goes on
  Place place_;
  TokenRange replaced_;                    // the next word stands in their place
  const TSourceToken* leftOut_ = nullptr;  // a comment
};

}  // namespace vorantis
