// Adds a condition to whatever reads or changes a table: queries, UPDATE and DELETE, in routines and subqueries, too.
#include <algorithm>
#include <iostream>
#include <utility>

#include "core/text.h"
#include "driver/lzexpression.h"
#include "driver/model/tables.h"
#include "driver/vorantisparser.h"

using namespace vorantis;

int main() {
  TVorantisParser parser(DbVMssql);
  parser.SqlText().SetText(
      u"select id, (select max(total) from orders) top_total\n"
      u"from   orders -- all\n"
      u"where  total > 100 or paid is null;\n"
      u"\n"
      u"-- those that nobody wants\n"
      u"delete from orders;\n");
  parser.Parse();

  ForEachStatement(parser.SqlStatements, [](TCustomSqlStatement& statement, int /*level*/) {
    const auto isOrders = [](const TLzTable* table) {
      const TTableEffectType effect = table->TableEffect;  // unlike SELECT a INTO orders FROM t
      const bool hasRows = effect == tetSelect || effect == tetUpdate || effect == tetDelete;
      return hasRows && table->IsBaseTable() && SameName(table->GetName(), u"orders");
    };
    if (std::ranges::none_of(statement.GetTables(), isOrders)) return;
    if (statement.CurrentToken) return;  // WHERE CURRENT OF c: the query of the cursor has it
    auto* tenant = statement.Make<TLzCustomExpression>();
    tenant->SetAsText(u"tenant = 7");
    TLzCustomExpression* const old = std::exchange(statement.WhereClause, tenant);
    if (!old) return;
    statement.WhereClause = statement.Make<TLzCustomExpression>();
    statement.WhereClause->OpType = Expr_AND;
    statement.WhereClause->LeftOperand = old;
    statement.WhereClause->RightOperand = tenant;
  });
  std::cout << ToUtf8(parser.EditedText());
  return std::cout.flush() ? 0 : 1;
}
