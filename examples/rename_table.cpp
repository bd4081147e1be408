// Renames a table wherever a script names it: in FROM, before columns, in subqueries.
#include <iostream>

#include "core/text.h"
#include "driver/vorantisparser.h"

using namespace vorantis;

int main() {
  TVorantisParser parser(DbVMssql);
  parser.SqlText().SetText(u"select emp.id from emp where pay > (select avg(pay) from emp)");
  parser.Events().OnTableToken = [](TLz_Node*, TSourceToken* name, TCustomSqlStatement*) {
    if (SameTextIgnoreCase(name->GetText(), u"emp")) name->SetText(u"staff");
  };
  parser.Parse();
  std::cout << ToUtf8(parser.SqlStatements[0]->AsText()) << "\n";
}
