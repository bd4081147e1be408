// CREATE PROCEDURE, CREATE FUNCTION and CREATE TRIGGER.
#pragma once

#include "dialects/mysql/elements/routines.h"
#include "dialects/mysql/statements/statement.h"
#include "driver/model/statementlist.h"

namespace vorantis {

/// A head and a body. It has no tables or fields itself: each statement of the body has its own.
class TMySQLStoredProgram : public TCustomMySQLStmt {
 public:
  void ClearAnalysis() override;
  bool WritesTerminator() const override { return true; }

  TLzStatementList BodyStatements;  ///< those of the block, or the only one

 protected:
  using TCustomMySQLStmt::TCustomMySQLStmt;
  void AnalyzeElement() override;
  /// All that follows the head.
  void bodyParts(Parts& p);
};

/// CREATE [DEFINER = user] PROCEDURE name (parameters) characteristics body
class TMySQLCreateProcedure : public TMySQLStoredProgram {
 public:
  explicit TMySQLCreateProcedure(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TMySQLStoredProgram(sstMySQLCreateProcedure, _TMySQLCreateProcedure::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override;

  const _TMySQLCreateProcedure& Raw() const { return RawOf<_TMySQLCreateProcedure>(RootNode); }
};

/// CREATE FUNCTION name (parameters) RETURNS type characteristics body
class TMySQLCreateFunction : public TMySQLStoredProgram {
 public:
  explicit TMySQLCreateFunction(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TMySQLStoredProgram(sstMySQLCreateFunction, _TMySQLCreateFunction::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override;

  const _TMySQLCreateFunction& Raw() const { return RawOf<_TMySQLCreateFunction>(RootNode); }
};

/// CREATE TRIGGER name BEFORE INSERT ON table FOR EACH ROW body
class TMySQLCreateTrigger : public TMySQLStoredProgram {
 public:
  explicit TMySQLCreateTrigger(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TMySQLStoredProgram(sstMySQLCreateTrigger, _TMySQLCreateTrigger::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override;

  const _TMySQLCreateTrigger& Raw() const { return RawOf<_TMySQLCreateTrigger>(RootNode); }

 protected:
  void AnalyzeElement() override;
};

}  // namespace vorantis
