#include "statements/concretepp.h"

namespace vorantis {

TCustomPP* CreateSharedPrinter(TLz_Node& node) {
  return CreatePrinter<TLzCustomExpressionPP, TLz_FuncCallPP, TlzJoinPP, TLzJoinItemPP, TLzConstraintRefClausePP,
                       TSelectSqlStatementPP, TInsertSqlStatementPP, TUpdateSqlStatementPP, TDeleteSqlStatementPP,
                       TMergeSqlStatementPP, TCreateTableSqlStatementPP, TAlterTableStatementPP,
                       TAlterSessionStatementPP, TDropTableSqlStatementPP, TCreateIndexSqlStatementPP,
                       TCreateViewSqlStatementPP, TDropViewSqlStatementPP, TDropIndexSqlStatementPP>(node);
}

}  // namespace vorantis
