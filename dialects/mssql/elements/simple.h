// Elements of statements that are little more than their words, or are kept as they are written.
#pragma once

#include "nodes/dialect/mssqlclauses.h"

namespace vorantis {

/// PRINT expression, .. PRINT is its own token.
class _TMssqlPrint : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 125;
  explicit _TMssqlPrint(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TLz_List* Arguments = nullptr;
};

/// USE [database]. USE is its own token.
class _TMssqlUse : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 112;
  explicit _TMssqlUse(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* DatabaseName = nullptr;
};

/// GO, its own token.
class _TMssqlGo : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 113;
  explicit _TMssqlGo(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
};

/// BEGIN [DISTRIBUTED] TRAN [name [WITH MARK ['description']]]. BEGIN, TRAN and WITH are its own tokens.
class _TMssqlBeginTran : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 124;
  explicit _TMssqlBeginTran(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* DistributedKeyword = nullptr;
  TSourceToken* TransactionName = nullptr;
  TSourceToken* MarkKeyword = nullptr;
  TSourceToken* MarkDescription = nullptr;
};

namespace mssql {

/// The node types of _TMssqlDummyStmt.
enum DummyType : uint16_t {
  ntContinue = 99,
  ntBreak = 100,
  ntOpen = 135,
  ntClose = 136,
  ntDeallocate = 137,
  ntDrop = 141,  ///< of a kind of object that has no class
  ntCommit = 142,
  ntRollback = 143,
  ntSave = 144,
  ntLabel = 146,
  ntGoto = 147,
  ntDbcc = 158,
  ntRestore = 159,
  ntBackup = 161,
  ntRevoke = 162,
  ntReadText = 164,
  ntOpenSymmetricKey = 175,
  ntCloseSymmetricKey = 176,
};

}  // namespace mssql

/// The word behind COMMIT, ROLLBACK or SAVE.
enum TMssqlTransactionForm : uint8_t { trAlone = 1, trWork, trTran, trTransaction, trSaveAlone };

/// Statements that need little more than their own tokens. The grammar sets the node type, a DummyType.
class _TMssqlDummyStmt : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 92;
  explicit _TMssqlDummyStmt(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  bool IsGlobal = false;                  ///< OPEN GLOBAL c
  uint8_t Form = 0;                       ///< TMssqlTransactionForm
  TSourceToken* CursorKeyword = nullptr;  ///< DEALLOCATE CURSOR c
  TSourceToken* NameToken = nullptr;      ///< the cursor
  TSourceToken* LabelName = nullptr;      ///< GOTO label
  TSourceToken* TargetName = nullptr;     ///< the transaction or savepoint
};

/// A stretch that no rule accepts: what lies between its first and its last token.
class _TMssqlErrorStmt : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 60;
  explicit _TMssqlErrorStmt(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
};

/// A statement known only by its first words. All of it are its own tokens.
class _TMssqlStmtStub : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 167;
  explicit _TMssqlStmtStub(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
};

}  // namespace vorantis
