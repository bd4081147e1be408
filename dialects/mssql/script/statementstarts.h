// Where SQL Server statements start.
#pragma once

#include "dialects/common/statementstarts.h"

namespace vorantis::mssql {

/// BEGIN and BEGIN TRY, unlike BEGIN TRAN and BEGIN DIALOG.
bool OpensBlock(const TSourceToken& token);
/// No branch stands behind an empty line, and none but a block where the statements around the IF do.
bool MayBeBranchOf(const TSourceToken& head, const TSourceToken& first);
bool IsRoutine(const TSourceToken* kind);

/// Knows batches, control of flow, permissions and the many words that are commands or not by their neighbours.
class MssqlStarts final : public StatementStarts {
 public:
  MssqlStarts() : StatementStarts(DbVMssql) {}
  void Read(TSourceToken& token);
  void Close() override;
  /// THROW, RECEIVE and the like are not reserved: is the word, which comes next, a name here?
  bool IsNameInPlace(const TSourceToken& word) const;

 private:
  void ReadWord(TSourceToken& token) override;
  bool Starts(const TSourceToken& token, const TSourceToken* before) const override;
  void Open(const TSourceToken& token) override;
  bool StartsNumber(const TSourceToken& semicolon) const;
  bool StartsBody(const TSourceToken& token) const;
  static bool HoldsOthers(const TSourceToken& token);
  bool ReadPartOfCase(TSourceToken& token);
  static bool IsSchemaElement(const TSourceToken& word);
  static bool GoesOnWithDefinition(const TSourceToken& word, const TSourceToken* before);

  bool inPermissions_ = false;  // GRANT SELECT, INSERT up to ON
  bool inSchema_ = false;       // CREATE SCHEMA, which takes in some of the statements behind it
  bool isFunction_ = false;     // the head of one has been read last
  bool returnsQuery_ = false;   // the RETURN of a function that has no other statement
  int cases_ = 0;               // CASE without its END
  bool lacksCase_ = false;      // SELECT csae WHEN a = 1 THEN 2 ELSE 3 END
};

}  // namespace vorantis::mssql
