// Shows the columns and keys of a table, adds a column to it, and gives the INSERTs its value. Any dialect will do.
#include <iostream>

#include "core/text.h"
#include "driver/vorantisparser.h"
#include "nodes/columns.h"
#include "statements/createtablestatement.h"
#include "statements/insertstatement.h"

using namespace vorantis;

static void Show(const TLzTable& table) {
  for (const TLzField* column : table.ColumnDefs()) {
    std::cout << ToUtf8(column->GetColumnName());
    const TLzColumnDef* definition = column->ColumnDef();  // CREATE TABLE t (a) AS query only names a
    if (definition && definition->DataType) std::cout << ": " << ToUtf8(definition->DataType->AsText());
    for (TLzItem item : ItemsOf(definition ? definition->Constraints : nullptr)) {
      auto* constraint = item.as<TLzConstraint>();
      if (constraint->ConstraintKind == ctNotNull) std::cout << ", required";
      if (constraint->ConstraintKind == ctPrimaryKey) std::cout << ", key";
      if (constraint->ConstraintKind == ctDefault) std::cout << ", else " << ToUtf8(constraint->Expression->AsText());
    }
    std::cout << "\n";
  }
  for (TLzConstraint* constraint : table.TableConstraints()) {  // also PRIMARY KEY (a, b), UNIQUE (a), CHECK (a > 1)
    if (!constraint->RefClause) continue;
    std::cout << ToUtf8(constraint->GetColumns().AsText()) << " -> "
              << ToUtf8(constraint->RefClause->RefTable->AsText()) << "\n";
  }
}

int main() {
  TVorantisParser parser(DbVMysql);
  parser.SqlText().SetText(
      u"create table orders (\n"
      u"  id int not null primary key,\n"
      u"  buyer int default 1, -- 1: walked in\n"
      u"  foreign key (buyer) references customers (id)\n"
      u");\n"
      u"insert into orders (id) values (1), (2);\n"
      u"insert into orders values (3, 5);\n");
  parser.Parse();

  ForEachStatement(parser.SqlStatements, [](TCustomSqlStatement& statement, int /*level*/) {
    TLzTable* table = statement.TargetTable;
    if (!table || !SameName(table->GetName(), u"orders")) return;
    const auto field = [&](std::u16string_view text) {
      auto* made = statement.Make<TLzField>();
      made->SetAsText(text);
      return made;
    };
    auto* create = dynamic_cast<TCreateTableSqlStatement*>(&statement);
    if (create && !table->ColumnDefs().empty()) {  // CREATE TABLE t LIKE s has none
      Show(*table);
      table->AddColumnDef(field(u"tenant int default 7"));
    }
    auto* insert = dynamic_cast<TInsertSqlStatement*>(&statement);
    // A query has its columns in insert->Subquery, those of a UNION in its LeftStmt and RightStmt
    if (!insert || insert->ValueKind != ivtValues) return;
    if (insert->GetFields().Count()) insert->GetFields().Add(field(u"tenant"));
    for (TLzItem row : insert->GetValueRows()) row.as<TLzFieldList>()->Add(field(u"7"));
  });
  std::cout << ToUtf8(parser.EditedText());
  return std::cout.flush() ? 0 : 1;
}
