// How a class says its parts once, and everything that follows from it.
//
//   /// VALUES (1, 'a'), (2, 'b') [INTO c, d]
//   void TLz_ValueClause::parts(Parts& p) {
//     p.kw(ValuesToken).list(RowList, Stacked(p));
//     if (IntoToken) p.phrase(IntoList, [&] { p.line().kw(IntoToken).list(IntoList); });
//   }
//
// The phase decides what a part does: a walk visits it, text writes it, the layout sets the gaps before its tokens.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "core/lzfmtopt.h"
#include "core/node.h"

namespace vorantis {

/// What is left of a condition that a caller has emptied, where one has to stand.
inline constexpr std::u16string_view kNoCondition = u"1 = 1";

/// What stands between the items of a list.
enum TSeparator : uint8_t { spComma, spAnd, spOr, spBlank };

/// How a list stands: one item a line or wrapped, and where its commas go.
struct ListStyle {
  uint8_t wrapped = lsAsSource;  ///< TListStyle
  uint8_t comma = cbAfter;       ///< TCommaLineBreak
  bool counts = false;           ///< the option ItemsPerLine holds
  bool inColumn = false;         ///< a comma at the start of a line stands in the column of the items and moves its own
  uint8_t width = 0;             ///< of wrapped items: a line ends after the comma that comes past this column
  uint8_t perLine = 0;           ///< of wrapped items: a line ends after every that many
  bool isCall = false;           ///< arguments keep their places, so that an emptied condition stays one
  bool goesOn = false;           ///< the first item has a separator, too: AUTO in FOR XML RAW, AUTO
  bool repeatsWord = false;      ///< with the second separators of the items: DROP COLUMN a, COLUMN b
  uint8_t separator = spComma;   ///< TSeparator: what is written where the source has none

  /// Commas as they stand in the source, `a,b` where there is none.
  static ListStyle Inline() { return {}; }
  /// One item a line, and no comma but where the source has one: clauses.
  static ListStyle Lines() { return {.wrapped = lsStacked, .separator = spBlank}; }
  /// One item a line, whatever the options say.
  static ListStyle Stacked() { return {lsStacked, cbAfter}; }
  /// `a,b`
  static ListStyle Wrapped() { return {lsWrapped}; }
  /// `a,b,c,d,` and the next four on a new line: values in printed text.
  static ListStyle InFours() { return {.wrapped = lsWrapped, .perLine = 4}; }
  /// By the options for lists without options of their own.
  static ListStyle Generic();

  /// Each item has a line of its own, so that their parts can line up.
  bool isStacked() const { return !wrapped && comma != cbNone && !(counts && GlobalFmtOpt.ItemsPerLine > 1); }
  /// The columns by which a leading comma moves every item but the first.
  int commaWidth() const { return inColumn && !wrapped && comma <= cbBeforeWithSpace ? comma : 0; }
};

/// Printers indent some parts by this much, whatever IndentSize says.
inline constexpr int kPrintedIndent = 2;

/// Where text breaks at commas and at AND and OR, with the values of CommaLineBreak and AndOrLineBreak.
struct TextBreaks {
  uint8_t comma = cbAfter;
  uint8_t andOr = obBefore;

  /// As the options say now.
  static TextBreaks Current();
};

/// One phase over the parts of a node. Missing parts are left out everywhere; a class never tests for nullptr.
class Parts {
 public:
  virtual ~Parts() = default;

  // --- what a class says -------------------------------------------------------------------------------------------

