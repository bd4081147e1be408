// The source between the words of a statement that a caller has changed.
#pragma once

#include <string>
#include <string_view>
#include <unordered_set>
#include <utility>
#include <vector>

#include "core/layout.h"
#include "core/lzcomponent.h"

namespace vorantis {

/// --#SET TERMINATOR @
bool IsCommand(const TSourceToken& comment);
/// The words that lists and conditions have for a separator that the source lacks.
inline bool IsNewSeparator(std::u16string_view text) { return IsAnyOf(text, {u",", u"and", u"or"}); }

/// Writes the blanks and comments of the source between the words of a model that a caller has changed. A comment
/// belongs to a word, and goes where that goes; the blanks stay with the place:
///
///   select a, -- of a    the remarks of a word: the comments behind it on its line
///
///          -- of b
///          b             its lead: all else that stands before it
class SourceGaps {
 public:
  /// What a caller has done with the clause or the item that a word begins.
  enum Origin : uint8_t {
    kUnchanged,
    kAdded,
    kClause,   ///< added behind all that the statement has so far, whatever comes next
    kInLine,   ///< the same where the clauses stand side by side
    kStandIn,  ///< emptied: the word stands in for it, as 1 = 1 does
  };
  struct Word {
    const TSourceToken* token;  ///< nullptr for a text without one
    std::u16string_view text;
    Gap gap;  ///< before it, where the source has nothing to say
    Origin origin;
    TokenRange replaced;  ///< it stands in the place of these
    bool isBehindNew;     ///< separator: the gap is that of its neighbours
  };
  /// How far the text has come.
  struct Place {
    const TSourceToken* word = nullptr;   ///< of the source, the last one
    int furthest = -1;                    ///< the greatest PosInList of the words so far: some may have moved
    bool owesRemarks = false;             ///< those of the word are still to be written
    bool hasLead = false;                 ///< a new word has taken the lead of the next one
    bool hasComments = false;             ///< with its comments
    bool isInNewText = false;             ///< that a caller has set
    bool isCommentedOut = false;          ///< a comment stands in the place of the last word
    size_t newAt = 0;                     ///< where that begins
    const TSourceToken* ofNew = nullptr;  ///< its last word, if it has tokens
    const TSourceToken* gone = nullptr;   ///< the first word of the statements that are gone since
  };

  /// Blanks of a gap that the source does not have: the two words touch there.
  static constexpr int kNone = -1;

  /// Adds to the text that the composer writes. Comments that the server reads are written in any case.
  SourceGaps(std::u16string& text, const TSourceTokenList* source, bool withComments, std::u16string_view lineEnd)
      : LineEnd(lineEnd), text_(text), source_(source), withComments_(withComments) {}
  const std::u16string_view LineEnd;  ///< of new lines
  const TSourceTokenList* tokens() const { return source_; }
  bool has(const TSourceToken* token) const { return source_ && token && token->OwnerList == source_; }

  /// What a caller has set has the line ends of the source.
  std::u16string textOf(const TSourceToken& token) const;
  /// Writes what the source has before the word. Gives the gap that is still missing.
  Gap writeBefore(const Word& word);
  /// A statement of the source is gone.
  void passOver(const TSourceToken& first, const TSourceToken& last);
  /// What the source has behind its last word, even if that is gone.
  void writeRest(const TSourceToken& last);
  /// The remarks of the word that was written last.
  void writeRestOfLine(bool endsList = false);

  /// What of the tokens is of the source.
  TokenRange partOf(TokenRange tokens) const;
  /// All up to there: it has been written, and taken back.
  TokenRange upTo(const Place& end) const;
  /// A comment stands in the place of code: what stands beside that stays, unless the new one has it, too.
  void endRemark();
  /// The source goes on behind this word, which the text does not have: a new ";" stands in its place.
  void goOnBehind(const TSourceToken& word) {
    place_ = {
        .word = &word, .furthest = word.PosInList, .owesRemarks = !newTextHasRemarkOf(&word), .newAt = place_.newAt};
  }
  /// What the source has in the place of the last new text.
  std::u16string replacedText() const;
  /// A caller's text has the comment behind the last word, or behind the ";" that follows it.
  bool newTextHasRemark() const;
  /// The statement that has this first word is next, though it may begin with a new one.
  void beginStatement(const TSourceToken& first) { statement_ = &first; }
  void leaveOut(const TSourceToken* comment) { leftOut_ = comment; }

  /// The text has the comments beside this separator.
  bool hasCommentsOf(const TSourceToken& separator) const;

  const Place& place() const { return place_; }
  /// The text has been taken back to there.
  void goBackTo(const Place& place);

 private:
  bool newTextHasRemarkOf(const TSourceToken* word) const;
  bool hasLineEnded() const { return text_.ends_with(u'\n'); }
  std::u16string between(const TSourceToken& from, const TSourceToken* to) const;
  std::u16string remarksOf(const TSourceToken& word) const;
  const TSourceToken* wordBefore(const TSourceToken& word) const;
  std::u16string leadOf(const TSourceToken& word) const;
  enum Gone : uint8_t { kNothing, kPart, kWhole, kStatement };
  Gone kindOf(const TSourceToken& first, const TSourceToken& last) const;
  std::u16string gapBefore(const TSourceToken& word, bool isBehindNewText);
  std::u16string takeLead(const TSourceToken& word, const TSourceToken& before, const TSourceToken* gonePart);
  std::u16string takeLeadOf(const TSourceToken& separator);
  void noteComment(const TSourceToken& ofWord);
  std::u16string headingAbove(const TSourceToken& word) const;
  std::u16string takeRemarks(const TSourceToken* next, bool endsList = false);
  void write(std::u16string_view stretch);
  void beginNewText(const Word& word);
  void endNewText();
  Gap writeBehindCommentedOut(const Word& word);
  Gap writeBeforeNew(const Word& word);
  Gap writeLeadOf(const TSourceToken& next, const Word& word);

  std::u16string& text_;
  const TSourceTokenList* const source_;
  const bool withComments_;
  Place place_;
  const TSourceToken* leftOut_ = nullptr;    // a comment
  const TSourceToken* statement_ = nullptr;  // the first word of that of the script
  TokenRange replaced_;                      // by the last new text
  /// Separators whose lead the text has, comments behind them that it has, statements whose heading it has; and where
  /// it has them.
  std::unordered_set<const TSourceToken*> commented_;
  std::vector<std::pair<const TSourceToken*, size_t>> commentPlaces_;
};

}  // namespace vorantis
