// Scanner runtime: what the scanners of all dialects stand on.
#pragma once

#include <algorithm>
#include <array>
#include <bit>
#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "core/lzcomponent.h"
#include "core/text.h"
#include "core/token.h"
#include "driver/runtime/landmarks.h"

namespace vorantis {

/// The rows of a keyword table, with a hash index made while compiling.
class KeywordTable {
 public:
  /// The words that the server reserves are parted by blanks. Without them the kinds of the rows tell.
  template <size_t N>
  consteval explicit KeywordTable(const TRWord (&rows)[N], std::u16string_view reserved = {}) : rows_(rows) {
    static_assert(N <= Slots / 2);
    for (size_t i = 0; i < N; ++i) {
      if (i > 0 && CompareTextInvariant(rows[i - 1].Word, rows[i].Word) >= 0) throw "words out of order";
      size_t slot = Hash(rows[i].Word);
      while (index_[slot]) slot = (slot + 1) % Slots;
      index_[slot] = static_cast<uint16_t>(i + 1);
      isReserved_[i + 1] = reserved.empty() && rows[i].Kind != kwUnreserved;
    }
    while (!reserved.empty()) {
      const int number = NumberOf(TakeWord(reserved));
      if (!number) throw "a reserved word without a row";
      isReserved_[number] = true;
    }
  }

  /// The word's row, whatever its case; nullptr when it is no keyword.
  constexpr const TRWord* Find(std::u16string_view word) const {
    const int number = NumberOf(word);
    return number ? &rows_[number - 1] : nullptr;
  }
  /// No name is the word, unless it is quoted.
  constexpr bool IsReserved(std::u16string_view word) const { return isReserved_[NumberOf(word)]; }

 private:
  static constexpr size_t Slots = 2048;

  /// Of the word's row, counted from 1.
  constexpr int NumberOf(std::u16string_view word) const {
    if (word.empty()) return 0;
    for (size_t slot = Hash(word); index_[slot]; slot = (slot + 1) % Slots) {
      if (Equal(rows_[index_[slot] - 1].Word, word)) return index_[slot];
    }
    return 0;
  }
  static constexpr bool Equal(std::u16string_view keyword, std::u16string_view word) {
    if (keyword.size() != word.size()) return false;
    for (size_t i = 0; i < word.size(); ++i) {
      if ((word[i] ^ keyword[i]) & ~32) return false;  // the bit that tells small letters from capitals
    }
    return true;
  }
  /// The first two characters and the last two tell most words apart. The low five bits of a letter are the same in
  /// either case.
  static constexpr size_t Hash(std::u16string_view word) {
    const auto pair = [](const char16_t* at) { return (at[0] | uint32_t{at[1]} << 16) & 0x1F001F; };
    if (word.size() == 1) return word[0] & 0x1F;
    const uint32_t first = pair(word.data()), last = pair(word.data() + word.size() - 2);
    return (first * 0x9E3779B1u + last * 0x165667B1u) >> (32 - std::countr_zero(Slots));
  }

  const TRWord* rows_;
  std::array<uint16_t, Slots> index_{};  // numbers of rows
  std::array<bool, Slots / 2 + 1> isReserved_{};
};

/// A set of ASCII characters, with or without all others but blanks.
class CharSet {
 public:
  consteval explicit CharSet(std::u16string_view characters) {
    for (char16_t c : characters) has_.at(c) = true;
  }
  consteval explicit CharSet(bool (*has)(char16_t)) {
    for (char16_t c = 0; c <= 128; ++c) has_[c] = has(c);
  }
  constexpr bool operator()(char16_t c) const { return c < 128 ? has_[c] : has_[128] && !IsWideBlank(c); }

