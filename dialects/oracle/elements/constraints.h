// The state of a constraint, and the clauses of ALTER TABLE that change it.
#pragma once

#include "dialects/oracle/elements/indexes.h"
#include "nodes/ddlnodes.h"

namespace vorantis {

class TCreateIndexSqlStatement;

/// USING INDEX [name], USING INDEX properties, USING INDEX (CREATE INDEX ..), USING NO INDEX
class _TOracleUsingIndexClause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 194;
  explicit _TOracleUsingIndexClause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  /// Makes and analyses SubStatement. Nobody needs it to write or walk the CREATE INDEX.
  int AnalyzeNode(TCustomSqlStatement* statement) override;
  auto Slots() {
    return std::tie(UsingToken, NoToken, IndexToken, IndexName, LeftParen, NestedCreateIndex, RightParen,
                    IndexProperties);
  }

  TSourceToken* UsingToken = nullptr;
  TSourceToken* NoToken = nullptr;
  TSourceToken* IndexToken = nullptr;
  TLz_Attr* IndexName = nullptr;
  TSourceToken* LeftParen = nullptr;
  TLz_CreateIndexSqlStatement* NestedCreateIndex = nullptr;
  TSourceToken* RightParen = nullptr;
  _TOracleIndexProperties* IndexProperties = nullptr;
  TCreateIndexSqlStatement* SubStatement = nullptr;
};

/// EXCEPTIONS INTO table
class _TOracleExceptionsClause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 193;
  explicit _TOracleExceptionsClause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  int AnalyzeNode(TCustomSqlStatement* statement) override;
  auto Slots() { return std::tie(ExceptionsToken, IntoToken, ExceptionsTable); }

  TSourceToken* ExceptionsToken = nullptr;
  TSourceToken* IntoToken = nullptr;
  TLz_Attr* ExceptionsTable = nullptr;
};

/// One of: [NOT] DEFERRABLE, INITIALLY DEFERRED, INITIALLY IMMEDIATE, RELY, NORELY, ENABLE, DISABLE, VALIDATE,
/// NOVALIDATE, USING INDEX .., EXCEPTIONS INTO ..
class _TOracleConstraintStateItem : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 192;
  explicit _TOracleConstraintStateItem(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(DeferPrefix, DeferWord, KwInitially, KwImmediate, KwRely, KwNorely, KwEnableDisable, KwValidate,
                    KwNovalidate, UsingIndexClause, ExceptionsClause);
  }

  TSourceToken* DeferPrefix = nullptr;  ///< NOT, INITIALLY
  TSourceToken* DeferWord = nullptr;    ///< DEFERRABLE, DEFERRED
  TSourceToken* KwInitially = nullptr;  ///< before IMMEDIATE
  TSourceToken* KwImmediate = nullptr;
  TSourceToken* KwRely = nullptr;
  TSourceToken* KwNorely = nullptr;
  TSourceToken* KwEnableDisable = nullptr;
  TSourceToken* KwValidate = nullptr;
  TSourceToken* KwNovalidate = nullptr;
  _TOracleUsingIndexClause* UsingIndexClause = nullptr;
  _TOracleExceptionsClause* ExceptionsClause = nullptr;
};

/// DEFERRABLE INITIALLY DEFERRED USING INDEX .. ENABLE
class _TOracleConstraintState : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 191;
  explicit _TOracleConstraintState(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* StateItems = nullptr;  ///< of _TOracleConstraintStateItem
};

/// [CASCADE] [KEEP INDEX, DROP INDEX]
class _TOracleCascade_keepdropIndex : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 232;
  explicit _TOracleCascade_keepdropIndex(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(CascadeToken, KeepToken, DropToken, IndexToken); }

  TSourceToken* CascadeToken = nullptr;
  TSourceToken* KeepToken = nullptr;
  TSourceToken* DropToken = nullptr;
  TSourceToken* IndexToken = nullptr;
};

/// ENABLE TABLE LOCK, DISABLE ALL TRIGGERS
/// ENABLE [VALIDATE] [UNIQUE (columns), PRIMARY KEY, CONSTRAINT c] [USING INDEX ..] [EXCEPTIONS INTO t] [CASCADE ..]
class _TOracleEnable_disable_clause_item : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 230;
  explicit _TOracleEnable_disable_clause_item(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(ModeToken, TableToken, LockToken, AllToken, TriggersToken, ValidateToken, UniqueToken, LeftParen,
                    ColumnList, RightParen, PrimaryToken, KeyToken, ConstraintToken, ConstraintName, UsingIndexClause,
                    ExceptionsClause, DropIndexOption);
  }

  TSourceToken* ModeToken = nullptr;  ///< ENABLE, DISABLE
  TSourceToken* TableToken = nullptr;
  TSourceToken* LockToken = nullptr;
  TSourceToken* AllToken = nullptr;
  TSourceToken* TriggersToken = nullptr;
  TSourceToken* ValidateToken = nullptr;  ///< VALIDATE, NOVALIDATE
  TSourceToken* UniqueToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  TLz_List* ColumnList = nullptr;  ///< of tokens
  TSourceToken* RightParen = nullptr;
  TSourceToken* PrimaryToken = nullptr;
  TSourceToken* KeyToken = nullptr;
  TSourceToken* ConstraintToken = nullptr;
  TSourceToken* ConstraintName = nullptr;
  _TOracleUsingIndexClause* UsingIndexClause = nullptr;
  _TOracleExceptionsClause* ExceptionsClause = nullptr;
  _TOracleCascade_keepdropIndex* DropIndexOption = nullptr;
};

/// What ALTER TABLE switches on and off.
class _TOracleEnable_disable_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 229;
  explicit _TOracleEnable_disable_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* ItemList = nullptr;  ///< of _TOracleEnable_disable_clause_item
};

}  // namespace vorantis
