// LOOP in all its forms, and FORALL.
#pragma once

#include "dialects/oracle/plsql/elements/sections.h"
#include "driver/model/selectstatement.h"
#include "nodes/names.h"

namespace vorantis {

enum TLzPlsqlLoopKind : uint8_t {
  plkBasic = 1,       ///< LOOP
  plkWhile,           ///< WHILE condition LOOP
  plkRange,           ///< FOR i IN lower .. upper LOOP
  plkReverseRange,    ///< FOR i IN REVERSE lower .. upper LOOP
  plkQuery,           ///< FOR r IN (query) LOOP
  plkCursorCall = 7,  ///< FOR r IN cursor([arguments]) LOOP
  plkCursor,          ///< FOR r IN cursor LOOP
};

/// .. LOOP statements END LOOP [label]. The keywords, the ".." and the parentheses of a cursor are its own tokens.
class TLzPlsql_LoopStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 269;
  explicit TLzPlsql_LoopStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_LoopStmt, kNodeType, vendor, owner) {}

  bool IsReverse() const { return LoopKind == plkReverseRange; }
  TLz_List* StatementNodes() const { return StatementNodesOf(Body); }
  TSourceToken* LoopEndLabelToken() const { return EndLabelToken; }

  uint8_t LoopKind = plkBasic;  ///< TLzPlsqlLoopKind
  TLz_Node* Condition = nullptr;
  TSourceToken* IndexToken = nullptr;
  TLz_Node* LowerBound = nullptr;
  TLz_Node* UpperBound = nullptr;
  TSelectSqlStatement* Query = nullptr;  ///< with its parentheses
  TLz_Attr* CursorName = nullptr;
  TLz_List* CursorArguments = nullptr;
  TlzPlsql_ProcSect* Body = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;

 private:
  void headParts(Parts& p);
};

/// FORALL i IN bounds [SAVE EXCEPTIONS] statement. FORALL and IN are its own tokens; the ";" is the statement's.
class TLzPlsql_ForallStmt : public TLzPlsql_Stmt {
 public:
  static constexpr uint16_t kNodeType = 270;
  explicit TLzPlsql_ForallStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_Stmt(sstPlsql_ForallStmt, kNodeType, vendor, owner) {}

  TSourceToken* IndexToken = nullptr;
  TLzPlSql_bounds_clause* Bounds = nullptr;
  TSourceToken* SaveToken = nullptr;
  TSourceToken* ExceptionsToken = nullptr;
  TLzPlsql_Stmt* DmlStatement = nullptr;  ///< a TLzPlsql_SqlStmt

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
  const TLz_Node* Subject() const override { return DmlStatement; }
};

}  // namespace vorantis
