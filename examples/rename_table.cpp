// Renames a table wherever a script names it, and keeps all else as it is written.
#include <iostream>

#include "core/text.h"
#include "driver/model/samename.h"
#include "driver/vorantisparser.h"

using namespace vorantis;

int main() {
  TVorantisParser parser(DbVMssql);
  parser.SqlText().SetText(
      u"select  EMP.id  -- of those who earn more than most\n"
      u"from    [emp]\n"
      u"where   pay > (select avg(pay) from emp)\n"
      u"go\n"
      u"not sql\n");
  parser.Events().OnTableToken = [](TLz_Node*, TSourceToken* name, TCustomSqlStatement*) {
    if (SameName(name->GetText(), u"emp")) name->SetText(u"staff");
  };
  parser.Parse();
  std::cout << ToUtf8(parser.EditedText());
  return std::cout.flush() ? 0 : 1;
}
