// CREATE PROCEDURE, CREATE FUNCTION and CREATE TRIGGER. Each writes the terminator behind it, as its TrailingToken.
#pragma once

#include "dialects/db2/elements/routines.h"
#include "dialects/db2/elements/triggers.h"
#include "dialects/db2/statements/statement.h"

namespace vorantis {

/// CREATE PROCEDURE name (parameters) [options] [BEGIN .. END]
///
/// The statements between BEGIN and END are its own: no compound statement stands in between.
class TDb2CreateProcedure : public TDb2StatementWithBody<_TDb2CreateProcedure, sstDb2CreateProcedure> {
 public:
  using TDb2StatementWithBody::TDb2StatementWithBody;
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;
  bool WritesTerminator() const override { return true; }
  std::u16string ObjectName() const override;

 protected:
  void AnalyzeElement() override;
};

/// CREATE FUNCTION name (parameters) RETURNS .. options [body]
class TDb2CreateFunction : public TDb2StatementOver<_TDb2CreateFunction, sstDb2Createfunction> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;
  bool WritesTerminator() const override { return true; }
  std::u16string ObjectName() const override;

  TCustomSqlStatement* BodyStatement = nullptr;  ///< a TDb2ReturnStmt or a TDb2DynamicCompoundStatement

 protected:
  void AnalyzeElement() override;
};

/// CREATE TRIGGER name time event ON table [REFERENCING ..] FOR EACH ROW [WHEN (condition)] [statement]
///
/// The table is none of its Tables.
class TDb2CreateTrigger : public TDb2StatementOver<_TDb2CreateTrigger, sstDb2CreateTrigger> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;
  bool WritesTerminator() const override { return true; }
  std::u16string ObjectName() const override;

  TCustomSqlStatement* TriggeredStatementObject = nullptr;

 protected:
  void AnalyzeElement() override;
};

}  // namespace vorantis
