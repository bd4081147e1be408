// The scanner of DB2.
#pragma once

#include "dialects/common/lexer.h"

namespace vorantis {

/// The Delimiter, "@" unless a caller has set another, is a token with the code of ";" wherever it stands outside
/// quotes and comments.
class TLzLexerdb2 : public TLzDialectLexer {
 public:
  explicit TLzLexerdb2(Owner owner = {});
  static bool IsReserved(std::u16string_view word);

 protected:
  Lexeme yylex(const char16_t* start) override;
  void OnInput() override;
  bool IsCommandLine(std::u16string_view line) override;
  Lexeme ReadWatched(const char16_t* start) override;
  uint8_t MarksOfBreaks(std::u16string_view above, int breaks, const char16_t* next) override {
    return EndsPlainStatement(above, breaks, next) ? tmEndsStatement : 0;
  }

 private:
  /// Past the characters of a set, as far as the delimiter.
  template <class Set>
  const char16_t* SkipAll(const char16_t* at, const Set& set) const {
    return SkipWhile(at, [&](char16_t c) { return set(c) && c != Delimiter; });
  }
  Lexeme String(const char16_t* quote);
  Lexeme Word(const char16_t* start);
  Lexeme Backslashes(const char16_t* start) const;
  Lexeme HostVariable(const char16_t* start) const;
  Lexeme Ampersand(const char16_t* start) const;
  Lexeme Operator(const char16_t* start) const;
};

}  // namespace vorantis
