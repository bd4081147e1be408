// Tokens: what a scanner cuts a script into, and what every later stage refers to.
#pragma once

#include <cstdint>
#include <iterator>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/arena.h"
#include "core/lzbasetype.h"
#include "core/refs.h"

namespace vorantis {

class TCustomSqlStatement;
class TLz_Attr;
class TLzVisitorAbs;
class TSourceToken;
class TSourceTokenList;

/// What only names need, or tokens that somebody changed. Made when first set.
struct TokenLinks {
  TSourceToken* SeparatorToken = nullptr;  ///< the "," or "." before the token in a list of tokens
  TLz_Attr* NamingAttr = nullptr;          ///< the name that the token is the own part of
  TSourceToken* OwnerToken = nullptr;      ///< see SetOwnerToken
  TSourceToken* AliasToken = nullptr;      ///< a table name and its alias point at each other
  Refs<TSourceToken*> RelatedTokens;       ///< other occurrences of a table, its columns
  std::u16string_view SavedText;           ///< the text as scanned, once somebody has set another
  int16_t OldCode = 0;                     ///< before a rejected keyword was taken as a name
  uint8_t OldKind = tkNone;                ///< the same
  bool IsNameOnLine = false;               ///< at the start of a line it would begin a statement
  bool IsOwn = false;                      ///< stands in the token's own memory, not in that of its list
};

struct TokenPlace {
  int32_t LineNo, ColumnNo;  ///< 1-based, -1 without a place in a script
};

/// Bits of TSourceToken::Flags: how the token is written.
enum TokenFlag : uint8_t {
  tfLowerCase = 1,       ///< a function name
  tfReindentSql = 2,     ///< a string with formatted SQL, whose later lines move with its first one
  tfAsWritten = 4,       ///< a word whose case no option changes
  tfName = 8,            ///< stands for a name, whatever word it is
  tfKeyword = 16,        ///< stands for a keyword, unless it has an object kind
  tfWrapped = 32,        ///< starts a line, since the one before is full
  tfNearDelimiter = 64,  ///< MySQL: in another case, or closer to its neighbour, it would make the delimiter
};

/// The values of TSourceToken::SkipMark.
enum TokenSkipMark : uint8_t {
  smNone,
  smPassedOver,  ///< the parser never sees it: a ";" behind another one, the count behind GO
  smHidden,      ///< the same; the library leaves this value to callers
  smFailed = 7,  ///< in a stretch that could not be parsed
};

/// One token. Its text is a view into the script until SetText gives it another. A script has one for every three
/// characters, so whatever few tokens need stands in the links.
class TSourceToken : public TokenPlace {
 public:
  TSourceToken() : TSourceToken(nullptr, -1) {
    SetSource(u"");
    LineNo = ColumnNo = -1;
    TokenCode = 0;
    TokenKind = tkNone;
  }
  /// For a scanner: it sets the text, where it stands, its code and its kind.
  TSourceToken(TSourceTokenList* list, int32_t position) : PosInList(position), OwnerList(list) {}
  TSourceToken(const TSourceToken&) = delete;
  TSourceToken& operator=(const TSourceToken&) = delete;
  ~TSourceToken();  // not run for tokens of an owning list, which frees their memory at once

  std::u16string_view GetText() const { return {text_, size_}; }
  /// Every text built from the token follows. The text as scanned stays in SavedText.
  void SetText(std::u16string_view text);
  std::u16string_view SavedText() const { return links() ? links()->SavedText : std::u16string_view(); }
  /// Refers to text that outlives the token: what scanners use.
  void SetSource(std::u16string_view text) {
    text_ = text.data();
    size_ = static_cast<uint32_t>(text.size());
  }
  void InitSourceToken(std::u16string_view text, uint8_t kind, int32_t line, int32_t column);
  void Assign(const TSourceToken* other);
  /// Where it begins in the script, from 0. The list knows where the script begins.
  int32_t CharOffset() const;
  /// A word that is a name elsewhere stands for a keyword here.
  void TakeAsKeyword() { Flags = (Flags & ~tfName) | tfKeyword; }
  /// The grammar sees a keyword as a name, until it is to see again what the scanner has found.
  void ReadAsName();
  void ReadAsScanned();
  TDbVendor DbVendor() const;

  /// Neither whitespace nor line break nor comment.
  bool IsSolid() const { return IsSolid(TokenKind, TokenCode); }
  static bool IsSolid(uint8_t kind, int code) {
    return !(kind >= tkLineBreak && kind <= tkLineComment) && !(kind == tkLineContinuation && code == TC_LINE_BREAK);
  }
  /// Neither solid nor a comment.
  bool IsBlank() const {
    return TokenKind == tkLineBreak || TokenKind == tkWhitespace ||
           (TokenKind == tkLineContinuation && TokenCode == TC_LINE_BREAK);
  }
  bool IsPassedOver() const { return SkipMark == smPassedOver || SkipMark == smHidden; }
  bool IsComment() const { return TokenKind == tkBlockComment || TokenKind == tkLineComment; }
  /// ";", or what a script has in its place.
  bool IsTerminator() const { return TokenCode == ';' || TokenKind == tkSemicolon; }
  /// A terminator other than ";": MySQL's $$, DB2's @.
  bool IsDelimiter() const { return IsTerminator() && GetText() != u";"; }
  /// The n-th solid token after it (n > 0) or before it (n < 0) in its list; nullptr when there is none.
  TSourceToken* NextSolidToken(int n, bool comments = false) const;

