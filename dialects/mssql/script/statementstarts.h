// Where SQL Server statements start. No ";" needs to stand between them, so the words around tell.
#pragma once

#include "core/token.h"

namespace vorantis::mssql {

/// BEGIN and BEGIN TRY, unlike BEGIN TRAN and BEGIN DIALOG.
bool OpensBlock(const TSourceToken& token);

/// Reads the tokens of a script that tell its structure, one after another, and marks those that start a statement.
/// Inside parentheses nothing does.
class StatementStarts {
 public:
  void Read(TSourceToken& token);

 private:
  /// What a statement still needs: the word that brings it starts none.
  enum class Needs : uint8_t {
    kNothing,
    kMainWord,  ///< WITH c AS (..): SELECT, INSERT, UPDATE, DELETE or MERGE
    kSource,    ///< INSERT INTO t: SELECT or EXEC
    kSet,       ///< UPDATE t: SET
  };

  void ReadWord(TSourceToken& token);
  void ReadWith(TSourceToken& with);
  bool Starts(const TSourceToken& token) const;
  bool OpensWhatIsNeeded(const TSourceToken& parenthesis) const;
  bool BringsWhatIsNeeded(int code) const;
  void Open(const TSourceToken& token);

  const TSourceToken* prev_ = nullptr;  // the solid token before the word being read
  int open_ = 0;                        // code of the word that the statement being read begins with
  int depth_ = 0;
  Needs needs_ = Needs::kNothing;
  bool inPermissions_ = false;  // GRANT SELECT, INSERT up to ON
};

}  // namespace vorantis::mssql
