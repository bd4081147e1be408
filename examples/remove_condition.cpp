// Takes a condition out of a WHERE clause; the AND beside it goes with it.
#include <iostream>

#include "core/text.h"
#include "driver/lzexpression.h"
#include "driver/vorantisparser.h"

using namespace vorantis;

int main() {
  TVorantisParser parser(DbVOracle);
  parser.SqlText().SetText(u"select id from orders where region = :region and total > 100");
  parser.Parse();

  TCustomSqlStatement& query = *parser.SqlStatements[0];
  query.WhereClause->PreOrderWalk([](TLzCustomExpression& part, bool /*isLeaf*/) {
    if (part.IsComparison() && part.LeftOperand->AsText() == u"region") part.SetAsText(u" ");
    return true;
  });
  std::cout << ToUtf8(query.AsText()) << "\n";
  return std::cout.flush() ? 0 : 1;
}