  /// A token: keyword, name or punctuation. Text writes the word when there is no token.
  Parts& kw(TSourceToken* token, std::u16string_view word = {}) {
    if (token || !word.empty()) onToken(token, word);
    return *this;
  }
  /// A token that no name of an XML element tells: DESC behind the column of an index.
  Parts& item(TSourceToken* token) {
    if (token) onItem(*token);
    return *this;
  }
  /// The own tokens of a node, from the first-th on.
  Parts& tokens(const TLz_Node& node, int first = 0, int count = INT32_MAX);
  /// A node. Its later lines start under its first character.
  Parts& child(TLz_Node* node) {
    if (node) node == subject_ ? subjectNode(*node) : node_(*node);
    return *this;
  }
  /// The same. False when there is no node, or when a caller has emptied it.
  bool tryChild(TLz_Node* node);
  /// A node that cannot be missing, and what stands for one that a caller has emptied.
  Parts& needed(TLz_Node* node, std::u16string_view instead);
  /// The same for a condition. The place decides that, whatever has stood there.
  ///   p.kw(IfToken, u"if").condition(Condition).kw(ThenToken, u"then");
  Parts& condition(TLz_Node* node) { return needed(node, kNoCondition); }
  /// An argument of a call. One that was a condition stays one, for the others to keep their places.
  Parts& argument(TLz_Node* node) { return node ? needed(node, node->EmptiedText()) : *this; }
  /// The node's last part, when it can be a long chain of its own kind: IF .. ELSE IF .. ELSE IF ..
  Parts& last(TLz_Node* node) {
    last_ = node;
    return *this;
  }
  /// The next node's own lines start where this node's do, not under its first character.
  Parts& flush(int indent = 0) {
    onFlush(indent);
    return *this;
  }
  /// Items with the separators between them; the only code that knows commas. An item that a caller has emptied or
  /// deleted goes with its separator.
  Parts& list(TLz_List* items, ListStyle style = {});
  /// The same for a list of model objects: a node with Count() and Items(i), each a node.
  template <class List>
  Parts& items(List* list, ListStyle style = {}) {
    return each(list, style, [this](TLz_Node* item) { child(item); });
  }
  /// The same for items that need more than `child`. Both sorts of list have them.
  ///   p.each(Columns, style, [&](TLzItem column) { p.child(column.node()).kw(DirectionOf(column)); });
  template <class List, class Write>
  Parts& each(List* list, ListStyle style, Write write) {
    constexpr bool isOfModel = !std::is_base_of_v<TLz_List, List>;
    if (!list) return *this;
    return about(list, [&] {
      if (standsIn(*list) || !list->Count()) return;
      if (isOfModel) openList(*list);
      const auto writeItems = [&] {
        if (isAsInSource()) noteSeparator(*list);
        int written = style.goesOn;
        for (const auto item : *list) {
          const auto between = [&] {
            if (written) separatorBefore(item, UsualSeparator(*list), style, written - 1);
          };
          written += listItem(between, [&] { write(item); });
        }
      };
      style.goesOn ? writeItems() : void(hang(writeItems));
      if (isOfModel) closeList(*list);
    });
  }
  /// One separator between two items of a list.
  Parts& separator(TSourceToken* token, std::u16string_view word, ListStyle style, int itemBefore);

  /// What comes next starts a line, `indent` columns right of the node's start. `breaks` 2 leaves a line empty.
  Parts& line(int indent = 0, int breaks = 1) {
    onLine(indent, breaks);
    return *this;
  }
  /// A line break that only printed text has, and one that all but printed text have.
  Parts& printedLine(int indent = 0) { return isPrinted() ? line(indent) : *this; }
  Parts& lineUnlessPrinted(int indent = 0) { return isPrinted() ? *this : line(indent); }
  /// The same for a word that closes a body: comments before it stand with the body, `inner` columns further right.
  Parts& closingLine(int inner) {
    onLine(0, 1);
    onClosing(inner);
    return *this;
  }
  /// Exactly n blanks before what comes next; `glue` none, as between a function and its "(".
  Parts& space(int n = 1) {
    onSpace(n);
    return *this;
  }
  Parts& glue() { return space(0); }
  /// A binary operator, with blanks around it unless the options say otherwise, and `extra` blanks before it.
  Parts& op(TSourceToken* token, std::u16string_view word = {}, int extra = 0);
  /// The same in a chain that joins a text of many pieces: laid out it keeps the line breaks that the source has beside
  /// the operator. With `startsLine` the operand behind it starts a line in any case.
  Parts& chainOp(TSourceToken* token, TLz_Node* operand = nullptr, bool startsLine = false);
  /// The keyword that opens a clause, filled up so that the clause's text starts in column width + 1. The last of
  /// several keywords is the one to pad: `kw(group).clauseWord(by, u"by", 8 - 6)`.
  Parts& clauseWord(TSourceToken* token, std::u16string_view word, int width, bool right = false) {
    if (token || !word.empty()) onClauseWord(token, word, width, right);
    return *this;
  }

