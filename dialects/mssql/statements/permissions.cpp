#include "dialects/mssql/statements/permissions.h"

#include "dialects/common/neighbours.h"

namespace vorantis {

/// GRANT SELECT ON t, unlike GRANT EXECUTE ON p and GRANT SELECT ON SCHEMA::s: only what has rows is read and written.
void TMssqlGrant::AnalyzeElement() {
  auto* name = As<TLz_Attr>(Securable());
  if (!name || (IsOneOf(name->DotToken(), TC_MSSQL_DOUBLE_COLON) && !IsOneOf(name->FirstPartToken, TC_OBJECT))) return;
  for (TLzItem permission : ItemsOf(Permissions())) {
    if (IsOneOf(permission.node()->NodeToken(0), TC_SELECT, TC_INSERT, TC_UPDATE, TC_DELETE)) return AnalyzeTable(name);
  }
}

}  // namespace vorantis
