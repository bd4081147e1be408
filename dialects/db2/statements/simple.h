// Statements that hold no body.
#pragma once

#include "dialects/db2/elements/simple.h"
#include "dialects/db2/statements/statement.h"

namespace vorantis {

/// SET a = 1, b = 2; SET INTEGRITY FOR t ..
class TDb2SetVariableStatement : public TDb2StatementOver<_TDb2SetVariableStatement, sstDb2Set> {
 public:
  using TDb2StatementOver::TDb2StatementOver;

 protected:
  void AnalyzeElement() override;
};

/// CALL procedure [(arguments)]
class TDb2CallStmt : public TDb2StatementOver<_TDb2CallStmt, sstDb2CallStmt> {
 public:
  using TDb2StatementOver::TDb2StatementOver;

 protected:
  void AnalyzeElement() override;
};

/// SIGNAL and RESIGNAL
class TDb2SignalStatement : public TDb2StatementOver<_TDb2SignalStatement, sstDb2SignalStatement> {
 public:
  using TDb2StatementOver::TDb2StatementOver;

 protected:
  void AnalyzeElement() override;
};

/// RETURN value, RETURN query
class TDb2ReturnStmt : public TDb2StatementOver<_TDb2ReturnStmt, sstDb2ReturnStmt> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;

  TSelectSqlStatement* QueryStatement = nullptr;

 protected:
  void AnalyzeElement() override;
};

/// CONNECT, TERMINATE, EXECUTE, PREPARE, REFRESH TABLE: nobody reads what follows the first words.
class TDb2DummyStmt : public TDb2StatementOver<_TDb2DummyStmt, sstDb2DummyStmt> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
};

/// VALUES .. INTO over an element that a caller has made. In a script it is a TSelectSqlStatement.
class TDb2ValuesIntoStmt : public TCustomDb2Stmt {
 public:
  static constexpr uint16_t kRootType = ntDb2ValuesInto;
  explicit TDb2ValuesIntoStmt(TDbVendor vendor, Owner owner = {})
      : TCustomDb2Stmt(sstDb2ValuesInto, kRootType, vendor, owner) {}
};

// --- Cursors ---------------------------------------------------------------------------------------------------------

/// OPEN cursor [USING ..]
class TDb2OpenCursorStmt : public TDb2StatementOver<_TDb2OpenCursorStmt, sstDb2OpenCursorStmt> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
};

/// FETCH [FROM] cursor INTO a, b
class TDb2FetchCursorStmt : public TDb2StatementOver<_TDb2FetchCursorStmt, sstDb2FetchCursorStmt> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
};

/// CLOSE cursor [WITH RELEASE]
class TDb2CloseCursorStmt : public TDb2StatementOver<_TDb2CloseCursorStmt, sstDb2CloseCursorStmt> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
};

}  // namespace vorantis
