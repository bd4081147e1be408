// IF, CASE and the loops. They stand only in the bodies of routines.
#pragma once

#include "dialects/mysql/elements/flow.h"
#include "dialects/mysql/statements/statement.h"

namespace vorantis {

// --- Branches --------------------------------------------------------------------------------------------------------

/// What IF and CASE end with: [ELSE statements] END IF
class TMySQLChoice : public TCustomMySQLStmt {
 public:
  void ClearAnalysis() override;

  TLzStatementList ElseStatements;

 protected:
  using TCustomMySQLStmt::TCustomMySQLStmt;
  void AnalyzeElse();
  /// The later branches and ELSE, `indent` columns right of the first word, and END.
  void tailParts(Parts& p, const TLz_List* branches, int indent);
};

/// IF condition THEN statements [ELSEIF ..] [ELSE statements] END IF
class TMySQLIfStmt : public TMySQLChoice {
 public:
  explicit TMySQLIfStmt(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TMySQLChoice(sstMySQLIfStmt, _TMySQLIfStmt::kNodeType, vendor, owner) {}
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;

  const _TMySQLIfStmt& Raw() const { return RawOf<_TMySQLIfStmt>(RootNode); }
  TLzStatementList ThenStatements;  ///< each ELSEIF has its own

 protected:
  void AnalyzeElement() override;
};

/// CASE [operand] WHEN .. THEN statements [ELSE statements] END CASE. Each WHEN has its statements itself.
class TMySQLCaseStmt : public TMySQLChoice {
 public:
  explicit TMySQLCaseStmt(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TMySQLChoice(sstMySQLCaseStmt, _TMysqlCaseStmt::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;

  const _TMysqlCaseStmt& Raw() const { return RawOf<_TMysqlCaseStmt>(RootNode); }

 protected:
  void AnalyzeElement() override;
};

// --- Loops -----------------------------------------------------------------------------------------------------------

/// [label:] .. statements .. END word [label]
class TMySQLLoop : public TCustomMySQLStmt {
 public:
  void ClearAnalysis() override;
  void modelParts(Parts& p) final;

  TLzStatementList BodyStatements;

 protected:
  using TCustomMySQLStmt::TCustomMySQLStmt;
  void AnalyzeElement() override;
  /// What stands between the label and END.
  virtual void loopParts(Parts& p) = 0;
};

/// LOOP statements END LOOP
class TMySQLLoopStmt : public TMySQLLoop {
 public:
  explicit TMySQLLoopStmt(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TMySQLLoop(sstMySQLLoopStmt, _TMySQLLoopStmt::kNodeType, vendor, owner) {}

  const _TMySQLLoopStmt& Raw() const { return RawOf<_TMySQLLoopStmt>(RootNode); }

 protected:
  void loopParts(Parts& p) override;
};

/// REPEAT statements UNTIL condition END REPEAT
class TMySQLRepeatStmt : public TMySQLLoop {
 public:
  explicit TMySQLRepeatStmt(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TMySQLLoop(sstMySQLRepeatStmt, _TMySQLRepeatStmt::kNodeType, vendor, owner) {}

  const _TMySQLRepeatStmt& Raw() const { return RawOf<_TMySQLRepeatStmt>(RootNode); }

 protected:
  void AnalyzeElement() override;
  void loopParts(Parts& p) override;
};

/// WHILE condition DO statements END WHILE
class TMySQLWhileStmt : public TMySQLLoop {
 public:
  explicit TMySQLWhileStmt(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TMySQLLoop(sstMySQLWhileStmt, _TMySQLWhileStmt::kNodeType, vendor, owner) {}

  const _TMySQLWhileStmt& Raw() const { return RawOf<_TMySQLWhileStmt>(RootNode); }

 protected:
  void AnalyzeElement() override;
  void loopParts(Parts& p) override;
};

}  // namespace vorantis
