// Text and layout: the phases of Parts that decide where lines break and what stands between two tokens.
#pragma once

#include <unordered_map>

#include "core/layout.h"
#include "core/parts.h"

namespace vorantis {

/// No gap and no indent is wider, or deep nesting would fill the memory with blanks.
inline constexpr int kWidestGap = 400;

/// Writes a node as plain text, as printed text, or as the gaps on its tokens; or only measures it.
class Composer : public Parts {
 public:
  enum Mode : uint8_t {
    kPlain,   ///< the tokens alone
    kPretty,  ///< with comments and the case options, laid out
    kLayout,  ///< nothing is written: the tokens keep their gaps
  };
  explicit Composer(Mode mode, TextBreaks breaks = TextBreaks::Current())
      : Parts(mode != kLayout, mode != kPlain), mode_(mode), breaks_(breaks) {
    scopes_.reserve(kUsualDepth);
  }
  void compose(TLz_Node& node) { node_(node); }
  std::u16string& text() {
    writeRemarks();
    return out_;
  }
  /// What was measured on one line may take several now, so the layout has to run again.
  bool hasWrapped() const { return hasWrapped_; }
  /// The token before the node that is being written; nullptr at the start, and behind a text without tokens.
  const TSourceToken* tokenBefore() const;
  bool isFirst() const { return frames_.empty() || !marks_[frames_.back()].started; }
  bool endsInLineComment() const { return last_ && last_->TokenKind == tkLineComment; }

  TextBreaks breaks() const override { return breaks_; }
  bool endsStatement() const override;
  int column() const override { return column_ - lineStart(); }
  int widthOf(TLz_Node* node) override;
  bool wrapsAt(TSourceToken& op, TLz_Node* operand) override;
  void shift(const TLz_Node& node, int columns) override { shifts_[&node] = columns; }
  int shiftOf(const TLz_Node& node) const override;
  int nodeStart() const override { return frames_.empty() ? 0 : frames_.back(); }

 protected:
  void onToken(TSourceToken* token, std::u16string_view word) override;
  void onClauseWord(TSourceToken* token, std::u16string_view word, int width, bool right) override;
  void onLiteral(std::u16string_view text) override;
  void onLine(int indent, int breaks) override;
  void onClosing(int inner) override { next_.inner = inner; }
  void onSpace(int n) override { next_.blanks = n; }
  void onFlush(int indent) override { flush_ = lineStart() + indent; }
  void openScope() override;
  void closeScope() final;
  void shiftScope(int n) override;
  int setMark() override;
  void forgetMark(int mark) override { marks_.erase(marks_.begin() + mark, marks_.end()); }
  bool isBlankSince(int mark) const override;
  void takeBackTo(int mark) override;
  void keepComments(bool keeps) override { keepsComments_ = keeps; }
  void leaveOut(const TSourceToken* comment) override { leftOut_ = comment; }
  bool enter(TLz_Node& node) override;
  void leave(TLz_Node& node) override;

  /// Writes a word and what stands before it. Gives the gap that its column follows from.
  virtual Gap write(const TSourceToken* token, std::u16string_view text, Gap gap);
  /// A comment at the end of a new text has ended the line.
  virtual void endLine() { line(); }
  /// A new text of several lines, as it stands where it begins.
  virtual std::u16string indented(std::u16string_view text, TDbVendor dialect) const;
  virtual void writeRemark(size_t i) { writeLiteral(remarks_[i].text, remarks_[i].dialect); }

  void put(TSourceToken* token, std::u16string_view text);
  void putNew(std::u16string_view word, uint8_t letters);
  void writeRemarks(std::u16string_view next = {});
  bool endsWith(std::u16string_view terminator, TDbVendor dialect) const;
  int lineStart() const;
  std::u16string_view lastText() const { return writesText() ? std::u16string_view(out_).substr(lastAt_) : unwritten_; }

  static constexpr int kAuto = -1;
  /// What a class has asked for before the next token.
  struct Next {
    int breaks = 0;
    int indent = 0;
    int blanks = kAuto;
    int fill = 0;   // of the blanks, those that line the token up with its likes: lines start left of them
    int inner = 0;  // how much further right comments before the token stand
  };
  /// Lines of a scope start at its column, which is that of its first token.
  struct Scope {
    int column, shift;
    bool isOfClauses = false;  // its lines start with clause keywords, and their text stands further right
  };
  /// A text that a caller has set and that is only a comment. It fills no place, and stands before the next word.
  struct Remark {
    std::u16string text;
    TDbVendor dialect;
    Next next;
    size_t from;    // where its place is in the text
    size_t at = 0;  // where it is written
  };

  std::u16string out_;
  bool started_ = false;  // something has been placed
  int column_ = 0;
  int startColumn_ = 0;  // of what was placed last
  size_t lastAt_ = 0;
  TSourceToken* last_ = nullptr;  // the token placed last, nullptr after other text
  Next next_;
  std::vector<Scope> scopes_;
  size_t known_ = 0;  // scopes whose column is known: they come before the others
  std::vector<Remark> remarks_;
  size_t writtenRemarks_ = 0;  // the others stand before the next word

 private:
  struct State {
    size_t size, lastAt;
    int column;
    size_t known;
    Next next;
    TSourceToken* last;
    const TSourceToken* beforeNewText;
    bool started;
  };

  void writeLiteral(std::u16string_view text, TDbVendor dialect);
  TDbVendor dialect() const;
  bool usesTabs() const { return writesText() && GlobalFmtOpt.UseTabs; }
  int lineAfterComment(std::u16string_view text) const;
  void noteWordEnd(const TSourceToken& token);
  int autoBlanks(const TSourceToken* token, std::u16string_view text) const;
  Gap gapBefore(const TSourceToken* token, std::u16string_view text) const;
  void place(TSourceToken* token, std::u16string_view text, Gap gap);
  void breakBehindComment(std::u16string_view text, TDbVendor dialect);
  void replaceLast(std::u16string_view text);
  void commentsBefore(TSourceToken& token);
  void commentsAfter(const TSourceToken& token);
  void commentsOfChanged(const TSourceToken& next);
  void serverCommentsAfter(TSourceToken& token);
  void unnamedBefore(TSourceToken& token);

  const Mode mode_;
  const TextBreaks breaks_;
  bool measures_ = false;       // a node on one line: no comment counts, and no token changes
  bool keepsComments_ = false;  // of plain text
  bool broken_ = false;         // a measured node takes several lines
  bool hasWrapped_ = false;
  int wordEnd_ = 0;      // the column behind the token that the last comment follows
  bool goesOn_ = false;  // the text goes on there: that token was a keyword or a "("
  int flush_ = -1;       // the column of the next node's scope, when it is not to be that of its first token
  const TSourceToken* beforeNewText_ = nullptr;  // the last token before a text that a caller has set
  const TSourceToken* leftOut_ = nullptr;        // a comment that is not to be written
  std::u16string_view unwritten_;                // what was placed last, when only its place counts
  std::vector<State> marks_;
  std::vector<int> frames_;  // the marks at which the entered nodes began
  std::unordered_map<const TLz_Node*, int> shifts_;
};

}  // namespace vorantis
