// The SQL Server grammar, which serves generic scripts too.
#pragma once

#include "driver/lzyacclib.h"

namespace vorantis {

class TLzParserMssqlSql final : public TLzCustomParser {
 public:
  explicit TLzParserMssqlSql(TDbVendor vendor = DbVMssql, Owner owner = {});

  /// Adds the rest of a statement that the grammar knows only by its first words to the node's own tokens, comments
  /// too: up to the next statement, a label, or a ";", which is left to the rule that holds the statement.
  void ConsumeLooseStatement(TLz_Node* node);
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
  std::u16string ExpectedHere();
  TLzSymbol* SymbolBeforeFailed(TSourceToken*& first, bool lacksStatement) const;
  bool GoesOnWithStatement() const;
  bool GoesOnWithCondition() const;
  bool IsElseOfFailedIf() const;
  TSourceToken* EndOfFailed(TSourceToken* first);
};

}  // namespace vorantis
