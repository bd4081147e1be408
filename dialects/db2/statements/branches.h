// IF and CASE. Their ELSEIF and WHEN elements keep the statements of their branches themselves.
#pragma once

#include "dialects/db2/elements/flow.h"
#include "dialects/db2/statements/statement.h"

namespace vorantis {

/// IF condition THEN statements [ELSEIF ..] [ELSE statements] END IF
class TDb2IfStmt : public TDb2StatementOver<_TDb2IfStmt, sstDb2IfStmt> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;

  TLzStatementList ThenStatements, ElseStatements;

 protected:
  void AnalyzeElement() override;
};

/// CASE [operand] WHEN .. THEN statements [ELSE statements] END CASE
class TDb2CaseStmt : public TDb2StatementOver<_TDb2CaseStmt, sstDb2CaseStmt> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
  void modelParts(Parts& p) override;

 protected:
  void AnalyzeElement() override;
};

}  // namespace vorantis
