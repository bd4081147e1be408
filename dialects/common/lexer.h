// What the scanners of all dialects read alike, beyond the runtime's quotes, comments and numbers.
#pragma once

#include <span>

#include "core/templatetags.h"
#include "driver/lzlexlib.h"

namespace vorantis {

constexpr bool IsAscii(char16_t c) { return c < 128; }

/// They may stand inside a word. Each dialect has its own meaning for one that begins it.
inline constexpr CharSet kWordSigns(u"#$@");
/// What begins a word in every dialect.
inline constexpr CharSet kLetters([](char16_t c) { return IsWordChar(c) && !kWordSigns(c) && !IsDigit(c); });
/// Of the name in :name.
inline constexpr CharSet kBindNameChars([](char16_t c) { return IsWordChar(c) && !kWordSigns(c) && IsAscii(c); });

constexpr bool IsSpace(char16_t c) { return c == u' '; }
constexpr bool IsBlankOrBreak(char16_t c) { return IsBlank(c) || IsLineBreakChar(c); }
/// Whether the character is the small letter or its capital.
constexpr bool IsLetter(char16_t c, char16_t small) { return (c | (u'a' - u'A')) == small; }

/// <= >= <> != ^= !< !>
constexpr bool IsComparison(char16_t first, char16_t second) {
  if (second == u'=') return first == u'<' || first == u'>' || first == u'!' || first == u'^';
  return (first == u'<' && second == u'>') || (first == u'!' && (second == u'<' || second == u'>'));
}

/// Neither blanks nor a line break nor a comment.
inline bool IsSolid(const Lexeme& found) { return TSourceToken::IsSolid(found.kind, found.code); }

/// The line without its comment.
inline std::u16string_view CodeOf(std::u16string_view line) { return Trim(line.substr(0, line.find(u"--"))); }

/// An operator that has a code of its own.
struct NamedOperator {
  std::u16string_view text;
  int16_t code;
  uint8_t kind = tkOperator;
};

/// Each step starts at a place in the text and answers its token.
class TLzDialectLexer : public TLzCustomLexer {
 protected:
  using Kinds = std::array<uint8_t, 128>;  ///< see CharacterKinds

  TLzDialectLexer(const Lexicon& lexicon, const Kinds& kinds, Owner owner)
      : TLzCustomLexer(lexicon, owner), kinds_(kinds) {}

  /// Is the next line the start of a routine, or a COMMIT? Then a plain statement above it lacks its ";".
  bool EndsPlainStatement(std::u16string_view above, int breaks, const char16_t* next) const;
  /// CREATE of a routine, which no other one can hold.
  static bool CreatesRoutine(const char16_t* next);

  /// An ASCII character that is its own code.
  Lexeme Character(const char16_t* at) const { return {at + 1, static_cast<int16_t>(*at), kinds_[*at]}; }
  static Lexeme Unrecognised(const char16_t* at) { return {at + 1, TC_UNRECOGNISED, tkKeyword}; }
  Lexeme LineComment(const char16_t* start) const { return {SkipLine(start), TC_LINE_COMMENT, tkLineComment}; }
  Lexeme QuestionMark(const char16_t* at) const {
    return {at + 1, static_cast<int16_t>(QuestionMarkIsParameter ? TC_IDENTIFIER : TC_OPERATOR), tkOperator};
  }
  /// :name
  static Lexeme BindVariable(const char16_t* colon) {
    return {SkipWhile(colon + 1, kBindNameChars), TC_BIND_VARIABLE, tkBindVariable};
  }

  /// What another program fills in, as one word: see EndOfTag. {} for anything else.
  Lexeme Tag(const char16_t* start) {
    const char16_t* const end = EndOfTag(start, *start == u'<' && IsLetter(start[1]) && FollowsOperator(start));
    return end ? Lexeme{SkipLines(start, end), TC_UNRECOGNISED, tkBracedName} : Lexeme{};
  }

  /// 0x1F
  static bool StartsHexNumber(const char16_t* at) { return at[0] == u'0' && IsLetter(at[1], u'x'); }
  static Lexeme HexNumber(const char16_t* start) {
    return {SkipWhile(start + 2, IsHexDigit), TC_DECIMAL_NUMBER, tkNumber};
  }
  /// $12.50; {} for anything else, such as the word $1st.
  static Lexeme Money(const char16_t* dollar) {
    if (!IsDigit(dollar[1]) && !(dollar[1] == u'.' && IsDigit(dollar[2]))) return {};
    const Lexeme money = Number(dollar + 1, false);
    return money.end >= SkipWhile(dollar + 1, IsWordChar) ? money : Lexeme{};
  }

  /// Behind the blanks that may stand inside a comparison: a < = b
  static const char16_t* SecondSign(const char16_t* first) { return SkipWhile(first + 1, IsSpace); }
  /// The signs as one of the named operators, or else as any other.
  static Lexeme OperatorOf(std::u16string_view signs, std::span<const NamedOperator> named) {
    const char16_t* const end = signs.data() + signs.size();
    for (const NamedOperator& op : named) {
      if (op.text == signs) return {end, op.code, op.kind};
    }
    return {end, TC_OPERATOR, tkOperator};
  }

 private:
  /// Of the token that is being read: an operator, "(" or "," stands before it on its line.
  bool FollowsOperator(const char16_t* start) const {
    static constexpr CharSet isOperator(u"=<>!^+-*/%|&(,");
    const char16_t *const line = start - (Place().ColumnNo - 1), *end = start;
    while (end > line && IsBlank(end[-1])) --end;
    const bool endsComment = end > line + 1 && end[-2] == u'*' && end[-1] == u'/';
    return end > line && isOperator(end[-1]) && !endsComment;
  }

  const Kinds& kinds_;
};

}  // namespace vorantis
