/*
 * Picks the printer for a node whose class all dialects share, and holds the two printers whose
 * output goes beyond the plain PrinterOf scheme.
 */
#include "statements/concretepp.h"

namespace vorantis {

std::u16string TlzJoinPP::JoinItemsText() {
  auto* join = dynamic_cast<TLzJoin*>(GetOwner());
  return join ? PrintedText([&](Parts& p) { join->itemParts(p); }) : std::u16string();
}

std::u16string TAlterSessionStatementPP::PrettyText() {
  // The statement is not parsed first, as the inherited PrettyText would do; its text is given
  // back as it stands.
  auto* statement = dynamic_cast<TAlterSessionStatement*>(GetOwner());
  return statement ? statement->AsText() : WrongOwner(typeid(TAlterSessionStatement));
}

TCustomPP* CreateSharedPrinter(TLz_Node& node) {
  // The first type that takes the node wins and the rest are not tried. As the test is a
  // dynamic_cast, the printer of a derived class must stand before that of its base.
  return CreatePrinter<TLzCustomExpressionPP, TLz_FuncCallPP, TlzJoinPP, TLzJoinItemPP, TLzConstraintRefClausePP,
                       TSelectSqlStatementPP, TInsertSqlStatementPP, TUpdateSqlStatementPP, TDeleteSqlStatementPP,
                       TMergeSqlStatementPP, TCreateTableSqlStatementPP, TAlterTableStatementPP,
                       TAlterSessionStatementPP, TDropTableSqlStatementPP, TCreateIndexSqlStatementPP,
                       TCreateViewSqlStatementPP, TDropViewSqlStatementPP, TDropIndexSqlStatementPP>(node);
}

}  // namespace vorantis
