// Adds a condition to whatever reads or changes a table: queries, UPDATE and DELETE, in routines and subqueries, too.
#include <algorithm>
#include <iostream>
#include <ranges>

#include "core/gettextvisitor.h"
#include "core/text.h"
#include "driver/model/tables.h"
#include "driver/vorantisparser.h"

using namespace vorantis;

int main() {
  TVorantisParser parser(DbVMssql);
  parser.SqlText().SetText(
      u"select id, (select max(total) from orders) top_total\n"
      u"from   orders -- all\n"
      u"where  total > 100 or paid is null\n");
  parser.Parse();

  std::vector<TCustomSqlStatement*> statements;
  ForEachStatement(parser.SqlStatements,
                   [&](TCustomSqlStatement& statement, int /*level*/) { statements.push_back(&statement); });
  for (TCustomSqlStatement* statement : std::views::reverse(statements)) {  // the inner ones first
    const auto isOrders = [](const TLzTable* table) { return SameName(table->GetName(), u"orders"); };
    if (std::ranges::none_of(statement->GetTables(), isOrders)) continue;
    if (statement->CurrentToken) continue;  // WHERE CURRENT OF c: the query of the cursor has it
    const std::u16string old = statement->GetWhereClauseText();
    statement->WhereClauseText = (old.empty() ? u"" : u"(" + old + u") and ") + std::u16string(u"tenant = 7");
  }
  for (const auto& statement : parser.SqlStatements) {
    std::cout << ToUtf8(TLzGetTextVisitor().GetText(*statement)) << "\n";
  }
  return std::cout.flush() ? 0 : 1;
}
