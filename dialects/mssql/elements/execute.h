// Elements of EXECUTE, EXECUTE AS and REVERT.
#pragma once

#include <vector>

#include "nodes/dialect/mssqlclauses.h"
#include "nodes/tokenspan.h"

namespace vorantis {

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

}  // namespace vorantis
