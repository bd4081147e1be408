// Edited text: what a caller has changed, and all else as the source has it.
#pragma once

#include <unordered_map>

#include "core/composer.h"
#include "core/sourcegaps.h"

namespace vorantis {

/// Writes plain text with the blanks and comments of the source. What a caller has added stands as its neighbours do.
class SourceComposer final : public Composer {
 public:
  /// `source` is the list that the tokens come from. Without comments a blank stands for each. New lines get `lineEnd`.
  explicit SourceComposer(const TSourceTokenList* source, bool withComments = true,
                          std::u16string_view lineEnd = LineBreak)
      : Composer(kPlain), source_(out_, source, withComments, lineEnd) {}
  /// Up to the comments on its last line.
  std::u16string composeNode(TLz_Node& node);

  /// What makes Oracle run a new statement: its ";", the "/" below it, or the end of its line.
  enum RunBy : uint8_t { kAsBefore, kTerminator, kSlash, kLineEnd };
  /// A statement of a script, up to its last token.
  struct ScriptStatement {
    TLz_Node* node;
    const TSourceToken* last;
    RunBy runBy;
  };
  /// By their first tokens.
  using StatementPlaces = std::unordered_map<const TSourceToken*, ScriptStatement>;
  /// The whole script, with what stands between its statements.
  std::u16string composeScript(const StatementPlaces& statements);

  bool isAsInSource() const override { return true; }

 protected:
  void onToken(TSourceToken* token, std::u16string_view word) override;
  void onClauseWord(TSourceToken* token, std::u16string_view word, int width, bool right) override;
  void onLiteral(std::u16string_view text) override;
  void onReplaced(TokenRange tokens) override;
  void onStandIn() override;
  void onSeparator(const TSourceToken& token) override;
  void onClosing(int inner) override;
  void openScope() override;
  int setMark() override;
  void forgetMark(int mark) override;
  void takeBackTo(int mark) override;
  void replaceSince(int mark) override;
  void leaveOut(const TSourceToken* comment) override { source_.leaveOut(comment); }
  bool enter(TLz_Node& node) override;
  void leave(TLz_Node& node) override;

  Gap write(const TSourceToken* token, std::u16string_view text, Gap gap) override;
  void endLine() override;
  std::u16string indented(std::u16string_view text, TDbVendor dialect) const override;
  void writeRemark(size_t i) override;

 private:
  /// What the next word is to the source.
  struct NextWord {
    SourceGaps::Origin origin = SourceGaps::kUnchanged;
    TLz_Node* node = nullptr;                // that begins with it: a caller may have made it
    TokenRange replaced;                     // it stands in the place of these
    const TSourceToken* lineLike = nullptr;  // it begins a line as this one does
  };
  /// Where the lines of a scope stand in the text.
  struct Lines {
    size_t first = SIZE_MAX;                  // the first word
    const TSourceToken* separator = nullptr;  // the last one that the source has there
    size_t last = 0;                          // the word that begins the last line, if one does
  };
  struct State {
    SourceGaps::Place place;
    size_t remarks;
    int shift;  // of the scope
  };

  void noteLetters(const TSourceToken& word);
  void noteLine(size_t scope, int asked);
  void beginNewClause();
  bool isOneLine() const;
  std::u16string lineUpTo(size_t place) const;
  std::u16string lineAbove(size_t blanks) const;
  const TSourceToken* separatorBeside() const;
  Gap followSource(const TSourceToken* token, std::u16string_view text, Gap gap);
  Gap asItsNeighbours(std::u16string_view text, Gap gap);
  Gap belowNewFirst(const TSourceToken* token, Gap gap);
  Gap onLineLike(const TSourceToken& neighbour, int breaks);
  TSourceToken* writeHead(TSourceToken* from, size_t& heading);
  TSourceToken* writeStatement(const ScriptStatement& statement, TSourceToken& first, TSourceToken& last);
  void passTerminator(TSourceToken& last);

  SourceGaps source_;
  NextWord nextWord_;
  std::vector<Lines> lines_;            // of the scopes
  std::vector<State> states_;           // at the marks
  std::vector<NextWord> ofRemarks_;     // what was next when each remark was set
  const TSourceToken* like_ = nullptr;  // the separator that the last new one looks like
  bool hasCapitals_ = false;            // new keywords
};

}  // namespace vorantis