  TSourceToken* SeparatorToken() const { return links() ? links()->SeparatorToken : nullptr; }
  TSourceToken* AliasToken() const { return links() ? links()->AliasToken : nullptr; }
  TLz_Attr* NamingAttr() const { return links() ? links()->NamingAttr : nullptr; }
  int OldCode() const { return links() ? links()->OldCode : 0; }
  /// A keyword that has been read as a name, which it is only as long as it begins no line.
  bool IsNameOnLine() const { return OldCode() && TokenCode == TC_IDENTIFIER && wouldBeginStatement(); }
  /// The table of a column, the schema of a table, the database of a schema; the column that an alias names.
  TSourceToken* OwnerToken() const {
    return links() ? links()->OwnerToken : reinterpret_cast<TSourceToken*>(links_ & ~kOwnerOnly);
  }
  void SetOwnerToken(TSourceToken* owner);
  /// Of a table or alias that is written before a column: the column.
  TSourceToken* QualifiedToken() const;
  /// The links, made when there are none yet.
  TokenLinks& Links();
  const Refs<TSourceToken*>& GetRelatedTokens() const {
    static constexpr Refs<TSourceToken*> kNone;
    return links() ? links()->RelatedTokens : kNone;
  }
  void AddRelatedToken(TSourceToken* token);

  /// Calls Visit, even while the visitor is disabled.
  void Iterate(TLzVisitorAbs& visitor);
  /// The cased text with the comments that belong to the token, and that of the next solid ones: IS NOT NULL.
  std::u16string TextWithComments(int solidSpan = 1) const;
  std::u16string AsXml() const;

  int32_t PosInList;  ///< index in OwnerList, -1 without one

 private:
  bool wouldBeginStatement() const;
  TokenLinks* links() const { return links_ & kOwnerOnly ? nullptr : reinterpret_cast<TokenLinks*>(links_); }
  Arena& LinksArena();

  uint32_t size_;
  const char16_t* text_;
  // The address of the links. Most columns have no more than an owner: it stands here itself, with this bit.
  static constexpr uintptr_t kOwnerOnly = 1;
  uintptr_t links_ = 0;

 public:
  TSourceTokenList* OwnerList;

  // Layout: see GapBefore.
  int16_t LineBreaksBefore = 0, LineBreaksAfter = 0, SpacesBefore = 0, SpacesAfter = 0;

  int16_t TokenCode;  ///< what the grammars see
  uint8_t TokenKind;
  uint8_t ObjectKind = 0;  ///< TLzObjectKind
  uint8_t OwnerLocation = 0;
  uint8_t SkipMark = smNone;  ///< TokenSkipMark
  uint8_t Flags = 0;          ///< TokenFlag
  uint8_t Marks = 0;          ///< TokenMark
};

/// Bits of TSourceToken::Marks.
enum TokenMark : uint8_t {
  tmQualifier = 1,          ///< a table or alias, written before a column
  tmLeftOut = 2,            ///< not written
  StartsStatementMark = 4,  ///< a statement starts here, judged by the words around: not at REVOKE SELECT ON t
  tmListed = 8,             ///< stands among the object tokens of its statement
  tmNoSql = 16,             ///< is read by no server: a line for a client program, Java source
  tmStartsBlock = 32,       ///< the token before it does not stand beside it in memory
  tmEndsBlock = 64,         ///< nor does the one behind it
  tmEndsStatement = 128,    ///< Oracle: the ";" at the end of a statement, or a "/" on a line of its own. A line break
                            ///< in the place of a missing ";"
};

/// Tokens in order: all of a script (owning), a stretch of them, or some that belong together.
class TSourceTokenList {
 public:
  explicit TSourceTokenList(bool ownsObjects = false) : owns_(ownsObjects) {}
  ~TSourceTokenList() { Clear(); }
  TSourceTokenList(const TSourceTokenList&) = delete;
  TSourceTokenList& operator=(const TSourceTokenList&) = delete;

  int Count() const { return count_; }
  /// Throws std::out_of_range outside the list, as Insert and Delete do.
  TSourceToken* Items(int i) const;
  /// The item without a test of the index.
  TSourceToken* operator[](int i) const {
    if (range_) return (*range_)[first_ + i];
    if (isListed_) return store_->listed[i];
    return &store_->blocks[i / kBlock][i % kBlock];
  }
  /// The item behind one of an owning list, nullptr at the end.
  TSourceToken* After(const TSourceToken* token) const {
    const int next = token->PosInList + 1;
    if (next >= count_) return nullptr;
    const bool isBeside = !(token->Marks & tmEndsBlock) && !isListed_;
    if (isBeside) return const_cast<TSourceToken*>(token) + 1;
    return next ? (*this)[next] : nullptr;  // nothing stands behind a token that was taken out
  }
  /// The item before one of an owning list, nullptr at the start.
  TSourceToken* Before(const TSourceToken* token) const {
    const int at = token->PosInList;
    const bool isBeside = !(token->Marks & tmStartsBlock) && !isListed_;
    return isBeside ? const_cast<TSourceToken*>(token) - 1 : at > 0 ? (*this)[at - 1] : nullptr;
  }

