// Takes a condition out of every WHERE clause of a script; the AND beside it goes with it.
#include <iostream>

#include "core/text.h"
#include "driver/lzexpression.h"
#include "driver/vorantisparser.h"

using namespace vorantis;

int main() {
  TVorantisParser parser(DbVMssql);
  parser.SqlText().SetText(
      u"create procedure large_orders @region int as\n"
      u"select id from orders where region = @region and total > 100\n");
  parser.Parse();

  ForEachStatement(parser.SqlStatements, [](TCustomSqlStatement& statement, int /*level*/) {
    if (!statement.WhereClause) return;
    statement.WhereClause->PreOrderWalk([](TLzCustomExpression& part, bool /*isLeaf*/) {
      if (part.IsComparison() && part.LeftOperand->AsText() == u"region") part.SetAsText(u" ");
      return true;
    });
  });
  std::cout << ToUtf8(parser.EditedText());
  return std::cout.flush() ? 0 : 1;
}
