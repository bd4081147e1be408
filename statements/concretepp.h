// The printers of what all dialects share.
#pragma once

#include "driver/lzexpression.h"
#include "driver/model/joins.h"
#include "driver/model/selectstatement.h"
#include "driver/model/smallstatements.h"
#include "nodes/calls.h"
#include "nodes/columns.h"
#include "statements/altertablestatement.h"
#include "statements/basepp.h"
#include "statements/createtablestatement.h"
#include "statements/ddlstatement.h"
#include "statements/deletestatement.h"
#include "statements/insertstatement.h"
#include "statements/mergestatement.h"
#include "statements/updatestatement.h"

namespace vorantis {

using TLzCustomExpressionPP = PrinterOf<TLzCustomExpression, TFmtOptPP>;
using TLz_FuncCallPP = PrinterOf<TLz_FuncCall, TFmtOptPP>;
using TLzJoinItemPP = PrinterOf<TLzJoinItem>;
using TLzConstraintRefClausePP = PrinterOf<TLzConstraintRefClause>;
using TSelectSqlStatementPP = PrinterOf<TSelectSqlStatement>;
using TInsertSqlStatementPP = PrinterOf<TInsertSqlStatement>;
using TUpdateSqlStatementPP = PrinterOf<TUpdateSqlStatement>;
using TDeleteSqlStatementPP = PrinterOf<TDeleteSqlStatement>;
using TMergeSqlStatementPP = PrinterOf<TMergeSqlStatement>;
using TCreateTableSqlStatementPP = PrinterOf<TCreateTableSqlStatement>;
using TAlterTableStatementPP = PrinterOf<TAlterTableStatement>;
using TDropTableSqlStatementPP = PrinterOf<TDropTableSqlStatement>;
using TCreateIndexSqlStatementPP = PrinterOf<TCreateIndexSqlStatement>;
using TCreateViewSqlStatementPP = PrinterOf<TCreateViewSqlStatement>;
using TDropViewSqlStatementPP = PrinterOf<TDropViewSqlStatement>;
using TDropIndexSqlStatementPP = PrinterOf<TDropIndexSqlStatement>;

class TlzJoinPP final : public PrinterOf<TLzJoin> {
 public:
  using PrinterOf::PrinterOf;
  /// What is joined to the leading table, a line for each.
  std::u16string JoinItemsText();
};

/// Gives the statement as it is written.
class TAlterSessionStatementPP final : public PrinterOf<TAlterSessionStatement> {
 public:
  using PrinterOf::PrinterOf;
  std::u16string PrettyText() override;
};

/// nullptr for a node that only one dialect knows, or that has no printer.
TCustomPP* CreateSharedPrinter(TLz_Node& node);

}  // namespace vorantis
