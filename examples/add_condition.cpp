// Adds a condition to whatever reads or changes a table: queries, UPDATE and DELETE, in routines and subqueries, too.
#include <algorithm>
#include <iostream>
#include <ranges>

#include "core/text.h"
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

  std::vector<TCustomSqlStatement*> statements;
  ForEachStatement(parser.SqlStatements,
                   [&](TCustomSqlStatement& statement, int /*level*/) { statements.push_back(&statement); });
  for (TCustomSqlStatement* statement : std::views::reverse(statements)) {  // the inner ones first
    const auto isOrders = [](const TLzTable* table) {
      const TTableEffectType effect = table->TableEffect;  // unlike SELECT a INTO orders FROM t
      const bool hasRows = effect == tetSelect || effect == tetUpdate || effect == tetDelete;
      return hasRows && table->IsBaseTable() && SameName(table->GetName(), u"orders");
    };
    if (std::ranges::none_of(statement->GetTables(), isOrders)) continue;
    if (statement->CurrentToken) continue;  // WHERE CURRENT OF c: the query of the cursor has it
    const std::u16string old = statement->GetWhereClauseText();
    statement->WhereClauseText = (old.empty() ? u"" : u"(" + old + u") and ") + std::u16string(u"tenant = 7");
  }
  std::cout << ToUtf8(parser.EditedText());
  return std::cout.flush() ? 0 : 1;
}