 private:
  std::array<bool, 129> has_{};  // the last for every character beyond ASCII
};

/// The characters of a word: beyond ASCII all but blanks, and of the others those that the dialect says.
class WordChars {
 public:
  consteval explicit WordChars(bool (*has)(char16_t)) {
    for (char16_t c = 0; c < 0xFF; ++c) has_[c] = has(c);  // Skip has to stop at U+FEFF
  }
  constexpr bool operator()(char16_t c) const { return c >= 128 ? !IsWideBlank(c) : has_[c]; }
  const char16_t* Skip(const char16_t* at) const {
    do {
      while (has_[static_cast<uint8_t>(*at)]) ++at;  // only where it stops the whole character needs to be looked at
    } while (*at >= 128 && !IsWideBlank(*at) && ++at);
    return at;
  }

 private:
  std::array<bool, 256> has_{};
};

/// Kinds of the tokens of one character. Dialects differ in "&", "|" and "~".
constexpr std::array<uint8_t, 128> CharacterKinds(TLzTokenKind bitOperators) {
  std::array<uint8_t, 128> kinds;
  kinds.fill(tkOtherCharacter);
  constexpr std::pair<char, TLzTokenKind> rows[] = {
      {'$', tkDollar}, {'(', tkLeftParenthesis}, {')', tkRightParenthesis}, {'*', tkAsterisk},  {'+', tkPlus},
      {',', tkComma},  {'-', tkMinus},           {'.', tkPeriod},           {'/', tkSlash},     {':', tkColon},
      {'<', tkLess},   {'=', tkEqual},           {'>', tkGreater},          {';', tkSemicolon}, {'@', tkAt},
      {'^', tkCaret},  {'[', tkLeftBracket},     {']', tkRightBracket}};
  for (const auto& [c, kind] : rows) kinds[c] = kind;
  for (char c : {'&', '|', '~'}) kinds[c] = bitOperators;
  return kinds;
}

constexpr bool IsHexDigit(char16_t c) { return IsDigit(c) || ((c | 32) >= u'a' && (c | 32) <= u'f'); }

/// What every scanner reads in the same way, by tables of its dialect: nearly all of a script.
class Lexicon {
 public:
  /// Words begin with a character of the one set. Those of the other are tokens by themselves, whatever follows; only a
  /// "." may begin a number.
  consteval Lexicon(const KeywordTable& keywords, const WordChars& inWord, const CharSet& startsWord,
                    const CharSet& standsAlone, const std::array<uint8_t, 128>& kinds)
      : Keywords(keywords), InWord(inWord) {
    for (char16_t c = 0; c < 128; ++c) {
      if (IsBlank(c)) begins_[c] = tkWhitespace;
      if (startsWord(c)) begins_[c] = tkIdentifier;
      if (standsAlone(c)) begins_[c] = kinds[c];
    }
  }
  /// tkWhitespace, tkIdentifier for a word, the kind of a token of one character, or 0 when it takes rules to tell.
  uint8_t Begins(char16_t c) const {
    return c < 128 ? begins_[c] : static_cast<uint8_t>(IsWideBlank(c) ? tkWhitespace : tkIdentifier);
  }

  const KeywordTable& Keywords;
  const WordChars InWord;

 private:
  std::array<uint8_t, 128> begins_{};
};

/// A set of token codes. Their number is a power of two, so that any code has a place.
using TokenCodes = std::array<bool, 2048>;

/// A token found in the text.
struct Lexeme {
  const char16_t* end;
  int16_t code;
  uint8_t kind;
  uint8_t marks = 0;  ///< TokenMark
};

/// Cuts a script into tokens. A dialect brings a lexicon and, in yylex, the rules for what that leaves open. The steps
/// that dialects share stand here: each starts at a place in the text and answers its token, or the place behind it.
class TLzCustomLexer : public TLzComponent {
 public:
  /// Starts to read a text, behind its byte order mark. Tokens refer to it, so it has to outlive them. Behind it must
  /// stand U+0000, as behind every string.
  void SetInput(std::u16string_view text);
  /// Fills the token and answers its code; 0 at the end of the text, or at U+0000 outside quotes and comments.
  int NextToken(TSourceToken& token) {
    static_cast<TokenPlace&>(token) = Place();
    const Lexeme found = watches_ ? ReadWatched(next_) : Read(next_);
    token.SetSource(PassTo(found.end));
    token.TokenCode = found.code;
    token.TokenKind = found.kind;
    token.Marks |= found.marks;
    return found.code;
  }
  /// The text of the next solid token, for who needs no more than that; empty at the end.
  std::u16string_view NextSolidText();
  /// Adds the tokens of the text to an owning list. Answers the landmarks: those with one of the codes, but of names
  /// only the keywords that are passed on as such.
  TokenLandmarks Scan(TSourceTokenList& tokens, const TokenCodes& landmarkCodes,
                      const std::function<void(TSourceToken&)>& onToken = {});

