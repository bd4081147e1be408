// DECLARE, SET, RETURN, and the statements of cursors.
#pragma once

#include "dialects/mysql/elements/flow.h"
#include "dialects/mysql/elements/routines.h"
#include "dialects/mysql/statements/statement.h"

namespace vorantis {

class TSelectSqlStatement;

/// DECLARE of variables, a condition, a cursor or a handler.
class TMySQLDeclare : public TCustomMySQLStmt {
 public:
  explicit TMySQLDeclare(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TCustomMySQLStmt(sstMySQLDeclare, _TMysqlDeclare::kNodeType, vendor, owner) {}
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;

  const _TMysqlDeclare& Raw() const { return RawOf<_TMysqlDeclare>(RootNode); }
  TSelectSqlStatement* CursorQuery = nullptr;
  TCustomSqlStatement* HandlerStatement = nullptr;

 protected:
  void AnalyzeElement() override;

 private:
  void declarationParts(Parts& p);
};

/// SET; in a body also SHOW, CALL, and ALTER or DROP of a routine. It stays as it is written.
class TMySQLSet : public TCustomMySQLStmt {
 public:
  explicit TMySQLSet(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TCustomMySQLStmt(sstMySQLSet, _TMysqlSet::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;
};

/// RETURN expression
class TMySQLReturn : public TCustomMySQLStmt {
 public:
  explicit TMySQLReturn(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TCustomMySQLStmt(sstMySQLReturn, _TMySQLReturn::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;

  const _TMySQLReturn& Raw() const { return RawOf<_TMySQLReturn>(RootNode); }

 protected:
  void AnalyzeElement() override { AnalyzeValue(Raw().Expression); }
};

/// OPEN cursor, CLOSE cursor, ITERATE label, LEAVE label
class TMySQLOpenCursor : public TCustomMySQLStmt {
 public:
  explicit TMySQLOpenCursor(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TCustomMySQLStmt(sstMySQLOpenCursor, _TMysqlOpenCursor::kNodeType, vendor, owner) {}

  const _TMysqlOpenCursor& Raw() const { return RawOf<_TMysqlOpenCursor>(RootNode); }
};

/// FETCH [[NEXT] FROM] cursor INTO a, b
class TMySQLFetchCursor : public TCustomMySQLStmt {
 public:
  explicit TMySQLFetchCursor(TDbVendor vendor = DbVMysql, Owner owner = {})
      : TCustomMySQLStmt(sstMySQLFetchCursor, _TMysqlFetchCursor::kNodeType, vendor, owner) {}

  const _TMysqlFetchCursor& Raw() const { return RawOf<_TMysqlFetchCursor>(RootNode); }
};

}  // namespace vorantis
