// Branches, loops and cursors, as the grammar builds them.
#pragma once

#include "dialects/mysql/elements/element.h"
#include "driver/lzexpression.h"
#include "driver/model/statementlist.h"

namespace vorantis {

// --- Branches --------------------------------------------------------------------------------------------------------

/// What IF and CASE end with: [ELSE statements] END IF
class _TMySQLChoice : public _TMySQLCustomStmt {
 public:
  TLz_DummyNode* ElseClause = nullptr;  ///< Token1 ELSE, Node5 the statements
  TSourceToken* EndKeywordToken = nullptr;
  TSourceToken* ClosingToken = nullptr;

 protected:
  using _TMySQLCustomStmt::_TMySQLCustomStmt;
};

/// WHEN condition THEN statements
class TLz_MySQLCaseWhen : public TLzCaseWhen {
 public:
  static constexpr bool kOwnsMemory = true;
  using TLzCaseWhen::TLzCaseWhen;
  void parts(Parts& p) override;

  TLz_List* BodyNodes = nullptr;
  TLzStatementList BranchStatements;  ///< what the analysis has made of them
};

/// CASE [operand] branches [ELSE statements] END CASE
class _TMysqlCaseStmt : public _TMySQLChoice {
 public:
  static constexpr uint16_t kNodeType = 366;
  explicit _TMysqlCaseStmt(Owner owner = {}) : _TMySQLChoice(owner, kNodeType) {}

  TSourceToken* CaseToken = nullptr;
  TLz_Node* CaseOperand = nullptr;
  TLz_List* WhenList = nullptr;  ///< of TLz_MySQLCaseWhen
};

/// ELSEIF condition THEN statements
class _TMySQLElseIf : public _TMySQLCustomStmt {
 public:
  static constexpr uint16_t kNodeType = 367;
  static constexpr bool kOwnsMemory = true;
  explicit _TMySQLElseIf(Owner owner = {}) : _TMySQLCustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* ElseIfToken = nullptr;
  TLz_Node* Condition = nullptr;
  TSourceToken* ThenToken = nullptr;
  TLz_List* BodyNodes = nullptr;
  TLzStatementList Statements;  ///< what the analysis has made of them
};

/// IF condition THEN statements [ELSEIF ..] [ELSE statements] END IF
class _TMySQLIfStmt : public _TMySQLChoice {
 public:
  static constexpr uint16_t kNodeType = 368;
  explicit _TMySQLIfStmt(Owner owner = {}) : _TMySQLChoice(owner, kNodeType) {}

  TSourceToken* IfToken = nullptr;
  TLz_Node* Condition = nullptr;
  TSourceToken* ThenToken = nullptr;
  TLz_List* ThenNodes = nullptr;
  TLz_List* ElseIfList = nullptr;  ///< of _TMySQLElseIf; nullptr without any
};

/// The statements behind THEN or ELSE. Laid out they stand below the word, in text behind it.
void BranchBodyParts(Parts& p, const TLzStatementList& body, int indentOfWord = 0);

// --- Loops -----------------------------------------------------------------------------------------------------------

/// What all loops have: [label:] .. statements .. END word [label]
class _TMySQLLoop : public _TMySQLCustomStmt {
 public:
  TSourceToken* BeginLabel = nullptr;  ///< with its colon
  TLz_List* BodyNodes = nullptr;
  TSourceToken* EndKeywordToken = nullptr;
  TSourceToken* ClosingToken = nullptr;
  TSourceToken* EndLabel = nullptr;

 protected:
  using _TMySQLCustomStmt::_TMySQLCustomStmt;
};

/// LOOP statements END LOOP
class _TMySQLLoopStmt : public _TMySQLLoop {
 public:
  static constexpr uint16_t kNodeType = 369;
  explicit _TMySQLLoopStmt(Owner owner = {}) : _TMySQLLoop(owner, kNodeType) {}

  TSourceToken* LoopToken = nullptr;
};

/// REPEAT statements UNTIL condition END REPEAT
class _TMySQLRepeatStmt : public _TMySQLLoop {
 public:
  static constexpr uint16_t kNodeType = 370;
  explicit _TMySQLRepeatStmt(Owner owner = {}) : _TMySQLLoop(owner, kNodeType) {}

  TSourceToken* RepeatToken = nullptr;
  TSourceToken* UntilToken = nullptr;
  TLz_Node* Condition = nullptr;
};

/// WHILE condition DO statements END WHILE
class _TMySQLWhileStmt : public _TMySQLLoop {
 public:
  static constexpr uint16_t kNodeType = 371;
  explicit _TMySQLWhileStmt(Owner owner = {}) : _TMySQLLoop(owner, kNodeType) {}

  TSourceToken* WhileToken = nullptr;
  TLz_Node* Condition = nullptr;
  TSourceToken* DoToken = nullptr;
};

// --- Cursors and jumps -----------------------------------------------------------------------------------------------

/// OPEN cursor, CLOSE cursor, ITERATE label, LEAVE label
class _TMysqlOpenCursor : public _TMySQLCustomStmt {
 public:
  static constexpr uint16_t kNodeType = 372;
  explicit _TMysqlOpenCursor(Owner owner = {}) : _TMySQLCustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* KeywordToken = nullptr;
  TSourceToken* NameToken = nullptr;
};

/// FETCH [[NEXT] FROM] cursor INTO a, b
class _TMysqlFetchCursor : public _TMySQLCustomStmt {
 public:
  static constexpr uint16_t kNodeType = 373;
  explicit _TMysqlFetchCursor(Owner owner = {}) : _TMySQLCustomStmt(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* FetchToken = nullptr;
  TSourceToken* NextKeywordToken = nullptr;
  TSourceToken* FromToken = nullptr;
  TSourceToken* CursorNameToken = nullptr;
  TSourceToken* IntoToken = nullptr;
  TLz_List* IntoList = nullptr;  ///< tokens
};

}  // namespace vorantis
