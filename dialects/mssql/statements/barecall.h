// Calls of procedures without EXEC.
#pragma once

#include "dialects/mssql/statements/execute.h"

namespace vorantis {

/// sp_who 'sa': a procedure called without EXEC, which only the first statement of a batch can do. The word may also be
/// a misspelt keyword, so a call that does not parse gives a single error, at that word.
class TMssqlBareCall final : public TMssqlExecute {
 public:
  explicit TMssqlBareCall(TDbVendor vendor, Owner owner = {});
  std::u16string ClassName() const override { return ClassNameOf(typeid(TMssqlExecute)); }
  /// Its text keeps its comments.
  void modelParts(Parts& p) override;

 protected:
  int RunGrammar(TLzCustomParser& parser) override;

 private:
  TSourceToken exec_;  // the word that the grammar is to see first
};

}  // namespace vorantis
