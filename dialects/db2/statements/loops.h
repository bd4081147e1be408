// Loops, and jumps to labels. Nobody checks that a label exists, or that the two of a loop agree.
#pragma once

#include "dialects/db2/elements/flow.h"
#include "dialects/db2/statements/statement.h"

namespace vorantis {

/// [label:] FOR name AS [cursor CURSOR [WITH HOLD] FOR] query DO statements END FOR [label]
class TDb2ForStmt : public TDb2StatementWithBody<_TDb2ForStmt, sstDb2ForStmt> {
 public:
  using TDb2StatementWithBody::TDb2StatementWithBody;
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;

  TSelectSqlStatement* SelectStatement = nullptr;

 protected:
  void AnalyzeElement() override;
};

/// [label:] WHILE condition DO statements END WHILE [label]
class TDb2WhileStmt : public TDb2StatementWithBody<_TDb2WhileStmt, sstDb2WhileStmt> {
 public:
  using TDb2StatementWithBody::TDb2StatementWithBody;
  void modelParts(Parts& p) override;

 protected:
  void AnalyzeElement() override;
};

/// [label:] REPEAT statements UNTIL condition END REPEAT [label]
class TDb2RepeatStmt : public TDb2StatementWithBody<_TDb2RepeatStmt, sstDb2RepeatStmt> {
 public:
  using TDb2StatementWithBody::TDb2StatementWithBody;
  void modelParts(Parts& p) override;

 protected:
  void AnalyzeElement() override;
};

/// [label:] LOOP statements END LOOP [label]
class TDb2LoopStmt : public TDb2StatementWithBody<_TDb2LoopStmt, sstDb2LoopStmt> {
 public:
  using TDb2StatementWithBody::TDb2StatementWithBody;
  void modelParts(Parts& p) override;

 protected:
  void AnalyzeElement() override;
};

/// ITERATE label
class TDb2IterateStmt : public TDb2StatementOver<_TDb2IterateStmt, sstDb2IterateStmt> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
};

/// LEAVE label
class TDb2LeaveStmt : public TDb2StatementOver<_TDb2LeaveStmt, sstDb2LeaveStmt> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
};

/// GOTO label
class TDb2GotoStmt : public TDb2StatementOver<_TDb2GotoStmt, sstDb2GotoStmt> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
};

}  // namespace vorantis