  /// From the U+0000 on that has ended the text before its end.
  std::u16string_view Unread() const { return unread_; }
  /// The lines on which a quote or comment begins that nothing closes, in their order.
  const std::vector<int32_t>& OpenLines() const { return openLines_; }
  /// Where the next token begins.
  TokenPlace Place() const { return {line_.number, static_cast<int32_t>(next_ - line_.start) + 1}; }

  /// The code of a keyword, 0 for any other word.
  int FindKeyword(std::u16string_view word) const;
  /// Whether the caller wants the word taken as a reserved one, or as a plain name, whatever the dialect says.
  virtual bool IsKeyword(std::u16string_view word) const;
  virtual bool IsNotKeyword(std::u16string_view word) const;

  uint8_t SingleLineQuotes = 0;         ///< a quoted text ends with its line, as in SQL*Plus commands
  uint8_t QuestionMarkIsParameter = 1;  ///< a lone "?" is a name
  char16_t Delimiter = u';';            ///< ends statements
  std::u16string DelimiterText;         ///< the same, set by a DELIMITER line
  std::vector<std::u16string> KeywordList, NotKeywordList;  ///< in the order of CompareTextInvariant
  std::function<void(int kind, std::u16string_view hint, std::u16string_view tokenText, int line, int column)> OnError;

 protected:
  explicit TLzCustomLexer(const Lexicon& lexicon, Owner owner = {}) : TLzComponent(owner), lexicon_(lexicon) {}

  /// Finds the token at a place: one that the lexicon leaves to rules, or a word right before ' : or ; where {} says
  /// that it is a word like any other.
  virtual Lexeme yylex(const char16_t* start) = 0;
  /// Finds every token while watches_ is set, for a scanner that follows the statements of its script.
  virtual Lexeme ReadWatched(const char16_t* start) { return Read(start); }
  /// A new text is to be read.
  virtual void OnInput() {}
  /// Of the line breaks between the line above, as far as it has been one, and the next word.
  virtual uint8_t MarksOfBreaks(std::u16string_view, int /*breaks*/, const char16_t* /*next*/) { return 0; }
  /// Is the line for a client program? It is asked only where a quoted text or a comment would go on behind it, as in
  /// !echo it's and !rm /tmp/*.
  virtual bool IsCommandLine(std::u16string_view) { return false; }

  /// Where the next token begins, and where the text ends.
  const char16_t* Next() const { return next_; }
  const char16_t* End() const { return end_; }
  /// Counts the lines inside a token that the dialect has found by itself. Answers `to`.
  const char16_t* SkipLines(const char16_t* from, const char16_t* to);