  /// Steps through a stretch of tokens. They lie together in blocks, so that nearly every step is an addition.
  class Iterator {
   public:
    Iterator() = default;
    TSourceToken* get() const { return at_; }  ///< nullptr at the end
    TSourceToken& operator*() const { return *at_; }
    TSourceToken* operator->() const { return at_; }
    Iterator& operator++() {
      PrefetchAhead(at_);
      if (++at_ == endOfRun_) *this = Iterator(*list_, next_, end_);
      return *this;
    }
    bool operator==(std::default_sentinel_t) const { return at_ == endOfRun_; }

   private:
    friend class TSourceTokenList;
    Iterator(const TSourceTokenList& list, int first, int end);

    TSourceToken *at_ = nullptr, *endOfRun_ = nullptr;
    const TSourceTokenList* list_ = nullptr;
    int next_ = 0, end_ = 0;  // what the list has behind the run
  };
  struct Range {
    Iterator first;
    Iterator begin() const { return first; }
    std::default_sentinel_t end() const { return {}; }
  };
  Range Stretch(int first, int last) const {
    const TSourceTokenList& list = range_ ? *range_ : *this;
    return {{list, first_ + first, first_ + last + 1}};
  }
  Iterator From(int first) const { return Stretch(first, count_ - 1).first; }
  Iterator begin() const { return From(0); }
  std::default_sentinel_t end() const { return {}; }

  /// The ranges of an owning list keep their tokens when it changes. One that holds the i-th takes in what is inserted
  /// there. A token from elsewhere has to live as long as the list.
  int Add(TSourceToken* token);
  void Insert(int i, TSourceToken* token);
  void Delete(int i);
  void Clear() {
    if (range_ || store_) Release();
  }
  /// Makes tokens at the end of an owning list until `fill` has nothing to fill one with. Tokens made here lie together
  /// in memory. One joins the list when it is filled. Whoever lets others see the list then asks IsChanged.
  template <class Fill>
  void AddWhile(const Fill& fill) {
    for (;;) {
      if (nextNew_ == endOfBlock_) AddBlock();
      uint8_t marks = count_ % kBlock == 0 ? tmStartsBlock : 0;
      for (TSourceToken *token = nextNew_, *const end = endOfBlock_; token != end; ++count_) {
        PrefetchAhead(token);
        new (token) TSourceToken(this, count_);
        token->Marks = std::exchange(marks, 0);
        if (!fill(*token)) return;
        nextNew_ = ++token;
      }
      endOfBlock_[-1].Marks |= tmEndsBlock;
    }
  }
  TSourceToken* AddNew();
  /// Has the first tokens lie in what others have left of theirs.
  void TakeSpareMemory(Arena::Rest& rest) { store().memory.TakeRest(rest); }
  /// The list makes no more tokens. The memory that they have not used is for the nodes over them.
  void LeaveSpareMemory(Arena::Rest& rest);
  /// Somebody has put a token into the list, or taken one out: it makes no more tokens.
  bool IsChanged() const { return isListed_; }
  /// Refers to a stretch of an owning list without copying it.
  void SetRange(const TSourceTokenList& list, int first, int count);
  int RangeFirst() const { return range_ ? first_ : 0; }
  /// The script that the tokens were cut from, and its dialect.
  void SetScript(const char16_t* begin, TDbVendor vendor) { store().script = begin, store_->vendor = vendor; }

  /// The nearest solid token before (-1) or after (1) the index.
  TSourceToken* NextSolidTokenAt(int index, int direction, bool comments = false) const;
  TSourceToken* LastSolidToken(bool comments = false) const;

 private:
  friend class TSourceToken;
  static constexpr int kBlock = 256;
  struct Store {
    Arena memory;  // of the tokens and their links
    std::vector<TSourceToken*> blocks;
    std::vector<TSourceToken*> listed;      // once a caller has changed the list
    std::vector<TSourceTokenList*> ranges;  // that refer to the list
    const char16_t* script = nullptr;
    TDbVendor vendor = DbVGeneric;
  };
  Store& store() { return *(store_ ? store_ : store_ = std::make_unique<Store>()); }
  void AddBlock();
  void ListItems();  // before the list is changed
  void Renumber(int from);
  void MoveRanges(int at, int by);
  void LeaveRange();
  void Release();

  std::unique_ptr<Store> store_;
  const TSourceTokenList* range_ = nullptr;
  int first_ = 0, count_ = 0;
  bool owns_, isListed_ = false;
  int placeInRanges_ = 0;  // of the list that the range refers to
  TSourceToken *nextNew_ = nullptr, *endOfBlock_ = nullptr;
};

}  // namespace vorantis
