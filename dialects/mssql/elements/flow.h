// Elements of control of flow, variables, cursors, transactions, EXECUTE, and statements kept as they are written.
#pragma once

#include <vector>

#include "nodes/dialect/mssqlclauses.h"
#include "nodes/tokenspan.h"

namespace vorantis {

class TLz_FuncCall;

/// A statement inside another: the items of a body.
class _TMssqlStmt : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 102;
  explicit _TMssqlStmt(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  TCustomSqlStatement* AnalyzeNode(TCustomSqlStatement* parent) override;
  /// The statement over the element, made once. It is not analysed yet.
  TCustomSqlStatement* MakeStatement(TCustomSqlStatement* parent);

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

// --- Variables and cursors -------------------------------------------------------------------------------------------

enum TMssqlVarKind : uint8_t { vkScalar, vkCursor, vkTable };

/// @v [AS] type [= value], @t [AS] TABLE (elements)
class _TMssql_declare_var : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 131;
  explicit _TMssql_declare_var(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t VarKind = vkScalar;  ///< TMssqlVarKind
  TSourceToken* VarName = nullptr;
  TSourceToken* AsKeyword = nullptr;
  TLz_Node* Datatype = nullptr;
  TSourceToken* EqualsToken = nullptr;
  TLz_Node* InitialValue = nullptr;
  TSourceToken* TableKeyword = nullptr;
  TSourceToken* OpenParen = nullptr;
  TLz_List* ColumnList = nullptr;  ///< TLzColumnDef and TLzConstraint items in source order
  TSourceToken* CloseParen = nullptr;
  TLz_List* Elements = nullptr;  ///< the TLzField and TLzConstraint objects that the analysis makes of them
};

enum TMssqlDeclareKind : uint8_t { declVariables = 1, declCursor };

/// DECLARE variable, .. or DECLARE c [INSENSITIVE] [SCROLL] CURSOR [options] FOR query. DECLARE, CURSOR and FOR are its
/// own tokens.
class _TMssqlDeclare : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 133;
  explicit _TMssqlDeclare(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  uint8_t DeclareKind = declVariables;  ///< TMssqlDeclareKind
  TLz_List* Variables = nullptr;        ///< of _TMssql_declare_var
  TSourceToken* CursorName = nullptr;
  TLz_DummyNode* CursorFlags = nullptr;  ///< Token1, Token2
  TLz_List* CursorOptions = nullptr;     ///< tokens
  TLz_Node* CursorQuery = nullptr;       ///< a raw query
};

enum TMssqlSetKind : uint8_t {
  setValue = 1,  ///< SET @v = value
  setCursor,     ///< SET @v = CURSOR [scope] [scroll] [type] [lock] [TYPE_WARNING] FOR query
  setOption,     ///< SET NOCOUNT ON: all of it are own tokens
  setMethod,     ///< SET @v.modify('..')
};

/// SET in one of its forms.
class _TMssqlSet : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 140;
  explicit _TMssqlSet(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  uint8_t SetKind = 0;  ///< TMssqlSetKind
  TSourceToken* SetKeyword = nullptr;
  TLz_Attr* Target = nullptr;  ///< @v, @v.name
  TSourceToken* AssignOperator = nullptr;
  TLz_Node* ValueExpr = nullptr;
  TLz_FuncCall* MethodCall = nullptr;
  TSourceToken* CursorKeyword = nullptr;
  TSourceToken* CursorScope = nullptr;   ///< LOCAL, GLOBAL
  TSourceToken* CursorScroll = nullptr;  ///< FORWARD_ONLY, SCROLL
  TSourceToken* CursorType = nullptr;    ///< STATIC, KEYSET, DYNAMIC, FAST_FORWARD
  TSourceToken* CursorLock = nullptr;    ///< READ_ONLY, SCROLL_LOCKS, OPTIMISTIC
  TSourceToken* TypeWarning = nullptr;
  TSourceToken* ForKeyword = nullptr;
  TLz_Node* CursorQuery = nullptr;  ///< a raw query
};

/// INTO @a, ..
class _TMssqlFetchInto : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 178;
  explicit _TMssqlFetchInto(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* IntoKeyword = nullptr;
  TLz_List* Vars = nullptr;  ///< tokens
};

enum TMssqlFetchDirection : uint8_t {
  fetchNext = 1,
  fetchPrior,
  fetchFirst,
  fetchLast,
  fetchFrom,  ///< FROM alone
  fetchAbsolute,
  fetchRelative,
};

/// FETCH [direction FROM] [GLOBAL] cursor [INTO ..]. FETCH and GLOBAL are its own tokens.
class _TMssqlFetch : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 103;
  explicit _TMssqlFetch(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  bool IsGlobal = false;
  /// Own tokens: the words up to FROM; Token1 the number of ABSOLUTE and RELATIVE; IntValue1 TMssqlFetchDirection.
  TLz_DummyNode* Direction = nullptr;
  TSourceToken* CursorName = nullptr;
  _TMssqlFetchInto* Into = nullptr;
};

// --- Transactions, EXECUTE, and the rest -----------------------------------------------------------------------------

/// BEGIN [DISTRIBUTED] TRAN [name [WITH MARK ['description']]]. All of it are its own tokens.
class _TMssqlBeginTran : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 124;
  explicit _TMssqlBeginTran(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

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

enum TMssqlExecKind : uint8_t {
  execModule,
  execStrings,
  execBareCall = 3,  ///< a module without EXEC
};

/// EXEC [@status =] module [params] [AS LOGIN = 'name'] [AT server], EXEC module [params] WITH RECOMPILE
/// EXEC (strings) [AT server]. The parentheses are its own tokens.
class _TMssqlExecute : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 138;
  explicit _TMssqlExecute(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  uint8_t ExecKind = execModule;  ///< TMssqlExecKind
  TSourceToken* ExecKeyword = nullptr;
  TSourceToken* ReturnVar = nullptr;
  TSourceToken* ReturnAssign = nullptr;
  TLz_DummyNode* Module = nullptr;  ///< Node1 the name, or Token1 the variable that holds it
  TLz_List* Params = nullptr;       ///< of TLz_MssqlExecParam; tokens, with "+" between them, for strings
  TSourceToken* WithKeyword = nullptr;
  TSourceToken* RecompileKeyword = nullptr;
  TSourceToken* AsKeyword = nullptr;
  TSourceToken* AsPrincipalKind = nullptr;  ///< LOGIN, USER
  TSourceToken* AsAssign = nullptr;
  TSourceToken* AsPrincipal = nullptr;
  TSourceToken* AtKeyword = nullptr;
  TSourceToken* LinkedServer = nullptr;
};

/// EXEC [(strings)] AS USER = 'name' [WITH NO REVERT], [WITH COOKIE INTO @c]. All of it are its own tokens.
class _TMssqlExecuteAs : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 139;
  explicit _TMssqlExecuteAs(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  std::vector<TSourceToken*> CommandStrings() const;  ///< the strings and variables in the parentheses
  TSourceToken* ContextKeyword() const { return OwnTokenBehind(*this, u"as"); }  ///< USER, LOGIN, CALLER
  TSourceToken* ContextName() const { return OwnTokenBehind(*this, u"="); }
  TSourceToken* NoKeyword() const { return OwnToken(*this, u"no"); }
  TSourceToken* CookieVariable() const { return OwnTokenBehind(*this, u"into"); }
};

/// REVERT [WITH COOKIE = @c]. All of it are its own tokens.
class _TMssqlRevert : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 163;
  explicit _TMssqlRevert(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* CookieVariable() const { return OwnTokenBehind(*this, u"="); }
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
