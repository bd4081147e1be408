// The printers of what all dialects share, and how a folder names its own.
#pragma once

#include "core/printer.h"
#include "driver/joins.h"
#include "driver/lzexpression.h"
#include "driver/selectstatement.h"
#include "driver/smallstatements.h"
#include "nodes/calls.h"
#include "nodes/columns.h"
#include "statements/altertablestatement.h"
#include "statements/createtablestatement.h"
#include "statements/ddlstatement.h"
#include "statements/deletestatement.h"
#include "statements/insertstatement.h"
#include "statements/mergestatement.h"
#include "statements/updatestatement.h"

namespace vorantis {

inline bool IsReadyToPrint(TLz_Node&) { return true; }
/// A statement is parsed first when nobody has done so.
inline bool IsReadyToPrint(TCustomSqlStatement& statement) {
  if (!statement.IsAnalyzed) statement.DoParse(nullptr, false);
  return statement.IsAnalyzed;
}

/// The printer of one class of nodes and its descendants.
template <class Node, class Base = TCustomPP>
class PrinterOf final : public Base {
 public:
  using Base::Base;
  static bool Takes(TLz_Node& node) { return dynamic_cast<Node*>(&node); }

  /// Empty for a statement that does not parse.
  std::u16string PrettyText() override {
    auto* node = dynamic_cast<Node*>(this->GetOwner());
    if (!node) return this->WrongOwner(typeid(Node));
    return IsReadyToPrint(*node) ? this->Print(*node) : std::u16string();
  }
};

/// A printer of the first class that takes the node. The node owns it.
template <class... Printers>
TCustomPP* CreatePrinter(TLz_Node& node) {
  TCustomPP* made = nullptr;
  static_cast<void>(((Printers::Takes(node) && (made = new Printers(&node))) || ...));
  return made;
}

using TLzCustomExpressionPP = PrinterOf<TLzCustomExpression, TFmtOptPP>;
using TLz_FuncCallPP = PrinterOf<TLz_FuncCall, TFmtOptPP>;
using TlzJoinPP = PrinterOf<TLzJoin>;
using TLzJoinItemPP = PrinterOf<TLzJoinItem>;
using TLzConstraintRefClausePP = PrinterOf<TLzConstraintRefClause>;
using TSelectSqlStatementPP = PrinterOf<TSelectSqlStatement>;
using TInsertSqlStatementPP = PrinterOf<TInsertSqlStatement>;
using TUpdateSqlStatementPP = PrinterOf<TUpdateSqlStatement>;
using TDeleteSqlStatementPP = PrinterOf<TDeleteSqlStatement>;
using TMergeSqlStatementPP = PrinterOf<TMergeSqlStatement>;
using TCreateTableSqlStatementPP = PrinterOf<TCreateTableSqlStatement>;
using TAlterTableStatementPP = PrinterOf<TAlterTableStatement>;
using TAlterSessionStatementPP = PrinterOf<TAlterSessionStatement>;
using TDropTableSqlStatementPP = PrinterOf<TDropTableSqlStatement>;
using TCreateIndexSqlStatementPP = PrinterOf<TCreateIndexSqlStatement>;
using TCreateViewSqlStatementPP = PrinterOf<TCreateViewSqlStatement>;
using TDropViewSqlStatementPP = PrinterOf<TDropViewSqlStatement>;
using TDropIndexSqlStatementPP = PrinterOf<TDropIndexSqlStatement>;

/// nullptr for a node that only one dialect knows, or that has no printer.
TCustomPP* CreateSharedPrinter(TLz_Node& node);

}  // namespace vorantis
