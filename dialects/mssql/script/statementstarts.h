// Where SQL Server statements start.
#pragma once

#include "dialects/common/statementstarts.h"

namespace vorantis::mssql {

/// BEGIN and BEGIN TRY, unlike BEGIN TRAN and BEGIN DIALOG.
bool OpensBlock(const TSourceToken& token);
/// What is created or altered: the word after CREATE [OR ALTER] or ALTER.
const TSourceToken* KindOfObject(const TSourceToken& definition);
bool IsRoutine(const TSourceToken* kind);

/// Knows batches, control of flow, permissions and the many words that are commands or not by their neighbours.
class MssqlStarts final : public StatementStarts {
 public:
  MssqlStarts() : StatementStarts(DbVMssql) {}
  void Read(TSourceToken& token);

 private:
  void ReadWord(TSourceToken& token) override;
  bool Starts(const TSourceToken& token, const TSourceToken* before) const override;
  void Open(const TSourceToken& token) override;
  void Close() override;
  bool StartsBody(const TSourceToken& token) const;
  bool IsReturned(const TSourceToken& query) const;
  static bool GoesOnWithDefinition(const TSourceToken& word, const TSourceToken* before);

  bool inPermissions_ = false;  // GRANT SELECT, INSERT up to ON
  bool inFunction_ = false;
};

}  // namespace vorantis::mssql
