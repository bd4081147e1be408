// Begins each routine with a statement: SET NOCOUNT ON in SQL Server, a call that logs in Oracle.
#include <iostream>

#include "core/text.h"
#include "dialects/mssql/mssqlsqlstatement.h"
#include "dialects/oracle/plsqlstatement.h"
#include "driver/vorantisparser.h"

using namespace vorantis;

/// The statements of a routine, in SQL Server only of a procedure; nullptr for any other statement.
/// docs/editing.md says what it is in MySQL and DB2.
static TLz_List* BodyOf(TCustomSqlStatement& statement) {
  if (auto* routine = dynamic_cast<TLzPlsql_SubProgram*>(&statement)) return routine->StatementNodes();
  auto* procedure = dynamic_cast<TMssqlCreateProcedure*>(&statement);
  if (!procedure) return nullptr;
  const auto body = procedure->Body();
  auto* block = body.Count() == 1 ? dynamic_cast<TMssqlBlock*>(body.Items(0)) : nullptr;  // AS BEGIN .. END
  return block ? block->Raw().Statements : procedure->Raw().Statements;
}

static void Edit(TDbVendor vendor, std::u16string_view script, std::u16string_view first) {
  TVorantisParser parser(vendor);
  parser.SqlText().SetText(script);
  parser.Parse();
  ForEachStatement(parser.SqlStatements, [&](TCustomSqlStatement& statement, int /*level*/) {
    TLz_List* body = BodyOf(statement);
    if (!body || SameTextIgnoreCase(body->Items(0).node()->AsText(), first)) return;  // it has that
    auto* added = statement.Make<TLz_Node>();
    added->SetAsText(first);
    body->Insert(0, added);
  });
  std::cout << ToUtf8(parser.EditedText());
}

int main() {
  Edit(DbVMssql,
       u"create procedure open_orders as\n"
       u"  select id from orders where paid is null\n"
       u"go\n",
       u"set nocount on");
  Edit(DbVOracle,
       u"create package body billing is\n"
       u"  procedure remind is\n"
       u"  begin\n"
       u"    update orders set reminded = sysdate where paid is null;\n"
       u"  end;\n"
       u"end;\n"
       u"/\n",
       u"log_call($$plsql_unit);");
  return std::cout.flush() ? 0 : 1;
}
