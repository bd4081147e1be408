// Looks for the places where a statement that has failed to parse lacks its ";".
#pragma once

#include <vector>

#include "dialects/common/statementstarts.h"
#include "driver/sqlstatement.h"

namespace vorantis {

/// An empty line or a comment stands above the word.
bool IsApart(const TSourceToken& word);

/// Passes the tokens outside parentheses. What tells of a new statement differs between scripts and routines.
class EndFinder {
 public:
  EndFinder(const TCustomSqlStatement& statement, StatementStarts& starts)
      : tokens_(statement.SourceTokens),
        errors_(statement.SyntaxErrors()),
        starts_(starts),
        isReadToItsEnd_(statement.RootNode) {}
  virtual ~EndFinder() = default;
  /// The places of the tokens behind which one is missing.
  std::vector<int> Run();

 protected:
  /// `starts`: judged by the words around, the word starts a statement.
  virtual bool LacksEndBefore(const TSourceToken& word, bool starts) const = 0;
  /// A statement begins that lacks the end of the one before it.
  virtual void Begin(const TSourceToken& first) = 0;
  virtual void Pass(const TSourceToken&) {}

  /// A "(" that nothing closes stands before the word.
  bool IsOpen() const { return isOpen_; }
  bool HasErrors() const { return errors_.size() > 0; }
  /// nullptr is no such place.
  bool FailsAt(const TSourceToken* token) const { return ErrorAt(token); }
  bool FailsInLineOf(const TSourceToken& word) const;
  /// The parse has failed at the word, or has taken it for an alias and failed behind it: FROM t INSERT INTO u. What
  /// stands above is complete.
  bool FailsForWantOfEnd(const TSourceToken& word) const;
  bool WantsEndBefore(const TSourceToken* token) const;
  /// The parse has given up before the word, and so nobody knows whether it stands right.
  bool IsUnread(const TSourceToken& word) const;

 private:
  std::vector<int> FindOpen() const;
  bool IsNewStart(TSourceToken& token);
  const TSyntaxError* ErrorAt(const TSourceToken* token) const;

  const TSourceTokenList& tokens_;
  const TSyntaxErrorArray& errors_;
  StatementStarts& starts_;
  const bool isReadToItsEnd_;
  bool isOpen_ = false;
};

}  // namespace vorantis
