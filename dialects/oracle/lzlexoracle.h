// Oracle's scanner, which serves SQL and PL/SQL.
#pragma once

#include "dialects/common/lexer.h"
#include "dialects/oracle/script/statementend.h"

namespace vorantis {

/// The apostrophe of PROMPT it's done opens no string, so the scanner has to know where statements and command lines
/// begin and end. It leaves that on the tokens: a command has tmNoSql throughout and begins with TC_SKIPPED_TEXT; the
/// ";" that ends a statement and a "/" line have tmEndsStatement. A misplaced command keeps the code of its first word.
class TLzLexerOracle final : public TLzDialectLexer {
 public:
  explicit TLzLexerOracle(Owner owner = {});
  static bool IsReserved(std::u16string_view word);
  static bool IsReservedInPlsql(std::u16string_view word);

 private:
  // --- tokens: lzlexoracle.cpp ---
  Lexeme yylex(const char16_t* start) override;
  Lexeme Numeral(const char16_t* start) const;
  Lexeme Word(const char16_t* start);
  Lexeme AlternativelyQuoted(const char16_t* quote);
  Lexeme Comment(const char16_t* start);
  Lexeme Parenthesis(const char16_t* start);
  Lexeme Colon(const char16_t* start);
  Lexeme Operator(const char16_t* start) const;

  // --- statements and lines: script/lines.cpp ---
  void OnInput() override;
  Lexeme ReadWatched(const char16_t* start) override;
  uint8_t MarksOfBreaks(std::u16string_view above, int breaks, const char16_t* next) override;
  bool EndsAboveCommand(std::u16string_view above, int breaks, const char16_t* next);
  bool IsCommandBelow(bool takesSet, const char16_t* next) const;
  bool HasWordLists() const { return !KeywordList.empty() || !NotKeywordList.empty(); }
  void TakeKindFromLists(std::u16string_view word, Lexeme& token) const;
  Lexeme ReadTerminator(const char16_t* start, Lexeme token);
  void Follow(std::u16string_view text, Lexeme& token);
  void BeginStatement();
  bool BeginCommand(std::u16string_view word);
  void FollowCommand(std::u16string_view text, Lexeme& token);
  void FollowStatement(std::u16string_view text, Lexeme& token);
  bool StartsLine(const char16_t* at) const;
  /// SQL*Plus runs #prompt and @where.sql even in the middle of a statement.
  uint8_t MarksOfSign(const char16_t* at) const { return StartsLine(at) ? tmNoSql : 0; }
  /// SQL*Plus stops to read a statement at a "." that has its line to itself.
  uint8_t MarksOfDot(const char16_t* at) const { return !IsWordChar(at[1]) && IsAloneOnLine(at) ? tmNoSql : 0; }
  bool IsAloneOnLine(const char16_t* at) const;
  std::u16string_view NextWord(const char16_t* at) const;
  const char16_t* BehindComment(const char16_t* start) const;

  enum class Within : uint8_t { kNothing, kCommand, kStatement };
  Within within_ = Within::kNothing;
  oracle::StatementEnd statement_;
  bool isOver_ = false;                  // an empty line stands above, and maybe comments
  bool singleLineComments_ = false;      // in what is no SQL, as SingleLineQuotes
  bool isMisplaced_ = false;             // the command stands where none can: it ends with a ";", too
  bool continues_ = false;               // the command's line ends with "-" so far
  const char16_t* lineStart_ = nullptr;  // behind the last comment that began its line; at first where the text begins
};

}  // namespace vorantis
