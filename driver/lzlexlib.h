// Scanner runtime: what the scanners of all dialects stand on.
#pragma once

#include <array>
#include <bit>
#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "core/lzcomponent.h"
#include "core/text.h"
#include "core/token.h"

namespace vorantis {

/// The rows of a keyword table, with a hash index made while compiling.
template <size_t N>
class KeywordTable {
 public:
  consteval explicit KeywordTable(const TRWord (&rows)[N]) : rows_(rows) {
    for (size_t i = 0; i < N; ++i) {
      if (i > 0 && CompareTextInvariant(rows[i - 1].Word, rows[i].Word) >= 0) throw "words out of order";
      size_t slot = Hash(rows[i].Word);
      while (index_[slot]) slot = (slot + 1) % Slots;
      index_[slot] = static_cast<uint16_t>(i + 1);
    }
  }

  /// The word's row, whatever its case; nullptr when it is no keyword.
  constexpr const TRWord* Find(std::u16string_view word) const {
    if (word.empty()) return nullptr;
    for (size_t slot = Hash(word); index_[slot]; slot = (slot + 1) % Slots) {
      const TRWord& row = rows_[index_[slot] - 1];
      if (Equal(row.Word, word)) return &row;
    }
    return nullptr;
  }

 private:
  static constexpr size_t Slots = std::bit_ceil(4 * N);

  static constexpr bool Equal(std::u16string_view keyword, std::u16string_view word) {
    if (keyword.size() != word.size()) return false;
    for (size_t i = 0; i < word.size(); ++i) {
      const char16_t c = word[i];
      if ((c >= u'a' && c <= u'z' ? c - 32 : c) != keyword[i]) return false;
    }
    return true;
  }
  /// Three characters and the length tell most words apart. The low five bits of a letter do not depend on its case.
  static constexpr size_t Hash(std::u16string_view word) {
    const size_t n = word.size();
    const uint32_t key = (word[0] & 31) | (word[n / 2] & 31) << 5 | (word[n - 1] & 31) << 10 | n << 15;
    return (key * 0x9E3779B1u >> 16) % Slots;
  }

  const TRWord (&rows_)[N];
  std::array<uint16_t, Slots> index_{};  // number of a row, counted from 1
};

/// A set of ASCII characters, with or without all others.
class CharSet {
 public:
  consteval explicit CharSet(std::u16string_view characters) {
    for (char16_t c : characters) has_.at(c) = true;
  }
  consteval explicit CharSet(bool (*has)(char16_t)) {
    for (char16_t c = 0; c <= 128; ++c) has_[c] = has(c);
  }
  constexpr bool operator()(char16_t c) const { return c < 128 ? has_[c] : has_[128]; }

 private:
  std::array<bool, 129> has_{};  // the last for every character beyond ASCII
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

constexpr bool IsDigit(char16_t c) { return c >= u'0' && c <= u'9'; }
constexpr bool IsHexDigit(char16_t c) { return IsDigit(c) || ((c | 32) >= u'a' && (c | 32) <= u'f'); }
constexpr bool IsBlank(char16_t c) { return c == u' ' || c == u'\t' || c == u'\f'; }

/// Cuts a script into tokens. A dialect brings the rules, in yylex, and finds here the steps that dialects share: each
/// starts at an index into the text and answers the one behind what it has passed, or moves the index there.
class TLzCustomLexer : public TLzComponent {
 public:
  using TLzComponent::TLzComponent;

  /// Starts to read a text, behind its byte order mark. Tokens refer to the text, so it has to outlive them.
  void SetInput(std::u16string_view text, int32_t firstLine = 1);
  /// Fills the token and answers its code; 0 at the end of the text, or at U+0000 outside quotes and comments.
  int NextToken(TSourceToken& token) {
    const size_t start = next_;
    token.LineNo = line_;
    token.ColumnNo = static_cast<int32_t>(start - lineStart_) + 1;
    const char16_t c = At(start);
    const int code = IsBlank(c) ? Blanks(token) : c == 0 ? EndOfInput(token) : yylex(token);
    token.SetSource(Text(start, next_));
    token.TokenCode = static_cast<int16_t>(code);
    return code;
  }

  /// From the U+0000 on that has ended the text before its end.
  std::u16string_view Unread() const { return unread_; }

  /// The code of a keyword, 0 for any other word.
  virtual int FindKeyword(std::u16string_view word) const = 0;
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
  /// Scans the token at next_, which is no blank, and moves next_ behind it; sets the token's kind and answers its code.
  virtual int yylex(TSourceToken& token) = 0;

  /// 0 behind the end.
  char16_t At(size_t i) const { return i < text_.size() ? text_[i] : u'\0'; }
  std::u16string_view Text(size_t start, size_t end) const { return {text_.data() + start, end - start}; }
  /// The token from next_ to `end` is found.
  int Found(TSourceToken& token, int kind, int code, size_t end) {
    next_ = end;
    token.TokenKind = static_cast<uint8_t>(kind);
    return code;
  }

  template <class Test>
  size_t SkipWhile(size_t i, const Test& test) const {
    while (i < text_.size() && test(text_[i])) ++i;
    return i;
  }
  size_t SkipLine(size_t i) const {
    return SkipWhile(i, [](char16_t c) { return !IsLineBreakChar(c); });
  }
  size_t SkipLineBreaks(size_t i) {
    for (; IsLineBreakChar(At(i)); ++i) PassLineBreak(i);
    return i;
  }
  /// From behind the opening quote on; a doubled closer belongs to the text. False when the text is not closed.
  bool SkipQuoted(size_t& i, char16_t closer, bool singleLine = false);
  /// From the "/*" on; each `nested` inside asks for a "*/" of its own. False when the comment is not closed.
  bool SkipBlockComment(size_t& i, std::u16string_view nested = u"/*");
  /// 12, 12.5, 12., .5, 1e-5; 1..5 begins with the integer 1. Answers the code.
  int SkipNumber(size_t& i, bool exponent = true) const;
  /// The operator at the start of a run of operator characters. A comment and the `starters` of other tokens end it.
  /// Signs at its end belong to the operand, as in a=-1, unless it holds one of ~!@#^&|`?$%.
  size_t SkipOperator(size_t i, const CharSet& operators, const CharSet& starters) const;
  /// Reports a comment or quoted text that is still open at the end of the script. What there is of it is a string.
  int OpenText(TSourceToken& token) const;

  size_t next_ = 0;

 private:
  int Blanks(TSourceToken& token) {
    return Found(token, tkWhitespace, TC_WHITESPACE, SkipWhile(next_ + 1, IsBlank));
  }
  int EndOfInput(TSourceToken& token);
  void PassLineBreak(size_t i) {
    if (text_[i] == u'\r' && At(i + 1) == u'\n') return;  // CR LF ends one line
    ++line_;
    lineStart_ = i + 1;
  }

  std::u16string_view text_, unread_;
  size_t lineStart_ = 0;
  int32_t line_ = 1;
};

}  // namespace vorantis
