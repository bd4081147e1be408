/*
 * Builds GRANT in two steps. MakeGrant starts the statement with either ALL or a list of
 * permissions, and AddGrantees completes that same node with the object, the principals and the
 * options.
 */
#include "dialects/mssql/actions/permissions.h"

namespace vorantis::mssql {

_TMssqlGrant* MakeGrant(Parser& p, TSourceToken* grant, TSourceToken* all, TSourceToken* privileges) {
  auto* statement = p.Make<_TMssqlGrant>();
  statement->GrantKeyword = grant;
  statement->AllKeyword = all;
  statement->PrivilegesKeyword = privileges;
  return statement;
}

_TMssqlGrant* MakeGrant(Parser& p, TSourceToken* grant, TLz_List* _TMssqlGrant::*field, TLz_List* permissions) {
  // ALL is null in this form. The list goes into whichever field of the statement the caller
  // points to.
  _TMssqlGrant* statement = MakeGrant(p, grant, nullptr);
  statement->*field = permissions;
  return statement;
}

_TMssqlGrant* AddGrantees(TLz_Node* grant, TLz_DummyNode* on, TSourceToken* to, TLz_List* principals,
                          TLz_DummyNode* options) {
  _TMssqlGrant* statement = Extend(As<_TMssqlGrant>(grant));
  statement->OnClause = on;
  statement->ToKeyword = to;
  statement->Principals = principals;
  // One helper node carries two optional parts, WITH GRANT OPTION in Node1 and AS in Node2.
  // Without it both fields stay unset.
  if (options) {
    statement->WithGrantOption = As<TLz_DummyNode>(options->Node1);
    statement->AsClause = As<TLz_DummyNode>(options->Node2);
  }
  return statement;
}

TLz_DummyNode* MakeGrantOn(Parser& p, TMssqlGrantColumns place, TSourceToken* on, TLz_Node* object, TSourceToken* open,
                           TLz_List* columns, TSourceToken* close) {
  TLz_DummyNode* clause = MakeClause(p, columns, open, close);
  clause->IntValue1 = place;
  clause->Token1 = on;
  clause->Node1 = object;
  return clause;
}

}  // namespace vorantis::mssql