  /// What comes next is a new text in the place of these tokens.
  Parts& inPlaceOf(const TSourceToken* first, const TSourceToken* last) {
    onReplaced({first, last});
    return *this;
  }

  /// Lines within start under the first character of what f names.
  template <class F>
  Parts& hang(F f) {
    openScope();
    f();
    closeScope();
    return *this;
  }
  /// Lines within start n columns further right.
  template <class F>
  Parts& indented(int n, F f) {
    shiftScope(n);
    f();
    shiftScope(-n);
    return *this;
  }

  /// What belongs to one node or list alone: it goes with what a caller has emptied, keywords, brackets and line breaks
  /// included. Without such a node the parts are like any others.
  ///   p.phrase(Value, [&] { p.kw(ElseToken, u"else").child(Value); });
  ///   p.phrase(Columns, [&] { p.line().kw(IncludeToken).kw(OpenToken, u"(").list(Columns).kw(CloseToken, u")"); });
  ///   p.phrase(SortKey, [&] { p.child(SortKey).kw(DirectionToken).child(NullsClause); });
  template <class F>
  Parts& phrase(const TLz_Node* subject, F f) {
    if (!subject || !writesText()) return f(), *this;
    const int start = mark();
    const TLz_Node* const outer = std::exchange(subject_, subject);
    const bool wasGone = std::exchange(isGone_, false);
    f();
    if (isGone_) rewind(start);
    subject_ = outer;
    isGone_ = wasGone || (isGone_ && outer == subject);
    dropMark(start);
    return *this;
  }
  /// A keyword and what it opens; gone as a whole, line break included, when a caller has emptied the content. A text
  /// that a caller has set stands in for the content.
  template <class F>
  Parts& clause(TSourceToken* key, std::u16string_view word, const std::u16string& override_, F content) {
    return optional([&] { kw(key, word); }, override_, content);
  }
  template <class Key, class F>
  Parts& optional(Key key, const std::u16string& override_, F content) {
    if (!writesText() && (override_.empty() || !takesTexts())) return key(), content(), *this;
    int outer = mark();
    key();
    int inner = mark();
    if (!override_.empty()) {
      const bool wasGone = isGone_;
      if (isAsInSource()) content(), replaceSince(inner);
      isGone_ = wasGone;  // whatever the text stands in for
      literal(override_);
    } else {
      content();
    }
    if (blankSince(inner)) rewind(outer);
    dropMark(outer);
    return *this;
  }
  /// The same for an item and the separator before it. Whether it is there.
  template <class Separator, class F>
  bool listItem(Separator separator, F item) {
    if (!writesText()) return separator(), item(), true;
    const int start = mark();
    optional(separator, {}, item);
    const bool isThere = !blankSince(start);
    dropMark(start);
    return isThere;
  }
  /// AND and OR: whichever operand is empty goes, and the operator with it. The left one begins at the mark `left`.
  template <class Op, class F>
  Parts& joined(Op op, F right) {
    return joined(nodeStart(), op, right);
  }
  template <class Op, class F>
  Parts& joined(int left, Op op, F right) {
    if (!writesText()) return op(), right(), *this;
    bool leftGone = blankSince(left);
    if (leftGone) rewind(left);
    int before = mark();
    if (!leftGone) op();
    int after = mark();
    right();
    if (!leftGone && blankSince(after)) rewind(before);
    dropMark(before);
    return *this;
  }

  /// The keyword that f names, and the optimizer hint behind it. Where text has the hints of the source, it is one of
  /// them unless a caller has changed it.
  template <class F>
  Parts& hinted(TSourceToken* keyword, const std::u16string& hint, F f) {
    const bool isMissing = writesText() && leavesOutHint(keyword, hint);
    f();
    if (!isMissing || hint.empty()) return *this;
    return kw(nullptr, hint);
  }

