// From parsed statements to formatted text, one statement after another.
#pragma once

#include "driver/output/quotes.h"
#include "driver/output/scriptparts.h"
#include "driver/output/text.h"
#include "driver/output/unparsed.h"
#include "driver/sqlstatement.h"

namespace vorantis {

/// Lays out the statements of a script and writes them in their order. Each goes as soon as it is written.
class ScriptFormatter {
 public:
  /// openLines: those of TLzCustomLexer. marksTokens: the text is to tell where its tokens and statements stand.
  ScriptFormatter(TSourceTokenList& tokens, const std::vector<int32_t>& openLines, TSyntaxErrorArray& errors,
                  char16_t delimiter, const ScriptPart& part, bool marksTokens)
      : tokens_(tokens),
        openLines_(openLines),
        errors_(errors),
        writer_(tokens, marksTokens),
        delimiter_(delimiter),
        part_(part),
        marksTokens_(marksTokens) {}

  void Write(TCustomSqlStatement& statement);
  /// The text, with what stands behind the last statement.
  OutputText Finish();

 private:
  bool HoldsSql(TCustomSqlStatement& statement);
  TLzCustomLexer& Lexer(TDbVendor vendor);
  void WriteAsWritten(const TSourceToken& first, TSourceToken& end, bool mayMove);
  void WriteFormatted(TCustomSqlStatement& statement, TSourceToken& end);
  void WriteLines(int last, bool mayWrap);
  void GoBackTo(int token);
  bool LayOut(TCustomSqlStatement& statement, int last);
  std::optional<MarkedText> LayOutUnparsed(TCustomSqlStatement& statement, TSourceToken& end, int last);
  void KeepLines(int last);
  void PassTo(int last);
  void WriteBetween(int end);
  void MarkStatement(HostStatement::Kind kind, const TSourceToken& last);
  bool GoesOnInOpenLine(const TSourceToken& end) const;

  TSourceTokenList& tokens_;
  const std::vector<int32_t>& openLines_;
  TSyntaxErrorArray& errors_;
  TokenWriter writer_;
  char16_t delimiter_;
  const ScriptPart part_;
  std::unique_ptr<TLzCustomLexer> lexer_;  // for what the fallback formatter writes
  bool marksTokens_;
  std::vector<HostStatement> statements_;
  int next_ = 0;                  // the first token that is not written yet
  int first_ = 0;                 // that of the statement
  bool hasDelimiter_ = false;     // MySQL's $$, DB2's @: a ";" ends nothing
  bool commandGoesOn_ = false;    // the next statement is a piece of it
  bool isInCommandLine_ = false;  // the last statement began there
  std::vector<int> ends_;         // that the statement lacks
  bool hasFailed_ = false;        // the statement: there is no tree to lay it out by
  bool hasOddQuote_ = false;      // the statement, which is the rest of a page without ";"
  OddQuotes quotes_{tokens_};
  /// What had been written before a statement, which an odd quote behind it may show to be a piece of text.
  struct Place {
    TokenWriter::Place written;
    int next;
    size_t statements, rulesLogged;
    bool endsText;  // which may go on
  };
  std::vector<Place> places_;  // since the last such text
  bool isText_ = false;        // what comes next
};

/// The options that change the text: brackets around names, missing semicolons, needless parentheses. The rule log
/// notes each change.
void ApplyTextRules(TCustomSqlStatement& statement, bool mayAddSemicolon);

}  // namespace vorantis
