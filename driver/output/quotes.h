// An odd quote turns a script inside out: what looks like SQL behind it is text, and what looks like a literal is SQL.
#pragma once

#include <optional>
#include <vector>

#include "driver/sqlstatement.h"

namespace vorantis {

/// Finds what an odd quote leaves in doubt, one statement after another. Nobody knows where the text with the quote has
/// begun, nor where it ends, until a statement with quotes has parsed.
class OddQuotes {
 public:
  explicit OddQuotes(const TSourceTokenList& script);

  /// Where the text begins that reaches to the end of this statement and has to stay as written. It may hold statements
  /// that were asked about before. Nothing when the literals are what they seem.
  std::optional<int> TextUpTo(const TCustomSqlStatement& statement);

 private:
  struct Statement {
    int first;
    bool hasErrors;
  };
  int StartOfText() const;

  const TSourceTokenList& script_;
  const bool endsInQuotes_;
  std::optional<int> text_;            // begins here, and its end is not known
  std::vector<Statement> statements_;  // so far
};

/// The token is a quoted text, and a word goes on behind its quote.
bool EndsInsideWord(const TSourceToken& token);

}  // namespace vorantis
