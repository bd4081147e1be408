// Elements of control of flow.
#pragma once

#include "nodes/dialect/mssqlclauses.h"

namespace vorantis {

/// A statement inside another: the items of a body.
class _TMssqlStmt : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 102;
  explicit _TMssqlStmt(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  TCustomSqlStatement* AnalyzeNode(TCustomSqlStatement* parent) override;
  /// The statement over the element, made once. It is not analysed yet.
  TCustomSqlStatement* MakeStatement(TCustomSqlStatement* parent);
  /// Of the statement, which may have another text than the element: nullptr until that is parsed.
  TLz_Node* Root() const;
  /// Once there is a statement, its text.
  void SetAsText(std::u16string_view text) override;

  TLz_Node* InnerElement = nullptr;
  TCustomSqlStatement* Statement = nullptr;  ///< made from it by the analysis
};

/// BEGIN [;] statements END
class _TMssqlBlock : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 108;
  explicit _TMssqlBlock(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* BeginKeyword = nullptr;
  TSourceToken* BeginSemicolon = nullptr;
  TLz_List* Statements = nullptr;  ///< of _TMssqlStmt; nullptr when empty
  TSourceToken* EndKeyword = nullptr;
};

/// IF condition statement [ELSE statement], WHILE condition statement. The keywords are its own tokens.
class _TMssqlIfElse : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 110;
  explicit _TMssqlIfElse(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  bool IsWhile = false;
  bool HasElse = false;
  TLz_Node* Condition = nullptr;
  TLz_Node* UpdateCondition = nullptr;  ///< in its place in triggers: UPDATE (a) AND NOT UPDATE (b)
  _TMssqlStmt* ThenStatement = nullptr;
  _TMssqlStmt* ElseStatement = nullptr;
};

/// BEGIN TRY [;] statements END TRY BEGIN CATCH [;] statements END CATCH
class _TMssqlTryCatch : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 109;
  explicit _TMssqlTryCatch(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* TryBeginKeyword = nullptr;
  TSourceToken* TryKeyword = nullptr;
  TSourceToken* TrySemicolon = nullptr;
  TLz_List* TryStatements = nullptr;  ///< of _TMssqlStmt; nullptr when empty
  TSourceToken* TryEndKeyword = nullptr;
  TSourceToken* TryEndTryKeyword = nullptr;
  TSourceToken* CatchBeginKeyword = nullptr;
  TSourceToken* CatchKeyword = nullptr;
  TSourceToken* CatchSemicolon = nullptr;
  TLz_List* CatchStatements = nullptr;
  TSourceToken* CatchEndKeyword = nullptr;
  TSourceToken* CatchEndCatchKeyword = nullptr;
};

/// RETURN [expression]. RETURN is its own token; a query is an Expr_subquery.
class _TMssqlReturn : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 111;
  explicit _TMssqlReturn(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TLz_Node* Expression = nullptr;
};

/// THROW [number, message, state]. All of it are its own tokens.
class _TMssqlThrow : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 173;
  explicit _TMssqlThrow(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* ErrorNumber() const { return NodeToken(1); }
  TSourceToken* Message() const { return NodeToken(3); }
  TSourceToken* State() const { return NodeToken(5); }
};

enum TMssqlRaiserrorForm : uint8_t {
  rfArguments = 1,  ///< RAISERROR (args) [WITH options]
  rfVariables,      ///< RAISERROR @number @message
  rfNumber,         ///< RAISERROR 50001 [[,] message, ..]
};

/// RAISERROR in one of its forms.
class _TMssqlRaiserror : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 145;
  explicit _TMssqlRaiserror(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t Form = 0;  ///< TMssqlRaiserrorForm
  TSourceToken* RaiserrorKeyword = nullptr;
  TSourceToken* LeftParen = nullptr;
  TLz_List* Args = nullptr;  ///< expressions
  TSourceToken* RightParen = nullptr;
  TSourceToken* WithKeyword = nullptr;
  TLz_List* Options = nullptr;      ///< names or variables
  TSourceToken* First = nullptr;    ///< the first variable, or the number
  TSourceToken* Second = nullptr;   ///< the second variable
  TSourceToken* Comma = nullptr;    ///< behind the number
  TLz_List* MessageList = nullptr;  ///< expressions
};

}  // namespace vorantis
