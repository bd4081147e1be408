// What a script and a routine have in common when somebody looks for the ";" that they lack.
#pragma once

#include <vector>

#include "dialects/common/statementstarts.h"
#include "driver/sqlstatement.h"

namespace vorantis {

/// The word stands where an operand is due, and is one: SELECT a, comment, REPLACE(b); unlike a verb, which goes on
/// with a name: OPEN c
bool IsOperand(const TSourceToken& word);
/// The word belongs to an option or a clause: ON COMMIT DELETE ROWS, IGNORE DELETE TRIGGERS, WITH GRANT OPTION, UPDATE
/// GLOBAL INDEXES, the DELETE WHERE of MERGE, COMMENT = 'x', GRANT CONNECT THROUGH u, CREATE OR REPLACE TABLE, DROP
/// STORAGE, DROP COLUMN comment CASCADE
bool IsOption(const TSourceToken& word);

/// Passes the tokens of a statement. Outside parentheses another one may begin: what tells of it differs between
/// scripts and routines.
class EndFinder {
 public:
  EndFinder(const TCustomSqlStatement& statement, StatementStarts& starts)
      : tokens_(statement.SourceTokens), errors_(statement.SyntaxErrors()), starts_(starts) {}
  virtual ~EndFinder() = default;
  /// The places of the tokens behind which one is missing.
  std::vector<int> Run();

 protected:
  /// `starts`: judged by the words around, the word starts a statement.
  virtual bool LacksEndBefore(const TSourceToken& word, bool starts) const = 0;
  /// A statement begins that lacks the end of the one before it.
  virtual void Begin(const TSourceToken& first) = 0;
  virtual void Pass(const TSourceToken&) {}

  bool HasErrors() const { return errors_.size() > 0; }
  /// nullptr is no such place.
  bool FailsAt(const TSourceToken* token) const { return ErrorAt(token); }
  bool FailsInLineOf(const TSourceToken& word) const;
  /// The parse has failed at the word, or has taken it for an alias and failed behind it: FROM t INSERT INTO u. What
  /// stands above is complete.
  bool FailsForWantOfEnd(const TSourceToken& word) const;
  /// The parse has failed at the token, and a ";" could stand there.
  bool WantsEndBefore(const TSourceToken* token) const;

 private:
  std::vector<int> FindOpen() const;
  bool IsNewStart(TSourceToken& token);
  const TSyntaxError* ErrorAt(const TSourceToken* token) const;

  const TSourceTokenList& tokens_;
  const TSyntaxErrorArray& errors_;
  StatementStarts& starts_;
};

}  // namespace vorantis