  /// A node whose parts its owner writes. A text that a caller has set for it stands in for them.
  ///   p.within(ElseClause, [&] { p.kw(ElseClause->Token1).child(ElseClause->Node1); });
  template <class F>
  Parts& within(const TLz_Node* node, F parts) {
    if (node && !standsIn(*node)) parts();
    return *this;
  }

  /// Plain text has the comments of the tokens within, too.
  template <class F>
  Parts& withComments(F parts) {
    keepComments(true);
    parts();
    keepComments(false);
    return *this;
  }

  /// An element in XML, else just the parts.
  template <class F>
  Parts& tag(std::u16string_view element, F parts, XmlContent holds = xcParts) {
    if (!element.empty()) openTag(element, holds);
    parts();
    if (!element.empty()) closeTag();
    return *this;
  }
  /// A node of which XML has only the text, in an element of this name.
  virtual Parts& textTag(std::u16string_view /*element*/, TLz_Node* node) { return child(node); }
  /// What stands where something has to and a caller has emptied it.
  Parts& standIn(std::u16string_view text, TLz_Node* emptied = nullptr) {
    if (emptied) onReplaced(emptied->Replaced());
    onStandIn();
    return literal(text);
  }
  /// Text that a caller has set.
  Parts& literal(std::u16string_view text) {
    onLiteral(text);
    return *this;
  }

  // --- which phase it is, for the few classes that write something else than they walk -------------------------------

  bool writesText() const { return writesText_; }  ///< plain or printed text
  bool isPretty() const { return isPretty_; }      ///< printed text or layout: the options hold
  bool isPrinted() const { return isPretty_ && writesText_; }
  bool isLaidOut() const { return isPretty_ && !writesText_; }
  virtual bool isAsInSource() const { return false; }  ///< plain text with the blanks of the source
  virtual bool writesXml() const { return false; }
  /// Texts that a caller has set stand in for what the source has.
  bool takesTexts() const { return writesText_ || (!isPretty_ && writesXml()); }
  /// An indent, a width or a style in which printed text differs from all other phases.
  template <class T>
  T ifPrinted(T printed, std::type_identity_t<T> otherwise) const {
    return isPrinted() ? printed : otherwise;
  }
  /// A caller has set the node to blanks, and this is text: what belongs to the node, its comma for one, goes with it.
  bool omits(const TLz_Node* node) const;
  virtual TextBreaks breaks() const { return {}; }
  /// A ";" was written last, comments aside.
  virtual bool endsStatement() const { return true; }
  virtual int column() const { return 0; }  ///< where text stands, counted from where the lines of its scope start
  /// The width of a node written on one line, -1 when it takes several, or when nobody is lining things up.
  virtual int widthOf(TLz_Node*) { return -1; }
  /// Whether an operator has to start a line, for its operand to stay within LineWidth.
  virtual bool wrapsAt(TSourceToken& /*op*/, TLz_Node* /*operand*/) { return false; }
  /// Tells a node further down to move the part that it lines up with its likes; that node asks by shiftOf.
  virtual void shift(const TLz_Node&, int /*columns*/) {}
  virtual int shiftOf(const TLz_Node&) const { return 0; }

  /// Text is taken back to a mark when an optional part turns out empty. Other phases have nothing to take back. A mark
  /// goes with the node that sets it.
  int mark() { return writesText_ ? setMark() : 0; }
  bool blankSince(int mark) const { return writesText_ && isBlankSince(mark); }
  void rewind(int mark) {
    if (writesText_) takeBackTo(mark);
  }
  virtual int nodeStart() const { return 0; }
  /// The nodes around the one whose parts are written, the nearest first; nullptr behind the outermost.
  TLz_Node* around(size_t level = 1) const {
    return level < spine_.size() ? spine_[spine_.size() - 1 - level].node : nullptr;
  }

 protected:
  static constexpr size_t kUsualDepth = 32;  ///< few trees are deeper

  void dropMark(int mark) {
    if (writesText_) forgetMark(mark);
  }

