// What can be told of the words of a statement that no grammar reads.
#pragma once

#include "core/token.h"

namespace vorantis::mssql {

/// Behind CREATE, ALTER or DROP: the first word of a kind of object that the server has and the commands have not.
bool IsKindOfObject(const TSourceToken* word);
/// The first word of a statement that no rule has, and that is no error: DENY, CREATE SEQUENCE, OPEN MASTER KEY.
bool StartsUnread(const TSourceToken& word);

/// Tells the keywords from the names, one word after another. Where a word may be a name it is taken for one: no case
/// option may change what a case-sensitive database finds.
class LooseWords {
 public:
  /// `first` begins the statement.
  explicit LooseWords(const TSourceToken& first);
  void Read(TSourceToken& token);

 private:
  bool IsKeyword(const TSourceToken& word) const;
  bool IsInPlaceOfOption(const TSourceToken& word) const;

  const TSourceToken* const kind_;  // of the object
  const bool altersDatabase_;
  bool hasColumns_;          // a query, a condition or a definition has begun: any word may be a name
  bool inOptions_ = false;   // behind WITH
  bool inSettings_ = false;  // behind the SET of ALTER DATABASE
  int depth_ = 0;
};

/// Behind the parentheses of CREATE TABLE and CREATE INDEX: no grammar reads it either.
void MarkOptions(TSourceToken& first, const TSourceToken& last);

}  // namespace vorantis::mssql
