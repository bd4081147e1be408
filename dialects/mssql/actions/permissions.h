// Actions of GRANT.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

/// GRANT ALL [PRIVILEGES]
_TMssqlGrant* MakeGrant(Parser& p, TSourceToken* grant, TSourceToken* all, TSourceToken* privileges = nullptr);
/// GRANT permissions: the field says of what.
_TMssqlGrant* MakeGrant(Parser& p, TSourceToken* grant, TLz_List* _TMssqlGrant::*field, TLz_List* permissions);
/// [ON object] TO principals [WITH GRANT OPTION] [AS principal]
_TMssqlGrant* AddGrantees(TLz_Node* grant, TLz_DummyNode* on, TSourceToken* to, TLz_List* principals,
                          TLz_DummyNode* options = nullptr);
/// ON object, with the columns at `place`.
TLz_DummyNode* MakeGrantOn(Parser& p, TMssqlGrantColumns place, TSourceToken* on, TLz_Node* object,
                           TSourceToken* open = nullptr, TLz_List* columns = nullptr, TSourceToken* close = nullptr);
template <class... Tokens>
_TMssqlPermission* MakePermission(Parser& p, TMssqlPermissionKind kind, Tokens*... words) {
  auto* permission = MakeElement<_TMssqlPermission>(p, words...);
  permission->PermissionKind = kind;
  return permission;
}

}  // namespace vorantis::mssql
