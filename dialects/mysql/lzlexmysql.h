// MySQL's scanner.
#pragma once

#include "dialects/common/lexer.h"

namespace vorantis {

/// It follows DELIMITER lines as the client program does: outside quotes and comments the delimiter is one token, and
/// ends any token before it.
class TLzLexerMySQL final : public TLzDialectLexer {
 public:
  explicit TLzLexerMySQL(Owner owner = {});
  static bool IsReserved(std::u16string_view word);

 private:
  Lexeme yylex(const char16_t* start) override;
  Lexeme WordBeforeMark(const char16_t* start);
  Lexeme Digits(const char16_t* start) const;
  Lexeme Period(const char16_t* start) const;
  Lexeme Signs(const char16_t* start) const;
  Lexeme Operator(const char16_t* start) const;
  Lexeme Classify(const char16_t* start, const char16_t* end) const;
  bool OpensComment(const char16_t* dashes) const;

  void OnInput() override;
  bool IsCommandLine(std::u16string_view line) override;
  Lexeme ReadWatched(const char16_t* start) override;
  void BeginStatement(const char16_t* start, Lexeme& first);
  uint8_t MarksOfBreaks(std::u16string_view above, int breaks, const char16_t* next) override;
  bool IsDelimiterLine(const char16_t* start) const;
  Lexeme ReadNewDelimiter(const char16_t* start);
  Lexeme ReadUpToDelimiter(const char16_t* start);
  Lexeme Terminator(const char16_t* end, int16_t code);

  const char16_t* script_ = nullptr;
  const char16_t* nextDelimiter_ = nullptr;  // where it stands next, or the script ends; maybe in a string
  const char16_t* statement_ = nullptr;      // its first token, or that of a line behind commands before it
  bool isAtStatement_ = true;                // no solid token since the last terminator
  bool isInRoutine_ = false;                 // the last terminator was a ";" before the delimiter
  bool awaitsDelimiter_ = false;             // behind the word DELIMITER
  int wordsOfCommand_ = 0;                   // solid tokens of the client's command that is being read
};

}  // namespace vorantis