  /// A walk and XML are neither text nor pretty.
  explicit Parts(bool writesText = false, bool isPretty = false) : writesText_(writesText), isPretty_(isPretty) {}

  // Text alone has marks.
  virtual int setMark() { return 0; }
  virtual void forgetMark(int) {}
  virtual bool isBlankSince(int) const { return false; }
  virtual void takeBackTo(int) {}
  /// The same, and the next text takes the place of what goes.
  virtual void replaceSince(int) {}

  virtual void onToken(TSourceToken* token, std::u16string_view word) = 0;
  virtual void onClauseWord(TSourceToken* token, std::u16string_view word, int, bool) { onToken(token, word); }
  virtual void onItem(TSourceToken& token) { onToken(&token, {}); }
  virtual void onLiteral(std::u16string_view) {}
  virtual void onReplaced(TokenRange) {}
  virtual void onStandIn() {}
  virtual void onSeparator(const TSourceToken&) {}
  virtual void onLine(int, int) {}
  virtual void onClosing(int) {}
  virtual void onSpace(int) {}
  virtual void onFlush(int) {}
  virtual void openScope() {}
  virtual void closeScope() {}
  virtual void shiftScope(int) {}
  virtual void keepComments(bool) {}
  virtual void leaveOut(const TSourceToken* /*comment*/) {}
  virtual void openTag(std::u16string_view, XmlContent) {}
  virtual void closeTag() {}
  virtual void openList(const TLz_Node&) {}
  virtual void closeList(const TLz_Node&) {}
  /// False when the phase has dealt with the node itself.
  virtual bool enter(TLz_Node& node) = 0;
  virtual void leave(TLz_Node& node) = 0;
  /// The parts of one entered node.
  virtual void run(TLz_Node& node) { node.parts(*this); }

  virtual void node_(TLz_Node& node);

 private:
  /// Whether the text will not have the hint among the comments behind the keyword. Another one there is left out.
  bool leavesOutHint(const TSourceToken* keyword, std::u16string_view hint);
  /// Writes the text that a caller has set for a list; false when there is none to write.
  bool standsIn(const TLz_Node& list) {
    if (!takesTexts() || !list.HasOverride()) return false;
    literal(list.OverrideText());
    return true;
  }
  static TSourceToken* UsualSeparator(const TLz_List& list) { return list.DefaultSeparator; }
  static TSourceToken* UsualSeparator(const TLz_Node&) { return nullptr; }
  void separatorBefore(TLzItem item, TSourceToken* usual, ListStyle style, int itemBefore);
  /// New ones look like those that the list has.
  template <class List>
  void noteSeparator(List& list) {
    for (const TLzItem item : list) {
      if (const TSourceToken* separator = item.SeparatorToken()) return onSeparator(*separator);
    }
  }

  /// Writes a part, which may be what a phrase is about.
  template <class F>
  Parts& about(const TLz_Node* part, F write) {
    if (part != subject_) return write(), *this;
    const int start = mark();
    write();
    isGone_ = blankSince(start);
    dropMark(start);
    return *this;
  }
  void subjectNode(TLz_Node& node);

  struct Entered {
    TLz_Node* node;
    bool isDone;  // all of its parts but the last
  };
  const bool writesText_, isPretty_;
  std::vector<Entered> spine_;  // nodes that are still to be left
  TLz_Node* last_ = nullptr;
  const TLz_Node* subject_ = nullptr;  // of the innermost phrase
  bool isGone_ = false;                // a caller has emptied it
};

/// The parts walked for a visitor.
class WalkParts final : public Parts {
 public:
  explicit WalkParts(TLzVisitorAbs& visitor) : visitor_(visitor) {}
  void walk(TLz_Node& node) { Parts::node_(node); }

 protected:
  void onToken(TSourceToken* token, std::u16string_view) override;
  void node_(TLz_Node& node) override { node.Iterate(visitor_); }
  bool enter(TLz_Node& node) override;
  void leave(TLz_Node& node) override;
  void run(TLz_Node& node) override;

 private:
  TLzVisitorAbs& visitor_;
  bool failed_ = false;  // the node that runs has ended early
};

}  // namespace vorantis
