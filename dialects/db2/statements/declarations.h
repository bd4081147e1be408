// DECLARE.
#pragma once

#include "dialects/db2/elements/declarations.h"
#include "dialects/db2/statements/statement.h"

namespace vorantis {

/// DECLARE a, b type [DEFAULT value]
class TDb2SqlVariableDeclaration : public TDb2StatementOver<_TDb2SqlVariableDeclaration, sstDb2SqlVariableDeclaration> {
 public:
  using TDb2StatementOver::TDb2StatementOver;

 protected:
  void AnalyzeElement() override;
};

/// DECLARE name CONDITION FOR SQLSTATE '23505'
class TDb2ConditionDeclaration : public TDb2StatementOver<_TDb2ConditionDeclaration, sstDb2ConditionDeclaration> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
};

/// DECLARE SQLSTATE CHAR(5), DECLARE SQLCODE INTEGER
class TDb2ReturnCodesDeclaration : public TDb2StatementOver<_TDb2ReturnCodesDeclaration, sstDb2ReturnCodesDeclaration> {
 public:
  using TDb2StatementOver::TDb2StatementOver;

 protected:
  void AnalyzeElement() override;
};

/// DECLARE a, b STATEMENT
class TDb2StatementDeclaration : public TDb2StatementOver<_TDb2StatementDeclaration, sstDb2StatementDeclaration> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
};

/// DECLARE name CURSOR [WITH HOLD] [WITH RETURN] FOR query
class TDb2DeclareCursorStatement : public TDb2StatementOver<_TDb2DeclareCursorStatement, sstDb2DeclareCursorStatement> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;

  TSelectSqlStatement* SelectStatement = nullptr;

 protected:
  void AnalyzeElement() override;
};

/// DECLARE EXIT HANDLER FOR conditions statement
class TDb2HandlerDeclaration : public TDb2StatementOver<_TDb2HandlerDeclaration, sstDb2HandlerDeclaration> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;

  TCustomSqlStatement* InnerStatement = nullptr;  ///< a TDb2SqlProcedureStatement

 protected:
  void AnalyzeElement() override;
};

}  // namespace vorantis