  const char16_t* SkipLine(const char16_t* at) const {
    while (at != end_ && !IsLineBreakChar(*at)) ++at;
    return at;
  }
  /// A quoted text from its quote on, with the code and kind that it has when it is closed. A doubled closer belongs to
  /// it. With singleLine it ends with its line at the latest, as a string.
  Lexeme Quoted(const char16_t* quote, char16_t closer, int16_t code, uint8_t kind, bool singleLine = false);
  /// The same where the quote is its own closer, and a backslash takes the next character, whatever that is: 'it\'s'
  Lexeme QuotedWithEscapes(const char16_t* quote, int16_t code, uint8_t kind);
  /// Is the word in front of a colon a label? In a like:x and offset:x rows it stands before a variable.
  bool IsLabel(const char16_t* word, const char16_t* colon);
  /// A word as the keyword that it is, or else as a name.
  Lexeme LookUp(const char16_t* word, const char16_t* end) const;
  /// Behind another sign these begin what a template or a program fills in, and go on with no operator: a=%s, a<><b>
  static bool StartsPlaceholder(const char16_t* at) {
    return at[0] != at[-1] && (*at == u'%' || (*at == u'<' && at[-1] != u'!'));
  }
  /// The operator at the start of a run of operator characters. A comment and the `starters` of other tokens end it.
  /// Signs at its end belong to the operand, as in a=-1, unless it holds one of ~!@#^&|`?$%.
  static const char16_t* SkipOperator(const char16_t* start, const CharSet& operators, const CharSet& starters);
  /// 12, 12.5, 12., .5, 1e-5; 1..5 begins with the integer 1.
  static Lexeme Number(const char16_t* at, bool exponent = true);
  /// Each `nested` inside asks for a "*/" of its own.
  Lexeme BlockComment(const char16_t* start, std::u16string_view nested = u"/*");
  /// Reports a comment or quoted text that is still open at the end of the script. What there is of it is a string.
  Lexeme OpenText();

  /// The token at a place, by the lexicon or else by yylex.
  Lexeme Read(const char16_t* start) {
    const char16_t c = *start;
    const uint8_t kind = lexicon_.Begins(c);
    if (kind == tkIdentifier) return ReadWord(start);
    if (kind == tkWhitespace) return {SkipWhile(start + 1, IsBlank), TC_WHITESPACE, tkWhitespace};
    if (kind && (c != u'.' || !IsDigit(start[1]))) return {start + 1, static_cast<int16_t>(c), kind};
    return c > u'\r' ? yylex(start) : ReadLineBreaks(start);
  }

  bool watches_ = false;

 private:
  Lexeme ReadWord(const char16_t* start) {
    const char16_t* const end = lexicon_.InWord.Skip(start + 1);
    return IsBeforeMark(end) ? ReadWordBeforeMark(start, end) : WordIn(lexicon_.Keywords, start, end);
  }
  static Lexeme WordIn(const KeywordTable& keywords, const char16_t* word, const char16_t* end) {
    const TRWord* keyword = keywords.Find({word, end});
    if (!keyword) return {end, TC_IDENTIFIER, tkIdentifier};
    if (keyword->Kind == kwPassedAsName) return {end, TC_IDENTIFIER, tkKeyword};
    return {end, keyword->Code, keyword->Kind};
  }
  /// The word that ends here may be the start of something else: N'a', label:
  static bool IsBeforeMark(const char16_t* end) { return *end == u'\'' || *end == u':' || *end == u';'; }
  std::u16string_view PassTo(const char16_t* end) { return {std::exchange(next_, end), end}; }
  void ReportHere(std::u16string_view message) const;
  bool IsContraction(const char16_t* word, const char16_t* quote, const char16_t* end) const;
  Lexeme ReadWordBeforeMark(const char16_t* start, const char16_t* end);
  Lexeme ReadLineBreaks(const char16_t* start);
  Lexeme EndOfInput(const char16_t* start);
  void PassLineBreak(const char16_t* at) {
    if (at[0] == u'\r' && at[1] == u'\n') return;  // CR LF ends one line
    line_ = {line_.number + 1, at + 1, true};
  }

  const Lexicon& lexicon_;
  const char16_t *next_ = u"", *end_ = next_;
  struct Line {
    int32_t number;
    const char16_t* start;
    bool isInToken;
  };
  bool OpensNothing(const char16_t* mark, const Line& line);
  Lexeme Alone(const char16_t* mark);
  Line line_{1, next_, false};  // the last one that has begun, which may be inside the token being read
  std::u16string_view unread_;
  std::vector<int32_t> openLines_;
};

}  // namespace vorantis
