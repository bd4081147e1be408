// The SQL Server grammar, which serves generic scripts too.
#pragma once

#include "driver/lzyacclib.h"

namespace vorantis {

class TLzParserMssqlSql final : public TLzCustomParser {
 public:
  explicit TLzParserMssqlSql(TDbVendor vendor = DbVMssql, Owner owner = {});

  /// How a statement that the grammar knows only by its first words goes on: `LooseEnd::` names what ends it.
  enum class LooseEnd {
    kStatement,  ///< the next statement, a label, or a ";", which is left to the grammar
    kSemicolon,  ///< nothing but the ";"
  };
  /// Adds the rest of the statement to the node's own tokens, comments too, up to its end. A ";" is left to the rule
  /// that holds the statement.
  void ConsumeLooseStatement(TLz_Node* node, LooseEnd end = LooseEnd::kStatement);
  /// CREATE STATISTICS .. WITH FULLSCAN: behind a statement the grammar would take any WITH for the start of the next.
  void RejectStrayWith();

 protected:
  int CodeOfFirstWord(const TSourceToken& word) const override;
  bool ClosesStatement() override;
  bool IsRepairable() const override;
  Recovery Recover() override;
  std::u16string EndOfInputText() override;
  int FailureResult() const override { return -1; }
  int OnOverflow() override;

 private:
  bool StartsNextStatement(const TSourceToken& statement) const;
  bool GoesOnWithStatement() const;
  bool IsElseOfFailedIf() const;
  TSourceToken* EndOfFailed(TSourceToken* first);
};

}  // namespace vorantis
